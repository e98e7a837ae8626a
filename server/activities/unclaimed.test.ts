/*
 * Checks that rewards which were reached but not claimed arrive by mail once their event, day or
 * week is over, and that they arrive once. Most tests let a player come back while things still
 * run, move the shared manual clock by whole days, let the player come back again and compare the
 * new letters. The helpers add to the clock at each call, so the order of the calls and the sum of
 * their days matter. The last test is about a payout at once, without mail.
 */
import { beforeEach, expect, test } from 'vitest';
import { SPRING_COINS } from '#content/tables/kit/festivalBoxes';
import { Cmd } from '@/core/net/messages';
import { ManualClock, setClock } from '@/engine/clock';
import { mailbox } from '../features/mail/mail';
import { modePass } from '../modes/modePasses';
import { stageProgress } from '../modes/stages/progress';
import { completePurchase } from '../shop/products';
import { type TestPlayer, testPlayer } from '../testPlayer';
import { KEY, LOT } from './festival/draws';
import { invest } from './festival/savings';
import { residentPass } from './residentPasses';

const DAY = 86_400_000;
const STONES = 210002;
const [REWARDS, TOKENS, WHEEL] = ['活动奖励', '活动道具兑换', '幸运转盘'];

let clock: ManualClock;
// Each test gets a new clock, since the helpers shift it and the shift would otherwise carry over
// into the next test.
beforeEach(() => {
  clock = setClock(new ManualClock());
});

/** Comes back that many days later, and answers the titles and the goods of the new letters. */
function allNewsAfter(client: TestPlayer, days: number): [title: string, goods: Record<string, number>][] {
  // New letters stand in front, so cutting as many from the end as there were before leaves just
  // the new ones. At least one letter has to be there already, because slice(0, -0) is empty.
  const known = mailbox(client.player).length;
  // Days add up over calls: 3 and then 9 ends twelve days after the start.
  clock.wallStart += days * DAY;
  client.comeBack('reload');
  // Splits "210002;250|100112;6" into { 210002: 250, 100112: 6 }. If an id came twice in one
  // letter, the last amount would win.
  const goodsOf = (reward: string) => Object.fromEntries(reward.split('|').map((one) => one.split(';').map(Number)));
  return mailbox(client.player)
    .slice(0, -known)
    .map(({ title, reward }) => [title, goodsOf(reward)]);
}

/** The same without the letter that every Monday brings to those who have points for the wheel. */
const newsAfter = (client: TestPlayer, days: number) => allNewsAfter(client, days).filter(([title]) => title !== WHEEL);

/** The same, and answers the goods of the letters with this title. */
const lettersAfter = (client: TestPlayer, days: number, title: string) =>
  allNewsAfter(client, days).flatMap(([of, goods]) => (of === title ? [goods] : []));

test('what was reached and not claimed comes by mail when an event has ended, once', async () => {
  const client = await testPlayer({ goods: { [LOT]: 0 } });
  // This visit during the events matters: the test of somebody who comes only after an event
  // leaves it out and expects no rewards.
  client.comeBack('reload');
  const reached = Object.values(client.ask(13107, { type: 1 })!.list).filter(({ status }) => status === 1);
  // With more than one reward waiting, the single letter expected below shows that they are put
  // together.
  expect(reached.length).toBeGreaterThan(1);
  expect(lettersAfter(client, 3, REWARDS)).toEqual([]);
  const [rewards, ...others] = lettersAfter(client, 9, REWARDS);
  expect(rewards![STONES]).toBeGreaterThan(0);
  expect(others).toEqual([]);
  expect(lettersAfter(client, 1, REWARDS)).toEqual([]);
  // Tokens of the ended events are left out.
  for (const token of [LOT, KEY, ...SPRING_COINS]) expect(rewards).not.toHaveProperty(String(token));
});

test('letters of events that have ended together differ by their titles', async () => {
  const client = await testPlayer({ goods: { [LOT]: 0 } });
  client.comeBack('reload');
  const titles = newsAfter(client, 35).map(([title]) => title);
  expect(titles).toEqual(expect.arrayContaining([REWARDS, '金秋庆典', '棋盘战令', '家园战令']));
  // A set drops repeated titles, so equal sizes mean that no title came twice. The weekly letter
  // of the wheel is already filtered out by newsAfter.
  expect(new Set(titles).size).toBe(titles.length);
});

