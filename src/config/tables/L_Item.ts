/*
 * Models one item of the goods table: parse copies a row into the fields, and the methods derive
 * stats, combat power, kind, coloured name and icons from them. Stat methods share one path, in
 * which the quality passed in or else the item's own picks a factor that scales the stat.
 * Composite text columns are split on first use and the parts cached, so parse belongs before any
 * of those reads. Colours, suits and icon addresses come from LocalConfig and cacheCDN, looked up
 * in the registry at call time, and the class enters itself there at the end.
 */
import { AType1 } from '@/core/attributes/AType1';
import { attributes } from '@/core/attributes/entries';
import { OtherUtil } from '@/core/OtherUtil';
import { type Provided, provide, use } from '@/core/registry';
import { translated } from '@/core/text/GetTextUtil';
import { type Cell, toNumber, toParts } from '../archive/cells';
import { BasicRule } from '../rules/BasicRule';
import { QUALITY_FACTOR } from '../rules/qualities';
import type { GoodsRow } from './rows';

/**
 * The place in the list is the quality number, so the order must not change; place 0 stands for no
 * quality.
 */
const qualityNames = translated(['', '普通', '罕见', '稀有', '史诗', '传说', '至宝', '神谕']);

/** The columns of fields that go by another name. */
const SOURCES = {
  baseid: 'id',
  displayid: 'icon',
  desc: 'des',
  desc2: 'des2',
  desc3: 'des3',
  desc4: 'des4',
  desc5: 'des5',
  shenqi_level: 'level',
  minDc: 'mindc',
  maxDc: 'maxdc',
  addhp: 'maxhp',
  suit1: 't1',
} as const satisfies { readonly [F in keyof L_Item]?: keyof GoodsRow };

/** Fields that are reckoned with, though their cells may hold a number as text. */
const NUMBERS: ReadonlySet<string> = new Set<keyof L_Item>([
  ...(['need_zhuan', 'shenqi_level', 'minDc', 'maxDc', 'mindef', 'maxdef', 'addhp', 'crit', 't2', 't3'] as const),
  ...(['use', 'hc', 'huishou', 'crit_reduce', 'jieshu', 'price', 'count2', 'order'] as const),
]);

/**
 * The column names that SOURCES already serves; they are exempt from the check below because their
 * fields are named differently.
 */
type Renamed = (typeof SOURCES)[keyof typeof SOURCES];
/** A field for every column: one that is missing doesn't compile. */
type Columns = Readonly<Record<Exclude<keyof GoodsRow, Renamed>, unknown>>;

/** The row of one item: its fields, its stats at a quality, its kind, its coloured name and its icons. */
export class L_Item implements Columns {
  /**
   * Each field for a column needs an initial value, even an empty one: parse walks the instance's
   * own keys and would pass over a field that was only declared.
   */
  baseid = 0;
  name = '';
  displayid: Cell = 0;
  icon2 = 0;
  sylx: Cell | null = null;
  type = 0;
  quality = 0;
  desc = '';
  desc2 = '';
  desc3 = '';
  desc4 = '';
  desc5 = '';
  need_level = '';
  need_zhuan = 0;
  /**
   * Read from the same column as level, but converted to a number, whereas level keeps the cell as
   * it came.
   */
  shenqi_level = 0;
  level: Cell = 0;
  minDc = 0;
  maxDc = 0;
  mindef = 0;
  maxdef = 0;
  addhp = 0;
  crit = 0;
  t2 = 0;
  t3 = 0;
  use = 0;
  hc = 0;
  huishou = 0;
  crit_reduce = 0;
  jieshu = 0;
  price = 0;
  count2 = 0;
  order = 0;
  r_item: Cell = '';
  good_item: Cell = 0;
  gift: Cell = '';
  att1: Cell = '';
  att2: Cell = '';
  att3: Cell = '';
  type2: Cell = '';
  effect: Cell = '';
  style = 0;
  attributealltype: Cell = '';
  suit1: Cell = '';
  baoshi: Cell = '';
  cangku = 0;
  lihui: Cell = 0;
  lihui2: Cell = 0;
  dixiacheng = 0;
  zhuanhua1: Cell = '';
  zhuanhua2: Cell = '';
  zhuanhua4: Cell = '';
  zhuanhua5: Cell = '';
  tujian: Cell = '';
  huanhua = '';
  sort: Cell = '';
  pifu: Cell = '';
  pobai: Cell = '';
  jzsx = '';
  jzfg = '';
  jzlimit: Cell = '';
  jzbj: Cell = '';
  jzatt1: Cell = '';
  skill_jiaju: Cell = '';
  skill_jiaju_yincang: Cell = '';
  dxsm = '';
  roleskill = '';
  itemEff = 0;
  tipEff = '';

