import { App } from '@/core/App';
import type { UIComponent, ViewClass } from '@/engine/ui';
import { createFullView } from '@/ui/windows/createView';
import { SkinWindow } from '@/ui/windows/SkinWindow';

/** A full-screen window of the capture. The skill bar makes each once and destroys it with itself. */
export class CaptureWindow<V extends UIComponent> extends SkinWindow<V> {
  constructor(view: ViewClass<V>) {
    super(createFullView(view));
    this.contentPane = this._viewComp;
    this.packageName = 'dixiacheng_fuben';
    this.sortingOrder = App.FUI_LAYER_ALERT;
  }

  protected get centerX(): number {
    return this._viewComp.width / 2;
  }

  protected get centerY(): number {
    return this._viewComp.height / 2;
  }

  override initEvent(): void {
    super.initEvent();
    this._viewComp.makeFullScreen();
  }

  override destroy(): void {
    this.stopEvent();
    this.dispose();
  }
}
