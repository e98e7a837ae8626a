import type { Cell } from '@/config/archive/cells';
import { list, NO_ROWS, type RowTest, subset, type Table } from '@/config/archive/store';
import { GConst } from '@/core/const/GConst';
import { tsUtils } from '@/core/util/tsUtils';
import { PartnerRules, type PartnerRulesRow } from '../../shared/partners/PartnerRules';
import { RankTier } from '../../shared/rank/RankTier';
import { withShopTables } from '../../shared/shop/withShopTables';
import { type NodeGraph, type NodeRow, nodeGraph } from './nodeGraph';

/** The rules of a board. Costs and rewards are "item;count". */
export interface RulesRow {
  id: number;
  /** The keys that a run costs. */
  hddj_id2: string;
  /** The items that the points and the event's currency are. */
  hddj_id3: number;
  hddj_id5: number;
  /** The stamina that a run costs. */
  tili: number;
  /** What fleeing takes off the highest health, in ten-thousandths: from a fight, a raised fight, a boss, a raised boss. */
  escape_maxhp: string;
  /** How many blessings of the limited kinds a run may carry. */
  buff_num: number;
  /** What a new offer of blessings costs, and what declining one pays. */
  buff_shuaxin: string;
  buff_reward: string;
  /** What new goods in the shop on the way cost. */
  shop_shuaxin: string;
  /** The scale of the restored power: it is multiplied by the second number and divided by the first. */
  fengyin: string;
}

/** What a fight on the way asks for. */
export interface FightTaskRow {
  id: number;
  /** The kind of node where it is set: 3 fight, 4 boss, 5 final boss. */
  zd_type: number;
  renwu_num: Cell;
  text: string;
}

export interface DifficultyRow {
  id: number;
  /** The tasks that unlock it. */
  open: Cell;
  /** Gifts: of each run, of the first clear, of a fight, of a boss. */
  gift1: number;
  gift2: number;
  gift3: number;
  gift4: number;
}

export interface UnlockTaskRow {
  id: number;
  type: Cell;
  /** "kind;target". */
  renwu_num: Cell;
  text: string;
}

/** A curse of the rotation: affixes of the final boss. */
export interface CurseRow {
  id: number;
  citiao: Cell;
}

/** The keeper of the shop on the way: what he does and says, each "value;weight", joined by "|". */
export interface KeeperRow {
  id: number;
  action: string;
  text: string;
}

export interface GoodsRow {
  id: number;
  /** "1;item" or "2;blessing". */
  item: string;
  sum: number;
  price: number;
  huobi: number;
  /** "…;limit". */
  cishu: string;
  /** Number of the picture behind it. */
  ditu: number;
}

export interface BoardMapRow {
  id: number;
  /** Its picture. */
  map: string;
}

/** What the final fight asks for besides. */
export interface ChallengeRow {
  id: number;
  title: string;
  text: string;
  /** Milliseconds. */
  time: Cell;
}

export interface BlessingRow {
  id: number;
  name: string;
  explain: string;
  buff_id: number;
  /** Those of kinds 1 and 4 count against the limit. */
  type: number;
  pinzhi: number;
}

/** Bonuses for two, four and five blessings of a suit. */
export interface SuitRow {
  id: number;
  qianzhui: string;
  name2: string;
  des_2: string;
  name4: string;
  des_4: string;
  name5: string;
  des_5: string;
  /** Rows of the buff table. */
  att_2: number;
  att_4: number;
  att_5: number;
}

export interface RatingRow {
  id: number;
  /** Its picture. */
  result: string;
}

const isNumbered: RowTest = (_, key) => tsUtils.I.isNum(key);

