/*
 * Renders SVG drawings, trims them to their visible pixels and lays them into one PNG atlas. Each
 * cutout remembers where it lay in the figure, so that a skeleton can put it back there. Packing
 * tries several widths and keeps the layout with the smallest area.
 */
import { createCanvas, loadImage, type SKRSContext2D } from '@napi-rs/canvas';
import { Resvg, renderAsync } from '@resvg/resvg-js';
import { toPng } from '../png';

/** A drawing as pixels, cut to what is seen. Left and top in figure pixels. */
export interface Cutout {
  name: string;
  left: number;
  top: number;
  /** Atlas pixels. */
  width: number;
  height: number;
  pixels: Uint8ClampedArray;
}

/** Room for what a blur adds around a shape. */
const EDGE = 14;

export async function cutOut(name: string, art: string, density: number): Promise<Cutout | null> {
  const open = '<svg xmlns="http://www.w3.org/2000/svg"';
  const box = new Resvg(`${open}>${art}</svg>`, { font: { loadSystemFonts: false } }).getBBox();
  if (!box) return null;
  const [left, top] = [Math.floor(box.x) - EDGE, Math.floor(box.y) - EDGE];
  // The extra 1 makes up for rounding the left edge down. A shape from 20.7 to 30.5 gives left 6
  // and width 39, so the picture reaches 45 and keeps the full margin on the right.
  const [width, height] = [Math.ceil(box.width) + EDGE * 2 + 1, Math.ceil(box.height) + EDGE * 2 + 1];
  const svg = `${open} width="${width}" height="${height}" viewBox="${left} ${top} ${width} ${height}">${art}</svg>`;
  const rendered = await renderAsync(svg, {
    fitTo: { mode: 'zoom', value: density },
    font: { loadSystemFonts: false },
  });
  const image = await loadImage(rendered.asPng());
  const context = createCanvas(image.width, image.height).getContext('2d');
  context.drawImage(image, 0, 0);
  const seen = seenBox(context, image.width, image.height);
  // A drawing can have a box and still be too faint to leave a pixel that counts.
  if (!seen) return null;
  const { data } = context.getImageData(seen.x, seen.y, seen.width, seen.height);
  // Pixels go back to figure units: a picture that starts at 6, with its first seen pixel at 28
  // and density 2, gives left 6 + 28 / 2 = 20.
  return {
    name,
    left: left + seen.x / density,
    top: top + seen.y / density,
    width: seen.width,
    height: seen.height,
    pixels: data as Uint8ClampedArray,
  };
}

function seenBox(context: SKRSContext2D, width: number, height: number) {
  const { data } = context.getImageData(0, 0, width, height);
  // The bounds start inside out, so the first seen pixel sets all four, and `right` stays at -1 if
  // there is none.
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      // Alpha below 4 of 255 counts as empty, so the faint tail of a blur doesn't widen the cut.
      if (data[(y * width + x) * 4 + 3]! < 4) continue;
      left = Math.min(left, x);
      right = Math.max(right, x);
      top = Math.min(top, y);
      bottom = Math.max(bottom, y);
    }
  }
  return right < 0 ? null : { x: left, y: top, width: right - left + 1, height: bottom - top + 1 };
}

export interface Packed {
  width: number;
  height: number;
  png: Uint8Array;
  /** Where each cutout lies. */
  at: Map<string, readonly [x: number, y: number]>;
}

const GAP = 2;

/** Lays the cutouts into one picture: the tallest first, each as far up and left as it fits. */
export async function pack(cutouts: readonly Cutout[]): Promise<Packed> {
  const sorted = [...cutouts].sort((a, b) => b.height - a.height || b.width - a.width);
  const area = sorted.reduce((sum, { width, height }) => sum + (width + GAP) * (height + GAP), 0);
  // No layout may be narrower than this, or `lay` would find no column for the widest cutout and
  // its height would stay infinite.
  const widest = Math.max(...sorted.map((one) => one.width)) + GAP * 2;
  let best: { width: number; height: number; at: Packed['at'] } | null = null;
  const side = Math.sqrt(area);
  for (const share of [0.85, 1, 1.1, 1.2, 1.35, 1.5]) {
    const tried = lay(sorted, Math.ceil(Math.max(widest, side * share)));
    if (!best || tried.width * tried.height < best.width * best.height) best = tried;
  }
  const { width, height, at } = best!;
  const canvas = createCanvas(width, height);
  const context = canvas.getContext('2d');
  for (const cutout of sorted) {
    const [x, y] = at.get(cutout.name)!;
    const data = context.createImageData(cutout.width, cutout.height);
    data.data.set(cutout.pixels);
    context.putImageData(data, x, y);
  }
  return { width, height, at, png: await toPng(canvas) };
}

/** Keeps the skyline of what has been laid, column by column. */
function lay(sorted: readonly Cutout[], width: number): { width: number; height: number; at: Packed['at'] } {
  // Holds the first free row of each column; 16 bits limit the height to 65535.
  const skyline = new Uint16Array(width);
  const at: Packed['at'] = new Map();
  let height = 0;
  for (const cutout of sorted) {
    const span = cutout.width + GAP;
    let [bestX, bestY] = [0, Number.POSITIVE_INFINITY];
    for (let x = 0; x + span <= width; x += 4) {
      let y = 0;
      // Stops as soon as this place is no better than the best one; as only a smaller y wins, ties
      // go to the leftmost place.
      for (let column = x; column < x + span && y < bestY; column++) y = Math.max(y, skyline[column]!);
      if (y < bestY) [bestX, bestY] = [x, y];
    }
    // A first cutout of 20 by 120 raises columns 0 to 21 to 122. The next one can stand beside it
    // from x = 24, as places are tried in steps of 4.
    skyline.fill(bestY + cutout.height + GAP, bestX, bestX + span);
    // Half the gap goes before the cutout and half after it, so neighbours lie two pixels apart
    // and smoothed edges don't pick up each other's colours.
    at.set(cutout.name, [bestX + GAP / 2, bestY + GAP / 2]);
    height = Math.max(height, bestY + cutout.height + GAP);
  }
  return { width, height, at };
}
