import { portraitOf } from '../tables/kit/cast';
import { HEROES } from './heroes';
import { portrait } from './kit/portrait';
import type { Actor } from './kit/rig';

const look = (id: string) => HEROES.find(({ name }) => name === id)!;

/** A character made for one page, in the size that the page enlarges. */
const small = (name: string, id: string, scale: number, x = 0): Actor => ({
  ...portrait({ ...look(id), name }),
  scale,
  density: Math.min(4, 0.6 / scale),
  offset: [x, 0],
});

/** The large pictures of the same characters, in one part each, and those of single pages. */
export default [
  ...HEROES.map((hero) => portrait({ ...hero, name: `${portraitOf({ id: Number(hero.name) - 70000 })}_1` })),
  portrait({ ...look('70028'), name: '8002801_1', cloth: '#b83a5a', under: '#fff0e0', hair: '#f0d0a0' }),
  small('81003_1', '70020', 0.85, -190),
  small('81003_2', '70023', 0.85, 190),
  small('81004_1', '70035', 0.1),
  small('40126', '70009', 0.14),
];
