/*
 * Lists a character's awakening skills, greys those not reached yet and explains a tapped one in a
 * bubble. show stores the count that the draw callback compares with; the bubble is made at the
 * first tap and reused until destroy.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { AwakeningRow } from '@/config/tables/roleRows';
import { type UIComponent, type UIList, view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import type { SkinWindow } from '@/ui/windows/SkinWindow';
import { JueseAwakenSkillTip } from './JueseAwakenSkillTip';

const ICON = view('juese', 'awakeningIcon');

/** The icons of a character's awakening skills in a dialog; a tap explains one. */
export class AwakeningStrip {
  private readonly icons: BoundList<AwakeningRow, ShownBy<typeof ICON>>;
  private tip: JueseAwakenSkillTip | null = null;
  private awakenings = 0;

  constructor(list: UIList, window: Pick<SkinWindow, 'loadUIPng'>) {
    this.icons = new BoundList(list, ICON, this, {
      draw: ({ skill_png, num }, icon) => {
        icon.m_n3.url = window.loadUIPng('zdjn', `rk${skill_png}`);
        // With 2 awakenings, the icons with num 1 and 2 are coloured and the one with num 3 is
        // grey.
        icon.m_n3.grayed = icon.m_rim.grayed = this.awakenings < num;
      },
      tap: this.explain,
    });
  }

  show({ js_id, jx_num }: { js_id: number; jx_num: number }): void {
    // Set before the list is filled, since drawing reads it.
    this.awakenings = jx_num;
    this.icons.show(LocalConfig.mRole.getTpByType(js_id) ?? []);
  }

  iconOf(awakening: number): UIComponent | null {
    // Searches by num, so the order of the rows does not matter; null means that no such awakening
    // is listed.
    const index = this.icons.items.findIndex(({ num }) => Number(num) === awakening);
    return index < 0 ? null : this.icons.rowAt(index);
  }

  destroy(): void {
    this.tip?.destroy();
    this.tip = null;
  }

  private explain(row: AwakeningRow): void {
    const { list } = this.icons;
    const { x, y } = list.localToRoot(list.width, list.height);
    this.tip ??= new JueseAwakenSkillTip();
    this.tip.setData(row, x, y, list.width);
    this.tip.open();
  }
}
