/*
 * Paints the separate pictures the town is layered from: sky, distant roofs, the terrace with its
 * street, the paved square, and loose items such as stalls and lanterns. Fixed items are ready
 * pictures, while those that vary are functions of a seed, colour or size. Inside a picture the
 * order of the parts given to d.add is the order of painting, from back to front. Where one dice
 * roller serves several parts, the order of evaluation matters as well: an added or moved roll
 * changes what the later parts look like.
 */
import { houses, rough, stronghold } from '../buildings';
import type { Material } from '../icons';
import { blend, MOODS } from '../moods';
import { scene } from '../scene';
import { type Art, circle, type Drawing, dice, draw, ellipse, g, n, path, rect } from '../svg';
import {
  arch,
  awning,
  BRASS,
  banner,
  barrel,
  box,
  crate,
  dim,
  disc,
  emblem,
  foliage,
  footShadow,
  framed,
  gable,
  glow,
  LAMP,
  LINE,
  ledge,
  line,
  lit,
  pane,
  pillar,
  roof,
  STONE,
  solid,
  spire,
  stonework,
  TIMBER,
  tower,
  tree,
  wall,
} from './masonry';

/** The town around its landmarks, in layers from the sky to the leaves in front. */

const DUSK = MOODS.dusk;
const HAZE = '#c77f92';
/**
 * Runs the parts in order of i, so rolls made inside them come in a fixed sequence.
 */
const repeat = (count: number, part: (i: number) => string): string =>
  Array.from({ length: count }, (_, i) => part(i)).join('');

/** Mixes a colour into whatever is drawn, as distance does. */
const veiled = (d: Drawing, color: string, amount: number): string =>
  d.filter(
    `<feFlood flood-color="${color}" flood-opacity="${amount}"/><feComposite in2="SourceGraphic" operator="atop"/>`,
  );

/**
 * The scene's own trees and vignette are switched off; the terrace brings its trees, and the
 * vignette is a picture of its own.
 */
export const sky = scene({
  mood: 'dusk',
  seed: 5,
  size: [1600, 1100],
  moon: [0.31, 0.25, 0.036],
  trees: false,
  vignette: 0,
});

/**
 * The wide glow has ry equal to its y of 230, so it fades to nothing exactly at the top edge
 * instead of being cut there.
 */
export const sunset = draw(1700, 360, (d) =>
  d.add(glow(d, 800, 230, 900, '#ffb070', 0.75, 230), glow(d, 700, 230, 420, '#ffe6a8', 0.7, 130)),
);

export const farTown = draw(2000, 340, (d) => {
  const next = dice(12);
  const light = { stone: blend(DUSK.near, DUSK.far, 0.3), lit: '#fff2d0', lamp: DUSK.lamp };
  d.add(
    g({ filter: veiled(d, HAZE, 0.4) }, stronghold(d, 9, 470, 205, 190, DUSK), stronghold(d, 4, 1690, 225, 150, DUSK)),
  );
  // Rows go from far to near: lower, larger and with a smaller haze value. Reversing them would
  // put distant houses in front.
  for (const [y, size, far] of [
    [250, 24, 0.68],
    [280, 32, 0.52],
    [318, 42, 0.38],
  ] as const) {
    d.add(houses(d, next, y, size, light, HAZE, far));
  }
});

export const mist = draw(1600, 200, (d) =>
  d.add(rect(0, 0, 1600, 200, 0, { fill: d.linear(`0 ${DUSK.mist} 0, 1 ${DUSK.mist} .4`) })),
);

export const cloud = (seed: number): Art =>
  draw(300, 100, (d) => {
    const next = dice(seed);
    // The gradient runs between fixed heights, 24 and 78, so the puffs are shaded as one body.
    const fill = d.along('0 #ffe6d0, .55 #f4a0a8, 1 #94609c', 0, 24, 0, 78);
    const puff = (i: number) => {
      // The sine makes the cloud thin at its ends and thick in the middle: size 8 for the first
      // and last puff, about 18 to 28 near the centre. Centres rise with size, so the undersides
      // stay between 70.8 and 72.8 and the base looks flat.
      const size = 8 + 20 * Math.sin((i / 15) * Math.PI) * (0.5 + next() * 0.5);
      return ellipse(48 + i * 13.5, 70 - size * 0.7, size * 1.6, size * 0.8, { fill });
    };
    const ragged = d.filter(
      `<feTurbulence type="fractalNoise" baseFrequency=".03 .07" numOctaves="4" seed="${seed}"/><feDisplacementMap in="SourceGraphic" scale="22" xChannelSelector="R" yChannelSelector="G"/><feGaussianBlur stdDeviation="1.8"/>`,
    );
    // Opacity belongs to the group; set on the puffs, it would show their overlaps.
    d.add(g({ filter: ragged, opacity: 0.6 }, repeat(16, puff)));
  });

