/*
 * Fills the base, best-quality, piece-list and two tier blocks for one item, hides those that do
 * not apply, and then stacks the rest. The shared frame supplies header, lock and buttons.
 */
import type { L_Item } from '@/config/tables/L_Item';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { baseLines, isSet, type TipItem } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows/createView';
import { FamilyTip, type Header, requirementText } from './FamilyTip';
import { combinationOf, linesOf, specialLines, writeBlock, writeLines } from './lines';

const VIEW = view('Tips', 'tip_zzzb_new');
/** Ranges of the item types that have best-quality attributes. */
const BEST_QUALITY_TYPES = [
  [17, 22],
  [41, 52],
  [60, 69],
] as const;

/** Equipment with best-quality attributes and a combination of two tiers. */
export class OtherEquipTip extends FamilyTip<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW, { itemEffect: true });
    this.hideOrShowBG(false);
  }

  protected header({ quality }: TipItem, row: L_Item): Header {
    return {
      title: row.getUbbNameColor(quality),
      quality: row.getUbbQuanlitColor(quality),
      requirement: requirementText(row) || gettext('无等级限制'),
      score: gettext('评分:{0}', row.getFight(quality)),
    };
  }

  protected showBlocks(item: TipItem, row: L_Item): void {
    const { m_base, m_jipinGroup: best, m_zuhe_group: pieces, m_tier1, m_tier2 } = this.view;
    writeBlock(m_base, baseLines(row, item.quality));
    // Both ends count: types 41 and 52 show the block, type 53 does not, and stack then leaves no
    // gap for it.
    best.visible = BEST_QUALITY_TYPES.some(([from, to]) => row.type >= from && row.type <= to);
    writeBlock(best, specialLines(row));

    const names = linesOf(pieces, 'zuhe');
    // The set may be missing; the piece names are then written from an empty list and the tier
    // texts are left alone.
    const set = combinationOf(row, names.length);
    pieces.visible = row.t3 > 0;
    writeLines(names, set?.names ?? []);
    m_tier1.visible = isSet(set?.num_1);
    m_tier2.visible = isSet(set?.num_2);
    if (set) {
      // With num_1 at 3 and two pieces worn this ends in (2/3); the second title reuses {0} for
      // its total instead of a third value.
      m_tier1.m_title.text = gettext('【组合{0}件效果】({1}/{2})', [set.num_1, set.worn, set.num_1]);
      m_tier2.m_title.text = gettext('【组合{0}件效果】({1}/{0})', [set.num_2, set.worn]);
      writeBlock(m_tier1, set.effects(set.num_1, set.Effect1));
      writeBlock(m_tier2, set.effects(set.num_2, set.Effect2));
    }
    this.stack(m_base, best, pieces, m_tier1, m_tier2);
  }
}
