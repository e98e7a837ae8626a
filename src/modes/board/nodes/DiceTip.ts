/*
 * Fills a shared form with the caller's texts and runs the caller's handler for whichever of three
 * buttons is clicked. mShow stores the handlers in answers before it wires the buttons and shows
 * the window. A click only runs its handler, so hiding is up to the caller, through mHide.
 */
import type { TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import type { BoardProfile } from '../profiles';
import { BoardPopUp } from './BoardPopUp';

const VIEW = view('dafuweng', 'com_ty');

type Handler = (() => unknown) | null;

/** Tells that the dice have run out, with a box that ends these notices. The answers hide it. */
export class DiceTip extends BoardPopUp<ShownBy<typeof VIEW>> {
  private answers: readonly Handler[] = [];

  constructor(board: BoardProfile) {
    super(VIEW, board);
    this._viewComp.m_ty_05.url = this.getUIPng('ty_05');
    this._viewComp.m_form.selectedPage = 'dice';
  }

  /** Does nothing while it shows. */
  mShow(
    title: string,
    text: string,
    checkText: string,
    leftText: string,
    left: Handler,
    rightText: string,
    right: Handler,
    close: Handler,
    owner: object | null = null,
  ): void {
    if (this.isShowing) return;
    const { _viewComp: view } = this;
    view.m_title.text = title;
    view.m_text.text = text;
    view.m_checkText.text = checkText;
    view.m_btn_left.text = leftText;
    view.m_btn_right.text = rightText;
    // The order left, right, close must match that of the buttons in initEvent. A null handler
    // stays null, and its button then does nothing.
    this.answers = [left, right, close].map((handler) => handler && (() => handler.call(owner)));
    this.initEvent();
    this.show();
  }

  mHide(): void {
    if (this.isShowing) this.close();
  }

  getSelectButtonState(): boolean {
    // The box is read only while the window isn't disposed.
    return !this.disposed && this._viewComp.m_check.selected;
  }

  override initEvent(): void {
    super.initEvent();
    const { m_btn_left, m_btn_right, m_btn_close } = this._viewComp;
    for (const [i, button] of [m_btn_left, m_btn_right, m_btn_close].entries()) {
      this.eL.addClick(button, (touch: TouchInfo) => {
        touch.stopPropagation();
        // Looked up at the click, so the handlers of the latest mShow run.
        this.answers[i]?.();
      });
    }
  }

  override destroy(): void {
    // Lets go of the callers' objects that the handlers hold.
    this.answers = [];
    super.destroy();
  }
}
