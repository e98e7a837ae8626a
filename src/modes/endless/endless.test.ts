/*
 * Plays the endless mode, and some screens around it, in one game that is started once and shared
 * by all the tests. The helpers set up a state or feed in a message, tap objects by their display
 * path, and wait until a text or window shows. Progress carries over from test to test, so tests
 * that need a certain node set it with `openAt` first. After each test the mocks are restored, a
 * few windows are closed, and the list of collected errors must be empty.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { FRUITS } from '#content/tables/kit/endless';
import { takeShape } from '#test/audit/shapes';
import { startGame, type TestGame } from '#test/kit';
import { arriveHome, goHome, settled } from '#test/kit/dungeonHud';
import { arriveOnNode, enterNode, isOffered, takeBlessing } from '#test/kit/endless';
import { dateText, runEvent } from '#test/kit/events';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { given, tap, touch } from '#test/kit/scenes';
import { forward } from '#test/kit/time';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { moduleLoader } from '@/core/openModule';
import type { RankBoard } from '@/core/player/rankBoards';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { UILoader, UIObject } from '@/engine/ui';

let game: TestGame;
const put = (state: string, ...args: unknown[]) => game.play(() => given(state, ...args));
/**
 * Feeds a message to the client by its number, so a test can play the server's part without a
 * request going out first.
 */
const tell = (cmd: number, data: object) => put('dungeonHud.tell', cmd, data);
const shows = (text: string) => game.until(() => game.sees(text), `"${text}" shows`);
const overview = () => GameService.endless.getOverviewData();
const coins = () => LocalConfig.mEndless.getCfdTotal();
/**
 * Gives one entry id per tool slot, with 0 for an empty one, so a result like [7, 0, 0, 0, 8]
 * proves the positions as well as the fruits.
 */
const tools = () => GameService.endless.getToolData().map((item) => item?.entry ?? 0);
const urlOf = (path: string) => game.find<UILoader>(path)?.url;
async function press(...paths: string[]): Promise<void> {
  // Taps run strictly one after another, because a later path may lie in a window that an earlier
  // tap opens.
  for (const path of paths) await game.play(() => tap(path));
}
/**
 * The text is only waited for; the tap goes to the first button of the item tip, whatever the text
 * is.
 */
async function pressText(text: string): Promise<void> {
  await game.advance(1000);
  await shows(text);
  await press(`ItemTip/panel/btn1`);
}
/**
 * Clears the node, leaves it by way of the confirmation panel, and returns once the settlement is
 * reached.
 */
async function passNode(): Promise<void> {
  await put('dungeon.clear');
  await game.advance(1500);
  await press('BattleMainUI/n102', 'GoBackPanel/n5');
  await game.play(settled);
}
/**
 * The state goes in before the window opens, so the window starts out from it.
 */
async function openAt(...state: number[]): Promise<void> {
  await put('endless.reached', ...state);
  await game.open('wujinmoshi');
  await game.advance(1500);
}

vi.setConfig({ testTimeout: 120_000, hookTimeout: 120_000 });
beforeAll(async () => {
  game = await startGame({ content: true });
});
afterEach(async () => {
  vi.restoreAllMocks();
  // The game runs on into the next test, so windows left open would still be there. Those that are
  // not open are skipped.
  for (const name of ['PrepareForBattleWindow', 'EndlessWin', 'MijingWin', 'Rank_Sub']) {
    game.find<UILoader & { closeWindow(): void }>(name)?.closeWindow();
  }
  // Longer than the one-second wait between two fruits, so that a cool-down begun in one test does
  // not reach into the next.
  await game.advance(1100);
  // `splice(0)` empties the list while handing over its contents, so an error fails the test it
  // happened in and not the following ones as well.
  expect(game.errors.splice(0)).toEqual([]);
});
afterAll(() => game.stop());

