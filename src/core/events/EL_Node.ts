/*
 * Holds the four parts of one registration, so that it can be undone later with exactly the
 * arguments that made it. A node comes out of `create` filled but silent; `add` installs it,
 * `remove` takes it off, and `recycle` empties it for the shared pool.
 */
import { type Callback, type Listenable, listen, unlisten } from '@/engine/events';
import { type BusEvent, GEvent } from './GEvent';
import { recycleNode } from './nodePool';

const ON = '= > [eventLister] ';

/** One listener of an `eventLister`: on a target, or on the event bus when it has none. */
export class EL_Node {
  static readonly pool_ary: EL_Node[] = [];
  listening = false;
  private _evt = '';
  private _target: Listenable | null = null;
  private _callBack: Callback | null = null;
  private _thisObj: object | null = null;

  static create(event: string, target: Listenable | null, callback: Callback, receiver: object | null): EL_Node {
    return (EL_Node.pool_ary.pop() ?? new EL_Node()).init(event, target, callback, receiver);
  }

  /**
   * Only overwrites the fields: on a node that still listens, `remove` would then look for the new
   * registration and leave the old one installed.
   */
  init(event: string, target: Listenable | null, callback: Callback, receiver: object | null): this {
    this._evt = event;
    this._target = target;
    this._callBack = callback;
    this._thisObj = receiver;
    return this;
  }

  /** Installs the listener; false when it lacks something. */
  add(): boolean {
    const { _evt, _target, _callBack, _thisObj } = this;
    if (!_evt || !_callBack) {
      console.error(`${ON}addEventListener 尝试注册一个未初始化的监听`, _evt);
      return false;
    }
    if (this.listening) {
      console.log(`${ON}addEventListener 注册前需要先释放旧的`, _evt);
      // Still counts as success, since the earlier registration stays in force; a second one would
      // outlive the single `remove`.
      return true;
    }
    this.listening = true;
    if (_target) listen(_target, _evt, _callBack, _thisObj);
    else GEvent.event.regist(_evt as BusEvent, _callBack, _thisObj);
    return true;
  }

  /**
   * Keeps the fields, so `add` can install the same listener again.
   */
  remove(): void {
    if (!this.listening) return;
    this.listening = false;
    if (this._target) unlisten(this._target, this._evt, this._callBack!, this._thisObj);
    else GEvent.event.remove(this._evt as BusEvent, this._callBack!, this._thisObj);
  }

  recycle(): void {
    // Must come before the fields are emptied, because `remove` needs them.
    this.remove();
    this.init('', null, null as never, null);
    recycleNode(EL_Node.pool_ary, this, 'EL_Node');
  }

  isMsg(event: string): boolean {
    return this._evt === event;
  }

  isSame_target(target: Listenable): boolean {
    return this._target === target;
  }

  /**
   * Compares by identity: a fresh closure with the same body doesn't match.
   */
  isSame(event: string, target: Listenable | null, callback: Callback, receiver: object | null): boolean {
    return this._evt === event && this._target === target && this._callBack === callback && this._thisObj === receiver;
  }
}
