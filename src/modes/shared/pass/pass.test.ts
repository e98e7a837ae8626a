/*
 * Plays the passes of all six modes in a running game with a test server, and checks the screen
 * against the server's records. A test usually starts the event of one pass, opens its window,
 * taps by path, and lets game time advance so that answers and animations finish. Some tests feed
 * handmade replies to the client instead, to reach states the server would not give at that
 * moment. Game and player are shared by all tests, so experience, claims and the clock carry over
 * from one to the next.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { eventOf } from '#server/calendar';
import { type ModePass, modePass } from '#server/modes/modePasses';
import type { Player } from '#server/Player';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { openModePass, PASSES, type PassName, playToPass } from '#test/kit/modePasses';
import { reconnect } from '#test/kit/reconnect';
import { given, loader } from '#test/kit/scenes';
import { reachable } from '#test/kit/screen';
import { forward, passMidnight } from '#test/kit/time';
import { DefConst } from '@/core/const/DefConst';
import { PASS_POINTS } from '@/core/const/passPoints';
import { CSSocket } from '@/core/net/CSSocket';
import type { ModuleKey } from '@/core/openModule';
import { lookup, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import type { UIButton, UIList, UISlider, UIText } from '@/engine/ui';

vi.setConfig({ testTimeout: 120_000, hookTimeout: 120_000 });
/**
 * Since progress survives between tests, they measure from the current pass.exp or pass.level
 * instead of assuming a fresh pass.
 */
let game: TestGame;
let player: Player;

/**
 * Waits for the answer as well: 600 ms plus the latency there and back.
 */
const tap = async (path: string) => {
  await game.tap(path);
  await game.advance(600 + 2 * latency.ms);
};
const lit = (key: keyof typeof DefConst) => GameService.myDetail.redP.redp_dic?.[DefConst[key] as number] ?? 0;

const registry = (name: PassName) => lookup(PASSES[name].registry) as { I: { delZhanlingWin(): void } };
/**
 * Hands a reply straight to the client's socket; the server's own records stay as they are.
 */
const receive = (cmd: number, data: unknown) => CSSocket.getInstance().notifyEvent(String(cmd), cmd, 1, data, 0);

const CLAIMED = 2;
/**
 * For a pass whose event is not in this list, run() ends all five.
 */
const EVENTS = ['diceBoard', 'sands', 'lingJian', 'xingHong', 'fogIsland'];

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.player;
});
afterEach(async () => {
  vi.restoreAllMocks();
  loader().closeAllWindow();
  // Windows may be missing from the registry or lack the method, hence both checks.
  for (const name of Object.keys(PASSES) as PassName[])
    if (lookup(PASSES[name].registry)) registry(name).I.delZhanlingWin?.();
  await game.advance(500);
});
afterAll(() => game.stop());

/** Runs the event of a pass, and no other. */
async function run(name: PassName): Promise<ModePass> {
  const { event } = PASSES[name];
  for (const one of EVENTS) {
    await game.play(() => given(one === event ? 'calendar.begins' : 'calendar.ends', one));
  }
  await game.advance(latency.ms);
  return modePass(player, event)!;
}

async function open(name: PassName): Promise<ModePass> {
  const pass = await run(name);
  await game.settle(openModePass(name), 'the pass is open');
  await game.advance(900);
  return pass;
}

