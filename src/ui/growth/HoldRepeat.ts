import { Ev } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import type { UIObject } from '@/engine/ui';
import { ScreenPart } from '../windows/ScreenPart';

const TICK_MS = 100;
/** A press that ends before this tick is a tap. */
export const FIRST_REPEAT = 10;
const LAST_TICK = 999;
/** A resting finger trembles by a few pixels. */
const SLOP = 12;

export interface HoldHandlers {
  step(): void;
  /** Called on every tick from the tenth on; false ends the hold. */
  repeat(tick: number): boolean;
  canHold(): boolean;
}

/** A button that steps once on a tap and repeats while it is held. */
export class HoldRepeat extends ScreenPart {
  private ticks = 0;
  private pressedAt: { x: number; y: number } | null = null;

  constructor(
    private readonly button: UIObject,
    private readonly handlers: HoldHandlers,
  ) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addEvent(this.button, Ev.TOUCH_BEGIN, this.press);
    this.eL.addEvent(this.button, Ev.TOUCH_MOVE, this.move);
    this.eL.addEvent(this.button, Ev.TOUCH_END, this.release);
    this.eL.addEvent(this.button, Ev.TOUCH_CANCEL, this.cancel);
    this.eL.atStop(this.cancel);
  }

  /** Ends the hold; lifting the finger afterwards does nothing. */
  cancel(): void {
    this.eL.cancel(this.tick);
    this.ticks = 0;
    this.pressedAt = null;
  }

  private press({ stageX, stageY }: TouchInfo): void {
    this.cancel();
    this.pressedAt = { x: stageX, y: stageY };
    if (this.handlers.canHold()) this.eL.every(TICK_MS, this.tick);
  }

  private move({ stageX, stageY }: TouchInfo): void {
    const { pressedAt } = this;
    if (pressedAt && Math.hypot(stageX - pressedAt.x, stageY - pressedAt.y) > SLOP) this.eL.cancel(this.tick);
  }

  private release(): void {
    const isTap = this.pressedAt !== null && this.ticks < FIRST_REPEAT;
    this.cancel();
    if (isTap) this.handlers.step();
  }

  private tick(): void {
    if (++this.ticks < FIRST_REPEAT) return;
    if (!this.handlers.repeat(this.ticks) || this.ticks >= LAST_TICK) this.cancel();
  }
}
