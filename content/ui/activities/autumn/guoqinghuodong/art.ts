/*
 * Paints the festival's pictures as vector drawings and gathers them in `skins` under the names of
 * image files. Helpers that take a size and a tone return a whole picture, while others, such as
 * `lanterns` and `leaves`, return marks to be added to a drawing in progress. Within a drawing,
 * what is added later covers what came before, so the order of the calls matters. The table is
 * filled while the module loads, so the constants it uses must stand above it. Sizes mostly repeat
 * those of the places on the screens, and a change here should be checked there.
 */
import { box, dialog, gem, gilded, panelBody, scooped } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { INK, PAPER, RAMPS } from '#content/art/palette';
import { presenter } from '#content/art/perks';
import { inlay, rays, sparks } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { type Art, circle, type Drawing, dice, draw, ellipse, g, n, path, rect } from '#content/art/svg';
import { packBadge, packGround, packPicture, stepGround } from '#content/ui/kit/activities/recharge';
import { shape } from './signs';

/** The pictures of the autumn festival: a harvest moon, lanterns, and the things on the table. */

/** Lanterns on a string between two points. */
function lanterns(d: Drawing, [x1, y1]: readonly [number, number], [x2, y2]: readonly [number, number], count: number) {
  // How far the string hangs below the straight line between its ends, in its middle.
  const sag = 46;
  // A point at the share `t` of the way: the straight line plus a parabola that is 0 at both ends
  // and, since 4 × 0.5 × 0.5 = 1, the full sag in the middle.
  const at = (t: number) => [x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + sag * 4 * t * (1 - t)] as const;
  // A quadratic curve passes halfway between its control point and the middle of its ends, so the
  // control point lies twice the sag below. That makes this curve the same parabola as `at`, and
  // the lanterns hang exactly on the string. Change both together.
  const string = `M${x1} ${y1}Q${(x1 + x2) / 2} ${(y1 + y2) / 2 + 2 * sag} ${x2} ${y2}`;
  const tones: readonly Material[] = ['ruby', 'amber', 'rose'];
  // The half step keeps lanterns off the ends. With six of them `t` runs 1/12, 3/12 and so on to
  // 11/12; on the string from (10, 26) to (434, 20) the first hangs from about (45, 40). The three
  // tones repeat in turn.
  const all = Array.from({ length: count }, (_, i) => {
    const [x, y] = at((i + 0.5) / count);
    const [light, bright, middle, deep] = RAMPS[tones[i % tones.length]!];
    return (
      circle(x, y + 24, 44, { fill: d.radial(`0 ${bright} .5, 1 ${bright} 0`) }) +
      ellipse(x, y + 24, 17, 15, { fill: d.radial(`0 ${light}, .5 ${bright}, 1 ${middle}`), stroke: deep }) +
      rect(x - 7, y + 7, 14, 5, 1, { fill: RAMPS.gold[1] }) +
      rect(x - 7, y + 37, 14, 4, 1, { fill: RAMPS.gold[1] }) +
      path(`M${n(x)} ${n(y + 41)}v16`, { stroke: RAMPS.ruby[1], 'stroke-width': 3 })
    );
  });
  // The string goes first so that the lanterns cover it.
  return path(string, { fill: 'none', stroke: RAMPS.gold[2], 'stroke-width': 2 }) + all.join('');
}

/** A land under the harvest moon for a whole page; `dark` is how much of it lies in shadow for what stands on it. */
function land(options: SceneOptions, dark: number, more: (d: Drawing) => string = () => ''): Art {
  // The scene is a finished picture of its own, which is then laid into the page as a whole.
  const scene = draw(1280, 720, (d) => paintScene(d, options));
  return draw(1280, 720, (d) => {
    const night = INK.night;
    // The shadow is weakest halfway: with `dark` at 0.3 the veil is 0.3 at both ends and 0.21 in
    // the middle.
    const veil = d.linear(`0 ${night} ${dark}, .5 ${night} ${n(dark * 0.7)}, 1 ${night} ${dark}`);
    // The veil darkens the scene alone. The sparks and whatever `more` returns come after it and
    // keep their full brightness.
    d.add(inlay(scene, 0, 0), rect(0, 0, 1280, 720, 0, { fill: veil }), sparks(d, 30, '#ffe0a8'), more(d));
  });
}

