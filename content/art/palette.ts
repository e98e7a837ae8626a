/*
 * Holds the shared colours as constant data: a four-tone ramp for each material, the materials in
 * order of quality, and fixed tones for ink, gold and paper. Painters choose a ramp by material
 * and then a tone by its position in the ramp.
 */
import type { Material } from './icons';

/** Light, bright, middle and deep tone of a material. */
export type Ramp = readonly [light: string, bright: string, middle: string, deep: string];

/**
 * Tones run from lightest to deepest and painters read them by index, so RAMPS.gold[2] is
 * '#cf8a1e' and a new order would recolour their pictures. The Record type makes a Material
 * without a ramp a compile error.
 */
export const RAMPS: Readonly<Record<Material, Ramp>> = {
  steel: ['#ffffff', '#c4d2e8', '#75879f', '#2e3850'],
  silver: ['#ffffff', '#dfe7f2', '#98a6bd', '#434e66'],
  gold: ['#fffbdc', '#ffd868', '#cf8a1e', '#5c3006'],
  bronze: ['#ffe9cf', '#e0a06a', '#9a5a2c', '#43200d'],
  wood: ['#f6d7a8', '#c48a4d', '#7d4a22', '#351a0b'],
  leather: ['#f4cfa4', '#bd7b48', '#77421f', '#33180b'],
  bone: ['#fffdf0', '#eadfbe', '#ac9a70', '#4d3f26'],
  paper: ['#fffdf2', '#f4e2b4', '#c9a468', '#5e3f1c'],
  ruby: ['#fff0e8', '#ff8a6a', '#d0281f', '#560811'],
  amber: ['#fffbdc', '#ffc94a', '#e07a12', '#5a2604'],
  jade: ['#efffe9', '#7ff29a', '#1f9e5a', '#07432b'],
  sapphire: ['#eef8ff', '#6cc4ff', '#1f6fd6', '#0a2a6b'],
  violet: ['#ffeeff', '#df8cff', '#8a30d0', '#34106a'],
  rose: ['#fff2fb', '#ff92e0', '#cf259a', '#55094b'],
  ink: ['#c9d4f2', '#6c7bb0', '#38437a', '#141a3a'],
  frost: ['#ffffff', '#d3f0ff', '#86bfe0', '#2b5678'],
  aqua: ['#f0ffff', '#74f0ee', '#14a3b8', '#064154'],
};

/** Material that stands for an item quality, 0 to 7. */
export const QUALITY: readonly Material[] = ['steel', 'silver', 'jade', 'sapphire', 'violet', 'amber', 'ruby', 'rose'];

/**
 * Plain hex without opacity, because painters append their own in gradient stops, as in `0
 * ${INK.night} .6`.
 */
export const INK = {
  night: '#070b18',
  deep: '#0d1428',
  base: '#16203f',
  raised: '#22305c',
  light: '#3a4d86',
  mist: '#9fb2dc',
} as const;

export const GOLD = {
  light: '#fff3c8',
  bright: '#f4cf7c',
  middle: '#c98f38',
  deep: '#7a4c17',
  dark: '#35200b',
} as const;

export const PAPER = { light: '#fdf5e2', base: '#f3e4c2', shade: '#dcc391', edge: '#9c7440', ink: '#43301d' } as const;
