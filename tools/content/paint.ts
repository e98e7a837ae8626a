import { createCanvas, loadImage } from '@napi-rs/canvas';
import { renderAsync } from '@resvg/resvg-js';
import type { Art } from '#content/art/svg';
import { cached, hashOf } from './cache';

/** The picture as PNG, with that many pixels a design pixel. */
export function paint(art: Art, density: number): Promise<Buffer> {
  return cached(`${hashOf(art.svg)}-${density}.png`, async () => {
    const picture = await renderAsync(art.svg, {
      fitTo: { mode: 'zoom', value: density },
      font: { loadSystemFonts: false },
    });
    return picture.asPng();
  });
}

/** The picture in the format that its file name asks for. */
export async function paintFile(name: string, art: Art, density: number): Promise<Buffer> {
  const png = await paint(art, density);
  if (!name.endsWith('.jpg')) return png;
  return cached(`${hashOf(art.svg)}-${density}.jpg`, async () => {
    const image = await loadImage(png);
    const canvas = createCanvas(image.width, image.height);
    canvas.getContext('2d').drawImage(image, 0, 0);
    return canvas.encode('jpeg', 90);
  });
}

export interface Sheet {
  /** Pixels of the sheet's file. */
  width: number;
  height: number;
  png: Buffer;
}

interface Placed {
  name: string;
  art: Art;
  sheet: number;
  /** Design pixels. */
  x: number;
  y: number;
}

const LIMIT = 1020;
const GAP = 2;

/** Packs pictures into sheets, tall ones first, in rows. */
export async function packSheets(
  pictures: Readonly<Record<string, Art>>,
  density: number,
): Promise<{ sheets: Sheet[]; placed: Placed[] }> {
  const waiting = Object.entries(pictures)
    .map(([name, art]) => ({ name, art }))
    .sort((a, b) => b.art.size[1] - a.art.size[1] || b.art.size[0] - a.art.size[0] || (a.name < b.name ? -1 : 1));
  const sizes: { width: number; height: number }[] = [];
  const rows: { sheet: number; x: number; y: number; height: number }[] = [];
  const placed: Placed[] = [];
  for (const { name, art } of waiting) {
    const [w, h] = [Math.ceil(art.size[0]) + GAP, Math.ceil(art.size[1]) + GAP];
    let row = rows.find((one) => one.height >= h && one.x + w <= LIMIT);
    if (!row) {
      let sheet = sizes.findIndex((one) => one.height + h <= LIMIT && w <= LIMIT);
      if (sheet < 0) sheet = sizes.push({ width: 0, height: GAP }) - 1;
      row = { sheet, x: GAP, y: sizes[sheet]!.height, height: h };
      rows.push(row);
      sizes[sheet]!.height += h;
    }
    placed.push({ name, art, sheet: row.sheet, x: row.x, y: row.y });
    row.x += w;
    sizes[row.sheet]!.width = Math.max(sizes[row.sheet]!.width, row.x);
  }
  const sheets = await Promise.all(
    sizes.map(async (size, index) => {
      const [width, height] = [size.width * density, size.height * density];
      const inside = placed.filter((one) => one.sheet === index);
      const hash = hashOf(JSON.stringify([width, height, inside.map((one) => [one.x, one.y, one.art.svg])]));
      const png = await cached(`${hash}-sheet${density}.png`, async () => {
        const canvas = createCanvas(width, height);
        const context = canvas.getContext('2d');
        const images = await Promise.all(inside.map(async (one) => loadImage(await paint(one.art, density))));
        for (const [i, one] of inside.entries()) context.drawImage(images[i]!, one.x * density, one.y * density);
        return canvas.encode('png');
      });
      return { width, height, png };
    }),
  );
  return { sheets, placed };
}