/** The tables of a board. The second part of their names is the board's: `hhyss` of the dice board, `ssss` of Sands. */
export class BoardTables extends withShopTables(Object) {
  changliang: Table<RulesRow> = NO_ROWS;
  zhandourenwu: Table<FightTaskRow> = NO_ROWS;
  nandu: Table<DifficultyRow> = NO_ROWS;
  nandu2: Table<UnlockTaskRow> = NO_ROWS;
  lunhuan: Table<CurseRow> = NO_ROWS;
  shop1: Table<KeeperRow> = NO_ROWS;
  shop2: Table<GoodsRow> = NO_ROWS;
  map2: Table<BoardMapRow> = NO_ROWS;
  map: Table<NodeRow> = NO_ROWS;
  tiaozhan: Table<ChallengeRow> = NO_ROWS;
  buff: Table<BlessingRow> = NO_ROWS;
  taozhuangbuff: Table<SuitRow> = NO_ROWS;
  zdpj: Table<RatingRow> = NO_ROWS;
  /** The board's part of their names. */
  protected tableKey = '';
  private readonly partnerRules: Record<Cell, PartnerRules> = {};
  private readonly tiers: Record<Cell, RankTier> = {};

  /** The board's rules. */
  get rules(): RulesRow | undefined {
    return this.find('changliang', this.changliang, 1);
  }

  get keeper(): KeeperRow | undefined {
    return this.find('shop1', this.shop1, 1);
  }

  // The line-up and the fight's screen ask either board by the dice board's table names.

  /** What the final fight asks for besides its task. */
  get_hd_hhyss_tiaozhan_ById(id: Cell = 1): ChallengeRow | undefined {
    return this.find('tiaozhan', this.tiaozhan, id);
  }

  /** What a fight asks for. */
  get_hd_hhyss_zhandourenwu_ById(id: Cell): FightTaskRow | undefined {
    return this.find('zhandourenwu', this.zhandourenwu, id);
  }

  difficulty(id: Cell): DifficultyRow | undefined {
    return this.find('nandu', this.nandu, id);
  }

  unlockTask(id: Cell): UnlockTaskRow | undefined {
    return this.find('nandu2', this.nandu2, id);
  }

  curse(id: Cell): CurseRow | undefined {
    return this.find('lunhuan', this.lunhuan, id);
  }

  goods(id: Cell): GoodsRow | undefined {
    return this.find('shop2', this.shop2, id);
  }

  boardMap(id: Cell): BoardMapRow | undefined {
    return this.find('map2', this.map2, id);
  }

  node(id: Cell): NodeRow | undefined {
    return this.find('map', this.map, id);
  }

  blessing(id: Cell): BlessingRow | undefined {
    return this.find('buff', this.buff, id);
  }

  suit(id: Cell): SuitRow | undefined {
    return this.find('taozhuangbuff', this.taozhuangbuff, id);
  }

  /** The rating of a fight. */
  rating(id: Cell): RatingRow | undefined {
    return this.find('zdpj', this.zdpj, id);
  }

  /** The nodes of a board map by name; none for an unknown one. */
  getMapByMap(map: Cell): NodeGraph {
    return nodeGraph(list(this.map, isNumbered).filter((row) => Number(row.map) === Number(map)));
  }

  parse_hd_xhmt_tqz01(table: Table<PartnerRulesRow>): void {
    fill(this.partnerRules, table, PartnerRules);
  }

  xls_hd_xhmt_tqz01(id: Cell = 1): PartnerRules | null {
    return this.partnerRules[id] ?? missing('hd_xhmt_tqz01', id);
  }

  parse_rc_phb(table: Table<Parameters<RankTier['parse']>[0]>): void {
    fill(this.tiers, table, RankTier);
  }

  /** What the places of the ranking get. */
  get_xls_rc_phb(): Readonly<Record<Cell, RankTier>> {
    return this.tiers;
  }

  xls_rc_phb(id: Cell): RankTier | null {
    return this.tiers[id] ?? missing('rc_phb', id);
  }

  private find<R>(name: string, table: Table<R>, id: Cell): R | undefined {
    const row = table[id];
    if (!row) GConst.warnTip(`hd_${this.tableKey}_${name} hasn't data--id:${id}`);
    return row;
  }
}

/** Fills `known` with what the numbered rows are parsed to. */
function fill<R extends object, T extends { parse(row: R): void }>(
  known: Record<Cell, T>,
  table: Table<R>,
  Parsed: new () => T,
): void {
  for (const [key, row] of Object.entries(subset(table, isNumbered))) (known[key] ??= new Parsed()).parse(row!);
}

function missing(table: string, id: Cell): null {
  console.error(`${table}表没有id为${id}的数据`);
  return null;
}
