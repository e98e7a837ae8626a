/*
 * Decides whether an exchange is listed at the moment. Its display condition is a pair of kind and
 * value, looked up in a table of tests, and its two time bounds must also admit the current server
 * time.
 */
import { type Cell, toParts, toTime } from '@/config/archive/cells';
import type { ExchangeRow } from '@/config/tables/forgeRows';
import { GameService } from '@/core/services/GameService';

/** Values of a progress condition above this one are floors of the abyss. */
const LAST_DUNGEON_VALUE = 50;

function hasProgress(value: number): boolean {
  // A value of 53 asks for floor 3 of the abyss.
  if (value > LAST_DUNGEON_VALUE) {
    return Number(GameService.myDetail.myDetail.shenyuan_highest) >= value - LAST_DUNGEON_VALUE;
  }
  const record = GameService.copy.dungeonsInfo;
  // While no dungeon record is there, the condition counts as met.
  if (!record) return true;
  const { dxc_highest_zhoumu: cycle, dxc_highest_guanqia: stage, dxc_highest_zhangjie: chapter } = record;
  // Cycle 1, stage 2 and chapter 3 make 123, so a value of 23 is reached and 24 is not.
  return 100 + value <= 100 * Number(cycle) + 10 * Number(stage) + Number(chapter);
}

function lacksSuperCard(): boolean {
  // Without card data the answer is false, so the exchange stays hidden until the data is there.
  const cards = GameService.myDetail.yueKaInfo;
  return Boolean(cards) && !(Number(cards?.chaoji) > 0);
}

/** By the kind of a display condition. */
const CONDITIONS: Readonly<Record<number, (value: number) => boolean>> = {
  // Value 0 shows the exchange to everybody, value 2 only to players without the card; other
  // values hide it.
  1: (value) => value === 0 || (value === 2 && lacksSuperCard()),
  2: (level) => Number(GameService.myDetail.myDetail.level) >= level,
  3: hasProgress,
};

/** Milliseconds; NaN for no bound. */
const boundOf = (time: Cell): number => (time && time !== '0' && toTime(time) > 0 ? toTime(time) : Number.NaN);

export function isExchangeShown({ xianshi, time1, time2 }: Pick<ExchangeRow, 'xianshi' | 'time1' | 'time2'>): boolean {
  const [kind = 0, value = 0] = toParts(xianshi).map(Number);
  const now = GameService.getServerTime();
  // Comparisons with NaN are false, so negating them leaves a missing bound open. Both bounds are
  // inclusive, and an unknown kind hides the exchange.
  return (CONDITIONS[kind]?.(value) ?? false) && !(now < boundOf(time1)) && !(now > boundOf(time2));
}
