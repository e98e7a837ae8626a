import { App } from '@/core/App';
import { DESIGN_HEIGHT, DESIGN_WIDTH } from '@/engine/stage';
import type { UIComponent, ViewClass } from '@/engine/ui';
import { createFullView } from '@/ui/windows/createView';
import { SkinWindow } from '@/ui/windows/SkinWindow';

/** A full-screen window of the capture. The skill bar makes each once and destroys it with itself. */
export class CaptureWindow<V extends UIComponent> extends SkinWindow<V> {
  /** The middle of each layer for figures and effects: they have the size of the design and stay in the middle. */
  protected readonly centerX = DESIGN_WIDTH / 2;
  protected readonly centerY = DESIGN_HEIGHT / 2;

  constructor(view: ViewClass<V>) {
    super(createFullView(view));
    this.contentPane = this._viewComp;
    this.packageName = 'dixiacheng_fuben';
    this.sortingOrder = App.FUI_LAYER_ALERT;
  }

  override initEvent(): void {
    super.initEvent();
    this._viewComp.makeFullScreen();
    this.pauseAgain('捕获窗口');
  }

  override destroy(): void {
    this.stopEvent();
    this.dispose();
  }
}
