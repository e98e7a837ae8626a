/*
 * Keeps a strip of title tabs in step with one page container. A click on a title leads through
 * `clickTitle` to `toPage`, which stops and detaches the page shown, makes or reuses the page of
 * the new index, attaches it and starts it. `setRoot_title` must come before `initEvent`, which
 * listens to the list that it set, and `setRoot_subPage` before the first `toPage`, which attaches
 * the page to that container.
 */
import { eventLister } from '@/core/events/eventLister';
import { GEvent } from '@/core/events/GEvent';
import { type Provided, provide } from '@/core/registry';
import { Ev } from '@/engine/events';
import type { UIComponent, UIList, UIObject } from '@/engine/ui';
import { GameWindowE } from './GameWindowE';
import type { TabSub } from './TabSub';

const ON = '= > [TabPanel] ';

export type TabSubClass = new () => TabSub;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    GQBB_UPDATE_CURRENCY: [page?: number];
  }
}

/** A window with a list of title tabs over one container, whose pages are made when they are first shown. */
export class TabPanel<V extends UIComponent = UIComponent, P = unknown> extends GameWindowE<V, P> {
  protected _titleList: UIList | null = null;
  protected _titles: readonly string[] = [];
  /** Page classes by tab index. */
  protected pageCls: readonly (TabSubClass | null | undefined)[] = [];
  protected _bgParent: UIComponent | null = null;
  protected _pageIns: (TabSub | undefined)[] = [];
  protected _currT: TabSub | null = null;
  /**
   * Also 0 before the first `toPage`, when no page is shown yet.
   */
  protected _currT_index = 0;

  get curSelectIndex(): number {
    return this._currT_index;
  }

  setRoot_title(list: UIList, titles: readonly string[] | null = null): void {
    this._titleList = list;
    list.setRenderer(this.renderTitle, this);
    if (titles) this.initTitle(titles);
  }

  setRoot_subPage(container: UIComponent): void {
    this._bgParent = container;
  }

  override initEvent(): void {
    super.initEvent();
    if (this._titleList) this.eL.addEvent(this._titleList, Ev.CLICK_ITEM, this.clickTitle);
  }

  /**
   * Without a list from `setRoot_title` the titles are kept, but no rows are made for them.
   */
  initTitle(titles: readonly string[]): void {
    this._titles = titles;
    if (this._titleList) this._titleList.numItems = titles.length;
  }

  initPageCls(pages: readonly (TabSubClass | null | undefined)[]): void {
    this.pageCls = pages;
  }

  clickTitle(item: UIObject): void {
    this._currT_index = Number(item.data);
    this.toPage(this._currT_index);
  }

  renderTitle(index: number, item: UIComponent): void {
    item.data = index;
    const title = item.getChild('title');
    if (title) title.text = this._titles[index] ?? '';
    else console.log(`${ON}无法设定名称 , 因为没有title节点`, this._titles[index]);
  }

  /** Takes the page out that is shown, and shows that one; the same index starts its page anew. */
  toPage(index: number): void {
    if (this._titleList && this._titleList.selectedIndex !== index) this._titleList.selectedIndex = index;
    this._titleList?.scrollToView(index);
    this._currT_index = index;
    // The old page stops and leaves before the new one is attached, so the two aren't in the
    // container together. For the same index this is what makes the page start again.
    this._currT?.stopEvent();
    this._currT?.setParent(null);
    const PageClass = this.pageCls[index];
    if (!this._pageIns[index] && PageClass) this._pageIns[index] = new PageClass();
    this._currT = this._pageIns[index] ?? null;
    if (this._currT) {
      // Attached first, so that the page has its container when it starts.
      this._currT.setParent(this._bgParent);
      this._currT.initEvent();
    } else console.log(`${ON}跳转到指定页面 , `, index, this._titles[index]);
    // Sent also for an index that has no page.
    eventLister.notify(GEvent.GQBB_UPDATE_CURRENCY, index);
  }

  /**
   * Pages go before the window's own teardown. With the list emptied, a second call finds no pages
   * to destroy.
   */
  override destroy(): void {
    this._currT = null;
    for (const page of this._pageIns) page?.destroy();
    this._pageIns = [];
    this._titleList?.setRenderer(null);
    this._titleList = null;
    this._titles = [];
    this.pageCls = [];
    super.destroy();
  }
}

const classes = provide({ TabPanel });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
