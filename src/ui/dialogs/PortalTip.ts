/*
 * Asks the player to confirm or cancel, with either a message or a picture between two lines. Both
 * ways of showing hand the callbacks to the base class, which calls them after closing, and both
 * lift a lock that an earlier question left on the view. A final question adds two hurdles: a
 * countdown that holds the confirm button, and a warning that the first tap brings up in place of
 * an answer.
 */
import { type Provided, provide } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import type { Callback } from '@/engine/events';
import { res } from '@/engine/res';
import type { TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui';
import type { ShownBy } from '../windows/createView';
import { Question, setTitles } from './Question';

const VIEW = view('common', 'tc_chuansong');
const { gettext } = GetTextUtil;
/** What is asked can't be undone. */
const FINAL = 2;
const LOCK = 5;

/** A question before a way without return: such a one is locked for 5 s and asks twice. */
export class PortalTip extends Question<ShownBy<typeof VIEW>> {
  private clicks = 1;
  private seconds = 0;
  private countdown = 0;
  private iconUrl = '';

  constructor() {
    super(VIEW);
    this.view.m_n1.url = this.loadUIPng('common', 'ty_bj');
  }

  showMessage3(
    kind: number,
    text: string,
    title = '',
    first = '',
    second = '',
    onConfirm: Callback | null = null,
    onCancel: Callback | null = null,
    params: readonly unknown[] | null = null,
    target: object | null = null,
  ): void {
    const { m_n14, m_n15, m_n19: heading, m_n6: message } = this.view;
    this.take(kind, onConfirm, onCancel, params, target);
    this.showIcon(false);
    heading.text = title || gettext('提示');
    message.text = text;
    // The same view serves one question after another, so one that was left after its first tap
    // must not pass on its 2.
    this.clicks = 1;
    setTitles([m_n14, m_n15], [first, second]);
    this.unlock();
    if (kind === FINAL) this.lock();
  }

  /** Something between two lines in place of a message. */
  showIconMessage(
    first: string,
    second: string,
    icon: string,
    confirm: string,
    cancel: string,
    onConfirm: Callback | null = null,
    onCancel: Callback | null = null,
    params: readonly unknown[] | null = null,
    target: object | null = null,
  ): void {
    const { m_n14, m_n15, m_n22: picture, m_n23, m_n24 } = this.view;
    // Kind 0 has neither the lock nor the second tap.
    this.take(0, onConfirm, onCancel, params, target);
    this.showIcon(true);
    this.unlock();
    picture.url = this.iconUrl = icon;
    m_n24.text = first;
    m_n23.text = second;
    m_n14.text = confirm;
    m_n15.text = cancel;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    eL.addClick(view.m_n14, this.confirm);
    eL.addClick(view.m_n15, this.cancel);
    eL.addClick(view.m_n0, this.cancel);
  }

  /**
   * The countdown ends with the question, or it would go on counting in a closed view. The picture
   * is taken out of the view before its resource is destroyed.
   */
  override stopEvent(): void {
    super.stopEvent();
    this.unlock();
    if (!this.iconUrl) return;
    this.view.m_n22.url = '';
    res.destroyRes(this.iconUrl);
    this.iconUrl = '';
  }

  protected override confirm(touch?: TouchInfo): void {
    // The first tap on a final question only swaps the message for the warning; the second reaches
    // the base class and runs the callback. `noteChange` goes with it because the same button now
    // means something else.
    if (this._alertType === FINAL && this.clicks === 1) {
      this.clicks = 2;
      this.view.noteChange();
      this.view.m_n6.text = gettext('[color=#ff5b5b]该操作不可逆，请谨慎进行！[/color]');
    } else super.confirm(touch);
  }

  private showIcon(shown: boolean): void {
    const { m_n25: group, m_n19: heading, m_n6: message } = this.view;
    group.visible = shown;
    heading.visible = message.visible = !shown;
  }

  private lock(): void {
    const { m_n14: button, m_n21: hint } = this.view;
    hint.text = gettext('5秒后可以操作');
    hint.visible = true;
    button.enabled = false;
    this.seconds = LOCK;
    this.countdown = clock.every(1000, this.count, this);
  }

  /**
   * From 5, the ticks leave 4, 3, 2 and 1 in the hint; the fifth reaches 0 and unlocks the button.
   */
  private count(): void {
    if (--this.seconds > 0) this.view.m_n21.text = gettext('{0}秒后可以操作', this.seconds);
    else this.unlock();
  }

  private unlock(): void {
    clock.clear(this.countdown);
    this.countdown = 0;
    this.view.m_n21.visible = false;
    this.view.m_n14.enabled = true;
  }
}

const classes = provide({ PortalTip });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
