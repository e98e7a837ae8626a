/*
 * Draws the pictures of the activity window and maps them to file names in `skins`. A few builders
 * make the variants: `land` for whole pages, `poster` for announcements, `stall` and `plank` for
 * the grounds of rows, `small` for signs. Shapes are added from back to front, and a shade is laid
 * over the scenery so that the texts on top stay readable. Layouts import the few signs in `SIGNS`
 * directly, while the rest is reached by file name.
 */
import { box, dialog, gem, gilded, panelBody, scooped } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { INK, PAPER, RAMPS } from '#content/art/palette';
import { figureOf } from '#content/art/perks';
import { emblem, inlay, rays, sparks } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { type Art, circle, type Drawing, draw, ellipse, g, path, rect } from '#content/art/svg';
import { dayGround, lastDayGround, seal } from '#content/ui/kit/activities/signIn';

/** The pictures of the activity window. */

const shape = (d: Drawing, name: string, main: Material, trim: Material, x: number, y: number, size: number) =>
  paintedShape(d, name, { main: RAMPS[main], trim: RAMPS[trim] }, x, y, size);

/** A land for a whole page. `dark` is how much of it lies in shadow for what stands on it. */
function land(options: SceneOptions, dark: number, more: (d: Drawing) => string = () => ''): Art {
  const scene = draw(1280, 720, (d) => paintScene(d, options));
  // The shade comes last and so dims the sparks and the extras as well. It is weaker in the
  // middle: `dark` = 0.5 gives .5 at the top, .3 halfway and .5 at the bottom.
  return draw(1280, 720, (d) => {
    d.add(
      inlay(scene, 0, 0),
      sparks(d, 36),
      more(d),
      rect(0, 0, 1280, 720, 0, {
        fill: d.linear(`0 ${INK.night} ${dark}, .5 ${INK.night} ${dark * 0.6}, 1 ${INK.night} ${dark}`),
      }),
    );
  });
}

/** A large sign and a character in their light at the right, before a land that darkens where the words stand. */
const poster = (options: SceneOptions, name: string, main: Material, trim: Material, character: number): Art => {
  // The vignette stands before the options, so a poster can bring its own.
  const scene = draw(1280, 720, (d) => paintScene(d, { vignette: 0.3, ...options }));
  return draw(1280, 720, (d) => {
    // The shade falls from .9 at the left edge to .62 at 42% of the width (x = 538) and to nothing
    // at 66% (x = 845). Sign and figure come after it and keep their full colour. The figure is
    // scaled by 640 / 700, about .914, and shifted so that its own x = 250 lands on 1040 of the
    // stage.
    d.add(
      inlay(scene, 0, 0),
      sparks(d, 40),
      // Turned by half a ray: none of them lies flat, which would look like the edge of a picture.
      g({ transform: 'rotate(-4 1010 300)' }, rays(d, 1010, 300, 470, RAMPS[main], 20)),
      rect(0, 0, 1280, 720, 0, { fill: d.linear(`0 ${INK.night} .9, .42 ${INK.night} .62, .66 ${INK.night} 0`, 0) }),
      shape(d, name, main, trim, 680, 190, 250),
      inlay(figureOf(character), 1040 - (250 * 640) / 700, 60, 640 / 700),
    );
  });
};

/**
 * The gilded line at 624 is the visible right edge; the window places the picture at x = -400,
 * which puts the line at 224. It starts above the picture and ends below it, so neither end shows.
 */
const rail = draw(626, 720, (d) =>
  d.add(
    rect(0, 0, 626, 720, 0, { fill: d.linear(`0 ${INK.deep} .98, .9 ${INK.base} .9, 1 ${INK.deep} .8`, 0) }),
    gilded(d, 'M624 -4V724', 2.6, 0.8),
  ),
);

/** The board of the sign-in, with its own sky. */
const board = draw(1036, 620, (d) => {
  // The sky is a drawing of its own, so that it can be clipped together with its veil to the
  // rounded board. The gilding is added outside the clip and covers the cut edge.
  const sky = draw(1036, 620, (one) => paintScene(one, { mood: 'dawn', seed: 12, moon: [0.8, 0.2, 0.1] }));
  const edge = box(4, 4, 1028, 612, 16);
  const veil = d.linear(`0 ${INK.night} .62, .4 ${INK.night} .5, 1 ${INK.night} .7`);
  d.add(
    g({ 'clip-path': d.clip(path(edge)) }, inlay(sky, 0, 0), rect(0, 0, 1036, 620, 0, { fill: veil })),
    gilded(d, edge, 5),
    gem(d, 518, 5, 9, RAMPS.ruby),
  );
});

