/*
 * Cuts two wide painted layers into tiles of 256 pixels, and adds the small marks used while a
 * building is moved. farTile and nearTile turn a tile's number into its place on the layer, and
 * tileOf paints the ground there, then the things whose boxes reach into the tile, all shifted
 * back by the tile's corner. Places, sizes and colours come from chanceAt or a seeded dice and not
 * from a running random source, so two neighbours that draw the same tree agree on it. The order
 * of the lists is the order of depth.
 */
import { blend } from '../moods';
import { type Art, circle, type Drawing, dice, draw, ellipse, g, n, path, rect } from '../svg';
import { box, dim, disc, foliage, glow, line, lit, pillar, solid, tree } from '../town/masonry';

/**
 * What lies behind and before the houses of the home's street. Both layers are wider than any picture, so each tile draws
 * what reaches into it: everything has its place on the whole layer, and neighbours fit.
 */

const TILE = 256;
/** A scene 720 high, in three bands from below. */
const HEIGHT = 720;
/** Where the houses stand, and the sides of the road. */
const GROUND = 335;
/**
 * The road's surface lies between these two heights on the layer. Both are hidden under rows of
 * kerb stones, one from 344 to 353 and the other from 552 to 565.
 */
const ROAD = 352;
const KERB = 556;

/** Something on the layer, with the room that it takes. */
interface Thing {
  /**
   * In pixels of the whole layer, as are the coordinates used by paint. It has to enclose what
   * paint draws: a part outside it is cut off at a tile's border when the neighbour skips the
   * thing.
   */
  readonly box: readonly [left: number, top: number, right: number, bottom: number];
  /**
   * Runs again for each tile that the box reaches into, so it must give the same shapes every
   * time.
   */
  paint(d: Drawing): string;
}

const thing = (x: number, y: number, w: number, h: number, paint: (d: Drawing) => string): Thing => ({
  box: [x, y, x + w, y + h],
  paint,
});

const tileOf = (left: number, top: number, things: readonly Thing[], ground: (d: Drawing) => string[]): Art =>
  draw(TILE, TILE, (d) => {
    // A thing counts when its box overlaps the tile; merely touching an edge is not enough. A box
    // from 250 to 260 is drawn in both the tile that ends at 256 and the one that starts there.
    // The filter keeps the list's order, so later things still cover earlier ones.
    const seen = things.filter(({ box: [l, t, r, b] }) => l < left + TILE && r > left && t < top + TILE && b > top);
    d.add(g({ transform: `translate(${-left} ${-top})` }, ...ground(d), ...seen.map((one) => one.paint(d))));
  });

/** A number from 0 to 1 that belongs to a place. */
const chanceAt = (i: number, j: number): number => {
  // The fraction left of a large multiple of a sine: the same pair gives the same number, from 0
  // up to but not including 1. Rounding down keeps negative values in range too, as -2.3 becomes
  // 0.7. Callers use a different second number for each property, so that size and place do not
  // move together.
  const value = Math.sin(i * 127.1 + j * 311.7) * 43758.5453;
  return value - Math.floor(value);
};

/** The land below a line that waves with x, as far as one tile sees it. */
function land(d: Drawing, left: number, height: (x: number) => number, foot: number, fill: string, step = 8): string {
  // The line starts one step before the tile and ends one step after it, which keeps the closing
  // edges out of sight. The step should divide 256, as 4 and 8 do, so that neighbours sample the
  // same points at their seam. The gradient starts from height(0) in every tile, or the colours
  // would jump.
  const points: string[] = [];
  for (let x = left - step; x <= left + TILE + step; x += step) points.push(`${n(x)} ${n(height(x))}`);
  return path(`M${left - step} ${foot}L${points.join('L')}L${left + TILE + step} ${foot}z`, {
    fill: d.along(fill, 0, height(0) - 40, 0, foot),
  });
}

/**
 * Each wave is divided by `long`, so its full length is about 6.28 times that: 310 repeats after
 * some 1948 pixels. The line stays within base plus or minus the sum of the heights.
 */
const waves =
  (base: number, ...all: readonly (readonly [high: number, long: number, shift: number])[]) =>
  (x: number): number =>
    base + all.reduce((sum, [high, long, shift]) => sum + high * Math.sin(x / long + shift), 0);

