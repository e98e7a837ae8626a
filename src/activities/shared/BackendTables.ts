/*
 * Holds the tables of the server's activities and answers lookups in them by id, type, day or
 * place. `BgActivityData` extends this class, so its red-point checks call these lookups as their
 * own methods. Lookups that return lists or search them pass `isValid` to `list`, while those by
 * id and those that return a whole table read it as it is. A row can therefore be found by its id
 * and still be absent from the list.
 */
import { type Cell, toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { groupBy, isValid, list, NO_ROWS, type Table } from '@/config/archive/store';
import type { BoxChargeRow, BoxDrawCountRow, BoxPackRow, BoxTaskRow } from '@/config/tables/huodongRows';
import type { SignInRewardRow } from '@/config/tables/TemporaryActivityConfig';
import type { MilestoneRow } from '@/config/tables/WuGuangConfig';
import type * as Rows from './backendRows';

/**
 * Picks one of the two tables for returning players; `BgActivityData` passes its constants
 * `OF_THE_SERVER` (0) and `OWN_TASKS` (1).
 */
type ReturnKind = 0 | 1;

/** The design tables of what the server switches on: the back-end pages and the festival boxes. */
export class BackendTables {
  /**
   * Every table starts as the same `NO_ROWS`, so lookups work before there is data and find
   * nothing. Fill a table by assigning a new one; rows must not be written into the shared
   * constant.
   */
  kvl_act: Table<Rows.ActivityRow> = NO_ROWS;
  ht_ld14days: Table<SignInRewardRow & { type: number }> = NO_ROWS;
  ht_mrth_02: Table<Rows.DailyPackRow> = NO_ROWS;
  ht_mrlc20_02: Table<Rows.RechargeDaysRow> = NO_ROWS;
  ht_ydhd_libao: Table<BoxPackRow> = NO_ROWS;
  ht_ydhd_chongzhi: Table<BoxChargeRow> = NO_ROWS;
  ht_ydhd_rw: Table<BoxTaskRow> = NO_ROWS;
  ht_ydhd_choujiang1: Table<Rows.WishRow> = NO_ROWS;
  ht_ydhd_choujiang2: Table<Rows.WishStageRow> = NO_ROWS;
  ht_ydhd_choujiang3: Table<Rows.WishRuleRow> = NO_ROWS;
  ht_ydhd_shop: Table<Rows.FestivalGoodRow> = NO_ROWS;
  ht_ydht_rxcl: Table<Rows.PortraitRow> = NO_ROWS;
  hd_ht_choujiang01: Table<Rows.AnniversaryBoxRow> = NO_ROWS;
  hd_ht_choujiang03: Table<BoxDrawCountRow> = NO_ROWS;
  hd_ht_round: Table<Rows.RoundRow> = NO_ROWS;
  hd_ht_shop02: Table<Rows.FestivalGoodRow> = NO_ROWS;
  hd_ht_shop03: Table<Rows.RefreshRow> = NO_ROWS;
  ht_cjhd_tzhk01: Table<Rows.PiggyBankRow> = NO_ROWS;
  ht_cjhd_zl01_01: Table<Rows.FundRow> = NO_ROWS;
  ht_cjhd_zl01_02: Table<Rows.FundLevelRow> = NO_ROWS;
  /** Returning players: what all of them earn together, and the tasks of each. */
  ht_return_server: Table<Rows.ReturnRow> = NO_ROWS;
  ht_return_single: Table<Rows.ReturnRow> = NO_ROWS;

  get_kvl_act_ById(id: Cell): Rows.ActivityRow | undefined {
    return this.kvl_act[id];
  }

  /**
   * A type without rows gives an empty list, so callers can loop over the result without a check.
   */
  getLd01DataByType(type: Cell): readonly SignInRewardRow[] {
    return groupBy(list(this.ht_ld14days, isValid), 'type')[type] ?? [];
  }

  /**
   * The type plays no part: of several rows for one day the first in the list is returned. Both
   * sides go through `toInt`, so a day "3" taken from an object's keys matches a 3 in the table.
   */
  getLd01DataByDay(day: Cell): SignInRewardRow | undefined {
    return list(this.ht_ld14days, isValid).find((row) => toInt(row.day) === toInt(day));
  }

  get_ht_mrth_02(): Table<Rows.DailyPackRow> {
    return this.ht_mrth_02;
  }

  get_ht_mrth_02_ById(id: Cell): Rows.DailyPackRow | undefined {
    return this.ht_mrth_02[id];
  }

  get_ht_mrlc20_02(): Table<Rows.RechargeDaysRow> {
    return this.ht_mrlc20_02;
  }

  get_ht_mrlc20_02_ById(id: Cell): Rows.RechargeDaysRow | undefined {
    return this.ht_mrlc20_02[id];
  }

  get_ht_ydhd_libao_Arr(): readonly BoxPackRow[] {
    return list(this.ht_ydhd_libao, isValid);
  }

  get_ht_ydhd_libao_ById(id: Cell): BoxPackRow | undefined {
    return this.ht_ydhd_libao[id];
  }

  /** 1 the rewards for all recharges together, 2 those day by day. */
  getRedBoxPayArr(type: Cell): readonly BoxChargeRow[] | undefined {
    // Undefined, not an empty list, for a type without rows. `judgeRecharges` relies on this to
    // tell that there is nothing to judge, and then leaves the red point alone.
    return groupBy(list(this.ht_ydhd_chongzhi, isValid), 'type')[type];
  }

  /**
   * `type` picks the group and `type1` the row in it; the first match wins. A `type1` can occur
   * under both types, so neither is enough alone.
   */
  getRedBoxPayByType(type: Cell, type1: Cell): BoxChargeRow | undefined {
    return this.getRedBoxPayArr(type)?.find((row) => toInt(row.type1) === toInt(type1));
  }

  get_ht_ydhd_chongzhi_ById(id: Cell): BoxChargeRow | undefined {
    return this.ht_ydhd_chongzhi[id];
  }

  get_ht_ydhd_rw_ById(id: Cell): BoxTaskRow | undefined {
    return this.ht_ydhd_rw[id];
  }

  get_ht_ydhd_choujiang1(): Table<Rows.WishRow> {
    return this.ht_ydhd_choujiang1;
  }

  get_ht_ydhd_choujiang1_ById(id: Cell): Rows.WishRow | undefined {
    return this.ht_ydhd_choujiang1[id];
  }

  /**
   * Undefined for a type without rows, unlike the shop lookups below, which fall back to an empty
   * list.
   */
  getYdhd_choujiang1_ByType(type: Cell): readonly Rows.WishRow[] | undefined {
    return groupBy(list(this.ht_ydhd_choujiang1, isValid), 'type')[type];
  }

  get_ht_ydhd_choujiang2(): Table<Rows.WishStageRow> {
    return this.ht_ydhd_choujiang2;
  }

  /**
   * Judging the wish pool passes the keys of the server's `reward` here and compares `leichou` of
   * the row with the player's count.
   */
  get_ht_ydhd_choujiang2_ById(id: Cell): Rows.WishStageRow | undefined {
    return this.ht_ydhd_choujiang2[id];
  }

  get_ht_ydhd_choujiang3_ById(id: Cell): Rows.WishRuleRow | undefined {
    return this.ht_ydhd_choujiang3[id];
  }

  /**
   * Takes the goods of one `shop_type` from `ht_ydhd_shop`; `get_hd_ht_shop02_By_shop_type` does
   * the same for the other shop's table.
   */
  get_ht_ydhd_shop_By_shop_type(type: Cell): readonly Rows.FestivalGoodRow[] {
    return groupBy(list(this.ht_ydhd_shop, isValid), 'shop_type')[type] ?? [];
  }

  get_ht_ydht_rxcl_ById(id: Cell): Rows.PortraitRow | undefined {
    return this.ht_ydht_rxcl[id];
  }

  /** The boxes of the anniversary's draw board. */
  getRedBoxDigArr(): readonly Rows.AnniversaryBoxRow[] {
    return list(this.hd_ht_choujiang01, isValid);
  }

  getRedBoxDigGiftArr(): readonly BoxDrawCountRow[] {
    return list(this.hd_ht_choujiang03, isValid);
  }

  /**
   * `Judge_Anniversary_Req` passes an entry's place plus 1, so the keys have to run from 1 in the
   * order of the server's entries.
   */
  get_hd_ht_choujiang03_ById(id: Cell): BoxDrawCountRow | undefined {
    return this.hd_ht_choujiang03[id];
  }

  get_hd_ht_round(): Table<Rows.RoundRow> {
    return this.hd_ht_round;
  }

  get_hd_ht_shop02_By_shop_type(type: Cell): readonly Rows.FestivalGoodRow[] {
    return groupBy(list(this.hd_ht_shop02, isValid), 'shop_type')[type] ?? [];
  }

  get_hd_ht_shop03(): Table<Rows.RefreshRow> {
    return this.hd_ht_shop03;
  }

  get_hd_ht_shop03_ById(id: Cell): Rows.RefreshRow | undefined {
    return this.hd_ht_shop03[id];
  }

  /**
   * The table behind this is `ht_cjhd_tzhk01`; the two fund lookups below likewise read tables
   * that start with `ht_cjhd`.
   */
  get_ht_ydhd_tzhk01_ById(id: Cell): Rows.PiggyBankRow | undefined {
    return this.ht_cjhd_tzhk01[id];
  }

  get_ht_ydhd_zl01_01_ById(id: Cell): Rows.FundRow | undefined {
    return this.ht_cjhd_zl01_01[id];
  }

  get_ht_ydhd_zl01_02_Arr(): readonly Rows.FundLevelRow[] {
    return list(this.ht_cjhd_zl01_02, isValid);
  }

  /** 0 what all returning players earn together, 1 the tasks of each. */
  get_ht_return_data(kind: ReturnKind): Table<Rows.ReturnRow> {
    return kind === 0 ? this.ht_return_server : this.ht_return_single;
  }

  /** The row at that place of the list, from 0 on. */
  get_return_ById(position: number, kind: ReturnKind): Rows.ReturnRow | undefined {
    // Counts within the filtered list, so a row that `isValid` turns down moves all later rows one
    // place forward. With valid rows 11 and 12, position 1 is row 12.
    return list(this.get_ht_return_data(kind), isValid)[position];
  }

  /**
   * Goes by the table's key instead of the place, and skips the `isValid` filter.
   */
  get_return_ById_All(id: Cell, kind: ReturnKind): Rows.ReturnRow | undefined {
    return this.get_ht_return_data(kind)[id];
  }

  /** The milestones of the abyss, keyed from 1. */
  get_wuguangshenyuan_levelrewards(): Table<MilestoneRow> {
    // Read from `LocalConfig` at each call, as this table isn't one of the fields above.
    return LocalConfig.wuguangshenyuan_levelrewards;
  }

  get_wuguangshenyuan_levelrewards_ById(id: Cell): MilestoneRow | undefined {
    return LocalConfig.wuguangshenyuan_levelrewards[id];
  }
}
