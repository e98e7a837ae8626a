import { workshop } from '#server/handlers/bag/potions';
import { welfare } from '#server/handlers/shop/shop';
import type { Player } from '#server/Player';
import { Claims, DAY_SECONDS, nowSeconds } from '#server/shop/gifts';
import { CHAPTER_COUNT, dungeonProgress, dungeonRecord, STAGES } from '#server/world/modes/dungeon';

/** The second cycle opens the secret-realm pacts. */
export function dungeonCleared(player: Player): void {
  dungeonProgress(player).cleared = CHAPTER_COUNT * STAGES;
  player.push(12311, dungeonRecord(player));
}

export function neverPaid(player: Player): void {
  Object.assign(welfare(player), { firstPaidOn: 0, firstGifts: new Claims() });
}

export function cardDays(player: Player, days: number): void {
  welfare(player).monthCardEnd = nowSeconds() + days * DAY_SECONDS;
}

/** No month card; one potion is in effect, one waits, and one is used up and recovers in `seconds`. */
export function potions(player: Player, seconds = 1500): void {
  cardDays(player, 0);
  workshop(player).list = {
    1: { num: 2, use: 1, time: nowSeconds() - 600 },
    2: { num: 3, use: 0, time: 0 },
    3: { num: 0, use: 1, time: nowSeconds() - 7200 + seconds },
  };
}
