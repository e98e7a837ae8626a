/*
 * Plays the home screens against the test server with slow answers and checks what the client
 * shows, sends and keeps in the meantime. The tests share one game and run in order: several start
 * from the window, the plan or the residents that an earlier one left. Taps follow each other
 * without waiting, and a test lets time pass for the answers only where it says so. The spy on
 * outgoing messages is made anew for each test, so counts start from zero.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { home } from '#server/home/home';
import { arrange } from '#server/testPlayer';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { given, loader } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import * as street from '#test/kit/street';
import { GConst } from '@/core/const/GConst';
import { CSSocket } from '@/core/net/CSSocket';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import type { UILabel, UIList } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { HouseData } from './HouseData';
import { StreelSet } from './StreelSet';
import { StreelMgr } from './street/StreelMgr';

/** A player who doesn't wait for answers. */

const RESIDENTS = 'jiayuanWindow/menuBottom/#1';
let game: TestGame;
/**
 * Gives the data of each message with this command, in the order of sending; the calls carry the
 * command first and the data third.
 */
const sent = (cmd: number) =>
  vi
    .mocked(CSSocket.getInstance().sendData)
    .mock.calls.filter(([id]) => id === cmd)
    .map(([, , data]) => data as Record<string, unknown>);
const tap = async (...paths: string[]) => {
  for (const path of paths) await game.tap(path);
};
/**
 * Covers the way there and back with half a second to spare: 3500 ms at a latency of 1500.
 */
const answered = () => game.advance(2 * latency.ms + 500);

beforeAll(async () => {
  game = await startGame({ content: true });
});
beforeEach(() => {
  // Restoring comes first, so that the new spy starts without the calls of the test before.
  vi.restoreAllMocks();
  vi.spyOn(CSSocket.getInstance(), 'sendData');
  // Some tests change the latency, so it is set again for each.
  latency.ms = 1500;
});
afterAll(() => game.stop());

it('saves neither residents nor a street that have yet to come', async () => {
  latency.ms = 4000;
  HouseData.I.data12480 = null;
  await game.open('jiayuanxitong2');
  // Cleared a second time, so that the taps below meet a home that is unknown even if an answer
  // came while the window opened.
  HouseData.I.data12480 = null;
  loader().hideExplaint1();
  // Confirms the residents and goes on to the editor while neither is known; a save at this point
  // would send an empty choice.
  await tap(RESIDENTS, 'HouseWin_SetRole/btn_confirm', street.EDITOR);
  const save = game.find('HouseWin_Build/topBar/btn_save')!;
  expect([sent(12482), save.enabled]).toEqual([[], false]);
  // The limit has to exceed the latency of 4000 ms.
  await game.until(() => save.enabled, 'the street is known', 10_000);
  expect(HouseData.I.getAry_streelBulid().length).toBeGreaterThan(10);
  await answered();
  // The layout that arrives late must not count as a change by the player.
  expect(HouseData.I.isBuildChange()).toBe(false);
  await tap('HouseWin_Build/topBar/btn_close');
  await answered();
});

it('keeps what was moved since a plan was put to use', async () => {
  // The piece is picked up while the request to use the plan is still on its way.
  await tap(street.EDITOR, 'HouseWin_Build/topBar/btn_use', 'HouseWin_Build/pieces/#0');
  const piece = StreelMgr.I.getFocusID();
  await tap('HouseWin_Build/btn_cancel');
  await answered();
  // The answer carries the layout from before the removal. It must not bring the piece back, nor
  // mark the layout as saved.
  expect([HouseData.I.getBulidByID(piece), HouseData.I.isBuildChange()]).toEqual([undefined, true]);
  await tap('HouseWin_Build/topBar/btn_save');
  await answered();
  expect(HouseData.I.isBuildChange()).toBe(false);
  // Asks the server anew, so that the check doesn't rest on what the client remembers.
  expect((await game.ask(12480))!.jz).not.toHaveProperty(String(piece));
  await tap('HouseWin_Build/topBar/btn_close');
  await answered();
});

