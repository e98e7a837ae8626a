import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { EventFigure } from './EventFigure';
import { EventPopUp } from './EventPopUp';

const VIEW = view('dixiacheng_fuben', 'cg_shijian3');

export interface Question {
  /** File name of the title's banner. */
  banner: string;
  /** Shown on a banner without a title of its own. */
  name?: string;
  style: number | string;
  animation?: string;
  text: string;
  /** Labels of the two buttons; a button without one is hidden. */
  answers: readonly [first: string, second: string];
}

/** A figure that asks a question with up to two answers. Either answer closes the pop-up. */
export abstract class FigureQuestion extends EventPopUp<ShownBy<typeof VIEW>> {
  private readonly figure = new EventFigure(this._viewComp.m_figure);

  constructor(openReason = 'changgui1', closeReason = 'changgui0') {
    super(VIEW, openReason, closeReason);
    this.closeBy(this._viewComp.m_mask, this._viewComp.m_btn_close);
  }

  protected abstract onAnswer(index: 1 | 2): void;

  override initEvent(): void {
    super.initEvent();
    this.showBlur(true);
    this.eL.addClick(this._viewComp.m_btn_1, () => this.answer(1));
    this.eL.addClick(this._viewComp.m_btn_2, () => this.answer(2));
    this.eL.atStop(() => this.figure.clear());
  }

  protected ask({ banner, name, style, animation, text, answers }: Question): void {
    const comp = this._viewComp;
    comp.m_img_bt.url = this.getUI(banner);
    comp.m_img_duihua.url = this.getUI('duihua.png');
    comp.m_name.text = name ?? '';
    comp.m_question.text = text;
    for (const [index, button] of [comp.m_btn_1, comp.m_btn_2].entries()) {
      button.text = answers[index]!;
      button.visible = !!answers[index];
    }
    comp.m_answers.selectedPage = answers.every(Boolean) ? 'two' : 'one';
    this.figure.show(style, animation);
    comp.m_t0.play();
  }

  private answer(index: 1 | 2): void {
    this.onAnswer(index);
    this.close();
  }
}
