/*
 * Plays the festival through its windows: taps go in, and client data, the player's goods and the
 * server's own record of the feast are compared. One game and one player serve the whole file, so
 * claimed pieces, opened layers and used help carry over, and several tests count on what earlier
 * ones left behind. Time is moved on explicitly, and a raised latency opens the gap between a
 * request and its answer in which hasty taps fall. The table at the end bypasses the server and
 * feeds records to the socket to check red points alone.
 */
import type { Graphics } from 'pixi.js';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { STAMPS } from '#content/tables/kit/stamps';
import { feastOf } from '#server/activities/autumn';
import { gameHandlers } from '#server/api';
import { refuse } from '#server/kit';
import type { Player } from '#server/Player';
import { startGame, type TestGame } from '#test/kit';
import { enterDungeon, leaveDungeon } from '#test/kit/dungeon';
import { delayCurrencies } from '#test/kit/lateGoods';
import { latency } from '#test/kit/latency';
import { watch } from '#test/kit/requests';
import { given, loader } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import { passMidnight } from '#test/kit/time';
import { DefConst } from '@/core/const/DefConst';
import { CSSocket } from '@/core/net/CSSocket';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import type { UIButton, UIComponent, UIList } from '@/engine/ui';

/**
 * Tab indices in the order of the window's table; they also address the tab buttons.
 */
const [JIGSAW, FORGE, DICE, GIFT, STAMINA, CARDS, PACKS, CHARGES, STAMP_PAGE] = [0, 1, 2, 3, 4, 5, 6, 7, 8];
const [COINS, STONES, TAPE] = [210001, 210002, 210023];

let game: TestGame;
let player: Player;

beforeAll(async () => {
  // Started once for all tests, so the player's progress isn't reset between them.
  game = await startGame({ content: true });
  player = game.player;
});
// Closes the windows only; what was claimed or spent stays.
afterEach(() => game.closeWindows());
afterAll(() => game.stop());

const data = () => use('GqbbData').I;
/**
 * Compares strictly with the number 1, so an absent entry counts as unlit.
 */
const isLit = (key: number) => GameService.myDetail.redP.redp_dic?.[key] === 1;
const openPage = (page: number) => game.open('guoqinghuodong', page);
async function tap(path: string): Promise<void> {
  await game.tap(path);
  // Waits for the answer and some time to draw it, so the caller can check results at once.
  await game.advance(600 + latency.ms);
}

/** Taps one after the other while the answer to the first is on its way. */
async function tapInHaste(...paths: string[]): Promise<void> {
  const usual = latency.ms;
  // With 900 ms on the way, the next taps land before the first answer. The 3000 ms afterwards let
  // the answers arrive before the usual latency returns.
  latency.ms = 900;
  // Uses the bare tap of the game, since the helper above would wait for each answer.
  for (const path of paths) await game.tap(path);
  await game.advance(3000);
  latency.ms = usual;
}

test('a run through the dungeon advances the jigsaw and the trial of stamina, and finds stamps', async () => {
  const stamps = () => STAMPS.reduce((sum, { id }) => sum + player.count(id), 0);
  // The player already has some progress, so the test compares with these values rather than with
  // fixed numbers.
  const before = {
    stamps: stamps(),
    kills: Number(data().get12845()!.tasks[9]!.jindu),
    spent: data().get12801()!.jindu,
  };
  await game.play(async () => {
    await enterDungeon({ floor: 2 });
    await given('dungeon.fight', 'boss');
    await given('dungeon.win');
    await leaveDungeon();
  });
  // Gives the client time to hear of the new counts.
  await game.advance(1000);
  expect(stamps()).toBeGreaterThan(before.stamps);
  expect(Number(data().get12845()!.tasks[9]!.jindu)).toBeGreaterThan(before.kills);
  expect(data().get12801()!.jindu).toBeGreaterThan(before.spent);
});

