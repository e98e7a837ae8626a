/*
 * Hosts the pass pages under a row of tabs and keeps the tabs' red dots current. Opening the
 * window sends its requests, and the tabs are built once both the rotating pass has answered and a
 * season record exists. From then on answers only redraw the tabs. Pages are created on the first
 * visit and kept, but only the one in front has its events running. The window also plays the
 * season's background effects and frees the pass pictures when it is destroyed.
 */
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import type { TabSubCtrl } from '@/ui/windows/TabSubCtrl';
import { ZhanlingLunhuanTab } from '../rotating/ZhanlingLunhuanTab';
import { ZhanlingLunhuanTab_3Line } from '../rotating/ZhanlingLunhuanTab_3Line';
import { ZhanlingJiangliTab } from '../season/ZhanlingJiangliTab';
import { ZhanlingRenwuTab } from '../season/ZhanlingRenwuTab';
import { MAIN, passPicture, TAB } from '../views';
import { seasonLook } from './passParts';
import { ZhanlingOpenScene } from './ZhanlingOpenScene';

interface Tab {
  page: new () => TabSubCtrl;
  /** Page of the button's controller `kind`. */
  kind: 'season' | 'rotating' | 'tasks';
  title(): string;
  isDue(): boolean;
}

/**
 * Looked up at each call, so isDue() asks the current instance.
 */
const judge = () => use('JudgeRedPoint_Win').getInstance();
const REWARDS: Tab = {
  page: ZhanlingJiangliTab,
  kind: 'season',
  // A function, so the text is fetched when the tab is drawn and not when the module loads.
  title: () => gettext('战令'),
  isDue: () => judge().judgeZhanLingJiangli(),
};
const TASKS: Tab = {
  page: ZhanlingRenwuTab,
  kind: 'tasks',
  title: () => gettext('任务'),
  isDue: () => judge().judgeZhanLingRenWu(),
};
const FIRST_DELUXE_PERIOD = 7;
/**
 * Takes the title from REWARDS and replaces the rest. Period 6 still gets the page with two
 * tracks, period 7 the one with three.
 */
const rotating = (period: number): Tab => ({
  ...REWARDS,
  page: period >= FIRST_DELUXE_PERIOD ? ZhanlingLunhuanTab_3Line : ZhanlingLunhuanTab,
  kind: 'rotating',
  isDue: () => judge().judgeZhanLingCicle().redPoint === 1,
});

/** 0 for none. */
const currentPeriod = (): number => Math.max(0, Math.trunc(Number(GameService.activity.get_12860()?.qishu)) || 0);

type Placement = readonly [x: number, y: number, cycle: number, rotation?: number];
/** By effect id; `w` is half of what the window is wider than 1280. */
// biome-ignore format: one effect a line
const placements = (w: number): Record<number, readonly Placement[]> => ({
  7220: [[50 + w, 520, 1800, -90], [480 + w, 90, 1800]],
  7224: [[0, 60, 1000], [520, -10, 2600], [1020, -20, 1800]],
  7223: [[100, 400, 2000]],
  7100: [[20, 0, 1000], [1210 + w, 0, 1000]],
});

/** The season pass with its tasks, and the rotating pass. Which tabs there are follows from the server's records. */
export class ZhanlingWindow extends GameWindowE<ShownBy<typeof MAIN>> {
  private readonly tabs = new BoundList(this._viewComp.m_tabs, TAB, this, {
    draw: this.drawTab,
    tap: (_tab, _button, index) => this.showTab(index),
  });
  /**
   * Keyed by tab index, which holds because the tabs are not rebuilt once there are any.
   */
  private readonly pages = new Map<number, TabSubCtrl>();
  private current: TabSubCtrl | undefined;
  private opening: ZhanlingOpenScene | undefined;
  private hasRotatingState = false;

  constructor() {
    super(MAIN);
    this._comp = this.viewComp();
  }

