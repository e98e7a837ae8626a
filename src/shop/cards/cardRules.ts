import type { MonthCardInfo } from '@/core/player/playerInfo';

/** In its last three days the ordinary card can be bought again. */
const RENEWAL_SECONDS = 259_200;

export interface CardState {
  isHeld: boolean;
  isTaken: boolean;
  /** Seconds; undefined for a card that never ends. */
  left?: number;
  isEnding: boolean;
}

export const NOT_HELD: CardState = { isHeld: false, isTaken: false, isEnding: false };

export function ordinaryState({ putong, putong_get }: MonthCardInfo, now: number): CardState {
  const left = Number(putong) - now;
  return left > 0
    ? { isHeld: true, isTaken: Number(putong_get) === 1, left, isEnding: left <= RENEWAL_SECONDS }
    : NOT_HELD;
}

export const superState = ({ chaoji, chaoji_get }: MonthCardInfo): CardState =>
  Number(chaoji) === 1 ? { isHeld: true, isTaken: Number(chaoji_get) === 1, isEnding: false } : NOT_HELD;
