import { CHARACTERS } from '#content/tables/kit/cast';
import { HOME_ROWS } from '#content/tables/kit/items';
import { FRAME_MS, receive, waitForPicture } from '#test/kit/fightPage';
import { BasicRule } from '@/config/rules/BasicRule';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { setRandom } from '@/engine/random';
import { stage } from '@/engine/stage';
import { HouseData } from '@/home/HouseData';
import { StreelSet } from '@/home/StreelSet';

export const title = 'Four seconds of dragging a full street with ten residents, beside the street at rest';
export const limit = 1.5;
export const unit = 'ms';
export const rounds = 31;

const FRAMES = 120;
/** Pixels of a frame; the finger turns back after a quarter of the frames. */
const SPEED = 8;
const FINGER = 1;
/** The square in the middle of the view. */
const MIDDLE = 48;
const DORMITORY = 290001;

const furniture = HOME_ROWS.filter(({ id }) => id !== DORMITORY).flatMap((row) => [row, row]);
const goods: Record<number, object> = {};
const layout: Record<number, [square: number, row: number]> = {};
/** The next free square of each layer. */
const free: Record<string, number> = {};
for (const [i, { id: entry, jzsx, jzfg }] of furniture.entries()) {
  const id = i + 1;
  const layer = String(jzsx).split(';')[1]!;
  const square = free[layer] ?? 0;
  const end = square + Number.parseInt(String(jzfg), 10);
  if (end > StreelSet.STREEL_SQU_R) continue;
  free[layer] = end;
  goods[id] = { id, index: id, entry, num: 1 };
  layout[id] = [square, 0];
}
const residents = Object.fromEntries(CHARACTERS.slice(0, 10).map(({ id }, i) => [i + 1, id]));

use('GameSceneManager').getInstance().MAOXIAN_TICK(false);
// Services listen from their first use on.
void [GameService.bag, GameService.smallGame];
await receive([
  [1732, { page: BasicRule.equip_bag_jiaju, goods }],
  [12480, { level: 20, jiayuan_jz_id: 1, jz: layout, js: residents }],
]);
// All of them before the dormitory, where the view is.
for (let i = 0; i < HouseData.I.numRole(); i++) HouseData.I.role_byOrd(i)!.squX = MIDDLE - 5 + i;
moduleLoader().loadModuleRes('jiayuanxitong2', 0);
for (let tries = 0; tries < 20; tries++) await receive([]);
moduleLoader().hideExplaint1();

/** There and back again, so that each round has the same way. */
function drag(frames: number): number {
  const start = performance.now();
  let x = 640;
  stage.touch('begin', FINGER, x, 450);
  for (let frame = 0; frame < frames; frame++) {
    x += Math.floor((4 * frame) / frames) % 2 ? SPEED : -SPEED;
    stage.touch('move', FINGER, x, 450);
    clock.tick(clock.now + FRAME_MS);
  }
  stage.touch('cancel', FINGER, x, 450);
  waitForPicture(stage.renderer!);
  return performance.now() - start;
}

// Keeps the residents where they are, so that each round has the same ones in view.
setRandom(() => 0.6);
for (let round = 0; round < 3; round++) {
  drag(FRAMES);
  await receive([]);
}

export const ours = (): number => drag(FRAMES);

export function bare(): number {
  const start = performance.now();
  for (let frame = 0; frame < FRAMES; frame++) clock.tick(clock.now + FRAME_MS);
  waitForPicture(stage.renderer!);
  return performance.now() - start;
}
