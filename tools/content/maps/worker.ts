/*
 * Makes all files of one map from its scene. The theme's module supplies a source, `paintMap`
 * turns it into a picture and a walk grid, and `build` cuts the picture into JPEG tiles, then adds
 * their index, the grid and a small PNG of the whole.
 */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import type { Plan } from '#content/maps/kit/plan';
import type { MapSource } from '#content/maps/kit/source';
import type { MapMaker } from '#content/maps/kit/theme';
import type { Scene, Theme } from '#content/maps/scenes';
import { toPng } from '../png';
import { paintMap } from './compose';

/** What a map's files hold, by their path below the content root. */
export type MapFiles = Record<string, Uint8Array | object>;

const TILE = 512;
/** Pixels of the scene in one of the small map. */
const SMALL = 7;

/**
 * Sizes are rounded up and the picture is stretched to fill them: 1000 pixels at a seventh become
 * 143, with no empty strip at the edge.
 */
function part(picture: Canvas, x: number, y: number, w: number, h: number, scale = 1): Canvas {
  const canvas = createCanvas(Math.ceil(w * scale), Math.ceil(h * scale));
  const context = canvas.getContext('2d');
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, x, y, w, h, 0, 0, canvas.width, canvas.height);
  return canvas;
}

/** What a theme makes of a plan. */
export async function sourceOf(theme: Theme, plan: Plan): Promise<MapSource> {
  const { default: map } = (await import(`../../../content/maps/${theme}.ts`)) as { default: MapSource | MapMaker };
  return typeof map === 'function' ? map(plan) : map;
}

/** Paints the scene of that id. */
export default async function build([id, { theme, plan }]: readonly [number, Scene]): Promise<MapFiles> {
  const { picture, columns, rows, cells } = await paintMap(await sourceOf(theme, plan), plan);
  const { width, height } = picture;
  const folder = `resource/assets/scene3/${id}`;
  const files: MapFiles = {};
  const tiles: Promise<void>[] = [];
  for (let row = 0; row * TILE < height; row++) {
    for (let column = 0; column * TILE < width; column++) {
      const [x, y] = [column * TILE, row * TILE];
      // Tiles of the last column and row are cut short: a width of 1300 gives 512, 512 and 276.
      const tile = part(picture, x, y, Math.min(TILE, width - x), Math.min(TILE, height - y));
      // Each tile enters `files` only once it is encoded, so all must be awaited before the result
      // is returned.
      const encode = async () => {
        files[`${folder}/${row}_${column}.jpg`] = await tile.encode('jpeg', 86);
      };
      tiles.push(encode());
    }
  }
  await Promise.all(tiles);
  files[`${folder}/imgver.json`] = { id, jpg: tiles.length, ktx: 0, g: 1 };
  const grid = new Uint8Array(8 + cells.length);
  // This view shares the grid's memory and fills its first 8 bytes; the cells follow behind them.
  new Uint32Array(grid.buffer, 0, 2).set([columns, rows]);
  grid.set(cells, 8);
  files[`resource/mapdata/${String(id).padStart(5, '0')}_mapMgr.ini`] = grid;
  const small = part(picture, 0, 0, width, height, 1 / SMALL);
  files[`resource/module_korvanil/dixiacheng_fuben/mini_${id}.png`] = await toPng(small);
  return files;
}
