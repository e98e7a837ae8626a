/*
 * Lists the plans and reports a tap through `onChoice`, but does not move the mark itself: the
 * owner calls `show` with the new plan for that.
 */
import { gettext } from '@/core/text/GetTextUtil';
import { type UIList, view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { PACKAGE } from './views';

const ENTRY = view(PACKAGE, 'planEntry');
const PLANS = [1, 2, 3];

export const planTitle = (plan: number): string => gettext('方案{0}', plan);

/** The three building plans of the home base, to choose from. */
export class PlanList {
  private readonly entries: BoundList<number, ShownBy<typeof ENTRY>>;
  /**
   * 0 is none of the plans, so nothing is marked at first.
   */
  private chosen = 0;

  constructor(list: UIList, onChoice: (plan: number) => void) {
    this.entries = new BoundList(list, ENTRY, this, {
      draw: (plan, entry) => {
        entry.text = planTitle(plan);
        entry.m_chosen.visible = plan === this.chosen;
      },
      tap: (plan) => onChoice(plan),
    });
  }

  show(chosen: number): void {
    // Has to be set before the list is shown, as `draw` compares each plan with it.
    this.chosen = chosen;
    this.entries.show(PLANS);
  }
}
