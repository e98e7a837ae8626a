/*
 * Holds the gift table together with the reward, quiz, card and holiday tables of many features,
 * and serves their rows as lists or by key. Most parse methods just store the table they are
 * given, so a second call replaces the rows, and row tests are applied when a list is requested.
 * The peak and broadcast tables are turned into arrays while they are parsed instead. Gifts take
 * one more step: a raw row becomes an L_Gift when it is first requested and is then served from a
 * cache. The VIP gift list also depends on the player's current state in GameService, so its
 * content can change without a new table.
 */
import { GameService } from '@/core/services/GameService';
import { type Cell, isSame, toNumber } from '../archive/cells';
import { isNotZero, list, NO_ROWS, type RowTest, type Table } from '../archive/store';
import { L_Gift } from './L_Gift';

/**
 * A gift as the table delivers it: both reward columns are still text, and getGift splits them at
 * "|".
 */
export interface GiftRow {
  id: number;
  name: string;
  /** item;count|… */
  item: string;
  /** Choose one: item;count|… */
  item_c: string;
}

/** A reward that a counter reaches: days, minutes, money or points. */
export interface RewardRow {
  id: number;
  name: string;
  gift: number;
  gift1: number;
  gift2: number;
  /** Milliseconds online. */
  time: number;
  condition: number;
  ingot: number;
  type: number;
}

/**
 * One month card, stored under the number of its kind, which getYuekayid takes as its key.
 */
export interface MonthCardRow {
  id: number;
  gift1: number;
  gift2: number;
  /** Lines of privileges. */
  tequan: string;
}

/** A reward of the gold-list, points and holiday events. */
export interface EventRewardRow {
  id: number;
  type: number;
  name: string;
  miaoshu: string;
  /** Spelled so in the quiz's table. */
  miaohsu: string;
  cost: number;
  /** Price in the event's currency, and how many can be had. */
  pri: number;
  num: number;
  /** Points needed. */
  jf: number;
  /** Recharge needed. */
  jine: number;
  gift: number;
  /** Gift id. */
  gifts: number;
}

/**
 * A gift bound to a VIP level: vip is the lowest level that gets it, and ids count from 1 because
 * getWuyiGiftArr derives the array place from them.
 */
export interface VipGiftRow {
  id: number;
  vip: number;
  gift: number;
}

/**
 * A question and its four answers; the row has no field that marks the right one.
 */
export interface QuestionRow {
  id: number;
  tittle: string;
  ans1: string;
  ans2: string;
  ans3: string;
  ans4: string;
}

/** A peak level of weapons (type 1) or armour (2). */
export interface PeakRow {
  id: number;
  type: number;
  /** Chips needed. */
  material: number;
}

export interface BroadcastRow {
  id: number;
  msg: string;
}

/**
 * Passes only ids that convert to a number other than 0: "12" stays, while "0" and a caption text
 * are dropped.
 */
const isNumber: RowTest = (id) => !!toNumber(id);

/** Gifts by id, and the reward lists of older and seasonal features. */
export class GiftConfig {
  private _giftConf: Table<GiftRow> = NO_ROWS;
  /**
   * Has no prototype, so an id can't hit an inherited member such as "constructor". parseData
   * leaves the entries alone, so the table has to be in place before a gift is first requested.
   */
  private readonly _giftDic: Record<string, L_Gift> = Object.create(null);
  private dailyqdData: Table<RewardRow> = NO_ROWS;
  private onlineData: Table<RewardRow> = NO_ROWS;
  private historyData: Table<RewardRow> = NO_ROWS;
  private xuanshangData: Table<RewardRow> = NO_ROWS;
  private jiangshangData: Table<RewardRow> = NO_ROWS;
  private growupData: Table<RewardRow> = NO_ROWS;
  private tqgrowupData: Table<RewardRow> = NO_ROWS;
  private yuekaData: Table<MonthCardRow> = NO_ROWS;
  private ybGift: Table<EventRewardRow> = NO_ROWS;
  private costybGift: Table<EventRewardRow> = NO_ROWS;
  private exchangeData: Table<EventRewardRow> = NO_ROWS;
  private czgiftData: Table<EventRewardRow> = NO_ROWS;
  private jbtmQianDaoData: Table<EventRewardRow> = NO_ROWS;
  private AnsReward: Table<EventRewardRow> = NO_ROWS;
  private Topics: Table<QuestionRow> = NO_ROWS;
  /**
   * Public, unlike the other stored tables, so a change of its shape or keys can reach further
   * than the getter below.
   */
  jbtmTimu2Data: Table<QuestionRow> = NO_ROWS;
  private jifenJiangLiData: Table<EventRewardRow> = NO_ROWS;
  private jifenBossData: Table<EventRewardRow> = NO_ROWS;
  private muqinExchange: Table<EventRewardRow> = NO_ROWS;
  private muqinGift: Table<EventRewardRow> = NO_ROWS;
  private wuyiGiftData: Table<VipGiftRow> = NO_ROWS;
  /** Peak levels of weapons: place n tells what level n + 1 needs. */
  godEquipList: readonly PeakRow[] = [];
  /**
   * The same for armour, also by position.
   */
  godClothList: readonly PeakRow[] = [];
  broadcastList: readonly string[] = [];

