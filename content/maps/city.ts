/*
 * Lays out one fixed town as a finished map source, so its parts have to agree by their
 * coordinates. The floor starts at 60, 330 and measures 3720 by 1060, which puts its far edges at
 * x 3780 and y 1390; the main street and the one across it end on or close to those edges. The
 * canal runs from y 180 to 1500, past the floor on both sides. The bridge crosses it near x 1090
 * and is 170 wide like the main street, so a change to street or canal has to be carried over to
 * the bridge.
 */
import { banner, cargo, fountain, house, lamp, stall, statue } from './kit/built';
import { signpost, well } from './kit/finds';
import { masonry, patches, paving, planks, water } from './kit/ground';
import { bush, grass, LEAVES, pebbles, STONE, tree } from './kit/nature';
import { box, oval, way } from './kit/shapes';
import type { MapSource } from './kit/source';

/**
 * Only the paving of the streets uses these. The houses beside them stand in two rows, six at y
 * 560 to 610 and three at y 1250 to 1330. The lower three have a single floor and are at most 300
 * wide.
 */
const stones = ['#8f87a0', '#a89fb2', '#c0b6c2', '#d8cdd2'];
/**
 * Shared by the three kinds of grass on the floor, which differ in their second argument: an empty
 * string for the first, a flower-like pink and white for the others. The lamps keep to two lines
 * at y 830 and 1130, so a lamp is added by its x alone.
 */
const blades = ['#2f7a3c', '#55a844', '#a0dc62'];

/** A town around its fountain, on both banks of a canal. */
export default {
  seed: 2,
  safe: true,
  floor: [box(60, 330, 3720, 1060, 70)],
  paved: [
    oval(1960, 900, 560, 280),
    way(170, [60, 900], [700, 930], [1960, 920], [2900, 900], [3780, 860]),
    way(150, [1960, 340], [1960, 900], [1900, 1390]),
    way(120, [620, 930], [640, 640], [900, 600]),
    way(120, [3150, 890], [3250, 640], [3500, 610]),
    way(110, [700, 930], [760, 1200], [500, 1270]),
  ],
  pits: [way(150, [1180, 180], [1200, 620], [1090, 940], [1170, 1500])],
  bridges: [way(170, [960, 925], [1260, 925])],
  wander: 7,
  look: {
    floor: patches(['#4a9440', '#5fac48', '#7cc052', '#9ad264']),
    paved: paving(stones, '#6a6280', 84, 42),
    bridge: planks('#8a5834', '#a8703f', '#c08a52'),
    top: patches(['#2c6a3a', '#3a7f40', '#4f9646', '#66ab50']),
    face: masonry(['#5c5676', '#787290', '#958fa8', '#b4aec2'], '#413a5c', 24),
    pit: water('#1f6ea6', '#2f8cc0', '#56b4d8', '#a0e4f0'),
    rise: [128, 0],
    depth: 38,
    ink: '#2a2140',
    shadow: '#5a5aa8',
    dark: 0.5,
  },
  things: [
    [fountain(), 1960, 930],
    [house({ roof: '#c8503c', wall: '#f4e2c0', sign: 'potion', seed: 1 }), 330, 610],
    [house({ roof: '#4a62b8', wall: '#ecd8c4', width: 350, seed: 2 }), 830, 560],
    [house({ roof: '#8a4a9a', wall: '#f0e0d0', width: 340, seed: 4, sign: 'sword' }), 1500, 570],
    [house({ roof: '#3a9a7a', wall: '#f4e8d0', width: 320, seed: 5, sign: 'bread' }), 2400, 570],
    [house({ roof: '#c8503c', wall: '#f0dcc0', width: 360, seed: 6 }), 2860, 590],
    [house({ roof: '#4a62b8', wall: '#f4e6d4', width: 300, seed: 7 }), 3450, 560],
    [house({ roof: '#d08a3a', wall: '#f4e2c8', width: 260, floors: 1, seed: 8 }), 330, 1250],
    [house({ roof: '#3a9a7a', wall: '#ecdcc8', width: 300, floors: 1, seed: 9 }), 2640, 1330],
    [house({ roof: '#8a4a9a', wall: '#f4e4d0', width: 280, floors: 1, seed: 10 }), 3420, 1290],
    [statue(STONE.grey), 1790, 480],
    [statue(STONE.grey, '', 2), 2130, 480],
    [stall('#e8504a', ['#ff5a4a', '#ffb03a', '#8ad04a'], 1), 1520, 850],
    [stall('#3a88d0', ['#c8a0ff', '#7ae0e8', '#fff0a0'], 2), 1500, 1060],
    [stall('#48a858', ['#ff9a4a', '#e86a8a', '#ffe06a'], 3), 2440, 1090],
    [well('#c8503c'), 3010, 1120],
    [cargo(1), 1350, 700],
    [cargo(2), 2600, 800],
    [cargo(3), 1300, 1130],
    [signpost(), 2700, 1010],
    [banner('#b8304a'), 1700, 520],
    [banner('#b8304a'), 2220, 520],
    ...[660, 1420, 2280, 2780, 3300].map((x) => [lamp(), x, 830] as const),
    ...[880, 1660, 2240, 3080].map((x) => [lamp(), x, 1130] as const),
  ],
  scatter: [
    {
      on: 'top',
      gap: 130,
      things: [tree(LEAVES.green, 1), tree(LEAVES.green, 2), tree(LEAVES.moss, 3), tree(LEAVES.blossom, 4)],
    },
    {
      on: 'top',
      gap: 78,
      hides: true,
      things: [bush(LEAVES.green, 4, 1.1), bush(LEAVES.blossom, 5), bush(LEAVES.moss, 6, 1.2)],
    },
    {
      on: 'floor',
      gap: 260,
      share: 0.7,
      things: [tree(LEAVES.green, 5, 0.85), tree(LEAVES.blossom, 6, 0.8), tree(LEAVES.green, 7, 0.8)],
    },
    {
      on: 'foot',
      gap: 90,
      share: 0.7,
      things: [bush(LEAVES.green, 1), bush(LEAVES.green, 2, 1, '#ff7a9a'), bush(LEAVES.moss, 3)],
    },
    {
      on: 'floor',
      gap: 66,
      share: 0.5,
      things: [grass(blades, '', 1), grass(blades, '#ffb0d8', 2), grass(blades, '#ffffff', 3), pebbles(STONE.grey, 4)],
    },
  ],
} satisfies MapSource;
