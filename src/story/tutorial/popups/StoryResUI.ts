/*
 * Shows the outcome text of a story choice and answers 0 once the player has left and the exit
 * animation has ended.
 */
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { StoryPopUp } from './StoryPopUp';

const VIEW = view('dixiacheng_fuben', 'shijian_js');

/** What came of the answer to a story choice. */
export class StoryResUI extends StoryPopUp<ShownBy<typeof VIEW>> {
  /** `title` names its picture. */
  constructor(title: string, outcome: string) {
    super(VIEW);
    const comp = this._viewComp;
    comp.m_img_bg.url = this.getUI('shijian_ty.png');
    // An empty title gives an empty url instead of a picture path built from nothing.
    comp.m_img_bt.url = title && this.getUIPng(title);
    comp.m_outcome.text = outcome;
  }

  override initEvent(): void {
    super.initEvent();
    const { m_mask, m_btn_ok, m_t0: entry } = this._viewComp;
    entry.play();
    for (const closer of [m_mask, m_btn_ok]) this.eL.addClick(closer, this.leave);
  }

  private leave(): void {
    const { m_t0: entry, m_t1: exit } = this._viewComp;
    // Event handling stops before the animation starts, and the answer, which destroys the window,
    // waits for its end.
    this.stopEvent();
    entry.stop();
    exit.play({ onEnd: () => this.answer(0) });
  }
}
