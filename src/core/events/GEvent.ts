import { Notify } from './Notify';

/**
 * The events of the event bus with the arguments that they carry, filled by declaration merging beside the code that
 * raises them:
 *
 *     declare module '@/core/events/GEvent' {
 *       interface BusEvents {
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
export interface BusEvents {}

export type BusEvent = keyof BusEvents;
export type BusListener<K extends BusEvent> = (...args: BusEvents[K]) => unknown;

/** The events that can be raised with these arguments. */
export type EventWith<Args extends unknown[]> = {
  [K in BusEvent]: Args extends BusEvents[K] ? K : never;
}[BusEvent];

type Names = { readonly [K in BusEvent]: K };

const bus = { event: new Notify<BusEvents>() };

/** The game's event bus, and the names of its events: a name is its own value. */
export const GEvent = new Proxy(bus, {
  get: (own, name) => (name in own ? Reflect.get(own, name) : name),
}) as typeof bus & Names;

/** Raises an event on the bus. */
export const raise: (typeof bus.event)['notifyEvent'] = (name, ...args) => bus.event.notifyEvent(name, ...args);
