import type { Callback } from '@/engine/events';

/** Base of the feature services: listens to command ids and passes what it parsed on to windows and callbacks. */
export declare class BaseService {
  isDestoryed: boolean;
  listenSocketCmd(...ids: number[]): void;
  listenSocketCmdArry(ids: readonly (number | string)[]): void;
  hasSocketCmd(id: number): boolean;
  removeSocketCmd(...ids: number[]): void;
  // biome-ignore lint/suspicious/noExplicitAny: each service knows the shape of its own messages
  parseData(cmd: number, type: number, data: any, zero?: number): void;
  /** Calls the method of that name on every registered window, then the callbacks of the command id. */
  notify(method: string, cmd: number, ...args: unknown[]): void;
  registInstance(object: object): void;
  removeInstance(object: object): void;
  registCommand(cmd: number, callback: Callback, owner: object | null, ...further: number[]): void;
  /** Removes the callback for every owner. */
  removeRegist(cmd: number, callback: Callback, owner?: object | null): void;
  destory(): void;
}
