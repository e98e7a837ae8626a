/*
 * Keeps the tables for dungeons, plots, idle rewards and the world map, and answers lookups on
 * them. Each table comes in whole through its parse method and is then read by key, filtered by a
 * column or grouped. Conquest maps, tribulation tiers and world map places are arranged into
 * nested lists on first request and kept, so their tables must be parsed before anyone asks for
 * them. The first two also share one running maximum of ids. Apart from the tables, the code reads
 * the days since the server opened and sets red points for tribulation tiers.
 */
import { DefConst } from '@/core/const/DefConst';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { type Cell, isSame, toNumber } from '../archive/cells';
import { groupBy, isNotZero, isValid, keyBy, list, NO_ROWS, type Table } from '../archive/store';
import type * as Rows from './copyRows';

/** Dungeons, plots, idle rewards and the world around them. */
export class CopyConfig {
  /**
   * The tables start as NO_ROWS instead of undefined, so getters can index them even before
   * parsing.
   */
  private rankData: Table<Rows.RankRewardRow> = NO_ROWS;
  private _damijingData: Table<Rows.ModeRow> = NO_ROWS;
  private _damiShopData: Table<Rows.ModeShopRow> = NO_ROWS;
  private _petData: Table<Rows.GuildPetRow> = NO_ROWS;
  private gonghuiMapData: Table<Rows.ModeRow> = NO_ROWS;
  private hulaoguanData: Table<Rows.ScoreRewardRow> = NO_ROWS;
  private yilingData: Table<Rows.ScoreRewardRow> = NO_ROWS;
  private bossXsData: Table<Rows.BossBountyRow> = NO_ROWS;
  private bossGmcsData: Table<Rows.BossTicketRow> = NO_ROWS;
  private xuanShangData: Table<Rows.CityTaskRow> = NO_ROWS;
  zhiXianData: Table<Rows.CityTaskRow> = NO_ROWS;
  private tsData: Table<Rows.ModeRow> = NO_ROWS;
  private tsActData: Table<Rows.ModeRow> = NO_ROWS;
  private tsIndData: Table<Rows.ItemGiftRow> = NO_ROWS;
  private zzMapData: Table<Rows.ConquestMapRow> = NO_ROWS;
  private zzRewardData: Table<Rows.ConquestRewardRow> = NO_ROWS;
  private dujieData: Table<Rows.TribulationRow> = NO_ROWS;
  private dujielevelData: Table<Rows.TribulationLevelRow> = NO_ROWS;
  private worldmapData: Table<Rows.WorldMapRow> = NO_ROWS;
  private worldgiftData: Table<Rows.ConquestRewardRow> = NO_ROWS;
  private guajisyData: Table<Rows.IdleExpRow> = NO_ROWS;
  private guajiBossData: Table<Rows.IdleBossRow> = NO_ROWS;
  private zxgcopyData: Table<Rows.HardCopyRow> = NO_ROWS;
  private jwhxData: Table<Rows.EchoRow> = NO_ROWS;
  private dxcZjData: Table<Rows.DungeonChapterRow> = NO_ROWS;
  private dxcGqData: Table<Rows.DungeonStageRow> = NO_ROWS;
  /**
   * The plot tables have no getter in this class, so the public fields are the way to read them.
   */
  plotData: Table<Rows.PlotRow> = NO_ROWS;
  plotData2: Table<Rows.PlotLineRow> = NO_ROWS;
  yuyanShijian: Table<Rows.ProphecyRow> = NO_ROWS;
  private mijingData: Table<Rows.SecretRealmRow> = NO_ROWS;

  /** The highest id among conquest maps and tribulation tiers, once their lists are built. */
  maxZZNum = 0;
  /**
   * Null means not built yet. An empty list counts as built, so asking too early would keep it
   * empty.
   */
  private zzMapArr: Rows.ConquestMapRow[][] | null = null;
  private dujieArr: Rows.TribulationRow[][] | null = null;
  private worldmapDic: Record<string, Rows.WorldMapRow[][]> | null = null;

  parseRank(table: Table<Rows.RankRewardRow>): void {
    this.rankData = table;
  }

  getRankList(type: Cell): readonly Rows.RankRewardRow[] {
    return groupBy(list(this.rankData), 'type')[type] ?? [];
  }

  /** The reward of a floor: the first row that reaches it, and the last one for all above. */
  getRankGift(type: Cell, floor: number): Rows.RankRewardRow | undefined {
    const rows = this.getRankList(type);
    const last = rows.at(-1);
    // With rows for floors 10, 20 and 30, floor 15 gets the row of 20 and floor 45 that of 30. The
    // rows must rise by cengshu, because find stops at the first that fits. Without rows the
    // result is undefined.
    return rows.find((row) => toNumber(row.cengshu) >= floor) ?? (toNumber(last?.cengshu) <= floor ? last : undefined);
  }

