/*
 * Plays the gacha windows inside a running test game, by taps on paths and by moving the game's
 * time forward, then compares what the screen shows with what the server's player owns. One game
 * and one player serve the whole run, so goods, roster and assigned pets pass from test to test,
 * and a test arranges the state it depends on. Draws take two routes: real ones go through the
 * buttons to the server, while `result` pushes a made-up list of cards to the client. Some tests
 * hold back a request or change latency, screen shape or clock to reach the moments between a tap
 * and its answer.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { cardOf, contractOf, shardOf } from '#content/tables/kit/cast';
import { HANDBOOK } from '#content/tables/kit/handbook';
import { passTasks } from '#content/tables/kit/trackPasses';
import { Grade, rollGrade } from '#server/gacha/rolls';
import { featured, LIMITED_UP, period, specialClaim } from '#server/gacha/state';
import type { Player } from '#server/Player';
import { changeRole, roles } from '#server/roles/roles';
import { arrange } from '#server/testPlayer';
import { takeShape } from '#test/audit/shapes';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { loader } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import { forward } from '#test/kit/time';
import * as states from '#test/states/gacha';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import { UIRoot } from '@/engine/ui';
import { CardPoolType, FATE_DUST, POOLS, type Pool } from './pools';

const { RoleXS, Role_SELFSELECT, RoleSQ, RoleXD, RoleCZ, PetCZ, RoleXD_SP } = CardPoolType;
const MAIN = 'Choukachi_MWin';
let game: TestGame;
let player: Player;

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.player;
});
// Windows and spies go away after a test, but the player's state stays. The last 300 ms let what
// the closing started run out before the next test opens its window.
afterEach(async () => {
  loader().closeAllWindow();
  loader().hideGetItemPanel();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  await game.advance(300);
});
afterAll(() => game.stop());

/**
 * The wait after the tap is part of the step. A test passes 0 when the next action must come
 * before the server's answer.
 */
async function tap(path: string, ms = 400): Promise<void> {
  await game.tap(path);
  await game.advance(ms);
}

/**
 * Touches a fixed point of the stage instead of a path, so it works whatever window is on top.
 */
async function tapAnywhere(ms = 100): Promise<void> {
  stage.touch('begin', 1, 30, 40);
  stage.touch('end', 1, 30, 40);
  await game.advance(ms);
}

/**
 * Sets the goods and stones before opening, so that the window starts from them. A test that names
 * no `ingot` has 1000, a number the last pool tests compare with.
 */
async function openWith(pool: Pool, tickets: number, ingot = 1000): Promise<void> {
  arrange(player, { detail: { ingot }, goods: { [POOLS[pool].ticket.item]: tickets } });
  await game.open('chouka', pool);
}

/**
 * Windows are known by the name of their class, so a renamed class makes this false without an
 * error.
 */
const isShown = (name: string) => UIRoot.inst.windows.some((window) => window.constructor.name === name);
const ticketsOf = (pool: Pool) => player.count(POOLS[pool].ticket.item);
/**
 * A missing card back counts as turned too, so this is also true once the result window is gone.
 * Tests that rely on it check the window as well.
 */
const isTurned = (slot: number) => !game.find(`ChoukaIng/a${slot}/beimian`)?.visible;
const toasts = () => vi.spyOn(use('SystemAlert').getInstance(), 'showTip');
/**
 * Clearing matters when the method is already spied on: the counts start at this call.
 */
const gainPanel = () => vi.spyOn(loader(), 'openGetItemPanel').mockClear();

/**
 * The first two taps get all cards turned, the third closes the result. The second waits a second
 * because the cards need that time to come round.
 */
async function turnAllAndClose(): Promise<void> {
  await tapAnywhere();
  await tapAnywhere(1000);
  await tapAnywhere(400);
}

// Both sources are brought to the same order of key, count and pool before filtering. The list
// must match exactly, so a third small task fails here even if it leads to the right pool.
test('tasks of one or two prayers lead to the pool that sells single ones', () => {
  const tasks = [
    ...HANDBOOK.flat().map(([, , count, key, pool]) => [key, count, pool] as const),
    ...passTasks().map(({ clickTarget, need, clickParam }) => [clickTarget, need, clickParam] as const),
  ];
  const few = tasks.filter(([key, count]) => key === 'chouka' && count < 3);
  expect(few.map(([, , pool]) => pool)).toEqual([RoleCZ, RoleCZ]);
});

