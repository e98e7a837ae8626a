/*
 * Sends the requests of the endless mode and keeps what the server answers: the overview, the
 * blessings and the bag of consumables. Most requests pass a cooldown for their kind and are
 * dropped silently when they come too soon. Answers enter through `parseData`, which hands them to
 * one method per message. These update the records first and then notify the event bus, so
 * listeners can read the new state through the getters. An added item may lead to a further
 * request, which puts it on a free tool slot.
 */
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { type EventWith, GEvent } from '@/core/events/GEvent';
import type { AnswerOf, Incoming } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { serviceWith } from '@/core/services/requests';
import { clock } from '@/engine/clock';
import { PauseType } from '../pauses';
import { withWounds } from '../withWounds';
import { EndlessBag, readGoods } from './EndlessBag';
import {
  ALL_GIFTS,
  type EndlessGoods,
  type EndlessState,
  endlessMessages,
  GoodsChange,
  OfferRequest,
  StateKind,
  TOOL_SLOTS,
  ToolMove,
} from './endlessMessages';
import { nodesUpTo } from './nodes';
import { isGiftDue, readProgress } from './progress';

const COOLDOWN = 1000;
const NO_MAP_EVENT = -1;

/**
 * Also the list of known kinds: `takeState` ignores a state that has no event here.
 */
const STATE_EVENTS: Readonly<Record<number, EventWith<[EndlessState]>>> = {
  [StateKind.overview]: GEvent.ENDLESS_LEVELINFO,
  [StateKind.allGifts]: GEvent.ENDLESS_ALLGIFT,
  [StateKind.gift]: GEvent.ENDLESS_LEVELGIFT,
  [StateKind.blessings]: GEvent.ENDLESS_BUFFINFO,
  [StateKind.party]: GEvent.ENDLESS_PREINFO,
  [StateKind.reset]: GEvent.ENDLESS_LEVELRESET,
};

/**
 * `takeGoodsChange` ignores changes that aren't listed here.
 */
const GOODS_EVENTS: Readonly<Record<number, EventWith<[EndlessGoods]>>> = {
  [GoodsChange.added]: GEvent.ENDLESS_GOODSADD,
  [GoodsChange.removed]: GEvent.ENDLESS_GOODSDEL,
  [GoodsChange.counted]: GEvent.ENDLESS_GOODSUPDATE,
  [GoodsChange.carried]: GEvent.ENDLESS_GOODSUP,
  [GoodsChange.putAway]: GEvent.ENDLESS_GOODSDOWN,
};

/**
 * Gives the bus the payload type of each event. It exists for the type checker alone and does
 * nothing at run time.
 */
declare module '@/core/events/GEvent' {
  interface BusEvents {
    ENDLESS_ALLGIFT: [state: EndlessState];
    ENDLESS_BUFFINFO: [state: EndlessState];
    ENDLESS_GOODSADD: [item: EndlessGoods];
    ENDLESS_GOODSDEL: [item: EndlessGoods];
    ENDLESS_GOODSDOWN: [item: EndlessGoods];
    ENDLESS_GOODSINFO: [bag: AnswerOf<12459>];
    ENDLESS_GOODSUP: [item: EndlessGoods];
    ENDLESS_GOODSUPDATE: [item: EndlessGoods];
    ENDLESS_LEVELGIFT: [state: EndlessState];
    ENDLESS_LEVELINFO: [state: EndlessState];
    ENDLESS_LEVELRESET: [state: EndlessState];
    ENDLESS_PREINFO: [state: EndlessState];
  }
}

/** The endless mode's requests and records. It reports changes as events of the event bus. */
export class _EndlessService extends withWounds(serviceWith(endlessMessages)) {
  DEBUG_LOG = false;
  /** When each kind of request was last let through. */
  private readonly cdArr = new Map<string, number>();
  private readonly goods = new EndlessBag();
  /**
   * The latest state of any known kind but blessings and party, so gift and reset answers replace
   * it too.
   */
  private _overviewData: EndlessState | null = null;
  private buffData: EndlessState | null = null;

  /**
   * Has no cooldown, so each call is sent.
   */
  reqLevelInfo(): void {
    this.log('overview');
    this.req12450(StateKind.overview);
  }

  reqPreInfo(): void {
    if (this.cdCheck('party')) this.req12450(StateKind.party);
  }

  reqBuffInfo(): void {
    if (this.cdCheck('blessings')) this.req12450(StateKind.blessings);
  }

  /**
   * The same command as for a single gift, with a fixed value in place of the boss node.
   */
  reqAllGift(): void {
    if (this.cdCheck('all gifts')) this.req12451(ALL_GIFTS);
  }

  reqLevelGift(bossNode: number): void {
    if (this.cdCheck('gift')) this.req12451(bossNode);
  }

  reqEnter(): void {
    if (this.cdCheck('enter')) this.req12452();
  }

  reqExit(): void {
    if (this.cdCheck('exit')) this.req12453();
  }

  reqLevelReset(node: number): void {
    if (this.cdCheck('reset')) this.req12457(node);
  }

  /**
   * One command serves the whole offer: its argument asks for a new offer, asks for the pending
   * one or names the blessing that is chosen.
   */
  reqCifuFlash(): void {
    if (this.cdCheck('new offer')) this.req12454(OfferRequest.refresh);
  }

  reqCifuInfo(): void {
    if (this.cdCheck('offer')) this.req12454(OfferRequest.pending);
  }

  reqCifuSelect(id: number): void {
    if (this.cdCheck('choice')) this.req12454(id);
  }

  reqGujitan(sjid: number): void {
    if (this.cdCheck('altar')) this.req12455(sjid);
  }