  parseData(table: Table<GiftRow>): void {
    this._giftConf = table;
  }

  /** The gift of that id, made once and shared. */
  getGift(id: Cell): L_Gift | undefined {
    const known = this._giftDic[id];
    if (known) return known;
    const row = this._giftConf[id];
    // A miss isn't cached: each further request logs again, and succeeds once a table with that id
    // has been parsed.
    if (!row) {
      console.error('= > [GiftConfig] ', `gift: ${id}为空`);
      return undefined;
    }
    // Only the outer level is split: "1001;5|1002;3" becomes "1001;5" and "1002;3", and whoever
    // grants the gift still has to take the pairs apart. split returns at least one entry, so a
    // blank cell doesn't give an empty array.
    const items = String(row.item ?? '').split('|');
    const choice = String(row.item_c ?? '').split('|');
    // Stores and returns the same object, so all callers share one instance per id; the
    // conversions cover cells that came as another type.
    return (this._giftDic[id] = new L_Gift(toNumber(row.id), String(row.name), items, choice));
  }

  parseDailyQianDao(table: Table<RewardRow>): void {
    this.dailyqdData = table;
  }

  getDailyQianDaoArr(): readonly RewardRow[] {
    // The one list filtered by isNumber; the other filtered getters of this class use isNotZero.
    return list(this.dailyqdData, isNumber);
  }

  parseOnlineReward(table: Table<RewardRow>): void {
    this.onlineData = table;
  }

  getOnlineRewardArr(): readonly RewardRow[] {
    return list(this.onlineData, isNotZero);
  }

  parseHistoryPay(table: Table<RewardRow>): void {
    this.historyData = table;
  }

  getHistoryPayArr(): readonly RewardRow[] {
    return list(this.historyData, isNotZero);
  }

  parseXuanShang(table: Table<RewardRow>): void {
    this.xuanshangData = table;
  }

  getXuanShangArr(): readonly RewardRow[] {
    return list(this.xuanshangData, isNotZero);
  }

  parseJiangShang(table: Table<RewardRow>): void {
    this.jiangshangData = table;
  }

  getJiangShangArr(): readonly RewardRow[] {
    return list(this.jiangshangData, isNotZero);
  }

  parseGrowupGift(table: Table<RewardRow>): void {
    this.growupData = table;
  }

  getGrowupGiftArr(): readonly RewardRow[] {
    return list(this.growupData, isNotZero);
  }

  parseTQGrowupGift(table: Table<RewardRow>): void {
    this.tqgrowupData = table;
  }

  getTQGrowupGiftArrByType(type: Cell): RewardRow[] {
    // Type narrows one table that holds several groups. The filter makes a new array, but its rows
    // are those of the table, so changing a row changes it for everyone.
    return list(this.tqgrowupData, isNotZero).filter((row) => isSame(row.type, type));
  }

  parseYuekaGift(table: Table<MonthCardRow>): void {
    this.yuekaData = table;
  }

  /** 1 the ordinary month card, 2 the super one. */
  getYuekayid(key: Cell): MonthCardRow | undefined {
    // Goes straight to the table without a row test, so an unknown key simply gives undefined.
    return this.yuekaData[key];
  }

  parseJinbangYB(table: Table<EventRewardRow>): void {
    this.ybGift = table;
  }

  getJinbangYBArr(): readonly EventRewardRow[] {
    return list(this.ybGift, isNotZero);
  }

  parseJinbangCostYB(table: Table<EventRewardRow>): void {
    this.costybGift = table;
  }

