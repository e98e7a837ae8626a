/*
 * Plays a player's taps on a small page under a clock moved by hand, and checks which of them
 * count after something beneath the finger has changed. Each test taps, changes something, taps on
 * at chosen intervals and compares `taps`, the shared list of what answered. `beforeEach` builds a
 * new page and window, but the clock and the `sight` singleton live on from test to test. Its last
 * step therefore lets more time pass than the 400 ms for which `sight` looks back.
 */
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
/**
 * Rows are 60 high and start at y 100, so the second spans 160 to 220 and this is its middle.
 */
const SECOND_ROW = [50, 190] as const;

const clock = setClock(new ManualClock());
let page: Page;
let taps: string[] = [];

/**
 * The listener does more than record: `tapOwner` picks the innermost object that listens for taps,
 * so without it the object couldn't own one.
 */
function hear(object: UIObject, name: string): void {
  listen(object, Ev.TAP, () => taps.push(name));
}

function tap([x, y]: readonly [number, number]): void {
  stage.touch('begin', 1, x, y);
  stage.touch('end', 1, x, y);
}

beforeEach(async () => {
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
      // Must precede `numItems`: setting that draws the rows, and the renderer takes their
      // subjects from `shown`.
      shown = things;
      rows.numItems = things.length;
    },
    window,
  };
  // It lies exactly on `left`, so only one of the two may be visible for LEFT to have a clear
  // meaning.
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
])('when %s, a finger that taps on there has to rest for 400 ms', (_when, place, change, meant) => {
  page.view.subject = 'first';
  page.left.subject = 'claim';
  // Only sets what the finger begins with here; what it reports is thrown away before the change.
  tap(place);
  taps = [];
  change();
  // The last of these taps comes 1750 ms after the change and still doesn't count: with 350 ms
  // between taps the finger never rests. Exactly 400 ms is enough afterwards, as `isRecent`
  // compares with a strict less-than.
  for (let i = 0; i < 5; i++) {
    clock.advance(350);
    tap(place);
  }
  expect(taps).toEqual([]);
  clock.advance(400);
  tap(place);
  expect(taps).toEqual([meant]);
});

test.each<[string, number, number, () => void]>([
  ['400 ms after it has changed by itself', 400, 600, () => void (page.right.subject = 'go')],
  ['400 ms after a window has closed there by itself', 400, 300, () => page.window.hide()],
  ['at once after a window has closed beside it', 50, 600, () => page.window.hide()],
])('elsewhere a tap counts %s', (_when, wait, windowAt, change) => {
  page.right.subject = 'claim';
  page.window.setXY(windowAt, 0);
  page.window.show();
  tap(SECOND_ROW);
  // Keeps the change apart from the tap before it. At the same clock time it would pass for the
  // player's own doing and block nothing.
  clock.advance(50);
  change();
  taps = [];
  // Every tap but the last must fail. With `wait` 400 the eighth tap, 400 ms after the change, is
  // the first to count; with 50 it's the very first. The window's button covers RIGHT at x 300,
  // but not at x 600, where it spans 600 to 700.
  for (let waited = 50; waited <= wait; waited += 50) {
    expect(taps).toEqual([]);
    clock.advance(50);
    tap(RIGHT);
  }
  expect(taps).toEqual(['right']);
});

test('what the player’s own tap has changed or uncovered elsewhere is known to him', () => {
  page.right.subject = 'a';
  page.window.setXY(0, 400);
  page.window.show();
  listen((page.window.contentPane as UIComponent).getChild('ok')!, Ev.TAP, () => {
    page.right.subject = 'b';
    page.window.hide();
  });
  tap([50, 430]);
  // Far less than 400 ms, so the next tap counts only because the change happened at the time of
  // the player's own tap.
  clock.advance(50);
  tap(RIGHT);
  expect(taps).toEqual(['ok', 'right']);
});

