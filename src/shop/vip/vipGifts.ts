/*
 * Reads the player's level and gift states from the current record on each call.
 */
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';

const record = () => GameService.myDetail.mVipInfo;

export const LEVELS: readonly number[] = Array.from({ length: GConst.MAX_VIP }, (_, i) => i + 1);

export const ownLevel = (): number => Number(record()?.viplevel ?? 0);

/**
 * Without a record or an entry this compares NaN with 0 and gives false.
 */
export const isUnclaimed = (level: number): boolean => Number(record()?.list?.[level - 1]) === 0;

export const isDue = (level: number): boolean => ownLevel() >= level && isUnclaimed(level);
