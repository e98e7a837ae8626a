import type { Cell } from '../archive/cells';
import { groupBy, isValid, list, NO_ROWS, type Table } from '../archive/store';

/** A reward of a growth plan: type 1 the growth plan, 2 the high-grade one. */
export interface PlanRewardRow {
  id: number;
  type: number;
  need_level: number;
  need_zhuanlevel: number;
}

/** Payment items and paid packs. */
export class PayGifgConfig {
  private planRewards: Table<PlanRewardRow> = NO_ROWS;

  parseVipReward(table: Table<PlanRewardRow>): void {
    this.planRewards = table;
  }

  getVipRewardByType(type: Cell): readonly PlanRewardRow[] | undefined {
    return groupBy(list(this.planRewards, isValid), 'type')[type];
  }
}
