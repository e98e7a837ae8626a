/*
 * Packs pictures into sheets and paints them. `layOut` works in design pixels only, and
 * `paintSheet` multiplies its places by the density, so one layout serves several densities.
 */
import { createCanvas } from '@napi-rs/canvas';
import type { Art } from '#content/art/svg';
import { paintPart } from './paint';
import { toPng } from './png';

/** A picture's place in its sheet, in design pixels. */
export interface Placed {
  name: string;
  art: Art;
  x: number;
  y: number;
}

export interface Sheet {
  /** Design pixels. */
  width: number;
  height: number;
  pictures: Placed[];
}

const LIMIT = 1020;
const GAP = 2;

/** Lays pictures out in sheets, tall ones first, in rows. */
export function layOut(pictures: Readonly<Record<string, Art>>): Sheet[] {
  // Ties in height are settled by width and then by name, so the layout doesn't depend on the
  // order of the entries.
  const waiting = Object.entries(pictures)
    .map(([name, art]) => ({ name, art }))
    .sort((a, b) => b.art.size[1] - a.art.size[1] || b.art.size[0] - a.art.size[0] || (a.name < b.name ? -1 : 1));
  const sheets: Sheet[] = [];
  const rows: { sheet: Sheet; x: number; y: number; height: number }[] = [];
  for (const { name, art } of waiting) {
    const [w, h] = [Math.ceil(art.size[0]) + GAP, Math.ceil(art.size[1]) + GAP];
    // Since tall pictures come first, earlier rows are high enough, and what decides is the width
    // left: a picture of 100 by 50 takes 102 by 52 with its gap.
    let row = rows.find((one) => one.height >= h && one.x + w <= LIMIT);
    if (!row) {
      // A picture beyond the limit finds no sheet here and starts one of its own, which then
      // exceeds the limit.
      let sheet = sheets.find((one) => one.height + h <= LIMIT && w <= LIMIT);
      if (!sheet) sheets.push((sheet = { width: 0, height: GAP, pictures: [] }));
      row = { sheet, x: GAP, y: sheet.height, height: h };
      rows.push(row);
      sheet.height += h;
    }
    row.sheet.pictures.push({ name, art, x: row.x, y: row.y });
    row.x += w;
    row.sheet.width = Math.max(row.sheet.width, row.x);
  }
  return sheets;
}

/** The sheet as PNG. */
export async function paintSheet({ width, height, pictures }: Sheet, density: number): Promise<Buffer> {
  const canvas = createCanvas(width * density, height * density);
  const context = canvas.getContext('2d');
  const images = await Promise.all(pictures.map(({ art }) => paintPart(art, density)));
  for (const [i, { x, y }] of pictures.entries()) context.drawImage(images[i]!, x * density, y * density);
  return toPng(canvas);
}
