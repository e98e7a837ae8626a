import type { Container } from 'pixi.js';
import { type Clock, clock } from '../clock';
import { Dispatcher, Ev, listen } from '../events';
import { stage, type TouchInfo, type WheelInfo } from '../stage';
import { ScrollAxis } from './ScrollAxis';
import type { UIComponent } from './UIComponent';
import { UIObject } from './UIObject';

/** Pixels that a finger may tremble before it drags. */
const DRAG_FROM = 10;
/** A finger on content that moves faster than this catches it and doesn't tap. */
const CATCH_SPEED = 0.1;

const point = { x: 0, y: 0 };

/** Scrolling of a component or list: inertia, bounce, wheel. Raises `Ev.SCROLL` and `Ev.SCROLL_END`. */
export class ScrollPane extends Dispatcher {
  /** Off: neither finger nor wheel scrolls. */
  touchEffect = true;
  readonly across = new ScrollAxis();
  readonly down = new ScrollAxis();
  /** Set by a list, which knows the size of what it shows; otherwise the children tell. */
  measured = false;
  private snapping = false;
  private touchId: number | null = null;
  private dragging = false;
  private lastX = 0;
  private lastY = 0;
  private shownX = 0;
  private shownY = 0;
  private ticking: Clock | null = null;

  constructor(
    private readonly owner: UIComponent,
    private readonly holder: Container,
    private readonly direction: 'vertical' | 'horizontal' | 'both',
  ) {
    super();
    owner.on(Ev.TOUCH_BEGIN, this.begin, this);
    owner.on(Ev.WHEEL, this.turn, this);
    this.refresh();
  }

  /** It scrolls both ways. */
  get isLandscape(): boolean {
    return this.direction === 'both';
  }

  get posX(): number {
    return this.across.position;
  }

  set posX(value: number) {
    this.setPosX(value);
  }

  get posY(): number {
    return this.down.position;
  }

  set posY(value: number) {
    this.setPosY(value);
  }

  /** 0..1 of the way. */
  get percX(): number {
    return this.across.max ? this.posX / this.across.max : 0;
  }

  set percX(value: number) {
    this.setPercX(value);
  }

  get percY(): number {
    return this.down.max ? this.posY / this.down.max : 0;
  }

  set percY(value: number) {
    this.setPercY(value);
  }

  get contentWidth(): number {
    this.refresh();
    return this.across.content;
  }

  get contentHeight(): number {
    this.refresh();
    return this.down.content;
  }

  get viewWidth(): number {
    return this.across.view;
  }

  get viewHeight(): number {
    return this.down.view;
  }

  /** Whether there is more than fits into view. */
  get canScroll(): boolean {
    return this.touchEffect && (this.across.max > 0 || this.down.max > 0);
  }

  get isDragged(): boolean {
    return this.dragging;
  }

  get atBottom(): boolean {
    this.refresh();
    return this.down.raw >= this.down.max - 1;
  }

  get atRight(): boolean {
    this.refresh();
    return this.across.raw >= this.across.max - 1;
  }

  get bounce(): boolean {
    return this.down.bounce;
  }

  set bounce(value: boolean) {
    this.across.bounce = this.down.bounce = value;
  }

  /** Rests on whole pages only; a throw turns one. */
  get snap(): boolean {
    return this.snapping;
  }

  set snap(value: boolean) {
    this.snapping = value;
    for (const axis of [this.across, this.down]) {
      axis.snap = value ? (target, from) => turnPage(target, from, axis.view) : null;
    }
  }

  get pageX(): number {
    return this.across.view ? Math.round(this.across.destination / this.across.view) : 0;
  }

  set pageX(value: number) {
    this.setPosX(value * this.across.view);
  }

  setPosX(value: number, animate = false): void {
    this.moveTo(this.across, value, animate);
  }

  setPosY(value: number, animate = false): void {
    this.moveTo(this.down, value, animate);
  }

  setPercX(value: number, animate = false): void {
    this.refresh();
    this.setPosX(value * this.across.max, animate);
  }

  setPercY(value: number, animate = false): void {
    this.refresh();
    this.setPosY(value * this.down.max, animate);
  }

  scrollTop(animate = false): void {
    this.setPercY(0, animate);
  }

  scrollBottom(animate = false): void {
    this.setPercY(1, animate);
  }

  cancelDragging(): void {
    if (this.touchId === null) return;
    this.letGo();
    this.across.release(clock.now, false);
    this.down.release(clock.now, false);
    this.go();
  }

  /** The content is as large as its parts, also when one of them grows or shrinks. */
  watch(child: Container): void {
    if (!this.measured && child instanceof UIObject) listen(child, Ev.SIZE_CHANGED, this.refresh, this);
  }

  /** Takes over the sizes of view and content, and keeps a resting content inside of its edges. */
  refresh(): void {
    if (this.owner.disposed) return;
    if (!this.measured) {
      let right = 0;
      let bottom = 0;
      for (const child of this.holder.children) {
        if (!(child instanceof UIObject) || !child.isShown) continue;
        right = Math.max(right, child.leftEdge + child.width);
        bottom = Math.max(bottom, child.topEdge + child.height);
      }
      this.setSizes(this.owner.width, this.owner.height, right, bottom);
    }
  }

  setSizes(viewWidth: number, viewHeight: number, contentWidth: number, contentHeight: number): void {
    const { across, down } = this;
    across.view = viewWidth;
    down.view = viewHeight;
    across.content = this.direction === 'vertical' ? 0 : contentWidth;
    down.content = this.direction === 'horizontal' ? 0 : contentHeight;
    if (this.dragging) return;
    if (!across.moving) across.raw = across.position;
    if (!down.moving) down.raw = down.position;
    this.show();
  }

