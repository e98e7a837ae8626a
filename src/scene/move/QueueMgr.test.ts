import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { SCENES } from '#content/maps/scenes';
import { Arena, START_X, START_Y } from '#test/kit/arena';
import { pushStick, releaseStick, walkTo } from '#test/kit/joystick';
import { GConst } from '@/core/const/GConst';
import { MapUtil } from '@/core/geometry/MapUtil';
import { TimeBattle } from '@/core/time/TimeBattle';
import { VtyAstar } from '../map/VtyAstar';
import type { DragonMonster } from '../objects/DragonMonster';
import { hides } from './formation';
import { QueueMgr } from './QueueMgr';

const party = QueueMgr.ins;
let arena: Arena;
let members: DragonMonster[];

beforeAll(async () => {
  arena = await Arena.start();
}, 60_000);
beforeEach(async () => {
  await arena.enter();
  members = [];
  for (const id of [11, 12]) members.push(await arena.add(id, { owner_id: GConst.myId, x: START_X }));
  await arena.game.advance(500);
});
afterAll(() => arena.game.stop());

const isHidden = () => {
  const places = [arena.player, ...members].map(({ x, y }) => ({ x: x / 8, y: y / 8 }));
  return places.some((place, i) => places.slice(0, i).some((other) => hides(place, other)));
};
const offsets = () => members.map(({ logicPoint: { x, y } }) => [x - START_X, y - START_Y]);

test('the party follows without jumps, closes up in its order and comes to rest', async () => {
  let longest = 0;
  let last = members.map(({ x, y }) => ({ x, y }));
  const farEnough = () => {
    longest = Math.max(longest, ...members.map((member, i) => MapUtil.getDistance(member, last[i]!)));
    last = members.map(({ x, y }) => ({ x, y }));
    return arena.player.logicPoint.x > START_X + 60;
  };
  const [x, y] = SCENES[1001].end;
  await arena.game.play(() => walkTo({ x, y }, farEnough));
  await arena.game.until(() => !TimeBattle.I.haveLogic(TimeBattle.QUEUE_START), 'the party rests');
  const [first, second] = members.map(({ logicPoint }) => MapUtil.getDistance(logicPoint, arena.player.logicPoint));
  expect([first! < 14, second! < 20, first! < second!]).toEqual([true, true, true]);
  expect(longest).toBeLessThan(16);
  for (const member of members) {
    expect(member).toMatchObject({ ...MapUtil.toLocal(member.logicPoint), actionState: { walk: 0 } });
  }
});

test('after a few steps to any side nobody stands in front of another', async () => {
  for (const dir of [3, 7, 2, 6, 1, 5, 3, 6]) {
    pushStick(dir);
    await arena.game.advance(500);
    releaseStick();
    await arena.game.advance(2500);
    expect([dir, isHidden()]).toEqual([dir, false]);
  }
});

test('lines up on the first side with room for all', () => {
  party.queueProof();
  expect(offsets()).toEqual([
    [-8, 0],
    [-16, 0],
  ]);
  VtyAstar.setDynamicBlock(START_X - 16, START_Y, true);
  party.queueProof();
  expect(offsets()).toEqual([
    [8, 0],
    [16, 0],
  ]);
});

test.each(['a line', 'nothing but a narrow way'])('where there is room for %s, everybody has a place', async (room) => {
  for (const id of [13, 14]) members.push(await arena.add(id, { owner_id: GConst.myId, x: START_X }));
  if (room !== 'a line') {
    for (let x = START_X - 40; x <= START_X + 40; x++) {
      for (const side of [-14, 14]) VtyAstar.setDynamicBlock(x, START_Y + side, true);
    }
    for (const side of [-30, 30]) VtyAstar.setDynamicBlock(START_X + side, START_Y, true);
  }
  party.queueProof();
  expect(isHidden()).toBe(false);
  for (const { logicPoint } of members) logicPoint.copyFrom(arena.player.logicPoint);
  for (const member of members) member.position.copyFrom(arena.player);
  expect(isHidden()).toBe(true);
  party.startAutoNavigation();
  await arena.game.advance(3000);
  expect(isHidden()).toBe(false);
});

test('a newcomer closes the line, and an id counts once', async () => {
  members.push(await arena.add(13, { owner_id: GConst.myId }));
  party.addSelfQueue('13');
  party.queueProof();
  party.orderTeamLast();
  expect([party.getSelfQueue().length, offsets()[2]]).toEqual([3, [-40, 0]]);
});

test('the dust of a dash comes again after the leader has died in one', async () => {
  const dust = vi.spyOn(arena.player, 'showYanWu');
  GConst.isCharge = true;
  party.allPlay();
  party.allPlay();
  await arena.game.advance(1600);
  arena.player.updateState(GConst.OBJ_STATE_DIE);
  await arena.game.advance(1100);
  arena.player.updateState(0);
  party.allPlay();
  GConst.isCharge = false;
  expect(dust.mock.calls.map(([id]) => id)).toEqual([QueueMgr.YanWu, QueueMgr.YanWu2, QueueMgr.YanWu]);
});
