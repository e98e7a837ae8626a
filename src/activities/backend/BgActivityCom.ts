import { BgActivityConst } from '@/activities/shared/BgActivityConst';
import { setIcon4Button3, setIcon4Button4, setIconButton } from '@/activities/shared/itemButtons';
import { App } from '@/core/App';
import { openModule } from '@/core/openModule';
import { provide } from '@/core/registry';
import { destroys, holding, opens } from '@/ui/loader/shortcuts/shortcut';

const order = App.FUI_LAYER_TIPS;

/** The pop-ups and shops of the activities that the server switches on. */
export class BgActivityCom extends holding({
  show_bgActivity_TabSub_12_1: opens({
    window: 'BgActivity_TabSub_12_1',
    order,
    calls: ['initEvent', 'setData', 'show'],
    zoomsAgain: true,
  }),
  close_bgActivity_TabSub_12_1: destroys('BgActivity_TabSub_12_1'),
  show_huoDongBoxShop_BGA: opens({ window: 'HuoDongBoxShop_BGA', order }),
  close_huoDongBoxShop_BGA: destroys('HuoDongBoxShop_BGA'),
  show_HuoDongBox_AnniversaryShop: opens({ window: 'HuoDongBox_AnniversaryShop', order }),
  close_HuoDongBox_AnniversaryShop: destroys('HuoDongBox_AnniversaryShop'),
}) {
  readonly setIcon4Button4 = setIcon4Button4;
  readonly setIcon4Button3 = setIcon4Button3;
  readonly setIconButton = setIconButton;
  private static made: BgActivityCom | null = null;

  static get I(): BgActivityCom {
    return (this.made ??= new BgActivityCom());
  }

  /** On the page with that "sort", 0 for the first one. */
  static openBgActivity(page = 0): void {
    openModule(BgActivityConst.NAME_PACKAGE_BGACTIVITY, page);
  }
}

// Declared by name: the type of its base class is made from the registry, so `Provided` would be circular.
provide({ BgActivityCom });
declare module '@/core/registry' {
  interface Registry {
    BgActivityCom: typeof BgActivityCom;
  }
}
