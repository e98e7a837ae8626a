import type { Cell } from '@/config/archive/cells';

// Rows of the tables that AutumnTables holds. Composite cells tell their form behind the column.

export interface SignInRow {
  id: number;
  day: number;
  rewards: number;
  text: string;
}

/** A task with a count to reach. */
export interface CountRow {
  id: number;
  task: string;
  /** what it counts;target */
  canshu: Cell;
  gift: number;
}

/** The reward of a row, a column or the whole jigsaw. */
export interface LineRewardRow {
  id: number;
  reward: number;
}

export interface StampExchangeRow {
  id: number;
  /** item;count|item;count */
  consume: string;
  reward1: number;
  /** How often it can be had. */
  extreme: number;
}

/** A combination of dice, with those that its picture shows. */
export interface DiceScoreRow {
  id: number;
  name: string;
  fraction: number;
  num_dianshu: number;
  /** face;face */
  list_dianshu: Cell;
}

/** What a day allows: helping others, and throws for being helped. */
export interface DiceHelpRow {
  id: number;
  share: number;
  help: number;
}

export interface DiceRewardRow {
  id: number;
  text: string;
  /** Points that it takes. */
  condition: number;
  gift: number;
}

/** A layer of the card board; its id is its number. */
export interface CardLayerRow {
  id: number;
  /** The grand prizes to choose from: item;count|item;count */
  pool: string;
  /** What a card costs: item;count */
  consume: string;
  /** Cards on the board. */
  lattice: number;
  /** Grand prizes that the player chooses. */
  limitation: number;
}

export interface DailyGiftRow {
  id: number;
  reward: number;
}
