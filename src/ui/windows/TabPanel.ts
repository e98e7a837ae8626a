import type { UIComponent, UIList, UIObject } from '@/engine/ui';
import { GameWindowE } from './GameWindowE';
import type { TabSub } from './TabSub';

export type TabSubClass = new () => TabSub;

/** A window with a list of title tabs over one container, whose pages are made when they are first shown. */
export declare class TabPanel<V extends UIComponent = UIComponent> extends GameWindowE<V> {
  protected _titleList: UIList | null;
  protected _titles: readonly string[];
  protected pageCls: readonly (TabSubClass | null | undefined)[];
  protected _bgParent: UIComponent | null;
  protected _pageIns: (TabSub | undefined)[];
  protected _currT: TabSub | null;
  protected _currT_index: number;
  setRoot_title(list: UIList, titles?: readonly string[] | null): void;
  setRoot_subPage(container: UIComponent): void;
  initTitle(titles: readonly string[]): void;
  initPageCls(pages: readonly (TabSubClass | null | undefined)[]): void;
  clickTitle(item: UIObject): void;
  renderTitle(index: number, item: UIComponent): void;
  toPage(index: number): void;
}

declare module '@/core/registry' {
  interface Registry {
    TabPanel: typeof TabPanel;
  }
}
