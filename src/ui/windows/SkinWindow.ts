import { EventManager } from '@/core/events/EventManager';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { OtherUtil } from '@/core/OtherUtil';
import { UIWindow } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { HeldPictures } from './HeldPictures';

/** What all windows share: skins and icons that they hold until they are gone, and the blur of what lies behind. */
export class SkinWindow extends UIWindow {
  /** Open windows that want the blur. */
  private static blurring = 0;
  /** The skin folder of `getUI`. */
  protected packageName: string | null = null;
  /** The pictures it holds; nothing any more once it is destroyed. */
  protected delObj: HeldPictures | null = new HeldPictures();
  protected readonly pngSFX = '.png';
  /** Whether this window holds the shared blur on. */
  protected _blur = false;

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

  /** Holds the address once, however often it is shown, and answers it. */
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
    // It stays for the list that lies under a tip.
    const before = SkinWindow.blurring;
    SkinWindow.blurring += on ? 1 : -1;
    if (before === 0 || SkinWindow.blurring === 0) OtherUtil.setBlur(on);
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
    this.letGoOfPictures();
    super.disposing();
  }
}
