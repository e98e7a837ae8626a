/*
 * Describes an overgrown town for theme(): ruins, broken columns, a statue and an obelisk as
 * sights, and autumn trees, bushes and boulders scattered around. Broken columns turn up both in
 * the sights and in the scatter on top, which carries the ruins into the wood. The scene table
 * lays the theme out as a trail, an arena and a fork, so the sights can't count on one shape of
 * road.
 */
import { column, statue } from './kit/built';
import { bones, obelisk } from './kit/finds';
import { broken, cliff, patches, planks, water } from './kit/ground';
import { boulder, bush, deadTree, grass, LEAVES, pebbles, STONE, tree } from './kit/nature';
import { ruin, tombstone } from './kit/remains';
import { theme } from './kit/theme';

/**
 * Shared by the two tufts of grass on the floor, which have the numbers 1 and 3; the pebbles
 * between them have 2.
 */
const blades = ['#6a5a34', '#a08a4c', '#dcc078'];
/**
 * A single colour, the last argument of all three ruins. Don't swap it for LEAVES.moss, which
 * other themes pass to bush, where a whole list of colours goes.
 */
const moss = '#7a8a44';

/** Ruins of a town, overgrown with trees. */
export default theme({
  wander: 28,
  waters: 'pools',
  road: 104,
  look: {
    floor: patches(['#6c6a44', '#82804e', '#9c985c', '#b8b274']),
    paved: broken(['#8a7e7c', '#a09490', '#b8aca4', '#d2c8bc'], '#5c5250', 74, 2, 11),
    bridge: planks('#6c503c', '#86684e', '#a08264'),
    top: patches(['#4a4430', '#5c5438', '#726844', '#8c8054']),
    face: cliff('#3a3038', '#5a4c50', '#84746c', '#b8a690'),
    pit: water('#34504c', '#4c6c5c', '#6c8c70', '#a8c090'),
    rise: [92, 72],
    depth: 28,
    ink: '#241c24',
    shadow: '#5a4880',
    dark: 0.52,
    fog: { color: '#d8a878', thick: 0.3 },
  },
  sights: [
    [
      [ruin(STONE.grey, 1, moss), -70, 0],
      [column(STONE.grey, 150, true, 1), 100, 4],
    ],
    [[ruin(STONE.grey, 5, moss), 0, 0]],
    [
      [statue(STONE.grey, '', 1), 0, 0],
      [column(STONE.grey, 90, true, 2), 100, 6],
    ],
    [
      [obelisk(STONE.grey, '#ffb04a', 1), 0, 0],
      [tombstone(STONE.grey, 1), 90, 8],
    ],
    [
      [bones(0.9, 1), 0, 0],
      [ruin(STONE.grey, 7, moss), 190, -6],
    ],
  ],
  scatter: [
    {
      on: 'top',
      gap: 122,
      things: [tree(LEAVES.autumn, 1), tree(LEAVES.autumn, 2), deadTree(undefined, 1), tree(LEAVES.autumn, 3, 0.9)],
    },
    {
      on: 'top',
      gap: 88,
      share: 0.8,
      things: [
        bush(LEAVES.autumn, 1, 1.1),
        boulder(STONE.grey, 0.9, 1),
        column(STONE.grey, 80, true, 4),
        bush(LEAVES.autumn, 2),
      ],
    },
    {
      on: 'foot',
      gap: 130,
      share: 0.55,
      things: [boulder(STONE.grey, 0.7, 2), bush(LEAVES.autumn, 3, 0.9), boulder(STONE.grey, 0.5, 3)],
    },
    {
      on: 'floor',
      gap: 80,
      share: 0.45,
      things: [grass(blades, '', 1), pebbles(STONE.grey, 2), grass(blades, '#ffb06a', 3)],
    },
  ],
});
