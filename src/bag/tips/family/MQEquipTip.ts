/*
 * Fills the section list and the special attributes through SectionedTip, then greys the suit
 * stages not yet reached and stacks the three blocks on the board.
 */
import type { L_Item } from '@/config/tables/L_Item';
import { GConst } from '@/core/const/GConst';
import { view } from '@/engine/ui';
import type { TipItem } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows/createView';
import { linesOf } from './lines';
import { SectionedTip } from './SectionedTip';

const VIEW = view('Tips', 'tip_zb_moqi');

/** Artifact equipment, with its special attributes and the stages of the artifact suit. */
export class MQEquipTip extends SectionedTip<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW, true);
  }

  protected showBlocks(item: TipItem, row: L_Item): void {
    const { m_list, m_teshu_group, m_stages } = this.view;
    this.showSections(item, row);
    this.showSpecial(m_teshu_group, item, row);
    // With MOQI_SUIT at 2, the stages 0 and 1 keep their colours and those from index 2 on turn
    // grey.
    for (const [i, stage] of linesOf(m_stages).entries()) stage.grayed = GConst.MOQI_SUIT <= i;
    this.stack(m_list, m_teshu_group, m_stages);
  }
}
