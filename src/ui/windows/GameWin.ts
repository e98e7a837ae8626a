import type { UIButton, UIComponent, UIList, UILoader } from '@/engine/ui';
import { UIWindow } from '@/engine/ui';
import type { ViewSource } from './createView';
import type { TabSubCtrl } from './TabSubCtrl';

export type PageClass = new () => TabSubCtrl;

/** A picture tab: the picture's base name and its caption. */
export interface TitlePicture {
  title: string;
  name: string;
}

/** Tells whether a tab carries the red point. */
export interface RedJudge {
  fun: (...args: never[]) => boolean;
  args?: readonly unknown[];
  target?: object | null;
}

/** The frame of most windows: title tabs, sub-tabs, a page area and the currency bar, in the view's child `bg`. */
export declare class GameWin<V extends UIComponent = UIComponent> extends UIWindow {
  protected _viewComp: V | null;
  needSave: boolean;
  params: unknown;
  protected titlePageList: (TabSubCtrl | undefined)[];
  protected _ctrlPageList: (TabSubCtrl | undefined)[];
  protected titleCls: readonly (PageClass | null | undefined)[] | null;
  protected pageCls: readonly (PageClass | null | undefined)[] | null;
  protected _currT: TabSubCtrl | null;
  protected _currRightP: number;
  protected _currSelectRight: number;
  protected _currLeftP: number;
  protected palyTitleEffect: boolean;
  protected _backBtn: UIButton | null;
  protected _explainBtn: UIButton | null;
  protected _goldBar: UIComponent | null;
  protected _huobiList: UIList | null;
  protected _bgParent: UIComponent | null;
  protected _pageList: UIList | null;
  constructor(viewClass?: ViewSource<V> | null);
  initModule(params: unknown): void;
  showAnimation(): void;
  setViewIcon(icon?: string, title?: string): void;
  setBackgroundImage(folder?: string, file?: string): void;
  hideCaidan(): void;
  tapAsBitMap(): void;
  setTitle(titles: readonly string[], grayStates?: readonly number[] | null, mode?: number): void;
  setTitleLoader(
    folder: string,
    titles: readonly TitlePicture[],
    grayStates?: readonly number[] | null,
    mode?: number,
  ): void;
  getTitle(text: string): number;
  setPage(pages: readonly string[], grayStates?: readonly number[] | null): void;
  addTitleRedp(index: number, visible: boolean): void;
  selectTab(index: number): void;
  selectPage(index: number): void;
  getSelectRTab(): number;
  readonly getPageList: UIList | null;
  changeT(index: number | string): void;
  changeP(index: number | string): void;
  showNoOpenMsg(index: number): void;
  showNoOpenPageMsg(index: number): void;
  setExplainId(id: number, kind?: number): void;
  showExplainWin(): void;
  handleClickBtnBack(): void;
  closeWindow(): void;
  setRedDic(key: string, tab: number, judge: RedJudge | null, redX?: unknown, redY?: unknown): void;
  updateRedDic(): void;
  changeMoney(): void;
  hideGoldCom(): void;
  checkHuobilan(): void;
  huobiItemRender(index: number, item: UIComponent): void;
  changeExp(immediate: boolean): void;
  initEvent(): void;
  stopEvent(): void;
  override destroy(): void;
}

/** A tab of `NewWindowC`. */
export interface PictureTab {
  /** Pictures of the common skins without ending, selected and not. */
  sel: string;
  nsel: string;
  title?: string;
  /** Activity id that the page gets as its data. */
  hdid?: number | string;
}

/** The lighter frame: a list of picture buttons beside bottom-aligned pages, in the view's child `bg`. */
export declare class NewWindowC<V extends UIComponent = UIComponent> extends UIWindow {
  protected _viewComp: V | null;
  needSave: boolean;
  params: unknown;
  protected titlePageList: (TabSubCtrl | undefined)[];
  protected titleCls: readonly (PageClass | null | undefined)[] | null;
  protected _currT: TabSubCtrl | null;
  protected _currRightP: number;
  protected _currSelectRight: number;
  protected _curHDID: number;
  protected paly_changeT_soundEff: boolean;
  protected backBtn: UIButton | null;
  protected _loader: UILoader | null;
  protected title: UILoader | null;
  protected _titleList: UIList | null;
  protected _bgParent: UIComponent | null;
  constructor(viewClass?: ViewSource<V> | null);
  initModule(params: unknown): void;
  initEvent(): void;
  stopEvent(): void;
  setTitle(titles: readonly PictureTab[], grayStates?: readonly number[] | null): void;
  showNoOpenMsg(index: number): void;
  selectTab(index: number): void;
  getSelectRTab(): number;
  setLoader(kind: unknown): void;
  changeT(index: number | string): void;
  closeWindow(): void;
  override destroy(): void;
}

declare module '@/core/registry' {
  interface Registry {
    GameWin: typeof GameWin;
    NewWindowC: typeof NewWindowC;
  }
}
