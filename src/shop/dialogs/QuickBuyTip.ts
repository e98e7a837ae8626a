/*
 * Works out which materials are short and what they cost, and shows both before the purchase.
 * `setData` does the sums, and `buy` sends just the artifact id, not the list or the total.
 * Closing empties the list first.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';

const VIEW = view('common', 'ty_kjgm');
const ARTIFACT_MATERIALS = 1;

/** Offers to buy, for ingots, the materials that an artifact still lacks. */
export class QuickBuyTip extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly missing = new CommonNewItemList(this._viewComp.m_list);
  private _type = 0;
  private _shenqiId = 0;

  constructor() {
    super(VIEW);
    this._viewComp.m_bg.url = this.loadUI('common', 'buy_bg.png');
    this.closeBy(this._viewComp.m_btn_close);
  }

  /** Each material is "item;needed". */
  setData(type: number, materials: readonly string[], shenqiId = 0): void {
    this._type = type;
    // Any other type leaves the window's contents as they are, and `buy` then merely closes it.
    if (type !== ARTIFACT_MATERIALS) return;
    this._shenqiId = shenqiId;
    const lacking = materials
      .map((material) => {
        const [entry = 0, needed = 0] = toParts(material).map(Number);
        const price = LocalConfig.getItemLInfo(entry)?.price ?? 0;
        // At a price of 5, with 10 needed and 4 in the bag, 6 are missing and add 30 to the cost.
        // Materials held in full or without a price drop out of both list and total.
        return { entry, price, count: needed - GameService.bag.getItemcountByBaseid(entry) };
      })
      .filter(({ price, count }) => price > 0 && count > 0);
    const total = lacking.reduce((sum, { price, count }) => sum + price * count, 0);
    this._viewComp.m_cost.text = gettext('{0}源初石', total);
    this.missing.setArray(lacking.map(({ entry, count }) => `${entry};${count}`));
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_buy, this.buy);
  }

  override close(): void {
    this.missing.setArray(null);
    super.close();
  }

  private buy(): void {
    if (this._type === ARTIFACT_MATERIALS) GameService.bag.quickBuyShenqi(this._shenqiId);
    this.close();
  }
}
