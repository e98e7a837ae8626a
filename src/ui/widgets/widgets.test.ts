/*
 * Drives the item cells, the picture loader, the buff window and the window of gained items on a
 * headless stage, without a server or real dialogs. Taps are emitted as events straight on lists
 * and cells. A stub of the module loader writes each tip that it is asked for into the shared
 * `tips`, which is emptied before each test and then compared as a whole, so a doubled listener
 * shows up as an extra entry. Flags set on shared objects such as the guide manager, `GConst` or
 * `WebParamInfo` are put back by hand, since later tests see the same objects.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import '@/bag';
import '@/battle/fx';
import '@/core/player';
import '@/modes';
import '@/story/guides';
import { Texture } from 'pixi.js';
import common from '#content/ui/common';
import { cellList } from '#content/ui/kit';
import newCommon from '#content/ui/new_common';
import { loadSampleTables } from '#test/kit/tables';
import { GConst } from '@/core/const/GConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { OtherUtil } from '@/core/OtherUtil';
import { provide, type Registry, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ManualClock, setClock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import { res } from '@/engine/res';
import { stage } from '@/engine/stage';
import { type UIComponent, type UIList, UIPackage } from '@/engine/ui';
import { component, definePackage } from '@/engine/ui/author';
import { GetItemList } from '../dialogs/GetItemList';
import { CommonItem } from './CommonItem';
import { CommonItemList_restrict } from './CommonItemList_restrict';
import { CommonItemListCom } from './CommonItemListCom';
import { CommonNewItemList } from './CommonNewItemList';
import { ItemGrid2 } from './ItemGrid2';
import type { ItemListBase } from './ItemListBase';
import { MyGLoader } from './MyGLoader';
import { NewButt_MWin } from './NewButt_MWin';

/**
 * One component that holds nothing but a list, so that a cell list can be tried without a window
 * around it.
 */
const pack = definePackage('widgets', { list: component([900, 300], { list: cellList([0, 0, 900, 300]) }) });
const SWORD = 100101;
const COIN = 210001;
/**
 * Each entry holds the arguments of one call. The stub closes over this very array, so it is
 * emptied through its length or `splice`, not replaced.
 */
const tips: unknown[][] = [];
const newList = () => (UIPackage.createObject('widgets', 'list') as UIComponent).getChild<UIList>('list')!;
/**
 * Emits the list's own event with the cell's view, so neither a position nor a hit test plays a
 * part.
 */
const tap = (list: UIList, index: number) => list.emit(Ev.CLICK_ITEM, list.itemView(index));

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  setClock(new ManualClock());
  await stage.init({ headless: true });
  for (const one of [common, newCommon, pack]) UIPackage.add(one, () => null);
  loadSampleTables();
  tips.length = 0;
  const loader = {
    showItemTips: (...args: unknown[]) => tips.push(args),
    showItemTips_withWear: (...args: unknown[]) => tips.push(['worn', ...args]),
    hideGetItemPanel() {},
  };
  // Every `getInstance()` gives the same stub, so whichever class asks for a tip, the call ends in
  // `tips`. The double cast is needed because the stub has just three methods of the real loader.
  provide({ LoadModuleManager: { getInstance: () => loader } } as unknown as Partial<Registry>);
});