test.each<[PassName, rewards: keyof typeof DefConst, tasks: keyof typeof DefConst]>([
  ['FuWeng', 'RP_XHMT_ZHANGLING', 'RP_XHMT_TASK'],
  ['Sands', 'RP_XHMT_ZHANGLING', 'RP_XHMT_TASK'],
  ['LingJian', 'RP_LJZC_ZHANGLING', 'RP_LJZC_TASK'],
  ['XingHong', 'RP_XHMT_ZHANGLING', 'RP_XHMT_TASK'],
  ['MiWu', 'RP_FOGISLAND_3_ZHANLING', 'RP_FOGISLAND_4_ZHANLING_RENWU'],
  ['RDomain', 'RP_RDOMAIN_3_ZHANLING', 'RP_RDOMAIN_4_ZHANLING_RENWU'],
])(
  '%s: playing raises the pass, experience is sold, and the golden track pays what was missed',
  async (name, rewards, tasks) => {
    const pass = await run(name);
    // Tops the total up to 720 whatever earlier tests left, so the figures below are the same for
    // each mode.
    pass.gain(720 - pass.exp);

    await game.play(() => playToPass(name));
    await tap('tabs/#1');
    expect([lit(rewards), lit(tasks)]).toEqual([1, 1]);
    // The day's login, and what was just done.
    await tap('tasks/#0/btn_claim');
    expect([pass.exp, game.sees('7级')]).toEqual([760, true]);
    // The same path hits another task: the claimed one has sunk to the end, and the next that can
    // be claimed has moved up to row 0.
    await tap('tasks/#0/btn_claim');
    expect([pass.level, pass.taskRecords()[1]!.state, game.sees('8级')]).toEqual([8, CLAIMED, true]);

    await tap('tabs/#0');
    // Rows count from 0, so row 4 is level 5, and track0 is the free track. Tapping it must leave
    // level 6 unclaimed.
    expect(game.find('levels/#4/track0/#0/red_p')?.visible).toBe(true);
    await tap('levels/#4/track0/#0');
    expect([pass.flag(5, 0), pass.flag(6, 0)]).toEqual([1, 0]);
    await tap('btn_all');
    // Claiming all takes the free rewards up to level 8 but not the golden ones, and with nothing
    // left to claim the red point goes out.
    expect([pass.flag(8, 0), pass.flag(1, 1), lit(rewards)]).toEqual([1, 0, 0]);

    player.gain([[210002, 1000]]);
    await game.advance(latency.ms);
    await tap('btn_exp');
    // The slider starts at 100 points, which cost 200 stones at 2 each and lift the pass from
    // level 8 to 9.
    expect(game.find<UISlider>('PurchaseExpTip/slider')!.value).toBe(100);
    const stones = player.count(210002);
    await tap('PurchaseExpTip/btn_ok');
    expect([pass.level, stones - player.count(210002), game.sees('9级')]).toEqual([9, 200, true]);

    await tap('golden');
    const totals = game.find<UIList>('totals')!;
    const last = totals.itemView(totals.numItems - 1)!;
    expect(last.y + last.height, 'the end of the last reward').toBeLessThanOrEqual(totals.height);
    await game.play(() => given('pass.paid', Number(pass.row.payid)));
    await game.advance(2 * latency.ms);
    expect(game.find('tc/btn_buy')?.visible).toBe(false);
    await tap('tc/btn_close');
    await tap('btn_all');
    // After payment the golden rewards are claimed back to level 1, but not for level 10, which
    // has not been reached.
    expect([pass.flag(1, 1), pass.flag(9, 1), pass.flag(10, 1)]).toEqual([1, 1, 0]);
  },
);

test.each<[PassName, home: ModuleKey, pass: string]>([
  ['Sands', 'dafuweng', 'BoardLobby/n10'],
  ['XingHong', 'xhmt', 'xinghongmingtan_ui/n1'],
  ['LingJian', 'lingjian', 'lingjianmingtan_ui/n1'],
  ['MiWu', 'miwuqundao', 'btn_pass'],
  ['RDomain', 'RDomain', 'btn_pass'],
])('%s: the way back from the character of the pass leads to the pass', async (name, home, pass) => {
  await run(name);
  await game.open(home, 0);
  await game.advance(900);
  await tap(pass);
  await tap('btn_role');
  await game.until(() => loader().getIsCurrWin('juese'), 'the character is shown');
  await game.advance(900);
  await tap('juese/btn_back');
  await game.until(() => loader().getIsCurrWin(home) && reachable('btn_role'), 'the pass is back');
});