/** Leaves that lie or float about. */
function leaves(d: Drawing, count: number, seed: number, size = 34): string {
  const next = dice(seed);
  // Kind and tone are picked by the same index, so a maple leaf is ruby, a ginkgo leaf amber and
  // an oak leaf gold. Both lists need three entries.
  const kinds = ['maple-leaf', 'ginkgo-leaf', 'oak-leaf'];
  const tones: readonly Material[] = ['ruby', 'amber', 'gold'];
  return Array.from({ length: count }, (_, i) => {
    // Each leaf takes four numbers in a fixed order: x, y, turn, and then the size on the next
    // line. Another call in between would shift the numbers of all the leaves that follow.
    const [x, y, turn] = [next() * d.w, next() * d.h, Math.round(next() * 360)];
    // The factor runs from 0.7 up to 1.3 for numbers from 0 to 1, so a size of 34 gives leaves of
    // 24 to 44. The leaf is drawn at the origin because the group around it does the placing.
    const leaf = shape(d, kinds[i % 3]!, tones[i % 3]!, 'gold', 0, 0, Math.round(size * (0.7 + next() * 0.6)));
    // The transform turns the leaf first and then moves it. The turn is about the leaf's corner at
    // the origin, so a leaf can reach beyond the edge of the picture.
    return g({ transform: `translate(${n(x)} ${n(y)}) rotate(${turn})`, opacity: 0.85 }, leaf);
  }).join('');
}

/** The tabs lie under a crest with the moon and its rabbit; the outer part shows on long screens only. */
const rail = draw(626, 720, (d) =>
  d.add(
    rect(0, 0, 626, 720, 0, { fill: d.linear('0 #2a0c1c .98, .9 #471a2c .92, 1 #2a0c1c .86', 0) }),
    circle(512, 42, 84, { fill: d.radial(`0 ${RAMPS.gold[1]} .6, 1 ${RAMPS.gold[1]} 0`) }),
    circle(512, 42, 33, { fill: d.radial(`0 ${RAMPS.gold[0]}, .8 ${RAMPS.gold[1]}, 1 ${RAMPS.gold[2]}`) }),
    shape(d, 'rabbit', 'paper', 'rose', 489, 20, 46),
    shape(d, 'maple-leaf', 'ruby', 'gold', 426, 26, 40),
    shape(d, 'ginkgo-leaf', 'amber', 'gold', 560, 24, 40),
    gilded(d, 'M624 -4V724', 2.6, 0.8),
  ),
);

/** The picture that the pieces make: the moon over the lake, with the rabbit's shadow on it. */
const PUZZLE = 444;
/**
 * The land and the figures are two pictures of the same size, so that `piece` can shift both by
 * the same amount. The side is three pieces of 148, and must stay so.
 */
const lake = draw(PUZZLE, PUZZLE, (one) =>
  paintScene(one, { mood: 'dusk', seed: 14, moon: [0.5, 0.34, 0.26], water: 0.72 }),
);
/**
 * Laid over `lake`. The rabbit is drawn in ink alone and so reads as a shadow against the moon.
 */
const feast = draw(PUZZLE, PUZZLE, (d) =>
  d.add(
    shape(d, 'rabbit', 'ink', 'ink', 160, 84, 124),
    lanterns(d, [10, 26], [434, 20], 6),
    shape(d, 'circling-fish', 'ruby', 'gold', 150, 310, 120),
    shape(d, 'maple-leaf', 'amber', 'ruby', 30, 250, 56),
    shape(d, 'ginkgo-leaf', 'amber', 'ruby', 340, 250, 56),
  ),
);