test('rewards fill cells, and a tap opens the tip once', () => {
  const list = newList();
  const rewards = new CommonNewItemList(list);
  // Filled twice on purpose: the single tip found below shows that a second fill replaces the
  // first and adds no second listener.
  rewards.setArray([`${COIN};500`]);
  rewards.setArray([`${COIN};1200`, '0;3', String(COIN)]);
  // Entry 0 leaves its cell without a count even though it names 3, and an entry without a count
  // shows none either.
  expect([0, 1, 2].map((i) => list.itemView<UIComponent>(i)!.getChild('txt')!.text)).toEqual(['1200', '', '']);
  for (const index of [0, 1]) tap(list, index);
  // `splice(0)` hands over the tips and empties the array at once. Two cells were tapped but one
  // tip came, so the cell of entry 0 opens nothing.
  expect(tips.splice(0)).toEqual([[1, { entry: String(COIN), num: '1200' }, -1]]);
  const other = newList();
  // After the move the old list has to be deaf: its tap adds no tip, while the same tap on the new
  // list adds one.
  rewards.setList(other);
  rewards.setArray([`${COIN};7`]);
  tap(list, 0);
  expect(tips).toEqual([]);
  tap(other, 0);
  expect(tips).toHaveLength(1);
  rewards.destroy();
  // A second `destroy` has to pass without an error.
  rewards.destroy();
  // Rows are drawn again and again.
  CommonNewItemList.of(other).setArray([`${COIN};8`]);
  CommonNewItemList.of(other).setArray([`${COIN};9`]);
  tap(other, 0);
  // One tip is left from before and one is new, so two calls of `of` on the same list still answer
  // a tap once.
  expect(tips).toHaveLength(2);
  CommonNewItemList.of(other).setArray(null);
  expect(other.numItems).toBe(0);
});

// The two classes differ in the loader method they call, which the stub marks with 'worn', and in
// the last argument, -1 or -2.
test.each<[new (list: UIList) => ItemListBase, number, unknown[]]>([
  [CommonItem, COIN, [1, { entry: String(COIN), num: '1' }, -1]],
  [CommonItemList_restrict, SWORD, ['worn', 1, { entry: String(SWORD), num: '1' }, -2]],
])('%o opens tips in its own mode', (List, item, expected) => {
  const list = newList();
  new List(list).setArray([`${item};1`]);
  tap(list, 0);
  expect(tips).toEqual([expected]);
});

test('the first steps of new players keep their reward cells still', () => {
  const list = newList();
  const guide = use('NGManager').I;
  new CommonItemListCom(list).setArray([`${COIN};1`]);
  for (const step of [2, 3, 5, 6]) {
    // Four steps are tapped through and two tips are expected, so two of these steps hold the tip
    // back.
    guide.newer1001 = step;
    tap(list, 0);
  }
  guide.newer1001 = 0;
  expect(tips).toHaveLength(2);
});

test('a single cell hands over what it shows', () => {
  const seen: unknown[] = [];
  // The first argument is the `this` of the second, so each tap pushes what the cell hands over
  // into `seen`.
  const cell = new ItemGrid2(seen, seen.push);
  const item = { entry: SWORD, quality: 5, l: 1 };
  const tapCell = () => cell.childAt<UIComponent>(0)?.emit(Ev.TAP, {});
  cell.initEvent();
  // A repeated `initEvent` must not make one tap count twice.
  cell.initEvent();
  cell.setData(item);
  tapCell();
  // With no item but an id, the cell hands over a bare record of that id; with neither, it hands
  // over null. The fourth tap comes after `stopEvent` and leaves no trace in `seen`.
  cell.setData(null, SWORD);
  tapCell();
  cell.setData(null);
  tapCell();
  cell.stopEvent();
  tapCell();
  expect(seen).toEqual([item, { entry: SWORD }, null]);
  // The node is made once and then handed out again, so both calls give the same object.
  expect(cell.getNode_markEFF()).toBe(cell.getNode_markEFF());
  expect([cell.getNode_markEFF().x, cell.getNode_markEFF().y]).toEqual([55, 49]);
  cell.destroy();
  cell.destroy();
});

