/*
 * Plays the gods' event through its real windows, with one game started for the whole run and taps
 * sent to named parts of the screen. The tests share that game and build on each other: windows,
 * the chosen workshop tab, relics and the boss carry over, and the clock is only moved forward, up
 * to the close of the shop in the last test. They must therefore run in the order written. `put`
 * sets up a state that would take long to play for, and the expectations read the screen as well
 * as `LingJianData`.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { treasuresOf } from '#server/modes/summon/treasures';
import { takeShape } from '#test/audit/shapes';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { catchToasts } from '#test/kit/requests';
import { given } from '#test/kit/scenes';
import { Summoner } from '#test/kit/summon';
import { forward } from '#test/kit/time';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { CSSocket } from '@/core/net/CSSocket';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { type UIComponent, UIRoot, type UIText } from '@/engine/ui';

const MAIN = 'lingjianmingtan_ui';
let game: TestGame;
let way: Summoner;
const put = (state: string, ...args: unknown[]) => game.play(() => given(state, ...args));
/**
 * Takes for granted that the part exists. Where its absence is a possible answer, the tests call
 * `game.find` directly.
 */
const find = <T extends UIComponent = UIComponent>(path: string) => game.find<T>(path)!;
const text = (path: string) => game.find<UIText>(path)!.text;

vi.setConfig({ testTimeout: 120_000, hookTimeout: 120_000 });
beforeAll(async () => {
  game = await startGame({ content: true, server: 'gods' });
  way = new Summoner(game, MAIN);
  await game.open('lingjian');
  await game.advance(1500);
});
// Taking the errors out of the list charges them to the test that caused them, instead of failing
// all the later ones too.
afterEach(() => expect(game.errors.splice(0)).toEqual([]));
afterAll(() => game.stop());

test("an open lobby shows the new boss from midnight on, though the client's clock is a little behind", async () => {
  const boss = () => text(`${MAIN}/n44`);
  const before = boss();
  // `setHours(24, 0, 0, 0)` gives the coming midnight, so the clock lands two seconds before it.
  await game.play(() => forward(new Date(clock.wall()).setHours(24, 0, 0, 0) - clock.wall() - 2000));
  // The client now reads about 23:59:56.5 while the real time is 23:59:58. The four seconds that
  // follow bring them to about 00:00:00.5 and 00:00:02, so both have passed midnight when the name
  // is read.
  GameService.myDetail.myDetail.setServerime(clock.wall() - 1500);
  await game.advance(4000);
  expect(boss()).not.toBe(before);
  expect(boss()).toBe(`今日首领：${use('LingJianData').I.bossToday()!.name}`);
});

test('a tap on a currency tells of it, and the next tap on any of them hides the panel', async () => {
  const told: (string | false)[] = [];
  // The second tap hits the other currency while the panel is open, and the fourth does the same
  // the other way round. Hiding must not depend on which one was tapped first.
  for (const zone of ['n26', 'n27', 'n27', 'n26']) {
    await way.press(`${MAIN}/n2/${zone}`);
    // A hidden panel is noted as `false` instead of its text, which may still be the old one.
    told.push(game.find(`${MAIN}/n39`)!.visible && text(`${MAIN}/n39/n2`));
  }
  const { hddj_id1, hddj_id2 } = use('LingJianData').I.changliang()!;
  const title = (item: number | string) => `[${LocalConfig.getItemLInfo(item)!.name}]获取方式:`;
  expect(told).toEqual([title(hddj_id1), false, title(hddj_id2), false]);
});

test('the boss stays on its ground when the stage grows higher', () => {
  // The shadow is taken to be the last child, so a part added on top of it would break this
  // lookup.
  const shadow = find(`${MAIN}/monster`).children.at(-1)!;
  const before = shadow.y;
  takeShape('at 4:3');
  expect(shadow.y - before).toBeCloseTo(50);
  // Puts the usual shape back, since the following tests use the same stage.
  takeShape(null);
});

