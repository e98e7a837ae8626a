import type { Cell } from '../archive/cells';
import type { ShopCurrency } from './ShopRecord';

// Rows of the tables that LocalConfig holds as they are. Composite cells tell their form behind the column.

/** A map: scene ids, kind and sounds. */
export interface MapRow {
  id: number;
  name: string;
  /** Id of the walk grid and pictures. */
  sceneid: number;
  /** Map-type code, see DungeonsRule. */
  type: number;
  chapter: number;
  /** 1 on copy maps. */
  copy: number;
  /** 1 on cross-server maps. */
  cross: number;
  /** Name of the picture of the map's name. */
  dtmz: string;
  bgm: string;
  /** Suffix of the walking sound. */
  walk_music: string;
  /** x;picture */
  miniMap: string;
}

/** An equipment suit. */
export interface SuitRow {
  id: number;
  name: string;
  icon1: string;
  /** Pieces needed for the three bonuses: n|n|n */
  zuhe: string;
  name2: string;
  name4: string;
  name6: string;
  des_2: string;
  des_4: string;
  des_6: string;
}

/** A weapon or armour look, which is also a special attribute of equipment. */
export interface StyleRow {
  id: number;
  /** Suffix of the attack sound. */
  music: string;
  eff: number;
  eff1: number;
  eff2: number;
  eff3: number;
  eff4: number;
  icon: string;
  des_eff: string;
}

/** An extra attribute that equipment may carry. */
export interface ExtraAttributeRow {
  id: number;
  des: string;
  /** value;value */
  des1: string;
  level: number;
  /** Id of an attribute set. */
  att_eff: number;
}

export interface SuitBonusRow {
  id: number;
  name: string;
  quality: number;
  /** attribute;value|… */
  Effect1: string;
  Effect2: string;
}

/** Pieces that strengthen each other when worn together. */
export interface CombinationRow {
  id: number;
  name: string;
  /** item;item */
  need_goods: string;
  num_1: Cell;
  num_2: Cell;
  /** attribute;value|… */
  Effect1: string;
  Effect2: string;
}

/** Where a material is found: up to three modules to open. */
export interface MaterialHintRow {
  id: number;
  clickTarget1: string;
  clickParam1: Cell;
  icon1: string;
  clickTarget2: string;
  clickParam2: Cell;
  icon2: string;
  clickTarget3: string;
  clickParam3: Cell;
  icon3: string;
}

/** What a reset costs and gives back. */
export interface ResetRow {
  id: number;
  /** First and later resets: item;count;x;percent|… */
  reset: string;
  /** first|later */
  text: string;
  text1: string;
}

export interface WarehouseTabRow {
  id: Cell;
  name: string;
  type: Cell;
  use: Cell;
  capacity1: Cell;
}

/** A choice of the warehouse's drop-down lists. */
export interface FilterRow {
  id: number;
  /** Warehouse tab, 0 for all. */
  type: number;
  /** Item type that it selects, 0 for all. */
  type_1: number;
  name: string;
  png: number;
}

export interface ShakeRow {
  id: number;
  level: number;
}

/** Where a skill effect stands beside its actor. */
export interface PlacementRow {
  id: number;
  type: number;
  /** kind;pixels, where kind 2 is the other way */
  type_x: string;
  type_y: string;
  type_mul: Cell;
}

export interface ScaleRow {
  id: number;
  type_mul: Cell;
}

export interface SkillGroupRow {
  id: number;
  group_id: number;
  index: number;
  length: number;
  skill_id: number;
}

export interface MonsterSkillRow {
  id: number;
  name: string;
  png: string;
}

export interface BuffRow {
  id: number;
  /** Frame of the icon, 1 to 4. */
  type: number;
  icon: number;
  buff_name: string;
  explain: string;
  /** Name of a lasting buff in the server's answer; its icon is an item's. */
  bl_name: string;
  /** Effect shown on its bearer. */
  texiao: number;
}

