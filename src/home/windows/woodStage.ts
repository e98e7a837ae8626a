import type { L_jiayuanxt_guaji_01 } from '../houseRows';

export const NO_STAGE = -1;
export const FULL_STAGE = 2;

/**
 * How high the wood lies after so many seconds: a stage from 0 to 2, or -1 while there is too little to see. The bounds of
 * the table are hundredths of a percent of the longest idle time; the share is cut to whole percents.
 */
export function woodStage(row: L_jiayuanxt_guaji_01 | undefined, seconds: number): number {
  if (!row) return NO_STAGE;
  const percent = Math.floor((seconds / (60 * Number(row.time))) * 100);
  const [first, second] = [row.getXianShi0(), row.getXianShi1()];
  if (!(percent > Number(first[0]) / 100)) return NO_STAGE;
  if (percent <= Number(first[1]) / 100) return 0;
  return percent <= Number(second[1]) / 100 ? 1 : FULL_STAGE;
}
