/*
 * Checks the shop's offers on two levels: rule functions are called with fixed values, and whole
 * purchases and claims are played by tapping through the client against the test game's server.
 * One game, with one player, serves all the tests, so what a test buys or claims can matter to
 * those after it. Gains are measured as differences in the bag, requests are read from a spy on
 * the socket, and latency.ms makes answers late where the order of events is the point.
 */
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { completePurchase } from '#server/shop/products';
import { takeShape } from '#test/audit/shapes';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { given } from '#test/kit/scenes';
import { reachable, tapPoint } from '#test/kit/screen';
import { passMidnight } from '#test/kit/time';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { DefConst } from '@/core/const/DefConst';
import { page } from '@/core/launch/page';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { settings } from '@/core/settings';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import type { UIButton, UIList } from '@/engine/ui';
import { ordinaryState } from '../cards/cardRules';
import { giftItems } from '../giftCells';
import { GongFangWin } from '../potions/GongFangWin';
import { TipPool } from '../potions/TipPool';
import { isInShop, timeLeftText } from '../skins/skinRules';
import { claimButton } from '../tracks/trackRules';
import { angleOf, reachedTiers } from '../wheel/wheelRules';
import { secondsToMidnight, shownMilestones } from './welfareRules';

const [COINS, INGOTS] = [210001, 210002];
/**
 * In these paths #n picks an entry by its index from 0, so list/#10 is the eleventh row.
 */
const PACKS = 'GiftBagLaunchWindow/content/#0';
const PERKS = 'CycleActivity_MWin/view_layer/#0';
const TRACK = 'XuanShangLingWindow/view_layer/#0';
const HOUR = 3_600_000;

let game: TestGame;

beforeAll(async () => {
  game = await startGame({ content: true });
  await set('city.holds', { 210021: 0 });
});
// The game outlives each test, so spies and the current window must not reach the next one. The
// spies go first, so that closing the window runs the real methods.
afterEach(async () => {
  vi.restoreAllMocks();
  moduleLoader().getCurrWin()?.closeWindow?.();
  // Orders are throttled.
  await game.advance(3000);
});
afterAll(() => game.stop());

const set = (state: string, ...args: unknown[]) => game.play(() => given(state, ...args));
const held = (item: number) => Number(GameService.bag.getItemcountByid(item));
const button = (path: string) => game.find<UIButton>(path)!;
/**
 * Cuts out markup in square brackets, so that an expected text need not name colours:
 * "[color=#fff]98[/color]" gives "98". Text that itself stands in brackets is lost too.
 */
const text = (path: string) => game.find(path)!.text.replace(/\[.*?\]/g, '');

async function tap(path: string): Promise<void> {
  await game.tap(path);
  // Gives the answer and the redraw time to arrive, so callers can read the screen right after the
  // tap. Where a test has to act before the answer, it uses game.tap instead.
  await game.advance(600);
}

/** How much of an item the taps bring. */
async function gainOf(item: number, ...paths: string[]): Promise<number> {
  const before = held(item);
  // The taps run one after the other, each with its wait, so a path given twice is two separate
  // claims and not a double tap.
  for (const path of paths) await tap(path);
  return held(item) - before;
}

/** How much of an item three taps on the spot bring. */
async function gainOfTaps(item: number, path: string): Promise<number> {
  const before = held(item);
  // The point is taken once, before the first tap. If the button moves or something opens over it,
  // the later taps still land on the same spot, as a finger would.
  const { x, y } = tapPoint(path);
  for (let taps = 0; taps < 3; taps++) {
    for (const phase of ['begin', 'end'] as const) {
      stage.touch(phase, 1, x, y);
      // Three taps of two phases take 6 × 50 = 300 ms, and the last release comes 250 ms after the
      // first touch.
      await game.advance(50);
    }
  }
  await game.advance(1500);
  return held(item) - before;
}

function watchRequests(): (cmd: number) => unknown[] {
  // The spy sees only what is sent after this call, so it is set after the window has opened when
  // the window's own requests should not count. The requests still go out, and afterEach removes
  // the spy.
  const spy = vi.spyOn(CSSocket.getInstance(), 'sendData');
  // The first argument of sendData is the command and the third its data; the result keeps the
  // order of sending.
  return (cmd) => spy.mock.calls.filter(([id]) => id === cmd).map(([, , data]) => data);
}

