import type { Cell } from '../archive/cells';

// Rows of the tables that RoleConfig holds.

export interface RoleRow {
  id: number;
  /** Id of its card, which is also its default skin. */
  roleid: number;
  name: string;
  /** Stars, 1 to 5. */
  star: number;
  /** Element, 1 to 8. */
  att: number;
  /** 1 male. */
  gender: number;
  /** Race and camp, see the dispatch's traits. */
  zhongzu: number;
  zhenying: number;
  /** Item that its growth costs. */
  goods: number;
  /** One line about it, and its story. */
  pos: string;
  txt: string;
  /** Voice actor. */
  cv: string;
  /** Portrait, its number of pieces, and those in the main city. */
  lgid: number;
  lgnum: number;
  zjmlg: Cell;
  /** Body and weapon of the small figure. */
  lgid2: number;
  lgid3: number;
  /** Attribute set of its talent. */
  tianfu: number;
  /** What it has in each slot: slot;skill type|… */
  skill: string;
  /** Groups of its oaths, of its favour and stories, and of its voice lines. */
  fate: number;
  imp: number;
  music: number;
  /** What it does on dispatch missions: code;value */
  pqskill: string;
  pqmiaoshu: string;
}

export interface RoleLevelRow {
  id: number;
  /** Character. */
  type: number;
  level: number;
  /** Experience from this level to the next. */
  exp: number;
  /** Attribute sets: its own, and what it gives as a follower. */
  attribute1: number;
  attribute2: number;
}

/** An item that gives experience to characters or pets. */
export interface ExpItemRow {
  goodsid: number;
  exp: number;
}

export interface AwakeningRow {
  id: number;
  /** Character. */
  type: number;
  /** From 1 on. */
  num: number;
  /** item;count|… */
  need: string;
  /** Attribute set that it gives. */
  attribute: number;
  skill_name: string;
  skill_png: number;
  skill_txt: string;
}

export interface FavourRow {
  id: number;
  type: number;
  level: number;
  /** Favour that fills the level. */
  need: number;
  /** Gift that reaching it gives, 0 for none. */
  gift: number;
}

/** A skill of a character at one level. */
export interface RoleSkillRow {
  id: number;
  /** Slot: 1 ultimate, 2 main, 3 and 4 follower. */
  tpye_role: number;
  type: number;
  level: number;
  name: string;
  png: number;
  txt1: string;
  /** What reaching this level costs: item;count|… */
  need: string;
  /** By oath level: energy, and cooldown in milliseconds. */
  energy: Cell;
  cd: Cell;
  /** By awakenings: what they take off the cooldown. */
  jxcd: Cell;
  /** Oaths and awakenings that change it: id|id */
  role_mingyun: Cell;
  role_tp: Cell;
  /** Effect on the skill bar while it is ready, 0 for none. */
  texiao: number;
}

export interface OathRow {
  id: number;
  type: number;
  level: number;
  name: string;
  png: number;
  txt: string;
  /** item;count|… */
  need: string;
  /** What it gives for good: attribute;hundredths of a percent */
  shiyue: string;
}

export interface RoleStoryRow {
  id: number;
  type: number;
  /** Favour level that opens it. */
  imp: number;
  tittle: string;
  txt: string;
}

export interface VoiceRow {
  id: number;
  /** Character. */
  type: number;
  /** 1 everyday, 2 in battle. */
  leixing: number;
  /** When it is said, from 1 greeting to 14 touched. */
  leixing2: number;
  /** Favour level that opens it. */
  imp: number;
  tittle: string;
  txt: string;
  music: string;
}

/** One element's factors against the others in ten-thousandths, in the order of the columns. */
export interface ElementRow {
  id: number;
  [against: `d${number}`]: number;
}
