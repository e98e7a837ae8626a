/*
 * Plays the character window in a running game and compares what is on screen with the server's
 * own records. One game and one player serve all the tests, and what a test does to levels, oaths,
 * skins or stock stays for those after it. Most tests therefore set the stock they need, open a
 * tab, tap through it and then read both sides. Between tests only mocks, panels and windows are
 * cleared.
 */
import { afterAll, afterEach, beforeAll, expect, it, vi } from 'vitest';
import { paidHandlers } from '#server/api';
import type { Player } from '#server/Player';
import { changeRole, grantRole, roles } from '#server/roles/roles';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { watch } from '#test/kit/requests';
import { tap } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import { setStock } from '#test/kit/stock';
import { drag } from '#test/kit/street';
import { EventManager } from '@/core/events/EventManager';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import { RoleSkin } from '../RoleSkin';
import { rosterOrder } from '../roster/rosterOrder';

/**
 * Character ids. The stranger is not owned, and the herbalist is granted only in the test of the
 * free skin.
 */
const [HERO, NUN, HERBALIST, KNIGHT, DANCER, STRANGER] = [1, 12, 18, 25, 28, 38];
const [DIARY, GOLD, STONES] = [100111, 210001, 210002];
/**
 * The item that pays for awakenings and oaths: character 12 has item 111012.
 */
const shardOf = (id: number) => 111000 + id;

let game: TestGame;
let player: Player;

const open = (tab1: number, tab2: number, more = {}) => game.open('juese', { tab1, tab2, ...more });
/**
 * Plays each tap out before the next, so a path may name something that only the tap before it
 * opened.
 */
async function press(...paths: string[]): Promise<void> {
  for (const path of paths) await game.play(() => tap(path));
}
/**
 * An object that doesn't exist counts as not shown, so false can mean either.
 */
const shows = (path: string) => game.find(path)?.isShown ?? false;
const count = () => game.find('view_level/txt_count')!.text;

/**
 * Keeps one touch down while the game's time advances, which lets a button repeat. The point is
 * taken first, so begin and end hit the same spot even if the layout moves.
 */
async function hold(path: string, ms: number): Promise<void> {
  const { x, y } = tapPoint(path);
  stage.touch('begin', 1, x, y);
  await game.advance(ms);
  stage.touch('end', 1, x, y);
  await game.advance(100);
}

const stock = (entry: number, amount: number) => setStock(game, player, entry, amount);

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.server.accounts.get('test')!.roles[0]!;
});

afterEach(async () => {
  vi.restoreAllMocks();
  moduleLoader().hideGetItemPanel();
  for (const key of ['juese', 'jueseentry']) EventManager.dispatchEvent(GEvent.CLOSE_WINDOW, key);
  // Gives closing windows and running timers three seconds to finish, so they don't reach into the
  // next test.
  await game.advance(3000);
});

afterAll(() => game.stop());

it('leads from the city to a character and back to the same one', async () => {
  await press('NewMainCity/baseSystem/list/role', 'btn_left');
  expect([game.find('JueseEntryWindow/txt_name')!.text, game.sees('已获得')]).toEqual(['罗恩', true]);
  // Two steps to the right make another character current. Her name after going back shows that
  // the id was handed over: without `tab3`, `wayBack` returns to `jueseentry` with it.
  await press('btn_right', 'btn_right', 'btn_details');
  expect(game.sees('Lv:36')).toBe(true);
  await press('btn_back');
  expect(game.find('JueseEntryWindow/txt_name')!.text).toBe('赛琳');
});

it('leaves out a form of the hero only while the other one leads', () => {
  // Ids 1 and 2 are the two forms of the hero. With either as leader the roster keeps just that
  // one; with the nun leading it lists both.
  const forms = (leader: number) =>
    rosterOrder(GameService.role.roleArr, leader).flatMap(({ js_id }) => (js_id <= 2 ? js_id : []));
  expect([1, 2, NUN].map(forms)).toEqual([[1], [2], [1, 2]]);
});

it('shows three tabs at the maxima for a character that is not owned', async () => {
  await open(0, STRANGER);
  const parts = ['lanmu2', 'lanmu3', 'n40/btn_up', 'n40/btn_bansheng', 'n40/max1'];
  expect(parts.map(shows)).toEqual([true, false, false, true, true]);
  await press('lanmu1');
  expect([game.sees('LV.10'), shows('n16/n13')]).toEqual([true, false]);
});

