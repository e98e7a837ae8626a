/*
 * Lays out a map in absolute coordinates as plain data that satisfies checks against MapSource.
 * Two of the pits are joined by a channel from 1600, 700 to 1950, 860, and the one bridge crosses
 * it near x = 1750, so neither can move alone. The hall at the far end is symmetrical around x =
 * 3190, where the throne stands: statues 150 to either side, braziers 180 and columns 270. Shift
 * them together to keep that axis.
 */
import { brazier, column, statue } from './kit/built';
import { bones, circleOfPower, obelisk, throne } from './kit/finds';
import { broken, cliff, patches, paving, planks, water } from './kit/ground';
import { boulder, crystals, deadTree, pebbles, STONE } from './kit/nature';
import { box, oval, way } from './kit/shapes';
import type { MapSource } from './kit/source';

/**
 * Three shades for the dead trees, both on top and on the floor.
 */
const coal = ['#2a1a24', '#4a2c34', '#6a4040'];
/**
 * Fixes the three colours so that callers choose just seed and size. Note the order: ember takes
 * the seed first, while boulder, listed next to it, takes the size first. Thus ember(2, 0.7) is
 * seed 2 at size 0.7, but boulder(STONE.red, 0.6, 4) is size 0.6 with seed 4.
 */
const ember = (seed: number, size = 1) => crystals('#fff0a0', '#ff8a2a', '#a02a1a', seed, size);

/** Islands of cooled rock in a sea of lava, and a seat that is always warm. */
export default {
  seed: 7,
  floor: [
    oval(420, 980, 340, 240),
    way(230, [420, 980], [800, 700], [1200, 560]),
    oval(1700, 800, 760, 470),
    way(230, [420, 980], [900, 1180], [1400, 1100]),
    way(220, [2350, 760], [2700, 640], [2900, 700]),
    box(2780, 480, 820, 640, 80),
  ],
  paved: [box(2900, 560, 580, 460, 20), way(120, [2500, 700], [2950, 780])],
  pits: [
    oval(1500, 640, 250, 110),
    oval(1990, 900, 280, 130),
    way(90, [1600, 700], [1800, 800], [1950, 860]),
    oval(1330, 1010, 150, 60),
  ],
  bridges: [way(90, [1680, 900], [1810, 690])],
  wander: 34,
  look: {
    floor: broken(['#5c3c3e', '#724a46', '#8a5a4e', '#a4705c'], '#34202a', 128, 2, 7),
    paved: paving(['#5a3a40', '#6c484a', '#825a56', '#9c7064'], '#341e28', 90, 46),
    bridge: planks('#5a3a34', '#70483c', '#8a5c48'),
    top: patches(['#341e26', '#44282c', '#563434', '#6c443e']),
    face: cliff('#2a1620', '#4a2a30', '#6e423e', '#a0664e'),
    pit: water('#d8341a', '#f0601e', '#ff9a2e', '#ffe06a'),
    rise: [110, 80],
    depth: 34,
    ink: '#1c0e18',
    shadow: '#50285a',
    dark: 0.55,
    night: '#d8b4a8',
    shine: '#ff8a3a',
    fade: 300,
  },
  things: [
    [throne('#c83a1a', '#ffb03a'), 3190, 680],
    [circleOfPower('#ff9a2e', 0.8), 3190, 860],
    [column(STONE.red, 220, false, 1), 2920, 640],
    [column(STONE.red, 220, true, 2), 3460, 640],
    [column(STONE.red, 130, true, 3), 2920, 1010],
    [column(STONE.red, 220, false, 4), 3460, 1010],
    [statue(STONE.red, '#ffb03a', 1), 3040, 640],
    [statue(STONE.red, '#ffb03a', 2), 3340, 640],
    [brazier(), 3010, 760],
    [brazier(), 3370, 760],
    [bones(1.2, 1), 500, 880],
    [bones(0.8, 2), 2260, 640],
    [obelisk(STONE.red, '#ffd04a', 1), 1250, 560],
  ],
  scatter: [
    {
      on: 'top',
      gap: 220,
      share: 0.7,
      things: [
        boulder(STONE.red, 1.2, 1),
        deadTree(coal, 1),
        boulder(STONE.red, 0.9, 2),
        ember(1, 0.8),
        deadTree(coal, 2),
      ],
    },
    {
      on: 'foot',
      gap: 140,
      share: 0.6,
      things: [boulder(STONE.red, 0.8, 3), ember(2, 0.7), boulder(STONE.red, 0.6, 4)],
    },
    { on: 'floor', gap: 330, share: 0.6, things: [deadTree(coal, 3), boulder(STONE.red, 1, 5), ember(3, 0.8)] },
    { on: 'floor', gap: 96, share: 0.45, things: [pebbles(STONE.red, 1), pebbles(STONE.red, 2)] },
  ],
} satisfies MapSource;
