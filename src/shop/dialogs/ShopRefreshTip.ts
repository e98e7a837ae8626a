/*
 * Asks a yes-or-no question and can remember a yes for its kind. `showMessage3` hands the kind and
 * callbacks to the base class and resets the toggle; `confirm` sets the kind's flag in
 * `DefConst.ALERT_LIST` before the base class goes on. Cancelling or tapping elsewhere sets no
 * flag here.
 */
import { DefConst } from '@/core/const/DefConst';
import type { Callback } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui';
import { Question, setTitles } from '@/ui/dialogs/Question';
import type { ShownBy } from '@/ui/windows/createView';

const VIEW = view('common', 'tc_goumai');

/** A question whose toggle confirms its kind silently from then on. A tap beside its buttons closes it unanswered. */
export class ShopRefreshTip extends Question<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    this.view.m_bg.url = this.loadUIPng('common', 'ty_bj');
  }

  showMessage3(
    kind: number,
    text: string,
    confirmTitle = '',
    cancelTitle = '',
    onOk: Callback | null = null,
    onCancel: Callback | null = null,
    params: readonly unknown[] | null = null,
    target: object | null = null,
  ): void {
    const { m_desc, m_toggle, m_btn1, m_btn2 } = this.view;
    this.take(kind, onOk, onCancel, params, target);
    m_desc.text = text;
    m_toggle.selected = false;
    setTitles([m_btn1, m_btn2], [confirmTitle, cancelTitle]);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_toggle, m_btn1, m_btn2 } = this.view;
    this.eL.addClick(m_btn1, this.confirm);
    this.eL.addClick(m_btn2, this.cancel);
    // Stops the tap here, as it would otherwise reach the window's own listener below and close
    // the question.
    this.eL.addClick(m_toggle, (touch: TouchInfo) => touch.stopPropagation());
    this.eL.addClick(this, this.close);
  }

  protected override confirm(touch?: TouchInfo): void {
    // Without a callback, or for a kind that the list does not name, the toggle has no effect.
    const remembers = this._callBack1 !== null && this.view.m_toggle.selected;
    if (remembers && this._alertType in DefConst.ALERT_LIST) DefConst.ALERT_LIST[this._alertType] = true;
    super.confirm(touch);
  }
}
