import { mkdirSync, writeFileSync } from 'node:fs';
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import type { PlanKind } from '#content/maps/kit/plan';
import { fight, SCENES, type Scene, type SceneId, type Theme } from '#content/maps/scenes';
import { compareBorders } from './content/maps/borders';
import { type PaintedMap, paintMap } from './content/maps/compose';
import { CELL } from './content/maps/ways';
import { sourceOf } from './content/maps/worker';

/**
 * Paints maps and puts them on one sheet, `shots/maps.png`, without building anything.
 *
 *   npm run maps 7003 7004        scenes by id; without ids all
 *   npm run maps chapters         the floors of the dungeon, a row for each chapter
 *   npm run maps lava:trail:5     a theme with a plan and a seed that no scene has yet
 *   --ways                        red where nobody can stand, yellow where one is seen through things; the road in blue
 *   --borders                     pink where the picture doesn't show that the ground ends, with the share that it does show
 *   --scale=0.5
 */
const args = process.argv.slice(2);
const wanted = args.filter((arg) => !arg.startsWith('--'));
const scale = Number(args.find((arg) => arg.startsWith('--scale='))?.slice(8) ?? 0.25);
const COLUMNS = 3;
const CAPTION = 20;

function sceneOf(name: string): Scene {
  const [theme, kind, seed] = name.split(':');
  const scene = kind ? fight(theme as Theme, Number(seed), kind as PlanKind) : SCENES[Number(name) as SceneId];
  if (!scene) throw new Error(`There is no scene ${name}`);
  return scene;
}

async function paint(name: string): Promise<Canvas> {
  const { theme, plan } = sceneOf(name);
  const map = await paintMap(await sourceOf(theme, plan), plan).catch((error) => {
    throw new Error(`${name}: ${error.message}`);
  });
  const { picture, columns, cells } = map;
  if (args.includes('--borders')) showBorders(name, map);
  if (!args.includes('--ways')) return picture;
  const context = picture.getContext('2d');
  cells.forEach((cell, i) => {
    if (cell !== 1 && cell !== 2) return;
    context.fillStyle = cell === 1 ? 'rgba(255,0,0,.35)' : 'rgba(255,255,0,.35)';
    context.fillRect((i % columns) * CELL, Math.floor(i / columns) * CELL, CELL, CELL);
  });
  Object.assign(context, { strokeStyle: '#00f', lineWidth: 6 });
  for (const [x, y] of plan.road) context.lineTo(x, y);
  context.stroke();
  return picture;
}

function showBorders(name: string, map: PaintedMap): void {
  const { share, unmarked } = compareBorders(map, map.picture);
  console.log(`${name}: ${(share * 100).toFixed(1)} %, the longest gap ${unmarked[0]?.length ?? 0} cells`);
  const context = map.picture.getContext('2d');
  context.fillStyle = '#f0f';
  for (const cell of unmarked.flat()) {
    context.fillRect((cell % map.columns) * CELL, Math.floor(cell / map.columns) * CELL, CELL, CELL);
  }
}

const [FIRST_FLOOR, LAST_FLOOR] = [1001, 2999];
const chapterOf = (id: string) => Number(id) % 100;
const floors = Object.keys(SCENES)
  .filter((id) => Number(id) >= FIRST_FLOOR && Number(id) <= LAST_FLOOR)
  .sort((a, b) => chapterOf(a) - chapterOf(b) || Number(a) - Number(b));
const names = wanted.length ? wanted.flatMap((name) => (name === 'chapters' ? floors : name)) : Object.keys(SCENES);
const pictures: Canvas[] = [];
for (const name of names) {
  const picture = await paint(name);
  const small = createCanvas(Math.round(picture.width * scale), Math.round(picture.height * scale));
  small.getContext('2d').drawImage(picture, 0, 0, small.width, small.height);
  pictures.push(small);
}
const width = Math.max(...pictures.map((picture) => picture.width));
const height = Math.max(...pictures.map((picture) => picture.height)) + CAPTION;
const columns = Math.min(COLUMNS, pictures.length);
const sheet = createCanvas(columns * width, Math.ceil(pictures.length / columns) * height);
const context = sheet.getContext('2d');
context.fillRect(0, 0, sheet.width, sheet.height);
Object.assign(context, { fillStyle: '#fff', font: '15px sans-serif' });
pictures.forEach((picture, i) => {
  const [x, y] = [(i % columns) * width, Math.floor(i / columns) * height];
  context.fillText(names[i]!, x + 4, y + CAPTION - 5);
  context.drawImage(picture, x, y + CAPTION);
});
mkdirSync('shots', { recursive: true });
writeFileSync('shots/maps.png', await sheet.encode('png'));
console.log('shots/maps.png');
