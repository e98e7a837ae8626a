/** Pixels between two points of a field. */
export const STEP = 8;

/**
 * Gets the array that is being filled, row by row from the upper left, so a value may build on
 * those to the left and above, as shadows do.
 */
type Fill = (x: number, y: number, index: number, values: Float32Array) => number;

/** A value for each place of a map, such as the height of the land; between its points it runs evenly. */
export class Field {
  readonly columns: number;
  readonly rows: number;
  readonly values: Float32Array;

  constructor(
    readonly width: number,
    readonly height: number,
    fill: Fill,
  ) {
    // Reading needs a point beyond each place. A width of 100 gives 13 + 2 = 15 columns, the last
    // at 112.
    this.columns = Math.ceil(width / STEP) + 2;
    this.rows = Math.ceil(height / STEP) + 2;
    this.values = new Float32Array(this.columns * this.rows);
    for (let row = 0, i = 0; row < this.rows; row++) {
      for (let column = 0; column < this.columns; column++, i++) {
        this.values[i] = fill(column * STEP, row * STEP, i, this.values);
      }
    }
  }

  /**
   * Makes a new field and leaves this one as it is; `values` are those of the new one, filled as
   * far as `index`.
   */
  map(change: (value: number, x: number, y: number, index: number, values: Float32Array) => number): Field {
    return new Field(this.width, this.height, (x, y, i, values) => change(this.values[i]!, x, y, i, values));
  }

  /** Evened out over that many points to each side. */
  blur(reach: number): Field {
    // Keeps a running sum: each step adds the value that enters and takes off the one that leaves,
    // so a wide reach costs little more. Beyond the ends the last value repeats: 0, 0, 9 with a
    // reach of 1 becomes 0, 3, 6.
    return this.across((line) => {
      const value = (i: number) => line[Math.min(line.length - 1, Math.max(0, i))]!;
      let sum = 0;
      for (let i = -reach; i <= reach; i++) sum += value(i);
      return line.map((_, i) => {
        const result = sum / (2 * reach + 1);
        sum += value(i + reach + 1) - value(i - reach);
        return result;
      });
    });
  }

  /** The lowest value within that many points to each side. */
  lowest(reach: number): Field {
    // The window is cut off at the ends. Rows and then columns together give the lowest value of a
    // square.
    return this.across((line) =>
      line.map((_, i) => {
        let result = Number.POSITIVE_INFINITY;
        const end = Math.min(line.length - 1, i + reach);
        for (let k = Math.max(0, i - reach); k <= end; k++) if (line[k]! < result) result = line[k]!;
        return result;
      }),
    );
  }

  /** Changes each row, then each column of the result. */
  private across(change: (line: Float32Array) => Float32Array): Field {
    const { columns, rows } = this;
    // A copy, since the rows and columns are changed in place.
    const result = this.map((value) => value);
    const { values } = result;
    for (let row = 0; row < rows; row++)
      values.set(change(values.slice(row * columns, (row + 1) * columns)), row * columns);
    const line = new Float32Array(rows);
    for (let column = 0; column < columns; column++) {
      for (let row = 0; row < rows; row++) line[row] = values[row * columns + column]!;
      change(line).forEach((value, row) => {
        values[row * columns + column] = value;
      });
    }
    return result;
  }

  /**
   * Mixes the four points around the place: x = 12 is 1.5 steps, halfway between columns 1 and 2.
   * Neither x nor y is held at 0, so callers must not go below it.
   */
  get(x: number, y: number): number {
    const { values, columns } = this;
    const gx = x / STEP;
    // Stays just short of the last row, so that there is a row below to mix with.
    const gy = Math.min(y / STEP, this.rows - 1.001);
    const column = Math.min(gx | 0, columns - 2);
    const row = gy | 0;
    const fx = gx - column;
    const i = row * columns + column;
    const upper = values[i]! + (values[i + 1]! - values[i]!) * fx;
    const lower = values[i + columns]! + (values[i + columns + 1]! - values[i + columns]!) * fx;
    return upper + (lower - upper) * (gy - row);
  }

  /** The values of one row of pixels. */
  read(y: number, into: Float32Array): Float32Array {
    // Gives what `get` gives for whole pixels, but works out each pair of points once: the right
    // end of a stretch is the left end of the next. A length that is no multiple of 8 is fine,
    // since writes beyond the end of a typed array are ignored.
    const { values, columns } = this;
    const gy = Math.min(y / STEP, this.rows - 1.001);
    const row = gy | 0;
    const [below, share] = [columns, gy - row];
    let i = row * columns;
    let left = values[i]! + (values[i + below]! - values[i]!) * share;
    for (let x = 0; x < into.length; x += STEP) {
      i++;
      const right = values[i]! + (values[i + below]! - values[i]!) * share;
      const step = (right - left) / STEP;
      for (let k = 0; k < STEP; k++) into[x + k] = left + step * k;
      left = right;
    }
    return into;
  }
}
