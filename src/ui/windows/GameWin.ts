/*
 * Finds the parts of the frame once, in the constructor, and then drives title tabs, sub-tabs,
 * currencies and red points through them. A tap on a title tab moves the controller, whose change
 * leads through `clickTitle` to `changeT`; a tap on a sub-tab leads through `clickPage` to
 * `changeP`. Both ways leave the open page before the next one is fetched and shown. A part that
 * the view lacks is null, and the methods that need it then do little or nothing. Listeners are
 * added in `initEvent`, which also draws the currencies for the first time, because no event has
 * come by then.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { type Provided, provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { uiPkgUtils } from '@/core/util/uiPkgUtils';
import { Ev } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import type { Controller, UIButton, UIComponent, UIList, UILoader, UIObject, UIText } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { UrlManager } from '@/res/urls/UrlManager';
import { CurrencyBar } from '../widgets/CurrencyBar';
import { standBehind } from '../widgets/standBehind';
import { playUISound } from '../widgets/uiSound';
import type { ViewSource } from './createView';
import { type PageClasses, TabFrame } from './TabFrame';
import type { TabSubCtrl } from './TabSubCtrl';

/**
 * The view's children `lanmu0` to `lanmu7` are looked up; those it lacks are dropped.
 */
const TABS = 8;
/**
 * The value in the gray states that grays a tab. Another value, or none at that index, leaves it
 * ungrayed.
 */
const GRAY = 1;
/** The tab of the newly rolled attributes, which stays until they are kept or dropped. */
const RECAST = 2;
/**
 * Used when the table has no row for the window or its icon text is empty. Entries are parted by
 * `|`.
 */
const COMMON_CURRENCIES = '1;0|2;0|3;0';
const TAP_EFFECT = 7069;
const GLOW_EFFECT = 7122;
/** Key, place and rotation of the glows on the frame. */
const GLOWS = [
  ['GameWinEff_1', 360, 8, 0],
  ['GameWinEff_2', 1330, 680, 180],
] as const;

/** A picture tab: the picture's base name and its caption. */
export interface TitlePicture {
  title: string;
  name: string;
}

/** Tells whether a tab carries the red point. */
export interface RedJudge {
  /**
   * Called with `target` as `this` and `args` as arguments; the point shows when the result is
   * truthy.
   */
  fun: (...args: never[]) => unknown;
  args?: readonly unknown[];
  target?: object | null;
}

interface RedEntry {
  comObj: UIComponent;
  judgeRedArr: RedJudge;
  redX: unknown;
  redY: unknown;
  name: string;
}

/**
 * The frame of most full-screen windows, in the view's child `bg`: title tabs, a strip of sub-tabs, a page area and the
 * currency bar. Pages derive from `TabSubCtrl`.
 */
export class GameWin<V extends UIComponent = UIComponent, P = unknown> extends TabFrame<V, P> {
  /** Page classes and the pages made of them, by sub-tab. */
  protected pageCls: PageClasses | null = null;
  /**
   * A new strip of sub-tabs destroys these pages and starts a new array. Until a page is made its
   * place may be empty.
   */
  protected _ctrlPageList: (TabSubCtrl | undefined)[] = [];
  protected _titles: readonly string[] | null = null;
  protected _titleLoaders: readonly TitlePicture[] | null = null;
  protected _folder = '';
  protected _pages: readonly string[] = [];
  /**
   * By index, in step with `_pages`.
   */
  protected _pageGrayStates: readonly number[] | null = null;
  /** The selected sub-tab. */
  protected _currLeftP = -1;
  /**
   * Clearing it stops the effect on a tapped title tab; the sound still plays.
   */
  protected palyTitleEffect = true;
  /**
   * Zero or less means that there is nothing to explain.
   */
  protected explainId = 0;
  protected explainType = 0;
  /**
   * Keyed by the name given to `setRedDic`; the same name again replaces its rule.
   */
  protected redDic: Record<string, RedEntry> = {};

  protected readonly bg: UIComponent | null;
  protected readonly _controller: Controller | null;
  protected readonly _backBtn: UIButton | null;
  protected readonly _explainBtn: UIButton | null;
  protected readonly _titleGroup: UIObject | null;
  protected readonly _goldBar: UIComponent | null;
  protected readonly _huobiList: UIList | null;
  protected readonly _upTitleComp: UIComponent | null;
  protected readonly _pageList: UIList | null;
  protected readonly currencyBar: CurrencyBar | null;
  /**
   * The order of the slots found. Gaps close up, so an index matches the number in a child's name
   * as long as no earlier slot is missing.
   */
  private readonly tabs: readonly UIComponent[];

