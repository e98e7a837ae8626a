/*
 * Builds six recharge reward panels out of three boxes and two kinds of ladder. A box supplies the
 * command, the requests, the row lookups and the events. `ChargePanel` adds what depends on the
 * kind and hands the merged profile to a `ChargeLadder`. The two panels of a box share one command
 * and one record, and are told apart by the kind they send and by the `type` of the rows.
 */
import { BgActivityData } from '@/activities/shared/BgActivityData';
import type { ChargeLadder as Ladder } from '@/activities/shared/backendMessages';
import { ChargeLadder, type ChargeProfile } from '@/activities/shared/recharge/ChargeLadder';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import type { ViewClass } from '@/engine/ui';
import { view } from '@/engine/ui/view';
import type { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ShownBy } from '@/ui/windows/createView';
import { BoxPanel } from '../BoxPanel';
import { ChunJieBoxData } from '../ChunJieBoxData';

/**
 * The numbers go to the server in the request and are also compared with the `type` of each row,
 * so they have to agree with both.
 */
const [ALL, DAY_BY_DAY] = [1, 2] as const;
type Kind = typeof ALL | typeof DAY_BY_DAY;
const DAILY_GIFT = 1;

/** What the two ladders of a box have in common. */
type Box = Pick<ChargeProfile<Ladder>, 'command' | 'service' | 'claim' | 'record' | 'rowOf' | 'turnTo' | 'drawn'> & {
  pack: 'chunjiehuodong' | 'huanghunbaoxiang' | 'yuandanhuodong';
  key: string;
  ask(kind: Kind): void;
  free(kind: Kind): ReturnType<ChargeProfile<Ladder>['freeRow']>;
};

const SPRING: Box = {
  pack: 'chunjiehuodong',
  key: 'chunjiehuodong',
  command: 13107,
  // The services and data classes are read inside functions, so nothing is looked up until the
  // ladder calls them.
  service: () => GameService.BGA,
  ask: (kind) => GameService.BGA.req13107(kind),
  claim: (id) => GameService.BGA.req13108(id),
  record: () => ChunJieBoxData.I.get13107(),
  rowOf: (id) => ChunJieBoxData.I.get_ht_cjhd_lclc01_ById(id),
  free: (kind) => ChunJieBoxData.I.getRedBoxPayByType(kind, DAILY_GIFT),
  turnTo: (place) => GEvent.event.notifyEvent(GEvent.CHUNJIEBOX_CHANGE_PAGE, place),
};

const CLASSIC: Box = {
  pack: 'huanghunbaoxiang',
  key: 'huodongbox',
  command: 12548,
  service: () => GameService.xshd,
  ask: (kind) => GameService.xshd.req12548(kind),
  claim: (id) => GameService.xshd.req12549(id),
  // Here the record is a property of the service itself; the other two boxes call a getter on a
  // data class.
  record: () => GameService.xshd.get12548,
  rowOf: (id) => LocalConfig.huodongInfo.getRedBoxPayById(id),
  free: (kind) => LocalConfig.huodongInfo.getRedBoxPayByType(kind, DAILY_GIFT),
  turnTo: (place) => GEvent.event.notifyEvent(GEvent.REDBOX_CHANGE_PAGE, place),
};

const NEW_YEAR: Box = {
  pack: 'yuandanhuodong',
  key: 'yuandanhuodong',
  command: 13034,
  service: () => GameService.BGA,
  ask: (kind) => GameService.BGA.req13034(kind),
  claim: (id) => GameService.BGA.req13035(id),
  record: () => BgActivityData.I.get13034(),
  rowOf: (id) => BgActivityData.I.get_ht_ydhd_chongzhi_ById(id),
  free: (kind) => BgActivityData.I.getRedBoxPayByType(kind, DAILY_GIFT),
  turnTo: (target) => GEvent.event.notifyEvent(GEvent.BGACTIVITY_BOX_YDHD, target),
  // Only this box has a `drawn`. The others leave the key out, so their ladders get none.
  drawn: () => GEvent.event.notifyEvent(GEvent.UPDATE_GOLD_CHANGE),
};

const LOOK = view('chunjiehuodong', 'lanmu5');
type Look = ShownBy<typeof LOOK>;
const THINGS = { [ALL]: ['cj_14.png', 'cj_11.png'], [DAY_BY_DAY]: ['cj_13.png', 'cj_12.png'] } as const;

/** Rewards for recharging in a festival box, all together or day by day. */
class ChargePanel extends BoxPanel<Look> {
  private ladder!: ChargeLadder<Ladder>;

  constructor(
    art: cacheCDN,
    private readonly box: Box,
    private readonly kind: Kind,
  ) {
    // The layout comes from the box's own package: `lanmu5` for the whole ladder, `lanmu6` for the
    // daily one. The cast treats them all like `lanmu5` of `chunjiehuodong`, so the compiler won't
    // notice a part that one of them lacks.
    super(view(box.pack, kind === ALL ? 'lanmu5' : 'lanmu6') as ViewClass<Look>, art);
  }

  protected initComp(page: Look): void {
    const { art, box, kind } = this;
    const [thing, banner] = THINGS[kind];
    page.m_bg.url = art.markUrl('cj_6.png');
    page.m_thing.url = art.markUrl(thing);
    page.m_banner.url = art.markUrl(banner);
    // The box is spread first so that the entries after it win: its `ask`, which needs a kind,
    // gives way to one that already carries it.
    this.ladder = new ChargeLadder(page, view(box.pack, 'step'), {
      ...box,
      ask: () => box.ask(kind),
      isOwn: ({ type }) => Number(type) === kind,
      freeRow: () => box.free(kind),
      // The whole ladder measures by price and the daily one by day. A missing or unreadable value
      // becomes NaN and then 0.
      progress: ({ price, day }) => Number(kind === ALL ? price : day) || 0,
      ownKey: box.key,
      ground: art.markUrl('ch_6.png'),
    });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.include(this.ladder);
  }
}

/**
 * Fixes box and kind in a class whose constructor takes only the art, so that all six exports are
 * created in the same way.
 */
const panel = (box: Box, kind: Kind) =>
  class extends ChargePanel {
    constructor(art: cacheCDN) {
      super(art, box, kind);
    }
  };

/**
 * index.ts registers whatever this module exports under its export name, so renaming one of these
 * classes changes its key in the registry.
 */
export class ChunJieCharge_Sub extends panel(SPRING, ALL) {}
export class ChunJieBoxReCharge_Sub extends panel(SPRING, DAY_BY_DAY) {}
export class HuoDongBoxCharge_Sub extends panel(CLASSIC, ALL) {}
export class HuoDongBoxReCharge_Sub extends panel(CLASSIC, DAY_BY_DAY) {}
export class HuoDongBoxCharge_Sub_BGA extends panel(NEW_YEAR, ALL) {}
export class HuoDongBoxReCharge_Sub_BGA extends panel(NEW_YEAR, DAY_BY_DAY) {}