test('from the lobby through two nodes: blessings, an altar, fruits and coins are kept by a win, lost by a defeat', async () => {
  await press('NewMainCity/bglist/com_function/btn_mijing');
  await game.until(() => game.find('MijingWin'), 'the lobby opens');
  await game.advance(700);
  await press('MijingWin/list/#1/gate');
  await game.until(() => game.find('EndlessWin'), 'the endless window opens');
  await game.advance(700);
  await game.play(() => enterNode(3));
  expect(isOffered()).toBe(true);
  // The line-up has said so of everybody who is unhurt.
  expect(game.sees('100/100')).toBe(true);
  // However late the answer is, a second tap pays for no offer that nobody sees.
  latency.ms = 2000;
  for (let taps = 0; taps < 2; taps++) {
    await press('DungeonsJitanTip/btn_refresh');
    await game.advance(1100);
  }
  // Both taps come before the first answer: the second falls at about 1100 ms, the answer not
  // before 2000 ms. These 4000 ms let it arrive, so the balance checked below is final.
  await game.advance(4000);
  latency.ms = 0;
  expect(coins()).toBe(62);
  await game.play(takeBlessing);
  expect(GameService.endless.getBuffData()?.buff).toHaveLength(4);

  await press('BattleMainUI/n93/#2', 'EndlessGoodsView/n4/#2');
  await pressText('携带');
  expect(tools()).toEqual([FRUITS.life, FRUITS.shell, FRUITS.energy, 0, 0]);
  await press('EndlessGoodsView/n6');
  await put('dungeon.toughen', 50);
  await put('dungeon.fight');
  await game.advance(500);
  // The index counts from 0, so 1 is the second slot, where the shell was just found.
  const shells = () => GameService.endless.getToolGoodsByIndex(1);
  const [had, second, third] = [shells()!, 'BattleMainUI/n93/#1', 'BattleMainUI/n93/#2'];
  // An item's stock is split into what was held before and what this node brought, so both parts
  // have to be added up.
  const count = had.num + had.num_temp;
  // Within a second only one is eaten.
  await press(second, third);
  // The first value is the number of shells eaten, the second tells whether the third slot is
  // empty. With 3 shells before and 2 left it gives 1; if the last one is eaten and the slot
  // empties, the missing counts are taken as 0.
  const isEaten = () => [count - (shells()?.num ?? 0) - (shells()?.num_temp ?? 0), tools()[2] === 0];
  expect(isEaten()).toEqual([1, false]);
  await game.advance(1000);
  await press(third);
  // The shell count must still be 1: the later tap eats the fruit in the third slot and nothing
  // else.
  expect(isEaten()).toEqual([1, true]);
  expect(game.find('BattleMainUI/map/n69')?.visible).toBe(true);
  await put('dungeon.clear');
  await shows('获得：');
  expect(game.find('BattleMainUI/map/n69')?.visible).toBe(false);
  await put('dungeon.toEvent', 1, 8);
  await game.advance(3000);
  // The message about the cleared node has to be gone first. Otherwise the wait for the same text
  // below would be met by the old message and prove nothing about the altar.
  expect(game.sees('获得：')).toBe(false);
  GameService.endless.reqGujitan(1);
  await shows('获得：');
  // One more than the four blessings held since the offer was taken.
  await game.until(() => GameService.endless.getBuffData()?.buff?.length === 5, 'the altar has blessed');
  await game.advance(1000);
  GameService.endless.reqExit();
  await game.play(settled);
  const { mEndless } = LocalConfig;
  // The balance expected after the win: the coins held now, plus the base amount and the interest.
  // It is worked out here because the amounts have to be read before the next node begins.
  const won = coins() + mEndless.getCfdBase2() + mEndless.getCfdExtra();
  const found = Object.values(GameService.endless.getBagData()).filter(({ num_temp }) => num_temp > 0);
  const loot = found.map((_, i) => game.find(`SettlementWindow/n0/goodList1/#${i}/txt`)?.text);
  // The settlement shows the whole stock of an item that was gained here, not the gain alone: 2
  // held and 1 new are shown as 3.
  expect(loot).toEqual(found.map(({ num, num_temp }) => String(num + num_temp)));

  await press('SettlementWindow/n0/n31/#2');
  await game.play(arriveHome);
  await game.play(arriveOnNode);
  // The win leads on to node 5 of stage 14. The 134 agrees with `nodesUpTo(14004)`: 10 × (14 − 1)
  // + 4.
  expect([GameService.copy.endlessIndex, coins(), GConst.ENDLESS_NIGHTMARE]).toEqual([14005, won, 134]);
  await game.play(takeBlessing);
  // A string is a snapshot that later changes to the live bag cannot touch.
  const bag = JSON.stringify(GameService.endless.getBagData());
  await put('dungeon.fight', 'elite');
  await put('dungeon.win');
  // The balance must really rise above `won` first, or the check after the defeat could not show
  // that these coins are taken back.
  await game.until(() => coins() > won, 'the kills pay');
  await put('dungeon.die');
  GameService.copy.req12317();
  await game.play(settled);
  await press('SettlementWindow/n0/n31/#1');
  await game.play(arriveHome);
  await shows('进入第14夜·5');
  await game.advance(1000);
  // The defeat restores the balance from before the node and counts no further clear. Of the bag
  // only the item ids are compared, not the amounts.
  expect([coins(), overview()?.today, Object.keys(GameService.endless.getBagData())]).toEqual([
    won,
    1,
    Object.keys(JSON.parse(bag)),
  ]);
  await press('PrepareForBattleWindow/n0/n3');
  await shows('主战角色已阵亡，无法进入无尽噩梦');
  // Removes the question without answering it, so that the line-up beneath is still there to be
  // closed by its own button.
  use('EndlessCommon').I.clearTip();
  await press('PrepareForBattleWindow/n0/btn_close');
  await game.until(() => game.find('EndlessWin'), 'the line-up leads back');
});

