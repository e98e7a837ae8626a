import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _EndlessService: typeof _EndlessService;
  }
}

export interface EndlessGoods {
  entry: number;
  num: number;
  /** Gained on this layer. */
  num_temp: number;
  /** Its tool slot, from 1; 0 in the bag. */
  pos: number;
}

const TOOL_SLOTS = 5;
const NEW_OFFER = -1;

/** The endless mode. */
export class _EndlessService extends serviceWith({
  reqEnter: [12452],
  req12450: [12450, 'id'],
  /** TODO(modes): at most once a second. */
  reqExit: [12453],
  reqCifuInfo: [12454, 'id'],
  reqCifuSelect: [12454, 'id'],
  reqGujitan: [12455, 'sjid'],
  reqGoodsInfo: [12459],
  req12462: [12462, 'entry', 'num'],
}) {
  /** TODO(modes): filled by 12459 and 12461, by item id. */
  private readonly bag: Record<number, EndlessGoods> = {};
  private readonly buffData: unknown = null;

  reqCifuFlash(): void {
    this.reqCifuSelect(NEW_OFFER);
  }

  reqGoodsUse(entry: number): void {
    this.req12462(entry, 1);
  }

  getBagData(): Record<number, EndlessGoods> {
    return this.bag;
  }

  getToolLength(): number {
    return TOOL_SLOTS;
  }

  getToolGoodsByIndex(index: number): EndlessGoods | undefined {
    return Object.values(this.bag).find(({ pos }) => pos === index + 1);
  }

  getBuffData(): unknown {
    return this.buffData;
  }

  reqLevelInfo(): void {
    this.req12450(0);
  }

  constructor() {
    super();
    this.listenSocketCmd(12450, 12454, 12459, 12461);
  }
}

provide({ _EndlessService });