it('leaves a preview even when the gacha cannot open', async () => {
  // `tab4` makes `wayBack` answer with the gacha. The window has to close even if that module
  // doesn't open, or the player would be stuck in the preview.
  await open(0, NUN, { tab4: 1 });
  expect(['lanmu3', 'lanmu0/rp', 'n40/btn_hgd', 'n40/btn_bansheng'].map(shows)).toEqual([false, false, false, false]);
  await press('btn_back');
  expect(game.find('JueseWindow')).toBeNull();
});

it("waits for the shown character's record and ignores those of others", async () => {
  // Asks for another character's record first, so the window can't do with whichever record came
  // last.
  await game.ask(12332, { js_id: HERO });
  await open(2, KNIGHT);
  expect(GameService.role.currRoleInfo!.js_id).toBe(KNIGHT);
  // Changes the oath of a character who isn't on screen. The knight's page has to keep its button
  // and must not take over the new state.
  changeRole(player, HERO, { ming: 3 });
  await game.advance(100);
  expect([shows('n15/btn_ok'), shows('n15/yjhImage')]).toEqual([true, false]);
});

it('counts by taps and holds, and never sends more than the cap needs', async () => {
  await stock(DIARY, 30);
  await open(0, KNIGHT);
  await press('n40/btn_up', 'view_level/btn_add');
  // The counter starts at 1, so one tap gives 2, and two diaries at 100 each promise 200.
  expect([count(), game.sees('+200')]).toEqual(['2', true]);
  // Held far longer than needed: the counter stops at the 30 in stock.
  await hold('view_level/btn_add', 3000);
  expect(count()).toBe('30');
  await hold('view_level/btn_jian', 1500);
  await press('JueseLevel/btn_ok');
  expect([count(), game.sees('请先选择数量')]).toEqual(['0', true]);

  await stock(DIARY, 200);
  await press('view_level/goodlist/#0');
  await hold('view_level/btn_add', 9000);
  // The counter reaches 91, yet only 74 are sent, as many as level 10 still needs. Of the 200 in
  // stock 126 are left.
  expect(count()).toBe('91');
  const sent = vi.spyOn(GameService.role, 'req12339');
  const { fight } = GameService.myDetail.myDetail;
  await press('JueseLevel/btn_ok');
  expect(sent).toHaveBeenCalledWith(KNIGHT, DIARY, 74);
  expect([roles(player)[KNIGHT]!.level, GameService.bag.getItemcountByid(DIARY)]).toEqual([10, 126]);
  expect(GameService.myDetail.myDetail.fight).toBeGreaterThan(fight);
  // Level 10 without an awakening is the cap, so closing the notice leads on to the awakening.
  await press('JueseUpgradeTip/hint');
  expect(game.sees('角色觉醒')).toBe(true);
});

it('awakens only for the whole cost', async () => {
  // One shard short of the five needed: no red dot, and the tap must change neither the awakenings
  // nor the gold.
  await stock(shardOf(DANCER), 4);
  const gold = player.count(GOLD);
  await open(0, DANCER);
  expect(shows('n40/btn_up/red_p')).toBe(false);
  await press('n40/btn_up', 'JueseLevel/btn_ok');
  expect([roles(player)[DANCER]!.jx_num, player.count(GOLD)]).toEqual([0, gold]);
  await stock(shardOf(DANCER), 5);
  // What was refused without an answer holds the next tap back for a second.
  await game.advance(1000);
  await press('JueseLevel/btn_ok');
  // The awakening costs 5000 gold and raises the cap from 10 to 20 while the level stays at 10.
  expect([game.sees('觉醒成功'), game.sees('10/20'), player.count(GOLD)]).toEqual([true, true, gold - 5000]);
  await press('JueseUpgradeTip/hint', 'JueseLevel/btn_close');
  expect([shows('n40/btn_up'), shows('n40/btn_up/red_p')]).toEqual([true, true]);
});

