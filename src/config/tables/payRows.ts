import type { Cell } from '../archive/cells';

// Rows of the tables that PayGifgConfig holds.

/** A product that is sold for money. */
export interface PayRow {
  id: number;
  /** 0: coupons pay for it too; 1: money only. */
  type: number;
  /** Price in yuan, and overseas: dollars'… */
  money: Cell;
  money1: string;
  /** Name that goes with the order. */
  beizhu: string;
  /** What it gives: a gift of a pack, stones of a recharge, and more of them the first time. */
  gift: number;
  ext: number;
  /** Its names in the stores. */
  product1_id: string;
  product2_id: string;
  product3_id: string;
}

/** A pack of the gift-pack window. */
export interface PackRow {
  /** Also its pay id. */
  id: number;
  bagtype: number;
  name: string;
  icon: string;
  prop: string;
  cartoon: string;
  open: Cell;
  /** Shown when all of it holds, see S_GiftBagLaunch: kind;value|… */
  open2: string;
  quotatype: Cell;
  label: string;
  xiaoshi: number;
  tuisong: number;
  tanchu: string;
  show: string;
  title: string;
  picture: string;
  explain1: string;
  explain2: string;
  label_ts: string;
  fenye: number;
  chakan: string;
  hongdian: number;
  show_xs: string;
  /** effect;layer;x;y;scale;duration|… */
  texiao: string;
}

/** One purchase that stands for several packs, each given again for days. */
export interface SeriesRow {
  id: number;
  /** Its product, which is also a pack. */
  payid: number;
  name: string;
  text: string;
  /** pack;pack */
  guanlianlibao: Cell;
  /** Days. */
  number: number;
  /** Price that is struck out. */
  price: Cell;
  /** kind;count */
  quotatype: Cell;
}

export interface DailyRechargeRow {
  id: number;
  /** Hundredths of a yuan. */
  need_pay: number;
  reward: number;
}

/** A reward of a growth plan: type 1 the growth plan, 2 the high-grade one. */
export interface PlanRewardRow {
  id: number;
  type: number;
  need_level: number;
  need_zhuanlevel: number;
  gift: number;
}

/** A slot of the recharge wheel. */
export interface WheelRow {
  id: number;
  /** Which wheel. */
  type: number;
  gift: number;
}

/** Points that a recharge gives for the wheel. */
export interface WheelPointsRow {
  id: number;
  need_money: number;
  jifen: number;
}
