/*
 * Runs lists and scrolling components on a headless stage with a clock moved by hand, so throws,
 * bounces and snapping give the same result each time. Before each test the root is emptied and a
 * new `view` is made from one small package; the tests then set item counts, send touches, advance
 * the clock and compare positions and texts. The coordinates in the touches rely on where the
 * package places its lists.
 */
import type { Graphics } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { ManualClock, setClock } from '../clock';
import { Ev } from '../events';
import { stage } from '../stage';
import { component, definePackage, list, text } from './author';
import type { UIButton } from './UIButton';
import type { UIComponent } from './UIComponent';
import type { UIList } from './UIList';
import type { UIObject } from './UIObject';
import { UIPackage } from './UIPackage';
import { UIRoot } from './UIRoot';

const row = component([200, 40], { title: text([0, 0, 200, 40]) });
/**
 * The sizes are chosen to give round results: five rows of 40 fill the 200 of `rows`, three cells
 * with two gaps of 10 fill the 170 of `cells`, and four cells with three gaps fill the 230 of
 * `pages`.
 */
const pack = definePackage('lists', {
  row,
  tall: component([200, 100], { title: text([0, 0, 200, 40]) }),
  cell: component([50, 50], { title: text([0, 0, 50, 50]) }, { extension: 'button' }),
  choice: component([50, 50], {}, { extension: 'button', button: { mode: 'radio' } }),
  note: component([200, 100], { words: text([0, 0, 200, 30], '', { autoSize: 'height' }) }, { scroll: 'vertical' }),
  view: component([800, 400], {
    rows: list([0, 0, 200, 200], { item: 'row' }),
    cells: list([300, 0, 170, 200], { item: 'cell', layout: 'flowRow', lineGap: 10, columnGap: 10 }),
    rewards: list([0, 300, 200, 50], { item: 'choice', layout: 'row', selection: 'none' }),
    strip: list([500, 0, 200, 50], { item: 'cell', layout: 'row' }),
    pages: list([500, 100, 230, 120], { item: 'cell', layout: 'page', lineGap: 10, columnGap: 10 }),
  }),
});

let clock: ManualClock;
let view: UIComponent;

beforeEach(async () => {
  clock = setClock(new ManualClock());
  await stage.init({ headless: true });
  UIPackage.add(pack, () => null);
  // The root is shared by all tests, so what the former one left there is disposed of before the
  // new view comes in.
  UIRoot.inst.clearChildren(0, -1, true);
  view = UIPackage.createObject('lists', 'view') as UIComponent;
  UIRoot.inst.addChild(view);
});

const get = (name: string) => view.getChild<UIList>(name)!;
/**
 * On a virtual list `numChildren` and `childAt` cover just the rows that have a component, so this
 * reads what is drawn, not all items.
 */
const texts = (of: UIList) =>
  Array.from({ length: of.numChildren }, (_, i) => (of.childAt(i) as UIObject & UIComponent).text);

/** A finger that moves evenly, frame by frame, and leaves. */
function swipe(x: number, y: number, dx: number, dy: number, frames = 5): void {
  stage.touch('begin', 1, x, y);
  // With 0 frames no move is sent, and the touch is a plain tap. Otherwise the last move lands on
  // the very point where the finger leaves.
  for (let i = 1; i <= frames; i++) {
    stage.touch('move', 1, x + (dx * i) / frames, y + (dy * i) / frames);
    clock.advance(33);
  }
  stage.touch('end', 1, x + dx, y + dy);
}

test('a plain list draws at once, again with the same count, and keeps its row components', () => {
  const rows = get('rows');
  let word = 'a';
  rows.setRenderer((index, item: UIObject) => {
    item.text = `${word}${index}`;
  });
  rows.numItems = 3;
  expect(texts(rows)).toEqual(['a0', 'a1', 'a2']);
  const first = rows.childAt(0);
  word = 'b';
  rows.numItems = 3;
  expect(texts(rows)).toEqual(['b0', 'b1', 'b2']);
  // A redraw keeps a row whose address still fits its item, and only fills it again.
  expect(rows.childAt(0)).toBe(first);
  rows.numItems = 1;
  // The second row went to the pool when the count fell to 1; taken out again, it must be filled
  // anew and stand at 40.
  rows.numItems = 2;
  expect(texts(rows)).toEqual(['b0', 'b1']);
  expect(rows.childAt(1)!.y).toBe(40);
  // Disposing of a row takes it out of the list, which then counts its children again and moves
  // the remaining one up to 0.
  rows.childAt(0)!.dispose();
  expect([rows.numItems, rows.childAt(0)!.y]).toEqual([1, 0]);
});

