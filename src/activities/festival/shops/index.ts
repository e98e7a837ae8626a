/*
 * Describes three festival shops as profiles for FestivalShop and registers them. Each profile
 * consists mostly of functions that read the data objects when called, so an answer that arrives
 * after construction shows at the next drawing. They also translate the fields of each server
 * state into the common id, left and open. The anniversary's shop adds a renewal of its goods: a
 * button asks, a request goes out, and exchanges rest until a state has been drawn with no renewal
 * outstanding.
 */
import { BgActivityData } from '@/activities/shared/BgActivityData';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { Cmd } from '@/core/net/messages';
import { type Provided, provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits, whenDone } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import type { TouchInfo } from '@/engine/stage';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { ask } from '@/ui/dialogs/ask';
import { ChunJieBoxData } from '../ChunJieBoxData';
import { ChunJieCom } from '../ChunJieCom';
import { type Coin, FestivalShop, type ShopTab } from './FestivalShop';

/**
 * The id of the settings row, both for the spring shop and for the new year's.
 */
const SETTINGS = 1;
/**
 * This and the next are values of a row's type that choose the word for its limit; other types
 * read as permanent.
 */
const DAILY = 2;
const PER_RENEWAL = 6;

const held = (item: number): number => GameService.bag.getItemcountByid(item);
/**
 * An item without a row still gets a cell, with the icon of displayid 0.
 */
const withIcon = (item: number): Coin => ({
  item,
  amount: held(item),
  icon: cacheCDN.icon_Group_40_mark(LocalConfig.getItemLInfo(item)?.displayid ?? 0),
});
const byDay = (type: number): string => gettext(type === DAILY ? '每日限购：' : '永久限购：');

/** The server sends them in a row, or by their ids. */
const goodsIn = <T>(state: { list?: Readonly<Record<number, T>> } | null | undefined): readonly T[] | undefined =>
  state?.list && Object.values(state.list);

/** The shop of the spring festival. */
export class ChunjieBoxShop_Sub extends FestivalShop {
  constructor() {
    const { BGA } = GameService;
    const data = ChunJieBoxData.I;
    const settings = () => data.get_ht_cjhd_diaoluo01_ById(SETTINGS);
    // A missing setting becomes 0, which leaves the tab's title as it is.
    const currencies = () => [Number(settings()?.huobi1) || 0, Number(settings()?.huobi2) || 0] as const;
    const total = () => Number(data.get13105()?.cjhd_gp_1) || 0;
    super({
      pack: 'chunjiehuodong',
      look: 'lanmu11',
      pictures: { ground: 'bg1.png', shelf: 'hj1.png', nameplate: 'tname1.png' },
      title: gettext('春晖胧月'),
      command: 13105,
      ask: () => BGA.req13105(),
      // The server's num is what is left, so it is renamed for Stock.
      stock: () => goodsIn(data.get13105())?.map(({ id, num, open }) => ({ id, left: num, open })),
      rows: (tab) => data.get_ht_cjhd_diaoluo02_By_shop_type(tab),
      total,
      tabs: currencies,
      // Drops currencies that are 0, so an unset one takes up no cell. The bar is the same on both
      // tabs.
      coins: () => currencies().filter(Boolean).map(withIcon),
      totalText: () => gettext('获得龙结红绳历史总数量:[color=#f2ac3e]{0}[/color]', total()),
      caption: () => settings()?.text ?? '',
      activity: 1002,
      limitWord: byDay,
      portrait: () => [8002801, 1, 250],
      // This shop names a good by its id, so its place in the list is ignored.
      exchange: ({ id }, _, times) => BGA.req13106(1, id, times),
      close: () => ChunJieCom.I.close_chunJieBoxShop_BGA(),
    });
  }
}

/** The pictures of the new year's two currencies. */
const NEW_YEAR_ICONS = { 1: 'img_35.png', 2: 'img_36.png' } as const;

/** The shop of the new year. */
export class HuoDongBoxShop_BGA extends FestivalShop {
  constructor() {
    const { BGA } = GameService;
    const data = BgActivityData.I;
    const settings = () => data.get_ht_ydht_rxcl_ById(SETTINGS);
    const currencies = () => [Number(settings()?.huobi1) || 0, Number(settings()?.huobi2) || 0] as const;
    // Each tab has its own counter: tab 2 reads ydhd_gp_2. Before the state is there the total is
    // 0.
    const total = (tab: ShopTab) => Number(data.get13032()?.[`ydhd_gp_${tab}`]) || 0;
    super({
      pack: 'yuandanhuodong',
      look: 'lanmu11',
      pictures: { ground: '2nbg2.png', shelf: 'hj1.png', nameplate: 'tname1.png' },
      title: settings()?.text1 ?? 'ht_ydht_rxcl.xls',
      command: 13032,
      ask: () => BGA.req13032(),
      stock: () => goodsIn(data.get13032())?.map(({ id, num, open }) => ({ id, left: num, open })),
      rows: (tab) => data.get_ht_ydhd_shop_By_shop_type(tab),
      total,
      tabs: currencies,
      // Both cells show the tab's one currency: first all that was ever gained, then what is in
      // the bag. The labels tell them apart.
      coins(tab) {
        const item = currencies()[tab - 1]!;
        const icon = cacheCDN.UI_Group_yuandanhuodong().markUrl_otherFolder('mainUI', NEW_YEAR_ICONS[tab]);
        return [
          { item, icon, amount: total(tab), label: gettext('累计') },
          { item, icon, amount: held(item), label: gettext('当前') },
        ];
      },
      caption: () => settings()?.text ?? '',
      activity: 3003,
      limitWord: byDay,
      portrait() {
        // The settings name a skin, and the skin names the portrait and its parts. Without a skin
        // no portrait is shown.
        const skin = LocalConfig.mSkin.getSkinByPfid(settings()?.skinId);
        return skin && [Number(skin.lihui), Number(skin.lgnum), 200];
      },
      isLively: true,
      exchange: ({ id }, _, times) => BGA.req13033(1, id, times),
      close: () => use('BgActivityCom').I.close_huoDongBoxShop_BGA(),
    });
  }

