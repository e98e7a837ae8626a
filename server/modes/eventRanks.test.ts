/*
 * Checks how gathered points turn into places in the event rankings and into prize letters. Each
 * test installs a manual clock before it creates its player, then moves `wallStart` to reach the
 * end of an event or the next week. `mailRankPrizes` may run at any time, so the tests call it
 * before a ranking closes, when it must send nothing, and twice afterwards, when it must send one
 * letter at most.
 */
import { expect, test } from 'vitest';
import { eventOf } from '#server/calendar';
import { mailbox } from '#server/features/mail/mail';
import { startOf } from '#server/shop/Purchases';
import { testPlayer } from '#server/testPlayer';
import { ManualClock, setClock } from '@/engine/clock';
import { pointsItem, pointsOf, sharePoints } from './eventPoints';
import { eventRank, mailRankPrizes } from './eventRanks';
import { recordFloor } from './ranks/ranks';

/**
 * Long enough to pass the close of the rankings tested with it.
 */
const MONTH = 31 * 86_400_000;
const BEST_OF_A_WEEK = 2600;

// The rows with 2000 and 1999 points mark the edge of the lowest prize of `lingJian`. The row from
// partners shows that shared points count for the ranking too.
test.each([
  { season: 'dusk', event: 'diceBoard', points: 9000, prize: '200593;1' },
  { season: 'dusk', event: 'diceBoard', points: 6000, prize: '200594;1' },
  { season: 'dusk', event: 'diceBoard', points: 50, prize: undefined },
  { season: 'gods', event: 'lingJian', points: 2000, prize: '200590;1' },
  { season: 'gods', event: 'lingJian', points: 1999, prize: undefined },
  { season: 'gods', event: 'lingJian', points: 2001, prize: '200590;1', from: 'partners' },
] as const)('$points points in $event bring one letter once its ranking has closed', async (one) => {
  const clock = setClock(new ManualClock());
  const { player } = await testPlayer({}, 'newOne', one.season);
  const letters = () => mailbox(player).filter(({ title }) => title === '排行奖励');
  if ('from' in one) sharePoints(player, one.event, one.points);
  else player.gain([[pointsItem(one.event), one.points]]);
  mailRankPrizes(player);
  expect(letters()).toEqual([]);
  clock.wallStart += MONTH;
  mailRankPrizes(player);
  mailRankPrizes(player);
  // Only the first item of the reward is compared; the rest of the `|` list is left open.
  expect(letters().map(({ reward }) => reward.split('|')[0])).toEqual(one.prize ? [one.prize] : []);
  // Holds trivially for the rows without a letter.
  expect(letters().every(({ detail }) => /^(黄昏与时沙|封神之夜)的.*第\d+名/.test(detail))).toBe(true);
});

test('what the lasting board brings after the event counts in its ranking no more', async () => {
  const clock = setClock(new ManualClock());
  const { player } = await testPlayer({}, 'newOne', 'dusk');
  const gain = () => player.gain([[pointsItem('diceBoard'), 9000]]);
  const place = () => eventRank(player, 'diceBoard').myrank!.level;
  // Creates the score while it is still empty, so that both gains below are added to a known one.
  pointsOf(player, 'diceBoard');
  // One second before the end, so the first gain falls within the event and the second, a second
  // later, after it.
  clock.wallStart += eventOf(player, 'diceBoard').end - 1000 - clock.wall();
  gain();
  clock.wallStart += 1000;
  gain();
  // The total has both gains, 18,000, but the later 9000 are also counted as `late`, and the
  // ranking leaves them out.
  expect([place(), pointsOf(player, 'diceBoard').total]).toEqual([9000, 18_000]);
});

test('nobody has gathered points before the event began', async () => {
  setClock(new ManualClock());
  const { player } = await testPlayer({}, 'newOne', 'gods');
  // The list gives seconds, the calendar milliseconds.
  const times = Object.values(eventRank(player, 'lingJian').ranklist!).map(({ time }) => 1000 * Number(time));
  expect(Math.min(...times)).toBeGreaterThanOrEqual(eventOf(player, 'lingJian').start);
  // No two entries share a time.
  expect(new Set(times).size).toBe(times.length);
});

