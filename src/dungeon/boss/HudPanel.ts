import type { UIComponent, ViewClass } from '@/engine/ui';
import { SkinWindow } from '@/ui/windows/SkinWindow';

/** A small window over the HUD that the module loader places, shows and hides. */
export class HudPanel<V extends UIComponent> extends SkinWindow<V> {
  constructor(view: ViewClass<V>) {
    super(view.createInstance());
    this.contentPane = this._viewComp;
    this.packageName = 'dixiacheng_fuben';
  }

  override closeWindow(): void {
    this.destroy();
  }

  override destroy(): void {
    if (this.disposed) return;
    this.stopEvent();
    this.dispose();
  }
}
