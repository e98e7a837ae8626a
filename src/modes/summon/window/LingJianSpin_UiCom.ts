/*
 * Turns three wheels until they rest on given slots, then waits for a tap. `startSpin` aims the
 * wheels and starts a timer; `update` moves them by the time that has passed, and `draw` copies
 * their angles to the pictures. The motion itself lies in `LingJianSpinData`, one object per
 * wheel. `hideWin` ends the reveal and runs the callback of `startSpin`.
 */
import { raise } from '@/core/events/GEvent';
import { clock } from '@/engine/clock';
import { type UILoader, view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { LingJianSpinData, type WheelKind } from './spin';

const VIEW = view('lingjian', 'center');

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** The player has dismissed the wheels. */
    LJZC_SPIN_DONE: [];
  }
}

/** The boss's element, its stars, and its kind. */
const WHEELS: readonly WheelKind[] = [
  { slots: 8, toward: 1, lightOffset: 0, shift: [-12.5, -10] },
  { slots: 5, toward: -1, lightOffset: -36, shift: [0, 0] },
  { slots: 3, toward: 1, lightOffset: 120, shift: [40, 20] },
];
/** Once so many wheels have finished, a tap ends the reveal. */
const ENOUGH = 2;
/**
 * Milliseconds between updates, about 30 a second.
 */
const FRAME = 33;

/** Three wheels that come to rest on what the new boss is like. */
export class LingJianSpin_UiCom extends ScreenPart {
  /**
   * In the same order as `faces` and as the slots of `startSpin`, because all three are matched by
   * index.
   */
  private readonly wheels = WHEELS.map((kind) => new LingJianSpinData(kind));
  private readonly faces: readonly (readonly [face: UILoader, light: UILoader])[];
  private done: (() => void) | null = null;
  private lastTime = 0;

  constructor(
    private readonly center: ShownBy<typeof VIEW>,
    picture: (file: string) => string,
  ) {
    super();
    const { m_n2, m_n3, m_n4, m_n36, m_n30, m_n24 } = center;
    this.faces = [
      [m_n2, m_n36],
      [m_n3, m_n30],
      [m_n4, m_n24],
    ];
    for (const [i, [face, light]] of this.faces.entries()) {
      face.url = picture(`wheel_${i}`);
      light.url = picture(`light_${i}`);
    }
    center.visible = false;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.center.m_n7, this.hideWin);
    this.eL.atStop(() => (this.center.visible = false));
  }

  /** Slots of the three wheels; calls back once the player has dismissed them. */
  startSpin(slots: readonly [element: number, stars: number, kind: number], done: () => void): void {
    this.done = done;
    for (const [i, wheel] of this.wheels.entries()) wheel.aim(slots[i]!);
    this.center.visible = true;
    this.center.m_t0.play();
    // Taken at the start, so the first step covers the time since now and not the time since an
    // earlier spin.
    this.lastTime = clock.now;
    this.eL.every(FRAME, this.update);
    this.draw();
  }

  private update(): void {
    // Measured and not assumed: if a tick comes after 50 ms instead of 33, the wheels move on by
    // 50 and the spin takes no longer.
    const ms = clock.now - this.lastTime;
    this.lastTime = clock.now;
    // `map` steps all the wheels. A `some` here would stop at the first moving wheel and leave the
    // rest standing.
    const moving = this.wheels.map((wheel) => wheel.step(ms));
    this.draw();
    if (!moving.includes(true)) this.eL.cancel(this.update);
  }

  private draw(): void {
    for (const [i, wheel] of this.wheels.entries()) {
      const [face, light] = this.faces[i]!;
      [face.angle, light.angle] = wheel.angles;
    }
  }

  private hideWin(): void {
    // Taps before that are ignored, so the reveal can't be dismissed before two wheels have come
    // to rest.
    if (LingJianSpinData.COUNT_FINISH < ENOUGH) return;
    const { done } = this;
    // Cleared before it is called, so a second tap can't run it again and a new spin started from
    // within it keeps its own callback.
    this.done = null;
    // The third wheel may still be turning, in which case the timer is running.
    this.eL.cancel(this.update);
    this.center.visible = false;
    raise('LJZC_SPIN_DONE');
    done?.();
  }
}
