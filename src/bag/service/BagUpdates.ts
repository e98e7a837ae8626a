/*
 * Keeps the bag service's containers in step with the server and tells the rest of the program
 * what changed. A full page replaces a whole container, a delta changes one record, and a currency
 * update rewrites the record that stands for that currency. Received records pass through receive
 * before they are stored, and announcements follow the change, so listeners read the new state.
 * Deltas adjust the running counts through store and remove, while full pages recount. Checks that
 * walk the whole bag run at once after a full page, but are put off and merged after deltas to the
 * bag.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { App } from '@/core/App';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GEvent, raise } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { ByteArray } from '@/engine/ByteArray';
import type { _BagService } from '../_BagService';
import type { BagContainer, BagItem } from '../BagItem';
import type { Delta, FullPage, SentItem } from './bagMessages';
import { checkShapingDust, checkStyleTickets, runItemChecks } from './itemChecks';
import { isArtifact, isRoleEquip, rowOf, setRedPoint } from './itemRows';
import { Change, keyField, Page } from './pages';

const CHECK_DELAY = 1000;
/** The timer field of each check that walks the whole bag. */
const DEBOUNCED = {
  checkBagEquip: 'calcbagTimer',
  checkTianshenEquip: 'calcbagTimer2',
  checkZhenbaoEquip: 'calcbagTimer3',
  checkBagSSEquip: 'calcbagTimer4',
} as const;

const SUPER_QUALITY = 5;
const VIP_ITEMS = [200415, 200416];
/** Stacks that the currency bars show. */
const SHOWN_AS_GOLD = [171001, 210008];
const RUNE_ITEMS: readonly number[] = [GConst.FUWEN_CHIP, GConst.FUWEN_REFINE_ITEM];
/** Each step of the idle setting decomposes five more stages; the last one stops short of stage 40. */
const AUTO_DECOMPOSE = { stagesPerStep: 5, lastStep: 8, lastStage: 39 };
/**
 * Raised together after any currency change, whichever currency it was.
 */
const CURRENCY_EVENTS = [
  GEvent.UPDATE_GOLD_CHANGE,
  GEvent.GQBB_UPDATE_CURRENCY,
  GEvent.JIAYUAN_UPDATE_CURRENCY,
  GEvent.FUWENG_UPDATE_HUOBI,
  GEvent.BGA_YDHD_UPDATE_HUOBI,
];
/**
 * A delta for a page outside this list changes no container, yet is still announced as 1711.
 */
const PAGES: readonly number[] = Object.values(Page);
const IGNORE_REPLACEMENTS: readonly number[] = [Page.DIG, Page.SECOND_STORE];
const NOT_STORED = '~~~~~~~~~~~~替换了一个不存在的物品：';

/**
 * Either the record's own quality or that of its table row is enough.
 */
const isSuper = (record: BagItem) => record.quality >= SUPER_QUALITY || rowOf(record).quality >= SUPER_QUALITY;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    BAG_ITEM_COUNT: [];
    BGA_YDHD_UPDATE_HUOBI: [];
    FUWENG_UPDATE_HUOBI: [];
    JIAYUAN_UPDATE_CURRENCY: [];
    SHOW_GET_SUPER_ITEM: [item: BagItem];
    USE_ITEM_VIP: [entry: number];
  }
}

/** A full page in the binary wire mode. */
export function readFullPage(bytes: ByteArray): FullPage {
  // Has to come before the first read, since it sets the byte order of the integers.
  bytes.littleEndian = true;
  const page = bytes.readInt();
  // The layout is the page, the number of records, then that many strings of JSON; the reads move
  // the position forward, so their order matters.
  const records = Array.from({ length: bytes.readInt() }, () => JSON.parse(bytes.readUTF()) as SentItem);
  // Keyed by the field that deltas use for the same page; of two records with the same key the
  // later one wins.
  return { page, goods: Object.fromEntries(records.map((record) => [record[keyField(page)], record])) };
}

