/*
 * Builds one skeleton for each entry of LORD_BODIES, named after the body number in that table.
 * The record below maps the same keys to builders: robed or gowned lords go through person and
 * carry a staff, hulking ones go through brute and are set apart by head and scale. Its key type
 * ties the two together, so a lord added to the table without a builder here does not compile.
 */
import { LORD_BODIES } from '#content/tables/kit/monsters';
import { brute } from './kit/brute';
import { person } from './kit/person';
import type { Actor } from './kit/rig';

/** The lords of chapters that have a body of their own; the others look like one of the large pets. */
// biome-ignore format: one lord a line
const lords: Readonly<Record<keyof typeof LORD_BODIES, (name: string) => Actor>> = {
  雾主: (name) => person({ name, skin: '#c8d4e4', hair: '#eef4fa', hairStyle: 'swept', eyes: '#6ac0ff', outfit: 'robe', cloth: '#6a7a94', under: '#c8d4e0', trim: '#e8f0f8', leather: '#4a5a70', cape: '#98a8be', crown: 'horns', weapon: { kind: 'staff', blade: '#e8f4ff', trim: '#c8d4e0', light: '#b8e0ff' } }),
  回声女王: (name) => person({ name, female: true, skin: '#e4d0ec', hair: '#f4ecff', hairStyle: 'long', eyes: '#a05ae0', outfit: 'dress', cloth: '#7a4ab0', under: '#e8d8f8', trim: '#f0c86a', leather: '#5a3480', crown: 'circlet', weapon: { kind: 'staff', blade: '#f0d8ff', trim: '#f0c86a', light: '#c88aff' } }),
  // The brutes get no weapon; their light is passed directly, whereas a person's comes with the
  // staff.
  永动机: (name) => brute({ name, head: 'stone', skin: '#b8813c', armour: '#6a5a50', trim: '#ffb03a', cloth: '#5a4438', light: '#ffd04a', scale: 1.2 }),
  守灯人: (name) => person({ name, skin: '#a8c8d0', hair: '#d8e8ec', hairStyle: 'swept', eyes: '#ffc04a', outfit: 'robe', cloth: '#24506a', under: '#88b0b8', trim: '#ffc85a', leather: '#3a4450', crown: 'hat', weapon: { kind: 'staff', blade: '#fff0b0', trim: '#c88a3a', light: '#ffc84a' } }),
  骨园丁: (name) => brute({ name, head: 'tree', skin: '#e4d8bc', armour: '#c0b08a', trim: '#8aa05a', cloth: '#5a6a3a', light: '#d8ff9a', scale: 1.2 }),
  菌后: (name) => person({ name, female: true, skin: '#f4e4ec', hair: '#d85ac0', hairStyle: 'long', eyes: '#4ab06a', outfit: 'dress', cloth: '#a83a9a', under: '#f8e8d8', trim: '#a8e07a', leather: '#7a3a6a', crown: 'hat', weapon: { kind: 'staff', blade: '#e8ffd0', trim: '#a8e07a', light: '#8aff9a' } }),
  余温之王: (name) => brute({ name, head: 'ogre', skin: '#a8482c', armour: '#3a2a30', trim: '#ffb03a', cloth: '#c83a1c', light: '#ff8a2a', scale: 1.3 }),
  // The cape repeats the colour of under, so change both to keep them matched.
  无声主教: (name) => person({ name, skin: '#e8dcd4', hair: '#f4f0ec', hairStyle: 'swept', eyes: '#c8a02a', outfit: 'robe', cloth: '#f0ece4', under: '#8a2c3a', trim: '#e9b64a', leather: '#a8803a', cape: '#8a2c3a', crown: 'circlet', weapon: { kind: 'staff', blade: '#fff4b0', trim: '#e9b64a', light: '#fff0a0' } }),
  // The largest of the lords at 1.4; the other brutes here use 1.2 or 1.3.
  魔王: (name) => brute({ name, head: 'ogre', skin: '#5a3470', armour: '#241a34', trim: '#e04a8a', cloth: '#7a1c3c', light: '#e05aff', scale: 1.4 }),
};

/**
 * Object.entries widens the keys to string, hence the cast back. The builder receives the body
 * number as text, not the lord's name.
 */
export default Object.entries(LORD_BODIES).map(([name, { body }]) => lords[name as keyof typeof lords](String(body)));