test('pieces, a full row and the whole jigsaw are claimed by taps, and the other window knows it', async () => {
  // Pushes the counters far enough for the tasks tapped below to be reached.
  await game.play(() => given('autumn.counted', 500));
  await openPage(JIGSAW);
  const isExplained = () => game.find('ItemTip/panel') !== null;
  // The piece that the page begins with is claimed and explained, any other one claimed and chosen.
  await tap('guoqing_ui/pieces/#1');
  expect(isExplained()).toBe(true);
  // Takes the first tip away, so that the next check can only see a new one.
  loader().held.hide('ItemTip');
  await tap('guoqing_ui/pieces/#2');
  expect(isExplained()).toBe(false);
  const coins = player.count(COINS);
  // Places 2 and 3 were just claimed and place 1 was filled before, which completes the row behind
  // this button.
  await tap('lanmu1/row1');
  expect(player.count(COINS) - coins).toBe(50_000);
  expect(game.find('lanmu1/placed/title')!.text).toBe('3/9');
  // A second tap only explains what it was.
  await tap('lanmu1/row1');
  // Still 50,000 above the start, so the second tap paid nothing.
  expect([player.count(COINS) - coins, !!game.find('ItemTip/panel')]).toEqual([50_000, true]);
  loader().closeAllWindow();
  // The other window draws the same state with its own template, so the count must agree.
  await game.open('bgActivity', 7);
  expect([game.sees('满月拼图'), game.find('lanmu1/placed/title')!.text]).toEqual([true, '3/9']);
});

test('the smith hands his sword out once, when all steps are done', async () => {
  await openPage(FORGE);
  const swords = () => player.count(320601);
  const before = swords();
  await tap('lanmu2/btn_claim');
  // One sword more, and the button is gone, so there is nothing left to tap twice.
  expect([swords() - before, game.find('lanmu2/btn_claim')!.visible]).toEqual([1, false]);
});

test('points show once the dice lie still; a reward and a friend’s help come by taps', async () => {
  await openPage(DICE);
  // Reads the first number in the label, whatever text surrounds it.
  const shown = () => Number(game.find('lanmu3/points')!.text.match(/\d+/)![0]);
  const before = shown();
  // The bare tap is used because the moment between answer and display is what matters here.
  await game.tap('lanmu3/btn_throw');
  await game.advance(600);
  // The answer is in, as the number of throws shows, but the points on the page are still the old
  // ones.
  expect([data().get12850()!.times, shown()]).toEqual([4, before]);
  for (let i = 0; i < 6; i++) await game.tap('lanmu3_ty/bowl');
  // After the taps on the bowl the label has grown by exactly the points of this throw.
  expect(shown()).toBe(before + Number(data().get12851()!.dianshu));
  await game.advance(2500);
  await tap('lanmu3_ty/btn_close');
  await tap('lanmu3/btn_rewards');
  const coins = player.count(COINS);
  await tap('rows/#0/btn_claim');
  expect([player.count(COINS) - coins, game.find('rows/#0/btn_claim')!.text]).toEqual([20_000, '已领取']);
  await tap('lanmu8_ty/btn_close');
  await tap('lanmu3/btn_share');
  await game.type('lanmu3_share/friend', '700004');
  // The answer comes between two quick taps.
  const { x, y } = tapPoint('lanmu3_share/btn_help');
  for (const phase of ['begin', 'end', 'begin', 'end'] as const) {
    // Touches go to the stage directly: 66 ms of pressing, then a pause longer than the latency,
    // which puts the answer between the taps.
    stage.touch(phase, 1, x, y);
    await game.advance(phase === 'end' ? 150 + latency.ms : 66);
  }
  await game.advance(400);
  // Two of three are left, so the second tap used up no further help.
  expect([game.sees('助力成功'), game.sees('今日剩余助力次数（2/3）')]).toEqual([true, true]);
});

