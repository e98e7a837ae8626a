import { createCanvas, loadImage } from '@napi-rs/canvas';
import { renderAsync } from '@resvg/resvg-js';
import type { Art } from '#content/art/svg';

/** The picture as PNG, with that many pixels a design pixel. */
export async function paint(art: Art, density: number): Promise<Buffer> {
  const picture = await renderAsync(art.svg, {
    fitTo: { mode: 'zoom', value: density },
    font: { loadSystemFonts: false },
  });
  return picture.asPng();
}

/** The picture in the format that its file name asks for. */
export async function paintFile(name: string, art: Art, density: number): Promise<Buffer> {
  const png = await paint(art, density);
  if (!name.endsWith('.jpg')) return png;
  const image = await loadImage(png);
  const canvas = createCanvas(image.width, image.height);
  canvas.getContext('2d').drawImage(image, 0, 0);
  return canvas.encode('jpeg', 90);
}