  constructor(viewClass?: ViewSource<V> | null) {
    super(viewClass);
    const bg = this._viewComp.getChild<UIComponent>('bg') ?? null;
    const child = <T extends UIObject>(name: string) => bg?.getChild<T>(name) ?? null;
    this.bg = bg;
    this._controller = bg?.getController('c1') ?? null;
    this._backBtn = child('btn_back');
    this._explainBtn = child('btn_explain');
    this._titleGroup = child('group_lanmu');
    this.tabs = Array.from({ length: TABS }, (_, i) => child<UIComponent>(`lanmu${i}`)).filter((tab) => tab !== null);
    this._goldBar = child('com_currency');
    this._huobiList = this._goldBar?.getChild<UIList>('huobi_list') ?? null;
    // Made along with the list or not at all. The renderer is set just when the list exists, which
    // is why `huobiItemRender` may count on the bar.
    this.currencyBar = this._huobiList && new CurrencyBar(this._huobiList);
    this.currencyBar?.takeTaps(this.clickHuobiLanItemHandler, this);
    this._huobiList?.setRenderer(this.huobiItemRender, this);
    // Without a currency bar the inherited value stays.
    if (this._goldBar) this._bgParent = child('view_layer');
    this._upTitleComp = child('n48');
    this._pageList = this._upTitleComp?.getChild<UIList>('n2') ?? null;
    this._pageList?.setRenderer(this.renderPage, this);
    // Comes last, since it needs the gold bar and the explanation button found above.
    this.dress();
  }

  get getPageList(): UIList | null {
    return this._pageList;
  }

  /** The module loader calls it once the window shows. */
  showAnimation(): void {
    this.bg?.getTransition('t0')?.play();
  }

  /** Icon and name of the window; the name's first character is larger. */
  setViewIcon(icon = '', title = ''): void {
    // Spreading the text splits it by code points, so a first character outside the basic plane
    // isn't cut in half.
    const [first = '', ...rest] = title;
    this.setIcon('viewIcon', icon);
    const label = this.bg?.getChild<UIText>('txt_bt');
    if (!label) return;
    // '背包' gives 背 in size 24 and 包 in size 18. An empty title stays empty, without tags.
    label.text = title && `[size=24]${first}[/size][size=18]${rest.join('')}[/size]`;
    if (this._explainBtn) standBehind(label, this._explainBtn);
  }

  setBackgroundImage(folder = '', file = ''): void {
    // Replaces the picture that the frame gave itself when it was made, as both go to the same
    // child.
    this.setIcon('bg', UrlManager.getMView_Skin(folder, file));
  }

  hideCaidan(): void {
    if (this._titleGroup) this._titleGroup.visible = false;
  }

  hideGoldCom(): void {
    if (this._goldBar) this._goldBar.visible = false;
  }

  tapAsBitMap(): void {
    for (const tab of this.tabs) uiPkgUtils.nodeToBitmap(tab);
  }

  setTitle(titles: readonly string[], grayStates: readonly number[] | null = null, mode = 0): void {
    this._titles = titles;
    this._grayStates = grayStates;
    this.renderTitle(mode);
  }

  /** Tabs with pictures of that skin folder. */
  setTitleLoader(
    folder: string,
    titles: readonly TitlePicture[],
    grayStates: readonly number[] | null = null,
    mode = 0,
  ): void {
    // The pictures are drawn in mode 1 alone. In mode 0 the tabs show the texts from `setTitle`.
    this._folder = folder;
    this._titleLoaders = titles;
    this._grayStates = grayStates;
    this.renderTitle(mode);
  }

  /** Index of a title; -1 when there is none like it. */
  getTitle(text: string): number {
    // Compares whole texts, and just those given to `setTitle`; the captions of picture tabs
    // aren't searched.
    if (this._titles) return this._titles.indexOf(text);
    console.error('= > [GameWin] getTitle 标题还没有设置', text);
    return -1;
  }

