import { HEROES } from './heroes';
import { portrait } from './kit/portrait';
import type { Actor } from './kit/rig';

const GROWTH = 1.75;

/** Aria, who keeps the star-fire and wakes the player. */
export const aria = portrait({
  ...HEROES.find(({ name }) => name === '70002')!,
  name: '80099',
  hair: '#eef2ff',
  eyes: '#e8a020',
  cloth: '#fff8ea',
  under: '#3a62c8',
  leather: '#c9a468',
  cape: '#28408f',
});

/** Plots show live portraits at about a third of their size. */
export default [{ ...aria, scale: GROWTH, density: 0.6 / GROWTH }] satisfies Actor[];
