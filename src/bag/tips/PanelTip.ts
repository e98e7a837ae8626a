import { gettext } from '@/core/text/GetTextUtil';
import type { UIComponent } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs';
import type { DetailPanel } from './panels/DetailPanel';
import type { TipArguments } from './TipActions';
import { ViewTip } from './ViewTip';

/** The height that a panel may take. */
const PANEL_ROOM = 672;
/** How far the close button reaches above the panel. */
const CLOSE_OVERHANG = 22;

/** A shell around a detail panel, which is built anew for every item. Without a close button any tap closes it. */
export abstract class PanelTip<V extends UIComponent> extends ViewTip<V> {
  private panels: DetailPanel[] = [];

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.view.getChild('btn_close') ?? this, this.clickCloseHandler);
  }

  override stopEvent(): void {
    super.stopEvent();
    this.clear();
  }

  clear(): void {
    for (const panel of this.panels.splice(0)) {
      panel.hide();
      panel.destroy();
    }
  }

  /** Shows one panel alone, as high as its content and in the middle of the screen. */
  protected showAlone<C extends UIComponent>(
    Panel: new (holder: C) => DetailPanel,
    holder: C,
    args: TipArguments,
  ): void {
    this.clear();
    const panel = this.addPanel(Panel, holder, args);
    if (!panel) return;
    holder.height = panel.usedHeight;
    holder.y = Math.round((this.view.height - holder.height) / 2);
    const close = this.view.getChild('btn_close');
    if (close) close.y = holder.y - CLOSE_OVERHANG;
  }

  protected addPanel<C extends UIComponent>(
    Panel: new (holder: C) => DetailPanel,
    holder: C | undefined,
    [mode, item, page, first, second, onFirst, onSecond, args, owner]: TipArguments,
  ): DetailPanel | null {
    if (!holder) {
      SystemAlert.showTip(gettext('标签未初始化'));
      return null;
    }
    holder.height = PANEL_ROOM;
    const panel = new Panel(holder);
    this.panels.push(panel);
    panel.initEvent();
    panel.showMessage(mode, item, page, first, second, onFirst, onSecond, args, owner, this.clickCloseHandler, this);
    panel.show();
    return panel;
  }
}