  /**
   * Has no cooldown either.
   */
  reqGoodsInfo(): void {
    this.log('bag');
    this.req12459();
  }

  /** `pos` counts from 1. */
  reqGoodsUp(pos: number, entry: number): void {
    if (this.cdCheck('carry')) this.req12460(ToolMove.up, pos, entry);
  }

  reqGoodsDown(pos: number, entry: number): void {
    if (this.cdCheck('put away')) this.req12460(ToolMove.down, pos, entry);
  }

  reqGoodsUse(entry: number): void {
    if (this.cdCheck('use')) this.req12462(entry, 1);
  }

  /**
   * Null until the first state has come.
   */
  getOverviewData(): EndlessState | null {
    return this._overviewData;
  }

  getBuffData(): EndlessState | null {
    return this.buffData;
  }

  /**
   * This is the live record, not a copy. A full bag message puts a new object in its place, so
   * callers should ask again and not keep it.
   */
  getBagData(): Record<number, EndlessGoods> {
    return this.goods.bagGoodsData;
  }

  getBagLength(): number {
    return Object.keys(this.goods.bagGoodsData).length;
  }

  getToolLength(): number {
    return TOOL_SLOTS;
  }

  /**
   * The array stays the same for the life of the service, and a free slot is undefined.
   */
  getToolData(): readonly (EndlessGoods | undefined)[] {
    return this.goods.toolGoodsData;
  }

  /**
   * Counts from 0, unlike the `pos` of the requests.
   */
  getToolGoodsByIndex(index: number): EndlessGoods | undefined {
    return this.goods.toolGoodsData[index];
  }

  /**
   * Counts from 0; undefined when the item isn't at hand.
   */
  getIndexByEntry(entry: number): number | undefined {
    return this.goods.slotOf(entry);
  }

  /**
   * Command and data come from one tuple, so each case knows the type of its data. Other commands
   * are ignored.
   */
  override parseData(...[cmd, , data]: Incoming<12450 | 12454 | 12459 | 12461>): void {
    switch (cmd) {
      case 12450:
        this.takeState(data);
        break;
      case 12454:
        this.takeOffer(data);
        break;
      case 12459:
        // The bag is filled before the event, whose listeners may read it.
        this.goods.initGoodsData(data.bag);
        GEvent.event.notifyEvent(GEvent.ENDLESS_GOODSINFO, data);
        break;
      case 12461:
        this.takeGoodsChange(data);
        break;
    }
  }

  /** Lets each kind of request through once a second. */
  private cdCheck(kind: string): boolean {
    // The default lets a first request through even at time 0, as 0 + 1000 isn't below 1000. After
    // one at 5000, a call at 5999 is refused and one at 6000 passes. A refused call doesn't
    // prolong the wait.
    if (clock.now - (this.cdArr.get(kind) ?? -COOLDOWN) < COOLDOWN) return false;
    this.cdArr.set(kind, clock.now);
    this.log(kind);
    return true;
  }

  private log(kind: string): void {
    if (this.DEBUG_LOG) console.log(`= > [_EndlessService] request: ${kind}`);
  }

  private takeState(state: EndlessState): void {
    const kind = Number(state.id);
    const event = STATE_EVENTS[kind];
    if (!event) return;
    // Blessings and wounds have records of their own and must not overwrite the overview. A party
    // state without `js` counts as one without wounds.
    if (kind === StateKind.blessings) this.buffData = state;
    else if (kind === StateKind.party) this.takeWounds(state.js ?? {});
    else {
      this._overviewData = state;
      // The red point is set anew with each such state, to 1 when a gift is due and to 0 when not.
      GameService.myDetail.redP.redPChange(DefConst.RP_ENDLESS, Number(isGiftDue(readProgress(state))));
    }
    // Only the overview sets this, from the highest node reached.
    if (kind === StateKind.overview) GConst.ENDLESS_NIGHTMARE = nodesUpTo(Number(state.highest));
    GEvent.event.notifyEvent(event, state);
  }

  private takeOffer({ id, ret, num }: AnswerOf<12454>): void {
    // After a battle timeout the offer is dropped, and the panel is neither hidden nor shown.
    if (GConst.BATTLE_TIMEOUT) return;
    moduleLoader().hideDxcJitanTip();
    // As long as there is something to choose, the panel opens again with the new offer and no
    // resume is sent.
    if (ret && Object.keys(ret).length) {
      moduleLoader().showDxcJitanTip(ret, 0, Number(num), NO_MAP_EVENT, 0, Number(id) !== OfferRequest.refresh);
      return;
    }
    // Nothing is left to choose: the blessings may have changed, so they are fetched again, and
    // the game is told to go on.
    this.reqBuffInfo();
    GameService.copy.req1423(PauseType.resume, 'jitan0');
  }

  private takeGoodsChange({ type, item }: AnswerOf<12461>): void {
    const { goods } = this;
    const change = Number(type);
    const event = GOODS_EVENTS[change];
    if (!event || !item) return;
    readGoods(item);
    if (change === GoodsChange.added) {
      const free = goods.add(item);
      // Slot 0 is a valid answer, hence the test for undefined. Index 0 is sent as position 1. The
      // slot itself is filled only when the server reports the item as carried.
      if (free !== undefined) this.reqGoodsUp(free + 1, item.entry);
    } else if (change === GoodsChange.removed) goods.remove(item);
    else if (change === GoodsChange.counted) goods.recount(item);
    else if (change === GoodsChange.carried) goods.carry(item);
    else goods.putAway(item);
    // Comes last, so that listeners find the bag already changed.
    GEvent.event.notifyEvent(event, item);
  }
}
