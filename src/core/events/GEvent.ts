import { Notify } from './Notify';

/**
 * The events of the game's hub with the arguments that they carry, filled by declaration merging beside the code that
 * raises them:
 *
 *     declare module '@/core/events/GEvent' {
 *       interface HubEvents {
 *         TITLE_BOUGHT: [id: number];
 *       }
 *     }
 *
 * The name decides the arguments, where an event is raised and in its listeners:
 *
 *     GEvent.event.notifyEvent(GEvent.TITLE_BOUGHT, title.id);
 *     eL.addNotifyEvent(GEvent.TITLE_BOUGHT, (id) => this.mark(id));
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging beside each feature
export interface HubEvents {}

export type HubEvent = keyof HubEvents;
export type HubListener<K extends HubEvent> = (...args: HubEvents[K]) => unknown;

/** The events that can be raised with these arguments. */
export type EventWith<Args extends unknown[]> = {
  [K in HubEvent]: Args extends HubEvents[K] ? K : never;
}[HubEvent];

type Names = { readonly [K in HubEvent]: K };

const hub = { event: new Notify<HubEvents>() };

/** The game's event hub, and the names of its events: a name is its own value. */
export const GEvent = new Proxy(hub, {
  get: (own, name) => (name in own ? Reflect.get(own, name) : name),
}) as typeof hub & Names;

/** Raises an event on the hub. */
export const raise: (typeof hub.event)['notifyEvent'] = (name, ...args) => hub.event.notifyEvent(name, ...args);
