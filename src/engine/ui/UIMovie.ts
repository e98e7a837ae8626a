/*
 * Plays a list of frames in a picture, moved on by the shared clock. `show` takes the frames,
 * `play` chooses a part, its rounds and its resting frame, and each tick turns the time passed
 * into frames. The clock is only listened to while the movie runs and has more than one frame. An
 * end callback is given up before it is called, so it runs once.
 */
import { type Clock, clock } from '../clock';
import type { Callback } from '../events';
import { Picture, type PictureSource } from './Picture';
import type { NodeDef } from './schema';
import { UIObject } from './UIObject';
import { UIPackage } from './UIPackage';

/** A frame animation of a package. */
export class UIMovie extends UIObject {
  timeScale = 1;
  private readonly view = this.addChild(new Picture());
  private frames: readonly (PictureSource | null)[] = [];
  private interval = 100;
  private current = 0;
  private passed = 0;
  private runs = true;
  private first = 0;
  /**
   * -1 stands for the final frame here, and in `restOn` for the end of the part.
   */
  private last = -1;
  private restOn = -1;
  private timesLeft = 0;
  private end: { callback: Callback; owner: object | null } | null = null;
  /**
   * The clock while it is being listened to, otherwise null.
   */
  private ticking: Clock | null = null;

  constructor() {
    super();
    this.interactiveChildren = false;
  }

  get playing(): boolean {
    return this.runs;
  }

  set playing(value: boolean) {
    this.runs = value;
    this.tickOrRest();
  }

  get frame(): number {
    return this.current;
  }

  set frame(value: number) {
    // Clamped into the list: with 10 frames, 12 becomes 9. NaN and an empty list give 0.
    this.current = Math.max(0, Math.min(this.frameCount - 1, Math.floor(value) || 0));
    this.passed = 0;
    this.redraw();
  }

  get frameCount(): number {
    return this.frames.length;
  }

  /** Plays a part `times` times (0 endless), then rests on `endAt` and calls back. */
  play(from = 0, to = -1, times = 0, endAt = -1, onEnd: Callback | null = null, owner: object | null = null): void {
    // Whoever waited for the former part is called once the new one is set up, so a `play` from
    // inside that callback isn't overwritten.
    const former = this.end;
    this.end = onEnd && { callback: onEnd, owner };
    this.first = from;
    this.last = to;
    this.restOn = endAt;
    this.timesLeft = times;
    this.frame = from;
    this.playing = true;
    former?.callback.call(former.owner);
    // With fewer than two frames no tick would ever bring the end, so it comes at once.
    if (!this.ticking && this.end) this.finish();
  }

  /** Takes the frames of that movie. */
  show(url: string): void {
    const movie = UIPackage.getMovie(url);
    this.frames = movie?.frames ?? [];
    // At least 1, since `tick` divides by it.
    this.interval = Math.max(1, movie?.interval ?? 100);
    const { width = 0, height = 0 } = this.frames[0]?.texture.orig ?? {};
    this.initWidth = width;
    this.initHeight = height;
    // A movie that already has a width keeps its size, and the frames are drawn to fit that.
    if (!this.width) this.setUISize(width, height);
    this.frame = 0;
    this.tickOrRest();
  }

  override get isPicture(): boolean {
    return true;
  }

  override setupNode(node: NodeDef, owner: UIPackage): void {
    if (!node.movie) return;
    // The frames come first, because `frame` is clamped to their count.
    this.show(owner.resolve(node.movie.src));
    this.frame = node.movie.frame ?? 0;
    this.playing = node.movie.playing ?? true;
  }

  protected override get takesTouches(): boolean {
    return this.hasTouchListeners;
  }

  protected override sizeChanged(): void {
    this.redraw();
  }

  protected override disposing(): void {
    this.runs = false;
    this.tickOrRest();
    // Left to the clock, so that the callback doesn't run in the middle of the teardown.
    if (this.end) clock.once(0, this.end.callback, this.end.owner);
    this.end = null;
    this.view.destroy({ children: true });
  }

  private tickOrRest(): void {
    const moves = this.runs && this.frames.length > 1 && !this.disposed;
    // Acts only on a change, so the clock never holds this listener twice.
    if (moves === (this.ticking !== null)) return;
    this.ticking?.offFrame(this.tick, this);
    this.ticking = moves ? clock : null;
    this.ticking?.onFrame(this.tick, this);
  }

  private tick(dt: number): void {
    this.passed += dt * this.timeScale;
    if (this.passed < this.interval) return;
    const last = this.last < 0 ? this.frameCount - 1 : Math.min(this.last, this.frameCount - 1);
    const length = Math.max(1, last - this.first + 1);
    // Counted from the start of the part, and may skip frames after a long tick. With an interval
    // of 100, a part from 2 to 5, frame 5 and 230 passed, `at` is 3 + 2 = 5: one round done, on to
    // frame 3, with 30 kept for the next tick.
    const at = this.current - this.first + Math.floor(this.passed / this.interval);
    this.passed %= this.interval;
    const rounds = Math.floor(at / length);
    if (this.timesLeft > 0 && rounds >= this.timesLeft) {
      this.finish();
      return;
    }
    if (this.timesLeft > 0) this.timesLeft -= rounds;
    this.current = this.first + (at % length);
    this.redraw();
  }

  private finish(): void {
    const { end } = this;
    this.end = null;
    this.timesLeft = 0;
    this.frame = this.restOn < 0 ? (this.last < 0 ? this.frameCount - 1 : this.last) : this.restOn;
    this.playing = false;
    // Called last, when the movie already rests, so the callback can start another part.
    end?.callback.call(end.owner);
  }

  private redraw(): void {
    // Late calls to `frame` still get here after disposal, when the view is destroyed.
    if (this.disposed) return;
    this.view.show(this.frames[this.current] ?? null);
    this.view.draw(this.width, this.height);
  }
}
