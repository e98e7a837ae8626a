/*
 * Shows a spring of one of three kinds and asks whether to drink from it. The kind settles the
 * question, the title picture and the figure, and each button or closing tap ends the window
 * through `answer`.
 */
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { EventFigure } from '@/scene/popups/EventFigure';
import type { ShownBy } from '@/ui/windows/createView';
import { CLOSED, StoryPopUp } from './StoryPopUp';

const VIEW = view('dixiacheng_fuben', 'cg_shijian3');
/** The figure of a spring is this plus its kind. */
const STYLE_BASE = 90004;

/** By kind. */
const SPRINGS: Readonly<Record<number, () => string>> = {
  // These are functions so that `gettext` runs when the window opens, not when the module loads.
  1: () => gettext('你发现了一个涌动着生命气息的泉水...'),
  2: () => gettext('你发现了一个涌动着能量气息的泉水...'),
  3: () => gettext('你发现了一个涌动着命运气息的泉水...'),
};

/**
 * Leaving is 0 and differs from `CLOSED`, which is -1, but the caller reports the story only for
 * `drink`.
 */
export const SpringAnswer = { leave: 0, drink: 1 } as const;

/** A spring that the player may drink from. */
export class StoryWaterUI extends StoryPopUp<ShownBy<typeof VIEW>> {
  private readonly kind: number;

  constructor(kind: number) {
    super(VIEW);
    // A kind outside the table, such as 0 or 4, becomes 1, so the lookup of the question can't
    // fail. Kind 2 gives bt_6_2.png and figure 90006.
    this.kind = kind in SPRINGS ? kind : 1;
  }

  override initEvent(): void {
    super.initEvent();
    const { kind, eL, _viewComp: comp } = this;
    const { m_btn_1: drink, m_btn_2: leave } = comp;
    comp.m_question.text = SPRINGS[kind]!();
    comp.m_img_bt.url = this.getUI(`bt_6_${kind}.png`);
    comp.m_img_duihua.url = this.getUI('duihua.png');
    drink.text = gettext('饮下');
    leave.text = gettext('离开');
    const figure = new EventFigure(comp.m_figure);
    figure.show(STYLE_BASE + kind);
    comp.m_t0.play();
    eL.atStop(() => figure.clear());
    eL.addClick(drink, () => this.answer(SpringAnswer.drink));
    eL.addClick(leave, () => this.answer(SpringAnswer.leave));
    for (const closer of [comp.m_btn_close, comp.m_mask]) eL.addClick(closer, () => this.answer(CLOSED));
  }
}
