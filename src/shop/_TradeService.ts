import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _TradeService: typeof _TradeService;
  }
}

// TODO(shop): a stand-in with only the requests and records that other features need so far.
/** The market, and gift packs that are paid with coupons. */
export class _TradeService extends serviceWith({
  req1040: [1040, 'id'],
  /** Buys a listing of the market. */
  reqBuyInfo: [3411, 'type', 'tid'],
}) {
  constructor() {
    super();
    this.listenSocketCmd(1040, 3410, 3411, 3412, 3413, 3414, 3415, 3416, 3417);
  }
}

provide({ _TradeService });
