import { GConst } from '@/core/const/GConst';
import type { Incoming } from '@/core/net/messages';
import { type Provided, provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

type Id = number | string;
type Members = Record<string, unknown>;

declare module '@/core/net/messages' {
  interface Messages {
    /** Pays a product with coupons. */
    1040: { request: { id: Id }; answer: { result: number } };
    /** `type` is a market category, `tid` the id of a listing. */
    3410: { request: { type: Id }; answer: { type: Id; list: unknown }; notice: [type: Id, list: unknown] };
    3411: { request: { type: Id; tid: Id }; answer: Members };
    3412: { request: { uid: Id; cost: number; num: number }; answer: Members };
    3413: { answer: Members; notice: [] };
    3414: { request: { tid: Id } };
    3415: { request: { tid: Id } };
    3416: { request: { tid: Id }; answer: Members; notice: [] };
    3417: { answer: { list: unknown }; notice: [list: unknown] };
    3418: { request: { case: number } };
  }
}

/** The player market, and the payment of products with coupons. */
export class _TradeService extends serviceWith({
  reqTradeInfo: [3410, 'type'],
  reqBuyInfo: [3411, 'type', 'tid'],
  reqUpload: [3412, 'uid', 'cost', 'num'],
  mySell: [3413],
  reqDownProd: [3414, 'tid'],
  reqBroadcast: [3415, 'tid'],
  reqStorage: [3416, 'tid'],
  reqTradeMsg: [3417],
  exchangeYB: [3418, 'case'],
  req1040: [1040, 'id'],
}) {
  mySellInfo: Members | undefined;
  myStorageInfo: Members | undefined;

  constructor() {
    super();
    this.listenSocketCmd(3410, 3411, 3412, 3413, 3416, 3417, 1040);
  }

  override parseData(...[cmd, , data]: Incoming<3410 | 3411 | 3412 | 3413 | 3416 | 3417 | 1040>): void {
    switch (cmd) {
      case 3410:
        this.notify('cc_3410', cmd, data.type, data.list);
        break;
      case 3413:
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
