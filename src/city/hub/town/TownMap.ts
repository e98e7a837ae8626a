import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { eventLister } from '@/core/events/eventLister';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { Ev } from '@/engine/events';
import type { ScrollPane } from '@/engine/ui';
import { type HubView, townOf } from '../hubView';

/** Pixels at each end of the map that show only while it is pulled. */
const BORDER = 160;
const START = 1.7;
/** The share of the town's movement that each layer of the backdrop makes. */
const PARALLAX = { m_cb_1: 0.15, m_sc_1: 0.4 } as const;

/** The town as a map that scrolls in front of its backdrop, with the buildings that are still locked in grey. */
export class TownMap {
  isDraging = false;
  private readonly pane: ScrollPane;

  constructor(private readonly view: HubView) {
    this.pane = view.m_bglist.scrollPane!;
    this.pane.bounce = false;
    this.toStart();
  }

  get _left(): number {
    return Math.min(BORDER, this.slack / 2);
  }

  get _right(): number {
    return this.slack - this._left;
  }

  private get slack(): number {
    return Math.max(0, townOf(this.view).width - this.view.m_bglist.width);
  }

  registEvent(): void {
    const eL = eventLister.create(this);
    const { m_bglist: scroller } = this.view;
    eL.addEvent(this.pane, Ev.SCROLL, this.onScroll);
    eL.addEvent(this.pane, Ev.SCROLL_END, this.springback);
    eL.addEvent(scroller, Ev.TOUCH_BEGIN, this.onTouchBegin);
    eL.addEvent(scroller, Ev.TOUCH_END, this.onTouchEnd);
    eL.addEvent(scroller, Ev.TOUCH_CANCEL, this.onTouchEnd);
    eL.addEvent(scroller, Ev.SIZE_CHANGED, this.toStart);
    eL.addServicCommand(Cmd.req1000, this.get1000, GameService.copy);
  }

  toStart(): void {
    this.pane.refresh();
    this.pane.setPosX(this.inRange((this._left + this._right) / START));
    this.onScroll();
  }

  private inRange(x: number): number {
    return Math.max(this._left, Math.min(this._right, x));
  }

  private onScroll(): void {
    const backdrop = this.view.m_com_yun;
    const offCentre = this.pane.posX - this.slack / 2;
    for (const name of Object.keys(PARALLAX) as (keyof typeof PARALLAX)[]) {
      backdrop[name].x = (backdrop.width - backdrop[name].width) / 2 - offCentre * PARALLAX[name];
    }
  }

  private springback(): void {
    this.isDraging = this.pane.isDragged;
    const home = this.inRange(this.pane.posX);
    if (!this.isDraging && Math.abs(home - this.pane.posX) >= 1) this.pane.setPosX(home, true);
  }

  private onTouchBegin(): void {
    this.isDraging = true;
  }

  /** A cancelled touch is one that the pane has taken over. */
  private onTouchEnd(): void {
    this.isDraging = this.pane.isDragged;
  }

  private get1000(): void {
    const locks = LocalConfig.mInitGuide._guideSuoDic;
    const states = GameService.copy.initGuide?.list;
    if (!locks) {
      console.log('= > [NewMainCity] get1000 解锁词典异常');
      return;
    }
    if (!states) {
      if (locks.length > 0) console.log('= > [NewMainCity] get1000 初始化引导异常');
      return;
    }
    for (const { id, zhihui } of locks) {
      const building = townOf(this.view).getChild(String(zhihui));
      if (building) building.filters = String(states[id]) === '0' ? GConst.FILTER_MABI : [];
    }
    // Presents the next new feature once this one has been seen.
    OtherUtil.calcSuo();
  }
}