/** Sharp like a mountain: a wave that is folded upwards. */
const peaks =
  (base: number, high: number, long: number, shift: number) =>
  (x: number): number => {
    // The whole part of `at` numbers the mountain and the rest is the place on it: 0 is a valley,
    // 0.5 the summit. With long 210 and shift 3.3, x = 357 gives 5.0, a valley, and x = 462 gives
    // 5.5, the next summit. Each mountain reaches 0.45 to 1 times `high`, and the two small sines
    // roughen the slope.
    const at = x / long + shift;
    const [i, part] = [Math.floor(at), at - Math.floor(at)];
    const summit = high * (0.45 + 0.55 * chanceAt(i, shift));
    return base - summit * (1 - Math.abs(part * 2 - 1)) ** 1.25 - 4 * Math.sin(x / 9) - 2.5 * Math.sin(x / 3.7 + i);
  };

// The far layer: 4608 pixels of sky with mountains, clouds and islands in the air.

const cloud = (x: number, y: number, size: number, seed: number): Thing =>
  thing(x - size * 2.4, y - size * 1.6, size * 4.8, size * 2.4, (d) => {
    // The dice is made anew on each paint. If it were shared between calls, the second tile would
    // get other puffs and the cloud would break at the seam.
    const next = dice(seed);
    const fill = d.along('0 #fffdf6, .6 #ffe6cc, 1 #c8b4d8', 0, y - size, 0, y + size * 0.5);
    // The eleven puffs are spread over 1.8 sizes to either side, small at the ends and largest in
    // the middle. They share one gradient over the cloud's height, so they read as a single body.
    const puffs = Array.from({ length: 11 }, (_, i) => {
      const r = size * (0.3 + 0.55 * Math.sin((i / 10) * Math.PI)) * (0.75 + next() * 0.4);
      return ellipse(x + (i - 5) * size * 0.36, y - r * 0.6, r * 1.05, r * 0.8, { fill });
    });
    return puffs.join('');
  });

const island = (x: number, y: number, size: number, color: string): Thing =>
  thing(x - size * 1.2, y - size * 1.4, size * 2.4, size * 2.6, (d) => {
    const rock = `M${x - size} ${y}L${x - size * 0.55} ${y + size * 0.42}L${x - size * 0.15} ${y + size * 0.95}L${x + size * 0.25} ${y + size * 0.5}L${x + size} ${y}z`;
    const roofs = [-0.45, 0.05, 0.5].map((at, i) => {
      const [hx, w, h] = [x + at * size, size * 0.2, size * (0.42 + (i % 2) * 0.34)];
      return (
        path(box(hx - w / 2, y - h, w, h), { fill: d.linear('0 #fff2dc, 1 #c4a8c0', 0) }) +
        path(`M${n(hx - w * 0.75)} ${n(y - h)}L${n(hx)} ${n(y - h - size * 0.36)}L${n(hx + w * 0.75)} ${n(y - h)}z`, {
          fill: blend(color, '#b8cce8', 0.3),
        })
      );
    });
    // Grass covers the flat top of the rock, houses stand on it, and the bushes come last to hide
    // the houses' feet.
    return [
      path(rock, { fill: d.linear('0 #b49cc0, 1 #7c80b0') }),
      ellipse(x, y, size, size * 0.13, { fill: '#9cc88c' }),
      ...roofs,
      ...[-0.75, -0.2, 0.3, 0.78].map((at) => circle(x + at * size, y - size * 0.08, size * 0.12, { fill: '#7fb088' })),
    ].join('');
  });

/**
 * The islands follow the clouds in the list and so float before them.
 */
const FAR: readonly Thing[] = [
  ...Array.from({ length: 34 }, (_, i) =>
    cloud(60 + i * 138 + chanceAt(i, 1) * 70, 44 + chanceAt(i, 2) * 96, 17 + chanceAt(i, 3) * 24, i + 3),
  ),
  ...['#d8605c', '#5c7cc8', '#8a64c8', '#3f9a98', '#d8605c', '#d89a4c'].map((color, i) =>
    island(420 + i * 760 + chanceAt(i, 7) * 160, 92 + chanceAt(i, 8) * 30, 46 + chanceAt(i, 9) * 26, color),
  ),
];

/**
 * The shift also seeds the heights of the mountains, so changing it gives another range, not just
 * a moved one. The lower range is painted second and stands in front.
 */
const highPeaks = peaks(226, 118, 210, 3.3);
const lowPeaks = peaks(240, 76, 134, 8.7);

export const farTile = (place: number): Art => {
  // Places count from 1: place 1 starts at 0, and place 18 ends at 4608. The sky is a pixel wider
  // than the tile on both sides.
  const left = (place - 1) * TILE;
  return tileOf(left, 0, FAR, (d) => [
    rect(left - 1, 0, TILE + 2, TILE, 0, {
      fill: d.along('0 #4f93de, .42 #9fd0f2, .78 #ffe9cc, 1 #ffd9b0', 0, 0, 0, TILE),
    }),
    land(d, left, highPeaks, TILE, '0 #eaf2fb, .3 #a9bfe2, 1 #c9c6e0', 4),
    land(d, left, lowPeaks, TILE, '0 #8fb0d4, 1 #b9c8dc', 4),
  ]);
};

