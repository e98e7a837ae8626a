import { moduleLoader } from '@/core/openModule';
import type { UIComponent } from '@/engine/ui';
import { tipBase_blurMsg } from '@/ui/widgets';
import { LazyPage } from '@/ui/windows';

/** A tab that has its piece chosen in the equipment picker, which takes the window's place meanwhile. */
export abstract class PickingPage<V extends UIComponent> extends LazyPage<V> {
  protected openPicker(item: unknown, kind: number, hole = 0): void {
    moduleLoader().showReplaceEquip(item, kind, undefined, hole);
    tipBase_blurMsg.I.HideMain(this.view);
    this.eL.atStop(this.leavePicker);
  }

  private leavePicker(): void {
    moduleLoader().hideReplaceEquip();
    tipBase_blurMsg.I.viewMain();
    // Unmarks the page, or the next overlay that closes would show it over another tab.
    tipBase_blurMsg.I.markMain(null);
  }
}
