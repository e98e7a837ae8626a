import { GameIds } from '@/core/const/GameIds';
import { bookOf } from './cast';

/** An item, how many of it, and the chance that a small monster leaves it. */
type Find = readonly [entry: number, num: number, chance: number];

export const POTIONS = { life: 200002, energy: 200003, greatLife: 200039, greatEnergy: 200040 } as const;
export const CAPTURE_BALL = 190002;

/** By how many hundredths each noble level raises all finds. */
export const VIP_LUCK = 2;

/** All but guard stones, which come from the furnace. */
const SLOTS = 10;
export const TOP_GRADE = 6;
/** The better grade that monsters of each chapter drop: the next one needs it, and so do the fifth and seventh. */
const BETTER_GRADES = [2, 3, 3, 4, 5, 5];

/** A piece for each slot, of the chapter's grade or of a better one. */
export function gearOf(chapter: number, isBetter: boolean): number[] {
  const grade = isBetter ? (BETTER_GRADES[chapter - 1] ?? TOP_GRADE) : Math.min(TOP_GRADE - 1, Math.ceil(chapter / 2));
  return Array.from({ length: SLOTS }, (_, slot) => 320001 + 100 * (grade - 1) + slot);
}

/** Four of the 36 books of pets' skills for each chapter, up to the ninth: the twelve of a rank in three chapters. */
const booksOf = (chapter: number): number[] =>
  [0, 1, 2, 3].map((i) => {
    const no = 4 * Math.min(8, chapter - 1) + i;
    return bookOf(no % 12, Math.floor(no / 12));
  });

/** What small monsters of a chapter leave behind; bosses have the table `boss_drop` besides. */
export function findsOf(chapter: number): readonly Find[] {
  const gear = (isBetter: boolean, chance: number) =>
    gearOf(chapter, isBetter).map((entry): Find => [entry, 1, chance / SLOTS]);
  return [
    ...gear(false, 0.14),
    ...gear(true, 0.03),
    [100111 + Math.min(3, Math.floor(chapter / 3)), 1, 0.18],
    [100103, 2, 0.12],
    [GameIds.STRENGTH_STONE, 1 + Math.floor(chapter / 3), 0.2],
    [GameIds.JINENG_SUIPIAN, 1, 0.1],
    ...[0, 1, 2, 3, 4].map((kind): Find => [410001 + 100 * kind + Math.floor(chapter / 4), 1, 0.02]),
    [CAPTURE_BALL, 1, 0.05],
    [GameIds.STONE_SHENGJIE, 1, 0.02],
    // Pets evolve on them, each rarity on its own.
    [GameIds.PET_UP_PILL2, 1, 0.08],
    [GameIds.PET_UP_PILL4, 1, 0.05],
    [GameIds.PET_UP_PILL5, 1, 0.03],
    ...booksOf(chapter).map((book): Find => [book, 1, 0.01]),
    [POTIONS.life, 1, 0.08],
    [POTIONS.energy, 1, 0.05],
  ];
}
