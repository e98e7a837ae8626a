/*
 * Scenes of the shared window frames, item cells, portraits, toasts and loading covers, shown
 * without any feature behind them. A small UI package is defined here with demo layouts; `view`
 * registers it on first use and describes one component for a window class. `items` picks sample
 * goods from the config, `fill` puts them into a layout, and `show` opens a window and answers the
 * function that closes it. Scenes that build loose components or covers answer their own clean-up.
 */
import { button, cellList, frame3, frameA, frameC, label, PAGE, PAGE_C, panel } from '#content/ui/kit';
import { loadGroup } from '#test/kit/direct';
import { pass, type Scene } from '#test/kit/scenes';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { OtherUtil } from '@/core/OtherUtil';
import { use } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { UIComponent, type UIList, UIPackage, UIRoot, type UIWindow } from '@/engine/ui';
import { component, definePackage } from '@/engine/ui/author';
import { UrlManager } from '@/res/urls/UrlManager';
import { GetItemList, SocketTip } from '@/ui/dialogs';
import { CommonNewItemList, ItemGrid2, LihuiItem, NewButt_MWin } from '@/ui/widgets';
import { GameWin, GameWindowC, LazyPage, NewWindowC } from '@/ui/windows';

const { gettext } = GetTextUtil;

/** Windows of no feature, with a list of rewards and one of named items on each page. */
const demo = definePackage('demo', {
  tabbed: component([1280, 720], { bg: frameA() }),
  pictured: component([1280, 720], { bg: frameC() }),
  plain: component([1280, 720], {
    bg3: frame3(),
    board: panel([40, 100, 700, 580], 'ink'),
    cells: cellList([70, 130, 640, 520], 'itemNew'),
    note: panel([760, 100, 480, 580], 'paper'),
    named: cellList([790, 130, 420, 520], 'itemNamed'),
  }),
  page: component([PAGE[2], PAGE[3]], content(PAGE[2])),
  page_c: component([PAGE_C[2], PAGE_C[3]], content(PAGE_C[2])),
});

/**
 * The contents of a page, laid out from its width so that both page sizes share them. At a width
 * of 1000 the left board ends at 610 and the note runs from 624 to 984, with the button centred
 * below its list. The names `cells` and `named` are what `fill` looks for.
 */
function content(width: number) {
  return {
    board: panel([0, 60, width - 390, 540], 'ink'),
    title: label([30, 84, 400, 40], '恭喜获得', 'title'),
    cells: cellList([30, 140, width - 450, 440], 'itemNew'),
    note: panel([width - 376, 60, 360, 540], 'paper'),
    named: cellList([width - 350, 90, 310, 400], 'itemNamed'),
    button: button([width - 316, 516, 240, 66], '确定'),
  };
}

/**
 * Describes a demo component in the form that the window and page classes take.
 */
const view = (name: keyof typeof demo.components & string) => {
  // Many scenes come through here, but the package is added just once, with its Chinese texts
  // translated at that moment.
  if (!UIPackage.get('demo')) UIPackage.add(GetTextUtil.translateData(demo), () => null);
  return {
    packageName: 'demo',
    componentName: name,
    // A function, so that each window or page that calls it gets a component of its own.
    createInstance: () => UIPackage.createObject('demo', name) as UIComponent,
  };
};

/** Some items of all kinds, as rewards. */
const items = (count: number, from: number): string[] =>
  Object.keys(LocalConfig.mBaseGoods)
    .filter((id, i) => Number(id) > 0 && (i + from) % 9 === 0)
    .slice(0, count)
    .map((id, i) => `${id};${[1, 12, 350, 4800, 12500][i % 5]}`);

/**
 * Works on any layout that has the lists `cells` and `named`, the pages as well as the plain
 * window. The offsets 2 and 5 pick different rows of the goods table, so the two lists have no
 * item in common.
 */
function fill(page: UIComponent): void {
  new CommonNewItemList(page.getChild('cells')!).setArray(items(23, 2));
  const named = items(6, 5).map((one) => one.split(';') as [string, string]);
  const list = page.getChild<UIList>('named')!;
  // The renderer has to be in place before `numItems` is set, which makes the list draw its cells;
  // `i` then indexes `named`.
  list.setRenderer((i: number, cell: UIComponent) => {
    const [id, count] = named[i]!;
    OtherUtil.SetTyItem(cell, LocalConfig.getItemLInfo(id), count, 0, 3);
  }, null);
  list.numItems = named.length;
}

/**
 * The tab frames take classes, not instances, so each page size needs a class without constructor
 * arguments.
 */
class Page extends LazyPage {
  constructor() {
    super(view('page'));
  }
  protected override initComp(page: UIComponent): void {
    fill(page);
  }
}
class PageC extends LazyPage {
  constructor() {
    super(view('page_c'));
  }
  protected override initComp(page: UIComponent): void {
    fill(page);
  }
}

/**
 * Opens a window and answers its end, so that a scene can return the result as it is. The order is
 * set before the window shows; callers that need it above others pass a higher layer.
 */
function show<W extends UIWindow & { initEvent(): void }>(window: W, order = App.FUI_LAYER_SORT_5): () => void {
  window.sortingOrder = order;
  window.show();
  window.initEvent();
  return () => {
    window.hide();
    window.destroy();
    window.dispose();
  };
}

/**
 * Makes a scene for a number of gains. With 3, the amounts are 1, 12 and 350; from the sixth item
 * on they repeat.
 */