  parseDamijing(table: Table<Rows.ModeRow>): void {
    this._damijingData = table;
  }

  getDamijingInfo(id: Cell): Rows.ModeRow | undefined {
    return this._damijingData[id];
  }

  parseDamijingShop(table: Table<Rows.ModeShopRow>): void {
    this._damiShopData = table;
  }

  getDamijingShopwByType(type: Cell): readonly Rows.ModeShopRow[] {
    return groupBy(list(this._damiShopData, isNotZero), 'type')[type] ?? [];
  }

  parsePet(table: Table<Rows.GuildPetRow>): void {
    this._petData = table;
  }

  getPetArr(): readonly Rows.GuildPetRow[] {
    return list(this._petData, isValid);
  }

  parseGonghuiMap(table: Table<Rows.ModeRow>): void {
    this.gonghuiMapData = table;
  }

  getGonghuiArr(): readonly Rows.ModeRow[] {
    return list(this.gonghuiMapData, isNotZero);
  }

  parseHuLaoGuanData(table: Table<Rows.ScoreRewardRow>): void {
    this.hulaoguanData = table;
  }

  getHuLaoGuanArr(): Rows.ScoreRewardRow[] {
    // Copied into a new array, which the caller may sort or change; getGonghuiArr instead passes
    // on a readonly list.
    return [...list(this.hulaoguanData, isValid)];
  }

  getHuLaoGuanArrByJiFen(fen: Cell): Rows.ScoreRewardRow[] {
    // Looks for exactly this score, not for the reward that it reaches: with rows at 100 and 200,
    // a score of 150 finds nothing.
    return list(this.hulaoguanData).filter((row) => isSame(row.fen, fen));
  }

  parseYiLingGuanData(table: Table<Rows.ScoreRewardRow>): void {
    this.yilingData = table;
  }

  getYiLingArr(): Rows.ScoreRewardRow[] {
    return [...list(this.yilingData, isValid)];
  }

  getYiLingArrByJiFen(fen: Cell): Rows.ScoreRewardRow[] {
    return list(this.yilingData).filter((row) => isSame(row.fen, fen));
  }

  parseBossXsData(table: Table<Rows.BossBountyRow>): void {
    this.bossXsData = table;
  }

  getBossXsArr(): Rows.BossBountyRow[] {
    return [...list(this.bossXsData, isValid)];
  }

  getBossXsArrByType(type: Cell): Rows.BossBountyRow[] {
    return list(this.bossXsData).filter((row) => isSame(row.type_id, type));
  }

  parseBossGmcsData(table: Table<Rows.BossTicketRow>): void {
    this.bossGmcsData = table;
  }

  /** What further boss fights cost. */
  getBossGmcsInfo(id: Cell): Rows.BossTicketRow | undefined {
    return this.bossGmcsData[id];
  }

  parseXuanShangData(table: Table<Rows.CityTaskRow>): void {
    this.xuanShangData = table;
  }

  getXuanShangArrByType(id: Cell): Rows.CityTaskRow[] {
    // Matches the row's own id, so the argument is an id and not a type. No match gives an empty
    // array.
    return list(this.xuanShangData).filter((row) => isSame(row.id, id));
  }

  parseZhiXianData(table: Table<Rows.CityTaskRow>): void {
    this.zhiXianData = table;
  }

  getZhiXianArrByType(id: Cell): Rows.CityTaskRow[] {
    return list(this.zhiXianData).filter((row) => isSame(row.id, id));
  }

  parseTianshen1(table: Table<Rows.ModeRow>): void {
    this.tsData = table;
  }

  getListByType(type: Cell): Rows.ModeRow[] {
    return list(this.tsData).filter((row) => isSame(row.type, type));
  }

  parseTianshen2(table: Table<Rows.ModeRow>): void {
    this.tsActData = table;
  }

  getActTSByid(id: Cell): Rows.ModeRow | undefined {
    return this.tsActData[id];
  }

  parseTianshen3(table: Table<Rows.ItemGiftRow>): void {
    this.tsIndData = table;
  }

  getIndGift(item: Cell): Rows.ItemGiftRow | undefined {
    // The table is keyed anew by `item`, because callers know the item and not the row's id.
    return keyBy(list(this.tsIndData), 'item')[item];
  }

  parseZZMap(table: Table<Rows.ConquestMapRow>): void {
    this.zzMapData = table;
  }

  /** The conquest maps of each chapter. */
  getZZChapters(): Rows.ConquestMapRow[][] {
    // Chapter 3 is at index 2. The first call also raises maxZZNum, which stays at 0 until this
    // list or the tribulation list is built.
    return (this.zzMapArr ??= this.numbered(list(this.zzMapData, isNotZero), 'type'));
  }