test('grand prizes are chosen and found; the portal leads to a layer with more of them', async () => {
  await openPage(CARDS);
  await tap('lanmu8/cards/#0');
  // Without chosen prizes a tap on a card leads to the tip instead of turning it.
  expect(game.sees('翻牌前选择奖励')).toBe(true);
  for (const place of [0, 2, 4]) await tap(`pool/#${place}`);
  await tap('lanmu8_ty1/btn_ok');
  await tap('lanmu8/btn_start');
  // Places count from 1 and list items from 0, so place 1 is tapped as #0. That card is the one
  // which leads to the next layer.
  await game.play(() => given('autumn.hide', [1, 5, 9]));
  const tapes = player.count(TAPE);
  await game.tap('lanmu8/cards/#0');
  expect(game.sees('翻牌中 , 稍候')).toBe(false);
  await game.tap('lanmu8/cards/#0');
  // The tip must come from the second tap, made while the card is still turning; the first one
  // gave none.
  expect(game.sees('翻牌中 , 稍候')).toBe(true);
  await game.advance(1500);
  // Two taps, but one tape spent and one card open.
  expect([tapes - player.count(TAPE), data().earseC_opening()]).toEqual([1, 1]);
  await tap('lanmu8/cards/#0');
  await tap('lanmu8_ty2/btn_ok');
  await game.advance(500);
  // The new layer starts with no open card, and the prizes count as chosen already.
  expect([data().get12832()!.layer, data().earseC_opening(), data().eraser_selSamp()]).toEqual([2, 0, true]);
  expect(game.find('lanmu8/slots/#0/n3')!.text).toBe('X2');
  // The layer is in play at once.
  await game.tap('lanmu8/cards/#3');
  await game.advance(1500);
  expect(data().earseC_opening()).toBe(1);
});

test('a card that is tapped before the next layer has come is not turned there', async () => {
  await openPage(CARDS);
  await game.advance(600);
  // Place 6, tapped as #5, now leads on. The player stands on layer 2 from the test before and
  // should reach layer 3.
  await game.play(() => given('autumn.hide', [6, 9, 12]));
  await game.tap('lanmu8/cards/#5');
  await game.advance(1500);
  await tap('lanmu8/cards/#5');
  // The confirmation is still under way when card #7 is tapped, so that tap belongs to the old
  // layer.
  await tapInHaste('lanmu8_ty2/btn_ok', 'lanmu8/cards/#7');
  // No card is open on layer 3: the early tap wasn't carried over.
  expect([data().get12832()!.layer, data().earseC_opening()]).toEqual([3, 0]);
});

test('a card that the server refuses to turn lies on its face again, and another one can be turned at once', async () => {
  await openPage(CARDS);
  await game.advance(600);
  const cover = (card: number) => game.find(`lanmu8/cards/#${card}/cover`)!.visible;
  // The server knows that card as open.
  const { open } = feastOf(player);
  open[3] = { goods: COINS, num: 1, status: 1, select: 0 };
  await game.tap('lanmu8/cards/#2');
  await game.advance(1200);
  // The cover is back and the card doesn't count as open.
  expect([cover(2), data().earseC_opening()]).toEqual([true, 0]);
  // Restores the record, so the refused card isn't left open for the tests that follow.
  delete open[3];
  await game.tap('lanmu8/cards/#3');
  await game.advance(1200);
  expect([cover(3), data().earseC_opening()]).toEqual([false, 1]);
});

test('who chooses prizes for the next layer can turn the cards that are left', async () => {
  await openPage(CARDS);
  await game.advance(600);
  // Cards opened by earlier tests are included, so the check further down adds to this number.
  const opening = data().earseC_opening();
  await game.play(() => given('autumn.hide', [7, 9, 12]));
  await game.tap('lanmu8/cards/#6');
  await game.advance(1500);
  const start = () => game.find('lanmu8/btn_start')!.grayed;
  // Opens the choice, selects the first slot, picks a prize for it from the pool and confirms.
  const choose = async (prize: number) => {
    for (const path of ['lanmu8/btn_choose', 'slots/#0', `pool/#${prize}`, 'lanmu8_ty1/btn_ok']) await tap(path);
  };
  const before = data().eraser_curSel();
  await choose(1);
  const other = data().eraser_curSel();
  // Only the first slot may differ; the others keep their prizes. A start button that isn't grey
  // means the new choice can be put into play.
  expect([start(), other]).toEqual([false, [...before].with(0, other[0]!)]);
  await game.tap('lanmu8/cards/#13');
  await game.advance(1500);
  // Two more than at the start, for #6 and #13: the card was turned without pressing start, and
  // the choice for the next layer survived it.
  expect([data().earseC_opening(), data().eraser_curSel()]).toEqual([opening + 2, other]);
  // A choice that is taken back leaves nothing to start.
  await choose(0);
  // Prize 0 was in that slot before, so the choice equals the old one and the start button is grey
  // again.
  expect([start(), data().eraser_curSel()]).toEqual([true, before]);
});

