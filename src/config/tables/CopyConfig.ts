import { DefConst } from '@/core/const/DefConst';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { type Cell, isSame, toNumber } from '../archive/cells';
import { groupBy, isNotZero, isValid, keyBy, list, NO_ROWS, type Table } from '../archive/store';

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

/** Dungeons, plots, idle rewards and the world around them. */
export class CopyConfig {
  private rankData: Table<RankRewardRow> = NO_ROWS;
  private _damijingData: Table<ModeRow> = NO_ROWS;
  private _damiShopData: Table<ModeShopRow> = NO_ROWS;
  private _petData: Table<GuildPetRow> = NO_ROWS;
  private gonghuiMapData: Table<ModeRow> = NO_ROWS;
  private hulaoguanData: Table<ScoreRewardRow> = NO_ROWS;
  private yilingData: Table<ScoreRewardRow> = NO_ROWS;
  private bossXsData: Table<BossBountyRow> = NO_ROWS;
  private bossGmcsData: Table<BossTicketRow> = NO_ROWS;
  private xuanShangData: Table<CityTaskRow> = NO_ROWS;
  zhiXianData: Table<CityTaskRow> = NO_ROWS;
  private tsData: Table<ModeRow> = NO_ROWS;
  private tsActData: Table<ModeRow> = NO_ROWS;
  private tsIndData: Table<ItemGiftRow> = NO_ROWS;
  private zzMapData: Table<ConquestMapRow> = NO_ROWS;
  private zzRewardData: Table<ConquestRewardRow> = NO_ROWS;
  private dujieData: Table<TribulationRow> = NO_ROWS;
  private dujielevelData: Table<TribulationLevelRow> = NO_ROWS;
  private worldmapData: Table<WorldMapRow> = NO_ROWS;
  private worldgiftData: Table<ConquestRewardRow> = NO_ROWS;
  private guajisyData: Table<IdleExpRow> = NO_ROWS;
  private guajiBossData: Table<IdleBossRow> = NO_ROWS;
  private zxgcopyData: Table<HardCopyRow> = NO_ROWS;
  private jwhxData: Table<EchoRow> = NO_ROWS;
  private dxcZjData: Table<DungeonChapterRow> = NO_ROWS;
  private dxcGqData: Table<DungeonStageRow> = NO_ROWS;
  plotData: Table<PlotRow> = NO_ROWS;
  plotData2: Table<PlotLineRow> = NO_ROWS;
  yuyanShijian: Table<ProphecyRow> = NO_ROWS;
  private mijingData: Table<SecretRealmRow> = NO_ROWS;

  /** The highest id among conquest maps and tribulation tiers, once their lists are built. */
  maxZZNum = 0;
  private zzMapArr: ConquestMapRow[][] | null = null;
  private dujieArr: TribulationRow[][] | null = null;
  private worldmapDic: Record<string, WorldMapRow[][]> | null = null;

  parseRank(table: Table<RankRewardRow>): void {
    this.rankData = table;
  }

  getRankList(type: Cell): readonly RankRewardRow[] {
    return groupBy(list(this.rankData), 'type')[type] ?? [];
  }

  /** The reward of a floor: the first row that reaches it, and the last one for all above. */
  getRankGift(type: Cell, floor: number): RankRewardRow | undefined {
    const rows = this.getRankList(type);
    const last = rows.at(-1);
    return rows.find((row) => toNumber(row.cengshu) >= floor) ?? (toNumber(last?.cengshu) <= floor ? last : undefined);
  }

  parseDamijing(table: Table<ModeRow>): void {
    this._damijingData = table;
  }

  getDamijingInfo(id: Cell): ModeRow | undefined {
    return this._damijingData[id];
  }

  parseDamijingShop(table: Table<ModeShopRow>): void {
    this._damiShopData = table;
  }

  getDamijingShopwByType(type: Cell): readonly ModeShopRow[] {
    return groupBy(list(this._damiShopData, isNotZero), 'type')[type] ?? [];
  }

  parsePet(table: Table<GuildPetRow>): void {
    this._petData = table;
  }

  getPetArr(): readonly GuildPetRow[] {
    return list(this._petData, isValid);
  }

  parseGonghuiMap(table: Table<ModeRow>): void {
    this.gonghuiMapData = table;
  }

  getGonghuiArr(): readonly ModeRow[] {
    return list(this.gonghuiMapData, isNotZero);
  }

  parseHuLaoGuanData(table: Table<ScoreRewardRow>): void {
    this.hulaoguanData = table;
  }

  getHuLaoGuanArr(): ScoreRewardRow[] {
    return [...list(this.hulaoguanData, isValid)];
  }

  getHuLaoGuanArrByJiFen(fen: Cell): ScoreRewardRow[] {
    return list(this.hulaoguanData).filter((row) => isSame(row.fen, fen));
  }

