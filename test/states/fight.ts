import type { Player } from '#server/Player';
import { runOf } from '#server/world/runs';

/** Sends messages in one batch, past the rules of the sample world. */
export function push(player: Player, ...messages: [cmd: number, data: object][]): void {
  for (const [cmd, data] of messages) player.push(cmd, data);
}

/** The ids of the living enemies of the fight that is going on. */
export const enemies = (player: Player): number[] => runOf(player)?.fight?.enemies.map(({ id }) => id) ?? [];
