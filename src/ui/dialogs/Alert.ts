/*
 * Puts a two-button question with a checkbox, and records the tick when the player confirms.
 * showMessage2 hands the kind and the callbacks to the base class and fills the view; initEvent
 * binds the buttons. A confirmed tick sets a flag in DefConst.ALERT_LIST and, for kinds found in
 * SAVED_ANSWERS, also sends a setting through GameService.
 */
import { DefConst } from '@/core/const/DefConst';
import { SAVED_ANSWERS } from '@/core/player/playerSettings';
import { type Provided, provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import type { Callback } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ShownBy, ViewSource } from '../windows/createView';
import { Question, setTitles } from './Question';

const VIEW = view('common', 'tc_4');
const { gettext } = GetTextUtil;
const WARNING = 0xde051a;
const PLAIN = 0x434340;

/** A question whose answer can count for the rest of the login, by the kind of the question. */
export class Alert extends Question<ShownBy<typeof VIEW>> {
  constructor(viewClass: ViewSource<ShownBy<typeof VIEW>> = VIEW) {
    super(viewClass);
  }

  showMessage2(
    kind: number,
    text: string,
    _title = '',
    first = '',
    second = '',
    onConfirm: Callback | null = null,
    onCancel: Callback | null = null,
    params: readonly unknown[] | null = null,
    target: object | null = null,
  ): void {
    const { m_txt_desc: message, m_notice_hide: option, m_n17: box, m_n18: hint, m_btn1, m_btn2 } = this.view;
    this.take(kind, onConfirm, onCancel, params, target);
    message.text = text;
    message.color = kind === DefConst.DECOMPOSE_TREASURE ? WARNING : PLAIN;
    hint.text = SAVED_ANSWERS[kind] ? gettext('勾选后,将不再提示！') : gettext('本次登录不再提醒');
    // Tests for the key and not its value, so a kind whose flag is still false gets the checkbox.
    option.visible = kind in DefConst.ALERT_LIST;
    // A tick left from an earlier question would otherwise be recorded for this one.
    box.selected = false;
    setTitles([m_btn1, m_btn2], [first, second]);
  }

  /** For questions that are asked every time. */
  hideOption(): void {
    // Call it after showMessage2, which sets this visibility itself.
    this.view.m_notice_hide.visible = false;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    eL.addClick(view.m_btn1, this.confirm);
    eL.addClick(view.m_btn2, this.cancel);
    eL.addClick(view.m_n0, this.close);
    view.m_n1.url = this.boardUrl();
  }

  protected boardUrl(): string {
    return cacheCDN.common().markUrl('bg_9.png');
  }

  /**
   * The tick is recorded before the base class handles the answer, while kind and callback are
   * still those of this question.
   */
  protected override confirm(touch?: TouchInfo): void {
    if (this.view.m_n17.selected) this.remember(this._alertType);
    super.confirm(touch);
  }

  /**
   * The flag needs a confirm callback and an existing key; the setting is sent even without a
   * callback.
   */
  private remember(kind: number): void {
    if (this._callBack1 && kind in DefConst.ALERT_LIST) DefConst.ALERT_LIST[kind] = true;
    const setting = SAVED_ANSWERS[kind];
    if (setting) GameService.myDetail.reqSet(setting, 1);
  }
}

const classes = provide({ Alert });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