/** One of the nine, with the dark seam of its neighbours. */
const piece = (place: number): Art => {
  // Places count from 1, row by row. Place 6 gives column 2 and row 1.
  const [column, row] = [(place - 1) % 3, Math.floor((place - 1) / 3)];
  return draw(148, 148, (d) => {
    // The whole picture is moved so that the wanted square lands on the window of 148 pixels; for
    // place 6 the shift is (-296, -148). The clip cuts off the rest.
    const [x, y] = [-148 * column, -148 * row];
    d.add(
      g({ 'clip-path': d.clip(rect(1, 1, 146, 146, 8)) }, inlay(lake, x, y), inlay(feast, x, y)),
      rect(1.5, 1.5, 145, 145, 8, { fill: 'none', stroke: '#1a0a14', 'stroke-width': 3, opacity: 0.7 }),
      rect(4, 4, 140, 140, 6, { fill: 'none', stroke: '#fff3c8', 'stroke-width': 1, opacity: 0.35 }),
    );
  });
};

/**
 * The dark field is 452 wide: the 444 of the puzzle and 4 pixels to spare on each side. It sits at
 * the upper left of the frame, which leaves a broad margin at the right and below.
 */
const puzzleFrame = draw(576, 576, (d) => {
  const edge = box(6, 6, 564, 564, 18);
  d.add(
    path(edge, { fill: d.linear('0 #5a2a1c, .5 #3a1812, 1 #220c0c'), opacity: 0.95 }),
    rect(16, 14, 452, 452, 10, { fill: '#160608', opacity: 0.9 }),
    gilded(d, edge, 4.6),
    gilded(d, box(15, 13, 454, 454, 10), 2, 0.8),
    gem(d, 288, 8, 9, RAMPS.ruby),
    gem(d, 288, 569, 9, RAMPS.amber),
  );
});

const note = (w: number, h: number): Art => dialog(w, h, 'ink');

/** A slip of paper from the smith's workbench. */
const slip = draw(536, 94, (d) => {
  const edge = scooped(3, 3, 530, 88, 9);
  d.add(
    path(edge, { fill: d.linear(`0 ${PAPER.shade}, .1 ${PAPER.light}, .8 ${PAPER.base}, 1 ${PAPER.shade}`, 0) }),
    path('M18 42H404', { stroke: PAPER.edge, 'stroke-width': 1.4, opacity: 0.6 }),
    gilded(d, edge, 2.2),
  );
});

/** A plank in the colours of the feast. */
const plank = (w: number, h: number, tone: Material): Art =>
  draw(w, h, (d) => {
    // The edge is computed from the size, so the border stays 3 pixels in at any width. It serves
    // twice, as the clip of the ground and as the line of the gilding, which keeps the glow inside
    // the gold.
    const edge = scooped(3, 3, w - 6, h - 6, 10);
    const [, bright, middle, deep] = RAMPS[tone];
    d.add(
      g(
        { 'clip-path': d.clip(path(edge)) },
        rect(0, 0, w, h, 0, { fill: d.linear(`0 ${deep} .96, .3 #2a1420 .95, 1 ${INK.deep} .95`, 0) }),
        ellipse(50, h / 2, 140, h * 0.8, { fill: d.radial(`0 ${middle} .5, 1 ${bright} 0`) }),
      ),
      gilded(d, edge, 2.4),
    );
  });

/** A smithy by night: the anvil with the place of the weapon over it. */
const smithy = draw(460, 616, (d) => {
  const edge = box(5, 5, 450, 606, 16);
  // The anvil and its tools go down before the dark disc, so the disc stays clear for the weapon.
  // Rays, disc and ring share the centre (230, 196) and must move together. The ring is made of
  // two half arcs, because an SVG arc that ends where it starts draws nothing.
  d.add(
    path(edge, { fill: d.linear('0 #2a1420 .9, .6 #3c1a18 .92, 1 #1a0c12 .95') }),
    rays(d, 230, 196, 200, RAMPS.amber, 22),
    ellipse(230, 392, 190, 24, { fill: d.radial('0 #000 .6, 1 #000 0') }),
    shape(d, 'anvil', 'steel', 'gold', 112, 232, 236),
    shape(d, 'thor-hammer', 'bronze', 'wood', 20, 262, 110),
    shape(d, 'flame', 'amber', 'ruby', 334, 262, 104),
    circle(230, 196, 90, { fill: d.radial(`0 ${RAMPS.ruby[3]} .9, .8 ${INK.deep} .9, 1 ${INK.deep} .7`) }),
    gilded(d, `M320 196a90 90 0 1 1 -180 0a90 90 0 1 1 180 0z`, 4),
    sparks(d, 18, '#ffb84a'),
    gilded(d, edge, 4),
    gem(d, 230, 7, 9, RAMPS.amber),
  );
});

