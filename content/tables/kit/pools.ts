import { CHARACTERS, isHero, NAMELESS_OATH, PETS, rarityOf } from './cast';
import { FAR_FUTURE, monthEnd } from './dates';

/** What the gacha's pools hold. */

export const FIVE_STARS = CHARACTERS.filter(({ star }) => star === 5);
/** The characters that the banners of the standard and the newcomers' pool show and name. */
export const STANDARD_FACES = [38, 23, 35, 18, 13] as const;
export const NEWCOMER_FACES = { ren5: 38, ren4: 12, ren3: 9 } as const;
export const FOUR_STARS = CHARACTERS.filter((one) => one.star === 4 && !isHero(one));
export const COMMON_PETS = PETS.filter((pet) => rarityOf(pet) === 1);
export const BOSS_PETS = PETS.filter((pet) => rarityOf(pet) === 2);

/** The cards of the lowest grade, as item and count. */
export const POOL_GOODS = [
  [210008, 2],
  [190002, 3],
  [100103, 5],
  [NAMELESS_OATH, 1],
] as const;
export const PET_POOL_GOODS = [
  [100103, 10],
  [196123, 3],
  [190002, 5],
] as const;

const MONTHS = 72;

/** One period a month, and a last one that keeps the sample game going. */
export const periods = (zhiding: readonly { id: number }[]) =>
  Array.from({ length: MONTHS + 1 }, (_, i) => ({
    id: i + 1,
    end: (i < MONTHS ? monthEnd(i) : FAR_FUTURE).slice(0, 10),
    zhiding: zhiding.map(({ id }) => id).join(';'),
  }));
