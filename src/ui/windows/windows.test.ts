/*
 * Checks windows, tabbed frames, pages, the blur and the cover on a headless stage, without a
 * server. Before each test `beforeEach` sets a new manual clock, loads the packages and sample
 * tables, and puts recorders in the registry: tips go to `tips`, requests to open a module to
 * `opened`. Time moves when a test calls `clock.advance`, so tweens and waits can be checked to
 * the millisecond. The tests of tabbed frames build on `openMain` and `Page`, whose shared log
 * shows in which order pages are built, shown, left and given data. What a test sets on globals it
 * has to put back itself.
 */
import '@/battle/fx';
import { Container } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import '@/bag';
import '@/core/player';
import '@/modes';
import '@/scene';
import common from '#content/ui/common';
import { frameA, frameC } from '#content/ui/kit';
import { takeShape } from '#test/audit/shapes';
import { loadSampleTables } from '#test/kit/tables';
import { GConst } from '@/core/const/GConst';
import { EventManager } from '@/core/events/EventManager';
import { GEvent } from '@/core/events/GEvent';
import { LayerManager } from '@/core/launch/LayerManager';
import { OtherUtil } from '@/core/OtherUtil';
import { provide, type Registry } from '@/core/registry';
import { GameBlureWin } from '@/core/widgets/GameBlureWin';
import { DrawTexture } from '@/engine';
import { ManualClock, setClock } from '@/engine/clock';
import { download } from '@/engine/download';
import { Ev } from '@/engine/events';
import { stage } from '@/engine/stage';
import { Tween } from '@/engine/Tween';
import { UIComponent, type UIList, UIPackage, UIRoot } from '@/engine/ui';
import { component, definePackage, graph, list, nest } from '@/engine/ui/author';
import { ResManager } from '@/res/pools/ResManager';
import { BaseGameWin } from './BaseGameWin';
import { cover, isCovered, LIMIT } from './cover';
import type { ViewSource } from './createView';
import { GameWin } from './GameWin';
import { GameWindowE } from './GameWindowE';
import { GameWinReplace } from './GameWinReplace';
import { LazyPage } from './LazyPage';
import { NewUIWin } from './NewUIWin';
import { NewWindowC, type PictureTab } from './NewWindowC';
import { PopUpWin } from './PopUpWin';
import { TabPanel } from './TabPanel';
import { TabSub } from './TabSub';
import { TabSubCtrl } from './TabSubCtrl';

const page = component([400, 200], { ground: graph([0, 0, 400, 200], { shape: 'rect' }) });
const pack = definePackage('windows', {
  page,
  row: component([100, 40], {}, { extension: 'button' }),
  main: component([1280, 720], { bg: frameA() }),
  event: component([1280, 720], { bg: frameC() }),
  panel: component([1280, 720], {
    tabs: list([0, 0, 120, 400], { item: 'row' }),
    area: nest([200, 0, 1000, 600], 'ui://common/empty'),
  }),
});

/**
 * The package is looked up when the view is made, so this may be called before `beforeEach` has
 * added it, as the table of a `test.each` would need.
 */
const viewOf = (name: keyof typeof pack.components): ViewSource => ({
  packageName: 'windows',
  componentName: name,
  createInstance: () => UIPackage.createObject('windows', name) as UIComponent,
});

let clock: ManualClock;
const tips: string[] = [];
const opened: unknown[][] = [];

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  clock = setClock(new ManualClock());
  await stage.init({ headless: true });
  UIPackage.add(common, () => null);
  UIPackage.add(pack, () => null);
  loadSampleTables();
  // Emptied in place: the recorders below and the tests hold these same arrays.
  tips.length = opened.length = 0;
  const loader = {
    loadModuleRes: (...args: unknown[]) => opened.push(args),
    openTiliPanel: () => opened.push(['tili']),
  };
  // Code under test finds these two through the registry, so replacing them there is enough to
  // catch its calls.
  provide({
    SystemAlert: { showTip: (text: string) => tips.push(text) },
    LoadModuleManager: { getInstance: () => loader },
  } as unknown as Partial<Registry>);
});

