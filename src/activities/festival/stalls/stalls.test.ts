/*
 * Drives the festival windows of one running game through paths and touches, and checks both what
 * the pages show and what the server keeps for the player. Game and player are made once and
 * shared, so purchases, claims and passed midnights add up from test to test: the tests depend on
 * the order in which they stand. Windows are closed after each test, but the player's state is not
 * put back. The last two tests call partsOf and inOrder directly with made-up data.
 */
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { createAccount, roleOn } from '#server/accounts';
import { savingsOf, signInOf } from '#server/activities/festival/savings';
import { stallsOf } from '#server/activities/festival/stalls';
import { announce } from '#server/deeds';
import type { Player } from '#server/Player';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { loader } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import { passMidnight } from '#test/kit/time';
import { BgActivityData } from '@/activities/shared/BgActivityData';
import { DefConst } from '@/core/const/DefConst';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import type { UIButton, UIList } from '@/engine/ui';
import { partsOf } from './piggyBank';
import { inOrder } from './tasks';

/**
 * Places of the tabs in the two windows: the numbers are passed to game.open and also serve as the
 * index in tabs/# paths.
 */
const SPRING = { signIn: 0, days: 3, total: 4, packs: 5, pig: 6, fund: 7 } as const;
const CLASSIC = { tasks: 1, packs: 2 } as const;
const [STONES, LOT, FUND_TOKEN] = [210002, 213002, 214003];

let game: TestGame;
let player: Player;

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.player;
});
afterEach(() => game.closeWindows());
afterAll(() => game.stop());

/**
 * Waits 600 ms after the tap so that the answer and the redraw are through before the next line
 * looks. Tests about timing call game.tap or stage.touch themselves, because this pause would hide
 * what they are after.
 */
async function tap(path: string): Promise<void> {
  await game.tap(path);
  await game.advance(600);
}
/**
 * Returns the change in the count, so a purchase gives a negative number: -60 for a pack that
 * costs 60 stones.
 */
async function gain(item: number, path: string): Promise<number> {
  const before = player.count(item);
  await tap(path);
  return player.count(item) - before;
}
/**
 * A light without an entry counts as off.
 */
const isLit = (key: number) => GameService.myDetail.redP.redp_dic?.[key] === 1;
const rowsOf = (list: string) => game.find<UIList>(list)!.numItems;

test('one payment advances both ladders of every box, the piggy bank and the packs', async () => {
  await game.open('chunjiehuodong', SPRING.packs);
  await tap('packs/#4/btn_buy');
  // The payment is delivered in its own time, so the test waits for the server's record and not
  // for a fixed span.
  await game.until(() => stallsOf(player, 'spring').yuan === 66, 'the pack is delivered');
  await game.advance(300);
  expect(game.sees('活动限购：2/3')).toBe(true);
  // The pack was bought in the spring window, yet the same 66 yuan and three recharge days must
  // stand in the other two stalls.
  expect([stallsOf(player, 'classic'), stallsOf(player, 'newYear')]).toMatchObject([
    { yuan: 66, charged: { days: 3 } },
    { yuan: 66, charged: { days: 3 } },
  ]);
  await tap(`tabs/#${SPRING.total}`);
  expect(game.sees('66/98')).toBe(true);
  await tap(`tabs/#${SPRING.pig}`);
  expect(game.sees('已投资: [color=#f5bf46]66[/color]元')).toBe(true);
});

// Builds on the payment made in the test before, which left three recharge days: one step is
// claimed here and two more in the loop before the light goes off.
test('rewards for recharging: what is due comes first, goes last once it is claimed, and the gift of the day comes again', async () => {
  await game.open('chunjiehuodong', SPRING.days);
  expect(isLit(DefConst.CJHD_4_LCRX)).toBe(true);
  expect(await gain(LOT, 'steps/#0/btn_claim')).toBe(2);
  // A claimed step moves to the end of the list, which is why the loop below can tap #0 again and
  // hit the next one that is due.
  expect(game.find(`steps/#${rowsOf('steps') - 1}/done`)!.visible).toBe(true);
  await tap('lanmu6/gift');
  expect(game.find('lanmu6/gift/tick')!.visible).toBe(true);
  for (const _ of [1, 2]) await tap('steps/#0/btn_claim');
  expect(isLit(DefConst.CJHD_4_LCRX)).toBe(false);
  await tap('steps/#0/btn_go');
  expect(game.sees('累计充值3天')).toBe(false);
  await game.play(passMidnight);
  expect(isLit(DefConst.CJHD_4_LCRX)).toBe(true);
});

