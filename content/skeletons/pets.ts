/*
 * Makes the skeletons of thirty pets from a list of small builders, each of which fixes a look and
 * waits for a name. The name comes from the position in the list, so the order of the entries is
 * data and not a matter of taste. Four body makers share the work: slime, beast, brute and flyer.
 * They all return an Actor, which lets one list mix them freely. Size is part of the look as well,
 * from 0.62 for the second and third pet up to 1.5 for the last, and a slime without a scale gets
 * 1.
 */
import { beast } from './kit/beast';
import { brute } from './kit/brute';
import { flyer } from './kit/flyer';
import type { Actor } from './kit/rig';
import { slime } from './kit/slime';

/**
 * Shared by the bat, 50106, as its horn colour and by the red-maned lion with the nose horn,
 * 50109. Other pets with horns give a colour of their own, so a change here touches just these
 * two.
 */
const BONE = '#efe2c6';

/** Pets by their number; as monsters they look the same. */
// biome-ignore format: one pet a line
const pets: readonly ((name: string) => Actor)[] = [
  (name) => slime({ name, color: '#4ab0e8', light: '#c8f4ff', top: 'leaf', topColor: '#7ad05a' }),
  (name) => beast({ name, kind: 'fox', fur: '#8a8a98', pale: '#e8e0e4', mane: '#74748a', eyes: '#5a4a8a', light: '#c8c8ff', ears: 'round', tail: 'thin', shaggy: 0.6, gentle: true, scale: 0.62 }),
  (name) => brute({ name, head: 'stone', skin: '#a08a74', armour: '#84766a', trim: '#e8b04a', cloth: '#8a5a3a', light: '#ffc04a', scale: 0.62 }),
  (name) => slime({ name, body: 'ghost', color: '#f0803a', light: '#ffe04a', top: 'flame', topColor: '#ff5a2a', scale: 0.86 }),
  (name) => slime({ name, color: '#f0e0c0', light: '#fff4d8', top: 'cap', topColor: '#c83a3a', scale: 0.95 }),
  (name) => flyer({ name, kind: 'bat', skin: '#6a4a8a', belly: '#c89ac8', wing: '#8a3a6a', horn: BONE, eyes: '#ff5a4a', light: '#ff6ac8', scale: 0.9 }),
  (name) => slime({ name, body: 'crab', color: '#e8705a', light: '#ffd0b0', top: 'none', topColor: '#f0a08a' }),
  (name) => beast({ name, kind: 'fox', fur: '#b08a4a', pale: '#fff0d0', mane: '#6a4a30', eyes: '#e0a02a', light: '#ffe84a', shaggy: 0.9, gentle: true, scale: 0.75 }),
  (name) => beast({ name, kind: 'lion', fur: '#b87a5a', pale: '#f0c8a8', mane: '#d8402c', eyes: '#c85a2a', light: '#ff8a4a', ears: 'round', tail: 'thin', crest: 'nose', horns: BONE, gentle: true, scale: 0.78 }),
  (name) => slime({ name, color: '#9ac06a', light: '#e8ffb0', top: 'shell', topColor: '#7a6a58' }),
  (name) => beast({ name, kind: 'lion', fur: '#c89a6a', pale: '#fff4e0', mane: '#7ac06a', eyes: '#4a8a3a', light: '#c8ff8a', ears: 'long', crest: 'antlers', horns: '#a87a4a', shaggy: 0.8, gentle: true, scale: 0.95 }),
  (name) => beast({ name, kind: 'lion', fur: '#f4f0f8', pale: '#ffe8e0', mane: '#ffffff', eyes: '#5a9ad0', light: '#d8f0ff', ears: 'long', crest: 'curled', horns: '#d8b88a', shaggy: 1.1, gentle: true, scale: 0.8 }),
  (name) => beast({ name, kind: 'fox', fur: '#8ac8f0', pale: '#ffffff', mane: '#6aa8e0', eyes: '#3a70d0', light: '#b8f4ff', gentle: true, scale: 0.85 }),
  (name) => flyer({ name, kind: 'owl', skin: '#e8b83a', belly: '#fff6d0', wing: '#6a5ac8', horn: '#e07a2a', eyes: '#5a3ad0', light: '#fff04a', gentle: true, scale: 0.72 }),
  (name) => beast({ name, kind: 'wolf', fur: '#4a3a44', pale: '#d8603a', mane: '#2c2430', eyes: '#ffd04a', light: '#ff7a2a', scale: 0.95 }),
  (name) => slime({ name, color: '#6a5a8a', light: '#e0b0ff', top: 'crystal', topColor: '#a07af0' }),
  (name) => slime({ name, body: 'snake', color: '#5aa85a', light: '#d8ff9a', top: 'none', topColor: '#f0d86a' }),
  (name) => slime({ name, body: 'ghost', color: '#7a6ac0', light: '#c8a0ff', top: 'flame', topColor: '#6ae0e8' }),
  (name) => beast({ name, kind: 'lion', fur: '#f8f4ff', pale: '#fff0f4', mane: '#f0b0d8', eyes: '#a05ad0', light: '#ffe0ff', crest: 'single', horns: '#f4d070', gentle: true, scale: 1 }),
  (name) => flyer({ name, kind: 'dragon', skin: '#6aa8e0', belly: '#f0fbff', wing: '#c8ecff', horn: '#ffffff', eyes: '#3a5ad0', light: '#a8f0ff', scale: 1.15 }),
  (name) => beast({ name, kind: 'lion', fur: '#7a7a94', pale: '#c0c0d0', mane: '#5a5a78', eyes: '#ffe04a', light: '#fff04a', ears: 'round', tail: 'thin', crest: 'nose', horns: '#f0e070', armour: '#a8b0c8', shaggy: 0.7, scale: 1.25 }),
  (name) => beast({ name, kind: 'lion', fur: '#e08a3a', pale: '#ffe0a8', mane: '#d8341c', eyes: '#ffd04a', light: '#ff6a2a', ears: 'round', shaggy: 1.5, scale: 1.25 }),
  (name) => brute({ name, head: 'tree', skin: '#8a6a4a', armour: '#6a5238', trim: '#9ac85a', cloth: '#4a9a4a', light: '#d8ff7a', scale: 1.1 }),
  (name) => beast({ name, kind: 'wolf', fur: '#3a3450', pale: '#6a5a8a', mane: '#2a2440', eyes: '#e05aff', light: '#c05aff', ears: 'round', tail: 'thin', shaggy: 0.6, scale: 1.15 }),
  (name) => flyer({ name, kind: 'owl', skin: '#f4ecd8', belly: '#ffffff', wing: '#f0cc6a', horn: '#e0a030', eyes: '#4a90e0', light: '#fff4b0', gentle: true, scale: 1 }),
  (name) => brute({ name, head: 'ogre', skin: '#4a8ab0', armour: '#3a5a7a', trim: '#8ae0e8', cloth: '#2a4a6a', light: '#6af0ff', scale: 1.3 }),
  (name) => beast({ name, kind: 'fox', fur: '#b8a078', pale: '#fff8e8', mane: '#f0ead8', eyes: '#3ab0a0', light: '#a8ffe8', tail: 'tuft', wings: '#8ac8d8', scale: 1.3 }),
  (name) => flyer({ name, kind: 'dragon', skin: '#c83a2c', belly: '#ffd08a', wing: '#7a2430', horn: '#3c2c34', eyes: '#ffc02a', light: '#ff7a2a', scale: 1.3 }),
  (name) => beast({ name, kind: 'lion', fur: '#fffaf0', pale: '#fff4dc', mane: '#f4c85a', eyes: '#e0902a', light: '#fff0a0', crest: 'single', horns: '#f0b040', wings: '#fff4d8', scale: 1.3 }),
  (name) => flyer({ name, kind: 'dragon', skin: '#3a3058', belly: '#a07ac8', wing: '#5a2a6a', horn: '#e8d8f0', eyes: '#ff4a8a', light: '#c85aff', scale: 1.5 }),
];

/**
 * The first entry becomes '50101' and the thirtieth '50130', because i starts at 0. Add new pets
 * at the end: an entry put in or taken out further up moves every later pet to another number, and
 * whatever looks a pet up by number would then show the wrong animal. To change how a pet looks,
 * edit its entry in place. The sum is made before String turns it into text; joining text and
 * index instead would give '501010' for the first. Each builder runs once, when the module loads,
 * so the export holds finished actors and no functions.
 */
export default pets.map((make, i) => make(String(50101 + i)));
