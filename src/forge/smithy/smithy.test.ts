/*
 * Plays the blacksmith's windows, the furnace and the rerolls in a running game against its
 * server. Taps follow paths in the interface, game time is advanced by hand, and the checks
 * compare the texts on screen with the client's bag, the server's player and the requests sent.
 * Spies set before each test record toasts and requests and can hold requests back, to create
 * answers that come late. One player lives through all tests, so a test sets the goods that it
 * needs and puts back a changed level or global setting.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { gameHandlers } from '#server/api';
import { changeGood, findGood } from '#server/bag/equipment';
import type { Good, Player } from '#server/Player';
import { arrange } from '#server/testPlayer';
import { dungeonProgress } from '#server/world/modes/dungeon';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { loader } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { CSSocket } from '@/core/net/CSSocket';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { Socket } from '@/engine/Socket';
import { stage } from '@/engine/stage';
import type { UIButton, UIList } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs';
import { currentCrafter, lockOf } from '../synthesis/recipes';

const GOLD = 210001;
const HAMMER = 100202;
const LOCK = 100405;
const PROPS_TAB = 4;
/**
 * Gem ids rise by 1 with the cut and by 100 with the kind, so SAPPHIRE is the first cut of the
 * kind after RUBY.
 */
const RUBY = 410001;
const BEST_RUBY = 410005;
const SAPPHIRE = 410101;
const YES = 'Alert/btn1';
const PICK_FIRST = 'ReplaceEquipment/list/#0';
const BACK = 'EquipmentWindow/bg/btn_back';

let game: TestGame;
let player: Player;
let toasts: string[];
let sent: [cmd: number, data: unknown][];
/** Requests of these ids, and what follows them, are held back until `deliver`. */
let delayed: number[];
let waiting: (() => void)[];

/**
 * Looked up at each call, so that a check sees the bag as it is then and not as it was when the
 * test began.
 */
const weapon = () => GameService.bag.getContainer(0)![GameService.bag.getWearKey(1)]!;
const requests = (cmd: number) => sent.filter(([id]) => id === cmd).map(([, data]) => data);
const text = (path: string) => game.find(path)!.text;
const isOpen = () => loader().getIsCurrWin('zhuangbei');

/**
 * The time after each tap lets an answer arrive and a window open before the next path is looked
 * up.
 */
async function tap(...paths: string[]): Promise<void> {
  for (const path of paths) {
    await game.tap(path);
    await game.advance(450);
  }
}

/**
 * Emptying both lists before sending matters: with a delayed id or a waiting entry left, new
 * requests caused by the answers would be held back too.
 */
async function deliver(): Promise<void> {
  delayed = [];
  for (const send of waiting.splice(0)) send();
  await game.advance(450);
}

/**
 * Changes the goods on the server, then gives the news time to reach the client's bag.
 */
async function holds(goods: Record<number, number>): Promise<void> {
  arrange(player, { goods });
  await game.advance(100);
}

/** Opens a tab with the worn weapon on it, as the picker hands it over. */
async function withWeapon(tab: 0 | 2, fields: Partial<Good>): Promise<void> {
  // The fields change on the server's piece, while the event below hands over the client's record,
  // as the picker would.
  changeGood(player, findGood(player, weapon().id)!, fields);
  await game.open('zhuangbei', tab);
  GEvent.event.notifyEvent(tab === 0 ? GEvent.SELECTED_EQUIP : GEvent.SELECTED_EQUIP_CHONGZHU, weapon());
  await game.advance(450);
}

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.server.accounts.get('test')!.roles[0]!;
  await game.until(() => GameService.bag.getContainer(1) && GameService.scene.mySceneInfo, 'the bag has arrived');
  // Lets the windows that open after the login appear, so that the next line can close them all
  // before the first test.
  await game.advance(6000);
  loader().closeAllWindow();
});

beforeEach(async () => {
  [toasts, sent, delayed, waiting] = [[], [], [], []];
  vi.spyOn(SystemAlert.prototype, 'showTip').mockImplementation((toast) => void toasts.push(toast));
  const socket = CSSocket.getInstance();
  const sendData = socket.sendData.bind(socket);
  vi.spyOn(socket, 'sendData').mockImplementation((...request) => {
    // The data is copied, so that a later change to the same object can't alter the record.
    sent.push([request[0], structuredClone(request[2])]);
    sendData(...request);
  });
  // The real method is taken before the spy replaces it, since the spy calls it with the socket of
  // the moment.
  const { sendText } = Socket.prototype;
  vi.spyOn(Socket.prototype, 'sendText').mockImplementation(function (this: Socket, text) {
    // Once one request waits, all later ones wait as well, whatever their id. Otherwise they would
    // overtake it and reach the server in another order.
    const isDelayed = waiting.length > 0 || delayed.some((cmd) => text.includes(`"cmdid":${cmd},`));
    if (isDelayed) waiting.push(() => sendText.call(this, text));
    else sendText.call(this, text);
  });
  await holds({ [GOLD]: 1_000_000 });
});

