/*
 * Supplies the golden track's content to the generic offer window and keeps that window true while
 * it is open. The caller's parameters pick the reward columns and the button's first state. After
 * that, answers about the season and about payments decide whether the offer closes or turns to
 * bought.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { trackTotals } from '@/ui/pass/passRewards';
import { type Offer, TrackOffer } from '@/ui/pass/TrackOffer';
import { OFFER_LOOK } from '../views';
import { seasonLook } from '../window/passParts';
import { ZHANLING } from '../ZHANLING';

interface Params {
  isVIP: boolean;
  cycle: number;
}

/** Sells the season's golden track. */
export class HuangjinJiangliTip extends TrackOffer<Params> {
  constructor() {
    super(OFFER_LOOK);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd[1745], this.get1745, GameService.myDetail);
    this.eL.addServicCommand(Cmd.reqShenceInfo, this.get2005, GameService.myDetail);
  }

  /**
   * In cycle 2 the totals add up column `gift_s2` over the reward rows. Without a season look the
   * privileges stay empty.
   */
  protected offerOf({ isVIP, cycle }: Params): Offer {
    return {
      isBought: isVIP,
      banner: 'zhanlinggoumai.png',
      payId: ZHANLING.zl_HuangjinPayId,
      gift: ZHANLING.zl_Huangjingift,
      totals: trackTotals(LocalConfig.mZhanling.getZhanlingJiangliArr().map((row) => row[`gift_s${cycle}`])),
      privileges: seasonLook()?.desc_tq ?? '',
    };
  }

  /** While the player looks on, the season may end, or a purchase come whose result went with the connection. */
  private get2005(): void {
    const season = GameService.myDetail.zhanLingInfo!;
    // Another cycle means other reward columns than those on show, and an end time that is missing
    // or not above zero means no running season, so the offer closes in both cases.
    if (Number(season.cycle) !== this.params?.cycle || !(Number(season.endTime) > 0)) this.close();
    else if (Number(season.isVIP) === 1) this.showButton(true);
  }

  private get1745({ type, value }: { type: number; value: number }): void {
    // Only value 1 for this offer's own pay id counts; anything else on this command leaves the
    // button alone.
    if (Number(type) === ZHANLING.zl_HuangjinPayId && Number(value) === 1) this.confirmPurchase();
  }
}
