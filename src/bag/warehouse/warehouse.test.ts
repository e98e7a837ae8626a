/*
 * Plays the warehouse, the equipment picker and the bag of a run against a test server, and checks
 * the pure rules directly. One game and one player serve the whole file, so what a test leaves
 * worn or owned is still there in the next. Tests prepare the player on the server, tap through
 * the client's interface, then compare server state, recorded requests and toasts. Time moves on
 * when a test advances it, which makes it possible to tap before an answer arrives.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { gameHandlers } from '#server/api';
import { takeOff } from '#server/bag/equipment';
import { BAG, gemsOf, HOME_BAG, isEquipment, RUN_BAG, typeOf, WORN } from '#server/bag/goods';
import type { Player } from '#server/Player';
import { startGame, type TestGame } from '#test/kit';
import { enterDungeon } from '#test/kit/dungeon';
import { reconnect } from '#test/kit/reconnect';
import { given, loader } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import * as put from '#test/states/warehouse';
import { BasicRule } from '@/config/rules/BasicRule';
import { wornKey } from '@/config/rules/equipment';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { CSSocket } from '@/core/net/CSSocket';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import { type UIList, UIRoot } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs';
import type { BagItem } from '../BagItem';
import { canWearPaired, slotForPaired } from '../dungeon/pairedWear';
import { questionFor } from './decomposeRules';
import { listTab, NO_FILTERS } from './listing';
import { offerFor } from './offers';

const SWORD = 320401;
const BETTER_SWORD = 320501;
const BEST_SWORD = 320601;
const EYE = 320409;
const OTHER_EYE = 320309;
const STONE = 320411;
const SKILL_GEM = 410405;
/** Attack gems by tier. */
const ruby = (tier: number) => 410000 + tier;
const NO_HOLES = { baoshi_1: -1, baoshi_2: -1, baoshi_3: -1 };

let game: TestGame;
let player: Player;
let toasts: string[];
let sent: { cmd: number; data: Record<string, unknown> }[];
/** Requests of these ids never reach the server. */
let lost: number[];

const settle = () => game.advance(500);
/**
 * Finds what the client tried to send, in order, including requests that were dropped on the way.
 */
const requests = (cmd: number) => sent.filter((one) => one.cmd === cmd).map(({ data }) => data);
/**
 * Reads the server's player, while `record` below reads the client's copy; the two can differ
 * until an update has been delivered.
 */
const wornIn = (slot: number) => player.page(WORN)[wornKey(slot)];
const record = (uid: number) => GameService.bag.getEquipByUid(uid)!;
const text = (path: string) => game.find(path)!.text;
/**
 * A path that is not found counts as hidden.
 */
const shows = (path: string) => game.find(path)?.visible ?? false;
const isOpen = (window: string) => loader().held.isShowing(window);
const spareCount = () => Object.values(player.page(BAG)).filter(({ entry }) => isEquipment(entry)).length;

/** All pieces and all gems, wherever they are. */
function stock() {
  // Gems in holes and loose gems go into one sorted list, a stack of three counting as three
  // entries. Moving a gem between a hole and a stack therefore leaves the result equal, while
  // losing or doubling one changes it.
  const goods = [WORN, BAG].flatMap((page) => Object.values(player.page(page)));
  const loose = goods.filter(({ entry }) => BasicRule.isType_GEM(typeOf(entry)));
  const gems = [...goods.flatMap(gemsOf), ...loose.flatMap(({ entry, num }) => Array<number>(num).fill(entry))];
  return { pieces: goods.filter(({ entry }) => isEquipment(entry)).length, gems: gems.sort() };
}

async function tap(...paths: string[]): Promise<void> {
  for (const path of paths) {
    // Each tap is followed by a pause, so the next path is looked up after the answer to the last
    // one.
    await game.tap(path);
    await settle();
  }
}

/** Two taps before any answer has come. */
async function doubleTap(path: string): Promise<void> {
  await game.advance(400);
  const { x, y } = tapPoint(path);
  // No time passes between the four phases, so the second tap meets the state that the first one
  // left on the client.
  for (const phase of ['begin', 'end', 'begin', 'end'] as const) stage.touch(phase, 1, x, y);
  await settle();
}

async function openTab(tab = 0): Promise<void> {
  // Gives earlier changes on the server time to reach the client before the window is built.
  await settle();
  await game.open('cangku', tab);
}

