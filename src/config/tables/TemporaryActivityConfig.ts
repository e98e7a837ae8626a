import { GetTextUtil } from '@/core/text/GetTextUtil';
import { type Cell, isSame, toInt, toNumber } from '../archive/cells';
import { list, type RowTest, type Table } from '../archive/store';
import { showTip } from './tip';

/** Constants of the collaboration tab. */
export interface CollaborationRow {
  id: number;
  /** Skin. */
  longgu: number;
  miaoshu1: string;
  miaoshu2: string;
  miaoshu3: string;
}

export interface CollaborationTaskRow {
  id: number;
  /** 1 personal, 2 of the whole server. */
  type: number;
  /** Task that comes first, 0 for none. */
  open: number;
  need: number;
  gift: number;
}

/** A day of a limited sign-in. */
export interface SignInRewardRow {
  id: number;
  /** Sign-in activity. */
  qd_id: number;
  day: number;
  rewards: number;
  text: string;
  png: Cell;
}

export interface SignInRow {
  id: number;
  kqdate: string;
  jsdate: string;
}

/** A generic battle pass. */
export interface GenericPassRow {
  id: number;
  hdid: number;
  name: string;
  /** The pictures of its tab, selected and not: "a;b" */
  namepng: string;
  /** The names of its tracks, the free one first: "a|b" */
  zlname: string;
  /** Their pictures: "a;b;c" for three tracks, "a|b" for two. */
  zlicon: string;
  /** track;payid|… */
  payid: Cell;
  /** Loops on its page. */
  bj_tx: Cell;
}

export interface GenericPassLevelRow {
  id: number;
  hdid: number;
  level: number;
  gift1: number;
  gift2: number;
  gift3: number;
  /** Loops on the reward of each track. */
  tx1: Cell;
  tx2: Cell;
  tx3: Cell;
  /** 1: a big prize. */
  dengjidajiang: number;
}

export interface GenericPassTaskRow {
  id: number;
  hdid: number;
  open: number;
  type: number;
  rwid: number;
  text: string;
  need: number;
  /** How much of the pass's token it brings. */
  reward: number;
  clickTarget: string;
  clickParam: Cell;
  percent: Cell;
}

const hasId: RowTest = (id) => !Number.isNaN(toNumber(id)) && !!toInt(id);

/** Permanent and timed activities, limited sign-ins and generic battle passes. */
export class TemporaryActivityConfig {
  private changliangData?: Table<CollaborationRow>;
  private renwuData?: Table<CollaborationTaskRow>;
  private ld01Data?: Table<SignInRewardRow>;
  private ld02Data?: Table<SignInRow>;
  private hd_tyzl_Data?: Table<GenericPassRow>;
  private hd_tyzl_jyzl01_Data?: Table<GenericPassLevelRow>;
  private hd_tyzl_jyzl02_Data?: Table<GenericPassTaskRow>;
  private renwuName = 'bjld_renwu';

  parseChangliang(table: Table<CollaborationRow>): void {
    this.changliangData = table;
  }

  parseRenwu(table: Table<CollaborationTaskRow>, name: string): void {
    this.renwuData = table;
    this.renwuName = name;
  }

  parseLd01(table: Table<SignInRewardRow>): void {
    this.ld01Data = table;
  }

  parseLd02(table: Table<SignInRow>): void {
    this.ld02Data = table;
  }

  parse_hd_tyzl(table: Table<GenericPassRow>): void {
    this.hd_tyzl_Data = table;
  }

  parse_hd_tyzl_jyzl01(table: Table<GenericPassLevelRow>): void {
    this.hd_tyzl_jyzl01_Data = table;
  }

  parse_hd_tyzl_jyzl02(table: Table<GenericPassTaskRow>): void {
    this.hd_tyzl_jyzl02_Data = table;
  }

  getChangliangData(): Table<CollaborationRow> | undefined {
    return present(this.changliangData, 'bjld_changliang');
  }

  getRenwuData(): Table<CollaborationTaskRow> | undefined {
    return present(this.renwuData, this.renwuName);
  }

  getLd01Data(): Table<SignInRewardRow> | undefined {
    return present(this.ld01Data, 'ld14days_01');
  }

