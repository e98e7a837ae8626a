import { EventManager } from '@/core/events/EventManager';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { provide, tryUse, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { needUIPackage } from '@/core/uiPackages';
import type { Callback } from '@/engine/events';
import { res } from '@/engine/res';
import { SystemAlert } from '../dialogs/SystemAlert';
import type { ModuleRow } from '../ModuleRow';
import type { ModuleWindow } from '../windows/ModuleWindow';
import { BattleHud, type BattleView } from './BattleHud';
import { BossPanels } from './BossPanels';
import { ConnectionLoss } from './ConnectionLoss';
import { releasable } from './DelayedRelease';
import type { WindowOf } from './HeldWindows';
import { ItemTips, type NamedTip, type TipButtons, type TippedItem } from './ItemTips';
import { ModuleRequests, type WaitingModule } from './ModuleRequests';
import { ModuleTable } from './ModuleTable';
import { bind, ModuleWindows } from './ModuleWindows';
import { PlotWindows } from './PlotWindows';
import { Shortcuts } from './shortcuts';

/**
 * Opens and closes the windows of the features by their module keys, and shows the windows that all features share: one
 * method for each row of the tables in `shortcuts`.
 */
export class LoadModuleManager extends Shortcuts {
  /** Test builds log every request. */
  static DEBUG_LOG = WebParamInfo.APP_VERTYPE >= 2;
  private static made: LoadModuleManager | null = null;
  private readonly table = new ModuleTable();
  private readonly windows = new ModuleWindows();
  private readonly requests = new ModuleRequests(this, this.table, this.windows);
  private readonly hud = new BattleHud(this.held);
  private readonly bosses = new BossPanels(this, this.held);
  private readonly plots = new PlotWindows(this, this.held);
  private readonly tips = new ItemTips(this.held);

  static getInstance(): LoadModuleManager {
    return (LoadModuleManager.made ??= new LoadModuleManager());
  }

  /** The line-up before a fight. */
  static toPrepareForBattle(copYtype: number, canshu: unknown = null): number | undefined {
    return LoadModuleManager.getInstance().loadModuleRes('kzzb', { copYtype, canshu });
  }

  constructor() {
    super();
    new ConnectionLoss(this);
    EventManager.addEvent(GEvent.CLOSE_WINDOW, this.closeWindowHandler, this);
  }

  // Module windows.

  /** 0 opens or loads, -1 locked, -2 a pet is missing, undefined otherwise. */
  loadModuleRes(key: string, params: unknown = null, showLoading = true, hideCity = true): number | undefined {
    if (LoadModuleManager.DEBUG_LOG) console.log('= > [LoadModuleManager] loadModuleRes ', key, params);
    return this.requests.request(key, params, showLoading, hideCity);
  }

  /** Opens a module whose resources are there. */
  loadViewComp(key: string): void {
    this.requests.route(key);
  }

  openView(key: string): void {
    const row = this.getWinConfig(key);
    if (row) this.windows.open(row);
    else console.log('= > [LoadModuleManager] openview 为空', key);
  }

  closeWindowHandler(name: string): void {
    this.windows.close(name);
  }

  destroyWindow(window: ModuleWindow): void {
    this.windows.destroy(window);
  }

  /** With `save` the last of them that can be saved comes back with `showSave`. */
  closeAllWindow(save = false): void {
    this.requests.closeAll(save);
  }

  showSave(): void {
    this.requests.showSaved();
  }

  /** Opens that module once the city shows, in place of the window that the player left there and of the mode's own. */
  openInCity(module: WaitingModule): void {
    this.requests.saveForCity(module);
  }

  /** Whether the player returns to a module of `openInCity`; true once. */
  takeChoice(): boolean {
    return this.requests.takeChoice();
  }

  /** Opens that module after the next `closeAllWindow`. */
  saveNeedOpen(module: WaitingModule): void {
    this.requests.saveOpenList.push(module);
  }

  /** Takes back a `saveNeedOpen`. */
  dropNeedOpen(name: string): void {
    const queue = this.requests.saveOpenList;
    const at = queue.findLastIndex((module) => module.name === name);
    if (at >= 0) queue.splice(at, 1);
  }

  getWinConfig(key: string): ModuleRow | undefined {
    return this.table.find(key);
  }

  /** All modules that the table knows. */
  get moduleKeys(): string[] {
    return this.table.keys;
  }

  /** Kept for callers; windows open through `loadModuleRes` and close through `CLOSE_WINDOW`. */
  openWin(): void {}

  closeWin(): void {}

  /** The current module window. */
  getCurrWin(): ModuleWindow | null {
    return this.windows.curOpen;
  }

  getIsCurrWin(key: string): boolean {
    return this.windows.curOpen?.windowName === key;
  }

  /** The module whose resources are loading; empty for none. */
  curLoading(): string {
    return this.requests.loads._curLoading;
  }

  canGiveUp(key: string): boolean {
    return this.requests.canGiveUp(key);
  }

  /** The player doesn't wait any longer for that module. */
  giveUpLoading(key: string): void {
    this.requests.giveUp(key);
  }

  /** Loads what a module needs without opening it. */
  loadGroup_onlyLoad(key: string, callback: Callback | null = null): void {
    this.requests.loads.loadOnly(key, callback);
  }

  addClassMap(row: ModuleRow, _name = 'unknowPack'): void {
    bind(row);
  }

  /** Makes a UI package ready; false, and a toast, while the group that it comes with isn't loaded. */
  addPackage_withBinder(name: string, group: string | null = null): boolean {
    if (!group || res.isGroupLoaded(group)) return needUIPackage(name);
    SystemAlert.getInstance().showTip(GetTextUtil.gettext('{0}界面的前置资源{1}还没加载完', [name, group]));
    return false;
  }

  firstPay(): void {
    this.loadModuleRes('firstCharge');
  }

  // The HUD of dungeons, and a new player's role.

  openBattleView(): void {
    this.hud.open();
  }

  hideBattleView(): void {
    this.requests.drop('dungeonsMain');
    const open = this.windows.bound;
    this.hud.close(releasable(this.getWinConfig('dungeonsMain')?.bindui).filter((name) => !open.includes(name)));
  }

  hideBattle(): void {
    this.hideMaskTop();
    this.closeBossHpBuffPanel(0, true);
    this.hideBossSkillPanel();
    this.hideFuhuo();
    this.hideZhanyi();
    this.hideZhanyiSuccessWin();
    this.hideGoBack();
    this.hideBattleView();
    tryUse('DragonRES')?.cleanArmatureDisplay();
    use('SpaceTimeMgr').ins()?.deleteSkillEff5(-3);
  }

  getBattleView(): BattleView | null {
    if (!this.hud.view) console.warn('= > [LoadModuleManager] 战斗界面不存在');
    return this.hud.view;
  }

  isBattleViewShowing(): boolean {
    return this.hud.view?.isShowing ?? false;
  }

  flashBattleView(state: unknown): void {
    if (this.hud.view?.isShowing) this.hud.view.flashBattleView(state);
  }

  loadCreatRole(): void {
    res.loadGroup('newCreatRole');
  }

  // Panels of bosses, with the boss that they show next.

  get hpRankBossInfo(): object | null {
    return this.bosses.record;
  }

  set hpRankBossInfo(record: object | null) {
    this.bosses.record = record;
  }

  /** Kinds 1 to 3, all alike. */
  loadBosshp(kind: number, _flag?: unknown): void {
    this.bosses.load(kind);
  }

  showBossHpBuffPanel(needAuto = true): void {
    this.bosses.showHealth(needAuto);
  }

  getBossHpBuffPanel(): WindowOf<'BossHpPanel'> | null {
    return this.held.get('BossHpPanel');
  }

  getBossHpBuffPanelY(): number {
    return this.bosses.healthEdge();
  }

  showStatisticsHurtPanel(needAuto = true): void {
    this.bosses.showStatistics(needAuto);
  }

  loadStatisticsHurt(): void {
    this.bosses.refreshStatistics();
  }

  showBoss(): void {
    this.bosses.showList();
  }

  showBossSkillPanel(): void {
    this.bosses.showSkill();
  }

  // Plots and the first minutes.

  showZhanyi(plotId: number | string): void {
    this.plots.show(plotId);
  }

  hideZhanyi(): void {
    this.plots.hide();
  }

  isZhanyiing(): boolean {
    return this.plots._zhanyiPloting;
  }

  /** False when no plot plays, and the caller shows the guide; true when it shows after the plot. */
  guidByLater(id: number, hideCallback: Callback | null = null, hideTarget: object | null = null): boolean | undefined {
    return this.plots.guideLater(id, hideCallback, hideTarget);
  }

  showSkipNoviceWin(): void {
    this.plots.askToSkip();
  }

  showFog_open_eye(flag: number): void {
    this.plots.openEyes(flag);
  }

  // Tips.

  /** Opens a tip that no item type leads to; `prepare` may set it up before it is filled. */
  showNamedTip<W extends NamedTip>(
    window: W,
    args: [mode: number, item: object, page: number, ...TipButtons],
    prepare?: (tip: WindowOf<W>) => unknown,
  ): void {
    this.tips.showNamed(window, args, prepare);
  }

  /** Opens the tip that fits the item's type. */
  showItemTips(mode: number, item: object, page: number, ...buttons: TipButtons): void {
    this.tips.show(mode, item as TippedItem, page, buttons);
  }

  /** The same; equipment beside the piece that is worn. */
  showItemTips_withWear(mode: number, item: object, page: number, ...buttons: TipButtons): void {
    this.tips.showWithWorn(mode, item as TippedItem, page, buttons);
  }

  showCompareItemTips(
    mode: number,
    item: object,
    page: number,
    first = '',
    second = '',
    onFirst: Callback | null = null,
    onSecond: Callback | null = null,
    args: unknown = null,
    owner: object | null = null,
    wornSlot = 0,
  ): void {
    this.tips.showCompared(mode, item as TippedItem, page, [first, second, onFirst, onSecond, args, owner], wornSlot);
  }

  /** For windows that may close under the tip of an item that they show. */
  hideItemTips(): void {
    this.tips.hide();
  }

  hideNewAttribute(): void {
    if (!this.held.isShowing('NewShuxingTip')) return;
    this.held.hide('NewShuxingTip');
    GameService.copy.req1423(0, '关闭属性窗口');
  }
}

// Declared by name: the type of its base class is made from the registry, so `Provided` would be circular.
provide({ LoadModuleManager });
declare module '@/core/registry' {
  interface Registry {
    LoadModuleManager: typeof LoadModuleManager;
  }
}
