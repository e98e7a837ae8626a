import { type Canvas, createCanvas, type Image, ImageData, loadImage } from '@napi-rs/canvas';
import { channels } from '#content/art/moods';
import { dice } from '#content/art/svg';
import type { Plan } from '#content/maps/kit/plan';
import type { Look, MapSource, Scatter } from '#content/maps/kit/source';
import type { Thing } from '#content/maps/kit/thing';
import { paint } from '../paint';
import { Seen, Terrain } from './Terrain';

/** How light fades towards its reach. */
const FALL = [
  [0, 0.75],
  [0.35, 0.5],
  [0.7, 0.16],
  [1, 0],
] as const;

/** Pixels of a cell of the walk grid. */
export const CELL = 8;

interface Placed {
  thing: Thing;
  x: number;
  y: number;
}

export interface PaintedMap {
  picture: Canvas;
  columns: number;
  rows: number;
  /** The walk grid, row after row. */
  cells: Int8Array;
}

/** Paints a map with all that stands on it, and finds out where one can walk. */
export async function paintMap(source: MapSource, plan: Plan): Promise<PaintedMap> {
  const { width, height } = plan;
  const terrain = new Terrain(source, width, height);
  const picture = createCanvas(width, height);
  const context = picture.getContext('2d');
  context.putImageData(new ImageData(terrain.pixels, width, height), 0, 0);
  const placed = (source.things ?? []).map(([thing, x, y]): Placed => ({ thing, x, y }));
  const next = dice(source.seed + 77);
  for (const rule of source.scatter ?? []) scatter(terrain, placed, rule, next);
  placed.sort((a, b) => Number(b.thing.flat ?? false) - Number(a.thing.flat ?? false) || a.y - b.y);
  const images = new Map<Thing, Image>();
  const load = async (thing: Thing) => images.set(thing, await loadImage(await paint(thing.art, 1)));
  await Promise.all([...new Set(placed.map(({ thing }) => thing))].map(load));
  for (const { thing, x, y } of placed) context.drawImage(images.get(thing)!, x - thing.foot[0], y - thing.foot[1]);
  if (source.look.night) darken(picture, source.look, terrain, placed);
  return { picture, ...findWays(source, plan, terrain, placed, images) };
}

const LIGHT_STEP = 72;

/** Leaves in the dark what no light reaches. */
function darken(
  picture: Canvas,
  { night, shine }: Look,
  { seen, width, height }: Terrain,
  placed: readonly Placed[],
): void {
  const scale = 4;
  const layer = createCanvas(Math.ceil(width / scale), Math.ceil(height / scale));
  const context = layer.getContext('2d');
  context.fillStyle = night!;
  context.fillRect(0, 0, layer.width, layer.height);
  context.globalCompositeOperation = 'lighter';
  const light = (x: number, y: number, color: string, reach: number, strength: number): void => {
    const glow = context.createRadialGradient(0, 0, 0, 0, 0, reach);
    const [r, g, b] = channels(color);
    for (const [at, part] of FALL) glow.addColorStop(at, `rgba(${r},${g},${b},${part * strength})`);
    // A circle on the ground looks flat.
    context.setTransform(1 / scale, 0, 0, 0.7 / scale, x / scale, y / scale);
    context.fillStyle = glow;
    context.fillRect(-reach, -reach, 2 * reach, 2 * reach);
  };
  for (const { thing, x, y } of placed) {
    if (thing.light) light(x, y - thing.light.up * 0.5, thing.light.color, thing.light.reach, 1);
  }
  for (let y = LIGHT_STEP / 2; shine && y < height; y += LIGHT_STEP) {
    for (let x = LIGHT_STEP / 2; x < width; x += LIGHT_STEP) {
      if (seen[y * width + x] === Seen.PIT) light(x, y, shine, 260, 0.32);
    }
  }
  const target = picture.getContext('2d');
  target.globalCompositeOperation = 'multiply';
  target.drawImage(layer, 0, 0, layer.width * scale, layer.height * scale);
  target.globalCompositeOperation = 'source-over';
}

/** Puts things where there is room for them. */
function scatter(terrain: Terrain, placed: Placed[], rule: Scatter, next: () => number): void {
  const { width, height } = terrain;
  const { things, gap, on, share = 1, hides = false } = rule;
  const kind = (x: number, y: number): number =>
    x < 0 || y < 0 || x >= width || y >= height ? -1 : terrain.seen[(y | 0) * width + (x | 0)]!;
  const fits = (thing: Thing, x: number, y: number): boolean => {
    const [rx, ry] = thing.base ?? [6, 4];
    const own = on === 'top' ? Seen.TOP : Seen.FLOOR;
    const around = [
      [0, 0],
      [-rx, 0],
      [rx, 0],
      [0, -ry],
      [0, ry],
      [-rx, -ry],
      [rx, ry],
    ] as const;
    // What stands just outside reaches into the picture.
    const allowed = (found: number) => found === own || (found === -1 && on === 'top');
    if (!around.every(([dx, dy]) => allowed(kind(x + dx, y + dy)))) return false;
    if (on === 'foot' && kind(x, y - ry - 26) !== Seen.FACE) return false;
    if (hides || !thing.base) return true;
    const [w, h] = [thing.art.size[0] * 0.32, thing.foot[1]];
    for (const up of [0.25, 0.5, 0.75, 0.95]) {
      for (const side of [-1, 0, 1]) {
        const behind = kind(x + side * w, y - up * h);
        if (behind === Seen.PAVED || (on === 'top' && behind === Seen.FLOOR)) return false;
      }
    }
    return true;
  };
  for (let row = 0; row * gap * 0.62 < height + 200; row++) {
    for (let column = 0; column * gap < width + gap; column++) {
      const x = (column + (row % 2) / 2 + (next() - 0.5) * 0.7) * gap;
      const y = (row + (next() - 0.5) * 0.7) * gap * 0.62;
      const thing = things[Math.floor(next() * things.length)]!;
      if (next() >= share || !fits(thing, x, y)) continue;
      const room = thing.base?.[0] ?? 8;
      const near = (one: Placed) =>
        Math.hypot(one.x - x, (one.y - y) * 1.7) <
        (room + (one.thing.base?.[0] ?? 8)) * (thing.base && one.thing.base ? 1 : 0.8);
      const [w, h] = [thing.art.size[0] * 0.4, thing.foot[1] * 0.85];
      const covered = (one: Placed) =>
        on === 'floor' && one.thing.base && one.y < y && one.y > y - h && Math.abs(one.x - x) < w + one.thing.base[0];
      if (!placed.some((one) => near(one) || (thing.base && covered(one)))) placed.push({ thing, x, y });
    }
  }
}

