import { EventManager } from '@/core/events/EventManager';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { GameBlureWin } from '@/core/widgets/GameBlureWin';
import { UIComponent, UIWindow } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { HeldPictures } from './HeldPictures';
import { Scope } from './Scope';

/** The type of the request that pauses the map while a window is open. */
const PAUSE = 1;

/**
 * What all windows share: the view, the listeners in `eL`, the parameters, skins and icons that they hold until they are
 * disposed, and the blur of what lies behind.
 */
export class SkinWindow<V extends UIComponent = UIComponent, P = unknown> extends UIWindow {
  /** Open windows that want the blur. */
  private static blurring = 0;
  /** What it was opened with last; undefined when the opener gave no parameters. */
  params: P | undefined;
  /** Disposed with the window. An empty component in a window that was given no view. */
  protected readonly _viewComp: V;
  protected readonly eL: Scope = new Scope(this);
  /** The skin folder of `getUI`. */
  protected packageName: string | null = null;
  /** The pictures it holds; null once it is destroyed. */
  protected delObj: HeldPictures | null = new HeldPictures();
  protected readonly pngSFX = '.png';
  /** Whether this window holds the shared blur on. */
  protected _blur = false;

  constructor(view: V | null = null) {
    super();
    this._viewComp = view ?? (new UIComponent() as V);
  }

  initModule(params: P): void {
    this.params = params;
  }

  /** Subclasses call it first and then add their listeners to `eL`. */
  initEvent(): void {
    this.eL.start();
  }

  stopEvent(): void {
    this.cleanEvent();
  }

  cleanEvent(): void {
    this.eL.cleanAllLister();
  }

  /** Pauses the map anew each time that something lets it run on behind the window, as a new connection does. */
  protected pauseAgain(reason: string): void {
    this.eL.addNotifyEvent(GEvent.UPDATE_XUNLUO, () => {
      if (this.isShowing) GameService.copy.req1423(PAUSE, reason);
    });
  }

  getUIPng(name: string): string {
    return this.getUI(name + this.pngSFX);
  }

  getUI(file: string): string {
    return this.loadUI(this.packageName ?? '', file);
  }

  loadUIPng(folder: string, name: string): string {
    return this.loadUI(folder, name + this.pngSFX);
  }

  loadUI(folder: string, file: string): string {
    return this.addUrl(UrlManager.getMView_Skin(folder, file));
  }

  loadMiddleIcon(itemIcon: number | string): string {
    return this.addUrl(UrlManager.getItemIconUrl_110(itemIcon));
  }

  loadSmallIcon(itemIcon: number | string): string {
    return this.addUrl(UrlManager.getItemSmallIconUrl(itemIcon));
  }

  /** Holds the address once, however often it is shown, and returns it. */
  addUrl(address: string): string {
    this.delObj?.hold(address);
    return address;
  }

  /** Asks the module loader to close the window; it ignores those that it hasn't opened. */
  closeWindow(): void {
    EventManager.dispatchEvent(GEvent.CLOSE_WINDOW, this.windowName);
  }

  showBlur(on: boolean): void {
    if (WebParamInfo.isWxIos || on === this._blur) return;
    this._blur = on;
    // The blur ends with the last window that wants it: a list keeps it when the tip above closes.
    const before = SkinWindow.blurring;
    SkinWindow.blurring += on ? 1 : -1;
    if (before === 0) this.blurBehind();
    else if (SkinWindow.blurring === 0) OtherUtil.setBlur(false);
  }

  /** Module windows share the blur's sort order: one that shows already has to stay out of its picture and above it. */
  private blurBehind(): void {
    const { visible } = this;
    this.visible = false;
    OtherUtil.setBlur(true);
    this.visible = visible;
    if (this.sortingOrder <= GameBlureWin.ORDER) this.bringToFront();
  }

  override hide(): void {
    if (this._blur) this.showBlur(false);
    super.hide();
  }

  protected letGoOfPictures(): void {
    this.delObj?.letGo();
    this.delObj = null;
  }

  protected override disposing(): void {
    if (this._blur) this.showBlur(false);
    this.cleanEvent();
    this.letGoOfPictures();
    super.disposing();
    this._viewComp.dispose();
  }
}