/** Pennants on a string. */
const garland = draw(420, 96, (d) => {
  const tones: readonly Material[] = ['ruby', 'amber', 'jade', 'sapphire', 'violet'];
  // Height of the string at x, a parabola: 12 at both ends (6 and 414) and 12 + 34 = 46 in the
  // middle. The curve drawn below has the same shape, with its middle at (12 + 2 * 80 + 12) / 4 =
  // 46. Change one and the pennants come off the string.
  const sag = (x: number) => 12 + 34 * (1 - ((x - 210) / 204) ** 2);
  // Eleven pennants, 30 wide and 36 apart: the first spans 16 to 46, the last 376 to 406. The tip
  // hangs 42 below the string at the pennant's middle.
  const pennants = Array.from({ length: 11 }, (_, i) => {
    // The remainder keeps the index within the five tones, so the assertion holds; the sixth
    // pennant is ruby again.
    const [, bright, middle, deep] = RAMPS[tones[i % tones.length]!];
    const [from, to] = [16 + i * 36, 46 + i * 36];
    return path(`M${from} ${sag(from)}L${to} ${sag(to)}L${(from + to) / 2} ${sag((from + to) / 2) + 42}z`, {
      fill: d.linear(`0 ${bright}, 1 ${middle}`),
      stroke: deep,
      'stroke-width': 2,
    });
  });
  const string = (stroke: string, width: number) =>
    path('M6 12Q210 80 414 12', { fill: 'none', stroke, 'stroke-width': width });
  // The string goes over the tops of the pennants, first its dark outline and then the light core.
  d.add(...pennants, string('#2b1405', 5), string('#f4cf7c', 2.6));
});

/** An awning over a card of the market. */
const stall = (main: Material): Art =>
  draw(196, 500, (d) => {
    const [light, bright, middle, deep] = RAMPS[main];
    // Eight stripes of 24.5 make up the 196 of the card. The even ones are coloured, the odd ones
    // paper. Each ends in a half ellipse 24.5 wide, so the awning reaches down to 58 + 12 = 70,
    // above the pack's name at 84.
    const stripes = Array.from({ length: 8 }, (_, i) =>
      path(`M${i * 24.5} 0h24.5v58a12.25 12 0 0 1 -24.5 0z`, {
        fill: i % 2 ? d.linear(`0 ${PAPER.light}, 1 ${PAPER.shade}`) : d.linear(`0 ${bright}, .6 ${middle}, 1 ${deep}`),
        stroke: deep,
        'stroke-width': 1.4,
      }),
    );
    const edge = box(5, 20, 186, 474, 14);
    // The stripes come after the frame, whose top edge at y = 20 vanishes behind the awning.
    d.add(
      path(edge, { fill: d.linear(`0 ${INK.raised}, .5 ${INK.base}, 1 ${INK.deep}`), opacity: 0.96 }),
      circle(98, 250, 110, { fill: d.radial(`0 ${middle} .4, 1 ${middle} 0`) }),
      gilded(d, edge, 3.4),
      ...stripes,
      rect(0, 0, 196, 7, 3, { fill: light, opacity: 0.6 }),
      gem(d, 98, 494, 8, RAMPS[main]),
    );
  });

const plank = (w: number, h: number, tone: Material): Art =>
  draw(w, h, (d) => {
    const edge = scooped(4, 4, w - 8, h - 8, 10);
    const [, bright, , deep] = RAMPS[tone];
    // The glow sits around x = 70, near the left end where the caption of a row begins. The body
    // is tinted there too and turns to plain ink towards the right.
    d.add(
      path(edge, { fill: d.linear(`0 ${deep} .95, .3 ${INK.base} .95, 1 ${INK.deep} .95`, 0) }),
      ellipse(70, h / 2, 110, h * 0.7, { fill: d.radial(`0 ${bright} .35, 1 ${bright} 0`) }),
      gilded(d, edge, 2.6),
    );
  });

