import type { Callback } from '@/engine/events';
import { ListenerTable } from './ListenerTable';

/** A pair as windows hand it over for removal. */
export interface Registration {
  cb: Callback;
  obj: object | null;
}

/** The arguments of each event by its name. */
type EventTable<Events> = { [K in keyof Events]: unknown[] };
type Name<Events> = keyof Events & string;
type Listener<Args extends unknown[]> = (...args: Args) => unknown;

/**
 * Event registry: the same (callback, owner) counts once for a name; raising calls all at once, in order. The name
 * decides the arguments.
 */
// biome-ignore lint/suspicious/noExplicitAny: a registry without a table takes everything
export class Notify<Events extends EventTable<Events> = Record<string, any[]>> {
  private eventDic = new ListenerTable(true, true);
  /** The names being raised, the innermost last. */
  private raising: string[] = [];

  /** The name being raised at the moment. */
  get notify_eventing(): string | null {
    return this.raising.at(-1) ?? null;
  }

  regist<K extends Name<Events>>(name: K, callback: Listener<Events[K]>, owner: object | null = null): void {
    this.eventDic.add(name, callback, owner);
  }

  remove(name: Name<Events>, callback: Callback, owner: object | null = null): void {
    if (this.raising.includes(name)) {
      if (this.eventDic.count(name) > 1) {
        console.error(`= > [Notify] 严重的错误警告 : 用在多处的派发信息运行中不允许删除 ${name}`);
      } else {
        console.warn(`= > [Notify] 警告 : 不推荐在分发消息的时候删除事件注册 ${name}`);
      }
    }
    this.eventDic.remove(name, callback, owner);
  }

  notifyEvent<K extends Name<Events>>(name: K, ...args: Events[K]): void {
    if (this.eventDic.count(name) === 0) return;
    this.raising.push(name);
    this.eventDic.raise(name, args);
    this.raising.pop();
  }

  registEvents<K extends Name<Events>>(callback: Listener<Events[K]>, owner: object | null, ...names: K[]): void {
    for (const name of names) this.regist(name, callback, owner);
  }

  registCallbacks<K extends Name<Events>>(
    name: K,
    owner: object | null,
    ...callbacks: (Listener<Events[K]> | null | undefined)[]
  ): void {
    for (const callback of callbacks) {
      if (callback) this.regist(name, callback, owner);
    }
  }

  removeEvents(registration: Registration, ...names: Name<Events>[]): void {
    for (const name of names) this.remove(name, registration.cb, registration.obj);
  }

  removeCallbacks(name: Name<Events>, ...registrations: Registration[]): void {
    for (const { cb, obj } of registrations) this.remove(name, cb, obj);
  }

  removeEvent(name: string): void {
    this.eventDic.clear(name);
  }

  destory(): void {
    for (const name of this.getEvents()) this.removeEvent(name);
  }

  reset(): void {
    this.destory();
    this.eventDic = new ListenerTable(true, true);
  }

  getEvents(): string[] {
    return this.eventDic.keys();
  }
}
