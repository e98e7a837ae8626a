/*
 * Puts a question about spending passes to the player, then closes and runs the callback for the
 * chosen button, which setData has stored beforehand.
 */
import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { gettext } from '@/core/text/GetTextUtil';
import type { Callback } from '@/engine/events';
import { view } from '@/engine/ui/view';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { AUTUMN } from './GqbbCom';

const VIEW = view('guoqinghuodong', 'lanmu1_ty');

/** Asks whether passes may complete a task of the jigsaw. */
export class Gqbb2_OARTips extends PopUpWin<ShownBy<typeof VIEW>> {
  /**
   * Until setData is called both answers do nothing, so a button pressed early merely closes the
   * popup.
   */
  private cancel: () => void = () => {};
  private confirm: () => void = () => {};

  constructor() {
    super(VIEW);
    const { _viewComp: view } = this;
    view.m_picture.url = this.loadUI(AUTUMN, 'lanmu1_ty.png');
    this.closeBy(view.m_mask, view.m_btn_close);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: view } = this;
    // The arrows read the fields at the moment of the tap, so setData may come after initEvent or
    // be called again.
    eL.addClick(view.m_btn_cancel, () => this.answer(this.cancel));
    eL.addClick(view.m_btn_ok, () => this.answer(this.confirm));
  }

  setData(
    item: Cell,
    count: number,
    left: number,
    cancel: Callback | null = null,
    confirm: Callback | null = null,
    argument: unknown = 0,
    owner: object | null = null,
  ): void {
    const name = LocalConfig.getItemLInfo(item)?.name ?? '';
    const text = gettext('是否消耗{0}个{1}，完成当前任务？（剩余直通次数：{2}）', [count, name, left]);
    this._viewComp.m_text.text = text;
    this.cancel = () => cancel?.call(owner);
    // The argument goes to the confirming callback alone; owner becomes 'this' in both.
    this.confirm = () => confirm?.call(owner, argument);
  }

  private answer(callback: () => void): void {
    // Closing comes first, so a window that the callback opens isn't followed by this close.
    this.close();
    callback();
  }
}
