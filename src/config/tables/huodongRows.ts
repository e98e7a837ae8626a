import type { Cell } from '../archive/cells';

// Rows of the tables that HuodongConfig holds.

/** A pool with a featured character. */
export interface FeaturedPoolRow {
  id: number;
  /** 5: the special limited pool. */
  type: number;
  /** The character's card. */
  goodid: number;
  /** Number of the pool's art. */
  lihui: number;
}

/** The claim that draws of the special pool add up to. */
export interface SpecialClaimRow {
  id: number;
  /** Draws for one claim. */
  ceiling: number;
  /** Cards to choose from, with their pictures: card|card */
  gift: string;
  png: string;
  /** title|description */
  text: string;
}

/** A period with a list to choose from. */
export interface ChoicePeriodRow {
  id: number;
  /** Last day. */
  end: string;
  /** Chosen-role rows, or pets: id;id */
  zhiding: Cell;
}

/** A character that can be chosen for a self-select pool. */
export interface ChosenRoleRow {
  id: number;
  goodid: number;
  lihui: number;
}

export interface PetPoolRow {
  id: number;
  /** The pet, or an item: item;count */
  chongwuid: Cell;
  goods: string;
  /** How much dust comes with it. */
  item: number;
}

/** Row 1 tells how the idle chest fills. */
export interface IdleRuleRow {
  id: number;
  /** Hours until it shows a badge, and the most that count. */
  hdtime: number;
  ljtime: number;
  /** Seconds that the gold of a gift row stands for. */
  sxtime: number;
}

export interface IdleGiftRow {
  id: number;
  /** Progress from which it holds. */
  cengshu: number;
  jinbi: number;
}

export interface BoxTaskRow {
  id: number;
  type: number;
  sort: number;
  name: string;
  /** What it counts and how much of it: "kind;target". */
  value: string;
  gifts: number;
  chicktarget: string;
}

export interface BoxPackRow {
  id: number;
  type: number;
  name: string;
  /** How often it can be had. */
  time: number;
  icon: string;
  icon1: string;
  price: number;
  price_type: number;
  gifts: number;
}

export interface BoxChargeRow {
  id: number;
  /** 1 recharge in all, 2 day by day. */
  type: number;
  /** 1: the daily gift. */
  type1: number;
  name: string;
  number: number;
  price: number;
  gifts: number;
  chicktarget: string;
}

/** A box of the lucky dig. */
export interface BoxDrawRow {
  id: number;
  /** Place on the board, 1 to 10. */
  xianshi: number;
  gifts: number;
  /** From 1 on it has the better frame. */
  time: number;
  /** Draws that guarantee it, 0 for none. */
  num2: number;
  /** Odds in ten-thousandths. */
  gailv: number;
}

/** A reward for a number of draws. */
export interface BoxDrawCountRow {
  id: number;
  number: number;
  gifts: number;
}
