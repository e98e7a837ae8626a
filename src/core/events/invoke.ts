import type { Callback } from '@/engine/events';

/** Calls the callback on its owner; an exception is logged, so that the callbacks after it still run. */
export function invoke(callback: Callback, owner: object | null, args: readonly unknown[]): void {
  try {
    callback.apply(owner, args as unknown[]);
  } catch (error) {
    console.error(error);
  }
}