async function select(tab: number, isWanted: (record: BagItem) => boolean): Promise<void> {
  await openTab(tab);
  // Rebuilds the list with the same function and the default filters to learn the position of the
  // wanted record. The window counts tabs from 0 and listTab from 1, hence the added one.
  const owned = [WORN, BAG, HOME_BAG].flatMap((page) => GameService.bag.records(page));
  const placed = new Set(Object.keys(use('HouseData').I.get12480_jz()).map(Number));
  const at = listTab(owned, tab + 1, NO_FILTERS, placed).findIndex(isWanted);
  const list = game.find<UIList>('CangKuWin/list')!;
  // A cell far down may not be there to tap until the list has scrolled and had a moment to draw.
  list.scrollToView(at);
  await game.advance(100);
  await tap(`CangKuWin/list/#${at}`);
}

const selectPiece = (uid: number) => select(0, ({ id }) => id === uid);

/** A worn sword with gems of the tiers 3, 5 and 4, and a better one with two holes. */
const twoSwords = () => ({
  old: put.worn(player, 1001, SWORD, { baoshi_1: ruby(3), baoshi_2: ruby(5), baoshi_3: ruby(4) }),
  fresh: put.piece(player, BETTER_SWORD, { baoshi_3: -1 }),
});

/**
 * Expects the best gems to move first: of the tiers 3, 5 and 4, the two holes receive 5 and 4, and
 * 3 stays in the old sword.
 */
function expectInherited(old: number, fresh: number): void {
  expect(wornIn(1001)).toMatchObject({ id: fresh, baoshi_1: ruby(5), baoshi_2: ruby(4) });
  expect(gemsOf(player.page(BAG)[old]!)).toEqual([ruby(3)]);
}

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.server.accounts.get('test')!.roles[0]!;
  // The furniture bag and the scene must have arrived before the first test opens a window.
  await game.until(() => GameService.bag.getContainer(HOME_BAG) && GameService.scene.mySceneInfo, 'the bag is there');
  await game.advance(6000);
  loader().closeAllWindow();
});

beforeEach(() => {
  // Fresh arrays for each test; the spies below read these variables when called, so they write
  // into the new ones.
  [toasts, sent, lost] = [[], [], []];
  vi.spyOn(SystemAlert.prototype, 'showTip').mockImplementation((tip) => void toasts.push(tip));
  const socket = CSSocket.getInstance();
  // Bound before the spy replaces the method, otherwise the spy would call itself.
  const sendData = socket.sendData.bind(socket);
  vi.spyOn(socket, 'sendData').mockImplementation((...request) => {
    // Recorded before the check for lost ids, so a dropped request still counts as sent. The copy
    // keeps later changes to the data out of the record.
    sent.push({ cmd: request[0], data: structuredClone(request[2]) as never });
    return lost.includes(request[0]) ? (undefined as never) : sendData(...request);
  });
  put.spares(player, 0);
});

afterEach(async () => {
  for (const window of ['Alert', 'EquipTip', 'EquipTip1', 'ItemTip', 'ReplaceEquipment', 'GetItemList']) {
    loader().held.hide(window);
  }
  loader().closeAllWindow();
  // Some tests switch to paged display, which would carry over to the next one.
  GConst.CANGKU_PAGE = 0;
  await game.advance(6000);
  // The spies go last, so tips that appear during the wait are still caught.
  vi.restoreAllMocks();
});

afterAll(() => game.stop());