const gained = (count: number) => () => {
  const window = new GetItemList();
  const list = items(count, 1)
    .map((one) => one.split(';'))
    .map(([goodsid, num]) => ({ goodsid, num }));
  window.setData(2, list);
  return show(window, App.FUI_LAYER_TIPS);
};

/** The frames with their pages, what is gained, cells, toasts and covers. */
export default {
  tabs: () => {
    // `titleCls` is protected, so the pages can only be given by a subclass. It lists one page for
    // each of the four titles below.
    class Tabbed extends GameWin {
      protected override titleCls = [Page, Page, Page, Page];
    }
    const window = new Tabbed(view('tabbed'));
    window.setViewIcon(UrlManager.getMView_Skin('common', 'huode.png'), gettext('增益效果'));
    window.setTitle(
      ['恭喜获得', '手机绑定', '等级提升', '提示'].map((text) => gettext(text)),
      [0, 0, 0, 1],
    );
    window.setPage(
      ['确定', '获取验证码', '取消'].map((text) => gettext(text)),
      [0, 0, 1],
    );
    window.selectTab(1);
    window.changeT(1);
    window.addTitleRedp(2, true);
    return show(window);
  },
  pictureTabs: () => {
    class Pictured extends NewWindowC {
      protected override titleCls = [PageC, PageC, PageC];
    }
    const window = new Pictured(view('pictured'));
    // The picture names follow from the number: 4 gives `but4` when selected and `but4_4` when
    // not.
    const title = (i: number, text: string) => ({ sel: `but${i}`, nsel: `but${i}_${i}`, title: gettext(text) });
    window.setTitle([title(4, '恭喜获得'), title(5, '手机绑定'), title(8, '等级提升')], [0, 0, 1]);
    window.selectTab(0);
    window.changeT(0);
    return show(window);
  },
  plain: () => {
    const window = new GameWindowC(view('plain'));
    fill(window.contentPane!);
    return show(window);
  },
  gainedFew: gained(3),
  gainedMany: gained(17),
  activeEffects: () => show(new NewButt_MWin()),
  noEffects: () => {
    const window = new NewButt_MWin();
    // The end is kept, since the window is still changed after it shows: its events stop, then it
    // is handed an empty record.
    const end = show(window);
    window.stopEvent();
    window.jiaoben(3170, {});
    return end;
  },
  cells: () => {
    const cells = items(9, 3).map((one, i) => {
      const cell = new ItemGrid2(null, null);
      // Nine cells run through the qualities 1 to 7 and then 1 and 2 again, while `l` alternates
      // between 0 and 1.
      cell.setData({ entry: one.split(';')[0]!, quality: 1 + (i % 7), l: i % 2 });
      // 130 apart, so the ninth cell stands at 1100.
      cell.setXY(60 + 130 * i, 300);
      cell.sortingOrder = App.FUI_LAYER_SORT_5;
      UIRoot.inst.addChild(cell);
      return cell;
    });
    return () => {
      for (const cell of cells) cell.destroy();
    };
  },
  portrait: async () => {
    const place = new UIComponent();
    place.sortingOrder = App.FUI_LAYER_SORT_5;
    UIRoot.inst.addChild(place);
    const portraits = [80001, 80023].map((id, i) => {
      const one = new LihuiItem(place);
      // The two stand at x 400 and 880 and differ in the last argument, 1 for the first and -1 for
      // the second.
      one.preload(id, 1, 400 + 480 * i, 760, 0.6, null, null, null, i ? -1 : 1);
      return one;
    });
    return () => {
      // The portraits give themselves back before the component that holds them is disposed.
      for (const one of portraits) one.recly();
      place.dispose();
    };
  },
  toasts: () => {
    // Taken off its object, so `showTip` is called without a `this`.
    const { showTip } = use('SystemAlert');
    showTip(gettext('新属性尚未保存，请完成重铸后再进行该操作'), '#FFEC19');
    showTip(gettext('跨服期间无法使用该功能'));
    showTip(gettext('消息过多 , 扔掉了一部分'));
    use('SystemAlert2').showTip(`[color=#01e906]${gettext('经验 +{0}', 12840)}[/color]`);
    use('SystemAlert2').showTip(`[color=#fff000]${gettext('凡尼币 +{0}', 380)}[/color]`);
    use('SystemRollAlert').showTip(gettext('服务器已关闭，请稍后再登陆'));
    // Nothing is closed here; the wait gives the tips time to move into place.
    return pass(600);
  },
  connecting: () => {
    const notice = new SocketTip();
    notice.show();
    return () => notice.hide();
  },
  opening: () => {
    App.initLoading();
    App.loadingView!.showLoading('');
    return () => App.loadingView!.hideLoading();
  },
  changingMaps: async () => {
    // The group has to be loaded before the cover that is opened next.
    await loadGroup('jiazai');
    use('LoadModuleManager').getInstance().loadModuleRes('timeLoading', 60_000);
    await pass(900);
    return () => use('LoadModuleManager').getInstance().closeAllWindow();
  },
} satisfies Record<string, Scene>;

/** The broadcast rolls in from beyond the edge. */
/** Toasts keep their place when the screen takes another shape. */
export const intended = {
  '*': [/does nothing/],
  noEffects: [/it is empty/],
  toasts: [/tip_ads.* is off the stage/, /lies under the notch/],
};