// Needs a player whose pet pool is still locked. Later tests unlock it on the same player, so this
// one has to run before them.
test('a closed or locked pool gives way to the first tab, and a locked tab keeps the pool on show', async () => {
  const toast = toasts();
  await game.open('chouka', PetCZ);
  expect([GConst.CHOUKA_TAB_INDEX, toast.mock.lastCall?.[0]]).toEqual([RoleXS, '通关无言圣所后解锁召唤兽祈祷！']);
  await tap(`${MAIN}/n34/#5`);
  await tap(`${MAIN}/n34/#6`);
  // Tab 5 opened and tab 6 is locked, so the selection must stay at 5 after both taps.
  expect(game.find(`${MAIN}/n34`)).toMatchObject({ selectedIndex: 5 });

  await tap(`${MAIN}/n34/#0`);
  arrange(player, { goods: { 180000: 14 } });
  // Two draws of ten take the pool from 20 to 0 remaining prayers and use up the 14 tickets. A
  // used-up pool goes away, which is why the tab index ends on another pool.
  for (const left of [20, 10]) {
    expect(game.sees(`剩余祈祷次数：${left}/30`)).toBe(true);
    await tap(`${MAIN}/n39`, 2000);
    await turnAllAndClose();
    // One more tap puts away the list of gains, which would otherwise lie over the button in the
    // next round.
    await tapAnywhere(400);
  }
  expect([ticketsOf(RoleXS), GConst.CHOUKA_TAB_INDEX]).toEqual([0, RoleXD_SP]);
  expect(GameService.activity.mingyunChoukaResult!.list.some(({ lv }) => lv === 3)).toBe(true);
});

test('the cards of a ten draw are what roster and bag gain, and quick taps draw once', async () => {
  states.lucky(player, POOLS[RoleXD].serverType);
  await openWith(RoleXD, 25);
  const [dust, panel] = [player.count(FATE_DUST), gainPanel()];
  const bag = (item: number) => GameService.bag.getItemcountByBaseid(item);
  // Counts of the client's bag before the draw. The loop below adds what each card should bring,
  // and the sums must equal the bag afterwards.
  const before = new Map([210008, 190002, 100103, 180001].map((item) => [item, bag(item)]));
  // Both taps start before either is awaited. One draw leaves 25 - 10 = 15 tickets; a second one
  // would leave 5.
  await Promise.all([game.tap(`${MAIN}/n45`), game.tap(`${MAIN}/n45`)]);
  await game.advance(2000);
  const { list } = GameService.activity.mingyunChoukaResult!;
  expect([ticketsOf(RoleXD), list.length]).toEqual([15, 10]);

  await tapAnywhere();
  await tapAnywhere(1000);
  for (const [slot, { goodsid, zhuanhuan, zhuanhuanNum }] of list.entries()) {
    expect(isTurned(slot)).toBe(true);
    expect(game.find(`ChoukaIng/a${slot}/n19`)!.text).toContain(LocalConfig.getItemLInfo(goodsid)!.name);
    const role = LocalConfig.mRole.getRoleInfoById(goodsid);
    if (role) expect(GameService.role.getAllRole()![Number(role.id)]!.jihuo).toBe(1);
    // A character card brings its conversion item, other cards bring themselves, and both take the
    // amount from `zhuanhuanNum`. For example, goods 100103 with an amount of 5 raise that entry
    // by 5. Items outside the map are passed over.
    const item = role ? zhuanhuan : goodsid;
    if (before.has(item)) before.set(item, before.get(item)! + zhuanhuanNum);
  }
  expect([...before.keys()].map(bag)).toEqual([...before.values()]);
  await tapAnywhere(400);
  expect(panel.mock.calls[0]![1]).toContainEqual({ goodsid: FATE_DUST, num: player.count(FATE_DUST) - dust });
  await tapAnywhere(400);
  expect(use('EvaluateData').I.roleXing).toBe(5);
});

test('a result that comes after the window is gone shows nothing', async () => {
  await openWith(RoleXD, 10);
  await game.advance(2000);
  // Prevents the question for a rating, which follows a good draw.
  use('EvaluateData').I.roleXing = 0;
  // The answer is made slow enough for the window to be closed first. The tickets still drop to 0,
  // since the server has carried out the draw.
  latency.ms = 300;
  await tap(`${MAIN}/n45`, 0);
  await tap(`${MAIN}/n1`, 1500);
  // Set back before the expectation, as `afterEach` does not touch latency and a failure here
  // would slow down later tests.
  latency.ms = 0;
  expect([ticketsOf(RoleXD), isShown(MAIN), isShown('ChoukaIng'), isShown('GetItemList')]).toEqual([
    0,
    false,
    false,
    false,
  ]);
});