it('says at once that a plan is in use, asks at once before it closes, and then learns of a refusal', async () => {
  const state = home(game.player);
  const { level } = state;
  const toasts = vi.spyOn(SystemAlert.prototype, 'showTip');
  await tap(street.EDITOR, 'HouseWin_Build/plans/#1');
  await answered();
  await tap('HouseWin_Build/pieces/#0', 'HouseWin_Build/btn_cancel');
  // Lowered on the server only: the client still believes in the old level and announces the plan,
  // while the server turns it down.
  state.level = 0;
  await tap('HouseWin_Build/topBar/btn_use');
  // Checked before any answer can have come, so both the plan and the message are the client's own
  // anticipation.
  expect([HouseData.I.UsingPlan, toasts.mock.calls.flat()]).toEqual([2, expect.arrayContaining(['使用了该方案'])]);
  // The second tap confirms the question that closing asks because of the removed piece.
  await tap('HouseWin_Build/topBar/btn_close', '"确定"');
  await answered();
  // The player is shared with the tests below, which need the level back. The plan in use has
  // returned to 1 by then.
  state.level = level;
  expect([game.find('HouseWin_Build'), HouseData.I.UsingPlan]).toEqual([null, 1]);
});

it('tells a tap from a long press where each frame takes 300 ms', async () => {
  // Holds a piece for the given number of frames and tells whether it was selected and whether its
  // details opened.
  const touch = async (frames: number) => {
    await game.advance(400);
    const { x, y } = tapPoint('HouseWin_Build/pieces/#1');
    stage.touch('begin', 1, x, y);
    // Each tick moves the clock by 300 ms in one go, so four frames make a press of 1200 ms and
    // two make 600 ms.
    for (let i = 0; i < frames; i++) game.clock.tick(game.clock.now + 300);
    stage.touch('end', 1, x, y);
    await game.advance(500);
    return [StreelMgr.I.getFocusID() > 0, !!game.find('HouseWin_BuildDetail')];
  };
  await tap(street.EDITOR);
  await answered();
  expect(await touch(4)).toEqual([false, true]);
  // The details have to be gone before the second touch, or they would still be found after it.
  await game.play(() => use('HouseCom').I.close_houseWin_BuildDetail());
  expect(await touch(2)).toEqual([true, false]);
  await tap('HouseWin_Build/topBar/btn_close');
  await answered();
});

it('claims boxes that fly while others move in', async () => {
  // Counts the claims alone; messages of type 0 merely ask how many boxes there are.
  const claims = () => sent(12494).filter(({ type }) => type === 1).length;
  // Without a waiting box the test would prove nothing.
  expect(HouseData.I.get12494_bx_diaoluo()).toBeGreaterThan(0);
  // Confirms two changes of residents in a row, with no wait for answers, yet a single claim may
  // go out for the boxes.
  for (const choice of [5, 6]) {
    await tap(RESIDENTS, 'HouseWin_SetRole/slots/#0', `HouseWin_SetRole_Select/list/#${choice}`);
    await tap('HouseWin_SetRole_Select/btn_confirm', 'HouseWin_SetRole/btn_confirm');
  }
  await game.until(claims, 'the boxes are claimed', 5000);
  await answered();
  expect([claims(), HouseData.I.get12494_bx_diaoluo()]).toEqual([1, 0]);
});

