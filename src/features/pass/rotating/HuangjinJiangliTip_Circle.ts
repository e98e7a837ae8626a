/*
 * Turns a period of the rotating pass into an offer for one paid track and closes the sale when
 * the track turns out to be owned. The base class shows the offer; `offerOf` only gathers its data
 * from the tables. While the dialog listens, each state that arrives is checked for the track on
 * offer.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { trackTotals } from '@/ui/pass/passRewards';
import { type Offer, TrackOffer } from '@/ui/pass/TrackOffer';
import type { RotatingPassState } from '../activityMessages';
import { OFFER_LOOK } from '../views';
import { DELUXE, GOLDEN, ownsTrack } from './tracks';

interface Params {
  /** The track is bought already. */
  isVIP: boolean;
  qishu: number;
  /** 3 for the deluxe track. */
  index?: 2 | 3 | undefined;
}

const DELUXE_INDEX = 3;

/** Sells the golden or the deluxe track of the rotating pass. */
export class HuangjinJiangliTip_Circle extends TrackOffer<Params> {
  constructor() {
    super(OFFER_LOOK);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.req_12860, this.get12860, GameService.activity);
  }

  protected offerOf({ isVIP, qishu, index }: Params): Offer {
    const { mZhanling } = LocalConfig;
    const period = mZhanling.get_rc_zhanling_Byid(qishu);
    const isDeluxe = index === DELUXE_INDEX;
    // A period that is not in the table gives product 0, gift 0 and no privileges. The banner
    // number is one above the index: none gives 2, index 2 gives 3 and index 3 gives 4.
    return {
      isBought: isVIP,
      banner: `zhanlinggoumai${(index ?? 1) + 1}.png`,
      payId: period?.[isDeluxe ? 'payid2' : 'payid'] ?? 0,
      gift: period?.[isDeluxe ? 'gift_id2' : 'gift_id'] ?? 0,
      totals: trackTotals(
        mZhanling.get_rc_zhanling_dengji_Byzl_id(qishu).map((row) => row[isDeluxe ? 'gift3' : 'gift2']),
      ),
      privileges: period?.desc_tq ?? '',
    };
  }

  private get12860(state: RotatingPassState): void {
    // Any index but 3, also a missing one, stands for the golden track, as in `offerOf`.
    if (ownsTrack(state, this.params?.index === DELUXE_INDEX ? DELUXE : GOLDEN)) this.confirmPurchase();
  }
}