test('a loader shows only the picture that it asked for', () => {
  const asked: [string, (value: unknown, address: string) => void][] = [];
  // Nothing is loaded: the request is kept with its callback, and the test decides later which
  // address and value come back.
  const fetch = vi.spyOn(res, 'awaitResByUrl').mockImplementation((address, callback) => {
    asked.push([address, callback as never]);
  });
  const answer = (url: string, reported: string, value: unknown = Texture.WHITE) => {
    const loader = new MyGLoader();
    loader.url = url;
    // Takes the request that setting `url` has just made; the loader has to ask at once, or there
    // is nothing to pop.
    asked.pop()![1](value, reported);
    return loader.texture !== null;
  };
  const compressed = WebParamInfo as { VER_KTX: boolean };
  // The same address with a texture is shown. An answer for another address is not, nor is a value
  // that isn't a texture.
  expect([answer('a/b.png', 'a/b.png'), answer('a/b.png', 'a/c.png'), answer('a/b.png', 'a/b.png', {})]).toEqual([
    true,
    false,
    false,
  ]);
  compressed.VER_KTX = true;
  // With the flag set, 'a.png' is answered as 'a_p.ktx' and 'a.jpg' as 'a_j.ktx', and an answer
  // under the plain name no longer counts.
  expect([answer('a.png', 'a_p.ktx'), answer('a.jpg', 'a_j.ktx'), answer('a.png', 'a.png')]).toEqual([
    true,
    true,
    false,
  ]);
  compressed.VER_KTX = false;
  fetch.mockRestore();
});

test('active buffs are listed by their ids, whatever order the server names them in', () => {
  const ask = vi.spyOn(GameService.myDetail, 'reqScript').mockImplementation(() => {});
  const window = new NewButt_MWin();
  const panel = window.contentPane!;
  const list = panel.getChild<UIList>('n2')!;
  const names = () =>
    Array.from({ length: list.numItems }, (_, i) => list.itemView<UIComponent>(i)!.getChild('n3')!.text);
  window.initEvent();
  const tell = (id: number, data: object) => GameService.myDetail.notify('', 2409, id, data);
  // Of the four values just '2' and 1 are listed: text counts as a number, while -1 and 0 drop
  // out. The experience buff comes first although the drop buff was named first.
  tell(3170, { bl_drop: '2', bl_gold: -1, bl_attack: 0, bl_exp: 1 });
  expect([ask.mock.calls, names(), panel.getChild('n10')!.visible]).toEqual([
    [[3170, 0]],
    ['经验祝福', '寻宝祝福'],
    false,
  ]);
  // An answer to another request id leaves the list as it was.
  tell(3050, {});
  expect(names()).toHaveLength(2);
  tell(3170, {});
  expect([names(), panel.getChild('n10')!.visible]).toEqual([[], true]);
  window.destroy();
  window.destroy();
  // The service may still speak after the window is gone; this must not throw.
  tell(3170, { bl_exp: 1 });
});

function gains() {
  const window = new GetItemList();
  const list = window.contentPane!.getChild<UIComponent>('panel')!.getChild<UIList>('item_list')!;
  const shown = () =>
    Array.from({ length: list.numItems }, (_, i) => {
      const cell = list.itemView<UIComponent>(i)!;
      return [cell.getChild('name')!.text, cell.getChild<UIComponent>('item')!.getChild('txt')!.text];
    });
  return { window, list, shown };
}

test('gained items come as records by id or as lists', () => {
  const { window, list, shown } = gains();
  // Integer keys of an object are walked in ascending order, so 171001 with 2 pieces comes before
  // 210001 with 5, whichever was written first.
  window.setData(1, { [COIN]: { data: { entry: COIN }, num: 5 }, 171001: { data: { entry: 171001 }, num: 2 } });
  expect(shown().map(([, count]) => count)).toEqual(['2', '5']);
  // In a list a missing count shows as 1, and an entry without an id still gets its cell.
  window.setData(2, [{ goodsid: COIN }, { num: 3 }]);
  expect(shown().map(([, count]) => count)).toEqual(['1', '3']);
  // With this window open, `initEvent` must leave the background unblurred.
  GConst.hasOpenWin = ['cangku'];
  const blur = vi.spyOn(OtherUtil, 'setBlur').mockImplementation(() => {});
  window.initEvent();
  GConst.hasOpenWin = [];
  expect(blur).not.toHaveBeenCalled();
  const own = { id: 9, entry: SWORD, num: 1 };
  vi.spyOn(GameService.bag, 'getContainer').mockImplementation((page) => (page === 1 ? { 9: own } : null) as never);
  // The first item's id 9 is found in the container, so its tip gets that very record. The second
  // isn't found there and gets a record made from its id, with num '1'.
  window.setData(2, [
    { goodsid: SWORD, id: 9, entry: SWORD },
    { goodsid: COIN, num: 5 },
  ]);
  for (const index of [0, 1]) tap(list, index);
  expect(tips).toEqual([
    [-3, own, 1],
    [0, expect.objectContaining({ entry: COIN, num: '1' }), -1],
  ]);
  window.destroy();
  window.destroy();
});