/** A quality that elite monsters carry. */
export interface EliteRow {
  id: number;
  name: string;
  eff: number;
  buff: number;
}

export interface CampaignSkillRow {
  id: number;
  skill_name: string;
  skill_name2: string;
  skill_icon: string;
  skill_xxsm: string;
  num_x1: number;
  num_x2: number;
}

export interface LevelSuitRow {
  id: number;
  /** Pieces needed. */
  num: number;
}

/** A step of a newcomer-guide track. */
export interface GuideStepRow {
  id: number;
  gaoliang: number;
  duihuatxt: number;
}

/** What a guide step highlights. */
export interface HighlightRow {
  id: number;
  Interface: string;
  Button: string;
  shou: string;
  /** Item of a list on the way, -1 for none. */
  list: number;
  gaoliang: number;
  mask: number;
  shouopen: number;
  shoutxt: string;
  effect: string;
}

export interface DialogueRow {
  id: number;
  name: string;
  picture: string;
  coordinate: string;
  state: Cell;
  show: Cell;
  sound: string;
  effect: string;
  text: string;
}

export interface PreviewRow {
  id: number;
  openday: number;
  daojishi: number;
  banner: string;
}

export interface ExplainRow {
  id: number;
  /** Title. */
  type: string;
  Explain: string;
}

/** The look of a dungeon event on the map. */
export interface DungeonEventRow {
  id: number;
  sjId: number;
  /** Empty, or subkind;subkind */
  type2: string;
  clothid: number;
  /** Minimap pictures of a live and of a finished event. */
  clothid2: string;
  clothid3: string;
}

/** A dungeon event that lets the player choose. */
export interface ChoiceEventRow {
  id: number;
  title: string;
  miaoshu: string;
  /** far style|far animation|radius in cells|near style|near animation */
  shijian_longgu: string;
  talk: string;
  choose1: string;
  choose2: string;
  choose3: string;
  choose4: string;
}

export interface LoadingTextRow {
  id: number;
  text: string;
  /** Weight when one is drawn. */
  probability: number;
}

export interface BlessingRow {
  id: number;
  /** Its row of the buff table. */
  buff: number;
  name: string;
  /** Quality, 1 to 4. */
  pinzhi: number;
  explain1: string;
  png: string;
}

/** Advice after a defeat: up to four modules to open. */
export interface DefeatAdviceRow {
  id: number;
  clickTarget1: string;
  clickParam1: Cell;
  clickTarget2: string;
  clickParam2: Cell;
  clickTarget3: string;
  clickParam3: Cell;
  clickTarget4: string;
  clickParam4: Cell;
}

export interface PrayerTreeRow {
  id: number;
  name: string;
  /** Item that it is shown by. */
  goods: number;
  /** Share of the idle experience, in ten-thousandths. */
  exp: number;
  /** Milliseconds until it is full. */
  time: number;
  /** What it gives, and how many an hour. */
  wupin: number;
  num: number;
}

export interface VipRow {
  id: number;
  condition: number;
  ingot: number;
  content: string;
  gift: number;
}

export interface FirstChargeRow {
  id: number;
  money: number;
  ingot: number;
}

export interface FirstChargeGiftRow {
  id: number;
  gift1: number;
  gift2: number;
  png0: string;
}

export interface PassTaskRow {
  id: number;
  id_1: number;
  type_1: number;
  need_1: number;
  need_2: number;
  gift: number;
  text: string;
  num: number;
  clickTarget: string;
  clickParam: Cell;
}

export interface PassActivityRow {
  id: number;
  name: string;
  goods_id: number;
  goods2_id: number;
  goods3_id: number;
  goods4_id: number;
}

export interface DrawCostRow {
  id: number;
  /** item;count */
  xiaohao: string;
}

/** A row of the shops other than the mysterious one. */
export interface ShopExchangeRow {
  id: number;
  item: number;
  price: number;
  /** kind|limit */
  cishu: string;
  sum: number;
  gold_type: ShopCurrency;
  need_lv: number;
  need_vip: number;
  ditu: number;
  shop_type: number;
  condition: string;
  need_day: Cell;
}

