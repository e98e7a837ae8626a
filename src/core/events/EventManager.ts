import type { Callback } from '@/engine/events';
import type { HubEvent, HubEvents, HubListener } from './GEvent';
import { ListenerTable } from './ListenerTable';

declare module './GEvent' {
  interface HubEvents {
    /** Carries the window's module key. */
    CLOSE_WINDOW: [key: string];
  }
}

/** Carries the request to close a window: `GEvent.CLOSE_WINDOW` with the window's module key. */
export class EventManager {
  private static eventList = new ListenerTable(false, true);

  static addEvent<K extends HubEvent>(name: K, callback: HubListener<K>, owner: object | null = null): void {
    this.eventList.add(name, callback, owner);
  }

  /** Removes every registration of the callback, or only those of the owner when one is given. */
  static removeEvent(name: HubEvent, callback: Callback, owner?: object | null): void {
    this.eventList.removeAll(name, callback, owner ?? undefined);
  }

  static dispatchEvent<K extends HubEvent>(name: K, argument?: HubEvents[K][0]): void {
    this.eventList.raise(name, [argument]);
  }

  static hasEvent(name: HubEvent): boolean {
    return this.eventList.count(name) > 0;
  }
}
