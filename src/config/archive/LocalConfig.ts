/*
 * Holds the design tables in static fields and answers lookups on them. The inherited registry
 * fills the fields as tables arrive: a binding names its target by text, either a field that takes
 * the table as it is or a method that files it. Until then a plain table is the shared NO_ROWS, so
 * a lookup finds nothing instead of throwing. Most lookups read a row by its key; items, grid
 * sizes and dungeon events go through indexes that are built here and kept.
 */
import { type Provided, provide, type Registry, use } from '@/core/registry';
import { BossConfig } from '../tables/BossConfig';
import { ClickInteraction } from '../tables/ClickInteraction';
import { CollectionConfig } from '../tables/CollectionConfig';
import { CopyConfig } from '../tables/CopyConfig';
import { EndlessConfig } from '../tables/EndlessConfig';
import { GiftConfig } from '../tables/GiftConfig';
import { GongFangConfig } from '../tables/GongFangConfig';
import { GongGaoConfig } from '../tables/GongGaoConfig';
import { gameSetConfig } from '../tables/gameSetConfig';
import { HuobiConfig } from '../tables/HuobiConfig';
import { HuodongConfig } from '../tables/HuodongConfig';
import { InitGuideConfig } from '../tables/InitGuideConfig';
import { L_Item } from '../tables/L_Item';
import { L_MapData } from '../tables/L_MapData';
import { MapStoryConfig } from '../tables/MapStoryConfig';
import { maoxianshouceConfig } from '../tables/maoxianshouceConfig';
import { NewcomerGuildConfig } from '../tables/NewcomerGuildConfig';
import { newActiveConfig } from '../tables/newActiveConfig';
import { OpenServerConf } from '../tables/OpenServerConf';
import { PaiQianConfig } from '../tables/PaiQianConfig';
import { PayGifgConfig } from '../tables/PayGifgConfig';
import { PetConfig } from '../tables/PetConfig';
import { RelifeConfig } from '../tables/RelifeConfig';
import { RoleConfig } from '../tables/RoleConfig';
import type * as Rows from '../tables/rows';
import { S_ShopExchange } from '../tables/S_ShopExchange';
import { S_ShopGift } from '../tables/S_ShopGift';
import { S_ShopRecycle } from '../tables/S_ShopRecycle';
import { SkinConfig } from '../tables/SkinConfig';
import { StoveConfig } from '../tables/StoveConfig';
import { TaskConfig } from '../tables/TaskConfig';
import { TemporaryActivityConfig } from '../tables/TemporaryActivityConfig';
import { TrialTowerConfig } from '../tables/TrialTowerConfig';
import { type MilestoneRow, WuGuangConfig } from '../tables/WuGuangConfig';
import * as filters from '../tables/warehouseFilters';
import { ZbAfterConfig } from '../tables/ZbAfterConfig';
import { ZhanlingConfig } from '../tables/ZhanlingConfig';
import { ZhanYiConfig } from '../tables/ZhanYiConfig';
import { ZuoQiAndChiBangConfig } from '../tables/ZuoQiAndChiBangConfig';
import { type Cell, isPositive, toInt, toNumber, toParts } from './cells';
import { isNotZero, isValid, list, NO_ROWS, subset, type Table } from './store';
import { TableRegistry } from './TableRegistry';

