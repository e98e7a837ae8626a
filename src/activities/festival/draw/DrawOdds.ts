/*
 * Lists the prizes of a draw board with their chances, and names the guaranteed ones in a note
 * underneath. The constructor only prepares the window and its list; the content comes with
 * SetData, which has to be called to fill them. Names in the rows and in the note both go through
 * prizeOf, so they can't disagree.
 */
import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIButton, UIComponent, UIList, UILoader, UIObject, UIRichText, UIText, ViewClass } from '@/engine/ui';
import type { cacheCDN } from '@/res/loaders/cacheCDN';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ViewSource } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import type { BoxRow } from './DrawPage';
import { firstOf, percentOf } from './drawRules';

/** See `oddsDialog` in `content/ui/kit/activities/festivalDraw`. */
export type OddsView = UIComponent & {
  m_mask: UIObject;
  m_banner: UILoader;
  m_rows: UIList;
  m_note: UIRichText;
  m_btn_close: UIButton;
};
export type OddsRowView = UIComponent & { m_name: UIText; m_chance: UIText };

export interface OddsLook {
  window: ViewSource<OddsView>;
  row: ViewClass<OddsRowView>;
  banner?: string;
  /**
   * A function, so each SetData reads the boxes afresh.
   */
  boxes(): readonly BoxRow[];
  /** The text colour of guaranteed prizes. */
  color?: string;
}

/** The odds of a draw board, and which of its prizes are guaranteed. */
export class DrawOdds extends PopUpWin<OddsView> {
  private readonly rows: BoundList<BoxRow, OddsRowView>;

  constructor(
    private readonly look: OddsLook,
    art: cacheCDN,
  ) {
    super(look.window);
    const { m_banner, m_rows, m_mask, m_btn_close } = this._viewComp;
    m_banner.url = art.markUrl(look.banner ?? 'cj_5.png');
    this.rows = new BoundList<BoxRow, OddsRowView>(m_rows, look.row, this, { draw: this.drawRow });
    this.closeBy(m_mask, m_btn_close);
  }

  SetData(): void {
    const rows = this.look.boxes();
    this.rows.show(rows);
    // A box is guaranteed if num2 is other than 0. The fallback to 0 matters for a missing value:
    // Number(undefined) is NaN, which differs from 0 and would let the box through.
    const names = rows
      .filter(({ num2 }) => Number(num2 || 0) !== 0)
      .map((row) => ColorConst.addUBBColor(this.prizeOf(row).name, this.look.color ?? '#e55050'));
    const rule = gettext('存在保底次数，成功抽取后将会重置保底次数。');
    // Two guaranteed prizes A and B give 'A、B' and then the rule; with none, the rule stands
    // alone.
    this._viewComp.m_note.text = names.join('、') + rule;
  }

  /** What lies in a box. */
  protected giftOf({ gifts }: BoxRow): Cell {
    // A subclass can override this to take the prize from elsewhere in the row; list and note both
    // follow.
    return gifts;
  }

  /**
   * Only the first gift of a box stands for it. An item missing from the table gets an empty name
   * but keeps its number.
   */
  private prizeOf(row: BoxRow): { name: string; num: number } {
    const { entry, num } = firstOf(this.giftOf(row));
    return { name: LocalConfig.getItemLInfo(entry)?.name ?? '', num };
  }

  private drawRow(row: BoxRow, view: OddsRowView): void {
    const { name, num } = this.prizeOf(row);
    view.m_name.text = `${name}*${num}`;
    view.m_chance.text = percentOf(Number(row.gailv));
  }
}
