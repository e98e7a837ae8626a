import { GEvent } from '@/core/events/GEvent';
import { clock } from '@/engine/clock';
import type { Callback } from '@/engine/events';

/** A countdown that holds during time stops. It fires on the first tick after it has reached 0. */
export class SpaceTimerManager {
  readonly delay = 100;
  /** Milliseconds left. */
  endTime = 0;
  private callback: Callback | null = null;
  private receiver: object | null = null;
  private args: unknown[] = [];
  /** Started, and neither stopped nor over; a time stop holds only the timer. */
  private counting = false;
  private timer = 0;

  setTimerData(callback: Callback, receiver: object | null, ms: number, ...args: unknown[]): void {
    this.callback = callback;
    this.receiver = receiver;
    this.args = args;
    this.endTime = ms;
  }

  initEvent(): void {
    GEvent.event.regist(GEvent.SPACE_STOP, this.onSpaceStop, this);
  }

  onStart(): void {
    this.counting = true;
    this.timer ||= clock.every(this.delay, this.onTick, this);
  }

  onStop(): void {
    this.counting = false;
    this.hold();
  }

  stopEvent(): void {
    GEvent.event.remove(GEvent.SPACE_STOP, this.onSpaceStop, this);
    this.onStop();
  }

  destroy(): void {
    this.stopEvent();
    this.callback = this.receiver = null;
    this.args = [];
    this.endTime = 0;
  }

  private hold(): void {
    clock.clear(this.timer);
    this.timer = 0;
  }

  private onTick(): void {
    if (this.endTime > 0) {
      this.endTime -= this.delay;
      return;
    }
    this.onStop();
    this.callback?.apply(this.receiver, this.args);
  }

  private onSpaceStop(stopped: boolean): void {
    console.log('SpaceTimerManager========收到时空暂停事件::', stopped);
    if (stopped) this.hold();
    else if (this.counting) this.onStart();
  }
}