  /** The content has grown by that much in front of what is in view, which stays where it is. */
  shift(x: number, y: number): void {
    this.across.shift(x);
    this.down.shift(y);
    this.shownX += x;
    this.shownY += y;
    this.place();
  }

  dispose(): void {
    this.letGo();
    this.halt();
    this.removeAllListeners();
  }

  private moveTo(axis: ScrollAxis, value: number, animate: boolean): void {
    if (this.owner.disposed || Number.isNaN(value)) return;
    this.refresh();
    if (animate) {
      axis.animateTo(value);
      this.go();
    } else {
      axis.set(value);
      this.show();
    }
  }

  private begin(touch: TouchInfo): void {
    this.refresh();
    if (!this.canScroll || this.touchId !== null) return;
    const speed = Math.max(Math.abs(this.across.speed), Math.abs(this.down.speed));
    this.touchId = touch.touchId;
    this.hold(touch);
    stage.capture(Ev.TOUCH_MOVE, this.move, this);
    stage.capture(Ev.TOUCH_END, this.end, this);
    stage.capture(Ev.TOUCH_CANCEL, this.end, this);
    if (speed > CATCH_SPEED) this.grab(touch);
  }

  private hold(touch: TouchInfo): void {
    this.across.hold(clock.now);
    this.down.hold(clock.now);
    this.locate(touch);
    this.lastX = point.x;
    this.lastY = point.y;
  }

  private grab(touch: TouchInfo): void {
    if (!stage.claimTouch(touch.touchId, this)) {
      this.cancelDragging();
      return;
    }
    this.dragging = true;
    this.hold(touch);
    this.go();
  }

  private move(touch: TouchInfo): void {
    if (touch.touchId !== this.touchId) return;
    this.locate(touch);
    const x = this.lastX - point.x;
    const y = this.lastY - point.y;
    if (this.dragging) {
      this.lastX = point.x;
      this.lastY = point.y;
      this.drag(x, y);
      return;
    }
    const wide = Math.abs(x);
    const high = Math.abs(y);
    const mine = (this.across.max > 0 && wide >= high) || (this.down.max > 0 && high >= wide);
    const way = Math.max(wide, high);
    if (!mine || way <= DRAG_FROM) return;
    this.grab(touch);
    // Leaves out the distance that a finger moves before it drags, so that the content doesn't jump.
    if (this.dragging) this.drag(x * (1 - DRAG_FROM / way), y * (1 - DRAG_FROM / way));
  }

  private drag(x: number, y: number): void {
    if (this.across.max) this.across.drag(x);
    if (this.down.max) this.down.drag(y);
    this.show();
  }

  private end(touch: TouchInfo): void {
    if (touch.touchId !== this.touchId) return;
    const dragged = this.dragging;
    this.letGo();
    this.across.release(clock.now, dragged);
    this.down.release(clock.now, dragged);
    if (dragged || this.across.moving || this.down.moving) this.go();
  }

  private letGo(): void {
    this.touchId = null;
    this.dragging = false;
    stage.uncapture(Ev.TOUCH_MOVE, this.move, this);
    stage.uncapture(Ev.TOUCH_END, this.end, this);
    stage.uncapture(Ev.TOUCH_CANCEL, this.end, this);
  }

  /** The finger in the owner's own pixels, which may be scaled or turned. */
  private locate(touch: TouchInfo): void {
    point.x = touch.stageX;
    point.y = touch.stageY;
    this.owner.toLocal(point, undefined, point as never);
  }

  private turn(wheel: WheelInfo): void {
    if (!this.touchEffect || this.dragging) return;
    this.refresh();
    const axis = this.down.max ? this.down : this.across;
    const delta = axis === this.across && wheel.deltaX ? wheel.deltaX : wheel.deltaY;
    const from = axis.destination;
    const target = axis.snap ? axis.snap(from + Math.sign(delta) * axis.view, from) : from + delta;
    const to = Math.max(0, Math.min(axis.max, target));
    // At its end it leaves the wheel to what it lies in.
    if (to === from) return;
    wheel.stopPropagation();
    this.moveTo(axis, to, true);
  }

  private go(): void {
    if (this.ticking || this.owner.disposed) return;
    this.ticking = clock;
    this.ticking.onFrame(this.tick, this);
  }

  private halt(): void {
    this.ticking?.offFrame(this.tick, this);
    this.ticking = null;
  }

  private tick(dt: number, now: number): void {
    if (this.dragging) {
      this.across.track(now);
      this.down.track(now);
      return;
    }
    this.across.step(dt);
    this.down.step(dt);
    this.show();
    if (this.across.moving || this.down.moving || this.dragging) return;
    this.halt();
    this.emit(Ev.SCROLL_END, this);
  }

  /** Puts the content where it is now, and tells when that is another place. */
  private show(): void {
    const { raw: x } = this.across;
    const { raw: y } = this.down;
    this.place();
    if (x === this.shownX && y === this.shownY) return;
    this.shownX = x;
    this.shownY = y;
    this.emit(Ev.SCROLL, this);
  }

  private place(): void {
    this.holder.position.set(-this.across.raw, -this.down.raw);
  }
}

/** The page to rest on: the next one as soon as the content has clearly left its own. */
function turnPage(target: number, from: number, size: number): number {
  if (!size) return target;
  const moved = (target - from) / size;
  return (Math.round(from / size) + (Math.abs(moved) > 0.15 ? Math.sign(moved) : 0)) * size;
}