test('a virtual list has components for the rows in view only, and fills those that come into view', () => {
  const rows = get('rows');
  rows.setVirtual();
  const filled: number[] = [];
  rows.setRenderer((index, item: UIObject) => {
    filled.push(index);
    item.text = String(index);
  });
  rows.numItems = 5000;
  // Rows are covered 8 pixels beyond each edge: row 5 begins at 200, before 208, and so has a
  // component, while row 6 begins at 240.
  expect(texts(rows)).toEqual(['0', '1', '2', '3', '4', '5']);
  filled.length = 0;
  // Now 52 to 268 is covered. Row 0 ends at 40 and goes to the pool; row 6 begins at 240 and is
  // the one row to be filled.
  rows.scrollPane!.posY = 60;
  expect(texts(rows)).toEqual(['1', '2', '3', '4', '5', '6']);
  expect(filled).toEqual([6]);
  rows.scrollToView(4000, false, true);
  expect([rows.firstInView, rows.itemView(4000)!.text, rows.itemView(0)]).toEqual([4000, '4000', null]);
  rows.scrollPane!.scrollBottom();
  expect(texts(rows).at(-1)).toBe('4999');
  // Two rows need 80 of the 200 pixels, so the former position far down must fall back to 0.
  rows.numItems = 2;
  expect([texts(rows), rows.scrollPane!.posY]).toEqual([['0', '1'], 0]);
});

test('rows of changing height and kind: what is looked at stays where it is', () => {
  const rows = get('rows');
  rows.setVirtual();
  rows.setProvider((index) => (index % 3 ? 'ui://lists/row' : 'ui://lists/tall'));
  rows.setRenderer((index, item: UIObject) => {
    // The list first reckons with the authored heights, 40 or 100, and learns the real ones, 50 to
    // 90, when a row is filled. The jump to 300 therefore passes many rows whose size is still a
    // guess.
    item.height = 50 + (index % 5) * 10;
    item.text = String(index);
  });
  rows.numItems = 500;
  rows.scrollToView(300, false, true);
  const looked = rows.itemView(301)!;
  const place = () => looked.localToRoot(0, 0).y;
  const before = place();
  rows.scrollPane!.posY -= 10;
  // Scrolling back by 10 must move the row down by just 10, whatever is learned about the heights
  // above it.
  expect(place()).toBeCloseTo(before + 10);
  for (let i = 0; i < rows.numChildren - 1; i++) {
    expect(rows.childAt(i + 1)!.y).toBe(rows.childAt(i)!.y + rows.childAt(i)!.height);
  }
  rows.scrollPane!.scrollTop();
  const grown = rows.itemView(1)!;
  // A height changed outside the renderer reaches the list through the size event, and the rows
  // below move at once.
  grown.height = 90;
  expect(rows.itemView(2)!.y).toBe(grown.y + 90);
});

test('items stand in lines and on pages', () => {
  const [cells, pages] = [get('cells'), get('pages')];
  cells.numItems = 7;
  // Three cells fit a line, at 0, 60 and 120, so item 3 begins the second line and item 6 the
  // third.
  expect([0, 2, 3, 6].map((i) => [cells.childAt(i)!.x, cells.childAt(i)!.y])).toEqual([
    [0, 0],
    [120, 0],
    [0, 60],
    [0, 120],
  ]);
  pages.numItems = 20;
  // A page holds four cells across and two down. Item 7 is the last of the first page, and item 8
  // begins the next one, a list width of 230 further on.
  expect([pages.childAt(7)!.x, pages.childAt(7)!.y, pages.childAt(8)!.x]).toEqual([180, 60, 230]);
  // The finger moves 60 pixels, less than half a page, yet the list must come to rest on the next
  // page.
  swipe(700, 130, -60, 0, 2);
  clock.advance(2000);
  expect([pages.scrollPane!.pageX, pages.scrollPane!.posX]).toEqual([1, 230]);
});

