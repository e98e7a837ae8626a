/** How long a thrown content glides on: the way left shrinks to a third in that many milliseconds. */
const GLIDE_MS = 325;
const ANIMATE_MS = 80;
/** Strength of the spring that pulls the content back to its edge, per millisecond. */
const SPRING = 0.012;
/** What is left of a finger's move beyond the edge. */
const RUBBER = 0.4;
const CLOSE = 0.5;
const FRAME_MS = 33;
/** The speed of a finger is that of its last moments: frames come unevenly, and its moves do too. */
const SPEED_MS = 110;
const SAMPLES = 8;

/**
 * Movement of a scrolled content in one direction. Positions count from the content's start, speeds in pixels a
 * millisecond.
 */
export class ScrollAxis {
  view = 0;
  content = 0;
  /** Beyond 0 and `max` while it bounces. */
  raw = 0;
  speed = 0;
  bounce = true;
  /** Where a content that would come to rest there shall rest instead. */
  snap: ((position: number, from: number) => number) | null = null;
  private motion: 'rest' | 'glide' | 'spring' = 'rest';
  private target = 0;
  private left = 0;
  private slowness = GLIDE_MS;
  private heldFrom = 0;
  /** Where the finger had brought it in the last few frames. */
  private readonly places = new Float64Array(SAMPLES);
  private readonly times = new Float64Array(SAMPLES);
  private latest = 0;

  get max(): number {
    return Math.max(0, this.content - this.view);
  }

  get position(): number {
    return Math.max(0, Math.min(this.max, this.raw));
  }

  get moving(): boolean {
    return this.motion !== 'rest';
  }

  /** Where it comes to rest, as far as that is known. */
  get destination(): number {
    return this.motion === 'glide' ? Math.max(0, Math.min(this.max, this.target)) : this.position;
  }

  set(position: number): void {
    this.rest();
    this.raw = Math.max(0, Math.min(this.max, position));
  }

  animateTo(position: number): void {
    this.glideTo(Math.max(0, Math.min(this.max, position)), ANIMATE_MS);
  }

  /** Moves the position by that much when content before what is in view has grown or shrunk; a movement goes on. */
  shift(by: number): void {
    this.raw += by;
    this.target += by;
    this.heldFrom += by;
    for (let i = 0; i < SAMPLES; i++) this.places[i]! += by;
  }

  /** Stops below the finger. */
  hold(now: number): void {
    this.rest();
    this.heldFrom = this.raw;
    this.places.fill(this.raw);
    this.times.fill(now);
  }

  drag(by: number): void {
    const finger = this.stretch(this.raw, 1 / RUBBER) + by;
    this.raw = this.bounce ? this.stretch(finger, RUBBER) : Math.max(0, Math.min(this.max, finger));
  }

  /** Takes down where the finger has brought it, once a frame. */
  track(now: number): void {
    this.places[this.latest] = this.raw;
    this.times[this.latest] = now;
    this.latest = (this.latest + 1) % SAMPLES;
  }

  /** The finger leaves, or is taken away when `thrown` is off. */
  release(now: number, thrown = true): void {
    this.speed = thrown ? this.fingerSpeed(now) : 0;
    const { speed } = this;
    if (this.raw < 0 || this.raw > this.max) {
      this.motion = 'spring';
      return;
    }
    const target = this.raw + speed * GLIDE_MS;
    if (this.snap) this.glideTo(Math.max(0, Math.min(this.max, this.snap(target, this.heldFrom))), GLIDE_MS / 3);
    else if (Math.abs(speed) > 0.05) this.glideTo(target, GLIDE_MS);
    else this.rest();
  }

  /** Moves on by that many milliseconds; returns whether it still moves. */
  step(dt: number): boolean {
    if (this.motion === 'glide') this.glide(dt);
    else if (this.motion === 'spring') this.pull(dt);
    return this.moving;
  }

  rest(): void {
    this.motion = 'rest';
    this.speed = 0;
  }

  private fingerSpeed(now: number): number {
    let since = now;
    let from = this.raw;
    for (let i = 0; i < SAMPLES; i++) {
      const time = this.times[i]!;
      if (now - time > SPEED_MS || time > since) continue;
      since = time;
      from = this.places[i]!;
    }
    return (this.raw - from) / Math.max(FRAME_MS, now - since);
  }

  /** Makes the part of a way beyond the edges longer or shorter. */
  private stretch(place: number, by: number): number {
    const edge = Math.max(0, Math.min(this.max, place));
    return edge + (place - edge) * by;
  }

  private glideTo(target: number, slowness: number): void {
    this.motion = 'glide';
    this.target = target;
    this.slowness = slowness;
    this.left = target - this.raw;
  }

  private glide(dt: number): void {
    this.left *= Math.exp(-dt / this.slowness);
    this.raw = this.target - this.left;
    this.speed = this.left / this.slowness;
    const outside = (this.raw < 0 && this.left < 0) || (this.raw > this.max && this.left > 0);
    if (outside && this.bounce) {
      this.raw = this.position;
      this.motion = 'spring';
    } else if (outside || Math.abs(this.left) < CLOSE) {
      this.raw = Math.round(outside ? this.position : this.target);
      this.rest();
    }
  }

  /** A critically damped spring, exact for any length of the step. */
  private pull(dt: number): void {
    const edge = this.position;
    const away = this.raw - edge;
    const pace = this.speed + SPRING * away;
    const fade = Math.exp(-SPRING * dt);
    this.raw = edge + (away + pace * dt) * fade;
    this.speed = (this.speed - SPRING * pace * dt) * fade;
    const back = away === 0 ? this.speed === 0 : Math.sign(this.raw - edge) !== Math.sign(away);
    if (back || (Math.abs(this.raw - edge) < CLOSE && Math.abs(this.speed) < 0.02)) {
      this.raw = edge;
      this.rest();
    }
  }
}