/** The face of a large button of the feast. */
const plaque = draw(240, 84, (d) => {
  // The body ends at y 73 of 84, so its middle is 39, not 42; the gems at both sides stand at that
  // height.
  const edge = scooped(5, 5, 230, 68, 16);
  d.add(
    path(edge, { fill: d.linear('0 #ffb066, .45 #d8402c, 1 #7a1018') }),
    path(scooped(11, 9, 218, 30, 12), { fill: '#fff', opacity: 0.2 }),
    gilded(d, edge, 4),
    gem(d, 10, 39, 8, RAMPS.amber),
    gem(d, 230, 39, 8, RAMPS.amber),
  );
});

const sealed = draw(76, 76, (d) =>
  d.add(
    circle(38, 38, 34, { fill: d.radial(`0 ${RAMPS.jade[1]}, .8 ${RAMPS.jade[2]}, 1 ${RAMPS.jade[3]}`), opacity: 0.9 }),
    shape(d, 'anvil-impact', 'paper', 'gold', 14, 14, 48),
  ),
);

/** The bowl in which the dice are thrown, with carp on the glaze. */
function bowl(w: number, h: number, isFull: boolean): Art {
  return draw(w, h, (d) => {
    // The measures are shares of the picture, so both bowls have the same form. At 560 by 430 the
    // rim is centred on (280, 180.6), with radii of about 258 and 116. The control points of the
    // body lie at 1.06 of the height, outside the picture, but the curve itself comes down to 0.9,
    // where the shadow is centred.
    const [x, y, rx, ry] = [w / 2, h * 0.42, w * 0.46, h * 0.27];
    const [, bright, middle, deep] = RAMPS.sapphire;
    d.add(
      ellipse(x, h * 0.9, rx * 0.8, h * 0.08, { fill: d.radial('0 #000 .6, 1 #000 0') }),
      path(`M${x - rx} ${y}C${x - rx * 0.92} ${h * 1.06} ${x + rx * 0.92} ${h * 1.06} ${x + rx} ${y}z`, {
        fill: d.linear(`0 ${bright}, .45 ${PAPER.light}, 1 ${middle}`),
        stroke: deep,
        'stroke-width': 3,
      }),
      shape(d, 'circling-fish', 'ruby', 'amber', x - w * 0.09, h * 0.68, w * 0.18),
      shape(d, 'lotus-flower', 'rose', 'jade', x - w * 0.27, h * 0.66, w * 0.11),
      shape(d, 'lotus-flower', 'rose', 'jade', x + w * 0.16, h * 0.66, w * 0.11),
      ellipse(x, y, rx, ry, { fill: d.radial(`0 ${middle}, .7 ${deep}, 1 #06163c`) }),
      ellipse(x, y * 0.94, rx * 0.34, ry * 0.4, {
        fill: d.radial(`0 ${RAMPS.gold[0]} .9, .7 ${RAMPS.gold[1]} .5, 1 ${RAMPS.gold[1]} 0`),
      }),
      gilded(d, `M${x + rx} ${y}a${rx} ${ry} 0 1 1 ${-2 * rx} 0a${rx} ${ry} 0 1 1 ${2 * rx} 0z`, 6),
    );
    // The empty bowl stops here; the dice of a throw are laid over it by the screen.
    if (!isFull) return;
    // A fixed arrangement from left to right for show, not the result of a throw.
    const faces = ['six', 'one', 'four', 'two', 'five', 'three'];
    for (const [i, face] of faces.entries()) {
      // The dice stand a tenth of the width apart but are 0.14 wide, so neighbours overlap. At 560
      // that is 56 against 78 pixels. Every other die sits lower, about 16 below the rim's centre
      // instead of 30 above it, which turns the row into a loose heap.
      const [dx, dy] = [x + (i - 2.5) * w * 0.1, y + (i % 2 ? 0.14 : -0.26) * ry];
      const name = `perspective-dice-six-faces-${face}`;
      // Half of the die's size is taken off, because the position is the corner and the values
      // above are the centre.
      d.add(shape(d, name, 'bone', 'ruby', dx - w * 0.07, dy - w * 0.07, w * 0.14));
    }
  });
}