describe('rules', () => {
  const item = (entry: number, fields = {}) => ({ id: 1, entry, page: BAG, quality: 0, ...fields }) as BagItem;
  // The position in the arguments gives the slot, 1009 then 1010, and a 0 leaves that slot empty.
  const eyes = (...entries: number[]) =>
    Object.fromEntries(entries.flatMap((entry, i) => (entry ? [[wornKey(1009 + i), item(entry)]] : [])));

  it.each([
    [item(SWORD), [], '分解 穿戴'],
    [item(SWORD, { page: WORN }), [], '卸下'],
    [item(EYE), [OTHER_EYE], '分解 穿戴'],
    [item(EYE), [EYE], '分解 替换'],
    [item(EYE), [OTHER_EYE, OTHER_EYE], '分解'],
    [item(ruby(1)), [], '跳转'],
    [item(410401), [], '分解 跳转'],
    [item(290001), [], '分解'],
  ])('offers in case %#: $2', (offered, worn, labels) => {
    // The cases with eyes cover the paired slots: one other eye leaves a free slot, the same eye
    // is replaced, and two others leave no slot, so that wearing is not offered.
    const { buttons } = offerFor(offered, eyes(...worn));
    expect(buttons.map(([label]) => label).join(' ')).toBe(labels);
  });

  it.each([
    [SWORD, undefined],
    [BETTER_SWORD, { kind: 0, text: '确定分解至宝装备吗？' }],
    [320609, { kind: 17, text: '确定分解魔瞳吗？' }],
    [291002, undefined],
    [291003, { kind: 19, text: '当前家具比较稀有，请确认是否进行分解？' }],
    [SKILL_GEM, undefined],
    [SKILL_GEM + 1, { kind: 0, text: '确定分解魔瞳宝石吗？' }],
  ])('asks before decomposing %i', (entry, question) => {
    // The rule answers null where the table says undefined, so the two are brought together before
    // comparing.
    expect(questionFor(item(entry, { num: 8 })) ?? undefined).toEqual(question);
  });

  it.each([
    [[0, 0], true, 1009],
    [[EYE, 0], false, 1010],
    [[0, OTHER_EYE], true, 1009],
    [[OTHER_EYE, EYE], true, 1010],
    [[OTHER_EYE, OTHER_EYE], false, null],
  ])('in a run, an eye beside %j', (worn, isOffered, slot) => {
    // Checks the offer and the target slot together, as they can disagree: with the eye already in
    // 1009 and 1010 free, the piece is not offered although the slot found is 1010.
    expect([canWearPaired(eyes(...worn), 1009, EYE), slotForPaired(eyes(...worn), 1009, EYE)]).toEqual([
      isOffered,
      slot,
    ]);
  });

  it('lists placed buildings first, and nothing for an unknown tab', () => {
    const buildings = [item(290001, { id: 1 }), item(291003, { id: 2 }), item(291002, { id: 3 })];
    // Id 1 leads because it is placed. 291003 then precedes 291002, although a tie would put the
    // lower entry first. Tab 7 lies past the last type, 6, and gives an empty list.
    expect(listTab(buildings, 6, NO_FILTERS, new Set([1])).map(({ id }) => id)).toEqual([1, 2, 3]);
    expect(listTab(buildings, 7, NO_FILTERS, new Set())).toEqual([]);
  });
});