test('a set of stamps is exchanged once, however often the button is tapped', async () => {
  // Four of each kind make two sets, as an exchange takes two of each. A doubled exchange would
  // therefore show as 0 left.
  await game.play(() => given('city.holds', Object.fromEntries(STAMPS.map(({ id }) => [id, 4]))));
  await openPage(STAMP_PAGE);
  const usual = latency.ms;
  latency.ms = 900;
  const sent = watch();
  await game.tap('lanmu7/btn_exchange');
  // The page hears its state while the effects play.
  GameService.party.req_12840(0);
  // 400 ms lies within the first effect, so the next tap meets the page's own flag.
  await game.advance(400);
  await game.tap('lanmu7/btn_exchange');
  // Type 1 is the exchange; the requests of type 0 only ask for the state.
  await game.until(() => sent(12840).some(({ type }) => type === 1), 'the effects are over');
  // The flag has fallen by now, and only the unanswered request can hold this tap back.
  await game.tap('lanmu7/btn_exchange');
  await game.advance(4000);
  latency.ms = usual;
  vi.restoreAllMocks();
  // One exchange, and two of the four stamps left, after three taps.
  expect([data().get12840()!.times, player.count(STAMPS[0]!.id)]).toEqual([1, 2]);
  const button = game.find('lanmu7/btn_exchange')!;
  expect(button.grayed).toBe(false);
  await game.tap('lanmu7/btn_exchange');
  // Long enough for both effects, about 1.2 seconds, and for the answers.
  await game.advance(2500);
  expect(button.grayed).toBe(true);
  await game.tap('lanmu7/btn_exchange');
  // The grey button still takes the tap and answers with the tip.
  await game.until(() => game.sees('不满足兑换条件，请前往地下城获取材料吧！'), 'the tip says where stamps come from');
});

test('the stamps that are left show also when the server takes them after its answer', async () => {
  // Exactly one set, so after the exchange the button has to turn grey.
  await game.play(() => given('city.holds', Object.fromEntries(STAMPS.map(({ id }) => [id, 2]))));
  await openPage(STAMP_PAGE);
  const button = game.find('lanmu7/btn_exchange')!;
  expect(button.grayed).toBe(false);
  // The server now takes the stamps 300 ms late. The state that comes with the answer can still
  // show the old number, and the later request has to correct it.
  const end = delayCurrencies(player, 300);
  await game.tap('lanmu7/btn_exchange');
  await game.advance(4000 + 2 * latency.ms);
  end();
  expect([button.grayed, isLit(DefConst.GQBB_7_STAMP_CHANGE)]).toEqual([true, false]);
});

test('who has made all exchanges is refused like anybody who lacks stamps', async () => {
  // Ten exchanges take 20 of each, so 22 leaves at least one full set and only the limit can be
  // the cause of the refusal.
  await game.play(() => given('city.holds', Object.fromEntries(STAMPS.map(({ id }) => [id, 22]))));
  await openPage(STAMP_PAGE);
  while (Number(data().get12840()!.times) < 10) {
    // Sends the exchange directly, which spares the effects of up to ten rounds.
    GameService.party.req_12840(1);
    await game.advance(2 * latency.ms + 100);
  }
  await game.tap('lanmu7/btn_exchange');
  await game.until(() => game.sees('不满足兑换条件，请前往地下城获取材料吧！'), 'the tip refuses');
  // Proves that enough stamps were left and the tip came from the limit.
  expect(player.count(STAMPS[0]!.id)).toBeGreaterThanOrEqual(2);
});

