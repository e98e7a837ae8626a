/*
 * Turns an item, its table row and a tip mode into titled sections of text lines. `equipSections`
 * bundles the three into one `Piece`, picks the sections that apply and hands the piece to a
 * builder for each. The builders describe what a record holds or, in the synthesis and acquisition
 * modes, mostly what is yet to be rolled. Suit lines also count the gear that the player wears, so
 * they hold only for the moment of the call.
 */
import { type Cell, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import type { L_Item } from '@/config/tables/L_Item';
import { GConst } from '@/core/const/GConst';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { UrlManager } from '@/res/urls/UrlManager';
import {
  baseLines,
  floatedValues,
  modifiedValues,
  plainValues,
  strengthenLines,
  strengthenRow,
} from './baseAttributes';
import { isRecord, isSet, itemRow, type TipItem, TipMode } from './TipItem';

export interface AttributeLine {
  text: string;
  /** Address of the hole or mark in front of the text. */
  mark?: string;
  /** Address of the gem that lies in the hole. */
  gem?: string;
}

export interface AttributeSection {
  title: string;
  lines: AttributeLine[];
}

interface Piece {
  item: TipItem;
  row: L_Item;
  mode: number;
  /** The record, or the row of a preview. */
  source: Omit<TipItem, 'entry'>;
  /** Empty outside the preview modes. */
  when: string;
  isTopQuality: boolean;
}

const CARD = BasicRule.item_equip_card;
const GEM_TYPE_BASE = 400;
const TOP_AFFIX_LEVEL = 5;
/** The armour's version of an element lies this far after the weapon's. */
const ARMOUR_ELEMENT_OFFSET = 8;
const ACTIVE = '#515352';
const INACTIVE = ColorConst.UBB_BLACK;
const HIGHLIGHT = '#509ee5';

/** When a predicted attribute will be rolled. */
const WHEN: Readonly<Record<number, () => string>> = {
  [TipMode.SYNTHESIS]: () => gettext('合成后'),
  [TipMode.ACQUISITION]: () => gettext('获取后'),
};

const plain = (...texts: string[]): AttributeLine[] => texts.map((text) => ({ text }));
const hole = (kind: number): string => UrlManager.getMView_Skin('common', `kong${kind}.png`);
const suitIcon = (name: string): string => UrlManager.getMView_Skin('cangku', `${name}.png`);

/** The attribute sections of a piece of equipment in a tip mode, in the order in which they show. */
export function equipSections(item: TipItem, row: L_Item, mode: number): AttributeSection[] {
  const { type } = row;
  // A preview takes only suit and element from the row; its quality, affixes and rolled factor
  // stay undefined, which leads the builders to their predicted or empty texts.
  const piece: Piece = {
    item,
    row,
    mode,
    source: isRecord(item) ? item : { att1: row.att1, att2: row.att2 },
    when: WHEN[mode]?.() ?? '',
    isTopQuality: row.quality === GConst.QUALITY_SHENYU,
  };
  // The conditions for elements, affixes and suits read the row, not the record, so a record that
  // has none of its own still gets the section. Builders run only for entries that pass the
  // filter.
  const sections: [shown: unknown, title: string, lines: (piece: Piece) => AttributeLine[]][] = [
    [!(type in BasicRule.accessEquip), gettext('基础属性'), base],
    [strengthenRow(type), gettext('强化属性'), () => plain(...strengthenLines(type))],
    [isSet(row.att2), gettext('元素增益'), elements],
    [isSet(row.att3), gettext('属性增益'), affixes],
    [!(type in BasicRule.noStoreTzEquip) && mode !== TipMode.VIEW, gettext('宝石镶嵌'), gems],
    [!BasicRule.I.noTzEquip(type) && isSet(row.att1), gettext('套装属性'), suits],
  ];
  return sections.filter(([shown]) => shown).map(([, title, lines]) => ({ title, lines: lines(piece) }));
}

/** The item's name, after that of its first suit. */
export function equipName(item: TipItem, row: L_Item): string {
  const suit = LocalConfig.goods_att1[suitIds(isRecord(item) ? item.att1 : row.att1)[0] ?? ''];
  return suit ? `${suit.name}·${row.getUbbNameColor()}` : row.getUbbNameColor();
}

const suitIds = (att1: Cell | undefined): number[] =>
  BasicRule.I.isTaoZhuang(att1, 0) ? BasicRule.I.getAllTaoZhuang(att1) : [];

function base({ row, source, when, isTopQuality }: Piece): AttributeLine[] {
  const { quality, mogai, equip_float_per: factor = 0 } = source;
  // A modification wins over a rolled factor, so a piece with both shows only the bonus. With a
  // maximum of 200 and a `pow` of 1500 it reads +30.
  if (isSet(mogai)) return plain(...baseLines(row, quality, modifiedValues(0, mogai)));
  if (factor > 0) return plain(...baseLines(row, quality, floatedValues(factor)));
  // Outside the preview modes `when` is empty, and so is this suffix.
  const prediction =
    when && (isTopQuality ? gettext('({0}获得最高值)', when) : gettext('[size=14]({0}浮动10%)[/size]', when));
  return plain(...baseLines(row, quality, (values) => plainValues(values) + prediction));
}

function elements({ row, mode, source, when }: Piece): AttributeLine[] {
  if (mode === TipMode.ACQUISITION) return plain(gettext('{0}获得随机属性的元素增益', when));
  const isArmour = row.type === BasicRule.item_equip_clothes;
  if (isSet(source.att2)) {
    return toParts(source.att2).flatMap((id) => {
      // On armour, id 3 reads entry 11. Ids without an entry are dropped.
      const element = LocalConfig.goods_att2[Number(id) + (isArmour ? ARMOUR_ELEMENT_OFFSET : 0)];
      return element ? plain(element.des_eff) : [];
    });
  }
  if (mode === TipMode.SYNTHESIS) {
    if (isArmour) return plain(gettext('合成后获得随机的防御属性'));
    if (row.type === BasicRule.item_equip_weapon) return plain(gettext('合成后获得随机的攻击属性'));
  }
  return plain(gettext('无'));
}

function affixes({ row, mode, source, when, isTopQuality }: Piece): AttributeLine[] {
  const isCard = row.type === CARD;
  const isPredicted = mode === TipMode.ACQUISITION;
  if (isPredicted && isTopQuality) return plain(gettext('{0}获得四条红色的属性词条', when));
  if (!isPredicted && isSet(source.att3)) {
    return toParts(source.att3).flatMap((id) => {
      const affix = LocalConfig.goods_att3[id];
      if (!affix) return [];
      // `des1` holds the value for ordinary equipment first and the one for cards second: with 5
      // and 10, a card shows 10. Only the first `XY` is replaced.
      const text = affix.des.replace('XY', toParts(affix.des1)[isCard ? 1 : 0] ?? '');
      return [Number(affix.level) === TOP_AFFIX_LEVEL ? { text, mark: hole(6) } : { text }];
    });
  }
  // Cards that get this far show the same text in whichever mode, so this has to come before the
  // general ones.
  if (isCard) return plain(gettext('获取后获得四条的属性词条（翻倍效果）'));
  if (isPredicted) return plain(gettext('{0}获得随机的属性增益', when));
  return plain(mode === TipMode.SYNTHESIS ? gettext('合成后获得随机数量的属性词条') : gettext('无'));
}

function gems({ item, row, when, isTopQuality }: Piece): AttributeLine[] {
  // Read from the item itself, not from `source`. Above 0 an entry is a gem id, 0 is a hole
  // without a gem, and below 0 the hole isn't drilled yet.
  let holes = OtherUtil.getBaoshiArr(item).sort(OtherUtil.baoshiSort);
  // Any count other than three is replaced: by a prediction in the preview modes, otherwise by
  // three undrilled holes.
  if (holes.length !== 3) {
    if (when && isTopQuality) return plain(gettext('{0}获得三个镶嵌孔', when));
    if (when) return plain(gettext('{0}获得随机数量的镶嵌孔', when));
    holes = [-1, -1, -1];
  }
  return holes.map((held) => {
    const gem = held > 0 ? itemRow(held) : null;
    const text = gem ? gem.desc4 : held < 0 ? gettext('未打孔') : gettext('未镶嵌');
    if (when) return { text };
    if (!gem) return { text, mark: hole(0) };
    // The picture of the hole follows the gem type of the equipment's row, not the gem in it: type
    // 403 gives `kong3.png`.
    return { text, mark: hole(OtherUtil.bsType(row.baoshi) - GEM_TYPE_BASE), gem: gem.getIconUrl_40() };
  });
}

function suits({ source, when }: Piece): AttributeLine[] {
  if (when) return plain(gettext('{0}获得一个随机套装', when));
  const lines = suitIds(source.att1).flatMap(suitLines);
  return lines.length ? lines : plain(gettext('无'));
}

function suitLines(id: number): AttributeLine[] {
  const suit = LocalConfig.goods_att1[id];
  if (!suit) return [];
  // Ids are kept with their duplicates, since each one stands for a worn piece. A piece with two
  // suits counts towards both.
  const wornIds = GameService.bag.records(BasicRule.equip_bag_wear).flatMap(({ att1 }) => suitIds(att1));
  // The perk counts as one more worn piece for every suit, so three pieces reach a bonus that
  // needs four.
  const perk = GameService.myDetail.myDetail.taozhuangjianyi > 0 ? 1 : 0;
  const worn = wornIds.filter((one) => one === id).length + perk;
  // A `zuhe` of 2|4|6 gives the pieces needed for each bonus, matched by position with the list
  // below.
  const counts = toParts(suit.zuhe, '|').map(Number);
  const bonuses = [
    [suit.name2, suit.des_2, 'tzsx_1', 'tzsx_1_1'],
    [suit.name4, suit.des_4, 'tzsx_1', 'tzsx_1_1'],
    [suit.name6, suit.des_6, 'tzsx_2', 'tzsx_2_2'],
  ] as const;
  const lines: AttributeLine[] = [{ text: suit.name, mark: suitIcon(suit.icon1) }];
  for (const [i, [name, effect, lit, unlit]] of bonuses.entries()) {
    const needed = counts[i] ?? 0;
    // Written as a negation so that a count that isn't a number is skipped too; `needed <= 0`
    // would let it through.
    if (!(needed > 0) || (i === 0 && !name)) continue;
    const isActive = worn >= needed;
    // An effect may carry a highlight colour inside, which the colour put around the whole text
    // wouldn't dim.
    const description = isActive ? effect : effect?.replace(HIGHLIGHT, INACTIVE);
    lines.push(
      { text: isActive ? name : `${name}(${worn}/${needed})`, mark: suitIcon(isActive ? lit : unlit) },
      { text: description ? ColorConst.addUBBColor(description, isActive ? ACTIVE : INACTIVE) : '' },
    );
  }
  return lines;
}
