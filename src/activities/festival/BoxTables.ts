/*
 * Holds the design tables of a festival and answers lookups in them. Each `parse` method replaces
 * a whole table, and the getters read whatever was parsed last. Apart from the sign-in's table,
 * rows are filtered by their key on the way in; the array getters filter again on the way out.
 * Lookups by id go through `found`, which reports a missing row but doesn't throw. ChunJieBoxData
 * builds on this class and judges its red points from these rows.
 */
import type {
  FestivalGoodRow,
  FundLevelRow,
  FundRow,
  PiggyBankRow,
  PortraitRow,
} from '@/activities/shared/backendRows';
import { type Cell, toInt, toNumber } from '@/config/archive/cells';
import { groupBy, isValid, list, NO_ROWS, type RowTest, subset, type Table } from '@/config/archive/store';
import type { BoxChargeRow, BoxDrawCountRow, BoxDrawRow, BoxPackRow } from '@/config/tables/huodongRows';
import type { GenericPassTaskRow, SignInRewardRow } from '@/config/tables/TemporaryActivityConfig';
import { WebParamInfo } from '@/core/launch/WebParamInfo';

/**
 * Looks at the key alone: a row under "12" stays, one under "name" gives NaN and is dropped.
 */
export const isNumbered: RowTest = (_, key) => Number.isFinite(Number(key));
/**
 * Unlike `isNumbered`, this tests the first argument and leaves the key aside.
 */
const hasNumber: RowTest = (id) => Number.isFinite(toNumber(id));

/** The row; one that is missing is told while debugging. */
export function found<R>(table: Table<R>, id: Cell, name: string): R | undefined {
  const row = table[id];
  // The message is only for debugging. In every case the caller gets undefined for a missing row
  // and has to deal with it.
  if (!row && WebParamInfo.APP_VERTYPE >= 2) console.error(`= > [${name}] 没有这一行 : `, id);
  return row;
}

/** The design tables of the spring festival, which other festival boxes read too. */
export class BoxTables {
  /**
   * All tables start with no rows, so a getter that is called before its `parse` method gives an
   * empty table and not undefined.
   */
  private ht_cjhd_diaoluo01: Table<PortraitRow> = NO_ROWS;
  private ht_cjhd_diaoluo02: Table<FestivalGoodRow> = NO_ROWS;
  private ht_cjhd_lclc01: Table<BoxChargeRow> = NO_ROWS;
  private ht_cjhd_choujiang01: Table<BoxDrawRow> = NO_ROWS;
  private ht_cjhd_choujiang03: Table<BoxDrawCountRow> = NO_ROWS;
  private ht_cjhd_libao01: Table<BoxPackRow> = NO_ROWS;
  private ht_cjhd_tzhk01: Table<PiggyBankRow> = NO_ROWS;
  private ht_cjhd_zl01_01: Table<FundRow> = NO_ROWS;
  private ht_cjhd_zl01_02: Table<FundLevelRow> = NO_ROWS;
  private ht_cjhd_zl01_03: Table<GenericPassTaskRow> = NO_ROWS;
  private qd14Data: Table<SignInRewardRow> = NO_ROWS;

  /** The portrait of the festival, and the currencies of its shop. */
  parse_ht_cjhd_diaoluo01(rows: Table<PortraitRow>): void {
    this.ht_cjhd_diaoluo01 = subset(rows, isNumbered);
  }

  get_ht_cjhd_diaoluo01(): Table<PortraitRow> {
    return this.ht_cjhd_diaoluo01;
  }

  get_ht_cjhd_diaoluo01_ById(id: Cell): PortraitRow | undefined {
    return found(this.ht_cjhd_diaoluo01, id, 'ht_cjhd_diaoluo01');
  }

  /** What the shop exchanges. */
  parse_ht_cjhd_diaoluo02(rows: Table<FestivalGoodRow>): void {
    this.ht_cjhd_diaoluo02 = subset(rows, isNumbered);
  }

  get_ht_cjhd_diaoluo02(): Table<FestivalGoodRow> {
    return this.ht_cjhd_diaoluo02;
  }

  get_ht_cjhd_diaoluo02_ById(id: Cell): FestivalGoodRow | undefined {
    return found(this.ht_cjhd_diaoluo02, id, 'ht_cjhd_diaoluo02');
  }

  get_ht_cjhd_diaoluo02_By_shop_type(type: Cell): FestivalGoodRow[] {
    // Both sides pass through `toInt`, so a type written as text can match a number. A type
    // without goods gives an empty array.
    return list(this.ht_cjhd_diaoluo02).filter((row) => toInt(row.shop_type) === toInt(type));
  }

  /** Rewards for recharging: type 1 for all together, 2 day by day. */
  parse_ht_cjhd_lclc01(rows: Table<BoxChargeRow>): void {
    this.ht_cjhd_lclc01 = subset(rows, isNumbered);
  }

  get_ht_cjhd_lclc01(): Table<BoxChargeRow> {
    return this.ht_cjhd_lclc01;
  }

  get_ht_cjhd_lclc01_ById(id: Cell): BoxChargeRow | undefined {
    return found(this.ht_cjhd_lclc01, id, 'ht_cjhd_lclc01');
  }

  getRedBoxPayArr(type: Cell): readonly BoxChargeRow[] | undefined {
    // Grouped anew on each call. A type without rows gives undefined, not an empty array;
    // `judgeRecharges` in ChunJieBoxData then warns and leaves the red point as it was.
    return groupBy(list(this.ht_cjhd_lclc01, isValid), 'type')[type];
  }

