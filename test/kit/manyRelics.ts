import { CSSocket } from '@/core/net/CSSocket';
import { use } from '@/core/registry';
import { addUIPackage } from '@/core/uiPackages';
import { clock, type ManualClock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import type { Treasure } from '@/modes/summon/summonMessages';
import { FRAME_MS, receive } from './fightPage';
import { loader } from './scenes';
import { find, isTooNew, reachable, tapPoint } from './screen';

/** For benchmarks: the picker of a player with any number of relics. */

const PACKAGE = 'lingjian';
const KINDS = 6;
const ROW = 'UI_equip_replace_1/list/#1';

const loaded = new Promise<void>((done) => loader().loadGroup_onlyLoad(PACKAGE, done));
await receive([]);
await loaded;
addUIPackage(PACKAGE);

const frame = () => (clock as ManualClock).tick(clock.now + FRAME_MS);

function relics(count: number): Record<number, Treasure> {
  const relic = (i: number) => ({ id: 1 + (i % KINDS), open: 1, quality: 1 + (i % 5), damage: 1 + (i % 20), new: 1 });
  return Object.fromEntries(Array.from({ length: count }, (_, i) => [i + 1, relic(i)]));
}

/** Milliseconds from a tap that chooses a relic to the picture that shows it. */
export async function choosing(count: number): Promise<number> {
  CSSocket.getInstance().notifyEvent('12777', 12777, 1, { type: 0, list: relics(count), baoqi_id: -1 }, 0);
  loader().show_replaceItemTip(use('LingJianConst').BAOQI_recycle_batch);
  // It is drawn once its pictures have come, and takes taps once a player has seen it.
  for (let i = 0; i < 500 && (i < 5 || !reachable(ROW) || isTooNew(tapPoint(ROW))); i++) {
    frame();
    await new Promise((done) => setTimeout(done));
  }
  const { x, y } = tapPoint(ROW);
  const start = performance.now();
  stage.touch('begin', 1, x, y);
  stage.touch('end', 1, x, y);
  frame();
  const time = performance.now() - start;
  if (!find(`${ROW}/sel`)!.visible) throw new Error('The tap has chosen nothing');
  loader().hide_replaceItemTip();
  return time;
}
