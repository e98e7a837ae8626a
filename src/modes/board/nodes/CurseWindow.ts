/*
 * Shows curses as rows, with a mark on the one in force. refreshView picks the source: the
 * rotation table compared with the 12900 data, or the affixes of the final boss. Both become Curse
 * objects, so one row renderer serves both.
 */
import { isSame } from '@/config/archive/cells';
import { list } from '@/config/archive/store';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import type { BoardProfile } from '../profiles';
import { type Affix, affixOf, bossAffixes } from './affixes';
import { BoardPopUp } from './BoardPopUp';

const VIEW = view('dafuweng', 'rukou_ty2');
const ROW = view('dafuweng', 'curse');
const ROTATION = 0;

interface Curse extends Affix {
  isCurrent: boolean;
}

/** The curses of the rotation, or those of the final boss. */
export class CurseWindow extends BoardPopUp<ShownBy<typeof VIEW>> {
  /**
   * Field initialisers run after super returns, so the view is there to bind the list to.
   */
  private readonly rows = new BoundList<Curse, ShownBy<typeof ROW>>(this._viewComp.m_list, ROW, this, {
    draw: this.drawRow,
  });

  constructor(board: BoardProfile) {
    super(VIEW, board);
    this.closeBy(this._viewComp.m_btn_close);
  }

  refreshView(kind: 0 | 1): void {
    this._viewComp.m_title.text = kind === ROTATION ? gettext('诅咒轮换') : gettext('首领诅咒');
    this.rows.show(kind === ROTATION ? this.curses() : bossAffixes(this.state).map(lasting));
    this.rows.list.scrollToView(0);
    // Looks the row up among the shown items, since curses with missing table rows are dropped and
    // positions can differ from those in the table.
    this.rows.list.scrollToView(this.rows.items.findIndex(({ isCurrent }) => isCurrent));
  }

  private curses(): Curse[] {
    const today = this.state.get12900()?.zuzhou;
    return list(this.state.lunhuan).flatMap(({ id, citiao }) => {
      const affix = affixOf(citiao);
      // The empty array makes flatMap skip an entry whose affix can't be resolved.
      return affix ? { ...affix, isCurrent: isSame(id, today) } : [];
    });
  }

  private drawRow({ name, explain, icon, isCurrent }: Curse, row: ShownBy<typeof ROW>): void {
    row.m_ground.url = this.getUIPng('zz');
    row.m_name.text = name;
    row.m_explain.text = explain;
    row.m_icon.url = this.loadUIPng('dixiacheng_fuben', `tb${icon}`);
    row.m_current.url = isCurrent ? this.getUIPng('xz1') : '';
  }
}

/**
 * Boss curses don't rotate, so none of them is marked as current.
 */
const lasting = (affix: Affix): Curse => ({ ...affix, isCurrent: false });
