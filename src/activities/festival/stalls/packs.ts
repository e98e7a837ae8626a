/*
 * Shows the purchasable packs of three festival boxes with one panel class. Each box describes its
 * command, requests, record and row lookup, and `PackPanel` completes that into the profile of a
 * `PackList`. The list is made in `initComp` and joined to the panel's events in `initEvent`, so
 * the page has to be set up before its events.
 */
import { BgActivityData } from '@/activities/shared/BgActivityData';
import { PackList, type PackProfile } from '@/activities/shared/recharge/PackList';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { BoxPackRow } from '@/config/tables/huodongRows';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { PayUtil } from '@/core/pay/PayUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { ViewClass } from '@/engine/ui';
import { view } from '@/engine/ui/view';
import type { cacheCDN } from '@/res/loaders/cacheCDN';
import { reachBottom } from '@/ui/widgets/reachBottom';
import type { ShownBy } from '@/ui/windows/createView';
import { BoxPanel } from '../BoxPanel';
import { ChunJieBoxData } from '../ChunJieBoxData';

/**
 * The three omitted entries are filled in by `PackPanel`: they are the same for each box or need
 * the panel's art.
 */
type Box = Omit<PackProfile, 'isRed' | 'picture' | 'ground'> & {
  pack: 'chunjiehuodong' | 'huanghunbaoxiang' | 'yuandanhuodong';
};

const SPRING: Box = {
  pack: 'chunjiehuodong',
  command: 13109,
  service: () => GameService.BGA,
  ask: () => GameService.BGA.req13109(),
  buy: (id) => GameService.BGA.req13110(id),
  record: () => ChunJieBoxData.I.get13109(),
  rowOf: (id) => ChunJieBoxData.I.get_ht_cjhd_libao01_ById(id),
};

const CLASSIC: Box = {
  pack: 'huanghunbaoxiang',
  command: 12546,
  service: () => GameService.xshd,
  ask: () => GameService.xshd.req12546(),
  buy: (id) => GameService.xshd.req12547(id),
  record: () => GameService.xshd.get12546,
  rowOf: (id) => LocalConfig.huodongInfo.getRedBoxGiftById(id),
};

/**
 * The limit is inclusive: overseas, pack 30014 is already named after its price, while 30013 keeps
 * the name from its row. Elsewhere the row's name is used whatever the id.
 */
const FIRST_NAMED_BY_PRICE = 30014;

/** Overseas, later packs are named after their price. */
const newYearName = ({ id, name }: BoxPackRow): string =>
  WebParamInfo.VER_HaiWai && Number(id) >= FIRST_NAMED_BY_PRICE
    ? // biome-ignore lint/suspicious/noTemplateCurlyInString: a dollar sign before the amount
      gettext('溯洄${0}礼包', PayUtil.getGoodsMoneyNum(id))
    : name;

const NEW_YEAR: Box = {
  pack: 'yuandanhuodong',
  command: 13036,
  service: () => GameService.BGA,
  ask: () => GameService.BGA.req13036(),
  buy: (id) => GameService.BGA.req13037(id),
  record: () => BgActivityData.I.get13036(),
  rowOf: (id) => BgActivityData.I.get_ht_ydhd_libao_ById(id),
  nameOf: newYearName,
  // Only this box sends an event from `drawn`; the other two have no such entry.
  drawn: () => GEvent.event.notifyEvent(GEvent.UPDATE_GOLD_CHANGE),
};

const LOOK = view('chunjiehuodong', 'lanmu4');
type Look = ShownBy<typeof LOOK>;
const STONES = 1;

/** The packs of a festival box. */
class PackPanel extends BoxPanel<Look> {
  private packs!: PackList;

  constructor(
    art: cacheCDN,
    private readonly box: Box,
  ) {
    // The cast treats the `lanmu4` of each package like that of `chunjiehuodong`. All of them need
    // a list named `m_packs`, and the compiler does not check this.
    super(view(box.pack, 'lanmu4') as ViewClass<Look>, art);
  }

  protected initComp(page: Look): void {
    this.packs = new PackList(page.m_packs, view(this.box.pack, 'pack'), {
      ...this.box,
      // Marks the packs that cost nothing and are priced in stones. Both fields go through
      // `Number`, so the text '0' matches as well, while an undefined price becomes NaN and does
      // not.
      isRed: ({ price, price_type }) => Number(price_type) === STONES && Number(price) === 0,
      picture: (file) => this.art.markUrl(file),
      ground: 'cj_8.png',
    });
    reachBottom(page.m_packs);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.include(this.packs);
  }
}

/**
 * The subclasses only fix the box, so each can be created with the art alone.
 */
export class ChunJieBoxGift_Sub extends PackPanel {
  constructor(art: cacheCDN) {
    super(art, SPRING);
  }
}

export class HuoDongBoxGift_Sub extends PackPanel {
  constructor(art: cacheCDN) {
    super(art, CLASSIC);
  }
}

export class HuoDongBoxGift_Sub_BGA extends PackPanel {
  constructor(art: cacheCDN) {
    super(art, NEW_YEAR);
  }
}
