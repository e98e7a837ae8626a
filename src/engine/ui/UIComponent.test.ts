/*
 * Runs UI components on a headless stage with a hand-driven clock, so layout, touches and tweens
 * can be checked to exact numbers. One small package supplies the views: a window with a button
 * and a grouped child, and a component whose child moves with the page. Each test builds fresh
 * views from it, but stage, root and package are shared, so the setup before each test empties the
 * root.
 */
import { Container, Sprite, Texture } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { ManualClock, setClock } from '../clock';
import { Ev } from '../events';
import { stage } from '../stage';
import { Tween } from '../Tween';
import { component, definePackage, group, image, nest, text } from './author';
import { UIButton } from './UIButton';
import { UIComponent } from './UIComponent';
import { UIHolder } from './UIHolder';
import { UIPackage } from './UIPackage';
import { UIRoot } from './UIRoot';
import { UIWindow } from './UIWindow';

/**
 * Nested in the window at 150, 200 with a size of 100 by 60, so its centre is the point 200, 230
 * that the touch tests use.
 */
const button = component([100, 60], { title: text([0, 0, 100, 60], '确定') }, { extension: 'button' });
const pack = definePackage('test', {
  button,
  window: component(
    [400, 300],
    {
      back: image([0, 0, 400, 300], 'ui://test/back'),
      head: text([20, 10, 360, 40], '标题', { size: 24 }, { relate: ['width'] }),
      ok: nest([150, 200, 100, 60], 'button', button),
      more: group(),
      extra: text([20, 100, 100, 30], '更多', {}, { group: 'more', pages: { tab: [1] } }),
    },
    { controllers: { tab: ['a', 'b'] } },
  ),
  pages: component(
    [400, 300],
    {
      on: text([300, 10, 80, 40], '继续', {}, { relate: ['right'], states: { page: { two: { x: 200 } } } }),
    },
    { controllers: { page: ['one', 'two'] } },
  ),
});

/**
 * The `m_` members are attached while the component is built and no type declares them; the record
 * type lets tests read them by index.
 */
function make(): UIComponent & Record<string, never> {
  return UIPackage.createObject('test', 'window') as never;
}

function tap(x: number, y: number): void {
  // Time passes before the touch, so no two taps fall on the same instant.
  clock.advance(400);
  stage.touch('begin', 1, x, y);
  stage.touch('end', 1, x, y);
}

/**
 * Declared below `tap`, which is fine because `tap` reads it only when called, after the setup has
 * assigned it.
 */
let clock: ManualClock;

beforeEach(async () => {
  clock = setClock(new ManualClock());
  await stage.init({ headless: true });
  UIPackage.add(pack, () => null);
  // Takes out and destroys whatever an earlier test left on the root, from the first child to the
  // last (-1).
  UIRoot.inst.clearChildren(0, -1, true);
});

test('children are found by name, also under m_, and never deeper', () => {
  const view = make();
  expect(view.getChild('ok')).toBeInstanceOf(UIButton);
  expect(view.getChild('m_ok')).toBe(view.getChild('ok'));
  expect(view['m_ok']).toBe(view.getChild('ok'));
  // There is a `title`, but it lies inside `ok`, one level further down.
  expect(view.getChild('title')).toBeNull();
  expect(view.childAt(99)).toBeNull();
  expect(view['m_tab']).toBe(view.getController('tab'));
});

test('children keep their order when a component begins to clip them', () => {
  const view = make();
  const names = () => Array.from({ length: view.numChildren }, (_, i) => view.childAt(i)!.name);
  const before = names();
  // Clipping moves the children into a holder of their own, and they are taken out from last to
  // first; the names would come back reversed if that weren't undone.
  view.clip = true;
  expect(names()).toEqual(before);
});

