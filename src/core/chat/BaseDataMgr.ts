import type { Callback } from '@/engine/events';
import { idOf } from '@/engine/ids';
import { invoke } from '../events/invoke';
import type { Command, NoticeCallback } from '../net/messages';
import { Gsocket } from './Gsocket';

interface Registration {
  callback: Callback;
  owner: object;
}

/** Base of what talks over the chat connection: listens to command ids and tells one callback an owner of each. */
export class BaseDataMgr {
  private _cmdObj: Record<number, Record<number, Registration>> = {};

  listenSocketCmd(...ids: Command[]): void {
    for (const id of ids) Gsocket.ins().regS2C(id, this.doMsg, this);
  }

  doMsg(cmd: number, data: unknown): void {
    this.parseData(cmd, data);
  }

  /** True when the message is fully handled. */
  // biome-ignore lint/suspicious/noExplicitAny: each manager knows the shape of its own messages
  parseData(_cmd: number, _data: any): boolean {
    throw new Error(`[ERROR] [BaseService] 的继承类必须覆写这个处理 parseData : ${this.constructor.name}`);
  }

  /** Calls the callbacks of the command id; by convention the method name is "get" and the id. */
  notify(_method: string, cmd: number, ...args: unknown[]): boolean {
    for (const { callback, owner } of Object.values(this._cmdObj[cmd] ?? {})) invoke(callback, owner, args);
    return true;
  }

  /** Takes the place of the owner's former callback for this id. */
  registCommand<C extends Command>(cmd: C, callback: NoticeCallback<C>, owner: object): void {
    (this._cmdObj[cmd] ??= {})[idOf(owner)] = { callback, owner };
  }

  removeRegist(cmd: number, _callback: Callback, owner: object): void {
    delete this._cmdObj[cmd]?.[idOf(owner)];
  }
}
