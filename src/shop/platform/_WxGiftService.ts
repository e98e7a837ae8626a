import { DefConst } from '@/core/const/DefConst';
import type { Incoming } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/net/messages' {
  interface Messages {
    /** `type` 0 asks and 1 takes the gift; `status` is 0 while it waits. */
    12724: { request: { type: number }; answer: { status: number } };
  }
}

/** The gift of the mini-game host. Its red point is all the state there is. */
export class _WxGiftService extends serviceWith({ req12724: [12724, 'type'] }) {
  constructor() {
    super();
    this.listenSocketCmd(12724);
  }

  override parseData(...[, , data]: Incoming<12724>): void {
    GameService.myDetail.redP.redPChange(DefConst.WX_GIFT, Number(data.status) === 0 ? 1 : 0);
  }
}