  getRedBoxPayByType(type: Cell, type1: Cell): BoxChargeRow | undefined {
    // The first row that matches both types wins. Undefined covers an unknown type as well as an
    // unknown `type1`.
    return this.getRedBoxPayArr(type)?.find((row) => toInt(row.type1) === toInt(type1));
  }

  /** The boxes of the draw board. */
  parse_ht_cjhd_choujiang01(rows: Table<BoxDrawRow>): void {
    this.ht_cjhd_choujiang01 = subset(rows, isNumbered);
  }

  get_ht_cjhd_choujiang01(): Table<BoxDrawRow> {
    return this.ht_cjhd_choujiang01;
  }

  getRedBoxDigArr(): readonly BoxDrawRow[] {
    return list(this.ht_cjhd_choujiang01, isValid);
  }

  /** Rewards for a number of draws. */
  parse_ht_cjhd_choujiang03(rows: Table<BoxDrawCountRow>): void {
    this.ht_cjhd_choujiang03 = subset(rows, isNumbered);
  }

  get_ht_cjhd_choujiang03(): Table<BoxDrawCountRow> {
    return this.ht_cjhd_choujiang03;
  }

  getRedBoxDigGiftArr(): readonly BoxDrawCountRow[] {
    // Order matters here: `Jude_Dig_Red` cuts the rows at the first `number` above the player's
    // count and uses a row's place to find its state. With rows for 10, 20 and 50 draws and a
    // count of 25, it keeps the first two.
    return list(this.ht_cjhd_choujiang03, isValid);
  }

  parse_ht_cjhd_libao01(rows: Table<BoxPackRow>): void {
    this.ht_cjhd_libao01 = subset(rows, isNumbered);
  }

  get_ht_cjhd_libao01(): Table<BoxPackRow> {
    return this.ht_cjhd_libao01;
  }

  get_ht_cjhd_libao01_ById(id: Cell): BoxPackRow | undefined {
    return found(this.ht_cjhd_libao01, id, 'ht_cjhd_libao01');
  }

  getRedBoxGiftArr(): readonly BoxPackRow[] {
    return list(this.ht_cjhd_libao01, isValid);
  }

  parse_ht_cjhd_tzhk01(rows: Table<PiggyBankRow>): void {
    this.ht_cjhd_tzhk01 = subset(rows, isNumbered);
  }

  get_ht_cjhd_tzhk01(): Table<PiggyBankRow> {
    return this.ht_cjhd_tzhk01;
  }

  get_ht_cjhd_tzhk01_ById(id: Cell): PiggyBankRow | undefined {
    return found(this.ht_cjhd_tzhk01, id, 'ht_cjhd_tzhk01');
  }

  /** The fund: its tracks, its levels and its tasks. */
  parse_hd_tyzl(rows: Table<FundRow>): void {
    // The names differ: the `hd_tyzl` methods fill and read `ht_cjhd_zl01_01`, and a missing row
    // is reported under that second name.
    this.ht_cjhd_zl01_01 = subset(rows, isNumbered);
  }

  get_hd_tyzl_Data(): Table<FundRow> {
    return this.ht_cjhd_zl01_01;
  }

  get_hd_tyzl_ById(id: Cell): FundRow | undefined {
    return found(this.ht_cjhd_zl01_01, id, 'ht_cjhd_zl01_01');
  }

  parse_ht_cjhd_zl01_02(rows: Table<FundLevelRow>): void {
    this.ht_cjhd_zl01_02 = subset(rows, isNumbered);
  }

  get_ht_cjhd_zl01_02_Data(): Table<FundLevelRow> {
    return this.ht_cjhd_zl01_02;
  }

  get_ht_cjhd_zl01_02_ById(id: Cell): FundLevelRow | undefined {
    return found(this.ht_cjhd_zl01_02, id, 'ht_cjhd_zl01_02');
  }

  get_ht_cjhd_zl01_02_Arr(): FundLevelRow[] {
    // A fresh array on each call, so a caller may sort or cut it without touching what `list`
    // returned.
    return [...list(this.ht_cjhd_zl01_02, hasNumber)];
  }

  parse_ht_cjhd_zl01_03(rows: Table<GenericPassTaskRow>): void {
    this.ht_cjhd_zl01_03 = subset(rows, isNumbered);
  }

  get_ht_cjhd_zl01_03_Data(): Table<GenericPassTaskRow> {
    return this.ht_cjhd_zl01_03;
  }

  get_ht_cjhd_zl01_03_ById(id: Cell): GenericPassTaskRow | undefined {
    return found(this.ht_cjhd_zl01_03, id, 'ht_cjhd_zl01_03');
  }

  get_ht_cjhd_zl01_03_Arr(): GenericPassTaskRow[] {
    // Copied for the same reason as the levels.
    return [...list(this.ht_cjhd_zl01_03, hasNumber)];
  }

  /** The days of the sign-in. */
  parseQd14(rows: Table<SignInRewardRow>): void {
    // Kept as it comes, with no filter on the keys. `getLd01Data` therefore hands out all rows,
    // while `ld01DataArr` leaves out those that fail `isValid`.
    this.qd14Data = rows;
  }

  getLd01Data(): Table<SignInRewardRow> {
    return this.qd14Data;
  }

  get ld01DataArr(): readonly SignInRewardRow[] {
    return list(this.qd14Data, isValid);
  }
}