test('no tickets are offered for sale while the bag is unknown', async () => {
  await openWith(RoleXD, 32);
  // Without this entry the client can't tell how many tickets there are. It must neither draw nor
  // offer a purchase, so the count stays 32; after two seconds the same tap draws and leaves 22.
  delete GameService.bag.myGoods[1];
  await tap(`${MAIN}/n45`);
  expect([isShown('Alert'), ticketsOf(RoleXD)]).toEqual([false, 32]);
  await game.advance(2000);
  await tap(`${MAIN}/n45`);
  expect([isShown('Alert'), ticketsOf(RoleXD)]).toEqual([false, 22]);
});

test('missing tickets are bought for the pool of the tap, also when the tab changes meanwhile', async () => {
  // Ten draws with 4 tickets lack 6, at 20 stones each 120. With 119 the player is one stone
  // short, so the purchase must fail and leave the 4 tickets.
  await openWith(RoleXD, 4, 119);
  const [toast, request] = [toasts(), vi.spyOn(GameService.activity, 'req2623')];
  await tap(`${MAIN}/n45`);
  expect(game.sees('缺少6个命定之币,是否消耗120源初石购买')).toBe(true);
  await tap('Alert/btn1', 2000);
  expect([toast.mock.lastCall?.[0], ticketsOf(RoleXD)]).toEqual(['无法购买 , 源初石不足', 4]);

  arrange(player, { detail: { ingot: 120 } });
  const { activity } = GameService;
  // Bound before the spy replaces the method, so that the held request can be sent later with the
  // very arguments the window gave.
  const buy = activity.req2625.bind(activity);
  const held = vi.spyOn(activity, 'req2625').mockReturnValue();
  await tap(`${MAIN}/n45`);
  await tap('Alert/btn1');
  await tap(`${MAIN}/n34/#0`);
  buy(...held.mock.lastCall!);
  await game.until(() => isShown('ChoukaIng'), 'the cards are dealt');
  // Only calls with 2 as first argument count, which leaves out requests that merely ask for the
  // pools. The draw must keep to the pool of the tap although tab 0 is now open.
  expect(request.mock.calls.filter(([type]) => type === 2)).toEqual([[2, 10, 1]]);
  expect([player.detail.ingot, ticketsOf(RoleXD)]).toEqual([0, 0]);
});

test('tickets that come after the window was closed and opened again wait for the player', async () => {
  await openWith(RoleXD, 0, 200);
  const { activity } = GameService;
  const buy = activity.req2625.bind(activity);
  const held = vi.spyOn(activity, 'req2625').mockReturnValue();
  await tap(`${MAIN}/n45`);
  await tap('Alert/btn1');
  await tap(`${MAIN}/n1`);
  await openWith(RoleCZ, 10);
  buy(...held.mock.lastCall!);
  // Long enough for the purchase to be answered and for a draw to follow, if the reopened window
  // wrongly took up the old wish. Both pools must keep their 10 tickets.
  await game.advance(2 * latency.ms + 1000);
  expect([ticketsOf(RoleXD), ticketsOf(RoleCZ)]).toEqual([10, 10]);
});

test('an unanswered draw blocks the buttons until it has timed out', async () => {
  await openWith(RoleCZ, 5);
  const [toast, request] = [toasts(), vi.spyOn(GameService.activity, 'req2623').mockReturnValue()];
  // The taps fall at about 0, 500, 2500, 6500 and 6600 ms. Between the first request and the
  // second come three refusals: too quick, still running, timed out.
  for (const wait of [500, 2000, 4000, 100, 100]) await tap(`${MAIN}/n8`, wait);
  expect(toast.mock.calls.map(([text]) => text)).toEqual([
    '抽卡点击太频繁 , 请稍后',
    '点击太频繁 , 抽卡流程进行中',
    '网络卡顿 , 抽卡超时 , 建议尝试重新打开页面',
  ]);
  expect(request).toHaveBeenCalledTimes(2);
});

const goods = { goodsid: 100103, lv: 1, zhuanhuan: -1, zhuanhuanNum: 5 };
/**
 * A character already owned: it turns into 15 of item 210008. Grade 3 is what makes the run stop
 * for a reveal.
 */
const duplicate = { goodsid: cardOf({ id: 9 }), lv: 3, zhuanhuan: 210008, zhuanhuanNum: 15 };
/**
 * Sends the cards to the client without any draw on the server, so a test decides exactly what is
 * dealt. The cast lets through lists that break the type, such as an object or null.
 */