const TILES = ['#b0504a', '#4f62a8', '#b9783c', '#3f8488', '#86589c'];

/**
 * Paints one house from back to front, placed by its left edge and its foot. The number of rolls
 * varies, because a tower and its height depend on chance, so a change here also alters the houses
 * that follow in the street.
 */
function house(d: Drawing, next: () => number, x: number, foot: number, w: number): string {
  const tiles = TILES[Math.floor(next() * TILES.length)]!;
  const upper = 30 + next() * 22;
  // The ground floor is 40 high and the upper one 30 to 52. With foot 180 and an upper floor of
  // 40, the eaves lie at 100.
  const eaves = foot - 40 - upper;
  // Tower or chimney comes first so that the roof covers its lower part: the chimney ends 18 above
  // the eaves, behind a roof at least 32 high. The ground floor is 4 narrower on both sides, which
  // makes the upper floor jut out.
  return (
    (next() < 0.3
      ? tower(d, x + w * 0.8, foot, 28, 120 + next() * 30, tiles)
      : wall(d, x + w * 0.7, eaves - 48, 11, 30)) +
    wall(d, x + 4, foot - 40, w - 8, 40) +
    framed(d, x, eaves, w, upper) +
    roof(d, x, eaves + 2, w, 32 + next() * 12, tiles) +
    (next() < 0.6 ? gable(d, x + w / 2, eaves + 3, w * 0.5, 36, tiles) + pane(d, x + w / 2, eaves - 4, 8, 13) : '') +
    pane(d, x + w / 2, eaves + upper - 7, 12, 18) +
    pane(d, x + w * 0.28, foot - 10, 11, 18) +
    solid(d, arch(x + w * 0.68, foot, 17, 28), TIMBER)
  );
}

/** The upper street on its wall. `stairs` is the middle of the flight that leads up to the dungeon. */
export const terrace = (width: number, stairs: number): Art =>
  draw(width, 280, (d) => {
    // One roller serves trees, street and bushes in turn. Trees and houses are built here, before
    // d.add, although the houses are painted later.
    const next = dice(3);
    const greens = ['#3f7d52', '#5c8a44', '#d0709a', '#c88a3c'];
    // A tree for every 64 of width, shifted by up to 30. The power of 1.8 favours the first green:
    // a roll of 0.5 becomes 0.29 and picks the second, and rolls below about 0.46 pick the first.
    const trees = repeat(Math.ceil(width / 64), (i) =>
      tree(d, i * 64 + next() * 30, 182, 80 + next() * 44, greens[Math.floor(next() ** 1.8 * 4)]),
    );
    // Left edges are fixed and do not follow the width. With a house of up to 108 and its overhang
    // of 11, the last one can reach 2289; a narrower terrace cuts it off. The widest gap lies
    // between the houses at 770 and 1800.
    const street = [20, 135, 270, 520, 640, 770, 1800, 1925, 2060, 2170].map((x) =>
      house(d, next, x, 180, 86 + next() * 22),
    );
    // Trees stand behind the houses and the wall covers their feet. Arches sit in the middle of
    // bays of 112, with one pillar more than arches to close the right end. The stairs come last,
    // over ledge and bushes: 13 steps of 6.2 fill the 80 from 200 down to the lower edge, widening
    // from 124 to 196 about the same middle.
    d.add(
      g({ filter: veiled(d, '#6a4484', 0.36) }, trees),
      rect(0, 172, width, 36, 0, { fill: d.linear('0 #5a4660, .4 #b08c88, 1 #d6ac90') }),
      g({ filter: veiled(d, '#7a4c88', 0.22) }, ...street),
      g(
        { filter: rough(d, 2, 1.2, 0.12) },
        stonework(d, box(-4, 204, width + 8, 76), [0, 204, width, 76], '#94808c', 11),
      ),
      rect(0, 204, width, 76, 0, { fill: d.linear('0 #2a1a4e .5, .3 #2a1a4e .1, 1 #2a1a4e .5') }),
      repeat(Math.ceil(width / 112), (i) =>
        path(arch(i * 112 + 56, 280, 54, 56), { fill: '#2c1c44', stroke: '#b49ca0', 'stroke-width': 4, opacity: 0.8 }),
      ),
      repeat(
        Math.ceil(width / 112) + 1,
        (i) => pillar(d, i * 112, 280, 14, 72, '#a8929a') + (i % 2 ? banner(d, i * 112, 214, 16, 40, '#b03848') : ''),
      ),
      ledge(d, -4, 200, width + 8, 7),
      repeat(34, () => foliage(next() * width, 208, 12 + next() * 16, 6 + next() * 7, greens[Math.floor(next() * 3)])),
      repeat(13, (i) => ledge(d, stairs - 62 - i * 3, 200 + i * 6.2, 124 + i * 6, 6.2, dim(STONE, 0.15))),
    );
  });