  getJinbangCostYBArr(): readonly EventRewardRow[] {
    return list(this.costybGift, isNotZero);
  }

  parseJinbangExchange(table: Table<EventRewardRow>): void {
    this.exchangeData = table;
  }

  getJinbangExchangeArr(): readonly EventRewardRow[] {
    return list(this.exchangeData, isNotZero);
  }

  parseJinbangCzGift(table: Table<EventRewardRow>): void {
    this.czgiftData = table;
  }

  getJinbangCzGiftArr(): readonly EventRewardRow[] {
    return list(this.czgiftData, isNotZero);
  }

  parseJinBangQianDaoData(table: Table<EventRewardRow>): void {
    this.jbtmQianDaoData = table;
  }

  getJinBangQianDaoArr(): readonly EventRewardRow[] {
    return list(this.jbtmQianDaoData, isNotZero);
  }

  parseAnsReward(table: Table<EventRewardRow>): void {
    this.AnsReward = table;
  }

  getAnsRewardArr(): readonly EventRewardRow[] {
    return list(this.AnsReward, isNotZero);
  }

  /** The reward for n right answers. */
  getAnsByid(n: number): EventRewardRow | undefined {
    // Counts by position in the filtered list, not by id: 1 takes place 0, and 0 looks at place -1
    // and gives undefined. The rows must therefore stand in order of right answers, without gaps.
    return this.getAnsRewardArr()[n - 1];
  }

  parseTopic(table: Table<QuestionRow>): void {
    this.Topics = table;
  }

  getTopicByid(key: Cell): QuestionRow | undefined {
    return this.Topics[key];
  }

  parseJinBangTimu2Data(table: Table<QuestionRow>): void {
    this.jbtmTimu2Data = table;
  }

  getJinBangTimu2Byid(key: Cell): QuestionRow | undefined {
    return this.jbtmTimu2Data[key];
  }

  paraseJiFenJiangLiData(table: Table<EventRewardRow>): void {
    this.jifenJiangLiData = table;
  }

  getJiFenJiangLiArr(): readonly EventRewardRow[] {
    return list(this.jifenJiangLiData, isNotZero);
  }

  paraseJiFenBossData(table: Table<EventRewardRow>): void {
    this.jifenBossData = table;
  }

  getJiFenBossArr(): readonly EventRewardRow[] {
    return list(this.jifenBossData, isNotZero);
  }

  parseExchange(table: Table<EventRewardRow>): void {
    this.muqinExchange = table;
  }

  getMuqinExcArr(): readonly EventRewardRow[] {
    return list(this.muqinExchange, isNotZero);
  }

  parseMuqinGift(table: Table<EventRewardRow>): void {
    this.muqinGift = table;
  }

  getMuqinGiftArr(): readonly EventRewardRow[] {
    return list(this.muqinGift, isNotZero);
  }

  parseWuYiGift(table: Table<VipGiftRow>): void {
    this.wuyiGiftData = table;
  }

  /** The holiday gifts that the player's VIP level reaches, each at its id less 1. */
  getWuyiGiftArr(): VipGiftRow[] {
    // Without VIP information the level counts as 0, and rows that ask for level 1 or more are
    // left out.
    const level = toNumber(GameService.myDetail.mVipInfo?.viplevel ?? 0);
    const found: VipGiftRow[] = [];
    // The result can have holes. If gifts 1, 2 and 4 are within reach but 3 isn't, places 0, 1 and
    // 3 are filled, the length is 4 and place 2 is empty, so a caller can't count on a row at each
    // index.
    for (const row of list(this.wuyiGiftData, isNotZero)) if (level >= toNumber(row.vip)) found[row.id - 1] = row;
    return found;
  }

  parsePeakedness(table: Table<PeakRow>): void {
    // No row test is needed, as a caption's type doesn't convert to 1. The filter keeps the order
    // of the rows, and since levels are found by position, that order is what gives a row its
    // level.
    this.godEquipList = list(table).filter((row) => toNumber(row.type) === 1);
    this.godClothList = list(table).filter((row) => toNumber(row.type) === 2);
  }

  parseBroadcast(table: Table<BroadcastRow>): void {
    // Keeps only the text, in row order; the ids are dropped, so a message can be addressed only
    // by its position.
    this.broadcastList = list(table).map((row) => row.msg);
  }
}
