/*
 * Draws a map of strongholds with a mission list that slides over it, and turns a tap on either
 * into the window, request or tip that fits the mission's state. The data is
 * `PaiQianData.Ins.info`: `initEvent` asks for it, and each `PAIQIAN_JUDIANINFO` redraws the
 * nodes, the marks and, if it is open, the list. While a mission runs, a timer of one second
 * counts the points down and refreshes the times. When one ends, the timer stops and the data is
 * asked for again.
 */
import type { PointData } from 'pixi.js';
import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { Ev } from '@/engine/events';
import { stage } from '@/engine/stage';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { GameWindowC, type ShownBy } from '@/ui/windows';
import { PaiQianData } from './PaiQianData';
import { PaiQianPanelMgr } from './PaiQianPanelMgr';
import { type PaiQianPoint, PaiQianState } from './PaiQianPoint';
import { PaiQianTest } from './PaiQianTest';
import { fillRewards } from './parts';

const VIEW = view('jiayuanxitong', 'pqjm');
const NODE = view('jiayuanxitong', 'Button6');
const ROW = view('jiayuanxitong', 'mission');
type Node = ShownBy<typeof NODE>;

const SECOND = 1000;
const EXPLANATION = 223;
/**
 * The nodes are the children `n22` to `n46` (22 + 25 - 1 = 46). A point appears on the map only if
 * its `ui` is one of these names.
 */
const FIRST_NODE = 22;
const NODES = 25;
const SEEN = 1;
/** Claims everything that is finished. */
const ALL = 0;
const STATUS: Readonly<Partial<Record<PaiQianState, string>>> = {
  [PaiQianState.idle]: 'cc_2',
  [PaiQianState.doing]: 'cc_3',
  [PaiQianState.gift]: 'cc_4',
};

/** The map of strongholds, from which missions are given out and their rewards claimed. */
export class jiayuan_pqWin extends GameWindowC<ShownBy<typeof VIEW>> {
  /**
   * Keyed by child name, in the order of the numbers. `places` is built from the same values, so
   * an index fits both.
   */
  private readonly nodes: Readonly<Record<string, Node>>;
  private readonly places: readonly PointData[];
  private readonly missions: BoundList<PaiQianPoint, ShownBy<typeof ROW>>;
  private isSliding = false;

  constructor() {
    super(VIEW);
    this.packageName = VIEW.packageName;
    this._isUseOpenEffect = false;
    this.sortingOrder = App.FUI_LAYER_SORT_5;
    const view = this._viewComp;
    const names = Array.from({ length: NODES }, (_, i) => `n${FIRST_NODE + i}`);
    // The `!` only satisfies the type checker: a name without a child in the view would throw in
    // the next statement, where its position is read.
    this.nodes = Object.fromEntries(names.map((name) => [name, view.getChild<Node>(name)!]));
    // The places as authored, without the shift for a notch: the picture behind them isn't shifted either.
    this.places = Object.values(this.nodes).map(({ x, y, driftX, driftY }) => ({ x: x - driftX, y: y - driftY }));
    view.m_bg.url = this.getUIPng('bg_dt');
    view.m_n15.m_bg.url = this.getUIPng('ds_4');
    this.missions = new BoundList<PaiQianPoint, ShownBy<typeof ROW>>(view.m_n15.m_n6, ROW, this, {
      draw: this.drawMission,
      taps: { m_btn_go: this.clickMission, m_btn_view: this.clickMission, m_btn_get: this.clickMission },
    });
  }

