/*
 * Checks the map graph and the records of replies without opening a window. The first tests turn
 * hand-made rows into a graph and walk it. The later ones set which event runs with `runEvent`,
 * feed replies through `storeReply` and read them back from the two data objects, so the order of
 * events and replies decides where a reply is found.
 */
import { expect, it, vi } from 'vitest';
import { runEvent } from '#test/kit/events';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { storeReply } from '@/core/services/shared';
import '@/activities/shared';
import '..';
import { boardInPlay } from '../profiles';
import { FuWengData, SandsData } from './BoardData';
import { type NodeRow, nodeGraph, pathFrom, START } from './nodeGraph';

const row = (id: number, self: string, ...next: string[]): NodeRow => ({
  id,
  map: 1,
  ui: JSON.stringify({ [self]: { x: id, y: 0, next } }),
});
/** a leads to b, which forks to c and d; both lead to e. */
const ROWS = [row(1, 'a', 'b'), row(2, 'b', 'c', 'd'), row(3, 'c', 'e'), row(4, 'd', 'e'), row(5, 'e')];

it('numbers the nodes of a map as the server does, the first one twice', () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const numbers = (rows: NodeRow[]) => Object.entries(nodeGraph(rows)).map(([key, { id, self }]) => [key, id, self]);
  expect(numbers(ROWS.slice(0, 3))).toEqual([
    [START, 0, 'a'],
    ['a', 1, 'a'],
    ['b', 2, 'b'],
    ['c', 3, 'c'],
  ]);
  // The broken second row costs one logged error and its own node, yet c keeps number 3: a number
  // comes from the row's place, not from how many rows could be read.
  expect(numbers([ROWS[0]!, { ...ROWS[1]!, ui: '{"b":' }, ROWS[2]!]).at(-1)).toEqual(['c', 3, 'c']);
  expect([error.mock.calls.length, numbers([])]).toEqual([1, []]);
});

it.each([
  [2, false, ['b', 'c']],
  [3, true, ['b', 'd', 'e']],
  [4, false, null],
])('walks %i steps, turning off: %s', (steps, turnsOff, way) => {
  const graph = nodeGraph(ROWS);
  // With the turn, three steps give b, d and e: a has one way on, so the turn matters at b alone.
  // Four steps run past e, which voids the whole path instead of cutting it short.
  expect(pathFrom(graph, graph.a!, steps, turnsOff)?.map(({ self }) => self) ?? null).toEqual(way);
  expect(pathFrom(graph, null, steps, turnsOff)).toBeNull();
});

it('keeps the replies for the board that runs', () => {
  const redraw = vi.fn();
  GEvent.event.regist(GEvent.FUWENG_UPDATE_HUOBI, redraw);
  runEvent(7, { open: '1|1' });
  storeReply(12909, { list: [{ id: 210030, num: '4' }] });
  expect([boardInPlay().data(), SandsData.I.getBagItemNumByID('210030'), FuWengData.I.get12909()]).toEqual([
    SandsData.I,
    4,
    null,
  ]);
  expect(redraw).toHaveBeenCalledOnce();
  runEvent(7, { open: '1|1' }, 0);
  storeReply(12905, {
    type: '0',
    buff_list: [
      { id: 1, tz: 7 },
      { id: 2, tz: 7 },
      { id: 3, tz: 0 },
    ],
  });
  // The lists are kept apart by type, be it text or number. Suit 7 counts 2 and not 3, as blessing
  // 4 lies in list 1.
  storeReply(12905, { type: 1, buff_list: [{ id: 4, tz: 7 }] });
  const blessings = FuWengData.I.get12905()!;
  expect([7, 0, 3].map((suit) => blessings.getBuffTaozhuang(suit))).toEqual([2, 1, 0]);
  expect([0, 1].map((kind) => blessings.getBuffList(kind).length)).toEqual([3, 1]);
});

it('looks for partners until the very end of the event', () => {
  runEvent(2, { open: '1|1', time2: '2030-1-1 00:00:00' });
  // Months count from 0 here, so this is the same midnight as `time2`.
  const end = new Date(2030, 0, 1).getTime();
  const canAt = (now: number) => {
    vi.spyOn(GameService, 'getServerTime').mockReturnValue(now);
    return FuWengData.I.canFriAd();
  };
  expect([canAt(end), canAt(end + 1)]).toEqual([true, false]);
});
