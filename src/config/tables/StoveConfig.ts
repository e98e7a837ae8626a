/*
 * Keeps the tables for forging, attributes, recipes and item exchange, and answers lookups on
 * them, by the table's own key or by columns. The parse methods store a table as it comes; until
 * then the field holds NO_ROWS. Levels of refining, casting and forging pass through record(),
 * which wraps a row in an object once and keeps it. Questions about an exchange tab go through
 * initDuihuanDic, which gathers the titles from the rows on first use.
 */
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { type Cell, isSame, toNumber, toParts, toTime } from '../archive/cells';
import { groupBy, isValid, keyBy, keyBy2, list, NO_ROWS, type Table } from '../archive/store';
import type * as Rows from './forgeRows';
import { L_forge } from './L_forge';
import { L_forge_zb } from './L_forge_zb';
import { L_forge_zbdz } from './L_forge_zbdz';

/** A tab of the exchange workshop. */
export interface ExchangeTitle {
  name: string;
  /** When it opens, see `duihuanOpenMsg`, and what it says until then. */
  yeqian: string;
  yeqian2: string;
  /** From and to when it shows, in milliseconds; NaN for no bound. */
  time3: number;
  time4: number;
}

/** 1 a player level, 2 a chapter and a stage of the dungeon. */
export interface OpenCondition {
  /**
   * Stays text, so compare it with '1' or '2', not with numbers.
   */
  kind: string;
  values: number[];
}

const GEMS = 1;

/**
 * Warnings for a tab that gets the same field from a second row; the later value is taken all the
 * same.
 */
const MEANT_ONCE = {
  yeqian: '= > [StoveConfig] 警告, 兑换工坊表格开启条件填多了 ',
  yeqian2: '= > [StoveConfig] 警告, 兑换工坊表格开启text填多了 ',
  time3: '= > [StoveConfig] 警告, 兑换工坊表格标签时间条件填多了 ',
  time4: '= > [StoveConfig] 警告, 兑换工坊表格标签时间条件填多了 ',
} as const;

/** Forging, attributes of equipment and the exchange workshop. */
export class StoveConfig {
  /**
   * Turns on the warnings of initDuihuanDic. Set it before the first question about a tab: once
   * the titles are kept, it has no effect until parseDuihuan runs again.
   */
  static DEBUG_LOG = false;

  /** Sets of attributes, and the attributes themselves. */
  attrData: Table<Rows.AttributeSetRow> = NO_ROWS;
  attrIdData: Table<Rows.AttributeRow> = NO_ROWS;
  /** Levels of heirlooms, by 1000 × (100 + slot) + level. */
  chuanshiData: Table<Rows.HeirloomRow> = NO_ROWS;
  private petAttributes: Table<Rows.PetAttributeRow> = NO_ROWS;
  private refining: Table<Rows.ForgeLevelRow> = NO_ROWS;
  private casting: Table<Rows.ForgeLevelRow> = NO_ROWS;
  private forging: Table<Rows.ForgeLevelRow> = NO_ROWS;
  /**
   * Records that record() has made, under the keys of their rows. Asking twice for a level gives
   * the same object, so whoever changes it changes it for the others too.
   */
  private readonly refined: Record<number, L_forge_zb> = {};
  private readonly cast: Record<number, L_forge> = {};
  private readonly forged: Record<number, L_forge_zbdz> = {};
  private strengthening: Table<Rows.StrengthenRow> = NO_ROWS;
  private wholeStrengthened: Table<Rows.WholeBodyRow> = NO_ROWS;
  private wholeTempered: Table<Rows.WholeBodyRow> = NO_ROWS;
  private wholeCast: Table<Rows.WholeBodyRow> = NO_ROWS;
  private innerPower: Table<Rows.InnerPowerRow> = NO_ROWS;
  private pillars: Table<Rows.PillarRow> = NO_ROWS;
  private recipes: Table<Rows.RecipeRow> = NO_ROWS;
  private recipeTitles: Table<Rows.RecipeTitleRow> = NO_ROWS;
  private recasts: Table<Rows.RecastRow> = NO_ROWS;
  private divineSuits: Table<Rows.DivineRow> = NO_ROWS;
  private divineAttributes: Table<Rows.DivineRow> = NO_ROWS;
  private divineEntries: Table<Rows.DivineRow> = NO_ROWS;
  private exchanges: Table<Rows.ExchangeRow> = NO_ROWS;
  /**
   * Null until a tab is asked for; initDuihuanDic fills it.
   */
  private exchangeTitles: Record<string, ExchangeTitle> | null = null;

  parseAttr(table: Table<Rows.AttributeSetRow>): void {
    this.attrData = table;
  }

