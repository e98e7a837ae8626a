/*
 * Drives the partners window of the dice mode in a running game with a test server behind it, and
 * tests `LookUps` directly. One game serves all the tests, so the player, the stored counts and
 * earlier pacts carry over; that is why several tests compare with a count read beforehand.
 * `doMsg` feeds in a message as if it had arrived, and spies on the `req` methods record what the
 * page asks for. Where the server itself has to answer, the clock is advanced by the latency
 * first.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { createAccount, roleOn } from '#server/accounts';
import { pointsItem } from '#server/modes/eventPoints';
import { accept, askForPact, invite, lookUp } from '#server/modes/partners';
import { startGame, type TestGame } from '#test/kit';
import { closeTrade, openTrade, runOnly } from '#test/kit/eventTrade';
import { latency } from '#test/kit/latency';
import { tapPoint } from '#test/kit/screen';
import { forward } from '#test/kit/time';
import * as board from '#test/states/board';
import { GConst } from '@/core/const/GConst';
import type { AnswerOf } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import { localStore } from '@/engine/storage';
import type { UIList, UIObject } from '@/engine/ui';
import { LookUps } from './LookUps';

/** As the server sends it. */
const PARTNERS: AnswerOf<12950> = {
  getNum: 2000,
  getLimit: 2000,
  friends: Object.fromEntries(
    [1, 2, 3, 4, 5].map((key) => [
      key,
      { name: `[b]同伴${key}`, uid: `1000${key}`, killTime: 1923, totalNum: 8100, shareNum: 300, delete: key % 2 },
    ]),
  ),
};

let game: TestGame;
/**
 * A path that finds nothing throws here, which fails the test at the place of the mistake.
 */
const text = (path: string) => game.find<UIObject>(path)!.text;
const tap = async (path: string) => {
  await game.tap(path);
  await game.advance(500);
};

beforeAll(async () => {
  game = await startGame({ content: true });
  await game.play(() => runOnly('dice'));
});
// The spies sit on services that all tests share, so they are restored before the next test, and
// the window is closed to let it open afresh.
beforeEach(() => {
  closeTrade('dice');
  vi.restoreAllMocks();
});
afterAll(() => game.stop());

test('partners as the server tells them: the cap in red, names without markup, bad fields empty', async () => {
  await game.play(() => openTrade('dice', 'partners'));
  const { fris } = use('ChatService');
  fris.doMsg(12950, PARTNERS);
  expect(text('tqz_1/share')).toContain('[color=#c10c0c]/2000');
  expect(text('tqz_1/limit')).toBe('结契者数量上限:[color=#c10c0c]5[/color]/5');
  expect([text('tqz_1/list/#0/name'), game.sees('[b]同伴1')]).toEqual(['[b]同伴1', true]);

  const remove = vi.spyOn(fris, 'req12951');
  await tap('tqz_1/list/#1/btn_remove');
  // Row #1 is the partner with key 2, whose `delete` is 2 % 2 = 0: the tap brings a tip and sends
  // no request.
  expect([game.sees('次日才可删除！'), remove.mock.calls]).toEqual([true, []]);
  // With 10002 gone, 10003 moves up to row #1 and the count falls from 5 to 4.
  fris.doMsg(12951, 10002);
  expect([text('tqz_1/list/#1/uid'), text('tqz_1/limit')]).toEqual([
    '10003',
    '结契者数量上限:[color=#c10c0c]4[/color]/5',
  ]);

  // The unreadable `getNum` is reported once, under the name `shareNum`; the limit 0 is a proper
  // number and causes no warning.
  const warn = vi.spyOn(GConst, 'warnTip').mockReturnValue();
  fris.doMsg(12950, { getNum: '12a', getLimit: 0, friends: {} });
  expect(warn.mock.calls).toEqual([['FuWengFriInfoData的shareNum不是数字']]);
  expect([
    text('tqz_1/share').endsWith('[color=#068D16]/0[/color]'),
    game.sees('还没有同契者，去邀请一位并肩作战的朋友吧'),
  ]).toEqual([true, true]);
});

test('a second tap refuses nobody whose request moves up while the finger is down', async () => {
  // Two requests are needed, so that a second row can move up under the finger.
  askForPact(game.player, 'diceBoard');
  askForPact(game.player, 'diceBoard');
  await game.play(() => openTrade('dice', 'partners'));
  await tap('tabs/#1');
  await game.advance(latency.ms + 500);
  const list = game.find<UIList>('tqz_2/list')!;
  const before = list.numItems;
  const { x, y } = tapPoint('tqz_2/list/#0/btn_refuse');
  // The latency is shared by the whole file, so the usual value is kept and put back.
  const usual = latency.ms;
  latency.ms = 100;
  // The touches fall at 0, 66, 132 and 198 ms. An answer 100 ms after the first tap ends comes at
  // 166 ms, between the second begin and the second end.
  for (const phase of ['begin', 'end', 'begin', 'end'] as const) {
    stage.touch(phase, 1, x, y);
    await game.advance(66);
  }
  await game.advance(600);
  latency.ms = usual;
  // Only the first tap may count, so the list is one shorter and not two.
  expect(list.numItems).toBe(before - 1);
});

