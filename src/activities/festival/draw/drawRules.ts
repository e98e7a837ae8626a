import { type Cell, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';

/** The first item of a gift, as item tips want it. */
export function firstOf(gift: Cell): { entry: number; num: number } {
  const [entry = 0, num = 0] = toParts(LocalConfig.mGift.getGift(gift)?.items[0]).map(Number);
  return { entry, num };
}

/** How many of the rewards, in rising order, that many draws have reached. */
export function stepsReached(rewards: readonly { number: number }[], count: number): number {
  const tooFar = rewards.findIndex(({ number }) => Number(number) > count);
  return tooFar < 0 ? rewards.length : tooFar;
}

/** The chance of a row in ten-thousandths as a percentage. */
export const percentOf = (gailv: number): string => `${((gailv / 10_000) * 100).toFixed(2)}%`;
