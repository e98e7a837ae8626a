/*
 * Turns one touch into stick events: `begin`, throttled `moving` and `up`. `start` captures a
 * touch id and fixes the centre; `move` stores the pull and `processMove` places the knob and
 * emits. `end` and `cancel` both finish through `letGo`. Touches come from the view itself or,
 * after `initEvent`, from other controls over the bus. Listeners that last as long as the stick
 * sit in `eL`, those of the captured touch in `held`.
 */
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { MapUtil } from '@/core/geometry/MapUtil';
import { clock } from '@/engine/clock';
import { Dispatcher, Ev } from '@/engine/events';
import { stage, type TouchInfo } from '@/engine/stage';
import { UIRoot, view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ShownBy } from '@/ui/windows/createView';
import { Scope } from '@/ui/windows/Scope';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    COPY_JOYSTICK_CANCEL: [];
    COPY_JOYSTICK_END: [touch: TouchInfo];
    COPY_JOYSTICK_MOVE: [touch: TouchInfo];
  }
}

export const STICK = view('dixiacheng_fuben', 'joystick');
export type StickView = ShownBy<typeof STICK>;

export const StickEvent = { begin: 'JoystickBegin', moving: 'JoystickMoving', up: 'JoystickUp' } as const;

export interface StickMove {
  /** 0 is up, then clockwise to 7. */
  dir: number;
  /** From the centre to the finger, not clamped. */
  dist: number;
  face: number;
  /** Whole degrees; y grows downward. */
  angle: number;
}

const NO_TOUCH = -1;
/** At most one move is processed in this many milliseconds. */
const GATE = 60;
/** The pointer is drawn pointing up. */
const POINTER_TURN = 90;

/**
 * Right is 0, down 90, up -90. The final `|| 0` turns the -0 that truncation gives for small
 * negative angles into a plain 0.
 */
const degrees = (dx: number, dy: number): number => Math.trunc((Math.atan2(dy, dx) * 180) / Math.PI) || 0;
const within = (value: number, low: number, high: number): number => Math.max(low, Math.min(high, value));
/**
 * Keeps the sign, since the limit points the same way as the value. With a pull of (300, 300) each
 * limit is 70, so the knob stops at (70, 70); a pull of (30, 30) stays as it is.
 */
const noFurther = (value: number, limit: number): number => (Math.abs(value) > Math.abs(limit) ? limit : value);

/** The on-screen stick: captures one touch, moves the knob and raises the `StickEvent`s. */
export class JoystickModule extends Dispatcher {
  readonly radius = 100;
  /**
   * One object serves all moves and is overwritten before each emit, so a listener must copy the
   * numbers it wants to keep.
   */
  private readonly msgSend: StickMove = { dir: 10, dist: 10, face: 10, angle: 0 };
  private readonly eL = new Scope(this);
  /** Listeners and the gate timer of the captured touch. */
  private readonly held = new Scope(this);
  /**
   * Where the view places the base; `clearTouch` returns it there after it has followed a finger.
   */
  private readonly rest: Readonly<{ x: number; y: number }>;
  private readonly centre = { x: 0, y: 0 };
  /**
   * The latest offset from the centre to the finger, kept so that a delayed `processMove` uses the
   * newest position.
   */
  private readonly pull = { x: 0, y: 0 };
  private touchId = NO_TOUCH;
  private isGateOpen = true;
  /** The finger moved while the gate was closed. */
  private isMoveWaiting = false;

  constructor(private readonly view: StickView) {
    super();
    const { m_joystick: knob, m_joystick_center: base, m_joystick_touch: area } = view;
    knob.flipsByTap = false;
    base.url = cacheCDN.battle().markUrl('0.png');
    this.rest = { x: base.x, y: base.y };
    // In follow mode a touch anywhere in the area starts the stick under the finger; otherwise
    // only the base itself reacts.
    area.visible = GConst.ROCKER_FOLLOW;
    base.touchable = !GConst.ROCKER_FOLLOW;
    this.eL.addEvent(GConst.ROCKER_FOLLOW ? area : base, Ev.TOUCH_BEGIN, this.start);
  }

  /** Lets other controls forward their touches, and other screens cancel the stick. */
  initEvent(): void {
    this.eL.addNotifyEvent(GEvent.COPY_JOYSTICK_MOVE, this.forwardedMove);
    this.eL.addNotifyEvent(GEvent.COPY_JOYSTICK_END, this.end);
    this.eL.addNotifyEvent(GEvent.COPY_JOYSTICK_CANCEL, this.cancel);
    // The end of a touch is lost when the app goes to the background.
    this.eL.addNotifyEvent(GEvent.ENTER_BG, this.cancel);
  }

  clearTouch(): void {
    this.touchId = NO_TOUCH;
    this.isMoveWaiting = false;
    // Comes before the check for a disposed view, so the stage listeners and the timer go even
    // when the view is already gone.
    this.held.cleanAllLister();
    if (this.view.disposed) return;
    const { m_joystick: knob, m_joystick_center: base, m_resting: restingKnob } = this.view;
    knob.m_thumb.angle = 0;
    knob.selected = false;
    restingKnob.visible = true;
    base.setXY(this.rest.x, this.rest.y);
  }

