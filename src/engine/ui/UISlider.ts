/*
 * Turns a touch on the bar or grip into a value. `begin` takes hold of one touch and follows it
 * through the stage, `move` passes its place to `follow`, and `follow` sets the inherited `value`,
 * whose setter calls `show()` and so moves the grip. The grip is therefore placed from the value,
 * never straight from the finger. `letGo` ends the hold, however it came about.
 */
import { Ev } from '../events';
import { stage, type TouchInfo } from '../stage';
import type { ComponentDef } from './schema';
import type { UIObject } from './UIObject';
import { UIProgress } from './UIProgress';

/** A slider: its child `grip` moves along `bar`. Only the player's changes raise `Ev.CHANGE`. */
export class UISlider extends UIProgress {
  /**
   * Rounds what the player drags to; values set by code stay as given.
   */
  wholeNumbers = false;
  /** Off: the grip stays where code puts it. */
  draggable = true;
  /** A touch on the bar moves the grip there. */
  changeOnClick = true;
  private grip: UIObject | null = null;
  /**
   * The touch that holds the slider, or null; other fingers are ignored meanwhile.
   */
  private touchId: number | null = null;
  /** From the finger to the middle of the grip. */
  private offset = 0;

  constructor() {
    super();
    this.opaque = true;
    this.on(Ev.TOUCH_BEGIN, this.begin, this);
  }

  protected override constructed(def: ComponentDef): void {
    // Looked up before the base class runs, because that ends in `show()`, which already places
    // the grip.
    this.grip = this.getChild('grip');
    super.constructed(def);
    const { value, min, max, whole } = def.slider ?? {};
    this.wholeNumbers = whole ?? false;
    if (min !== undefined) this.min = min;
    if (max !== undefined) this.max = max;
    if (value !== undefined) this.value = value;
  }

  protected override show(): void {
    super.show();
    const { grip } = this;
    if (!grip || this.disposed) return;
    // Where the middle of the grip belongs. With a start of 10, a length of 200 and a part of 0.25
    // that is 60, or 160 when upright, where the least value lies at the bottom.
    const at = this.barStart + this.full * (this.upright ? 1 - this.part : this.part);
    // Moved by the difference, since the grip's position need not be its edge.
    if (this.upright) grip.y += at - (grip.topEdge + grip.height / 2);
    else grip.x += at - (grip.leftEdge + grip.width / 2);
  }

  protected override disposing(): void {
    // The stage would otherwise go on calling a slider that is gone in the middle of a drag.
    this.letGo();
    super.disposing();
  }

  private begin(touch: TouchInfo): void {
    if (!this.draggable || this.touchId !== null) return;
    const { grip } = this;
    const at = this.placeOf(touch);
    const middle = this.upright
      ? (grip?.topEdge ?? 0) + (grip?.height ?? 0) / 2
      : (grip?.leftEdge ?? 0) + (grip?.width ?? 0) / 2;
    const half = grip ? (this.upright ? grip.height : grip.width) / 2 : 0;
    const onGrip = Math.abs(at - middle) <= half;
    if (!onGrip && !this.changeOnClick) return;
    // Keeps the grip from jumping under the finger: caught at 65 with its middle at 60 the offset
    // is -5, so a move to 75 puts the middle at 70. A touch beside the grip centres it on the
    // finger.
    this.offset = onGrip ? middle - at : 0;
    this.touchId = touch.touchId;
    stage.capture(Ev.TOUCH_MOVE, this.move, this);
    stage.capture(Ev.TOUCH_END, this.end, this);
    stage.capture(Ev.TOUCH_CANCEL, this.end, this);
    if (!onGrip) this.follow(at);
  }

  private move(touch: TouchInfo): void {
    if (touch.touchId !== this.touchId) return;
    // A list around it must not begin to scroll.
    if (stage.claimTouch(touch.touchId, this)) this.follow(this.placeOf(touch) + this.offset);
    else this.letGo();
  }

  private end(touch: TouchInfo): void {
    if (touch.touchId === this.touchId) this.letGo();
  }

  private letGo(): void {
    this.touchId = null;
    stage.uncapture(Ev.TOUCH_MOVE, this.move, this);
    stage.uncapture(Ev.TOUCH_END, this.end, this);
    stage.uncapture(Ev.TOUCH_CANCEL, this.end, this);
  }

  private placeOf(touch: TouchInfo): number {
    const { x, y } = this.toLocal({ x: touch.stageX, y: touch.stageY });
    return this.upright ? y : x;
  }

  private follow(at: number): void {
    // Places beyond the ends count as the ends, and a bar without length divides by 1.
    const part = Math.max(0, Math.min(1, (at - this.barStart) / (this.full || 1)));
    const value = this.min + (this.max - this.min) * (this.upright ? 1 - part : part);
    const next = this.wholeNumbers ? Math.round(value) : value;
    // From 0 to 10 in whole numbers, a part of 0.37 gives 4. Small moves that still round to 4
    // stop here, so the grip rests on its step and no event is raised.
    if (next === this.value) return;
    this.value = next;
    this.emit(Ev.CHANGE, this);
  }
}
