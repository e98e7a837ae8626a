import type { Cell } from '../archive/cells';

// Rows of the tables that CopyConfig holds.

export interface RankRewardRow {
  id: number;
  type: number;
  /** Floor up to which the reward holds. */
  cengshu: number;
  gift: number;
}

export interface ModeRow {
  id: number;
  name: string;
  type: number;
  mapid: number;
  gift: number;
}

export interface ModeShopRow {
  id: number;
  type: number;
  item: number;
  num: number;
  price: number;
}

export interface GuildPetRow {
  id: number;
  name: string;
  gift: number;
}

export interface ScoreRewardRow {
  id: number;
  /** Points needed. */
  fen: number;
  gift: number;
}

export interface BossBountyRow {
  id: number;
  type_id: number;
  name: string;
  gift: number;
}

export interface BossTicketRow {
  id: number;
  /** item;count */
  items: string;
}

/** A bounty group or a branch task of the main city. */
export interface CityTaskRow {
  id: number;
  name: string;
  txt: string;
  need: number;
  gift: number;
  clickTarget: string;
  clickParam: Cell;
}

export interface ItemGiftRow {
  id: number;
  item: number;
  gift: number;
}

export interface ConquestMapRow {
  id: number;
  /** Chapter, from 1. */
  type: number;
  name: string;
  mapid: number;
  need_level: number;
}

export interface ConquestRewardRow {
  id: number;
  gift: number;
}

export interface TribulationRow {
  id: number;
  /** Tier, from 1. */
  tj_id: number;
  name: string;
  /** Attribute set that the tier gives. */
  shenqi_attr: number;
}

export interface TribulationLevelRow {
  id: number;
  name: string;
  need_level: number;
}

export interface WorldMapRow {
  id: number;
  /** Group, and place in it from 1. */
  type0: number;
  type1: number;
  name: string;
  /** Days since the server opened. */
  open: number;
  mapid: number;
}

export interface IdleExpRow {
  id: number;
  exp: number;
  cop: number;
}

export interface IdleBossRow {
  id: number;
  /** Bonus in ten-thousandths. */
  add: number;
  add_1: number;
}

export interface HardCopyRow {
  id: number;
  /** Difficulty, from 0. */
  hard: number;
  name: string;
  gift: number;
}

export interface PortalRow {
  id: number;
  name: string;
  mapid: number;
}

/** A level of the despair echo. */
export interface EchoRow {
  id: number;
  level: number;
  txt: string;
}

export interface DungeonChapterRow {
  id: number;
  name: string;
  png: string;
  explain: string;
}

/** A chapter of the dungeon in one cycle. */
export interface DungeonStageRow {
  id: number;
  /** Cycle. */
  difficulty: number;
  name: string;
  png: number;
  /** Elite quality of its monsters. */
  citiao: number;
  explain: string;
  explain2: string;
}

export interface PlotRow {
  id: number;
  /** First line, 0 for none. */
  whole: number;
  chapter: string;
}

export interface PlotLineRow {
  id: number;
  next: number;
  name: string;
  text: string;
  text01: string;
  picture: string;
  picture01: string;
  coordinate: string;
  state: Cell;
  turn: Cell;
  show: Cell;
  computerGraphics: string;
  computerGraphics01: string;
  sound: string;
  sound01: string;
  bgm: string;
  reward: Cell;
  reward01: Cell;
  talk: string;
}

export interface ProphecyRow {
  id: number;
  /** 1 magic, 2 divine. */
  type: number;
  txt1: string;
  /** With an X for the floor. */
  txt2: string;
}

/** An entrance to a mode, in the secret-realm window (`canshu` 1) or the home land (2). */
export interface SecretRealmRow {
  id: number;
  name: string;
  canshu: number;
  /** 0 listed, -1 hidden. */
  show: number;
  /** kind;value */
  condition: string;
  condition_txt: string;
  clickTarget: string;
  clickParam: Cell;
  png: Cell;
  png2: Cell;
  txt_1: string;
  explain: number;
}
