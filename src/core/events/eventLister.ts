import type { Callback, Listenable } from '@/engine/events';
import type { BaseService } from '../services/BaseService';

/** All listeners of one owner (touches, hub events, service commands), removed together by `recycle`. */
export declare class eventLister {
  static DEBUG_LOG: boolean;
  static create(owner?: object | null): eventLister;
  static flashIns(owner: object | null, existing?: eventLister | null): eventLister;
  static recycle(lister: eventLister | null | undefined): void;
  static notify(eventName: string, ...args: unknown[]): void;
  static regitService(service: BaseService): void;
  static _getService(index: number): BaseService | undefined;

  reset(owner: object | null): void;
  recycle(): void;
  cleanAllLister(): void;
  addEvent(target: Listenable, type: string, callback: Callback, receiver?: object | null): void;
  addEvent_autoFilte(type: string, target: Listenable, callback: Callback, receiver?: object | null): void;
  hasEvent(type: string, target: Listenable, callback: Callback, receiver?: object | null): boolean;
  removeEvent(type: string, target: Listenable, callback: Callback, receiver?: object | null): void;
  removeEventByType(type: string): void;
  removeByTarget(target: Listenable, type?: string): void;
  addClick(target: Listenable, callback: Callback, receiver?: object | null): void;
  addClick_autoFilte(target: Listenable, callback: Callback, receiver?: object | null): void;
  hasClick(target: Listenable, callback: Callback, receiver?: object | null): boolean;
  removeClick(target: Listenable, callback: Callback, receiver?: object | null): void;
  removeClicks(target: Listenable): void;
  addNotifyEvent(eventName: string, callback: Callback, receiver?: object | null): void;
  removeNotifyEvent(eventName: string, callback: Callback, receiver?: object | null): void;
  addServicCommand(id: number, callback: Callback, service?: BaseService | null, receiver?: object | null): boolean;
  removeServicCommand(id: number, callback: Callback, receiver?: object | null): void;
  hasCommand(id: number, callback: Callback, receiver?: object | null): boolean;
}
