/*
 * Explains a list of blessings or curses in one shared window, which is made at first use and
 * again after destroyIns.
 */
import type { Cell } from '@/config/archive/cells';
import { gettext } from '@/core/text/GetTextUtil';
import { BuffDetailPopUp } from '../../shared/BuffDetailPopUp';
import { buffEntry } from './buffEntries';

/** Blessings or curses of the tower with their explanations. */
export class TrailTowerBuffDetailTc extends BuffDetailPopUp {
  private static made: TrailTowerBuffDetailTc | null = null;

  static get Ins(): TrailTowerBuffDetailTc {
    return (this.made ??= new TrailTowerBuffDetailTc('shilianta', 'buff_ty'));
  }

  static destroyIns(): void {
    this.made?.destroy();
    this.made = null;
  }

  /**
   * The flag sets the title and also how buffEntry looks up the ids, so one call can't mix
   * blessings with curses.
   */
  showDialog(ids: readonly Cell[], areCurses: boolean): void {
    this._viewComp.m_title.text = areCurses ? gettext('梦境效果') : gettext('祝福详情');
    this.showEntries(ids.map((id) => buffEntry(id, areCurses)));
  }
}