describe('the warehouse', () => {
  it('equips once on a double tap, and keeps the piece selected when it is worn and taken off', async () => {
    put.worn(player, 1001, SWORD);
    const uid = put.piece(player, BETTER_SWORD);
    await selectPiece(uid);
    await doubleTap('panel_equipment/btn_down');
    // Two taps, one request: the second must not send the piece again while the first is
    // unanswered.
    expect(requests(1728)).toEqual([{ itemid: uid, num: 1, page: BAG, r: 1, p: 1 }]);
    // No new selection happens here or two lines further on, so the panel has to follow the piece
    // as it moves between worn and bag.
    await tap('panel_equipment/"卸下"');
    expect(wornIn(1001)).toBeUndefined();
    await tap('panel_equipment/"穿戴"');
    expect(wornIn(1001)!.id).toBe(uid);
  });

  it('counts a guard stone for its suit', async () => {
    put.worn(player, 1017, STONE, { att1: '4' });
    // Weapon and stone share the same `att1`, so both count for one suit.
    await selectPiece(put.worn(player, 1001, SWORD, { att1: '4' }));
    expect([game.sees('神谕·二'), game.sees('神谕·二(')]).toEqual([true, false]);
    // The stone would otherwise stay worn in the following tests.
    player.take(WORN, wornKey(1017));
  });

  it('carries the gems over, also when a removed gem opens a new stack; cancelling equips nothing', async () => {
    const { old, fresh } = twoSwords();
    // With no loose gem of tier 3 left, one that comes out of a hole cannot join an existing
    // stack.
    player.transfer(ruby(3), -player.count(ruby(3)));
    const before = stock();
    await selectPiece(fresh);
    await tap('panel_equipment/btn_down', 'Alert/btn2');
    // In the warehouse the second button calls the whole change off. In the picker, further below,
    // it equips without the gems.
    expect(wornIn(1001)!.id).toBe(old);
    await tap('panel_equipment/btn_down');
    await doubleTap('Alert/btn1');
    expectInherited(old, fresh);
    // The stock matches the one taken before the change, and the double tap on the confirmation
    // led to a single equip request.
    expect([stock(), requests(1728).length]).toEqual([before, 1]);
  });

  it('removes no gem for a piece that the player may not wear', async () => {
    const { level } = player.detail;
    await selectPiece(twoSwords().fresh);
    // The level falls after the piece was selected, so the check has to happen when the button is
    // tapped.
    player.set({ level: 1 });
    await settle();
    await tap('panel_equipment/btn_down', 'Alert/btn1');
    // Restored before the expectation, so a failure here does not leave a level 1 player to the
    // other tests.
    player.set({ level });
    expect([requests(12292), toasts]).toEqual([[], ['等级不足']]);
  });

  it('loses nothing when the connection is cut during the transfer', async () => {
    const { fresh } = twoSwords();
    const before = stock();
    await selectPiece(fresh);
    // Drops the request that equips the piece, so the transfer is interrupted part way.
    lost = [1728];
    await tap('panel_equipment/btn_down', 'Alert/btn1');
    // Requests have to get through again before reconnecting, or the transfer could not recover.
    lost = [];
    await reconnect(game);
    await settle();
    // Nothing may be missing, and the transfer must not count as running, which could hold up the
    // next one.
    expect([stock(), use('GemTransfer').I.isRunning]).toEqual([before, false]);
  });

  it('refuses a locked piece, and decomposes an unlocked one once', async () => {
    const uid = put.piece(player, SWORD);
    await selectPiece(uid);
    await tap('panel_equipment/btn_lock', 'panel_equipment/btn_up');
    expect(toasts).toContain('上锁后的装备无法进行分解');
    await tap('panel_equipment/btn_lock');
    await doubleTap('panel_equipment/btn_up');
    // The refused attempt sent nothing, so the one request comes from the double tap after
    // unlocking.
    expect([requests(1733), spareCount(), toasts.at(-1)]).toEqual([[{ list: [uid] }], 0, '分解结束!']);
  });

  it('decomposes nothing before it knows the presets, and nothing that one of them needs', async () => {
    const [kept, spare] = [put.piece(player, 320101), put.piece(player, 320101)];
    const batch = () => tap('btn_decompose', 'menu_decompose/"罕见及以下装备"');
    // Without an answer to this request the presets stay unknown, and the rules then refuse
    // equipment of any kind.
    lost = [1942];
    await selectPiece(kept);
    await tap('panel_equipment/btn_up');
    await batch();
    await game.advance(10_000);
    // One toast for the single piece and one for the batch. After the long wait nothing has been
    // sent late either.
    expect([requests(1733), toasts]).toEqual([[], ['请稍候……', '请稍候……']]);
    // Delivers the presets by hand, naming one of two pieces with the same entry.
    GameService.battle.notify('', 1942, { 1: { name: '日常', equip: { 1001: kept } } });
    await tap('panel_equipment/btn_up');
    expect(toasts.at(-1)).toBe('该装备已在预设日常中使用，无法分解');
    await batch();
    // Presets protect by uid and not by entry, so the twin is still taken.
    expect(requests(1733)).toEqual([{ list: [spare] }]);
  });

  it('does not call a refused decomposition finished', async () => {
    await openTab();
    GameService.bag.req1733([1]);
    await settle();
    // Compares the complete list, so a success message after the refusal would fail the test.
    expect(toasts).toEqual(['物品不存在']);
  });

  it.each([0, 1])('decomposes 301 pieces in two requests and spares the protected ones (paged: %i)', async (paged) => {
    GConst.CANGKU_PAGE = paged;
    // One more than fits into a request of 300, so a second one with a single piece has to follow.
    put.spares(player, 301);
    put.piece(player, 320001, { l: 1 });
    put.piece(player, GConst.GUID_WEAPON);
    // Protected by its quality, which lies above the limit of 2 chosen below. The other three are
    // spared by lock, task and preset.
    put.piece(player, SWORD);
    const inPreset = put.piece(player, 320002, { baoshi_1: 410101 });
    vi.spyOn(BasicRule.I, 'atWeaponTask').mockReturnValue(true);
    const { gems } = stock();
    await openTab();
    expect(text('CangKuWin/capacity')).toContain('#ff8048');
    // The preset has an empty name and holds the uid as a string; neither may cost the piece its
    // protection.
    GameService.battle.notify('', 1942, { 1: { name: '', equip: { 1002: String(inPreset) } } });
    await tap('btn_decompose', 'menu_decompose/"罕见及以下装备"');
    await game.until(() => toasts.includes('分解结束!'), 'the batch has ended');
    expect(requests(1733).map(({ list }) => (list as number[]).length)).toEqual([300, 1]);
    // The four protected pieces remain with their gems, and the overlay that covers the window
    // during a batch is gone.
    expect([spareCount(), stock().gems, shows('CangKuWin/overlay')]).toEqual([4, gems, false]);
  });

  it('opens a tab at the position that was selected in the one before', async () => {
    await openTab(1);
    await tap('CangKuWin/list/#1');
    const name = text('panel_item/name');
    await tap('lanmu2', 'lanmu1');
    // The same position is selected again after going to another tab and back, so the name
    // matches.
    expect(text('panel_item/name')).toBe(name);
    // The equipment tab has fewer items than the place selected here.
    await tap('CangKuWin/list/#14', 'lanmu0');
    // The position does not exist in the shorter list, so no detail panel may be left showing an
    // old record.
    expect([shows('panel_equipment'), shows('panel_item')]).toEqual([false, false]);
  });

  it('folds an open menu when the player turns to the list', async () => {
    put.spares(player, 20);
    await openTab();
    await tap('btn_decompose');
    expect(shows('CangKuWin/menu_decompose')).toBe(true);
    // The tap goes to the list and not to the menu's button.
    await tap('CangKuWin/list/#0');
    await game.advance(500);
    expect(shows('CangKuWin/menu_decompose')).toBe(false);
  });

  it('ends a batch when the connection is cut', async () => {
    put.spares(player, 301);
    await openTab();
    // The first of two requests is dropped, so the batch hangs with the overlay up until the
    // connection is renewed.
    lost = [1733];
    await tap('btn_decompose', 'menu_decompose/"罕见及以下装备"');
    expect(shows('CangKuWin/overlay')).toBe(true);
    await reconnect(game);
    await settle();
    // All 301 pieces are still there, the second request was never sent, and no message claims
    // success.
    expect([spareCount(), requests(1733).length, toasts.includes('分解结束!')]).toEqual([301, 1, false]);
    expect(shows('CangKuWin/overlay')).toBe(false);
  });

  it('asks twice before a batch of the best qualities, and keeps to the type filter', async () => {
    put.piece(player, BETTER_SWORD);
    const [armour, kept] = [put.piece(player, 320502), put.piece(player, 320502)];
    await openTab();
    // The sword has a fitting quality but not the filtered type, so it must not appear in the
    // request.
    await tap('btn_type', 'menu_type/"衣服"', 'btn_decompose', 'menu_decompose/"至宝及以下装备"');
    await game.advance(5500);
    // The second tap of the pair falls where the next question appears, and it must not answer
    // that one too.
    await doubleTap('PortalTip/n14');
    expect(requests(1733)).toEqual([]);
    // Another device has put one of them into a preset meanwhile.
    GameService.battle.notify('', 1942, { 1: { name: '', equip: { 1002: kept } } });
    await tap('PortalTip/n14');
    // The presets are applied again at the final confirmation: of the two pieces listed at the
    // start, the one that entered a preset is left out.
    expect(requests(1733)).toEqual([{ list: [armour] }]);
  });

  it('uses the picked count of an item, whatever else changes meanwhile', async () => {
    player.gain([[200501, 3]]);
    const before = player.count(200501);
    await select(3, ({ entry }) => entry === 200501);
    // Raises the count from 1 to 2.
    await tap('panel_item/numShow/btn_plus');
    // A change to the bag refreshes the window, which must not set the picked count back to 1.
    put.piece(player, SWORD);
    await settle();
    await doubleTap('panel_item/btn1');
    // Two are gone and not four, so the double tap was used once.
    expect(player.count(200501)).toBe(before - 2);
  });

  it('uses nothing else when a hasty finger has used the last of an item', async () => {
    player.gain([[200501, 1]]);
    await select(3, ({ entry }) => entry === 200501);
    const { x, y } = tapPoint('panel_item/btn1');
    // While an answer is on its way, taps use nothing.
    for (let more = 3; more > 0; more -= Number(player.count(200501) === 0)) {
      // Keeps touching the same point without looking the button up again, also after the count
      // has reached 0. The round that empties the stack is the first of the three counted ones, so
      // two more taps follow it.
      for (const phase of ['begin', 'end'] as const) stage.touch(phase, 1, x, y);
      await game.advance(200);
    }
    await settle();
    expect(player.count(200501)).toBe(0);
    // Once the stack is empty, another item may take its place in the panel; every request must
    // still name the same record.
    expect(new Set(requests(1728).map(({ itemid }) => itemid)).size).toBe(1);
  });

  it('opens a choose-one gift', async () => {
    await select(3, ({ entry }) => entry === 200504);
    await tap('panel_item/btn1');
    // Counted after the dialog was opened, so the difference below belongs to the confirmed
    // choice.
    const boxes = player.count(200504);
    await tap('OptionalGiftTip/list/#0');
    // Removes the tip for the chosen piece, which would lie over the dialog.
    loader().held.hide('EquipTip');
    await doubleTap('OptionalGiftTip/btn_get');
    // One box is spent for one piece, and the ordinary use request is not involved.
    expect([player.count(200504), spareCount(), requests(1728)]).toEqual([boxes - 1, 1, []]);
  });

  it.each([117, 118, 119])('starts the tool of item type %i, which goes with the window', async (type) => {
    const before = UIRoot.inst.windows;
    await select(3, ({ entry }) => typeOf(entry) === type);
    // Counted with the warehouse open, so a higher number means that the tool has its own window.
    const withWarehouse = UIRoot.inst.windows.length;
    await tap('panel_item/btn1');
    await game.until(() => UIRoot.inst.windows.length > withWarehouse, 'the tool is open');
    loader().closeAllWindow();
    await settle();
    expect(UIRoot.inst.windows.length).toBe(before.length);
  });

  it('decomposes furniture', async () => {
    const before = player.count(291002, HOME_BAG);
    await select(5, ({ entry }) => entry === 291002);
    await tap('panel_building/btn_decompose');
    expect(player.count(291002, HOME_BAG)).toBe(before - 1);
  });

  it('filters by four attributes at most, and only when they are confirmed', async () => {
    await openTab();
    const all = text('CangKuWin/capacity');
    const five = [0, 1, 2, 3, 4].map((i) => `attributes/#${i}`);
    await tap('CangKuWin/btn_attribute', ...five, 'AttributeScreenTip/btn_close');
    // The fifth choice is refused with a toast, and closing without confirming leaves the list as
    // it was.
    expect([toasts, text('CangKuWin/capacity')]).toEqual([['最多选中四个词条进行筛选！'], all]);
    await tap('CangKuWin/btn_attribute', ...five.slice(0, 4), 'btn_sure');
    // No piece has all four attributes, so the confirmed filter empties the list.
    expect([text('CangKuWin/capacity'), game.sees('这里还没有物品')]).toEqual(['容量：0/300', true]);
    await tap('CangKuWin/btn_attribute', 'btn_clear', 'btn_sure');
    expect(text('CangKuWin/capacity')).toBe(all);
  });

  it('builds the list when the missing furniture bag arrives', async () => {
    // Removes the client's copy, so the tab opens without data and has to request it.
    delete GameService.bag.myGoods[HOME_BAG];
    await openTab(5);
    expect(requests(1732)).toEqual([{ page: HOME_BAG }]);
    // The list fills when the answer comes, without a further tap.
    expect(game.find<UIList>('CangKuWin/list')!.numItems).toBeGreaterThan(0);
  });

  it('turns pages by buttons, by number and by a slow swipe', async () => {
    GConst.CANGKU_PAGE = 1;
    // Worn pieces are listed too, so spares top them up to 41. At 20 a page that makes three
    // pages, the last with one piece.
    put.spares(player, 41 - Object.keys(player.page(WORN)).length);
    await openTab();
    const shown = () => [text('pager/page'), game.find<UIList>('CangKuWin/list')!.numItems];
    const enter = async (typed: string) => {
      await game.type('pager/page', typed);
      // Tapping elsewhere leaves the input field, which applies the typed number.
      await tap('CangKuWin/capacity');
    };
    const swipeRight = async (ms: number) => {
      const { x, y } = tapPoint('CangKuWin/list/#0');
      stage.touch('begin', 1, x, y);
      // The time the finger rests before moving decides whether the swipe turns the page.
      await game.advance(ms);
      stage.touch('move', 1, x + 200, y);
      stage.touch('end', 1, x + 200, y);
      await settle();
    };
    await enter('9');
    await tap('pager/btn_next');
    await enter('x');
    await swipeRight(100);
    // 9 is cut to the last page, next has nowhere to go, x is ignored, and a swipe after 100 ms is
    // too quick to count.
    expect(shown()).toEqual([' 3', 1]);
    await swipeRight(200);
    expect(shown()).toEqual([' 2', 20]);
    await tap('pager/btn_first');
    expect(shown()).toEqual([' 1', 20]);
  });
});