  /** Whether the server's answers, which decide the tabs, have arrived. */
  get isWhole(): boolean {
    return this.hasRotatingState && !!GameService.myDetail.zhanLingInfo;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { myDetail, activity } = GameService;
    this.playBackground();
    eL.addClick(this._viewComp.m_btn_close, this.closeWindow);
    eL.addNotifyEvent(GEvent.ZHANLING_CHANGE_BG, (file: string) => (this._viewComp.m_bg.url = passPicture(file)));
    // Each of these answers can change what is due, so each redraws the red dots.
    for (const id of [2005, 2007, 11821] as const) eL.addServicCommand(id, this.refreshTabs, myDetail);
    eL.addServicCommand(Cmd.req_12860, this.get12860, activity);
    eL.addServicCommand(Cmd.req_12862, this.refreshTabs, activity);
    // The page in front has its own listeners, which must end together with the window's.
    eL.atStop(() => this.current?.stopEvent());
    myDetail.reqZLEndTime();
    myDetail.reqZLHuoyueInfo(0);
    myDetail.reqShenceInfo();
    myDetail.reqShenceRenWu();
    activity.req_12860();
  }

  override destroy(): void {
    // Events stop first, which also stops the current page. The pictures go last, after the pages
    // that display them.
    this.stopEvent();
    this.opening?.destroy();
    for (const page of this.pages.values()) page.destroy();
    super.destroy();
    cacheCDN.UI_Group_zhanling().cleanRes();
  }

  private playBackground(): void {
    // A view 1480 wide gives w = 100, so the first placement of 7220 moves from x 50 to 150.
    const known = placements((this._viewComp.width - 1280) / 2);
    let count = 0;
    // Entries are id and scale: "7224;1.5|7100;1" plays 7224 at 1.5 and 7100 at 1. An empty text
    // gives scale 0 and is skipped, and an id without placements plays nothing.
    for (const entry of String(seasonLook()?.bj_tx ?? '').split('|')) {
      const [id = 0, scale = 0] = entry.split(';').map(Number);
      if (!(scale > 0)) continue;
      for (const [x, y, cycle, rotation] of known[id] ?? []) {
        // The count runs on across entries to keep the names distinct: three placements of 7224
        // take 1 to 3, and the next effect starts at 4.
        this.eL.loopEffect(this._viewComp.m_effects, id, x, y, `LoopEff_${++count}`, cycle, scale, 0, rotation);
      }
    }
  }

  private get12860(): void {
    this.hasRotatingState = true;
    this.refreshTabs();
  }

  private refreshTabs(): void {
    // Existing tabs are only redrawn. Until then each answer tries to build them, so the season
    // record may come before or after the rotating state.
    if (this.tabs.items.length) this.tabs.show();
    else if (this.hasRotatingState) this.buildTabs();
  }

  private buildTabs(): void {
    const season = GameService.myDetail.zhanLingInfo;
    if (!season) return;
    const isRunning = season.endTime > 0;
    // Only a running season that the record marks as not yet entered gets the opening scene.
    if (Number(season.jinchang) === 0 && isRunning) (this.opening = new ZhanlingOpenScene()).open();
    const period = currentPeriod();
    // An end time of 0 drops the reward tab but keeps the tasks; an undefined one drops both. The
    // rotating pass depends on its period alone.
    this.tabs.show([
      ...(isRunning ? [REWARDS] : []),
      ...(period > 0 ? [rotating(period)] : []),
      ...(season.endTime === undefined ? [] : [TASKS]),
    ]);
    // With no tabs there is no page to show, and the next answer tries again.
    if (this.tabs.items.length) this.showTab(0);
  }

  private drawTab(tab: Tab, button: ShownBy<typeof TAB>): void {
    button.title = tab.title();
    button.m_kind.selectedPage = tab.kind;
    ItemCells.addredPoint(button, tab.isDue());
  }

  private showTab(index: number): void {
    // The old page must stop before the next one starts, or both would react to the same answers.
    this.current?.stopEvent();
    for (const shown of this.pages.values()) shown.getPanel()!.visible = false;
    const page = this.pages.get(index) ?? new this.tabs.items[index]!.page();
    this.pages.set(index, page);
    this.current = page;
    this.tabs.list.selectedIndex = index;
    page.setParent(this._viewComp.m_pages);
    page.getPanel()!.visible = true;
    // Runs on every visit, also for a page that already exists, so the season pages send their
    // requests again and show fresh data.
    page.initEvent();
    page.setData(null);
  }
}
