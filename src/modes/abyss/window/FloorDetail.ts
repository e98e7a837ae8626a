/*
 * Fills the side panel for one floor from its table row: element picture, two curses, elites and
 * gifts. The window calls show for each chosen floor and passes in whether it is cleared. Whether
 * a gift is due is read from the server's record each time it is needed, so showing the floor
 * again after a claim gives the new state.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy } from '@/ui/windows/createView';
import { abyssRecord, type GiftItem, itemsOf, showItem } from '../abyssData';
import { isGiftDue } from '../abyssRules';
import type { AbyssView, Skin } from './abyssView';

const CELL = view('common', 'itemNew_84');
type GiftCell = ShownBy<typeof CELL>;

/** Names and details of a floor's elites; several are numbered. */
function eliteTexts(ids: readonly string[]): [names: string, details: string] {
  // Numbers follow the position in ids, so an elite without an explanation leaves a gap: if the
  // second of three has none, the lines begin with 1. and 3.
  const elites = ids.map((id) => LocalConfig.jingying[id]);
  const details = elites.flatMap((elite, i) => {
    const explain = elite && LocalConfig.buff[elite.buff]?.explain;
    return explain ? (ids.length > 1 ? `${i + 1}.${explain}` : explain) : [];
  });
  return [elites.flatMap((elite) => elite?.name ?? []).join(' | '), details.join('\n')];
}

/** The element, curses, elites and gift of the chosen floor. */
export class FloorDetail {
  private floor = 0;
  private isPass = false;
  private readonly gifts: BoundList<GiftItem, GiftCell>;

  constructor(
    private readonly view: AbyssView,
    private readonly skin: Skin,
  ) {
    this.gifts = new BoundList(view.m_n62, CELL, this, {
      draw: this.giftItemRenderer,
      tap: this.tapGift,
      // Floor and due state belong to the key, so the same item on another floor, or after its
      // claim, counts as a different subject.
      subject: ({ entry }) => `${entry} ${this.floor} ${this.isDue}`,
    });
  }

  private get isDue(): boolean {
    const record = abyssRecord();
    return !!record && isGiftDue(record, this.floor);
  }

  show(floor: number, isPass: boolean): void {
    const { m_sx: element, m_n55: curseName, m_n86: curse, m_n67: second, m_n104, m_n105, m_floor } = this.view;
    // Rows are keyed from 0 while floors count from 1, so floor 1 reads row 0.
    const row = LocalConfig.mWuGuang.getMapByID(floor - 1);
    if (!row) projUtils.showTip(gettext('楼层异常 ') + (floor - 1));
    // Both fields are set before the gifts are shown, because the list's callbacks read them.
    this.floor = floor;
    this.isPass = isPass;
    m_floor.text = row ? gettext('第{0}层', floor) : '';
    element.url = row ? this.skin(`${isPass ? 'tg' : 'sx'}${row.shuxing}.png`) : '';
    // The first part is skipped. The empty defaults wipe the previous floor's text when a part is
    // absent.
    [, curseName.text = '', curse.m_n86.text = ''] = toParts(row?.buff1);
    [, second.m_n3.text = '', second.m_n2.text = ''] = toParts(row?.buff2);
    [m_n104.text, m_n105.text] = eliteTexts(toParts(row?.buff3));
    this.gifts.show(itemsOf(row?.gift));
  }

  private giftItemRenderer({ entry, num }: GiftItem, cell: GiftCell): void {
    if (!abyssRecord()) {
      projUtils.showTip(gettext('无光深渊服务器数据为空奖励异常'));
      fillCell(cell, null);
      return;
    }
    // A gift is locked before the floor is cleared, claimable while due, and claimed once the
    // floor is cleared and nothing is due.
    fillCell(cell, entry, { text: num, locked: !this.isPass, isClaimed: this.isPass && !this.isDue });
    ItemCells.addredPoint(cell, this.isDue);
  }

  private tapGift(item: GiftItem): void {
    const { floor } = this;
    // The claim is only requested here. The window handles the answer, marks the gift in the
    // record and shows the floor again.
    if (this.isDue) GameService.copy.req12382(floor);
    else showItem(item);
  }
}
