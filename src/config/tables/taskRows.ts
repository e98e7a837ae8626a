import type { Cell } from '../archive/cells';

// Rows of the tables that TaskConfig holds.

export interface StoryTaskRow {
  id: number;
  preid: number;
  type: number;
  /** part;part */
  value: Cell;
  title: string;
  action: string;
  gift: number;
  count: number;
  go_fun: string;
  npc: number;
  npc1: number;
  txt: string;
  zidong: number;
  window: string;
  xszy: number;
  need: number;
  open: number;
}

/** A daily or a divine task. */
export interface DailyTaskRow {
  id: number;
  name: string;
  txt: string;
  need: number;
  gift: number;
  clickTarget: string;
  clickParam: Cell;
}

/** A task of the main line, and of the dungeon's prophecies. */
export interface BranchTaskRow {
  id: number;
  /** 101 to 104: a prophecy of the dungeon. */
  type: Cell;
  /** Shown after its first "-". */
  title: string;
  miaoshu: string;
  /** Goal. */
  number: number;
  /** module;parameter;row */
  tiaozhuan: string;
  /** Stones that it pays. */
  rewards: number;
}

/** A shortcut button of the task tracker. */
export interface TrackerButtonRow {
  id: number;
  type: number;
  name: string;
  /** Player levels from and up to which it shows, 0 for no end. */
  open: number;
  close: number;
  clickTarget: string;
  clickParam: Cell;
}

export interface PetTalkRow {
  id: number;
  content: string;
}

export interface AchievementRow {
  id: number;
  /** Category, from 1 on. */
  item: number;
  /** The achievement before it, 0 for none. */
  show: number;
  score: number;
  /** progress key;goal */
  canshu: string;
  task_name: string;
  task: string;
  gift: number;
}
