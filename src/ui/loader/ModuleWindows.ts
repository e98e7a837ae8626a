import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { OtherUtil } from '@/core/OtherUtil';
import { lookup } from '@/core/registry';
import { needUIPackage } from '@/core/uiPackages';
import { Tween } from '@/engine/Tween';
import type { ModuleRow } from '../ModuleRow';
import { cover, isWhole } from '../windows/cover';
import { GameWin } from '../windows/GameWin';
import type { ModuleWindow } from '../windows/ModuleWindow';
import { DelayedRelease } from './DelayedRelease';
import { packagesOf } from './ModuleTable';

const ON = '= > [LoadModuleManager] ';
/** Asks the window that is open to show other parameters instead of closing it. */
const REFRESH = 100;
/** Modules whose window always takes new parameters. */
const REFRESHED = ['digshow', 'gongming'];

type WindowClass = new () => ModuleWindow;

/** The open module windows: one of them is current, the others lie over it. */
export class ModuleWindows {
  /** The current window: the last one that was opened to take the place of others. */
  curOpen: ModuleWindow | null = null;
  /** Parameters that wait for their window, by module key. */
  readonly moduleDic = new Map<string, unknown>();
  readonly release = new DelayedRelease();
  private readonly _showingDic = new Map<string, ModuleWindow>();
  /** A window gives way to the next one. */
  private changing = false;

  /** UI packages that open windows have bound. */
  get bound(): string[] {
    return [...this._showingDic.values()].flatMap((window) => packagesOf(window.bindui));
  }

  /** False when no window of that module is open afterwards, as when the request has closed it. */
  open(row: ModuleRow): boolean {
    const key = row.groupName;
    this.release.cancel(key);
    const Class = lookup(row.module) as WindowClass | undefined;
    if (!Class) {
      console.warn(`${ON}${row.module} isn't in the client yet`);
      return false;
    }
    App.loadingView?.hideLoading();
    if (this.curOpen instanceof Class) {
      return this.openAgain(key);
    }
    const over = Number(row.noClose) === 1;
    cover(() => isWhole(this._showingDic.get(key)));
    if (!over) this.giveWay();
    bind(row);
    if (this._showingDic.has(key)) return true;
    const window = this.create(Class, row);
    // It may have closed itself as it began.
    if (this._showingDic.get(key) !== window) return false;
    if (!over) this.curOpen = window;
    GEvent.event.notifyEvent(GEvent.CITY_VIEW, false);
    return true;
  }

  /** Closes a module window by its key; other names are ignored. */
  close(key: string): void {
    const at = GConst.hasOpenWin.indexOf(key);
    if (at >= 0) {
      GConst.hasOpenWin.splice(at, 1);
      OtherUtil.calcSuo();
    }
    const window = this._showingDic.get(key);
    if (!window) return;
    Tween.removeTweens(window);
    this._showingDic.delete(key);
    const wasCurrent = this.curOpen === window;
    if (wasCurrent) this.curOpen = null;
    window.hide();
    window.stopEvent();
    this.destroy(window);
    GEvent.event.notifyEvent(GEvent.CITY_VIEW, true);
    // The scan above presents no unlock while this window covers the city. Now it can, unless another window follows.
    if (wasCurrent && !this.changing) OtherUtil.calcSuo();
  }

  destroy(window: ModuleWindow): void {
    const { windowName, bindui = '' } = window;
    if (this.curOpen === window) this.curOpen = null;
    window.destroy();
    window.dispose?.();
    this.release.add(windowName, bindui);
    this.release.sweep(this.bound);
  }

  /** Closes all; returns the last of them that asks to come back. */
  closeAll(): { name: string; param: unknown } | null {
    let saved: { name: string; param: unknown } | null = null;
    for (const [name, window] of [...this._showingDic]) {
      if (window.needSave) saved = { name, param: window.params };
      this.close(name);
    }
    return saved;
  }

  /** The module was asked for while a window of its class is current. */
  private openAgain(key: string): boolean {
    const params = this.moduleDic.get(key);
    if (REFRESHED.includes(key)) {
      this.curOpen!.initModule(params);
      return true;
    }
    this.moduleDic.delete(key);
    if (Number((params as { type?: unknown } | undefined)?.type) === REFRESH) {
      this._showingDic.get(key)?.initModule(params);
      return true;
    }
    this.close(this.curOpen!.windowName);
    return false;
  }

  /** Closes the current window, hidden or not. */
  private giveWay(): void {
    const window = this.curOpen;
    if (!window) return;
    const key = window.windowName;
    this.changing = true;
    try {
      window.closeWindow?.();
      if (this._showingDic.get(key) === window) this.close(key);
    } finally {
      this.changing = false;
    }
  }

  private create(Class: WindowClass, row: ModuleRow): ModuleWindow {
    const key = row.groupName;
    const params = this.moduleDic.get(key);
    const window = new Class();
    window.bindui = row.bindui ?? '';
    window.sortingOrder = key === 'offline' ? App.FUI_LAYER_WELCOME : App.FUI_LAYER_SORT_5;
    if (params === undefined || params === null) {
      OtherUtil.setGuide(1, key);
    } else {
      window.initModule(params);
      OtherUtil.setGuide(1, `${key};${params}`);
      this.moduleDic.delete(key);
    }
    window.show();
    if (window instanceof GameWin) window.showAnimation();
    GConst.hasOpenWin.push(key);
    this._showingDic.set(key, window);
    window.windowName = key;
    window.initEvent();
    return window;
  }
}

/** Makes the UI packages of a module ready. */
export function bind(row: Pick<ModuleRow, 'bindui'> | undefined): void {
  for (const name of packagesOf(row?.bindui)) {
    if (!needUIPackage(name)) console.warn(`${ON}${name} isn't loaded`);
  }
}
