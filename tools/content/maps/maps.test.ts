/*
 * Checks the finished maps outside the city theme, using the walk grids and small pictures among
 * the content files. Those files are opened once before all tests, and `load` turns a stored grid
 * into cells for each map. The tests then ask whether the ground's edge can be seen, whether a
 * simulated walker gets to the end, and whether fixed controls ever cover a spot where one can
 * stand. Another test needs no files: it looks at the edge values of a single board land.
 */
import { loadImage } from '@napi-rs/canvas';
import { beforeAll, expect, test } from 'vitest';
import { BOARD_LANDS } from '#content/maps/boards';
import { SCENES, type Scene } from '#content/maps/scenes';
import { hudComponents } from '#content/ui/dungeon/dixiacheng_fuben/hud';
import { skillBarComponents } from '#content/ui/dungeon/dixiacheng_fuben/skillBar';
import type { NodeDef } from '@/engine/ui/schema';
import { compareBorders } from './borders';
import { Land } from './Land';
import { Stroller } from './Stroller';
import { CELL, type Ways } from './ways';
import { sourceOf } from './worker';

/** Every map on which one fights. */
const maps = Object.entries(SCENES as Record<string, Scene>).filter(([, { theme }]) => theme !== 'city');
/**
 * The grid file begins with two 32-bit numbers, columns and rows, as `build` in worker.ts writes
 * them. They are skipped here because the scene gives the same sizes.
 */
const HEADER = 8;
const BLOCKED = 1;

beforeAll(() => contentFiles.open());

async function load(id: string, { columns, rows }: Scene): Promise<Ways> {
  const file = await contentFiles.read(`resource/mapdata/${id.padStart(5, '0')}_mapMgr.ini`);
  return { columns, rows, cells: Int8Array.from(file!.subarray(HEADER)) };
}

/** The part of the ground's edge that shows, and the longest stretch that doesn't: the party is about so many cells wide. */
const [SHOWN, PARTY] = [0.95, 16];

test.each(maps)('one sees where the ground of map %s ends', async (id, scene) => {
  const small = await contentFiles.read(`resource/module_korvanil/dixiacheng_fuben/mini_${id}.png`);
  const { share, unmarked } = compareBorders(await load(id, scene), await loadImage(Buffer.from(small!)));
  expect(share).toBeGreaterThanOrEqual(SHOWN);
  // Without unmarked cells this is an empty list of length 0, which passes. Its entries are cell
  // indices: with 200 columns, index 1003 is reported as 3, 5.
  const gap = unmarked[0] ?? [];
  expect(gap.length, `at ${gap[0]! % scene.columns}, ${Math.floor(gap[0]! / scene.columns)}`).toBeLessThan(PARTY);
});

test.each(maps)('whoever makes for the road ahead gets to the end of map %s', async (id, scene) => {
  const stroller = new Stroller(await load(id, scene), await sourceOf(scene.theme, scene.plan), scene.plan);
  const faults: string[] = [];
  for (const from of stroller.places(40)) {
    for (const off of [-30, -15, 0, 15, 30]) {
      for (const screen of [1280, 1600]) {
        const fault = stroller.walk(from, off, screen);
        if (fault) faults.push(`from ${from.x}, ${from.y}, ${off}° off: ${fault}`);
      }
    }
  }
  expect(faults.slice(0, 5)).toEqual([]);
});

test('ground far from every wall has no shade of one', () => {
  const { plan, source } = BOARD_LANDS['sands/bg_sands'];
  const { edge } = new Land(source, plan.width, plan.height);
  const isFar = edge.map((value) => -value).lowest(8);
  const shaded = edge.values.filter((value, i) => value > -26 && isFar.values[i]! > 0);
  expect(shaded).toHaveLength(0);
});

const { children: hud } = hudComponents.dixiacheng_fuben;
const { children: bar } = skillBarComponents.com_skill;
/** What always covers a part of the screen. */
const CONTROLS: readonly NodeDef[] = [
  ...[hud.plate, hud.n89, hud.n14, hud.map, hud.btn_huicheng, hud.btn_cetui],
  ...[bar.plate, bar.n48, bar.btn_baoxiang, bar.t1Plate, bar.skill3_1, bar.t2Plate, bar.skill32_1],
  ...[bar.skill1_1, bar.skill1_2, bar.skill1_3, bar.skill2_1],
];
/** A character's figure, in pixels from its feet. */
const FIGURE = { half: 32, height: 130 };
const [DESIGN, HEIGHT] = [1280, 720];

test.each(maps)('nobody on map %s stands behind the controls', async (id, scene) => {
  const { cells } = await load(id, scene);
  const [width, height] = [scene.columns * CELL, scene.rows * CELL];
  const covered = new Set<string>();
  for (const view of [DESIGN, 1600]) {
    // How far a control moves on a wider screen: at 1600 pixels one tied to the right moves by
    // 320, a centred one by 160, and others stay.
    const shift = ({ relate = [] }: NodeDef) =>
      (view - DESIGN) * (relate.includes('right') ? 1 : relate.includes('center') ? 0.5 : 0);
    const areas = CONTROLS.map((node) => [node.rect[0] + shift(node), ...node.rect.slice(1)] as const);
    for (let y = 0; y < scene.rows; y++) {
      for (let x = 0; x < scene.columns; x++) {
        if (cells[y * scene.columns + x] === BLOCKED) continue;
        const [px, py] = [(x + 0.5) * CELL, (y + 0.5) * CELL];
        // The view follows the character but stops at the map's edges. On a map 4000 wide with a
        // view of 1280, px 100 appears at 100, px 2000 at 640 and px 3900 at 1180.
        const left = px - Math.min(Math.max(0, px - view / 2), width - view);
        const feet = py - Math.min(Math.max(0, py - HEIGHT / 2), height - HEIGHT);
        // Two rectangles overlap only if they do so on both axes; a figure that merely touches a
        // control's edge isn't hidden.
        const hides = ([l, t, w, h]: readonly number[]) =>
          left + FIGURE.half > l! && left - FIGURE.half < l! + w! && feet > t! && feet - FIGURE.height < t! + h!;
        if (areas.some(hides)) covered.add(`${x}, ${y}`);
      }
    }
  }
  expect([...covered].slice(0, 5)).toEqual([]);
});
