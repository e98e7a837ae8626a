/*
 * Plays the summon mode of xingHong from the screen down to the server: the tests tap components
 * by their path, set up scenes on the server and compare the client's data, the texts and the
 * player's bag. One game is started for all tests and keeps its state between them, so a test
 * first puts the boss it needs, or none, in place. Time moves only as the tests advance it, which
 * lets them place a tap between a request and its answer. Most fights end by leaving the result
 * for the main window, where the next test begins.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { SUMMON_TOKENS } from '#content/tables/kit/summonTokens';
import { gameHandlers } from '#server/api';
import { modePass } from '#server/modes/modePasses';
import { startGame, type TestGame } from '#test/kit';
import { enterDungeon } from '#test/kit/dungeon';
import { goHome } from '#test/kit/dungeonHud';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { given, touch } from '#test/kit/scenes';
import { reachable } from '#test/kit/screen';
import { Summoner } from '#test/kit/summon';
import { forward } from '#test/kit/time';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import type { UIComponent, UIText } from '@/engine/ui';
import { SummonConst } from './SummonConst';

const MAIN = 'xinghongmingtan_ui';
let game: TestGame;
let way: Summoner;
/**
 * Sets up a scene and then lets one latency pass, so that the news of it can reach the client
 * before the test goes on.
 */
const put = async (state: string, ...args: unknown[]) => {
  await game.play(() => given(state, ...args));
  await game.advance(latency.ms);
};
/**
 * The exclamation mark only quiets the types: a path that isn't there yields null and fails at the
 * first access. Tests that expect absence call game.find() directly.
 */
const find = <T extends UIComponent = UIComponent>(path: string) => game.find<T>(path)!;
const text = (path: string) => game.find<UIText>(path)!.text;

vi.setConfig({ testTimeout: 120_000, hookTimeout: 120_000 });
beforeAll(async () => {
  game = await startGame({ content: true, server: 'crimson' });
  way = new Summoner(game, MAIN);
  await game.open('xhmt');
  await game.advance(1500);
});
// splice(0) empties the list while comparing it, so an error is charged to the test that caused it
// and not to those after it.
afterEach(() => expect(game.errors.splice(0)).toEqual([]));
afterAll(() => game.stop());

test('a boss is summoned, keeps its wounds from fight to fight, and is sealed', async () => {
  const data = use('XingHongData').I;
  const tickets = data.numT_Putong();
  await way.press(`${MAIN}/n33/n33`);
  // Leaves time for the answer and for the burst of light; only after both does state_isCalling()
  // turn false.
  await game.advance(3000);
  expect([data.numT_Putong(), data.hasMonster(), data.state_isCalling()]).toEqual([tickets - 1, true, false]);
  expect(text(`${MAIN}/n8/n9/n2`)).toBe('100.00%');

  await put('summon.unsealed', 'xingHong');
  const isTold = () => game.texts().some((line) => line.startsWith('在退潮之前削去刀魂的生命'));
  await way.press(`${MAIN}/n8/n11`);
  await game.until(isTold, 'the line-up tells what awaits the player');
  await game.advance(1000);
  await way.begin();
  // Asked again after the start, since the line-up that first showed the text is left by then.
  expect(isTold()).toBe(true);
  await put('dungeon.fight', 'boss');
  await put('dungeon.wound', 0.5);
  await put('summon.timeOver');
  await way.seeResult();
  expect(game.sees('未能封印')).toBe(true);
  // Half of 10000 is 5000; the limit of 6000 leaves some room but still proves that the wound
  // outlasts the lost fight.
  expect(data.hpPecent()).toBeLessThan(6000);
  // Button n13 leads straight back to the line-up for another try, n12 to the main window.
  await way.leaveResult('n13', 'PrepareForBattleWindow');
  await way.begin();
  await put('dungeon.fight', 'boss');
  await put('dungeon.win');
  await way.seeResult();
  expect(game.sees('封印成功')).toBe(true);
  await way.leaveResult('n12', MAIN);
  expect([data.hasMonster(), find(`${MAIN}/n33`).visible]).toEqual([false, true]);
});

