/*
 * Puts a yes-or-no question about a target quality and reports only a yes, as a bus event.
 */
import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { PopUpWin } from '@/ui/windows';
import type { ShownBy } from '@/ui/windows/createView';
import { qualityNames } from './gemBatch';

const VIEW = view('zhuangbei', 'tc_chuansong');

/** Asks before a batch of gems is made. */
export class BaoshiBatch_Tip extends PopUpWin<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW, App.FUI_LAYER_SORT_6);
    this._viewComp.m_bg.url = this.loadUI('common', 'ty_bj.png');
    this.closeBy(this._viewComp.m_btn_close, this._viewComp.m_btn_cancel);
  }

  /**
   * `quality` is a zero-based index into qualityNames().
   */
  setData(quality: number): void {
    this._viewComp.m_question.text = gettext('是否将所有宝石类型合成至{0}品质?', qualityNames()[quality]);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_ok, this.confirm);
  }

  /**
   * The event carries no quality: EquipmentHechengBatch answers it by starting the plan it stored
   * before opening this window.
   */
  private confirm(): void {
    this.close();
    GEvent.event.notifyEvent(GEvent.GEM_CONFIRM_BATCH);
  }
}
