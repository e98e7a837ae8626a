import { provide } from '@/core/registry';
import type { UIComponent } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { BaseGameWin } from './BaseGameWin';
import { createFullView, type ViewSource } from './createView';
import { HeldPictures } from './HeldPictures';

/** A pop-up window that holds the pictures it takes by address until it is destroyed. */
export class NewUIWin<V extends UIComponent = UIComponent> extends BaseGameWin {
  protected _viewComp: V | null;
  /** The skin folder of `getUI`. */
  protected packageName: string | null = null;
  /** The pictures it holds; nothing any more once it is destroyed. */
  protected delObj: HeldPictures | null = new HeldPictures();
  protected readonly pngSFX = '.png';

  constructor(viewClass?: ViewSource<V> | null) {
    super();
    this._viewComp = createFullView(viewClass);
    this.contentPane = this._viewComp;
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

  /** Holds the address once, however often it is shown, and answers it. */
  addUrl(address: string): string {
    this.delObj?.hold(address);
    return address;
  }

  initModule(_params: unknown): void {}

  initEvent(): void {}

  stopEvent(): void {}

  /** Subclasses dispose the view and the window themselves. */
  override destroy(): void {
    this.delObj?.letGo();
    this.delObj = null;
    this._viewComp = null;
    super.hide();
  }
}

declare module '@/core/registry' {
  interface Registry {
    NewUIWin: typeof NewUIWin;
  }
}
provide({ NewUIWin });