  /**
   * `Object.values` gives a new array at each call but the same point objects. Sorting the result
   * leaves the source alone, while a countdown on a point is seen wherever that point is read.
   */
  private get points(): PaiQianPoint[] {
    return Object.values(PaiQianData.Ins.info.point);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n1, m_n2, m_n3, m_n10, m_n19, m_n20 } = this._viewComp;
    this.markEvent(m_n1, this.closeWindow);
    this.markEvent(m_n2, () => PaiQianPanelMgr.I.openSuitableRoleWin());
    this.markEvent(m_n3, () => moduleLoader().showExplaint1(EXPLANATION));
    this.markEvent(m_n10, this.claimAll);
    this.markEvent(m_n19, () => this.setListView(true, true));
    this.markEvent(m_n20, () => this.setListView(false, true));
    for (const [name, node] of Object.entries(this.nodes)) this.markEvent(node, () => this.clickNode(name));
    this.placeNodes();
    this.eL.addEvent(stage, Ev.RESIZE, this.placeNodes);
    this.eL.addNotifyEvent(GEvent.PAIQIAN_JUDIANINFO, this.updatePaiQian);
    // Effects and red points are put on outside the event list's own handlers, so they are taken
    // off when the events stop.
    this.eL.atStop(this.clearMarks);
    PaiQianData.Ins.reqInfo();
    GameService.paiQian.req12487(SEEN);
    this.showTime();
    this.eL.every(SECOND, this.showTime);
    // Starts with the list closed and without the slide. This comes before the first draw, so
    // `updatePoint` finds the list hidden and doesn't fill it.
    this.setListView(false, false);
    // Data from an earlier request is drawn at once, without waiting for the new answer; with no
    // points yet, the map waits for the event.
    if (this.points.length) this.updatePaiQian();
  }

  override destroy(): void {
    PaiQianPanelMgr.I.destroyAll();
    super.destroy();
  }

  /**
   * The moment is the server's, but `getHours` and `getMinutes` give it in the time zone of the
   * device. Five past nine is shown as 09:05.
   */
  private showTime(): void {
    const now = new Date(GameService.getServerTime());
    this._viewComp.m_n5.text = [now.getHours(), now.getMinutes()]
      .map((part) => String(part).padStart(2, '0'))
      .join(':');
  }

  /** The picture takes the shape of the screen. */
  private placeNodes(): void {
    // Scales the centre of the icon, not its corner, because the node keeps its size while the
    // picture stretches. With x 100, half width 50 and a view 1500 wide instead of 1000, the
    // centre 150 goes to 225 and x becomes 175. It starts from `places` each time, so repeated
    // resizes don't add up.
    const { width, height, initWidth, initHeight } = this._viewComp;
    for (const [i, node] of Object.values(this.nodes).entries()) {
      const { x, y } = this.places[i]!;
      const [halfWidth, halfHeight] = [node.m_icon.width / 2, node.m_icon.height / 2];
      node.setXY(
        ((x + halfWidth) * width) / initWidth - halfWidth,
        ((y + halfHeight) * height) / initHeight - halfHeight,
      );
    }
  }

  private updatePaiQian(): void {
    const { wendu, curr_num, total_num } = PaiQianData.Ins.info;
    const { m_n6, m_n8, m_n9 } = this._viewComp;
    m_n6.text = `${wendu}℃`;
    m_n8.text = String(curr_num);
    m_n9.text = String(total_num);
    // Stopped before the check below, so that the timer goes on only if some mission still runs in
    // the new data.
    this.eL.cancel(this.updateTime);
    this.updatePoint();
    if (this.points.some((point) => point.getState === PaiQianState.doing)) this.eL.every(1000, this.updateTime);
  }

  /**
   * Begins by clearing the marks and hiding the nodes, so a stronghold that has gone from the data
   * leaves nothing behind. The points then show their own nodes again.
   */
  private updatePoint(): void {
    this.clearMarks();
    for (const node of Object.values(this.nodes)) node.visible = false;
    for (const point of this.points) {
      const node = this.nodes[point.ui];
      if (node) this.showPointInfo(point, node);
    }
    // Rewards of a point without a node on the map don't light the button.
    const isDue = this.points.some((point) => point.getState === PaiQianState.gift && this.nodes[point.ui]);
    this._viewComp.m_n10.grayed = !isDue;
    ItemCells.addredPoint(this._viewComp.m_n10, isDue);
    // A hidden list is skipped here, because `setListView` fills it whenever it opens.
    if (this._viewComp.m_n15.visible) this.updateTaskList();
  }

  /**
   * Sets each part of the node for the current state, with an empty text or picture where the
   * state has none, since the node may still carry what an earlier state left. A finished mission
   * has no status picture, only the text from `CLAIMS`.
   */
  private showPointInfo(point: PaiQianPoint, node: Node): void {
    const state = point.getState;
    const status = STATUS[state];
    node.visible = true;
    node.m_icon.url = this.getUIPng(point.icon);
    node.m_status.url = status ? this.getUIPng(status) : '';
    node.m_name.text = state === PaiQianState.idle ? point.name : '';
    node.m_time.text = state === PaiQianState.doing ? timeLeft(point) : '';
    node.m_txt.text = CLAIMS[state]?.() ?? '';
    ItemCells.addredPoint(node, state === PaiQianState.gift);
    if (state === PaiQianState.doing && point.eff2_id) {
      // The last argument is the name under which `clearMarks` removes the effect; the two must be
      // built alike.
      this.eL.loopEffect(node, point.eff2_id, 14, 14, `${point.id}_doing_eff`);
    }
  }

  /** One second of all missions. */
  private updateTime(): void {
    // `filter` and not `some`: `countDown` has to run on every point, and `some` would stop at the
    // first that ended, costing the others a second.
    const ended = this.points.filter((point) => point.countDown());
    if (ended.length) {
      // The timer isn't restarted here. `updatePaiQian` does that when the new data arrives, if
      // other missions still run.
      this.eL.cancel(this.updateTime);
      this.updatePoint();
      PaiQianData.Ins.reqInfo();
      return;
    }
    for (const point of this.points) {
      const node = this.nodes[point.ui];
      if (node && point.getState === PaiQianState.doing) node.m_time.text = timeLeft(point);
    }
    // Rows are matched by their index in the list's own items, which were sorted, and not in
    // `points`. A point without a row at the moment is passed over.
    for (const [i, point] of this.missions.items.entries()) {
      const row = this.missions.rowAt(i);
      if (row && point.getState === PaiQianState.doing) row.m_time.text = StringUtil.timeStamp3(point.getCurrTime);
    }
  }

  private updateTaskList(): void {
    // The higher state comes first and, within one state, the higher level: of two idle missions,
    // level 5 stands above level 3.
    this.missions.show(this.points.sort((a, b) => b.getState - a.getState || b.level - a.level));
  }

  private drawMission(point: PaiQianPoint, row: ShownBy<typeof ROW>): void {
    const state = point.getState;
    row.m_name.text = point.name;
    row.m_badge.url = this.getUIPng(point.icon2);
    row.m_time.text = state === PaiQianState.doing ? StringUtil.timeStamp3(point.getCurrTime) : '';
    row.m_btn_go.visible = state === PaiQianState.idle;
    row.m_btn_view.visible = state === PaiQianState.doing;
    row.m_btn_get.visible = state === PaiQianState.gift;
    row.m_btn_get.leadsOn = true;
    fillRewards(row.m_gifts, [...point.rewards_jc, ...point.rewards_ew]);
  }

  private clickNode(name: string): void {
    // Several points with the same `ui` would share a node, and the tap would go to the first of
    // them.
    const point = this.points.find(({ ui }) => ui === name);
    if (point) this.clickPoint(point);
  }

  /** The server hears of a stronghold by number from the list, and by text from the map. */
  private clickMission(point: PaiQianPoint): void {
    this.clickPoint(point, Number(point.id));
  }

  /**
   * `getState` is read once, as the point is taken apart, so all branches judge the same state.
   * `id` falls back to the point's own text id when the caller gives none: a tap on the map passes
   * '7', one in the list 7. A waiting reward is claimed directly, without a window.
   */
  private clickPoint({ id: text, getState }: PaiQianPoint, id: string | number = text): void {
    if (getState === PaiQianState.idle) PaiQianPanelMgr.I.openTaskWin({ id });
    else if (getState === PaiQianState.doing) PaiQianPanelMgr.I.openZhWin({ id });
    else if (getState === PaiQianState.gift) PaiQianTest.getGift(id);
    else use('SystemAlert').showTip(gettext('任务已完成'));
  }

  private claimAll(): void {
    if (PaiQianData.Ins.info.get_num) PaiQianData.Ins.reqGift(ALL);
    else use('SystemAlert').showTip(gettext('当前暂无奖励可领取'));
  }

  /**
   * A call during a slide is dropped, so the two transitions can't run against each other. To
   * open, the list is made visible and filled before it moves. To close, it stays visible until
   * `settle` hides it at the end of the slide.
   */
  private setListView(shown: boolean, animated: boolean): void {
    if (this.isSliding) return;
    const { m_n15, m_t0, m_t1 } = this._viewComp;
    const settle = () => {
      this.isSliding = false;
      this.showListButtons(shown);
    };
    if (shown) {
      m_n15.visible = true;
      this.updateTaskList();
    }
    if (!animated) {
      this.showListButtons(shown);
      return;
    }
    this.isSliding = true;
    (shown ? m_t0 : m_t1).play({ onEnd: settle });
  }

  private showListButtons(shown: boolean): void {
    const { m_n15, m_n19, m_n20 } = this._viewComp;
    m_n15.visible = m_n20.visible = shown;
    m_n19.visible = !shown;
  }

  /**
   * Undoes the marks of `updatePoint` and `showPointInfo`. It runs before each redraw and when the
   * events stop.
   */
  private clearMarks(): void {
    for (const { id } of this.points) this.eL.removeEffect(`${id}_doing_eff`);
    for (const target of [this._viewComp.m_n10, ...Object.values(this.nodes)]) ItemCells.addredPoint(target, false);
  }
}

const timeLeft = (point: PaiQianPoint): string => `[color=#41ff45]${StringUtil.timeStamp3(point.getCurrTime)}[/color]`;

/**
 * The texts are functions, so `gettext` is asked when a node is drawn and not while the module
 * loads.
 */
const CLAIMS: Readonly<Partial<Record<PaiQianState, () => string>>> = {
  [PaiQianState.gift]: () => gettext('可领取'),
  [PaiQianState.end]: () => gettext('已领取'),
};