afterEach(async () => {
  // Windows are closed while the spies are still in place, so requests or toasts caused by the
  // closing don't escape them.
  loader().closeAllWindow();
  await game.advance(200);
  vi.restoreAllMocks();
});

afterAll(() => game.stop());

describe('the window', () => {
  it('opens from the city, and gives the music back however it closes', async () => {
    const sounds = use('GameSoundManager').I;
    const before = sounds.curBgID;
    await tap('NewMainCity/bglist/com_function/btn_equip');
    await game.until(() => game.sees('请添加装备'), 'the inlay tab shows');
    expect(sounds.curBgID).toBe('jiemian7');
    // Closed from outside here, not by the back button, which is the other way in which the music
    // has to return.
    loader().closeAllWindow();
    expect(sounds.curBgID).toBe(before);
  });

  it('takes the tab as a text, and shows no page for what is no tab', async () => {
    await game.open('zhuangbei', '1');
    // The tab is already shown, so choosing it again must not ask for the recipes a second time.
    await tap('lanmu1');
    expect(requests(12294)).toHaveLength(1);
    await tap(BACK);
    // No page belongs to 7, so the window keeps its unused tab and shows nothing until a real tab
    // is tapped.
    await game.open('zhuangbei', 7);
    expect(game.sees('请添加装备')).toBe(false);
    await tap('lanmu0');
    expect(game.sees('请添加装备')).toBe(true);
  });
});

describe('inlay', () => {
  it('punches once on a double tap, exchanges a gem and takes it out', async () => {
    await holds({ [HAMMER]: 2, [BEST_RUBY]: 1, [RUBY]: 0 });
    // The three holes start in different states: 1 holds a gem, 2 is open and empty with 0, and 3
    // is still closed with -1.
    await withWeapon(0, { baoshi_1: RUBY, baoshi_2: 0, baoshi_3: -1 });
    await tap('panel2/btn', 'hole3');
    expect(toasts).toEqual(['请放入宝石', '需要打孔才可以使用该镶嵌孔']);
    // The answer is held back so that the second tap falls between request and answer. One of two
    // hammers must be left.
    delayed = [12290];
    await tap('panel3/btn', 'panel3/btn');
    await deliver();
    expect([weapon().baoshi_3, player.count(HAMMER), text('panel3/btn')]).toEqual([0, 1, '镶嵌']);

    await tap('hole1', PICK_FIRST, 'ItemTip/panel/btn1');
    // An exchange is a single request: the new gem goes in, and the old one returns to the bag
    // without being taken out first.
    expect(requests(12291)).toEqual([{ list: [{ uid: weapon().id, pos: 1, is_equip: 1, entry: BEST_RUBY }] }]);
    expect([weapon().baoshi_1, player.count(BEST_RUBY), player.count(RUBY)]).toEqual([BEST_RUBY, 0, 1]);
    await tap('panel1/btn');
    expect([weapon().baoshi_1, player.count(BEST_RUBY)]).toEqual([0, 1]);
    // Leaving the tab and coming back empties the slot, so a tap on a hole asks for a piece again.
    await tap('lanmu1', 'lanmu0', 'hole1');
    expect(toasts.at(-1)).toBe('请先添加装备');
  });

  it('takes its piece and its gem from the picker, which also empties the slot', async () => {
    await holds({ [RUBY]: 1 });
    changeGood(player, findGood(player, weapon().id)!, { baoshi_2: 0 });
    await game.open('zhuangbei', 0);
    await tap('1xiangqian/txt_name', PICK_FIRST, 'EquipTip/panel/btn_choose');
    await tap('hole2', PICK_FIRST, 'ItemTip/panel/btn1');
    // The picker's first gem can be of another kind, so the check only asks for an id from RUBY
    // upwards.
    expect([weapon().baoshi_2! >= RUBY, text('panel2/btn')]).toEqual([true, '卸下']);
    await tap('1xiangqian/slot', 'ReplaceEquipment/btn_ok');
    expect(game.sees('请添加装备')).toBe(true);
    await tap('lanmu2', '5chongzhu/item', PICK_FIRST, 'EquipTip/panel/btn_choose');
    expect([game.sees('当前属性'), game.sees('宝石镶嵌')]).toEqual([true, false]);
    await tap('5chongzhu/item', 'EquipTip/panel/btn_down');
    expect([game.sees('当前属性'), game.sees('请添加装备')]).toEqual([false, true]);
  });

  it('keeps a hole closed without a hammer', async () => {
    await holds({ [HAMMER]: 0 });
    await withWeapon(0, { baoshi_3: -1 });
    await tap('panel3/btn');
    expect([text('panel3/count'), weapon().baoshi_3]).toEqual(['打孔锤 [color=#ff5c5c]0[/color]/1', -1]);
  });
});

