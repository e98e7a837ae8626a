import { DefConst } from '@/core/const/DefConst';
import type { Incoming } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { serviceWith } from '@/core/services/requests';
import { giftMessages } from './giftMessages';

/** The gift of the mini-game host. Its red point is all the state there is. */
export class _WxGiftService extends serviceWith(giftMessages) {
  override parseData(...[, , data]: Incoming<12724>): void {
    GameService.myDetail.redP.redPChange(DefConst.WX_GIFT, Number(data.status) === 0 ? 1 : 0);
  }
}
