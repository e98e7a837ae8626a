/*
 * Shows a list of buffs as rows with icon, name and explanation. `setData` hands the ids to the
 * list, which calls `drawBuff` for its rows, and then fits the panel to its content.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { view } from '@/engine/ui';
import { EFFECTS, fitEffects } from '@/ui/dialogs/fitEffects';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { TabSub } from '@/ui/windows/TabSub';
import { SummonCom } from '../SummonCom';

const ROW = view('dixiacheng_fuben', 'buffRow');

/** What a boss's affixes do, in words. */
export class BossTraits extends TabSub<ShownBy<typeof EFFECTS>> {
  private readonly rows: BoundList<number | string, ShownBy<typeof ROW>>;

  constructor() {
    super(EFFECTS);
    this.align_x = TabSub.ALIGN_X_LIFT;
    this.align_y = TabSub.ALIGN_Y_TOP;
    this.rows = new BoundList(this._viewComp.m_list, ROW, this, { draw: this.drawBuff });
    this._viewComp.m_list.setVirtual();
  }

  override setData(buffs: readonly (number | string)[]): void {
    // Copied because the caller's array is read-only. The rows have to be in place before
    // `fitEffects` runs on the view.
    this.rows.show([...buffs]);
    fitEffects(this._viewComp);
  }

  private drawBuff(id: number | string, row: ShownBy<typeof ROW>): void {
    // An unknown id is logged and drawn with empty texts, so one missing table row doesn't stop
    // the others.
    const buff = LocalConfig.buff[id];
    if (!buff) console.error('= > [BuffTip] renderItem 有个不认识的buff 在', id);
    row.m_buff_bg.url = SummonCom.url_bg_byBuffID(id) ?? '';
    row.m_n2.url = SummonCom.url_ico_byBuffID(id) ?? '';
    row.m_n3.text = buff?.buff_name ?? '';
    row.m_n4.text = buff?.explain ?? '';
    // The row's template also has a number, which has no use here.
    row.m_buff_num.visible = row.m_n9.visible = false;
  }
}