test('a night that was left for too long is over, and the next one offers its blessings again', async () => {
  await openAt(3003, 3);
  await game.play(() => enterNode(3));
  // Three hours pass while the connection is down, so the game learns only on its return that the
  // run has ended.
  await reconnect(game, 'test', () => game.play(() => forward(3 * 3_600_000)));
  await game.until(() => game.find('OfflineTip'), 'the notice shows');
  expect(isOffered()).toBe(false);
  await press('OfflineTip/n17');
  await game.play(settled);
  await game.play(goHome);
  // The same progress as before, so a new offer can only come from the night having started
  // afresh.
  await openAt(3003, 3);
  await game.play(() => enterNode(3));
  expect(isOffered()).toBe(true);
  await game.play(goHome);
});

test('the boss ends the difficulty; the next one waits until the gift is claimed', async () => {
  // The node after 10009 is 10010, the boss of stage 10. As 10 / 10 = 1, that stage is the last of
  // the first difficulty.
  await openAt(10009, 9);
  await game.play(() => enterNode(9));
  await game.play(takeBlessing);
  await passNode();
  await game.play(goHome);
  await game.open('wujinmoshi');
  await press('EndlessWin/n34', 'EndlessWin/n30');
  await shows('目前通关最高难度奖励未领取！');
  expect(urlOf('EndlessWin/n21/g10')).toContain('bx_1');
  // Copies the number before the claim, so the comparison below has a fixed starting point.
  const { ingot } = GameService.myDetail.myDetail;
  await press('EndlessWin/n21', 'EndlessWin/n23/n5', 'EndlessGiftDetailTc/n3/#0');
  expect(GameService.myDetail.myDetail.ingot).toBe(ingot + 30);
  expect(urlOf('EndlessGiftDetailTc/n3/#0/img_s1')).toContain('s4');
  expect(game.sees('第11夜·1')).toBe(true);
  // Claiming the same gift a second time is refused.
  GameService.endless.req12451(10010);
  await shows('请求无效');
});

test('a gift leads back to the node where the player stands', async () => {
  // 13010 is the boss node of stage 13, so the next node is 14001, the first of stage 14.
  await openAt(13_010, 12);
  await press('EndlessWin/n14');
  // The window now shows some other stage, so the taps that follow prove that claiming the gift
  // brings it back.
  expect(game.sees('第14夜·1')).toBe(false);
  await press('EndlessWin/n23/n5', 'EndlessGiftDetailTc/n3/#0', 'EndlessGiftDetailTc/n4', 'EndlessWin/n23/n3/#0');
  await game.until(() => game.find('PrepareForBattleWindow'), 'the line-up opens');
  expect(overview()).toMatchObject({ gift_list: { 13010: 1 }, select: 14_001 });
});

