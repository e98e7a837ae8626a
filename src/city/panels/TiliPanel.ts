/*
 * Sells dungeon stamina at a price that rises with the day's purchases. The constructor fills the
 * view from the player details in GameService, and initEvent then listens for changes. A tap on
 * buy only sends a request; the offer changes when an answer brings a new count. That count,
 * whether from the answer or from the player details, ends in showOffer, which alone decides
 * price, title and whether the button works.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import type { Callback } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui';
import { tipBase_blurMsg } from '@/ui/widgets';
import { NewUIWin, type ShownBy } from '@/ui/windows';

const VIEW = view('common', 'tili');
/** Stones for the first to the last purchase of a day. */
const PRICES = [25, 50, 50, 100, 100];
/** Characters of a title above which the button writes it smaller. */
const LONG_TITLE = 5;

/** Buys dungeon stamina. */
export class TiliPanel extends NewUIWin<ShownBy<typeof VIEW>> {
  private onClose: (() => unknown) | null = null;

  constructor() {
    super(VIEW);
    this._viewComp.m_dt_1.url = this.loadUI('common', 'ty_bg.png');
    this._viewComp.m_n18.text = gettext('体力增加20');
    // Fills the view from details already held, since no listener is in place before initEvent.
    this.get1400();
    this.changeMyGold();
  }

  /** The callback runs when the player cancels. */
  setMessage(callback: Callback | null = null, receiver: object | null = null): void {
    // Binds the receiver now, so that closing needs just one call; a null callback stays null and
    // is skipped there.
    this.onClose = callback && (() => callback.call(receiver));
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n5: buyButton, m_n7: cancelButton, m_n21: outside } = this._viewComp;
    this.eL.addClick(buyButton, this.buy);
    for (const target of [cancelButton, outside]) this.eL.addClick(target, this.clickCloseHandler);
    this.eL.addServicCommand(Cmd.req12370, this.get12370, GameService.copy);
    this.eL.addServicCommand(Cmd.reqMyDetail, this.get1400, GameService.myDetail);
    this.eL.addServicCommand(Cmd[1401], this.get1401, GameService.myDetail);
    this.eL.addNotifyEvent(GEvent.UPDATE_GOLD_CHANGE, this.changeMyGold);
    this.showBlur(true);
  }

  override stopEvent(): void {
    super.stopEvent();
    // Dropped here so that a callback from one showing can't run in a later one. clickCloseHandler
    // therefore calls it before it hides the panel.
    this.onClose = null;
    tipBase_blurMsg.I.viewMain();
  }

  private buy(touch: TouchInfo): void {
    touch.stopPropagation();
    GameService.copy.req12370();
  }

  private clickCloseHandler(touch: TouchInfo): void {
    touch.stopPropagation();
    this.onClose?.();
    moduleLoader().hideTiliPanel();
  }

  private get12370(answer: AnswerOf<12370>): void {
    // An answer without a count leaves the current offer standing.
    if (answer?.cishu !== undefined) this.showOffer(Number(answer.cishu));
  }

  private showOffer(bought: number): void {
    const { m_n5: buyButton, m_n25: explanation } = this._viewComp;
    // The length of PRICES is also the daily limit. After 2 purchases, 3 are left and the next
    // costs PRICES[2], 50 stones; after 5 none is left and no price exists, so the title says sold
    // out.
    const left = Math.max(0, PRICES.length - bought);
    buyButton.subject = bought;
    buyButton.title = left > 0 ? gettext('{0}源初石', [PRICES[bought]]) : gettext('已售罄');
    buyButton.m_title.fontSize = buyButton.title.length > LONG_TITLE ? 13 : 15;
    buyButton.grayed = left === 0;
    buyButton.enabled = left > 0;
    explanation.text = gettext(
      '(今日还可以购买[color=#cd8c00]{0}[/color]次体力)\n单日内购买体力的次数越多，消耗的源初石就越多',
      [left],
    );
  }

  /** The answer to a purchase may have been lost with the connection. */
  private get1400(): void {
    // A count that is missing or no number is taken as no purchases yet.
    this.showOffer(Number(GameService.myDetail.myDetail.tili_check_cishu) || 0);
    this.get1401();
  }

  private get1401(): void {
    const { level, dxc_tili } = GameService.myDetail.myDetail;
    const row = LocalConfig.mRelife.getLevelInfo(level);
    // A level without a row has no maximum to show, so the old text stays.
    if (row) this._viewComp.m_huobi.m_txt_tili.text = `${dxc_tili}/${row.energy}`;
  }

  private changeMyGold(): void {
    const { gold, ingot } = GameService.myDetail.myDetail;
    this._viewComp.m_huobi.m_txt_gold.text = StringUtil.getWanFont_Fixed(gold);
    this._viewComp.m_huobi.m_txt_ingot.text = StringUtil.getWanFont_Fixed(ingot);
  }
}