  getLd02Data(): Table<SignInRow> | undefined {
    return present(this.ld02Data, 'ld14days_02');
  }

  get_hd_tyzl_Data(): Table<GenericPassRow> | undefined {
    return present(this.hd_tyzl_Data, 'hd_tyzl');
  }

  get_hd_tyzl_jyzl01_Data(): Table<GenericPassLevelRow> | undefined {
    return present(this.hd_tyzl_jyzl01_Data, 'hd_tyzl_jyzl01');
  }

  get_hd_tyzl_jyzl02_Data(): Table<GenericPassTaskRow> | undefined {
    return present(this.hd_tyzl_jyzl02_Data, 'hd_tyzl_jyzl02');
  }

  getChangliangDataById(id: Cell): CollaborationRow | undefined {
    return present(this.changliangData?.[id], 'bjld_changliang');
  }

  getLd01DataById(id: Cell): SignInRewardRow | undefined {
    return present(this.ld01Data?.[id], 'ld14days_01');
  }

  getLd02DataById(id: Cell): SignInRow | undefined {
    return present(this.ld02Data?.[id], 'ld14days_02');
  }

  get_hd_tyzl_ById(id: Cell): GenericPassRow | undefined {
    return present(this.hd_tyzl_Data?.[id], 'hd_tyzl');
  }

  get_hd_tyzl_jyzl01_ById(id: Cell): GenericPassLevelRow | undefined {
    return present(this.hd_tyzl_jyzl01_Data?.[id], 'hd_tyzl_jyzl01');
  }

  get_hd_tyzl_jyzl02_ById(id: Cell): GenericPassTaskRow | undefined {
    return present(this.hd_tyzl_jyzl02_Data?.[id], 'hd_tyzl_jyzl02');
  }

  /** Tasks of the collaboration: 1 personal, 2 of the whole server. */
  getGiftArrayByType(type: Cell): CollaborationTaskRow[] | undefined {
    const table = this.getRenwuData();
    return table && list(table).filter((row) => toNumber(row.type) === toNumber(type));
  }

  /** The first reward of a day, of whichever sign-in. */
  getLd01DataByDay(day: Cell): SignInRewardRow | undefined {
    return this.signInRewards().find((row) => toInt(row.day) === toInt(day));
  }

  /** The rewards of a sign-in. */
  getLd01DataByType(signIn: Cell): SignInRewardRow[] | undefined {
    const rows = this.signInRewards().filter((row) => toInt(row.qd_id) === toInt(signIn));
    if (rows.length) return rows;
    showTip(GetTextUtil.gettext('该签到活动奖励数据为空！'));
    return undefined;
  }

  get_hd_tyzl_By_hdid(pass: Cell): GenericPassRow | undefined {
    const row = rowsOf(this.hd_tyzl_Data).find((one) => isSame(one.hdid, pass));
    if (!row) console.error(`hdid为${pass}的数据查询不到`);
    return row;
  }

  get_hd_tyzl_jyzl01_By_hdid(pass: Cell): GenericPassLevelRow[] {
    return rowsOf(this.hd_tyzl_jyzl01_Data).filter((row) => toInt(row.hdid) === toInt(pass));
  }

  get_hd_tyzl_jyzl02_By_hdid(pass: Cell): GenericPassTaskRow[] {
    return rowsOf(this.hd_tyzl_jyzl02_Data).filter((row) => toInt(row.hdid) === toInt(pass));
  }

  get_hd_tyzl_jyzl02_Open(): GenericPassTaskRow[] {
    return rowsOf(this.hd_tyzl_jyzl02_Data).filter((row) => toInt(row.open) === 1);
  }

  private signInRewards(): readonly SignInRewardRow[] {
    return rowsOf(this.ld01Data, hasId);
  }
}

const rowsOf = <R extends object>(table: Table<R> | undefined, test?: RowTest): readonly R[] =>
  table ? list(table, test) : [];

/** What was asked for, or a tip that its table has nothing. */
function present<T>(found: T | undefined, table: string): T | undefined {
  if (!found) showTip(table + GetTextUtil.gettext('表数据为空！'));
  return found;
}
