import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { clock, type ManualClock } from '@/engine/clock';
import { receive } from './fightPage';

/** For benchmarks: the warehouse with many pieces, up to the frame that shows the result. */

const [WORN, BAG, FURNITURE] = [0, 1, 10];
const REPLACED = 2;
const FIRST_UID = 5_000_000;
/** Longer than the wait for the rebuild. */
const LONG_FRAME = 66;
/** Changes in a round: a single one takes less than a step of the browser's clock. */
const CHANGES = 20;

function piece(i: number) {
  const grade = (i * 5) % 7;
  const entry = 320001 + 100 * grade + (i % 11);
  return { id: FIRST_UID + i, entry, num: 1, quality: grade + 1, l: 0, t2: 0, att1: '', att2: '', att3: '1;6' };
}

function timed(work: () => void): number {
  const start = performance.now();
  work();
  (clock as ManualClock).tick(clock.now + LONG_FRAME);
  return performance.now() - start;
}

const open = () => moduleLoader().loadModuleRes('cangku', 0);

function fill(page: number, count: number): void {
  const goods = Object.fromEntries(Array.from({ length: count }, (_, i) => [FIRST_UID + i, piece(i)]));
  GameService.bag.parseData(1732, 1, { page, goods });
}

for (const page of [WORN, BAG, FURNITURE]) fill(page, 0);
open();
await receive([]);

/** Milliseconds that the window takes to open, its package being loaded. */
export async function opening(count: number): Promise<number> {
  moduleLoader().closeAllWindow();
  fill(BAG, count);
  const time = timed(open);
  if (!moduleLoader().getIsCurrWin('cangku')) throw new Error('The warehouse did not open at once');
  await receive([]);
  return time;
}

/** Milliseconds for changed records, one after the other, each with the rebuild that follows. */
export async function changing(count: number): Promise<number> {
  await opening(count);
  let time = 0;
  for (let i = 0; i < CHANGES; i++) {
    const good = { ...piece(i), l: 1 };
    time += timed(() => GameService.bag.handle({ page: BAG, state: REPLACED, id: good.id, good }));
  }
  return time;
}