test('a pop-up zooms in when it is shown first, and again when it is armed', () => {
  const window = new BaseGameWin();
  window.contentPane = UIPackage.createObject('windows', 'page') as UIComponent;
  window.show();
  // It starts at half size and half opacity. The position is the middle of the 1280 by 720 stage.
  expect([window.scale.x, window.alpha, window.x, window.y]).toEqual([0.5, 0.5, 640, 360]);
  clock.advance(132);
  expect([window.scale.x, window.scale.y, window.alpha, Tween.running]).toEqual([1, 1, 1, 0]);
  window.hide();
  window.show();
  // Hiding doesn't arm the zoom again; `resetWin` below does.
  expect(window.scale.x).toBe(1);
  window.hide();
  window.resetWin();
  window.show();
  expect(window.scale.x).toBe(0.5);
  window.dispose();
});

test('a pop-up is in the middle of a screen that has changed while it was hidden, and the blur covers all of it', () => {
  const window = new BaseGameWin();
  window.show();
  const draw = vi.spyOn(DrawTexture.prototype, 'draw').mockImplementation(() => {});
  GameBlureWin.setBlur(true);
  const blur = UIRoot.inst.windows.find((one) => one instanceof GameBlureWin)!;
  window.hide();
  takeShape('at 4:3');
  window.show();
  // At 4:3 the stage is 1280 by 960, so its middle has moved from 360 to 480 down. The window was
  // hidden during the change and must find its new place when it is shown. The blur keeps its
  // width and grows by 960 / 720 in height.
  expect([window.x, window.y]).toEqual([640, 480]);
  expect([blur.scale.x, blur.scale.y]).toEqual([1, 960 / 720]);
  takeShape(null);
  GameBlureWin.setBlur(false);
  window.dispose();
  draw.mockRestore();
});

test('the blur is drawn anew after a lost graphics card, with what the game has hidden behind it', () => {
  const [behind, above] = [new BaseGameWin(), new BaseGameWin()];
  const drawn: boolean[][] = [];
  // Notes what could be seen at the very moment the whole stage is drawn, since the blur may
  // change visibility just for that and put it back afterwards.
  const draw = vi.spyOn(DrawTexture.prototype, 'draw').mockImplementation((object) => {
    if (object === stage.root) drawn.push([behind, above].map(({ visible, culled }) => visible && !culled));
  });
  behind.show();
  GameBlureWin.setBlur(true);
  above.show();
  clock.advance(33);
  behind.visible = false;
  stage.emit(Ev.GRAPHICS_BACK);
  // In the picture the window behind is shown although the game has hidden it, and the one above
  // the blur is left out. The next line checks that both have their former visibility again.
  expect(drawn.at(-1)).toEqual([true, false]);
  expect([behind.visible, above.visible]).toEqual([false, true]);
  GameBlureWin.setBlur(false);
  for (const window of [behind, above]) window.dispose();
  draw.mockRestore();
});

test('what the blur covers is not drawn until the blur ends, or it comes to the front', () => {
  const draw = vi.spyOn(DrawTexture.prototype, 'draw').mockImplementation(() => {});
  const windows = Array.from({ length: 3 }, () => new BaseGameWin());
  const [closed, raised] = windows as [BaseGameWin, BaseGameWin];
  // Culling is brought up to date in a frame, so a frame has to pass before the flags are read.
  const drawn = () => {
    clock.advance(33);
    return windows.map(({ culled }) => !culled);
  };
  for (const window of windows) window.show();
  GameBlureWin.setBlur(true);
  expect(drawn()).toEqual([false, false, false]);
  raised.sortingOrder = GameBlureWin.ORDER;
  raised.bringToFront();
  expect(drawn()).toEqual([false, true, false]);
  // Hidden while the blur still covers it. The end of the blur must free this window too, or it
  // would stay undrawn when it is shown again.
  closed.hide();
  GameBlureWin.setBlur(false);
  expect(drawn()).toEqual([true, true, true]);
  for (const window of windows) window.dispose();
  draw.mockRestore();
});

// The blur belongs to the windows that asked for it, not to the number of calls. Each tip asks
// twice and leaves twice: if calls were counted, asking twice would keep the blur on for good, and
// leaving twice would take away the hold of `list`. So there is one `true` at the start and one
// `false` when `list` goes.
test('the blur behind pop-ups is switched once, and goes with the last of them however it goes', () => {
  const blur = vi.spyOn(OtherUtil, 'setBlur').mockImplementation(() => {});
  const list = new BaseGameWin();
  list.showBlur(true);
  for (const leave of ['hide', 'dispose'] as const) {
    const tip = new BaseGameWin();
    tip.showBlur(true);
    tip.showBlur(true);
    tip[leave]();
    tip[leave]();
  }
  expect(blur.mock.calls).toEqual([[true]]);
  list.dispose();
  expect(blur.mock.calls).toEqual([[true], [false]]);
  blur.mockRestore();
});

