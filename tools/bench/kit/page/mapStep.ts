/*
 * Walks the player along one path over a small and a big map and adds up the time spent in the
 * maps' own calls. The measured pair is explored once at load and used again in every round, while
 * the bare side makes a new pair for each round, outside the timing, and destroys it afterwards.
 * The package and the fight are set up before any map is made.
 */
import { BusyFight } from '#test/kit/busyFight';
import { loadGroup } from '#test/kit/direct';
import { FRAME_MS, receive, waitForPicture } from '#test/kit/fightPage';
import { needUIPackage } from '@/core/uiPackages';
import { BattleSmallMap } from '@/dungeon/map/BattleSmallMap';
import { BigMapSheet } from '@/dungeon/map/BigMapSheet';
import type { MapSheet } from '@/dungeon/map/MapSheet';
import { clock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import { view } from '@/engine/ui';

export const title = 'Steps of the player (fog, minimap, icons) on a fully explored map, beside a fresh one';
export const limit = 1.2;
export const unit = 'ms';

const MONSTERS = 20;
const STEPS = 300;
/** Scene pixels: of one step, and of one fog cell on the finer of the two maps. */
const STRIDE = 12;
const CELL = 30;
const STEPS_A_REBUILD = 15;

await loadGroup('dixiacheng_fuben');
needUIPackage('dixiacheng_fuben');
await receive(new BusyFight(MONSTERS).begin());

async function makeMaps(): Promise<MapSheet[]> {
  const full = view('dixiacheng_fuben', 'daditu').createInstance();
  const small = new BattleSmallMap(view('dixiacheng_fuben', 'minimap').createInstance());
  const big = new BigMapSheet(full.m_sheet, full.m_n3, () => {});
  await receive([]);
  return [small, big];
}

function explore(map: MapSheet): void {
  // Steps by one cell of the finer map in both directions, so no cell is passed over.
  for (let y = 0; y < map.mapHeight; y += CELL) {
    for (let x = 0; x < map.mapWidth; x += CELL) map.upDataMyPoint(x, y);
  }
}

/** Only the maps' own work is timed, not that of the frames between the steps. */
function walk(maps: readonly MapSheet[]): number {
  let spent = 0;
  for (let step = 0; step < STEPS; step++) {
    clock.tick(clock.now + FRAME_MS);
    const start = performance.now();
    for (const map of maps) {
      // 300 steps lead from x = 400 to 3988 at a fixed height, the same way in every round.
      map.upDataMyPoint(400 + step * STRIDE, 900);
      // Happens at steps 0, 15 and so on up to 285, which makes 20 rebuilds a walk.
      if (step % STEPS_A_REBUILD === 0) map.setMonster();
    }
    spent += performance.now() - start;
  }
  // Stands outside the sum, and keeps leftover drawing from running into the next round.
  waitForPicture(stage.renderer!);
  return spent;
}

const explored = await makeMaps();
explored.forEach(explore);

export const ours = (): number => walk(explored);

export async function bare(): Promise<number> {
  const fresh = await makeMaps();
  const spent = walk(fresh);
  for (const map of fresh) map.destroy();
  return spent;
}
export const rounds = 21;
