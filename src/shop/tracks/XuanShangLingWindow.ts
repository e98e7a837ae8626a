/*
 * Shows two reward tracks as the tabs of one window, the level track at 0 and the campaign track
 * at 1. Page classes, titles and RED_KEYS are matched by index alone, so a change in the order of
 * one must be made in the others.
 */
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import type { ParamsOf } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWin } from '@/ui/windows/GameWin';
import { JiangShang_Sub } from './JiangShang_Sub';
import { XuanShang_Sub } from './XuanShang_Sub';

declare module '@/core/openModule' {
  interface ModuleParams {
    /** The tab: 0 levels, 1 chapters. */
    xuanshangling: number | undefined;
  }
}

const VIEW = view('xuanshangling', 'xuanshangling');
const RED_KEYS = [DefConst.RP_JSZ, DefConst.RP_XSL];

/** The level track and the campaign track, one tab each. */
export class XuanShangLingWindow extends GameWin<ShownBy<typeof VIEW>, ParamsOf<'xuanshangling'>> {
  constructor() {
    super(VIEW);
    this.titleCls = [XuanShang_Sub, JiangShang_Sub];
    this.setTitle([gettext('等级投资'), gettext('征战投资')]);
    this.setViewIcon(this.loadUI('xuanshangling', 'ling_x.png'), gettext('悬赏令'));
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, this.drawRedPoints);
    this.drawRedPoints();
    // Everything but 1 opens tab 0, an absent parameter included, as Number(undefined) is NaN.
    this.selectTab(Number(this.params) === 1 ? 1 : 0);
    this.changeT(this._currRightP);
  }

  private drawRedPoints(): void {
    // The place of a key is its tab. A missing dictionary or entry compares as false.
    for (const [tab, key] of RED_KEYS.entries())
      this.addTitleRedp(tab, GameService.myDetail.redP.redp_dic?.[key] === 1);
  }
}