const result = (list: unknown) => player.push(2624, { list: list as [], myzc: 0, xshd_3: 10 });

test('an automatic run stops for a reveal, which ignores early taps and lists what came along', async () => {
  await game.open('chouka', RoleCZ);
  // Some servers send the cards as an object.
  result({ ...[duplicate, ...Array.from({ length: 9 }, () => goods)] });
  await game.advance(2000);
  // Looked up in the stored result instead of taken as 0, so the test does not depend on the order
  // in which cards are laid out.
  const slot = GameService.activity.mingyunChoukaResult!.list.findIndex(({ lv }) => lv === 3);
  await tapAnywhere();
  await game.until(() => isShown('ChoukaRoleShow'), 'the reveal opens');
  await tapAnywhere(2600);
  // A tap soon after the reveal opens must not end it, and the card behind it stays face down for
  // as long as it lasts.
  expect([isShown('ChoukaRoleShow'), isTurned(slot)]).toEqual([true, false]);
  await game.until(() => game.sees('[额外赠送]'), 'the goods are listed');
  expect(['命运结晶 x15', '命运之尘 x50', '结缘红线 x10'].map((text) => game.sees(text))).toEqual([true, true, true]);
  await tapAnywhere(6000);
  expect(Array.from({ length: 10 }, (_, i) => isTurned(i))).not.toContain(false);
  // The automatic run turned this card by itself, so a tap on it leaves the table open. A tap
  // beside the cards closes it.
  await tap('ChoukaIng/a2');
  expect(isShown('ChoukaIng')).toBe(true);
  await tapAnywhere();
  expect(isShown('ChoukaIng')).toBe(false);
});

test('a card that was turned by a tap stays on the table; one that was turned with all others closes the result', async () => {
  await game.open('chouka', RoleCZ);
  result(Array.from({ length: 10 }, () => goods));
  await game.advance(2000);
  // Turns card 2 alone; the two taps after it turn the others. That difference decides what a
  // later tap on a card does: card 2 keeps the result open, card 3 closes it.
  await tap('ChoukaIng/a2', 1500);
  await tapAnywhere();
  await tapAnywhere(1500);
  expect([isTurned(2), isTurned(3)]).toEqual([true, true]);
  await tap('ChoukaIng/a2');
  expect(isShown('ChoukaIng')).toBe(true);
  await tap('ChoukaIng/a3');
  expect(isShown('ChoukaIng')).toBe(false);
});

// Each row gives the pause between taps, the number of taps that must suffice to close the result,
// and the cards. The single duplicate needs more and slower taps because its reveal comes in
// between.
test.each([
  ['turn ten cards and put them away', 130, 3, Array.from({ length: 10 }, () => goods)],
  ['end the reveal of a character that has been seen', 380, 10, [duplicate]],
])('quick taps %s; the list of gains waits for a look', async (_what, pace, taps, list) => {
  await game.open('chouka', RoleCZ);
  result(list);
  await game.advance(2000);
  for (let i = 0; i < taps; i++) await tapAnywhere(pace);
  expect([isShown('ChoukaIng'), isShown('GetItemList')]).toEqual([false, true]);
  // Six more taps at the same pace must not close the list, even though at 380 ms they last over
  // two seconds. It closes only for a tap that follows a quiet pause, here 400 ms longer than the
  // pace.
  for (let i = 0; i < 6; i++) await tapAnywhere(pace);
  expect(isShown('GetItemList')).toBe(true);
  await game.advance(400);
  await tapAnywhere();
  expect(isShown('GetItemList')).toBe(false);
});

test('the host plays the video unless it is skipped; a second or broken result replaces the deal', async () => {
  const playVideo = vi.fn();
  // Stands in for the host page's video player. `afterEach` takes it away again.
  vi.stubGlobal('Q4SDK', { playVideo });
  await game.open('chouka', RoleCZ);
  const panel = gainPanel();
  result([{ ...duplicate, lv: 4 }]);
  await game.advance(1000);
  // Messages from the host may be no valid JSON. Such a one must neither throw nor end the video,
  // so the card still has full alpha.
  stage.emit('callJSEvent', { data: 'no JSON' });
  expect(game.find('ChoukaIng/a10')!.alpha).toBe(1);
  stage.emit('callJSEvent', { data: '{"event":"videoCompleted"}' });
  // The deal begins anew once the video is over: the card is either not there yet or still
  // transparent.
  expect(game.find('ChoukaIng/a10')?.alpha ?? 0).toBe(0);
  await tap('ChoukaIng/n2');

  result([goods]);
  await game.advance(100);
  // Arrives 100 ms into the deal of the previous result and carries no list. The window has to
  // drop the running deal and still be closable by a tap.
  result(null);
  await game.advance(latency.ms + 600);
  // The video was asked for once, by the first result; after the tap on `n2` the skip flag is set
  // and later results don't start it.
  expect([playVideo.mock.calls, GConst.SKIP_CARD_VIDEO, panel.mock.calls.length]).toEqual([[['ck3']], true, 2]);
  await tapAnywhere();
  expect([isShown('ChoukaIng'), panel.mock.calls.length]).toEqual([false, 3]);
});

