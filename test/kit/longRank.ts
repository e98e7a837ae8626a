/*
 * Times the opening of a ranking window filled with made-up places. The answer is built once per
 * size and kept, while the window is created, filled through the socket's event, drawn by one tick
 * and destroyed in each call.
 */
import { CHARACTERS, cardOf } from '#content/tables/kit/cast';
import { CSSocket } from '@/core/net/CSSocket';
import type { RankBoard } from '@/core/player/rankBoards';
import { use } from '@/core/registry';
import { addUIPackage } from '@/core/uiPackages';
import { clock, type ManualClock } from '@/engine/clock';
import { loadGroup } from './direct';
import { FRAME_MS, receive } from './fightPage';

/** For benchmarks: the ranking of an event with any number of places. */

const PACKAGE = 'xinghongphb';
const SLOTS = [1, 2, 3];

const loaded = loadGroup(PACKAGE);
await receive([]);
await loaded;
addUIPackage(PACKAGE);

function board(places: number): RankBoard {
  // Place 1 has level 8999 and the latest time; both fall by one with each further place, so the
  // entries are in order.
  const entry = (place: number) => ({
    ...{ sex: place % 2, role_name: `player ${place}`, time: 1_768_000_000 - place, level: 9000 - place, weapon: 0 },
    js: Object.fromEntries(SLOTS.map((slot) => [slot, cardOf(CHARACTERS[(place + slot) % CHARACTERS.length]!)])),
    pet: {},
  });
  const ranklist = Object.fromEntries(Array.from({ length: places }, (_, i) => [i, entry(i + 1)]));
  return { myrank: { ...entry(places), rank: places }, ranklist };
}

const boards = new Map<number, RankBoard>();

/** Milliseconds from the tap to the first picture with all places. */
export function opening(places: number): number {
  // The answer is made before the timer starts, so that building the data isn't counted.
  if (!boards.has(places)) boards.set(places, board(places));
  const start = performance.now();
  const window = new (use('XingHongRankWin'))();
  window.show();
  window.initEvent();
  CSSocket.getInstance().notifyEvent('12601', 12601, 1, boards.get(places), 0);
  (clock as ManualClock).tick(clock.now + FRAME_MS);
  const time = performance.now() - start;
  window.destroy();
  return time;
}
