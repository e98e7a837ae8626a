import { invoke } from '@/core/events/invoke';
import type { Callback } from '@/engine/events';

interface Waiter {
  callback: Callback | null;
  owner: object | null;
}

/** Filled by this class alone, so that no entry can be in it twice. */
const idle: Waiter[] = [];
const MOST_IDLE = 600;

/** One fetch, many waiters: whoever asks for a key while it is being fetched is answered together with the first. */
export class Waiters {
  private readonly lists = new Map<string, Waiter[]>();

  has(key: string): boolean {
    return this.lists.has(key);
  }

  /** The same pair waits once. Returns whether it is the first for that key, so that the fetch is to be started. */
  join(key: string, callback: Callback, owner: object | null): boolean {
    const list = this.lists.get(key) ?? [];
    const first = !this.lists.has(key);
    if (first) this.lists.set(key, list);
    for (const waiter of list) if (waiter.callback === callback && waiter.owner === owner) return first;
    const waiter = idle.pop() ?? { callback: null, owner: null };
    waiter.callback = callback;
    waiter.owner = owner;
    list.push(waiter);
    return first;
  }

  /** Calls each of them once, in the order in which they came. */
  answer(key: string, ...args: unknown[]): void {
    for (const waiter of this.take(key)) {
      const { callback, owner } = waiter;
      this.recycle(waiter);
      invoke(callback!, owner, args);
    }
  }

  /** Forgets them without a call. */
  drop(key: string): void {
    for (const waiter of this.take(key)) this.recycle(waiter);
  }

  private take(key: string): Waiter[] {
    const list = this.lists.get(key) ?? [];
    this.lists.delete(key);
    return list;
  }

  private recycle(waiter: Waiter): void {
    waiter.callback = null;
    waiter.owner = null;
    if (idle.length < MOST_IDLE) idle.push(waiter);
  }
}