it('pays for every box that waits, however few residents are left', async () => {
  const player = game.player;
  // Moves the start of the count back by 100 hours on the server, enough for one box per resident;
  // the request below tells the client.
  home(player).boxesSince -= 100 * 3600;
  GameService.smallGame.req_12494(0);
  await answered();
  const waiting = HouseData.I.get12494_bx_diaoluo();
  expect(waiting).toBe(HouseData.I._12480_js().length);
  await tap(RESIDENTS, 'HouseWin_SetRole/slots/#0');
  const heads = game.find<UIList>('HouseWin_SetRole_Select/list')!;
  // Collects the paths of the heads that are marked as chosen, which are the present residents.
  const chosen = Array.from({ length: heads.numItems }, (_, i) => `HouseWin_SetRole_Select/list/#${i}`).filter(
    (head) => game.find(`${head}/chosen`)?.visible,
  );
  // Tapping a chosen head again drops it. The first is spared, so exactly one resident stays.
  await tap(...chosen.slice(1), 'HouseWin_SetRole_Select/btn_confirm', 'HouseWin_SetRole/btn_confirm');
  const gain = vi.spyOn(player, 'gain');
  await game.until(() => sent(12494).some(({ type }) => type === 1), 'the boxes are claimed', 5000);
  await answered();
  // Each box is one gain on the server: with five boxes waiting, five gains are due although one
  // resident is left.
  expect([HouseData.I._12480_js().length, gain.mock.calls.length]).toEqual([1, waiting]);
});

it('claims boxes that wait on an empty street as somebody moves in', async () => {
  // Empties the street on the server and has the client learn of it; the two boxes are then put
  // into the client's data by hand.
  home(game.player).residents = [];
  await game.ask(12480);
  HouseData.I.parse_12494({ diaoluo: 2 });
  await tap(RESIDENTS, 'HouseWin_SetRole/slots/#0', 'HouseWin_SetRole_Select/list/#0');
  await tap('HouseWin_SetRole_Select/btn_confirm', 'HouseWin_SetRole/btn_confirm');
  await game.until(() => sent(12494).some(({ type }) => type === 1), 'the boxes are claimed', 3000);
  await answered();
});

it('houses whoever was chosen as the line broke', async () => {
  // Holds the server's object itself, so the comparison at the end works only as long as the
  // server replaces the residents instead of changing them in place.
  const { residents } = home(game.player);
  await tap(RESIDENTS, 'HouseWin_SetRole/slots/#0', 'HouseWin_SetRole_Select/list/#1');
  await tap('HouseWin_SetRole_Select/btn_confirm');
  // The line is cut between choosing and confirming, so the confirmation finds no connection and
  // has to outlast the reconnect.
  game.player.session!.close();
  await tap('HouseWin_SetRole/btn_confirm');
  latency.ms = 0;
  await reconnect(game, 'test', () => game.advance(2200));
  await answered();
  expect(home(game.player).residents).not.toEqual(residents);
});

it('extends the lodge at once when what was missing is there', async () => {
  await tap('jiayuanWindow/menuLeft/#2');
  await answered();
  const up = async () => {
    await tap('HouseWin_Dormitory/btn_up');
    await answered();
    return HouseData.I._12496_level();
  };
  let level = HouseData.I._12496_level();
  // Extends the lodge until a try leaves the level as it was, which means that something is
  // missing for the next one.
  for (let next = await up(); next > level; next = await up()) level = next;
  await game.play(() => given('home.wealth'));
  // One tap has to do after the wealth arrives: the refused try before must not hold it back.
  expect(await up()).toBe(level + 1);
});

it('tells the editor how much more a higher lodge allows', async () => {
  await tap('HouseWin_Dormitory/btn_close', street.EDITOR);
  const cap = () => game.find<UILabel>('HouseWin_Build/max')!.text;
  // Reads label and limit afresh on each call, so it compares the editor with the level known at
  // that moment.
  const shown = () => cap().includes(HouseData.I.msgLimit(StreelSet.HOUSE_TYPE_0).join('/'));
  const before = cap();
  await game.play(() => given('home.level', HouseData.I.get12480_level() + 5));
  // The level was raised on the server; this answer brings it to the client while the editor stays
  // open.
  await game.ask(12480);
  expect([shown(), cap() === before]).toEqual([true, false]);
});

