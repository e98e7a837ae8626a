/*
 * Declares the requests of the endless mode and sorts its answers. Command 12450 serves both the
 * overview and the party's status, and the id in the answer tells them apart. parseData handles
 * what it knows and then hands every message to the base class. Small wrappers such as
 * reqLevelInfo and reqCifuFlash only fix the id or the amount of a shared request.
 */
import { GEvent } from '@/core/events/GEvent';
import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';
import { type PartyStatus, TrialTowerRole } from './TrialTowerRole';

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

/** `id` 0 is the overview with the chosen level `select`, -2 the party's status. */
interface EndlessState {
  id: number;
  select?: number;
  js?: PartyStatus;
}

const TOOL_SLOTS = 5;
/**
 * Sent in place of an offer's id through reqCifuSelect, so it must not collide with a real one.
 */
const NEW_OFFER = -1;
const PARTY = -2;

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
  private overview: EndlessState | null = null;
  private bars: Record<number, TrialTowerRole> = {};

  /** TODO(modes): at most once a second. */
  reqPreInfo(): void {
    this.req12450(PARTY);
  }

  getOverviewData(): EndlessState | null {
    return this.overview;
  }

  getBarData(id: number): TrialTowerRole | null {
    return this.bars[id] ?? null;
  }

  getBarArray(): Record<number, TrialTowerRole> {
    return this.bars;
  }

  override parseData(cmd: number, type: number, data: EndlessState): void {
    // Number lets the id arrive as text too: '0' is the overview as well.
    if (cmd === 12450 && Number(data.id) === 0) {
      this.overview = data;
      GEvent.event.notifyEvent(GEvent.ENDLESS_LEVELINFO, data);
    } else if (cmd === 12450 && Number(data.id) === PARTY) {
      this.bars = TrialTowerRole.readAll(data.js);
      GEvent.event.notifyEvent(GEvent.ENDLESS_PREINFO);
    } else if (cmd === 12459) GEvent.event.notifyEvent(GEvent.ENDLESS_GOODSINFO);
    // Comes last, so the listeners above are told before the base class handles the message.
    super.parseData(cmd, type, data);
  }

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
    // index counts from 0 and pos from 1: index 0 finds the item with pos 1. Items in the bag have
    // pos 0 and match no slot.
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
    // 12454 and 12461 have no branch in parseData and only pass through to the base class.
    this.listenSocketCmd(12450, 12454, 12459, 12461);
  }
}

provide({ _EndlessService });