  getZZMapInfo(id: Cell): Rows.ConquestMapRow | undefined {
    return this.zzMapData[id];
  }

  parseZZReward(table: Table<Rows.ConquestRewardRow>): void {
    this.zzRewardData = table;
  }

  getZZRewByChapter(id: Cell): Rows.ConquestRewardRow | undefined {
    return this.zzRewardData[id];
  }

  parseDujie(table: Table<Rows.TribulationRow>): void {
    this.dujieData = table;
  }

  /** The rows of each tribulation tier. */
  getDujieList(): Rows.TribulationRow[][] {
    return (this.dujieArr ??= this.numbered(list(this.dujieData, isNotZero), 'tj_id'));
  }

  getDujieById(id: Cell): Rows.TribulationRow | undefined {
    return this.dujieData[id];
  }

  /** The first row of tier i + 1. */
  getDujieByType(i: number): Rows.TribulationRow | undefined {
    // The index counts from 0 here, unlike in getDujieTypend. A tier without rows leaves a gap in
    // the list, which the optional access turns into undefined.
    return this.getDujieList()[i]?.[0];
  }

  /** Row n, from 1, of a tier. */
  getDujieTypend(tier: number, n: number): Rows.TribulationRow | undefined {
    // Both arguments count from 1, so tier 2 and n 3 read [1][2].
    return this.getDujieList()[tier - 1]?.[n - 1];
  }

  /** Marks the tier that a rise in level has reached: tier n opens at level 200 + 100 n. */
  getDujieByLevel(level: number, oldLevel: number): void {
    // The loop has no early exit, so a rise over several thresholds marks each of them, highest
    // first: from 290 to 410 it marks tier 2, which opens at 400, and then tier 1, which opens at
    // 300.
    for (let i = this.getDujieList().length - 1; i >= 0; i--) {
      const opens = 100 * i + 300;
      // The old level must lie below the threshold, so a tier isn't marked again on later rises.
      // An old level of 0 or less marks nothing.
      if (level >= opens && opens > oldLevel && oldLevel > 0) {
        GameService.myDetail.redP.redPChange(DefConst.RP_DUJIE, i + 1);
      }
    }
  }

  parseDujieLevel(table: Table<Rows.TribulationLevelRow>): void {
    this.dujielevelData = table;
  }

  /** The row whose level is reached while the next one's isn't; the last row has no next. */
  getCurrDujie(level: number): Rows.TribulationLevelRow | undefined {
    // Integer keys are visited in rising order, whatever order they were added in.
    for (const key in this.dujielevelData) {
      const row = this.dujielevelData[key]!;
      const next = this.dujielevelData[Number(key) + 1];
      // With need_level 0, 100 and 200 on ids 1 to 3, level 150 stops at id 2. The ids must follow
      // each other without gaps, because a missing next id is taken for the end of the table.
      if (!next || (toNumber(row.need_level) <= level && toNumber(next.need_level) > level)) return row;
    }
    return undefined;
  }

  getDujieLevelArr(): Rows.TribulationLevelRow[][] {
    // Grouping by id gives each id an inner array of its own, so the row with id 3 is at [2][0].
    return places(list(this.dujielevelData, isNotZero), 'id');
  }

  getDujieLevelById(id: Cell): Rows.TribulationLevelRow | undefined {
    return this.dujielevelData[id];
  }

  parseYouXiDiTu(table: Table<Rows.WorldMapRow>): void {
    this.worldmapData = table;
  }

  /** The open places of a group of the world map; what opens later shows after the next start. */
  getYouXiDiTu(type0: Cell): Rows.WorldMapRow[][] {
    if (!this.worldmapDic) {
      const days = OtherUtil.calcOpenserverTime();
      // The days are compared once, before grouping, so closed places never enter the kept lists.
      // A place with open 3 passes from a count of 3 on.
      const open = list(this.worldmapData, isNotZero).filter((row) => toNumber(row.open) <= days);
      const groups = Object.entries(groupBy(open, 'type0')) as [string, Rows.WorldMapRow[]][];
      // A `type1` value without open places leaves a gap, which the filter closes. Values 1 and 3
      // end up at indexes 0 and 1, so an index here doesn't tell the `type1`; read it from the
      // rows.
      this.worldmapDic = Object.fromEntries(
        groups.map(([group, rows]) => [group, places(rows, 'type1').filter(Boolean)]),
      );
    }
    return this.worldmapDic[type0] ?? [];
  }

  parseWorldMapGift(table: Table<Rows.ConquestRewardRow>): void {
    this.worldgiftData = table;
  }

  /**
   * Gives the whole row, not just a name.
   */
  getWorldName(id: Cell): Rows.ConquestRewardRow | undefined {
    return this.worldgiftData[id];
  }

