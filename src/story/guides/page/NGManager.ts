import { LocalConfig } from '@/config/archive/LocalConfig';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { whenDone } from '@/core/services/requests';
import { needUIPackage } from '@/core/uiPackages';
import { clock } from '@/engine/clock';
import { res } from '@/engine/res';
import { UIComponent, UIList, type UIObject, UIWindow } from '@/engine/ui';
import { MainLayer } from '@/ui/loader/MainLayer';
import { ASK, LINE_UP_MODULE, Line, stepRow } from '../guideLines';
import type { HighlightRow } from './highlightRules';
import { NewGuildComManager } from './NewGuildComManager';
import { NGRegionShow } from './NGRegionShow';

const RETRY = 200;
const MOST_RETRIES = 3;
/** How often a step shows again that the server keeps refusing: it must not hold the player for good. */
const MOST_REFUSALS = 2;
/** How often a step looks for an item of a list that may still wait for its answer. */
const MOST_LOOKS = 25;
const HUB = 'main';
const PICTURE_GUIDE = { key: 'GuideWin', id: 25 } as const;
/** Steps whose taps wait for the picture guide. */
const HELD_STEPS = [3, 4];
const SKIPPED_CITY_STEP = 11;
const NO_ITEM = -1;

function currentWindow(key: string): UIWindow | null {
  const loader = moduleLoader();
  if (key === HUB) return MainLayer.getInstance().getMainUI();
  if (key === PICTURE_GUIDE.key) return loader.isGuideing() ? loader.held.get(key) : null;
  // The module on show may be a stand-in for its window, as the line-up's is.
  const window = loader.getIsCurrWin(key) ? loader.getCurrWin()?.contentPane?.parent : null;
  return window instanceof UIWindow ? window : null;
}

/** The page guide: shows the steps that the server names, and asks for the next ones. */
export class NGManager {
  static readonly I = new NGManager();
  /** The last step received. */
  newer1001 = 0;
  newerType: number = Line.city;
  /** 1 while taps wait for the picture guide, which clears it. */
  _test = 0;
  private attempts = 0;
  private looks = 0;
  protected readonly retryDelay: number = RETRY;
  protected retry: number | undefined;
  private overlay: NGRegionShow | null = null;
  /** The last step that was reported, and how often the server has refused it. */
  private reported = '';
  private refusals = 0;
  /** The step's highlight has lost its window, and waits for a chance to show again. */
  private isInterrupted = false;
  /** A step opens its closed window again only once, in case the player has closed it to get away. */
  private hasReopened = false;

  static getInstance(): NGManager {
    return NGManager.I;
  }

  initEvent(): void {
    GameService.guild.registCommand(Cmd[1001], this.get1001, this);
    GEvent.event.regist(GEvent.CITY_VIEW, this.resumeSoon, this);
    GameEventDispatcher.regist(GameEvent.SOCKET_CONNECT, this.askAgain, this);
  }

  get1001(id: number, type: number): void {
    clock.clear(this.retry);
    this.isInterrupted = false;
    this.newer1001 = this.remap(id, type);
    this.newerType = type;
    this.attempts++;
    const step = stepRow(this.newer1001, type);
    if (!step) return;
    if (Number(step.gaoliang) > 0) {
      const row = LocalConfig.gaoliang[step.gaoliang];
      if (!row || !this.highlight(row)) return;
    }
    const dialogue = Number(step.duihuatxt) > 0 && LocalConfig.duihuatxt[step.duihuatxt];
    if (dialogue) NewGuildComManager.getInstance().showGuildTalk(dialogue);
  }

  next1001(id = this.newer1001 || 1): void {
    GameService.guild.req1001(id, Line.city);
  }

  next10012(): void {
    GameService.guild.req1001(this.newer1001 || 1, Line.lineUp);
  }

  next10013(): void {
    GameService.guild.req1001(this.newer1001 || 1, Line.pets);
  }

  /** Asks for the next step of the current line. */
  advance(): void {
    if (this.newerType === Line.city) this.next1001();
    else if (this.newerType === Line.lineUp) this.next10012();
    else if (this.newerType === Line.pets) this.next10013();
    this.hasReopened = false;
    const step = `${this.newerType}/${this.newer1001}`;
    if (step !== this.reported) this.refusals = 0;
    this.reported = step;
    whenDone(() => {
      const { guild } = GameService;
      if (guild.unansweredLine !== null && this.refusals++ < MOST_REFUSALS) guild.req1001(ASK, guild.unansweredLine);
    });
  }

