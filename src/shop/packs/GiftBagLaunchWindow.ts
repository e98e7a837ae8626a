import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader, openModule, type ParamsOf } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { BoundList } from '@/ui/widgets/BoundList';
import { currencies } from '@/ui/widgets/currencies';
import type { ShownBy } from '@/ui/windows/createView';
import { NewUIWin } from '@/ui/windows/NewUIWin';
import type { TabSubCtrl } from '@/ui/windows/TabSubCtrl';
import { couponsHeld } from '../coupons';
import { Invest_Sub } from '../invest/Invest_Sub';
import { SecretArea_Sub } from '../invest/SecretArea_Sub';
import { Pay_Sub } from '../recharge/Pay_Sub';
import { SkinShop_Sub } from '../skins/SkinShop_Sub';
import { PACK_SKINS } from './packRules';
import { RestrictGift_Sub } from './RestrictGift_Sub';
import { SpecialGift_Sub } from './SpecialGift_Sub';

declare module '@/core/openModule' {
  interface ModuleParams {
    /** A tab index; with `tap` 0 the back button leads to the trial tower. */
    giftbaglaunch: number | string | { index?: number; tap?: number };
  }
}

const VIEW = view('libaotoufang', 'libaotoufang_ui');
const TITLE = view('libaotoufang', 'tab');
const BACK_TO_CITY = -1;
const BACK_TO_TOWER = 0;
const SECRET_TAB_LOGIN_DAYS = 3;
const [GOLD, INGOTS, STAMINA] = [1, 2, 3] as const;

interface Tab {
  title: string;
  page: new () => TabSubCtrl;
  background?: readonly [folder: string, file: string];
  redKey?: RedPoint;
}

function openTabs(): Tab[] {
  const tabs: Tab[] = [
    { title: gettext('限定礼包'), page: RestrictGift_Sub, redKey: DefConst.RP_XDLB },
    { title: gettext('特惠礼包'), page: SpecialGift_Sub, redKey: DefConst.RP_THLB },
    { title: WebParamInfo.VER_HaiWai ? gettext('造型商店') : gettext('皮肤商店'), page: SkinShop_Sub },
    { title: gettext('打赏'), page: Pay_Sub, background: ['chonzhiUI', 'bg.jpg'] },
    {
      title: gettext('等级投资'),
      page: Invest_Sub,
      background: [PACK_SKINS, 'bg3.png'],
      redKey: DefConst.RESIDENT_ACTIVE_TOUZI,
    },
  ];
  if (Number(GameService.myDetail.myDetail.login_day) >= SECRET_TAB_LOGIN_DAYS && projUtils.JudgeTas()) {
    tabs.push({
      title: gettext('秘境投资'),
      page: SecretArea_Sub,
      background: [PACK_SKINS, 'bg5.png'],
      redKey: DefConst.RESIDENT_ACTIVE_SECRET,
    });
  }
  return tabs;
}

/** Everything that is sold for money: packs, skins, ingots and investments, one tab each. */
export class GiftBagLaunchWindow extends NewUIWin<ShownBy<typeof VIEW>, ParamsOf<'giftbaglaunch'>> {
  private readonly titles = new BoundList<Tab, ShownBy<typeof TITLE>>(this._viewComp.m_tabs, TITLE, this, {
    draw: this.drawTitle,
    tap: (_tab, _row, index) => this.changePage(index),
  });
  private readonly _tabList: (TabSubCtrl | undefined)[] = [];
  private _currtab: TabSubCtrl | null = null;
  private _currIndex = -1;
  private _backTap = BACK_TO_CITY;

  constructor() {
    super(VIEW);
    this._isUseOpenEffect = false;
    this.titles.show(openTabs());
    this.titles.list.selectedIndex = 0;
    this.initDisplayObject();
  }

  override initModule(params: ParamsOf<'giftbaglaunch'>): void {
    super.initModule(params);
    const { index = 0, tap = BACK_TO_CITY } = typeof params === 'object' ? params : { index: Number(params) };
    this._backTap = tap;
    this.changePage(this.titles.items[index] ? index : 0);
  }

