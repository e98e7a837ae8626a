import { banner, brazier, column, statue } from './kit/built';
import { circleOfPower, obelisk, throne } from './kit/finds';
import { abyss, masonry, patches, paving } from './kit/ground';
import { crystals, pebbles, STONE } from './kit/nature';
import { box, oval, way } from './kit/shapes';
import type { MapSource } from './kit/source';

const flame = ['#6a2ad8', '#b05aff', '#ffd8ff'];
const pair = (y: number, ...xs: readonly number[]) =>
  xs.map((x, i) => [column(STONE.black, 220, i % 3 === 2, i + y), x, y] as const);

/** Halls that hang over the abyss, and the throne at their end. */
export default {
  seed: 6,
  floating: true,
  floor: [
    oval(380, 780, 290, 190),
    way(170, [380, 780], [980, 780]),
    box(900, 520, 820, 560, 40),
    way(150, [1300, 600], [1300, 300], [1900, 260]),
    oval(2000, 270, 230, 120),
    way(150, [2000, 270], [2500, 280], [2620, 560]),
    way(160, [1700, 860], [2250, 1000]),
    way(150, [1500, 1020], [1700, 1260], [2000, 1270]),
    oval(2080, 1260, 220, 110),
    box(2200, 500, 1500, 640, 50),
    oval(3690, 820, 260, 300),
  ],
  paved: [oval(380, 780, 210, 130), box(960, 740, 2700, 120, 0), oval(2000, 270, 150, 74), oval(2080, 1260, 140, 66)],
  blocks: [
    box(1000, 520, 210, 40, 4),
    box(1400, 520, 220, 40, 4),
    box(2330, 500, 190, 46, 4),
    box(2730, 500, 840, 46, 4),
  ],
  wander: 0,
  look: {
    floor: paving(['#3c3060', '#4a3c74', '#5a4a88', '#6e5ca0'], '#241a42', 108, 54),
    paved: paving(['#6a2c58', '#823868', '#98487a', '#b4608e'], '#3a1838', 72, 40),
    top: patches(['#2c2250', '#3a2e64', '#4a3c7a', '#5e4e90']),
    face: masonry(['#2a2048', '#3a2e60', '#4e407a', '#6c5c9a'], '#160e2c', 28),
    pit: abyss('#07030f', '#140a2c', '#241048', '#3c1a68'),
    rise: [150, 0],
    depth: 130,
    ink: '#120a24',
    shadow: '#3a2a70',
    dark: 0.5,
    night: '#b4a8e0',
  },
  things: [
    [circleOfPower('#c05aff'), 1310, 800],
    [circleOfPower('#ff5ab0', 0.8), 3300, 810],
    [throne('#a02a4a', '#ff5ad8'), 3700, 780],
    ...pair(650, 1010, 1230, 1430, 1630),
    ...pair(1020, 1010, 1230, 1430, 1630),
    ...pair(650, 2320, 2580, 2840, 3100, 3360),
    ...pair(1070, 2320, 2580, 2840, 3100, 3360),
    [statue(STONE.black, '#c05aff', 1), 2450, 670],
    [statue(STONE.black, '#c05aff', 2), 2970, 670],
    [statue(STONE.black, '#ff5ab0', 3), 2450, 1090],
    [statue(STONE.black, '#ff5ab0', 4), 2970, 1090],
    [banner('#7a2ab0', '#ffd868'), 1120, 610],
    [banner('#7a2ab0', '#ffd868'), 1530, 610],
    [banner('#a02a4a', '#ffd868'), 2710, 610],
    [banner('#a02a4a', '#ffd868'), 3230, 610],
    [obelisk(STONE.black, '#8ae8ff', 1), 2000, 260],
    [obelisk(STONE.black, '#ffb04a', 2), 2080, 1250],
    ...[
      [240, 700],
      [520, 700],
      [1130, 690],
      [1530, 690],
      [1130, 960],
      [1530, 960],
      [2700, 700],
      [3240, 700],
      [2700, 960],
      [3240, 960],
      [3560, 680],
      [3850, 680],
    ].map(([x, y]) => [brazier(flame), x!, y!] as const),
  ],
  scatter: [
    {
      on: 'floor',
      gap: 240,
      share: 0.4,
      things: [crystals('#f4d8ff', '#b06af0', '#4a2090', 1, 0.6), crystals('#ffd8f0', '#f05ab0', '#8a1a60', 2, 0.5)],
    },
    { on: 'floor', gap: 130, share: 0.35, things: [pebbles(STONE.black, 1), pebbles(STONE.black, 2)] },
  ],
} satisfies MapSource;
