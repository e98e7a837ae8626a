/*
 * Lays out a map in absolute coordinates as plain data that satisfies checks against MapSource.
 * The paved oval lies within the largest floor oval and is filled with broken ice instead of snow,
 * with a pit of open water inside it. Three small helpers bind the palettes, so the entries below
 * them say just which variant and how large.
 */
import { column, statue, tent } from './kit/built';
import { campfire, signpost } from './kit/finds';
import { broken, cliff, patches, planks, water, waves } from './kit/ground';
import { boulder, bush, crystals, deadTree, LEAVES, pebbles, pine, STONE } from './kit/nature';
import { oval, way } from './kit/shapes';
import type { MapSource } from './kit/source';

/**
 * Callers give a seed and, if they like, a size. Seeds 1 to 7 are each used once, so no two
 * entries ask for the same tree; fir(5, 0.5) serves as undergrowth among the bushes.
 */
const fir = (seed: number, size = 1) => pine(['#1c5a5c', '#2a7a70', '#46987e', '#86c8a0'], LEAVES.snow, seed, size);
/**
 * Seeds 1 to 3 stand at fixed points and 4 is scattered, at sizes from 1.6 down to 0.6.
 */
const ice = (seed: number, size = 1) => crystals('#ffffff', '#8ad8ff', '#3a70c0', seed, size);
/**
 * Swaps the arguments: boulder wants size before seed, while the helpers here all take the seed
 * first. So rock(2, 0.8) becomes size 0.8 with seed 2. The last argument adds the snow colours.
 */
const rock = (seed: number, size = 1) => boulder(STONE.blue, size, seed, LEAVES.snow);

/** Snowfields around a frozen lake. */
export default {
  seed: 4,
  floor: [
    oval(480, 960, 370, 250),
    way(230, [480, 960], [900, 700], [1300, 560]),
    oval(1400, 520, 420, 230),
    way(230, [480, 960], [1000, 1200], [1600, 1150]),
    oval(2150, 960, 720, 380),
    way(230, [1400, 520], [1800, 480], [2150, 760]),
    way(220, [2750, 900], [3100, 640], [3450, 560]),
    oval(3540, 520, 400, 230),
    way(210, [2750, 1080], [3200, 1200], [3550, 1120]),
    oval(3640, 1090, 300, 190),
    way(200, [3540, 560], [3760, 820], [3640, 1090]),
  ],
  paved: [oval(2180, 980, 460, 215)],
  pits: [oval(2330, 930, 120, 44), oval(1500, 480, 140, 54)],
  wander: 36,
  look: {
    floor: waves(['#a8c4e8', '#c4dcf4', '#dcecfc', '#f4fbff'], 120),
    paved: broken(['#6ab4dc', '#86c8ea', '#a4dcf4', '#c8f0ff'], '#e8fbff', 170, 1.6, 9),
    bridge: planks('#8a6a54', '#a4826a', '#c0a088'),
    top: patches(['#9cbce4', '#b8d4f2', '#d4e8fa', '#f0f8ff']),
    face: cliff('#34508a', '#5478b4', '#86aedc', '#c4e4fa'),
    pit: water('#144a86', '#2068a8', '#3a90c8', '#8ad4f0'),
    rise: [100, 80],
    depth: 24,
    ink: '#233058',
    shadow: '#6a82d0',
    dark: 0.5,
  },
  things: [
    [tent('#c85a4a', 1), 380, 860],
    [tent('#4a78c0', 2), 620, 900],
    [campfire(), 500, 960],
    [signpost(), 760, 900],
    [column(STONE.blue, 210), 3400, 470],
    [column(STONE.blue, 130, true, 2), 3540, 430],
    [column(STONE.blue, 210, false, 3), 3690, 470],
    [column(STONE.blue, 110, true, 4), 3760, 580],
    [statue(STONE.blue, '#8ae8ff', 1), 3560, 560],
    [ice(1, 1.6), 1400, 400],
    [ice(2, 1.1), 3640, 1040],
    [ice(3, 0.9), 3760, 1090],
  ],
  scatter: [
    { on: 'top', gap: 112, things: [fir(1), fir(2), fir(3, 1.1), fir(4, 0.85)] },
    { on: 'top', gap: 84, share: 0.7, things: [rock(1), bush(LEAVES.snow, 1, 1.2), rock(2, 0.8), fir(5, 0.5)] },
    {
      on: 'foot',
      gap: 130,
      share: 0.6,
      things: [rock(3, 0.8), bush(LEAVES.snow, 2), ice(4, 0.6), bush(LEAVES.snow, 3, 1, '#e84a5a')],
    },
    { on: 'floor', gap: 330, share: 0.6, things: [fir(6, 0.9), rock(4), deadTree(undefined, 1), fir(7, 0.75)] },
    {
      on: 'floor',
      gap: 96,
      share: 0.35,
      things: [pebbles(STONE.blue, 1), pebbles(STONE.blue, 2), bush(LEAVES.snow, 4, 0.5)],
    },
  ],
} satisfies MapSource;
