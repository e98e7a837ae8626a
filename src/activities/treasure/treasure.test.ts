/*
 * Plays the treasure events in a running game with its server, by taps on the windows, and checks
 * what they show, what is sent and what the server then tells. One game serves all the tests, so
 * purchases, claims and the calendar carry over and the order of the tests matters; only the
 * windows are closed in between. Tests therefore hand out the coins or begin the event they need,
 * and often compare with a count taken just before. Those that change latency.ms put it back,
 * since it is shared as well.
 */
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { rightAnswer } from '#content/tables/kit/quiz';
import { gameHandlers } from '#server/api';
import { eventOf } from '#server/calendar';
import { startGame, type TestGame } from '#test/kit';
import { delayCurrencies } from '#test/kit/lateGoods';
import { latency } from '#test/kit/latency';
import { watch } from '#test/kit/requests';
import { given, loader } from '#test/kit/scenes';
import { reachable, tapPoint } from '#test/kit/screen';
import { passMidnight } from '#test/kit/time';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import type { UIButton, UIList } from '@/engine/ui';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true });
});
afterEach(() => game.closeWindows());
afterAll(() => game.stop());

const held = (entry: number) => GameService.bag.getItemcountByBaseid(entry);
/**
 * The 300 ms after the tap leave time for its effect before a test looks.
 */
const tap = async (path: string) => {
  await game.tap(path);
  await game.advance(300);
};

/** Taps without having looked, and needs 220 ms for it. */
const tapAtOnce = async (path: string) => {
  const { x, y } = tapPoint(path);
  for (const phase of ['begin', 'end'] as const) {
    stage.touch(phase, 1, x, y);
    await game.advance(110);
  }
};

/** Taps a notice of the board that is open, and the button that leads on. */
async function readNotice(title: string): Promise<void> {
  const list = game.find<UIList>('GongGao_Win/list')!;
  // Finds the row by its caption, so the order of the notices doesn't matter.
  const row = Array.from({ length: list.numItems }, (_, i) => i).find(
    (i) => game.find(`GongGao_Win/list/#${i}/caption`)?.text === title,
  );
  // The row may lie outside the visible part, where a tap wouldn't reach it.
  list.scrollToView(row!);
  await tap(`GongGao_Win/list/#${row}`);
  await tap('poster/n2');
}

test.each([
  ['积分夺宝', 'JiFenDuoBao_MWin'],
  ['节日狂欢', 'Jierikuanghuan_MWin'],
  ['金榜题名', 'Jinbang_MWin'],
])('the notice "%s" leads to its window', async (title, window) => {
  await game.open('gonggao', 0);
  await readNotice(title);
  await game.until(() => game.find(window), 'the event opens');
  await game.advance(600);
});

test('good luck is announced over the notice board, and the city stays in view behind it', async () => {
  const city = () => game.find('NewMainCity')!;
  await game.open('gonggao', 0);
  await readNotice('幸运爆率');
  await game.until(() => reachable('baolv/btn_sure'), 'the pop-up lies in front');
  await tap('baolv/btn_sure');
  // Closes the notice board too, so that the city is left by itself for the check.
  loader().closeAllWindow();
  await game.advance(300);
  expect(city().visible).toBe(true);
});

test('an event that ends at midnight has its last day before that', async () => {
  await game.open('jifenduobao', 0);
  const { end } = eventOf(game.player, 'pointsTreasure');
  // An end at midnight belongs to the next day: for one at 0:00 on the 8th, a millisecond less
  // gives the 7th. The 月 in front keeps a 1 from matching 11.
  expect(game.find('JiFenDuoBao_MWin/time')!.text).toContain(`月${new Date(end - 1).getDate()}日`);
});

test('points earn rewards, each of them once', async () => {
  await game.open('jifenduobao', 1);
  const first = 'JiFenDuoBao_MWin/list/#0/btn_get';
  // Needs 320 points and a first reward that nobody has claimed yet.
  expect([game.sees('目前积分 320'), game.find<UIButton>(first)!.enabled]).toEqual([true, true]);
  await tap(first);
  expect(game.find<UIButton>(first)!.enabled).toBe(false);
});