// The near layer: 5632 pixels of hills, trees, the road and the verge before it.

const GREENS = ['#4f9a52', '#3f7d52', '#5c8a44', '#7aa84c', '#3f8a6a'];
const NEAR_WIDTH = 22 * TILE;

/** Nowhere lower than the upper band, the only one that lets the sky through. */
const farHills = waves(177, [16, 310, 0.4], [9, 127, 2.1], [4, 53, 1.2]);
/**
 * Between 224 and 264, so it stays below the far hills, which reach down to 206 at most, and never
 * hides their ridge.
 */
const nearHills = waves(244, [13, 240, 4.4], [7, 97, 0.3]);

/**
 * The outline starts at the tip, swells down the right side, crosses a slightly rounded base 0.24
 * of the height wide, and returns to the tip.
 */
const cypress = (d: Drawing, x: number, foot: number, h: number): string =>
  solid(d, box(x - 3, foot - 14, 6, 14), '#6a3c28') +
  solid(
    d,
    `M${n(x)} ${n(foot - h)}q${n(h * 0.2)} ${n(h * 0.46)} ${n(h * 0.12)} ${n(h * 0.88)}q${n(-h * 0.12)} 8 ${n(-h * 0.24)} 0q${n(-h * 0.08)} ${n(-h * 0.42)} ${n(h * 0.12)} ${n(-h * 0.88)}z`,
    '#3a7c5a',
  );

const BACK_TREES: readonly Thing[] = Array.from({ length: Math.ceil(NEAR_WIDTH / 58) }, (_, i) => {
  const [x, size] = [i * 58 + chanceAt(i, 11) * 34, 92 + chanceAt(i, 12) * 62];
  const foot = 300 + chanceAt(i, 13) * 12;
  // About one tree in seven is pink, and 12 in a hundred of the others are amber; the rest go
  // through the greens in turn.
  const color = chanceAt(i, 14) < 0.14 ? '#e48aac' : chanceAt(i, 15) < 0.12 ? '#dba24c' : GREENS[i % GREENS.length]!;
  return thing(x - size * 0.6, foot - size * 1.15, size * 1.2, size * 1.2, (d) =>
    chanceAt(i, 16) < 0.22 ? cypress(d, x, foot, size * 1.05) : tree(d, x, foot, size, blend(color, '#a9c8c4', 0.22)),
  );
});

/**
 * A section draws only its left post; the right one belongs to the next section. The rails are 65
 * long on a step of 64, so they end under the next post without a gap.
 */
const FENCE: readonly Thing[] = Array.from({ length: Math.ceil(NEAR_WIDTH / 64) }, (_, i) => {
  const x = i * 64;
  return thing(x - 8, 286, 84, 44, (d) =>
    [
      solid(d, box(x, 300, 65, 6), '#f2e4cc', 80),
      solid(d, box(x, 313, 65, 6), '#f2e4cc', 80),
      ...[13, 30, 47].map((dx) => solid(d, `M${x + dx} 325v-30l4 -5l4 5v30z`, '#fff6e4')),
      pillar(d, x, 326, 9, 36, '#e8d4b8'),
    ].join(''),
  );
});

const SHRUBS: readonly Thing[] = Array.from({ length: Math.ceil(NEAR_WIDTH / 47) }, (_, i) => {
  const [x, r] = [i * 47 + chanceAt(i, 21) * 30, 12 + chanceAt(i, 22) * 11];
  const blossom = ['#f07aa0', '#ffe08a', '#ffffff', '#a98af0'][i % 4]!;
  return thing(x - r * 1.6, 300, r * 3.2, 40, () =>
    [
      foliage(x, 329 - r * 0.3, r, r * 0.62, GREENS[(i * 3) % GREENS.length]),
      ...[0, 1, 2, 3].map((k) =>
        circle(x + (chanceAt(i, k) - 0.5) * r * 1.7, 330 - chanceAt(k, i) * r * 0.9, 1.9, { fill: blossom }),
      ),
    ].join(''),
  );
});

/** Paving in rows that widen towards the viewer. */
const ROWS = (() => {
  // Each row starts where the last one ended and is 8.5 percent higher, from 9 pixels up. That
  // gives 14 rows, the last from about 552 to 578; nearTile covers what passes the kerb with the
  // stones and grass it paints later.
  const rows: { y: number; h: number; w: number }[] = [];
  for (let y = ROAD, h = 9; y < KERB; y += h, h *= 1.085) rows.push({ y, h, w: h * 2.9 });
  return rows;
})();

