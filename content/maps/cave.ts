/*
 * Lays out one fixed map with its own coordinates, so it is a finished map source and needs no
 * plan. The floor is a chain of ovals joined by ways that start and end inside them; the halls at
 * 1400, 980 and 2560, 960 are where several ways meet. The bridge starts at x 2240 and ends at
 * 2900, on either side of the large pit centred on 2560, so the two have to be moved together.
 * Things stand at exact places, and scatter adds smaller ones by kind of ground.
 */
import { brazier, cargo, lamp } from './kit/built';
import { campfire, cart, rails, signpost } from './kit/finds';
import { broken, cliff, patches, planks, water } from './kit/ground';
import { boulder, crystals, mushroom, pebbles, STONE } from './kit/nature';
import { oval, way } from './kit/shapes';
import type { MapSource } from './kit/source';

/**
 * Shares one run of seeds with amethyst: ore takes 1, 3, 5, 6 and 8, amethyst takes 2, 4, 7 and 9.
 * A new crystal should go on from 10 to keep its seed distinct.
 */
const ore = (seed: number, size = 1) => crystals('#c8fffa', '#3ac8d8', '#1a5a90', seed, size);
/**
 * Same helper as for ore with other colours; left out, the size is 1, and the placed ones go up to
 * 1.2.
 */
const amethyst = (seed: number, size = 1) => crystals('#f4d8ff', '#b06af0', '#4a2090', seed, size);
/**
 * Four tones from dark to light for all five mushrooms, three at set places and two in the
 * scatter.
 */
const cap = ['#2a3a8a', '#4a6ad0', '#7ab0ff', '#d8f4ff'];

/** An old mine between an underground lake and halls of crystal. */
export default {
  seed: 3,
  floor: [
    oval(400, 880, 330, 230),
    way(220, [400, 880], [900, 1080], [1350, 1020]),
    oval(1400, 980, 360, 260),
    way(200, [1400, 980], [1500, 600], [1750, 430]),
    oval(1850, 420, 420, 190),
    way(210, [1400, 980], [2000, 1180], [2500, 1060]),
    oval(2560, 960, 520, 340),
    way(200, [1850, 420], [2300, 420], [2560, 800]),
    way(210, [2560, 960], [3100, 760], [3500, 620]),
    oval(3560, 620, 420, 300),
    way(190, [2900, 1100], [3300, 1230], [3650, 1180]),
    oval(3700, 1170, 260, 150),
  ],
  paved: [
    way(110, [200, 900], [400, 880], [900, 1080], [1400, 980], [2000, 1180], [2560, 1060], [3100, 760], [3560, 620]),
  ],
  pits: [oval(2560, 900, 330, 150), oval(1850, 380, 130, 50)],
  bridges: [way(84, [2240, 1010], [2560, 950], [2900, 860])],
  wander: 38,
  look: {
    floor: broken(['#5a5078', '#6e6494', '#847aac', '#a09ac4'], '#40385e', 118, 1.8),
    paved: patches(['#5c4a50', '#74605c', '#8a7468', '#a08a78'], 0.6),
    bridge: planks('#7a4c30', '#94603a', '#ac7a4a'),
    top: patches(['#2c2448', '#382e58', '#463a6a', '#564a7c']),
    face: cliff('#2c2446', '#443a64', '#625884', '#8a82aa'),
    pit: water('#123a6a', '#1a5a90', '#2a8ab8', '#7ae0e8'),
    rise: [120, 80],
    depth: 42,
    ink: '#1a1430',
    shadow: '#3a3070',
    dark: 0.6,
    night: '#b4acdc',
    shine: '#4ac8e0',
    fade: 240,
  },
  things: [
    [rails(), 1240, 1010],
    [rails(), 1580, 1010],
    [cart(undefined, 1), 1500, 1020],
    [cart(['#b06af0', '#f4d8ff', '#8a5434'], 2), 1250, 850],
    [cargo(1), 1650, 900],
    [cargo(2), 620, 800],
    [campfire(), 420, 850],
    [signpost(), 640, 960],
    [ore(1, 1.5), 3560, 520],
    [amethyst(2, 1.2), 3380, 560],
    [ore(3), 3760, 560],
    [amethyst(4, 1.1), 3700, 1110],
    [ore(5, 0.9), 3830, 1170],
    [mushroom(cap, 1), 2080, 400],
    [mushroom(cap, 2, 0.7), 2170, 440],
    [mushroom(cap, 3, 0.6), 1640, 420],
    [brazier(), 2180, 1120],
    [brazier(), 2960, 920],
    ...[
      [860, 1010],
      [1180, 900],
      [2000, 1090],
      [3120, 680],
    ].map(([x, y]) => [lamp('#ffc46a'), x!, y!] as const),
  ],
  scatter: [
    {
      on: 'foot',
      gap: 150,
      share: 0.65,
      things: [
        ore(6, 0.8),
        amethyst(7, 0.8),
        boulder(STONE.black, 0.9, 1),
        boulder(STONE.black, 0.7, 2),
        mushroom(cap, 4, 0.45),
      ],
    },
    {
      on: 'top',
      gap: 230,
      share: 0.5,
      things: [boulder(STONE.black, 1.1, 3), boulder(STONE.black, 0.8, 4), ore(8, 0.7)],
    },
    {
      on: 'floor',
      gap: 330,
      share: 0.5,
      things: [boulder(STONE.black, 0.9, 5), amethyst(9, 0.6), mushroom(cap, 5, 0.5)],
    },
    {
      on: 'floor',
      gap: 90,
      share: 0.45,
      things: [pebbles(STONE.black, 1), pebbles(['#3c3460', '#544a80', '#8078a8', '#b4aed4'], 2)],
    },
  ],
} satisfies MapSource;