  /**
   * These three are only declared, so they create no property and parse doesn't meet them as
   * columns. They appear once the accessors have split their texts, and parse doesn't clear them.
   */
  declare private needLevel?: readonly [number, number];
  declare private building?: readonly number[];
  declare private footprint?: readonly number[];

  /** Quality names by number, in the player's language. */
  static get QUANLITY_STYLE2(): readonly string[] {
    return qualityNames();
  }

  /** The factor of a quality on every stat; undefined for an unknown quality. */
  static getPer(quality: Cell): number | undefined {
    return QUALITY_FACTOR[toNumber(quality)];
  }

  /** Takes over what the goods table tells; absent columns keep their defaults. */
  parse(row: GoodsRow): this {
    const copy = this as Record<string, unknown>;
    const sources: Readonly<Record<string, keyof GoodsRow | undefined>> = SOURCES;
    for (const field of Object.keys(this)) {
      // A renamed field looks up its column, so maxDc reads maxdc; any other field, such as price,
      // reads the column of its own name.
      const cell = row[sources[field] ?? (field as keyof GoodsRow)];
      // Only undefined keeps the default. For fields in NUMBERS, "30" becomes 30; the rest take
      // the cell unchanged.
      if (cell !== undefined) copy[field] = NUMBERS.has(field) ? toNumber(cell) : cell;
    }
    // Overrides what the loop copied, so need_level is text even if the cell held a bare number or
    // null.
    this.need_level = String(row.need_level ?? '');
    // A cell of 0 means no attributes; a list such as "26;3" doesn't convert to 0 and stays.
    if (toNumber(this.attributealltype) === 0) this.attributealltype = '';
    return this;
  }

  get htmlName(): string {
    return this.name;
  }

  getColor(quality: Cell = 0): number {
    return use('LocalConfig').mQualityColor[this.qualityOr(quality)]!;
  }

  getMinDc(quality: Cell = 0): number {
    return this.scaled(this.minDc, quality);
  }

  getMinDef(quality: Cell = 0): number {
    return this.scaled(this.mindef, quality);
  }

  /** What is added counts only together with a quality of its own. */
  getMaxDc(quality: Cell = 0, add = 0): number {
    return this.scaled(this.maxDc, quality, add);
  }

  getMaxDef(quality: Cell = 0, add = 0): number {
    return this.scaled(this.maxdef, quality, add);
  }

  getAddhp(quality: Cell = 0, add = 0): number {
    return this.scaled(this.addhp, quality, add);
  }

  /** Combat power. */
  getFight(quality: Cell = 0, suitId: Cell = 0, addDc = 0, addDef = 0, addHp = 0): number {
    // Health weighs 0.05 and the two maximum stats 5 each. With 50 health, 10 dc and 4 def at a
    // factor of 1 that is 2.5 + 50 + 20 = 72.5, and 73 once rounded up if nothing else adds to it.
    const base =
      0.05 * this.getAddhp(quality, addHp) + 5 * this.getMaxDc(quality, addDc) + 5 * this.getMaxDef(quality, addDef);
    const bonus = 0.1 * this.extra(AType1.ATTR26, quality) + 0.1 * this.extra(AType1.ATTR27, quality);
    // An absent or unknown suit adds 0. Its share doesn't go through the quality factor, unlike
    // the item's own stats.
    const affix = toNumber(suitId) > 0 ? use('LocalConfig').mSuitAfter.getItem(suitId) : undefined;
    const suit = affix ? OtherUtil.getOtherFight(affix.maxdc, affix.maxdef, affix.maxhp, affix.crit) : 0;
    // Rounded up once, after everything is added, so fractions of the parts can still add up to a
    // point.
    return Math.ceil(base + suit + bonus);
  }