describe('the picker', () => {
  async function pick(...args: Parameters<ReturnType<typeof loader>['showReplaceEquip']>): Promise<void> {
    loader().showReplaceEquip(...args);
    await settle();
  }
  async function replaceWeapon(): Promise<void> {
    await settle();
    await pick(record(wornIn(1001)!.id), 0);
    await tap('ReplaceEquipment/list/#1', 'EquipTip1/panel/btn_choose');
  }
  const listed = () => game.find<UIList>('ReplaceEquipment/list')!.numItems;

  it('swaps with inheritance and closes', async () => {
    const { old, fresh } = twoSwords();
    await replaceWeapon();
    await tap('Alert/btn1');
    expectInherited(old, fresh);
    // Unlike the request from the warehouse, this one names the slot, and the picker closes once
    // the swap is done.
    expect([requests(1728), isOpen('ReplaceEquipment')]).toEqual([
      [{ itemid: fresh, num: 1, page: BAG, r: 0, p: 1, equip_type: 1001 }],
      false,
    ]);
  });

  it('finishes both halves when the new piece arrives first', async () => {
    const { old, fresh } = twoSwords();
    await replaceWeapon();
    // Stands in for the server's handler and delivers the new piece as worn before the old one
    // reaches the bag, so the client briefly sees half a swap.
    const swap = vi.spyOn(gameHandlers as Record<string, () => unknown>, '1728').mockImplementation(() => {
      // Takes the slot index off the old piece; the new one receives it.
      const { index, ...leaving } = player.page(WORN)[wornKey(1001)]!;
      const arriving = player.page(BAG)[fresh]!;
      player.take(BAG, fresh);
      player.take(WORN, index!);
      player.put(WORN, { ...arriving, index });
      player.put(BAG, leaving);
      return undefined;
    });
    await tap('Alert/btn1');
    await settle();
    swap.mockRestore();
    expectInherited(old, fresh);
  });

  it('equips without the gems on cancel', async () => {
    const { old, fresh } = twoSwords();
    await replaceWeapon();
    await tap('Alert/btn2');
    // The new piece is worn and the old one keeps its three gems.
    expect([wornIn(1001)!.id, gemsOf(player.page(BAG)[old]!).length]).toEqual([fresh, 3]);
  });

  it('exchanges two worn pieces, and forgets a move that gets no answer', async () => {
    const weapon = put.worn(player, 1001, BETTER_SWORD, NO_HOLES);
    const demon = put.worn(player, 1011, BEST_SWORD);
    await settle();
    await pick(record(weapon), 0);
    await tap('ReplaceEquipment/list/#0', 'EquipTip1/panel/btn_choose');
    expect([wornIn(1001)!.id, wornIn(1011)!.id]).toEqual([demon, weapon]);

    // The move is never answered, and the wait is long enough for the client to give it up.
    lost = [1731];
    use('ReplaceEquipment_mowang').I.reqReplace(wornKey(1011), wornKey(1001), record(weapon), record(demon));
    await game.advance(6000);
    sent = [];
    // Changes the weapon's record. A move that was still remembered could take this for its answer
    // and send the next step.
    GameService.bag.lockItem(weapon, WORN, 1);
    await settle();
    expect(requests(1728)).toEqual([]);
    player.take(WORN, wornKey(1011));
  });

  it('clears slots from the last to the first and calls back when all pieces are in the bag', async () => {
    const slots = [1003, 1004, 1005];
    const uids = slots.map((slot) => wornIn(slot)!.id);
    let pages: number[] = [];
    // Notes the pages at the moment of the callback, so a call that came too early would show a
    // piece still worn.
    const done = () => void (pages = uids.map((uid) => record(uid).page));
    use('ReplaceEquipment_mowang').I.reqClean(
      slots.map((slot) => ({ pos: wornKey(slot) })),
      done,
      {},
    );
    await game.until(() => pages.length, 'all pieces are in the bag');
    // The slots were given in rising order and are cleared in falling order.
    expect([requests(1731).map(({ index }) => index), pages]).toEqual([[1005, 1004, 1003].map(wornKey), [1, 1, 1]]);
  });

  it("refuses a demon-king slot what it can't hold, and leaves a worn piece where it is", async () => {
    const uid = put.worn(player, 1001, SWORD);
    await settle();
    await pick({ index: wornKey(1011) }, 0);
    await tap('btn_part', 'menu_part/"武器"', 'ReplaceEquipment/list/#0');
    // The refusal comes at the tap on the list, before a tip opens, and the sword stays in its
    // slot.
    expect([toasts, isOpen('EquipTip'), wornIn(1001)!.id]).toEqual([
      ['魔王槽位只能穿戴至宝及以上品质的装备'],
      false,
      uid,
    ]);
  });

  it('refuses the eye that the other slot holds', async () => {
    put.worn(player, 1009, EYE);
    await settle();
    await pick({ index: wornKey(1010) }, 0);
    await tap('ReplaceEquipment/list/#0');
    // The same eye is worn in 1009, so 1010 refuses it although the slot itself is empty.
    expect(toasts).toEqual(['已穿戴相同类型的神之瞳！']);
  });

  it('offers the other slot guard stones of another kind', async () => {
    put.worn(player, 1017, STONE);
    put.piece(player, STONE - 100);
    await settle();
    await pick({ index: wornKey(1018) }, 0);
    await tap('ReplaceEquipment/list/#0');
    // The first entry is the stone that the other slot already holds; the second is of another
    // kind and can be worn.
    expect(toasts).toEqual(['已穿戴相同类型的护石！']);
    await tap('ReplaceEquipment/list/#1', 'EquipTip/panel/btn_choose');
    expect(wornIn(1018)!.entry).toBe(STONE - 100);
  });

  it('keeps its filters when a record changes, and opens a menu again with the second tap', async () => {
    const uid = put.piece(player, 320102);
    await settle();
    await pick(null, 1);
    await tap('btn_part', 'menu_part/"衣服"');
    // Changes a record while the filter is set, which rebuilds the list.
    GameService.bag.lockItem(uid, BAG, 1);
    await settle();
    expect([listed(), shows('menu_part')]).toEqual([2, false]);
    await tap('btn_part');
    // After a choice the first tap leaves the menu closed and the second opens it.
    expect(shows('menu_part')).toBe(false);
    await tap('btn_part');
    expect(shows('menu_part')).toBe(true);
  });

  it('hands choices to the opener', async () => {
    const uid = put.worn(player, 1001, SWORD);
    await settle();
    // Watches the event bus without replacing it, so listeners still receive the events.
    const raise = vi.spyOn(GEvent.event, 'notifyEvent');
    await pick(record(uid), 5, undefined, 2);
    await tap('ReplaceEquipment/list/#0', 'ItemTip/"选择"');
    // The last argument of the opener, 2, comes back with the event, so the opener knows which
    // request the choice answers.
    expect(raise).toHaveBeenCalledWith(GEvent.SELECTED_BAOSHI, expect.objectContaining({ page: BAG }), 2);
    await pick({ index: wornKey(1001) }, 6, undefined, 0, [3, wornKey(1001), {}]);
    await tap('ReplaceEquipment/list/#0', 'EquipTip/"选择"');
    // The 3 comes from the array handed in above, and the slot key returns as the plain slot 1001.
    expect(raise).toHaveBeenCalledWith(GEvent.SELECTED_PRESET_EQUIP, [record(uid), 1001, 3]);
    await pick([], 4);
    await tap('ReplaceEquipment/"卸下"');
    expect([raise.mock.calls.some(([event]) => event === GEvent.UPLOAD_EQUIP), isOpen('ReplaceEquipment')]).toEqual([
      true,
      false,
    ]);
  });
});

