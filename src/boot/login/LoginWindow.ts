import { clearSides } from '@/core/launch/clearSides';
import { LayerManager } from '@/core/launch/LayerManager';
import { addUIPackage } from '@/core/uiPackages';
import { type Callback, Ev, listen, unlisten } from '@/engine/events';
import { res } from '@/engine/res';
import type { TouchInfo } from '@/engine/stage';
import type { UIComponent } from '@/engine/ui/UIComponent';
import type { UILoader } from '@/engine/ui/UILoader';
import type { UIObject } from '@/engine/ui/UIObject';
import { UIWindow } from '@/engine/ui/UIWindow';
import type { ViewClass } from '@/engine/ui/view';

/** The UI package of everything before the game. */
export const LOGIN_PACKAGE = 'dengluUI';

/**
 * A window of the time before the game, made from a component of the login package. The constructor names its pictures
 * (`skin`) and taps (`tap`); `initEvent` brings both, closing takes them back, and it can be opened again until `destroy`.
 */
export class LoginWindow<V extends UIComponent = UIComponent> extends UIWindow {
  /** The component; null once the window is destroyed. */
  protected comp: V | null;
  private readonly skins: { loader: UILoader; url: string }[] = [];
  private readonly taps: { target: UIObject; callback: Callback; event: string }[] = [];
  private running = false;

  constructor(view: ViewClass<V>, order: number = LayerManager.FUI_LAYER_SORT_3) {
    super();
    addUIPackage(view.packageName);
    this.comp = view.createInstance();
    this.contentPane = this.comp;
    this.sortingOrder = order;
    this.comp.makeFullScreen();
    clearSides(this.comp);
  }

  initEvent(): void {
    if (this.running || !this.comp) return;
    this.running = true;
    for (const { loader, url } of this.skins) loader.url = url;
    for (const { target, callback, event } of this.taps) listen(target, event, callback, this);
  }

  stopEvent(): void {
    this.running = false;
    for (const { target, callback, event } of this.taps) unlisten(target, event, callback, this);
  }

  closeWindow(): void {
    if (!this.comp) return;
    this.stopEvent();
    this.hide();
    this.freeSkins();
  }

  override destroy(): void {
    this.closeWindow();
    this.comp = null;
    this.dispose();
  }

  protected freeSkins(): void {
    for (const { loader, url } of this.skins) {
      loader.url = '';
      res.destroyRes(url);
    }
  }

  /** A picture that is shown while the window is open. */
  protected skin(loader: UILoader, url: string): void {
    this.skins.push({ loader, url });
  }

  /** A tap that is heard while the window is open, and by nothing behind; `Ev.CLICK_ITEM` for the items of a list. */
  protected tap(target: UIObject, callback: Callback, event: string = Ev.TAP): void {
    const heard = (what: TouchInfo | UIObject) => {
      if ('stopPropagation' in what) what.stopPropagation();
      callback.call(this, what);
    };
    this.taps.push({ target, callback: heard, event });
  }
}