  /** The strip of sub-tabs; it hides without any. */
  setPage(pages: readonly string[], grayStates: readonly number[] | null = null): void {
    // The pages of the old strip have to go first: their indexes mean nothing in the new one.
    this.clearOldTopPage();
    this._pages = pages;
    this._pageGrayStates = grayStates;
    // `renderPage` reads the names and gray states by index, so both are stored before the number
    // of rows is set.
    if (this._pageList) this._pageList.numItems = pages.length;
    if (this._upTitleComp) this._upTitleComp.visible = pages.length > 0;
  }

  addTitleRedp(index: number, visible: boolean): void {
    // Counts the titles from `setTitle`. An index past them finds no point, even if the frame has
    // a tab there.
    const dot = index < (this._titles?.length ?? 0) ? this.tabs[index]?.getChild('rp') : null;
    if (dot) dot.visible = visible;
  }

  /** Marks a title tab; the page follows with `changeT`. */
  selectTab(index: number): void {
    this._currRightP = Number(index);
    this._controller?.setSelectedIndex(this._currRightP);
    const tab = this.tabs[this._currRightP];
    if (tab) tab.cacheAsBitmap = false;
  }

  selectPage(index: number): void {
    // Moves the mark alone: `_currLeftP` stays as it is, and the page is `changeP`'s matter.
    if (this._pageList) this._pageList.selectedIndex = index;
  }

  /** Shows the page of a title tab. */
  changeT(index: number | string): void {
    const at = Number(index);
    // `_currSelectRight` is the tab whose page shows, `_currRightP` the one that is marked. They
    // may differ, and `clickTitle` relies on telling them apart.
    this._currSelectRight = at;
    // Tab 2 of the window 'shop' is reported as 'shop;2'.
    OtherUtil.setGuide(1, `${this.windowName};${at}`);
    this.leavePage();
    this.showPage(this.pageAt(this.titlePageList, this.titleCls, at, (made) => made.getPanel()));
  }

  /** Shows the page of a sub-tab. */
  changeP(index: number | string): void {
    const at = Number(index);
    // Doesn't write `_currLeftP`; `clickPage` has done that before it calls.
    this.leavePage();
    this.showPage(this.pageAt(this._ctrlPageList, this.pageCls, at), at);
  }

  /** Called when a sub-tab is tapped that isn't open. */
  showNoOpenPageMsg(_index: number): void {}

  /** The explanation behind the frame's button, which hides without one; kind 1 is the second form of the dialog. */
  setExplainId(id: number, kind = 0): void {
    this.explainId = id;
    this.explainType = kind;
    if (this._explainBtn) this._explainBtn.visible = id > 0;
  }

  showExplainWin(): void {
    if (this.explainId <= 0) return;
    const loader = use('LoadModuleManager').getInstance();
    if (this.explainType === 1) loader.showExplaint1(this.explainId);
    else loader.showExplaint(this.explainId);
  }

  handleClickBtnBack(): void {
    // While the flag is set the window stays open and a tip asks the player to finish first.
    // `clickTitle` holds on to the recast tab by the same flag.
    if (GConst.HAS_CASTATT) projUtils.showTip(GetTextUtil.gettext('新属性尚未保存，请完成重铸后再进行该操作'));
    else this.closeWindow();
  }

  /** A red point on a title tab that follows a rule. */
  setRedDic(name: string, tab: number, judge: RedJudge | null, redX: unknown = false, redY: unknown = false): void {
    const comObj = this.tabs[tab];
    // Without a rule or a tab nothing is stored, and an earlier rule under that name stays in
    // force.
    if (!judge || !comObj) return;
    this.redDic[name] = { comObj, judgeRedArr: judge, redX, redY, name };
    // Judged at once, so the point is right before the first event; `updateRedDic` judges it again
    // on each change.
    this.addRed(this.redDic[name]);
  }

  updateRedDic(): void {
    // Rules under different names may share a tab and then write the same point, so the one walked
    // last decides: true followed by false hides it.
    for (const entry of Object.values(this.redDic)) this.addRed(entry);
  }

  /**
   * A rule that uses `this` has to bring its `target`, because the default is null.
   */
  addRed({ comObj, judgeRedArr: { fun, args = [], target = null } }: RedEntry): void {
    const dot = comObj.getChild('rp');
    if (dot) dot.visible = Boolean(fun.apply(target, args as never[]));
  }

  changeMoney(): void {
    this.checkHuobilan();
  }

