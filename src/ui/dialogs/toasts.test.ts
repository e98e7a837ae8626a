/*
 * Plays four kinds of notice on a headless stage and reads from the root what the player would
 * see. `shown` finds components by their name and sorts them by height, and `texts` keeps just
 * what they say. Time moves by `clock.advance` alone, so a test can look at the state between two
 * notices. The root is shared, which is why tests with toasts end in a long advance that lets them
 * run out.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import Tips from '#content/ui/bag/Tips';
import common from '#content/ui/common';
import { ManualClock, setClock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import { type UIComponent, UIPackage, UIRoot, type UIText } from '@/engine/ui';
import { SocketTip } from './SocketTip';
import { SystemAlert } from './SystemAlert';
import { SystemAlert2 } from './SystemAlert2';
import { SystemRollAlert } from './SystemRollAlert';

let clock: ManualClock;

beforeEach(async () => {
  for (const level of ['log', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  clock = setClock(new ManualClock());
  await stage.init({ headless: true });
  UIPackage.add(common, () => null);
  UIPackage.add(Tips, () => null);
});

/** The shown components of that name with their texts, from the bottom of the screen up. */
function shown(name: string, text = 'n1') {
  // Sorting by falling y puts the lowest first, which for toasts is the newest. Colour tags are
  // part of a text and are cut out, so that tests can compare the bare words.
  const root = UIRoot.inst;
  return Array.from({ length: root.numChildren }, (_, i) => root.childAt<UIComponent>(i)!)
    .filter((child) => child.name === name)
    .map((view) => ({ view, text: view.getChild(text)!.text.replace(/\[.*?\]/g, ''), y: view.y }))
    .sort((a, b) => b.y - a.y);
}
const texts = (name: string) => shown(name).map(({ text }) => text);

test('toasts come one after the other and push the older ones up', () => {
  const alert = new SystemAlert();
  alert.showTip('0', '#ff0000');
  for (let i = 1; i < 4; i++) alert.showTip(String(i));
  expect(texts('ty_xinxi')).toEqual(['0']);
  // By 620 ms texts 1 and 2 have joined 0, one for each 310 ms, while 3 still waits.
  clock.advance(2 * 310);
  expect(texts('ty_xinxi')).toEqual(['2', '1', '0']);
  const [newest, middle] = shown('ty_xinxi');
  expect(newest!.y - middle!.y).toBe(newest!.view.height + 10);
  // Text 1 was given no colour of its own and yet comes out in #ff0000.
  expect(middle!.view.getChild('n1')!.text).toBe('[color=#ff0000]1[/color]');
  alert.showTipByEmpty('lost');
  clock.advance(4000);
  expect([alert.tipNum(), texts('ty_xinxi')]).toEqual([0, []]);
  // With no toast left, this one shows at once.
  alert.showTipByEmpty('空');
  expect(texts('ty_xinxi')).toEqual(['空']);
  clock.advance(4000);
});

test('a toast stays in the middle of a screen that changes its size', () => {
  new SystemAlert().showTip('0');
  const { view } = shown('ty_xinxi')[0]!;
  const before = view.x;
  stage.scaleMode = 'fixedNarrow';
  // The stage grows from 1280 to 1680, and half of the extra 400 lies to the left of the toast.
  stage.resize(1680, 720);
  expect(view.x).toBe(before + 200);
  // Mode and size go back to what the other tests expect.
  stage.scaleMode = 'showAll';
  stage.resize(1280, 720);
  expect(view.x).toBe(before);
  clock.advance(4000);
});

test('a flood of toasts loses its oldest texts', () => {
  const alert = new SystemAlert();
  // Text 0 is up and 21 more wait, which is too many: 1 to 15 are thrown away, 16 comes next, and
  // a notice about the loss appears at once.
  for (let i = 0; i <= 21; i++) alert.showTip(String(i));
  expect(texts('ty_xinxi')).toEqual(['消息过多 , 扔掉了一部分', '0']);
  clock.advance(310);
  expect(texts('ty_xinxi')[0]).toBe('16');
  // Texts now pour in at one per 33 ms, and `tipNum` still has to stay within 9.
  for (let i = 0; i < 20; i++) {
    alert.showTip('more');
    clock.advance(33);
    expect(alert.tipNum()).toBeLessThanOrEqual(9);
  }
  clock.advance(12_000);
  expect([alert.tipNum(), clock.pending.timers]).toEqual([0, 0]);
});

