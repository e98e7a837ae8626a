/*
 * Shows a one-tab window for the host's gift and has it claimed through a button the host draws.
 * `mStart` fills the tab list, binds the events and selects the tab; the home tab loads its
 * pictures and, where `isWx` is set, asks for the button with `claim` as its callback. The red
 * point decides both the badge and the claim, so a tap with nothing waiting sends no request.
 * Stopping the events runs `leaveTab`, which takes the button away and resets the state for the
 * next start.
 */
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { miniGameHost } from '@/core/host/miniGame';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { stage, type TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';

const VIEW = view('a_zhucheng', 'youxiquan_ty');
const TAB = view('a_zhucheng', 'hostGiftTab');
const HOME = 0;
const TAKE = 1;
const CLUB_BUTTON = { cW: 120, cH: 30 };
const BADGE = [190, 22] as const;

/**
 * A missing dictionary or entry counts as nothing waiting.
 */
const isWaiting = () => GameService.myDetail.redP.redp_dic?.[DefConst.WX_GIFT] === 1;

function claim(): void {
  if (isWaiting()) GameService.wxGift.req12724(TAKE);
}

/** The gift for visiting the host's game club. The host lays a button of its own over the window. */
export class WxGift extends GameWindowE<ShownBy<typeof VIEW>> {
  protected override packageName = 'a_zhucheng';
  private readonly tabs = new BoundList<string, ShownBy<typeof TAB>>(this._viewComp.m_n7, TAB, this, {
    draw: (name, tab) => (tab.m_n2.text = name || gettext('未定义')),
    tap: (_name, _tab, index) => this.switchTo(index),
  });
  private _acting = false;
  private _currIndex: number | null = null;

  constructor() {
    super(VIEW);
    this._comp = this.viewComp();
  }

  get acting(): boolean {
    return this._acting;
  }

  mStart(index = HOME): void {
    // A start while the window is already active is ignored, so the handlers are not bound twice.
    if (this._acting) return;
    this.tabs.show([gettext('首页')]);
    this.initEvent();
    this._acting = true;
    this.show();
    this.tabs.list.selectedIndex = index;
    this.switchTo(index);
    // Comes after `switchTo`, because the badge is drawn only when `_currIndex` is HOME.
    this.drawRedPoint();
  }

  mHide(): void {
    if (!this._acting) return;
    this.stopEvent();
    this.hide();
  }

  override initEvent(): void {
    super.initEvent();
    for (const button of [this._viewComp.m_n1, this._viewComp.m_n4]) this.eL.addClick(button, this.close);
    this.eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, this.drawRedPoint);
    // Tied to the end of the events, so the host's button goes whenever they stop. The reset of
    // `_currIndex` to null lets the next start run `switchTo` in full.
    this.eL.atStop(this.leaveTab);
  }

  override destroy(): void {
    this.destroy_byDefault();
  }

  private switchTo(index: number): void {
    if (index === this._currIndex) return;
    this._currIndex = index;
    if (index !== HOME) return;
    const { m_yx5, m_yxq1, m_n5: place } = this._viewComp;
    m_yx5.url = this.getUIPng('yx5');
    m_yxq1.url = this.getUIPng('yxq1');
    if (!WebParamInfo.isWx) return;
    const { stageWidth: sW, stageHeight: sH } = stage;
    miniGameHost()?.setClubButton?.(true, { mL: place.x, mT: place.y, ...CLUB_BUTTON, sW, sH, fun: claim });
  }

  private leaveTab(): void {
    this._acting = false;
    this._currIndex = null;
    if (WebParamInfo.isWx) miniGameHost()?.setClubButton?.(false);
  }

  private drawRedPoint(): void {
    if (this._currIndex === HOME) OtherUtil.addredPoint(this._viewComp.m_n5, isWaiting(), ...BADGE);
  }

  private close(touch: TouchInfo): void {
    touch.stopPropagation();
    moduleLoader().destoryWxGift();
  }
}
