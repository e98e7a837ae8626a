import { provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { serviceWith } from '@/core/services/requests';
import type { BagItem } from './BagItem';

declare module '@/core/registry' {
  interface Registry {
    _BagService: typeof _BagService;
  }
}

const BAG = 1;
/** Worn things lie under their slot, all others under their id. */
const WORN_PAGES = [0, 5, 7];

interface Change {
  page: number;
  /** 0 removed, 1 added, 2 replaced. */
  state: number;
  id: number;
  index: number;
  good?: BagItem;
}

// TODO(bag): a stand-in with only the requests and records that other features need so far.
/** What the player owns, by page. */
export class _BagService extends serviceWith({
  reqBag: [1732, 'page'],
  reqShopExchangeNum: [1755, 'type'],
  req1727: [1727],
  reqStrengthNew: [2893, 'type'],
  reqStrengthInfo: [1760, 'type'],
}) {
  private containers: Record<number, Record<number, BagItem>> = {};

  constructor() {
    super();
    this.listenSocketCmd(1711, 1715, 1727, 1732, 1755, 1760);
  }

  /** The items of a container by slot; nothing while it isn't loaded. */
  getContainer(container: number): Record<number, BagItem> | null {
    return this.containers[container] ?? null;
  }

  /** How many of an item the player holds in the bag. */
  getItemcountByBaseid(baseid: number): number {
    const container = this.getContainer(BAG);
    if (!container) return 0;
    const digital = Number(GameService.myDetail.myDetail.shuzi_huobi[baseid] ?? 0);
    const held = Object.values(container).filter((item) => Number(item.entry) === Number(baseid));
    return held.reduce((sum, item) => sum + Number(item.num), digital);
  }

  getItemcountByid(id: number | string): number {
    return this.getItemcountByBaseid(Number(id));
  }

  getItemcountByGoodsBaseid(_kind: number, baseid: number): number {
    return this.getItemcountByBaseid(baseid);
  }

  isPetLevelUp(): void {}

  isStrength(): void {}

  // biome-ignore lint/suspicious/noExplicitAny: one shape a command
  override parseData(cmd: number, type: number, data: any): void {
    if (cmd === 1732) {
      this.containers[Number(data.page)] = data.goods;
      this.notify('get1732', 1732, Number(data.page), data.goods);
    } else if (cmd === 1711) {
      this.change(data);
    } else {
      if (cmd === 1715) GameService.myDetail.myDetail.shuzi_huobi[data.entry] = Number(data.num);
      super.parseData(cmd, type, data);
    }
  }

  private change({ page, state, id, index, good }: Change): void {
    const container = (this.containers[page] ??= {});
    const key = WORN_PAGES.includes(Number(page)) ? index : id;
    if (Number(state) === 0) delete container[key];
    else if (good) container[key] = good;
    this.notify('cc_1732', 1732, Number(page), container);
    this.notify('cc_1711', 1711, Number(page), Number(state), index, good);
  }
}

provide({ _BagService });