test('the wheels rest on the new boss, and a state that comes again leaves them alone', async () => {
  const data = use('LingJianData').I;
  await way.press(`${MAIN}/n33/n33`);
  await game.advance(4000);
  const turned = find(`${MAIN}/center/n2`).angle;
  // Stands for a state that arrives while the wheels turn. The angle must go on growing from where
  // it was: a restart would fall back below `turned`, which is already past 200 degrees.
  data.flashMsg();
  await game.advance(100);
  expect([turned > 200, find(`${MAIN}/center/n2`).angle > turned]).toEqual([true, true]);
  // The boss and what belongs to it stay hidden until the wheels are done, or the result would be
  // given away.
  expect(['n6', 'n65', 'n56'].map((part) => find(`${MAIN}/${part}`).visible)).toEqual([false, false, false]);
  await game.advance(9000);
  // Where a slot lies before its wheel turns, clockwise from the top.
  const ELEMENT_PLACES = [22.5, -292.5, -202.5, -157.5, -112.5, -247.5, -67.5, -22.5];
  const boss = data.bossSummoned()!;
  const kind = ['战场之灵', '九尾妲己', '哪吒'].indexOf(boss.name);
  // Elements and stars count from 1. The five stars lie 72 degrees apart, so three stars start at
  // 144; the three bosses lie 120 apart, so the second one starts at -180.
  const places = [ELEMENT_PLACES[Number(boss.element) - 1]!, 72 * (data.star() - 1), -60 - 120 * kind];
  for (const [i, wheel] of ['n2', 'n3', 'n4'].entries()) {
    // Moves the top from 0 to 180 degrees, so that small errors to either side do not wrap around.
    // A slot at 22.5 on a wheel turned by 697.5 adds up to 720 and gives 180; five degrees too far
    // gives 185, five too few 175.
    const atTop = (((places[i]! + find(`${MAIN}/center/${wheel}`).angle) % 360) + 540) % 360;
    // Each tolerance is less than half the distance between neighbouring slots (45, 72 and 120
    // degrees), so a wheel that rests on the wrong slot cannot pass.
    expect(Math.abs(atTop - 180)).toBeLessThan([9.5, 15, 24.5][i]!);
  }
  await way.press(`${MAIN}/center/n7`);
  expect(find(`${MAIN}/n6`).visible).toBe(true);
  expect([text(`${MAIN}/n65`), find(`${MAIN}/n65`).visible, data.state_isCalling()]).toEqual([boss.name, true, false]);
});

test('a relic is won, appraised and worn; the worn one stays, and a cut connection shows the result once', async () => {
  const data = use('LingJianData').I;
  // Starting from no relics makes the one won below the first key, which is later read as `id`.
  await put('summon.treasures', 0);
  await put('summon.boss', 'lingJian', 3);
  await way.enterFight();
  await put('dungeon.fight', 'boss');
  await put('dungeon.win');
  await way.endBanner();
  // The connection is cut after the banner and before the result is up, so the result has to
  // survive the reconnect and still open a single window.
  await reconnect(game);
  await game.until(() => game.sees('封印成功'), 'the result shows', 20_000);
  await game.advance(3000);
  const results = UIRoot.inst.windows.filter((one) => one instanceof use('LingJianSettlement'));
  expect([results.length, data.killType(), game.find('XhmtEndUI')]).toEqual([1, 2, null]);
  // The spy lets the calls through and only records them. With the result already open, a
  // reconnect must not ask again how the fight stands.
  const sendData = vi.spyOn(CSSocket.getInstance(), 'sendData');
  await reconnect(game);
  expect(sendData.mock.calls.map(([cmd]) => cmd)).not.toContain(Cmd.req_12774);
  sendData.mockRestore();
  await way.leaveResult('n12', MAIN);

  // With an empty slot, `btn_one` opens the list instead of appraising.
  await way.press(`${MAIN}/n68`, 'jianding_ty/btn_one', 'UI_equip_replace_1/list/#0');
  await way.press('UI_equip_replace_1/btn_close', 'UI_equip_replace_1/btn_ok', 'jianding_ty/btn_one');
  const [id] = Object.keys(data._12777_ljzc_baoqi()!).map(Number);
  // Appraising does not put the relic on: -1 means that none is worn.
  expect([data.evt_wasIdent(id!), data._12777_ljzc_baoqi_curWear()]).toEqual([true, -1]);
  await way.press('jianding_ty/btn_close', `${MAIN}/n69`, 'UI_equip_replace_1/list/#0');
  await way.press('UI_equip_replace_1/btn_close', 'UI_equip_replace_1/btn_ok');
  expect(data._12777_ljzc_baoqi_curWear()).toBe(id);
  // The second tab recycles. The worn relic is refused there with a message, and confirming
  // afterwards must leave it in the player's hands.
  await way.press(`${MAIN}/n68`, 'jianding_ty/tabs/#1', 'jianding_ty/btn_batch', 'UI_equip_replace_1/list/#0');
  expect(game.sees('穿戴中的装备不可以出售')).toBe(true);
  await way.press('UI_equip_replace_1/btn_close', 'UI_equip_replace_1/btn_ok');
  expect(data.evt_wasIdent(id!)).toBe(true);
});

test('the card beside the list shows what the appraisal of several relics has brought', async () => {
  const data = use('LingJianData').I;
  // More than one window may be open under this name, so they are closed until none is found.
  while (game.find('UI_equip_replace_1')) await way.press('UI_equip_replace_1/btn_close');
  await put('summon.treasures', 9);
  await game.until(() => Object.keys(data._12777_ljzc_baoqi()!).length === 9, 'the relics are there');
  // The workshop is still open from the test before.
  await way.press('jianding_ty/tabs/#0', 'jianding_ty/btn_batch');
  await way.press('UI_equip_replace_1/list/#0', 'UI_equip_replace_1/list/#1');
  expect(text('UI_equip_replace_1/card/count')).toBe('未知');
  await way.press('UI_equip_replace_1/btn_ok');
  await game.advance(1000);
  expect(text('UI_equip_replace_1/card/count')).toMatch(/^\d+%$/);
  // Ends on the recycling tab, where the next test goes on.
  await way.press('UI_equip_replace_1/btn_close', 'UI_equip_replace_1/btn_close', 'jianding_ty/tabs/#1');
});

