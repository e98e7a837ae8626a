/*
 * Lists a rank's prizes in a pop-up and counts down to the rank's close. The season supplies
 * pictures, prizes and closing time; `setData` draws the cards, with one holder per index, and a
 * timer renews the time each second. When the server time reaches `closesAt`, the window closes
 * itself. Holders own skeletons, so they are released before a new drawing and when the window
 * stops.
 */
import { App } from '@/core/App';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { PRIZE_CARD, type RankPrize, RankRewardItem } from './RankRewardItem';

const VIEW = view('phb', 'phb_tc1');
const SECOND = 1000;

export interface RankSeason {
  /** The skin folder of the tip's pictures. */
  folder: string;
  prizes: readonly RankPrize[];
  /** When the rank closes, in milliseconds of server time. */
  closesAt: number;
  timeLeft(): string;
}

/** The prizes of a rank, and the time until it closes. Its owner lists the package "phb". */
export class RankRewardTip extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly cards = new BoundList(this._viewComp.m_list, PRIZE_CARD, this, { draw: this.drawCard });
  private holders: RankRewardItem[] = [];
  /**
   * Stays -1 when the rank was already closed at construction; `destroy` then passes that on.
   */
  private timerId = -1;

  constructor(private readonly season: RankSeason) {
    super(VIEW);
    const { m_img_phtc: banner, m_img_tcbj: ground, m_n10: shade, m_btn_close } = this._viewComp;
    this.packageName = season.folder;
    banner.url = this.getUIPng('img_phtc');
    ground.url = this.getUIPng('img_tcbj');
    this.closeBy(shade, m_btn_close);
    // On a closed rank no timer starts, so `tick` never runs and no time is drawn.
    if (!this.isRunning) return;
    this.timerId = App.timer.doLoop(SECOND, this.tick, this);
    this.drawTime();
  }

  setData(): void {
    this.releaseCards();
    this.cards.show(this.season.prizes);
  }

  override stopEvent(): void {
    super.stopEvent();
    this.releaseCards();
  }

  override destroy(): void {
    App.timer.clearTimer(this.timerId);
    super.destroy();
  }

  private drawCard(prize: RankPrize, card: ShownBy<typeof PRIZE_CARD>, index: number): void {
    // Drawing an index again keeps its holder, and with it the skeleton already made.
    this.holders[index] ??= new RankRewardItem(card, (name) => this.getUIPng(name));
    this.holders[index].setInfo(prize, index);
  }

  private releaseCards(): void {
    for (const holder of this.holders) holder.stopEvent();
    this.holders = [];
  }

  private get isRunning(): boolean {
    return GameService.getServerTime() < this.season.closesAt;
  }

  private tick(): void {
    if (this.isRunning) {
      this.drawTime();
      return;
    }
    // Stopped before closing, so that no further tick reaches a window on its way out.
    App.timer.clearTimer(this.timerId);
    this.close();
  }

  private drawTime(): void {
    this._viewComp.m_n47.text = gettext('倒计时：{0}', this.season.timeLeft());
  }
}
