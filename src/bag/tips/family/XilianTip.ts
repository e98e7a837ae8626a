/*
 * Shows base sections, special attributes and a combination block, stacked above the description.
 * The board and its effect are then given one of two fixed sizes, depending on whether the
 * combination block is visible, so showCombination has to run before the heights are chosen.
 */
import type { L_Item } from '@/config/tables/L_Item';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { isSet, type TipItem } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows/createView';
import { combinationOf, linesOf, writeLines } from './lines';
import { SectionedTip } from './SectionedTip';

const VIEW = view('Tips', 'tip_zb_ro_1');
const WIDTH = 367;
const TALL = { board: 590, effect: 590 };
const SHORT = { board: 500, effect: 447 };

/** Equipment that is rerolled, with its special attributes and the first tier of its combination. */
export class XilianTip extends SectionedTip<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
  }

  protected showBlocks(item: TipItem, row: L_Item): void {
    const { m_list, m_teshu_group, m_zuhe_group, m_down_group, m_bg, m_tip_eff2 } = this.view;
    this.showSections(item, row);
    this.showSpecial(m_teshu_group, item, row);
    this.showCombination(row);
    this.stack(m_list, m_teshu_group, m_zuhe_group, m_down_group);
    const heights = m_zuhe_group.visible ? TALL : SHORT;
    m_bg.setSize(WIDTH, heights.board);
    m_tip_eff2.setSize(WIDTH, heights.effect);
  }

  protected override showDescription(text: string): void {
    this.view.m_down_group.m_des2.text = text;
  }

  private showCombination(row: L_Item): void {
    const block = this.view.m_zuhe_group;
    const names = linesOf(block, 'zuhe');
    // The number of name fields limits the pieces that are read, and the worn count covers only
    // those pieces.
    const set = combinationOf(row, names.length);
    const hasTier = set !== null && isSet(set.num_1);
    // Visibility follows t3 alone; without a combination row the names, title and effects are
    // blanked.
    block.visible = row.t3 > 0;
    writeLines(names, set?.names ?? []);
    // With num_1 at 3 and two pieces worn, the title ends in (2/3), and the effects keep the
    // inactive colour until the third is worn.
    block.m_zhtitle.text = hasTier ? gettext('【组合{0}件效果】({1}/{0})', [set.num_1, set.worn]) : '';
    writeLines(linesOf(block, 'zh'), hasTier ? set.effects(set.num_1, set.Effect1) : []);
  }
}
