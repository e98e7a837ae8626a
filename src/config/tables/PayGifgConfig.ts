/*
 * Stores the sales tables untouched and works out its answers when asked: single rows by id,
 * filtered lists, rows grouped by type. The time window of a series isn't in its own row; its
 * `payid` leads to a pack, whose conditions hold the two times. Packs can also be taken as
 * reusable records, which the borrower must hand back and then no longer use, because the next
 * borrower may get the same object.
 */
import { GameService } from '@/core/services/GameService';
import { type Cell, toNumber, toParts, toTime } from '../archive/cells';
import { groupBy, isValid, list, NO_ROWS, type Table } from '../archive/store';
import type * as Rows from './payRows';
import { S_GiftBagLaunch } from './S_GiftBagLaunch';

/** Condition of a pack that holds between two times. */
const PERIOD = '6';
/**
 * Most records kept for reuse; one returned when 50 are waiting is reset but not kept.
 */
const SPARE = 50;

/** What is sold for money: products, packs, plans and the recharge wheel. */
export class PayGifgConfig {
  private products: Table<Rows.PayRow> = NO_ROWS;
  private packs: Table<Rows.PackRow> = NO_ROWS;
  private series: Table<Rows.SeriesRow> = NO_ROWS;
  private dailyRecharges: Table<Rows.DailyRechargeRow> = NO_ROWS;
  private planRewards: Table<Rows.PlanRewardRow> = NO_ROWS;
  private wheels: Table<Rows.WheelRow> = NO_ROWS;
  private wheelPoints: Table<Rows.WheelPointsRow> = NO_ROWS;
  private readonly spare: S_GiftBagLaunch[] = [];

  parsePay(table: Table<Rows.PayRow>): void {
    this.products = table;
  }

  parseLibaoTouFang(table: Table<Rows.PackRow>): void {
    this.packs = table;
  }

  parseLianGouLibao(table: Table<Rows.SeriesRow>): void {
    this.series = table;
  }

  parseDailyReward(table: Table<Rows.DailyRechargeRow>): void {
    this.dailyRecharges = table;
  }

  parseVipReward(table: Table<Rows.PlanRewardRow>): void {
    this.planRewards = table;
  }

  parseWheel(table: Table<Rows.WheelRow>): void {
    this.wheels = table;
  }

  parseZhuanPanJifen(table: Table<Rows.WheelPointsRow>): void {
    this.wheelPoints = table;
  }

  getPayid(id: Cell): Rows.PayRow | undefined {
    return this.products[id];
  }

  /** The products of a range of ids, both ends included. */
  getProdsByIds(from: number, to: number): Rows.PayRow[] {
    return list(this.products, isValid).filter(({ id }) => toNumber(id) >= from && toNumber(id) <= to);
  }

  getLbtfById(id: Cell): Rows.PackRow | undefined {
    return this.packs[id];
  }

  /** A pack as a record of its own, which goes back with `recycle_S_GiftBagLaunch`. */
  getGiftBagLaunch(id: Cell): S_GiftBagLaunch | null {
    // An unknown id returns null before a spare record is taken, so none is lost from the pool.
    const row = this.packs[id];
    return row ? (this.spare.pop() ?? new S_GiftBagLaunch()).parseData(row) : null;
  }

  recycle_S_GiftBagLaunch(record: S_GiftBagLaunch): void {
    // Without this check, a record returned twice would lie in the pool twice, and two later
    // borrowers would share and overwrite one object.
    if (this.spare.includes(record)) return;
    record.recycle();
    if (this.spare.length < SPARE) this.spare.push(record);
  }

  /** The series on offer now, or else the next one. */
  getLianGouLibaoData(): Rows.SeriesRow | undefined {
    const now = GameService.getServerTime();
    // The first series in table order that isn't over wins, and its start isn't looked at. With
    // ends 100, 200 and 0 and a time of 150, the second is chosen; at 200 it is over, since the
    // end is exclusive, and the third follows, because 0 means no end.
    return list(this.series, isValid).find(({ payid }) => {
      const end = this.getLianGouLibaoEndTime(payid);
      return !end || now < end;
    });
  }

  /** 0 without a time window. */
  getLianGouLibaoStartTime(payid: Cell): number {
    return this.periodOf(payid, 0);
  }

  getLianGouLibaoEndTime(payid: Cell): number {
    return this.periodOf(payid, 1);
  }

  get dailyReward(): readonly Rows.DailyRechargeRow[] {
    return list(this.dailyRecharges, isValid);
  }

  getVipRewardByType(type: Cell): readonly Rows.PlanRewardRow[] | undefined {
    return groupBy(list(this.planRewards, isValid), 'type')[type];
  }

  /** The slots of a wheel in their order. */
  getWheelByType(type: Cell): readonly Rows.WheelRow[] {
    // An unknown type gives an empty list here, while `getVipRewardByType` gives undefined.
    return groupBy(list(this.wheels, isValid), 'type')[type] ?? [];
  }

  getZhuanPanJifenData(): readonly Rows.WheelPointsRow[] {
    return list(this.wheelPoints, isValid);
  }

  /**
   * `end` is the index into the pair of times: 0 picks the start, 1 the end.
   */
  private periodOf(payid: Cell, end: 0 | 1): number {
    const pack = this.packs[payid];
    if (!pack) {
      console.error('= > [PayGifgConfig] 连购礼包表格liangoulibao.xls里 payid异常', payid);
      return 0;
    }
    // Conditions are separated by "|". From "1;5|6;A-B" the first is passed over for its kind, and
    // the second yields A for index 0 or B for index 1. The first period with two times decides; a
    // time that can't be read counts as 0, the same as having no window.
    for (const condition of toParts(pack.open2, '|')) {
      const [kind, value] = toParts(condition);
      const times = toParts(value, '-');
      if (kind === PERIOD && times.length > 1) return toTime(times[end]) || 0;
    }
    return 0;
  }
}
