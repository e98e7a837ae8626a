import type { Cell } from '@/config/archive/cells';
import type { BoxDrawRow } from '@/config/tables/huodongRows';

// Rows of the tables that BackendTables holds. Composite cells tell their form behind the column.

/** An activity that the server switches: its tab, and the currencies that its panel shows. */
export interface ActivityRow {
  id: number;
  name: string;
  sort: number;
  /** code;code */
  coin: Cell;
  /** What a page says that only announces something. */
  text: string;
}

/** A pack that can be had every day: 101 free, 102 composed of choices and paid. */
export interface DailyPackRow {
  id: number;
  name: string;
  jltype: number;
  /** The gift of a free pack. */
  gdjiangli: Cell;
  /** The gifts that hold the choices for each slot: "a|b" */
  xzjiangli: Cell;
  payid: number;
}

/** A reward for recharging on days in a row: 101 free, 102 after so many days. */
export interface RechargeDaysRow {
  id: number;
  type: number;
  days: number;
  rewards: number;
}

/** A prize of the wish pool. */
export interface WishRow {
  id: number;
  type: number;
  goods_id: number;
  goods_num: number;
  time: number;
  /** Odds in ten-thousandths. */
  gailv1: number;
}

/** A reward for so many wishes. */
export interface WishStageRow {
  id: number;
  leichou: number;
  jindu: string;
  goods_id: number;
  goods_num: number;
}

export interface WishRuleRow {
  id: number;
  /** Wishes after which a prize is certain. */
  num_baodi: number;
}

/** What a festival's shop exchanges. */
export interface FestivalGoodRow {
  id: number;
  shop_type: number;
  item: number;
  sum: number;
  huobi: number;
  price: number;
  /** How often it can be had, and by which period: 2 a day, 6 until the shop is renewed, others the event. */
  cishu: number;
  type: number;
  /** Conditions for it, and their texts: "kind;date;total|…". */
  open: Cell;
  open_text: string;
  /** 1: hidden while it is locked. */
  display: number;
  /** The picture behind it. */
  ditu: string;
}

/** What the next renewal of a shop costs. */
export interface RefreshRow {
  id: number;
  consume: number;
  num: number;
}

/** A box of the anniversary; its gift is "X" for the grand prize of the round. */
export interface AnniversaryBoxRow extends Omit<BoxDrawRow, 'gifts'> {
  gifts: Cell;
  /** 1 to 4. */
  pinzhi: number;
}

/** A round of the anniversary: its grand prize, and the draws that guarantee it. */
export interface RoundRow {
  id: number;
  gift: number;
  num2: number;
}

/** The featured portrait and the texts of the shop beside it. */
export interface PortraitRow {
  id: number;
  /** item;count|… */
  gifts: string;
  text: string;
  text1: string;
  huobi1: number;
  huobi2: number;
  skinId: number;
  musicId: number;
}

export interface PiggyBankRow {
  id: number;
  beilv: number;
  lbdata: Cell;
  tzdata: Cell;
  rewards: Cell;
}

export interface FundRow {
  id: number;
  zlname: string;
  /** track;payid|… */
  payid: Cell;
}

export interface FundLevelRow {
  id: number;
  level: number;
  gift1: number;
  gift2: number;
  tx1: number;
  tx2: number;
  tx3: number;
  /** 1: a big prize. */
  dengjidajiang: number;
}

export interface ReturnRow {
  id: number;
  /** 1: listed among the tasks. */
  type1: number;
  task: string;
  num: number;
  gift: number;
  /** module;parameter */
  chicktarget: string;
}
