/*
 * Lays out a map in absolute coordinates and exports it as plain data, checked against MapSource
 * by satisfies without widening its type. Ovals and the box form the open places, and the ways
 * between them start and end inside or beside them, so moving a place means moving its ways too.
 * Objects in things stand at fixed points, while scatter lists objects by kind of ground. The
 * columns and statues mirror each other around x = 2640: columns 200 and 380 to either side,
 * statues 100.
 */
import { brazier, column, statue, tent } from './kit/built';
import { bones, cactus, campfire, obelisk, palm, signpost } from './kit/finds';
import { cliff, paving, water, waves } from './kit/ground';
import { boulder, bush, deadTree, grass, LEAVES, pebbles, STONE } from './kit/nature';
import { box, oval, way } from './kit/shapes';
import type { MapSource } from './kit/source';

/**
 * Dark to light, for the three grass entries. Only the last of them adds a yellow accent on top.
 */
const blades = ['#5a8a3c', '#86b04a', '#c8d870'];
/**
 * One palette for columns, statues, obelisks, boulders and pebbles, so that ruins and loose rock
 * look like the same stone. The columns and statues read four shades from it, dark to light. In
 * the two rows the index picks the ruined ones: x = 2840 in the first row, and 2440 and 3020 in
 * the second, where 2440 is also just 120 high.
 */
const sandstone = STONE.brown;

/** What the sand has left of a temple, and an oasis. */
export default {
  seed: 5,
  floor: [
    oval(440, 740, 370, 250),
    way(250, [440, 740], [900, 940], [1300, 1000]),
    oval(1380, 1020, 430, 260),
    way(230, [440, 740], [900, 480], [1500, 440]),
    oval(1640, 440, 380, 190),
    way(230, [1380, 1020], [1900, 1000], [2200, 880]),
    way(210, [1640, 440], [2000, 520], [2250, 760]),
    box(2080, 520, 1120, 700, 90),
    way(230, [3150, 900], [3450, 1020], [3650, 1000]),
    oval(3640, 960, 330, 260),
    way(200, [3150, 620], [3450, 460], [3700, 440]),
    oval(3700, 430, 260, 150),
  ],
  paved: [box(2200, 610, 860, 500, 30), way(130, [1500, 1010], [1900, 1000], [2300, 860]), oval(1640, 430, 210, 90)],
  pits: [oval(1330, 960, 210, 92)],
  blocks: [box(2420, 640, 440, 90, 8)],
  wander: 26,
  look: {
    floor: waves(['#cf9a58', '#e0b06a', '#efc683', '#fbdca4'], 46),
    paved: paving(['#b08a62', '#c49e74', '#d8b48a', '#ecd0a8'], '#86603f', 96, 50),
    top: waves(['#b07e48', '#c49256', '#d8a86a', '#ecc084'], 60),
    face: cliff('#6a3c34', '#92583f', '#bc7e52', '#e4b07a'),
    pit: water('#1a7a8a', '#2a9aa0', '#52c4bc', '#a8f0dc'),
    rise: [96, 78],
    depth: 22,
    ink: '#3c2034',
    shadow: '#7a5aa0',
    dark: 0.5,
  },
  things: [
    ...[2260, 2440, 2840, 3020].map((x, i) => [column(sandstone, 220, i === 2, i + 1), x, 850] as const),
    ...[2260, 2440, 2840, 3020].map(
      (x, i) => [column(sandstone, i === 1 ? 120 : 220, i % 2 === 1, i + 5), x, 1080] as const,
    ),
    [statue(sandstone, '#5af0ff', 1), 2540, 800],
    [statue(sandstone, '#5af0ff', 2), 2740, 800],
    [obelisk(sandstone, '#5af0ff', 1), 1640, 420],
    [obelisk(sandstone, '#ffb04a', 2), 3700, 410],
    [brazier(), 2360, 960],
    [brazier(), 2930, 960],
    [bones(1.2, 1), 3640, 960],
    [bones(0.7, 2), 700, 620],
    [palm(1), 1120, 900],
    [palm(2), 1560, 900],
    [palm(3), 1610, 1030],
    [palm(4), 1080, 1060],
    [tent('#d0684a', 1), 1290, 1170],
    [campfire(), 1500, 1140],
    [signpost(), 760, 800],
    [bush(LEAVES.green, 5), 1170, 1080],
    [bush(LEAVES.green, 6, 1, '#ff7a6a'), 1480, 850],
  ],
  scatter: [
    {
      on: 'top',
      gap: 170,
      share: 0.75,
      things: [
        boulder(sandstone, 1.2, 1),
        cactus(1),
        boulder(sandstone, 0.9, 2),
        cactus(2, 0.8),
        deadTree(['#5a3c34', '#8a6a50', '#b89878'], 1),
      ],
    },
    {
      on: 'foot',
      gap: 150,
      share: 0.6,
      things: [boulder(sandstone, 0.8, 3), boulder(sandstone, 0.6, 4), grass(blades, '', 1)],
    },
    {
      on: 'floor',
      gap: 360,
      share: 0.6,
      things: [cactus(3), boulder(sandstone, 1, 5), column(sandstone, 90, true, 9), cactus(4, 0.8)],
    },
    {
      on: 'floor',
      gap: 96,
      share: 0.4,
      things: [pebbles(sandstone, 1), grass(blades, '', 2), pebbles(sandstone, 3), grass(blades, '#ffd05a', 4)],
    },
  ],
} satisfies MapSource;
