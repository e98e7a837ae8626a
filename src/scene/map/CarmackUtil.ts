import { Point, Rectangle } from 'pixi.js';

/** Turns successive view rectangles into the tiles that came into view and those that left it. */
export class CarmackUtil {
  /** Size of the map in tiles. */
  col = 0;
  row = 0;
  /** In tiles. Their right column and bottom row belong to them, so that they cover the view wherever it lies. */
  private readonly lastImgRect = new Rectangle();
  private readonly curImgRect = new Rectangle();
  private hasView = false;
  private readonly inCoords: Point[] = [];
  private readonly outCoords: Point[] = [];

  constructor(
    readonly tilew: number,
    readonly tileh: number,
  ) {}

  initMapSize(mapWidth: number, mapHeight: number): void {
    this.destory();
    this.col = Math.ceil(mapWidth / this.tilew);
    this.row = Math.ceil(mapHeight / this.tileh);
  }

  /** Whether the view needs other tiles than the last one; fills both lists then. */
  checkView(view: Rectangle): boolean {
    const { lastImgRect: last, curImgRect: current } = this;
    this.toRevise(view, current);
    if (this.hasView && sameRect(last, current)) return false;
    listTiles(current, this.hasView ? last : null, this.inCoords);
    if (this.hasView) listTiles(last, current, this.outCoords);
    last.copyFrom(current);
    this.hasView = true;
    return true;
  }

  getInTiles(): readonly Point[] {
    return this.inCoords;
  }

  getOutTiles(): readonly Point[] {
    return this.outCoords;
  }

  cleanInTiles(): void {
    this.inCoords.length = 0;
  }

  cleanOutTiles(): void {
    this.outCoords.length = 0;
  }

  cleanQueue(): void {
    this.cleanInTiles();
    this.cleanOutTiles();
  }

  /** Forgets the last view too. */
  destory(): void {
    this.cleanQueue();
    this.hasView = false;
  }

  /** The tile rectangle of a view, cut to the map. */
  private toRevise(view: Rectangle, out: Rectangle): void {
    const left = Math.floor(view.x / this.tilew);
    const top = Math.floor(view.y / this.tileh);
    out.x = Math.max(0, left);
    out.y = Math.max(0, top);
    out.width = Math.min(this.col, left + Math.ceil(view.width / this.tilew)) - out.x;
    out.height = Math.min(this.row, top + Math.ceil(view.height / this.tileh)) - out.y;
  }
}

const sameRect = (a: Rectangle, b: Rectangle): boolean =>
  a.x === b.x && a.y === b.y && a.width === b.width && a.height === b.height;

/** The tiles of `rect`, row by row, but for those in its half-open overlap with `other`. */
function listTiles(rect: Rectangle, other: Rectangle | null, out: Point[]): void {
  for (let row = rect.top; row <= rect.bottom; row++) {
    for (let column = rect.left; column <= rect.right; column++) {
      if (!(other?.contains(column, row) && rect.contains(column, row))) out.push(new Point(column, row));
    }
  }
}