test('what a payment has brought within reach comes by mail after the day, and its spins of the wheel after the week', async () => {
  const client = await testPlayer({}, 'newcomer', 'isles');
  client.comeBack('reload');
  completePurchase(client.player, 1, 68);
  client.ask(Cmd.reqDailyPayInfo, { id: 1 });
  const tier = { [STONES]: 250, 100112: 6, 180000: 2 };
  expect(lettersAfter(client, 1, '每日充值')).toEqual([tier]);
  // Eight days after the purchase, as the check of the daily letter has already moved the clock by
  // one.
  const [prizes, ...others] = lettersAfter(client, 7, WHEEL);
  // Six spins, each for another prize.
  expect(Object.keys(prizes!).length).toBeGreaterThan(3);
  expect(others).toEqual([]);
  expect(lettersAfter(client, 7, WHEEL)).toEqual([]);
});

test('what paid passes owe and signed days bring comes by mail when their events have ended', async () => {
  const PILGRIMS = 102;
  const client = await testPlayer({}, 'test', 'sands');
  client.comeBack('reload');
  // Asks anew each time, which gives the same ladder as long as the event has the same start.
  // Changes such as owned.add(2) therefore last from one call to the next.
  const pass = () => residentPass(client.player, PILGRIMS);
  pass().claim(client.player);
  pass().owned.add(2);
  // Read before the clock moves, because a later call could answer the ladder of another run.
  const { level } = pass();
  const ofMode = modePass(client.player, 'sands')!;
  const free = ofMode.levelRecords().filter(({ state1 }) => state1 === 1);
  // The paid side is counted after this switch and the free side before it, which gives the 3 and
  // the 7 below.
  ofMode.isVIP = 1;
  const golden = ofMode.levelRecords().filter(({ state2 }) => state2 === 1);
  expect([free.length, golden.length]).toEqual([3, 7]);
  // The fourth and the fifth of the fourteen days: on the others the player was away.
  expect(newsAfter(client, 18)).toEqual([['罗刹赠礼', { 100103: 30, 196101: 30 }]]);
  // Day 21 in all. Letters are reduced to their title and the number of different goods, so
  // amounts aren't checked here.
  const letters = newsAfter(client, 3).map(([title, goods]) => [title, Object.keys(goods).length]);
  expect(level).toBe(7);
  expect(letters).toEqual([
    ['巡礼战令', 7],
    ['灵域战令', 3],
    ['棋盘战令', 8],
  ]);
  // The mail must also mark the levels as taken: none may be left in state 1, on either side.
  expect(ofMode.levelRecords().filter(({ state1, state2 }) => state1 === 1 || state2 === 1)).toEqual([]);
  expect(newsAfter(client, 1)).toEqual([]);
});

test("what a boss event's pass owes comes without the tickets that summon its bosses", async () => {
  const client = await testPlayer({}, 'test', 'crimson');
  client.comeBack('reload');
  // The goods are compared exactly, so a ticket in the letter would make this fail.
  expect(lettersAfter(client, 13, '幽渊战令')).toEqual([{ 196101: 10, 100103: 5 }]);
});

test('a row of days with a top-up keeps what it has reached when a day breaks it', async () => {
  const client = await testPlayer({}, 'newcomer');
  client.comeBack('reload');
  for (const _ of [1, 2]) {
    completePurchase(client.player, 1, 6);
    clock.wallStart += DAY;
  }
  // The loop has paid on two days and stopped on the third. This step passes the third without a
  // payment, so the row is broken on the fourth.
  clock.wallStart += DAY;
  expect(client.ask(12567, { type: 0, id: 0 })!.day).toBe(2);
  // A recharge after a day without one begins a new row.
  completePurchase(client.player, 1, 6);
  expect(client.ask(12567, { type: 1, id: 3 })).toMatchObject({ day: 2, list: { 2: 0, 3: 1, 4: 0 } });
});

