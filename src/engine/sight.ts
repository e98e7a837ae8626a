import type { Container } from 'pixi.js';
import { clock } from './clock';
import { Ev } from './events';

/** Milliseconds that a player needs to see a change and to hold his finger back. */
const REST = 400;

export const NEVER = Number.NEGATIVE_INFINITY;

/** What decides whether a tap on an object counts. */
export interface Seen {
  /** When it came up, or began to stand for something else. */
  changedAt: number;
  /** A tap only leads on, as in a dialogue: it counts at once. */
  leadsOn: boolean;
}

/** The innermost object that listens for taps: a tap belongs to it. */
export const tapOwner = (path: readonly Container[]): (Container & Partial<Seen>) | undefined =>
  path.find((node) => node.listenerCount(Ev.TAP) > 0);

/**
 * A tap counts only once the finger has rested for 400 ms since what lies there has changed. So whoever taps on and on
 * never confirms what has come up under his finger, and whoever has looked is never held up, however fast he goes on.
 */
class Sight {
  private touchedAt = NEVER;
  /** Changes up to this time count as seen: the finger has rested since. */
  private seen = NEVER;

  touched(): void {
    this.seen = this.seenUntil;
    this.touchedAt = clock.now;
  }

  /** `path` leads from what the finger hits to the stage. */
  hasSeen(path: readonly Container[]): boolean {
    const { seenUntil } = this;
    const owner = tapOwner(path);
    if (owner?.leadsOn) return true;
    return !path.slice(owner && path.indexOf(owner)).some((node) => (node as Partial<Seen>).changedAt! > seenUntil);
  }

  private get seenUntil(): number {
    // A clock that has begun anew counts as a rest.
    return Math.abs(clock.now - this.touchedAt) >= REST ? clock.now - REST : this.seen;
  }
}

export const sight = new Sight();