describe('synthesis', () => {
  const rubies = () => [0, 1, 2, 3].map((cut) => player.count(RUBY + cut));
  // Sets the other five cuts to 0, so that gems left by an earlier test can't change the counts.
  const onlyRubies = (count: number) =>
    holds(Object.fromEntries([0, 1, 2, 3, 4, 5].map((cut) => [RUBY + cut, cut ? 0 : count])));
  // Chooses the red colour and then the third quality, which asks for confirmation. The callers
  // decide what happens to the requests that follow.
  async function batchOf27(): Promise<void> {
    await onlyRubies(27);
    await game.open('zhuangbei', 1);
    await tap('btn_batch', 'colour/btn', 'colour/list/#1', 'EquipmentHechengBatch/list/#2');
    expect(text('BaoshiBatch_Tip/question')).toBe('是否将所有宝石类型合成至优良品质?');
    await tap('BaoshiBatch_Tip/btn_ok');
  }

  it('makes the chosen count, and no more than the materials allow', async () => {
    await onlyRubies(7);
    await game.open('zhuangbei', 1);
    // Two taps on plus would raise the count from 1 to 3, but 7 rubies allow only 2, which use 6.
    await tap('filter/btn', 'filter/list/#1', 'btn_plus', 'btn_plus', 'btn_hecheng');
    expect(game.sees('是否消耗碎裂的赤焰石*6进行合成？')).toBe(true);
    await tap('EquipmentHecheng_Tip/btn_ok');
    // One ruby is left over and two of the next cut are made. The order costs 2000 coins each, so
    // 996,000 of the million remain.
    expect([rubies(), player.count(GOLD), toasts.at(-1)]).toEqual([[1, 2, 0, 0], 996_000, '获得：残缺赤焰石×2']);
    await tap('btn_hecheng', 'tabs/#3', 'list_recipe/#5');
    expect([game.sees('当前合成材料不足'), loader().held.isShowing('EquipmentHecheng_Tip')]).toEqual([true, false]);
    expect(toasts.slice(-2)).toEqual(['功能尚未开放！', expect.stringMatching(/^需要通关.+第5关后解锁$/)]);
  });

  it('chooses the first recipe after an order, but keeps what was chosen since', async () => {
    await onlyRubies(18);
    await holds({ [RUBY + 1]: 9 });
    await game.open('zhuangbei', 1);
    await tap('filter/btn', 'filter/list/#1', 'list_recipe/#1', 'btn_hecheng', 'EquipmentHecheng_Tip/btn_ok');
    const first = text('list_recipe/#0/title');
    // The second recipe used three of the nine better rubies. Afterwards the first recipe is
    // selected again, while the colour filter stays.
    expect([rubies(), text('6hecheng/txt_name'), text('filter/btn')]).toEqual([[18, 6, 1, 0], first, '红色']);
    delayed = [12293];
    // The first order is still unanswered when the second recipe is chosen, so the last tap opens
    // no question.
    await tap('btn_hecheng', 'EquipmentHecheng_Tip/btn_ok', 'list_recipe/#1', 'btn_plus', 'btn_hecheng');
    expect(loader().held.isShowing('EquipmentHecheng_Tip')).toBe(false);
    await deliver();
    await holds({ [HAMMER]: 3 });
    // Neither news of the bag nor a new recipe list may reset the choice. The question then names
    // 6 gems, for the count of 2 chosen during the wait, and the first order has taken 3 of 18
    // rubies.
    GameService.bag.req12294();
    await tap('btn_hecheng');
    expect([rubies()[0], game.sees('是否消耗残缺赤焰石*6进行合成？')]).toEqual([15, true]);
  });

  it('offers a beginner the lowest gems, and says what keeps him from the rest', async () => {
    const { level } = player.detail;
    player.set({ level: 3 });
    await onlyRubies(3);
    await game.open('zhuangbei', 1);
    await tap('btn_hecheng', 'EquipmentHecheng_Tip/btn_ok');
    expect(rubies()).toEqual([0, 1, 0, 0]);
    await tap('tabs/#1');
    // The level is put back below, because later tests use the same player.
    expect(text('6hecheng/txt_message')).toBe('当前合成材料不足');
    player.set({ level });
  });

  it('shows a hidden product beside the list', async () => {
    const { level } = player.detail;
    const progress = dungeonProgress(player);
    const { cleared } = progress;
    player.set({ level: 3 });
    progress.cleared = 4;
    await game.open('zhuangbei', 1);
    await tap('tabs/#1', '6hecheng/icon');
    // The list hides the name of a product that is still locked, while the panel beside it names
    // the product and opens its tip.
    expect([text('list_recipe/#0/title'), text('6hecheng/txt_name')]).toEqual(['?????', '星银长剑']);
    expect(loader().held.isShowing('EquipTip')).toBe(true);
    player.set({ level });
    progress.cleared = cleared;
  });

  // Stages are numbered through all chapters. Chapter 1 ends with stage 5, so 7 becomes stage 2 of
  // chapter 2.
  it.each([
    [5, 1, 5],
    [7, 2, 2],
  ])('stage %i lies in chapter %i as stage %i', (need_fuben, chapter, stageNo) => {
    const recipe = { ...LocalConfig.mStove.getBSHechengArr()[0]!, need_fuben, hecheng: -2 };
    const { name } = LocalConfig.mCopy.getDxcgqData(chapter)!;
    expect(lockOf(recipe, { ...currentCrafter(), dungeon: 100 })).toBe(`需要通关${name}第${stageNo}关后解锁`);
  });

  it.each([0, 400])('lifts 27 gems to one, with the news of the bag %i ms after the answers', async (ms) => {
    const push = player.push.bind(player);
    vi.spyOn(player, 'push').mockImplementation((...news) => {
      // Only the news of the bag is late; the answers to the orders arrive as usual. The batch
      // thus has to go on before the bag shows the gems just made.
      if (ms && news[0] === 1711) game.clock.once(ms, () => push(...news));
      else push(...news);
    });
    await holds({ [GOLD]: 100_000 });
    // The coins arrive by the same delayed news, so the batch may start only after this time.
    await game.advance(ms);
    await batchOf27();
    await game.until(() => !game.sees('合成红色宝石'), 'the batch window has closed');
    // Three gems make one, so 27 take orders of 9, 3 and 1. Each order carries the id of the last
    // recipe as its batch.
    expect(requests(12293)).toEqual([9, 3, 1].map((num, i) => ({ id: 1001 + i, num, batch: 1003 })));
    expect([rubies(), GConst.IS_BATCH_GEM, text('filter/btn')]).toEqual([[0, 0, 0, 1], false, '红色']);
    expect(toasts).toEqual([]);
  });

  it('leaves out what is still locked, and goes on with the next colour', async () => {
    const { level } = player.detail;
    player.set({ level: 10 });
    // Clears six cuts of five kinds, since this batch covers all colours and would use leftovers.
    await holds(
      Object.fromEntries(
        [0, 1, 2, 3, 4, 5].flatMap((cut) => [0, 1, 2, 3, 4].map((kind) => [RUBY + 100 * kind + cut, 0])),
      ),
    );
    await holds({ [RUBY]: 27, [SAPPHIRE]: 9 });
    await game.open('zhuangbei', 1);
    await tap('btn_batch', 'EquipmentHechengBatch/list/#4', 'BaoshiBatch_Tip/btn_ok');
    await game.until(() => !game.sees('合成宝石'), 'the batch window has closed');
    // At level 10 the rubies stop at three of the third cut, although these would make one more.
    // The sapphires still go from 9 over 3 to 1.
    expect([rubies(), player.count(SAPPHIRE + 2)]).toEqual([[0, 0, 3, 0], 1]);
    player.set({ level });
  });

  // The first step makes 9 gems at 2000 coins, which is exactly 18,000. With 30,000 the second
  // step is paid too, but the third is refused.
  it.each([
    [18_000, [0, 9, 0, 0]],
    [30_000, [0, 0, 3, 0]],
  ])('ends a batch at a refusal, and shows what %i coins have used up until then', async (coins, made) => {
    await holds({ [GOLD]: coins });
    await batchOf27();
    expect([rubies(), GConst.IS_BATCH_GEM, game.sees('合成红色宝石')]).toEqual([made, false, false]);
    // The material count has to show the gems already used up, even though the batch didn't reach
    // its goal.
    expect(text('list_material/#0/amount')).toContain('0[/color] / 3');
  });

  it('starts no second batch while an answer is due, and sends no more once closed', async () => {
    delayed = [12293];
    await batchOf27();
    // The second start comes while the first order is unanswered, and the window closes before the
    // answer. Only the nine gems of that order are made, and no next step follows.
    await tap('EquipmentHechengBatch/list/#2', 'EquipmentHechengBatch/btn_close');
    await deliver();
    expect([requests(12293).length, rubies(), GConst.IS_BATCH_GEM]).toEqual([1, [0, 9, 0, 0], false]);
  });

  it('spares a locked piece that a recipe would take, and returns the gems of the others', async () => {
    const swords = () => Object.values(player.page(1)).filter(({ entry }) => entry === 320201);
    await holds({ 320201: 2, [RUBY]: 0 });
    changeGood(player, findGood(player, swords()[0]!.id)!, { l: 1, baoshi_1: RUBY });
    // Asks the server directly, past the window. With one of two swords locked the materials don't
    // suffice, so both remain.
    await game.ask(12293, { id: 2001, num: 1, batch: 0 });
    expect(swords()).toHaveLength(2);
    changeGood(player, findGood(player, swords()[0]!.id)!, { l: 0 });
    await game.ask(12293, { id: 2001, num: 1, batch: 0 });
    // After unlocking, both swords are used up and the gem set in one of them is back in the bag.
    expect([swords().length, player.count(RUBY)]).toEqual([0, 1]);
  });
});

