import type { BoxDrawCountRow, BoxDrawRow } from '@/config/tables/huodongRows';
import { gift } from './gifts';

/** What the draw boards of the festivals have in common: ten boxes, and rewards for a number of draws. */

type Box = readonly [items: string, gailv: number, time?: number, num2?: number];

/** Items, odds in ten-thousandths, how often it can be won (0 for any number), and the draws that guarantee it. */
export const boxRows = (name: string, boxes: readonly Box[]): BoxDrawRow[] =>
  boxes.map(([items, gailv, time = 0, num2 = 0], i) => ({
    ...{ id: i + 1, xianshi: i + 1, time, num2, gailv },
    gifts: gift(items, name),
  }));

export const countRows = (
  name: string,
  rewards: readonly (readonly [number: number, items: string])[],
): BoxDrawCountRow[] => rewards.map(([number, items], i) => ({ id: i + 1, number, gifts: gift(items, name) }));
