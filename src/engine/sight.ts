import { type Container, Rectangle } from 'pixi.js';
import { type Clock, clock } from './clock';
import { Ev } from './events';
import { hitTest } from './hitTest';
import { stageRoot } from './onStage';

/** Milliseconds that a player needs to see a change and to hold his finger back. */
const REACTION = 400;
/** Who taps one place again and again, each time within so many milliseconds, takes longer to notice what has come up there. */
const [SERIES, AWAKENING] = [1000, 800];
/** Who taps on there faster than he can react doesn't look at all, for so long at most. */
const HASTE = 1500;
/** Within so many pixels of its last tap a finger means the same place. */
const SAME_PLACE = 40;
/** How often that place is looked at, and for how long. */
const GLANCE = 50;
const ATTENTION = 5000;

export const NEVER = Number.NEGATIVE_INFINITY;

/** What an object keeps for the eyes of whoever taps it. */
export interface Seen {
  /** When it was last added, shown or hidden. */
  turnedAt: number;
  /** When it began to stand for another thing, or to do another. */
  changedAt: number;
}

const isRecent = (time: number): boolean => clock.now - time < REACTION;
/** What fills the stage only leads on, as behind pop-ups and in dialogues. */
const GROUND = 1280 * 700;
const isGround = (node: Container | undefined): boolean => !!node && node.width * node.height >= GROUND;
const turned = (node: Container): number => (node as Partial<Seen>).turnedAt ?? NEVER;
const changed = (node: Container): number => (node as Partial<Seen>).changedAt ?? NEVER;

/** The innermost object that listens for taps: a tap belongs to it. */
export const tapOwner = (path: readonly Container[]): Container | undefined =>
  path.find((node) => node.listenerCount(Ev.TAP) > 0);

/**
 * Tells whether a finger can have seen what it comes down on. It can't where that has begun to stand for something else
 * just now, has taken the place of another button, or lay under a window; nor where it has tapped before and something
 * new has come up. What is only new is no surprise anywhere else: nobody meant what was there before.
 */
class Sight {
  private x = 0;
  private y = 0;
  /** What lies where the last tap was, and since when. */
  private owner: Container | undefined;
  private since = NEVER;
  /** When that had changed last as it was tapped. */
  private change = NEVER;
  private lastGlance = NEVER;
  /** The clock by which the place is watched. */
  private watching: Clock | null = null;
  private tappedAt = NEVER;
  /** How many taps in a row that place has had. */
  private taps = 0;
  /** When a finger last came down. */
  private touchedAt = NEVER;
  /** The finger taps on at one place faster than it can react to what its taps do. */
  isHasty = false;
  /** Where the buttons of a window were that has closed by itself, and what lay below it. */
  private uncovered: { at: number; areas: readonly Rectangle[]; below: readonly Container[] } | null = null;

  /** A finger has come down, whether it sees what is there or not. */
  touched(x: number, y: number): void {
    this.isHasty = this.isSamePlace(x, y) && isRecent(this.touchedAt);
    this.touchedAt = clock.now;
  }

  /** The finger is about to tap there what it has come down on: `path` leads from it to the stage. */
  tapped(x: number, y: number, path: readonly Container[]): void {
    if (!this.isSamePlace(x, y)) this.forget();
    this.taps = this.watching && clock.now - this.tappedAt < SERIES ? this.taps + 1 : 1;
    this.x = x;
    this.y = y;
    this.tappedAt = clock.now;
    const now = this.glance();
    this.change = lastChange(now);
    this.since = hasComeUp(tapOwner(now), path) ? clock.now : NEVER;
    this.watching = clock;
    clock.onFrame(this.watch, this);
  }

  /** The finger has gone on to something else: what moves under the place was moved by it. */
  forget(): void {
    this.watching?.offFrame(this.watch, this);
    this.watching = null;
    this.owner = undefined;
  }

  /** A window is about to close. Who has closed it himself knows what he taps next. */
  closing(window: Container, below: readonly Container[]): void {
    if (clock.now === this.tappedAt) return;
    this.uncovered = { at: clock.now, areas: tapAreas(window), below };
  }

