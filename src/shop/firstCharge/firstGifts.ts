/*
 * Reads the first recharge record for the window: whether it was charged, and which daily gifts
 * are claimed or due. A missing record counts as neither. With scDay 2, days 1 and 2 are due
 * unless claimed, and day 3 is not.
 */
import type { FirstChargeInfo } from '@/core/player/playerInfo';

export const DAYS = [1, 2, 3] as const;

export const isCharged = (record: FirstChargeInfo | null | undefined): boolean => Number(record?.shouchong) === 1;

export const isClaimed = (record: FirstChargeInfo | null | undefined, day: number): boolean =>
  Number(record?.[`sclibao_${day}`]) === 1;

/** The gift of that day after the first recharge waits. */
export const isDue = (record: FirstChargeInfo | null | undefined, day: number): boolean =>
  isCharged(record) && day <= Number(record?.scDay) && !isClaimed(record, day);
