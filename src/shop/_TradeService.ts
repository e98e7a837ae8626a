/*
 * Passes market answers on to listeners and keeps two records of the player's own. The lists of
 * 3410 and 3417 travel with the notification; 3413 and 3416 are stored first and announced without
 * data, so listeners read the fields.
 */
import { GConst } from '@/core/const/GConst';
import type { Incoming } from '@/core/net/messages';
import { type Provided, provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';
import { tradeMessages } from './tradeMessages';

type Members = Record<string, unknown>;

/** The player market, and the payment of products with coupons. */
export class _TradeService extends serviceWith(tradeMessages) {
  mySellInfo: Members | undefined;
  myStorageInfo: Members | undefined;

  override parseData(...[cmd, , data]: Incoming<3410 | 3411 | 3412 | 3413 | 3416 | 3417 | 1040>): void {
    switch (cmd) {
      case 3410:
        this.notify('cc_3410', cmd, data.type, data.list);
        break;
      case 3413:
        // The previous record, or an empty object at first, goes in with the answer, and the
        // result is stored before the announcement.
        this.mySellInfo = GConst.parseJsonToObj(this.mySellInfo ?? {}, data);
        this.announce(cmd);
        break;
      case 3416:
        this.myStorageInfo = GConst.parseJsonToObj(this.myStorageInfo ?? {}, data);
        this.announce(cmd);
        break;
      case 3417:
        this.announce(cmd, data.list);
        break;
    }
  }
}

const classes = provide({ _TradeService });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
