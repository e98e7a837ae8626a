import { App } from '@/core/App';
import { provide } from '@/core/registry';
import { destroys, destroysAll, holding, opens } from '@/ui/loader/shortcuts/shortcut';

const order = App.FUI_LAYER_SORT_6;

/** The secondary windows of the spring festival. */
export class ChunJieCom extends holding({
  show_chunJieBoxShop_BGA: opens({ window: 'ChunjieBoxShop_Sub', order }),
  close_chunJieBoxShop_BGA: destroys('ChunjieBoxShop_Sub'),
  show_CunQianGuanTip: opens({ window: 'ChunJieCunQianGuan_Tip', order, calls: ['initEvent', 'initModule', 'show'] }),
  close_CunQianGuanTip: destroys('ChunJieCunQianGuan_Tip'),
  /** What the box does when it is destroyed: a change of scene may come while they are open. */
  closeAll: destroysAll(),
}) {
  private static made: ChunJieCom | null = null;

  static get I(): ChunJieCom {
    return (this.made ??= new ChunJieCom());
  }
}

// Declared by name: the type of its base class is made from the registry, so `Provided` would be circular.
provide({ ChunJieCom });
declare module '@/core/registry' {
  interface Registry {
    ChunJieCom: typeof ChunJieCom;
  }
}