function paving(left: number): string {
  return ROWS.map(({ y, h, w }, row) => {
    const stones: string[] = [];
    // Stones are numbered over the whole layer, not within the tile, so neighbours compute the
    // same ones. The count starts two stones early because a stone may be shifted right by up to
    // 0.84 of its width.
    for (let i = Math.floor((left - w * 2) / w); i * w < left + TILE + w; i++) {
      const from = (i + chanceAt(i, row) * 0.34 + (row % 2) * 0.5) * w;
      // This is the left edge of the next stone, computed the same way, so the joint stays 2
      // pixels wide however the stones vary. Widths lie between 0.66 and 1.34 times w, less that
      // joint.
      const to = (i + 1 + chanceAt(i + 1, row) * 0.34 + (row % 2) * 0.5) * w;
      const tone = chanceAt(i * 3, row + 40);
      const fill = tone < 0.5 ? '#fff0d0' : tone < 0.85 ? '#b890a0' : '#8a78b0';
      stones.push(
        rect(from + 1, y + 0.9, to - from - 2, h - 1.8, h * 0.26, {
          fill,
          'fill-opacity': 0.14 + chanceAt(row, i) * 0.24,
        }),
      );
    }
    return stones.join('');
  }).join('');
}

/** Mosaics in the paving, petals and tufts of grass, and light between the trees. */
const ROAD_THINGS: readonly Thing[] = [
  ...Array.from({ length: 14 }, (_, i) => {
    // The centre lies between 424 and 482, so with 23 pixels up and down the mosaic stays on the
    // road.
    const [x, y, rx, ry] = [190 + i * 400 + chanceAt(i, 51) * 90, 424 + chanceAt(i, 52) * 58, 82, 23];
    const color = ['#f2c46a', '#7fc4d8', '#e88ca4', '#a48ae0'][i % 4]!;
    return thing(x - rx - 4, y - ry - 4, 2 * rx + 8, 2 * ry + 8, () => {
      const petals = Array.from({ length: 8 }, (_, k) => {
        const turn = (k / 8) * 2 * Math.PI;
        return ellipse(x + Math.cos(turn) * rx * 0.52, y + Math.sin(turn) * ry * 0.52, rx * 0.17, ry * 0.2, {
          fill: color,
          'fill-opacity': 0.75,
        });
      });
      const ring = (share: number, width: number, tone: string) =>
        path(disc(x, y, rx * share, ry * share), {
          fill: 'none',
          stroke: tone,
          'stroke-width': width,
          'stroke-opacity': 0.6,
        });
      return [
        path(disc(x, y, rx, ry), { fill: '#8a6a86', 'fill-opacity': 0.5 }),
        ring(0.97, 3, '#fff0d0'),
        ring(0.8, 1.6, color),
        ...petals,
        path(disc(x, y, rx * 0.2, ry * 0.22), { fill: '#fff0d0', 'fill-opacity': 0.8 }),
      ].join('');
    });
  }),
  ...Array.from({ length: 190 }, (_, i) => {
    // Scattered over the whole width, from 366 to 546, which keeps clear of both kerbs.
    const [x, y] = [chanceAt(i, 61) * NEAR_WIDTH, ROAD + 14 + chanceAt(i, 62) * (KERB - ROAD - 24)];
    const isTuft = chanceAt(i, 63) < 0.4;
    return thing(x - 9, y - 9, 18, 14, () =>
      isTuft
        ? path(`M${n(x - 6)} ${n(y)}l-2 -6l4 4l2 -8l3 8l4 -5l-2 7z`, { fill: '#6a9a5c' })
        : ellipse(x, y, 3.4, 1.7, { fill: i % 3 ? '#f7a8c4' : '#f2c46a', 'fill-opacity': 0.85 }),
    );
  }),
  ...Array.from({ length: 22 }, (_, i) => {
    const [x, rx] = [i * 262 + chanceAt(i, 71) * 120, 90 + chanceAt(i, 72) * 70];
    return thing(x - rx, 350, 2 * rx, 200, (d) => glow(d, x, 452, rx, '#fff0b8', 0.32, 74));
  }),
];

/**
 * The height y also seeds the shades, so the two rows of kerb do not repeat each other.
 */