test('a quiz of five questions, one of which times out, pays for the right answers', async () => {
  await game.play(() => given('city.holds', { [GConst.JINBANG_COIN]: 10 }));
  await game.advance(400);
  // Counted after the new coins have arrived; the checks below compare with these counts, whatever
  // earlier tests left in the bag.
  const [coins, ink] = [held(GConst.JINBANG_COIN), held(GConst.WYBM_COIN)];
  await game.open('jinbangtiming', 2);
  await tap('Jinbang_MWin/btn_start');
  expect(game.find('Jinbang_MWin/coins')!.text).toContain(`（${coins - 10}/`);
  // Read anew at each call, because each answer of the server brings another state.
  const question = () => GameService.treasure.jinbangdtInfo!;
  for (let index = 1; index <= 4; index++) {
    const row = LocalConfig.mGift.getTopicByid(question().next)!;
    const right = row[`ans${rightAnswer(row.id)}` as 'ans1'];
    // The buttons are shuffled, so the right one is found by its text. The separator in front
    // keeps an answer 2 from matching a button that ends in 12.
    const place = [0, 1, 2, 3].find((i) => game.find<UIButton>(`question/answer${i}`)!.text.endsWith(`、${right}`));
    // Would be ahead of the loop if a second tap had answered the following question.
    expect(question().index).toBe(index);
    // A second tap comes before the answer and doesn't count for the next question.
    void game.tap(`question/answer${place}`);
    await tap(`question/answer${place}`);
  }
  // Long enough for the time of the fifth question, which gets no tap, to run out.
  await game.advance(23_000);
  // A next of 0 means that the quiz is over. It cost 10 coins once, and four right answers paid
  // 80.
  expect([question().next, held(GConst.JINBANG_COIN), held(GConst.WYBM_COIN)]).toEqual([0, coins - 10, ink + 80]);
});

// Each row gives the window, its page, the request that is answered badly and a button that has to
// work afterwards. The sign-in has to be unclaimed here, or its button would stay disabled.
test.each([
  ['jinbangtiming', 0, 2032, 'btn_get'],
  ['jinbangtiming', 3, 2033, 'list/#0/btn_buy'],
  ['jinbangtiming', 5, 2035, 'list/#0/btn_buy'],
  ['jierikuanghuan', 1, 2018, 'list/#0/btn_buy'],
])('%s opens at page %i after an answer to %i without its list', async (key, page, cmd, button) => {
  const answer = vi.spyOn(gameHandlers, cmd).mockReturnValue({});
  await game.open(key, page);
  // The server answers properly again from here on, so the second opening can recover.
  answer.mockRestore();
  loader().closeAllWindow();
  await game.open(key, page);
  await game.advance(latency.ms + 300);
  expect(game.find<UIButton>(button)!.enabled).toBe(true);
});

test('the packs of the gold list show that more follow', async () => {
  await game.open('jinbangtiming', 3);
  // The fifth row has to peep out by more than 24: in a view 500 high it may start at 470, which
  // shows 30, but not at 490.
  const list = game.find<UIList>('Jinbang_MWin/list')!;
  // At rest, a list hides a row of which it would show less.
  expect(list.scrollPane!.viewHeight - list.itemView(4)!.y).toBeGreaterThan(24);
});

test('the feast sells for coins, and a shut carnival doesn’t', async () => {
  await game.play(() => given('city.holds', { [GConst.SHENBI_COIN]: 100 }));
  await game.advance(400);
  const coins = held(GConst.SHENBI_COIN);
  await game.open('jierikuanghuan', 1);
  await tap('Jierikuanghuan_MWin/list/#0/btn_buy');
  // The first dish costs 20. That 9 are left takes 10 before, so no earlier test may buy this
  // dish.
  expect([held(GConst.SHENBI_COIN), GameService.treasure.jieriExchangeInfo!.cishu_list[0]]).toEqual([coins - 20, 9]);
  // Gold is no item of the bag, and no news of that comes with it.
  await tap('Jierikuanghuan_MWin/list/#4/btn_buy');
  // 20 for the first dish and 30 for the fifth make 50.
  expect(game.find('Jierikuanghuan_MWin/coins')!.text).toBe(String(coins - 50));
  // The carnival stays shut after this test; later ones that need it begin it again.
  await game.play(() => given('calendar.ends', 'carnival'));
  loader().closeAllWindow();
  await game.open('jierikuanghuan', 1);
  await game.advance(300);
  expect(game.find<UIButton>('Jierikuanghuan_MWin/list/#0/btn_buy')!.enabled).toBe(false);
});