it('raises a skill in a dialog that stays open, until the gold is short', async () => {
  // Enough for one raise of 4000, which leaves 500. The second tap is then refused and the
  // server's level stays at 6, while the dialog already offers level 7.
  await stock(GOLD, 4500);
  await open(1, NUN);
  expect(shows('skill_1/rp_sel')).toBe(true);
  await press('n16/n13', 'btnComfirm');
  expect([game.sees('等级7'), GameService.myDetail.myDetail.gold, shows('skill_1/rp_sel')]).toEqual([true, 500, false]);
  await press('btnComfirm');
  expect([game.sees('所需道具不足'), roles(player)[NUN]!.skill[1]!.level]).toEqual([true, 6]);
});

it('swears the next oath, and celebrates only a rise', async () => {
  await stock(shardOf(NUN), 30);
  const effects = vi.spyOn(use('EffectManager'), 'playOneUIEffect');
  // Counts only the effect 7016, since other effects pass through the same method.
  const celebrations = () => effects.mock.calls.filter(([, id]) => id === 7016).length;
  await open(2, NUN);
  // The fourth oath can't be sworn before the third: the page names the missing star and hides the
  // button.
  await press('qiyue4');
  expect([game.sees('请前往激活誓约·3星'), shows('n15/btn_ok'), shows('lanmu2/rp')]).toEqual([true, false, true]);
  await press('qiyue3', 'n15/btn_ok');
  expect([game.sees('已永久解锁：防御+3%'), shows('lanmu2/rp'), celebrations()]).toEqual([true, false, 1]);
  await press('qiyue4', 'n15/btn_ok');
  expect(roles(player)[NUN]!.ming).toBe(3);
  // A drop to 0 reaches the client as a change of the same field. The count must stay at 1,
  // because only a rise is celebrated.
  changeRole(player, NUN, { ming: 0 });
  await game.advance(100);
  expect(celebrations()).toBe(1);
});

it('hands out a favour present once, and keeps later stories locked', async () => {
  const stones = player.count(STONES);
  await open(0, NUN);
  await press('n40/btn_hgd', 'getlist/#1');
  // The panel with the received items would otherwise lie over the next taps.
  moduleLoader().hideGetItemPanel();
  expect([player.count(STONES), shows('getlist/#1/n0/n4')]).toEqual([stones + 40, false]);
  await press('JueseFavorability_Popup/btn_back', 'lanmu3', '4_gushi/n7/n13/#2/n0');
  expect([game.sees('请提升好感度解锁故事'), shows('4_gushi/n7/n13/#0/n1')]).toEqual([true, true]);
  // Opening the second story moves the `n1` mark from the first row to the second.
  await press('4_gushi/n7/n13/#1/n0');
  expect(['4_gushi/n7/n13/#0/n1', '4_gushi/n7/n13/#1/n1'].map(shows)).toEqual([false, true]);
});

it('plays the first voice line of a category, and no line twice in quick succession', async () => {
  const sounds = use('GameSoundManager');
  const played = vi.spyOn(sounds.I, 'playSND');
  // `playVoice` passes this kind as the second argument, which tells spoken lines from other
  // sounds.
  const lines = () => played.mock.calls.filter(([, kind]) => kind === sounds.SOUND_TYPE_RENWU).length;
  await open(4, NUN);
  await game.advance(1000);
  // Opening the tab has already spoken the first line. Clearing the record now means that the two
  // taps on that same line must add nothing, while a change of category speaks again.
  played.mockClear();
  await game.tap('n20/#0/n0');
  await game.tap('n20/#0/n0');
  expect(lines()).toBe(0);
  await press('btn_c2');
  expect(lines()).toBeGreaterThan(0);
});

it('takes a free skin, wears it and shows it in the city', async () => {
  grantRole(player, HERBALIST);
  await game.advance(100);
  await open(5, HERBALIST);
  const sent = watch();
  await press('8_shizhuang/n7/#2');
  // With the answer 900 ms away, the second tap falls while the first request is still open. Only
  // one request may go out.
  latency.ms = 900;
  await press('"免费"', '"免费"');
  await game.advance(1000);
  latency.ms = 0;
  expect(sent(12473)).toHaveLength(1);
  await press('"穿戴"');
  expect([game.sees('春晖之束'), game.sees('已穿戴'), RoleSkin.getStyleID(HERBALIST)]).toEqual([true, true, 72018]);
  await press('8_shizhuang/n1', '"确定"');
  expect(GameService.role.mainSkinId).toBe(120018);
  // The first tap takes the skin out of the city at once, without a question, and the id falls
  // back to 0.
  await press('8_shizhuang/n1', '8_shizhuang/n7/#1', '"穿戴"');
  expect([GameService.role.mainSkinId, RoleSkin.getStyleID(HERBALIST)]).toEqual([0, 70018]);
});

