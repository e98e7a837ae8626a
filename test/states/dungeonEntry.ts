import type { Player } from '#server/Player';
import { dungeonProgress } from '#server/world/modes/dungeon';

/** The number of stages that are cleared, counted through all chapters. */
export function cleared(player: Player, stages: number): void {
  Object.assign(dungeonProgress(player), { cleared: stages, multiplier: 1 });
}