  protected override touchFigure(touch: TouchInfo): boolean {
    // The base decides whether the tap counts; a refused one must not start the voice either.
    if (!super.touchFigure(touch)) return false;
    const voice = BgActivityData.I.get_ht_ydht_rxcl_ById(SETTINGS)?.musicId;
    const { music } = LocalConfig.mRole.getRoleMusicDataById(voice ?? 0);
    const sounds = use('GameSoundManager');
    // Without music the tap stays silent but still counts as answered.
    if (music) sounds.I.playSND(music, sounds.SOUND_TYPE_RENWU);
    return true;
  }
}

/**
 * All three fill the bar; the first two also name the tabs.
 */
const ANNIVERSARY_COINS = [210049, 210002, 210045] as const;
const FEATURED = 80018;

/** The shop of the anniversary, whose goods can be renewed for a price. */
export class HuoDongBox_AnniversaryShop extends FestivalShop {
  /** From the request until the new goods are there. Goods are named by their places, which they may change. */
  private isRenewing = false;

  constructor() {
    const { BGA } = GameService;
    const data = BgActivityData.I;
    super({
      pack: 'yuandanhuodong',
      look: 'lanmu19',
      pictures: { ground: '2nbg2.png', shelf: '1nbg3.png' },
      title: '',
      command: 13224,
      ask: () => BGA.req13224(),
      // The amount left is called cishu here, and a good sent without open counts as unlocked.
      stock: () => goodsIn(data.get13224())?.map(({ id, cishu, open = 1 }) => ({ id, left: cishu, open })),
      rows: () => data.get_hd_ht_shop02_By_shop_type(1),
      total: () => Number(data.get13032()?.ydhd_gp_1) || 0,
      tabs: () => [ANNIVERSARY_COINS[0], ANNIVERSARY_COINS[1]],
      coins: () => ANNIVERSARY_COINS.map(withIcon),
      isOnePage: true,
      activity: 3003,
      limitWord: (type) => gettext(type === PER_RENEWAL ? '刷新限购：' : '永久限购：'),
      portrait() {
        const skin = LocalConfig.mSkin.getSkinByLihui(FEATURED);
        // Faces the other way and starts with 'open' instead of 'idle'.
        return skin && [Number(skin.lihui), Number(skin.lgnum), 140, -1, 'open'];
      },
      isLively: true,
      // The request carries the place, not the id. While a renewal is under way a place might soon
      // mean another good, so false is returned and nothing is sent. The fixed order of a single
      // page keeps sold-out goods in their places, so buying one doesn't shift the others.
      exchange: (_, place) => !this.isRenewing && BGA.req13225(place),
      isSingle: true,
      close: () => use('BgActivityCom').I.close_HuoDongBox_AnniversaryShop(),
    });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_refresh, this.refleshShopBtn);
  }

  /** What the next renewal costs; the last price stays. */
  private get cost() {
    const rows = Object.values(BgActivityData.I.get_hd_ht_shop03());
    // The row after the renewals already made, but never past the last: with 5 rows, no renewals
    // give row 1, and 7 give row 5 instead of 8. This relies on ids that run from 1 without gaps.
    const next = Math.min(rows.length, (Number(BgActivityData.I.get13224()?.bxshop_times) || 0) + 1);
    return BgActivityData.I.get_hd_ht_shop03_ById(next);
  }

  protected override redraw(): void {
    // An earlier exchange may bring the old goods once more.
    if (!awaits(Cmd.req13226)) this.isRenewing = false;
    super.redraw();
    const { cost } = this;
    const { m_btn_refresh: button, m_refreshIcon: icon } = this._viewComp;
    // Without a price there is nothing to offer, so the button and its icon both go.
    button.visible = icon.visible = !!cost;
    if (!cost) return;
    button.title = gettext('刷新:{0}', cost.num);
    icon.url = cacheCDN.icon_Group_40_mark(LocalConfig.getItemLInfo(cost.consume)?.displayid ?? 0);
  }

  private refleshShopBtn(): void {
    const { cost } = this;
    // Taps during a renewal end here, before any question is asked.
    if (!cost || this.isRenewing) return;
    const item = LocalConfig.getItemLInfo(cost.consume)?.name ?? '';
    const question = gettext('是否消耗[color=#c34a28]{0}[/color]个{1}，刷新活动商店？', [cost.num, item]);
    const onYes = () => this.refleshShopItem();
    ask({ kind: DefConst.OTHER_ALERT, text: question, yes: gettext('确认'), onYes, hasNoBox: true });
  }

  private refleshShopItem(): void {
    const { BGA } = GameService;
    // Set before sending, so that a tap right after this one is already stopped. Only redraw
    // clears it, which is why a state is requested below if the flag still stands once the request
    // is done: after a refusal that drawing frees the shop again.
    this.isRenewing = true;
    BGA.req13226();
    // A refusal brings no goods.
    whenDone(() => this.isRenewing && BGA.req13224());
  }
}

const classes = provide({ ChunjieBoxShop_Sub, HuoDongBoxShop_BGA, HuoDongBox_AnniversaryShop });
/**
 * Lets use() know the classes by name and type.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
