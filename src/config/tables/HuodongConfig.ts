/*
 * Stores the tables of the gacha pools, the idle chest and the activity box, and answers lookups
 * on them. Most parse methods keep the table as it comes and most getters index it by row key; the
 * pet pool is the exception, rebuilt under the pet's id during parsing. Lists leave out rows by
 * one of two tests that differ only in how they treat a blank id. The idle chest needs a real
 * search, because one row covers a range of progress.
 */
import { type Cell, toInt, toNumber, toParts } from '../archive/cells';
import { groupBy, isValid, list, NO_ROWS, type RowTest, type Table } from '../archive/store';
import type * as Rows from './huodongRows';

/** Leaves out captions and the row 0; a row without an id counts. */
const isNumeric: RowTest = (id) => id === '' || !!toNumber(id);
/** The same, but a row without an id doesn't count. */
const hasNumber: RowTest = (id) => !!toNumber(id);

/** In the gift table, rows above this progress count weeks. */
const LAST_CHAPTER = 50;
/**
 * Steps of progress that share one row above LAST_CHAPTER.
 */
const WEEK = 7;

/** Gacha pools, the idle chest, and the classic activity box. */
export class HuodongConfig {
  private featured: Table<Rows.FeaturedPoolRow> = NO_ROWS;
  private claims: Table<Rows.SpecialClaimRow> = NO_ROWS;
  /**
   * Keyed by pet, not by row id.
   */
  private petPool: Record<string, Rows.PetPoolRow> = Object.create(null);
  private petPeriods: Table<Rows.ChoicePeriodRow> = NO_ROWS;
  private chosenRoles: Table<Rows.ChosenRoleRow> = NO_ROWS;
  private secondPeriods: Table<Rows.ChoicePeriodRow> = NO_ROWS;
  private periods: Table<Rows.ChoicePeriodRow> = NO_ROWS;
  private idleRules: Table<Rows.IdleRuleRow> = NO_ROWS;
  private idleGifts: Table<Rows.IdleGiftRow> = NO_ROWS;
  private boxTasks: Table<Rows.BoxTaskRow> = NO_ROWS;
  private boxPacks: Table<Rows.BoxPackRow> = NO_ROWS;
  private boxCharges: Table<Rows.BoxChargeRow> = NO_ROWS;
  private boxDraws: Table<Rows.BoxDrawRow> = NO_ROWS;
  private boxDrawCounts: Table<Rows.BoxDrawCountRow> = NO_ROWS;

  parseChouKaUp(table: Table<Rows.FeaturedPoolRow>): void {
    this.featured = table;
  }

  parseChouKaSp(table: Table<Rows.SpecialClaimRow>): void {
    this.claims = table;
  }

  parseChoukaCW(table: Table<Rows.PetPoolRow>): void {
    // Starts afresh, so pets of an earlier table don't linger.
    this.petPool = Object.create(null);
    for (const row of list(table, isValid)) {
      // The pet column wins; if it is blank, the first part of goods is taken, so "501;1" files
      // the row under 501. Rows with neither are skipped, and of two rows for one pet the later
      // one stays.
      const pet = row.chongwuid || toParts(row.goods)[0];
      if (pet) this.petPool[pet] = row;
    }
  }

  parseChoukaZD(table: Table<Rows.ChoicePeriodRow>): void {
    this.petPeriods = table;
  }

  parse_xls_chouka_upzo(table: Table<Rows.ChosenRoleRow>): void {
    this.chosenRoles = table;
  }

  parse_xls_chouka_sqzx(table: Table<Rows.ChoicePeriodRow>): void {
    this.secondPeriods = table;
  }

  parse_xls_chouka_optional(table: Table<Rows.ChoicePeriodRow>): void {
    this.periods = table;
  }

  parseOnHookRule(table: Table<Rows.IdleRuleRow>): void {
    this.idleRules = table;
  }

  parseOnHookGift(table: Table<Rows.IdleGiftRow>): void {
    this.idleGifts = table;
  }

  parseRedBoxTask(table: Table<Rows.BoxTaskRow>): void {
    this.boxTasks = table;
  }

  parseRedBoxGift(table: Table<Rows.BoxPackRow>): void {
    this.boxPacks = table;
  }

  parseRedBoxPay(table: Table<Rows.BoxChargeRow>): void {
    this.boxCharges = table;
  }

  parseRedBoxDig(table: Table<Rows.BoxDrawRow>): void {
    this.boxDraws = table;
  }