test('a task that leads to the mode of the pass closes it; its last page hears nothing more', async () => {
  await open('MiWu');
  await tap('tabs/#1');
  // Only requests made from here on are counted, so those sent when the page opened do not disturb
  // the check after the reconnect.
  const asks = vi.spyOn(GameService.party, 'req_13122');
  await tap('btn_close');
  expect(game.find('tasks')).toBeNull();
  await reconnect(game);
  expect(asks).not.toHaveBeenCalled();

  await open('MiWu');
  await tap('tabs/#1');
  // Rows are sorted by state, so the first one that still has a go button must be searched for.
  const go = [0, 1, 2, 3].find((row) => game.find(`tasks/#${row}/btn_go`)?.visible);
  await tap(`tasks/#${go}/btn_go`);
  expect([game.find('tasks'), game.errors]).toEqual([null, []]);
});

test('rewards that are tapped one after the other are all claimed, however late the answers', async () => {
  const pass = await run('Sands');
  const before = pass.level;
  // At 100 points a level, 300 make exactly three more rewards due.
  pass.gain(300);
  await open('Sands');
  game.find<UIList>('levels')!.scrollToView(before, false, true);
  await game.advance(100);
  const due = [1, 2, 3].map((more) => before + more);
  const usual = latency.ms;
  latency.ms = 900;
  // Uses game.tap directly, because the helper tap would wait for each answer, and the point is to
  // tap again before the first one is back.
  for (const level of due) await game.tap(`levels/#${level - 1}/track0/#0`);
  // Longer than the 1800 ms that a request and its answer take at this latency.
  await game.advance(2500);
  latency.ms = usual;
  expect(due.map((level) => pass.flag(level, 0))).toEqual([1, 1, 1]);
});

test('a golden reward that the server calls due is claimed although it is locked; the preview only explains', async () => {
  const pass = await open('XingHong');
  // The mock swallows the claim, so the server never sees it and only the arguments are checked.
  const claims = vi.spyOn(GameService.party, 'req_12594').mockReturnValue();
  // The golden rewards up to level 10 are marked as due while zl_active stays 0, so due and locked
  // meet in one reward.
  const list = pass.levelRecords().map((level) => ({ ...level, state2: Number(level.id <= 10) }));
  receive(12593, { gwzl_level: 10, gwhd_zljy: 0, zl_active: 0, need_exp: 2000, list });
  await game.advance(300);
  game.find<UIList>('levels')!.scrollToView(5, false, true);
  await game.advance(100);
  expect(game.find('levels/#6/track1/#0/red_p')?.visible).toBe(true);
  await tap('levels/#6/track1/#0');
  // The golden track is sent as 2, and row 6 as level 7.
  expect(claims.mock.calls).toEqual([[2, 7]]);
  expect(game.find('preview/track1/#0/red_p')?.visible ?? false).toBe(false);
  await tap('preview/track1/#0');
  expect(claims).toHaveBeenCalledOnce();
  loader().hideItemTips();
});

test('a golden task that is done has a red point, also beside the offer of the golden track', async () => {
  const pass = await open('XingHong');
  await tap('tabs/#1');
  const golden = pass.taskRecords().at(-1)!;
  const look = async (zl_active: number) => {
    receive(12593, { gwzl_level: 1, gwhd_zljy: 0, zl_active, need_exp: 2000, list: pass.levelRecords() });
    // The list holds this one task, so it is sure to be in row 0. State 1 is done but not claimed.
    receive(12595, { list: { 1: { ...golden, state: 1 } } });
    await game.advance(300);
    return ['btn_unlock', 'btn_claim', 'red_p'].map((name) => !!game.find(`tasks/#0/${name}`)?.visible);
  };
  // Only the button changes with the golden track; the red point is there in both cases.
  expect([await look(0), await look(1)]).toEqual([
    [true, false, true],
    [false, true, true],
  ]);
});