test('taps are refused when too fast, locked or without clears; a reset is asked for', async () => {
  await openAt(3003, 2, 20);
  // The second tap follows at once, so it falls within the limit on fast clicks. That is why two
  // notices are expected, one for the locked node and one for the haste.
  await game.tap('EndlessWin/n15');
  await game.tap('EndlessWin/n23/n3/#0');
  await shows('当前无尽噩梦未开启，请前往挑战无尽噩梦3层');
  await shows('点击过于频繁');
  await game.advance(600);
  // `#3` is the fourth node, 3004, which is next after 3003. It is refused because no clears are
  // left.
  await press('EndlessWin/n23/n3/#3');
  await shows('当前剩余通关次数不足!');
  await press('EndlessWin/n13', 'EndlessWin/n23/n3/#4', 'ModeQuestion/n4');
  // Declining the reset leaves the current node alone; agreeing to it below moves the player to
  // 2001, the first node of stage 2.
  expect(overview()?.select).toBe(3004);
  await press('EndlessWin/n23/n3/#4', 'ModeQuestion/n1');
  expect(overview()?.select).toBe(2001);
  // A reset that the cool-down swallows still opens the line-up.
  const sent = vi.spyOn(GameService.endless, 'req12457');
  await press('EndlessWin/n12');
  await game.advance(400);
  latency.ms = 300;
  // This direct call starts the cool-down, and the answer takes 300 ms. The tap below asks for the
  // same reset within that time, so the spy may see one request only, yet the line-up must open.
  GameService.endless.reqLevelReset(2001);
  await game.tap('EndlessWin/n23/n3/#0');
  await game.until(() => game.find('PrepareForBattleWindow'), 'the line-up opens');
  latency.ms = 0;
  expect(sent.mock.calls).toEqual([[2001]]);
});

test('who looks at another difficulty comes back to the node where they stand', async () => {
  // Stage 11 belongs to the second difficulty, since 11 / 10 rounded up is 2. Agreeing to the
  // reset puts the player on 11001.
  await openAt(11_003, 10);
  await press('EndlessWin/n10', 'ModeQuestion/n1');
  expect(overview()?.select).toBe(11_001);
  for (const difficulty of ['n29', 'n30']) {
    await press('EndlessWin/n34', `EndlessWin/${difficulty}`);
    await game.advance(1500);
  }
  // `#0` stands for 11001 only if the window has come back to stage 11 after the two visits
  // elsewhere.
  await press('EndlessWin/n23/n3/#0');
  await game.until(() => game.find('PrepareForBattleWindow'), 'the line-up opens');
});

test('a new fruit asks for the first free slot, once a second, and one that comes again keeps its slot current', async () => {
  const fruit = (entry: number, pos: number, num = 1) => ({ entry, num, num_temp: 0, pos });
  // The request is swallowed, so no fruit ever gets the slot it asked for and slot 2 stays free
  // throughout.
  const sent = vi.spyOn(GameService.endless, 'req12460').mockImplementation(() => {});
  // Slots 1 and 3 are taken, which makes 2 the first free one.
  await tell(12459, { bag: { 7: fruit(7, 1), 8: fruit(8, 3) } });
  // This fruit already has slot 1, so its count rises to 5 and no slot is requested.
  await tell(12461, { type: 1, item: fruit(7, 1, 5) });
  // Fruit 9 asks for slot 2; fruit 10 comes within the same second and sends nothing.
  for (const entry of [9, 10]) await tell(12461, { type: 1, item: fruit(entry, 0) });
  await game.advance(1000);
  await tell(12461, { type: 1, item: fruit(11, 0) });
  // Fruit 6 was never in the bag, so the message must leave slot 2 empty.
  await tell(12461, { type: 4, item: fruit(6, 2) });
  await tell(12461, { type: 4, item: fruit(8, 5) });
  await game.advance(200);
  // Each call reads as `ToolMove.up`, the slot, then the fruit. Fruit 11 asks for slot 2 again
  // because fruit 9 never received it.
  expect(sent.mock.calls).toEqual([
    [1, 2, 9],
    [1, 2, 11],
  ]);
  expect([tools(), GameService.endless.getToolGoodsByIndex(0)?.num]).toEqual([[7, 0, 0, 0, 8], 5]);
});