test('refreshes run out, and tickets from the dungeon earn the daily gift', async () => {
  const data = use('XingHongData').I;
  await put('summon.boss', 'xingHong', 5);
  // Counts the refreshes left as 3, 2, 1; the fourth press below must show the tip and open no
  // window.
  for (let left = 3; left > 0; left--) {
    await way.press(`${MAIN}/n8/n8`);
    expect(game.sees(`今日剩余刷新次数:${left}`)).toBe(true);
    await way.press('buff_ty/n7');
  }
  await way.press(`${MAIN}/n8/n8`);
  expect([game.find('buff_ty'), game.sees('今日刷新次数已消耗完毕！')]).toEqual([null, true]);

  await way.press(`${MAIN}/n25`);
  expect(game.sees('今日获取5张凶兆玉佩后可领取')).toBe(true);
  const tickets = data.numT_Putong();
  for (let runs = 0; data.diaoluo_daily() < 5; runs++) {
    await game.play(() => enterDungeon({ floor: 2 }));
    await put('dungeon.clear');
    await game.play(goHome);
    await game.open('xhmt');
    await game.advance(1000);
    // Drops vary, so the number of runs is open, but the loop must not go on for ever: the ninth
    // run, with runs at 8, fails the test.
    expect(runs).toBeLessThan(8);
  }
  const gold = data.numT_Gaoji();
  await way.press(`${MAIN}/n25`);
  // The runs may bring more than the five tickets that the gift asks for, hence "at least".
  expect(data.numT_Putong()).toBeGreaterThanOrEqual(tickets + 5);
  expect([data.numT_Gaoji(), text(`${MAIN}/n25/title`)]).toEqual([gold + 1, '已领取']);
});

test('two taps call one boss, also while an earlier state is on its way; a refused summon leaves the old one', async () => {
  const data = use('XingHongData').I;
  const player = game.player;
  const pass = modePass(player, 'xingHong')!;
  // The progress of this task in the pass grows with each summon and so counts what the server
  // really carried out.
  const summoned = () => pass.taskRecords()[5]!.jindu;
  const ticket = SUMMON_TOKENS.xingHong.ticket;
  player.gain([[ticket, 5]]);
  await put('summon.noBoss', 'xingHong');
  const [tickets, counted] = [player.count(ticket), summoned()];
  const usual = latency.ms;
  latency.ms = 300;
  // Asks for the state at 0 ms; the taps follow at 150 and 350 ms under a latency of 300, so the
  // first falls while that state is still under way.
  data.flashMsg();
  await game.advance(150);
  await game.tap(`${MAIN}/n33/n33`);
  await game.advance(200);
  // The second tap is made only if the panel for calling is still there; either way a single
  // ticket may be gone in the end.
  if (find(`${MAIN}/n33`).visible) await game.tap(`${MAIN}/n33/n33`);
  await game.advance(1000);
  latency.ms = usual;
  expect([tickets - player.count(ticket), summoned() - counted, data.hasMonster()]).toEqual([1, 1, true]);
  await game.advance(3000);
  expect(data.state_isCalling()).toBe(false);

  // Makes the server fail to take the ticket once, which stands for a refused summon. The boss
  // from before must stay and the count must not drop further.
  vi.spyOn(player, 'spend').mockReturnValueOnce(false);
  await way.press(`${MAIN}/n8/n12`, 'buff_ty/n7');
  await game.advance(2 * latency.ms);
  expect([game.sees('道具不足'), data.state_isCalling(), player.count(ticket)]).toEqual([true, false, tickets - 1]);
  // Swallows one request without an answer. The client has to recover by itself within the wait
  // below and must not stay outdated or calling.
  vi.spyOn(gameHandlers, 12571).mockReturnValueOnce(undefined);
  await way.press(`${MAIN}/n8/n12`, 'buff_ty/n7');
  await game.advance(4 * latency.ms + 1100);
  expect([data.isOutdated, data.state_isCalling()]).toEqual([false, false]);
  latency.ms = 1500;
  // Opens the question, agrees, and presses the button again while the answer is 1500 ms away;
  // isAsking must keep a second question from opening.
  await way.press(`${MAIN}/n8/n12`, 'buff_ty/n7', `${MAIN}/n8/n12`);
  expect(game.find('buff_ty')).toBeNull();
  latency.ms = usual;
  await game.advance(3000);
  // Two tickets in all: one for the first boss and one for the last request. The refused and the
  // swallowed one cost nothing.
  expect([player.count(ticket), data.isAsking]).toEqual([tickets - 2, false]);
});