test('the open page shows at once who asks for a pact, and who has accepted one', async () => {
  await game.play(() => openTrade('dice', 'partners'));
  const rows = (list: string) => game.find<UIList>(list)!.numItems;
  await game.advance(latency.ms + 500);
  // Read before the invitation, since earlier tests can have left partners.
  const partners = rows('tqz_1/list');
  const friend = roleOn(game.server, createAccount(game.server, 'quick', ''));
  invite(game.player, 'diceBoard', friend.id);
  accept(friend, 'diceBoard', game.player.id);
  await game.advance(latency.ms + 500);
  expect(rows('tqz_1/list')).toBe(partners + 1);
  await tap('tabs/#1');
  await game.advance(latency.ms + 500);
  const requests = rows('tqz_2/list');
  askForPact(game.player, 'diceBoard');
  await game.advance(latency.ms + 500);
  expect(rows('tqz_2/list')).toBe(requests + 1);
});

test('a look-up needs the id of somebody else; the switch moves with the answer', async () => {
  await game.play(() => openTrade('dice', 'partners'));
  await tap('tabs/#1');
  // The mocked request never reaches the server, so only its arguments matter here.
  const find = vi.spyOn(use('ChatService').fris, 'req12953').mockReturnValue();
  const input = () => game.find<UIObject>('tqz_2/input')!;
  // Each id is stopped by a different check, and all of them before a look-up is counted.
  for (const [id, tip] of [
    ['', '当前未输入玩家的id'],
    ['12a', '玩家id的格式不对'],
    [String(GameService.myDetail.myDetail.guid), '请勿输入自己的uid'],
  ] as const) {
    input().text = id;
    await tap('btn_find');
    // The tip is compared along with the result, so that a failure names the case.
    expect([tip, game.sees(tip)]).toEqual([tip, true]);
  }
  input().text = '700003';
  await tap('btn_find');
  // A single call proves that the three refused ids sent nothing.
  expect(find.mock.calls).toEqual([['700003']]);

  const refusing = game.find<UIObject & { selected: boolean }>('tqz_2/switch')!;
  // Swallows the first request only: without an answer the switch stays off, while the second tap
  // goes through and moves it.
  const asked = vi.spyOn(use('ChatService').fris, 'req12957').mockReturnValueOnce();
  await tap('tqz_2/switch');
  expect([refusing.selected, asked.mock.calls]).toEqual([false, [[1]]]);
  await tap('tqz_2/switch');
  expect(refusing.selected).toBe(true);
  await tap('tqz_2/btn_clear');
  expect(game.find<UIList>('tqz_2/list')!.numItems).toBe(0);
});

test('an open lobby counts what partners pass on; whom one invites has cleared what he has cleared', async () => {
  const { player } = game;
  const friend = roleOn(player.server, createAccount(player.server, 'friend', ''));
  // Three clears of one map and one of another make the 4 that the look-up reports.
  board.clears(friend, { 1: 3, 2: 1 });
  expect(lookUp(player, 'diceBoard', friend.id).killTime).toBe(4);
  invite(player, 'diceBoard', friend.id);
  accept(friend, 'diceBoard', player.id);
  await game.open('dafuweng', 0);
  await game.advance(500);
  const points = () => Number(text('BoardLobby/n7').match(/\d+/)![0]);
  const before = points();
  friend.gain([[pointsItem('diceBoard'), 200]]);
  await game.advance(500);
  // Of the 200 points that the friend gains, a tenth reaches the player.
  expect(points() - before).toBe(20);
});

test('so many players can be looked up in so many minutes, counted for each role', async () => {
  const lookUps = new LookUps('TEST');
  const rules = { searchMin: 10, searchNum: 3 };
  const inTenMinutes = () => [1, 2, 3, 4].map(() => lookUps.canFind(rules));
  const { myDetail } = GameService.myDetail;
  expect(inTenMinutes()).toEqual([true, true, true, false]);
  // The fourth, refused attempt isn't counted, so the stored number is 3. Without rules there is
  // no limit.
  expect([localStore.get(`TEST_NUM_${myDetail.guid}`), lookUps.canFind(null)]).toEqual(['3', true]);
  const own = myDetail.guid;
  // Another guid has a count of its own; the real one is put back because the other tests use the
  // same record.
  Object.assign(myDetail, { guid: 10086 });
  expect(lookUps.canFind(rules)).toBe(true);
  Object.assign(myDetail, { guid: own });
  // A stored count that can't be read is taken as none, so three look-ups are free again.
  localStore.set(`TEST_NUM_${own}`, 'unreadable');
  expect(inTenMinutes()).toEqual([true, true, true, false]);
  // 599 seconds are still within the ten minutes; the next one completes 600 and frees the
  // look-ups.
  await game.play(() => forward(599_000));
  expect(lookUps.canFind(rules)).toBe(false);
  await game.play(() => forward(1000));
  expect(lookUps.canFind(rules)).toBe(true);
});