describe('the bag of a run', () => {
  it('pauses the run, wears loot, replaces it through the picker and combines gems', async () => {
    put.worn(player, 1001, SWORD, { baoshi_1: ruby(2) });
    await game.play(async () => {
      await enterDungeon();
      await given('dungeonEvents.peace');
      await given('warehouse.emptyRunBag');
    });
    // Forgets the requests made while entering, so the counts below cover the open bag.
    sent = [];
    await tap('BattleMainUI/com_skill/btn_baoxiang');
    await game.until(() => game.sees('0/2000'), 'the bag is open');
    await settle();
    expect(GConst.CC_1423_FLAG).toBe(false);

    put.loot(player);
    await game.advance(15_000);
    // Looks the position up at each call, because wearing and combining change the order of the
    // bag.
    const cellOf = (entry: number) =>
      `NumenBagWindow/list/#${GameService.bag.records(RUN_BAG).findIndex((one) => one.entry === entry)}`;
    expect(game.find(`${cellOf(BETTER_SWORD)}/point3`)!.visible).toBe(true);
    await tap(cellOf(BETTER_SWORD), 'EquipTip1/panel/btn_choose');
    // Loot is worn without moving gems: no removal is requested, and the player's own sword still
    // has its gem further below.
    expect([wornIn(1001)!.entry, requests(12292)]).toEqual([BETTER_SWORD, []]);
    const before = toasts.length;
    await tap(cellOf(ruby(1)), 'ItemTip/"使用"');
    // The use has produced one gem of tier 2 and no toast.
    expect([player.count(ruby(2), RUN_BAG), toasts.slice(before)]).toEqual([1, []]);
    await tap(cellOf(ruby(2)), 'ItemTip/"使用"');
    // A single gem of tier 2 is not enough to combine, so this use ends in a toast.
    expect([toasts.slice(before), requests(1728).length]).toEqual([['合成材料不足'], 3]);

    await tap('NumenBagWindow/tabs/#1', 'equips/equip_0', 'EquipTip/"替换"');
    await tap('ReplaceEquipment/list/#0', 'EquipTip1/panel/btn_choose');
    // The player's own sword, with its gem.
    expect(wornIn(1001)).toMatchObject({ entry: SWORD, baoshi_1: ruby(2) });
    await tap('equips/equip_10');
    // Demon-king slots are refused during a run.
    expect(toasts.at(-1)).toBe('只能在主城中编辑魔王装备');
    await tap('NumenBagWindow/btn_close');
    // Closing sets the flag that opening had cleared, and request 1423 was sent once for each.
    expect([GConst.CC_1423_FLAG, requests(1423).length]).toEqual([true, 2]);
  });

  it('has what was taken off while the connection was lost', async () => {
    // Relies on the test before: the run is still going and the sword is worn again. The piece is
    // taken off on the server while the client is away.
    await reconnect(game, 'test', () => takeOff(player, wornKey(1001), RUN_BAG));
    await settle();
    // Reads the client's records, which shows that reconnecting brought the missed change along.
    expect(GameService.bag.records(RUN_BAG).some(({ entry }) => entry === SWORD)).toBe(true);
  });
});