test('a pet draw asks while none is assigned, and then brings the assigned one', async () => {
  states.petPoolUnlocked(player);
  await openWith(PetCZ, 1);
  await tap(`${MAIN}/n8`);
  await tap('Alert/btn2', 2000);
  await tap(`${MAIN}/n67`);
  await tap('PetAssignWin/slot');
  await tap('PetSelectWin/list/#1');
  await tap('PetSelectWin/btn_ok');
  // Read from the server's state, so this shows that the choice was sent and not just drawn. Cell
  // 1 of the picker is the second pet on offer.
  const { chosen, offer } = period(player, 'pet');
  const { name } = LocalConfig.mPet.getPetConfigById(chosen)!;
  expect([chosen, game.find('PetAssignWin/chosen')!.text]).toEqual([offer[1], name]);
  const timeLeft = () => game.find('PetAssignWin/countdown')!.text;
  const before = timeLeft();
  // The countdown shows nothing finer than minutes, so a full minute has to pass before its text
  // must differ.
  await game.advance(60_000);
  expect([before, timeLeft() === before]).toEqual([expect.stringMatching(/时\d+分/), false]);
  await tap('PetAssignWin/btn_close');

  states.lucky(player, POOLS[PetCZ].serverType);
  const contract = contractOf({ id: chosen });
  const [held, panel] = [player.count(contract), gainPanel()];
  await tap(`${MAIN}/n8`, 1500);
  // The shape changes before the card is turned, so the reveal opens on the narrower screen. The
  // figure's origin must then lie in the upper 80% of the stage.
  takeShape('at 4:3');
  await tap('ChoukaIng/a10', 2700);
  expect(game.find('ChoukaPetShow/n68')!.text).toBe(name);
  const [figure] = game.find('ChoukaPetShow/n38')!.children;
  expect(figure!.getGlobalPosition().y / stage.stageHeight).toBeLessThan(0.8);
  takeShape(null);
  await tapAnywhere(1000);
  await tapAnywhere();
  expect([player.count(contract), ticketsOf(PetCZ)]).toEqual([held + 1, 0]);
  expect(panel.mock.lastCall).toEqual([3, expect.arrayContaining([{ goodsid: contract, num: 1 }])]);
  expect(game.sees(String(player.count(FATE_DUST)))).toBe(true);
});

test('the rules name the chances at which cards are drawn', () => {
  const { Explain } = LocalConfig.mExplain[2]!;
  const named = [/五星角色约为([\d.]+)%/, /四星角色约为([\d.]+)%/].map((text) => Number(text.exec(Explain)![1]));
  // One object goes into all rolls, so whatever a roll counts in it carries over to the next, and
  // the measured share includes its effect.
  const pity = { sinceFive: 0, sinceFour: 0, isOwed: false };
  const grades = Array.from({ length: 200_000 }, () => rollGrade(pity));
  // Dividing by 2000 turns a count out of 200,000 into percent: 4,000 hits are 2. The shares may
  // differ from the printed text by less than half a point, which leaves room for chance.
  const drawn = [Grade.FIVE_STARS, Grade.FOUR_STARS].map(
    (grade) => grades.filter((one) => one === grade).length / 2000,
  );
  expect(named.map((share, i) => Math.abs(share - drawn[i]!) < 0.5)).toEqual([true, true]);
});

