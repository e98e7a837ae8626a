/*
 * Keeps what an owner listens to in three lists of nodes, for engine events, bus events and
 * service commands, so that one call can end all of it. Adding creates a node that does the
 * registration; removing finds nodes by comparing their values, takes them out and recycles them.
 * The receiver defaults to the owner when adding and when looking up, so both must happen under
 * the same owner. Listers are pooled, and the list of services that answer for command ids is
 * shared by all of them.
 */
import { type Callback, Ev, type Listenable } from '@/engine/events';
import { WebParamInfo } from '../launch/WebParamInfo';
import type { Command, NoticeCallback } from '../net/messages';
import type { BaseService } from '../services/BaseService';
import { projUtils } from '../util/projUtils';
import { EL_Node } from './EL_Node';
import { type BusEvent, type BusEvents, type BusListener, GEvent } from './GEvent';
import { O_EL_com } from './O_EL_com';

/**
 * Compared with `<=` before the push, so the pool can hold 21 listers.
 */
const POOLED = 20;

/**
 * All listeners of one owner: touches and other engine events, events of the event bus, service commands. A window
 * takes one when it opens (`create`) and gives it back when it closes (`recycle`), which removes them all. A callback
 * without a receiver is called on the owner.
 */
export class eventLister {
  /**
   * Worked out once, when the class loads. While true, `addEvent` and `addNotifyEvent` refuse a
   * repeat with a warning; while false they skip the comparison and leave the outcome to the node.
   */
  static DEBUG_LOG = WebParamInfo.APP_VERTYPE >= 2;
  private static readonly _vec: eventLister[] = [];
  /**
   * In the order in which they became known, which decides who gets a command id that several
   * listen to. Nothing in this class takes a service out again.
   */
  private static readonly ary_eventService: BaseService[] = [];

  private _defaultObj: object | null = null;
  private el_target: EL_Node[] = [];
  private el_notify: EL_Node[] = [];
  private el_socket: O_EL_com[] = [];

  static create(owner: object | null = null): eventLister {
    const lister = eventLister._vec.pop() ?? new eventLister();
    // A pooled lister was emptied when it was recycled, so only the owner has to be set.
    lister.reset(owner);
    return lister;
  }

  /** The one that is there, or a new one. */
  static flashIns(owner: object | null, existing?: eventLister | null): eventLister {
    // An existing lister keeps the owner it has; the argument counts only for a new one.
    return existing ?? eventLister.create(owner);
  }

  static recycle(lister: eventLister | null | undefined): void {
    lister?.recycle();
  }

  /** Raises an event on the event bus. */
  static notify<K extends BusEvent>(eventName: K, ...args: BusEvents[K]): void {
    GEvent.event.notifyEvent(eventName, ...args);
  }

  /** Makes the command ids of a service known to `addServicCommand`. */
  static regitService(service: BaseService): void {
    if (!eventLister.ary_eventService.includes(service)) eventLister.ary_eventService.push(service);
  }

  static _getService(index: number): BaseService | undefined {
    return eventLister.ary_eventService[index];
  }

  /**
   * Affects later calls only. Nodes made before keep their receiver, so a removal that relies on
   * the default no longer matches them after a change of owner.
   */
  reset(owner: object | null): void {
    this._defaultObj = owner;
  }

  recycle(): void {
    this.cleanAllLister();
    this._defaultObj = null;
    // Being pooled twice would hand the same lister to two owners, and closing one would then
    // silence the other.
    if (!eventLister._vec.includes(this) && eventLister._vec.length <= POOLED) eventLister._vec.push(this);
  }

  cleanAllLister(): void {
    // Copied and the fields replaced before any node is recycled, so code that runs during a
    // removal finds empty lists and can't recycle a node a second time.
    const nodes = [...this.el_target, ...this.el_notify, ...this.el_socket];
    this.el_target = [];
    this.el_notify = [];
    this.el_socket = [];
    for (const node of nodes) node.recycle();
  }

  addEvent(target: Listenable, type: string, callback: Callback, receiver?: object | null): void {
    if (!target) {
      console.error('= > [eventLister] addEventListener 尝试注册一个未初始化的监听', type);
    } else if (eventLister.DEBUG_LOG && this.hasEvent(type, target, callback, receiver)) {
      console.warn('= > [eventLister] 有重复的注册 ', type);
    } else {
      install(this.el_target, EL_Node.create(type, target, callback, receiver ?? this._defaultObj));
    }
  }

  addEvent_autoFilte(type: string, target: Listenable, callback: Callback, receiver?: object | null): void {
    // Skips a repeat without a warning, whatever `DEBUG_LOG` says. Mind the order of arguments:
    // type before target here, target before type in `addEvent`.
    if (!this.hasEvent(type, target, callback, receiver)) this.addEvent(target, type, callback, receiver);
  }

  hasEvent(type: string, target: Listenable, callback: Callback, receiver?: object | null): boolean {
    return this.el_target.some((node) => node.isSame(type, target, callback, receiver ?? this._defaultObj));
  }

