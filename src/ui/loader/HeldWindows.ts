import { App } from '@/core/App';
import { DefConst } from '@/core/const/DefConst';
import { LayerManager } from '@/core/launch/LayerManager';
import { lookup, type Registry, tryUse } from '@/core/registry';
import { clock } from '@/engine/clock';
import type { Callback } from '@/engine/events';
import { UIRoot, type UIWindow } from '@/engine/ui';
import { cover, hideUntil, isWhole } from '../windows/cover';
import { MainLayer } from './MainLayer';

const ON = '= > [LoadModuleManager] ';
/** Calls of a showing that take no arguments. */
const BARE = ['initEvent', 'stopEvent', 'show'] as const;

const MAP = 'GameSceneManager';

/** What a showing does without steps of its own. */
const OPENING = ['initEvent', 'show'] as const;

/** A window that the module loader, or the registry of a mode, makes on first use and holds. */
export type HeldWindow = UIWindow & { initEvent?(): void; stopEvent?(): void; resetWin?(): void };

/** Shows the window that is held, or makes it: the one to hold from now on. Its events have started. */
export function showAccess<W extends HeldWindow>(held: W | null, WindowClass: new () => W): W {
  const window = held && !held.disposed ? held : new WindowClass();
  window.sortingOrder = App.FUI_LAYER_TIPS;
  for (const call of OPENING) window[call]?.();
  return window;
}

/** Stops, hides and frees a window; nothing is held from now on. */
export function closeAccess(held: HeldWindow | null): null {
  if (held && !held.disposed) {
    held.stopEvent?.();
    held.hide();
    held.destroy();
    held.dispose();
  }
  return null;
}

/** The window of a registered class. A class that is still to come has any operation. */
export type WindowOf<W> = W extends keyof Registry
  ? Registry[W] extends abstract new (
      ...args: never[]
    ) => infer Instance
    ? Instance
    : never
  : HeldWindow & Record<string, Callback>;

export type Operation<W> = keyof WindowOf<W> & string;

/** A step of a showing. A function needs types on its parameters, or the other steps cannot be inferred. */
export type Call<W> = Operation<W> | ((window: WindowOf<W>, ...given: unknown[]) => unknown);

/** The parameters of the operations among `C` that get arguments. */
export type Takes<W, C, Filling = Exclude<Extract<C, string>, (typeof BARE)[number]>> = [Filling] extends [never]
  ? []
  : WindowOf<W>[Filling & keyof WindowOf<W>] extends (...args: infer Args) => unknown
    ? Args
    : never;

/**
 * How a shortcut shows such a window. The compiler checks `calls` against the class, and the
 * shortcut takes the parameters of the operation that it calls, or those of `args`.
 */
export interface HeldRow<W extends string, C extends Call<W>, A extends unknown[]> {
  /** Its class. One that isn't in the client yet is logged. */
  window: W;
  /** The name that it is held under, where one class has several windows. */
  slot?: string;
  /** Sorting order, set at each showing. */
  order: number | NoInfer<(...given: A) => number>;
  /**
   * What each showing does, in its order: operations of the window, of which all but `initEvent`, `stopEvent` and `show`
   * get the arguments, or functions of its own. Without them it starts the window's events and shows it.
   */
  calls?: readonly C[];
  /** What the operations get in place of the shortcut's own arguments. */
  args?: (...given: A) => NoInfer<Readonly<Takes<W, C>>>;
  /** What its constructor gets. */
  with?: NoInfer<(...given: A) => readonly unknown[]>;
  /** Called once, with the new window. */
  made?: NoInfer<(window: WindowOf<W>) => void>;
  /**
   * Where the callback stands among the arguments of a question that may be remembered; its arguments and receiver come
   * two places later. The first argument is the kind of the question: one that isn't asked any more is answered at once.
   */
  remembers?: number;
  /** Zooms in at every showing, not only at the first. */
  zoomsAgain?: boolean;
  /** Does nothing while the window is showing. */
  once?: boolean;
  /** Plays the sound of pop-ups. */
  sound?: boolean;
  /** Stays when all others are closed. */
  outlives?: boolean;
  /** Closes with the window in which a tap has opened it: a question, a picker or a tip means nothing without that one. */
  endsWithOpener?: boolean;
  /** The end of a run: it frees the map as it opens, and leads to the next screen. */
  endsMap?: boolean;
}