test('stamina, packs, days with a recharge and the gift of the day pay once each', async () => {
  await openPage(STAMINA);
  await tap('tasks/#0/btn_claim');
  // The number includes a reward claimed before this test, so the tap adds one.
  expect(Object.values(data().get12801()!.list).filter((claimed) => claimed === 1)).toHaveLength(2);
  await tap(`guoqing_ui/tabs/#${PACKS}`);
  await tap('packs/#0/btn_buy');
  // Buying the first pack puts the tab's red point out, although other packs are still for sale.
  expect([game.find<UIList>('lanmu9/packs')!.numItems, isLit(DefConst.GQBB_8_GIFT_PACK)]).toEqual([6, false]);
  const stones = player.count(STONES);
  await tap('packs/#1/btn_buy');
  expect(stones - player.count(STONES)).toBe(60);
  const tapes = player.count(TAPE);
  await tap('packs/#3/btn_buy');
  // A payment has no fixed duration here, so the test waits for the goods themselves.
  await game.until(() => player.count(TAPE) > tapes, 'the pack that was paid for is delivered');
  await game.advance(300);
  expect([player.count(TAPE) - tapes, data().get12556()!.list[2201]!.num]).toEqual([10, 2]);
  await tap(`guoqing_ui/tabs/#${CHARGES}`);
  // That payment counts for today.
  for (const _day of [1, 2, 3]) await tap('steps/#0/btn_claim');
  // The loop above taps row #0 three times, so each claimed step has to make room for the next.
  // With the gift on top, nothing is left to claim and the red point goes out.
  await tap('lanmu10/gift');
  expect(isLit(DefConst.GQBB_9_PAY)).toBe(false);
  // One of the steps leads to the packs without leaving the window.
  await tap('steps/#1/btn_go');
  expect(game.sees('玉兔礼包')).toBe(true);
  await tap(`guoqing_ui/tabs/#${GIFT}`);
  await tap('lanmu6/btn_get');
  // Once the gift is taken, the button's look and the tab's red point have to change together.
  expect([game.find<UIButton>('lanmu6/btn_get')!.grayed, isLit(DefConst.GQBB_6_TILI_GIVE)]).toEqual([true, false]);
});

test('tabs have their currencies and red points', async () => {
  await openPage(JIGSAW);
  // The jigsaw's list of currencies is empty, which hides the bar altogether.
  expect(game.find<UIComponent>('guoqing_ui/currencies')!.visible).toBe(false);
  await tap(`guoqing_ui/tabs/#${CARDS}`);
  // The cards show three currencies; the button of the second one leads to the page of packs.
  await tap('guoqing_ui/currencies/huobi_list/#1/btn_tiaozhuan');
  expect(game.find('lanmu9')).not.toBeNull();
  // The dot may not exist as long as it was never needed, which counts as unlit.
  const dot = () => game.find(`guoqing_ui/tabs/#${DICE}/red_p`)?.visible ?? false;
  // Earlier tests decide whether the point is lit, so the tab is compared with the key and not
  // with a fixed value.
  expect(dot()).toBe(isLit(DefConst.GQBB_4_DICE));
});

test("the festival's pet has a picture, and its window leads back to the cards of the window that it was opened from", async () => {
  // A picture that fails to load shows up only as a warning, so the console is watched.
  const warn = vi.spyOn(console, 'warn');
  // The same way in and back is walked in both windows, whose card pages have different templates.
  for (const [window, param, cards] of [
    ['guoqinghuodong', CARDS, 'lanmu8'],
    ['bgActivity', 6, 'lanmu8_1'],
  ] as const) {
    await game.open(window, param);
    await tap(`${cards}/btn_pet`);
    await game.until(() => game.find('PetSystemWindow/btn_back'), 'the pet shows');
    await game.advance(1000);
    await tap('PetSystemWindow/main/bg/lanmu1');
    await game.advance(1000);
    expect(warn).not.toHaveBeenCalledWith(expect.stringContaining("didn't load"));
    await tap('PetSystemWindow/btn_back');
    await game.until(() => game.find(cards), 'the cards are back');
    await game.advance(1000);
    // Clears the way for the second round, which opens the other window.
    loader().closeAllWindow();
    await game.advance(300);
  }
  warn.mockRestore();
});

