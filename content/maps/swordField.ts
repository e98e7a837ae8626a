/*
 * Describes a battlefield for theme(), with coloured blades along the way, in the sights, at the
 * goal and on top. Their numbers, 1 to 8 and 11 to 13, do not repeat, so a new one should take a
 * free number. The goal puts the large gold blade in the middle, with a blue and a red one at -120
 * and 120.
 */
import { banner } from './kit/built';
import { bones, obelisk } from './kit/finds';
import { cliff, patches } from './kit/ground';
import { boulder, bush, deadTree, grass, LEAVES, pebbles, STONE } from './kit/nature';
import { blade, tombstone } from './kit/remains';
import { theme } from './kit/theme';

/**
 * Colours for grass; despite the name, blade() gets none of them.
 */
const blades = ['#4a4478', '#7a70ac', '#bcb0e4'];
/**
 * The accents of the blades; gold also goes to the obelisk. With as const the array is a readonly
 * tuple, so each name gets the type of its own colour.
 */
const [blue, red, gold] = ['#8ae0ff', '#ff8a9a', '#ffdf8a'] as const;
/**
 * Only the dead tree uses this list; boulders, pebbles and tombstones take STONE.grey, so a change
 * here leaves them as they are.
 */
const grey = ['#3c3450', '#5c5274', '#8a80a0'];

/** A battlefield full of swords. */
export default theme({
  wander: 30,
  road: 88,
  look: {
    floor: patches(['#5c548c', '#6e669e', '#847cb2', '#a098c8']),
    paved: patches(['#6a5870', '#7e6c82', '#948296', '#ae9eae'], 0.5),
    top: patches(['#3c3668', '#4a447a', '#5c568e', '#706aa2']),
    face: cliff('#2a2448', '#443c68', '#6a6090', '#a094c0'),
    rise: [88, 72],
    ink: '#1a1636',
    shadow: '#483c98',
    dark: 0.52,
    night: '#ccc4ec',
    fog: { color: '#c8b0f0', thick: 0.25 },
  },
  wayside: { things: [blade(blue, 11, 0.7), blade(gold, 12, 0.7)], gap: 380 },
  sights: [
    [
      [blade(blue, 1, 1.3), 0, 0],
      [blade(blue, 2, 0.8), -90, 8],
      [blade(blue, 3, 0.8), 90, 10],
    ],
    [
      [banner('#5a3ab0'), -50, 0],
      [tombstone(STONE.grey, 1), 30, 8],
    ],
    [
      [blade(red, 4, 1.2), -40, 0],
      [bones(0.6, 1), 110, 8],
    ],
    [
      [obelisk(STONE.grey, gold, 1), 0, 0],
      [blade(gold, 5), 100, 10],
    ],
  ],
  goal: [
    [blade(gold, 6, 1.7), 0, -140],
    [blade(blue, 7), -120, -110],
    [blade(red, 8), 120, -110],
  ],
  scatter: [
    {
      on: 'top',
      gap: 140,
      share: 0.85,
      things: [
        deadTree(grey, 1),
        bush(LEAVES.violet, 1, 1.2),
        boulder(STONE.grey, 1, 1),
        blade(blue, 13, 0.9),
        bush(LEAVES.violet, 2),
      ],
    },
    {
      on: 'foot',
      gap: 140,
      share: 0.55,
      things: [boulder(STONE.grey, 0.7, 2), bush(LEAVES.violet, 3, 0.9), tombstone(STONE.grey, 2)],
    },
    {
      on: 'floor',
      gap: 74,
      share: 0.55,
      things: [grass(blades, '', 1), grass(blades, '#ffffff', 2), pebbles(STONE.grey, 3), grass(blades, '#ff9ad0', 4)],
    },
  ],
});
