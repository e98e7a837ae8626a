/*
 * Lists three animals as plain data and turns each through `beast` into an actor, so a field left
 * out of an entry falls back to the defaults of the drawing and rig code.
 */
import { type Beast, beast } from './kit/beast';

/** Wolves and their kin. */
const beasts: readonly Beast[] = [
  { name: '21001', kind: 'wolf', fur: '#5f6f96', pale: '#dfe6f4', mane: '#3f4a72', eyes: '#ffd24a', light: '#5ad0ff' },
  {
    name: '20001',
    kind: 'fox',
    fur: '#e8843a',
    pale: '#fff2e0',
    mane: '#d06a30',
    eyes: '#3aa890',
    light: '#ffb04a',
    gentle: true,
    scale: 0.72,
  },
  {
    name: '40001',
    kind: 'lion',
    fur: '#d8a050',
    pale: '#f6e2b8',
    mane: '#8a3c28',
    eyes: '#ff5a3a',
    light: '#ff7a3a',
    armour: '#b8c4d8',
    horns: '#e8dcc0',
    scale: 1.35,
  },
];

export default beasts.map(beast);
