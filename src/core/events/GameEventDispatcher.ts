/*
 * Offers adding, removing and raising as static calls, which go to one listener table held by an
 * instance made on first use.
 */
import type { Callback } from '@/engine/events';
import type { StartEvents } from './GameEvent';
import { ListenerTable } from './ListenerTable';

/** The bus of start-up and connection state; its events are in `GameEvent`. */
export class GameEventDispatcher {
  private static made: GameEventDispatcher | null = null;
  /**
   * Neither unique nor live: a pair added twice is called twice, and a callback added during a
   * raise waits for the next raise.
   */
  private _list = new ListenerTable(false, false);

  static get instance(): GameEventDispatcher {
    return (this.made ??= new GameEventDispatcher());
  }

  /**
   * Null drops the instance with its registrations; the next use starts with an empty table.
   */
  static set instance(next: GameEventDispatcher | null) {
    this.made = next;
  }

  static regist<K extends keyof StartEvents>(
    name: K,
    callback: (...args: StartEvents[K]) => unknown,
    owner: object | null = null,
  ): void {
    this.instance._list.add(name, callback, owner);
  }

  static remove(name: keyof StartEvents, callback: Callback, owner: object | null = null): void {
    this.instance._list.remove(name, callback, owner);
  }

  static notify<K extends keyof StartEvents>(name: K, ...args: StartEvents[K]): void {
    this.instance._list.raise(name, args);
  }
}
