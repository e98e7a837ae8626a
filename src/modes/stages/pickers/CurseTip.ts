/*
 * Lists the curses whose ids it is opened with, each with icon, name and explanation, until a tap
 * closes it. The ids go from initModule to the list, which calls drawRow for each row; drawRow
 * finds the curse in the event's tables and leaves the looks to drawCurse.
 */
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import type { StageProfile } from '../profiles';
import { drawCurse } from './curseLooks';

const VIEW = view('kaizhanxitong', 'buff_ty1');
const ROW = view('kaizhanxitong', 'curseLine');

/** Lists curses with what they do. Any tap closes it. */
export class CurseTip extends GameWindowE<ShownBy<typeof VIEW>, readonly number[]> {
  private readonly curses = new BoundList<number, ShownBy<typeof ROW>>(this._viewComp.m_list, ROW, this, {
    draw: this.drawRow,
  });

  constructor(private readonly event: StageProfile) {
    super(VIEW);
    this._comp = this.viewComp();
    this._viewComp.m_list.setVirtual();
  }

  override initModule(curses: readonly number[]): void {
    super.initModule(curses);
    // The list gets a copy, since the ids are the caller's and readonly.
    this.curses.show([...curses]);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp, () => this.event.windows().close__buffTip());
  }

  override destroy(): void {
    this.destroy_byDefault();
  }

  private drawRow(id: number, row: ShownBy<typeof ROW>): void {
    const curse = this.event.tables().stage_buff[id];
    const buff = drawCurse(row, curse, this);
    // An id without a curse or buff gives empty texts, so a row never keeps those of a curse it
    // showed before.
    row.m_name.text = buff?.buff_name ?? '';
    row.m_explain.text = buff?.explain ?? '';
  }
}
