import { OUTFITS } from '#content/tables/kit/outfits';
import { HEROES } from './heroes';
import { portrait } from './kit/portrait';
import type { Actor } from './kit/rig';

const FLOWER_QUEEN = 18;
const hero = HEROES.find(({ name }) => name === String(70000 + FLOWER_QUEEN))!;
const { look } = OUTFITS.find(({ character }) => character === FLOWER_QUEEN)!;

/** The skin that the first place of a season wins, placed for the prize card. */
export default [
  { ...portrait({ ...hero, ...look, name: 'tb_LODING1' }), scale: 0.62, density: 1, offset: [0, 480] },
] satisfies Actor[];