test('without a pet and without tickets both questions are asked; a refused purchase draws nothing', async () => {
  states.petPoolUnlocked(player);
  // Takes back the pet that an earlier test assigned; otherwise the first question would not come.
  GameService.activity.req2628(0);
  await openWith(PetCZ, 0, 40);
  // Yes to the missing pet leads on to the question about the ticket, whose price is 40 stones for
  // one.
  const askTwice = async () => {
    await tap(`${MAIN}/n8`);
    await tap('Alert/btn1');
    expect(game.sees('是否消耗40源初石购买')).toBe(true);
  };
  await askTwice();
  // The client still believes in its 40 stones.
  Object.assign(player.detail, { ingot: 0 });
  // The long wait covers the time an unanswered draw needs to run out, so a late deal would be
  // noticed.
  await tap('Alert/btn1', 6000);
  expect([isShown('ChoukaIng'), ticketsOf(PetCZ)]).toEqual([false, 0]);

  arrange(player, { detail: { ingot: 40 } });
  await tap(`${MAIN}/n8`);
  await askTwice();
  await tap('Alert/btn1');
  await game.until(() => isShown('ChoukaIng'), 'the card is dealt');
  expect(player.detail.ingot).toBe(0);
});

test.each(['at 4:3', 'on a long screen'] as const)('the pet stands on the circle of its ground %s', async (shape) => {
  states.petPoolUnlocked(player);
  await game.open('chouka', PetCZ);
  // The page adds its model to the holder, so the pet is taken as the last child.
  const [pet] = game.find('zhs_ui/n14')!.children.slice(-1);
  // Distance from the middle of the stage in units of the 1280 x 720 ground. The ground covers the
  // stage, so the larger ratio counts: at 1280 x 960 that is 1.33, and 240 pixels down become 180.
  const belowMiddle = () => {
    const { stageWidth, stageHeight } = stage;
    return (pet!.getGlobalPosition().y - stageHeight / 2) / Math.max(stageWidth / 1280, stageHeight / 720);
  };
  const place = belowMiddle();
  takeShape(shape);
  // No time passes after the change of shape, so the pet must be moved by the resize event itself.
  expect(Math.abs(belowMiddle() - place)).toBeLessThan(2);
  takeShape(null);
});

test("a pet's preview leads back to the picker over the pet pool", async () => {
  states.petPoolUnlocked(player);
  await game.open('chouka', PetCZ);
  await tap(`${MAIN}/n67`);
  await tap('PetAssignWin/slot');
  await tap('PetSelectWin/list/#2/btn_look');
  await game.until(() => isShown('PetSystemWindow'), 'the preview opens');
  await game.advance(700);
  // The preview must show the pet of the cell whose button was tapped, not the selected one.
  expect(use('PetSystemWindow')._petUid).toBe(period(player, 'pet').offer[2]);
  await tap('btn_back');
  await game.until(() => isShown(MAIN), 'the gacha is back');
  await game.advance(700);
  expect([isShown('PetAssignWin'), isShown('PetSelectWin'), GConst.CHOUKA_TAB_INDEX]).toEqual([true, true, PetCZ]);
});

// Needs a player without an assigned pet. That holds because no test since the one that sent 0
// confirms a choice in the picker.
test('while no pet is assigned, the first of the list is selected again whenever it is filtered', async () => {
  states.petPoolUnlocked(player);
  await game.open('chouka', PetCZ);
  await tap(`${MAIN}/n67`);
  await tap('PetAssignWin/slot');
  await tap('PetSelectWin/list/#5');
  // Filters by one element and then shows all again. The earlier choice of cell 5 must not survive
  // this, so confirming assigns the first pet on offer.
  for (const element of ['火属性', '全属性']) {
    await tap('PetSelectWin/filter');
    await tap(`"${element}"`);
  }
  await tap('PetSelectWin/btn_ok');
  expect(period(player, 'pet').chosen).toBe(period(player, 'pet').offer[0]);
});

