/*
 * Gathers the welfare pages as tabs of one window, with buttons beside them that open other
 * modules. A tab is known by its index in TABS, which the module parameter and WELFARE_POINTS use
 * as well. The red points of the tabs are registered once in the constructor, while those of the
 * doors are redrawn by markDoors at each RED_POINT_CHANGE.
 */
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { OtherUtil } from '@/core/OtherUtil';
import { openModule, type ParamsOf } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWin } from '@/ui/windows/GameWin';
import { CycleCodeGift_Sub } from './CycleCodeGift_Sub';
import { CycleDailyPay_Sub } from './CycleDailyPay_Sub';
import { CycleDailyPay30_Sub } from './CycleDailyPay30_Sub';
import { CycleGongce_Sub } from './CycleGongce_Sub';
import { CycleHistoryPay_Sub } from './CycleHistoryPay_Sub';
import { CycleOnline_Sub } from './CycleOnline_Sub';
import { CycleQianDao_Sub } from './CycleQianDao_Sub';
import { judgeWelfare, WELFARE_POINTS } from './welfarePoints';
import { WELFARE_SKINS } from './welfareRules';

declare module '@/core/openModule' {
  interface ModuleParams {
    /** The tab. */
    fuli: number | undefined;
  }
}

const VIEW = view('fulixitong', 'main');

/**
 * Moving an entry changes the meaning of the index for callers that open a tab and for
 * WELFARE_POINTS. The titles are functions, so that gettext runs when a window is built and not
 * when the module loads.
 */
const TABS = [
  [() => gettext('每日签到'), CycleQianDao_Sub],
  [() => gettext('在线奖励'), CycleOnline_Sub],
  [() => gettext('累计充值'), CycleHistoryPay_Sub],
  [() => gettext('每日充值'), CycleDailyPay_Sub],
  [() => gettext('天天返利'), CycleDailyPay30_Sub],
  [() => gettext('激活码'), CycleCodeGift_Sub],
  [() => gettext('公测庆典'), CycleGongce_Sub],
] as const;

/** The doors to what may be due, with their red points. */
const DOORS = {
  m_btn_first: [DefConst.RP_SHOUCHONG],
  m_btn_vip: [DefConst.RP_VIP],
  m_btn_tracks: [DefConst.RP_JSZ, DefConst.RP_XSL],
} satisfies Record<string, readonly RedPoint[]>;

/** The welfare tabs, and beside them the doors to the other offers. */
export class CycleActivity_MWin extends GameWin<ShownBy<typeof VIEW>, ParamsOf<'fuli'>> {
  /** Brings the red points of its tabs up to date. */
  static readonly judge = judgeWelfare;

  constructor() {
    super(VIEW);
    this.titleCls = TABS.map(([, page]) => page);
    this.setTitle(TABS.map(([title]) => title()));
    this.setViewIcon(this.loadUI(WELFARE_SKINS, 'icon.png'), gettext('好礼'));
    // The position in WELFARE_POINTS is the tab index, so its entries must keep the order of the
    // tabs they belong to.
    for (const [tab, [key, fun]] of WELFARE_POINTS.entries()) this.setRedDic(String(key), tab, { fun });
    // An app has no need to download itself.
    this._viewComp.m_btn_download.visible = !['ios', 'android'].includes(WebParamInfo.getInfo().releaseType);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: doors } = this;
    eL.addClick(doors.m_btn_first, () => openModule('firstCharge'));
    eL.addClick(doors.m_btn_vip, () => openModule('vip'));
    eL.addClick(doors.m_btn_tracks, () => openModule('xuanshangling', 0));
    eL.addClick(doors.m_btn_wheel, () => openModule('zhuanpan'));
    eL.addClick(doors.m_btn_download, () => openModule('xiazai'));
    eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, this.markDoors);
    // The event tells of later changes only, so the present state is drawn by hand.
    this.markDoors();
    const tab = Number(this.params);
    // An index with no entry falls back to tab 0. Both 7 and the NaN of an absent parameter end up
    // there.
    this.selectTab(TABS[tab] ? tab : 0);
    this.changeT(this._currRightP);
  }

  /**
   * A door with several keys has a single mark, lit when isAnyLit holds for its list. The keys of
   * DOORS must be names of components in the view, since they are looked up there.
   */
  private markDoors(): void {
    const { redP } = GameService.myDetail;
    for (const [door, keys] of Object.entries(DOORS))
      OtherUtil.addredPoint(this._viewComp[door as keyof typeof DOORS], redP.isAnyLit(keys));
  }
}
