import { beforeEach, expect, test } from 'vitest';
import { ManualClock, setClock } from './clock';
import { Ev, listen } from './events';
import { stage } from './stage';
import { type UIButton, type UIComponent, type UIList, type UIObject, UIPackage, UIRoot, UIWindow } from './ui';
import { component, definePackage, list, nest, text } from './ui/author';

const button = component([100, 60], { title: text([0, 0, 100, 60], '领取') }, { extension: 'button' });
const pack = definePackage('sight', {
  button,
  page: component([1280, 720], {
    left: nest([0, 0, 100, 60], 'button', button),
    other: nest([0, 0, 100, 60], 'button', button),
    right: nest([300, 0, 100, 60], 'button', button),
    rows: list([0, 100, 100, 200], { item: 'button' }),
  }),
  panel: component([200, 200], { ok: nest([0, 0, 100, 60], 'button', button) }),
});

interface Page {
  view: UIComponent;
  left: UIButton;
  other: UIButton;
  right: UIButton;
  /** What the rows stand for. */
  show(...things: string[]): void;
  window: UIWindow;
}

const LEFT = [50, 30] as const;
const RIGHT = [350, 30] as const;
const SECOND_ROW = [50, 190] as const;

let clock: ManualClock;
let page: Page;
let taps: string[] = [];

function hear(object: UIObject, name: string): void {
  listen(object, Ev.TAP, () => taps.push(name));
}

function tap([x, y]: readonly [number, number]): void {
  stage.touch('begin', 1, x, y);
  stage.touch('end', 1, x, y);
}

beforeEach(async () => {
  clock = setClock(new ManualClock());
  await stage.init({ headless: true });
  UIPackage.add(pack, () => null);
  UIRoot.inst.clearChildren(0, -1, true);
  const view = UIRoot.inst.addChild(UIPackage.createObject('sight', 'page') as UIComponent);
  const [left, other, right] = ['left', 'other', 'right'].map((name) => view.getChild<UIButton>(name)!);
  const rows = view.getChild<UIList>('rows')!;
  let shown: readonly string[] = [];
  rows.setRenderer((index, row: UIObject) => {
    row.subject = shown[index];
  });
  const window = new UIWindow();
  window.contentPane = UIPackage.createObject('sight', 'panel') as UIComponent;
  page = {
    view,
    left: left!,
    other: other!,
    right: right!,
    show: (...things) => {
      shown = things;
      rows.numItems = things.length;
    },
    window,
  };
  page.other.visible = false;
  page.show('a', 'b', 'c');
  rows.onClickItem((row: UIObject) => taps.push(String(row.subject)));
  for (const name of ['left', 'other', 'right'] as const) hear(page[name], name);
  hear((window.contentPane as UIComponent).getChild('ok')!, 'ok');
  taps = [];
  clock.advance(1000);
});

test.each<[string, readonly [number, number], () => void, string]>([
  ['a row stands for another thing', SECOND_ROW, () => page.show('b', 'c', 'a'), 'c'],
  ['a button does another thing', LEFT, () => void (page.left.title = '前往'), 'left'],
  ['a free thing costs', LEFT, () => void (page.left.title = '60'), 'left'],
  ['it answers another question', RIGHT, () => void (page.view.subject = 'next'), 'right'],
  [
    'another button has taken its place',
    LEFT,
    () => ([page.left.visible, page.other.visible] = [false, true]),
    'other',
  ],
])('a finger that comes down when %s does nothing, until there was time to see it', (_when, place, change, meant) => {
  page.view.subject = 'first';
  clock.advance(1000);
  change();
  clock.advance(300);
  tap(place);
  expect(taps).toEqual([]);
  clock.advance(200);
  tap(place);
  expect(taps).toEqual([meant]);
});

test('a button that asks for another amount of real money does another thing', () => {
  page.left.title = '¥ 6';
  clock.advance(1000);
  page.left.title = '¥ 98';
  clock.advance(300);
  tap(LEFT);
  expect(taps).toEqual([]);
});

test('what lay under the button of a window that has closed by itself takes no tap at once', () => {
  page.window.show();
  clock.advance(1000);
  page.window.hide();
  clock.advance(300);
  tap(LEFT);
  tap(RIGHT);
  clock.advance(200);
  tap(LEFT);
  expect(taps).toEqual(['right', 'left']);
});

test.each<[string, readonly [number, number], () => void]>([
  ['the row is drawn again', SECOND_ROW, () => page.show('x', 'b', 'y')],
  ['its count changes', LEFT, () => void (page.left.title = '领取 (3/5)')],
  ['it rests until the answer', LEFT, () => [false, true].forEach((is) => void (page.left.enabled = is))],
  ['another button changes', LEFT, () => void (page.right.title = '前往')],
])('quick taps on one thing all count when %s', (_when, place, change) => {
  for (let i = 0; i < 5; i++) {
    tap(place);
    clock.advance(60);
    change();
    clock.advance(60);
  }
  expect(taps).toHaveLength(5);
});

test('a second tap doesn’t reach what the first has brought or uncovered, while one beside it does', () => {
  listen(page.left, Ev.TAP, () => page.window.show());
  tap(LEFT);
  clock.advance(200);
  tap(LEFT);
  expect(taps).toEqual(['left']);
  clock.advance(500);
  listen((page.window.contentPane as UIComponent).getChild('ok')!, Ev.TAP, () => page.window.hide());
  tap(LEFT);
  clock.advance(200);
  tap(LEFT);
  expect(taps).toEqual(['left', 'ok']);
  tap(RIGHT);
  expect(taps).toEqual(['left', 'ok', 'right']);
});

test('who taps on and on doesn’t answer the window that has opened under his finger, until he has paused', () => {
  listen((page.window.contentPane as UIComponent).getChild('ok')!, Ev.TAP, () => page.window.hide());
  page.window.show();
  listen(page.left, Ev.TAP, () => page.window.show());
  clock.advance(1000);
  for (const gap of [600, 600, 500]) {
    tap(LEFT);
    clock.advance(gap);
  }
  expect(taps).toEqual(['ok', 'left']);
  tap(LEFT);
  expect(taps).toEqual(['ok', 'left', 'ok']);
});

test.each([100, 200, 300])('five taps every %d ms on what closes a window reach nothing below it', (gap) => {
  listen((page.window.contentPane as UIComponent).getChild('ok')!, Ev.TAP, () => page.window.hide());
  page.window.show();
  clock.advance(1000);
  for (let i = 0; i < 5; i++) {
    tap(LEFT);
    clock.advance(gap);
  }
  expect(taps).toEqual(['ok']);
  clock.advance(300);
  tap(LEFT);
  expect(taps).toEqual(['ok', 'left']);
});
