/*
 * Furnishes a dark pine valley for theme() with carts, tents, tombstones and bones as sights and
 * with woods on top. Its fog is dark and thick, 0.62, whereas mistyIsle uses a pale one of 0.72.
 * The pines and the bushes draw on one colour list, which ties the wood and its undergrowth
 * together. The scene table shows the theme as a trail, a fork and an arena.
 */
import { cargo, lamp, tent } from './kit/built';
import { bones, cart, signpost } from './kit/finds';
import { cliff, patches, planks, water } from './kit/ground';
import { boulder, bush, deadTree, grass, LEAVES, pebbles, pine, STONE } from './kit/nature';
import { tombstone } from './kit/remains';
import { theme } from './kit/theme';

/**
 * For the pines, seeds 1 to 4 give 0.85 + seed * 0.07, so 0.92, 0.99, 1.06 and 1.13. The null
 * before the seed stands where moonfrost passes its snow. Three bushes take this list as well, so
 * a new tone recolours them too.
 */
const needles = ['#14403e', '#1d544c', '#2f6e5c', '#5a9a7c'];
const blades = ['#1f4a40', '#356a54', '#6a9a78'];
/**
 * Colours the dead tree of a sight and the one scattered on top; they carry the numbers 1 and 2 so
 * as not to share one.
 */
const pale = ['#3a3648', '#5c5668', '#86808e'];

/** A valley of dark pines, where mist lies over what is left of the caravans. */
export default theme({
  wander: 36,
  waters: 'river',
  look: {
    floor: patches(['#477c68', '#568f74', '#6aa482', '#86bc92']),
    paved: patches(['#7c7074', '#908280', '#a69690', '#beaea2'], 0.5),
    top: patches(['#183c3c', '#204c48', '#2c5e54', '#3e7262']),
    face: cliff('#262840', '#3c4058', '#5a607a', '#848ca2'),
    bridge: planks('#54404a', '#6c5458', '#88706c'),
    pit: water('#18404e', '#245664', '#38707a', '#6aa0a0'),
    rise: [96, 74],
    depth: 34,
    ink: '#171a2c',
    shadow: '#3c4880',
    dark: 0.6,
    night: '#d4dcf0',
    fog: { color: '#3a4260', thick: 0.62 },
  },
  sights: [
    [
      [cart(['#c8a070', '#8a6848', '#e8d0a0'], 1), 0, 0],
      [cargo(1), 150, 14],
    ],
    [
      [tombstone(STONE.grey, 1), -60, 0],
      [tombstone(STONE.grey, 2), 30, 12],
    ],
    [
      [tent('#6a6a78', 1), 0, 0],
      [lamp('#ffd08a'), 140, 20],
    ],
    [[signpost(), 0, 0]],
    [
      [bones(0.8, 1), 0, 0],
      [cargo(2), -150, 6],
    ],
    [
      [deadTree(pale, 1), 0, 0],
      [lamp('#ffd08a'), 110, 18],
    ],
  ],
  scatter: [
    { on: 'top', gap: 108, things: [1, 2, 3, 4].map((seed) => pine(needles, null, seed, 0.85 + seed * 0.07)) },
    {
      on: 'top',
      gap: 80,
      share: 0.8,
      things: [deadTree(pale, 2), bush(needles, 1, 1.2), boulder(STONE.grey, 0.9, 1, LEAVES.moss), bush(needles, 2)],
    },
    {
      on: 'foot',
      gap: 130,
      share: 0.6,
      things: [bush(needles, 3), boulder(STONE.grey, 0.7, 2), boulder(STONE.grey, 0.5, 3, LEAVES.moss)],
    },
    {
      on: 'floor',
      gap: 78,
      share: 0.5,
      things: [grass(blades, '', 1), grass(blades, '#c8d0e8', 2), pebbles(STONE.grey, 3)],
    },
  ],
});