describe('rules', () => {
  // The columns are: bought, state of the free reward, state of the paid one, then the expected
  // button. In the third row the free reward is claimed (2) and the paid tier is not bought, so
  // the button stays enabled to lead on to the offer, but nothing is due.
  test.each([
    [false, 0, 0, '领取', false, false],
    [false, 1, 0, '领取', true, true],
    [false, 2, 0, '继续领取', true, false],
    [true, 2, 1, '领取', true, true],
    [true, 2, 2, '已领取', false, false],
    [true, 0, 0, '领取', false, false],
  ])('a track row, bought %s, in the states %i and %i', (isBought, free, paid, label, enabled, isDue) => {
    expect(claimButton(isBought, free, paid)).toEqual({ label, enabled, isDue });
  });

  // Hours are cut down to whole units: 53 hours are 2 days and 5 hours and show as 2 days. Below
  // one hour a fixed text takes over, and after the end the text is empty.
  test.each([
    [53, '剩余2天'],
    [1.5, '剩余1小时'],
    [0.6, '不到一小时'],
    [-1, ''],
  ])('a skin sale that ends in %d hours', (hours, expected) => {
    const time = '2025-01-01 00:00:00;2025-06-10 00:00:00';
    // Months count from 0, so 5 is June and the date equals the end in the time string. With -1
    // hours, now lies one hour after the end.
    const now = new Date(2025, 5, 10).getTime() - hours * HOUR;
    expect(timeLeftText(time, now).replace(/\[.*?\]/g, '')).toBe(expected);
    expect(isInShop({ cstype: 0, time }, now)).toBe(hours > 0);
  });

  // A filled place is a reached tier, whatever its number, and an empty place is one not reached.
  // A lone "0" means an empty list, although "0,0" gives two reached tiers.
  test.each([
    ['0,0', [true, true]],
    ['1,,3', [true, false, true]],
    ['2', [true]],
    ['0', []],
  ])('the tier list "%s"', (list, reached) => expect(reachedTiers(list)).toEqual(reached));

  // Slots count from 1 and lie 36 degrees apart, so slot 2 is at 36. Slot 11 is held to the tenth,
  // at 9 × 36 = 324, and both 0 and NaN fall back to the first.
  test('wheel slots are held to the wheel', () => expect([0, 2, 11, Number.NaN].map(angleOf)).toEqual([0, 36, 324, 0]));

  test('the last three days of a card begin at 259200 seconds', () => {
    const card = { putong: 259_201, putong_get: 0, chaoji: 0, chaoji_get: 0, yueka_double: 0 };
    // With an end at 259201, 259201 seconds are left at time 0 and 259200 at time 1, which is
    // exactly 3 × 86400. The limit itself already counts as ending.
    expect([0, 1].map((now) => ordinaryState(card, now).isEnding)).toEqual([false, true]);
  });

  test('milestones wait for their prerequisite, and claimed ones go last', () => {
    // The conditions belong to the ids 1 to 4. Only id 1 is claimed, so id 3, which needs it, is
    // shown, while id 4 waits for id 2. The claimed id 1 then moves behind 2 and 3, which keep
    // their order.
    const rows = [0, 0, 1, 2].map((condition, i) => ({ id: i + 1, condition }));
    expect(shownMilestones(rows, { 1: 2 }).map(({ id }) => id)).toEqual([2, 3, 1]);
    // One hour before midnight on the last day of the year, so the next midnight also crosses
    // month and year.
    expect(secondsToMidnight(new Date(2025, 11, 31, 23).getTime())).toBe(3600);
  });

  test('each tip shows once a round, a weightless one last', () => {
    const pool = new TipPool([
      { tip: 'c', gl: 0 },
      { tip: 'a', gl: 5 },
      { tip: 'b', gl: 5 },
    ]);
    for (let round = 0; round < 3; round++) {
      // The order of a and b is random, so the first two draws are sorted before they are
      // compared. Array elements are evaluated from left to right, which makes the last call the
      // third draw. Three rounds show that the pool fills up again.
      expect([[pool.randomOne(), pool.randomOne()].sort(), pool.randomOne()]).toEqual([['a', 'b'], 'c']);
    }
  });
});

