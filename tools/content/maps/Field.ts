/** Fields have a value for every fourth pixel. */
export const STEP = 4;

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
    this.columns = Math.ceil(width / STEP) + 2;
    this.rows = Math.ceil(height / STEP) + 2;
    this.values = new Float32Array(this.columns * this.rows);
    for (let row = 0, i = 0; row < this.rows; row++) {
      for (let column = 0; column < this.columns; column++, i++) {
        this.values[i] = fill(column * STEP, row * STEP, i, this.values);
      }
    }
  }

  map(change: (value: number, x: number, y: number, index: number, values: Float32Array) => number): Field {
    return new Field(this.width, this.height, (x, y, i, values) => change(this.values[i]!, x, y, i, values));
  }

  /** Evened out over that many points to each side. */
  blur(reach: number): Field {
    const across = (field: Field, step: number, length: number, lines: number, next: number) => {
      const { values } = field.map((value) => value);
      for (let line = 0; line < lines; line++) {
        const value = (i: number) => field.values[line * next + Math.min(length - 1, Math.max(0, i)) * step]!;
        let sum = 0;
        for (let i = -reach; i <= reach; i++) sum += value(i);
        for (let i = 0; i < length; i++) {
          values[line * next + i * step] = sum / (2 * reach + 1);
          sum += value(i + reach + 1) - value(i - reach);
        }
      }
      return field.map((_, __, ___, i) => values[i]!);
    };
    const { columns, rows } = this;
    return across(across(this, 1, columns, rows, columns), columns, rows, columns, 1);
  }

  get(x: number, y: number): number {
    const { values, columns } = this;
    const gx = x / STEP;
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