  private changeStamina({ dxc_tili }: AnswerOf<1401>): void {
    // The answer doesn't have to carry this value. Zero counts as a change; a missing field
    // doesn't.
    if (dxc_tili !== undefined) this.changeMoney();
  }

  /** Draws the currencies that the table names for this window. */
  checkHuobilan(): void {
    // `||` rather than `??`, so that an empty icon text falls back to the common currencies as
    // well.
    this.showCurrencies(LocalConfig.huobiLanmuCon.getHuobiLanmuData(this.windowName)?.icon || COMMON_CURRENCIES);
  }

  huobiItemRender(index: number, item: UIComponent): void {
    this.currencyBar!.render(index, item);
    const [kind] = item.data as [string, string];
    // Done after the bar has drawn the row, so that its drawing can't undo the hiding.
    if (kind === '1' && this.windowName === 'shop') item.getChild('btn_tiaozhuan')!.visible = false;
  }

  clickHuobiLanItemHandler(touch: TouchInfo): void {
    // The touch goes no further up the tree, so it is reported from here. On a cross server that
    // is all that happens: the bar doesn't follow the tap.
    touch.stopPropagation();
    this.reportTap(touch);
    if (!this.isCrossServer()) this.currencyBar!.follow(touch);
  }

  /** The player's experience has changed; called once as the window opens, with true. */
  changeExp(_immediate?: boolean): void {}

  override initEvent(): void {
    super.initEvent();
    const listeners = this.eL;
    listeners.addNotifyEvent(GEvent.UPDATE_GOLD_CHANGE, this.changeMoney);
    listeners.addServicCommand(Cmd[1401], this.changeStamina, GameService.myDetail);
    listeners.addNotifyEvent(GEvent.UPDATE_EXP, this.changeExp);
    listeners.addNotifyEvent(GEvent.RED_POINT_CHANGE, this.updateRedDic);
    if (this._backBtn) listeners.addClick(this._backBtn, this.handleClickBtnBack);
    if (this._explainBtn) listeners.addClick(this._explainBtn, this.showExplainWin);
    if (this._controller) listeners.addEvent(this._controller, Ev.CHANGE, this.onChanged);
    if (this._pageList) listeners.addEvent(this._pageList, Ev.CLICK_ITEM, this.clickPage);
    // Fills the bar now; the events above tell only of later changes.
    this.changeMoney();
    this.changeExp(true);
    const ground = this.bg?.getChild('bg');
    // Just the glows need this child, so anything that has to run without it belongs above.
    if (!ground) return;
    for (const [key, x, y, rotation] of GLOWS) {
      // Both glows are one effect, in opposite corners and turned by half a circle. Their keys
      // keep the two loops apart.
      this.eL.loopEffect(ground, GLOW_EFFECT, x, y, key, 1000, 20_000, 0, rotation);
    }
  }

  override stopEvent(): void {
    this.currencyBar?.stop();
    super.stopEvent();
  }

  override destroy(): void {
    this.redDic = {};
    // Drops the sub-tab pages, and `_currT` if it is one of them, before the base class takes down
    // the rest. The page classes and titles are let go after that.
    this.clearOldTopPage();
    super.destroy();
    this.pageCls = null;
    this._titles = null;
    this._titleLoaders = null;
  }

  protected showCurrencies(entries: string | readonly number[]): void {
    this.currencyBar?.show(entries);
  }

  protected clickTitle(index: number): void {
    const controller = this._controller!;
    // The controller has already moved to the tapped tab by now, so this asks whether the new tab
    // is gray, and a refused tap has to move it back.
    if (this.tabs[controller.selectedIndex]?.grayed) {
      this.showNoOpenMsg(index);
      // Without a marked tab it goes back to the one whose page shows.
      controller.selectedIndex = Math.max(0, this._currRightP < 0 ? this._currSelectRight : this._currRightP);
      return;
    }
    playUISound('CHANGE_TAB_EFFECT');
    const tab = this.tabs[index];
    if (this.palyTitleEffect && tab) use('EffectManager').playOneUIEffect(tab, TAP_EFFECT, -126, -101, 1000, 10_000);
    // With unsaved attributes every other tab leads back to the recast tab. If its page shows
    // already, only the mark returns: page 2 open and a tap on 0 loads nothing.
    if (GConst.HAS_CASTATT && index !== RECAST) {
      controller.setSelectedIndex(RECAST);
      if (this._currSelectRight === RECAST) return;
    }
    // Read from the controller and not from `index`, which may be outdated: with page 1 open and
    // unsaved attributes, a tap on 0 arrives here with index 0 but selection 2, and page 2 opens.
    this._currRightP = controller.selectedIndex;
    this.changeT(this._currRightP);
  }