/** The one place where the design tables live: each as it is, or with the table object of its feature. */
export class LocalConfig extends TableRegistry {
  /**
   * One object for each feature, made while this class is still being defined. Their constructors
   * must not read LocalConfig: the plain tables below have no value at that point, not even
   * NO_ROWS.
   */
  static readonly mStove = new StoveConfig();
  static readonly mSuitAfter = new ZbAfterConfig();
  static readonly mZuoJiAndChiBang = new ZuoQiAndChiBangConfig();
  static readonly mRole = new RoleConfig();
  static readonly mSkin = new SkinConfig();
  static readonly mRelife = new RelifeConfig();
  static readonly mPet = new PetConfig();
  static readonly mTask = new TaskConfig();
  static readonly mNewcomerGuild = new NewcomerGuildConfig();
  static readonly mInitGuide = new InitGuideConfig();
  static readonly mMapStory = new MapStoryConfig();
  static readonly mZhanYi = new ZhanYiConfig();
  static readonly maoxianshouce_Config = new maoxianshouceConfig();
  static readonly mGonggao = new GongGaoConfig();
  static readonly mCopy = new CopyConfig();
  static readonly mBoss = new BossConfig();
  static readonly mEndless = new EndlessConfig();
  static readonly mSLD = new TrialTowerConfig();
  static readonly mWuGuang = new WuGuangConfig();
  static readonly mPay = new PayGifgConfig();
  static readonly mGift = new GiftConfig();
  static readonly huobiLanmuCon = new HuobiConfig();
  static readonly mclickInteraction = new ClickInteraction();
  static readonly huodongInfo = new HuodongConfig();
  static readonly mXSHD = new newActiveConfig();
  static readonly openServerConf = new OpenServerConf();
  static readonly mTemporaryActivity = new TemporaryActivityConfig();
  static readonly mZhanling = new ZhanlingConfig();
  static readonly mCollection = new CollectionConfig();
  static readonly mGongFang = new GongFangConfig();
  static readonly mPaiQian = new PaiQianConfig();
  static readonly mGameSet = new gameSetConfig();

  /**
   * Bindings reach such a field by its name as text (the table "buff" lands in the field "buff"),
   * so renaming one means changing the bindings as well. NO_ROWS is one object shared by all
   * tables that haven't come, so nothing may add rows to it.
   */
  static mBaseGoods: Table<Rows.GoodsRow> = NO_ROWS;
  static goods_att1: Table<Rows.SuitRow> = NO_ROWS;
  static goods_att2: Table<Rows.StyleRow> = NO_ROWS;
  static goods_att3: Table<Rows.ExtraAttributeRow> = NO_ROWS;
  static mSuitBefore: Table<Rows.SuitBonusRow> = NO_ROWS;
  static mZuhe: Table<Rows.CombinationRow> = NO_ROWS;
  static mCailiaoTishi: Table<Rows.MaterialHintRow> = NO_ROWS;
  static reset: Table<Rows.ResetRow> = NO_ROWS;
  static cangku_clump: Table<Rows.WarehouseTabRow> = NO_ROWS;
  static mBaseMaps: Table<Rows.MapRow> = NO_ROWS;
  static zhendong: Table<Rows.ShakeRow> = NO_ROWS;
  static zdjn_tx: Table<Rows.PlacementRow> = NO_ROWS;
  static longgu_tx: Table<Rows.ScaleRow> = NO_ROWS;
  static skill_group: Table<Rows.SkillGroupRow> = NO_ROWS;
  static monskill: Table<Rows.MonsterSkillRow> = NO_ROWS;
  static buff: Table<Rows.BuffRow> = NO_ROWS;
  static jingying: Table<Rows.EliteRow> = NO_ROWS;
  static zhengzhan_jn: Table<Rows.CampaignSkillRow> = NO_ROWS;
  static dengji_skill: Table<Rows.LevelSuitRow> = NO_ROWS;
  /** Three tracks of the newcomer guide; step n is row n + 1. */
  static jiemian: Table<Rows.GuideStepRow> = NO_ROWS;
  static jiemian2: Table<Rows.GuideStepRow> = NO_ROWS;
  static jiemian3: Table<Rows.GuideStepRow> = NO_ROWS;
  static gaoliang: Table<Rows.HighlightRow> = NO_ROWS;
  static duihuatxt: Table<Rows.DialogueRow> = NO_ROWS;
  static yugao: Table<Rows.PreviewRow> = NO_ROWS;
  static wuguangshenyuan_levelrewards: Table<MilestoneRow> = NO_ROWS;
  static mExplain: Table<Rows.ExplainRow> = NO_ROWS;
  static dixiacheng_sj_jitan2: Table<Rows.BlessingRow> = NO_ROWS;
  static dixiacheng_sj_jitan3: Table<Rows.BlessingTextRow> = NO_ROWS;
  static mDefeatUpMethod: Table<Rows.DefeatAdviceRow> = NO_ROWS;
  static qifushenshu: Table<Rows.PrayerTreeRow> = NO_ROWS;
  static mShopInfo: Table<Rows.ShopInfoRow> = NO_ROWS;
  static mShopExchange: Table<Rows.ShopExchangeRow> = NO_ROWS;
  static mNewShop: Table<Rows.GiftShopRow> = NO_ROWS;
  static mVip: Table<Rows.VipRow> = NO_ROWS;
  static shouchong: Table<Rows.FirstChargeRow> = NO_ROWS;
  static shouchong_gift: Table<Rows.FirstChargeGiftRow> = NO_ROWS;
  static zhanling_renwu: Table<Rows.PassTaskRow> = NO_ROWS;
  static zhanling_huoyue: Table<Rows.PassActivityRow> = NO_ROWS;
  static ht_cjhd_choujiang02: Table<Rows.DrawCostRow> = NO_ROWS;

