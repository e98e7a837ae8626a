/*
 * Shows the gifts of three days next to four recharge tiers, and switches from selling to claiming
 * once the record says that the player has charged. The server's record drives the state:
 * initEvent asks for it, get2002 stores it and redraws, and selectDay derives the claim button
 * from it. A payment result does not change the panel directly but sends another request. Until
 * the first record arrives, the tiers are disabled and the claim button is hidden.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { PayUtil } from '@/core/pay/PayUtil';
import type { FirstChargeInfo } from '@/core/player/playerInfo';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { NewUIWin } from '@/ui/windows/NewUIWin';
import { giftItems, showReward, tapReward } from '../giftCells';
import { DAYS, isCharged, isClaimed, isDue } from './firstGifts';

const VIEW = view('shouchong', 'shouchong4');
const SKINS = 'schd_4';
const TIERS = [1, 2, 3, 4] as const;
const CELLS = ['m_item1', 'm_item2', 'm_item3'] as const;
/**
 * Sent in place of a day, it requests the record; days start at 1, so 0 cannot be mistaken for
 * one.
 */
const ASK = 0;

/**
 * Tiers 1 to 4 have the payment ids 101 to 104.
 */
const payIdOf = (tier: number) => 100 + tier;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    CLAIM_SCLIBAO: [];
  }
}

/** Sells the first recharge in four tiers, and afterwards hands out its gifts on three days. */
export class FirstChargeWindow extends NewUIWin<ShownBy<typeof VIEW>> {
  override windowName = 'firstCharge';
  private day = 1;
  private record: FirstChargeInfo | null = null;

  constructor() {
    super(VIEW);
    const panel = this._viewComp;
    panel.m_bg.url = this.loadUI(SKINS, 'z.png');
    for (const tier of TIERS) {
      const button = panel[`m_tier${tier}`];
      button.text = PayUtil.getGoodsMoney(payIdOf(tier));
      // Stays disabled until get2002 knows that nothing has been charged yet.
      button.enabled = false;
      panel[`m_gain${tier}`].text = gettext('获得{0}源初石', LocalConfig.shouchong[tier]?.ingot ?? 0);
    }
    panel.m_btn_get.visible = false;
    // Fills the cells before the record is known; the part about the claim button is skipped then.
    this.selectDay(1);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: panel } = this;
    const { myDetail } = GameService;
    eL.addServicCommand(Cmd.reqFirstCharge, this.get2002, myDetail);
    eL.addServicCommand(Cmd[1745], this.get1745, myDetail);
    for (const tier of TIERS) eL.addClick(panel[`m_tier${tier}`], () => PayUtil.callPay(payIdOf(tier)));
    for (const day of DAYS) eL.addClick(panel[`m_day${day}`], () => this.selectDay(day));
    for (const name of [...CELLS, 'm_prize'] as const) eL.addClick(panel[name], tapReward);
    // The day is read at the time of the click, so the button claims the day that is selected
    // then.
    eL.addClick(panel.m_btn_get, () => myDetail.reqFirstCharge(this.day));
    eL.addClick(panel.m_btn_close, this.closeWindow);
    myDetail.reqFirstCharge(ASK);
  }

  private get2002(record: FirstChargeInfo): void {
    const panel = this._viewComp;
    const hasCharged = isCharged(record);
    this.record = record;
    // The offer and the claim button exclude each other, as both follow the same flag.
    panel.m_offer.visible = !hasCharged;
    panel.m_btn_get.visible = panel.m_thanks.visible = hasCharged;
    for (const tier of TIERS) panel[`m_tier${tier}`].enabled = !hasCharged;
    for (const day of DAYS) OtherUtil.addredPoint(panel[`m_day${day}`], isDue(record, day));
    // Draws the selected day again, because its button depends on the record stored above. The
    // player's selection is kept.
    this.selectDay(this.day);
  }

  /** Any successful payment counts, whatever was bought. */
  private get1745(result: AnswerOf<1745> | null): void {
    // A null answer gives NaN here and is ignored like a failed payment.
    if (Number(result?.value) !== 1) return;
    // Claims day 1, whichever day is selected.
    GameService.myDetail.reqFirstCharge(1);
    GEvent.event.notifyEvent(GEvent.CLAIM_SCLIBAO);
  }

  private selectDay(day: number): void {
    const panel = this._viewComp;
    const row = LocalConfig.shouchong_gift[day];
    const items = giftItems(row?.gift1);
    // Only the first entry of the second gift is shown. Without one, prize is an empty string,
    // which empties both the cell and the name.
    const [prize = ''] = giftItems(row?.gift2);
    this.day = day;
    for (const one of DAYS) panel[`m_day${one}`].selected = one === day;
    // A gift with fewer than three items gives undefined for the rest, and showReward then empties
    // those cells, so nothing of the former day remains.
    for (const [i, name] of CELLS.entries()) showReward(panel[name], items[i]);
    showReward(panel.m_prize, prize);
    panel.m_prizeName.text = prize && (LocalConfig.getItemLInfo(prize.split(';')[0]!)?.name ?? '');
    panel.m_title.url = row ? this.loadUIPng(SKINS, row.png0) : '';
    // Before the recharge the claim button is hidden, so its text and state need no update.
    if (!isCharged(this.record)) return;
    panel.m_btn_get.text = isClaimed(this.record, day) ? gettext('已领取') : gettext('立即领取');
    // A day that is neither claimed nor reached yet keeps the claim wording but is disabled.
    panel.m_btn_get.enabled = isDue(this.record, day);
    OtherUtil.addredPoint(panel.m_btn_get, isDue(this.record, day));
  }
}