  parseYiLingGuanData(table: Table<ScoreRewardRow>): void {
    this.yilingData = table;
  }

  getYiLingArr(): ScoreRewardRow[] {
    return [...list(this.yilingData, isValid)];
  }

  getYiLingArrByJiFen(fen: Cell): ScoreRewardRow[] {
    return list(this.yilingData).filter((row) => isSame(row.fen, fen));
  }

  parseBossXsData(table: Table<BossBountyRow>): void {
    this.bossXsData = table;
  }

  getBossXsArr(): BossBountyRow[] {
    return [...list(this.bossXsData, isValid)];
  }

  getBossXsArrByType(type: Cell): BossBountyRow[] {
    return list(this.bossXsData).filter((row) => isSame(row.type_id, type));
  }

  parseBossGmcsData(table: Table<BossTicketRow>): void {
    this.bossGmcsData = table;
  }

  /** What further boss fights cost. */
  getBossGmcsInfo(id: Cell): BossTicketRow | undefined {
    return this.bossGmcsData[id];
  }

  parseXuanShangData(table: Table<CityTaskRow>): void {
    this.xuanShangData = table;
  }

  getXuanShangArrByType(id: Cell): CityTaskRow[] {
    return list(this.xuanShangData).filter((row) => isSame(row.id, id));
  }

  parseZhiXianData(table: Table<CityTaskRow>): void {
    this.zhiXianData = table;
  }

  getZhiXianArrByType(id: Cell): CityTaskRow[] {
    return list(this.zhiXianData).filter((row) => isSame(row.id, id));
  }

  parseTianshen1(table: Table<ModeRow>): void {
    this.tsData = table;
  }

  getListByType(type: Cell): ModeRow[] {
    return list(this.tsData).filter((row) => isSame(row.type, type));
  }

  parseTianshen2(table: Table<ModeRow>): void {
    this.tsActData = table;
  }

  getActTSByid(id: Cell): ModeRow | undefined {
    return this.tsActData[id];
  }

  parseTianshen3(table: Table<ItemGiftRow>): void {
    this.tsIndData = table;
  }

  getIndGift(item: Cell): ItemGiftRow | undefined {
    return keyBy(list(this.tsIndData), 'item')[item];
  }

  parseZZMap(table: Table<ConquestMapRow>): void {
    this.zzMapData = table;
  }

  /** The conquest maps of each chapter. */
  getZZChapters(): ConquestMapRow[][] {
    return (this.zzMapArr ??= this.numbered(list(this.zzMapData, isNotZero), 'type'));
  }

  getZZMapInfo(id: Cell): ConquestMapRow | undefined {
    return this.zzMapData[id];
  }

  parseZZReward(table: Table<ConquestRewardRow>): void {
    this.zzRewardData = table;
  }

  getZZRewByChapter(id: Cell): ConquestRewardRow | undefined {
    return this.zzRewardData[id];
  }

  parseDujie(table: Table<TribulationRow>): void {
    this.dujieData = table;
  }

  /** The rows of each tribulation tier. */
  getDujieList(): TribulationRow[][] {
    return (this.dujieArr ??= this.numbered(list(this.dujieData, isNotZero), 'tj_id'));
  }

  getDujieById(id: Cell): TribulationRow | undefined {
    return this.dujieData[id];
  }

  /** The first row of tier i + 1. */
  getDujieByType(i: number): TribulationRow | undefined {
    return this.getDujieList()[i]?.[0];
  }

  /** Row n, from 1, of a tier. */
  getDujieTypend(tier: number, n: number): TribulationRow | undefined {
    return this.getDujieList()[tier - 1]?.[n - 1];
  }

  /** Marks the tier that a rise in level has reached: tier n opens at level 200 + 100 n. */
  getDujieByLevel(level: number, oldLevel: number): void {
    for (let i = this.getDujieList().length - 1; i >= 0; i--) {
      const opens = 100 * i + 300;
      if (level >= opens && opens > oldLevel && oldLevel > 0) {
        GameService.myDetail.redP.redPChange(DefConst.RP_DUJIE, i + 1);
      }
    }
  }

  parseDujieLevel(table: Table<TribulationLevelRow>): void {
    this.dujielevelData = table;
  }

  /** The row whose level is reached while the next one's isn't; the last row has no next. */
  getCurrDujie(level: number): TribulationLevelRow | undefined {
    for (const key in this.dujielevelData) {
      const row = this.dujielevelData[key]!;
      const next = this.dujielevelData[Number(key) + 1];
      if (!next || (toNumber(row.need_level) <= level && toNumber(next.need_level) > level)) return row;
    }
    return undefined;
  }

  getDujieLevelArr(): TribulationLevelRow[][] {
    return places(list(this.dujielevelData, isNotZero), 'id');
  }

