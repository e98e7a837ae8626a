import { CostList } from '@/ui/widgets/CostList';
import { explain } from '@/ui/widgets/explain';

const WORKSHOP_TIP = -5;

export const showWorkshopTip = (item: object): void => explain(item, { mode: WORKSHOP_TIP });

/** The materials of an exchange: what is held of what is needed. */
export class MaterialList extends CostList {
  protected override showTip(item: object): void {
    showWorkshopTip(item);
  }
}
