import { createCanvas, loadImage } from '@napi-rs/canvas';
import { renderAsync } from '@resvg/resvg-js';
import type { Art } from '#content/art/svg';

/** What the canvas package paints up to ten times faster than resvg, and alike. */
const FAST = /<fe(Turbulence|GaussianBlur)/;
/** What it leaves out or paints differently: lit shapes that are mirrored come out black. */
const ODD = /<fe(Specular|Displacement|DropShadow)|paint-order|dashoffset|(scale|matrix)\(-|data:image\/svg/;

/** A picture inside of another, as `inlay` writes it. */
const INLAY = /width="([\d.]+)" height="([\d.]+)" href="data:image\/svg\+xml;base64,([^"]+)"/g;

async function paintFast(svg: string, width: number, height: number): Promise<Buffer> {
  const canvas = createCanvas(width, height);
  canvas.getContext('2d').drawImage(await loadImage(Buffer.from(svg)), 0, 0, width, height);
  return canvas.encode('png');
}

/** The drawing with the landscapes inside of it painted, since whoever paints the rest may be slow at them. */
async function withLandscapes(svg: string, density: number): Promise<string> {
  const painted = new Map<string, string>();
  for (const [inlay, width, height, data] of svg.matchAll(INLAY)) {
    const inner = await withLandscapes(atob(data!), density);
    if (!inner.includes('<feTurbulence') || ODD.test(inner)) continue;
    const png = await paintFast(inner, Math.round(Number(width) * density), Math.round(Number(height) * density));
    const size = `width="${width}" height="${height}" preserveAspectRatio="none"`;
    painted.set(inlay, `${size} href="data:image/png;base64,${png.toString('base64')}"`);
  }
  return svg.replace(INLAY, (inlay) => painted.get(inlay) ?? inlay);
}

/** The picture as PNG, with that many pixels a design pixel. */
export async function paint(art: Art, density: number): Promise<Buffer> {
  const svg = await withLandscapes(art.svg, density);
  if (FAST.test(svg) && !ODD.test(svg)) {
    const [width, height] = art.size.map((length) => Math.ceil(length) * density) as [number, number];
    return paintFast(svg, width, height);
  }
  const picture = await renderAsync(svg, {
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
