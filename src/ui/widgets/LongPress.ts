import { TimeUI } from '@/core/time/TimeUI';
import { clock } from '@/engine/clock';

/** Frames that must pass besides the time: a slow device reports a lifted finger one or two frames late. */
const FRAMES = 3;

/** Tells a finger that rests from one that taps, however slow the device is. Its task in `TimeUI` has a name of its own. */
export class LongPress {
  /** The finger has rested long enough, and still does. */
  isLong = false;
  private pressedAt = 0;
  private frames = 0;

  constructor(
    private readonly task: string,
    private readonly ms: number,
    private readonly act: () => void = () => {},
  ) {}

  begin(): void {
    this.end();
    this.pressedAt = clock.now;
    this.frames = 0;
    TimeUI.I().pushUpdate(this.watch, this, this.task);
  }

  /** The finger was lifted, or has moved. */
  end(): void {
    this.isLong = false;
    TimeUI.I().removeUpdate(this.task);
  }

  private watch(): void {
    if (++this.frames < FRAMES || clock.now - this.pressedAt < this.ms) return;
    TimeUI.I().removeUpdate(this.task);
    this.isLong = true;
    this.act();
  }
}
