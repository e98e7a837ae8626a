import {
  type Call,
  type HeldRow,
  type HeldWindow,
  HeldWindows,
  type Operation,
  type Takes,
  type WindowOf,
} from '../HeldWindows';

/** An operation on held windows, of the module loader or of a mode's registry. */
export type Shortcut<A extends unknown[] = [], R = void> = (held: HeldWindows, ...args: A) => R;

/** Shows a window. */
export const opens =
  <W extends string, C extends Call<W> = never, A extends unknown[] = Takes<W, C>>(
    row: HeldRow<W, C, A>,
  ): Shortcut<NoInfer<A>> =>
  (held, ...args) =>
    held.show<W, C, A>(row, ...args);

/** Stops and hides windows, which stay for later. */
export const hides =
  (...slots: string[]): Shortcut =>
  (held) => {
    for (const slot of slots) held.hide(slot);
  };

/** Whether a window is on the screen. */
export const shows =
  (slot: string): Shortcut<[], boolean> =>
  (held) =>
    held.isShowing(slot);

/** The window of a slot; null while there is none. */
export const gets =
  <W extends string>(slot: W): Shortcut<[], (WindowOf<W> & HeldWindow) | null> =>
  (held) =>
    held.get(slot);

/** Stops, hides and frees windows. */
export const destroys =
  (...slots: string[]): Shortcut =>
  (held) => {
    for (const slot of slots) held.destroy(slot);
  };

/** The same for all windows but those that outlive the others: what a mode's main window does when it is destroyed. */
export const destroysAll = (): Shortcut => (held) => held.destroyAll();

/** Calls one of the window's own operations, once it exists. */
export const tells =
  <W extends string>(slot: W, operation: Operation<W>): Shortcut =>
  (held) =>
    held.get<string>(slot)?.[operation]();

type Operations<T> = {
  [K in keyof T]: T[K] extends Shortcut<infer A, infer R> ? (...args: A) => R : never;
};

/** A class with one method for each shortcut of the table. */
export function holding<T extends Readonly<Record<string, Shortcut<never, unknown>>>>(
  table: T,
): new () => { readonly held: HeldWindows } & Operations<T> {
  const base = class {
    readonly held = new HeldWindows();
  };
  for (const [name, shortcut] of Object.entries(table)) {
    const value = function (this: { held: HeldWindows }, ...args: unknown[]) {
      return (shortcut as Shortcut<unknown[], unknown>)(this.held, ...args);
    };
    Object.defineProperty(base.prototype, name, { value, writable: true, configurable: true });
  }
  return base as never;
}
