import { type Provided, provide } from '@/core/registry';
import { Ev } from '@/engine/events';
import type { UIComponent } from '@/engine/ui';
import { ScreenPart } from './ScreenPart';

/**
 * A page of the tabbed frames. A subclass builds its panel in `getPanel` on the first call, adds it to `_parent` and
 * keeps it in `_comp`.
 */
export class TabSubCtrl<V extends UIComponent = UIComponent, P = unknown> extends ScreenPart {
  protected _comp: V | null = null;
  protected _parent: UIComponent | null = null;

  getPanel(): V | null {
    return this._comp;
  }

  override initEvent(): void {
    super.initEvent();
    this.fix_x();
    if (this._parent) this.eL.addEvent(this._parent, Ev.SIZE_CHANGED, this.fix_x);
  }

  setParent(parent: UIComponent | null): void {
    this._parent = parent;
  }

  /** Puts the panel in the middle of the page area. */
  fix_x(): void {
    if (this._comp && this._parent) this._comp.x = (this._parent.width - this._comp.width) >> 1;
  }

  /** Gets the index of a sub-tab or the activity id of a tab. */
  setData(_value: P): void {}

  /** Takes the panel out; subclasses dispose what they own. */
  destroy(): void {
    if (!this._comp) return;
    this.stopEvent();
    this._comp?.removeFromParent();
    this._comp = null;
    this._parent = null;
  }
}

const classes = provide({ TabSubCtrl });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
