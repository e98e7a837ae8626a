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
/** The same place, when a window lies there. */
const OVER_LEFT = [50, 30] as const;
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
  ['a button does another thing', LEFT, () => void (page.left.subject = 'go'), 'left'],
  ['it answers another question', RIGHT, () => void (page.view.subject = 'next'), 'right'],
  [
    'another button has taken its place',
    LEFT,
    () => ([page.left.visible, page.other.visible] = [false, true]),
    'other',
  ],
  ['a window has opened', LEFT, () => page.window.show(), 'ok'],
  ['a window has closed', OVER_LEFT, () => page.window.hide(), 'left'],
])('when %s, a finger that taps on there has to rest for 400 ms', (_when, place, change, meant) => {
  page.view.subject = 'first';
  page.left.subject = 'claim';
  if (place === OVER_LEFT) page.window.show();
  clock.advance(1000);
  tap(place);
  taps = [];
  change();
  for (let i = 0; i < 5; i++) {
    clock.advance(350);
    tap(place);
  }
  expect(taps).toEqual([]);
  clock.advance(400);
  tap(place);
  expect(taps).toEqual([meant]);
});

test('nor does a tap count when the change comes between the touch and its end', () => {
  stage.touch('begin', 1, ...SECOND_ROW);
  clock.advance(60);
  page.show('b', 'c', 'a');
  stage.touch('end', 1, ...SECOND_ROW);
  expect(taps).toEqual([]);
});

test.each<[string, readonly [number, number], () => void]>([
  ['the row is drawn again', SECOND_ROW, () => page.show('x', 'b', 'y')],
  ['its title changes', LEFT, () => void (page.left.title += '!')],
  ['it rests until the answer', LEFT, () => [false, true].forEach((is) => void (page.left.enabled = is))],
  ['it is hidden for a picture', LEFT, () => [false, true].forEach((is) => void (page.view.visible = is))],
  ['another button changes', LEFT, () => void (page.right.subject = {})],
])('quick taps on what was seen all count when %s', (_when, place, change) => {
  page.right.subject = {};
  for (let i = 0; i < 5; i++) {
    tap(place);
    clock.advance(60);
    change();
    clock.advance(60);
  }
  expect(taps).toHaveLength(5);
});

test('whoever has looked goes on as fast as he likes, and a tap that came too soon holds nothing else up', () => {
  listen(page.left, Ev.TAP, () => void (page.other.visible = true));
  for (const place of [LEFT, LEFT, SECOND_ROW, RIGHT]) {
    tap(place);
    clock.advance(50);
  }
  expect(taps).toEqual(['left', 'b', 'right']);
});

test('what a slow frame has changed needs a few more to be seen', () => {
  page.right.subject = 'claim';
  clock.advance(1000);
  page.right.subject = 'go';
  const counts = Array.from({ length: 5 }, () => {
    clock.tick(clock.now + 440);
    tap(RIGHT);
    return taps.length;
  });
  expect(counts).toEqual([0, 0, 0, 1, 2]);
});
