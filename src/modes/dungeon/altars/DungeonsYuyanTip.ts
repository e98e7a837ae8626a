/*
 * Runs a popup that moves between a 'buy' page and a 'show' page. setData opens the offer; the buy
 * button sends request 12315, and its answer turns to the page with the prophecy. From there a tap
 * on the mask leads back to the offer or closes the popup. The selected page and the fragments
 * carried are the state that decides this, and both are read anew each time.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { EventFigure } from '@/scene/popups/EventFigure';
import { EventPopUp } from '@/scene/popups/EventPopUp';
import type { ShownBy } from '@/ui/windows/createView';
import { carried, RUN_BAG } from '../rooms/carried';

const VIEW = view('dixiacheng_fuben', 'yuyan1');
const FRAGMENT = 200004;
const PRICE = 5;
const STONE = 90011;
const TITLES: Readonly<Record<number, () => string>> = {
  1: () => gettext('你触发了一个魔力预言'),
  2: () => gettext('你触发了一个神力预言'),
};

/** The prophecy stone: five fragments buy a task for the current run. */
export class DungeonsYuyanTip extends EventPopUp<ShownBy<typeof VIEW>> {
  private readonly figure = new EventFigure(this._viewComp.m_figure);
  private sjid = 0;

  constructor() {
    super(VIEW, 'yuyan1', 'yuyan0');
    const comp = this._viewComp;
    comp.m_img_bt.url = this.getUI('bt_9.png');
    comp.m_img_duihua.url = this.getUI('duihua.png');
    comp.m_img_mb1.url = this.getUI('img_mb1.png');
    comp.m_img_yw.url = this.getUI('img_yw.png');
    comp.m_img_g.url = this.getUI('img_g.png');
    comp.m_img_g1.url = this.getUI('img_g1.png');
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    this.showBlur(true);
    eL.addClick(this._viewComp.m_mask, this.onBackground);
    eL.addClick(this._viewComp.m_btn_buy, () => GameService.copy.req12315(this.sjid));
    eL.addServicCommand(Cmd.req12315, this.get12315, GameService.copy);
    // Updates of other bag pages are ignored. One of the run's bag redraws the count and also the
    // hint, which depends on it.
    eL.addServicCommand(Cmd[1711], (page) => page === RUN_BAG && this.showFragments(), GameService.bag);
    eL.atStop(() => this.figure.clear());
  }

  setData(sjid: number): void {
    this.sjid = sjid;
    this.figure.show(STONE);
    this.showOffer();
  }

  private showOffer(): void {
    this._viewComp.m_page.selectedPage = 'buy';
    this._viewComp.m_t0.play();
    this.showFragments();
  }

  /**
   * The count turns green from the price upwards: 5 fragments are green, 4 are red.
   */
  private showFragments(): void {
    const count = carried(FRAGMENT);
    this._viewComp.m_count.text =
      count >= PRICE
        ? gettext('预言碎片：[color=#00FF00]{0}[/color]', [count])
        : gettext('预言碎片：[color=#FF0000]{0}[/color]', [count]);
    this.showHint();
  }

  /**
   * Shows the last entry of the list. If the list is empty or the entry has no row, the title
   * stays blank and a placeholder stands in for the text. The page must change before showHint
   * runs, because offersMore reads it.
   */
  private get12315(): void {
    const list = GameService.copy.dungeonsYuyan?.list;
    if (!list) return;
    const last = Object.values(list).at(-1);
    const row = last && LocalConfig.mCopy.getYuyanShijianItem(last.id);
    const comp = this._viewComp;
    comp.m_kind.text = TITLES[Number(row?.type)]?.() ?? '';
    comp.m_prophecy.text = row?.txt1 ?? gettext('预言中');
    comp.m_page.selectedPage = 'show';
    this.showHint();
    this.figure.playOnce('stand');
  }

  /** After a prophecy, a tap leads back to the offer while the fragments last. */
  private get offersMore(): boolean {
    // On the 'buy' page this is false however many fragments there are, so a tap on the background
    // closes the popup.
    return this._viewComp.m_page.selectedPage === 'show' && carried(FRAGMENT) >= PRICE;
  }

  private showHint(): void {
    this._viewComp.m_hint.text = this.offersMore ? gettext('点击任意处继续') : gettext('点击空白处关闭');
  }

  private onBackground(): void {
    if (this.offersMore) this.showOffer();
    else this.close();
  }
}
