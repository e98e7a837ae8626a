import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import type { NewMainCity } from '../NewMainCity';
import { BADGE_ROWS, type BadgeRow, type Place } from './badgeRows';

/** Several rows may share a place. */
const ROWS_OF_PLACE = new Map<Place, readonly BadgeRow[]>(
  BADGE_ROWS.map(({ place }) => [place, BADGE_ROWS.filter((row) => row.place === place)]),
);

function isLit({ keys, applies, isLit }: BadgeRow): boolean {
  if (applies && !applies()) return false;
  const anyKey = GameService.myDetail.redP.isAnyLit(keys);
  return isLit ? isLit(anyKey) : anyKey;
}

/** Turns red-point values into dots on the hub. A hidden hub draws none, and catches up with all of them when it shows. */
export class Badges {
  constructor(private readonly hub: NewMainCity) {}

  changePoint(key: number): void {
    if (!this.hub.isShowing) return;
    const rows = BADGE_ROWS.filter(({ keys }) => keys.some((one) => one === Number(key)));
    for (const { place } of rows) this.draw(place);
  }

  cleanRedPoint(): void {
    if (this.hub.isShowing) for (const place of ROWS_OF_PLACE.keys()) this.draw(place);
  }

  /** A dot shows while any of its rows is lit. */
  private draw(place: Place): void {
    const [target, x, y] = place(this.hub);
    if (target) OtherUtil.addredPoint(target, ROWS_OF_PLACE.get(place)!.some(isLit), x < 0 ? target.width + x : x, y);
  }
}