test('a tap selects and tells the item; a drag scrolls, throws, bounces, and taps nothing', () => {
  const rows = get('rows');
  rows.setVirtual();
  rows.numItems = 20;
  const tapped: number[] = [];
  rows.onClickItem((item: UIObject) => tapped.push(rows.indexOfView(item)));
  clock.advance(400);
  stage.touch('begin', 1, 100, 60);
  // A move of 3 and 4 pixels is 5 in all, still small enough for a tap. At 60 the finger is on row
  // 1, which reaches from 40 to 80.
  stage.touch('move', 1, 103, 64);
  stage.touch('end', 1, 103, 64);
  expect([tapped, rows.selectedIndex, rows.scrollPane!.posY]).toEqual([[1], 1, 0]);
  let ended = 0;
  rows.scrollPane!.on(Ev.SCROLL_END, () => ended++);
  swipe(100, 180, 0, -100);
  const left = rows.scrollPane!.posY;
  expect(left).toBeGreaterThan(60);
  clock.advance(100);
  expect(rows.scrollPane!.posY).toBeGreaterThan(left + 20);
  clock.advance(3000);
  expect([tapped, ended]).toEqual([[1], 1]);
  // Beyond its end the content follows the finger less, and comes back.
  rows.scrollPane!.scrollTop();
  const first = rows.itemView(0)!;
  stage.touch('begin', 1, 100, 50);
  stage.touch('move', 1, 100, 70);
  // The finger is now 120 pixels below its start, but the first row may have come down by less
  // than 80.
  stage.touch('move', 1, 100, 170);
  const pulled = first.localToRoot(0, 0).y;
  expect(pulled).toBeGreaterThan(20);
  expect(pulled).toBeLessThan(80);
  stage.touch('end', 1, 100, 170);
  clock.advance(1500);
  expect(first.localToRoot(0, 0).y).toBe(0);
  // A list at rest must leave no frame callback behind on the clock.
  expect(clock.pending.frames).toBe(0);
});

test('a list that selects nothing leaves no row chosen behind a tap', () => {
  const rewards = get('rewards');
  rewards.numItems = 3;
  const tapped: number[] = [];
  rewards.onClickItem((item: UIObject) => tapped.push(rewards.indexOfView(item)));
  clock.advance(400);
  // The choices stand side by side, 50 wide, so 20 hits the first and 70 the second. They are
  // radio buttons, which nothing would unselect here if a tap selected them.
  for (const x of [20, 70]) swipe(x, 320, 0, 0, 0);
  const chosen = [0, 1, 2].map((i) => rewards.itemView<UIButton>(i)!.selected);
  expect([tapped, chosen]).toEqual([
    [0, 1],
    [false, false, false],
  ]);
});

test('a finger on a list that moves stops it and taps nothing; the wheel scrolls', () => {
  const rows = get('rows');
  rows.setVirtual();
  rows.numItems = 500;
  const tapped: unknown[] = [];
  rows.onClickItem((item: UIObject) => tapped.push(item));
  swipe(100, 180, 0, -150, 2);
  clock.advance(66);
  stage.touch('begin', 1, 100, 100);
  // Read after the touch has begun, so it is the place where the finger stopped the throw.
  const at = rows.scrollPane!.posY;
  clock.advance(100);
  stage.touch('end', 1, 100, 100);
  clock.advance(500);
  expect([rows.scrollPane!.posY, tapped]).toEqual([at, []]);
  stage.wheel(100, 100, 0, 120);
  clock.advance(1000);
  expect(rows.scrollPane!.posY).toBeCloseTo(at + 120, 0);
});

test('a list across in one that scrolls down: the first direction of the finger decides', () => {
  const outer = get('rows');
  const inner = get('strip');
  outer.numItems = 10;
  outer.childAt<UIComponent>(0)!.addChild(inner);
  inner.setXY(0, 0);
  inner.numItems = 20;
  // Mostly across, so the inner strip takes the finger; the second swipe goes mostly down and
  // belongs to the outer list.
  swipe(150, 20, -80, 4);
  clock.advance(2000);
  expect(inner.scrollPane!.posX).toBeGreaterThan(50);
  expect(outer.scrollPane!.posY).toBe(0);
  const across = inner.scrollPane!.posX;
  swipe(150, 35, 4, -30);
  clock.advance(2000);
  expect([inner.scrollPane!.posX, outer.scrollPane!.posY > 0]).toEqual([across, true]);
});