/** A face of a die with its pips. */
function pips(face: number): Art {
  // Places on a grid of three by three, with (0, 0) in the middle. Only 1 to 6 exist; another
  // number finds no entry and throws when the pips are mapped.
  const spots: Readonly<Record<number, readonly (readonly [number, number])[]>> = {
    1: [[0, 0]],
    2: [
      [-1, -1],
      [1, 1],
    ],
    3: [
      [-1, -1],
      [0, 0],
      [1, 1],
    ],
    4: [
      [-1, -1],
      [1, -1],
      [-1, 1],
      [1, 1],
    ],
    5: [
      [-1, -1],
      [1, -1],
      [0, 0],
      [-1, 1],
      [1, 1],
    ],
    6: [
      [-1, -1],
      [1, -1],
      [-1, 0],
      [1, 0],
      [-1, 1],
      [1, 1],
    ],
  };
  return draw(50, 50, (d) => {
    // One and four are red and the others violet; the single pip of the one is larger as well, 8
    // against 4.6.
    const fill = face === 1 || face === 4 ? RAMPS.ruby[2] : '#4a2c5a';
    // The grid step is 11 around the centre 25, so pips stand at 14, 25 and 36.
    d.add(
      rect(3, 3, 44, 44, 10, {
        fill: d.linear(`0 ${PAPER.light}, 1 ${PAPER.shade}`),
        stroke: PAPER.edge,
        'stroke-width': 2,
      }),
      ...spots[face]!.map(([x, y]) => circle(25 + x * 11, 25 + y * 11, face === 1 ? 8 : 4.6, { fill })),
    );
  });
}

/**
 * One object in front of a burst of rays, for the small pictures of buttons and dialogs.
 */
const thing = (w: number, h: number, name: string, main: Material, trim: Material, tone: Material): Art =>
  draw(w, h, (d) => {
    // The shorter side decides, so the object is not distorted in a wide picture. At 140 by 112 it
    // measures about 96 and starts at (22, 8), which centres it.
    const size = Math.min(w, h) * 0.86;
    d.add(
      rays(d, w / 2, h / 2, Math.min(w, h) * 0.5, RAMPS[tone], 14),
      shape(d, name, main, trim, (w - size) / 2, (h - size) / 2, size),
    );
  });

/** A basket of the harvest in the light of the moon. */
const basket = draw(520, 500, (d) =>
  d.add(
    rays(d, 260, 230, 240, RAMPS.amber, 20),
    circle(260, 170, 130, { fill: d.radial(`0 ${RAMPS.gold[0]}, .8 ${RAMPS.gold[1]} .9, 1 ${RAMPS.gold[2]} .6`) }),
    ellipse(260, 452, 220, 30, { fill: d.radial('0 #000 .55, 1 #000 0') }),
    shape(d, 'grain-bundle', 'gold', 'amber', 40, 196, 190),
    shape(d, 'grapes', 'violet', 'jade', 318, 190, 130),
    shape(d, 'pumpkin', 'amber', 'jade', 148, 226, 220),
    shape(d, 'shiny-apple', 'ruby', 'jade', 356, 320, 112),
    shape(d, 'teapot-leaves', 'jade', 'gold', 36, 332, 118),
    shape(d, 'rabbit', 'paper', 'rose', 208, 64, 116),
    leaves(d, 8, 11, 34),
  ),
);

