/*
 * Shows a popup with one stone item, its cell labelled 1, and a line with the amount passed in as
 * `num`. It works nothing out itself: whoever opens it supplies the number. A tap on the item
 * opens its explanation, while the close button and the mask both go through `ChunJieCom` to close
 * the popup.
 */
import { GameIds } from '@/core/const/GameIds';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui/view';
import { UrlManager } from '@/res/urls/UrlManager';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { ChunJieCom } from '../ChunJieCom';

const VIEW = view('yuandanhuodong', 'lanmu12');
/** An item without a place in the bag. */
const JUST_TIP = -5;

/** How much a part of the piggy bank will bring. `ChunJieCom` holds it. */
export class ChunJieCunQianGuan_Tip extends PopUpWin<ShownBy<typeof VIEW>, { num: number }> {
  constructor() {
    super(VIEW);
    this._viewComp.m_ground.url = UrlManager.getMView_Skin('chunjiehuodong', 'cj_tc.png');
    fillCell(this._viewComp.m_item, GameIds.ITEM_STONE_YCS, { text: 1 });
  }

  override initModule({ num }: { num: number }): void {
    // `num` is passed on without rounding, so a share that does not divide evenly reaches the text
    // with its fraction.
    this._viewComp.m_amount.text = gettext('[color=#A0E595]初源石[/color]x{0}', num);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_item, m_btn_close, m_mask } = this._viewComp;
    const close = () => ChunJieCom.I.close_CunQianGuanTip();
    this.eL.addClick(m_item, () => explain({ entry: GameIds.ITEM_STONE_YCS, num: 1 }, { mode: JUST_TIP }));
    this.eL.addClick(m_btn_close, close);
    this.eL.addClick(m_mask, close);
  }
}
