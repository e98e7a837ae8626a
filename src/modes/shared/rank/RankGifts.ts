/*
 * Lists the tiers of a board's weekly ranking in a pop-up, one row for each tier with its places
 * and the items of its gift.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import type { RankTier } from './RankTier';

const VIEW = view('dafuweng', 'phb_tc2');
const TIER = view('dafuweng', 'rankTier');

/** What the places of a board's weekly ranking bring. */
export class RankGifts extends PopUpWin<ShownBy<typeof VIEW>> {
  /**
   * Set up after `super` has returned, when the view that holds the list exists.
   */
  private readonly rows = new BoundList<RankTier, ShownBy<typeof TIER>>(this._viewComp.m_list, TIER, this, {
    draw: this.drawTier,
  });

  /**
   * `tiers` is a function so that the table is read when the window is shown, not when it is
   * built.
   */
  constructor(private readonly tiers: () => Readonly<Record<string, RankTier>>) {
    super(VIEW);
    const { m_mask, m_btn_close, m_note } = this._viewComp;
    m_note.text = gettext('*[color=#7ae84e]每周日23:55~周一00:05[/color]结算排行榜');
    this.closeBy(m_mask, m_btn_close);
  }

  mShow(): void {
    if (this.isShowing) return;
    this.open();
    // Whole-number keys come out in ascending order however the table was filled: 10, 2, 1 gives
    // 1, 2, 10.
    this.rows.show(Object.values(this.tiers()));
  }

  private drawTier({ mingci, reward }: RankTier, row: ShownBy<typeof TIER>): void {
    row.m_places.text = gettext('第{0}名', mingci);
    // A gift that isn't found leaves the row without items.
    CommonNewItemList.of(row.m_rewards).setArray(LocalConfig.mGift.getGift(reward)?.items ?? []);
  }
}