  parseGuajiSyInfo(table: Table<Rows.IdleExpRow>): void {
    this.guajisyData = table;
  }

  getGuajiSyByZZ(level: Cell): Rows.IdleExpRow | undefined {
    // The level is the table's key and must match exactly; there is no fallback to a lower level's
    // row.
    return this.guajisyData[level];
  }

  parseGuajiBossInfo(table: Table<Rows.IdleBossRow>): void {
    this.guajiBossData = table;
  }

  getGuajiBossArr(): readonly Rows.IdleBossRow[] {
    return list(this.guajiBossData, isNotZero);
  }

  getGuajiBossByZZ(level: Cell): Rows.IdleBossRow | undefined {
    return this.guajiBossData[level];
  }

  parseZxgInfo(table: Table<Rows.HardCopyRow>): void {
    this.zxgcopyData = table;
  }

  /** The rows of difficulty n, counted from 1. */
  getZxgCopyInfoByType(n: Cell): Rows.HardCopyRow[] {
    // The `hard` column counts from 0, so n = 1 picks the rows with hard 0.
    return list(this.zxgcopyData, isNotZero).filter((row) => toNumber(row.hard) + 1 === toNumber(n));
  }

  parseJwhxInfo(table: Table<Rows.EchoRow>): void {
    this.jwhxData = table;
  }

  getJwhxByid(id: Cell): Rows.EchoRow | undefined {
    return this.jwhxData[id];
  }

  parsedxcZjInfo(table: Table<Rows.DungeonChapterRow>): void {
    this.dxcZjData = table;
  }

  getDxcZjArr(): readonly Rows.DungeonChapterRow[] {
    return list(this.dxcZjData, isValid);
  }

  parsedxcGqInfo(table: Table<Rows.DungeonStageRow>): void {
    this.dxcGqData = table;
  }

  getDxcgqData(id: Cell): Rows.DungeonStageRow | undefined {
    return this.dxcGqData[id];
  }

  /** The chapters of a cycle, in their order. */
  getdxcGqDicByType(difficulty: Cell): readonly Rows.DungeonStageRow[] {
    return groupBy(list(this.dxcGqData, isValid), 'difficulty')[difficulty] ?? [];
  }

  parsePlot(table: Table<Rows.PlotRow>): void {
    this.plotData = table;
  }

  parsePlot2(table: Table<Rows.PlotLineRow>): void {
    this.plotData2 = table;
  }

  parseYuyanShijian(table: Table<Rows.ProphecyRow>): void {
    this.yuyanShijian = table;
  }

  getYuyanShijianArr(): Table<Rows.ProphecyRow> {
    return this.yuyanShijian;
  }

  getYuyanShijianItem(id: Cell): Rows.ProphecyRow | undefined {
    return this.yuyanShijian[id];
  }

  /** Portals are shown from the scene's own messages. */
  parseChuanSongMeng(_table: Table<Rows.PortalRow>): void {}

  parseMijing(table: Table<Rows.SecretRealmRow>): void {
    this.mijingData = table;
  }

  getMijingDic(): readonly Rows.SecretRealmRow[] {
    return list(this.mijingData, isValid);
  }

  getMijingDicByCanshu(canshu: Cell): Rows.SecretRealmRow[] | undefined {
    // Both sides are turned into numbers, so the text "5" and the number 5 match.
    const rows = this.getMijingDic().filter((row) => toNumber(row.canshu) === toNumber(canshu));
    if (rows.length) return rows;
    // Unlike the filters above, which give an empty array, a search without a match is logged and
    // gives undefined, so callers must check before looping.
    console.error('获取mijing列表为空！ CopyConfig getMijingDicByCanshu');
    return undefined;
  }

  /**
   * Both lists that need the highest id are built through here, so maxZZNum only ever grows and
   * covers whichever of them exist.
   */
  private numbered<R extends { id: number }>(rows: readonly R[], column: keyof R & string): R[][] {
    // Runs over all the rows given, so a row that places leaves out still counts towards the
    // maximum.
    for (const row of rows) if (row.id > this.maxZZNum) this.maxZZNum = row.id;
    return places(rows, column);
  }
}

/** Rows by a column that counts from 1, at the place of its value less 1. */
function places<R extends object>(rows: readonly R[], column: keyof R & string): R[][] {
  // May have gaps: values 1 and 3 fill indexes 0 and 2 and leave 1 unset. Callers must allow for
  // undefined there or filter it out.
  const found: R[][] = [];
  for (const row of rows) {
    const at = toNumber(row[column] as Cell) - 1;
    // Values below 1 are dropped, and so is anything that becomes NaN, since that comparison is
    // false. Rows with the same value keep their order.
    if (at >= 0) (found[at] ??= []).push(row);
  }
  return found;
}
