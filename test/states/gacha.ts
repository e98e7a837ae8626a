import { gacha, specialClaim } from '#server/gacha/state';
import type { Player } from '#server/Player';
import { dungeonProgress, dungeonRecord, stageNumber } from '#server/world/modes/dungeon';

export function petPoolUnlocked(player: Player): void {
  dungeonProgress(player).cleared = stageNumber({ chapter: 10, stage: 5 });
  player.push(12311, dungeonRecord(player));
}

/** The next card of that server pool type is the wanted five-star one. */
export function lucky(player: Player, pool: number): void {
  gacha(player).pity[pool] = { sinceFive: 89, sinceFour: 0, isOwed: true };
}

export function claimCounter(player: Player, num: number): void {
  specialClaim(player).num = num;
}