  private onChanged(): void {
    this.clickTitle(this._controller!.selectedIndex);
  }

  private clickPage(item: UIObject): void {
    const index = this._pageList!.indexOfView(item);
    if (item.grayed) {
      this.showNoOpenPageMsg(index);
      // Puts the mark back on the last opened sub-tab, or on none while that is still -1.
      this.selectPage(this._currLeftP);
      return;
    }
    // Stored before the page is built and shown, so a page that looks at it finds its own index.
    this._currLeftP = index;
    this.changeP(index);
  }

  private clearOldTopPage(): void {
    // A destroyed page must not stay the current one, or the next change of page would try to
    // leave it. A title tab's page is not in this list and stays current.
    if (this._currT && this._ctrlPageList.includes(this._currT)) this._currT = null;
    this.destroyPages(this._ctrlPageList);
    this._ctrlPageList = [];
  }

  private renderPage(index: number, item: UIComponent): void {
    item.text = this._pages[index]!;
    item.grayed = this._pageGrayStates?.[index] === GRAY;
    const dot = item.getChild('rp');
    // Each drawing hides the point, so whoever wants one here has to show it after the strip is
    // drawn.
    if (dot) dot.visible = false;
  }

  /** Mode 0 shows the titles as texts, mode 1 as pictures. */
  private renderTitle(mode: number): void {
    for (const [i, tab] of this.tabs.entries()) {
      tab.grayed = this._grayStates?.[i] === GRAY;
      if (mode === 1) this.renderPicture(tab, i);
      else this.renderText(tab, this._titles?.[i]);
    }
  }

  private renderText(tab: UIComponent, title: string | undefined): void {
    // An empty text still counts as a title; just an index past the end makes the tab an empty,
    // disabled slot.
    const has = title !== undefined;
    for (const name of ['txt_title0', 'txt_title0_1']) tab.getChild(name)!.text = title ?? '';
    tab.getChild('btnGroup')!.visible = has;
    tab.getChild('bgdt')!.visible = !has;
    // Needed after picture mode, which hides the tabs it has no picture for.
    tab.visible = true;
    // Depends on the title and not on the gray state: a tap on a gray tab has to reach
    // `clickTitle`, which answers it with a message.
    tab.enabled = has;
  }

  private renderPicture(tab: UIComponent, index: number): void {
    const picture = this._titleLoaders?.[index];
    // Unlike in text mode, a slot without a picture disappears.
    tab.visible = picture !== undefined;
    if (!picture) return;
    const { title, name } = picture;
    tab.getChild('btnGroup')!.visible = false;
    tab.getChild('btn_0')!.icon = UrlManager.getMView_Skin(this._folder, `${title}.png`);
    // The number counts from 1: title 'bag' on the third tab, index 2, uses 'bag.png' and
    // 'bag_3.png'.
    tab.getChild('btn_1')!.icon = UrlManager.getMView_Skin(this._folder, `${title}_${index + 1}.png`);
    tab.getChild('title')!.text = name;
    tab.enabled = true;
  }

  private setIcon(name: string, url: string): void {
    const child = this.bg?.getChild<UILoader>(name);
    if (child) child.url = url;
  }

  /** The frame's own pictures, and its place beside a notch. */
  private dress(): void {
    this.setIcon('bg', cacheCDN.common().markUrl('windowA_bg.png'));
    this.setIcon('img_z', cacheCDN.common().markUrl('img_z.png'));
    const line = this._goldBar?.getChild('xian_L');
    if (line) line.icon = UrlManager.getMView_Skin('common', 'xian_L.png');
    if (this._goldBar) this._goldBar.cacheAsBitmap = true;
    // Hidden until `setExplainId` brings an id above zero.
    if (this._explainBtn) this._explainBtn.visible = false;
  }
}

/**
 * Registers the class as the module loads; the declaration below gives `use('GameWin')` its type.
 */
const classes = provide({ GameWin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
