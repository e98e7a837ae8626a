/*
 * Binds a handler to one command id of a service and remembers what it bound, so that the binding
 * can be undone without the caller repeating it. A node comes from the shared pool or is new, is
 * filled and registered by `create`, and goes back to the pool through `recycle`.
 */
import type { Callback } from '@/engine/events';
import type { Command } from '../net/messages';
import type { BaseService } from '../services/BaseService';
import { recycleNode } from './nodePool';

/** One handler of an `eventLister` for a command id of a service. */
export class O_EL_com {
  static readonly pool_ary: O_EL_com[] = [];
  private _evt = 0;
  private service: BaseService | null = null;
  private _callBack: Callback | null = null;
  private _thisObj: object | null = null;

  static create(id: Command, service: BaseService, callback: Callback, receiver: object | null): O_EL_com {
    const node = O_EL_com.pool_ary.pop() ?? new O_EL_com();
    node._evt = id;
    node.service = service;
    node._callBack = callback;
    node._thisObj = receiver;
    service.registCommand(id, callback, receiver);
    return node;
  }

  recycle(): void {
    // Needs the values given to `registCommand`, so it comes before the fields are cleared. Call
    // `recycle` once per `create`: a pooled node has no service left.
    this.service!.removeRegistOf(this._evt, this._callBack!, this._thisObj);
    this._evt = 0;
    this.service = null;
    this._callBack = null;
    this._thisObj = null;
    recycleNode(O_EL_com.pool_ary, this, 'O_EL_com');
  }

  /**
   * The service isn't compared, so nodes of two services with the same id, callback and receiver
   * count as the same.
   */
  isSame(id: number, callback: Callback, receiver: object | null): boolean {
    return this._evt === id && this._callBack === callback && this._thisObj === receiver;
  }
}