  /** Grid sizes by scene id. */
  static mMapl: Record<string, L_MapData> = Object.create(null);
  /**
   * The whole table as it came, including rows that the index below leaves out.
   */
  static dxcsjData: Table<Rows.DungeonEventRow> = NO_ROWS;
  /** The same by event id and its two sub-kinds. */
  static dxcsjDic: Record<string, Record<string, Record<string, Rows.DungeonEventRow>>> = Object.create(null);
  /**
   * Only the rows that pass isValid, unlike the table of dungeon events above.
   */
  static dungeonEvent2Data: Table<Rows.ChoiceEventRow> = NO_ROWS;
  static dxcWenanData: Table<Rows.LoadingTextRow> = NO_ROWS;
  static cangkuSxData: Table<Rows.FilterRow> = NO_ROWS;

  /** Display colour by quality. */
  static readonly mQualityColor = [
    0xffffff, 0xffffff, 0x00ff1e, 0x009cff, 0xf600ff, 0xec6a00, 0xff0000, 0x64b6ec,
  ] as const;
  /** Colour for markup by quality; quality 7 is pink here and blue above. */
  static readonly mQualityHTMLColor = [
    ...(['#FFFFFF', '#FFFFFF', '#00ff1e', '#009cff'] as const),
    ...(['#f600ff', '#ec6a00', '#ff0000', '#ff00c6'] as const),
  ] as const;
  private static mGoods: Record<string, L_Item> = Object.create(null);

  // Made on first use: the step guide has windows of its own.
  private static newer: InstanceType<Registry['NewerGuildConfig']> | undefined;
  private static sideline: InstanceType<Registry['ZhixianGuildInfo']> | undefined;
  /**
   * The class is looked up in the registry at the first read, so it has to be provided by then,
   * not when this module loads. Later reads return the same object.
   */
  static get mNewerGuild(): InstanceType<Registry['NewerGuildConfig']> {
    return (LocalConfig.newer ??= new (use('NewerGuildConfig'))());
  }
  static get zhixianGuild(): InstanceType<Registry['ZhixianGuildInfo']> {
    return (LocalConfig.sideline ??= new (use('ZhixianGuildInfo'))());
  }

  /**
   * References to the functions of the filter module, taken once as this class is defined, so the
   * same functions can be called through LocalConfig.
   */
  static readonly getCangkuSxArr = filters.getCangkuSxArr;
  static readonly getMoWangSxArr = filters.getMoWangSxArr;
  static readonly dealCangkuSx = filters.dealCangkuSx;
  static readonly ScreenSuit = filters.ScreenSuit;
  static readonly ScreenAtt = filters.ScreenAtt;
  static readonly GetAtt3 = filters.GetAtt3;
  static readonly GetAtt3SpecialBuffList = filters.GetAtt3SpecialBuffList;
  static readonly GetSuitDataArr = filters.GetSuitDataArr;

