import type { Container, PointData, Rectangle } from 'pixi.js';
import { clock } from './clock';
import { Ev } from './events';

/** Milliseconds that a player needs to see a change and to hold his finger back. */
const REST = 400;
/** Within so many pixels a finger means the same place. */
const SAME_PLACE = 40;

export const NEVER = Number.NEGATIVE_INFINITY;

/** What decides whether a tap on an object counts. */
export interface Seen {
  /** When it began to stand for something else. */
  changedAt: number;
  /** A tap only leads on, as in a dialogue: it always counts. */
  leadsOn: boolean;
}

/** The innermost object that listens for taps: a tap belongs to it. */
export const tapOwner = (path: readonly Container[]): (Container & Partial<Seen>) | undefined =>
  path.find((node) => node.listenerCount(Ev.TAP) > 0);

const isRecent = (time: number): boolean => Math.abs(clock.watched - time) < REST;

/**
 * While a finger taps on at one place, only what it began with takes its taps, until it has rested for 400 ms. Anywhere
 * else a tap counts, unless in the last 400 ms what lies there began to stand for something else, or a window closed there,
 * and not by the tap before.
 */
class Sight {
  /** The last tap on what the finger began with. */
  private tap: { at: PointData; owner: Container | undefined; time: number } | null = null;
  private touchedAt = NEVER;
  private closed: { area: Rectangle; time: number } | null = null;

  /** `path` leads from what the finger hits to the stage. */
  hasSeen(at: PointData, path: readonly Container[]): boolean {
    const { tap, closed } = this;
    const owner = tapOwner(path);
    if (owner?.leadsOn) return true;
    const around = path.slice(owner && path.indexOf(owner)) as readonly Partial<Seen>[];
    const changedAt = Math.max(...around.map((node) => node.changedAt ?? NEVER));
    if (tap && this.goesOn(at)) return owner === tap.owner && changedAt < tap.time;
    if (closed && isRecent(closed.time) && closed.area.contains(at.x, at.y)) return false;
    return !isRecent(changedAt) || changedAt === tap?.time;
  }

  touched(at: PointData): void {
    if (this.goesOn(at)) this.touchedAt = clock.watched;
  }

  tapped(at: PointData, path: readonly Container[]): void {
    const owner = tapOwner(path);
    if (!this.goesOn(at) || owner === this.tap?.owner) this.tap = { at, owner, time: clock.watched };
    this.touchedAt = clock.watched;
  }

  windowCloses(area: Rectangle): void {
    if (clock.watched !== this.touchedAt) this.closed = { area, time: clock.watched };
  }

  private goesOn({ x, y }: PointData): boolean {
    const { tap } = this;
    return !!tap && isRecent(this.touchedAt) && Math.hypot(x - tap.at.x, y - tap.at.y) <= SAME_PLACE;
  }
}

export const sight = new Sight();
