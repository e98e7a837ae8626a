/** The cell cannot be entered. */
export const FLAT_BLOCK = 1;
/** A walkable cell under cover. Compared with the whole value, not as a bit. */
export const FLAT_ALPHA = 2;
/** A safe cell; only the server acts on it. */
export const FLAT_SAFETY = 4;
/** Marks a block that was added at run time. */
export const FLAT_AUTO = 8;

const DYNAMIC = FLAT_BLOCK | FLAT_AUTO;

/** The cells of one map, row after row in flat arrays: a large map has some hundred thousand. */
export class WalkGrid {
  readonly width: number;
  readonly height: number;
  /** The map's own bits and the blocks of single cells. */
  private readonly value: Int8Array;
  /** Zone blocks, which stop actors but not the path search. */
  private readonly specialvalue: Int8Array;

  constructor(rows: readonly (readonly number[])[]) {
    this.width = rows[0]?.length ?? 0;
    this.height = rows.length;
    this.value = new Int8Array(this.width * this.height).fill(FLAT_BLOCK);
    this.specialvalue = new Int8Array(this.value.length);
    rows.forEach((row, y) => {
      this.value.set(row.length > this.width ? row.slice(0, this.width) : row, y * this.width);
    });
  }

  /** Index of a cell; -1 outside the grid. */
  indexOf(x: number, y: number): number {
    return x > -1 && y > -1 && x < this.width && y < this.height ? (y | 0) * this.width + (x | 0) : -1;
  }

  /** Whether an actor is kept out of the cell. */
  isBlock(x: number, y: number): boolean {
    const at = this.indexOf(x, y);
    return at < 0 || ((this.value[at]! | this.specialvalue[at]!) & FLAT_BLOCK) !== 0;
  }

  /** Whether the path search is kept out of the cell with that index. */
  isWall(at: number): boolean {
    return (this.value[at]! & FLAT_BLOCK) !== 0;
  }

  isAlpha(x: number, y: number): boolean {
    const at = this.indexOf(x, y);
    return at >= 0 && this.value[at] === FLAT_ALPHA;
  }

  setBlock(x: number, y: number, on: boolean): void {
    this.mark(this.value, x, y, on);
  }

  setZone(x: number, y: number, on: boolean): void {
    this.mark(this.specialvalue, x, y, on);
  }

  private mark(cells: Int8Array, x: number, y: number, on: boolean): void {
    const at = this.indexOf(x, y);
    if (at >= 0) cells[at] = on ? cells[at]! | DYNAMIC : cells[at]! & ~DYNAMIC;
  }
}