  /** The row of an item, made once; null for an id of 0 or less, a row without a name for an unknown one. */
  static getItemLInfo(id: Cell | null | undefined): L_Item | null {
    // Such ids stand for "no item" and are not reported.
    if (!isPositive(id)) return null;
    const known = LocalConfig.mGoods[id!];
    if (known) return known;
    const row = LocalConfig.mBaseGoods[id!];
    const item = new L_Item();
    if (row) item.parse(row);
    else {
      // An unknown id still gets an object, so callers can show something without a check. It has
      // display id 1 and an empty name.
      item.displayid = 1;
      console.error('= > [LocalConfig] 获取物品异常 , goods表没有这个物品', id);
    }
    // Don't keep a row that was made before the table has come: it is empty.
    if (LocalConfig.mBaseGoods !== NO_ROWS) LocalConfig.mGoods[id!] = item;
    // Once kept, the same object goes to every caller, so a change made to it is seen by all of
    // them.
    return item;
  }

  /** Whether the goods table has the item. */
  static hasItem(id: Cell): boolean {
    return LocalConfig.mBaseGoods[id] !== undefined;
  }

  /** An item's type without making its row; 0 for an unknown item. */
  static getItemLInfo_type(id: Cell): number {
    if (!isPositive(id)) return 0;
    // A made item comes first, then the raw row. Nothing is made or reported, and a missing or
    // empty type becomes 0 before the conversion.
    return toNumber((LocalConfig.mGoods[id] ?? LocalConfig.mBaseGoods[id])?.type || 0);
  }

  /** The goods rows of a category of the collection manual. */
  static getItemArrayByTujian(category: Cell): Rows.GoodsRow[] {
    // Only the first part of the cell counts, compared as text: "3;12" belongs to category 3 and
    // not to 12. Each call goes through the whole table and returns raw rows, not made items.
    return list(LocalConfig.mBaseGoods).filter((row) => toParts(row.tujian)[0] === String(category));
  }

  static getMapData(id: Cell): Rows.MapRow | undefined {
    return LocalConfig.mBaseMaps[id];
  }

  static getMapData_name(id: Cell): string {
    // An unknown map, or one asked for before the table has come, gives an empty text.
    return String(LocalConfig.mBaseMaps[id]?.name ?? '');
  }

  static initMapl(table: Table<Pick<L_MapData, 'id' | 'row' | 'col'>>): Record<string, L_MapData> {
    // Only these three columns are copied into a new object; others in the table are dropped. The
    // index is added to and not replaced: a second call overwrites equal ids and leaves the rest.
    for (const { id, row, col } of list(table, isNotZero)) {
      LocalConfig.mMapl[id] = Object.assign(new L_MapData(), { id, row, col });
    }
    return LocalConfig.mMapl;
  }

  static getMapl(): Record<string, L_MapData> {
    // The live index, not a copy, so a caller that changes it changes it for everyone.
    return LocalConfig.mMapl;
  }

  /** An offer of the mysterious shop, new on every call. */
  static getShengShouShop(id: Cell): S_ShopExchange | null {
    // Mind the names: mShopInfo yields an S_ShopExchange, while getShopExchange below reads
    // mShopExchange and yields an S_ShopRecycle.
    const row = LocalConfig.mShopInfo[id];
    // The caller gets what parseData returns, so that method has to return the offer itself. An
    // unknown id gives null.
    return row ? new S_ShopExchange().parseData(row) : null;
  }

  /** An offer of the other shops, new on every call. */
  static getShopExchange(id: Cell): S_ShopRecycle | null {
    const row = LocalConfig.mShopExchange[id];
    return row ? new S_ShopRecycle().parseData(row) : null;
  }

  /** An offer of the gift shop, new on every call. */
  static getGiftShop(id: Cell): S_ShopGift | null {
    const row = LocalConfig.mNewShop[id];
    return row ? new S_ShopGift().parseData(row) : null;
  }

  /**
   * Keeps the table and files its valid rows under event id, first and second sub-kind. The index
   * isn't emptied first, so rows from an earlier call stay unless the same three keys come again.
   */
  static parseDxcsjData(table: Table<Rows.DungeonEventRow>): void {
    LocalConfig.dxcsjData = table;
    for (const row of list(table, isValid)) {
      // A cell without ";" has no sub-kinds and is filed under 0 and 0, which is where
      // getDxcsjData looks when it is given only an event id. The cell may be a number, hence the
      // conversion to text.
      const [sub1, sub2] = String(row.type2).includes(';') ? toParts(row.type2) : ['0', '0'];
      const event = (LocalConfig.dxcsjDic[row.sjId] ??= {});
      // With sjId 9 and type2 "4;2" the row lands in dxcsjDic[9][4][2]. If two rows share all
      // three keys, the later one wins.
      (event[sub1!] ??= {})[sub2!] = row;
    }
  }

