/*
 * Holds the description of a green valley as plain data and turns it into the default export with
 * theme() at the end. Unlike its neighbours it exports the data too, so another module can build
 * on the valley without the finished theme. Trees, bushes and boulders go on top, smaller growth
 * at the foot, grass and pebbles on the floor.
 */
import { cargo, column, statue, tent } from './kit/built';
import { campfire, signpost, well } from './kit/finds';
import { cliff, patches, planks, water } from './kit/ground';
import { boulder, bush, crystals, grass, LEAVES, mushroom, pebbles, STONE, tree } from './kit/nature';
import { type Theme, theme } from './kit/theme';

/**
 * Five tufts of grass share these greens; they differ in their second colour and their number, and
 * pebbles takes the 5 that is left out among them.
 */
const blades = ['#2f7a3c', '#55a844', '#a0dc62'];
/**
 * Goes to two of the three mushrooms in one sight; the blue one stands beside them with a number
 * of its own, 3.
 */
const red = ['#a02a3a', '#d8443c', '#ff8a6a', '#fff0d8'];
const blue = ['#2a4a9a', '#3a78d0', '#7ac0ff', '#e0faff'];
/**
 * Has no default size, unlike ember in lava or copper in mine, so a call must give both numbers,
 * as jade(1, 1.2) does.
 */
const jade = (seed: number, size: number) => crystals('#e8ffe0', '#6ae8a0', '#1a7a5a', seed, size);

/** A valley of meadows and streams. */
export const valley: Theme = {
  wander: 34,
  waters: 'river',
  look: {
    floor: patches(['#3f8a3c', '#56a344', '#74ba4c', '#93cf5c']),
    paved: patches(['#a0764a', '#b98d5c', '#cfa671', '#dcb983'], 0.5),
    top: patches(['#1c5434', '#266838', '#35803e', '#4c9646']),
    face: cliff('#3a3450', '#57506e', '#7d7a94', '#a9a9bc'),
    bridge: planks('#8a5834', '#a8703f', '#c08a52'),
    pit: water('#1f7aa8', '#3a9cc8', '#5cbcd8', '#a0e4f0'),
    rise: [90, 70],
    depth: 30,
    ink: '#23203a',
    shadow: '#5a5aa8',
    dark: 0.55,
  },
  sights: [
    [[signpost(), 0, 0]],
    [
      [tent('#d8884a', 1), -80, 0],
      [campfire(), 70, 26],
      [cargo(2), 180, -6],
    ],
    [
      [statue(STONE.grey, '#a0ffd0', 1), 0, 0],
      [column(STONE.grey, 190, false, 1), -110, 4],
      [column(STONE.grey, 110, true, 2), 110, 4],
    ],
    [[well('#c8703c'), 0, 0]],
    [
      [mushroom(red, 5, 0.6), -90, 0],
      [mushroom(red, 2), 0, 20],
      [mushroom(blue, 3, 0.7), 90, 6],
    ],
    [
      [jade(1, 1.2), 0, 0],
      [jade(2, 0.7), 110, 20],
    ],
  ],
  scatter: [
    {
      on: 'top',
      gap: 118,
      things: [1, 2, 3, 4]
        .map((seed) => tree(LEAVES.green, seed))
        .concat(tree(LEAVES.moss, 5), tree(LEAVES.moss, 6, 0.9)),
    },
    {
      on: 'top',
      gap: 74,
      things: [
        bush(LEAVES.moss, 1, 1.2),
        bush(LEAVES.green, 2, 1.3),
        bush(LEAVES.green, 3, 1.1, '#ff7a6a'),
        boulder(STONE.grey, 0.8, 4, LEAVES.moss),
      ],
    },
    {
      on: 'foot',
      gap: 120,
      share: 0.6,
      things: [
        bush(LEAVES.green, 4),
        boulder(STONE.grey, 0.7, 5, LEAVES.moss),
        boulder(STONE.grey, 0.5, 6),
        bush(LEAVES.moss, 5, 0.9),
      ],
    },
    {
      on: 'floor',
      gap: 74,
      share: 0.5,
      things: [
        grass(blades, '', 1),
        grass(blades, '', 2),
        grass(blades, '#ffb0d8', 3),
        grass(blades, '#ffffff', 4),
        pebbles(STONE.grey, 5),
        grass(blades, '#b0c8ff', 6),
      ],
    },
  ],
};
/**
 * Has to follow the valley above, since a const can't be read before its line has run. The very
 * same object goes to theme() and to whoever imports valley, so an edit to it changes both.
 */
export default theme(valley);