test('a child shows when its own flag, its group and the page of its controller all say so', () => {
  const view = make();
  const extra = view.getChild('extra')!;
  const more = view.getChild('more')!;
  // `extra` belongs to page 1 of `tab`, and the controller starts on page 0.
  expect(extra.isShown).toBe(false);
  view.getController('tab')!.selectedIndex = 1;
  expect(extra.isShown).toBe(true);
  more.visible = false;
  // `visible` keeps the child's own wish, while `isShown` also counts the group and the page.
  expect([extra.visible, extra.isShown]).toEqual([true, false]);
  more.visible = true;
  extra.visible = false;
  expect(extra.isShown).toBe(false);
});

test('size is its own and follows the parent where asked', () => {
  const view = make();
  view.setUISize(500, 300);
  // `head` grows by what the parent gained: 360 + (500 - 400) = 460.
  expect(view.getChild('head')!.width).toBe(460);
  expect([view.width, view.scale.x]).toEqual([500, 1]);
  view.width = 100;
  // A plain Pixi container would reach a new width by scaling; here the scale must stay 1.
  expect(view.scale.x).toBe(1);
});

test('a page places its children on a wider screen as on the authored one', () => {
  const view = UIPackage.createObject('test', 'pages') as UIComponent;
  view.setUISize(500, 300);
  // Page `two` is visited twice to show that the shift of 100 isn't added again on return: 200 +
  // 100 = 300 there, 300 + 100 = 400 on page `one`.
  const places = [1, 0, 1].map((page) => {
    view.getController('page')!.selectedIndex = page;
    return view.getChild('on')!.x;
  });
  expect(places).toEqual([300, 400, 300]);
});

test('a child that is on its way arrives beside its edge of a parent that has grown meanwhile', () => {
  const view = UIPackage.createObject('test', 'pages') as UIComponent;
  const child = view.getChild('on')!;
  Tween.get(child).to({ x: 0 }, 100).to({ x: 300 }, 100);
  clock.advance(50);
  view.setUISize(500, 300);
  // Halfway from 300 to 0 the child is at 150, and the parent's 100 more puts it at 250. The goals
  // still ahead shift too: 0 becomes 100 and 300 becomes 400.
  expect(child.x).toBe(250);
  clock.advance(50);
  expect(child.x).toBe(100);
  clock.advance(100);
  expect(child.x).toBe(400);
});

test('a full-screen view and a centred window follow the size of the stage', async () => {
  await stage.init({ headless: true, scaleMode: 'fixedNarrow' });
  const window = new UIWindow();
  const view = make();
  view.makeFullScreen();
  window.contentPane = view;
  window.show();
  const tip = new UIWindow();
  tip.contentPane = make();
  tip.center(true);
  tip.show();
  stage.resize(1600, 720);
  // The view is 1200 wider than authored, so `head` goes from 360 to 1560.
  expect([view.width, view.height, window.width, view.getChild('head')!.width]).toEqual([1600, 720, 1600, 1560]);
  // The tip keeps its 400 by 300: (1600 - 400) / 2 = 600 and (720 - 300) / 2 = 210.
  expect([tip.x, tip.y]).toEqual([600, 210]);
  // Later tests use the same stage, so the wide size must not stay.
  stage.resize(1280, 720);
});

test('an effect in a holder lets touches through; an actor that listens gets them', () => {
  const view = make();
  UIRoot.inst.addChild(view);
  // Added last, the holder lies over `ok` and covers the whole view.
  const holder = view.addChild(new UIHolder());
  holder.setUISize(400, 300);
  const effect = new Container({ children: [new Sprite({ texture: Texture.WHITE, width: 400, height: 300 })] });
  holder.content = effect;
  expect(stage.hitTest(200, 230)).toBe(view.getChild('ok'));
  effect.eventMode = 'static';
  expect(stage.hitTest(200, 230)).toBe(effect);
});