describe('recast', () => {
  const PLAIN = '1;2;7;8';
  const lock = (row: number) => `list_old/#${row}/btn_suo`;

  it('offers to take the piece off in the picker, which stays when the tip of another closes', async () => {
    await withWeapon(2, { att3: PLAIN });
    await tap('5chongzhu/item', 'EquipTip/panel/btn_up');
    expect([game.sees('尚未选择装备'), game.sees('卸下')]).toEqual([false, true]);
    await tap('ReplaceEquipment/list/#1');
    expect(game.sees('选择')).toBe(true);
    loader().hideItemTips();
    await game.advance(500);
    expect(game.sees('装备选择')).toBe(true);
  });

  it('keeps locked attributes, and holds the window until the player decides', async () => {
    await holds({ [LOCK]: 3 });
    await withWeapon(2, { att3: PLAIN });
    // With four attributes two can be locked, so the third lock is refused and its button goes
    // back. The two locks cost all three lock items.
    await tap(lock(0), lock(2), lock(1));
    expect([game.find<UIButton>(lock(1))!.selected, text('list_cost/#2/txt')]).toEqual([false, '3/3']);
    await tap('btn_recast', lock(0), 'lanmu1', BACK);
    // The request names rows counted from 1, so rows 0 and 2 become 1 and 3.
    expect(requests(12295)).toEqual([{ uid: weapon().id, locks: [1, 3], page: 0 }]);
    expect(toasts).toEqual([
      '已达到锁定上限！',
      '请完成重铸后再进行锁定操作',
      '属性重铸尚未完成，请继续完成重铸',
      '新属性尚未保存，请完成重铸后再进行该操作',
    ]);
    // The piece keeps its old attributes until the player decides, although the lock items are
    // already spent. The window's music still plays, because going back was refused.
    expect([weapon().att3, text('list_cost/#2/txt'), use('GameSoundManager').I.curBgID]).toEqual([
      PLAIN,
      '0/3',
      'jiemian7',
    ]);
    const rolled = [0, 1, 2, 3].map((row) => text(`list_new/#${row}/txt_sec`));
    // With the answer held back, the next check proves that the new texts move to the old column
    // at once.
    delayed = [12296];
    await tap('btn_contine_recast');
    expect([0, 1, 2, 3].map((row) => text(`list_old/#${row}/txt_sec`))).toEqual(rolled);
    await deliver();
    // The locked ids 1 and 7 keep their places, and the two others are rolled.
    expect(weapon().att3).toMatch(/^1;\d+;7;\d+$/);
    await tap(BACK);
    expect(isOpen()).toBe(false);
  });

  it('asks about a pending result and about high grades, and discards', async () => {
    await withWeapon(2, { att3: '1;40' });
    // The first tap asks about the high grade that the piece already has. After the answer the
    // second tap finds a result waiting, and that question comes first.
    await tap('btn_recast', YES, 'btn_recast');
    expect(game.sees('新属性尚未替换，是否放弃本次重铸的新属性？')).toBe(true);
    await tap(YES);
    expect([game.sees('当前包含极品词条，是否继续重铸'), requests(12295).length]).toEqual([true, 1]);
    await tap(YES, 'btn_cancel_recast');
    // Two recasts were sent, and the cancelled one is reported with keep 0, so the piece stays as
    // it was.
    expect([requests(12295).length, requests(12296)]).toEqual([2, [{ uid: weapon().id, keep: 0, page: 1 }]]);
    expect([weapon().att3, GConst.HAS_CASTATT]).toEqual(['1;40', false]);
  });

  it('asks about a pending result even after high grades are asked about no more', async () => {
    await withWeapon(2, { att3: '1;40' });
    await tap('btn_recast', 'Alert/n17', YES);
    expect(DefConst.ALERT_LIST[DefConst.OTHER_ALERT]).toBe(false);
    await tap('btn_recast');
    // Turning off the question about high grades must not silence the one about a waiting result,
    // which would be lost without a word.
    expect([game.sees('新属性尚未替换，是否放弃本次重铸的新属性？'), requests(12295).length]).toEqual([true, 1]);
    await tap(YES);
    expect(requests(12295)).toHaveLength(2);
    await tap('btn_cancel_recast');
    // The settings are shared by the whole game, so they are cleared for the tests that follow.
    DefConst.ALERT_LIST.fill(false);
  });

  it('takes an answer without a piece as that to its request', async () => {
    await withWeapon(2, { att3: PLAIN });
    // The answer has no id of a piece, so the window can only match it to the request that is due.
    vi.spyOn(gameHandlers as Record<string, () => unknown>, '12295').mockReturnValue({ new_att3: '3;4;5;6' });
    await tap('btn_recast');
    expect([GConst.HAS_CASTATT, game.find<UIList>('list_new')!.numItems]).toEqual([true, 4]);
    await tap('btn_cancel_recast');
  });

  it('sends one request at a time, and the next one after a refusal without a word', async () => {
    await withWeapon(2, { att3: PLAIN });
    vi.spyOn(gameHandlers, 12295).mockReturnValueOnce(undefined);
    // Both taps fall within the delay, so the second one meets a request still unanswered.
    latency.ms = 900;
    await tap('btn_recast', 'btn_recast');
    latency.ms = 0;
    await game.advance(1000);
    expect(requests(12295)).toHaveLength(1);
    // The refusal carried no data, yet it has to end the waiting, or this tap would be ignored.
    await tap('btn_recast');
    expect(requests(12295)).toHaveLength(2);
    await tap('btn_cancel_recast');
  });

  it('shows a result whose answer went with the connection', async () => {
    await withWeapon(2, { att3: PLAIN });
    // Dropping the push loses the answer while the server keeps the result. The new connection has
    // to bring it back without a second recast.
    vi.spyOn(player.session!, 'push').mockReturnValue();
    await tap('btn_recast');
    expect(GConst.HAS_CASTATT).toBe(false);
    await reconnect(game);
    expect([GConst.HAS_CASTATT, requests(12295).length]).toEqual([true, 1]);
    await tap('btn_contine_recast');
    expect(weapon().att3).not.toBe(PLAIN);
  });

  it('keeps a result that waits while the piece is locked, and after the window was closed from outside', async () => {
    await withWeapon(2, { att3: PLAIN });
    await tap('btn_recast');
    changeGood(player, findGood(player, weapon().id)!, { l: 1 });
    await game.advance(450);
    expect([GConst.HAS_CASTATT, game.sees('继续重铸')]).toEqual([true, true]);
    // The piece is still locked at this point, so the result outlives the window and shows again
    // when the tab is opened.
    loader().closeAllWindow();
    await game.advance(450);
    await game.open('zhuangbei', 2);
    await game.advance(450);
    expect([GConst.HAS_CASTATT, game.sees('继续重铸')]).toEqual([true, true]);
    changeGood(player, findGood(player, weapon().id)!, { l: 0 });
    await tap('btn_contine_recast');
    expect([weapon().att3 === PLAIN, GConst.HAS_CASTATT, requests(12295).length]).toEqual([false, false, 1]);
  });

  it('ignores a late result of the piece before', async () => {
    await withWeapon(2, { att3: PLAIN });
    delayed = [12295];
    await tap('btn_recast');
    // Another piece takes the slot before the answer arrives, so the result no longer belongs to
    // what is shown.
    GEvent.event.notifyEvent(
      GEvent.SELECTED_EQUIP_CHONGZHU,
      GameService.bag.getContainer(0)![GameService.bag.getWearKey(2)],
    );
    await deliver();
    expect(GConst.HAS_CASTATT).toBe(false);
  });

  it('drops a pending result when the window is closed from outside, and keeps it over a new connection', async () => {
    await withWeapon(2, { att3: PLAIN });
    await tap('btn_recast');
    // A new connection alone must not drop the result; closing the window afterwards does, as this
    // piece isn't locked.
    await reconnect(game);
    expect([GConst.HAS_CASTATT, game.sees('继续重铸')]).toEqual([true, true]);
    loader().closeAllWindow();
    await game.advance(450);
    expect([GConst.HAS_CASTATT, game.sees('继续重铸')]).toEqual([false, false]);
  });
});

