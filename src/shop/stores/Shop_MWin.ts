/*
 * Hosts the stores as tabs of one window and feeds a single goods page with the store of the
 * selected tab. Opening the module picks a tab, and `changeT` turns its position into a shop type,
 * restarts the page for that type and shows the matching currencies. Which optional tabs exist is
 * settled in the constructor, so positions are read against that choice. The back button depends
 * on `GConst.LAST_WINDOW`, which `stopEvent` resets.
 */
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { openModule, type ParamsOf } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { type Currencies, currencies } from '@/ui/widgets/currencies';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWin } from '@/ui/windows/GameWin';
import { SHOP_SKINS, ShopType } from './offerRules';
import { Shop_Sub } from './Shop_Sub';
import { ShopRule } from './ShopRule';

/**
 * Merges the parameter of `shop` into the shared map, from which `ParamsOf<'shop'>` takes its
 * type.
 */
declare module '@/core/openModule' {
  interface ModuleParams {
    /** A tab position. */
    shop: number | string;
  }
}

const VIEW = view('shop', 'main');
const [DREAM_TAB, LAST_TAB] = [3, 4];
/** Values of `GConst.LAST_WINDOW`. */
const [FROM_GACHA, FROM_TOWER] = [1, 2];
/**
 * The count is read whenever `amount` is called, so a redraw of the bar shows the bag as it is
 * then.
 */
const inBag = (item: number) => ({ amount: () => String(GameService.bag.getItemcountByBaseid(item)) });
const KINDS = { ...currencies, 6: inBag(210008), 9: inBag(210013) } satisfies Currencies;

type Bar = readonly (keyof typeof KINDS)[];
const COMMON_BAR: Bar = [1, 2, 5];
const BARS: Readonly<Record<number, Bar>> = { [ShopType.DREAM]: [1, 2, 6], [ShopType.BOUNTY]: [1, 2, 9] };

/** The stores: one tab each, all drawn by the same goods page. */
export class Shop_MWin extends GameWin<ShownBy<typeof VIEW>, ParamsOf<'shop'>> {
  /**
   * Read once, so that `changeT` keeps agreeing with the titles built in the constructor even if
   * the dream store opens meanwhile.
   */
  private readonly hasDreamShop = ShopRule.I.isOpenMengJingShop();
  private shopType = 0;

  constructor() {
    super(VIEW);
    const titles = [gettext('神秘商店'), gettext('杂货商店'), gettext('命运商店')];
    if (this.hasDreamShop) titles.push(gettext('梦境商店'));
    if (ShopRule.I.isOpenYueShop()) titles.push(gettext('悬赏商店'));
    this.setTitle(titles);
    this.setPage([]);
    this.setViewIcon(this.loadUI('common', 'bt_2.png'), gettext('杂货铺'));
    this.setBackgroundImage(SHOP_SKINS, 'bg.jpg');
    this.currencyBar!.kinds = KINDS;
    GameService.myDetail.redP.redPChange(DefConst.RP_ZHP, 0);
    const sounds = use('GameSoundManager');
    sounds.I.playByNoBusy(sounds.OPEN_FUNCTION_PANEL_EFFECT);
    sounds.I.playSND(sounds.SHOP_BGM, sounds.SOUND_TYPE_BG);
  }

  override initModule(tab: ParamsOf<'shop'>): void {
    super.initModule(tab);
    // A missing, non-numeric or out-of-range tab falls back to the first: both 'abc', which
    // becomes NaN, and 7 give 0.
    const position = Number(tab) >= 0 && Number(tab) <= LAST_TAB ? Number(tab) : 0;
    this.selectTab(position);
    this.changeT(position);
  }

  override changeT(position: number | string): void {
    const at = Number(position);
    // The bounty store moves up when there is no dream store. With both open, position 3 gives
    // type 4 and position 4 gives type 6; without the dream store, position 3 gives type 6.
    const isBounty = at === LAST_TAB || (at === DREAM_TAB && !this.hasDreamShop);
    const page = this.pageAt(this.titlePageList, [Shop_Sub], 0)!;
    this._currSelectRight = at;
    this.shopType = isBounty ? ShopType.BOUNTY : at + 1;
    // The same page serves every tab, so its listeners are stopped before they are added again.
    // `setData` comes before `initEvent`, which requests the records of the type set there; the
    // page adds back the 1 subtracted here.
    page.stopEvent();
    page.setData(this.shopType - 1);
    page.initEvent();
    this.checkHuobilan();
  }

  override checkHuobilan(): void {
    // Looked up by shop type, not by tab position. Types without a bar of their own share the
    // common one.
    this.showCurrencies(BARS[this.shopType] ?? COMMON_BAR);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd[1711], this.get1711, GameService.bag);
  }

  override stopEvent(): void {
    GConst.LAST_WINDOW = 0;
    super.stopEvent();
  }

  override handleClickBtnBack(): void {
    if (GConst.LAST_WINDOW === FROM_GACHA) {
      openModule('chouka', GConst.CHOUKA_TAB_INDEX);
    } else if (GConst.LAST_WINDOW === FROM_TOWER) {
      openModule('trialtower');
    } else {
      this.closeWindow();
      // The constructor started the shop's music, so plain closing brings the main music back.
      use('GameSoundManager').I.playMainBGM();
    }
  }

  private get1711(): void {
    this.checkHuobilan();
  }
}
