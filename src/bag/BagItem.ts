/** One stack of items or one piece of equipment, as the server tells it. */
export interface BagItem {
  id: number;
  /** The item's id in the goods table. */
  entry: number;
  num: number;
  /** Its container; 0 for worn equipment. */
  page: number;
  /** 0 or missing: the quality of the item's row. */
  quality: number;
  /** 1: locked by the player. */
  l: number;
  /** Bonus that adds to the fight value. */
  t2: number;
  /** Ids of the sets it belongs to, separated by "|". */
  att1: string;
  /** Ids of element attributes, separated by ";". */
  att2: string;
  /** Ids of extra attributes, separated by ";". */
  att3: string;
  /** Gem holes: the gem's item id, 0 an empty hole, -1 none. */
  baoshi_1?: number;
  baoshi_2?: number;
  baoshi_3?: number;
  /** Its key on the worn pages 0, 5 and 7. */
  index?: number;
  /** Its place in the list of the adventure bag. */
  order?: number;
  /** Suit id; 0 for none. */
  t1?: number;
  /** Positions of the locked entries of `att3`, from 1, separated by ";". */
  att3_lock?: string;
  /** Modification id; 0 for none. */
  mogai?: number;
  /** 1: picked up from a map drop. */
  isDrop?: number;
  /** Above 0: the server time at which it expires. */
  count?: number;
  /** 1: may be traded. */
  isjiaoyi?: number;
  /** 1: gained in the current dungeon run. */
  is_dxc?: number;
  /** 1: serves only during the run and is no loot. */
  play_only?: number;
  /** Rolled traits of furniture: element;trait;value|… */
  jzatt1?: string;
  /** Rolled values of a statue, separated by ";". */
  skill_jiaju?: string;
  /** 1: the statue has its special strengthening. */
  skill_jiaju_yincang?: number;
  /** Strengthen level of SS equipment. */
  ss_qh?: number;
}

/** The records of one page by key; walking it visits them in ascending order of key. */
export type BagContainer = Readonly<Record<number, BagItem>>;