  parseAttrId(table: Table<Rows.AttributeRow>): void {
    this.attrIdData = table;
  }

  parseChuanshi(table: Table<Rows.HeirloomRow>): void {
    this.chuanshiData = table;
  }

  parsePetAttr(table: Table<Rows.PetAttributeRow>): void {
    this.petAttributes = table;
  }

  parseJinglian(table: Table<Rows.ForgeLevelRow>): void {
    this.refining = table;
  }

  parseZhuzao(table: Table<Rows.ForgeLevelRow>): void {
    this.casting = table;
  }

  parseDuanzao(table: Table<Rows.ForgeLevelRow>): void {
    this.forging = table;
  }

  parseQianghua(table: Table<Rows.StrengthenRow>): void {
    this.strengthening = table;
  }

  parseQsqh(table: Table<Rows.WholeBodyRow>): void {
    this.wholeStrengthened = table;
  }

  parseQscl(table: Table<Rows.WholeBodyRow>): void {
    this.wholeTempered = table;
  }

  parseQssz(table: Table<Rows.WholeBodyRow>): void {
    this.wholeCast = table;
  }

  parseNeigong(table: Table<Rows.InnerPowerRow>): void {
    this.innerPower = table;
  }

  parseShenzhu(table: Table<Rows.PillarRow>): void {
    this.pillars = table;
  }

  parseHecheng(table: Table<Rows.RecipeRow>): void {
    this.recipes = table;
  }

  parseHechengBiaoti(table: Table<Rows.RecipeTitleRow>): void {
    this.recipeTitles = table;
  }

  parseZbcz(table: Table<Rows.RecastRow>): void {
    this.recasts = table;
  }

  parseShenCi1(table: Table<Rows.DivineRow>): void {
    this.divineSuits = table;
  }

  parseShenCi2(table: Table<Rows.DivineRow>): void {
    this.divineAttributes = table;
  }

  parseShenCi3(table: Table<Rows.DivineRow>): void {
    this.divineEntries = table;
  }

  parseDuihuan(table: Table<Rows.ExchangeRow>): void {
    this.exchanges = table;
    // The titles come from the rows, so they can't outlive the table; the next question about a
    // tab gathers them anew.
    this.exchangeTitles = null;
  }

  /** A level of refining slot n, which is asked for as 1000 + n. */
  getStrengthInfo(slot: number, level: number): L_forge_zb | undefined {
    // Slot 1003 at level 25 is row 100000 × 3 + 25 = 300025. Passing 3 instead of 1003 would make
    // the key negative.
    return record(this.refining, this.refined, 100_000 * (slot - 1000) + level, L_forge_zb);
  }

  getCastingInfo(part: number, level: number): L_forge | undefined {
    // Part 2 at level 15 is row 20015. Levels must stay below the factor of 10000, or they would
    // run into the next part's keys.
    return record(this.casting, this.cast, 10_000 * part + level, L_forge);
  }

  getDuanzao(part: number, level: number): L_forge_zbdz | undefined {
    // Unlike in refining, the part is used as it is: part 2 at level 15 is row 200015.
    return record(this.forging, this.forged, 100_000 * part + level, L_forge_zbdz);
  }

  getListByTypeLevel(type: Cell, level: Cell): Rows.StrengthenRow | undefined {
    return keyBy2(list(this.strengthening, isValid), 'type', 'level')[type]?.[level];
  }

  getChuanshiInfo(id: Cell): Rows.AttributeSetRow | undefined {
    return this.attrData[id];
  }

  getChuanshPetInfo(id: Cell): Rows.PetAttributeRow | undefined {
    return this.petAttributes[id];
  }

  getAttrIdDataByid(id: Cell): Rows.AttributeRow | undefined {
    return this.attrIdData[id];
  }

  /** The attribute that a field of the player record holds. */
  getAttrIdDataByShuixng(field: string): Rows.AttributeRow | undefined {
    return keyBy(list(this.attrIdData, isValid), 'shuxing_type')[field];
  }

  getQsqhInfo(level: Cell): Rows.WholeBodyRow | undefined {
    return this.wholeStrengthened[level];
  }

  getQsclInfo(level: Cell): Rows.WholeBodyRow | undefined {
    return this.wholeTempered[level];
  }

  getQsszInfo(level: Cell): Rows.WholeBodyRow | undefined {
    return this.wholeCast[level];
  }

  getNeigongByLevel(level: Cell): Rows.InnerPowerRow | undefined {
    return this.innerPower[level];
  }

  getShenzhuInfo(pillar: Cell, level: Cell): Rows.PillarRow | undefined {
    return keyBy2(list(this.pillars, isValid), 'type', 'level')[pillar]?.[level];
  }

