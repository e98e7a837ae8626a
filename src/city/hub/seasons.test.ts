/*
 * Plays a single game on the server "isles" and checks the hub's door and its three festival icons
 * while level, day and events change. The tests share that game and run in order, each from the
 * state that the one before has left, so moving or skipping one can break those after it.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { given, touch } from '#test/kit/scenes';
import { passMidnight } from '#test/kit/time';
import { GameService } from '@/core/services/GameService';
import { MainLayer } from '@/ui/loader/MainLayer';
import { townOf } from './hubView';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true, server: 'isles' });
  // Today's sign-in opens by itself.
  await game.until(() => game.find('ResidentWin/btn_back')?.visible, 'the sign-in can be closed');
  await game.tap('ResidentWin/btn_back');
  await game.advance(500);
});
afterAll(() => game.stop());

const begins = (event: string | number) => game.play(() => given('calendar.begins', event));
const ends = (event: string | number) => game.play(() => given('calendar.ends', event));
const has = (fields: object) => game.play(() => given('player.has', fields));

/**
 * Looked up at each call, so the checks read the hub that is current then.
 */
const hub = () => MainLayer.getInstance().getMainUI()!;
const door = () => townOf(hub().view).m_n139;

test('a newly opened server: its event is behind the door, and no festival runs', () => {
  const { m_n80, m_n81, m_n86 } = hub().view;
  expect([door().visible, door().grayed, door().m_n6.text]).toEqual([true, false, '迷雾群岛']);
  expect(door().m_n5.text).toMatch(/^剩余18天/);
  expect([m_n80, m_n81, m_n86].map(({ visible }) => visible)).toEqual([false, false, false]);
});

test('for a low level the door is grey and tells when it opens', async () => {
  const { level } = GameService.myDetail.myDetail;
  // One below the 20 that the tip names. The former level is put back at the end, because the
  // later tests need the door open.
  await has({ level: 19 });
  expect(door().grayed).toBe(true);
  await game.play(() => touch(door().toGlobal({ x: door().width / 2, y: door().height / 2 })));
  expect(game.sees('达到20级后开启')).toBe(true);
  await has({ level });
  expect(door().grayed).toBe(false);
});

test('midnight passes with the game open', async () => {
  const { day_reg } = GameService.myDetail.myDetail;
  await game.play(passMidnight);
  expect(GameService.myDetail.myDetail.day_reg).toBe(day_reg + 1);
  // The first test saw 18 days left; just past midnight the last of them is no longer whole, which
  // leaves 17 days and 23 hours.
  expect(door().m_n5.text).toBe('剩余17天23小时');
});

test('the server ends an event and begins others', async () => {
  const names: string[] = [];
  await ends('fogIsland');
  expect(door().visible).toBe(false);
  // Each event begins without ending the one before, and the name is noted each time: the door
  // goes over to the newest of them.
  for (const event of ['lingJian', 'sands', 'xingHong']) {
    await begins(event);
    names.push(door().m_n6.text);
  }
  expect([door().visible, names]).toEqual([true, ['封神之夜', '黄昏与时沙', '绯色幽渊']]);
  // Together these turn on the three icons that were all hidden in the first test.
  for (const event of ['festivalBox', 'autumn', 3001]) await begins(event);
  const { m_n80, m_n81, m_n86 } = hub().view;
  expect([m_n80, m_n81, m_n86].map(({ visible }) => visible)).toEqual([true, true, true]);
});
