import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { PLOT_PACKAGE } from './views';

const VIEW = view('juqing', 'gaiyao_tc');
/** The line id that ends a plot as skipped. */
export const SKIPPED = -2;

/** Sums a plot up and asks whether to skip it. */
export class JuqingAbstractTip extends PopUpWin<ShownBy<typeof VIEW>> {
  private lineId = 0;

  constructor() {
    super(VIEW, App.FUI_LAYER_LOADING);
    this._viewComp.m_bg.url = this.loadUI(PLOT_PACKAGE, 'tc.png');
  }

  /** The line plays again when the player declines. */
  setData(summary: string, lineId: number): void {
    this._viewComp.m_txt_sec.text = summary;
    this.lineId = lineId;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_qd, () => this.goOnWith(SKIPPED));
    this.eL.addClick(this._viewComp.m_btn_close, () => this.goOnWith(this.lineId));
  }

  private goOnWith(lineId: number): void {
    this.close();
    GEvent.event.notifyEvent(GEvent.TRIGGER_PLOT_EVENT, lineId);
  }
}