  /**
   * Ends a held touch without emitting `up`, and then drops the lasting listeners too.
   */
  release(): void {
    this.clearTouch();
    this.eL.cleanAllLister();
  }

  private start({ touchId, stageX, stageY }: TouchInfo): void {
    const { view, centre, held } = this;
    if (view.disposed) {
      console.error('= > [JoystickModule] the view is gone');
      return;
    }
    GConst.JOY_STRICK_MOVEING = true;
    // A second finger can't take over: the first keeps the stick until its touch ends or is
    // cancelled.
    if (GConst.DISABLE_JOYSTICK || this.touchId !== NO_TOUCH) return;
    this.touchId = touchId;
    const { m_joystick: knob, m_joystick_center: base, m_joystick_touch: area, m_resting: restingKnob } = view;
    const finger = view.rootToLocal(stageX, stageY);
    const from = GConst.ROCKER_FOLLOW ? finger : this.rest;
    // Keeps the centre inside the allowed area. If the area is 400 wide and the finger is at 450,
    // the centre is 400 and the pull already starts at 50 to the right.
    centre.x = within(from.x, 0, area.width);
    centre.y = within(from.y, area.y, UIRoot.inst.height);
    if (GConst.ROCKER_FOLLOW) base.setXY(centre.x, centre.y);
    restingKnob.visible = false;
    knob.selected = true;
    knob.setXY(centre.x, centre.y);
    const angle = degrees(finger.x - centre.x, finger.y - centre.y);
    // The added quarter turn matches the picture: a finger straight above gives -90 + 90 = 0, the
    // pointer as drawn.
    knob.m_thumb.angle = angle + POINTER_TURN;
    held.addEvent(view, Ev.TOUCH_MOVE, this.move);
    // The end is heard on the stage, so lifting the finger outside the view still lets go.
    held.addEvent(stage, Ev.TOUCH_END, this.end);
    held.addEvent(stage, Ev.TOUCH_CANCEL, this.end);
    this.isGateOpen = true;
    // The timer belongs to `held`, so it stops with the touch.
    held.every(GATE, this.openGate);
    this.emit(StickEvent.begin, MapUtil.angleToArpgDir(angle));
  }

  private forwardedMove(touch: TouchInfo): void {
    // A forwarded touch may arrive without a beginning, so its first move captures it. While
    // another touch is held, `move` ignores the foreign id.
    if (this.touchId === NO_TOUCH) this.start(touch);
    this.move(touch);
  }

  private move({ touchId, stageX, stageY }: TouchInfo): void {
    if (GConst.DISABLE_JOYSTICK) {
      // Disabling the stick in the middle of a touch takes effect at the next move, and `up` is
      // still emitted.
      this.cancel();
    } else if (this.view.disposed) {
      console.error('= > [JoystickModule] the view is gone');
      this.clearTouch();
    } else if (touchId === this.touchId) {
      const finger = this.view.rootToLocal(stageX, stageY);
      this.pull.x = finger.x - this.centre.x;
      this.pull.y = finger.y - this.centre.y;
      this.view.m_joystick.m_thumb.angle = degrees(this.pull.x, this.pull.y) + POINTER_TURN;
      // Set even when the move is processed right away, as `processMove` clears it. With the gate
      // closed, moves at 10 and 20 ms only replace `pull`, and the next tick sends the later one.
      this.isMoveWaiting = true;
      if (this.isGateOpen) this.processMove();
    }
  }

  /** A finger that came to rest behind the closed gate sends no further move, so its last one is processed here. */
  private openGate(): void {
    this.isGateOpen = true;
    if (this.isMoveWaiting && !GConst.DISABLE_JOYSTICK) this.processMove();
  }

  private processMove(): void {
    // Closes the gate again, also when called from `openGate`, so the next move waits for another
    // tick.
    this.isGateOpen = this.isMoveWaiting = false;
    const { centre, radius, msgSend: move } = this;
    const { x, y } = this.pull;
    const turn = Math.atan2(y, x);
    this.view.m_joystick.setXY(
      centre.x + noFurther(x, Math.trunc(radius * Math.cos(turn))),
      centre.y + noFurther(y, Math.trunc(radius * Math.sin(turn))),
    );
    move.angle = degrees(x, y);
    move.dir = MapUtil.angleToArpgDir(move.angle);
    move.face = MapUtil.getFaceByAngle(move.angle);
    // The true distance is sent although the knob stops at the radius: a finger 300 away reports
    // 300 while the knob sits at 100.
    move.dist = Math.hypot(x, y);
    this.emit(StickEvent.moving, move);
  }

  private end({ touchId }: TouchInfo): void {
    // The end of any other finger leaves the captured touch alone.
    if (touchId === this.touchId) this.letGo();
  }

  private cancel(): void {
    // Cancel signals also come while nobody holds the stick; without this check each would emit an
    // `up` that had no `begin`.
    if (this.touchId === NO_TOUCH) return;
    console.log('= > [JoystickModule] stop outside ', clock.now);
    this.letGo();
  }

  private letGo(): void {
    // The state is cleared before the event goes out, so listeners of `up` find the stick free for
    // a new touch.
    this.clearTouch();
    if (this.view.disposed) console.error('= > [JoystickModule] the view is gone');
    else this.emit(StickEvent.up);
  }
}
