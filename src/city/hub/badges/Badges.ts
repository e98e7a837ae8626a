import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import type { NewMainCity } from '../NewMainCity';
import { BADGE_ROWS, type BadgeRow, type Place } from './badgeRows';

const ROW_OF_KEY = new Map<number, BadgeRow>(BADGE_ROWS.flatMap((row) => row.keys.map((key) => [key, row] as const)));

/** Undefined when the row has nothing to say at present. */
function judge({ keys, applies, isLit }: BadgeRow): boolean | undefined {
  if (applies && !applies()) return undefined;
  const values = GameService.myDetail.redP.redp_dic;
  const anyKey = keys.some((key) => values?.[key] === 1);
  return isLit ? isLit(anyKey) : anyKey;
}

/** Turns red-point values into dots on the hub. A hidden hub draws none, and catches up with all of them when it shows. */
export class Badges {
  constructor(private readonly hub: NewMainCity) {}

  /** A dot that several rows share follows the row that has changed. */
  changePoint(key: number): void {
    const row = ROW_OF_KEY.get(Number(key));
    if (!row || !this.hub.isShowing) return;
    const isLit = judge(row);
    if (isLit !== undefined) this.draw(row.place, isLit);
  }

  /** Here a shared dot shows when any of its rows is lit. */
  cleanRedPoint(): void {
    if (!this.hub.isShowing) return;
    const dots = new Map<Place, boolean>();
    for (const row of BADGE_ROWS) dots.set(row.place, !!(dots.get(row.place) || judge(row)));
    for (const [place, isLit] of dots) this.draw(place, isLit);
  }

  private draw(place: Place, isLit: boolean): void {
    const [target, x, y] = place(this.hub);
    if (target) OtherUtil.addredPoint(target, isLit, x < 0 ? target.width + x : x, y);
  }
}