/** An open album: the stamps lie on the left page, what they are good for on the right. */
const album = draw(1018, 612, (d) => {
  // The pages run from 22 to 562 and from 566 to 996. They are deliberately unequal in width.
  const leaf = (x: number, w: number) =>
    rect(x, 22, w, 560, 8, { fill: d.linear(`0 ${RAMPS.ruby[3]} .92, .5 #3a1420 .94, 1 #220c18 .96`) });
  // Clear at both sides and darkest in the middle. Drawn 46 wide from x 540, it hides the gap of 4
  // pixels between the pages and looks like the fold.
  const seam = d.linear('0 #000 0, .5 #000 .7, 1 #000 0', 0);
  d.add(
    path(box(4, 4, 1010, 600, 20), { fill: d.linear('0 #7d4a22, 1 #351a0b') }),
    leaf(22, 540),
    leaf(566, 430),
    rect(540, 22, 46, 560, 0, { fill: seam }),
    gilded(d, box(4, 4, 1010, 600, 20), 5),
    gilded(d, box(34, 34, 510, 472, 12), 1.6, 0.6),
    gilded(d, box(584, 34, 398, 472, 12), 1.6, 0.6),
    rays(d, 783, 250, 190, RAMPS.amber, 18),
    shape(d, 'post-stamp', 'paper', 'ruby', 920, 516, 62),
    ...[20, 998].map((x) => gem(d, x, 304, 8, RAMPS.amber)),
  );
});

const ribbon = (w: number, h: number, tone: Material): Art =>
  draw(w, h, (d) => {
    const [, bright, middle, deep] = RAMPS[tone];
    // Both ends are notched 22 pixels deep up to half the height. The depth is fixed, so a ribbon
    // must be a good deal wider than 52 pixels or the notches meet.
    const body = `M4 6H${w - 4}L${w - 26} ${h / 2}L${w - 4} ${h - 6}H4L26 ${h / 2}Z`;
    d.add(path(body, { fill: d.linear(`0 ${bright}, .4 ${middle}, 1 ${deep}`) }), gilded(d, body, 2.4));
  });

const stall = (w: number, h: number): Art =>
  draw(w, h, (d) => {
    const edge = box(5, 5, w - 10, h - 10, 16);
    d.add(
      path(edge, { fill: d.linear('0 #3a1830 .9, .5 #24102a .92, 1 #140a1c .95') }),
      gilded(d, edge, 4),
      gem(d, w / 2, 6, 9, RAMPS.rose),
    );
  });

/**
 * 756 by 78 is the size of the ground in a `scoreRow`.
 */
const score = (tone: Material): Art => plank(756, 78, tone);

/**
 * The position in this list gives the file number of both the picture and the badge: the second
 * entry makes `t2.png` and `cj_9_2.png`. Reordering it changes both sets together.
 */
const PACKS: readonly (readonly [shape: string, tone: Material])[] = [
  ['rabbit-head', 'rose'],
  ['audio-cassette', 'amber'],
  ['cake-slice', 'gold'],
  ['teapot-leaves', 'jade'],
  ['asian-lantern', 'ruby'],
  ['moon', 'frost'],
];

/**
 * Spread first into a scene, so that fields written after it win; the jigsaw's land replaces the
 * moon this way.
 */
const DUSK: SceneOptions = { mood: 'dusk', moon: [0.64, 0.26, 0.15] };

/**
 * The names are those of the image files that these drawings stand for. Numbered sets are built by
 * loops and count from 1, as `piece` expects with its places 1 to 9. A name that occurs twice
 * would leave the later drawing in place, also when it comes from one of the spread sets.
 */
