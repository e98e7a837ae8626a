/*
 * Shows a short story with a figure and its possible answers, and reports the index of the tapped
 * one, or `CLOSED` from the close button. The texts come ready-made in `StorySelectData`, so the
 * window looks up no rows itself.
 */
import { view } from '@/engine/ui';
import { EventFigure } from '@/scene/popups/EventFigure';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { CLOSED, StoryPopUp } from './StoryPopUp';

const VIEW = view('dixiacheng_fuben', 'shijian_new');
const ROW = view('dixiacheng_fuben', 'eventOption');
const FIGURE_SCALE = 1.6;

export interface StorySelectData {
  /** The title's picture. */
  mTitle: string;
  /** The figure's skeleton. */
  mLgId: string;
  mDes: string;
  /** An empty answer isn't offered. */
  mArr: readonly string[];
}

/** A short story with two answers; the result is the index of the one taken. */
export class StorySelectUI extends StoryPopUp<ShownBy<typeof VIEW>> {
  private readonly answers = new BoundList<string, ShownBy<typeof ROW>>(this._viewComp.m_list, ROW, this, {
    draw: (text, row) => {
      row.m_label.text = text;
      // An empty answer's row is hidden, not left out, so the indices still match the caller's
      // options: with ['', 'Yes'] the visible row answers 1.
      row.visible = !!text;
    },
    tap: (_text, _row, index) => this.answer(index),
  });

  constructor(private readonly choice: StorySelectData) {
    super(VIEW);
  }

  override initEvent(): void {
    super.initEvent();
    const { mTitle, mLgId, mDes, mArr } = this.choice;
    const comp = this._viewComp;
    comp.m_img_bg.url = this.getUI('shijian_ty.png');
    comp.m_img_bt.url = mTitle && this.getUIPng(mTitle);
    comp.m_story.text = mDes;
    this.answers.show(mArr);
    const figure = new EventFigure(comp.m_figure, FIGURE_SCALE);
    if (mLgId) figure.show(mLgId);
    // Registered even when there is no skeleton to show, so the figure is cleared on every stop.
    this.eL.atStop(() => figure.clear());
    this.eL.addClick(comp.m_btn_close, () => this.answer(CLOSED));
  }
}
