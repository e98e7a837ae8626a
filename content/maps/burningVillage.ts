/*
 * Describes a village in flames for theme and exports the resulting map maker, which is called
 * with a plan. Houses come from home, both in the sights and in the scatter on top, with the
 * numbers 1 to 8 used once each so that no seed repeats. The three scatters on top go from wide to
 * narrow gaps: 350 for houses, 130 for dead trees and burning cargo, 84 for boulders and bushes.
 */
import { cargo, house } from './kit/built';
import { campfire, well } from './kit/finds';
import { cliff, patches, planks, water } from './kit/ground';
import { boulder, bush, deadTree, grass, pebbles, STONE } from './kit/nature';
import { burning, ruin } from './kit/remains';
import { theme } from './kit/theme';

/**
 * For the dead trees alone, including the one that burns.
 */
const coal = ['#241a20', '#40302c', '#5c443c'];
/**
 * Colours the ruin, the boulders and one of the two kinds of pebbles.
 */
const soot = ['#2a2228', '#4c4044', '#746468', '#9c8c8c'];
const scorched = ['#3a2c20', '#54402c', '#74583a', '#a07c4c'];
const blades = ['#4a3a24', '#7a6034', '#b0904c'];
/**
 * Wraps a one-floor house of fixed wall colour and width in burning, so only the roof, the seed
 * and the fires vary. Each fire is one array of three numbers, and a house takes as many as are
 * listed: home('#7a5a3a', 4, [0.55, 0.34, 1.6]) has one, the house with seed 3 has three.
 */
const home = (roof: string, seed: number, ...fires: [number, number, number][]) =>
  burning(house({ roof, wall: '#c8a078', width: 260, floors: 1, seed }), ...fires);

/** A village on the night when somebody set it on fire. */
export default theme({
  wander: 26,
  waters: 'river',
  look: {
    floor: patches(['#5c4a34', '#705a3c', '#866e48', '#a08858']),
    paved: patches(['#6c5244', '#806452', '#967a64', '#ae947c'], 0.5),
    bridge: planks('#5c3c2a', '#74503a', '#8c664a'),
    top: patches(['#2c3424', '#3a422a', '#4c5034', '#626240']),
    face: cliff('#302430', '#4c3a40', '#705850', '#a08064'),
    pit: water('#3a3450', '#5a4a60', '#8a6a64', '#e8a868'),
    rise: [82, 66],
    depth: 26,
    ink: '#1c1218',
    shadow: '#503060',
    dark: 0.55,
    night: '#e4c8c0',
    fog: { color: '#6a4a48', thick: 0.3 },
  },
  sights: [
    [[home('#8a4a34', 1, [0.3, 0.42, 1.3], [0.62, 0.36, 1.6]), 0, 0]],
    [
      [home('#7a5a3a', 4, [0.55, 0.34, 1.6]), 0, 0],
      [campfire(), 190, 20],
    ],
    [[ruin(soot, 1), 0, 0]],
    [[home('#6a4a5a', 2, [0.45, 0.34, 1.8], [0.7, 0.62, 1]), 0, 0]],
    [
      [well('#8a4a34'), -50, 0],
      [burning(cargo(1), [0.5, 0.6, 0.7]), 110, 4],
    ],
    [[home('#9a5a34', 3, [0.35, 0.38, 1.5], [0.6, 0.3, 1.2], [0.3, 0.8, 0.8]), 0, 0]],
  ],
  scatter: [
    {
      on: 'top',
      gap: 350,
      things: [
        home('#8a4a34', 5, [0.3, 0.42, 1.5], [0.62, 0.36, 1.8]),
        home('#7a5a3a', 6, [0.5, 0.34, 1.9]),
        home('#6a4a5a', 7, [0.4, 0.34, 1.6], [0.75, 0.5, 1.1]),
        home('#9a5a34', 8, [0.35, 0.38, 1.4], [0.6, 0.3, 1.6], [0.3, 0.8, 0.8]),
      ],
    },
    {
      on: 'top',
      gap: 130,
      share: 0.75,
      things: [
        deadTree(coal, 1),
        burning(deadTree(coal, 3), [0.5, 0.5, 1]),
        deadTree(coal, 2),
        burning(cargo(2), [0.5, 0.6, 0.8]),
      ],
    },
    { on: 'top', gap: 84, share: 0.5, things: [boulder(soot, 0.9, 1), bush(scorched, 1), bush(scorched, 2, 0.8)] },
    {
      on: 'foot',
      gap: 130,
      share: 0.5,
      things: [boulder(soot, 0.7, 2), bush(scorched, 3, 0.8), boulder(soot, 0.5, 3)],
    },
    {
      on: 'floor',
      gap: 84,
      share: 0.45,
      things: [grass(blades, '', 1), pebbles(soot, 2), grass(blades, '#ff9a4a', 3), pebbles(STONE.red, 4)],
    },
  ],
});
