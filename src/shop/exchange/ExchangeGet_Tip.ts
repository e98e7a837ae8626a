/*
 * Fills a small popup with an item and its count, and explains that item when its cell is tapped.
 * The tap handler reads the stored item at the moment of the tap, so it follows the latest
 * setData.
 */
import { view } from '@/engine/ui';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';

const VIEW = view('duihuan', 'duihuan_get');

/** Shows one item that an exchange has given. */
export class ExchangeGet_Tip extends PopUpWin<ShownBy<typeof VIEW>> {
  /**
   * Replaced as a whole by setData; until then a tap explains entry 0.
   */
  private item = { entry: 0, num: 0 };

  constructor() {
    super(VIEW);
    const { m_bg, m_mask, m_btn_ok } = this._viewComp;
    m_bg.url = this.loadUI('dixiacheng', 'bg1.png');
    this.closeBy(m_bg, m_mask, m_btn_ok);
  }

  setData(entry: number, num: number): void {
    this.item = { entry, num };
    fillCell(this._viewComp.m_item, entry, { text: num });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_item, () => explain(this.item));
  }
}
