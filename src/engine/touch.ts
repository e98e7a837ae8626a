import { type Container, EventEmitter } from 'pixi.js';
import { clock } from './clock';
import { Ev } from './events';
import { hitTest } from './hitTest';
import { stageRoot } from './onStage';
import { sight, tapOwner } from './sight';

/** One touch or mouse press, as the listeners get it. Records are reused: copy what you keep. */
export interface TouchInfo {
  type: string;
  /** The same from begin to end; several fingers have several. */
  touchId: number;
  /** Stage pixels. */
  stageX: number;
  stageY: number;
  /** The object that was hit; what lies behind all objects is the stage's root. */
  target: Container;
  /** The object whose listeners are being called. */
  currentTarget: Container;
  /** Milliseconds of the engine clock. */
  time: number;
  /** No listener of a parent is called any more. */
  stopPropagation(): void;
}

export interface WheelInfo extends TouchInfo {
  deltaX: number;
  deltaY: number;
}

class Touch implements WheelInfo {
  type = '';
  touchId = 0;
  stageX = 0;
  stageY = 0;
  target: Container = stageRoot;
  currentTarget: Container = stageRoot;
  time = 0;
  deltaX = 0;
  deltaY = 0;
  /** The hit object and all around it as they stood when the touch began: a list may exchange its rows meanwhile. */
  path: Container[] = [];
  claimedBy: object | null = null;
  /** It began before the player could see what lies there: no tap follows. */
  isBlind = false;
  stopped = false;

  stopPropagation(): void {
    this.stopped = true;
  }
}

/** What the browser tells becomes touch events on the objects; they bubble up to the stage itself. */
export class TouchPipeline {
  /** Fingers that count at the same time. */
  maxTouches = 2;
  readonly capture = new EventEmitter();
  private active: Touch[] = [];
  private free: Touch[] = [];
  private over: readonly Container[] = [];

  /** `stage` hears every event that wasn't stopped on its way up. */
  constructor(private readonly stage: EventEmitter) {}

  has(touchId: number): boolean {
    return this.find(touchId) !== undefined;
  }

  begin(touchId: number, x: number, y: number): void {
    this.cancel(touchId);
    if (this.active.length >= this.maxTouches) return;
    const touch = this.take(touchId, x, y);
    this.active.push(touch);
    touch.isBlind = !sight.hasSeen({ x, y }, touch.path);
    sight.touched({ x, y });
    if (touch.isBlind) leaveOut(touch.path);
    this.send(touch, Ev.TOUCH_BEGIN);
  }

  /** A move of a touch that hasn't begun is that of a mouse which hovers. */
  move(touchId: number, x: number, y: number): void {
    const touch = this.find(touchId);
    if (!touch) {
      const mouse = this.take(touchId, x, y);
      this.hover(mouse, mouse.path.slice());
      this.recycle(mouse);
      return;
    }
    if (touch.stageX === x && touch.stageY === y) return;
    touch.stageX = x;
    touch.stageY = y;
    this.send(touch, Ev.TOUCH_MOVE);
  }

  end(touchId: number, x: number, y: number): void {
    const touch = this.find(touchId);
    if (!touch) return;
    touch.stageX = x;
    touch.stageY = y;
    const isSeen = !touch.isBlind && sight.hasSeen({ x, y }, touch.path);
    const tapped = !touch.claimedBy && isSeen && !touch.target.destroyed && endsInside(touch);
    if (tapped) sight.tapped({ x, y }, touch.path);
    this.active.splice(this.active.indexOf(touch), 1);
    try {
      this.send(touch, Ev.TOUCH_END);
      if (tapped) this.send(touch, Ev.TAP);
    } finally {
      this.recycle(touch);
    }
  }

  cancel(touchId: number): void {
    const touch = this.find(touchId);
    if (!touch) return;
    this.active.splice(this.active.indexOf(touch), 1);
    try {
      this.send(touch, Ev.TOUCH_CANCEL);
    } finally {
      this.recycle(touch);
    }
  }

  cancelAll(): void {
    for (const touch of this.active.slice()) this.cancel(touch.touchId);
  }

