/*
 * Checks, through client requests, how a new server's offers open and end with the days. The two
 * seasons put the player at different ages: day 3 on isles and day 23 on dusk for the usual
 * account. Tests that need time to pass move the manual clock and let the client come back, as
 * returning is what makes the server notice a new day.
 */
import { expect, test } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { CardPoolType, DRAW, EVENT_TOKEN, POOLS } from '@/gacha/pools';
import { testPlayer } from '../testPlayer';
import { dungeonProgress } from '../world/modes/dungeon';

const [TASK, MILESTONE] = [11, 1];
const ALL_STAGES = 50;

test.each([
  ['isles', 3, true],
  ['dusk', 23, false],
] as const)('%s, day %i: the first contest and the trial pay only in the first week', async (season, day, isOpen) => {
  setClock(new ManualClock());
  const client = await testPlayer({}, 'test', season);
  expect(client.player.detail.day_reg).toBe(day);
  const goals = client.ask(2710, { type: 1, id: 0 })!.list;
  const pays = (claim: () => unknown) => {
    // Earlier messages are cleared so that only those caused by this claim are looked at; either
    // of the two commands counts as a payment.
    client.messages.length = 0;
    claim();
    return client.messages.some(({ cmd }) => cmd === 1401 || cmd === 1711);
  };
  expect(Object.values(goals).includes(1)).toBe(isOpen);
  expect(pays(() => client.ask(2710, { type: 1, id: Number(Object.keys(goals)[0]) }))).toBe(isOpen);
  expect(pays(() => client.ask(12402, { id: TASK }))).toBe(isOpen);
  expect(pays(() => client.ask(12413, { id: MILESTONE }))).toBe(isOpen);
});

test.each([
  ['isles', 'test'],
  ['dusk', 'newcomer'],
] as const)('on %s the limited sign-in lasts until the account %s has its last day', async (season, account) => {
  const clock = setClock(new ManualClock());
  const client = await testPlayer({}, account, season);
  client.comeBack('reload');
  const days: number[] = [];
  // Walks on day by day until the event's flag is no longer 1. The day is noted before the clock
  // moves, so the last entry is the last day on which the sign-in was still offered.
  for (;;) {
    const { day, ld14days_02_type: event } = client.ask(12533, { id: 0 })!;
    if (Number(event) !== 1) break;
    days.push(day);
    clock.wallStart += 86_400_000;
    clock.advance(1000);
  }
  expect(days.at(-1)).toBe(14);
});

test.each([
  ['isles', true],
  ['dusk', false],
] as const)('on %s a prayer brings threads: %s', async (season, areCollected) => {
  setClock(new ManualClock());
  const client = await testPlayer({ goods: { 180000: 1 } }, 'test', season);
  const { player } = client;
  const before = player.count(EVENT_TOKEN);
  client.ask(2623, { type: DRAW, chou: 1, jiangchi_type: POOLS[CardPoolType.RoleCZ].serverType });
  // Both the answer and the bag are compared, so threads that are only announced, or only added,
  // would fail the test.
  expect([client.last(2624)!.xshd_3 > 0, player.count(EVENT_TOKEN) > before]).toEqual([areCollected, areCollected]);
});

test('the limited sign-in counts the days on which somebody was there', async () => {
  const clock = setClock(new ManualClock());
  const client = await testPlayer({}, 'newcomer', 'dusk');
  const daysSeen = (away: number) => {
    clock.wallStart += away * 86_400_000;
    client.comeBack('reload');
    return client.ask(12533, { id: 0 })!.day;
  };
  // Coming back twice on one day counts once, and twelve days away add a single day: 1, 1, 2, 3.
  expect([daysSeen(0), daysSeen(0), daysSeen(12), daysSeen(1)]).toEqual([1, 1, 2, 3]);
  client.ask(12533, { id: 3 });
  // Only three days have been counted, so the fourth can't be claimed yet, while the third can.
  expect(client.ask(12533, { id: 4 })).toBeUndefined();
  expect(client.last(12533)!.list).toMatchObject({ 2: 0, 3: 1, 4: 0 });
});

test('a contest ends with its day: what comes later no longer counts, and its winners can be beaten', async () => {
  const clock = setClock(new ManualClock());
  const client = await testPlayer({}, 'test', 'isles');
  const { player } = client;
  const own = (day: number) =>
    Object.values(client.ask(2707, { type: day })!.list).find(({ name }) => name === player.name);
  const stages = Object.values(client.ask(2707, { type: 3 })!.list).map(({ zhengzhan }) => Number(zhengzhan));
  // Rivals start at 48 and fall by a fifth each: the tenth has about 6, below the 12.5 asked for
  // here, so the end of the board stays within reach.
  expect([Math.max(...stages) < ALL_STAGES, Math.min(...stages) < ALL_STAGES / 4]).toEqual([true, true]);
  const before = own(1)!.level;
  player.set({ level: 79 });
  // It is day 3, so the contest of day 1 is over and a higher level must not change its result.
  expect(own(1)!.level).toBe(before);

  const { zhengzhan } = own(3)!;
  clock.wallStart += 86_400_000;
  client.comeBack('reload');
  // The progress comes after the return on purpose. The result has to be fixed by then, because
  // asking for the board would otherwise close the contest with the five extra stages included.
  dungeonProgress(player).cleared += 5;
  expect(own(3)!.zhengzhan).toBe(zhengzhan);
});