  /** The recipes of a category by id. */
  getHechengData(category: Cell): Table<Rows.RecipeRow> | undefined {
    return keyBy2(list(this.recipes, isValid), 'type', 'id')[category];
  }

  /** Those whose product is of an item type. */
  getHechengListBytype(category: Cell, itemType: Cell): Rows.RecipeRow[] {
    // Taken off its object, so it is called without a this and must not need one.
    const typeOf = use('LocalConfig').getItemLInfo_type;
    // The recipe doesn't hold the type; it is looked up from the item that the recipe makes.
    return list(this.getHechengData(category) ?? NO_ROWS).filter((row) => isSame(typeOf(row.target), itemType));
  }

  getHechengBiaoti(category: Cell): readonly Rows.RecipeTitleRow[] {
    return groupBy(list(this.recipeTitles, isValid), 'type')[category] ?? [];
  }

  getBSHechengArr(): readonly Rows.RecipeRow[] {
    return list(this.getHechengData(GEMS) ?? NO_ROWS);
  }

  getZbczByJieshu(grade: Cell): Rows.RecastRow | undefined {
    return this.recasts[grade];
  }

  getShenCiAtt1(): Table<Rows.DivineRow> {
    return this.divineSuits;
  }

  getShenCiAtt2(): Table<Rows.DivineRow> {
    return this.divineAttributes;
  }

  getShenCiAtt3(): Table<Rows.DivineRow> {
    return this.divineEntries;
  }

  /** The tabs of the exchange workshop by their type. */
  titleDuihuan(): Readonly<Record<string, ExchangeTitle>> {
    return this.initDuihuanDic();
  }

  getDuihuanByType(type: Cell): readonly Rows.ExchangeRow[] {
    return groupBy(list(this.exchanges, isValid), 'type')[type] ?? [];
  }

  showDuihuanByType(type: Cell): boolean {
    const title = this.initDuihuanDic()[type];
    const now = GameService.getServerTime();
    // NaN compares false with everything, so the negated tests let a missing bound pass, where now
    // >= time3 would hide the tab. Both bounds belong to the span: with 1000 and 2000, the tab
    // shows at 1000 and at 2000, but not at 999 or 2001.
    return !!title && !(now < title.time3) && !(now > title.time4);
  }

  isDuihuanName(type: Cell): string {
    return this.initDuihuanDic()[type]?.name ?? '';
  }

  /** What opens a tab; undefined for one that is always open. */
  duihuanOpenMsg(type: Cell): OpenCondition | undefined {
    // The first part is the kind, the rest its values: parts 2, 3 and 5 give kind '2' with the
    // values 3 and 5. An unknown type gives undefined as well.
    const [kind, ...values] = toParts(this.initDuihuanDic()[type]?.yeqian);
    return kind ? { kind, values: values.map(toNumber) } : undefined;
  }

  duihuanOpenText(type: Cell): string {
    return this.initDuihuanDic()[type]?.yeqian2 ?? '';
  }

  /** Every row may tell something of its tab; the last one that does counts. */
  initDuihuanDic(): Readonly<Record<string, ExchangeTitle>> {
    if (this.exchangeTitles) return this.exchangeTitles;
    // Without a prototype, so a type that no row has can't hit an inherited name.
    this.exchangeTitles = Object.create(null) as Record<string, ExchangeTitle>;
    for (const row of list(this.exchanges, isValid)) {
      // The first row of a type creates its title, later ones add to it. NaN and the empty texts
      // are falsy, which keeps the first value from causing a warning below.
      const title = (this.exchangeTitles[row.type] ??= {
        ...{ name: '', yeqian: '', yeqian2: '' },
        ...{ time3: Number.NaN, time4: Number.NaN },
      });
      if (row.name) title.name = row.name;
      for (const field of ['yeqian', 'yeqian2', 'time3', 'time4'] as const) {
        // An empty cell leaves what an earlier row gave. If three rows of a tab have yeqian2 as A,
        // empty and B, it ends as B.
        if (!row[field]) continue;
        if (StoveConfig.DEBUG_LOG && title[field]) console.warn(MEANT_ONCE[field], row.type);
        if (field === 'time3' || field === 'time4') title[field] = toTime(row[field]);
        else title[field] = row[field];
      }
    }
    return this.exchangeTitles;
  }
}

/** The record of a level, made once. */
function record<R extends L_forge>(
  table: Table<Rows.ForgeLevelRow>,
  made: Record<number, R>,
  key: number,
  kind: new (id: number, row: Rows.ForgeLevelRow) => R,
): R | undefined {
  // The row is looked up first, so a key without one gives undefined and leaves no entry among the
  // made records.
  const row = table[key];
  return row && (made[key] ??= new kind(key, row));
}