  /**
   * The three icon methods differ only in size and all go by displayid, which parse fills from the
   * icon column.
   */
  getIconUrl_300(): string {
    return use('cacheCDN').icon_Group_300_mark(this.displayid);
  }

  getIconUrl_110(): string {
    return use('cacheCDN').icon_Group_110_mark(this.displayid);
  }

  getIconUrl_40(): string {
    return use('cacheCDN').icon_Group_40_mark(this.displayid);
  }

  getUbbName(quality: Cell = 0): string {
    return this.getUBBStr(quality, this.name);
  }

  getUBBStr(quality: Cell, text: string): string {
    // Takes the markup colours, a separate table from the numeric ones behind getColor; the two
    // needn't agree for a quality.
    return `[color=${use('LocalConfig').mQualityHTMLColor[this.qualityOr(quality)]}]${text}[/color]`;
  }

  getUbbQuanlityFont(quality: Cell = 0): string {
    return this.getUBBStr(quality, this.getUbbQuanlitColor(quality));
  }

  /** The quality's name alone. */
  getUbbQuanlitColor(quality: Cell = 0): string {
    return L_Item.QUANLITY_STYLE2[this.qualityOr(quality)] ?? '';
  }

  /** The plain name. */
  getUbbNameColor(_quality: Cell = 0): string {
    return this.name;
  }

  isRoleEquip(): boolean {
    // The placeholder of an unknown item has no type.
    return (this.type > 0 && this.type < 100) || this.isCommonEquip();
  }

  isCommonEquip(): boolean {
    return BasicRule.isType_Equip(this.type);
  }

  /**
   * Lies within 1 to 99, as does the range of isMoqiEquip, so such items are role equipment too:
   * the kinds aren't exclusive.
   */
  isZhuzaiEquip(): boolean {
    return this.isType(10, 22);
  }

  isMoqiEquip(): boolean {
    return this.isType(60, 69);
  }

  isXingEquip(): boolean {
    return this.isType(1101, 1199);
  }

  isYuehunEquip(): boolean {
    return this.isType(1201, 1299);
  }

  isTSEquip(): boolean {
    // Two separate blocks of eight types; 3009 to 3100 belong to neither.
    return this.isType(3001, 3008) || this.isType(3101, 3108);
  }

  isSSEquip(): boolean {
    return this.isType(10001, 10008);
  }

  /**
   * From here to isTaiTan each kind owns the first twenty types of its hundred, so 5120 still
   * counts and 5121 is none of them.
   */
  isShenbing(): boolean {
    return this.isType(5101, 5120);
  }

  isLingHun(): boolean {
    return this.isType(5201, 5220);
  }

  isYuanSu(): boolean {
    return this.isType(5301, 5320);
  }

  isHunQi(): boolean {
    return this.isType(5401, 5420);
  }

  isYiWu(): boolean {
    return this.isType(5501, 5520);
  }

  isTaiTan(): boolean {
    return this.isType(5601, 5620);
  }

  /** 1 player level, 2 reincarnation level, 3 highest equipment grade reached; 0 for no requirement. */
  getNeedlevelType(): number {
    return this.needLevelParts()[0];
  }

  getNeedlevelValue(): number {
    return this.needLevelParts()[1];
  }

