import { type Provided, provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { Ev } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import type { UIButton, UIComponent, UIList, UILoader, UIObject } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { playUISound } from '../widgets/uiSound';
import type { ViewSource } from './createView';
import { TabFrame } from './TabFrame';

const GRAY = 1;

/** A tab of `NewWindowC`. */
export interface PictureTab {
  /** Pictures of the common skins without ending, selected and not. */
  sel: string;
  nsel: string;
  title?: string;
  /** Activity id that the page gets as its data. */
  hdid?: number | string;
}

const keyOf = ({ sel, nsel, title, hdid }: PictureTab): string => [sel, nsel, title, hdid].join();

/** The lighter frame, in the view's child `bg`: a list of picture tabs beside bottom-aligned pages. */
export class NewWindowC<V extends UIComponent = UIComponent, P = unknown> extends TabFrame<V, P> {
  protected _titles: readonly PictureTab[] = [];
  /** Activity id of the tab that was tapped last. */
  protected _curHDID = 0;
  /** Cleared for one change of pages that makes no sound. */
  protected paly_changeT_soundEff = true;
  protected readonly backBtn: UIButton | null;
  protected readonly _loader: UILoader | null;
  protected readonly title: UILoader | null;
  protected readonly _titleList: UIList | null;

  constructor(viewClass?: ViewSource<V> | null) {
    super(viewClass);
    const bg = this._viewComp.getChild<UIComponent>('bg') ?? null;
    const child = <T extends UIObject>(name: string) => bg?.getChild<T>(name) ?? null;
    bg?.makeFullScreen();
    this._loader = child('bg');
    this.backBtn = child('btn_back');
    this.title = child('title');
    this._titleList = child('caidan');
    this._titleList?.setRenderer(this.renderTitle, this);
    this._bgParent = child('view_layer');
    if (this._loader) this._loader.url = cacheCDN.common().markUrl('windowC_bg.png');
    const edge = child<UILoader>('bg_dk');
    if (edge) edge.url = cacheCDN.common().markUrl('bg_dk.png');
  }

  override initEvent(): void {
    super.initEvent();
    if (this.backBtn) this.eL.addClick(this.backBtn, this.handleClickEventListener);
    if (this._titleList) this.eL.addEvent(this._titleList, Ev.CLICK_ITEM, this.clickTitle);
  }

  /** Tabs may come and go while the window is open: a page stays with the tab that it was made for. */
  setTitle(titles: readonly PictureTab[], grayStates: readonly number[] | null = null): void {
    const before = this._titles.map(keyOf);
    const after = titles.map(keyOf);
    const moved = (index: number) => (index in before ? after.indexOf(before[index]!) : index);
    const pages = this.titlePageList;
    // The caller may go on changing its list.
    this._titles = [...titles];
    this._grayStates = grayStates;
    this.titlePageList = after.map((key) => pages[before.indexOf(key)]);
    const gone = pages.filter((page) => !this.titlePageList.includes(page));
    if (this._currT && gone.includes(this._currT)) this._currT = null;
    this.destroyPages(gone);
    this._currSelectRight = moved(this._currSelectRight);
    if (this._titleList) this._titleList.numItems = titles.length;
    if (this._currRightP in before) this.selectTab(moved(this._currRightP));
  }

  renderTitle(index: number, item: UIComponent): void {
    const { sel, nsel, title, hdid } = this._titles[index]!;
    item.getChild('n4')!.icon = cacheCDN.common().markUrl(`${sel}.png`);
    item.getChild('n5')!.icon = cacheCDN.common().markUrl(`${nsel}.png`);
    item.getChild('title')!.text = title ?? '';
    item.data = { index, hdid };
    item.grayed = this._grayStates?.[index] === GRAY;
  }

  clickTitle(item: UIObject): void {
    const { index, hdid } = item.data as { index: number; hdid?: number | string };
    this._curHDID = Number(hdid) || 0;
    if (item.grayed) {
      this.showNoOpenMsg(index);
      this.selectTab(this._currRightP);
      return;
    }
    this._currRightP = index;
    this.changeT(index);
  }

  selectTab(index: number): void {
    this._currRightP = Number(index);
    if (this._titleList) this._titleList.selectedIndex = this._currRightP;
  }

  /** Windows with several grounds choose one here. */
  setLoader(_kind: unknown): void {}

  /** Shows the page of a tab. */
  changeT(index: number | string): void {
    const at = Number(index);
    this._currSelectRight = at;
    this.leavePage();
    const page = this.pageAt(this.titlePageList, this.titleCls, at, (made) => {
      const panel = made.getPanel();
      if (panel && this._bgParent) panel.y = this._bgParent.height - panel.height;
    });
    this.showPage(page, this._curHDID || undefined);
    if (this.paly_changeT_soundEff) playUISound('CHANGE_TAB_EFFECT');
    this.paly_changeT_soundEff = true;
  }

  /** Subclasses may lead the taps of further buttons here. */
  handleClickEventListener(touch: TouchInfo): void {
    if (touch.currentTarget !== this.backBtn) {
      this.isCrossServer();
      return;
    }
    if (GameService.scene.mySceneInfo) this.reportTap(touch);
    this.closeWindow();
  }

  override destroy(): void {
    super.destroy();
    this._titles = [];
  }
}

const classes = provide({ NewWindowC });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
