import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _WxGiftService: typeof _WxGiftService;
  }
}

// TODO(shop): a stand-in with only the requests and records that other features need so far.
/** Gifts of the host platform. */
export class _WxGiftService extends serviceWith({ req12724: [12724, 'type'] }) {
  constructor() {
    super();
    this.listenSocketCmd(12724);
  }
}

provide({ _WxGiftService });
