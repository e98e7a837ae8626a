import type { Callback } from '@/engine/events';
import { ListenerTable } from './ListenerTable';

/** A pair as windows hand it over for removal. */
export interface Registration {
  cb: Callback;
  obj: object | null;
}

/** Event registry: the same (callback, owner) counts once for a name; raising calls all at once, in order. */
export class Notify {
  private eventDic = new ListenerTable(true, true);
  /** The names being raised, the innermost last. */
  private raising: string[] = [];

  /** The name being raised at the moment. */
  get notify_eventing(): string | null {
    return this.raising.at(-1) ?? null;
  }

  regist(name: string, callback: Callback, owner: object | null = null): void {
    this.eventDic.add(name, callback, owner);
  }

  remove(name: string, callback: Callback, owner: object | null = null): void {
    if (this.raising.includes(name)) {
      if (this.eventDic.count(name) > 1) {
        console.error(`= > [Notify] 严重的错误警告 : 用在多处的派发信息运行中不允许删除 ${name}`);
      } else {
        console.warn(`= > [Notify] 警告 : 不推荐在分发消息的时候删除事件注册 ${name}`);
      }
    }
    this.eventDic.remove(name, callback, owner);
  }

  notifyEvent(name: string, ...args: unknown[]): void {
    if (this.eventDic.count(name) === 0) return;
    this.raising.push(name);
    this.eventDic.raise(name, args);
    this.raising.pop();
  }

  registEvents(callback: Callback, owner: object | null, ...names: string[]): void {
    for (const name of names) this.regist(name, callback, owner);
  }

  registCallbacks(name: string, owner: object | null, ...callbacks: (Callback | null | undefined)[]): void {
    for (const callback of callbacks) {
      if (callback) this.regist(name, callback, owner);
    }
  }

  removeEvents(registration: Registration, ...names: string[]): void {
    for (const name of names) this.remove(name, registration.cb, registration.obj);
  }

  removeCallbacks(name: string, ...registrations: Registration[]): void {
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
