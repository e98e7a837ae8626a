/*
 * Checks how paths are resolved, tapped and typed into, against a small window built here. The
 * game starts once for the whole file, while each test gets a fresh window and an empty `taps`, in
 * which the click handlers write down what was hit. That list tells a tap that landed from one
 * that was refused.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { component, definePackage, graph, input, list, nest, text } from '@/engine/ui/author';
import type { UIComponent } from '@/engine/ui/UIComponent';
import type { UIList } from '@/engine/ui/UIList';
import type { UIObject } from '@/engine/ui/UIObject';
import { UIPackage } from '@/engine/ui/UIPackage';
import { UIRoot } from '@/engine/ui/UIRoot';
import { UIWindow } from '@/engine/ui/UIWindow';
import { startGame, type TestGame } from './index';

const button = component([100, 60], { title: text([0, 0, 100, 60], '') }, { extension: 'button' });
/**
 * `under` and `cover` share one rectangle, and `cover` comes later, so it lies in front and takes
 * the touch. `off` exists but is invisible.
 */
const pack = definePackage('kit', {
  button,
  panel: component([600, 400], {
    rows: list([0, 0, 300, 300], { item: 'button', selection: 'single' }),
    name: input([320, 0, 200, 60], { restrict: 'a-z' }),
    ok: nest([320, 100, 100, 60], 'button', button, { title: '确定' }),
    off: nest([320, 200, 100, 60], 'button', button, { title: '关闭', visible: false }),
    under: nest([320, 300, 100, 60], 'button', button, { title: '取消' }),
    cover: graph([320, 300, 100, 60], { shape: 'rect', color: '#000000' }, { touchable: true }),
  }),
});

/**
 * Paths can find a window by the name of its class, which is why `KitWindow/ok` works.
 */
class KitWindow extends UIWindow {}

let game: TestGame;
let window: KitWindow;
let taps: string[];

beforeAll(async () => {
  game = await startGame({ account: false });
  UIPackage.add(pack, () => null);
});
afterAll(() => game.stop());

beforeEach(() => {
  UIRoot.inst.closeAllWindows();
  window = new KitWindow();
  const panel = UIPackage.createObject('kit', 'panel') as UIComponent;
  window.contentPane = panel;
  window.show();
  const rows = panel.getChild<UIList>('rows')!;
  rows.setRenderer((index, row: UIObject) => {
    row.text = `第${index}行`;
  });
  rows.numItems = 3;
  taps = [];
  for (const name of ['ok', 'off', 'under']) panel.getChild(name)!.onClick(() => taps.push(name));
  rows.onClickItem((row: UIObject) => taps.push(row.text));
});

// `#1` counts from 0, so it is the second row, 第1行. A quoted part finds a text in view, and the
// tap then counts for the button that the text is the title of.
test.each([
  ['KitWindow/ok', 'ok'],
  ['panel/m_ok', 'ok'],
  ['"确定"', 'ok'],
  ['KitWindow/rows/#1', '第1行'],
  ['rows/"第2行"', '第2行'],
])('%s is found and takes the tap', async (path, tapped) => {
  await game.tap(path);
  expect(taps).toEqual([tapped]);
});

// For a path that leads nowhere, the error lists the texts on the screen, so a row's text is
// expected as its reason.
test.each([
  ['KitWindow/off', 'hidden'],
  ['KitWindow/under', 'covered'],
  ['KitWindow/none', '第0行'],
])('%s takes no tap, and the error says why', async (path, reason) => {
  await expect(game.tap(path)).rejects.toThrow(reason);
  expect(taps).toEqual([]);
});

test('what is typed goes through the input’s own rules; only what shows is seen', async () => {
  await game.type('KitWindow/name', 'a1b');
  expect(game.find('KitWindow/name')!.text).toBe('ab');
  await expect(game.type('KitWindow/ok', 'x')).rejects.toThrow('takes no text');
  // `sees` also matches part of a text, so 第2 finds 第2行.
  expect([game.sees('确定'), game.sees('第2'), game.sees('关闭')]).toEqual([true, true, false]);
});
