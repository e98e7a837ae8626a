/*
 * Draws a row of five stars, keeps the chosen number in `EvaluateData.I.xingNum` and hands the
 * player's button press to the callbacks given to `mStart`. The callbacks receive no stars, so
 * whoever supplies them reads the number from that shared state.
 */
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList, CommonNewItemList } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows';
import { EvaluateData } from './EvaluateData';
import { OneChoiceWin } from './OneChoiceWin';

const VIEW = view('a_zhucheng', 'tc_pj1');
const STAR = view('a_zhucheng', 'ratingStar');
const STARS = [1, 2, 3, 4, 5];

/** Asks for one to five stars, and shows what rating earns. */
export class EvaluateUI1 extends OneChoiceWin<ShownBy<typeof VIEW>> {
  /**
   * Field initialisers run right after `super`, so the list exists by the time the constructor
   * calls `choose(1)`.
   */
  private readonly stars = new BoundList(this._viewComp.m_n11, STAR, this, { draw: this.drawStar, tap: this.choose });

  constructor() {
    super(VIEW);
    const { m_img_pjjl: header, m_n13: hint, m_n9: rewards } = this._viewComp;
    header.url = this.headerUrl('img_pjjl');
    hint.text = gettext('*轻点下列星形即可为我们游戏打分！');
    CommonNewItemList.of(rewards).setArray(EvaluateData.I.plhd01.gift?.items);
    this.choose(1);
  }

  mStart(close: () => void, later: () => void, rate: () => void, owner: object): void {
    const { m_n7: closeButton, m_n6: laterButton, m_n5: rateButton } = this._viewComp;
    this.offer([closeButton, close.bind(owner)], [laterButton, later.bind(owner)], [rateButton, rate.bind(owner)]);
  }

  private choose(stars: number): void {
    EvaluateData.I.xingNum = stars;
    this.stars.show(STARS);
  }

  private drawStar(place: number, star: ShownBy<typeof STAR>): void {
    // With `xingNum` at 3, stars 1 to 3 are lit and 4 and 5 are not.
    star.m_lit.visible = place <= EvaluateData.I.xingNum;
  }
}
