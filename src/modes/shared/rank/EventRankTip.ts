/*
 * Shows the outfits that an event's ranking gives, each with portrait, figure and items, above a
 * countdown. `setData` fills the cards from the event's gift ids, and `initEvent` runs the clock
 * that closes the window when the ranking ends. Portraits and figures are borrowed: `drawPrize`
 * notes how to return each of them, and `release` does so before the cards are filled again and
 * when the window stops.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { looksOf, type ModeRank, type RankLooks } from './ModeRank';

type Card = ShownBy<RankLooks['prize']>;

const SECOND = 1000;
const PORTRAIT = { x: 325, y: 453, scale: 0.36 };
/** The place of the figure, whose area is mirrored. */
const FIGURE = { x: -90, y: 186 };

/** The outfits that an event's ranking brings, and the time until it closes. The registry of the mode holds it. */
export class EventRankTip extends PopUpWin<ShownBy<RankLooks['rewards']>> {
  private readonly cards: BoundList<number, Card>;
  /** Give back the portraits and figures that are shown. */
  private returns: (() => void)[] = [];

  constructor(private readonly event: ModeRank) {
    const looks = looksOf(event.pack);
    super(looks.rewards, App.FUI_LAYER_ALERT);
    const { m_img_tcbj: board, m_img_phtc: banner, m_title, m_mask, m_btn_close, m_list } = this._viewComp;
    // `getUIPng` is given a picture's name alone, so the folder must be set before the first call.
    this.packageName = event.folder;
    board.url = this.getUIPng('img_tcbj');
    banner.url = this.getUIPng('img_phtc');
    m_title.text = event.rewardTitle();
    const { m_terms0, m_terms1, m_note } = this._viewComp;
    [m_terms0.text, m_terms1.text] = event.terms();
    m_note.text = event.note();
    this.closeBy(m_mask, m_btn_close);
    this.cards = new BoundList(m_list, looks.prize, this, { draw: this.drawPrize });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.atStop(this.release);
    // Opened after the end, the window gets no timer and therefore stays; opened before it, `tick`
    // closes it once the time is up.
    if (this.isOpen) this.eL.every(SECOND, this.tick);
    this.drawTime();
  }

  setData(): void {
    // Filling the cards creates new portraits and figures, so those on show are returned first.
    this.release();
    this.cards.show(this.event.gifts);
  }

  private get isOpen(): boolean {
    return GameService.getServerTime() < this.event.closesAt();
  }

  private tick(): void {
    if (this.isOpen) this.drawTime();
    else this.close();
  }

  /**
   * After the end the line names the rewarded places instead of the time left.
   */
  private drawTime(): void {
    const { isOpen, event } = this;
    this._viewComp.m_time.text = isOpen
      ? gettext('倒计时：{0}', event.timeLeft())
      : gettext('第[color=#d25a00]1-100[/color]名奖励');
  }

  private drawPrize(gift: number, card: Card, index: number): void {
    // The first card uses the plain pictures, the others those with a 2 at the end: 'im_jlk' and
    // 'im_jlk2'.
    const variant = index ? '2' : '';
    card.m_frame.url = this.getUIPng(`im_jlk${variant}`);
    card.m_plate.url = this.getUIPng(`img_mck${variant}`);
    const items = LocalConfig.mGift.getGift(gift)?.items ?? [];
    CommonNewItemList.of(card.m_rewards).setArray(items);
    // The gift's first item decides the outfit: its id leads to the item, the first part of that
    // item's `pifu` to the skin. A gift that is unknown or empty leads to no skin.
    const [itemId] = toParts(items[0]);
    const [skinId] = toParts(itemId && LocalConfig.getItemLInfo(itemId)?.pifu);
    const skin = LocalConfig.mSkin.getSkinByPfid(skinId);
    card.m_name.text = skin?.pfname ?? this.event.prizeName();
    // Name and items are already set by now, so a prize without a known skin still makes a usable
    // card, and there is nothing to return for it.
    if (!skin) return;
    const portrait = new LihuiItem(card.m_portrait);
    portrait.preload(skin.lihui, skin.lgnum, PORTRAIT.x, PORTRAIT.y, PORTRAIT.scale);
    const figure = new ModelHolder(card.m_figure);
    // Mirrors the area, which is why the x of `FIGURE` is negative: -90 inside lands 90 to the
    // right of the area's origin.
    card.m_figure.scale.x = -1;
    figure.show(skin.pfdh, { ...FIGURE, shadow: false });
    this.returns.push(
      () => portrait.recly(),
      () => figure.release(),
    );
  }

  /**
   * Empties the list after returning, so a second call gives nothing back twice.
   */
  private release(): void {
    for (const giveBack of this.returns) giveBack();
    this.returns = [];
  }
}
