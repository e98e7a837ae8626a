import type { Cell } from '../archive/cells';

// Rows of the tables that StoveConfig holds.

/** A set of attributes that something gives. */
export interface AttributeSetRow {
  id: number;
  maxdc: number;
  maxdef: number;
  maxhp: number;
  /** attribute;value|… */
  shuxing_type: string;
}

/** How one attribute is shown. */
export interface AttributeRow {
  id: number;
  /** With an X where the value goes; a "%" marks hundredths of a percent. */
  name: string;
  /** Field of the player record that holds it. */
  shuxing_type: string;
  /** Group on the character page, 0 for none. */
  attributesort: number;
}

/** Attributes of a pet on one level, or what one of its stages adds. */
export interface PetAttributeRow {
  id: number;
  maxdc: number;
  /** Milliseconds between two attacks. */
  attack_speed: number;
  /** Hundredths of a percent. */
  crit: number;
  crit_hurt: number;
  /** What the master gets: attribute;value|… */
  shuxing_type: string;
}

/** A level of refining, casting or forging a slot. */
export interface ForgeLevelRow {
  /** Slot and level in one number, see StoveConfig. */
  id: number;
  /** How much of the slot's material it takes. */
  material: number;
  maxdc: number;
  mindc: number;
  maxdef: number;
  mindef: number;
  hp: number;
  maxhp: number;
  mp: number;
  maxmp: number;
  blood: number;
  crit: number;
  huihun: number;
  crit_hurt: number;
  ignore_attack: number;
}

/** A level of strengthening weapon (1001) or armour (1002). */
export interface StrengthenRow {
  id: number;
  type: number;
  level: number;
  /** Gold. */
  tongqian: number;
  /** Attribute set. */
  attribute: number;
}

/** A level of an heirloom. */
export interface HeirloomRow {
  /** 1000 × (100 + slot) + level */
  id: number;
  need_item: number;
  num: number;
}

/** What strengthening, tempering or casting the whole body up to a level gives. */
export interface WholeBodyRow {
  id: number;
  /** Attribute set. */
  attribute: number;
}

/** A level of inner power. */
export interface InnerPowerRow {
  id: number;
  /** Pills it needs. */
  need_gold: number;
}

/** A level of one of the nine divine pillars. */
export interface PillarRow {
  id: number;
  type: number;
  level: number;
  /** Stones it needs. */
  num: number;
}

/** A recipe of the blacksmith's synthesis. */
export interface RecipeRow {
  id: number;
  /** 1 gems, 2 equipment, 3 items. */
  type: number;
  /** Item that it makes. */
  target: number;
  /** item;count|… */
  need_item1: string;
  need_gold: number;
  /** Most that can be held: item;count */
  pd_hc: string;
  need_level: number;
  /** Not 0: it has to be unlocked, and is named while only the level is short. */
  need_bl: number;
  /** Dungeon stages passed, or 50 and the abyss floor. */
  need_fuben: number;
  /** 1: not listed. */
  pingbi: number;
}

export interface RecipeTitleRow {
  id: number;
  /** Category. */
  type: number;
  name: string;
  /** Begins with 0 when the category is open. */
  open: string;
}

/** What recasting equipment of a grade costs, by its quality: item;count|… */
export interface RecastRow {
  id: number;
  [quality: `quality_${number}`]: string;
}

/** Heaven-given equipment: its suits, attributes and entries. */
export interface DivineRow {
  id: number;
  name: string;
  des: string;
  des_eff: string;
  des_4: string;
  des_6: string;
  colour: string;
}

/** An exchange of the workshop. */
export interface ExchangeRow {
  id: number;
  /** Tab, and what describes it; the last row that tells something counts. */
  type: number;
  name: string;
  /** When the tab opens: 1;level or 2;chapter;stage */
  yeqian: string;
  yeqian2: string;
  /** When the tab shows. */
  time3: Cell;
  time4: Cell;
  /** item;count */
  target: string;
  /** item;count|… */
  need_item: string;
  /** How often, empty for no limit. */
  xianzhi: Cell;
  /** Who sees it: kind;value */
  xianshi: string;
  /** From and to; 0 for none. */
  time1: Cell;
  time2: Cell;
}

/** What a modification adds to a piece. */
export interface ModificationRow {
  id: number;
  /** Equipment type. */
  type: number;
  /** Ten-thousandths of its attributes. */
  pow: number;
}