test('a ladder goes on with its own state when news of the other come, also when its steps are left out', async () => {
  await game.open('chunjiehuodong', SPRING.total);
  await tap('lanmu5/gift');
  // Read before the other ladder is asked for, since that answer comes under the same command.
  const { price } = use('ChunJieBoxData').I.get13107()!;
  GameService.BGA.req13107(2);
  await game.advance(300);
  // The gift is taken already, so this second tap has to open the item's tip.
  await tap('lanmu5/gift');
  expect(game.find('ItemTip/panel')).not.toBeNull();
  loader().hideItemTips?.();
  const first = game.find('steps/#0/name')!.text;
  // News of the first ladder without its steps: the tick and the first step must survive it. The
  // cast lets the shortened message past the type check.
  player.push(13107, { type: 1, price } as never);
  await game.advance(300);
  expect([game.find('lanmu5/gift/tick')!.visible, game.find('steps/#0/name')!.text]).toEqual([true, first]);
});

test('packs: the free one once a day, those for stones while they last', async () => {
  await game.open('huodongbox', CLASSIC.packs);
  expect(game.find<UIButton>('packs/#0/btn_buy')!.title).toBe('免费');
  expect(await gain(210076, 'packs/#0/btn_buy')).toBe(2);
  const taken = { title: '已购买', enabled: false };
  // It stays where the finger is.
  expect(game.find<UIButton>('packs/#0/btn_buy')).toMatchObject(taken);
  expect(await gain(STONES, 'packs/#1/btn_buy')).toBe(-60);
  loader().closeAllWindow();
  // The bought pack kept its place while the page was open; after reopening, a bought one stands
  // at #5.
  await game.open('huodongbox', CLASSIC.packs);
  expect(game.find<UIButton>('packs/#5/btn_buy')).toMatchObject(taken);
  expect(isLit(DefConst.RESIDENT_XHBX_GIFT)).toBe(false);
});

test("who can't pay for a pack may take the free one at once", async () => {
  const stones = player.count(STONES);
  // Leaves the player without stones. The same number is given back at the end, because later
  // tests pay with them.
  player.spend([[STONES, stones]]);
  await game.open('yuandanhuodong', 3007);
  await tap('packs/#1/btn_buy');
  expect(game.sees('源初石数量不足！')).toBe(true);
  expect(await gain(LOT, 'packs/#0/btn_buy')).toBe(1);
  player.gain([[STONES, stones]]);
});

test('tasks count what is done, and each box keeps its own claims', async () => {
  await game.open('huodongbox', CLASSIC.tasks);
  for (let i = 0; i < 30; i++) announce(player, 'kill', { monster: 1, isBoss: false });
  // Longer than a second, so that the one-second countdown has ticked and written its text.
  await game.advance(1200);
  expect(game.sees('30/30')).toBe(true);
  expect(game.find('lanmu3/reset')!.text).toMatch(/^任务重置时间：/);
  const isMarked = () => !!game.find('tasks/#0/btn_claim/red_p')?.visible;
  expect(isMarked()).toBe(true);
  // Due tasks are listed first, so tapping #0 until it shows no claim button claims them one after
  // the other.
  while (game.find('tasks/#0/btn_claim')?.visible) await tap('tasks/#0/btn_claim');
  expect([isLit(DefConst.RESIDENT_XHBX_TASK), isLit(DefConst.RP_BGACTIVITY_BOX_2)]).toEqual([false, true]);
});

