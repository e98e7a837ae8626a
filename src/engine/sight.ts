import type { Container, PointData } from 'pixi.js';
import { clock } from './clock';
import { Ev } from './events';

/** Milliseconds that a player needs to see a change and to hold his finger back. */
const REST = 400;
/** Taps that lie closer together, in pixels, mean the same place. On one button a thumb wanders further. */
const [SAME_PLACE, SAME_BUTTON] = [40, 120];
/** Pixels from which on something is no button, but a ground. */
const GROUND = 300;

export const NEVER = Number.NEGATIVE_INFINITY;

/** What decides whether a tap on an object counts. */
export interface Seen {
  /** When it began to stand for something else. */
  changedAt: number;
  /** A tap only leads on, as in a dialogue: it always counts. */
  leadsOn: boolean;
  /** A radio button turns the page: what changes after it is what the player wants to see. */
  mode?: string;
}

/** The innermost object that listens for taps: a tap belongs to it. */
export const tapOwner = (path: readonly Container[]): (Container & Partial<Seen>) | undefined =>
  path.find((node) => node.listenerCount(Ev.TAP) > 0);

const isRecent = (time: number): boolean => Math.abs(clock.watched - time) < REST;

/** Two opposite corners. */
type Area = readonly [PointData, PointData];

const areaOf = (node: Container): Area => [
  node.toGlobal({ x: 0, y: 0 }),
  node.toGlobal({ x: node.width, y: node.height }),
];

/** Where an object, and what lies in it, takes taps. */
function tapAreas(node: Container): Area[] {
  if (!node.visible) return [];
  const inside = node.children.flatMap(tapAreas);
  return node.listenerCount(Ev.TAP) > 0 ? [areaOf(node), ...inside] : inside;
}

const contains = ([a, b]: Area, { x, y }: PointData): boolean =>
  (x - a.x) * (x - b.x) <= 0 && (y - a.y) * (y - b.y) <= 0;

/**
 * While a finger taps on at one place, only what it began with takes its taps, until it has rested for 400 ms. Anywhere
 * else a tap counts, unless in the last 400 ms what lies there began to stand for something else, or a window closed there,
 * by itself: what his own tap has done, the player knows.
 */
class Sight {
  /** The last tap on what the finger began with at its place, and where that lay. */
  private tap: { at: PointData; owner: Container & Partial<Seen>; area?: Area; time: number } | null = null;
  private touchedAt = NEVER;
  /** Where windows have closed by themselves. */
  private uncovered: { area: Area; time: number }[] = [];

  /** `path` leads from what the finger hits to the stage. */
  hasSeen(at: PointData, path: readonly Container[]): boolean {
    const { tap } = this;
    const owner = tapOwner(path);
    if (owner?.leadsOn) return true;
    const around = path.slice(owner && path.indexOf(owner)) as readonly Partial<Seen>[];
    const changedAt = Math.max(...around.map((node) => node.changedAt ?? NEVER));
    if (tap && this.goesOn(at)) return owner === tap.owner && changedAt < tap.time;
    if (this.uncovered.some(({ area, time }) => isRecent(time) && contains(area, at))) return false;
    const isOwnDoing = changedAt === this.touchedAt || (tap?.owner.mode === 'radio' && changedAt > tap.time);
    return isOwnDoing || !isRecent(changedAt);
  }

  touched(at: PointData): void {
    if (this.goesOn(at)) this.touchedAt = clock.watched;
  }

  tapped(at: PointData, path: readonly Container[]): void {
    const owner = tapOwner(path);
    if (!this.goesOn(at) || owner === this.tap?.owner) {
      const area = owner && !owner.leadsOn && owner.height < GROUND ? areaOf(owner) : undefined;
      // Who misses a button may hit it next.
      this.tap = owner ? { at, owner, area, time: clock.watched } : null;
    }
    this.touchedAt = clock.watched;
  }

  windowCloses(window: Container): void {
    if (clock.watched === this.touchedAt) return;
    const areas = tapAreas(window).map((area) => ({ area, time: clock.watched }));
    this.uncovered = [...this.uncovered.filter(({ time }) => isRecent(time)), ...areas];
  }

  private goesOn(at: PointData): boolean {
    const { tap } = this;
    if (!tap || !isRecent(this.touchedAt)) return false;
    const reach = tap.area && contains(tap.area, at) ? SAME_BUTTON : SAME_PLACE;
    return Math.hypot(at.x - tap.at.x, at.y - tap.at.y) < reach;
  }
}

export const sight = new Sight();
