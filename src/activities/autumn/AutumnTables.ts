/*
 * Holds the festival's design tables and hands out their rows, either singly by id or as lists
 * that keep just the rows passing isValid. Plain tables sit in fields that start as NO_ROWS. The
 * card layers and the recharge rows come in through the parse methods, because the first also sets
 * up the board's token and the second gathers rows from several calls. The helpers above the class
 * split cells into numbers, and CardBoardData builds on the class to read the layers.
 */
import { type Cell, toInt, toParts } from '@/config/archive/cells';
import { isValid, keyBy, list, NO_ROWS, type Table } from '@/config/archive/store';
import type { BoxChargeRow, BoxPackRow } from '@/config/tables/huodongRows';
import { GEvent } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import type * as Rows from './autumnRows';

/** The target of a task: what stands behind the ";". */
export const targetOf = ({ canshu }: Pick<Rows.CountRow, 'canshu'>): number => toInt(toParts(canshu)[1]);

/** Pairs of item and count. */
export const pairsOf = (cell: Cell | undefined): [item: number, count: number][] =>
  toParts(cell, '|').map((pair) => toParts(pair).map(Number) as [number, number]);

/** The design tables of the autumn festival. */
export class AutumnTables {
  _xls_hd_qiandao: Table<Rows.SignInRow> = NO_ROWS;
  _xls_hd_xsl_renwu: Table<Rows.CountRow> = NO_ROWS;
  _xls_hd_xsl_rewards: Table<Rows.LineRewardRow> = NO_ROWS;
  _xls_hd_exchange: Table<Rows.StampExchangeRow> = NO_ROWS;
  _xls_hd_bobing: Table<Rows.DiceScoreRow> = NO_ROWS;
  _xls_hd_bobing_cishu: Table<Rows.DiceHelpRow> = NO_ROWS;
  _xls_hd_bobing_reward: Table<Rows.DiceRewardRow> = NO_ROWS;
  _xls_hd_xiaochu_renwu: Table<Rows.CountRow> = NO_ROWS;
  _xls_hd_meirijiangli: Table<Rows.DailyGiftRow> = NO_ROWS;
  _xls_hd_shenbingduanzao: Table<Rows.CountRow> = NO_ROWS;
  _xls_hd_tilixiaohao: Table<Rows.CountRow> = NO_ROWS;
  _xls_hd_xiaochu_libao: Table<BoxPackRow> = NO_ROWS;
  /**
   * Keyed by layer number: CardBoardData looks up the row of the layer being played here.
   */
  protected layers: Table<Rows.CardLayerRow> = NO_ROWS;
  /**
   * Grows with each call of parse_hd_xiaochu_chongzhi, which puts a new object here instead of
   * changing the old one.
   */
  private charges: Table<BoxChargeRow> = {};

  /** By day, from 1 on. */
  getSignData(): Table<Rows.SignInRow> {
    return keyBy(list(this._xls_hd_qiandao, isValid), 'day');
  }

  getMissionDataById(id: Cell): Rows.CountRow | undefined {
    return this._xls_hd_xsl_renwu[id];
  }

  getRewardsData(): readonly Rows.LineRewardRow[] {
    return list(this._xls_hd_xsl_rewards, isValid);
  }

  get_hd_exchange_ById(id: Cell): Rows.StampExchangeRow | undefined {
    return this._xls_hd_exchange[id];
  }

  get_hd_bobing_Data(): readonly Rows.DiceScoreRow[] {
    return list(this._xls_hd_bobing, isValid);
  }

  get_hd_bobing_ById(id: Cell): Rows.DiceScoreRow | undefined {
    // A lookup by id doesn't test isValid as the list does, and an unknown id gives undefined.
    return this._xls_hd_bobing[id];
  }

  get_hd_bobing_cishu_ById(id: Cell): Rows.DiceHelpRow | undefined {
    return this._xls_hd_bobing_cishu[id];
  }

  get_hd_bobing_reward_Data(): readonly Rows.DiceRewardRow[] {
    return list(this._xls_hd_bobing_reward, isValid);
  }

  get_hd_bobing_reward_ById(id: Cell): Rows.DiceRewardRow | undefined {
    return this._xls_hd_bobing_reward[id];
  }

  /** Takes the board's token from the first row whose token isn't registered yet. */
  parse_hd_xiaochu_pool(table: Table<Rows.CardLayerRow>): void {
    // The whole table is kept, whatever the loop below passes over.
    this.layers = table;
    const rules = use('huodongRule').I;
    for (const { consume } of list(table, isValid)) {
      // Just the first pair counts: "7;3|8;1" gives token 7. The default leaves the token
      // undefined when there is no pair.
      const [[token] = []] = pairsOf(consume);
      // A row without a token, or with one that is registered already, neither sets the eraser key
      // nor registers again.
      if (!token || rules.isRegist_huobi(token)) continue;
      use('GqbbCom').I.set_eraserKey(token);
      // The event handed over here is one of the two on which the card page writes its cost anew.
      rules.registHuobiUpdate(token, GEvent.GQBB_HB_ERASER_0925);
    }
  }

  get_hd_xiaochu_renwu_aryID(): string[] {
    return list(this._xls_hd_xiaochu_renwu, isValid).map(({ id }) => String(id));
  }

  get_hd_xiaochu_renwu_ById(id: Cell): Rows.CountRow | undefined {
    return this._xls_hd_xiaochu_renwu[id];
  }

  get_hd_meirijiangli_ById(id: Cell): Rows.DailyGiftRow | undefined {
    return this._xls_hd_meirijiangli[id];
  }

  get_hd_shenbingduanzao(): readonly Rows.CountRow[] {
    return list(this._xls_hd_shenbingduanzao, isValid);
  }

  get_hd_shenbingduanzao_ById(id: Cell): Rows.CountRow | undefined {
    return this._xls_hd_shenbingduanzao[id];
  }

  get_hd_tilixiaohao_ById(id: Cell): Rows.CountRow | undefined {
    return this._xls_hd_tilixiaohao[id];
  }

  get_hd_xiaochu_libao_ById(id: Cell): BoxPackRow | undefined {
    return this._xls_hd_xiaochu_libao[id];
  }

  /** Rows add up over several tables. */
  parse_hd_xiaochu_chongzhi(table: Table<BoxChargeRow>): void {
    // Keeps rows with a numeric key and an id other than 0: key "12" with id 12 stays, while a key
    // such as "head" drops out.
    const numbered = Object.keys(table).filter((key) => !Number.isNaN(Number(key)) && Number(table[key]!.id) !== 0);
    // Rows of earlier calls stay, but a key that comes again takes the newer row.
    this.charges = { ...this.charges, ...Object.fromEntries(numbered.map((key) => [key, table[key]])) };
  }

  /** The steps of a ladder; 2 is the one for recharging day by day. */
  getPayDataType(type: number): readonly BoxChargeRow[] {
    return this.chargesOf(type, STEP);
  }

  /** The daily gift of a recharge ladder. */
  getPayDataArrayByType(type: number, type1: number): BoxChargeRow | undefined {
    return this.chargesOf(type, type1)[0];
  }

  private chargesOf(type: number, type1: number): BoxChargeRow[] {
    // Both columns go through Number, so a cell "2" matches 2. No isValid is needed, as the rows
    // were sifted on their way in.
    return list(this.charges).filter((row) => Number(row.type) === type && Number(row.type1) === type1);
  }
}

/**
 * The type1 of the rows that are steps. It may stand below the class because it is read when
 * getPayDataType runs, not while the class is being defined.
 */
const STEP = 2;
