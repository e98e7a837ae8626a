/*
 * Puts a question with two buttons, or a notice with one. showMessage3 fills the two-button form
 * and showMessage4 builds on it, while showMessage5 has its own path to the lone button. The flag
 * that showMessage5 sets decides later, in tapElsewhere, whether a tap beside the buttons cancels
 * or runs the callback.
 */
import { type Provided, provide } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import type { Callback } from '@/engine/events';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ShownBy } from '../windows/createView';
import { Question, setTitles } from './Question';

const VIEW = view('common', 'whether_tc');
const { gettext } = GetTextUtil;

/** A plain question; a tap beside its buttons cancels. */
export class AlertTip extends Question<ShownBy<typeof VIEW>> {
  /** One button only. Once it is so, it stays so. */
  private single = false;

  constructor() {
    super(VIEW);
    this.view.m_bg.url = cacheCDN.battle().markUrl('tanchuang11.png');
  }

  showMessage3(
    kind: number,
    text: string,
    first = '',
    second = '',
    onConfirm: Callback | null = null,
    onCancel: Callback | null = null,
    params: readonly unknown[] | null = null,
    target: object | null = null,
  ): void {
    const { m_n7: message, m_n5, m_n6 } = this.view;
    this.take(kind, onConfirm, onCancel, params, target);
    message.text = text;
    setTitles([m_n5, m_n6], [first, second]);
  }

  /** Asks whether to skip the newcomer campaign. */
  showMessage4(...question: Parameters<AlertTip['showMessage3']>): void {
    // Goes first because it replaces the whole text, and the warning is appended to that.
    this.showMessage3(...question);
    const { m_n7: message } = this.view;
    message.fontSize = 23;
    message.text += gettext('\n[color=#ff5b5b]（跳过新手将不获得局内奖励）[/color]');
  }

  /** The marker takes the second button away. */
  showMessage5(
    kind: number,
    text: string,
    title = '',
    callback: Callback | null = null,
    params: readonly unknown[] | null = null,
    target: object | null = null,
    marker: unknown = null,
  ): void {
    const { m_n7: message, m_n5, m_n6, m_n15: only, m_n11: closer } = this.view;
    // There is no cancel callback here, so the one callback serves both the button and, with a
    // marker, a tap elsewhere.
    this.take(kind, callback, null, params, target);
    message.text = text;
    setTitles([only], [title]);
    // Without a marker the buttons' visibility and the meaning of a tap elsewhere stay as they
    // are.
    if (!marker) return;
    this.single = true;
    m_n5.visible = m_n6.visible = false;
    only.visible = closer.visible = true;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    // Both the first button of the pair and the lone button confirm.
    eL.addClick(view.m_n5, this.confirm);
    eL.addClick(view.m_n15, this.confirm);
    // The other buttons do what a tap anywhere else does.
    eL.addClick(this, this.tapElsewhere);
  }

  /**
   * With one button there is nothing to refuse, so closing the notice by a tap elsewhere still
   * answers with the confirm callback.
   */
  private tapElsewhere(): void {
    if (this.single) this.answer(this._callBack1, []);
    else this.cancel();
  }
}

const classes = provide({ AlertTip });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
