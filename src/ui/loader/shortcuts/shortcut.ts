import { type HeldRow, HeldWindows } from '../HeldWindows';

/** An operation of the module loader on the windows that it holds. */
export type Shortcut<A extends unknown[] = [], R = void> = (held: HeldWindows, ...args: A) => R;

/** Shows a window; the type gives the arguments of the operation. */
export const opens =
  <A extends unknown[] = []>(row: HeldRow<A>): Shortcut<A> =>
  (held, ...args) =>
    held.show(row, ...args);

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

/** Stops, hides and frees a window. */
export const destroys =
  (slot: string): Shortcut =>
  (held) =>
    held.destroy(slot);

/** Calls one of the window's own operations, once it exists. */
export const tells =
  (slot: string, operation: string): Shortcut =>
  (held) =>
    held.get<Record<string, () => void>>(slot)?.[operation]?.();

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
    Object.defineProperty(base.prototype, name, { value, writable: true });
  }
  return base as never;
}
