import type { Callback } from '@/engine/events';
import type { BusEvent, BusEvents, BusListener } from './GEvent';
import { ListenerTable } from './ListenerTable';

declare module './GEvent' {
  interface BusEvents {
    /** Carries the window's module key. */
    CLOSE_WINDOW: [key: string];
  }
}

/** Carries the request to close a window: `GEvent.CLOSE_WINDOW` with the window's module key. */
export class EventManager {
  private static eventList = new ListenerTable(false, true);

  static addEvent<K extends BusEvent>(name: K, callback: BusListener<K>, owner: object | null = null): void {
    this.eventList.add(name, callback, owner);
  }

  /** Removes every registration of the callback, or only those of the owner when one is given. */
  static removeEvent(name: BusEvent, callback: Callback, owner?: object | null): void {
    this.eventList.removeAll(name, callback, owner ?? undefined);
  }

  static dispatchEvent<K extends BusEvent>(name: K, argument?: BusEvents[K][0]): void {
    this.eventList.raise(name, [argument]);
  }

  static hasEvent(name: BusEvent): boolean {
    return this.eventList.count(name) > 0;
  }
}
