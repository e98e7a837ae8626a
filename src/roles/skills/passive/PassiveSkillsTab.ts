/*
 * Variant of the shared passive page that judges a level by its own condition alone, starts on the
 * first line, and adds a hint to the detail pane when the selected line can be raised.
 */
import type { PassiveSkillRow } from '@/battle/skills/skillRows';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows';
import { type Line, PassivePage, rowOf } from './PassivePage';
import { judgeCondition, type Verdict } from './passiveRules';

const PAGE = view('bdjn', 'lanmu');

/** The passive tab of the older skill window; it does not check the level of the pacts. */
export class PassiveSkillsTab extends PassivePage<ShownBy<typeof PAGE>> {
  constructor() {
    super(PAGE);
  }

  protected override initComp(panel: ShownBy<typeof PAGE>): void {
    super.initComp(panel);
    panel.m_bj_1.url = this.picture('bj_1');
    panel.m_list.setVirtual();
  }

  protected judgeActivation({ activation }: PassiveSkillRow): Verdict {
    return judgeCondition(activation);
  }

  protected firstSelection(): number {
    return 0;
  }

  protected override drawDetail(line: Line): void {
    super.drawDetail(line);
    const { m_n83: readyHint } = this.view;
    // At the top level rowOf gives undefined, and isReady then hides the hint.
    readyHint.visible = this.isReady(rowOf(line, 1));
  }
}