export const skins: Record<string, Art> = {
  'bg_1.png': land({ ...DUSK, seed: 3, castle: [0.4, 0.62, 0.24] }, 0.3),
  'z.png': rail,
  // The jigsaw; its land is that of the tasks for stamina too.
  'bg_8.png': land({ ...DUSK, seed: 21, moon: [0.82, 0.24, 0.14], water: 0.8 }, 0.42, (d) =>
    lanterns(d, [760, -20], [1300, 10], 6),
  ),
  'dk_pintu.png': puzzleFrame,
  'bg_9.png': dialog(426, 232, 'paper'),
  ...Object.fromEntries(Array.from({ length: 9 }, (_, i) => [`xs_${i + 1}.png`, piece(i + 1)])),
  'lanmu1_ty.png': thing(170, 170, 'jigsaw-piece', 'amber', 'ruby', 'gold'),
  // The forge.
  'bg_2.png': land({ mood: 'ember', seed: 9, castle: [0.8, 0.6, 0.24] }, 0.46),
  'bg_dz.png': smithy,
  'btn_lq.png': plaque,
  'lm1.png': slip,
  'img_jddt2.png': sealed,
  // The dice.
  'bg_3.png': land({ mood: 'night', seed: 30, moon: [0.56, 0.22, 0.16], water: 0.66 }, 0.24, (d) =>
    lanterns(d, [640, -14], [1140, -14], 5),
  ),
  // Whole: on tablets the land goes on below her.
  'img_lh.png': draw(360, 600, (d) => d.add(presenter(d, 13, RAMPS.sapphire, 180, 10, 580, 178))),
  'img_wan.png': bowl(560, 430, true),
  'img_wan2.png': bowl(640, 490, false),
  'img_jl.png': thing(140, 112, 'open-treasure-chest', 'gold', 'ruby', 'amber'),
  'img_zl.png': thing(140, 112, 'shaking-hands', 'leather', 'amber', 'rose'),
  'img_gz.png': thing(140, 112, 'scroll-unfurled', 'paper', 'ruby', 'aqua'),
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((face) => [`ds_${face}.png`, pips(face)])),
  'guize_1.png': score('sapphire'),
  'guize_2.png': score('ruby'),
  'ty_gc.png': ribbon(760, 66, 'ruby'),
  'bg_11.png': thing(180, 180, 'talk', 'aqua', 'gold', 'sapphire'),
  'cl5.png': plank(1008, 112, 'ruby'),
  // The gift of the day.
  'bg_4.png': land({ mood: 'dusk', seed: 52, moon: [0.84, 0.2, 0.1], castle: [0.7, 0.64, 0.18] }, 0.34, (d) =>
    lanterns(d, [640, -20], [1300, -8], 7),
  ),
  'img_dl.png': basket,
  // The stamps.
  'bg_5.png': land({ mood: 'forest', seed: 12, moon: [0.2, 0.2, 0.1] }, 0.44),
  'bg_wb.png': album,
  'img_jlsj.png': ribbon(320, 60, 'amber'),
  // The card board.
  'bg_6.png': land({ mood: 'night', seed: 44, moon: [0.78, 0.3, 0.18] }, 0.3, (d) => leaves(d, 12, 8)),
  'bg_7.png': stall(600, 622),
  'bg_10.png': note(404, 222),
  'bg_yutu3.png': draw(744, 310, (d) => d.add(panelBody(d, 'ink', [8, 8, 728, 294]), sparks(d, 12))),
  'bg_yutu2.png': ribbon(828, 70, 'violet'),
  'n2.png': thing(170, 170, 'magic-portal', 'violet', 'gold', 'violet'),
  // The packs.
  'bg_lb.png': land({ mood: 'dawn', seed: 16, castle: [0.5, 0.56, 0.22] }, 0.5),
  'xl2.png': packGround('ruby'),
  ...Object.fromEntries(PACKS.map(([name, tone], i) => [`t${i + 1}.png`, packPicture(name, tone)])),
  ...Object.fromEntries(PACKS.map(([, tone], i) => [`cj_9_${i + 1}.png`, packBadge(tone)])),
  // Recharging day by day.
  'cj_6.png': land({ mood: 'dusk', seed: 61, moon: [0.3, 0.2, 0.12], water: 0.74 }, 0.42, (d) =>
    lanterns(d, [640, -6], [1300, -10], 7),
  ),
  'cj_13.png': thing(128, 128, 'asian-lantern', 'ruby', 'gold', 'amber'),
  'cj_11.png': ribbon(620, 84, 'ruby'),
  'ch_6.png': stepGround('amber'),
};
