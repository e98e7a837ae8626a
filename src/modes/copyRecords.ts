/** What the server tells the copy service. */

/** A number, which may arrive as decimal text. */
type Num = number | string;
type Flag = boolean | number;

export interface PauseAnswer {
  type: Num;
  success: Flag;
}

/** How far the player got in the dungeon. */
export interface DungeonsInfo {
  /** Highest cycle; above 1, every chapter and stage counts as cleared. */
  dxc_highest_zhoumu: Num;
  dxc_highest_zhangjie: Num;
  /** Highest stage cleared in that chapter, 0 for none. */
  dxc_highest_guanqia: Num;
  dxc_highest_boss?: Num;
  /** Runs begun. */
  dxc_cishu?: Num;
  /** Reward multiplier; 0 or less counts as 1. */
  beishu?: Num;
  /** 0 until the multiplier was raised once. */
  first_time_shuangbei?: Num;
  /** The last choice: cycle_chapter_stage. */
  select?: string;
}

/** An event point of a floor; its scene object has the slot key + 1 as its id. */
export interface DungeonEventSlot {
  /** 0 portal, 4 altar, 5 prophecy stone, 6 routine event, 9 choice event, 10 ancient altar. */
  sj_type: Num;
  arg_1?: Num;
  /** Of a choice event: the index of the outcome by option number. */
  arg_2?: Num | Record<string, Num>;
  arg_3?: Num;
  arg_4?: Num;
  x: number;
  y: number;
  lock?: Flag;
}

/** The floor that the player is on. */
export interface DungeonsEventInfo {
  /** The floor's row in the tower and in endless mode; in the abyss that row + 1. */
  id?: Num;
  /** Floor within the run, from 0; 2 or more is the last one. */
  door: Num;
  /** 1 once the portal is open. */
  door_status: Num;
  /** 1 once the floor's boss is defeated. */
  boss: Num;
  /** Seconds that the party may stay on a passed floor of endless mode. */
  stay?: Num;
  /** Finished events by slot key. */
  done?: Record<string, DungeonEventSlot>;
  sjInfo: Record<string, DungeonEventSlot>;
}

/** The blessings that an altar offers; without any, the altar is used up. */
export interface AltarOffer {
  ret?: Num[] | Record<string, unknown>;
  /** The altar's slot key. */
  sjid?: Num;
  /** Picks left after this one. */
  num?: Num;
  /** A hidden card that was revealed earlier. */
  select?: Num;
}

export interface ProphecyTask {
  id: Num;
  door: Num;
  /** 0 while unfinished. */
  state: Num;
  value?: Num;
}

export interface DungeonsYuyan {
  list: ProphecyTask[] | Record<string, ProphecyTask>;
}

/** How a run ended. */
export interface Settlement {
  /** The run was won. */
  get?: Flag;
  /** After a defeat: the loot stays with the player all the same. */
  get2?: Flag;
  from?: Num;
  exp?: Num;
  gold?: Num;
  /** Challenge points. */
  jifen?: Num;
  /** Not 0: half of `gold` comes from the alchemy workshop. */
  amgf_active: Num;
  /** Keys are the ids of items that are not loot of this run. */
  equip_set?: Record<string, unknown>;
}

export interface AbgrundInfo {
  highest: Num;
  select: Num;
  /** 0 while the weekly chest is not taken. */
  week_gift: Num;
  week_highest: Num;
  /** "1" by floor id once its gift is taken. */
  gift_list: Record<string, Num>;
}

/** Guides and unlocks by id; 0 has not been played yet. */
export interface InitGuide {
  list: Record<number, number>;
}

export interface NoticeInfo {
  type: Num;
  /** By notice id: it has popped up, its link was opened, its reward is taken. */
  list: Record<string, { log: Num; log2: Num; reward: Num }>;
}

/** Expedition skills: those chosen, whether a new choice is offered, and the offer. */
export interface ZtjnInfo {
  choice: Num[];
  new: Num;
  /** The offered skills, at the keys 1 to 3. */
  rand: Record<number, Num>;
}

export interface BountyInfo {
  /** The progress of the campaign track, and of the level track. */
  zhang?: Num;
  lfs?: Num;
  is_pay: Num;
  /** By row number: the states of the free and of the paid reward. */
  data: Record<string, Num[]>;
}
