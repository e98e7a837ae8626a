import type { Container } from 'pixi.js';
import { Tween } from '@/engine/Tween';
import type { UIObject } from '@/engine/ui';
import { Chest, type ChestLook } from './Chest';

interface Point {
  x: number;
  y: number;
}

export interface BoardParts<Box extends UIObject> {
  /** What can be won, and the places for what was won. */
  boxes: readonly Box[];
  results: readonly Box[];
  /** Where the boxes gather, and where results come from; each in the parent's coordinates. */
  centre: Point;
  source?: Point;
  chestArea: Container;
  chest: ChestLook;
}

/** Milliseconds: a box starts so much after the one before, and flies for that long. */
const GATHER = { gap: 50, flight: 100 };
const SPREAD = { gap: 100, flight: 100, last: 200 };
const TINY = 0.001;

/**
 * The show of a draw: all boxes fly into the chest, it opens, and one box for each prize flies out.
 *
 *     this.board.present(prizes.length, (i) => fillPrizeBox(this.board.results[i]!, …), () => this.popWin());
 */
export class DrawBoard<Box extends UIObject = UIObject> {
  /** The show is under way. */
  isMoving = false;
  private readonly chest: Chest;
  /** For each box its own place, and the one where it is hidden. */
  private readonly places: ReadonlyMap<Box, { home: Point; away: Point }>;

  constructor(private readonly parts: BoardParts<Box>) {
    this.chest = new Chest(parts.chestArea, parts.chest);
    const { boxes, results, centre, source = centre } = parts;
    const placesOf = (away: Point) => (box: Box) =>
      [box, { home: authored(box, box), away: authored(away, box) }] as const;
    this.places = new Map([...boxes.map(placesOf(centre)), ...results.map(placesOf(source))]);
    this.hideResults();
  }

  get boxes(): readonly Box[] {
    return this.parts.boxes;
  }

  get results(): readonly Box[] {
    return this.parts.results;
  }

  /** Shows the chest at rest; does nothing while it is there. */
  showChest(): void {
    this.chest.show();
  }

  /** Plays the show for so many prizes, but no more than there are places; `fill` draws each as it comes. */
  present(count: number, fill: (index: number) => void, done: () => void): void {
    this.reset();
    this.isMoving = true;
    const spread = () => {
      const shown = this.results.slice(0, count);
      const arrived = () => {
        this.isMoving = false;
        this.chest.stayOpen();
        done();
      };
      if (!shown.length) arrived();
      for (const [i, box] of shown.entries()) {
        const isLast = i === shown.length - 1;
        fill(i);
        box.visible = true;
        const way = fly(box, SPREAD.gap * i, this.home(box), 1, isLast ? SPREAD.last : SPREAD.flight);
        if (isLast) way.call(arrived);
      }
    };
    for (const [i, box] of this.boxes.entries()) {
      const way = fly(box, GATHER.gap * i, this.away(box), TINY, GATHER.flight);
      way.call(() => {
        box.visible = false;
        if (i === this.boxes.length - 1) this.chest.open(spread);
      });
    }
    if (!this.boxes.length) this.chest.open(spread);
  }

  /** Puts everything back to its place. */
  reset(): void {
    this.halt();
    for (const box of this.boxes) {
      box.position.copyFrom(this.home(box));
      box.scale.set(1);
      box.visible = true;
    }
    this.hideResults();
    this.chest.rest();
  }

  /** Ends a show that is under way without calling back, and gives the chest back to its pool. */
  stop(): void {
    if (this.isMoving) this.reset();
    this.halt();
    this.chest.release();
  }

  private halt(): void {
    this.isMoving = false;
    for (const box of this.places.keys()) {
      Tween.removeTweens(box);
      Tween.removeTweens(box.scale);
    }
  }

  private home(box: Box): Point {
    return drifted(this.places.get(box)!.home, box);
  }

  private away(box: Box): Point {
    return drifted(this.places.get(box)!.away, box);
  }

  private hideResults(): void {
    for (const box of this.results) {
      box.position.copyFrom(this.away(box));
      box.scale.set(TINY);
      box.visible = false;
    }
  }
}

/** Converts a place from the present screen to the authored layout, by how far the box has moved, and back. */
const authored = ({ x, y }: Point, { driftX, driftY }: UIObject): Point => ({ x: x - driftX, y: y - driftY });
const drifted = ({ x, y }: Point, { driftX, driftY }: UIObject): Point => ({ x: x + driftX, y: y + driftY });

function fly(box: UIObject, wait: number, to: Point, scale: number, ms: number): Tween {
  Tween.get(box.scale).wait(wait).to({ x: scale, y: scale }, ms);
  return Tween.get(box).wait(wait).to({ x: to.x, y: to.y }, ms);
}