it('selects the skin that is dragged into the middle', async () => {
  await open(5, NUN);
  const { x, y } = tapPoint('8_shizhuang/n7/#1');
  // The drag starts on the second skin and brings the third, the one for ￥98, into the middle
  // without a tap on it.
  await game.play(() => drag([x, y], -121));
  await game.advance(1000);
  expect([game.sees('￥98'), shows('8_shizhuang/n19')]).toEqual([true, false]);
});

it('leads from the skins back to the other tabs', async () => {
  await open(5, NUN);
  // Goes through the skins once more on the way, so the tab is left twice.
  await press('lanmu4', 'lanmu5', 'lanmu1');
  expect(shows('8_shizhuang')).toBe(false);
});

it('offers a paid skin for wearing once the payment is in', async () => {
  await open(5, NUN);
  await press('8_shizhuang/n7/#2');
  expect(game.sees('￥98')).toBe(true);
  // Reports the payment on the server's side, past the client. Every handler is called with the
  // same purchase, 812 for 98.
  for (const paid of paidHandlers) paid(player, 812, 98);
  await game.advance(100);
  expect([game.sees('￥98'), shows('8_shizhuang/n19')]).toEqual([false, true]);
});

it('resets the first character for free, and the next only for stones', async () => {
  // Without any stones the first reset can only succeed if it is free.
  await stock(STONES, 0);
  const shards = player.count(shardOf(NUN));
  await open(0, NUN);
  await press('n40/btn_up', 'btn_chongzhi', 'btn_reset', '"确定"');
  moduleLoader().hideGetItemPanel();
  expect([game.sees('Lv:1'), player.count(shardOf(NUN))]).toEqual([true, shards + 30]);
  await press('btn_back', 'btn_left', 'btn_left', 'btn_details', 'n40/btn_up', 'btn_chongzhi', 'btn_reset');
  expect(game.sees('当前源初石不足！')).toBe(true);
  await stock(STONES, 1);
  await press('btn_reset', '"确定"');
  // One stone lets the question appear but doesn't cover the cost: after the confirmation the
  // level is still 10 and the stone still there.
  expect([roles(player)[GameService.role.currId]!.level, player.count(STONES)]).toEqual([10, 1]);
});

it('tells what a reset costs since another character was reset', async () => {
  // Clears the counters straight in the server's records; the client learns of it through the
  // `req12331` below.
  for (const role of Object.values(roles(player))) role.reset = 0;
  changeRole(player, NUN, { level: 20 });
  GameService.role.req12331();
  await game.advance(100);
  await open(0, NUN);
  await press('n40/btn_up', 'btn_chongzhi', 'btn_reset', '"确定"');
  moduleLoader().hideGetItemPanel();
  EventManager.dispatchEvent(GEvent.CLOSE_WINDOW, 'juese');
  await stock(STONES, 200);
  await open(0, KNIGHT);
  // Holds the answers back for two seconds. A tap before they arrive must not ask anything, since
  // the cost isn't known yet; the same tap afterwards names 200 stones.
  latency.ms = 2000;
  await press('n40/btn_up', 'btn_chongzhi', 'btn_reset');
  expect(shows('AlertTip')).toBe(false);
  await game.advance(latency.ms);
  await press('btn_reset');
  latency.ms = 0;
  expect(shows('AlertTip') && game.find('AlertTip/n7')!.text).toBe('消耗200个源初石，返还80%的材料');
});

it('shows a level that was gained as the line broke, before more is fed', async () => {
  await open(0, NUN);
  await press('n40/btn_up');
  const { level } = roles(player)[NUN]!;
  const shown = () => game.find('JueseLevel/n4')!.text;
  expect(shown()).toBe(`等级:${level}`);
  // The level rises while the connection is down, so the client has to find the difference after
  // coming back and still show the notice.
  await reconnect(game, 'test', () => changeRole(player, NUN, { level: level + 1 }));
  await game.advance(1000);
  expect([shown(), game.find('JueseUpgradeTip')]).toEqual([`等级:${level + 1}`, expect.anything()]);
});