/** A row of the mysterious shop. */
export interface ShopInfoRow {
  id: number;
  item: number;
  price: number;
  /** kind|limit */
  cishu: string;
  num: number;
  gold_type: ShopCurrency;
  tanchuang: number;
}

/** A row of the gift shop. */
export interface GiftShopRow {
  id: number;
  gift1: number;
  gift2: number;
  price: number;
  name: string;
  /** kind|limit */
  cishu: string;
  num: number;
  gold_type: ShopCurrency;
  need_lv: number;
  need_vip: number;
  type: number;
  ditu: number;
  tanchuang: number;
  kejin: number;
  biaoqian: number;
  zhekou: number;
}

export interface SuitAffixRow {
  id: number;
  name: string;
  quality: number;
  mindc: number;
  maxdc: number;
  mindef: number;
  maxdef: number;
  maxhp: number;
  crit: number;
  blood: number;
  ignore_attack: number;
  crit_hurt: number;
  huihun: number;
}

export interface BlessingTextRow {
  id: number;
  explain1: string;
}

/** An item, a piece of equipment, a gem, a piece of furniture or a currency. */
export interface GoodsRow {
  id: number;
  name: string;
  icon: number;
  /** Large picture in the collection manual. */
  icon2: number;
  sylx: Cell;
  type: number;
  quality: number;
  des: string;
  des2: string;
  /** How it is obtained. */
  des3: string;
  des4: string;
  des5: string;
  /** kind;value, where kind is 1 player level, 2 reincarnation level, 3 highest equipment grade */
  need_level: string;
  need_zhuan: number;
  /** Of furniture: above 2 it shows a skill, 4 is a statue. */
  level: number;
  mindc: number;
  maxdc: number;
  mindef: number;
  maxdef: number;
  maxhp: number;
  crit: number;
  /** Special attribute, see `goods_att2`. */
  t2: number;
  /** Combination, see `mZuhe`. */
  t3: number;
  /** 0: can be used from the bag. */
  use: number;
  hc: number;
  huishou: number;
  crit_reduce: number;
  jieshu: number;
  price: number;
  /** 1: gone the next early morning. */
  count2: number;
  order: number;
  r_item: Cell;
  good_item: Cell;
  gift: Cell;
  /** suit|suit */
  att1: Cell;
  /** element;element */
  att2: Cell;
  /** extra attribute;… */
  att3: Cell;
  type2: Cell;
  /** effect;x;y */
  effect: Cell;
  style: number;
  /** attribute;value|… */
  attributealltype: Cell;
  /** Suit, see `mSuitBefore`. */
  t1: Cell;
  /** Gem type that fits its holes|… */
  baoshi: Cell;
  /** Warehouse tab. */
  cangku: number;
  lihui: Cell;
  lihui2: Cell;
  /** 1: exists only inside a dungeon run. */
  dixiacheng: number;
  zhuanhua1: Cell;
  zhuanhua2: Cell;
  zhuanhua4: Cell;
  zhuanhua5: Cell;
  /** Collection manual: category;0 when its look can be applied */
  tujian: Cell;
  /** What applying its look costs: item;count */
  huanhua: string;
  sort: Cell;
  /** skin;skin */
  pifu: Cell;
  /** Smelt value. */
  pobai: Cell;
  /** Furniture: building type;layer;space */
  jzsx: string;
  /** Furniture: rows;columns */
  jzfg: string;
  /** "1": only one may stand on the street. */
  jzlimit: Cell;
  jzbj: Cell;
  jzatt1: Cell;
  skill_jiaju: Cell;
  skill_jiaju_yincang: Cell;
  /** Statue: text;text */
  dxsm: string;
  /** Statue: character;number of its skill */
  roleskill: string;
  itemEff: number;
  /** What plays in its tip: effect;scale */
  tipEff: string;
}
