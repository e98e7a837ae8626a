import { random } from '@/engine/random';

/** The movement of a wheel of the reveal: full speed for half of the way, then ever slower until it rests. */

const WHOLE_TURNS = 1440;
/** A wheel rests a little beside the middle of its slot, by this share of the slot. */
const JITTER = 0.2;
const TIME = { base: 5000, least: -100, most: 800 };
/** A wheel counts as finished this long after its time. */
const AFTERMATH = 1000;

/** From `low` in whole steps up to `high`. */
export const getRandom = (low: number, high: number): number => low + Math.round(random() * (high - low));

/** What tells the three wheels apart. */
export interface WheelKind {
  slots: number;
  /** 1 turns clockwise, -1 the other way. */
  toward: 1 | -1;
  /** Degrees between the light and the pointer. */
  lightOffset: number;
  /** Degrees that are added to the slow and to the fast part of the way. */
  shift: readonly [slow: number, fast: number];
}

/** One wheel of the reveal. */
export class LingJianSpinData {
  /** Wheels that have finished since the last start. */
  static COUNT_FINISH = 0;

  now_angle = 0;
  private slowWay = 0;
  private fastWay = 0;
  private time = 0;
  private slowTime = 0;
  private isSlowing = false;
  private isFinished = true;

  constructor(readonly kind: WheelKind) {}

  get spin_gird_ang(): number {
    return 360 / this.kind.slots;
  }

  /** Prepares a spin that ends on a slot. */
  aim(slot: number): void {
    const { spin_gird_ang: width, kind } = this;
    const way = slot * width + getRandom(-JITTER * width, JITTER * width) + WHOLE_TURNS;
    const split = getRandom(-180, 180);
    const [slow, fast] = kind.shift;
    this.setStartPos(way / 2 + split + slow, way / 2 - split + fast, TIME.base + getRandom(TIME.least, TIME.most));
  }

  setStartPos(slowWay: number, fastWay: number, time: number): void {
    Object.assign(this, { slowWay, fastWay, time, now_angle: 0, slowTime: 0, isSlowing: false, isFinished: false });
    LingJianSpinData.COUNT_FINISH = 0;
  }

  /** Moves on; false once the wheel has finished. */
  step(ms: number): boolean {
    if (this.isFinished) return false;
    const speed = (2 * this.slowWay) / this.time;
    if (!this.isSlowing) {
      this.now_angle += speed * ms;
      this.isSlowing = this.now_angle >= this.fastWay;
      return true;
    }
    const rest = this.slowWay + this.fastWay;
    const current = speed - (speed / this.time) * this.slowTime;
    const isMoving = current >= 0 && this.now_angle + current * ms < rest;
    this.now_angle = isMoving ? this.now_angle + current * ms : rest;
    this.slowTime += ms;
    if (!isMoving && this.slowTime > this.time + AFTERMATH) {
      this.isFinished = true;
      LingJianSpinData.COUNT_FINISH++;
    }
    return !this.isFinished;
  }

  /** Degrees of the wheel's face, and of the light on the slot at the pointer. */
  get angles(): readonly [face: number, light: number] {
    const { toward, lightOffset } = this.kind;
    const face = toward * this.now_angle;
    return [face, ((face + lightOffset) % this.spin_gird_ang) - lightOffset];
  }
}