  getDujieLevelById(id: Cell): TribulationLevelRow | undefined {
    return this.dujielevelData[id];
  }

  parseYouXiDiTu(table: Table<WorldMapRow>): void {
    this.worldmapData = table;
  }

  /** The open places of a group of the world map; what opens later shows after the next start. */
  getYouXiDiTu(type0: Cell): WorldMapRow[][] {
    if (!this.worldmapDic) {
      const days = OtherUtil.calcOpenserverTime();
      const open = list(this.worldmapData, isNotZero).filter((row) => toNumber(row.open) <= days);
      const groups = Object.entries(groupBy(open, 'type0')) as [string, WorldMapRow[]][];
      this.worldmapDic = Object.fromEntries(
        groups.map(([group, rows]) => [group, places(rows, 'type1').filter(Boolean)]),
      );
    }
    return this.worldmapDic[type0] ?? [];
  }

  parseWorldMapGift(table: Table<ConquestRewardRow>): void {
    this.worldgiftData = table;
  }

  getWorldName(id: Cell): ConquestRewardRow | undefined {
    return this.worldgiftData[id];
  }

  parseGuajiSyInfo(table: Table<IdleExpRow>): void {
    this.guajisyData = table;
  }

  getGuajiSyByZZ(level: Cell): IdleExpRow | undefined {
    return this.guajisyData[level];
  }

  parseGuajiBossInfo(table: Table<IdleBossRow>): void {
    this.guajiBossData = table;
  }

  getGuajiBossArr(): readonly IdleBossRow[] {
    return list(this.guajiBossData, isNotZero);
  }

  getGuajiBossByZZ(level: Cell): IdleBossRow | undefined {
    return this.guajiBossData[level];
  }

  parseZxgInfo(table: Table<HardCopyRow>): void {
    this.zxgcopyData = table;
  }

  /** The rows of difficulty n, counted from 1. */
  getZxgCopyInfoByType(n: Cell): HardCopyRow[] {
    return list(this.zxgcopyData, isNotZero).filter((row) => toNumber(row.hard) + 1 === toNumber(n));
  }

  parseJwhxInfo(table: Table<EchoRow>): void {
    this.jwhxData = table;
  }

  getJwhxByid(id: Cell): EchoRow | undefined {
    return this.jwhxData[id];
  }

  parsedxcZjInfo(table: Table<DungeonChapterRow>): void {
    this.dxcZjData = table;
  }

  getDxcZjArr(): readonly DungeonChapterRow[] {
    return list(this.dxcZjData, isValid);
  }

  parsedxcGqInfo(table: Table<DungeonStageRow>): void {
    this.dxcGqData = table;
  }

  getDxcgqData(id: Cell): DungeonStageRow | undefined {
    return this.dxcGqData[id];
  }

  /** The chapters of a cycle, in their order. */
  getdxcGqDicByType(difficulty: Cell): readonly DungeonStageRow[] {
    return groupBy(list(this.dxcGqData, isValid), 'difficulty')[difficulty] ?? [];
  }

  parsePlot(table: Table<PlotRow>): void {
    this.plotData = table;
  }

  parsePlot2(table: Table<PlotLineRow>): void {
    this.plotData2 = table;
  }

  parseYuyanShijian(table: Table<ProphecyRow>): void {
    this.yuyanShijian = table;
  }

  getYuyanShijianArr(): Table<ProphecyRow> {
    return this.yuyanShijian;
  }

  getYuyanShijianItem(id: Cell): ProphecyRow | undefined {
    return this.yuyanShijian[id];
  }

  /** Portals are shown from the scene's own messages. */
  parseChuanSongMeng(_table: Table<PortalRow>): void {}

  parseMijing(table: Table<SecretRealmRow>): void {
    this.mijingData = table;
  }

  getMijingDic(): readonly SecretRealmRow[] {
    return list(this.mijingData, isValid);
  }

  getMijingDicByCanshu(canshu: Cell): SecretRealmRow[] | undefined {
    const rows = this.getMijingDic().filter((row) => toNumber(row.canshu) === toNumber(canshu));
    if (rows.length) return rows;
    console.error('获取mijing列表为空！ CopyConfig getMijingDicByCanshu');
    return undefined;
  }

  private numbered<R extends { id: number }>(rows: readonly R[], column: keyof R & string): R[][] {
    for (const row of rows) if (row.id > this.maxZZNum) this.maxZZNum = row.id;
    return places(rows, column);
  }
}

/** Rows by a column that counts from 1, at the place of its value less 1. */
function places<R extends object>(rows: readonly R[], column: keyof R & string): R[][] {
  const found: R[][] = [];
  for (const row of rows) {
    const at = toNumber(row[column] as Cell) - 1;
    if (at >= 0) (found[at] ??= []).push(row);
  }
  return found;
}
