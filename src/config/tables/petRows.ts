import type { Cell } from '../archive/cells';

// Rows of the tables that PetConfig holds.

/** A kind of pet. */
export interface PetRow {
  id: number;
  name: string;
  /** Its class: 1 damage, 2 support, 3 healing, 4 special. */
  type: number;
  /** Id of the text that explains the class. */
  typesm: number;
  /** 1 to 8. */
  element: number;
  /** 1 to 3. */
  quality: number;
  /** Skeletal figure, 0 for none, and its size where it is drawn. */
  cloth: number;
  scale: number;
  /** Attributes on level 1; those of higher levels follow that row. */
  att: number;
  /** Share of the master's attributes for each level, in hundredths of a percent. */
  add_per: number;
  /** Its own skill. */
  skill: number;
  /** Curve of its levels. */
  level: number;
  /** Highest stage|ladder */
  jinhua: string;
  juexing: string;
  /** Level at which the awakening of a pet not owned is shown. */
  limit: Cell;
  /** Items: the contract that summons it, and its essence. */
  judge: number;
  spirit: number;
  /** 1: listed only from the date in `open` on. */
  pingbi: number;
  open: Cell;
}

export interface PetLevelRow {
  id: number;
  /** Curve. */
  type: number;
  level: number;
  /** Experience that fills the level. */
  exp: number;
}

/** The step from a stage to the next. */
export interface EvolutionRow {
  id: number;
  /** Ladder. */
  type: number;
  jh_level: number;
  /** Name of the next stage. */
  name: string;
  /** Pet level that it needs. */
  limit: number;
  /** item;count|… */
  xiaohao: string;
  /** Attributes of the next stage. */
  att: number;
}

export interface PetAwakeningRow {
  id: number;
  /** Ladder. */
  type: number;
  jx_level: number;
  limit: number;
  /** Two costs, of which the second may be empty: item;count */
  xiaohao: string;
  xiaohao_ty: string;
  att: number;
}

/** A skill that a pet has by itself. */
export interface PetSkillRow {
  id: number;
  skill_name: string;
  /** 1 its own, 2 basic attack, 3 general. */
  skill_type: number;
  /** Its icon, then those of the three awakenings: icon;icon;icon;icon */
  skill_icon: string;
  /** With X, Y, Z and C for the values of `skill_jh`: base;step|… */
  skill_jysm: string;
  skill_jh: string;
  skill_jx1: string;
  skill_jx2: string;
  skill_jx3: string;
}

/** A skill that a pet learns from a book. */
export interface BookSkillRow {
  id: number;
  name: string;
  /** Rank, 1 to 3. */
  type: number;
  skill_icon: string;
  explain: string;
  /** The book. */
  goodsid: number;
  /** The ranks of one skill share it. */
  group_id: number;
}

/** The character of a pet, with what it does to its attributes. */
export interface PetCharacterRow {
  id: number;
  xingge: string;
  hp_att: Cell;
  att_att: Cell;
  def_att: Cell;
}

/** How likely a learnt skill takes the place of each of the four, in ten-thousandths: n;n;n;n */
export interface SkillOddsRow {
  id: number;
  gailv: string;
}