test('the question passes its parameters, is cleared in silence, and remembers its box', async () => {
  const { I: common } = use('EndlessCommon');
  // The yes handler records the tick box itself, as a screen does that wants its question to stay
  // away later.
  const [yes, no] = [vi.fn(() => common.checkSelectTip()), vi.fn()];
  const ask = () => common.showEndlessSelectTip('?', 'never', false, 'yes', 'no', yes, no, [1, 2]);
  ask();
  common.clearTip();
  ask();
  common.closeTip();
  ask();
  await game.advance(500);
  await press('ModeQuestion/n14', 'ModeQuestion/n1');
  // The question is put three times. `clearTip` calls neither handler, `closeTip` calls the no
  // handler with 2, and the tap on yes passes 1 and 2. The ticked box then keeps
  // `canShowSelectTip` false.
  expect([yes.mock.calls, no.mock.calls, common.canShowSelectTip()]).toEqual([[[1, 2]], [[2]], false]);
});

test("the blessing list adds the node's own blessing once, however often it opens", async () => {
  const reply = { id: -1, buff: [1, '0;9'] };
  for (let i = 0; i < 2; i++) use('EndlessBuffTc').Ins.showDialog(reply);
  await game.advance(500);
  // Two blessings from the reply and one from the node. If the node's blessing were added to the
  // reply itself, the second opening would show four.
  expect(game.find('EndlessBuffTc/n0/n7')).toMatchObject({ numItems: 3 });
  await press('EndlessBuffTc/n0/n7/#1');
  expect([game.sees('噩梦之力'), game.sees('灼烧')]).toEqual([true, true]);
  // Two touches, because the details lie over the list and both have to go.
  for (let i = 0; i < 2; i++) await game.play(() => touch({ x: 60, y: 300 }));
  expect(game.sees('无尽祝福')).toBe(false);
});

test('the lobby sorts by the unlock rule, and marks the tower when a gift waits', async () => {
  const [row] = LocalConfig.mCopy.getMijingDic();
  const conditions = ['9;1', '0;5', '2;999', '1;7_99', '0;-1', '3;23'];
  // Six copies of one real row that differ in id, condition and name, so the order of the list can
  // depend on nothing but the condition and the id.
  const rows = conditions.map((condition, i) => ({ ...row!, id: i + 1, condition, name: `realm ${i + 1}` }));
  vi.spyOn(LocalConfig.mCopy, 'getMijingDic').mockReturnValue([...rows, { ...row!, id: 7, show: -1 }]);
  // Id 7 is the row with `show` at -1, and id 8 has no row at all.
  expect([1, 2, 3, 4, 5, 6, 7, 8].map(use('MijingEvent').unLock)).toEqual([undefined, -2, 0, 1, 0, 1, -1, -2]);
  // The sample account has a gift waiting, so the test answers in the server's place.
  for (const request of ['req12430', 'req12438'] as const) vi.spyOn(GameService.trialTower, request).mockReturnValue();
  await game.open('mijing', 0);
  const names = conditions.map((_, i) => game.find(`MijingWin/list/#${i}/gate/caption`)?.text.at(-1));
  // The last character of each name is the id. Rows 4 and 6 with result 1 come first, then 3 and 5
  // with 0, then 2 with -2, and 1 without a result last; equal results keep the order of their
  // ids.
  expect(names.join('')).toBe('463521');
  const opened = vi.spyOn(moduleLoader(), 'loadModuleRes');
  // The third place holds realm 3, which is not unlocked, so the tap must load nothing.
  await press('MijingWin/list/#2/gate');
  expect(opened).not.toHaveBeenCalled();
  const isMarked = () => game.find('MijingWin/list/#0/red_p')?.visible ?? false;
  // Gift 3 is already taken, and gift 5 is open but lies above level 4, so nothing waits yet. At
  // level 5 below it becomes due.
  await tell(12430, { id: 0, level: 4, gift_list: { 5: 0, 3: 1 } });
  await game.advance(200);
  expect(isMarked()).toBe(false);
  await tell(12430, { id: 0, level: 5, gift_list: { 5: 0 } });
  await game.advance(200);
  expect(isMarked()).toBe(true);
});

