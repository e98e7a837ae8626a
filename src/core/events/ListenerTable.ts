import type { Callback } from '@/engine/events';
import { invoke } from './invoke';

interface Entry {
  /** Emptied when the entry is removed while its list is being walked. */
  callback: Callback | null;
  owner: object | null;
}

interface List {
  entries: Entry[];
  /** How many raises walk the list right now. */
  walks: number;
  swept: boolean;
}

/**
 * Callbacks with their owners by key, called in the order of registration. A removed one isn't called any more, not even
 * by a raise that is under way; an exception in one is logged and the others are still called.
 */
export class ListenerTable {
  private lists: Record<string, List | undefined> = Object.create(null);

  /**
   * @param unique the same pair counts once for a key
   * @param live what is added during a raise is still called by that raise
   */
  constructor(
    private readonly unique: boolean,
    private readonly live: boolean,
  ) {}

  add(key: string | number, callback: Callback, owner: object | null = null): void {
    const list = (this.lists[key] ??= { entries: [], walks: 0, swept: true });
    if (this.unique && list.entries.some((entry) => entry.callback === callback && entry.owner === owner)) return;
    list.entries.push({ callback, owner });
  }

  /** Removes the first registration of this pair. */
  remove(key: string | number, callback: Callback, owner: object | null = null): void {
    const list = this.lists[key];
    const entry = list?.entries.find((one) => one.callback === callback && one.owner === owner);
    if (entry) this.drop(key, (one) => one === entry);
  }

  /** Removes every registration of the callback: those of one owner, or of all when none is given. */
  removeAll(key: string | number, callback: Callback, owner?: object): void {
    this.drop(key, (one) => one.callback === callback && (owner === undefined || one.owner === owner));
  }

  clear(key: string | number): void {
    this.drop(key, () => true);
  }

  count(key: string | number): number {
    const list = this.lists[key];
    if (!list) return 0;
    return list.swept ? list.entries.length : list.entries.filter((entry) => entry.callback).length;
  }

  keys(): string[] {
    return Object.keys(this.lists).filter((key) => this.count(key) > 0);
  }

  /** Calls the key's callbacks with the arguments; the array isn't kept. */
  raise(key: string | number, args: readonly unknown[]): void {
    const list = this.lists[key];
    if (!list) return;
    const { entries } = list;
    const first = entries.length;
    list.walks++;
    for (let i = 0; i < (this.live ? entries.length : first); i++) {
      const { callback, owner } = entries[i]!;
      if (callback) invoke(callback, owner, args);
    }
    list.walks--;
    if (!list.swept) this.sweep(key, list);
  }

  private drop(key: string | number, matches: (entry: Entry) => boolean): void {
    const list = this.lists[key];
    if (!list) return;
    for (const entry of list.entries) {
      if (matches(entry)) entry.callback = null;
    }
    this.sweep(key, list);
  }

  private sweep(key: string | number, list: List): void {
    list.swept = list.walks === 0;
    if (!list.swept) return;
    list.entries = list.entries.filter((entry) => entry.callback);
    if (list.entries.length === 0 && this.lists[key] === list) delete this.lists[key];
  }
}
