/*
 * Turns touches on an on-screen stick into walk, dash and stop commands for listeners on the event
 * bus. A touch sets the time at which the charge is complete, each pull beyond the dead zone sends
 * a run command, and a frame callback starts the dash if the stick is then merely held. Letting go
 * sends a run command with speed 0 and the end event. The charge state lives in `GConst.isCharge`,
 * outside this class, so other code can see it.
 */
import { toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { QueueMgr } from '@/scene/move/QueueMgr';
import { Scope } from '@/ui/windows/Scope';
import { JoystickModule, StickEvent, type StickMove, type StickView } from './JoystickModule';

const Speed = { still: 0, walk: 2, dash: 4 } as const;
/** Pixels around the centre in which a pull changes nothing. */
const DEAD_ZONE = 20;
/** Row of the attribute that shortens the charge before a dash. */
const QUICK_DASH = 149;

/**
 * The table row names the field of the player's details that holds the reduction. If the row, the
 * field or a usable number is missing, the full `CHARGE_TIME` applies. If it were 1000 and the
 * field held 300, the delay would be 700.
 */
function chargeDelay(): number {
  const field = LocalConfig.mStove.attrIdData[QUICK_DASH]?.shuxing_type;
  return GConst.CHARGE_TIME - ((field && toInt(Reflect.get(GameService.myDetail.myDetail, field))) || 0);
}

/**
 * Adds the three events to the bus's typed list by declaration merging; the arguments of
 * `YAOKONG_RUN` must match what `raiseRun` passes.
 */
declare module '@/core/events/GEvent' {
  interface BusEvents {
    YAOKONG_END: [];
    YAOKONG_RUN: [dir: number, speed: number, angle: number];
    YAOKONG_START: [];
  }
}

/** Turns the stick's events into movement commands on the event bus. Holding it long enough starts a dash. */
export class NewJoyStick {
  readonly stick: JoystickModule;
  private readonly eL = new Scope(this);
  private isOn = false;
  private speed: number = Speed.still;
  private dir = 0;
  private angle = 0;
  /**
   * The clock time from which a pull becomes a dash.
   */
  private dashAt = 0;

  constructor(private readonly view: StickView) {
    this.stick = new JoystickModule(view);
  }

  /**
   * `isOn` keeps a second call from adding the listeners twice.
   */
  initEvt(): void {
    if (!this.isOn) {
      this.eL.addEvent(this.stick, StickEvent.begin, this.onJoystickBegin);
      this.eL.addEvent(this.stick, StickEvent.moving, this.onJoystickMoving);
      this.eL.addEvent(this.stick, StickEvent.up, this.onJoystickUp);
    }
    this.view.visible = this.isOn = true;
  }

  removeEvt(): void {
    if (this.isOn) {
      this.stick.clearTouch();
      this.eL.cleanAllLister();
      // Called directly, since its listener has just been removed. Without it, a stick that is
      // held at this moment would leave the character running and the frame callback active.
      this.onJoystickUp();
    }
    this.view.visible = this.isOn = false;
  }

  /**
   * The charge counts from the touch, not from the first pull. Whoever rests in the dead zone
   * until `dashAt` dashes with the first pull.
   */
  private onJoystickBegin(dir: number): void {
    this.dir = dir;
    GConst.isCharge = false;
    this.dashAt = clock.now + chargeDelay();
    GEvent.event.notifyEvent(GEvent.EVENT_ACTION_STOP);
    GEvent.event.notifyEvent(GEvent.YAOKONG_START);
  }

  private onJoystickMoving({ dir, dist, face, angle }: StickMove): void {
    this.angle = angle;
    // A distance of exactly 20 is still inside the dead zone. There no command is sent, and the
    // speed of 0 also keeps `onEnterFrame` from starting a dash.
    this.speed = dist > DEAD_ZONE ? Speed.walk : Speed.still;
    if (this.speed === Speed.still) return;
    QueueMgr.ins.roleDirFace(face);
    this.dir = dir;
    // Starts the timer first, because a listener of the command may release the stick.
    clock.onFrame(this.onEnterFrame, this);
    this.startDashIfCharged();
    this.raiseRun();
    QueueMgr.ins.roleDirYWEff();
  }

  /**
   * A stick held without moving raises no events, so the end of the charge has to be noticed here.
   */
  private onEnterFrame(): void {
    if (this.startDashIfCharged()) this.raiseRun();
  }

  /**
   * True at most once per charge: `isCharge` then blocks it until the next touch or release resets
   * it.
   */
  private startDashIfCharged(): boolean {
    if (this.speed === Speed.still || GConst.isCharge || clock.now < this.dashAt) return false;
    GConst.isCharge = true;
    this.speed = Speed.dash;
    return true;
  }

  /**
   * Direction and angle keep their last values in the final run command; only the speed of 0 marks
   * the stop.
   */
  private onJoystickUp(): void {
    clock.offFrame(this.onEnterFrame, this);
    GConst.isCharge = GConst.JOY_STRICK_MOVEING = false;
    GEvent.event.notifyEvent(GEvent.EVENT_ACTION_STOP);
    this.speed = Speed.still;
    this.raiseRun();
    GEvent.event.notifyEvent(GEvent.YAOKONG_END);
  }

  private raiseRun(): void {
    GEvent.event.notifyEvent(GEvent.YAOKONG_RUN, this.dir, this.speed, this.angle);
  }
}
