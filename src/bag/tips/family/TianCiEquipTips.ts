/*
 * Adds three blocks below the base sections: the suit found by att1, the attribute found by att2
 * and the entries listed in att3. An item with none of the three takes them from a piece in the
 * bag, and if that has none either, the blocks show question marks. showBlocks stores the chosen
 * piece in this.item, which the header and the element mark also read, so what they give depends
 * on whether it has run.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import type { L_Item } from '@/config/tables/L_Item';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { isSet, type TipItem } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows/createView';
import type { Header } from './FamilyTip';
import { activeColor, type Line, writeBlock } from './lines';
import { SectionedTip } from './SectionedTip';

const VIEW = view('Tips', 'tip_zb_tc');
const SMALL_SET = 4;
const FULL_SET = 6;

/**
 * One of the three is enough, so each block still has to cope with its own attribute being absent.
 */
const isGifted = ({ att1, att2, att3 }: TipItem): boolean => [att1, att2, att3].some(isSet);
const suitOf = ({ att1 }: TipItem) => (isSet(att1) ? LocalConfig.mStove.getShenCiAtt1()[att1] : undefined);

/** An item without heaven-given attributes borrows those of the first piece of its kind in the bag. */
function giftedPiece(item: TipItem): TipItem {
  if (isGifted(item)) return item;
  // Only the first record with the same entry is looked at; if it has no such attributes, the item
  // itself is returned.
  const owned = GameService.bag.records(BasicRule.equip_bag_cangku).find(({ entry }) => entry === Number(item.entry));
  return owned && isGifted(owned) ? owned : item;
}

/** Equipment with a heaven-given suit, attribute and entries. */
export class TianCiEquipTips extends SectionedTip<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
  }

  protected override get elementMark(): number | string {
    return this.item?.att2 ?? 0;
  }

  protected override header(item: TipItem, row: L_Item): Header {
    const header = super.header(item, row);
    // The row decides whether a suit prefix is shown at all, while the name comes from the piece
    // at hand. Without a suit the title stays as the base class built it.
    const suit = isSet(row.att1) && suitOf(this.item ?? item);
    const prefix = suit ? row.getUBBStr(item.quality ?? 0, ColorConst.kuohao4(suit.name)) : '';
    return { ...header, title: prefix + header.title, quality: '' };
  }

  protected showBlocks(item: TipItem, row: L_Item): void {
    const { m_list, m_suit, m_attribute, m_entries } = this.view;
    // The sections use the original item, so a borrowed piece lends its att values but not its
    // quality or modification.
    this.showSections(item, row);
    this.item = giftedPiece(item);
    if (isGifted(this.item)) {
      this.showSuit(this.item);
      this.showAttributes(this.item);
    } else this.hideAll();
    this.stack(m_list, m_suit, m_attribute, m_entries);
  }

  /** The form with question marks. */
  hideAll(): void {
    const { m_suit, m_attribute, m_entries } = this.view;
    writeBlock(m_suit, ['   ?']);
    writeBlock(m_attribute, ['   ?']);
    writeBlock(m_entries, ['  ?']);
  }

  private showSuit(item: TipItem): void {
    const suit = suitOf(item);
    if (!suit) {
      writeBlock(this.view.m_suit, [gettext('   无')]);
      return;
    }
    // Counts worn pieces with the same att1, compared as strings so that 7 and '7' match. The
    // shown item counts only if it is worn itself.
    const worn = GameService.bag
      .records(BasicRule.equip_bag_wear)
      .filter(({ att1 }) => String(att1) === String(item.att1)).length;
    // With 5 worn, the four-piece tier reads 5/4 as active and the six-piece tier 5/6 as inactive;
    // with 3 worn, both are inactive.
    const [hasFour, hasSix] = [worn >= SMALL_SET, worn >= FULL_SET];
    const four = hasFour ? gettext('【{0}/4{1}激活】', [worn, gettext('已')]) : gettext('【{0}/4未激活】', worn);
    const six = hasFour
      ? gettext('【{0}/6{1}激活】', [worn, hasSix ? gettext('已') : gettext('未')])
      : gettext('【{0}/6未激活】', worn);
    const tier = (isActive: boolean, ...texts: string[]) =>
      texts.map((text) => ({ text, color: activeColor(isActive) }));
    writeBlock(this.view.m_suit, [
      gettext('【{0}】套装', suit.name),
      ...tier(hasFour, gettext('四件套：{0}', suit.des_4), four),
      ...tier(hasSix, gettext('六件套：{0}', suit.des_6), six),
    ]);
  }

  private showAttributes({ att2 = 0, att3 }: TipItem): void {
    const attribute = LocalConfig.mStove.getShenCiAtt2()[att2];
    writeBlock(this.view.m_attribute, [
      attribute ? { text: `${attribute.name}:${attribute.des_eff}`, color: attribute.colour } : gettext('   无'),
    ]);
    // Ids without a table row are dropped, and the text for none appears when nothing is left.
    const entries = toParts(att3).flatMap((id): Line[] => {
      const entry = LocalConfig.mStove.getShenCiAtt3()[id];
      return entry ? [{ text: entry.des, color: entry.colour }] : [];
    });
    writeBlock(this.view.m_entries, entries.length ? entries : [gettext('  无')]);
  }
}