  /** The look of a dungeon event by its id and two sub-kinds. */
  static getDxcsjData(eventId: Cell, sub1: Cell = 0, sub2: Cell = 0): Rows.DungeonEventRow | null {
    const kind = toNumber(sub1);
    // Kinds 3, 5, 7 and 8 have a single look, filed under 0, whatever second sub-kind is asked
    // for. Kind 4 has one of its own for 2 and shares the one under 0 otherwise.
    const onlyOne = [3, 5, 7, 8].includes(kind) || (kind === 4 && toNumber(sub2) !== 2);
    // So (9, 5, 9) reads [9][5][0], (9, 4, 1) reads [9][4][0] and (9, 4, 2) reads [9][4][2]. For
    // the other kinds the second sub-kind has to match exactly, with no fallback to 0. A gap at
    // any level gives null.
    return LocalConfig.dxcsjDic[eventId]?.[sub1]?.[onlyOne ? 0 : sub2] ?? null;
  }

  static parseDxcsj2Data(table: Table<Rows.ChoiceEventRow>): void {
    // Invalid rows are dropped here, so the lookup below can't return one.
    LocalConfig.dungeonEvent2Data = subset(table, isValid);
  }

  static getDungeonEvent2Data(id: Cell): Rows.ChoiceEventRow | null {
    return LocalConfig.dungeonEvent2Data[id] ?? null;
  }

  /** The texts of the dungeon's loading screen. */
  static parseWenan(): readonly Rows.LoadingTextRow[] {
    // Despite its name this stores nothing: it filters the table that is already in dxcWenanData,
    // again on each call.
    return list(LocalConfig.dxcWenanData, isValid);
  }

  /** Where a skill effect stands beside its actor, and how large it is. */
  static createZDJN_TX_Info(key: Cell): { x: number; y: number; scale: number } | undefined {
    const row = LocalConfig.zdjn_tx[key];
    if (!row) return undefined;
    // The cell may be a number or a text with a tail after two double quotes. '1.5""x' is cut to
    // "1.5" and gives 1.5, and a plain 2 passes through as 2.
    const scale = Number.parseFloat(String(row.type_mul).split('""')[0]!);
    // The cells "2;15" and "1;40" give x -15 and y 40.
    return { x: offset(row.type_x), y: offset(row.type_y), scale };
  }

  static parse_ht_cjhd_choujiang02(table: Table<Rows.DrawCostRow>): void {
    LocalConfig.ht_cjhd_choujiang02 = table;
  }

  /** The cost of a festival draw: item;count. */
  static get_ht_cjhd_choujiang02_coinTick(): string | undefined {
    // Only the row with key 1 is read. Undefined until the table has come, or if it has no such
    // row.
    return LocalConfig.ht_cjhd_choujiang02[1]?.xiaohao;
  }

  static parseCangkuSx(table: Table<Rows.FilterRow>): void {
    LocalConfig.cangkuSxData = table;
  }
}

/** "kind;pixels", where kind 2 is the other way. */
function offset(cell: Cell): number {
  const [kind, pixels] = toParts(cell);
  // Without a second part there is no distance: an empty cell and a lone "7" both mean 0.
  if (pixels === undefined) return 0;
  // Only kind 2 turns the sign, so "2;15" is -15. Any other kind leaves the pixels as they are.
  return toInt(kind) === 2 ? -toInt(pixels) : toInt(pixels);
}

/**
 * Puts the class into the registry under its own name, where other modules can get it without
 * importing this one.
 */
const classes = provide({ LocalConfig });
/**
 * Types only: it tells the compiler what the registry holds under that name and does nothing at
 * run time.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