test('a sheet of days needs the dates of its festival', async () => {
  const { I: rules } = use('huodongRule');
  // An end of 0 stands for missing dates. The page is built directly, without a window around it.
  const end = vi.spyOn(rules, 'timeStamp_gqbb_end').mockReturnValue(0);
  const page = new (use('Gqbb1_Daily'))();
  const days = () => page.viewComp().m_days.numItems;
  page.initEvent();
  await game.advance(300);
  expect(days()).toBe(0);
  end.mockRestore();
  // The same page starts its events again with the real dates, so the days have to appear without
  // building it anew.
  page.initEvent();
  await game.advance(300);
  expect(days()).toBe(13);
  const list = page.viewComp().m_days as UIList;
  // The cut third row goes on to the frame of the sheet.
  expect((list.mask as Graphics).bounds.maxY).toBe(list.height + 8);
  // No window owns this page, so the test itself has to destroy it.
  page.destroy();
});

test('at midnight the help for friends is back, which is no help that was given', async () => {
  await openPage(DICE);
  await tap('lanmu3/btn_share');
  // One of the three was used in an earlier test, which is what gives midnight something to
  // restore.
  expect(game.sees('今日剩余助力次数（2/3）')).toBe(true);
  const tip = vi.spyOn(use('projUtils'), 'showTip');
  await game.play(passMidnight);
  expect(game.sees('今日剩余助力次数（3/3）')).toBe(true);
  // The number changes from 2 to 3 without any help given, and that change must not be reported as
  // a success.
  expect(tip).not.toHaveBeenCalledWith('助力成功');
  tip.mockRestore();
});

test('a friend gets one throw, however late the answer', async () => {
  await openPage(DICE);
  await tap('lanmu3/btn_share');
  await game.type('lanmu3_share/friend', '700004');
  // Reads the client's record anew at each call, so it can be compared before and after.
  const left = () => data().get12853()!.sharetimes;
  const before = left();
  await tapInHaste('lanmu3_share/btn_help', 'lanmu3_share/btn_help');
  // The second tap falls before the answer to the first, and still only one help is used up.
  expect(left()).toBe(before - 1);
});

test('rewards that are tapped one after the other are all claimed, however late the answers', async () => {
  const feast = feastOf(player);
  // Set on the server directly and high enough for the point rewards claimed at the end.
  feast.points = 5000;
  await game.play(() => given('autumn.counted', 5000));
  await openPage(JIGSAW);
  await game.advance(600);
  // Skips places that earlier tests have filled already; the taps below turn a place into its list
  // index by subtracting one.
  const places = [5, 7, 9].filter((place) => !feast.pieces.has(place));
  await tapInHaste(...places.map((place) => `guoqing_ui/pieces/#${place - 1}`));
  expect(places.map((place) => feast.pieces.has(place))).toEqual([true, true, true]);
  await tap(`guoqing_ui/tabs/#${STAMINA}`);
  const trials = Object.entries(data().get12801()!.list).filter(([, claimed]) => !claimed).length;
  // With fewer than two open rewards the two taps below would prove nothing.
  expect(trials).toBeGreaterThan(1);
  // The list isn't drawn again until an answer comes, so #0 and #1 are still two different
  // rewards.
  await tapInHaste('tasks/#0/btn_claim', 'tasks/#1/btn_claim');
  expect(Object.values(data().get12801()!.list).filter((claimed) => !claimed)).toHaveLength(trials - 2);
  await tap(`guoqing_ui/tabs/#${DICE}`);
  await tap('lanmu3/btn_rewards');
  await tapInHaste('rows/#1/btn_claim', 'rows/#2/btn_claim');
  // Rows #1 and #2 hold the rewards 2 and 3; the first was claimed in the test of the dice.
  expect([2, 3].map((id) => feast.pointRewards.has(id))).toEqual([true, true]);
});