  /**
   * After a lost connection; the line-up asks for its lines itself. A report isn't repeated: it might have arrived, and the
   * first two steps are reported under the same id.
   */
  private askAgain(): void {
    const { guild } = GameService;
    if (guild.unansweredLine === Line.city) guild.req1001(ASK, Line.city);
  }

  /** The line-up asks for its line whenever it opens, so only the city's line waits. */
  interrupt(): void {
    this.isInterrupted = this.newerType === Line.city;
    this.resumeSoon();
  }

  showComRegion1(window: UIWindow, target: UIObject, row: HighlightRow, fingerTarget: UIObject | null): void {
    needUIPackage('xinshou');
    this.overlay ??= new NGRegionShow(this);
    this.overlay.setData2(window, target, row, fingerTarget);
  }

  /** The component of a path of child names; null when one is missing. `useList` steps into the row's list item. */
  searchWin(row: HighlightRow, path: string, window: UIWindow, useList: boolean): UIObject | null {
    const index = useList ? Number(row.list) : NO_ITEM;
    let found: UIObject | null = window.contentPane;
    for (const name of path.split('|')) {
      found = found instanceof UIComponent ? found.getChild(name.trim()) : null;
      if (index !== NO_ITEM && found instanceof UIList) found = found.itemView(index) ?? found;
    }
    return found;
  }

  private remap(id: number, line: number): number {
    if (line === Line.city) return id === SKIPPED_CITY_STEP ? id + 1 : id;
    const isFirst = this.newer1001 === 0 && (line === Line.lineUp || line === Line.pets);
    return isFirst && id === 2 ? 1 : id;
  }

  /** False while the row's window is not the current one. */
  private highlight(row: HighlightRow): boolean {
    const window = currentWindow(row.Interface);
    if (!window) {
      this.waitFor(row.Interface);
      return false;
    }
    this.attempts = 0;
    const fingerTarget = row.shou ? this.searchWin(row, row.shou, window, true) : null;
    // Wait for the item: with the finger beside it, the player could tap the step away without doing it.
    if (row.shou && Number(row.list) !== NO_ITEM && !fingerTarget && this.looks++ < MOST_LOOKS) {
      this.retry = clock.once(this.retryDelay, this.get1001, this, this.newer1001, this.newerType);
      return false;
    }
    this.looks = 0;
    const target = row.Button ? this.searchWin(row, row.Button, window, false) : window;
    if (!target) return true;
    if (HELD_STEPS.includes(this.newer1001)) this._test = 1;
    this.showComRegion1(window, target, row, fingerTarget);
    return true;
  }

  private resumeSoon(): void {
    if (!this.isInterrupted) return;
    clock.clear(this.retry);
    this.retry = clock.once(RETRY, this.resume, this);
  }

  private resume(): void {
    const loader = moduleLoader();
    const row = LocalConfig.gaoliang[stepRow(this.newer1001, this.newerType)?.gaoliang ?? 0];
    if (!row || !GameService.guild.isMainXinshou || !DungeonsRule.I.mapType_atCity()) return;
    if (!currentWindow(row.Interface)) {
      if (this.hasReopened || loader.getCurrWin() || loader.curLoading()) return;
      this.hasReopened = true;
    }
    this.get1001(this.newer1001, this.newerType);
  }

  private waitFor(key: string): void {
    const loader = moduleLoader();
    // Open no window over a fight, and no line-up without its mode.
    if (key === LINE_UP_MODULE || !DungeonsRule.I.mapType_atCity()) {
      this.interrupt();
      return;
    }
    // While the window still loads, the tries don't count. The loader forgets a module when another one is opened.
    const isLoading = res.isGroupLoading(key);
    if (key === PICTURE_GUIDE.key) loader.setGuide(PICTURE_GUIDE.id);
    else if (loader.curLoading() !== key && key !== HUB) loader.loadModuleRes(key);
    if (isLoading || this.attempts <= MOST_RETRIES) {
      this.retry = clock.once(this.retryDelay, this.get1001, this, this.newer1001, this.newerType);
    } else this.attempts = 0;
  }
}