test('a module window that asks for the blur while it shows stays out of the picture and above it', () => {
  const window = new BaseGameWin();
  window.sortingOrder = GameBlureWin.ORDER;
  window.show();
  const visible: boolean[] = [];
  // Records whether the window was visible while the picture for the blur was taken; if it were,
  // it would lie blurred behind itself.
  const draw = vi.spyOn(DrawTexture.prototype, 'draw').mockImplementation(() => void visible.push(window.visible));
  window.showBlur(true);
  const { windows } = UIRoot.inst;
  // The blur has to be the direct neighbour below: further down, it would leave other windows
  // sharp.
  expect(windows[windows.indexOf(window) - 1]).toBeInstanceOf(GameBlureWin);
  expect([visible.includes(true), window.visible]).toEqual([false, true]);
  window.dispose();
  draw.mockRestore();
});

/** A large file arrives piece by piece, until the result is called. */
function arriving(): () => void {
  let timer = 0;
  // The progress calls each second count as arriving data, so a cover doesn't give up after
  // `LIMIT`. The promise stays open, so the download doesn't finish by itself.
  void download((_address, _signal, progress) => {
    timer = clock.every(1000, () => progress!());
    return new Promise(() => {});
  }, 'large');
  return () => clock.clear(timer);
}

// The notice waits 400 ms for a window and 5000 ms for a loading screen, then fades in over 400
// ms. The first look comes at `ms` - 600, which is 400 or 4900, when it is still clear; the second
// at 1000 or 5500, when it can be seen.
test.each([
  ['a window', false, 1000],
  ['a loading screen, which tells it itself', true, LIMIT + 500],
])(
  'in front of the picture of %s it is told that something loads, and there is a way back',
  (_what, isLoadingScreen, ms) => {
    // Without a renderer `cover` would put up an empty container, with no notice and no button.
    stage.renderer = { render() {}, context: {} } as never;
    const overlays = new Container({ eventMode: 'none', interactiveChildren: false });
    // It needs a parent, since the cover is put into that parent just below this layer.
    LayerManager.adLayer = stage.root.addChild(overlays);
    const hidden = new UIComponent();
    hidden.setSize(1280, 720);
    hidden.opaque = true;
    const tapped = vi.fn();
    hidden.onClick(tapped);
    UIRoot.inst.addChild(hidden);
    const end = arriving();
    cover(() => false, isLoadingScreen);
    const face = () => stage.root.getChildByLabel('cover');
    // The cover holds the picture as its first child and the notice as its second.
    const isTold = () => face()!.children[1]!.alpha > 0;
    clock.advance(ms - 600);
    const before = isTold();
    clock.advance(600);
    expect([before, isTold()]).toEqual([false, true]);
    // Well past `LIMIT`, after which the back button is visible. Data still arrives, so the cover
    // is up.
    clock.advance(10_000);
    const tap = (x: number, y: number) => {
      stage.touch('begin', 1, x, y);
      stage.touch('end', 1, x, y);
      clock.advance(100);
    };
    // A tap beside the button must neither lift the cover nor reach what lies below.
    tap(100, 100);
    expect(face()).not.toBeNull();
    const { x, y, width, height } = face()!.getChildByLabel('btn_back', true)!.getBounds();
    tap(x + width / 2, y + height / 2);
    // The count covers both taps: the one on the button lifts the cover, but isn't passed on to
    // the component behind.
    expect([face(), tapped.mock.calls.length]).toEqual([null, 0]);
    end();
    hidden.dispose();
    overlays.destroy();
    // Without this layer `cover` returns at once, so later tests aren't covered.
    LayerManager.adLayer = null as never;
    stage.renderer = null;
  },
);

