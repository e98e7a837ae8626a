/*
 * Builds an options object for theme out of one dominant motif, mushrooms in four colour sets, and
 * exports the result. They appear along the wayside, in every sight and in three of the four
 * scatter lists, where trees and bushes share one muted palette so that the caps stand out.
 */
import { campfire, signpost } from './kit/finds';
import { cliff, patches, planks, water } from './kit/ground';
import { boulder, bush, crystals, grass, mushroom, pebbles, STONE, tree } from './kit/nature';
import { theme } from './kit/theme';

/**
 * Each row is one kind, from dark to light. The index is what cap takes as its kind, so reordering
 * the rows recolours the whole map.
 */
const CAPS = [
  ['#1a4a9a', '#2f7ae0', '#6ac8ff', '#dcfaff'],
  ['#6a1a8a', '#a83ac8', '#e48aff', '#fbe4ff'],
  ['#0f6a5a', '#1fa884', '#6af0b8', '#e4fff0'],
  ['#9a3a1a', '#e0702a', '#ffb45a', '#fff0d0'],
] as const;
/**
 * For trees and bushes alike.
 */
const leaves = ['#14344c', '#1c4c5c', '#2c6c70', '#5aa894'];
/**
 * Base shades of the three grasses; two add an accent close to a cap colour.
 */
const blades = ['#14484c', '#2a7468', '#6ad0a0'];
/**
 * The remainder wraps the kind, so 5 would give row 1; it must be a whole number from zero up, as
 * a negative one finds no row and the exclamation mark only quiets the type checker. Seeds run 1
 * to 9 in sights, 11 to 13 by the wayside and 21 to 27 in scatter, with none repeated.
 */
const cap = (kind: number, seed: number, size = 1) => mushroom(CAPS[kind % CAPS.length]!, seed, size);

/** A forest at night; only its mushrooms shine. */
export default theme({
  wander: 36,
  waters: 'pools',
  look: {
    floor: patches(['#2c5c5c', '#387068', '#488676', '#60a288']),
    paved: patches(['#5c4a6c', '#705c7e', '#867290', '#a08ca6'], 0.5),
    top: patches(['#163440', '#1e444c', '#2a565a', '#3a6c68']),
    face: cliff('#241e40', '#3a325c', '#5a5080', '#8a80aa'),
    bridge: planks('#5a4058', '#70546c', '#8a6c82'),
    pit: water('#14406c', '#1c6490', '#2c98b0', '#7af0e0'),
    rise: [94, 72],
    depth: 30,
    ink: '#12122a',
    shadow: '#2c2c78',
    dark: 0.6,
    night: '#8c94cc',
    shine: '#3ac8d8',
  },
  wayside: { things: [cap(0, 11, 0.42), cap(1, 12, 0.42), cap(2, 13, 0.42)], gap: 260 },
  sights: [
    [
      [cap(0, 1, 0.8), -90, 0],
      [cap(0, 2, 1.2), 0, 16],
      [cap(1, 3, 0.6), 100, 4],
    ],
    [
      [cap(1, 4, 1.1), 0, 0],
      [cap(2, 5, 0.7), 90, 14],
    ],
    [
      [cap(3, 6, 1), -60, 0],
      [cap(3, 7, 0.6), 30, 14],
    ],
    [
      [signpost(), 0, 0],
      [cap(2, 8, 0.8), 100, 0],
    ],
    [
      [cap(2, 9, 1.2), 0, 0],
      [campfire(), 130, 16],
    ],
  ],
  scatter: [
    {
      on: 'top',
      gap: 128,
      things: [
        tree(leaves, 1),
        cap(0, 21, 1.1),
        tree(leaves, 2),
        tree(leaves, 3),
        cap(1, 22, 1.1),
        tree(leaves, 4, 0.9),
      ],
    },
    {
      on: 'top',
      gap: 84,
      share: 0.85,
      things: [
        bush(leaves, 1, 1.2),
        cap(2, 23, 0.5),
        bush(leaves, 2, 1.1),
        cap(3, 24, 0.45),
        boulder(STONE.black, 0.8, 1),
      ],
    },
    {
      on: 'foot',
      gap: 130,
      share: 0.7,
      things: [cap(0, 25, 0.4), bush(leaves, 3, 0.9), cap(1, 26, 0.45), boulder(STONE.black, 0.6, 2), cap(2, 27, 0.4)],
    },
    {
      on: 'floor',
      gap: 76,
      share: 0.5,
      things: [
        grass(blades, '#6af0ff', 1),
        grass(blades, '', 2),
        grass(blades, '#e48aff', 3),
        pebbles(STONE.black, 4),
        crystals('#e8ffff', '#6ae0e8', '#1a6a9a', 5, 0.22),
      ],
    },
  ],
});
