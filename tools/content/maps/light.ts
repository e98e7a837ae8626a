import { type Canvas, createCanvas, ImageData } from '@napi-rs/canvas';
import { channels } from '#content/art/moods';
import { large } from '#content/maps/kit/ground';
import { at } from '#content/maps/kit/noise';
import type { Look } from '#content/maps/kit/source';
import type { Thing } from '#content/maps/kit/thing';
import { Seen, type Terrain } from './Terrain';
import type { Placed } from './ways';

/** How light fades towards its reach. */
const FALL = [
  [0, 0.75],
  [0.35, 0.5],
  [0.7, 0.16],
  [1, 0],
] as const;
/** Pixels between two lights of a pit. */
const LIGHT_STEP = 72;
/** Pixels for each point of the dimness beyond the ground, and how dense that is unless a look says so. */
const DIM_STEP = 8;
const BEYOND = 0.35;
/** Pixels for each point of the fog. */
const FOG_STEP = 16;

/** Leaves in the dark what no light reaches. */
export function darken(
  picture: Canvas,
  night: string,
  { shine }: Look,
  { seen, width, height }: Terrain,
  placed: readonly Placed[],
): void {
  const scale = 4;
  const layer = createCanvas(Math.ceil(width / scale), Math.ceil(height / scale));
  const context = layer.getContext('2d');
  context.fillStyle = night;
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

/** Takes light from all that isn't ground to walk on, so that one sees at a glance where that ends. */
export function dimBeyond(
  picture: Canvas,
  { ink, beyond = BEYOND }: Look,
  { seen, width, height }: Terrain,
  placed: readonly Placed[],
  pictures: ReadonlyMap<Thing, Canvas>,
): void {
  const isGround = (x: number, y: number) =>
    seen[Math.min(height - 1, Math.round(y)) * width + Math.min(width - 1, Math.round(x))]! % Seen.PAVED === Seen.FLOOR;
  const [columns, rows] = [Math.ceil(width / DIM_STEP), Math.ceil(height / DIM_STEP)];
  const points = new Uint8ClampedArray(columns * rows * 4);
  const [r, g, b] = channels(ink);
  for (let row = 0, i = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++, i += 4) {
      const isDim = !isGround((column + 0.5) * DIM_STEP, (row + 0.5) * DIM_STEP);
      points.set([r!, g!, b!, isDim ? 255 * beyond : 0], i);
    }
  }
  const mask = createCanvas(columns, rows);
  mask.getContext('2d').putImageData(new ImageData(points, columns, rows), 0, 0);
  const scale = 2;
  const layer = createCanvas(Math.ceil(width / scale), Math.ceil(height / scale));
  const context = layer.getContext('2d');
  context.scale(1 / scale, 1 / scale);
  context.drawImage(mask, 0, 0, columns * DIM_STEP, rows * DIM_STEP);
  // What stands on the ground rises into what lies beyond it.
  context.globalCompositeOperation = 'destination-out';
  for (const { thing, x, y } of placed) {
    if (isGround(x, Math.max(0, y))) context.drawImage(pictures.get(thing)!, x - thing.foot[0], y - thing.foot[1]);
  }
  picture.getContext('2d').drawImage(layer, 0, 0, layer.width * scale, layer.height * scale);
}

/** Lays banks of fog over everything; the road shows through. */
export function spreadFog(picture: Canvas, { color, thick }: NonNullable<Look['fog']>, { land }: Terrain): void {
  const [columns, rows] = [Math.ceil(picture.width / FOG_STEP) + 1, Math.ceil(picture.height / FOG_STEP) + 1];
  const points = new Uint8ClampedArray(columns * rows * 4);
  const [r, g, b] = channels(color);
  for (let row = 0, i = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++, i += 4) {
      const [x, y] = [column * FOG_STEP, row * FOG_STEP];
      const cloud = at(large(), x + 200, y * 2.2) * 0.8 + at(large(), x * 2 + 500, y * 4) * 0.2;
      const away = Math.min(1, Math.max(0, land.edge.get(Math.min(x, picture.width - 1), y) + 150) / 260);
      points.set([r!, g!, b!, 255 * thick * Math.min(1, cloud * (0.45 + 0.75 * away))], i);
    }
  }
  const layer = createCanvas(columns, rows);
  layer.getContext('2d').putImageData(new ImageData(points, columns, rows), 0, 0);
  const context = picture.getContext('2d');
  context.imageSmoothingQuality = 'high';
  context.drawImage(layer, 0, 0, columns * FOG_STEP, rows * FOG_STEP);
}
