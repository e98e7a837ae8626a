import { type Canvas, createCanvas, type Image } from '@napi-rs/canvas';
import type { Ways } from './ways';

/** Cells across the patches that are compared, and from the border to their middles. */
const PATCH = 7;
const AWAY = 4;
/** From this distance on two colours are clearly apart. */
const CLEAR = 7;

const BLOCKED = 1;

/** How well the picture of a map shows where its ground ends. */
export interface Borders {
  /** The part of the border at which the picture changes. */
  share: number;
  /** The border cells at which it doesn't, in connected stretches, the longest first. */
  unmarked: number[][];
  length: number;
}

/** Compares the picture on both sides of the border between open and closed cells. */
export function compareBorders({ columns, rows, cells }: Ways, picture: Canvas | Image): Borders {
  const lab = colorsOf(picture, columns, rows);
  const isFree = (x: number, y: number) =>
    x >= 0 && y >= 0 && x < columns && y < rows && cells[y * columns + x] !== BLOCKED;
  const mean = (cx: number, cy: number) => {
    const sum = [0, 0, 0];
    let count = 0;
    const half = (PATCH - 1) / 2;
    for (let y = Math.round(cy) - half; y <= Math.round(cy) + half; y++) {
      for (let x = Math.round(cx) - half; x <= Math.round(cx) + half; x++) {
        if (x < 0 || y < 0 || x >= columns || y >= rows) continue;
        for (let c = 0; c < 3; c++) sum[c]! += lab[(y * columns + x) * 3 + c]!;
        count++;
      }
    }
    return sum.map((value) => value / count);
  };
  let length = 0;
  const open = new Set<number>();
  for (let y = 1; y < rows - 1; y++) {
    for (let x = 1; x < columns - 1; x++) {
      if (!isFree(x, y)) continue;
      if (isFree(x - 1, y) && isFree(x + 1, y) && isFree(x, y - 1) && isFree(x, y + 1)) continue;
      length++;
      // Where the closed ground lies.
      let [dx, dy] = [0, 0];
      for (let v = -3; v <= 3; v++) {
        for (let u = -3; u <= 3; u++) {
          if (isFree(x + u, y + v)) continue;
          dx += u;
          dy += v;
        }
      }
      const far = Math.hypot(dx, dy) || 1;
      const [ux, uy] = [(dx / far) * AWAY, (dy / far) * AWAY];
      const [inside, outside] = [mean(x - ux, y - uy), mean(x + ux, y + uy)];
      if (Math.hypot(...inside.map((value, c) => value - outside[c]!)) < CLEAR) open.add(y * columns + x);
    }
  }
  return { share: 1 - open.size / length, length, unmarked: stretches(open, columns) };
}

function stretches(open: ReadonlySet<number>, columns: number): number[][] {
  const left = new Set(open);
  const result: number[][] = [];
  for (const first of open) {
    if (!left.delete(first)) continue;
    const stretch = [first];
    for (const cell of stretch) {
      for (let dy = -1; dy <= 1; dy++) {
        for (let dx = -1; dx <= 1; dx++) {
          const next = cell + dy * columns + dx;
          if (left.delete(next)) stretch.push(next);
        }
      }
    }
    result.push(stretch);
  }
  return result.sort((a, b) => b.length - a.length);
}

/** The colour of each cell: lightness, and how red and how yellow it is. */
function colorsOf(picture: Canvas | Image, columns: number, rows: number): Float32Array {
  const canvas = createCanvas(columns, rows);
  const context = canvas.getContext('2d');
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, 0, 0, columns, rows);
  const { data } = context.getImageData(0, 0, columns, rows);
  const lab = new Float32Array(columns * rows * 3);
  const linear = (value: number) => (value > 10 ? ((value / 255 + 0.055) / 1.055) ** 2.4 : value / 3294.6);
  const root = (value: number) => (value > 0.008856 ? Math.cbrt(value) : 7.787 * value + 4 / 29);
  for (let i = 0; i < columns * rows; i++) {
    const [r, g, b] = [linear(data[i * 4]!), linear(data[i * 4 + 1]!), linear(data[i * 4 + 2]!)];
    const x = root((0.4124 * r + 0.3576 * g + 0.1805 * b) / 0.9505);
    const y = root(0.2126 * r + 0.7152 * g + 0.0722 * b);
    const z = root((0.0193 * r + 0.1192 * g + 0.9505 * b) / 1.089);
    lab.set([116 * y - 16, 500 * (x - y), 200 * (y - z)], i * 3);
  }
  return lab;
}
