import { invoke } from '@/core/events/invoke';
import type { Callback } from '@/engine/events';
import { IdleList } from './IdleList';

interface Waiter {
  callback: Callback | null;
  owner: object | null;
}

const idle = new IdleList<Waiter>(100);

/** One fetch, many waiters: whoever asks for a key while it is being fetched is answered together with the first. */
export class Waiters {
  private readonly lists = new Map<string, Waiter[]>();

  has(key: string): boolean {
    return this.lists.has(key);
  }

  /** The same pair waits once. Answers whether it is the first for that key, so that the fetch is to be started. */
  join(key: string, callback: Callback, owner: object | null): boolean {
    const list = this.lists.get(key) ?? [];
    const first = !this.lists.has(key);
    if (first) this.lists.set(key, list);
    if (list.some((waiter) => waiter.callback === callback && waiter.owner === owner)) return first;
    const waiter = idle.take() ?? { callback: null, owner: null };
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
    idle.give(waiter);
  }
}