type AnyRow = HeldRow<string, Call<string>, unknown[]>;

/** Windows that are held, by slot. */
export class HeldWindows {
  private readonly windows = new Map<string, HeldWindow>();
  /** Slots that `destroyAll` leaves alone. */
  private readonly lasting = new Set<string>();
  /** What stops a window from closing with the one that has opened it, by slot. */
  private readonly openers = new Map<string, () => void>();
  /** Slots whose windows have ended a run. */
  private readonly ends = new Set<string>();

  /** The window of a slot, typed where the slot is its class name; null before its first showing and once destroyed. */
  get<W extends string>(slot: W): (WindowOf<W> & HeldWindow) | null {
    const window = this.windows.get(slot);
    // Some dispose of themselves.
    return window && !window.disposed ? (window as WindowOf<W> & HeldWindow) : null;
  }

  isShowing(slot: string): boolean {
    return this.get(slot)?.isShowing ?? false;
  }

  show<W extends string, C extends Call<W> = never, A extends unknown[] = Takes<W, C>>(
    typedRow: HeldRow<W, C, A>,
    ...given: NoInfer<A>
  ): void {
    const row = typedRow as unknown as AnyRow;
    if (row.remembers !== undefined && isAnswered(row.remembers, given)) return;
    const slot = row.slot ?? row.window;
    const known = this.get(slot);
    if (known?.isShowing && row.once) return;
    const wasShowing = known?.isShowing;
    // Nothing covers a map while the window loads: time goes on there.
    const isOverMap = isMapShowing() && !row.endsMap;
    const isThere = () => isWhole(this.get(slot));
    if (!isOverMap) cover(isThere);
    const window = known ?? this.make(row, slot, given);
    if (!window) return;
    this.openers.get(slot)?.();
    if (row.endsWithOpener) this.endWithOpener(slot, window);
    window.sortingOrder = typeof row.order === 'function' ? row.order(...given) : row.order;
    if (row.zoomsAgain) known?.resetWin?.();
    const args = (row.args?.(...given) ?? given) as unknown[];
    const operations = window as unknown as Record<string, Callback>;
    for (const call of row.calls ?? OPENING) {
      if (typeof call === 'function') call(window as WindowOf<string>, ...given);
      else operations[call]!(...(BARE.includes(call as never) ? [] : args));
    }
    if (isOverMap && !wasShowing) hideUntil(window, isThere);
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
    if (this.ends.delete(slot) && window.isShowing && !isMapShowing()) {
      cover(() => isMapShowing() || MainLayer.getInstance().isMainUIShowing());
    }
    closeAccess(window);
  }

  destroyAll(): void {
    for (const slot of [...this.windows.keys()]) if (!this.lasting.has(slot)) this.destroy(slot);
  }

  private endWithOpener(slot: string, window: HeldWindow): void {
    const opener = UIRoot.inst.tappedWindow;
    // An opener that has closed already doesn't count: it may show something else when it closes again.
    if (!opener?.isShowing || opener === window) return;
    const openedAt = clock.watched;
    const end = () => {
      forget();
      // An opener that closes with the same tap has made way for this window, which stays.
      if (clock.watched !== openedAt && !opener.isShowing) this.hide(slot);
    };
    const forget = () => {
      opener.off('removed', end);
      this.openers.delete(slot);
    };
    opener.on('removed', end);
    this.openers.set(slot, forget);
  }

  private make(row: AnyRow, slot: string, given: unknown[]): HeldWindow | null {
    const WindowClass = lookup(row.window) as (new (...args: readonly unknown[]) => HeldWindow) | undefined;
    if (!WindowClass) {
      console.warn(`${ON}${row.window} isn't in the client yet`);
      return null;
    }
    const window = new WindowClass(...(row.with?.(...given) ?? []));
    this.windows.set(slot, window);
    if (row.outlives) this.lasting.add(slot);
    if (row.endsMap) this.ends.add(slot);
    row.made?.(window as WindowOf<string>);
    return window;
  }
}

const isMapShowing = (): boolean => !!LayerManager.gameLayer?.children.some(({ label }) => label === MAP);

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
