import { type Cell, toParts } from '@/config/archive/cells';
import { list, NO_ROWS, type RowTest, subset, type Table } from '@/config/archive/store';
import type { AnyClass } from '@/core/util/AnyClass';
import { tsUtils } from '@/core/util/tsUtils';
import { giftItems, trackTotals } from '@/ui/pass/passRewards';

/** What a pass is: a table of one row. */
export interface PassRow {
  id: number;
  /** Start and end of a pass that has dates, and the moment until which it can be opened. */
  time1?: string;
  time2?: string;
  time3?: string;
  /** The length in days of a pass whose start comes from the server. */
  time?: Cell;
  /** The highest level. */
  level: Cell;
  /** The currency that buys experience, and what one point costs: "item;count". */
  level_buy: string;
  /** The golden track: its price, and the gift that comes at once. */
  payid: Cell;
  gift_id: Cell;
  /** Its privileges, joined by "|". */
  desc_tq: string;
  /** What the rewards are advertised with: kind|id|picture|character. */
  gift_show: string;
  /** The picture of the title. */
  slogan: string;
}

export interface PassLevelRow {
  id: number;
  level: Cell;
  /** The experience that leads to this level from the one below. */
  jingyan: Cell;
  /** The gifts of the free and of the golden track. */
  gift1: number;
  gift2: number;
  /** 1: a big prize. */
  dengjidajiang: Cell;
  /** Loops on the golden reward; 0 for none. */
  dj_tx: Cell;
}

export interface PassTaskRow {
  id: number;
  text: string;
  need: Cell;
  /** A gift. */
  reward: Cell;
  /** 1: only the golden track pays it. */
  gj_open: Cell;
  /** The module where it is done, and its parameter. */
  clickTarget: string;
  clickParam: Cell;
}

/** Tables hold caption rows, too. */
const isNumbered: RowTest = (_, key) => tsUtils.I.isNum(key);

/** A table may come in several files. */
const joined = <R extends object>(known: Table<R>, more: Table<R>): Table<R> =>
  Object.assign(Object.create(null), known, subset(more, isNumbered));

/** Adds the tables of a mode's pass to a class. */
export function withPassTables<B extends AnyClass>(Base: B) {
  return class extends Base {
    hd_zhanling_xls: Table<PassRow> = NO_ROWS;
    hd_zhanling_dengji_xls: Table<PassLevelRow> = NO_ROWS;
    hd_zhanling_renwu_xls: Table<PassTaskRow> = NO_ROWS;
    private atOnce: readonly string[] = [];
    private totals: readonly string[] = [];

    parse_hd_zhanling(table: Table<PassRow>): void {
      this.hd_zhanling_xls = joined(this.hd_zhanling_xls, table);
    }

    parse_hd_zhanling_dengji(table: Table<PassLevelRow>): void {
      this.hd_zhanling_dengji_xls = joined(this.hd_zhanling_dengji_xls, table);
    }

    parse_hd_zhanling_renwu(table: Table<PassTaskRow>): void {
      this.hd_zhanling_renwu_xls = joined(this.hd_zhanling_renwu_xls, table);
    }

    /** The pass has the number 1. */
    get_hd_zhanling_data(id: Cell): PassRow | null {
      return this.hd_zhanling_xls[id] ?? null;
    }

    /** What one point of experience costs: "item;count". */
    GetPurchaseExp(): string {
      return String(this.settingOf('level_buy'));
    }

    GetMaxLevel(): number {
      return Number(this.settingOf('level')) || 0;
    }

    get_hd_dengji_dic(): Table<PassLevelRow> {
      return this.hd_zhanling_dengji_xls;
    }

    get_hd_dengji_arr(): readonly PassLevelRow[] {
      return list(this.hd_zhanling_dengji_xls);
    }

    get_task_by_id(id: Cell): PassTaskRow | null {
      return this.hd_zhanling_renwu_xls[id] ?? null;
    }

    /** What comes at once with the golden track, as "item;count". */
    get_award_buy_data(): readonly string[] {
      if (!this.atOnce.length) this.atOnce = [...giftItems(this.get_hd_zhanling_data(1)?.gift_id)];
      return this.atOnce;
    }

    /** What the golden track gives over all levels, the best items first. */
    get_award_all_data(): readonly string[] {
      if (!this.totals.length) this.totals = trackTotals(this.get_hd_dengji_arr().map(({ gift2 }) => gift2));
      return this.totals;
    }

    /** The privileges of the golden track. */
    get_tequan_des_txt(): string[] {
      return toParts(this.get_hd_zhanling_data(1)?.desc_tq, '|');
    }

    private settingOf(column: 'level' | 'level_buy'): Cell {
      const cell = this.get_hd_zhanling_data(1)?.[column];
      if (!cell) console.warn('hd_zhanling表中没有对应数据!');
      return cell ?? '';
    }
  };
}

export class PassTables extends withPassTables(Object) {}
