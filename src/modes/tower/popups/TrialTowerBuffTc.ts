/*
 * Lists the blessings of a tower reply and leads on to their full explanations. showDialog keeps
 * the ids, so that showDetails can hand the same ones to TrailTowerBuffDetailTc, and destroying
 * this window takes those details down too.
 */
import type { Cell } from '@/config/archive/cells';
import { gettext } from '@/core/text/GetTextUtil';
import { BuffListPopUp } from '../../shared/BuffListPopUp';
import type { TowerReply } from '../towerMessages';
import { buffEntry } from './buffEntries';
import { TrailTowerBuffDetailTc } from './TrailTowerBuffDetailTc';

/** The blessings of this season. */
export class TrialTowerBuffTc extends BuffListPopUp {
  private static made: TrialTowerBuffTc | null = null;

  static get Ins(): TrialTowerBuffTc {
    return (this.made ??= new TrialTowerBuffTc());
  }

  static destroyIns(): void {
    this.made?.destroy();
    this.made = null;
  }

  private blessings: readonly Cell[] = [];

  showDialog(data: TowerReply | null): void {
    // Both parts must be present, although the list is built from buff alone.
    if (!data?.buff || !data.debuff) {
      this.showSection(null);
      return;
    }
    // Only the values are ids. Number-like keys come out in ascending order, which sets the order
    // of the list.
    this.blessings = Object.values(data.buff);
    this.showSection({
      picture: this.loadUIPng('dixiacheng_fuben', 'mj_ty'),
      title: gettext('月神祝福'),
      text: gettext('每次进入新一层梦境可以获得3个赐福，赐福将持续到月神梦境重置为止'),
      label: gettext('已激活祝福'),
      entries: this.blessings.map((id) => buffEntry(id, false)),
    });
  }

  override destroy(): void {
    TrailTowerBuffDetailTc.destroyIns();
    super.destroy();
  }

  protected showDetails(): void {
    TrailTowerBuffDetailTc.Ins.showDialog(this.blessings, false);
  }
}