/** The pantry's chest in its light, with the good things around it. */
const pantry = draw(560, 440, (d) => {
  // Cheese, ham and bottle are added before the chest and stand behind it; bread and grapes come
  // after and lie in front. The rays and the shadow on the floor go under them all.
  d.add(
    rays(d, 280, 230, 210, RAMPS.amber, 18),
    ellipse(280, 398, 220, 30, { fill: d.radial('0 #000 .55, 1 #000 0') }),
    shape(d, 'cheese-wedge', 'amber', 'gold', 30, 196, 128),
    shape(d, 'ham-shank', 'ruby', 'paper', 56, 268, 132),
    shape(d, 'wine-bottle', 'jade', 'gold', 388, 196, 150),
    shape(d, 'open-treasure-chest', 'gold', 'ruby', 150, 130, 270),
    shape(d, 'bread', 'amber', 'wood', 334, 310, 96),
    shape(d, 'grapes', 'violet', 'jade', 120, 318, 88),
  );
});

const halo = draw(560, 620, (d) =>
  d.add(
    rays(d, 280, 280, 270, RAMPS.violet, 22),
    ellipse(280, 592, 230, 26, { fill: d.radial(`0 ${RAMPS.violet[1]} .6, 1 ${RAMPS.violet[2]} 0`) }),
  ),
);

/**
 * Leaves a margin of one pixel around the shape: at size 30 it is 28 wide.
 */
const small = (name: string, main: Material, size: number): Art =>
  draw(size, size, (d) => d.add(shape(d, name, main, 'gold', 1, 1, size - 2)));

export const SIGNS = {
  change: small('cycle', 'aqua', 30),
  tick: small('check-mark', 'jade', 56),
  skull: small('death-skull', 'bone', 40),
};

/**
 * The keys are the names by which the pictures are asked for, so they stay as they are even when a
 * drawing changes. Drawings for rows keep the size of the row's ground: `stall` is 196 by 500 like
 * a pack, the wide plank 1016 by 112 like a step, the other 608 by 132 like a bounty. The second
 * argument of `land` is the shade, chosen for each page.
 */
export const skins: Record<string, Art> = {
  'zhanling/bg1.png': land({ mood: 'dusk', seed: 31, castle: [0.62, 0.62, 0.34] }, 0.5),
  'bg_bjn.png': rail,
  // The sign-in.
  'n_bg1.png': board,
  'n_wa.png': garland,
  'n_hd2.png': dayGround('sapphire'),
  'n_hp2.png': seal('jade', 68),
  'n_hd3.png': lastDayGround('rose', 'queen-crown'),
  'n_hp1.png': seal('jade'),
  // The packs of the day, and recharging day by day.
  'bg4.png': land({ mood: 'sands', seed: 6, trees: false, moon: [0.8, 0.2, 0.09] }, 0.42),
  'qq1.png': stall('ruby'),
  'bg2.png': land({ mood: 'frost', seed: 19, moon: [0.86, 0.16, 0.1], water: 0.78 }, 0.46),
  'qq2.png': plank(1016, 112, 'aqua'),
  'm4.png': draw(130, 130, (d) => d.add(emblem(d, 'cut-diamond', RAMPS.aqua, 65, 65, 86))),
  'm3.png': draw(420, 20, (d) => d.add(gilded(d, 'M4 10H416', 2.4), gem(d, 12, 10, 7), gem(d, 408, 10, 7))),
  // The gift of the day.
  'bg3.png': land({ mood: 'ember', seed: 40, castle: [0.24, 0.62, 0.3] }, 0.4),
  'm5.png': pantry,
  // Announcements.
  'ht_3.png': poster({ mood: 'ember', seed: 17, castle: [0.3, 0.6, 0.28] }, 'medal-skull', 'gold', 'ruby', 12),
  'ht_2.png': poster({ mood: 'forest', seed: 8, water: 0.8 }, 'clover', 'jade', 'gold', 5),
  'ht_1.png': poster({ mood: 'abyss', seed: 23, moon: [0.5, 0.2, 0.08] }, 'star-gate', 'violet', 'gold', 38),
  // The bounties.
  'bgm8.png': land({ mood: 'night', seed: 27, moon: [0.2, 0.2, 0.1], castle: [0.75, 0.6, 0.2] }, 0.36),
  'b8.png': dialog(640, 500, 'ink'),
  'b1.png': halo,
  'b2.png': draw(300, 72, (d) => d.add(panelBody(d, 'plain', [8, 8, 284, 56]), gem(d, 12, 36, 8), gem(d, 288, 36, 8))),
  'b7.png': draw(90, 90, (d) => d.add(emblem(d, 'falling-star', RAMPS.gold, 45, 45, 64))),
  'lanmu8.png': plank(608, 132, 'violet'),
};
