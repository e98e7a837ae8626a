import { component } from '@/engine/ui/author';
import { cellList } from '../kit';

export const rewardStrip = {
  /** What a unit of the scene carries, above its head. */
  jiangli: component([352, 84], {
    list: cellList([0, 0, 352, 84], 'item_84', { layout: 'row', scroll: 'none', columnGap: 5, align: 'center' }),
  }),
};