test('the first of the ruined domain has his prize when the season ends, once', async () => {
  const clock = setClock(new ManualClock());
  const { player } = await testPlayer({}, 'newOne', 'dusk');
  const letters = () => mailbox(player).filter(({ detail }) => detail.startsWith('破败灵域'));
  recordFloor(player, 'ruinedDomain', 40);
  mailRankPrizes(player);
  expect(letters()).toEqual([]);
  clock.wallStart += MONTH;
  mailRankPrizes(player);
  mailRankPrizes(player);
  expect(letters().map(({ reward }) => reward.split('|')[0])).toEqual(['200590;1']);
});

test('rivals gather more points each day, until the event ends', async () => {
  const clock = setClock(new ManualClock());
  const { player } = await testPlayer({}, 'newOne', 'gods');
  const best = () => Number(eventRank(player, 'lingJian').ranklist![0]!.level);
  const { start, end } = eventOf(player, 'lingJian');
  const onDay = (day: number) => {
    // Adds the distance from the present time, so the clock lands on that day of the event
    // wherever it stood before.
    clock.wallStart += start + day * 86_400_000 - clock.wall();
    return best();
  };
  const [first, second, third] = [1, 2, 3].map(onDay);
  expect([second! > first!, third! > second!]).toEqual([true, true]);
  const last = onDay((end - start) / 86_400_000);
  // At the end the best has to be above 3900, one and a half times 2600, and a day later it must
  // not have moved.
  expect([last > 1.5 * BEST_OF_A_WEEK, onDay((end - start) / 86_400_000 + 1)]).toEqual([true, last]);
});

test('a week on the lasting board is ranked by its own points, and brings one letter on Monday', async () => {
  const clock = setClock(new ManualClock());
  const { player } = await testPlayer({}, 'newOne', 'sands');
  const letters = () => mailbox(player).filter(({ title }) => title === '排行奖励');
  player.gain([[pointsItem('sands'), 900]]);
  clock.wallStart += eventOf(player, 'sands').close - clock.wall();
  // The 900 points were gained while Sands ran and stay with it; they don't enter the dice board's
  // week.
  expect([pointsOf(player, 'diceBoard').week, letters()]).toEqual([0, []]);

  // Gained while the dice board's own event isn't open, so they count for the weekly contest.
  player.gain([[pointsItem('diceBoard'), 2550]]);
  const { myrank, ranklist } = eventRank(player, 'diceBoard', 'week');
  expect([myrank!.rank, myrank!.level]).toEqual([1, 2550]);
  const monday = startOf('week');
  expect(Object.values(ranklist!).every(({ time }) => 1000 * Number(time) >= monday)).toBe(true);

  mailRankPrizes(player);
  expect(letters()).toEqual([]);
  // Seven days lead past the next Monday from any weekday.
  clock.wallStart += 7 * 86_400_000;
  mailRankPrizes(player);
  mailRankPrizes(player);
  // By then others have more points.
  expect(letters().map(({ reward }) => reward)).toEqual(['210002;360|210026;240|171003;3']);
});

test('the contest of the week in which the event ends begins after it, for what is shown as for the prize', async () => {
  const clock = setClock(new ManualClock());
  const { player } = await testPlayer({}, 'newOne', 'dusk');
  const gain = (points: number) => player.gain([[pointsItem('diceBoard'), points]]);
  clock.wallStart += eventOf(player, 'diceBoard').end - 1000 - clock.wall();
  gain(5000);
  clock.wallStart += 1000;
  gain(50);
  // The contest is asked for once by name and once by the start of its week; both must give the
  // same place, with only the 50 points that came after the event.
  const [shown, paid] = ['week' as const, startOf('week')].map((week) => eventRank(player, 'diceBoard', week).myrank!);
  expect([shown, shown!.level]).toEqual([paid, 50]);
});