test('the despair echo follows the server', async () => {
  await game.open('dungeons');
  await press('DungeonsWindow/btn_echo', 'JuewangTip/btn_plus');
  expect(game.find('JuewangTip/level')?.text).toBe('2');
  await press('JuewangTip/btn_close', 'DungeonsWindow/panel/btn_close');
});

test('the boards are kept apart, and a new record moves the player up', async () => {
  await press('NewMainCity/bglist/com_function/btn_rank/n4');
  await shows('排名第：2');
  await put('dungeonHud.set', { shenyuan_highest: 70 });
  const { myrank } = await game.ask<RankBoard>(12360, { type: 0 });
  expect([myrank?.rank, game.find('Rank_Sub/n1/rank1/cengshu')?.text]).toEqual([1, '{深渊70层}']);
  await press('Rank_Sub/n1/n60/#2');
  expect(game.texts()).toContain('排名第：10');
  // The second board keeps its own rank and its own 35, although a record of 70 has just been set
  // on the first.
  expect(game.sees('{破败35层}')).toBe(true);
});

test("the prize tip of the ruined domain closes when the fog island's time is up", async () => {
  const { MIWU_ID, RDOMAIN_ID } = use('huodongRule');
  // The event ends six seconds from now, so the 7000 ms below carry the game past its end while
  // the tip is open.
  runEvent(MIWU_ID, { time3: dateText(GameService.getServerTime() + 6000) }, 0);
  runEvent(RDOMAIN_ID);
  await game.open('rank', { tap: 2 });
  await press('Rank_Sub/n1/n61');
  expect(game.sees('蒂斯蒂娜·春晖之束')).toBe(true);
  await game.advance(7000);
  expect(game.sees('蒂斯蒂娜·春晖之束')).toBe(false);
});

test('the tip about coins closes when the screen changes its shape, and with it what it lies beside', async () => {
  await openAt();
  await press('EndlessWin/n23/n4');
  const before = game.find('EndlessEMBTip');
  takeShape('at 4:3');
  const after = game.find('EndlessEMBTip');
  // The shape is put back before the check, so a failure here does not leave the screen at 4:3 for
  // the tests that follow.
  takeShape(null);
  expect([before, after]).toEqual([expect.anything(), null]);
});

test('on a tablet a question has its text above its buttons, not below its title', async () => {
  takeShape('at 4:3');
  use('EndlessCommon').I.showEndlessTip('?', 'yes', 'no');
  await game.advance(500);
  const [title, text] = ['title', 'n2'].map((name) => game.find<UIObject>(`ModeQuestion/${name}`)!);
  expect(text!.y).toBeGreaterThan(title!.y + title!.height);
  use('EndlessCommon').I.clearTip();
  takeShape(null);
});

test('a question that is open when the next scene arrives ends with the screen that asked it', async () => {
  moduleLoader().closeAllWindow();
  await openAt(10_009, 9);
  // `#9` is the tenth node, 10010, the one that comes after 10009.
  await press('EndlessWin/n23/n3/#9');
  await game.advance(1500);
  await game.tap('PrepareForBattleWindow/n0/n3');
  use('EndlessCommon').I.showEndlessTip('?', 'yes', 'no');
  // Proves that the question was really up before the scene arrives; without this the last check
  // could pass for a question that never opened.
  expect(game.find('ModeQuestion')).not.toBeNull();
  await game.play(arriveOnNode);
  expect(game.find('ModeQuestion')).toBeNull();
});