test('a boss also appears where the server answers the summon before it tells the state', async () => {
  const data = use('XingHongData').I;
  const { party } = GameService;
  await put('summon.noBoss', 'xingHong');
  const played = vi.spyOn(data, 'state_playCalling');
  // Both requests are recorded but never sent, so the answer can be fed in by hand before any
  // state arrives.
  const held = (['req_12570', 'req_12571'] as const).map((name) => vi.spyOn(party, name).mockReturnValue());
  data.fu_toCall();
  party.parseData(12571, 1, {});
  // The next summon would take the place of a boss that nobody has seen.
  data.fu_toCall();
  // One call of each in total shows that the second fu_toCall() sent nothing.
  expect([data.state_isCalling(), held.map(({ mock }) => mock.calls.length)]).toEqual([true, [1, 1]]);
  for (const one of held) one.mockRestore();
  await put('summon.boss', 'xingHong', 4);
  await game.advance(3000);
  // state_playCalling() is what drawFigure() calls for a new boss, so one call means that the boss
  // was greeted exactly once.
  expect(played).toHaveBeenCalledOnce();
});

test('there is no way out of the fight, not even before the first blow', async () => {
  await put('summon.boss', 'xingHong', 3);
  await way.enterFight();
  await way.press('BattleMainUI/btn_huicheng');
  expect(game.sees('无法退出战斗，请努力封印冥滩刀魂吧~')).toBe(true);
  await put('dungeon.fight', 'boss');
  await put('dungeon.win');
  await way.seeResult();
  await way.leaveResult('n12', MAIN);
});

test('three minutes count from the first blow, and the HUD shows what is left', async () => {
  const clockText = () => text('BattleMainUI/map/fightTime/title');
  await put('summon.boss', 'xingHong', 4);
  await way.press(`${MAIN}/n8/n11`);
  await game.until(() => game.find('PrepareForBattleWindow'), 'the line-up opens');
  await game.advance(1000);
  await way.begin();
  expect([clockText(), find('BattleMainUI/map/n69').visible]).toEqual(['03:00', false]);
  // Time that runs out before the first blow must not end the fight: the clock stays at 03:00 and
  // no result opens.
  await put('summon.timeOver');
  await game.advance(2000);
  expect([clockText(), game.find('XhmtEndUI')]).toEqual(['03:00', null]);
  await put('dungeon.fight', 'boss');
  await put('fight.spar');
  await game.advance(5000);
  // Five seconds from 03:00 make 02:55; the range from 02:54 to 02:57 allows for the delay between
  // blow, server and screen.
  expect(clockText()).toMatch(/^02:5[4-7]$/);
  // The server's world stood still for longer than the screen: the clock waits and never goes back.
  const before = clockText();
  // 179 seconds left would read 02:59, more than the clock shows by now, and the display must not
  // jump up.
  GameService.party.parseData(12574, 1, { type: 0, left: 179_000, limit: 180_000, runs: 1 });
  expect(clockText()).toBe(before);
  await put('summon.timeOver');
  await way.seeResult();
  await way.leaveResult('n12', MAIN);
});

test('a fight that was left for too long ends through its notice, also where the party had fallen', async () => {
  await put('summon.boss', 'xingHong', 1);
  for (const hasFallen of [false, true]) {
    await way.enterFight();
    if (hasFallen) await put('dungeon.die');
    // Three hours pass while the connection is down, far more than the three minutes of a fight.
    await reconnect(game, 'test', () => game.play(() => forward(3 * 3_600_000)));
    await game.until(() => game.find('OfflineTip'), 'the notice shows');
    await way.press('OfflineTip/n17');
    await game.until(() => game.find('jiesuan_minghong'), 'the result shows', 20_000);
    await game.advance(3000);
    expect([game.find('OfflineTip'), game.find('FuhuoTip')]).toEqual([null, null]);
    await way.leaveResult('n12', MAIN);
    // Looked for again in the main window, where a prompt held back during the result could still
    // turn up.
    expect(game.find('FuhuoTip')).toBeNull();
  }
});

