/*
 * Describes snow and ice for theme(), with three small helpers that fix the colours of firs,
 * crystals and rocks. All of them take seed first and size second, whatever order the kit wants,
 * so the lists below read alike. Crystals stand along the way, in sights and at the foot, each
 * with a seed of its own.
 */
import { column, lamp, statue, tent } from './kit/built';
import { campfire, signpost } from './kit/finds';
import { broken, cliff, patches, planks, water, waves } from './kit/ground';
import { boulder, bush, crystals, deadTree, LEAVES, pebbles, pine, STONE } from './kit/nature';
import { theme } from './kit/theme';

/**
 * Puts snow where mist passes null to pine. The scatter uses seeds 1 to 4 near full size for the
 * wood, and fir(5, 0.5) as a half-size one among bushes and rocks.
 */
const fir = (seed: number, size = 1) => pine(['#1c4a64', '#28647c', '#448c98', '#84c8c8'], LEAVES.snow, seed, size);
const ice = (seed: number, size = 1) => crystals('#ffffff', '#8ad8ff', '#3a70c0', seed, size);
/**
 * Swaps the two numbers, because boulder takes size before seed: rock(2, 0.8) becomes
 * boulder(STONE.blue, 0.8, 2, LEAVES.snow). Both are plain numbers, so the compiler would not
 * notice a mix-up.
 */
const rock = (seed: number, size = 1) => boulder(STONE.blue, size, seed, LEAVES.snow);

/** Snow and ice under a moon that hangs low. */
export default theme({
  wander: 34,
  waters: 'pools',
  road: 100,
  look: {
    floor: waves(['#a0bce8', '#bcd4f4', '#d6e6fc', '#f0f8ff'], 120),
    paved: broken(['#6ab4dc', '#86c8ea', '#a4dcf4', '#c8f0ff'], '#e8fbff', 170, 1.6, 9),
    bridge: planks('#8a6a54', '#a4826a', '#c0a088'),
    top: patches(['#98b4e0', '#b0caf0', '#cce0f8', '#e8f2ff']),
    face: cliff('#2c4484', '#4c6cb0', '#7ea4dc', '#c0e0fa'),
    pit: water('#144a86', '#2068a8', '#3a90c8', '#8ad4f0'),
    rise: [100, 80],
    depth: 24,
    ink: '#1c2650',
    shadow: '#5068c8',
    dark: 0.55,
    night: '#a4b0f0',
  },
  wayside: { things: [ice(11, 0.4), ice(12, 0.35)], gap: 420 },
  sights: [
    [
      [tent('#c85a4a', 1), -70, 0],
      [campfire(), 80, 26],
    ],
    [
      [ice(1, 1.5), 0, 0],
      [ice(2, 0.9), 120, 18],
    ],
    [
      [column(STONE.blue, 210), -90, 0],
      [statue(STONE.blue, '#c0f0ff', 1), 10, 0],
      [column(STONE.blue, 120, true, 2), 110, 0],
    ],
    [
      [signpost(), 0, 0],
      [lamp('#ffd88a'), 90, 0],
    ],
    [
      [deadTree(['#5a6aa0', '#8a9cd0', '#c0d0f0'], 1), 0, 0],
      [ice(3, 0.7), 100, 10],
    ],
  ],
  scatter: [
    { on: 'top', gap: 110, things: [fir(1), fir(2), fir(3, 1.1), fir(4, 0.85)] },
    { on: 'top', gap: 84, share: 0.7, things: [rock(1), bush(LEAVES.snow, 1, 1.2), rock(2, 0.8), fir(5, 0.5)] },
    {
      on: 'foot',
      gap: 130,
      share: 0.6,
      things: [rock(3, 0.8), bush(LEAVES.snow, 2), ice(4, 0.6), bush(LEAVES.snow, 3, 1, '#e84a5a')],
    },
    { on: 'floor', gap: 96, share: 0.35, things: [pebbles(STONE.blue, 1), pebbles(STONE.blue, 2)] },
  ],
});