function isAutoDecomposed(record: BagItem): boolean {
  // Step 0 or a missing setting turns this off.
  const step = Number(GameService.myDetail.neiguaInfo?.type1 ?? 0);
  const row = rowOf(record);
  // The strict comparison with 1 relies on fixHushi having turned isDrop into a number, so the
  // record must have passed through receive.
  if (!(step > 0) || record.isDrop !== 1 || !BasicRule.isType_Equip(row.type)) return false;
  // The guide weapon is spared while its task is running.
  if (record.entry === GConst.GUID_WEAPON && BasicRule.I.atWeaponTask()) return false;
  const { stagesPerStep, lastStep, lastStage } = AUTO_DECOMPOSE;
  // Step 3 takes stages up to 15; step 8 would reach 40 but is held at 39.
  return row.jieshu <= (step === lastStep ? lastStage : stagesPerStep * step);
}

/** Applies full pages, deltas and currency updates to the bag service's containers. */
export class BagUpdates {
  /** Pages that have come whole: changes may arrive before. */
  private readonly whole = new Set<number>();

  constructor(private readonly bag: _BagService) {}

  fullPage(message: FullPage, withCurrencies: boolean): void {
    const { bag } = this;
    const page = Number(message.page);
    const container: Record<number, BagItem> = {};
    // Built aside and put in place later, so the old container stays intact for the comparison.
    for (const [key, sent] of Object.entries(message.goods ?? {})) container[Number(key)] = this.receive(sent, page);
    if (page === Page.BAG && withCurrencies) {
      // Currencies join the container as records keyed by their entry; bagItemCount leaves them
      // out again.
      for (const [entry, num] of Object.entries(GameService.myDetail.myDetail.shuzi_huobi)) {
        container[Number(entry)] = bag.getShuziHuobi(Number(entry), Number(num), LocalConfig.getItemLInfo(entry));
      }
    }
    // A container made by early deltas is incomplete and no basis for a comparison, so the first
    // full page reports no missed changes.
    const before = this.whole.has(page) ? bag.myGoods[page] : undefined;
    this.whole.add(page);
    // This is a new object: a reference to the former container no longer follows the page.
    bag.myGoods[page] = container;
    if (page === Page.BAG) {
      // Counted afresh from the new container, which also starts the running count that deltas
      // adjust from then on.
      bag.bagItemCount();
      bag.checkBagEquip();
      bag.checkBagSSEquip();
      raise(GEvent.BAG_ITEM_COUNT);
    }
    if (page === Page.DIG) bag.getDigStorageItemCount();
    if (page === Page.GOD) bag.checkTianshenEquip();
    if (page === Page.ADVENTURE) bag.checkCopyEquip();
    bag.announce(Cmd.reqBag, page, container);
    // Passes the goods as sent, not the container, so that currencies are not reported as added or
    // replaced items; they are told below.
    if (before && (page === Page.WORN || page === Page.BAG)) this.tellMissed(page, before, message.goods ?? {});
    if (page === Page.BAG && withCurrencies) {
      // Announces the currencies as well: after a lost connection, open windows still show the old amounts.
      this.tellCurrencies(GameService.myDetail.myDetail.shuzi_huobi);
    }
  }

  currency(entry: number, num: number): void {
    this.bag.updateShuzi(entry, num);
    this.tellCurrencies({ [entry]: num });
  }

  /** Announces what changed while the connection was lost, as if each change had arrived by itself. */
  private tellMissed(page: number, before: BagContainer, goods: FullPage['goods']): void {
    const now = this.bag.myGoods[page]!;
    const tell = (state: number, key: number) => {
      // Pages keyed by id report no index, as with a delta that carries none.
      const index = keyField(page) === 'index' ? key : undefined;
      this.bag.notify('cc_1711', 1711, page, state, index, now[key]);
    };
    // Removals come first; their record is undefined, because the new container no longer has it.
    for (const key of Object.keys(before).map(Number)) if (!now[key]) tell(Change.REMOVED, key);
    for (const key of Object.keys(goods).map(Number)) {
      if (!before[key]) tell(Change.ADDED, key);
      else if (JSON.stringify(before[key]) !== JSON.stringify(now[key])) tell(Change.REPLACED, key);
    }
  }