describe('the furnace', () => {
  const SMELT = 'RongLuSelectEquip_Tip/btn_cancel_recast';

  it('collects the ripe fruits once, and decomposes what they held', async () => {
    const stones = () =>
      GameService.bag.records(1).filter(({ entry }) => LocalConfig.getItemLInfo_type(entry) === 1017).length;
    const before = stones();
    await game.open('zhuangbei', 3);
    delayed = [13302];
    // The second tap comes while the collection is unanswered and must not send another one. The
    // single request covers all three fruits, which give three stones.
    await tap('btn_collect', 'list_fruit/#0');
    await deliver();
    expect([requests(13302), stones()]).toEqual([[{ list: { 0: 1, 1: 2, 2: 3 } }], before + 3]);
    const stone = GameService.bag.records(1).at(-1)!;
    changeGood(player, findGood(player, stone.id)!, { l: 1 });
    await tap('RongLuGetReward_Tip/list/#2', '"分解"');
    // The refused stone stays both in the bag and in the list of rewards.
    expect([toasts, stones(), !!game.find('RongLuGetReward_Tip/list/#2')]).toEqual([['物品已锁定'], before + 3, true]);
    changeGood(player, findGood(player, stone.id)!, { l: 0 });
    // Who doesn't want to be asked about the price of smelting, or about an unsaved home, means nothing else.
    DefConst.ALERT_LIST[DefConst.AL_AUTO_SAVE_STREEL] = true;
    await tap('btn_salvage');
    // The question still comes although another setting is switched off, so no stone is gone
    // before the confirmation.
    expect(stones()).toBe(before + 3);
    await tap(YES);
    DefConst.ALERT_LIST.fill(false);
    expect([stones(), text('btn_collect/txt_count')]).toEqual([before, '[color=#53ff4b]2[/color]/10']);
  });

  it('is filled by holding a button, and smelts once', async () => {
    await game.open('zhuangbei', 3);
    await tap('list_furnace/#2');
    expect(game.sees('开始熔炼')).toBe(false);
    await tap('list_furnace/#0', 'RongLuSelectEquip_Tip/tabs/#1', SMELT);
    expect(toasts).toEqual(['当前熔炼所需熔炼值不足！']);
    const { x, y } = tapPoint('list_item/#0/btn_add');
    // A slow device draws one frame while the finger taps.
    stage.touch('begin', 1, x, y);
    // One long frame passes between touch and release. This counts as a tap, so one item is added
    // and not as many as 700 ms of holding would give.
    game.clock.tick(game.clock.now + 700);
    stage.touch('end', 1, x, y);
    expect(text('list_item/#0/txt_count')).toBe('1');
    await tap('list_item/#0/btn_minus');
    stage.touch('begin', 1, x, y);
    // After 400 ms the hold hasn't begun to count, so only the first item is there. The 2000 ms
    // that follow fill the furnace at 12 items.
    await game.advance(400);
    expect(text('list_item/#0/txt_count')).toBe('1');
    await game.advance(2000);
    stage.touch('end', 1, x, y);
    expect([text('list_item/#0/txt_count'), text('txt_fruit')]).toEqual(['12', '5/5']);
    await tap('list_item/#0/btn_minus');
    await game.advance(1000);
    // News of the fruits that it doesn't wait for, as after a lost line.
    GameService.bag.req13300();
    await game.advance(450);
    // The count lowered from 12 to 11 has to survive the news, which doesn't belong to a smelting
    // of its own.
    expect(text('list_item/#0/txt_count')).toBe('11');
    delayed = [13301];
    // The last tap meets an unanswered request, so the smelting is sent and paid only once.
    await tap(SMELT, YES, SMELT);
    await deliver();
    expect([requests(13301).length, player.count(GOLD), game.sees('开始熔炼')]).toEqual([1, 992_000, false]);
    expect(text('btn_collect/txt_count')).toContain(']6[');
  });

  it('asks again a second after the fruits have found no room', async () => {
    await game.open('zhuangbei', 3);
    await tap('list_furnace/#0', 'RongLuSelectEquip_Tip/tabs/#1');
    const { x, y } = tapPoint('list_item/#0/btn_add');
    stage.touch('begin', 1, x, y);
    await game.advance(2400);
    stage.touch('end', 1, x, y);
    await tap(SMELT, YES);
    expect(toasts).toEqual(['果实栏位不足，请先领取果实']);
    // The refused attempt blocks the button for a while; after this second a tap asks again.
    await game.advance(1000);
    await tap(SMELT);
    expect(loader().held.isShowing('Alert')).toBe(true);
    loader().held.hide('Alert');
  });
});

