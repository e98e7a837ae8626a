import { TimeBattle } from '@/core/time/TimeBattle';
import { clock } from '@/engine/clock';
import { Track } from './Track';
import { type ObjectId, Tracker } from './Tracker';

const LINGER = 1000;
/** How long a track at its end waits for the next, so that tracks join without a stop. */
const FOLLOW_UP = 200;

export class objMove_node extends Track {
  /** The member's place in the party. */
  moveOrd = 0;
  /** When it reached its end; null while it moves. */
  timeWait: number | null = null;
}

/** Moves the members of the own party along their tracks. The done callback gets the member's scene key. */
export class objMove extends Tracker<objMove_node, string> {
  static DEBUG_QUEUE_MOVE = false;
  private static made: objMove | null = null;
  private func_moveNext: ((id: number, ord: number) => void) | null = null;
  private obj_moveNext: object | null = null;

  static get I(): objMove {
    return (objMove.made ??= new objMove(objMove_node, TimeBattle.QUEUE_MOVE, LINGER));
  }

  /** Registers a member that stands at that pixel. */
  forView(id: ObjectId, x: number, y: number, ord: number): void {
    this.stand(id, x, y).moveOrd = ord;
  }

  forMove(id: ObjectId, x: number, y: number, timeMs: number, ord: number): void {
    if (objMove.DEBUG_QUEUE_MOVE && !this.trackOf(id)) console.log('= > [objMove] forMove without a record ', id);
    const track = this.trackOf(id) ?? this.stand(id, x, y);
    track.moveOrd = ord;
    track.timeWait = null;
    this.start(track, x, y, timeMs);
  }

  /** The callback comes when a track reaches its end, and may give the next one. */
  regMoveNext(callback: (id: number, ord: number) => void, owner: object | null): void {
    this.func_moveNext = callback;
    this.obj_moveNext = owner;
  }

  isMoveing(id: ObjectId): boolean {
    const track = this.trackOf(id);
    return track?.timeWait === null && this.running.includes(track);
  }

  protected step(dt: number): void {
    this.advanceAll(dt);
    this.func_moveUpdate?.call(this.obj_moveUpdate);
  }

  protected arrived(track: objMove_node): void {
    if (track.timeWait === null) {
      track.timeWait = clock.now;
      this.func_moveNext?.call(this.obj_moveNext, track.ID, track.moveOrd);
    } else if (clock.now >= track.timeWait + FOLLOW_UP) {
      this.takeOff(track);
      this.func_moveDone?.call(this.obj_moveDone, track.ServerKey);
    }
  }

  protected override clearCallbacks(): void {
    super.clearCallbacks();
    this.func_moveNext = this.obj_moveNext = null;
  }
}