test('taps bubble from a button to its window, pass pictures, and stop where asked', () => {
  const window = new UIWindow();
  window.contentPane = make();
  window.show();
  const seen: string[] = [];
  const ok = window.contentPane.getChild('ok')!;
  const onOk = () => seen.push('ok');
  ok.onClick(onOk);
  // The same handler is given twice on purpose; a tap must still call it once.
  ok.onClick(onOk);
  window.onClick(() => seen.push('window'));
  tap(200, 230);
  expect(seen).toEqual(['ok', 'window']);
  // A picture lets touches through to its siblings but not to what lies behind the window.
  expect(stage.hitTest(10, 10)).not.toBe(UIRoot.inst);
  ok.enabled = false;
  tap(200, 230);
  // A disabled button doesn't hear the tap, but its window does.
  expect(seen).toEqual(['ok', 'window', 'window']);
  ok.enabled = true;
  ok.grayed = true;
  // Stops the way up to the window; `onOk`, on the button itself, still runs. A grayed button
  // keeps taking taps.
  ok.on(Ev.TAP, (touch) => touch.stopPropagation());
  tap(200, 230);
  expect(seen).toEqual(['ok', 'window', 'window', 'ok']);
});

test('a check button flips before its tap handler runs; setting it in code raises nothing', () => {
  const check = UIPackage.createObject('test', 'button') as UIButton;
  UIRoot.inst.addChild(check);
  check.mode = 'check';
  const seen: unknown[] = [];
  check.on(Ev.CHANGE, () => seen.push('change'));
  check.onClick(() => seen.push(check.selected));
  tap(50, 30);
  check.selected = false;
  // Acts like a tap: it flips the button back to selected and raises `Ev.CHANGE`, whereas the line
  // before added nothing to `seen`.
  check.fireClick();
  expect(seen).toEqual(['change', true, 'change', true]);
});

test('windows are ordered by their sort order, the last shown on top among equals', () => {
  const [low, high, other] = [new UIWindow(), new UIWindow(), new UIWindow()];
  low.sortingOrder = 4.1;
  high.sortingOrder = 5;
  other.sortingOrder = 4.1;
  for (const one of [high, low, other]) one.show();
  // The list runs from bottom to top; `low` and `other` share 4.1, so the one shown later lies
  // higher.
  expect(UIRoot.inst.windows).toEqual([low, other, high]);
  low.show();
  expect(UIRoot.inst.windows).toEqual([other, low, high]);
  // A new order takes effect while the window is open, without another `show`.
  other.sortingOrder = 6;
  expect(UIRoot.inst.topWindow()).toBe(other);
});

test('windows tear down in their own destroy; anything on a disposed object is harmless', () => {
  const closed = vi.fn();
  class Shop extends UIWindow {
    protected override onHidden(): void {
      this.dispose();
    }
    override destroy(): void {
      closed();
      super.destroy();
    }
  }
  // Counted before the view is made, so that the count must return to it after the teardown.
  const alive = UIPackage.get('test')!.liveObjects;
  const shop = new Shop();
  const view = make();
  shop.contentPane = view;
  shop.show();
  const ok = view.getChild('ok')!;
  shop.destroy();
  shop.destroy();
  shop.dispose();
  // The two direct calls of `destroy` account for both; neither `dispose` nor the hiding may add a
  // third.
  expect(closed).toHaveBeenCalledTimes(2);
  expect([shop.disposed, view.disposed, ok.disposed]).toEqual([true, true, true]);
  expect(UIPackage.get('test')!.liveObjects).toBe(alive);
  for (const one of [shop, view, ok]) {
    one.x = 5;
    one.scale.set(2);
    one.visible = false;
    one.alpha = 0.5;
    one.text = 'late';
    one.enabled = false;
    one.setPivot(0.5, 0.5, true);
    one.onClick(closed);
    one.center();
    one.removeFromParent();
  }
  shop.show();
  shop.hide();
  view.addChild(new UIComponent());
  expect(view.getChild('ok')).toBeNull();
  expect(UIRoot.inst.windows).toEqual([]);
  // A parent of the drawing package that goes takes its children along in their own way.
  const parent = new Container();
  const child = new Shop();
  parent.addChild(child);
  parent.destroy({ children: true });
  // The Pixi parent reaches the shop through its overridden `destroy`, which raises the count from
  // 2 to 3.
  expect([child.disposed, closed.mock.calls.length]).toEqual([true, 3]);
});