test('a day that is claimed in one box is claimed in the other', async () => {
  await game.open('chunjiehuodong', SPRING.signIn);
  // Cells count from 0 and days from 1: cell #3 is day 4, as the savings record confirms below.
  expect([0, 3].map((day) => !!game.find(`days/#${day}/red_p`)?.visible)).toEqual([false, true]);
  await tap('days/#3');
  expect(savingsOf(player).days.has(4)).toBe(true);
  await game.open('yuandanhuodong', 3001);
  expect(game.find('days/#3/done')!.visible).toBe(true);
  // The point is taken once and touched three times, 150 ms apart, whatever the first touch
  // changes on the page. Day 5 must be claimed and no ty_hsui may have opened.
  const { x, y } = tapPoint('days/#4');
  for (const _ of [1, 2, 3]) {
    for (const phase of ['begin', 'end'] as const) stage.touch(phase, 1, x, y);
    await game.advance(150);
  }
  expect([savingsOf(player).days.has(5), game.find('ty_hsui')]).toEqual([true, null]);
  await tap('days/#5');
  expect(isLit(DefConst.CJHD_1_MRQF)).toBe(false);
});

test('the sheet of days counts down to the midnight at which the festival ends', async () => {
  await game.open('chunjiehuodong', SPRING.signIn);
  const { end } = BgActivityData.I.get2037_byid(1002)!;
  // Hours are rounded up before they are split: 50.2 hours become 51, shown as 2 days and 3 hours.
  // The end is in seconds, the clock in milliseconds.
  const hours = Math.ceil((end * 1000 - clock.wall()) / 3_600_000);
  const left = `${Math.floor(hours / 24)}天${hours % 24}时`;
  expect(game.find('n_lanmu1/time')!.text.replace(/\[.*?\]/g, '')).toBe(`活动倒计时：${left}后结束`);
});

test('who comes on a later day of the festival has signed in once', () => {
  const late = roleOn(game.server, createAccount(game.server, 'newLate', ''));
  expect([signInOf(late).day, signInOf(player).day > 1]).toEqual([1, true]);
});

test('the piggy bank pays its gift and what is due; who invests more gets the difference with the next part', async () => {
  await game.open('chunjiehuodong', SPRING.pig);
  // A copy of the number, so it still holds the old investment after the record is raised by 10
  // below.
  const { invested } = savingsOf(player);
  expect(await gain(STONES, 'parts/#0')).toBe(100);
  expect(await gain(STONES, 'parts/#1')).toBe(3 * invested);
  savingsOf(player).invested += 10;
  // The part at the new rate plus the difference for the part paid before: with 66 invested, 3 ×
  // 76 + 3 × 10 = 258, which is 3 × (66 + 20).
  expect(await gain(STONES, 'parts/#2')).toBe(3 * (invested + 20));
  await tap('parts/#8');
  expect(game.sees(`[color=#A0E595]初源石[/color]x${3 * (invested + 10)}`)).toBe(true);
  await tap('lanmu12/btn_close');
  expect(game.find('lanmu12')).toBeNull();
});

test('tasks raise the fund wherever it is shown, and its paid track pays what was missed', async () => {
  // The fund is the live record, so fund.level moves when tokens are gained, while the number kept
  // in level stays as it was.
  const { fund } = savingsOf(player);
  await game.open('yuandanhuodong', 3006);
  const level = fund.level;
  player.gain([[FUND_TOKEN, 100]]);
  await game.advance(300);
  expect([fund.level, game.sees(`${level + 1}级`)]).toEqual([level + 1, true]);
  await tap('levels/#4/track0/#0');
  // Rewards are booked by level and then by track, counted from 1: track0 of the page is key 1,
  // track1 is key 2.
  expect(fund.record().reward[level + 1]![1]).toBe(1);
  await tap('tracks/#1');
  await tap('btn_buy');
  await game.until(() => fund.owned.has(2), 'the track is delivered');
  await tap('PassOffer/btn_close');
  await tap('levels/#4/track1/#0');
  expect(fund.record().reward[level + 1]![2]).toBe(1);
  expect(use('ChunJieBoxData').I.get13112()?.list[1]?.payid[2]).toBe(1);
});

