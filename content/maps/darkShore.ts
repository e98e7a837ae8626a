/*
 * Builds one options object and exports what theme makes of it. Colours and ground fills go into
 * look, while wayside, sights, goal and scatter hold the objects to place. Entries in sights and
 * goal are an object followed by two offsets, so the members of a group stay in step with each
 * other. Each blade has its own number (1, 2, 3, 6, 7, 8, 11, 12); keep a new one distinct.
 */
import { boat } from './kit/deep';
import { bones } from './kit/finds';
import { cliff, patches, planks, water } from './kit/ground';
import { boulder, deadTree, grass, pebbles, STONE } from './kit/nature';
import { blade, tombstone } from './kit/remains';
import { theme } from './kit/theme';

/**
 * Three shades from dark to light, shared by both grass entries so that they match.
 */
const reeds = ['#3a2038', '#6a3048', '#a85060'];
/**
 * The tuple gives both names literal types; red also tints one of the grasses.
 */
const [red, pale] = ['#ff5a6a', '#ffb0b8'] as const;
/**
 * Shared by both dead trees.
 */
const grey = ['#2c1c2c', '#4a3040', '#74505c'];

/** A shore full of swords, under a red moon. */
export default theme({
  floating: true,
  wander: 30,
  look: {
    floor: patches(['#6a5664', '#7c6672', '#927a82', '#b09494']),
    paved: patches(['#8a7078', '#9c8088', '#b09498', '#c8aca8'], 0.5),
    bridge: planks('#4a3040', '#5c3e4c', '#745260'),
    top: patches(['#3a2838', '#483246', '#5c4256', '#745868']),
    face: cliff('#2a1828', '#482c3c', '#704858', '#a87880'),
    pit: water('#2a0c20', '#4a1430', '#7c2444', '#d85a6a'),
    rise: [70, 0],
    depth: 30,
    ink: '#180a18',
    shadow: '#4a1c50',
    dark: 0.55,
    night: '#e8b8c4',
    fog: { color: '#c86a80', thick: 0.4 },
  },
  wayside: { things: [blade(pale, 11, 0.6), blade(red, 12, 0.7)], gap: 420 },
  sights: [
    [[boat(undefined, 1), 0, 0]],
    [
      [blade(red, 1, 1.2), 0, 0],
      [blade(pale, 2, 0.7), -90, 8],
      [bones(0.7, 1), 110, 10],
    ],
    [
      [deadTree(grey, 1), -50, 0],
      [tombstone(STONE.black, 1), 50, 8],
    ],
    [
      [tombstone(STONE.black, 2), -60, 0],
      [blade(red, 3, 0.9), 40, 6],
    ],
  ],
  goal: [
    [blade(red, 6, 1.8), 0, -140],
    [blade(pale, 7, 0.9), -120, -110],
    [blade(pale, 8, 0.9), 120, -110],
  ],
  scatter: [
    { on: 'floor', gap: 260, share: 0.5, things: [boulder(STONE.black, 0.7, 1), deadTree(grey, 2)] },
    {
      on: 'floor',
      gap: 84,
      share: 0.45,
      things: [grass(reeds, '', 1), pebbles(STONE.black, 2), grass(reeds, red, 3), pebbles(STONE.red, 4)],
    },
  ],
});
