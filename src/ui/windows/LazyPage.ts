import type { UIComponent } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { createView, type ViewSource } from './createView';
import { HeldPictures } from './HeldPictures';
import { TabSubCtrl } from './TabSubCtrl';

/**
 * A page of the tabbed frames that builds its view when it is first needed and keeps account of what it takes: listeners,
 * timers and effects in `eL`, and pictures. `setData` and `initEvent` may come in either order.
 */
export abstract class LazyPage<V extends UIComponent = UIComponent, P = unknown> extends TabSubCtrl<V, P> {
  private readonly pictures = new HeldPictures();
  private isGone = false;

  constructor(private readonly viewClass: ViewSource<V>) {
    super();
  }

  /** The view, built on first use; not to be read once the page is destroyed. */
  protected get view(): V {
    return this.getPanel()!;
  }

  /** The same; null once the page is destroyed. */
  override getPanel(): V | null {
    if (this._comp || this.isGone) return this._comp;
    const panel = createView(this.viewClass)!;
    this._comp = panel;
    this._parent?.addChild(panel);
    this.initComp(panel);
    return panel;
  }

  override setParent(parent: UIComponent | null): void {
    super.setParent(parent);
    if (this._comp && parent && this._comp.parentUI !== parent) parent.addChild(this._comp);
  }

  /** Subclasses call it first and then listen and ask the server. */
  override initEvent(): void {
    if (this.getPanel()) super.initEvent();
  }

  override destroy(): void {
    const panel = this._comp;
    this.isGone = true;
    super.destroy();
    this.pictures.letGo();
    panel?.dispose();
  }

  /** Called once, when the view is there: fixed texts and pictures, list renderers. */
  protected abstract initComp(panel: V): void;

  /** The address of a skin picture, held until the page is destroyed. */
  protected skin(folder: string, file: string): string {
    return this.pictures.hold(UrlManager.getMView_Skin(folder, file));
  }
}