  claim(touchId: number, owner: object): boolean {
    const touch = this.find(touchId);
    if (!touch) return false;
    if (!touch.claimedBy) {
      touch.claimedBy = owner;
      this.bubble(touch, Ev.TOUCH_CANCEL);
    }
    return touch.claimedBy === owner;
  }

  wheel(x: number, y: number, deltaX: number, deltaY: number): void {
    const touch = this.take(0, x, y);
    touch.deltaX = deltaX;
    touch.deltaY = deltaY;
    this.send(touch, Ev.WHEEL);
    this.recycle(touch);
  }

  /** The mouse left the drawing area. */
  leave(): void {
    const mouse = this.take(0, -1, -1);
    this.hover(mouse, []);
    this.recycle(mouse);
  }

  private find(touchId: number): Touch | undefined {
    for (const touch of this.active) if (touch.touchId === touchId) return touch;
    return undefined;
  }

  private take(touchId: number, x: number, y: number): Touch {
    const touch = this.free.pop() ?? new Touch();
    touch.touchId = touchId;
    touch.stageX = x;
    touch.stageY = y;
    touch.claimedBy = null;
    touch.isBlind = false;
    touch.target = hitTest(stageRoot, x, y) ?? stageRoot;
    touch.path.length = 0;
    for (let node: Container | null = touch.target; node; node = node.parent) touch.path.push(node);
    return touch;
  }

  private recycle(touch: Touch): void {
    touch.path.length = 0;
    touch.target = touch.currentTarget = stageRoot;
    this.free.push(touch);
  }

  private send(touch: Touch, type: string): void {
    touch.stopped = false;
    touch.type = type;
    touch.time = clock.now;
    touch.currentTarget = touch.target;
    emit(this.capture, touch);
    if (!touch.stopped && !touch.claimedBy) this.bubble(touch, type);
  }

  /** May run inside of another event of the same touch, which then goes on as it was. */
  private bubble(touch: Touch, type: string): void {
    const { type: formerType, currentTarget, stopped } = touch;
    touch.type = type;
    touch.stopped = false;
    for (const node of touch.path) {
      if (ended(touch)) break;
      touch.currentTarget = node;
      if (!node.destroyed) emit(node, touch);
    }
    if (!ended(touch)) emit(this.stage, touch);
    touch.type = formerType;
    touch.currentTarget = currentTarget;
    touch.stopped = stopped;
  }

  private hover(touch: Touch, path: readonly Container[]): void {
    const before = this.over;
    this.over = path;
    for (const node of before) if (!path.includes(node)) tellHover(touch, Ev.ROLL_OUT, node);
    for (const node of path) if (!before.includes(node)) tellHover(touch, Ev.ROLL_OVER, node);
  }
}

/** Stopped by a listener, or claimed while it was being dispatched. */
function ended(touch: Touch): boolean {
  return touch.stopped || (touch.claimedBy !== null && touch.type !== Ev.TOUCH_CANCEL);
}

function tellHover(touch: Touch, type: string, node: Container): void {
  touch.type = type;
  touch.currentTarget = node;
  if (!node.destroyed) emit(node, touch);
}

function emit(target: EventEmitter, touch: Touch): void {
  try {
    target.emit(touch.type, touch);
  } catch (error) {
    clock.report(error);
  }
}

/** The button itself hears nothing of the touch, while what lies around it can still be scrolled, or steered. */
function leaveOut(path: Container[]): void {
  const at = path.findIndex((node) => node.listenerCount(Ev.TAP) > 0 || node.listenerCount(Ev.TOUCH_BEGIN) > 0);
  if (path[at] === tapOwner(path)) path.splice(0, at + 1);
}

/** A finger may slip from a button's icon to its title, but not from one button to the next. */
function endsInside(touch: Touch): boolean {
  const owner = tapOwner(touch.path) ?? stageRoot;
  let node = hitTest(stageRoot, touch.stageX, touch.stageY);
  while (node && node !== owner) node = node.parent;
  return node !== null || owner === stageRoot;
}
