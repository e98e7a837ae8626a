import type { Callback } from '@/engine/events';
import { ListenerTable } from './ListenerTable';

/** Carries the request to close a window: `GEvent.CLOSE_WINDOW` with the window's module key. */
export class EventManager {
  private static eventList = new ListenerTable(false, true);

  static addEvent(name: string, callback: Callback, owner: object | null = null): void {
    this.eventList.add(name, callback, owner);
  }

  /** Removes every registration of the callback, or only those of the owner when one is given. */
  static removeEvent(name: string, callback: Callback, owner?: object | null): void {
    this.eventList.removeAll(name, callback, owner ?? undefined);
  }

  static dispatchEvent(name: string, argument?: unknown): void {
    this.eventList.raise(name, [argument]);
  }

  static hasEvent(name: string): boolean {
    return this.eventList.count(name) > 0;
  }
}