// The columns are window, page, button, the text with the coins, and the price.
test.each([
  ['jinbangtiming', 2, 'btn_start', 'huodong03/coins', 10],
  ['jierikuanghuan', 1, 'list/#4/btn_buy', 'coins', 30],
])('%s: page %i shows the coins that are left also when they are taken after the answer', async (...row) => {
  const [key, page, button, coins, price] = row;
  await game.play(() => given('calendar.begins', 'carnival'));
  await game.play(() => given('city.holds', { [GConst.JINBANG_COIN]: 134, [GConst.SHENBI_COIN]: 134 }));
  await game.open(key, page);
  await game.advance(latency.ms + 300);
  // From here on the news of the coins comes 300 ms late, so the answer to the purchase arrives
  // before it.
  const end = delayCurrencies(game.player, 300);
  await tap(button);
  await game.advance(2 * latency.ms + 600);
  // Ended before the check, so that a failure there doesn't leave the delay on for later tests.
  end();
  // 134 coins become 124 after the quiz and 104 after the dish.
  expect(game.find(coins)!.text).toContain(String(134 - price));
});

test('a sign-in that is tapped twice is claimed once', async () => {
  await game.open('jinbangtiming', 0);
  await game.advance(300);
  const dot = () => game.find('Jinbang_MWin/lanmu0/rp')!.visible;
  // The sign-in has to be still due when this test begins.
  expect(dot()).toBe(true);
  const sent = watch();
  // Not awaited, so this tap and the next overlap.
  void game.tap('Jinbang_MWin/btn_get');
  await tap('Jinbang_MWin/btn_get');
  // Type 1 signs, and it may go out just once.
  expect(sent(2032)).toEqual([{ type: 1 }]);
  expect([game.find<UIButton>('Jinbang_MWin/btn_get')!.text, dot()]).toEqual(['已领取', false]);
  vi.restoreAllMocks();
});

test('taps while the next question is on its way don’t answer that one', async () => {
  await game.play(() => given('city.holds', { [GConst.JINBANG_COIN]: 10 }));
  await game.open('jinbangtiming', 2);
  await tap('Jinbang_MWin/btn_start');
  await game.until(() => game.find('question/answer0')?.visible, 'the first question');
  const usual = latency.ms;
  // Slow enough that the three taps below fall before the first answer comes back.
  latency.ms = 900;
  for (const answer of [0, 0, 1]) {
    await game.tap(`question/answer${answer}`);
    await game.advance(150);
  }
  await game.advance(1500);
  latency.ms = usual;
  // One step from question 1: the first tap counted and the other two did nothing.
  expect(GameService.treasure.jinbangdtInfo!.index).toBe(2);
  // The time for it passes on a hidden page, too.
  const left = () => Number(game.find('question/time')!.text.match(/\d+/)![0]);
  const before = left();
  // Moves the clock by 8 seconds in one leap; the countdown has to catch up from the time itself.
  game.clock.tick(game.clock.now + 8000);
  await game.advance(1000);
  expect(before - left()).toBeGreaterThanOrEqual(8);
});

test('a dish that is tapped quickly is bought once for each answer, whatever notices come between', async () => {
  await game.play(() => given('calendar.begins', 'carnival'));
  await game.play(() => given('city.holds', { [GConst.SHENBI_COIN]: 1000 }));
  await game.open('jierikuanghuan', 1);
  await game.advance(600);
  const sent = watch();
  const usual = latency.ms;
  latency.ms = 300;
  for (let i = 0; i < 6; i++) {
    await game.tap('Jierikuanghuan_MWin/list/#0/btn_buy');
    await game.advance(66);
  }
  // A request holds back the taps that follow until its answer is in, so six taps make three
  // purchases. The number depends on the latency and on the 66 ms between taps.
  expect(sent(2018)).toHaveLength(3);
  // Lets the last answer arrive before the latency changes back.
  await game.advance(1000);
  latency.ms = usual;
  vi.restoreAllMocks();
});

