/*
 * Sets up islands in a pond for theme(), with lotus flowers as sights, as goal and among the
 * scattered things. Like mistyIsle it is floating, sets beyond to 0, ends rise with 0 and scatters
 * on the floor alone, so compare the two before changing one of these. The goal is symmetric: one
 * big lotus in the middle and two smaller ones at -190 and 190.
 */
import { column } from './kit/built';
import { lotus } from './kit/deep';
import { cliff, patches, planks, water } from './kit/ground';
import { boulder, bush, grass, LEAVES, pebbles, STONE } from './kit/nature';
import { theme } from './kit/theme';

const blades = ['#2c7a6a', '#58b08a', '#b0e8b0'];
const rose = ['#e8709a', '#f8a0bc', '#ffe0ec'];
/**
 * Marks the special flowers: the big one of the goal and the one beside the column; the other
 * seven are rose.
 */
const fire = ['#e8702c', '#ffa04a', '#ffe8b0'];
/**
 * Shared by all nine lotus calls. The number that follows it runs from 1 to 9 without a repeat, so
 * a new lotus should take 10.
 */
const pads = ['#1c6a54', '#3a9a6c', '#8ad88a'];

/** Islands in a lotus pond. */
export default theme({
  floating: true,
  wander: 24,
  look: {
    beyond: 0,
    floor: patches(['#8ac08a', '#a4d098', '#c0dca8', '#e0eabc']),
    paved: patches(['#d8c8b0', '#e4d6be', '#f0e4ce', '#faf2e0'], 0.5),
    bridge: planks('#a04a3c', '#b85c48', '#d0745a'),
    top: patches(['#4c9a74', '#5caa7c', '#74bc88', '#94d09c']),
    face: cliff('#4a5a60', '#72847c', '#a0b09a', '#d0dcbc'),
    pit: water('#1c6a7c', '#2a8a94', '#54b4ac', '#b0f0dc'),
    rise: [64, 0],
    depth: 26,
    ink: '#1c2c3c',
    shadow: '#3a6a9a',
    dark: 0.42,
    fog: { color: '#ffe8ee', thick: 0.5 },
  },
  sights: [
    [
      [lotus(rose, pads, 1, 1.3), 0, 0],
      [lotus(rose, pads, 2, 0.7), 130, 10],
    ],
    [
      [column(STONE.grey, 150, false, 1), -70, 0],
      [lotus(fire, pads, 3), 50, 6],
    ],
    [[lotus(rose, pads, 4, 1.1), 0, 0]],
    [
      [boulder(STONE.grey, 0.9, 2, LEAVES.moss), -50, 0],
      [lotus(rose, pads, 5, 0.8), 70, 8],
    ],
  ],
  goal: [
    [lotus(fire, pads, 6, 1.9), 0, -140],
    [lotus(rose, pads, 7), -190, -100],
    [lotus(rose, pads, 8), 190, -100],
  ],
  scatter: [
    {
      on: 'floor',
      gap: 250,
      share: 0.55,
      things: [lotus(rose, pads, 9, 0.6), bush(LEAVES.green, 1), boulder(STONE.grey, 0.6, 3)],
    },
    {
      on: 'floor',
      gap: 78,
      share: 0.45,
      things: [grass(blades, '', 1), grass(blades, '#ffb0c8', 2), pebbles(STONE.grey, 3), grass(blades, '#fff2a0', 4)],
    },
  ],
});
