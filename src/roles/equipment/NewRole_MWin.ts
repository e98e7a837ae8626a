/*
 * Hosts NewRoleWindow as the single tab of a full window and sends a CITY_VIEW notice with false
 * when it is created.
 */
import { GEvent } from '@/core/events/GEvent';
import { view } from '@/engine/ui';
import { GameWin, type ShownBy } from '@/ui/windows';
import { NewRoleWindow } from './NewRoleWindow';

const VIEW = view('zhuangbeichuandai', 'zhuangbeichuandai_ui');

/** The equipment screen. Its only page fills it, title and background included. */
export class NewRole_MWin extends GameWin<ShownBy<typeof VIEW>, number | string> {
  constructor() {
    super(VIEW);
    this.titleCls = [NewRoleWindow];
    this._bgParent = this._viewComp.m_view_layer;
    GEvent.event.notifyEvent(GEvent.CITY_VIEW, false);
  }

  override initEvent(): void {
    super.initEvent();
    // Missing or non-numeric parameters fall back to tab 0, since NaN is falsy.
    this.selectTab(Number(this.params) || 0);
    this.changeT(this._currRightP);
  }
}