/** Cells are blocked where the picture shows no ground or something stands; behind tall things one is seen through. */
function findWays(
  source: MapSource,
  plan: Plan,
  terrain: Terrain,
  placed: readonly Placed[],
  images: Map<Thing, Image>,
) {
  const { width, height, seen } = terrain;
  const [columns, rows] = [Math.floor(width / CELL), Math.floor(height / CELL)];
  const cells = new Int8Array(columns * rows);
  const free = source.safe ? 4 : 0;
  for (let row = 0, i = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++, i++) {
      let ground = 0;
      for (const dy of [1, 6]) {
        for (const dx of [1, 6]) {
          const kind = seen[(row * CELL + dy) * width + column * CELL + dx];
          if (kind === Seen.FLOOR || kind === Seen.PAVED) ground++;
        }
      }
      cells[i] = ground === 4 ? free : 1;
    }
  }
  const masks = new Map([...images].map(([thing, image]) => [thing, bodyOf(thing, image)]));
  const each = (x: number, y: number, change: (value: number) => number): void => {
    if (x < 0 || y < 0 || x >= columns || y >= rows) return;
    const i = y * columns + x;
    cells[i] = change(cells[i]!);
  };
  for (const { thing, x, y } of placed) {
    if (!thing.base || thing.flat) continue;
    const { body, w } = masks.get(thing)!;
    const [left, top] = [(x - thing.foot[0]) / CELL, (y - thing.foot[1]) / CELL];
    for (let i = 0; i < body.length; i++) {
      if (body[i])
        each(Math.round(left + (i % w)), Math.round(top + Math.floor(i / w)), (value) => (value === 1 ? 1 : 2));
    }
  }
  for (const { thing, x, y } of placed) {
    if (!thing.base) continue;
    const [rx, ry] = thing.base;
    const [top, low] = thing.deep ? [-thing.deep, 4] : [-ry, ry];
    for (let dy = top; dy <= low; dy += CELL / 2) {
      for (let dx = -rx; dx <= rx; dx += CELL / 2) {
        const inside = thing.deep || (dx / rx) ** 2 + (dy / ry) ** 2 <= 1;
        if (inside) each(Math.floor((x + dx) / CELL), Math.floor((y + dy) / CELL), () => 1);
      }
    }
  }
  blockUnreachable(plan, cells, columns, rows);
  return { columns, rows, cells };
}

/** The cells that a thing's picture covers above its foot. */
function bodyOf(thing: Thing, image: Image): { body: Uint8Array; w: number } {
  const [w, h] = [Math.ceil(image.width / CELL), Math.ceil(thing.foot[1] / CELL)];
  const canvas = createCanvas(w, h);
  const context = canvas.getContext('2d');
  context.drawImage(image, 0, 0, image.width / CELL, image.height / CELL);
  const { data } = context.getImageData(0, 0, w, h);
  return { body: Uint8Array.from({ length: w * h }, (_, i) => Number(data[i * 4 + 3]! > 200)), w };
}

function blockUnreachable({ road }: Plan, cells: Int8Array, columns: number, rows: number): void {
  const cellAt = ([x, y]: Plan['road'][number]) => Math.floor(y / CELL) * columns + Math.floor(x / CELL);
  const [first, last] = [cellAt(road[0]!), cellAt(road.at(-1)!)];
  if (cells[first] === 1) throw new Error('Nobody can stand where one arrives');
  const reached = new Uint8Array(cells.length);
  reached[first] = 1;
  for (const queue = [first]; queue.length; ) {
    const i = queue.pop()!;
    const column = i % columns;
    for (const next of [column > 0 ? i - 1 : -1, column < columns - 1 ? i + 1 : -1, i - columns, i + columns]) {
      if (next < 0 || next >= columns * rows || reached[next] || cells[next] === 1) continue;
      reached[next] = 1;
      queue.push(next);
    }
  }
  const free = cells.reduce((sum, cell) => sum + Number(cell !== 1), 0);
  for (let i = 0; i < cells.length; i++) if (!reached[i]) cells[i] = 1;
  const left = cells.reduce((sum, cell) => sum + Number(cell !== 1), 0);
  if (left < free * 0.98 || cells[last] === 1) throw new Error("A part of the map can't be reached");
}