test('the former screen stays while something arrives, and a while longer for what is lost', () => {
  // A layer without a parent is enough here: with no renderer the cover isn't put on the stage.
  LayerManager.adLayer = new Container();
  const end = arriving();
  cover(() => false);
  // Four times `LIMIT`, but with data each second the wait hasn't stalled.
  clock.advance(20_000);
  end();
  // The limit counts from the last data: 4000 ms of silence keep the cover, 6000 ms end it.
  clock.advance(LIMIT - 1000);
  const before = isCovered();
  clock.advance(2000);
  expect([before, isCovered()]).toEqual([true, false]);
  LayerManager.adLayer = null as never;
});

test('a window holds each picture once until it is destroyed', () => {
  const window = new NewUIWin();
  const address = window.loadUIPng('common', 'bg');
  window.loadUIPng('common', 'bg');
  expect([window.addUrl(''), ResManager.instance.count(address)]).toEqual(['', 1]);
  // The second teardown must not give the picture back twice, and an address added after it must
  // not be held, since nothing would free it again. Hence the count of 0.
  window.destroy();
  window.destroy();
  window.addUrl(address);
  expect(ResManager.instance.count(address)).toBe(0);
});

// There is no expectation: the test passes when no call throws. Views are disposed before the
// stop, which is the awkward order, and at the end a window is started once more after its
// teardown.
test('windows and pages bear a second stop and teardown, also on a disposed view', () => {
  const made = [
    new GameWindowE(viewOf('page')),
    new GameWin(viewOf('main')),
    new NewWindowC(viewOf('event')),
    new TabPanel(viewOf('panel')),
    new PopUpWin(viewOf('page')),
    new TabSub(viewOf('page')),
  ];
  for (const one of made) {
    one.initEvent();
    if (one instanceof UIComponent) one.dispose();
    one.stopEvent();
    one.stopEvent();
    one.destroy();
    one.destroy();
    one.initEvent();
    one.stopEvent();
  }
});

test('a window that stands for others makes the first one and hands it all later parameters', () => {
  const seen: unknown[] = [];
  class First extends GameWindowE {
    override initModule(params: unknown) {
      seen.push([this.windowName, this.sortingOrder, params]);
    }
  }
  const window = new GameWinReplace();
  window.sortingOrder = 5;
  // Without a class nothing can be made, and this parameter isn't kept: `seen` begins with 2.
  window.initModule_byCls(1, null);
  window.windowName = 'zhandui';
  window.initModule_byCls(2, First);
  // The class is ignored here because an inner window exists already; it gets the 3, under the
  // name and order handed on when it was made.
  window.initModule_byCls(3, GameWindowE);
  const inner = window.ui as First;
  window.destroy();
  expect([seen, inner.disposed, window.ui]).toEqual([
    [
      ['zhandui', 5, 2],
      ['zhandui', 5, 3],
    ],
    true,
    null,
  ]);
});

// The page is 400 by 200 in an area of 1001 by 600. In the middle x is (1001 - 400) / 2 = 300.5,
// at the right 1001 - 400 = 601; y is (600 - 200) / 2 = 200 in the middle and 400 at the floor.
// The odd width shows that half pixels aren't rounded away.
test.each([
  [TabSub.ALIGN_X_CENTER, TabSub.ALIGN_Y_TOP, 300.5, 0],
  [TabSub.ALIGN_X_LIFT, TabSub.ALIGN_Y_FLOOR, 0, 400],
  [TabSub.ALIGN_X_RIGHT, TabSub.ALIGN_Y_CENTER, 601, 200],
])('a page aligned %i, %i lies at %f, %f', (alignX, alignY, x, y) => {
  const sub = new TabSub(viewOf('page'));
  const area = new UIComponent();
  area.setUISize(1001, 600);
  // Set before the page is attached, because the setters don't move a page that already lies in
  // its container.
  sub.align_x = alignX;
  sub.align_y = alignY;
  sub.setParent(area);
  expect([sub.viewComp().x, sub.viewComp().y]).toEqual([x, y]);
});

