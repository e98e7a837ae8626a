import { GEvent } from '@/core/events/GEvent';
import { clock } from '@/engine/clock';
import { QueueMgr } from '../move/QueueMgr';

/** Cells within which an event is touched. */
export const TOUCH_REACH = 12;
/** Milliseconds between two touches of an event. */
export const TOUCH_PAUSE = 2000;
const MARK_DELAY = 1000;
const CONTROLS_DELAY = 500;

/** Keeps an event that the player stands beside from opening again and again. */
export class AutoOpenMarks {
  /** Ids whose pop-up is open, or has only just closed. */
  private marks = new Set<number>();
  /** When each was touched or lost its mark. */
  private readonly stamps = new Map<number, number>();
  /** The player's largest distance since the touch, squared, by event, until the player leaves its reach. */
  private readonly stays = new Map<number, number>();

  has(id: number): boolean {
    return this.marks.has(id);
  }

  /**
   * Whether a player at that distance (squared) comes to the event. Walking away after a touch doesn't count. With
   * `turning`, coming nearer again does.
   */
  isMet(id: number, squared: number, turning = false): boolean {
    if (squared > TOUCH_REACH ** 2) {
      this.stays.delete(id);
      return false;
    }
    const farthest = this.stays.get(id);
    if (farthest === undefined || (turning && squared < farthest)) return true;
    this.stays.set(id, Math.max(farthest, squared));
    return this.has(id);
  }

  /** Stops the party and marks the event; false when it may not open now. */
  touch(id: number, squared: number): boolean {
    if (this.has(id) || clock.now - (this.stamps.get(id) ?? -Infinity) <= TOUCH_PAUSE) return false;
    QueueMgr.ins.stopForceTheOppositeDirection();
    this.marks.add(id);
    this.stays.set(id, squared);
    this.stamps.set(id, clock.now);
    GEvent.event.notifyEvent(GEvent.YAOKONG_CT_IS_SHOW, 1);
    clock.once(CONTROLS_DELAY, () => GEvent.event.notifyEvent(GEvent.YAOKONG_CT_IS_SHOW, 0));
    return true;
  }

  /** Lets the events beside the player open again: a lost connection may have closed their pop-ups. */
  forgetTouches(): void {
    this.marks = new Set();
    this.stays.clear();
  }

  releaseSoon(id: number): void {
    const { marks } = this;
    clock.once(MARK_DELAY, () => {
      // The marks of another map: its ids mean other events.
      if (marks !== this.marks) return;
      marks.delete(id);
      this.stamps.set(id, clock.now);
    });
  }

  reset(): void {
    this.marks = new Set();
    this.stamps.clear();
    this.stays.clear();
  }
}