  private tellCurrencies(counts: Readonly<Record<string, unknown>>): void {
    const { I: rules } = use('huodongRule');
    // The rules hear of each currency by itself, whereas the events below are raised once for the
    // whole set.
    for (const [entry, num] of Object.entries(counts)) rules.flash_GWHD_HDDJ(entry, Number(num));
    for (const event of CURRENCY_EVENTS) raise(event);
  }

  delta(message: Delta): void {
    const { bag } = this;
    const page = Number(message.page);
    const state = Number(message.state);
    const record = message.good && this.receive(message.good, page);
    // The page decides whether id or index is the key, so the same record field serves for
    // storing, replacing and removing.
    const key = Number(message[keyField(page)]);
    if (page === Page.BAG && state === Change.ADDED && record && isAutoDecomposed(record)) {
      // The record stays, unannounced, until the server removes it.
      this.store(page, key, record);
      // Returning here skips the 1711 and 1732 notices, the super-item event and the scheduled
      // checks.
      bag.req1733([record.id]);
      return;
    }
    if (page === Page.BAG) this.changeBag(state, key, record, message);
    else if (PAGES.includes(page)) this.changePage(page, state, key, record);
    // Comes last, so that a listener such as WornSlots finds the container already changed.
    bag.notify('cc_1711', 1711, page, state, message.index === undefined ? undefined : Number(message.index), record);
  }

  private receive(sent: SentItem, page: number): BagItem {
    // Works on the sent object itself, adding the page and normalising its fields, so the message
    // and the container share one record.
    return this.bag.fixHushi(Object.assign(sent, { page }) as BagItem);
  }

  private changePage(page: number, state: number, key: number, record: BagItem | undefined): void {
    const { bag } = this;
    const isRemoval = state === Change.REMOVED;
    // A removal from these pages does not make an empty container that would pass for a loaded page.
    if (!isRemoval || (page !== Page.WORN && page !== Page.GOD)) bag.myGoods[page] ??= {};
    // Replacements on these two pages store nothing and send no 1732; delta still sends its 1711.
    if (state === Change.REPLACED && IGNORE_REPLACEMENTS.includes(page)) return;
    if (isRemoval && page === Page.WORN && use('_BagService').DEBUG_WEAR)
      console.log('= > [_BagService] 卸下装备', key);
    if (state === Change.REPLACED && page === Page.ADVENTURE && !bag.myGoods[page]![key]) {
      console.log(NOT_STORED, state, page, key, record);
    }
    if (isRemoval) this.remove(page, key);
    else if (record) this.store(page, key, record);
    // After store or remove, which have just adjusted digItemCount.
    if (page === Page.DIG) setRedPoint(DefConst.RP_DIG_STOR, bag.digItemCount > 0);
    this.tellPage(page);
    // A piece bears on the adventure upgrades when it is worn, or is common equipment in the
    // adventure bag.
    const mayBeWorn = record && (page === Page.WORN || (page === Page.ADVENTURE && rowOf(record).isCommonEquip()));
    if (mayBeWorn) bag.checkCopyEquip();
  }

  private changeBag(state: number, key: number, record: BagItem | undefined, message: Delta): void {
    // Read before anything is stored, because the old amount is needed to tell a gain from a loss.
    const previous = (this.bag.myGoods[Page.BAG] ??= {})[key];
    let gained = false;
    if (state === Change.REMOVED) {
      this.removeFromBag(key, previous);
    } else if (record && state === Change.ADDED) {
      gained = true;
      this.store(Page.BAG, key, record);
      this.scheduleChecksFor(record);
      raise(GEvent.BAG_ITEM_COUNT);
      if (isSuper(record) && Number(message.isdown) !== 1) raise(GEvent.SHOW_GET_SUPER_ITEM, record);
    } else if (record) {
      // A stack going from 3 to 5 is a gain, from 5 to 3 is not; nor is a replacement whose former
      // record is unknown.
      gained = !!previous && previous.num < record.num;
      if (gained && isSuper(record)) raise(GEvent.SHOW_GET_SUPER_ITEM, record);
      // When updateSS is present it is what gets stored, while the item checks and the 1711 notice
      // still use the record from good.
      this.replaceInBag(key, previous, message.updateSS ? this.receive(message.updateSS, Page.BAG) : record);
    }
    this.tellPage(Page.BAG);
    // Runs after the change, so the checks count the new amounts.
    if (record) runItemChecks(this.bag, record.entry, gained);
  }