it('arranges the plan that the line-up has just put to use, in its own layout', async () => {
  await tap('HouseWin_Build/topBar/btn_close');
  await answered();
  await tap('jiayuanWindow/topBar/btn_close');
  await game.open('kzzb', { copYtype: 1 });
  await answered();
  // Opens the choice at the first plan and picks the second, outside the home screens.
  await tap('"方案1"', '"方案2"');
  await answered();
  moduleLoader().closeAllWindow();
  latency.ms = 1500;
  await game.open('jiayuanxitong2');
  await tap(street.EDITOR);
  const save = game.find('HouseWin_Build/topBar/btn_save')!;
  await game.until(() => save.enabled, 'the street is known', 10_000);
  await answered();
  const { jz } = (await game.ask(12480))!;
  // The editor has to follow the server's choice in both number and layout; showing the layout of
  // plan 1 under number 2 would let a save overwrite plan 2.
  expect([HouseData.I.PreviewPlan, StreelMgr.I.freeLayout()]).toEqual([2, jz]);
});

it('saves no plan as another that was left before it had come', async () => {
  // Gives the number of the plan on show and whether any piece lies in it.
  const plan = () => [HouseData.I.PreviewPlan, Object.keys(StreelMgr.I.freeLayout()!).length > 0];
  // Chooses plan 3, then closes and reopens the editor before the layout can arrive.
  await tap('HouseWin_Build/plans/#2', 'HouseWin_Build/topBar/btn_close', street.EDITOR);
  await answered();
  // Plan 3 is empty. Pieces of plan 2 shown under its number would count as a change and could be
  // saved there.
  expect([plan(), HouseData.I.isBuildChange()]).toEqual([[3, false], false]);
  await tap('HouseWin_Build/topBar/btn_close');
  await answered();
  expect(plan()).toEqual([2, true]);
});

it('counts no time backwards for wood that was collected just now', async () => {
  // Puts the start five seconds ahead of the server's clock, so the elapsed time is negative and
  // has to be shown as zero.
  HouseData.I.parse_12488({ time: Math.floor(GameService.getServerTime() / 1000) + 5, rewards: {} });
  await tap('jiayuanWindow/wood');
  expect(game.find<UILabel>('HouseWin_Wood/time')!.text).toBe('0小时0分');
});

it('counts no longer than lodge and card allow, however fond the residents are', async () => {
  await tap('HouseWin_Wood/btn_close');
  await game.play(() => given('home.longestIdle'));
  await game.play(() => given('home.idleSince', 24.5));
  await game.ask(12480);
  // The card counts towards the cap, so the client has to know of it before the window opens.
  await game.ask(12495);
  await tap('jiayuanWindow/wood');
  await answered();
  const shown = ['time', 'cap'].map((name) => game.find<UILabel>(`HouseWin_Wood/${name}`)!.text);
  // The time that was given lies beyond the cap, so the elapsed time stops at 16 hours and says
  // that it is full.
  expect(shown).toEqual(['16小时0分(挂机时间已满)', '16小时0分']);
});

it('builds nothing more while the new pieces are on their way', async () => {
  arrange(game.player, { goods: { [GConst.COIN_STAR]: 500 } });
  await tap('HouseWin_Wood/btn_close', 'jiayuanWindow/menuBottom/#0');
  await answered();
  await tap('HouseWin_BuildFactory/btn_one');
  await game.until(() => game.find('HouseWin_BuildFactoryTip/btn_again'), 'the piece is listed');
  await game.advance(500);
  // "Build ×10" lies under it.
  const { x, y } = tapPoint('HouseWin_BuildFactoryTip/btn_again');
  // The touches fall at 0, 1000 and 3500 ms, while the answer to the first is under way and while
  // its piece is being shown.
  for (const wait of [1000, 2500, 5000]) {
    for (const phase of ['begin', 'end'] as const) stage.touch(phase, 1, x, y);
    await game.advance(wait);
  }
  // The first build and one repeat, both single; a message of type 2 would mean that a touch got
  // through to the button beneath.
  expect(sent(12642)).toEqual([{ type: 1 }, { type: 1 }]);
});
