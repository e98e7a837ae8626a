/*
 * Shows the title and outcome of a finished choice event between an entry and an exit transition.
 * A click on the mask or the button starts the exit, and the window closes when that has ended.
 * `isLeaving` links the two steps.
 */
import { view } from '@/engine/ui';
import { EventPopUp } from '@/scene/popups/EventPopUp';
import type { ShownBy } from '@/ui/windows/createView';

const VIEW = view('dixiacheng_fuben', 'shijian_js');

/** What came of the option that was taken in a choice event. */
export class DungeonsEventEndWin extends EventPopUp<ShownBy<typeof VIEW>> {
  private isLeaving = false;

  constructor() {
    super(VIEW, 'eventEnd1', 'eventEnd0');
    this._viewComp.m_img_bg.url = this.getUI('shijian_ty.png');
    this._viewComp.m_img_bt.url = this.getUI('bt_bt1.png');
  }

  override initEvent(): void {
    super.initEvent();
    const { m_mask, m_btn_ok, m_t0: entry, m_t1: exit } = this._viewComp;
    // The window may be opened again during its exit, so flag and transition are reset before the
    // entry plays.
    this.isLeaving = false;
    exit.stop();
    entry.play();
    for (const closer of [m_mask, m_btn_ok]) this.eL.addClick(closer, this.leave);
  }

  setData({ title, text }: { title?: string; text?: string }): void {
    this._viewComp.m_name.text = title ?? '';
    this._viewComp.m_outcome.text = text ?? '';
  }

  /** The event is over, so there is none to open again. */
  protected override rearm(): void {}

  private leave(): void {
    // A second click would start the exit anew.
    if (this.isLeaving) return;
    this.isLeaving = true;
    this._viewComp.m_t0.stop();
    // The flag is checked again at the end, because `initEvent` may have cleared it; an exit that
    // was cut short must not close the reopened window.
    this._viewComp.m_t1.play({ onEnd: () => this.isLeaving && this.close() });
  }
}