  private removeFromBag(key: number, previous: BagItem | undefined): void {
    if (!previous) {
      console.log('= > [_BagService] 移除一个不存在的物品');
      return;
    }
    // Taken out before the events and checks that follow, which must no longer find it; they work
    // from the former record instead.
    this.remove(Page.BAG, key);
    raise(GEvent.BAG_ITEM_COUNT);
    if (VIP_ITEMS.includes(previous.entry)) raise(GEvent.USE_ITEM_VIP, previous.entry);
    this.scheduleChecksFor(previous);
    checkStyleTickets(this.bag, previous.entry);
    checkShapingDust(this.bag, previous.entry);
  }

  private replaceInBag(key: number, previous: BagItem | undefined, record: BagItem): void {
    // Stored even when the key was unknown, which store counts as a new record; just the follow-up
    // checks are skipped then.
    this.store(Page.BAG, key, record);
    if (!previous) {
      console.log(`${NOT_STORED} | ${Change.REPLACED} | ${Page.BAG} | ${key}`);
      return;
    }
    if (RUNE_ITEMS.includes(previous.entry)) this.schedule('checkBagEquip');
    checkStyleTickets(this.bag, previous.entry);
    if (SHOWN_AS_GOLD.includes(previous.entry)) raise(GEvent.UPDATE_GOLD_CHANGE);
  }

  private store(page: number, key: number, record: BagItem): void {
    const container = (this.bag.myGoods[page] ??= {});
    // Counts only when the key was free, so a record sent twice, or a replacement, leaves the
    // number alone.
    if (!container[key]) this.count(page, 1);
    container[key] = record;
  }

  private remove(page: number, key: number): void {
    // The counterpart of store: removing a key that is not there does not lower the count.
    if (this.bag.myGoods[page]?.[key]) this.count(page, -1);
    this.bag.delmyGoods(page, key);
  }

  private count(page: number, change: number): void {
    const { bag } = this;
    // Before the first full page there is no number to adjust, and adding to undefined would leave
    // NaN.
    if (page === Page.BAG && bag.itemCount !== undefined) bag.itemCount += change;
    if (page === Page.DIG) bag.digItemCount += change;
  }

  private tellPage(page: number): void {
    // Hands out the live container, or an empty object for a page that has none, without creating
    // that page.
    this.bag.notify('cc_1732', 1732, page, this.bag.myGoods[page] ?? {});
  }

  private scheduleChecksFor(record: BagItem): void {
    // The tests are independent of each other: one record may start several timers.
    const row = rowOf(record);
    if (isRoleEquip(row) || row.type === BasicRule.item_daoju_mmjt || RUNE_ITEMS.includes(record.entry)) {
      this.schedule('checkBagEquip');
    }
    if (row.isTSEquip()) this.schedule('checkTianshenEquip');
    if (isArtifact(row)) this.schedule('checkZhenbaoEquip');
    if (row.isSSEquip()) this.schedule('checkBagSSEquip');
  }

  /** A burst of deltas costs one walk of the bag, a second after the last. */
  private schedule(check: keyof typeof DEBOUNCED): void {
    const { bag } = this;
    const timer = DEBOUNCED[check];
    // A negative field means that no timer is pending. Clearing a pending one restarts the wait,
    // so two changes 600 ms apart lead to one check, 1600 ms after the first.
    if (bag[timer] >= 0) App.timer.clearTimer(bag[timer]);
    bag[timer] = App.timer.doOnce(CHECK_DELAY, () => {
      // Reset before the check runs, so that a later change does not try to clear a timer that has
      // already fired.
      bag[timer] = -1;
      bag[check]();
    });
  }
}
