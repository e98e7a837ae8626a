import { type Canvas, createCanvas, type Image, loadImage } from '@napi-rs/canvas';
import { renderAsync } from '@resvg/resvg-js';
import type { Art } from '#content/art/svg';
import { toPng } from './png';

/** What the canvas package paints up to ten times faster than resvg, and alike. */
const FAST = ['<feTurbulence', '<feGaussianBlur'];
/** What it leaves out or paints differently: lit shapes that are mirrored come out black. */
const ODD = [
  ...['<feSpecular', '<feDisplacement', '<feDropShadow', 'paint-order', 'dashoffset'],
  ...['scale(-', 'matrix(-', 'data:image/svg'],
];
/** A pattern would need much longer for drawings of some megabytes. */
const has = (svg: string, parts: readonly string[]) => parts.some((part) => svg.includes(part));

/** A picture inside of another, as `inlay` writes it. */
const INLAY = /width="([\d.]+)" height="([\d.]+)" href="data:image\/svg\+xml;base64,([^"]+)"/g;

async function paintFast(svg: string, width: number, height: number): Promise<Canvas> {
  const canvas = createCanvas(width, height);
  canvas.getContext('2d').drawImage(await loadImage(Buffer.from(svg)), 0, 0, width, height);
  return canvas;
}

/** The drawing with the landscapes inside of it painted, since whoever paints the rest may be slow at them. */
async function withLandscapes(svg: string, density: number): Promise<string> {
  const painted = new Map<string, string>();
  for (const [inlay, width, height, data] of svg.matchAll(INLAY)) {
    const inner = await withLandscapes(atob(data!), density);
    if (!inner.includes('<feTurbulence') || has(inner, ODD)) continue;
    const picture = await paintFast(inner, Math.round(Number(width) * density), Math.round(Number(height) * density));
    const png = await toPng(picture, 'passing');
    const size = `width="${width}" height="${height}" preserveAspectRatio="none"`;
    painted.set(inlay, `${size} href="data:image/png;base64,${png.toString('base64')}"`);
  }
  return svg.replace(INLAY, (inlay) => painted.get(inlay) ?? inlay);
}

/** A canvas, or PNG where another package has painted it. */
async function painted(art: Art, density: number): Promise<Canvas | Buffer> {
  const svg = await withLandscapes(art.svg, density);
  if (has(svg, FAST) && !has(svg, ODD)) {
    const [width, height] = art.size.map((length) => Math.ceil(length) * density) as [number, number];
    return paintFast(svg, width, height);
  }
  const picture = await renderAsync(svg, {
    fitTo: { mode: 'zoom', value: density },
    font: { loadSystemFonts: false },
  });
  return picture.asPng();
}

/** The picture as PNG, with that many pixels a design pixel. */
export async function paint(art: Art, density: number): Promise<Buffer> {
  const picture = await painted(art, density);
  return Buffer.isBuffer(picture) ? picture : toPng(picture);
}

/** The picture for a canvas to draw. */
export async function paintPart(art: Art, density: number): Promise<Canvas | Image> {
  const picture = await painted(art, density);
  return Buffer.isBuffer(picture) ? loadImage(picture) : picture;
}

/** The picture in the format that its file name asks for. */
export async function paintFile(name: string, art: Art, density: number): Promise<Buffer> {
  if (!name.endsWith('.jpg')) return paint(art, density);
  const picture = await paintPart(art, density);
  const canvas = createCanvas(picture.width, picture.height);
  canvas.getContext('2d').drawImage(picture, 0, 0);
  return canvas.encode('jpeg', 90);
}
