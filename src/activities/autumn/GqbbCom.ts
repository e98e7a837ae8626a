import { setIcon4Button3, setIcon4Button4, setIconButton } from '@/activities/shared/itemButtons';
import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { OtherUtil } from '@/core/OtherUtil';
import { openModule } from '@/core/openModule';
import { provide, use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIComponent } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { destroys, destroysAll, holding, opens } from '@/ui/loader/shortcuts/shortcut';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';

export const AUTUMN = 'guoqinghuodong';
const order = App.FUI_LAYER_TIPS;

const Windows = holding({
  show_eraserTask: opens({ window: 'Gqbb0_eraserTask', order }),
  close_eraserTask: destroys('Gqbb0_eraserTask'),
  show_eraserSel: opens({ window: 'Gqbb0_eraserSel', order }),
  close_eraserSel: destroys('Gqbb0_eraserSel'),
  show_eraserTips: opens({ window: 'Gqbb0_eraserTips', order }),
  close_eraserTips: destroys('Gqbb0_eraserTips'),
  show_diceGZ: opens({ window: 'Gqbb4_diceGZ', order }),
  close_diceGZ: destroys('Gqbb4_diceGZ'),
  show_diceResult: opens({ window: 'Gqbb4_diceResult', order, calls: ['initEvent', 'show', 'setData'] }),
  close_diceResult: destroys('Gqbb4_diceResult'),
  show_diceJL: opens({ window: 'Gqbb4_diceJL', order }),
  close_diceJL: destroys('Gqbb4_diceJL'),
  show_diceShare: opens({ window: 'Gqbb4_diceShare', order }),
  close_diceShare: destroys('Gqbb4_diceShare'),
  show_diceJump: opens({ window: 'Gqbb4_diceJump', order }),
  close_diceJump: destroys('Gqbb4_diceJump'),
  showPassQuestion: opens({
    window: 'Gqbb2_OARTips',
    order: App.FUI_LAYER_ALERT,
    calls: ['initEvent', 'setData', 'show'],
  }),
  closePassQuestion: destroys('Gqbb2_OARTips'),
  /** Pop-ups end with the page that opened them. */
  closeAll: destroysAll(),
});

/** Opens the autumn festival, holds the pop-ups of its pages and fills their item cells. */
export class GqbbCom extends Windows {
  readonly setIcon4Button4 = setIcon4Button4;
  readonly setIcon4Button3 = setIcon4Button3;
  readonly setIconButton = setIconButton;
  private static made: GqbbCom | null = null;
  /** The token that turns cards. */
  private _eraserKey = '';

  static get I(): GqbbCom {
    return (this.made ??= new GqbbCom());
  }

  openGQBB(page = 0): void {
    openModule(AUTUMN, page);
  }

  /** Asks before a pass completes a task of the jigsaw. */
  showGqbbOARTipsWin(...question: Parameters<GqbbCom['showPassQuestion']>): void {
    if (use('huodongRule').I.isEnd_bq()) SystemAlert.showTip(gettext('活动已结束'));
    else this.showPassQuestion(...question);
  }

  /** An item that the tables lack leaves the cell as it was. */
  setItemView(cell: UIComponent, item: Cell, count: Cell): void {
    const row = LocalConfig.getItemLInfo(item);
    if (row) fillCell(cell, row, { text: count, smallIcon: WebParamInfo.getInfo().releaseType === 'ios' });
  }

  show_equip(entry: number, num: number): void {
    explain({ entry, num }, { mode: 0 });
  }

  set_eraserKey(item: Cell): void {
    this._eraserKey = String(item);
  }

  eraserKey(): string {
    return this._eraserKey;
  }

  num_eraserItem(): number {
    return OtherUtil.getShiZiHuoBi(this._eraserKey);
  }
}

// Declared by name: the type of its base class is made from the registry, so `Provided` would be circular.
provide({ GqbbCom });
declare module '@/core/registry' {
  interface Registry {
    GqbbCom: typeof GqbbCom;
  }
}
