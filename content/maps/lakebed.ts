/*
 * Builds a village on a lake bed by handing theme() one description: grounds and colours, small
 * groups of things with their offsets, and lists of things to strew over top, foot and floor. The
 * things are made once, while the module loads, so the colour lists and the house helper have to
 * stand above the default export. A trail, a fork and an arena in the scene table share the
 * result, so a change shows in all three.
 */
import { house, lamp } from './kit/built';
import { boat, coral, kelp, shell } from './kit/deep';
import { cliff, patches, water, waves } from './kit/ground';
import { boulder, pebbles } from './kit/nature';
import { theme } from './kit/theme';

/**
 * The scatter maps seeds 1 to 4 over this list with 0.8 + seed * 0.12 as the last number, which
 * gives kelps of 0.92, 1.04, 1.16 and 1.28.
 */
const weed = ['#0f4a4c', '#1c7068', '#34987c', '#84dca4'];
const rose = ['#8a2a5a', '#c8508c', '#f08ab4', '#ffd0e4'];
const amber = ['#a0501a', '#d87c2e', '#f8ac5c', '#ffe0a8'];
const stone = ['#1c4a5c', '#347484', '#5ca4a8', '#a8e0d0'];
/**
 * Three colours for the shell; pebbles gets a fourth through concat, which returns a new list and
 * leaves this one as it is.
 */
const pearl = ['#b08aa0', '#ecc8d4', '#fff6f2'];
/**
 * Wall, width and floors are fixed here, so the two houses differ only in roof and seed.
 */
const home = (roof: string, seed: number) => house({ roof, wall: '#7ab4b0', width: 230, floors: 1, seed });

/** The bed of a lake without water, with a village on it. */
export default theme({
  wander: 34,
  waters: 'pools',
  look: {
    floor: waves(['#4a9a94', '#60ae9e', '#80c4ac', '#a8dabc'], 64),
    paved: patches(['#a8b890', '#bccaa0', '#d0dab0', '#e4e8c4'], 0.5),
    top: patches(['#14505e', '#1c626a', '#287678', '#3c8c86']),
    face: cliff('#103a50', '#1e586c', '#388490', '#70bcb8'),
    pit: water('#0f4a78', '#1c6a98', '#3494b8', '#8ae0ec'),
    rise: [96, 74],
    depth: 30,
    ink: '#0e2a40',
    shadow: '#2c5aa0',
    dark: 0.5,
    night: '#b8dcec',
    fog: { color: '#8af0f0', thick: 0.3 },
  },
  sights: [
    [
      [home('#2a7a8a', 1), 0, 0],
      [lamp('#ffe09a'), 150, 20],
    ],
    [
      [coral(rose, 1, 1.2), -50, 0],
      [coral(amber, 2), 70, 12],
    ],
    [[boat(undefined, 1), 0, 0]],
    [
      [kelp(weed, 1), -60, 0],
      [kelp(weed, 2, 1.1), 0, 14],
      [shell(pearl, 1), 90, 18],
    ],
    [
      [home('#8a5a9a', 2), 0, 0],
      [lamp('#ffe09a'), -150, 20],
    ],
  ],
  scatter: [
    { on: 'top', gap: 130, share: 0.9, things: [1, 2, 3, 4].map((seed) => kelp(weed, seed, 0.8 + seed * 0.12)) },
    {
      on: 'top',
      gap: 110,
      share: 0.6,
      things: [boulder(stone, 1, 1), coral(rose, 3, 0.8), coral(amber, 4, 0.8), boulder(stone, 0.8, 2)],
    },
    {
      on: 'foot',
      gap: 130,
      share: 0.65,
      things: [coral(rose, 5, 0.7), kelp(weed, 5, 0.6), boulder(stone, 0.7, 3), coral(amber, 6, 0.7)],
    },
    { on: 'floor', gap: 92, share: 0.35, things: [pebbles(stone, 1), pebbles(pearl.concat('#fff'), 2)] },
  ],
});
