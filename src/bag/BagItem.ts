// TODO(bag): a stand-in with only what other features need of it so far.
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
}