  removeEvent(type: string, target: Listenable, callback: Callback, receiver?: object | null): void {
    // Takes out every matching node, so one call also ends a listener that was added several
    // times.
    removeAll(this.el_target, (node) => node.isSame(type, target, callback, receiver ?? this._defaultObj));
  }

  removeEventByType(type: string): void {
    removeAll(this.el_target, (node) => node.isMsg(type));
  }

  /** Removes the target's listeners: all, or those of one type. */
  removeByTarget(target: Listenable, type = ''): void {
    removeAll(this.el_target, (node) => node.isSame_target(target) && (type === '' || node.isMsg(type)));
  }

  addClick(target: Listenable, callback: Callback, receiver?: object | null): void {
    this.addEvent(target, Ev.TAP, callback, receiver);
  }

  addClick_autoFilte(target: Listenable, callback: Callback, receiver?: object | null): void {
    this.addEvent_autoFilte(Ev.TAP, target, callback, receiver);
  }

  hasClick(target: Listenable, callback: Callback, receiver?: object | null): boolean {
    return this.hasEvent(Ev.TAP, target, callback, receiver);
  }

  removeClick(target: Listenable, callback: Callback, receiver?: object | null): void {
    this.removeEvent(Ev.TAP, target, callback, receiver);
  }

  removeClicks(target: Listenable): void {
    this.removeByTarget(target, Ev.TAP);
  }

  addNotifyEvent<K extends BusEvent>(eventName: K, callback: BusListener<K>, receiver?: object | null): void {
    const owner = receiver ?? this._defaultObj;
    if (eventLister.DEBUG_LOG && this.el_notify.some((node) => node.isSame(eventName, null, callback, owner))) {
      console.warn('= > [eventLister] 有重复的注册 Notify ', eventName);
      return;
    }
    // Bus events have no target, hence the null here and in the comparisons.
    install(this.el_notify, EL_Node.create(eventName, null, callback, owner));
  }

  removeNotifyEvent(eventName: BusEvent, callback: Callback, receiver?: object | null): void {
    removeAll(this.el_notify, (node) => node.isSame(eventName, null, callback, receiver ?? this._defaultObj));
  }

  /** Handles a command id of the given service, else of the first known one that listens to it; false if not added. */
  addServicCommand<C extends Command, S extends BaseService = BaseService>(
    id: C,
    callback: NoticeCallback<C, S>,
    service: S | null = null,
    receiver: object | null = null,
  ): boolean {
    if (service) eventLister.regitService(service);
    // A given service that doesn't listen to the id isn't an error: the search goes on among the
    // known ones, and the handler may end up on another service.
    const found = service?.hasSocketCmd(id)
      ? service
      : eventLister.ary_eventService.find((one) => one.hasSocketCmd(id));
    if (!found) {
      tellMissingService(id);
      return false;
    }
    // Refused with `DEBUG_LOG` off too, unlike a repeated event. The service isn't compared, so
    // the same handler can't be added for one id on two services.
    if (this.hasCommand(id, callback, receiver)) {
      if (eventLister.DEBUG_LOG) console.warn('= > [eventLister] 有重复的 Command 注册 ', id);
      return false;
    }
    this.el_socket.push(O_EL_com.create(id, found, callback, receiver ?? this._defaultObj));
    return true;
  }

  removeServicCommand(id: number, callback: Callback, receiver?: object | null): void {
    removeAll(this.el_socket, (node) => node.isSame(id, callback, receiver ?? this._defaultObj));
  }

  hasCommand(id: number, callback: Callback, receiver?: object | null): boolean {
    return this.el_socket.some((node) => node.isSame(id, callback, receiver ?? this._defaultObj));
  }
}

/**
 * Keeps a node only if its `add` succeeds; otherwise it is recycled at once, so the lists hold
 * nothing that wasn't installed.
 */
function install(nodes: EL_Node[], node: EL_Node): void {
  if (node.add()) nodes.push(node);
  else node.recycle();
}

/** From the last to the first: a node's removal may come while the list is being read. */
function removeAll<T extends { recycle(): void }>(nodes: T[], matches: (node: T) => boolean): void {
  for (let i = nodes.length - 1; i >= 0; i--) {
    const node = nodes[i]!;
    if (!matches(node)) continue;
    // Taken out before it is recycled, so the list no longer shows a node whose fields are being
    // cleared. Removing index 1 of three moves the last node to 1, but that one has been looked at
    // already, and the loop goes on at 0.
    nodes.splice(i, 1);
    node.recycle();
  }
}

function tellMissingService(id: number): void {
  const text =
    `没有 regitService 使用这个协议的类 ${id} , ` +
    '检查有没有注册协议并用 eventLister.regitService(服务器实例) 注册相应的服务器';
  if (eventLister.DEBUG_LOG) projUtils.showTip(`d:eventLister:${text}`);
  else console.error(`= > [eventLister] ${text}`);
}