// Up to 14 characters fit the plain ground; the 15th doubles it.
test.each([
  ['一二三四五六七八九十一二三四', 1],
  ['一二三四五六七八九十一二三四五', 2],
])('the ground of "%s" is stretched %s times', (text, scale) => {
  new SystemAlert().showTip(text);
  expect(shown('ty_xinxi')[0]!.view.getChild('n5')!.scale.x).toBe(scale);
  clock.advance(4000);
});

test('a long list of gains is read in full, on a ground that is as long', () => {
  const text = 'Received: Vani Coins ×50000, Origin Stone ×250, Knight’s Longsword ×1, Prayer Ticket ×1';
  new SystemAlert().showTip(text);
  const { view } = shown('ty_xinxi')[0]!;
  const [label, ground] = [view.getChild<UIText>('n1')!, view.getChild('n5')!];
  expect(label.textWidth).toBeGreaterThan(1000);
  // `width` leaves the stretching out, so it is multiplied by the scale before it is compared.
  expect(ground.width * ground.scale.x).toBeGreaterThan(label.textWidth);
  clock.advance(4000);
});

test('side notices fill the edge three a frame and fade on where they are moved to', () => {
  const alert = new SystemAlert2();
  for (const text of 'abcd') alert.showTip(text);
  // The first step takes three of the four texts: b, c and d. The next one adds a at the bottom,
  // at y 685, and the others stand above it, 30 apart.
  clock.advance(33);
  expect(texts('ty_xinxi2')).toEqual(['b', 'c', 'd']);
  clock.advance(33);
  expect(shown('ty_xinxi2').map(({ text, y }) => [text, y])).toEqual([
    ['a', 685],
    ['b', 655],
    ['c', 625],
    ['d', 595],
  ]);
  // These would make 12 notices, but the edge holds 10.
  for (let i = 0; i < 8; i++) alert.showTip(String(i));
  clock.advance(4 * 33);
  expect(texts('ty_xinxi2')).toHaveLength(10);
  clock.advance(2100);
  expect(texts('ty_xinxi2')).toEqual([]);
  // After a long rest a new notice must still set things going again.
  clock.advance(5000);
  alert.showTip('again');
  clock.advance(33);
  expect(texts('ty_xinxi2')).toEqual(['again']);
});

test('banner texts scroll by one after the other; of many the newest stay', () => {
  const alert = new SystemRollAlert();
  for (let i = 0; i <= 22; i++) alert.showTip(`${i}`);
  const now = () => shown('tip_ads', 'txt_content').map(({ text }) => text);
  const seen = new Set(now());
  // Ends when the banner is gone; the bound of 400 rounds keeps a banner that never empties from
  // hanging the test.
  for (let i = 0; i < 400 && now().length; i++) {
    clock.advance(500);
    for (const text of now()) seen.add(text);
  }
  // Text 0 scrolls at once and the rest wait. When 21 joins them, 1 to 10 are dropped; 22 is added
  // to the 11 that remain, which leaves the 12 texts from 11 to 22.
  expect([...seen]).toEqual(['0', ...Array.from({ length: 12 }, (_, i) => String(i + 11))]);
  expect(now()).toEqual([]);
});

test('the connecting notice covers the game', () => {
  const tip = new SocketTip();
  // Shown twice and hidden twice, the notice has to appear once and be gone at the end.
  tip.show();
  tip.show();
  // The cover lies right below the notice, so it is the last child but one.
  const { width, height } = UIRoot.inst.childAt(UIRoot.inst.numChildren - 2)!;
  expect([width, height]).toEqual([1280, 720]);
  expect(texts('ty_xinxi')).toEqual(['正在连接服务器:1/1···']);
  tip.hide();
  tip.hide();
  expect(texts('ty_xinxi')).toEqual([]);
});