test('while the answers are on their way the next relic can be chosen, and a boss called beside the daily gift', async () => {
  const data = use('LingJianData').I;
  while (game.find('UI_equip_replace_1')) await way.press('UI_equip_replace_1/btn_close');
  await put('summon.treasures', 9);
  await game.until(() => Object.keys(data._12777_ljzc_baoqi()!).length === 9, 'the relics are there');
  await way.press('jianding_ty/btn_batch', 'UI_equip_replace_1/list/#0');
  await way.press('UI_equip_replace_1/btn_close', 'UI_equip_replace_1/btn_ok');
  latency.ms = 2000;
  try {
    // The first relic is still on its way to being recycled when the second is chosen. The late
    // answer must not empty the slot again, or the next `btn_one` would open the list and only one
    // of the nine would go.
    await way.press('jianding_ty/btn_one', 'jianding_ty/btn_batch', 'UI_equip_replace_1/list/#1');
    await game.tap('UI_equip_replace_1/btn_close');
    await game.tap('UI_equip_replace_1/btn_ok');
    await game.advance(3000);
    await game.tap('jianding_ty/btn_one');
    await game.advance(3000);
    expect(Object.keys(data._12777_ljzc_baoqi()!)).toHaveLength(7);
    const player = game.player;
    // A relic is added on the server's side during the reconnect, so the client can get from seven
    // to eight only by asking for the list anew.
    await reconnect(game, 'test', () => treasuresOf(player).find());
    await game.until(() => Object.keys(data._12777_ljzc_baoqi()!).length === 8, 'the relics are asked for again');

    await way.press('jianding_ty/btn_close');
    await put('summon.noBoss', 'lingJian');
    await put('summon.giftDue', 'lingJian');
    await game.advance(3000);
    // Gift and summons are tapped one right after the other, before the first answer can be back;
    // both have to take effect.
    await game.tap(`${MAIN}/n25`);
    await game.tap(`${MAIN}/n33/n33`);
    await game.advance(5000);
    expect([data.jinfu_duihuan(), data.hasMonster(), data.state_isCalling()]).toEqual([1, true, true]);
  } finally {
    latency.ms = 0;
  }
});

test('a boss whose wheels still turn when the event ends stands there, and can be challenged', async () => {
  const rules = use('huodongRule');
  // Lets the wheels of the boss called in the test before come to rest.
  await game.advance(12_000);
  await way.press(`${MAIN}/center/n7`);
  await put('summon.noBoss', 'lingJian');
  // One minute before the end a boss can still be called. Three seconds later the clock jumps by
  // that minute, so the event ends while the wheels turn.
  await game.play(() => forward(rules.I.timeStamp_end(rules.LINGJIAN_ID) - clock.wall() - 60_000));
  await way.press(`${MAIN}/n33/n33`);
  await game.advance(3000);
  await game.play(() => forward(60_000));
  await game.advance(12_000);
  await way.press(`${MAIN}/center/n7`);
  const shown = () => ['n6', 'n65', 'n56', 'n8'].filter((part) => find(`${MAIN}/${part}`).visible);
  expect(shown()).toEqual(['n6', 'n65', 'n56', 'n8']);
  await way.press(`${MAIN}/n8/n11`);
  await game.until(() => game.find('PrepareForBattleWindow'), 'the line-up opens');
});

test('the door outlasts the event until the shop closes, and what is over says so', async () => {
  latency.ms = 300;
  const rules = use('huodongRule');
  const door = () => game.find('com_function/n139')?.visible ?? false;
  // Stops one second short of the moment and then lets three seconds run, so that the running game
  // itself goes through the change.
  const pass = async (stamp: number) => {
    moduleLoader().closeAllWindow();
    await game.play(() => forward(stamp - clock.wall() - 1000));
    await game.advance(3000);
    // The new day's sign-in.
    moduleLoader().closeAllWindow();
    await game.advance(1000);
  };
  await pass(rules.I.timeStamp_end(rules.LINGJIAN_ID));
  expect(door()).toBe(true);
  await game.tap('com_function/n139');
  await game.until(() => game.find(MAIN), 'the event can be entered');
  await game.advance(1500);
  expect(text(`${MAIN}/n20`)).toBe('活动倒计时：已结束');
  await way.press('sjs_ty/n8');
  await game.advance(9000);
  const toasts = catchToasts();
  // Sent past the buttons, so that the answer to a late request is tested too. The wait covers the
  // way there and back: 2 × 300 + 300 = 900 milliseconds.
  GameService.party.req_12772();
  await game.advance(2 * latency.ms + 300);
  // Emptying the list leaves only the button's own message for the next check.
  expect(toasts.splice(0)).toEqual(['活动已经结束了']);
  await way.press(`${MAIN}/n8/n12`);
  expect(toasts).toEqual(['活动已结束']);
  // The shop still has to answer between the end of the event and its own closing.
  await game.ask(12790);
  await pass(rules.I.timeStamp_rank(rules.LINGJIAN_ID));
  expect(door()).toBe(false);
});
