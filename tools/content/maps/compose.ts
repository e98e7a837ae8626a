/*
 * Turns a map's source and plan into a picture and the cells one can walk on. The bare land comes
 * first, then the things on it, then darkness, fog and dimness over both. The same terrain, placed
 * things and drawings then go into the search for ways. Drawings stay in a cache that successive
 * maps share.
 */
import { type Canvas, createCanvas, ImageData, loadImage } from '@napi-rs/canvas';
import { dice } from '#content/art/svg';
import type { Plan } from '#content/maps/kit/plan';
import type { MapSource } from '#content/maps/kit/source';
import type { Thing } from '#content/maps/kit/thing';
import { darken, dimBeyond, spreadFog } from './light';
import { scatter } from './scatter';
import { Terrain } from './Terrain';
import { findWays, type Placed, type Ways } from './ways';

export interface PaintedMap extends Ways {
  picture: Canvas;
}

/** Paints a map with all that stands on it, and finds out where one can walk. */
export async function paintMap(source: MapSource, plan: Plan): Promise<PaintedMap> {
  const { picture, terrain, placed, pictures } = await paintLand(source, plan);
  return { picture, ...findWays(plan, source.safe ?? false, terrain, placed, pictures) };
}

/** Only the picture, with what it was made from. */
export async function paintLand(source: MapSource, { width, height }: Plan) {
  const terrain = new Terrain(source, width, height);
  const picture = createCanvas(width, height);
  const context = picture.getContext('2d');
  context.putImageData(new ImageData(terrain.pixels, width, height), 0, 0);
  const placed = (source.things ?? []).map(([thing, x, y]): Placed => ({ thing, x, y }));
  const next = dice(source.seed + 77);
  for (const rule of source.scatter ?? []) scatter(terrain, placed, rule, next);
  // Flat things go first whatever their y, so they lie beneath all upright ones. Within each group
  // the smaller y is drawn earlier: a thing at y 300 covers one at y 200.
  placed.sort((a, b) => Number(b.thing.flat ?? false) - Number(a.thing.flat ?? false) || a.y - b.y);
  const pictures = await drawThings(placed.map(({ thing }) => thing));
  // The foot is the point of the drawing that lands on x, y: with a foot of [20, 50], a thing at
  // 100, 200 is drawn from 80, 150.
  for (const { thing, x, y } of placed) context.drawImage(pictures.get(thing)!, x - thing.foot[0], y - thing.foot[1]);
  const { night, fog } = source.look;
  if (night) darken(picture, night, source.look, terrain, placed);
  if (fog) spreadFog(picture, fog, terrain);
  if (!source.safe) dimBeyond(picture, source.look, terrain, placed, pictures);
  return { picture, terrain, placed, pictures };
}

/** More pictures than a map or two need aren't kept. */
const KEPT = 150;
const drawn = new Map<string, Promise<Canvas>>();

/** The things' pictures. Maps that are painted one after the other share them. */
async function drawThings(things: readonly Thing[]): Promise<Map<Thing, Canvas>> {
  // Checked only before a run, so a single map may exceed the limit; emptying the cache leaves
  // maps returned earlier intact.
  if (drawn.size > KEPT) drawn.clear();
  const pictures = new Map<Thing, Canvas>();
  for (const thing of new Set(things)) {
    const { svg } = thing.art;
    // The key is the SVG text, so things with equal text share one canvas, and drawing on it would
    // change them all.
    if (!drawn.has(svg)) drawn.set(svg, draw(svg));
    pictures.set(thing, await drawn.get(svg)!);
  }
  return pictures;
}

async function draw(svg: string): Promise<Canvas> {
  const image = await loadImage(Buffer.from(svg));
  const canvas = createCanvas(image.width, image.height);
  canvas.getContext('2d').drawImage(image, 0, 0);
  return canvas;
}
