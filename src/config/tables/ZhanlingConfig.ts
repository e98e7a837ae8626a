/*
 * Holds the rewards and looks of the main pass and the seasons and levels of the rotating ones.
 * Each parse method filters its table by a row test and replaces the earlier content, so it has to
 * run before the getters that read it. A rotating level points to its season through `zl_id`. The
 * methods that take `rows` touch no table here: they search the list that the caller passes, for
 * instance the levels of one season.
 */
import { type Cell, isPositive, isSame, toInt, toNumber } from '../archive/cells';
import { keyBy, list, NO_ROWS, type RowTest, subset, type Table } from '../archive/store';

/** Rewards of a level; each cycle of the season has its own pair: gift1 and gift_s1, gift2 and gift_s2 … */
export interface PassRewardRow {
  id: number;
  level: number;
  [gift: `gift${number}` | `gift_s${number}`]: number;
}

/** How a level is shown. */
export interface PassLevelShowRow {
  id: number;
  level: number;
  dengjidajiang: number;
  dj_tx: Cell;
}

/** Looks of the season; row 1 is used. */
export interface PassShowRow {
  id: number;
  gift_show1: Cell;
  gift_show2: Cell;
  bj_pic: Cell;
  bj_tx: Cell;
  desc_tq: string;
  slogan: string;
}

/** A season of the rotating passes. */
export interface RotatingPassRow {
  id: number;
  time1: string;
  time2: string;
  level: number;
  level_buy: Cell;
  payid: number;
  payid2: number;
  gift_id: number;
  gift_id2: number;
  gift_show: Cell;
  bj_pic: Cell;
  bj_tx: Cell;
  desc_tq: string;
  slogan: string;
}

export interface RotatingPassLevelRow {
  id: number;
  /** Season. */
  zl_id: number;
  level: number;
  gift1: number;
  gift2: number;
  gift3: number;
  /** Experience that reaches the level. */
  jingyan: number;
  /** 1: a big prize. */
  dengjidajiang: number;
  dj_tx: Cell;
  tx1: Cell;
  tx2: Cell;
}

/** A level row of any pass. */
type LevelRow = { level: Cell; dengjidajiang: Cell };

const isReward: RowTest = (id, key) => isPositive(id) && key !== '';
/**
 * A key that is text gives NaN and is refused. `Number('')` is 0 and finite, so this test lets an
 * empty key through, unlike `isReward`.
 */
const isRotating: RowTest = (id, key) => Number.isFinite(Number(key)) && !!toInt(id);

/** The main battle pass and the rotating ones. */
export class ZhanlingConfig {
  private zl_jiangli_dic: Table<PassRewardRow> = NO_ROWS;
  private zl_xianshi_level_dic: Table<PassLevelShowRow> = NO_ROWS;
  private zl_xianshi2_dic: Table<PassShowRow> = NO_ROWS;
  private rc_zhanling_dengji_dic: Table<RotatingPassLevelRow> = NO_ROWS;
  private rc_zhanling_dic: Table<RotatingPassRow> = NO_ROWS;

  parse_zhanling_jiangli(table: Table<PassRewardRow>): void {
    this.zl_jiangli_dic = subset(table, isReward);
  }

  parse_zhanling_xianshi(table: Table<PassLevelShowRow>): void {
    // Keyed by level instead of id, so rows without a level go first. The second test is needed
    // for "0" as text, which is truthy.
    this.zl_xianshi_level_dic = keyBy(
      list(table, isPositive).filter((row) => row.level && toNumber(row.level) !== 0),
      'level',
    );
  }

  parse_zhanling_xianshi2(table: Table<PassShowRow>): void {
    this.zl_xianshi2_dic = subset(table, isPositive);
  }

  parse_rc_zhanling_dengji(table: Table<RotatingPassLevelRow>): void {
    this.rc_zhanling_dengji_dic = subset(table, isRotating);
  }

  parse_rc_zhanling(table: Table<RotatingPassRow>): void {
    this.rc_zhanling_dic = subset(table, isRotating);
  }

  getZhanlingJiangliById(key: Cell): PassRewardRow | undefined {
    return this.zl_jiangli_dic[key];
  }

  getZhanlingJiangliArr(): readonly PassRewardRow[] {
    return list(this.zl_jiangli_dic);
  }

  getXianShiByLevel(level: Cell): PassLevelShowRow | undefined {
    // Level 0 and NaN end here without a lookup, in line with the parse, which keeps no level 0.
    return toNumber(level) ? this.zl_xianshi_level_dic[level] : undefined;
  }

  getXianShi(): Table<PassLevelShowRow> {
    return this.zl_xianshi_level_dic;
  }

  getXianShi2ById(key: Cell): PassShowRow | undefined {
    return this.zl_xianshi2_dic[key];
  }

  get_rc_zhanling_Byid(season: Cell): RotatingPassRow | undefined {
    return this.rc_zhanling_dic[season];
  }

  /** The levels of a season. */
  get_rc_zhanling_dengji_Byzl_id(season: Cell): RotatingPassLevelRow[] {
    return list(this.rc_zhanling_dengji_dic).filter((row) => toInt(row.zl_id) === toInt(season));
  }

  /** The same by level. */
  get_rc_zhanling_dengji(season: Cell): Record<string, RotatingPassLevelRow> {
    const levels: Record<string, RotatingPassLevelRow> = {};
    for (const row of this.get_rc_zhanling_dengji_Byzl_id(season)) {
      const known = levels[row.level];
      // A repeated level is only reported, and the later row wins: if ids 11 and 12 both have
      // level 3, this logs 12 and 11 and keeps 12.
      if (known) console.error('= > [ZhanlingConfig] 有个战令等级重复了 在', row.id, known.id);
      levels[row.level] = row;
    }
    return levels;
  }

  get_rc_zhanling_dengji_ById(id: Cell): RotatingPassLevelRow | undefined {
    // Compares the `id` field as an integer, so the result doesn't depend on the keys of the
    // table.
    return list(this.rc_zhanling_dengji_dic).find((row) => toInt(row.id) === toInt(id));
  }

  /**
   * The first match wins here if a level is repeated, whereas `get_rc_zhanling_dengji` keeps the
   * last.
   */
  get_rc_zhanling_dengji_ByLevelWithArr<R extends LevelRow>(level: Cell, rows: readonly R[]): R | undefined {
    return rows.find((row) => toInt(row.level) === toInt(level));
  }

  /** The next big prize from a level on. */
  getBigPrizeByLevelWithArr<R extends LevelRow>(level: Cell, rows: readonly R[]): R | undefined {
    // Takes the first hit in list order, so the rows have to ascend by level. The level itself
    // counts: with big prizes at 10 and 20, level 10 gives 10, 11 gives 20 and 21 gives undefined.
    return rows.find((row) => isSame(row.dengjidajiang, 1) && toNumber(row.level) >= toNumber(level));
  }

  get_rc_zhanling_dengji_LastOne<R extends LevelRow>(rows: readonly R[]): R | undefined {
    // Last by place, not by highest level; an empty list gives undefined.
    return rows.at(-1);
  }
}