/** Paving that widens towards the viewer, with a ring around `centre`. */
export const plaza = (width: number, centre: number): Art =>
  draw(width, 210, (d) => {
    const next = dice(8);
    const stones: string[] = [];
    // Rows grow by 9% towards the viewer, 5, 5.45, 5.94 and so on, which gives the depth.
    for (let y = 0, h = 5; y < 210; y += h, h *= 1.09) {
      // Starting up to 40 left of the edge staggers the joints and leaves no gap. The width is 0
      // only until the body sets it; it has to be positive, or the loop would not end.
      for (let x = -next() * 40, w = 0; x < width; x += w) {
        w = h * (2.4 + next() * 1.6);
        // The slab is drawn smaller than its cell, so the ground shows through as joints.
        stones.push(
          rect(x + 0.8, y + 0.6, w - 1.6, h - 1.2, h * 0.3, {
            fill: next() < 0.7 ? '#ffd9b0' : '#8a78b8',
            opacity: 0.1 + next() * 0.22,
          }),
        );
      }
    }
    // Flattened to 0.24 to lie on the ground: a radius of 128 is about 31 high.
    const ring = (r: number, stroke: string, wide: number) => line(disc(centre, 84, r, r * 0.24), stroke, wide, 0.55);
    d.add(
      rect(0, 0, width, 210, 0, { fill: d.linear('0 #4a3458, .25 #80606e, .6 #6a4c66, 1 #2a1c40') }),
      ...stones,
      ring(128, '#f0cf9c', 6),
      ring(150, '#2a1a4e', 2),
      ring(176, '#f0cf9c', 2.5),
      glow(d, centre - 200, 90, 700, '#ffb868', 0.35, 100),
      rect(0, 0, width, 26, 0, { fill: d.linear('0 #1c1034 .7, 1 #1c1034 0') }),
    );
  });

/**
 * Later beams start 130 further right and lean 50 more, so they fan out. The first is 30 wide at
 * the top and 110 at the bottom.
 */
export const sunbeams = draw(1390, 600, (d) => {
  const fill = d.linear('0 #ffe0b0 0, .35 #ffe0b0 .1, 1 #ffe0b0 0');
  d.add(
    g(
      { filter: d.blur(12) },
      repeat(6, (i) => path(`M${i * 130} 0h${30 + (i % 3) * 16}l${440 + i * 50} 600h-110z`, { fill })),
    ),
  );
});

/**
 * One layer darkens top and bottom, the other the sides, and their overlap makes the corners
 * darkest. A window from about x 410 to 1152 and y 101 to 605 stays clear.
 */
export const vignette = draw(1280, 720, (d) =>
  d.add(
    rect(0, 0, 1280, 720, 0, { fill: d.linear('0 #0c0620 .5, .14 #0c0620 0, .84 #0c0620 0, 1 #0c0620 .7') }),
    rect(0, 0, 1280, 720, 0, {
      fill: d.linear('0 #0c0620 .66, .16 #0c0620 .36, .32 #0c0620 0, .9 #0c0620 0, 1 #0c0620 .35', 0),
    }),
  ),
);

export const hedge = (seed: number): Art =>
  draw(420, 130, (d) => {
    const next = dice(seed);
    // The sine lifts the middle bushes by up to about 25, while the outer two stay at 118.
    // Blossoms are added afterwards so that they lie on the leaves.
    d.add(
      repeat(6, (i) => foliage(60 + i * 60, 118 - Math.sin((i / 5) * Math.PI) * 26, 48, 34 + next() * 10, '#25504a')),
    );
    d.add(
      repeat(26, () =>
        circle(60 + next() * 300, 82 + next() * 44, 2 + next() * 2, { fill: next() < 0.5 ? '#f08cb4' : '#ffe0a0' }),
      ),
    );
  });

