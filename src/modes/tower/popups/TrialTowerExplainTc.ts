/*
 * Shows a line-wrapped text in one shared popup on the alert layer; `Ins` builds the window on
 * first use and again after `destroyIns`.
 */
import { App } from '@/core/App';
import { StringUtil } from '@/core/text/StringUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';

const VIEW = view('common', 'xq_ty');

/** One explanation of the tower. */
export class TrialTowerExplainTc extends PopUpWin<ShownBy<typeof VIEW>> {
  private static made: TrialTowerExplainTc | null = null;

  static get Ins(): TrialTowerExplainTc {
    return (this.made ??= new TrialTowerExplainTc());
  }

  /**
   * Clearing the field lets the next `Ins` build a new window; otherwise it would hand out the
   * destroyed one.
   */
  static destroyIns(): void {
    this.made?.destroy();
    this.made = null;
  }

  private constructor() {
    super(VIEW, App.FUI_LAYER_ALERT);
    this._viewComp.m_xq_ty.url = this.loadUIPng('shilianta', 'xq_ty');
    this.closeBy(this._viewComp.m_btn_close, this._viewComp.m_mask);
  }

  showDialog(text: string): void {
    this._viewComp.m_text.text = StringUtil.wrapLine(text);
    this.open();
  }
}