  parseRedBoxDigGift(table: Table<Rows.BoxDrawCountRow>): void {
    this.boxDrawCounts = table;
  }

  getMyscUp(id: Cell): Rows.FeaturedPoolRow | undefined {
    return this.featured[id];
  }

  /** The pool that the server has opened, if it is of that kind. */
  getXD_by_up_and_type(id: Cell | null | undefined, type: number): Rows.FeaturedPoolRow | undefined {
    // No usable id means that no pool is open, which is a normal state and so is logged without an
    // error.
    if (!id || !toNumber(id)) {
      console.log('未开放sp卡池');
      return undefined;
    }
    const row = this.featured[id];
    // A missing row and a row of another kind aren't told apart: either way the caller gets
    // undefined.
    if (toInt(row?.type) === type) return row;
    console.error('检查chouka_up表，后端2326数据中的sp卡池id与表格对不上');
    return undefined;
  }

  getChouKaSp(): Rows.SpecialClaimRow | undefined {
    // Only the row with key 1 is used.
    return this.claims[1];
  }

  getPetCW(pet: Cell): Rows.PetPoolRow | undefined {
    return this.petPool[pet];
  }

  getPetZD(id: Cell): Rows.ChoicePeriodRow | undefined {
    return this.petPeriods[id];
  }

  get_xls_chouka_upzo_by_id(id: Cell): Rows.ChosenRoleRow | undefined {
    return this.chosenRoles[id];
  }

  get_xls_chouka_sqzx_by_id(id: Cell): Rows.ChoicePeriodRow | undefined {
    return this.secondPeriods[id];
  }

  get_xls_chouka_optional_by_id(id: Cell): Rows.ChoicePeriodRow | undefined {
    return this.periods[id];
  }

  getOnHookRuleData(): Table<Rows.IdleRuleRow> {
    return this.idleRules;
  }

  /** What the idle chest gives at a level of progress. */
  getDataByCengshu(progress: number): Rows.IdleGiftRow | undefined {
    // Up to 50, progress is the level itself. Above that, seven steps make one level: 51 to 57
    // give 51, and 58 gives 52, as 8 / 7 rounds up to 2.
    const level = progress > LAST_CHAPTER ? LAST_CHAPTER + Math.ceil((progress - LAST_CHAPTER) / WEEK) : progress;
    // The answer when no row is low enough for the level.
    let found = this.idleGifts[0];
    for (const row of list(this.idleGifts)) {
      // Stopping here presumes that cengshu ascends through the table. With rows 1, 5 and 10 and
      // level 7, the loop keeps row 5 and stops at 10.
      if (toNumber(row.cengshu) > level) break;
      // Caption rows fail both comparisons.
      if (toNumber(row.cengshu) <= level) found = row;
    }
    return found;
  }

  getRedBoxTaskById(id: Cell): Rows.BoxTaskRow | undefined {
    return this.boxTasks[id];
  }

  getRedBoxGiftById(id: Cell): Rows.BoxPackRow | undefined {
    return this.boxPacks[id];
  }

  getRedBoxGiftArr(): readonly Rows.BoxPackRow[] {
    // This test lets a row with a blank id through, unlike the one in getRedBoxDigGiftArr.
    return list(this.boxPacks, isNumeric);
  }

  getRedBoxPayById(id: Cell): Rows.BoxChargeRow | undefined {
    return this.boxCharges[id];
  }

  /** 1 the rewards for all recharges together, 2 those day by day. */
  getRedBoxPayArr(type: Cell): readonly Rows.BoxChargeRow[] | undefined {
    // A type that converts to 0 gives undefined without any grouping.
    return toInt(type) ? groupBy(list(this.boxCharges, isNumeric), 'type')[type] : undefined;
  }

  getRedBoxPayByType(type: Cell, type1: Cell): Rows.BoxChargeRow | undefined {
    // Both sides are converted, so a cell that holds "1" matches the number 1. The first fitting
    // row in table order wins.
    const fits = (row: Rows.BoxChargeRow) => toInt(row.type) === toInt(type) && toInt(row.type1) === toInt(type1);
    return list(this.boxCharges).find(fits);
  }

  getRedBoxDigArr(): readonly Rows.BoxDrawRow[] {
    return list(this.boxDraws, isNumeric);
  }

  getRedBoxDigGiftArr(): readonly Rows.BoxDrawCountRow[] {
    return list(this.boxDrawCounts, hasNumber);
  }
}