test('a tab panel makes its pages when they are first shown, and keeps them', () => {
  const log: string[] = [];
  // Each call gives a class of its own, so the log tells the pages apart. The flag after `show`
  // tells whether the page was attached before it started.
  const PageOf = (name: string) =>
    class extends TabSub {
      constructor() {
        super(viewOf('page'));
        log.push(`new ${name}`);
      }
      override initEvent() {
        super.initEvent();
        log.push(`show ${name} ${this.viewComp().parent !== null}`);
      }
      override stopEvent() {
        super.stopEvent();
        log.push(`leave ${name}`);
      }
    };
  const panel = new TabPanel(viewOf('panel'));
  const view = panel.viewComp();
  const tabs = view.getChild<UIList>('tabs')!;
  const changed: unknown[] = [];
  GEvent.event.regist(GEvent.GQBB_UPDATE_CURRENCY, (index) => changed.push(index), panel);
  panel.setRoot_subPage(view.getChild<UIComponent>('area')!);
  panel.setRoot_title(tabs, ['甲', '乙', '丙']);
  panel.initPageCls([PageOf('a'), PageOf('b')]);
  panel.initEvent();
  panel.toPage(0);
  tabs.emit(Ev.CLICK_ITEM, tabs.itemView(1));
  expect([tabs.selectedIndex, log.splice(0)]).toEqual([1, ['new a', 'show a true', 'leave a', 'new b', 'show b true']]);
  // Tab 2 has a title but no class: the page before it leaves and none takes its place, so going
  // back to 0 logs no further `leave`. There is no second `new a` either, since the page was kept.
  // The event goes out for tab 2 as well.
  panel.toPage(2);
  panel.toPage(0);
  expect([log, changed]).toEqual([
    ['leave b', 'show a true'],
    [0, 1, 2, 0],
  ]);
  panel.destroy();
});

/**
 * `no` counts pages in the order they are made and isn't the index of their tab: with tab 1 chosen
 * first, its page is number 0. The log is static, so it shows the order across pages.
 */
class Page extends LazyPage {
  static log: unknown[] = [];
  static made = 0;
  readonly no = Page.made++;
  constructor() {
    super(viewOf('page'));
  }
  protected initComp() {
    Page.log.push(`build ${this.no}`);
  }
  override initEvent() {
    super.initEvent();
    // Tied to the stop of the page's scope, so `leave` is logged once per start, even if the page
    // is stopped twice.
    this.eL.atStop(() => Page.log.push(`leave ${this.no}`));
    Page.log.push(`show ${this.no}`);
  }
  override setData(value: unknown) {
    // The width tells whether the panel exists when the data comes: 400 if so, undefined if not.
    Page.log.push([this.no, value, this.getPanel()?.width]);
  }
}

/**
 * Opens a frame with three title pages and a fourth tab without a class. `setUp` runs before the
 * window is shown and started, so a tab chosen there is the one it opens with. No page is made
 * unless a tab is chosen.
 */
function openMain(setUp: (window: GameWin) => void) {
  Page.log = [];
  Page.made = 0;
  const window = new (class extends GameWin {
    override titleCls = [Page, Page, Page, null];
    override pageCls = [Page, Page];
    refused: number[] = [];
    override showNoOpenMsg(index: number) {
      this.refused.push(index);
    }
  })(viewOf('main'));
  window.windowName = 'juese';
  setUp(window);
  window.show();
  window.initEvent();
  const bg = window.contentPane!.getChild<UIComponent>('bg')!;
  // A bare event with the one method that the handler calls on it.
  const tap = (index: number) => bg.getChild(`lanmu${index}`)!.emit(Ev.TAP, { stopPropagation() {} });
  return { window, bg, tap };
}

test('title tabs change pages, which are built once; tabs that are not open keep the page', () => {
  const { window, bg, tap } = openMain((one) => {
    // The third tab has state 1, which means not open. The fourth has no state and counts as open.
    one.setTitle(['甲', '乙', '丙', '丁'], [0, 0, 1]);
    one.selectTab(1);
    one.changeT('1');
  });
  expect(Page.log.splice(0)).toEqual(['build 0', 'show 0']);
  const panel = bg.getChild<UIComponent>('view_layer')!.childAt<UIComponent>(0)!;
  expect(panel.x).toBe((1084 - 400) >> 1);
  tap(0);
  tap(1);
  // Tab 0 gets page number 1, as it is the second to be made. Going back to tab 1 shows page 0
  // without building it again.
  expect([panel.visible, Page.log.splice(0)]).toEqual([true, ['leave 0', 'build 1', 'show 1', 'leave 1', 'show 0']]);
  tap(2);
  // A refused tap changes neither the page nor the marked tab.
  expect([window.refused, window.getSelectRTab(), bg.getController('c1')!.selectedIndex]).toEqual([[2], 1, 1]);
  Page.log.length = 0;
  // This tab is open but has no page, so the former page is left and hidden with nothing in its
  // place.
  tap(3);
  expect([Page.log.splice(0), panel.visible, bg.getChild('lanmu5')!.enabled]).toEqual([['leave 0'], false, false]);
  window.destroy();
});