describe('copies and rerolls', () => {
  const [FIRST, OK, SURE] = ['EquipSelectUI/list/#0', 'EquipSelectUI/btn_ok', 'AlertTip/n5'];

  // Makes the operation through the registry, as the game does. Tests that use it destroy it
  // themselves, which also removes its answer handler.
  async function started(name: 'EquipCopy' | 'EquipReset' | 'SuitReset') {
    const operation = new (use(name))();
    operation.start();
    await game.advance(450);
    return operation;
  }

  it.each([
    [100203, '请选择以下装备进行属性洗练'],
    [100204, '请选择以下装备进行套装洗练'],
    [100205, '请选择以下装备进行复制'],
  ])('item %i is used from the warehouse, and its window goes with it', async (entry, title) => {
    const { name } = LocalConfig.getItemLInfo(entry)!;
    await game.open('cangku', PROPS_TAB - 1);
    // The place of the item in the warehouse isn't fixed, so cells are tapped one after another
    // until its name appears.
    for (let cell = 0; !game.sees(name); cell++) await tap(`CangKuWin/list/#${cell}`);
    await tap('CangKuWin/panel_item/btn1');
    expect(game.sees(title)).toBe(true);
    loader().closeAllWindow();
    expect(game.sees(title)).toBe(false);
  });

  it('copies a piece once, while moulds last', async () => {
    const { entry } = weapon();
    await holds({ 100205: 1, [entry]: 0 });
    const operation = await started('EquipCopy');
    delayed = [12282];
    // The first tap on OK has no selection and only brings a toast. The last one comes while the
    // answer is due and is ignored, so one request is sent.
    await tap(OK, FIRST, OK, SURE, OK);
    await deliver();
    expect([player.count(entry), requests(12282).length, text('EquipSelectUI/num')]).toEqual([
      1,
      1,
      '[color=#f90909]0/1[/color]',
    ]);
    loader().closeAllWindow();
    // start() acts only in the closed state, so the operation is closed here before it starts
    // again.
    operation.clickCloseSelectUI();
    operation.start();
    await game.advance(450);
    // Both the mould and a selection are missing, and the shortage is the one reported.
    await tap(OK);
    expect([toasts[0], toasts.at(-1)]).toEqual(['请先选择装备', '物品数量不足']);
    expect(toasts).toContain(`获得：${LocalConfig.getItemLInfo(entry)?.name}×1`);
    operation.destroy();
  });

  it.each([
    ['EquipReset', 'att2', /^元素增益重置为.属性!$/],
    ['SuitReset', 'att1', /^套装属性重置为.+!$/],
  ] as const)('%s changes %s and shows the result', async (name, field, title) => {
    const before = weapon()[field];
    const operation = await started(name);
    await tap(FIRST, OK, SURE);
    expect(weapon()[field]).not.toBe(before);
    expect(text('EquipResultUI/title')).toMatch(title);
    // The answer has filled the list anew and so cleared the selection, which is why the next OK
    // asks for a piece.
    await tap('EquipResultUI/btn_ok', OK);
    expect(toasts.at(-1)).toBe('请先选择装备');
    operation.destroy();
  });
});
