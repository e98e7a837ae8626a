import type { Container, PointData } from 'pixi.js';
import { clock } from './clock';
import { Ev } from './events';

/** Milliseconds that a player needs to see a change and to hold his finger back. */
const REST = 400;
/** Taps that lie closer together, in pixels, mean the same place. */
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

/** Two opposite corners. */
type Area = readonly [PointData, PointData];

/** Where an object, and what lies in it, takes taps. */
function tapAreas(node: Container): Area[] {
  if (!node.visible) return [];
  const inside = node.children.flatMap(tapAreas);
  if (node.listenerCount(Ev.TAP) === 0) return inside;
  return [[node.toGlobal({ x: 0, y: 0 }), node.toGlobal({ x: node.width, y: node.height })], ...inside];
}

const contains = ([a, b]: Area, { x, y }: PointData): boolean =>
  (x - a.x) * (x - b.x) <= 0 && (y - a.y) * (y - b.y) <= 0;

/**
 * While a finger taps on at one place, only what it began with takes its taps, until it has rested for 400 ms. Anywhere
 * else a tap counts, unless in the last 400 ms what lies there began to stand for something else, or a window closed there,
 * by itself: what his own tap has done, the player knows.
 */
class Sight {
  /** The last tap on what the finger began with at its place. */
  private tap: { at: PointData; owner: Container | undefined; time: number } | null = null;
  private touchedAt = NEVER;
  /** Where windows have closed by themselves. */
  private uncovered: { area: Area; time: number }[] = [];

  /** `path` leads from what the finger hits to the stage. */
  hasSeen(at: PointData, path: readonly Container[]): boolean {
    const owner = tapOwner(path);
    if (owner?.leadsOn) return true;
    const around = path.slice(owner && path.indexOf(owner)) as readonly Partial<Seen>[];
    const changedAt = Math.max(...around.map((node) => node.changedAt ?? NEVER));
    if (this.tap && this.goesOn(at)) return owner === this.tap.owner && changedAt < this.tap.time;
    if (this.uncovered.some(({ area, time }) => isRecent(time) && contains(area, at))) return false;
    return !isRecent(changedAt) || changedAt === this.tap?.time;
  }

  touched(at: PointData): void {
    if (this.goesOn(at)) this.touchedAt = clock.watched;
  }

  tapped(at: PointData, path: readonly Container[]): void {
    const owner = tapOwner(path);
    if (!this.goesOn(at) || owner === this.tap?.owner) this.tap = { at, owner, time: clock.watched };
    this.touchedAt = clock.watched;
  }

  windowCloses(window: Container): void {
    if (clock.watched === this.touchedAt) return;
    const areas = tapAreas(window).map((area) => ({ area, time: clock.watched }));
    this.uncovered = [...this.uncovered.filter(({ time }) => isRecent(time)), ...areas];
  }

  private goesOn({ x, y }: PointData): boolean {
    const { tap } = this;
    return !!tap && isRecent(this.touchedAt) && Math.hypot(x - tap.at.x, y - tap.at.y) < SAME_PLACE;
  }
}

export const sight = new Sight();