test('a page may lead on to another one as it begins', () => {
  const { window, bg, tap } = openMain((one) => one.setTitle(['甲', '乙', '丙'], [0, 0, 1]));
  class Leading extends Page {
    override initEvent() {
      super.initEvent();
      // Changes the tab while the frame is still starting this page. The frame then has to notice
      // that another page is current, or both panels would end up visible.
      window.changeT(0);
    }
  }
  Object.assign(window, { titleCls: [Page, Leading] });
  tap(1);
  const layer = bg.getChild<UIComponent>('view_layer')!;
  // The leading page built its panel first and so is child 0, hidden; child 1 is the page that it
  // led on to.
  expect([0, 1].map((i) => layer.childAt(i)!.visible)).toEqual([false, true]);
  // Even with no tab selected, a refused tap must bring the mark back to tab 0, whose page is
  // still shown.
  window.selectTab(-1);
  tap(2);
  expect([window.refused, bg.getController('c1')!.selectedIndex]).toEqual([[2], 0]);
  window.destroy();
});

test('newly rolled attributes hold their tab until they are kept', () => {
  const { window, bg, tap } = openMain((one) => {
    one.setTitle(['甲', '乙', '丙']);
    one.selectTab(2);
    one.changeT(2);
  });
  GConst.HAS_CASTATT = true;
  Page.log.length = 0;
  tap(0);
  window.handleClickBtnBack();
  // Both the tab and the back button are held, with one tip between them.
  expect([bg.getController('c1')!.selectedIndex, Page.log, tips.length]).toEqual([2, [], 1]);
  // The flag is global and would hold the tabs of later tests as well.
  GConst.HAS_CASTATT = false;
  tap(0);
  expect([window.getSelectRTab(), Page.log]).toEqual([0, ['leave 0', 'build 1', 'show 1']]);
  window.destroy();
});

test('sub-tabs give their index to their pages; new sub-tabs come with new pages', () => {
  const { window, bg } = openMain((one) => one.setTitle(['甲']));
  const strip = bg.getChild<UIComponent>('n48')!;
  const tabs = window.getPageList!;
  window.setPage(['一', '二'], [0, 1]);
  tabs.emit(Ev.CLICK_ITEM, tabs.itemView(0));
  // The entry reads page 0, sub-tab 0, width 400: the panel was there before the index was handed
  // over.
  expect([strip.visible, Page.log.splice(0)]).toEqual([true, ['build 0', 'show 0', [0, 0, 400]]]);
  // Moves the mark by hand, since a bare event doesn't. The second sub-tab isn't open, so the
  // frame has to put the mark back to 0.
  tabs.selectedIndex = 1;
  tabs.emit(Ev.CLICK_ITEM, tabs.itemView(1));
  expect([tabs.selectedIndex, Page.log]).toEqual([0, []]);
  // An empty list hides the strip, and the pages made for the old sub-tabs are taken out of the
  // page area.
  window.setPage([]);
  expect([strip.visible, Page.log, bg.getChild<UIComponent>('view_layer')!.numChildren]).toEqual([
    false,
    ['leave 0'],
    0,
  ]);
  window.destroy();
});

test('the currency bar shows what the table names, and leads to where it is had', () => {
  const { window, bg } = openMain((one) => {
    one.windowName = 'nowhere';
  });
  const list = bg.getChild<UIComponent>('com_currency')!.getChild<UIList>('huobi_list')!;
  const buttons = () =>
    Array.from({ length: list.numItems }, (_, i) => list.itemView<UIComponent>(i)!.getChild('btn_tiaozhuan')!);
  const tapAll = () => {
    for (const button of buttons()) button.emit(Ev.TAP, { currentTarget: button, stopPropagation() {} });
  };
  tapAll();
  expect(opened.splice(0)).toEqual([['shop', 0], ['giftbaglaunch', 3], ['tili']]);
  window.windowName = 'shop';
  window.changeMoney();
  // In the shop itself the button that leads to the shop is hidden; the other two stay.
  expect(buttons().map((button) => button.visible)).toEqual([false, true, true]);
  // After the stop the same taps must open nothing.
  window.stopEvent();
  tapAll();
  expect(opened).toEqual([]);
  window.destroy();
});

