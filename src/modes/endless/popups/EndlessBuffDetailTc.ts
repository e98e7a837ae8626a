/*
 * Turns blessing cells into entries for the shared detail pop-up, through one instance that lives
 * from the first `Ins` until `destroyIns`.
 */
import type { Cell } from '@/config/archive/cells';
import { BuffDetailPopUp } from '../../shared/BuffDetailPopUp';
import { readBlessing } from './blessings';

/** The blessings of the endless mode with their explanations. */
export class EndlessBuffDetailTc extends BuffDetailPopUp {
  private static made: EndlessBuffDetailTc | null = null;

  static get Ins(): EndlessBuffDetailTc {
    return (this.made ??= new EndlessBuffDetailTc('wujin', 'ty_2'));
  }

  static destroyIns(): void {
    this.made?.destroy();
    this.made = null;
  }

  showDialog(blessings?: readonly Cell[] | null): void {
    // Anything but an array, null included, is shown as an empty list.
    this.showEntries(Array.isArray(blessings) ? blessings.map(readBlessing) : []);
  }
}