  /** Building type: 101, 102 or 103. */
  jzsx_x1_type(): number {
    // The three jzsx methods read one text by position: "103;1;4" gives type 103, layer 1 and
    // space 4, and a part that isn't there gives 0.
    return this.buildingParts()[0] ?? 0;
  }

  jzsx_x2_layer(): number {
    return this.buildingParts()[1] ?? 0;
  }

  jzsx_x3_space(): number {
    return this.buildingParts()[2] ?? 0;
  }

  jzfg_x1_row(): number {
    return this.footprintParts()[0] ?? 0;
  }

  jzfg_x2_col(): number {
    return this.footprintParts()[1] ?? 0;
  }

  jzlimit_onlyOne(): boolean {
    // Compared as text, so the number 1 and the text "1" both count.
    return String(this.jzlimit) === '1';
  }

  /** A statue. */
  isDIAOXIANG(): boolean {
    return toNumber(this.level) === 4;
  }

  isShowSkill(): boolean {
    // Covers level 3 and above, statues included.
    return toNumber(this.level) > 2;
  }

  /** What a statue says when its special strengthening is tapped. */
  get_dxsm_x1(): string {
    // Only warns; the method still returns a string, so callers need no check.
    if (!this.dxsm) console.warn('goods表中dxsm字段未配置！');
    return toParts(this.dxsm)[0] ?? '';
  }

  /** The character of a statue. */
  get_roleskill_x1(): number | undefined {
    return this.roleSkillPart(0);
  }

  /** Which of the character's skills the statue strengthens, from 1. */
  get_roleskill_x2(): number | undefined {
    return this.roleSkillPart(1);
  }

  private roleSkillPart(at: 0 | 1): number | undefined {
    // Unlike the building columns, a blank cell gives undefined instead of 0, so a caller can tell
    // that no character is set.
    if (!this.roleskill) {
      console.warn('goods表中roleskill字段未配置！');
      return undefined;
    }
    return toNumber(toParts(this.roleskill)[at]);
  }

  private needLevelParts(): readonly [number, number] {
    // Split once and kept: "2;3" gives type 2 and value 3, and a missing part counts as 0.
    return (this.needLevel ??= [
      toNumber(toParts(this.need_level)[0] ?? 0),
      toNumber(toParts(this.need_level)[1] ?? 0),
    ]);
  }

  private buildingParts(): readonly number[] {
    return (this.building ??= toParts(this.jzsx).map(toNumber));
  }

  private footprintParts(): readonly number[] {
    return (this.footprint ??= toParts(this.jzfg).map(toNumber));
  }

  private isType(from: number, to: number): boolean {
    // Both ends belong to the range.
    return this.type >= from && this.type <= to;
  }

  private qualityOr(quality: Cell): number {
    // A quality of 0, below 0 or not a number falls back to the item's own, which is why the
    // public methods default to 0.
    return toNumber(quality) > 0 ? toNumber(quality) : toNumber(this.quality);
  }

  private scaled(stat: number, quality: Cell, add = 0): number {
    // The addition joins the stat before scaling, so it is multiplied by the factor too.
    const all = toNumber(quality) > 0 ? stat + add : stat;
    // Cuts the fraction off: 7 at a factor of 1.5 is 10.5 and gives 10. A quality without a factor
    // makes the stat 0 rather than NaN.
    return Math.trunc(all * (L_Item.getPer(this.qualityOr(quality)) ?? 0));
  }

  /** The last value of an attribute in `attributealltype`, at the quality. */
  private extra(attribute: number, quality: Cell): number {
    // With "26;3|27;9|26;25" attribute 26 counts as 25, not 28, since repeated entries don't add
    // up; an attribute that isn't listed gives 0.
    const [, value] = attributes(this.attributealltype).findLast(([id]) => id === attribute) ?? [0, 0];
    return this.scaled(value, quality);
  }
}

/**
 * Runs when the module loads and makes the class available through use('L_Item'); the declaration
 * below gives that lookup its type.
 */
const classes = provide({ L_Item });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