export const fountain = draw(170, 140, (d) => {
  const water = d.linear('0 #d8fbff, 1 #3c96d0');
  // The jets are stroked twice below, wide and blue, then thin and white, which gives the water a
  // bright core.
  const jets = 'M85 40Q62 14 54 66M85 40Q108 14 116 66M52 72Q38 76 34 108M118 72Q132 76 136 108';
  d.add(
    footShadow(d, 80, 124, 84),
    stonework(d, 'M12 106v14a73 15 0 0 0 146 0v-14z', [12, 106, 146, 30], '#dccac0', 9),
    solid(d, disc(85, 106, 73, 14), '#eadfd8'),
    path(disc(85, 106, 64, 10), { fill: water, stroke: LINE }),
    pillar(d, 85, 108, 14, 32),
    solid(d, 'M50 68q6 16 35 16t35 -16z', '#eadfd8'),
    path(disc(85, 68, 35, 6), { fill: water, stroke: LINE }),
    pillar(d, 85, 69, 8, 22),
    glow(d, 85, 70, 66, '#a8ecff', 0.35),
    line(jets, '#8fdcff', 4.5, 0.5),
    line(jets, '#fff', 1.4, 0.9),
    emblem(d, 'angel-wings', 85, 28, 46),
  );
});

/**
 * Both glows have a radius of 34 about x 35, so they fade out inside the 70 wide picture; larger
 * ones would be cut.
 */
export const lantern = draw(70, 130, (d) =>
  d.add(
    glow(d, 35, 122, 34, LAMP, 0.5, 8),
    glow(d, 35, 34, 34, LAMP, 0.85),
    solid(d, 'M28 124l5 -14V46h4v64l5 14z', '#3c3050'),
    path('M29 46l-4 -20h20l-4 20z', { fill: d.radial('0 #fff, 1 #ffc450'), stroke: LINE, 'stroke-width': 1.6 }),
    solid(d, 'M21 27L35 14L49 27z', '#3c3050'),
  ),
);

/**
 * The goods reach down to 75.5 and the counter, painted after them, starts at 74, so they seem to
 * stand behind its edge. The awning likewise hides the tops of the posts.
 */
export const stall = (color: string, goods: Material): Art =>
  draw(130, 110, (d) =>
    d.add(
      footShadow(d, 60, 96, 62),
      glow(d, 62, 58, 46),
      pillar(d, 24, 96, 4, 62, TIMBER),
      pillar(d, 100, 96, 4, 62, TIMBER),
      repeat(5, (i) => emblem(d, 'shiny-apple', 34 + i * 14, 68, 15, goods)),
      solid(d, box(18, 74, 88, 22), '#a9703c'),
      awning(d, 22, 20, 80, color),
      barrel(d, 116, 99),
      crate(d, 2, 100, 16),
    ),
  );

export const windmill = draw(170, 220, (d) => {
  // The sail is drawn upright and turned about the hub at (85, 84), so moving the mill means
  // changing both. Its far corner is about 79 from the hub, which keeps it inside the picture at
  // any angle.
  const sail = (i: number) =>
    g(
      { transform: `rotate(${i * 90 + 24} 85 84)` },
      solid(d, box(87, 8, 20, 60), '#f4e4c8'),
      line('M85 84V6M87 23h20M87 38h20M87 53h20', TIMBER, 2.2),
    );
  d.add(
    stonework(d, 'M50 218L64 88h42l14 130z', [50, 88, 70, 130]),
    spire(d, 85, 90, 62, 44, TILES[0]!),
    pane(d, 85, 170, 12, 20),
    repeat(4, sail),
    solid(d, disc(85, 84, 6), BRASS),
  );
});

export const blossom = (color: string): Art =>
  draw(150, 170, (d) => d.add(footShadow(d, 68, 156, 56), tree(d, 75, 156, 146, color)));

export const balloon = (color: string): Art =>
  draw(50, 76, (d) =>
    d.add(
      line('M17 50l4 14M33 50l-4 14', LINE, 0.8),
      solid(d, 'M18 52C-10 22 8 2 25 2S60 22 32 52z', color),
      path('M22 52C10 24 17 2 25 2S40 24 28 52z', { fill: lit('#ffffff'), opacity: 0.75 }),
      glow(d, 25, 54, 12),
      solid(d, box(20, 63, 10, 8), '#a9703c'),
    ),
  );

/** A string of pennants. */
export const bunting = (colors: readonly string[]): Art =>
  draw(300, 60, (d) => {
    // The cord is a quadratic curve with its control point 60 below the ends, so its height at t
    // is 4 + 120t(1 - t) and x is 300t. The first pennant has t 0.036 and hangs at (10.7, 8.1).
    // Change the cord and this formula together, and pass at least one colour.
    const pennant = (i: number) => {
      const t = (i + 0.5) / 14;
      return solid(d, `M${n(t * 300 - 7)} ${n(4 + 120 * t * (1 - t))}h14l-7 17z`, colors[i % colors.length]!);
    };
    d.add(line('M0 4Q150 64 300 4', LINE, 1.2), repeat(14, pennant));
  });

export const giantDie = (tone: Material): Art =>
  draw(70, 70, (d) => d.add(footShadow(d, 28, 56, 32), emblem(d, 'perspective-dice-six', 35, 34, 58, tone)));
