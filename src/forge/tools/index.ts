import { type Provided, provide } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { SystemAlert } from '@/ui/dialogs';

// TODO(forge): stands in for the flows of the copy and reroll items, which the warehouse starts and destroys.
class PendingTool {
  start(): void {
    SystemAlert.showTip(gettext('功能暂未开放'));
  }

  destroy(): void {}
}

const classes = provide({ EquipCopy: PendingTool, EquipReset: PendingTool, SuitReset: PendingTool });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