test('the gifts of the first difficulty come by mail when the isles go on without it', async () => {
  const client = await testPlayer({}, 'test', 'isles');
  client.comeBack('reload');
  // scores is the player's own object, and writing to it below changes his progress. select is
  // noted as it is now, to show later that paying out the gifts leaves the choice of difficulty
  // alone.
  const { scores, select } = stageProgress(client.player).fogIsland;
  for (const stage of [1, 2, 3, 4, 5]) scores[stage] = 300;
  const [gifts, ...others] = lettersAfter(client, 20, '迷雾群岛');
  // Of the chapter, and for the third star of all stages but the first.
  expect([gifts![STONES], others]).toEqual([100 + 25 + 30 + 30 + 35, []]);
  expect(stageProgress(client.player).fogIsland.select).toBe(select);
  expect(lettersAfter(client, 1, '迷雾群岛')).toEqual([]);
});

test('the tasks of the first week and the goals of its contests are paid by mail when it is over', async () => {
  const client = await testPlayer({}, 'test', 'isles');
  client.comeBack('reload');
  expect(newsAfter(client, 4)).toEqual([]);
  // Six days after the start. Of the goods just the stones are compared, and letters with other
  // titles may come along.
  const letters = newsAfter(client, 2).map(([title, goods]) => [title, goods[STONES]]);
  expect(letters).toEqual(
    expect.arrayContaining([
      ['无畏骑士的试炼', 40],
      ['开服七日盛典', 2850],
    ]),
  );
  expect(newsAfter(client, 1)).toEqual([]);
});

test('the gifts for newcomers that were never taken come by mail when the button to them is gone', async () => {
  const client = await testPlayer({}, 'newcomer', 'isles');
  client.comeBack('reload');
  client.ask(Cmd.req12401, { id: 1 });
  expect(lettersAfter(client, 29, '鸢尾花之礼')).toEqual([]);
  // The thirtieth day: the check before it has shown that after 29 days nothing is sent yet.
  const [gifts, ...others] = lettersAfter(client, 1, '鸢尾花之礼');
  expect([gifts![STONES], others]).toEqual([100, []]);
  expect(lettersAfter(client, 1, '鸢尾花之礼')).toEqual([]);
});

test('each lot that is left when the festival ends becomes ten source stones', async () => {
  const client = await testPlayer({ goods: { [LOT]: 0 } });
  client.comeBack('reload');
  // Measures the stones that the same letter brings without extra lots; if no such letter came, it
  // counts as 0. The second player's letter must exceed this by 7 * 10 = 70.
  const [{ [STONES]: fromRewards = 0 } = {}] = lettersAfter(client, 13, TOKENS);
  const other = await testPlayer({ goods: { [LOT]: 0 } });
  // Both players share one clock, so it goes back by the 13 days that the first one used up. The
  // second then lives through the same days.
  clock.wallStart -= 13 * DAY;
  other.comeBack('reload');
  other.player.gain([[LOT, 7]]);
  expect(lettersAfter(other, 13, TOKENS)).toEqual([{ [STONES]: fromRewards + 70 }]);
  expect(other.player.count(LOT)).toBe(0);
});

test('who comes only after an event gets nothing of it', async () => {
  const client = await testPlayer();
  expect(lettersAfter(client, 13, REWARDS)).toEqual([]);
  // The lots stay in the bag, so they weren't exchanged for stones either.
  expect(client.player.count(LOT)).toBeGreaterThan(0);
});

test('who invests more after claiming parts of the piggy bank gets the difference at once', async () => {
  const client = await testPlayer();
  const stones = () => client.player.count(STONES);
  client.ask(13100, { type: 1 });
  const { ht_cjhd_tzhk_ingot: invested, times } = client.last(13100)!;
  expect(times).toBe(1);
  // Taken after the first part was claimed, so that just the payout for the new investment shows.
  // Investing 30 makes 30 * 10 * 3 = 900 stones in all, and one claimed part of ten is 90.
  const before = stones();
  invest(client.player, 30);
  expect(client.ask(13100, { type: 0 })!.ht_cjhd_tzhk_ingot).toBe(invested + 30);
  // It comes back threefold, in ten parts.
  expect(stones() - before).toBe((30 * 10 * 3) / 10);
});
