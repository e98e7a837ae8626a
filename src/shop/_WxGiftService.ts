import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _WxGiftService: typeof _WxGiftService;
  }
}

/** Gifts of the host platform. */
export class _WxGiftService extends serviceWith({}) {
  constructor() {
    super();
    this.listenSocketCmd(12724);
  }
}

provide({ _WxGiftService });