test('an endless list goes on with its first item behind the last', () => {
  const rows = get('rows');
  rows.setVirtual(true);
  rows.setRenderer((index, item: UIObject) => {
    item.text = String(index);
  });
  rows.numItems = 7;
  const seen = new Set<string>();
  // The 40 steps cover 1200 pixels, more than four rounds of 7 rows at 40. The list turns back by
  // a round of 280 on the way, for instance from 430 to 150, and the order of the items must not
  // show it.
  for (let i = 0; i < 40; i++) {
    rows.scrollPane!.posY += 30;
    const shown = texts(rows).map(Number);
    for (let j = 1; j < shown.length; j++) expect(shown[j]).toBe((shown[j - 1]! + 1) % 7);
    seen.add(shown.join());
  }
  expect(seen.size).toBeGreaterThanOrEqual(7);
});

test('rows keep listeners that were added once, and a renderer may change the list', () => {
  const rows = get('rows');
  rows.setVirtual();
  let taps = 0;
  const tap = () => taps++;
  rows.setRenderer((_index, item: UIObject) => {
    item.onClick(tap);
    // Changing the count while the list draws starts no nested drawing; it is noted, and another
    // pass follows with 6 items.
    if (rows.numItems === 5) rows.numItems = 6;
  });
  rows.numItems = 5;
  rows.refreshVirtualList();
  expect(rows.numItems).toBe(6);
  clock.advance(400);
  stage.touch('begin', 1, 100, 60);
  stage.touch('end', 1, 100, 60);
  // The renderer has added the same callback at each filling, yet one tap must call it once.
  expect(taps).toBe(1);
});

test('a component scrolls a text that has grown beyond it, and clips it', () => {
  const note = UIPackage.createObject('lists', 'note') as UIComponent;
  note.setXY(900, 0);
  UIRoot.inst.addChild(note);
  const words = note.getChild('words')!;
  swipe(950, 90, 0, -60);
  // The text still fits the height of 100, so there is nothing to scroll.
  expect(note.scrollPane!.posY).toBe(0);
  words.text = '很长的说明文字'.repeat(20);
  expect(note.scrollPane!.contentHeight).toBe(words.height);
  swipe(950, 90, 0, -60);
  expect(note.scrollPane!.posY).toBeGreaterThan(40);
  expect(words.parentUI).toBe(note);
  note.scrollPane!.scrollBottom();
  expect([note.scrollPane!.atBottom, note.scrollPane!.percY]).toEqual([true, 1]);
  // With the text gone the content fits again, and the scrolled position must not remain.
  words.text = '';
  expect(words.localToRoot(0, 0).y).toBe(0);
});

test('rows of a list that stops clipping off the stage do not stay in its former render group', () => {
  const rows = get('rows');
  view.removeFromParent();
  rows.numItems = 20;
  // Twenty rows need clipping and two don't, so the mask goes while the view is off the stage.
  rows.numItems = 2;
  expect(rows.childAt(0)!.parentRenderGroup).toBeNull();
});

test('a list at rest shows its marks and whole rows, but no strip of the next one', () => {
  const rows = get('rows');
  rows.lineGap = 2;
  // Answers the upper and lower end of the mask, measured from the top of the list, with 0 and
  // `height` as its bare edges.
  const shown = (height: number, place: number) => {
    rows.height = height;
    rows.scrollPane!.posY = place;
    const { minY, maxY } = (rows.mask as Graphics).bounds;
    return [minY, maxY].map(Math.round);
  };
  rows.numItems = 20;
  // Rows begin every 42 pixels, and end 2 pixels before that.
  expect(shown(208, 0)).toEqual([-8, 209]);
  expect(shown(200, 0)).toEqual([-8, 208]);
  // Row 5 begins at 210, so 5 pixels of it would show; the mask ends at 209, in the middle of the
  // gap. At 237 the visible part is 27 pixels and stays.
  expect(shown(215, 0)).toEqual([-8, 209]);
  expect(shown(237, 0)).toEqual([-8, 237]);
  expect(shown(208, 42 * 7)).toEqual([-1, 209]);
  // This is 20 pixels from the nearest place of rest, beyond the 8 within which the mask adapts,
  // so it keeps to the edges.
  expect(shown(208, 42 * 7 + 20)).toEqual([0, 208]);
  rows.height = 215;
  rows.scrollPane!.scrollTop();
  rows.scrollToView(8);
  // Row 8 ends at 376, so the list stops at 161. Row 3 ends at 166, and the mask begins at 6 to
  // hide its last 5 pixels.
  expect(shown(215, rows.scrollPane!.posY)).toEqual([6, 216]);
  // The position is held at the end, 838 - 208 = 630, where row 15 begins. Nothing follows below,
  // so the mask has its full 8 pixels there.
  expect(shown(208, 10_000)).toEqual([-1, 216]);
});
