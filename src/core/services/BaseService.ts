import type { Callback } from '@/engine/events';
import { invoke } from '../events/invoke';
import { ListenerTable } from '../events/ListenerTable';
import { CSSocket } from '../net/CSSocket';
import type { Command, NoticeCallback, NoticeOf } from '../net/messages';
import { GetTextUtil } from '../text/GetTextUtil';

type Window = Record<string, unknown>;

/** Base of the feature services: listens to command ids and passes what it parsed on to windows and callbacks. */
export class BaseService {
  isDestoryed = false;
  private cmdIDs = new Set<number>();
  private cmdDic = new ListenerTable(false, false);
  /** Replaced, not changed, so that a notification walks the list it began with. */
  private instances: readonly Window[] = [];

  listenSocketCmd(...ids: Command[]): void {
    this.listenSocketCmdArry(ids);
  }

  /** For ids from a table or a range. */
  listenSocketCmdArry(ids: readonly (number | string)[]): void {
    if (this.isDestoryed) return;
    for (const id of ids) {
      this.cmdIDs.add(Number(id));
      CSSocket.getInstance().registService(Number(id), this.parseData, this);
    }
  }

  hasSocketCmd(id: number): boolean {
    return this.cmdIDs.has(id);
  }

  removeSocketCmd(...ids: number[]): void {
    for (const id of ids) {
      if (this.cmdIDs.delete(id)) CSSocket.getInstance().remove(String(id), this.parseData, this);
    }
  }

  /** Keeps an answer in the member that its message declares. */
  keepAnswer(_cmd: number, _data: unknown): void {}

  /** Called with every message of the ids listened to. */
  // biome-ignore lint/suspicious/noExplicitAny: each service knows the shape of its own messages
  parseData(_cmd: number, _type: number, _data: any, _zero?: number): void {
    throw new Error(`[ERROR] [BaseService] 的继承类必须覆写这个处理 parseData : ${this}`);
  }

  /** Calls the method of that name on every registered window, then the callbacks of the command id. */
  notify(method: string, cmd: number, ...args: unknown[]): void {
    if (this.isDestoryed) return;
    if (method) this.notifyInstances(method, args);
    if (cmd > 0) this.cmdDic.raise(cmd, args);
  }

  /** `notify` under the usual method name, with the arguments that `Messages` declares for the id. */
  announce<C extends Command>(cmd: C, ...args: NoticeOf<C>): void;
  announce<C extends Command, Self>(this: Self & BaseService, cmd: C, ...args: NoticeOf<C, Self>): void;
  announce(cmd: number, ...args: unknown[]): void {
    this.notify(`get${cmd}`, cmd, ...args);
  }

  registInstance(object: object): void {
    if (!this.isDestoryed) this.instances = [...this.instances, object as Window];
  }

  removeInstance(object: object): void {
    const at = this.instances.indexOf(object as Window);
    if (at >= 0) this.instances = this.instances.toSpliced(at, 1);
  }

  registCommand<C extends Command, Self>(
    this: Self & BaseService,
    cmd: C,
    callback: NoticeCallback<C, Self>,
    owner: object | null,
    ...further: Command[]
  ): void {
    if (this.isDestoryed) return;
    if (!this.hasSocketCmd(cmd)) {
      throw new Error(`${this}${GetTextUtil.gettext('不处理ID为 {0} 的协议，请重新核对后再注册！', cmd)}`);
    }
    this.cmdDic.add(cmd, callback, owner);
    for (const id of further) this.cmdDic.add(id, callback, owner);
  }

  /** Removes the callback for every owner that registered it. */
  removeRegist(cmd: number, callback: Callback, _owner?: object | null): void {
    this.cmdDic.removeAll(cmd, callback);
  }

  /** Removes one registration, so that other instances of the owner's class keep theirs. */
  removeRegistOf(cmd: number, callback: Callback, owner: object | null): void {
    this.cmdDic.remove(cmd, callback, owner);
  }

  toString(): string {
    return this.constructor.name;
  }

  destory(): void {
    if (this.isDestoryed) return;
    this.removeSocketCmd(...this.cmdIDs);
    this.cmdDic = new ListenerTable(false, false);
    this.instances = [];
    this.isDestoryed = true;
  }

  private notifyInstances(method: string, args: readonly unknown[]): void {
    const { instances } = this;
    for (const instance of instances) {
      const handler = instance[method];
      if (typeof handler !== 'function') continue;
      // A window that the handler of an earlier one has removed isn't called any more.
      if (instances !== this.instances && !this.instances.includes(instance)) continue;
      invoke(handler as Callback, instance, args);
    }
  }
}