test('the first self-select choice is final, the second can change; previews lead back to the picker', async () => {
  // Whatever the player has switched off elsewhere, these choices are asked about.
  DefConst.ALERT_LIST.fill(true);
  await game.open('chouka', { index: Role_SELFSELECT });
  await tap(`${MAIN}/n72`);
  await tap('Chouka_roleSelect_DetailWin/slot');
  await tap('Chouka_roleSelect_SelectWin/list/#2/btn_look', 1500);
  await game.until(() => isShown('JueseWindow'), 'the preview opens');
  await game.advance(700);
  await tap('JueseWindow/btn_back');
  await game.until(() => isShown(MAIN), 'the gacha is back');
  await game.advance(700);
  // No cell is tapped after the preview, so the picker must have kept the one that was looked at.
  await tap('Chouka_roleSelect_SelectWin/btn_ok');
  await tap('Alert/btn1');
  const toast = toasts();
  await tap('Chouka_roleSelect_DetailWin/slot');
  // The choice is already fixed, so another tap on the slot only brings the message.
  expect([period(player, 'zx').chosen, toast.mock.lastCall?.[0]]).toEqual([9, '已选中角色，无法更改！']);
  await tap('Chouka_roleSelect_DetailWin/btn_close');
  expect(game.find(`${MAIN}/n72/n4`)!.text).toBe('小夜');

  await tap(`${MAIN}/n34/#2`);
  expect(GConst.CHOUKA_TAB_INDEX).toBe(RoleSQ);
  await tap(`${MAIN}/n72`);
  // The second round replaces the choice of the first, each time after a question.
  for (const cell of [1, 2]) {
    await tap('Chouka_SqRoleSelect_DetailWin/slot');
    await tap(`Chouka_SqRoleSelect_SelectWin/list/#${cell}`);
    await tap('Chouka_SqRoleSelect_SelectWin/btn_ok');
    await tap('Alert/btn1');
    expect(period(player, 'sqzx').chosen).toBe(period(player, 'sqzx').offer[cell]);
  }
  // The list is shared by the whole run, so the questions are switched on again for the tests that
  // follow.
  DefConst.ALERT_LIST.fill(false);
});

test('claims bring a new character, then oath items, then crystals; a duplicate reopens the screen', async () => {
  const panel = gainPanel();
  const id = 35;
  changeRole(player, id, { jihuo: 0, zhuanhua2: 4 });
  // The change above is made on the server's side only; this message tells the client about it.
  player.push(12331, roles(player));
  states.claimCounter(player, 950);
  await game.open('chouka', { index: RoleCZ, sp: 1 });
  const claim = async () => {
    await tap('ChoukaSp/n17/n0');
    await tap('ChoukaSp/n22');
    await tap('PortalTip/n14', 3000);
  };
  // 950 points at 300 a claim make 3 claims and leave 50, which the end of the test checks.
  expect(game.sees('当前领取次数:3')).toBe(true);
  await claim();
  expect(game.find('ChoukaRoleShow/new')?.visible).toBe(true);
  await tapAnywhere(400);
  expect([isShown('ChoukaSp'), roles(player)[id]!.jihuo]).toEqual([false, 1]);

  // After a new character the claim screen stays closed and has to be opened by hand. In the loop
  // below it comes back by itself after a duplicate.
  await tap(`${MAIN}/n55`);
  const oaths = player.count(shardOf({ id }));
  for (const [gain, listed] of [
    ['维斯珀的誓约 x1', { goodsid: cardOf({ id }) }],
    ['命运结晶 x15', { goodsid: 210008, num: 15 }],
  ] as const) {
    await claim();
    await game.until(() => game.sees(gain), `the reveal lists ${gain}`);
    await tapAnywhere(400);
    expect([game.sees('恭喜获得'), panel.mock.lastCall?.[1]]).toEqual([true, [listed]]);
    await tapAnywhere(600);
  }
  // Just one of the two duplicates gave oath items, 30 of them; the other gave crystals.
  expect([player.count(shardOf({ id })), specialClaim(player).num]).toEqual([oaths + 30, 50]);
  await tap('ChoukaSp/n12/n0');
  expect([game.sees('进度 50/300'), game.find('ChoukaSp/n22')?.visible ?? false]).toEqual([true, false]);
});

test('a counter that rises under the open claim screen redraws it and reveals nobody', async () => {
  await game.open('chouka', { index: RoleCZ, sp: 1 });
  // The message carries a character's card although nothing was claimed. A rise of the counter
  // must not be taken for a claim.
  player.push(2629, { num: 70, id: cardOf({ id: 35 }) });
  await game.advance(600);
  expect([isShown('ChoukaRoleShow'), game.sees('进度 70/300')]).toEqual([false, true]);
});

test('the special pool exchanges for its ticket, and the shop leads back to the pool', async () => {
  arrange(player, { goods: { [POOLS[RoleXD].ticket.item]: 7 } });
  await openWith(RoleXD_SP, 0);
  await tap(`${MAIN}/n71`, 700);
  expect(game.sees(LocalConfig.getItemLInfo(POOLS[RoleXD_SP].ticket.item)!.name)).toBe(true);
  await tap('HeChengZhuangTai/btn_ok');
  // One ticket of the special pool costs 5 of the limited one: 7 - 5 = 2.
  expect([ticketsOf(RoleXD), ticketsOf(RoleXD_SP)]).toEqual([2, 1]);
  await tap(`${MAIN}/n7`);
  await game.until(() => loader().getIsCurrWin('shop'), 'the shop opens');
  await game.advance(700);
  await tap('btn_back');
  await game.until(() => isShown(MAIN), 'the gacha is back');
  await game.advance(700);
  expect(game.find(`${MAIN}/n71`)?.visible).toBe(true);
});