test('two rows of gained items are in view with a glimpse of the third, and a single one takes its place back', () => {
  const { window, list } = gains();
  const panel = list.parentUI!;
  const fill = (count: number) => {
    window.setData(
      2,
      Array.from({ length: count }, () => ({ goodsid: COIN })),
    );
    // Both values follow from the number of rows, so equal pairs mean the same layout.
    return [panel.y, list.height];
  };
  const single = fill(3);
  fill(11);
  const last = list.itemView<UIComponent>(10)!;
  expect(last.y).toBeGreaterThan(0);
  expect(last.y + last.height).toBeLessThanOrEqual(list.height);
  // Seven cells make a row: 11 and 14 both need two rows and look alike, and the fifteenth, at
  // index 14, opens the third.
  expect(fill(14)).toEqual(fill(11));
  fill(15);
  const third = list.itemView<UIComponent>(14)!.y;
  expect(list.height).toBeGreaterThan(third + 20);
  expect(list.height).toBeLessThan(third + 60);
  // Going straight from three rows to one has to undo both the shift of the panel and the height
  // of the list.
  expect(fill(7)).toEqual(single);
  window.destroy();
});

test.each([1, 2, 3])('closing gained items of type %i calls back once', (type) => {
  const { window } = gains();
  const told: string[] = [];
  window.setData(
    type,
    [
      { goodsid: COIN, num: 1 },
      { goodsid: SWORD, num: 1 },
    ],
    () => told.push('first'),
  );
  window.setData(
    type,
    [
      { goodsid: COIN, num: 1 },
      { goodsid: SWORD, num: 1 },
    ],
    () => told.push('second'),
  );
  // New data ends the list before it, so the first callback is told at once, without the window
  // being closed.
  expect(told).toEqual(['first']);
  window.initEvent();
  window.hideTip();
  // `hideTip` has already told the second callback; `destroy` must not tell it again.
  window.destroy();
  expect(told).toEqual(['first', 'second']);
});

test('the end of one list of gains may show the next', () => {
  const { window } = gains();
  const next = gains();
  let told = 0;
  // The callback fills another window while the first is still closing. That inner list has its
  // own callback, which waits for its own end.
  window.setData(1, [], () => next.window.setData(2, [{ goodsid: COIN }], () => told++));
  window.hideTip();
  expect([window.isShowing, next.shown().length, told]).toEqual([false, 1, 0]);
  next.window.hideTip();
  expect(told).toBe(1);
  for (const one of [window, next.window]) one.destroy();
});

test('after a guide of a gained item its end calls back', () => {
  const { window } = gains();
  const guides: (() => void)[] = [];
  const check = vi.spyOn(OtherUtil, 'calcInitGuide').mockImplementation((item, callback) => {
    // The guide of the sword is held open and the other item's ends at once, so closing the window
    // is not yet the end.
    if (item === SWORD) guides.push(callback as () => void);
    else callback?.();
  });
  let told = 0;
  window.setData(3, [{ goodsid: COIN }, { goodsid: SWORD }], () => told++);
  window.hideTip();
  expect(told).toBe(0);
  // Each guide reports its end twice, yet the callback is told once.
  for (const end of [...guides, ...guides]) end();
  expect(told).toBe(1);
  check.mockRestore();
  window.destroy();
});
