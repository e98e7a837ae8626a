import { DefConst } from '@/core/const/DefConst';
import { lookup, tryUse } from '@/core/registry';
import type { Callback } from '@/engine/events';
import type { UIWindow } from '@/engine/ui';

const ON = '= > [LoadModuleManager] ';
/** Calls of a showing that take no arguments. */
const BARE = ['initEvent', 'stopEvent', 'show'];

/** A window that the module loader makes on first use and holds. */
export type HeldWindow = UIWindow & { initEvent?(): void; stopEvent?(): void; resetWin?(): void };

/** How a shortcut of the module loader shows such a window. */
export interface HeldRow<A extends unknown[] = unknown[]> {
  /** Its class. One that isn't in the client yet is told in the log. */
  window: string;
  /** The name that it is held under, where one class has several windows. */
  slot?: string;
  /** Sorting order. */
  order: number;
  /**
   * What each showing does, in its order: operations of the window, of which all but `initEvent`, `stopEvent` and `show`
   * get the arguments, or functions of its own.
   */
  calls: readonly (string | ((window: HeldWindow, ...given: A) => void))[];
  /** What the operations get in place of the shortcut's own arguments. */
  args?(...given: A): readonly unknown[];
  /** What its constructor gets. */
  with?(...given: A): readonly unknown[];
  /** Called once, with the new window. */
  made?(window: HeldWindow): void;
  /**
   * Where the callback stands among the arguments of a question that may be remembered; its arguments and receiver come
   * two places later. The first argument is the kind of the question: one that isn't asked any more is answered at once.
   */
  remembers?: number;
  /** Zooms in only when it is shown for the first time. */
  still?: boolean;
  /** Does nothing while the window exists. */
  once?: boolean;
  /** Plays the sound of pop-ups. */
  sound?: boolean;
}

/** The windows that the module loader holds, by slot. */
export class HeldWindows {
  private readonly windows = new Map<string, HeldWindow>();

  /** The window of a slot; nothing before its first showing and once it is destroyed. */
  get<T = HeldWindow>(slot: string): T | null {
    const window = this.windows.get(slot);
    // Some dispose of themselves.
    return window && !window.disposed ? (window as T) : null;
  }

  isShowing(slot: string): boolean {
    return this.get(slot)?.isShowing ?? false;
  }

  show<A extends unknown[]>(row: HeldRow<A>, ...given: A): void {
    if (row.remembers !== undefined && isAnswered(row.remembers, given)) return;
    const slot = row.slot ?? row.window;
    const known = this.get(slot);
    if (known && row.once) return;
    const window = known ?? this.make(row, slot, given);
    if (!window) return;
    window.sortingOrder = row.order;
    if (!row.still) known?.resetWin?.();
    const args = (row.args?.(...given) ?? given) as unknown[];
    const operations = window as unknown as Record<string, Callback>;
    for (const call of row.calls) {
      if (typeof call === 'function') call(window, ...given);
      else operations[call]!(...(BARE.includes(call) ? [] : args));
    }
    if (row.sound) playPopup();
  }

  /** Leaves a window to itself: the next showing makes a new one. */
  forget(slot: string): void {
    this.windows.delete(slot);
  }

  /** Stops and hides a window, which stays for later. */
  hide(slot: string): void {
    const window = this.get(slot);
    if (!window) return;
    window.stopEvent?.();
    window.hide();
  }

  /** The same, and it is gone: the next showing makes a new one. */
  destroy(slot: string): void {
    const window = this.get(slot);
    if (!window) return;
    this.windows.delete(slot);
    window.stopEvent?.();
    window.hide();
    window.destroy();
    window.dispose();
  }

  private make<A extends unknown[]>(row: HeldRow<A>, slot: string, given: A): HeldWindow | null {
    const WindowClass = lookup(row.window) as (new (...args: readonly unknown[]) => HeldWindow) | undefined;
    if (!WindowClass) {
      console.warn(`${ON}${row.window} isn't in the client yet`);
      return null;
    }
    const window = new WindowClass(...(row.with?.(...given) ?? []));
    this.windows.set(slot, window);
    row.made?.(window);
    return window;
  }
}

/** Answers a question that isn't asked any more: runs its callback. */
function isAnswered(at: number, given: readonly unknown[]): boolean {
  if (!DefConst.ALERT_LIST[Number(given[0])]) return false;
  const [callback, , args, owner] = given.slice(at) as [Callback?, unknown?, unknown[]?, object?];
  callback?.apply(owner ?? null, args ?? []);
  return true;
}

export function playPopup(): void {
  const sounds = tryUse('GameSoundManager');
  sounds?.I.playByNoBusy(sounds.POPUP_WIN_EFFECT);
}
