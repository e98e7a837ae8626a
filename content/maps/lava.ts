/*
 * Describes dark rock with lava between for theme(), from the grounds down to the things that lie
 * about. The goal is a group of its own: the throne sits at 60, and the braziers at -90 and 210
 * are 150 to either side of it, so moving one means moving all three. Besides a trail, a fork and
 * an arena, the scene table shows this theme on the surveyed plan SEAT, which burningVillage uses
 * too.
 */
import { brazier, column, statue } from './kit/built';
import { bones, obelisk, throne } from './kit/finds';
import { broken, cliff, patches, planks, water } from './kit/ground';
import { boulder, crystals, deadTree, pebbles, STONE } from './kit/nature';
import { theme } from './kit/theme';

/**
 * Runs from dark to light and colours both dead trees of the scatter, which differ by their number
 * alone.
 */
const coal = ['#2a1a24', '#4a2c34', '#6a4040'];
/**
 * Here the colours go from light to dark, the reverse of the lists. Seed comes before size, while
 * boulder takes its size first: ember(3, 0.8) beside boulder(STONE.red, 1.2, 1).
 */
const ember = (seed: number, size = 1) => crystals('#fff0a0', '#ff8a2a', '#a02a1a', seed, size);

/** Cooled rock between pools of lava, and a throne. */
export default theme({
  wander: 32,
  waters: 'river',
  road: 100,
  look: {
    floor: broken(['#6a4c50', '#7e5c5a', '#946e66', '#ac8674'], '#ff7a2a', 128, 1.8, 7),
    paved: patches(['#3c2830', '#4c343a', '#604448', '#785a58'], 0.6),
    bridge: planks('#5a3a34', '#70483c', '#8a5c48'),
    top: patches(['#2c1820', '#3a2028', '#4a2a2e', '#5e3834']),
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
  sights: [
    [
      [statue(STONE.red, '#ffb03a', 1), 0, 0],
      [brazier(), 100, 12],
    ],
    [[bones(1.1, 1), 0, 0]],
    [
      [column(STONE.red, 220, false, 1), -70, 0],
      [column(STONE.red, 130, true, 3), 70, 0],
    ],
    [
      [ember(1, 1.3), 0, 0],
      [ember(2, 0.7), 110, 14],
    ],
    [
      [obelisk(STONE.red, '#ffd04a', 1), 0, 0],
      [brazier(), -110, 10],
    ],
  ],
  goal: [
    [throne('#c83a1a', '#ffb03a'), 60, -150],
    [brazier(), -90, -120],
    [brazier(), 210, -110],
  ],
  scatter: [
    {
      on: 'top',
      gap: 190,
      share: 0.8,
      things: [
        boulder(STONE.red, 1.2, 1),
        deadTree(coal, 1),
        boulder(STONE.red, 0.9, 2),
        ember(3, 0.8),
        deadTree(coal, 2),
      ],
    },
    {
      on: 'foot',
      gap: 140,
      share: 0.6,
      things: [boulder(STONE.red, 0.8, 3), ember(4, 0.6), boulder(STONE.red, 0.6, 4)],
    },
    { on: 'floor', gap: 96, share: 0.45, things: [pebbles(STONE.red, 1), pebbles(STONE.red, 2)] },
  ],
});