  changePage(index: number): void {
    const tab = this.titles.items[index];
    if (!tab || index === this._currIndex) return;
    this._currtab?.stopEvent();
    this.showPanel(false);
    const page = (this._tabList[index] ??= this.createPage(tab));
    this._currtab = page;
    this._currIndex = index;
    this.titles.list.selectedIndex = index;
    this.showPanel(true);
    page.setData(null);
    page.initEvent();
    const [folder, file] = tab.background ?? [PACK_SKINS, 'bg.png'];
    this._viewComp.m_bg.url = this.loadUI(folder, file);
    if (WebParamInfo.getInfo().isIOS) use('DragonRES').poolCleanFree();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { m_btn_back, m_huobi: bar, m_light1, m_light2 } = this._viewComp;
    eL.addClick(m_btn_back, this.goBack);
    eL.addClick(bar.m_btn_shop, () => openModule('shop', 0));
    eL.addClick(bar.m_btn_tili, () => moduleLoader().openTiliPanel());
    eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, this.get1441);
    eL.addNotifyEvent(GEvent.UPDATE_GOLD_CHANGE, this.changeMoney);
    eL.addServicCommand(Cmd.reqBag, this.changecoupon, GameService.bag);
    eL.addServicCommand(Cmd[1401], this.get1401, GameService.myDetail);
    eL.loopEffect(m_light1, 7140, -100, -40, '7140_pt', 1000, 20_000);
    eL.loopEffect(m_light2, 7141, -100, -20, '7141_pt', 1000, 20_000);
    this.changeMoney();
    this.changePoint();
    this.changecoupon();
  }

  override destroy(): void {
    use('DragonRES').poolCleanFree();
    for (const page of this._tabList.splice(0)) page?.destroy();
    this._currtab = null;
    super.destroy();
  }

  private initDisplayObject(): void {
    const { m_huobi, m_coupon_icon } = this._viewComp;
    m_huobi.m_bg.url = this.addUrl(cacheCDN.city().markUrl('ggdsg.png'));
    m_coupon_icon.url = this.addUrl(cacheCDN.UI_Group_xinghong().markUrl_otherFolder('mainUI', 'img_15.png'));
    const sounds = use('GameSoundManager');
    sounds.I.playSND(sounds.GIFTBAG_BGM, sounds.SOUND_TYPE_BG);
  }

  private createPage({ page: Page }: Tab): TabSubCtrl {
    const page = new Page();
    page.setParent(this._viewComp.m_content);
    return page;
  }

  private showPanel(visible: boolean): void {
    const panel = this._currtab?.getPanel();
    if (panel) panel.visible = visible;
  }

  private drawTitle({ title, redKey }: Tab, row: ShownBy<typeof TITLE>): void {
    row.text = title;
    OtherUtil.addredPoint(row, redKey !== undefined && GameService.myDetail.redP.redp_dic?.[redKey] === 1);
  }

  private changePoint(): void {
    for (const [i, tab] of this.titles.items.entries()) this.drawTitle(tab, this.titles.rowAt(i)!);
  }

  private get1441(key: number): void {
    if (this.titles.items.some(({ redKey }) => redKey === key)) this.changePoint();
  }

  private changeMoney(): void {
    const { m_gold, m_ingot } = this._viewComp.m_huobi;
    m_gold.text = currencies[GOLD].amount();
    m_ingot.text = currencies[INGOTS].amount();
    this.get1401();
  }

  private get1401(): void {
    const { m_tili: stamina } = this._viewComp.m_huobi;
    stamina.text = currencies[STAMINA].amount() ?? stamina.text;
  }

  private changecoupon(): void {
    this._viewComp.m_coupon.m_num.text = String(couponsHeld());
  }

  private goBack(): void {
    this.closeWindow();
    if (this._backTap === BACK_TO_TOWER) openModule('trialtower', null);
    else use('GameSoundManager').I.playMainBGM();
  }
}
