/*
 * Holds the tables of the home base and answers lookups in them. Eleven tables come with the base
 * class that holdingTables makes; the parse methods here take five others, and two of these also
 * do more, one setting the street's length and one building a second index. A parse method has to
 * run before its getters, which find an empty table until then. Lookups by a key other than the id
 * are either prepared while parsing, built on first use, or searched row by row.
 */
import type { Cell } from '@/config/archive/cells';
import type { Table } from '@/config/archive/store';
import { GConst } from '@/core/const/GConst';
import * as Row from './houseRows';
import { holdingTables, type Rows, readRows } from './houseTables';
import { Streel_splace } from './street/Streel_splace';

/**
 * The one row of settings that the lengths below are read from.
 */
const FIRST = 1;
/** What holds without a table of settings. */
const DEFAULTS = { length: 1500, dormitory: 5 };

/** The tables of the home base. */
export class HouseConfig extends holdingTables({
  jiayuanxt_diaoluo_01: Row.L_jiayuanxt_diaoluo_01,
  jiayuanxt_guaji_01: Row.L_jiayuanxt_guaji_01,
  jiayuanxt_jianzhu_01: Row.L_jiayuanxt_jianzhu_01,
  jiayuanxt_jzchouka_01: Row.L_jiayuanxt_jzchouka_01,
  jiayuanxt_jzchouka_02: Row.L_jiayuanxt_jzchouka_02,
  jiayuanxt_quanxian_01: Row.L_jiayuanxt_quanxian_01,
  jiayuanxt_role_02: Row.L_jiayuanxt_role_02,
  jiayuanxt_store_01: Row.L_jiayuanxt_store_01,
  jiayuanxt_store_02: Row.L_jiayuanxt_store_02,
  jiayuanxt_sushe_01: Row.L_jiayuanxt_sushe_01,
  jiayuanxt_wenan_01: Row.L_jiayuanxt_wenan_01,
}) {
  private static made: HouseConfig | null = null;

  static get I(): HouseConfig {
    return (this.made ??= new HouseConfig());
  }

  private skillLevels: Rows<Row.L_jiayuanxt_ct_01> = {};
  private settings: Rows<Row.L_jiayuanxt_jzsz_01> = {};
  private talks: Rows<Row.L_jiayuanxt_role_01> = {};
  /**
   * The same rows as in talks, keyed by yxid.
   */
  private talksOf: Rows<Row.L_jiayuanxt_role_01> = {};
  private roles03: Rows<Row.L_JiaYuanXtRole03> = {};
  private roles04: Rows<Row.L_JiaYuanXtRole04> = {};
  /**
   * Undefined until the first request, which filters the table and keeps the result.
   */
  private prizes: readonly Row.L_jiayuanxt_jzchouka_01[] | undefined;
  private dormitories: Rows<Row.L_jiayuanxt_sushe_01> | undefined;

  parse_jiayuanxt_role_03(table: Table<Row.L_JiaYuanXtRole03>): void {
    this.roles03 = readRows(table, Row.L_JiaYuanXtRole03);
  }

  get_jia_role_03(): Readonly<Rows<Row.L_JiaYuanXtRole03>> {
    return this.roles03;
  }

  get_jia_role_03_ById(id: Cell): Row.L_JiaYuanXtRole03 | undefined {
    // A missing id shows a tip that names the table and still gives undefined, so callers have to
    // check the result.
    return orWarn(this.roles03[id], `jiayuanxt_role_03 hasn't data--id:${id}`);
  }

  parse_jiayuanxt_role_04(table: Table<Row.L_JiaYuanXtRole04>): void {
    this.roles04 = readRows(table, Row.L_JiaYuanXtRole04);
  }

  get_jia_role_04(): Readonly<Rows<Row.L_JiaYuanXtRole04>> {
    return this.roles04;
  }

  get_jia_role_04_ById(id: Cell): Row.L_JiaYuanXtRole04 | undefined {
    return orWarn(this.roles04[id], `jiayuanxt_role_04 hasn't data--id:${id}`);
  }

  parse_jiayuanxt_ct_01(table: Table<Row.L_jiayuanxt_ct_01>): void {
    this.skillLevels = readRows(table, Row.L_jiayuanxt_ct_01);
  }

  get_jiayuanxt_jiayuanxt_ct_01(): Readonly<Rows<Row.L_jiayuanxt_ct_01>> {
    return this.skillLevels;
  }

  get_jiayuanxt_jiayuanxt_ct_01_ById(id: Cell): Row.L_jiayuanxt_ct_01 | undefined {
    // Unlike in the role tables above, a missing id gives undefined without a tip.
    return this.skillLevels[id];
  }

  /** The highest level of a building's skill. */
  get_jiayuanxt_jiayuanxt_ct_01_Max(): number {
    // Counts the rows, so it equals the highest level as long as the levels run from 1 without
    // gaps: levels 1 to 5 give 5.
    return Object.keys(this.skillLevels).length;
  }

  /** The prizes of the workshop. */
  get_jiayuanxt_jzchouka_01Arr(): readonly Row.L_jiayuanxt_jzchouka_01[] {
    // Rows whose id is 0 or no number are left out. Later calls return the same array, so a caller
    // mustn't sort or change it.
    return (this.prizes ??= Object.values(this.get_jiayuanxt_jzchouka_01()).filter(({ id }) => Number(id)));
  }

  get_jiayuanxt_jzchouka_01_ArrSort(byPlace = false): Row.L_jiayuanxt_jzchouka_01[] {
    // Object.values makes a new array at each call, so the sorting leaves the table and the kept
    // prizes alone. Rows with id 0 stay in here.
    const prizes = Object.values(this.get_jiayuanxt_jzchouka_01());
    return byPlace ? prizes.sort((a, b) => a.xianshi - b.xianshi) : prizes;
  }

  /** What a draw of that kind costs. */
  get_jiayuanxt_jzchouka_02_ConsumeByType(type: number): number {
    // The cell is turned into a number first, so that '2' matches 2. A kind without a row logs an
    // error and gives 0.
    const found = Object.values(this.get_jiayuanxt_jzchouka_02()).find((row) => Number(row.type) === type);
    if (!found) console.error('没有该类型抽奖数据！');
    return found?.get_xiaohao_x2() ?? 0;
  }

  parse_jiayuanxt_jzsz_01(table: Table<Row.L_jiayuanxt_jzsz_01>): void {
    this.settings = readRows(table, Row.L_jiayuanxt_jzsz_01);
    const length = Number(this.settings[FIRST]?.bjlen);
    // Passes the length on to the street at once. A missing row, a 0 or a text that is no number
    // leaves LEN_FAR as it was.
    if (length) Streel_splace.LEN_FAR = length;
  }

  get_jiayuanxt_jzsz_01(): Readonly<Rows<Row.L_jiayuanxt_jzsz_01>> {
    return this.settings;
  }

  get_jiayuanxt_jzsz_01_ById(id: Cell): Row.L_jiayuanxt_jzsz_01 | undefined {
    return this.settings[id];
  }

  get_jiayuanxt_jzsz_01_bjlen(): number {
    // A missing row logs an error and gives 1500; a row that is there is used without the default.
    const row = this.settings[FIRST];
    if (!row) console.error('= > [HouseConfig] 背景长度异常');
    return row ? Number(row.bjlen) : DEFAULTS.length;
  }

  /** The square of the dormitory. */
  get_jiayuanxt_jzsz_01_squX(): number {
    // Works like the length above, with 5 for a missing row.
    const row = this.settings[FIRST];
    if (!row) console.error('= > [HouseConfig] 宿舍');
    return row ? Number(row.sslen) : DEFAULTS.dormitory;
  }

  parse_jiayuanxt_role_01(table: Table<Row.L_jiayuanxt_role_01>): void {
    this.talks = readRows(table, Row.L_jiayuanxt_role_01);
    // Emptied first, so that no row of an earlier reading stays behind. If two rows share a yxid,
    // the later one wins.
    this.talksOf = {};
    for (const row of Object.values(this.talks)) this.talksOf[row.yxid] = row;
  }

  get_jiayuanxt_role_01(): Readonly<Rows<Row.L_jiayuanxt_role_01>> {
    return this.talks;
  }

  get_jiayuanxt_role_01_ById(id: Cell): Row.L_jiayuanxt_role_01 | undefined {
    return this.talks[id];
  }

  /**
   * Looks up by yxid, where the method above goes by the row's id.
   */
  get_jiayuanxt_role_01_ByJs(role: Cell): Row.L_jiayuanxt_role_01 | undefined {
    return this.talksOf[role];
  }

  get_jiayuanxt_sushe_01_ByLv(level: Cell): Row.L_jiayuanxt_sushe_01 | undefined {
    // Built at the first call and then kept, so the table has to be read by then. The key is the
    // level, not the id.
    if (!this.dormitories) {
      this.dormitories = {};
      for (const row of Object.values(this.get_jiayuanxt_sushe_01())) this.dormitories[row.level] = row;
    }
    return this.dormitories[level];
  }

  get_jiayuanxt_sushe_01_length(): number {
    return Object.keys(this.get_jiayuanxt_sushe_01()).length;
  }

  /** The milestones: the levels that have a skill. */
  get_jiayuanxt_sushe_01_Text(): Row.L_jiayuanxt_sushe_01[] {
    return Object.values(this.get_jiayuanxt_sushe_01()).filter(({ ssjn }) => ssjn);
  }

  /** The lowest level with that many places for characters. */
  get_jiayuanxt_sushe_01_FirstByRoleCount(count: number): Row.L_jiayuanxt_sushe_01 | undefined {
    // The number of places must match exactly. If levels 1, 2 and 3 have 2, 2 and 4 places, a
    // count of 2 gives level 1, and a count of 3 gives undefined with a tip.
    const fitting = Object.values(this.get_jiayuanxt_sushe_01()).filter(({ jsgs }) => Number(jsgs) === count);
    const [first] = fitting.sort((a, b) => a.level - b.level);
    return orWarn(first, 'jiayuanxt_sushe_01表中没有对应Level');
  }
}

/**
 * Hands the row through unchanged, so that a lookup can warn and return in one expression.
 */
function orWarn<R>(row: R | undefined, warning: string): R | undefined {
  if (!row) GConst.warnTip(warning);
  return row;
}