test('a claim row without a ceiling offers nothing', async () => {
  const row = LocalConfig.huodongInfo.getChouKaSp()!;
  // A ceiling of 0 would make the number of claims a division by zero, which JavaScript answers
  // with Infinity or NaN. The row is copied, so the table itself stays as it is.
  vi.spyOn(LocalConfig.huodongInfo, 'getChouKaSp').mockReturnValue({ ...row, ceiling: 0 });
  await game.open('chouka', { index: RoleCZ, sp: 1 });
  await tap('ChoukaSp/n12/n0');
  expect([game.sees('当前领取次数:0'), game.find('ChoukaSp/n22')?.visible ?? false]).toEqual([true, false]);
});

const [HOUR, MINUTE] = [3_600_000, 60_000];
/** Goes on to that many milliseconds before the limited pool's character changes. */
const beforeNext = (ms: number) => game.play(() => forward(featured(LIMITED_UP).end - clock.wall() - ms));
/**
 * Looks up the character at the moment of the call, so after the change it gives the new one.
 */
const featuredName = () => LocalConfig.mRole.getRoleInfoById(featured(LIMITED_UP).card)!.name;

test('an open window tells the time that is left, and within a minute of the end shows who is next', async () => {
  await game.open('chouka', RoleXD);
  await beforeNext(5 * HOUR);
  await game.advance(MINUTE);
  // Spied on only now, so requests from the opening don't count. The second minute moves the
  // display from 4:59 to 4:58 without asking the server.
  const request = vi.spyOn(GameService.activity, 'req2623');
  await game.advance(MINUTE);
  expect([game.sees('剩余：4时58分'), request.mock.calls.length]).toEqual([true, 0]);
  await beforeNext(100);
  // The window may notice the end up to a minute late, hence the extra second. It then asks once
  // and shows the next character.
  await game.advance(MINUTE + 1000);
  expect([game.find(`${MAIN}/hero`)!.text, request.mock.calls.length]).toEqual([featuredName(), 1]);
});

test('a tap just as the next character comes draws nothing', async () => {
  await openWith(RoleXD, 10);
  const shown = () => game.find(`${MAIN}/hero`)?.text;
  const last = shown();
  await beforeNext(100);
  await game.until(() => shown() !== last, 'the next one comes', MINUTE);
  const { x, y } = tapPoint(`${MAIN}/n45`);
  // Both phases are sent with no time between them, right after the name has changed. Such a tap
  // was meant for the former character, so it must not use tickets.
  for (const phase of ['begin', 'end'] as const) stage.touch(phase, 1, x, y);
  await game.advance(1500);
  expect(ticketsOf(RoleXD)).toBe(10);
});

test.each([
  ['a tap', 10, `${MAIN}/n45`],
  ['a question that was left open', 0, 'Alert/btn1'],
])('%s over the end of a pool draws nothing, and shows who is next', async (_what, tickets, yes) => {
  await openWith(RoleXD, tickets);
  await beforeNext(1500);
  // With tickets the tap itself comes after the end. Without them the question is opened before
  // the end and answered after it, so an old yes must neither buy nor draw.
  if (!tickets) await tap(`${MAIN}/n45`);
  await game.advance(2000);
  await tap(yes, 2500);
  expect([player.detail.ingot, ticketsOf(RoleXD), game.find(`${MAIN}/hero`)!.text]).toEqual([
    1000,
    tickets,
    featuredName(),
  ]);
});

test('a featured character stands at the same place of its ground on a tablet, also when the screen changes', async () => {
  // Place and scale of the figure relative to the ground, which covers the stage and so grows with
  // the larger ratio. Rounding evens out fractions of a pixel.
  const feet = () => {
    const { x, y, scale } = game.find(`${MAIN}/rolel`)!;
    const { stageWidth, stageHeight } = stage;
    const larger = Math.max(stageWidth / 1280, stageHeight / 720);
    return [(x - stageWidth / 2) / larger, (y - stageHeight / 2) / larger, scale.y / larger].map(Math.round);
  };
  await openWith(RoleXD, 1);
  const place = feet();
  try {
    takeShape('at 4:3');
    await game.advance(100);
    expect(feet()).toEqual(place);
  } finally {
    // Runs even when the comparison fails, so later code never inherits the tablet's shape.
    takeShape(null);
  }
});
