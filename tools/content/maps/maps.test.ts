import { Point, type PointData } from 'pixi.js';
import { beforeAll, expect, test } from 'vitest';
import { SCENES, type Scene } from '#content/maps/scenes';
import { hudComponents } from '#content/ui/dungeon/dixiacheng_fuben/hud';
import { skillBarComponents } from '#content/ui/dungeon/dixiacheng_fuben/skillBar';
import { WalkGrid } from '#server/world/map/WalkGrid';
import { findStep } from '@/battle/player/steering';
import { MapUtil } from '@/core/geometry/MapUtil';
import type { NodeDef } from '@/engine/ui/schema';
import { VtyAstar } from '@/scene/map/VtyAstar';
import { CELL } from './ways';
import { sourceOf } from './worker';

/** Every map on which one fights. */
const maps = Object.entries(SCENES as Record<string, Scene>).filter(([, { theme }]) => theme !== 'city');
/** Cells within which a bend of the road is reached. */
const BEND = 5;
const RUN = 2;

beforeAll(() => contentFiles.open());

async function load(id: string, { columns, rows }: Scene): Promise<void> {
  await contentFiles.read(`resource/mapdata/${id.padStart(5, '0')}_mapMgr.ini`);
  const grid = WalkGrid.of(Number(id));
  const cells = Array.from({ length: rows }, (_, y) =>
    Array.from({ length: columns }, (_, x) => Number(!grid.isFree({ x, y }))),
  );
  VtyAstar.InitMapData(cells, Number(id));
}

/** Follows the road with a stick that points that many degrees beside its next bend; answers where one gets stuck. */
function follow(road: readonly PointData[], off: number): string {
  const at = new Point(road[0]!.x, road[0]!.y);
  const next = new Point();
  for (let bend = 1, steps = 0; bend < road.length; steps++) {
    const goal = road[bend]!;
    if (MapUtil.getDistance3(at.x, at.y, goal.x, goal.y) <= BEND) {
      bend++;
      continue;
    }
    const angle = (Math.atan2(goal.y - at.y, goal.x - at.x) * 180) / Math.PI + off;
    const found = findStep(at, MapUtil.angleToArpgDir(angle), RUN, angle, next);
    if (!found || steps > 2000)
      return `${found ? 'walks in circles' : 'stuck'} at ${at.x}, ${at.y} before bend ${bend}`;
    at.copyFrom(next);
  }
  return '';
}

test.each(maps)('the road of map %s leads to its end, however roughly one points', async (id, scene) => {
  await load(id, scene);
  const { road } = await sourceOf(scene.theme, scene.plan);
  const cells = road!.map(([x, y]) => ({ x: Math.floor(x / CELL), y: Math.floor(y / CELL) }));
  const faults = [-20, -10, 0, 10, 20].map((off) => follow(cells, off) && `${off}°: ${follow(cells, off)}`);
  expect(faults.filter(Boolean)).toEqual([]);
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
  await load(id, scene);
  const [width, height] = [scene.columns * CELL, scene.rows * CELL];
  const covered = new Set<string>();
  for (const view of [DESIGN, 1600]) {
    const shift = ({ relate = [] }: NodeDef) =>
      (view - DESIGN) * (relate.includes('right') ? 1 : relate.includes('center') ? 0.5 : 0);
    const areas = CONTROLS.map((node) => [node.rect[0] + shift(node), ...node.rect.slice(1)] as const);
    for (let y = 0; y < scene.rows; y++) {
      for (let x = 0; x < scene.columns; x++) {
        if (VtyAstar.isBlock_xy(x, y)) continue;
        const [px, py] = [(x + 0.5) * CELL, (y + 0.5) * CELL];
        const left = px - Math.min(Math.max(0, px - view / 2), width - view);
        const feet = py - Math.min(Math.max(0, py - HEIGHT / 2), height - HEIGHT);
        const hides = ([l, t, w, h]: readonly number[]) =>
          left + FIGURE.half > l! && left - FIGURE.half < l! + w! && feet > t! && feet - FIGURE.height < t! + h!;
        if (areas.some(hides)) covered.add(`${x}, ${y}`);
      }
    }
  }
  expect([...covered].slice(0, 5)).toEqual([]);
});
