import type { Callback } from '@/engine/events';
import type { ModuleRow } from '../ModuleRow';
import type { ModuleWindow } from '../windows/ModuleWindow';
import { Shortcuts } from './shortcuts';
import '@/core/registry';

/** Opens and closes the windows of the features by their module keys, and holds the shared windows (`shortcuts`). */
export declare class LoadModuleManager extends Shortcuts {
  static getInstance(): LoadModuleManager;
  /** The line-up before a fight. */
  static toPrepareForBattle(copyType: number, params?: unknown): number | undefined;
  /** 0 opens or loads, -1 locked, -2 a pet is missing, nothing otherwise. */
  loadModuleRes(key: string, params?: unknown, showLoading?: boolean, hideCity?: boolean): number | undefined;
  closeWindowHandler(name: string): void;
  /** Closes all module windows; with `save` the last of them that can be saved comes back with `showSave`. */
  closeAllWindow(save?: boolean): void;
  showSave(): void;
  /** Opens that module after the next `closeAllWindow`. */
  saveNeedOpen(module: { name: string; param?: unknown }): void;
  getWinConfig(key: string): ModuleRow | undefined;
  /** Loads what a module needs without opening it. */
  loadGroup_onlyLoad(key: string, callback?: Callback | null): void;
  /** Makes a UI package ready; false, and the player is told, while the group that it comes with isn't loaded. */
  addPackage_withBinder(name: string, group?: string | null): boolean;
  /** The current module window. */
  getCurrWin(): ModuleWindow | null;
  getIsCurrWin(key: string): boolean;
  /** The module whose resources are loading; empty for none. */
  curLoading(): string;

  openBattleView(): void;
  hideBattleView(): void;
  hideBattle(): void;
  getBattleView(): object | null;
  flashBattleView(state: unknown): void;
  loadCreatRole(): void;
  hideCreatRole(): void;

  /** The boss that the boss panels show next. */
  hpRankBossInfo: object | null;
  loadBosshp(kind: number, _flag?: unknown): void;
  showBossHpBuffPanel(needAuto?: boolean): void;
  getBossHpBuffPanel(): object | null;
  getBossHpBuffPanelY(): number;
  closeBossHpBuffPanel(bossId: number, force?: boolean): void;
  destroyBossHpBuffPanel(): void;
  loadStatisticsHurt(): void;
  showStatisticsHurtPanel(needAuto?: boolean): void;
  closeStatisticsHurtPanel(): void;
  showBoss(): void;
  showBossSkillPanel(): void;

  /** Opens the tip that fits the item's type. */
  showItemTips(mode: number, item: object, page?: number, ...rest: unknown[]): void;
  /** The same; equipment beside the piece that is worn. */
  showItemTips_withWear(mode: number, item: object, page?: number, ...rest: unknown[]): void;
  showCompareItemTips(mode: number, item: object, page: number, ...rest: unknown[]): void;
  hideNewAttribute(): void;

  showZhanyi(plotId: number | string): void;
  hideZhanyi(): void;
  isZhanyiing(): boolean;
  isGuideing(): boolean;
  isSettlementAct(): boolean;
  isFuhuoTipAct(): boolean;
  /** Offers to skip the newcomer campaign. */
  showSkipNoviceWin(): void;
  showFog_open_eye(flag: number): void;
  showOfflineTip(): void;
  hideOfflineTip(): void;
  firstPay(): void;
}

declare module '@/core/registry' {
  interface Registry {
    LoadModuleManager: typeof LoadModuleManager;
  }
}
