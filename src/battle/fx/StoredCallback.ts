import type { Callback } from '@/engine/events';

/** Calls a function with an argument list; any other value is its only argument. */
export function callWith(callback: Callback | null | undefined, owner: object | null, args: unknown): void {
  if (Array.isArray(args)) callback?.apply(owner, args);
  else if (args == null) callback?.call(owner);
  else callback?.call(owner, args);
}

/** A callback with its owner and arguments that runs at most once. */
export class StoredCallback {
  callback: Callback | null = null;
  owner: object | null = null;
  args: unknown = null;

  set(callback: Callback | null, owner: object | null = null, args: unknown = null): void {
    this.callback = callback;
    this.owner = owner;
    this.args = args;
  }

  /** Cleared before the call, so that the callback may store the next one. */
  run(): void {
    const { callback, owner, args } = this;
    this.set(null);
    callWith(callback, owner, args);
  }
}
