/*
 * Plays whole dungeon runs against the test server and checks what happens to the party and to the
 * ground. Each test enters the dungeon, has the server bring about an event such as a death or a
 * new floor, and waits until the client's scene shows the result. Both tests share one game, so
 * replaced functions and collected errors are cleaned up where the next steps depend on them.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { bossOf } from '#content/tables/kit/monsters';
import { row } from '#server/kit';
import { startGame, type TestGame } from '#test/kit';
import { enterDungeon, leaveDungeon } from '#test/kit/dungeon';
import { given } from '#test/kit/scenes';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { send } from '@/core/services/requests';
import { res } from '@/engine/res';
import { GameSceneManager as scene } from '../GameSceneManager';
import { VtyAstar } from '../map/VtyAstar';

/**
 * Computed anew on every call, because the units of the scene change between floors.
 */
const party = () =>
  scene
    .getMonsterList()
    .map(scene.getMonsterByKey)
    .filter((one) => one!.isLeadRole() || one!.atQueue());

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true });
});
afterAll(() => game.stop());

test('companions whose skeletons were lost on the way in are drawn on the next floor', async () => {
  const { fetch } = res;
  // Only skeleton files fail, so the rest of the dungeon still loads. One of the six party members
  // is drawn nevertheless; the others must be asked for again on the next floor, after fetch has
  // been put back.
  res.fetch = (address, ...rest) =>
    address.includes('kvl_dragonbone') ? Promise.reject(new Error('status 404')) : fetch(address, ...rest);
  await game.play(() => enterDungeon());
  const drawn = () => party().filter((one) => one!.isBuilt).length;
  await game.until(() => game.errors.some((error) => error.includes('player is error')), 'the skeletons are lost');
  expect([party().length, drawn()]).toEqual([6, 1]);
  res.fetch = fetch;
  await game.play(() => given('dungeon.floor', 1));
  await game.until(() => drawn() === 6, 'all are drawn');
  game.errors.length = 0;
  await game.play(leaveDungeon);
});

test('in a run the party falls and rises, and a slain boss frees the ground that it blocked', async () => {
  const lord = bossOf(7);
  // Client and server each have a table. A boss with `hazards` blocks its ground, and stays there.
  for (const one of [row('mBoss.parseMonster', lord), LocalConfig.mBoss.getMonsterByid(lord)!]) one.hazards = 3;
  const offer = vi
    .spyOn(use('LoadModuleManager').getInstance(), 'showFuhuo')
    .mockImplementation(() => undefined as never);
  await game.play(() => enterDungeon({ floor: 2 }));
  // The length is checked first because every is true for an empty list, and the wait would then
  // end before the party has appeared.
  const allPlay = (name: string) =>
    party().length > 1 && party().every((one) => one!._player?.lastAnimationName === name);
  await game.until(() => allPlay('idle'), 'the party stands');
  expect(scene.getPlayer()!.weaponid).toBeGreaterThan(0);

  await game.play(() => given('dungeon.die'));
  await game.until(() => offer.mock.calls.length, 'revival is offered');
  expect(allPlay('dead')).toBe(true);
  send(12318, {});
  await game.until(() => allPlay('idle'), 'the party stands again');
  expect([party().some((one) => one!.isDead), offer.mock.calls.length]).toEqual([false, 1]);

  const blocks = vi.spyOn(VtyAstar, 'setDynamicByCircleCenter');
  const id = await game.play(() => given<number>('dungeon.fight', 'boss'));
  await game.until(() => scene.getMonster(id)?.isBuilt, 'the boss is there');
  await game.play(() => given('dungeon.win'));
  await game.until(() => !scene.getMonster(id), 'the boss is gone');
  // Turns each call into a text of its first three arguments, so that (20, 30, 3, false) becomes
  // '20,30,3'. Blocking and freeing calls can then be matched by value, and repeated ones count
  // once.
  const circles = (on: boolean) =>
    new Set(blocks.mock.calls.filter((call) => call[3] === on).map((call) => call.slice(0, 3).join()));
  expect(circles(false).size).toBeGreaterThan(0);
  for (const circle of circles(true)) expect(circles(false)).toContain(circle);
});