test('dice whose page was left before the answer, or that the server refused, can be thrown again', async () => {
  const throws = watch();
  const usual = latency.ms;
  await openPage(DICE);
  await game.advance(600 + usual);
  latency.ms = 900;
  await game.tap('lanmu3/btn_throw');
  // Leaves the page while the throw is still unanswered, so the answer finds another tab on show.
  await game.tap(`guoqing_ui/tabs/#${FORGE}`);
  await game.advance(1500);
  latency.ms = usual;
  await tap(`guoqing_ui/tabs/#${DICE}`);
  // Replaces the server's handler for throws for a single tap, then restoreAllMocks isn't needed
  // to get the real one back.
  const refusal = vi.spyOn(gameHandlers, 12851).mockImplementation(() => refuse('请求无效'));
  await tap('lanmu3/btn_throw');
  refusal.mockRestore();
  // The refusal says nothing: the next throw is free a second later.
  await game.advance(1200);
  await tap('lanmu3/btn_throw');
  // Three requests went out: the abandoned throw, the refused one and the last, whose bowl is on
  // show. A page that was still blocked would have sent fewer.
  expect([throws(12851).length, game.find('lanmu3_ty/bowl')]).toEqual([3, expect.anything()]);
  vi.restoreAllMocks();
});

/**
 * Builds a full set of nine in which the listed places are open: pieces(2) gives place 2 state 0
 * and the others state 1.
 */
const pieces = (...open: number[]) =>
  Object.fromEntries(
    Array.from({ length: 9 }, (_, i) => [
      i + 1,
      { id: i + 1, rw_id: i + 1, jindu: '0', state: Number(!open.includes(i + 1)) },
    ]),
  );
/**
 * The listed lines are unclaimed, with 0, and the others claimed, with 1; lines() is therefore a
 * jigsaw with everything paid out.
 */
const lines = (...due: number[]) =>
  Object.fromEntries([1001, 1002, 1003, 2001, 2002, 2003, 3001].map((id) => [id, Number(!due.includes(id))]));
/**
 * Drops piece 9 entirely, which differs from an open piece: the third row then refers to a place
 * that isn't in the state.
 */
const { 9: _last, ...eight } = pieces();

// Each case gives a name, a command, its record, the red point's key and whether it should be lit.
// Numbers partly come as text, since a state may carry either. The limits are met exactly, where a
// wrong comparison would show.
test.each<[string, number, object, number, boolean]>([
  ['a forge without steps is ready', 12830, { status: 0, list: {} }, DefConst.GQBB_3_WEAPON, true],
  ['its sword is taken', 12830, { status: 1, list: {} }, DefConst.GQBB_3_WEAPON, false],
  ['a step that no table has is never done', 12830, { status: 0, list: { 99: 9999 } }, DefConst.GQBB_3_WEAPON, false],
  ['the whole jigsaw is due', 12845, { tasks: pieces(), reward: lines(3001) }, DefConst.GQBB_2_OAR, true],
  ['all of it is claimed', 12845, { tasks: pieces(), reward: lines() }, DefConst.GQBB_2_OAR, false],
  ['a row has a gap', 12845, { tasks: pieces(2), reward: lines(1001) }, DefConst.GQBB_2_OAR, false],
  ['a piece is missing', 12845, { tasks: eight, reward: lines(1003) }, DefConst.GQBB_2_OAR, false],
  ['no throws and no points', 12850, { times: '0', jifen: 0 }, DefConst.GQBB_4_DICE, false],
  ['exactly the points of a reward', 12850, { times: 0, jifen: '120' }, DefConst.GQBB_4_DICE, true],
  ['stamina is claimed in a record', 12801, { jindu: 30, list: { 1: { status: 1 } } }, DefConst.GQBB_5_TILI_USE, false],
  ['exactly enough stamina', 12801, { jindu: 30, list: { 1: 0, 2: 0 } }, DefConst.GQBB_5_TILI_USE, true],
])('%s', (_what, cmd, record, key, isRed) => {
  // Hands the record to the socket's listeners the way an answer would reach them, without asking
  // the server.
  const receive = (id: number, state: object) => CSSocket.getInstance().notifyEvent(String(id), id, 1, state, 0);
  // Every case begins with the same list of point rewards, so claims made by earlier tests can't
  // sway the result for the dice.
  receive(12852, { list: { 1: { id: 1, state: 2 }, 2: { id: 2, state: 1 } } });
  receive(cmd, record);
  expect(isLit(key)).toBe(isRed);
});
