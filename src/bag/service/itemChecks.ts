/*
 * Turns a change of one goods id into the red point checks that depend on it. Two tables pair id
 * ranges with checks, and the caller says whether the item was gained, which decides if the second
 * table counts too. The ticket and dust checks compare amounts themselves and set their red point
 * directly.
 */
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import type { BagChecks } from './BagChecks';
import { LEVEL_PILLS } from './growthChecks';
import { setRedPoint } from './itemRows';

// The red points that depend on how much of an item the bag holds.

interface ItemCheck {
  /** Goods ids, both included. */
  from: number;
  /**
   * Left out for a single id; the loop then takes `from` as the upper end.
   */
  to?: number;
  run(bag: BagChecks): void;
}

const TICKETS_FOR_A_STYLE = 10;
const SHAPING_DUSTS = [196308, 196309, 196310];
const DUST_FOR_AN_EXCHANGE = 250;

/**
 * Runs on gains and losses alike. The pills are listed twice because two separate checks depend on
 * them.
 */
const ON_CHANGE: readonly ItemCheck[] = [
  { from: GConst.STRENGTH_STONE, run: (bag) => bag.isStrengthNextUp() },
  { from: GConst.CUILIAN_STONE, run: (bag) => bag.isDuanzaoNextUp() },
  { from: GConst.JINENG_SUIPIAN, run: (bag) => bag.isJinengLianqiNextUp() },
  { from: GConst.DIANFENG_CHIP, run: (bag) => bag.isDianfengNextUp() },
  { from: 220001, to: 239999, run: (bag) => bag.isChuanshiUp() },
  { ...LEVEL_PILLS, run: (bag) => bag.isPlayerLevelUp() },
  { ...LEVEL_PILLS, run: (bag) => bag.isPillLevelUp() },
];

/**
 * Skipped when nothing was gained.
 */
const ON_GAIN: readonly ItemCheck[] = [
  { from: GConst.PET_UP_PILL1, to: GConst.PET_UP_PILL6, run: (bag) => bag.isPetLevelUp() },
  { from: 800001, to: 800008, run: () => GameService.myDetail.calcRefinePoint() },
  { from: GConst.NEIGONG_PILL, run: () => GameService.myDetail.calcNeigong() },
  { from: GConst.JIGNMAI_PILL, run: () => GameService.myDetail.calcJingmai() },
  { from: GConst.RING_CHIP_ID, run: () => GameService.myDetail.calcLongxi() },
  { from: GConst.ZUZHOU_CHIP_ID, run: () => GameService.myDetail.calcZZ() },
  { from: GConst.STYLE_EXCHAGE_QUAN, run: (bag) => checkStyleTickets(bag, GConst.STYLE_EXCHAGE_QUAN) },
];

const ON_CHANGE_AND_GAIN = [...ON_CHANGE, ...ON_GAIN];

export function runItemChecks(bag: BagChecks, entry: number, gained: boolean): void {
  // There is no early exit: 196205 lies in both pill ranges, so both checks run, in table order.
  for (const { from, to = from, run } of gained ? ON_CHANGE_AND_GAIN : ON_CHANGE) {
    if (entry >= from && entry <= to) run(bag);
  }
}

export function checkStyleTickets(bag: BagChecks, entry: number): void {
  if (entry !== GConst.STYLE_EXCHAGE_QUAN) return;
  setRedPoint(DefConst.RP_SUZAO, bag.getItemcountByBaseid(entry) >= TICKETS_FOR_A_STYLE);
}

export function checkShapingDust(bag: BagChecks, entry: number): void {
  if (!SHAPING_DUSTS.includes(entry)) return;
  // One kind must reach 250 alone; 200 of one and 100 of another don't add up.
  const isEnough = SHAPING_DUSTS.some((dust) => bag.getItemcountByBaseid(dust) >= DUST_FOR_AN_EXCHANGE);
  setRedPoint(DefConst.RP_SSDH, isEnough);
}
