/*
 * Describes islands in pale, thick mist for theme(), with palms, a boat, a ruin and a camp as
 * sights. It is floating, with beyond at 0 and a rise that ends in 0, and its three scatters all
 * lie on the floor: growth at a gap of 250, grass at 78, and shells and coral at 330, the widest.
 * The five palms use the numbers 1 to 5 across sights and scatter.
 */
import { cargo, column, statue } from './kit/built';
import { boat, coral, shell } from './kit/deep';
import { campfire, palm, signpost } from './kit/finds';
import { cliff, patches, planks, water } from './kit/ground';
import { boulder, bush, grass, LEAVES, pebbles, STONE } from './kit/nature';
import { ruin } from './kit/remains';
import { theme } from './kit/theme';

/**
 * Three tufts of grass use these greens, with the numbers 1, 2 and 4; the pebbles between them
 * take 3.
 */
const blades = ['#3a8a5c', '#6ab878', '#b8e49c'];
/**
 * Same colours as pearl in lakebed, but a separate list, so a change here does not reach the
 * shells there.
 */
const pearl = ['#b08aa0', '#ecc8d4', '#fff6f2'];

/** Islands in the mist. */
export default theme({
  floating: true,
  wander: 30,
  look: {
    beyond: 0,
    floor: patches(['#7cb06c', '#98c07a', '#bcd08c', '#e4dca8']),
    paved: patches(['#c8a878', '#d8ba8a', '#e8cc9e', '#f4deb8'], 0.5),
    bridge: planks('#8a6444', '#a47c56', '#be986e'),
    top: patches(['#4c8a5c', '#5c9c66', '#74b074', '#90c486']),
    face: cliff('#5a4a50', '#82706c', '#ae9c8a', '#dccab0'),
    pit: water('#14587c', '#1f7c9c', '#38a4b4', '#8ae4dc'),
    rise: [80, 0],
    depth: 34,
    ink: '#1e2c40',
    shadow: '#4a6ab0',
    dark: 0.45,
    fog: { color: '#e4f0f4', thick: 0.72 },
  },
  sights: [
    [
      [palm(1), -60, 0],
      [palm(2), 50, 12],
    ],
    [[boat(undefined, 1), 0, 0]],
    [
      [statue(STONE.grey, '#8af0e0', 1), 0, 0],
      [column(STONE.grey, 110, true, 1), 100, 6],
    ],
    [
      [campfire(), 0, 10],
      [cargo(1), -120, 0],
      [palm(3), 110, -6],
    ],
    [[ruin(STONE.grey, 3, '#5aa86a'), 0, 0]],
    [
      [signpost(), 0, 0],
      [palm(4), 110, 0],
    ],
  ],
  scatter: [
    {
      on: 'floor',
      gap: 250,
      share: 0.6,
      things: [palm(5), boulder(STONE.grey, 0.8, 1, LEAVES.moss), bush(LEAVES.green, 1)],
    },
    {
      on: 'floor',
      gap: 78,
      share: 0.45,
      things: [grass(blades, '', 1), grass(blades, '#ffffff', 2), pebbles(STONE.brown, 3), grass(blades, '#ffd06a', 4)],
    },
    {
      on: 'floor',
      gap: 330,
      share: 0.5,
      things: [shell(pearl, 1), coral(['#a0501a', '#d87c2e', '#f8ac5c', '#ffe0a8'], 1, 0.5)],
    },
  ],
});
