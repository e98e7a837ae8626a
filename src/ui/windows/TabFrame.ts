import { LocalConfig } from '@/config/archive/LocalConfig';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import type { TouchInfo } from '@/engine/stage';
import type { UIComponent, UIObject } from '@/engine/ui';
import { createFullView, type ViewSource } from './createView';
import { SkinWindow } from './SkinWindow';
import type { TabSubCtrl } from './TabSubCtrl';

export type PageClass = new () => TabSubCtrl;
export type PageClasses = readonly (PageClass | null | undefined)[];

/** What the two tabbed frames share: pages that are made when their tab is first chosen and hidden behind others. */
export abstract class TabFrame<V extends UIComponent = UIComponent, P = unknown> extends SkinWindow<V, P> {
  /** The module loader brings the window back with its parameters after it has closed all of them. */
  needSave = true;
  /** Page classes and the pages made of them, by title tab. */
  protected titleCls: PageClasses | null = null;
  protected titlePageList: (TabSubCtrl | undefined)[] = [];
  protected _grayStates: readonly number[] | null = null;
  /** The page that is shown. */
  protected _currT: TabSubCtrl | null = null;
  /** The selected title tab. */
  protected _currRightP = -1;
  /** The title tab whose page was shown last. */
  protected _currSelectRight = -1;
  protected _bgParent: UIComponent | null = null;

  constructor(viewClass?: ViewSource<V> | null) {
    super(createFullView(viewClass));
    this.contentPane = this._viewComp;
  }

  getSelectRTab(): number {
    return this._currSelectRight;
  }

  /** Called when a tab is tapped that isn't open; subclasses tell why. */
  showNoOpenMsg(_index: number): void {}

  override closeWindow(): void {
    super.closeWindow();
    this.dispose();
  }

  /** Frees the pages; the window itself goes with `closeWindow`. */
  override destroy(): void {
    this.destroyPages(this.titlePageList);
    this.titlePageList = [];
    this.titleCls = null;
    this._currT = null;
    this._grayStates = null;
  }

  protected destroyPages(pages: readonly (TabSubCtrl | undefined)[]): void {
    for (const page of pages) page?.destroy();
  }

  protected leavePage(): void {
    const page = this._currT;
    this._currT = null;
    if (!page) return;
    page.stopEvent();
    const panel = page.getPanel();
    if (panel) panel.visible = false;
  }

  /** The page of an index, made on first use; `made` puts a new one in its place. */
  protected pageAt(
    pages: (TabSubCtrl | undefined)[],
    classes: PageClasses | null,
    index: number,
    made?: (page: TabSubCtrl) => void,
  ): TabSubCtrl | null {
    const known = pages[index];
    const PageType = classes?.[index];
    if (known || !PageType) return known ?? null;
    const page = new PageType();
    page.setParent(this._bgParent);
    made?.(page);
    pages[index] = page;
    return page;
  }

  /** Starts a page and gives it its data, if any. */
  protected showPage(page: TabSubCtrl | null, data?: unknown): void {
    this._currT = page;
    if (!page) return;
    page.initEvent();
    // It may have led on to another page.
    if (this._currT !== page) return;
    if (data !== undefined) page.setData(data);
    const panel = page.getPanel();
    if (panel) panel.visible = true;
  }

  protected reportTap(touch: TouchInfo): void {
    OtherUtil.SaveFunActions(`gw_${(touch.currentTarget as UIObject).name}`, touch.stageX, touch.stageY);
  }

  /** On maps of several servers most controls don't work; the player is told. */
  protected isCrossServer(): boolean {
    const scene = GameService.scene.mySceneInfo?.sceneid ?? 0;
    if (Number(LocalConfig.getMapData(scene)?.cross) !== 1) return false;
    projUtils.showTip(GetTextUtil.gettext('跨服期间无法使用该功能'));
    return true;
  }
}
