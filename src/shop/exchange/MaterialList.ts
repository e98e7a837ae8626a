import { moduleLoader } from '@/core/openModule';
import { CostList } from '@/ui/widgets/CostList';

const WORKSHOP_TIP = -5;

export const showWorkshopTip = (item: object): void => moduleLoader().showItemTips(WORKSHOP_TIP, item, -1);

/** The materials of an exchange: what is held of what is needed. */
export class MaterialList extends CostList {
  protected override showTip(item: object): void {
    showWorkshopTip(item);
  }
}