  /** `path` leads from the object that is touched to the stage. */
  isSurprised(x: number, y: number, path: readonly Container[]): boolean {
    if (this.isSamePlace(x, y)) {
      this.glance();
      const change = lastChange(path);
      const reaction = isRecent(this.touchedAt) ? HASTE : this.taps > 1 ? AWAKENING : REACTION;
      if (clock.now - this.since < reaction || (change > this.change && isRecent(change))) return true;
    }
    const { uncovered } = this;
    if (uncovered && !isRecent(uncovered.at)) this.uncovered = null;
    else if (uncovered?.areas.some((area) => area.contains(x, y))) {
      if (path.some((node) => uncovered.below.includes(node))) return true;
    }
    let shownAt = NEVER;
    for (let i = path.length - 1; i >= 0; i--) {
      const node = path[i]!;
      if (turned(node) > shownAt && this.isUnexpected(turned(node)) && tookPlace(node, x, y)) return true;
      shownAt = Math.max(shownAt, turned(node));
      if (changed(node) > shownAt && this.isUnexpected(changed(node))) return true;
    }
    return false;
  }

  /** It stands for something else since a hasty finger has come down on it: the answer to the tap before has come. */
  hasTurned(object: Seen): boolean {
    return this.isHasty && object.changedAt > this.touchedAt;
  }

  /** Not what the last tap has done at once, such as choosing what the next button is for. */
  private isUnexpected(time: number): boolean {
    return isRecent(time) && time !== this.tappedAt;
  }

  private isSamePlace(x: number, y: number): boolean {
    return this.watching === clock && Math.hypot(x - this.x, y - this.y) <= SAME_PLACE;
  }

  private watch(): void {
    if (clock.now - this.tappedAt >= ATTENTION) this.forget();
    else if (clock.now - this.lastGlance >= GLANCE) this.glance();
  }

  /** A button that only rests for a while, with nothing but its window in its place, stays the same. */
  private glance(): readonly Container[] {
    this.lastGlance = clock.now;
    const path: Container[] = [];
    for (let node = hitTest(stageRoot, this.x, this.y); node; node = node.parent) path.push(node);
    const owner = tapOwner(path);
    if (owner && !liesIn(this.owner, owner)) {
      if (!isGround(owner) || !isGround(this.owner)) this.since = clock.now;
      this.owner = owner;
    }
    return path;
  }
}

export const sight = new Sight();

const lastChange = (path: readonly Container[]): number => Math.max(NEVER, ...path.map(changed));

function tapAreas(node: Container): Rectangle[] {
  if (!node.visible || node.eventMode === 'none') return [];
  const inside = node.children.flatMap(tapAreas);
  if (!node.listenerCount(Ev.TAP)) return inside;
  const { x, y } = node.toGlobal({ x: 0, y: 0 });
  const end = node.toGlobal({ x: node.width, y: node.height });
  return [new Rectangle(x, y, end.x - x, end.y - y), ...inside];
}

/** Whether it wasn't there yet as the finger came down. */
const hasComeUp = (owner: Container | undefined, path: readonly Container[]): boolean =>
  !!owner && !isGround(owner) && !path.includes(owner) && !liesIn(owner, tapOwner(path));

function liesIn(node: Container | null | undefined, other: Container | undefined): boolean {
  while (node && node !== other) node = node.parent;
  return !!node;
}

/** Whether the object shows where another one took taps until then. */
function tookPlace(node: Container, x: number, y: number): boolean {
  return !!node.parent?.children.some(
    (other) =>
      !other.visible &&
      isRecent(turned(other)) &&
      other.listenerCount(Ev.TAP) > 0 &&
      contains(other as Container, x, y),
  );
}

function contains(node: Container, x: number, y: number): boolean {
  const view = node as Container & { containsPoint?(point: { x: number; y: number }): boolean };
  return !!view.containsPoint?.(view.toLocal({ x, y }));
}