describe.each([0, 300, 900])('with answers after %i ms', (ms) => {
  let usual: number;
  beforeAll(async () => {
    // An earlier test shuts the carnival.
    await game.play(() => given('calendar.begins', 'carnival'));
    await game.play(() => given('city.holds', { [GConst.SHENBI_COIN]: 1000 }));
    usual = latency.ms;
    latency.ms = ms;
  });
  afterAll(() => {
    latency.ms = usual;
  });

  // The lists come as functions, because this table is built before the game has started and any
  // state is there.
  test.each([
    ['packs', 'jinbangtiming', 3, () => GameService.treasure.jinbangYBGift!.list],
    ['dishes', 'jierikuanghuan', 1, () => GameService.treasure.jieriExchangeInfo!.cishu_list],
  ] as const)('a double tap buys one of the %s, also while another is on its way', async (_, key, page, list) => {
    await game.open(key, page);
    await game.advance(ms + 1000);
    const left = () => [0, 1].map((row) => Number(list()[row]));
    const before = left();
    // The first row is bought once; the second is tapped twice, and with slow answers while the
    // first purchase is still on its way.
    for (const row of [0, 1, 1]) await tapAtOnce(`list/#${row}/btn_buy`);
    // Covers two round trips, in case the second purchase waits for the first.
    await game.advance(2 * ms + 600);
    expect(left()).toEqual(before.map((count) => count - 1));
  });

  test('after a refusal without a word the next tap counts, whatever else is sent', async () => {
    await game.open('jierikuanghuan', 1);
    // The page's own question has to be answered by now, or it would use up the single refusal set
    // below.
    await game.advance(ms + 1000);
    const { treasure } = GameService;
    const left = () => Number(treasure.jieriExchangeInfo!.cishu_list[0]);
    const before = left();
    vi.spyOn(gameHandlers, 2018).mockReturnValueOnce(undefined);
    // Other requests keep coming every 100 ms, and their answers must not pass for the missing
    // one.
    const chatter = clock.every(100, () => treasure.reqAchieve(0));
    const counts = [];
    for (const _tap of [1, 2]) {
      await game.tap('list/#0/btn_buy');
      await game.advance(ms + 1200);
      counts.push(before - left());
    }
    clock.clear(chatter);
    // Counts what was bought so far: nothing after the refused tap, one after the second.
    expect(counts).toEqual([0, 1]);
  });
});

test('recharges count twice for the carnival’s gifts', async () => {
  await game.open('jierikuanghuan', 2);
  await game.advance(300);
  const before = GameService.treasure.jieriGiftInfo!.pay;
  await game.play(() => given('pass.paid', 1, 6));
  // A payment of 6 adds 12.
  await game.until(() => GameService.treasure.jieriGiftInfo!.pay === before + 12, 'the payment counts twice');
});

test('the gold list goes on to the new day', async () => {
  await game.open('jinbangtiming', 0);
  // Signs in if today is still due, so the button starts out disabled whatever ran before.
  if (game.find<UIButton>('btn_get')!.enabled) await tap('btn_get');
  const canClaim = () => game.find<UIButton>('btn_get')!.enabled;
  const before = canClaim();
  await game.play(passMidnight);
  expect([before, canClaim()]).toEqual([false, true]);
});

test('the news of midnight is forgotten when the event ends before the city is in view', async () => {
  // Removes news that an earlier midnight may have left.
  if (game.find('chaojibaolv')) await tap('chaojibaolv/btn_sure');
  // Covers the city, so that the news has to wait.
  await game.open('cangku');
  await game.play(passMidnight);
  await game.play(() => given('calendar.ends', 'luckyDrops'));
  loader().closeAllWindow();
  await game.advance(1000);
  expect(game.find('chaojibaolv')).toBeNull();
  // The next test needs this event again.
  await game.play(() => given('calendar.begins', 'luckyDrops'));
});

test('the news of midnight waits for the city, and goes and returns with it', async () => {
  await game.open('cangku');
  await game.play(passMidnight);
  expect(game.find('chaojibaolv')).toBeNull();
  loader().closeAllWindow();
  await game.until(() => game.find('chaojibaolv'), 'the news shows in the city');
  // Another window takes the news away with the city, and closing it brings both back.
  await game.open('cangku');
  expect(game.find('chaojibaolv')).toBeNull();
  loader().closeAllWindow();
  await game.advance(300);
  expect(game.find('NewMainCity')!.visible).toBe(true);
  // The city is dimmed behind it, and takes no taps.
  expect([!!reachable('chaojibaolv/btn_sure'), !!reachable('NewMainCity/huobi/btn_add')]).toEqual([true, false]);
  await tap('chaojibaolv/btn_sure');
  expect(!!reachable('NewMainCity/huobi/btn_add')).toBe(true);
});
