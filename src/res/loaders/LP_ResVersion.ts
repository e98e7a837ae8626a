/*
 * Collects the callbacks of callers that want a resource group and passes them the events of
 * `res`. Requests wait in a map under their group name. Progress and item errors reach the waiting
 * requests as often as they occur, while the end of the group, good or bad, takes them out of the
 * map and answers them. The listeners on `res` are attached when the first group starts to wait
 * and removed once none is left.
 */
import { invoke } from '@/core/events/invoke';
import { type Provided, provide } from '@/core/registry';
import { listen, unlisten } from '@/engine/events';
import { type GroupEvent, ResEv, res } from '@/engine/res';

type Handler = ((event: GroupEvent, params?: never) => void) | null;

interface Request {
  onComplete: Handler;
  onProgress: Handler;
  onGroupError: Handler;
  onItemError: Handler;
  owner: object | null;
  params: unknown;
}

/** Loads a resource group and calls each requester back once. */
export class LP_ResVersion {
  private static readonly pending = new Map<string, Request[]>();
  private static readonly listeners = [
    [ResEv.GROUP_COMPLETE, (event: GroupEvent) => LP_ResVersion.end(event, 'onComplete')],
    [ResEv.GROUP_ERROR, (event: GroupEvent) => LP_ResVersion.end(event, 'onGroupError')],
    [ResEv.GROUP_PROGRESS, (event: GroupEvent) => LP_ResVersion.tell(event, 'onProgress')],
    [ResEv.ITEM_ERROR, (event: GroupEvent) => LP_ResVersion.tell(event, 'onItemError')],
  ] as const;

  static loadGroup(
    group: string,
    onComplete: Handler = null,
    owner: object | null = null,
    params: unknown = undefined,
    onProgress: Handler = null,
    onGroupError: Handler = null,
    onItemError: Handler = null,
  ): void {
    const { pending } = LP_ResVersion;
    if (pending.size === 0) for (const [type, listener] of LP_ResVersion.listeners) listen(res, type, listener);
    const requests = pending.get(group) ?? [];
    pending.set(group, requests);
    requests.push({ onComplete, onProgress, onGroupError, onItemError, owner, params });
    res.loadGroup(group);
  }

  private static tell(event: GroupEvent, handler: 'onProgress' | 'onItemError'): void {
    // A group that was loaded without this class has no entry here, so its events pass by.
    for (const request of LP_ResVersion.pending.get(event.groupName) ?? []) {
      request[handler]?.call(request.owner, event);
    }
  }

  private static end(event: GroupEvent, handler: 'onComplete' | 'onGroupError'): void {
    const { pending } = LP_ResVersion;
    const requests = pending.get(event.groupName);
    if (!requests) return;
    // A handler may ask for the same group again.
    pending.delete(event.groupName);
    // A request without a handler for this outcome is dropped in silence: one that gave only
    // `onComplete` hears nothing when the group fails. The handler gets the event first and
    // `params` second.
    for (const { [handler]: callback, owner, params } of requests)
      if (callback) invoke(callback, owner, [event, params]);
    if (pending.size === 0) for (const [type, listener] of LP_ResVersion.listeners) unlisten(res, type, listener);
  }
}

const classes = provide({ LP_ResVersion });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
