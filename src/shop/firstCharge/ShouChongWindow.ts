import { App } from '@/core/App';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { FirstChargeWindow } from './FirstChargeWindow';

/** The module window of the first charge. It has no layout and only owns the panel. */
export class ShouChongWindow extends GameWindowE {
  private readonly panel = new FirstChargeWindow();

  constructor() {
    super();
    this.showBlur(true);
    this.panel.sortingOrder = App.FUI_LAYER_SORT_6;
    this.panel.initEvent();
    this.panel.show();
  }

  protected override disposing(): void {
    this.panel.stopEvent();
    this.panel.destroy();
    this.panel.dispose();
    super.disposing();
  }
}
