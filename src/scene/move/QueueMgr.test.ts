/*
 * Drives the single QueueMgr instance in a running game with a player and two own monsters, and
 * reads the outcome from their cells, sprites and tasks. The game starts once. Before each test
 * the arena is entered again and monsters 11 and 12 are added in that order, which is also their
 * order in the line.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { SCENES } from '#content/maps/scenes';
import { Arena, START_X, START_Y } from '#test/kit/arena';
import { walkTo } from '#test/kit/joystick';
import { GConst } from '@/core/const/GConst';
import { MapUtil } from '@/core/geometry/MapUtil';
import { TimeBattle } from '@/core/time/TimeBattle';
import { VtyAstar } from '../map/VtyAstar';
import type { DragonMonster } from '../objects/DragonMonster';
import { QueueMgr } from './QueueMgr';

const party = QueueMgr.ins;
let arena: Arena;
let members: DragonMonster[];

beforeAll(async () => {
  arena = await Arena.start();
});
beforeEach(async () => {
  await arena.enter();
  members = [];
  for (const id of [11, 12]) members.push(await arena.add(id, { owner_id: GConst.myId, x: START_X }));
  await arena.game.advance(500);
});
afterAll(() => arena.game.stop());

const offsets = () => members.map(({ logicPoint: { x, y } }) => [x - START_X, y - START_Y]);

test('the party follows without jumps, closes up in its order and comes to rest', async () => {
  let longest = 0;
  let last = members.map(({ x, y }) => ({ x, y }));
  // The stop condition doubles as a probe: each call measures how far the sprites have moved since
  // the call before.
  const farEnough = () => {
    longest = Math.max(longest, ...members.map((member, i) => MapUtil.getDistance(member, last[i]!)));
    last = members.map(({ x, y }) => ({ x, y }));
    return arena.player.logicPoint.x > START_X + 60;
  };
  const [x, y] = SCENES[1001].end;
  await arena.game.play(() => walkTo({ x, y }, farEnough));
  // The follow task removes itself once the track task is gone, so its absence means that nobody
  // is on the way.
  await arena.game.until(() => !TimeBattle.I.haveLogic(TimeBattle.QUEUE_START), 'the party rests');
  const [first, second] = members.map(({ logicPoint }) => MapUtil.getDistance(logicPoint, arena.player.logicPoint));
  expect([first! < 14, second! < 20, first! < second!]).toEqual([true, true, true]);
  expect(longest).toBeLessThan(16);
  for (const member of members) {
    expect(member).toMatchObject({ ...MapUtil.toLocal(member.logicPoint), actionState: { walk: 0 } });
  }
});

test('lines up on the first side with room for all, or stays where it is', () => {
  const lines = [
    [-1, 0],
    [1, 0],
    [0, 1],
    [0, -1],
  ] as const;
  for (const [x, y] of lines) {
    party.queueProof();
    expect(offsets()).toEqual([6, 12].map((gap) => [x * gap, y * gap]));
    // One blocked cell, that of the second member, rules out the whole side, so the next round has
    // to take the next side.
    VtyAstar.setDynamicBlock(START_X + x * 12, START_Y + y * 12, true);
  }
  const last = offsets();
  party.queueProof();
  expect(offsets()).toEqual(last);
});

test('a member stands until its leader is 14 cells away', async () => {
  const [first] = members;
  first!.logicPoint.x = START_X - 13;
  party.startAutoNavigation();
  await arena.game.advance(1000);
  expect([first!.logicPoint.x, TimeBattle.I.haveLogic(TimeBattle.QUEUE_START)]).toEqual([START_X - 13, false]);
  // At 14 cells it sets off in tracks of 3 cells, from -14 to -11, -8 and -5, where it is near
  // enough to stand.
  first!.logicPoint.x -= 1;
  party.startAutoNavigation();
  await arena.game.advance(3000);
  expect(first!.logicPoint.x).toBe(START_X - 5);
});

test('a newcomer closes the line, and an id counts once', async () => {
  members.push(await arena.add(13, { owner_id: GConst.myId }));
  party.addSelfQueue('13');
  // Lines the three up at -6, -12 and -18. orderTeamLast then puts the third 3 * 6 cells beyond
  // the second: -12 - 18 = -30.
  party.queueProof();
  party.orderTeamLast();
  expect([party.getSelfQueue().length, offsets()[2]]).toEqual([3, [-30, 0]]);
});

test('the dust of a dash comes again after the leader has died in one', async () => {
  const dust = vi.spyOn(arena.player, 'showYanWu');
  GConst.isCharge = true;
  party.allPlay();
  party.allPlay();
  // The repetition plays at 1500 ms and books the next for 2500. The leader is dead by then, so
  // that call clears the flag that holds allPlay back.
  await arena.game.advance(1600);
  arena.player.updateState(GConst.OBJ_STATE_DIE);
  await arena.game.advance(1100);
  arena.player.updateState(0);
  party.allPlay();
  GConst.isCharge = false;
  expect(dust.mock.calls.map(([id]) => id)).toEqual([QueueMgr.YanWu, QueueMgr.YanWu2, QueueMgr.YanWu]);
});
