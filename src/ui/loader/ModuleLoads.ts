import { App } from '@/core/App';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import type { Callback } from '@/engine/events';
import { type GroupEvent, ResEv, res } from '@/engine/res';
import { SystemAlert } from '../dialogs/SystemAlert';
import type { ModuleTable } from './ModuleTable';

/** What the player waits for comes before the decorations of the screen behind it. */
const AWAITED = 1;

/** A window or a callback that throws must not keep the others from hearing of their group. */
function guarded(callback: Callback): void {
  try {
    callback();
  } catch (error) {
    clock.report(error);
  }
}

/** Loads the resource groups of modules, and hands over what has arrived. */
export class ModuleLoads {
  /** The module that is being loaded for opening; empty for none. */
  _curLoading = '';
  /** Failed loads since a module was last ready. */
  _loadErr = 0;
  /** Groups that are loaded ahead: their modules don't open when they arrive. */
  private readonly ignoreOnce = new Set<string>();
  private readonly callbacks = new Map<string, Callback[]>();

  constructor(
    private readonly table: ModuleTable,
    private readonly ready: (key: string) => void,
    /** Called when a group that somebody waits for has failed; returns false when it won't be asked for again. */
    private readonly missing: (key: string) => boolean,
  ) {
    res.on(ResEv.GROUP_COMPLETE, this.onResourceLoadComplete, this);
    res.on(ResEv.GROUP_ERROR, this.onResourceLoadError, this);
  }

  /** Loads a module for opening. */
  load(key: string): void {
    this._curLoading = key;
    this.ignoreOnce.delete(key);
    res.loadGroup(key, AWAITED);
  }

  /** Loads a module's group without opening it; the callback comes once, when it is there. */
  loadOnly(key: string, callback: Callback | null): void {
    if (res.isGroupLoaded(key)) {
      callback?.();
      return;
    }
    if (callback) this.callbacks.set(key, [...(this.callbacks.get(key) ?? []), callback]);
    // A module that somebody has asked for still opens, also when another one has been asked for since.
    if (!res.isGroupLoading(key)) this.ignoreOnce.add(key);
    res.loadGroup(key);
  }

  /** That module doesn't open any more when its group arrives. */
  abandon(key: string): void {
    if (this._curLoading === key) this._curLoading = '';
    if (res.isGroupLoading(key)) this.ignoreOnce.add(key);
  }

  hasCallbacks(key: string): boolean {
    return this.callbacks.has(key);
  }

  /** Whoever waits for the group won't hear of it. */
  forget(key: string): void {
    this.callbacks.delete(key);
  }

  private onResourceLoadComplete({ groupName }: GroupEvent): void {
    const ahead = this.ignoreOnce.delete(groupName);
    if (!ahead || groupName === this._curLoading) {
      this._curLoading = '';
      this._loadErr = 0;
      guarded(() => this.ready(groupName));
    }
    for (const callback of this.takeCallbacks(groupName)) guarded(callback);
  }

  private onResourceLoadError({ groupName }: GroupEvent): void {
    const ahead = this.ignoreOnce.delete(groupName);
    if (groupName === this._curLoading) this._curLoading = '';
    if (!this.hasCallbacks(groupName) && (ahead || !this.table.find(groupName))) return;
    this._loadErr++;
    const again = App.loadingView?.willRetry(groupName);
    SystemAlert.getInstance().showTip(
      again ? GetTextUtil.gettext('资源加载失败，正在重试···') : GetTextUtil.gettext('资源加载失败，请稍后重试'),
    );
    if (!again && !this.missing(groupName)) this.forget(groupName);
  }

  private takeCallbacks(key: string): readonly Callback[] {
    const callbacks = this.callbacks.get(key) ?? [];
    this.callbacks.delete(key);
    return callbacks;
  }
}