test('picture tabs may be put in while the window is open', () => {
  Page.log = [];
  Page.made = 0;
  const tabs: PictureTab[] = [
    { sel: 'a', nsel: 'a_' },
    { sel: 'b', nsel: 'b_', hdid: '7' },
  ];
  const classes = [Page, Page];
  const window = new (class extends NewWindowC {
    override titleCls = classes;
  })(viewOf('event'));
  window.initEvent();
  window.setTitle(tabs);
  window.selectTab(1);
  window.changeT('1');
  const list = window.contentPane!.getChild<UIComponent>('bg')!.getChild<UIList>('caidan')!;
  // Tab and class belong together by index, so both arrays get the new entry at the same place.
  tabs.splice(1, 0, { sel: 'c', nsel: 'c_', hdid: 3 });
  classes.splice(1, 0, Page);
  window.setTitle(tabs);
  // The page shown belonged to tab 1, which is now tab 2: the selection moves with the tab, not
  // with the number.
  expect([window.getSelectRTab(), list.selectedIndex]).toEqual([2, 2]);
  for (const index of [1, 2]) list.emit(Ev.CLICK_ITEM, list.itemView(index));
  const built = ['build 0', 'show 0', 'leave 0', 'build 1', 'show 1', [1, 3, 400]];
  // The moved tab still has its page 0, shown again without a second build. Its id was given as
  // the text '7' and arrives as a number.
  expect(Page.log).toEqual([...built, 'leave 1', 'show 0', [0, 7, 400]]);
  // The tab whose page is shown is gone from the new list, so that page has to be left.
  window.setTitle([tabs[0]!]);
  expect(Page.log.slice(-1)).toEqual(['leave 0']);
  window.destroy();
});

test('windows that come and go leave nothing behind', () => {
  const round = () => {
    const { window, tap } = openMain((one) => one.setTitle(['甲', '乙']));
    tap(1);
    window.closeWindow();
    window.stopEvent();
    window.destroy();
    const pop = new PopUpWin(viewOf('page'));
    pop.open();
    pop.close();
    pop.open();
    pop.destroy();
    // Lets short timers and tweens run out, so that just what is left behind is counted.
    clock.advance(200);
    const { frames, timers } = clock.pending;
    const alive = ['common', 'windows'].map((name) => UIPackage.get(name)!.liveObjects);
    return [
      frames,
      timers,
      Tween.running,
      UIRoot.inst.listenerCount(Ev.SIZE_CHANGED),
      UIRoot.inst.numChildren,
      ...alive,
    ];
  };
  // The first round is the measure, not zero: what is set up once and kept may stay, but eleven
  // further rounds must not add to it.
  const first = round();
  for (let i = 0; i < 10; i++) round();
  expect(round()).toEqual(first);
});

test('a frame asks the loader to close it and is gone', () => {
  const window = new GameWin(viewOf('main'));
  window.windowName = 'shop';
  const closed: unknown[] = [];
  EventManager.addEvent(GEvent.CLOSE_WINDOW, (name: string) => closed.push(name), closed);
  window.show();
  window.handleClickBtnBack();
  EventManager.removeEvent(GEvent.CLOSE_WINDOW, closed.push as never, closed);
  // The loader is told the name of the window, and the frame is already disposed and off the stage
  // without an answer.
  expect([closed, window.disposed, window.parent]).toEqual([['shop'], true, null]);
});

test('a lazy page takes its data before it is shown, and nothing once it is gone', () => {
  Page.log = [];
  const lazy = new Page();
  lazy.setData('early');
  lazy.initEvent();
  lazy.destroy();
  lazy.destroy();
  lazy.setData('late');
  lazy.initEvent();
  // Early data already finds a panel 400 wide, so `setData` builds it before the start. Data after
  // the teardown finds none: a page that is gone must not build its panel again.
  expect(Page.log.filter(Array.isArray).map(([, value, width]) => [value, width])).toEqual([
    ['early', 400],
    ['late', undefined],
  ]);
  expect(new TabSubCtrl().getPanel()).toBe(null);
});