test('the time of a fight also runs down for whoever fell in the one before', async () => {
  await put('summon.boss', 'xingHong', 4);
  await way.enterFight();
  await put('dungeon.die');
  GameService.copy.req12317();
  await game.until(() => game.find('jiesuan_minghong'), 'the result shows', 20_000);
  await game.advance(3000);
  await way.leaveResult('n12', MAIN);
  await way.enterFight();
  await put('dungeon.fight', 'boss');
  await put('fight.spar');
  await game.advance(5000);
  expect(text('BattleMainUI/map/fightTime/title')).toMatch(/^02:5[4-7]$/);
  await put('summon.timeOver');
  await way.seeResult();
  await way.leaveResult('n12', MAIN);
});

test('the whole plate of a ticket chooses it', async () => {
  const data = use('XingHongData').I;
  // Touches a point on the screen and not a component, so that whatever lies on top there gets the
  // tap, as with a real finger.
  const touchMiddle = async (plate: string) => {
    const { x, y, width, height } = find(plate).getBounds();
    await game.play(() => touch({ x: x + width / 2, y: y + height / 2 }));
    return data.type_sel_fu();
  };
  const [normal, gold] = [SummonConst.TYPE_FU_NORMAL, SummonConst.TYPE_FU_JIN];
  await put('summon.boss', 'xingHong', 4);
  // Gold comes before normal in both panels; the second pair therefore starts from normal, and its
  // first touch has to change the choice.
  expect([await touchMiddle(`${MAIN}/n8/n17_bg`), await touchMiddle(`${MAIN}/n8/n15_bg`)]).toEqual([gold, normal]);
  await put('summon.noBoss', 'xingHong');
  expect([await touchMiddle(`${MAIN}/n33/n36_bg`), await touchMiddle(`${MAIN}/n33/n34_bg`)]).toEqual([gold, normal]);
});

test("the panel of a boss's traits is as high as they need, covers no button and closes where it is tapped", async () => {
  await put('summon.boss', 'xingHong', 5);
  const buttons = ['n8', 'n11', 'n12', 'n16', 'n18'].map((name) => `${MAIN}/n8/${name}`);
  await way.press(`${MAIN}/n8/n10`);
  await game.until(() => game.find('buff_ty/list/#2'), 'the traits show');
  // Compares with an empty list so that a failure names the buttons that the panel covers.
  expect(buttons.filter((path) => !reachable(path))).toEqual([]);
  const high = find('buff_ty').height;
  // A tap on the panel itself closes it, while further down a second press of the button that
  // opened it does the same.
  await way.press('buff_ty/list');
  expect(game.find('buff_ty')).toBeNull();
  await put('summon.boss', 'xingHong', 1);
  await way.press(`${MAIN}/n8/n10`);
  expect(find('buff_ty').height).toBeLessThan(high / 2);
  await way.press(`${MAIN}/n8/n10`);
  expect(game.find('buff_ty')).toBeNull();
});

test('the boss and the badges outlast the event; that of the pass goes when the pass closes', async () => {
  const rules = use('huodongRule').I;
  await put('summon.boss', 'xingHong');
  const parts = () => ['n6', 'n8', 'n33'].filter((part) => find(`${MAIN}/${part}`).visible);
  const badges = () => ['n1', 'n28'].filter((button) => game.find(`${MAIN}/${button}/red_p`)?.visible);
  // Stops 3 seconds before the end of the event; the 4.5 seconds after that carry the open window
  // 1.5 seconds past it.
  await game.play(() => forward(rules.timeStamp_end(1) - clock.wall() - 3000));
  await game.advance(4500);
  expect([parts(), badges()]).toEqual([
    ['n6', 'n8'],
    ['n1', 'n28'],
  ]);
  await game.play(() => forward(rules.timeStamp_rank(1) - clock.wall() - 1000));
  await game.advance(3000);
  // n1 is the pass and n28 the partners: once the pass has closed, only the badge of the partners
  // may remain.
  expect(badges()).toEqual(['n28']);
});
