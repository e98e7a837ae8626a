import { random } from '../random';
import { easeOf } from '../Tween';
import type { TransitionStep } from './schema';
import type { UIObject } from './UIObject';

type Value = NonNullable<TransitionStep['to']>;
type Target = UIObject & { color?: string; frame?: number };

const DEGREES = 180 / Math.PI;

/** The numbers of a value: one, or two for places and scales, or red, green and blue. */
function numbers(prop: TransitionStep['prop'], value: Value, out: number[]): void {
  if (prop === 'color') {
    const rgb = Number.parseInt(String(value).replace('#', ''), 16) || 0;
    out[0] = rgb >> 16;
    out[1] = (rgb >> 8) & 255;
    out[2] = rgb & 255;
  } else if (Array.isArray(value)) {
    out[0] = value[0];
    out[1] = value[1] ?? value[0];
  } else {
    out[0] = out[1] = Number(value);
  }
}

/** One step of a timeline at work: what it changes, from where to where, and how far it has come. */
export class TransitionTrack {
  readonly at: number;
  readonly ms: number;
  /** When it has run for the last time. */
  readonly end: number;
  from: Value | undefined;
  to: Value | undefined;
  private readonly ease: (t: number) => number;
  private target: Target | null = null;
  private state: 'waiting' | 'running' | 'done' = 'waiting';
  /** Its first and last values are known. */
  private begun = false;
  private reverse = false;
  private homeX = 0;
  private homeY = 0;
  private readonly first: number[] = [0, 0, 0];
  private readonly last: number[] = [0, 0, 0];
  /** How far a shake has moved the target just now. */
  private shakenX = 0;
  private shakenY = 0;

  constructor(readonly step: TransitionStep) {
    this.at = step.at;
    this.ms = Math.max(0, step.ms ?? 0);
    this.end = step.repeat === -1 && this.ms ? Number.POSITIVE_INFINITY : this.at + this.ms * (1 + (step.repeat ?? 0));
    this.from = step.from;
    this.to = step.to;
    this.ease = easeOf(step.ease);
  }

  /** The place that positions count from; it moves along when the target follows the edge of its parent. */
  private get baseX(): number {
    return this.homeX + this.target!.driftX;
  }

  private get baseY(): number {
    return this.homeY + this.target!.driftY;
  }

  /** Makes it ready for a run; positions count from `baseX` and `baseY`. */
  arm(target: UIObject | null, reverse: boolean, baseX: number, baseY: number): void {
    this.target = target;
    this.state = 'waiting';
    this.begun = false;
    this.reverse = reverse;
    this.homeX = baseX - (target?.driftX ?? 0);
    this.homeY = baseY - (target?.driftY ?? 0);
  }

  /** Makes it ready for the next round of the same run. */
  rearm(): void {
    this.state = 'waiting';
  }

  /**
   * Puts the moment into effect; `time` runs from the first step on, also in reverse. Returns whether it just began.
   */
  run(time: number, length: number): boolean {
    if (this.state === 'done') return false;
    const start = this.reverse ? Math.max(0, length - Math.min(this.end, length)) : this.at;
    if (time < start) return false;
    const begins = this.state === 'waiting';
    if (begins) this.begin();
    const runs = this.step.repeat === -1 ? Number.POSITIVE_INFINITY : 1 + (this.step.repeat ?? 0);
    const passed = this.ms ? (time - start) / this.ms : runs;
    if (passed >= runs) {
      this.state = 'done';
      this.set(this.step.yoyo && runs % 2 === 0 ? 0 : 1, true);
    } else {
      const round = Math.floor(passed);
      const part = passed - round;
      this.set(this.step.yoyo && round % 2 ? 1 - this.ease(1 - part) : this.ease(part), false);
    }
    return begins;
  }

  /** Stops where it is; a shaken target comes to rest. */
  halt(): void {
    if (this.target && this.step.prop === 'shake') this.shake(0);
    this.target = null;
  }

  private begin(): void {
    const { prop } = this.step;
    this.state = 'running';
    if (!this.target || this.begun) return;
    this.begun = true;
    const from = this.reverse ? (this.to ?? this.from) : this.from;
    const to = this.reverse && this.ms ? this.from : (this.to ?? this.from);
    this.read(this.first);
    for (let i = 0; i < 3; i++) this.last[i] = this.first[i]!;
    if (from !== undefined) numbers(prop, from, this.first);
    if (to !== undefined) numbers(prop, to, this.last);
  }

  private read(out: number[]): void {
    const target = this.target!;
    const { prop } = this.step;
    out[1] = out[2] = 0;
    if (prop === 'xy') {
      out[0] = target.x - this.baseX;
      out[1] = target.y - this.baseY;
    } else if (prop === 'scale') {
      out[0] = target.scale.x;
      out[1] = target.scale.y;
    } else if (prop === 'x') out[0] = target.x - this.baseX;
    else if (prop === 'y') out[0] = target.y - this.baseY;
    else if (prop === 'rotation') out[0] = target.rotation * DEGREES;
    else if (prop === 'color') numbers('color', target.color ?? '#ffffff', out);
    else if (prop === 'shake') out[0] = 0;
    else out[0] = Number(target[prop] ?? 0);
  }

  private set(part: number, finished: boolean): void {
    const { target } = this;
    if (!target || target.disposed) return;
    const { prop } = this.step;
    const a = this.between(0, part);
    const b = this.between(1, part);
    if (prop === 'xy') target.setXY(this.baseX + a, this.baseY + b);
    else if (prop === 'scale') target.scale.set(a, b);
    else if (prop === 'x') target.x = this.baseX + a;
    else if (prop === 'y') target.y = this.baseY + a;
    else if (prop === 'rotation') target.rotation = a / DEGREES;
    else if (prop === 'alpha') target.alpha = a;
    else if (prop === 'visible') target.visible = a > 0.5;
    else if (prop === 'frame') target.frame = Math.floor(a);
    else if (prop === 'shake') this.shake(finished ? 0 : a || b);
    else if (prop === 'color') {
      const c = this.between(2, part);
      target.color = `#${((1 << 24) | (a << 16) | (b << 8) | c).toString(16).slice(1)}`;
    } else target[prop] = a;
  }

  private between(index: number, part: number): number {
    const last = this.last[index]!;
    return part === 1 ? last : this.first[index]! + (last - this.first[index]!) * part;
  }

  private shake(strength: number): void {
    const x = strength ? (random() * 2 - 1) * strength : 0;
    const y = strength ? (random() * 2 - 1) * strength : 0;
    this.target!.setXY(this.target!.x - this.shakenX + x, this.target!.y - this.shakenY + y);
    this.shakenX = x;
    this.shakenY = y;
  }
}