test('what only leads on takes every tap, and the finger then goes on with what it began with', () => {
  const ok = (page.window.contentPane as UIComponent).getChild('ok')!;
  ok.leadsOn = true;
  listen(ok, Ev.TAP, () => page.window.hide());
  // Taps come 50 ms apart. The one on `ok` counts at once and doesn't replace `left` as what the
  // finger began with, so `left` answers again straight after the window has closed.
  for (let i = 0; i < 2; i++) {
    tap(LEFT);
    page.window.show();
    clock.advance(50);
    tap(LEFT);
    clock.advance(50);
  }
  expect(taps).toEqual(['left', 'ok', 'left', 'ok']);
});

test('nor does a tap count when the change comes between the touch and its end', () => {
  stage.touch('begin', 1, ...SECOND_ROW);
  clock.advance(60);
  // The second row stood for 'b' when the finger came down and stands for 'c' when it lifts.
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
  // Each `{}` is a new object, so in the last case the other button gets a different subject every
  // round.
  page.right.subject = {};
  for (let i = 0; i < 5; i++) {
    tap(place);
    clock.advance(60);
    change();
    clock.advance(60);
  }
  expect(taps).toHaveLength(5);
});

test('what a slow frame has changed needs another to be seen', () => {
  page.right.subject = 'claim';
  clock.advance(1000);
  page.right.subject = 'go';
  // Each step is a single frame of 440 ms. Going by `clock.now` the first tap would be late
  // enough, yet it must fail: the rest is measured in `clock.watched`.
  const counts = Array.from({ length: 5 }, () => {
    clock.tick(clock.now + 440);
    tap(RIGHT);
    return taps.length;
  });
  expect(counts).toEqual([0, 1, 2, 3, 4]);
});

test.each([
  [33, 33],
  [200, 200],
  [340, 340],
  [60, 300],
])('a tap every 700 ms reaches a window that has come up, at frames of %i and %i ms', (...lengths) => {
  let time = clock.now;
  const wait = (ms: number) => {
    // Runs whole frames of alternating length while they fit, and `time` carries the remainder
    // over. With 60 and 300, the first 1000 ms end at 780, since another 300 would overshoot; the
    // next 700 end at 1500.
    for (time += ms; clock.now + lengths[0]! <= time; lengths.reverse()) clock.tick(clock.now + lengths[0]!);
  };
  wait(1000);
  tap(LEFT);
  page.window.show();
  for (const _next of [2, 3]) {
    wait(700);
    tap(LEFT);
  }
  expect(taps).toEqual(['left', 'ok', 'ok']);
});

test('a thumb that wanders on a button still taps on at one place', () => {
  tap([10, 30]);
  taps = [];
  page.window.show();
  // x 90 is 80 pixels from the first tap at 10: beyond the 40 for one place, but inside the
  // button, where 120 apply. Steps of 300 ms give no rest.
  for (const x of [90, 20, 60]) {
    clock.advance(300);
    tap([x, 30]);
  }
  expect(taps).toEqual([]);
});

test('a window that its button closes and that comes back is something new', () => {
  const ok = (page.window.contentPane as UIComponent).getChild('ok')!;
  listen(ok, Ev.TAP, () => page.window.hide());
  page.window.show();
  // Four taps, 300 ms apart, all meet the same button. It answers once, because the window has
  // come up again since the tap that counted.
  for (let i = 0; i < 4; i++) {
    tap(LEFT);
    clock.advance(100);
    page.window.show();
    clock.advance(200);
  }
  expect(taps).toEqual(['ok']);
});

test('a thumb that first misses a button hits it with its next taps', () => {
  // Misses the button's edge at 100 by 4 pixels. The next taps land 29 pixels away, near enough
  // for the same place, so a remembered miss would block them.
  tap([104, 30]);
  for (const _again of [1, 2, 3]) {
    clock.advance(250);
    tap([75, 30]);
  }
  expect(taps).toEqual(['left', 'left', 'left']);
});