test('experience is offered for as much as the currency pays; without a price, nothing can be confirmed', async () => {
  const pass = await open('LingJian');
  // A total of 740 is level 7 with 40 points in it.
  pass.gain(740 - pass.exp);
  // Leaves 81 stones, which pay for 40 points at 2 each; the odd one buys nothing, and the plus
  // button cannot go beyond that.
  player.spend([[210002, player.count(210002) - 81]]);
  for (const tab of [1, 0]) await tap(`tabs/#${tab}`);
  const look = () => [game.find<UISlider>('slider')!.value, game.find<UIButton>('PurchaseExpTip/btn_ok')!.enabled];
  await tap('btn_exp');
  expect(look()).toEqual([40, true]);
  await tap('btn_plus');
  expect(look()).toEqual([40, true]);
  // 40 + 40 of 100.
  expect(game.find<UIText>('PurchaseExpTip/levels')!.text).toBe(
    '(购买后从[color=#00b86d]7级[/color]升至[color=#00b86d]7级[/color]，可解锁以下奖励)',
  );
  expect(game.find<UIList>('PurchaseExpTip/rewards')!.numItems).toBe(0);
  await tap('PurchaseExpTip/btn_close');

  vi.spyOn(use('LingJianZhanlingData').I, 'GetPurchaseExp').mockReturnValue('');
  await tap('btn_exp');
  expect(look()).toEqual([0, false]);
  await tap('PurchaseExpTip/btn_close');
});

test('either page takes the experience and its maximum from where the server and the table have them', async () => {
  const pass = await open('LingJian');
  const levels = use('LingJianZhanlingData').I.get_hd_dengji_dic();
  const usual = [levels[7]!.jingyan, levels[8]!.jingyan];
  // Different maxima for levels 7 and 8 reveal which row a page reads; with equal ones a mix-up
  // would go unnoticed.
  [levels[7]!.jingyan, levels[8]!.jingyan] = [80, 60];
  const seen = async (tab: number) => {
    await tap(`tabs/#${tab}`);
    const list = pass.levelRecords();
    // Carries two experience fields with different values. The task page must show gwhd_zljy
    // against the row of level 8 (40/60), the rewards page ljzc_zljy against that of level 7
    // (30/80).
    receive(12593, { gwzl_level: 7, gwhd_zljy: 40, ljzc_zljy: 30, zl_active: 0, need_exp: 2000, list });
    await game.advance(300);
    return ['30/80', '40/60'].map((text) => game.sees(text));
  };
  const pages = [await seen(1), await seen(0)];
  // The table is shared, so it is restored before the check; a failure would otherwise leave the
  // altered values to later tests.
  [levels[7]!.jingyan, levels[8]!.jingyan] = usual as [number, number];
  expect(pages).toEqual([
    [false, true],
    [true, false],
  ]);
});

// It changes the day.
test('once a pass has closed, nothing shines for it, and what it has offered is gone', async () => {
  await open('FuWeng');
  await tap('btn_exp');
  use('FuWengCom').I.showZhanlingBuyWin();
  await game.advance(900);
  const offers = () => ['PurchaseExpTip', 'privileges'].map((offer) => !!game.find(offer));
  expect(offers()).toEqual([true, true]);
  const points = () =>
    Object.values({ ...PASS_POINTS.RDOMAIN, ...PASS_POINTS.XHMT }).filter((key) =>
      GameService.myDetail.redP.isAnyLit([key]),
    );
  const { close } = eventOf(player, 'ruinedDomain');
  // Stops five hours before the ruined domain closes. Some point must be lit at this stage, or the
  // empty list at the end would prove nothing.
  await game.play(() => forward(close - clock.wall() - 5 * 3_600_000));
  await game.ask(13320, {});
  expect(points()).not.toEqual([]);
  await game.play(passMidnight);
  await game.advance(900);
  expect([points(), offers()]).toEqual([[], [false, false]]);
});
