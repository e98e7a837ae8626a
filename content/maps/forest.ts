/*
 * Lays out a map in absolute coordinates and exports it as plain data, checked against MapSource
 * by satisfies. The ovals are clearings, and each way in the floor list starts and ends at or near
 * the centre of one, so a moved clearing needs its ways moved too. The paved routes follow nearly
 * the same points and have to stay on the floor below them. A stream runs down near x = 3000
 * across both routes to the east, and the two bridges span it where the paved routes cross; moving
 * the stream means moving the bridges.
 */
import { cargo, column, statue, tent } from './kit/built';
import { campfire, signpost, well } from './kit/finds';
import { cliff, patches, planks, water } from './kit/ground';
import { boulder, bush, crystals, grass, LEAVES, mushroom, pebbles, STONE, tree } from './kit/nature';
import { oval, way } from './kit/shapes';
import type { MapSource } from './kit/source';

/**
 * The floor is the only user of these shades. The fill of top has its own, darker greens, and that
 * contrast separates the ground one walks on from the raised ground around it; lightening top or
 * darkening these makes the edge harder to see.
 */
const meadow = ['#3f8a3c', '#56a344', '#74ba4c', '#93cf5c'];
/**
 * Five of the six entries in the densest floor scatter are grasses in these three shades. They
 * differ by accent colour and by number, 1 to 4 and 6, with pebbles taking 5. A shared base lets
 * the flowers vary while the green stays the same, so change the shade here and not in single
 * entries.
 */
const blades = ['#2f7a3c', '#55a844', '#a0dc62'];

/** A valley of meadows and streams, with a forgotten shrine. */
export default {
  seed: 1,
  floor: [
    oval(420, 780, 330, 230),
    way(230, [420, 780], [900, 620], [1300, 760]),
    oval(1350, 760, 400, 290),
    way(220, [1350, 760], [1700, 1100], [2150, 1120]),
    oval(2200, 1130, 380, 230),
    way(210, [1350, 760], [1800, 420], [2300, 400]),
    oval(2350, 420, 350, 210),
    way(220, [2200, 1130], [2700, 1000], [3000, 760]),
    way(210, [2350, 420], [2750, 500], [3000, 760]),
    oval(3250, 760, 540, 380),
    way(200, [3250, 760], [3700, 500], [3900, 480]),
    oval(3850, 480, 180, 140),
    way(170, [420, 780], [640, 1080], [960, 1240]),
    oval(1080, 1260, 320, 150),
    way(170, [3250, 900], [3350, 1180], [3600, 1270]),
    oval(3660, 1270, 260, 130),
  ],
  paved: [
    way(
      96,
      [200, 800],
      [420, 780],
      [900, 620],
      [1230, 820],
      [1700, 1100],
      [2200, 1130],
      [2700, 1000],
      [3250, 860],
      [3860, 480],
    ),
    way(60, [420, 780], [640, 1080], [1080, 1270]),
    way(60, [3250, 860], [3350, 1180], [3660, 1280]),
    oval(2350, 420, 190, 96),
    way(70, [1500, 700], [1800, 420], [2350, 420], [2750, 500], [3050, 780]),
  ],
  pits: [oval(1400, 640, 190, 86), oval(2420, 1180, 120, 50), way(84, [2980, 420], [3000, 760], [2900, 1180])],
  bridges: [way(120, [2840, 950], [3110, 860]), way(90, [2850, 560], [3130, 700])],
  wander: 34,
  look: {
    floor: patches(meadow),
    paved: patches(['#a0764a', '#b98d5c', '#cfa671', '#dcb983'], 0.5),
    top: patches(['#1c5434', '#266838', '#35803e', '#4c9646']),
    face: cliff('#3a3450', '#57506e', '#7d7a94', '#a9a9bc'),
    bridge: planks('#8a5834', '#a8703f', '#c08a52'),
    pit: water('#1f7aa8', '#3a9cc8', '#5cbcd8', '#a0e4f0'),
    rise: [90, 70],
    depth: 30,
    ink: '#23203a',
    shadow: '#5a5aa8',
    dark: 0.55,
  },
  things: [
    [signpost(), 640, 800],
    [tent('#d8884a', 1), 1000, 1220],
    [campfire(), 1170, 1250],
    [cargo(2), 1290, 1200],
    [statue(STONE.grey, '#a0ffd0', 1), 2350, 380],
    [column(STONE.grey, 190, false, 1), 2190, 400],
    [column(STONE.grey, 110, true, 2), 2510, 400],
    [column(STONE.grey, 90, true, 3), 2230, 500],
    [well('#c8703c'), 2050, 1080],
    [signpost(), 2760, 900],
    [crystals('#e8ffe0', '#6ae8a0', '#1a7a5a', 1, 1.2), 3680, 1240],
    [crystals('#e8ffe0', '#6ae8a0', '#1a7a5a', 2, 0.7), 3780, 1280],
    [mushroom(['#a02a3a', '#d8443c', '#ff8a6a', '#fff0d8'], 5, 0.6), 3270, 600],
    [mushroom(['#a02a3a', '#d8443c', '#ff8a6a', '#fff0d8'], 2), 3420, 640],
    [mushroom(['#2a4a9a', '#3a78d0', '#7ac0ff', '#e0faff'], 3, 0.7), 3530, 690],
  ],
  scatter: [
    {
      on: 'top',
      gap: 118,
      things: [1, 2, 3, 4]
        .map((seed) => tree(LEAVES.green, seed))
        .concat(tree(LEAVES.moss, 5), tree(LEAVES.moss, 6, 0.9)),
    },
    {
      on: 'top',
      gap: 74,
      things: [
        bush(LEAVES.moss, 1, 1.2),
        bush(LEAVES.green, 2, 1.3),
        bush(LEAVES.green, 3, 1.1, '#ff7a6a'),
        boulder(STONE.grey, 0.8, 4, LEAVES.moss),
      ],
    },
    {
      on: 'foot',
      gap: 120,
      share: 0.6,
      things: [
        bush(LEAVES.green, 4),
        boulder(STONE.grey, 0.7, 5, LEAVES.moss),
        boulder(STONE.grey, 0.5, 6),
        bush(LEAVES.moss, 5, 0.9),
      ],
    },
    {
      on: 'floor',
      gap: 420,
      share: 0.5,
      things: [tree(LEAVES.green, 8, 0.9), tree(LEAVES.blossom, 9, 0.85), boulder(STONE.grey, 0.9, 7, LEAVES.moss)],
    },
    {
      on: 'floor',
      gap: 74,
      share: 0.5,
      things: [
        grass(blades, '', 1),
        grass(blades, '', 2),
        grass(blades, '#ffb0d8', 3),
        grass(blades, '#ffffff', 4),
        pebbles(STONE.grey, 5),
        grass(blades, '#b0c8ff', 6),
      ],
    },
  ],
} satisfies MapSource;
