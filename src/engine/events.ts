import { Container, EventEmitter } from 'pixi.js';
import { OFF_STAGE, ON_STAGE, watchStage } from './onStage';

/** Any callback that travels together with the object it is called on. */
// biome-ignore lint/suspicious/noExplicitAny: listeners of every shape pass through here
export type Callback = (...args: any[]) => unknown;

/** What can be listened to: display objects, windows, sockets, the stage, the resource manager. */
export interface Listenable {
  // biome-ignore lint/suspicious/noExplicitAny: the emitters of the drawing package have narrower event names
  on(type: any, callback: any, owner?: any): unknown;
  // biome-ignore lint/suspicious/noExplicitAny: see above
  off(type: any, callback?: any, owner?: any): unknown;
}

/** Event types of the engine. Touch events carry a `TouchInfo`. */
export const Ev = {
  TAP: 'ui:tap',
  TOUCH_BEGIN: 'ui:begin',
  /** Moves and the end go to the object that the touch began on, wherever the finger is by then. */
  TOUCH_MOVE: 'ui:move',
  TOUCH_END: 'ui:end',
  /** Comes in place of the end when a scroll pane or the system took the touch away. */
  TOUCH_CANCEL: 'ui:cancel',
  /** A mouse came over the object or something inside of it, and left it again. They don't bubble. */
  ROLL_OVER: 'ui:over',
  ROLL_OUT: 'ui:out',
  /** The mouse wheel turned over the object; carries a `WheelInfo`. */
  WHEEL: 'ui:wheel',
  /** The object, or something that it lies in, came onto the stage or left it. Only for listeners added with `listen`. */
  ADDED_TO_STAGE: ON_STAGE,
  REMOVED_FROM_STAGE: OFF_STAGE,
  /** A slider, combo box, check button, text input or controller was changed by the player. */
  CHANGE: 'ui:change',
  FOCUS_IN: 'ui:focusIn',
  FOCUS_OUT: 'ui:focusOut',
  /** An item of a list was tapped; carries the item. */
  CLICK_ITEM: 'ui:clickItem',
  /** A link in a rich text was tapped; carries the link's text. */
  LINK: 'ui:link',
  SCROLL: 'ui:scroll',
  SCROLL_END: 'ui:scrollEnd',
  SIZE_CHANGED: 'ui:size',
  RESIZE: 'stage:resize',
  ACTIVATE: 'stage:activate',
  DEACTIVATE: 'stage:deactivate',
  /** The system took the graphics card away, and gave it back. What was drawn into a `DrawTexture` is gone then. */
  GRAPHICS_LOST: 'stage:graphicsLost',
  GRAPHICS_BACK: 'stage:graphicsBack',
  CONNECT: 'net:connect',
  CLOSE: 'net:close',
  SOCKET_DATA: 'net:data',
  IO_ERROR: 'net:error',
  COMPLETE: 'complete',
  PROGRESS: 'progress',
  SOUND_COMPLETE: 'sound:complete',
} as const;

interface Entry {
  fn: Callback;
  context: object;
}

function entries(target: Listenable, type: string): Entry[] {
  const found = (target as unknown as { _events: Record<string, Entry | Entry[] | undefined> })._events?.[type];
  return found === undefined ? [] : Array.isArray(found) ? found : [found];
}

/** True when exactly this (type, callback, owner) is listened to. */
export function hasListener(target: Listenable, type: string, callback: Callback, owner?: object | null): boolean {
  const context = owner ?? target;
  return entries(target, type).some((entry) => entry.fn === callback && entry.context === context);
}

/** Adds a listener; the same (type, callback, owner) twice counts once. */
export function listen(target: Listenable, type: string, callback: Callback, owner?: object | null): void {
  if (hasListener(target, type, callback, owner)) return;
  target.on(type, callback, owner ?? undefined);
  if ((type === ON_STAGE || type === OFF_STAGE) && target instanceof Container) watchStage(target);
}

/** Removes exactly this listener; harmless when it isn't there. */
export function unlisten(target: Listenable, type: string, callback: Callback, owner?: object | null): void {
  target.off(type, callback, owner ?? target);
}

/** Base of engine objects that raise events without being drawn. */
export class Dispatcher extends EventEmitter {}