test('a late server: what is tapped twice is bought once, and a page that was left is right when it returns', async () => {
  latency.ms = 900;
  await game.open('huodongbox', CLASSIC.packs);
  await game.advance(1000);
  const stones = player.count(STONES);
  const pack = 'packs/#1/btn_buy';
  const price = Number.parseInt(game.find<UIButton>(pack)!.title, 10);
  // Plain game.tap without the added pause, so that the second tap and the change of tab can fall
  // while the first answer is still under way.
  await game.tap(pack);
  await game.tap(pack);
  await game.tap(`tabs/#${CLASSIC.tasks}`);
  await game.advance(1500);
  expect(stones - player.count(STONES)).toBe(price);
  await game.tap(`tabs/#${CLASSIC.packs}`);
  await game.advance(1500);
  await game.tap('packs/#0/btn_buy');
  await game.advance(1500);
  // The delay is shared by the tests that follow, so it goes back to none.
  latency.ms = 0;
  expect(stones - player.count(STONES)).toBeGreaterThan(price);
});

test.each([
  [100, 0],
  [300, 0],
  [200, 300],
])('five taps every %d ms on a pack, with answers after %d ms, buy one', async (gap, late) => {
  await game.open('chunjiehuodong', SPRING.packs);
  await game.advance(1000);
  const pack = 'packs/#3/btn_buy';
  const price = Number.parseInt(game.find<UIButton>(pack)!.title, 10);
  // Enough for five purchases, so a lack of stones can't be the reason why just one goes through.
  player.gain([[STONES, 5 * price]]);
  const stones = player.count(STONES);
  const { x, y } = tapPoint(pack);
  const usual = latency.ms;
  latency.ms = late;
  for (let taps = 0; taps < 5; taps++) {
    stage.touch('begin', 1, x, y);
    await game.advance(50);
    stage.touch('end', 1, x, y);
    // Together with the 50 ms of the touch this makes one tap per gap. In the last case taps come
    // every 200 ms and answers after 300, so the second tap falls before the first answer.
    await game.advance(gap - 50);
  }
  await game.advance(1000);
  latency.ms = usual;
  expect(stones - player.count(STONES)).toBe(price);
});

test('the countdown of the tasks ends at midnight', async () => {
  await game.open('huodongbox', CLASSIC.tasks);
  await game.play(passMidnight);
  expect(game.find('lanmu3/reset')!.text).toBe('');
});

/**
 * With one part taken by day 6, two parts are due; the cases below change single fields of this
 * record.
 */
const saved = { free: 1, day: 6, times: 1, ht_cjhd_tzhk_ingot: 60, tzhk_time: 0 };
/**
 * Seven and a half days in seconds, 648,000.
 */
const END = 7.5 * 86_400;
test.each<[string, Partial<typeof saved>, string[]]>([
  ['due after the savings days', {}, ['claimed', 'claimed', 'due', 'due', 'waiting', 'waiting', 'tooLate']],
  ['not yet', { day: 3, times: 0, free: 0 }, ['due', ...Array(5).fill('waiting'), 'tooLate']],
  ['nothing invested', { ht_cjhd_tzhk_ingot: 0 }, ['claimed', ...Array(6).fill('empty')]],
])('parts of the piggy bank: %s', (_, more, states) => {
  expect(partsOf({ ...saved, ...more }, 6, END).map(({ state }) => state)).toEqual(states);
});

test('tasks are listed by state, kind and id; an unknown state is left out', () => {
  const task = (id: number, status: number) => ({ id, status, jindu: 0 });
  const kinds: Record<number, number> = { 1: 1, 2: 2, 3: 1, 4: 1, 5: 2, 6: 1 };
  // Task 2 is due and leads; 1, 4 and 5 are under way and go by kind, then id; 3 is claimed and
  // ends the list; 6 has the unknown state 3 and drops out.
  const listed = [task(1, 0), task(2, 1), task(3, 2), task(4, 0), task(5, 0), task(6, 3)];
  const rowOf = (id: unknown) => ({ type: kinds[Number(id)] }) as never;
  expect(inOrder(listed, rowOf).map(({ id }) => id)).toEqual([2, 1, 4, 5, 3]);
});