const kerbStones = (d: Drawing, left: number, y: number, h: number): string => {
  const stones: string[] = [];
  for (let i = Math.floor(left / 46) - 1; i * 46 < left + TILE + 46; i++) {
    stones.push(solid(d, box(i * 46, y, 46, h), lit('#b8a4a0', chanceAt(i, y) * 0.35), 80));
  }
  return stones.join('');
};

/** Hedges, flowers and lamps between the road and the viewer. */
const VERGE: readonly Thing[] = [
  ...Array.from({ length: Math.ceil(NEAR_WIDTH / 26) }, (_, i) => {
    const [x, y] = [i * 26 + chanceAt(i, 31) * 20, 586 + chanceAt(i, 32) * 34];
    // chanceAt stays below 1, so the index ends at 4 and the `!` holds.
    const color = ['#ff8fb4', '#ffe27a', '#ffffff', '#b79aff', '#ff9a6a'][Math.floor(chanceAt(i, 33) * 5)]!;
    return thing(x - 9, y - 10, 18, 24, () =>
      [
        line(`M${n(x)} ${n(y)}v11`, '#3c7a44', 1.8),
        ...[0, 1, 2, 3, 4].map((k) =>
          circle(x + Math.cos(k * 1.257) * 3.3, y + Math.sin(k * 1.257) * 3.3, 2.5, { fill: color }),
        ),
        circle(x, y, 1.9, { fill: '#fff2a8' }),
      ].join(''),
    );
  }),
  ...Array.from({ length: Math.ceil(NEAR_WIDTH / 70) }, (_, i) => {
    // Bushes 96 to 132 wide on a step of 70 run together into a hedge. They come after the flowers
    // and are darkened, as the part nearest to the viewer.
    const [x, r] = [i * 70 + chanceAt(i, 41) * 30, 48 + chanceAt(i, 42) * 18];
    return thing(x - r * 1.2, 630, r * 2.4, 130, () =>
      foliage(x, 700 - chanceAt(i, 43) * 16, r, 40, dim(GREENS[i % GREENS.length]!, 0.34)),
    );
  }),
];

/**
 * From back to front: trees, then the fence, then the shrubs at its foot.
 */
const THINGS: readonly Thing[] = [...BACK_TREES, ...FENCE, ...SHRUBS];

/** A tile of the near layer; band 1 is the lowest. */
export const nearTile = (band: number, place: number): Art => {
  // Bands are counted from the bottom, because 720 is not a multiple of 256. Their tops are 464,
  // 208 and -48, so the upper 48 pixels of band 3 lie above the scene.
  const [left, top] = [(place - 1) * TILE, HEIGHT - band * TILE];
  const wide = (y: number, h: number, fill: string) => rect(left - 1, y, TILE + 2, h, 0, { fill });
  // Each strip covers the loose end of the one before: the road lies over the grass that runs on
  // to 358, the kerbs over the road's edges, and the verge from 565 over the last row of paving.
  // Sky is left out, so the far layer can show above the hills.
  return tileOf(left, top, [...ROAD_THINGS, ...THINGS, ...VERGE], (d) => [
    land(d, left, farHills, GROUND, '0 #9cc8a8, 1 #86b88c'),
    land(d, left, nearHills, GROUND, '0 #7db578, 1 #5f9a58'),
    wide(306, 52, d.along('0 #6aa84f, 1 #86bc58', 0, 306, 0, 358)),
    wide(ROAD, KERB - ROAD, d.along('0 #b49a98, .5 #cdb2a4, 1 #b8989c', 0, ROAD, 0, KERB)),
    paving(left),
    wide(ROAD, 16, d.along('0 #3a2450 .4, 1 #3a2450 0', 0, ROAD, 0, ROAD + 16)),
    kerbStones(d, left, ROAD - 8, 9),
    kerbStones(d, left, KERB - 4, 13),
    wide(KERB + 9, HEIGHT - KERB, d.along('0 #7ab454, .5 #4f8a48, 1 #2c5a44', 0, KERB, 0, HEIGHT)),
  ]);
};

/** The squares under a building that is being moved, and the frame around it: its edges of 10 pixels keep their size. */
export const square = (edge: string, inside: string): Art =>
  draw(70, 70, (d) =>
    d.add(
      rect(1.5, 1.5, 67, 67, 6, { fill: inside, 'fill-opacity': 0.2, stroke: edge, 'stroke-width': 3 }),
      rect(5, 5, 60, 60, 4, { fill: 'none', stroke: '#fff', 'stroke-opacity': 0.4, 'stroke-width': 1.2 }),
    ),
  );

/** A dashed line, as one piece of its pattern. */
export const guideLine = draw(2, 20, (d) => d.add(rect(0, 3, 2, 14, 0, { fill: '#ffffff', opacity: 0.6 })));