describe('through the client', () => {
  test('the first charge: a cancelled payment grants nothing, a completed one claims day 1', async () => {
    await set('welfare.neverPaid');
    await game.open('firstCharge');
    // Only the first order is swallowed and returns undefined, as if the payment had been
    // cancelled. The second goes to the real method, so the same button then completes the
    // purchase.
    const order = vi.spyOn(OtherUtil, 'requestG9Order').mockReturnValueOnce();
    expect(await gainOf(INGOTS, 'tier2')).toBe(0);
    expect(text('tier2')).toBe('¥ 30');
    const [ingots, coins] = [held(INGOTS), held(COINS)];
    await tap('tier2');
    await game.until(() => held(COINS) === coins + 20_000, 'the first gift arrives');
    await game.advance(600);
    // Index 1 is the second order, the first being the cancelled one. Its third argument is the
    // price, 30, which brings 300 ingots.
    expect([order.mock.calls[1]![2], held(INGOTS) - ingots]).toEqual([30, 300]);
    expect(text('FirstChargeWindow/btn_get')).toBe('已领取');
    await tap('day2');
    // The gift of day 2 can be looked at, but its button stays disabled until that day.
    expect([text('FirstChargeWindow/btn_get'), button('FirstChargeWindow/btn_get').enabled]).toEqual([
      '立即领取',
      false,
    ]);
    await tap('FirstChargeWindow/btn_close');
    expect(game.find('FirstChargeWindow')).toBeFalsy();
  });

  test('VIP opens at the first unclaimed gift and moves on with each claim', async () => {
    const isLit = () => GameService.myDetail.redP.redp_dic?.[DefConst.RP_VIP] === 1;
    await game.open('fuli', 0);
    expect([isLit(), game.find('btn_vip/red_p')?.visible]).toEqual([true, true]);
    await tap('btn_vip');
    await game.until(() => game.find('giftTitle')?.text, 'the page is drawn');
    await game.advance(600);
    expect(text('giftTitle')).toBe('vip4专属礼包');
    // Both taps hit the same button, but the page moves on in between: 250 comes from the vip4
    // gift and 300 from the next one. The page then rests at vip6, which still lacks 310.
    expect(await gainOf(INGOTS, 'Vip_MWin/btn_get', 'Vip_MWin/btn_get')).toBe(250 + 300);
    expect([text('giftTitle'), button('Vip_MWin/btn_get').enabled, isLit()]).toEqual(['vip6专属礼包', false, false]);
    expect(text('missing')).toBe('再充值310元即可成为贵族6');
  });

  test('month cards pay once a day, are bought, and are offered again when they have run out', async () => {
    await game.open('yueka');
    const sent = watchRequests();
    const hasDot = () => GameService.myDetail.redP.redp_dic?.[DefConst.RP_YK] === 1;
    expect(hasDot()).toBe(true);
    // The second tap brings nothing, so the sum is one payment of 100. The check on command 12255
    // below shows that both taps sent a request all the same.
    expect(await gainOf(INGOTS, 'nyk/btn_get', 'nyk/btn_get')).toBe(100);
    expect(game.texts()).toContainEqual(expect.stringMatching(/获得：源初石×100/));
    expect(hasDot()).toBe(false);
    expect(sent(12255)).toHaveLength(2);
    // However late the payment service is, quick taps on the price pay once.
    const service = vi.spyOn(game.server, 'http');
    // The delay keeps the first purchase open while the other two taps arrive; game.tap is used
    // because the helper would wait 600 ms after each.
    latency.ms = 300;
    for (let taps = 0; taps < 3; taps++) await game.tap('nyk2/btn_buy');
    await game.until(() => button('nyk2/btn_get').visible, 'the card is owned');
    latency.ms = 0;
    // Payments are counted where the server calls the payment service, so a second order would
    // show here even if the client hid it.
    const payments = service.mock.calls.filter(([{ path }]) => path.endsWith('get30031b'));
    expect([payments.map(([{ fields }]) => fields.amt), hasDot()]).toEqual([['98'], true]);
    await set('welfare.cardDays', 0);
    // The second card still pays its 200 after the days were set to 0. After this claim the first
    // card, already out of days, shows its price again.
    expect(await gainOf(INGOTS, 'nyk2/btn_get')).toBe(200);
    expect([button('nyk/btn_buy').visible, button('nyk/btn_get').visible]).toEqual([true, false]);
  });

  test('a month card that runs out under the open window is on sale from the next record on', async () => {
    // Days may be fractions: 10 / 86400 of a day is 10 seconds, which shows as 0 days while the
    // card is still held.
    await set('welfare.cardDays', 10 / 86_400);
    await game.open('yueka');
    const isHeld = () => game.find('nyk/held')!.visible;
    expect([text('nyk/left'), isHeld()]).toEqual(['0天', true]);
    await game.advance(12_000);
    // After 12 seconds the card has run out, but the window goes by the last record it got. Only
    // the request below brings a new one.
    expect(isHeld()).toBe(true);
    GameService.myDetail.reqYueka(0);
    await game.advance(600);
    expect(isHeld()).toBe(false);
  });

  test('a month card is on sale only once it is known that the player has none', async () => {
    await set('welfare.cardDays', 20);
    // Loads the record before the delay is set, so that the window finds it already there when it
    // opens.
    GameService.myDetail.reqYueka(0);
    await game.advance(100);
    latency.ms = 900;
    const offers = () => ['btn_buy', 'btn_get'].map((name) => button(`nyk/${name}`).visible);
    await game.open('yueka');
    const known = offers();
    // Lets an answer to the first opening arrive within its 900 ms. If it came after the record is
    // set to null below, the unknown state could not be seen.
    await game.advance(1000);
    await game.tap('MonthCardWindows/btn_close');
    GameService.myDetail.yueKaInfo = null;
    await game.open('yueka');
    // Without a record neither button may show: a price would offer a card the player may already
    // own.
    const unknown = offers();
    await game.advance(2000);
    latency.ms = 0;
    expect([known, unknown, offers()]).toEqual([
      [false, true],
      [false, false],
      [false, true],
    ]);
  });

  test('a pact is bought, pays every reached row, and then sends nothing', async () => {
    await game.open('giftbaglaunch', 4);
    await tap(`${PACKS}/n6`);
    await game.until(() => button(`${PACKS}/n9`).visible, 'the pact is bought');
    const sent = watchRequests();
    // One tap pays every reached row, and the second pays nothing. The single request with id 0
    // shows that the client does not ask row by row and holds back the second tap.
    expect(await gainOf(INGOTS, `${PACKS}/n9`)).toBeGreaterThan(120);
    expect(await gainOf(INGOTS, `${PACKS}/n9`)).toBe(0);
    expect(sent(12408)).toEqual([{ type: 0, id: 0 }]);
    // On a tablet too the rows leave the tabs free.
    takeShape('at 4:3');
    // The shape is set for the whole test run, so it has to be reset even if the tap fails.
    try {
      await tap('track2');
    } finally {
      takeShape(null);
    }
    expect([button(`${PACKS}/n6`).visible, text(`${PACKS}/n6`)]).toEqual([true, '解锁¥ 98']);
  });

  test('a pact shows its first row, also after an answer', async () => {
    const { xshd } = GameService;
    // Twelve rows, of which the first six carry "1|0" and the rest "0|0". The list is longer than
    // the page, so the first row can scroll out of reach.
    const list = Object.fromEntries(Array.from({ length: 12 }, (_, i) => [i + 1, i < 6 ? '1|0' : '0|0']));
    const answer = () => void xshd.parseData(12407, 0, { pay: 1, pay2: 1, list });
    // The answer comes at once and without the server, so the test alone decides when the list is
    // drawn again.
    vi.spyOn(xshd, 'req12407').mockImplementation(answer);
    await game.open('giftbaglaunch', 4);
    const isAtTop = () => reachable(`${PACKS}/n8/#0/n4`) !== null;
    const before = isAtTop();
    // Index 11 is the last row. Scrolling there proves that isAtTop can turn false; otherwise the
    // check after the second answer would mean nothing.
    game.find<UIList>(`${PACKS}/n8`)!.scrollToView(11);
    await game.advance(100);
    const scrolled = isAtTop();
    answer();
    await game.advance(100);
    expect([before, scrolled, isAtTop()]).toEqual([true, false, true]);
  });

  test('the endless pact pays by the nodes that are cleared', async () => {
    await set('welfare.dungeonCleared');
    await game.open('giftbaglaunch', 5);
    await tap('track2');
    await tap(`${PACKS}/n6`);
    await game.until(() => button(`${PACKS}/n9`).visible, 'the pact is bought');
    expect(await gainOf(INGOTS, `${PACKS}/n9`)).toBeGreaterThan(500);
  });

  test('a track pays its free reward, then sells the paid tier; a row without an entry is locked', async () => {
    await game.open('xuanshangling', 0);
    // The first item of each paid gift is split at semicolons, and its second field is the count.
    // The offer must name the sum over all rows.
    const stones = LocalConfig.mGift.getJiangShangArr().map(({ gift2 }) => giftItems(gift2)[0]!.split(';')[1]);
    // The comma after the number closes it, so that a sum of 40 is not found inside 400.
    expect(text(`${TRACK}/offer`)).toContain(`源初石×${stones.reduce((sum, count) => sum + Number(count), 0)}，`);
    const claim = `${TRACK}/list/#0/btn_get`;
    expect(await gainOf(100112, claim)).toBe(2);
    // The free reward is claimed by now, so the same button opens the offer of the paid tier
    // instead of sending a claim.
    await tap(claim);
    await tap('DLCOpenTip/btn_buy');
    await game.until(() => text(`${TRACK}/btn_unlock`) === '已解锁', 'the tier is bought');
    expect([await gainOf(INGOTS, claim), text(claim)]).toEqual([40, '已领取']);
    // An answer with empty data leaves the row without an entry, which must read as locked and not
    // as claimed or due.
    GameService.copy.parseData(12251, 0, { is_pay: 1, lfs: 1, data: {} });
    expect([text(claim), button(claim).enabled]).toEqual(['领取', false]);
  });

  test('skins are taken free or paid, and the filter keeps the selection', async () => {
    await game.open('giftbaglaunch', 2);
    const cards = game.find<UIList>(`${PACKS}/n12`)!;
    const listed = cards.numItems;
    await tap(`${PACKS}/n12/#4`);
    await tap(`${PACKS}/n9`);
    expect(GameService.role.roleSkinInfo[120018]?.possess).toBe(1);
    await tap(`${PACKS}/n10`);
    await tap(`${PACKS}/n9`);
    await game.until(() => GameService.role.roleSkinInfo[120023]?.possess === 1, 'the skin arrives');
    await tap(`${PACKS}/n1`);
    // Two skins were taken above, so the filter must hide at least these two; others may already
    // have been owned.
    expect(cards.numItems).toBeLessThanOrEqual(listed - 2);
    expect([text(`${PACKS}/name`), button(`${PACKS}/n9`).touchable]).toEqual(['雷霆女仆', false]);
  });

  test('the sort menu shows the entry that was chosen, and the cards keep their order', async () => {
    await game.open('giftbaglaunch', 2);
    const cards = game.find<UIList>(`${PACKS}/n12`)!;
    const prices = () => Array.from({ length: cards.numItems }, (_, i) => text(`${PACKS}/n12/#${i}/n9`));
    const before = prices();
    await tap(`${PACKS}/n24`);
    await tap(`${PACKS}/n23/list/#2`);
    // A menu that is hidden and one that is no longer found both count as closed.
    expect([text(`${PACKS}/n24/title`), game.find(`${PACKS}/n23`)?.visible ?? false, prices()]).toEqual([
      '价格',
      false,
      before,
    ]);
  });

  test.each([
    ['sign-in', 0, 'n10', 196101, 5, 3516],
    ['time online', 1, 'list/#0/n1', COINS, 1000, 2027],
    ['daily recharge', 3, 'list/#0/btn_get', INGOTS, 50, 2015],
    ['rebate', 4, 'list/#2/n6', 196101, 10, 2029],
  ])('the %s pays once, and quick taps on it are one claim', async (_name, tab, path, item, count, cmd) => {
    await game.open('fuli', tab);
    const sent = watchRequests();
    latency.ms = 300;
    // The last of the three taps is released 200 ms after the first, while answers are 300 ms
    // late. All three fall before the first claim is answered, so only the client can hold back
    // the extra requests.
    expect(await gainOfTaps(item, `${PERKS}/${path}`)).toBe(count);
    latency.ms = 0;
    expect([sent(cmd), button(`${PERKS}/${path}`).enabled]).toEqual([[expect.anything()], false]);
  });

  test('the rebates open at the first day that is left to claim', async () => {
    const { myDetail } = GameService;
    // The first ten days are claimed (2), days 11 to 13 are due (1) and the rest are 0. The list
    // has to scroll, so that index 10, the eleventh day, is within reach.
    const list = Object.fromEntries(Array.from({ length: 30 }, (_, i) => [i + 1, i < 10 ? 2 : Number(i < 13)]));
    const answer = () => void myDetail.parseData(2029, 0, { days: 13, type: 1, rem: 13, list });
    vi.spyOn(myDetail, 'reqDailyPay30Info').mockImplementation(answer);
    await game.open('fuli', 4);
    expect(reachable(`${PERKS}/list/#10/n6`)).not.toBeNull();
  });

  test('a claimed milestone leaves the top of the list', async () => {
    await game.open('fuli', 2);
    expect([await gainOf(INGOTS, `${PERKS}/list/#0/btn_get`), text(`${PERKS}/list/#0/goal`)]).toEqual([60, '98元']);
  });

  test('a second record replaces the online counter', async () => {
    await game.open('fuli', 1);
    // The record sets the counter to 100 seconds, and 5.1 seconds later it shows 105, or 00:01:45.
    // A counter left over from the first record would write another time.
    GameService.myDetail.parseData(2027, 0, { online_time: 100, list: {} });
    await game.advance(5100);
    expect(text(`${PERKS}/txt_countDown`)).toBe('00:01:45');
    // The page is hidden for a minute.
    clock.tick(clock.now + 60_000);
    await game.advance(1000);
    expect([text(`${PERKS}/txt_countDown`), text(`${PERKS}/list/#1/n2`)]).toEqual(['00:02:46', '倒计时：00:02:14']);
  });

  test('a reward for time online can be claimed as soon as its countdown has ended', async () => {
    await game.open('fuli', 1);
    const claims = () => [0, 1, 2].map((i) => button(`${PERKS}/list/#${i}/n1`).enabled);
    const before = claims();
    // The third reward is due after 15 minutes online, so this is what remains, in milliseconds.
    // The extra 2 seconds below leave time for the client to ask for the new record, which alone
    // enables the button.
    const left = 1000 * (15 * 60 - Number(GameService.myDetail.onlineGiftInfo!.online_time));
    await game.advance(left + 2000);
    expect([before[2], claims()[2]]).toEqual([false, true]);
  });

  test('a gift code is sent as typed and works once; a tap on the field empties it, and then none is sent', async () => {
    await game.open('fuli', 5);
    const sent = watchRequests();
    await tap(`${PERKS}/n7`);
    // The tap on the field empties it, so the tap on the button that follows has nothing to send.
    // The list of requests at the end holds only the three codes typed later.
    game.find(`${PERKS}/n9`)!.text = 'WELCOM';
    await tap(`${PERKS}/n9`);
    expect(game.find(`${PERKS}/n9`)!.text).toBe('');
    await tap(`${PERKS}/n7`);
    // The first code goes out with its spaces and in small letters and is still accepted; the
    // second is the same code again and pays nothing. The third is a name that plain objects
    // inherit, so a careless lookup would find it.
    for (const [code, gain] of [
      [' welcome ', 200],
      ['WELCOME', 0],
      ['constructor', 0],
    ] as const) {
      game.find(`${PERKS}/n9`)!.text = code;
      expect(await gainOf(INGOTS, `${PERKS}/n7`)).toBe(gain);
    }
    expect(sent(1752)).toEqual([{ code: ' welcome ' }, { code: 'WELCOME' }, { code: 'constructor' }]);
  });

  test('the wheel stops on the slot that was won; closing during a spin ends it', async () => {
    await game.open('zhuanpan');
    const sent = watchRequests();
    const points = Number(text('txt_skill0'));
    expect(text('timeover')).toContain('距离活动结束时间');
    await tap('btn_start');
    expect(button('btn_start').enabled).toBe(false);
    // Four turns take 480 steps and the furthest slot another 108. At 3 ms each that is 1764 ms,
    // so the pointer has come to rest by now.
    await game.advance(2000);
    // Index i of the list belongs to cell i + 1, and 1 marks a prize that was won. The pointer
    // must stand at 36 × index.
    const won = Object.values(GameService.myDetail.zhuanpanState!.get_list).indexOf(1);
    expect(game.find('Zhuanpan_Win/n38/n2')!.angle).toBeCloseTo(36 * won);
    expect([game.find(`n38/item${won + 1}`)!.grayed, Number(text('txt_skill0'))]).toEqual([true, points - 10]);
    await tap('btn_start');
    await tap('Zhuanpan_Win/btn_close');
    await game.advance(2000);
    // One request comes from the spin that ran to its end, the other from the one cut short by
    // closing.
    expect(sent(1472)).toHaveLength(2);
  });

  test('the prize of a spin comes, though the wheel is closed before the server has answered', async () => {
    const usual = latency.ms;
    await game.open('zhuanpan');
    const prize = vi.spyOn(game.player, 'gain');
    latency.ms = 900;
    // Both taps are made without the helper's wait, so the window closes while the draw is still
    // unanswered for 900 ms.
    for (const path of ['btn_start', 'Zhuanpan_Win/btn_close']) await game.tap(path);
    await game.advance(5000);
    latency.ms = usual;
    expect(prize).toHaveBeenCalledOnce();
  });

  test('a reset of the wheel lets a spin go on, and shows the new prizes when the pointer rests', async () => {
    await set('stores.paidMoney', 207, 648);
    await game.open('zhuanpan');
    // One spy on all commands is needed here, because the order between two different commands is
    // checked.
    const spy = vi.spyOn(CSSocket.getInstance(), 'sendData');
    const prizes = () => JSON.stringify(Array.from({ length: 10 }, (_, i) => game.find(`n38/item${i + 1}`)!.data));
    const [points, before] = [Number(text('txt_skill0')), prizes()];
    await game.tap('btn_start');
    await game.tap('Zhuanpan_Win/n38/n26');
    await game.advance(300);
    await tap('Alert/btn1');
    // The reset has cost 50 points and the spin 10. The old prizes stay and the button is still
    // disabled, because the pointer is turning.
    expect([prizes(), button('btn_start').enabled, Number(text('txt_skill0'))]).toEqual([before, false, points - 60]);
    await game.until(() => button('btn_start').enabled, 'the pointer rests');
    const order = spy.mock.calls.map(([cmd]) => cmd).filter((cmd) => cmd === 1472 || cmd === 1474);
    // The reset went out while the pointer turned, and the spin was reported after it. Only then
    // may the cells differ from before.
    expect([order, prizes() === before]).toEqual([[1474, 1472], false]);
  });

  test('a reset of the wheel is not asked about again before it is answered', async () => {
    await set('stores.paidMoney', 207, 648);
    await game.open('zhuanpan');
    const sent = watchRequests();
    latency.ms = 1000;
    await tap('Zhuanpan_Win/n38/n26');
    await tap('Alert/btn1');
    // This tap comes 600 ms after the reset was sent, within the delay of 1000 ms, so no question
    // may open.
    await tap('Zhuanpan_Win/n38/n26');
    latency.ms = 0;
    expect([game.find('Alert'), sent(1474).length]).toEqual([null, 1]);
    await game.advance(2000);
  });

  /** What an offer's button says; null when the offer is closed. */
  const offered = (dialog: string) => game.find<UIButton>(`${dialog}/btn_buy`)?.title ?? null;

  test.each([
    ['season pass', 'zhanling', null, ['book'], 'HuangjinJiangliTip', 970, '已购买'],
    ['paid tier', 'xuanshangling', 1, ['btn_unlock'], 'DLCOpenTip', 932, null],
    ['limited pack', 'giftbaglaunch', 0, [`${PACKS}/list/#0/btn_buy`], 'GiftbagDetailTc', 1101, '已购买'],
  ] as const)('the %s that was paid for while the line was down is no longer sold', async (...offer) => {
    const [, key, params, taps, dialog, payId, after] = offer;
    await game.open(key, params as never);
    for (const path of taps) await tap(path);
    // A digit in the title is the price, which proves that the offer was open for sale before the
    // line went down.
    expect(offered(dialog)).toMatch(/\d/);
    const { player } = game;
    // The purchase is completed on the server during the break, so the client can learn of it only
    // after the line is back.
    await reconnect(game, 'test', () => completePurchase(player, payId, 0));
    await game.advance(1000);
    expect(offered(dialog)).toBe(after);
  });

  test('potions are switched on, a used-up one only tells so, and its charge recovers', async () => {
    await set('welfare.potions', 5);
    await tap('NewMainCity/n78');
    const tips = vi.spyOn(projUtils, 'showTip');
    await tap('GongFangWin/n41');
    await tap('GongFangWin/n42');
    expect([text('GongFangWin/n41'), text('GongFangWin/n42')]).toEqual(['生效中', '使用完毕']);
    expect(tips).toHaveBeenCalledWith('药水效果已消耗完毕');
    // The second potion was switched on while it was used up, so it takes effect by itself once
    // its charge is back, with no further tap.
    await game.advance(7000);
    expect([text('GongFangWin/n17'), text('GongFangWin/n42')]).toEqual(['3/1', '生效中']);
    await tap('GongFangWin/n5/n2');
    await game.until(() => moduleLoader().getIsCurrWin('yueka'), 'the month cards open');
    expect(GongFangWin.Ins.getState()).toBe(0);
  });

  test("the host's club button takes the gift once and goes with the window", async () => {
    const setClubButton = vi.fn();
    page.wx = { setClipboardData() {}, setClubButton };
    vi.spyOn(WebParamInfo, 'isWx', 'get').mockReturnValue(true);
    GameService.wxGift.req12724(0);
    moduleLoader().showWxGift(App.FUI_LAYER_TIPS);
    await game.advance(600);
    const sent = watchRequests();
    for (let i = 0; i < 2; i++) {
      // The second argument of the first call holds the function that the host would run on a
      // click. Calling it twice must send one request.
      setClubButton.mock.calls[0]![1].fun();
      await game.advance(600);
    }
    expect([sent(12724), GameService.myDetail.redP.redp_dic?.[DefConst.WX_GIFT]]).toEqual([[{ type: 1 }], 0]);
    await tap('WxGift/n4');
    expect(setClubButton).toHaveBeenLastCalledWith(false);
    // Restoring the mocks does not undo a plain assignment, so the host object is removed by hand.
    delete page.wx;
  });

  test.each(['firstCharge', 'vip', 'xiazai'] as const)(
    'the pop-up %s lies over a blurred picture of the screen, which goes with it',
    async (key) => {
      await game.open(key, key === 'vip' ? null : undefined);
      expect(game.find('GameBlureWin')).not.toBeNull();
      moduleLoader().getCurrWin()!.closeWindow?.();
      await game.advance(600);
      expect(game.find('GameBlureWin')).toBeNull();
    },
  );

  test('the download prompt starts the kit with the configured key', async () => {
    const kit = { shareTraceInit: vi.fn(), shareTraceDownload: vi.fn() };
    // Both functions are mocks, so the test sees the arguments and no download starts.
    Object.assign(page, kit);
    await game.open('xiazai');
    await tap('XiazaiWindow/n3');
    expect(kit.shareTraceInit.mock.calls).toEqual([[settings.shareTraceKey, `uid=${WebParamInfo.getInfo().uid}`]]);
    expect(kit.shareTraceDownload).toHaveBeenCalledOnce();
  });
});

// The day changes, so this comes last.
test('at midnight the time online starts over, also while the player looks on', async () => {
  await game.open('fuli', 1);
  await game.play(passMidnight);
  // The counter was just reset, so it may show up to nine seconds.
  expect(text(`${PERKS}/txt_countDown`)).toMatch(/^00:00:0\d$/);
});
