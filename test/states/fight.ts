import type { Player } from '#server/Player';
import { distance } from '#server/world/map/cells';
import { runOf } from '#server/world/runs';

/** Cells within which monsters count as one pack. */
const PACK = 30;

/** Sends messages in one batch, past the rules of the sample world. */
export function push(player: Player, ...messages: [cmd: number, data: object][]): void {
  for (const [cmd, data] of messages) player.push(cmd, data);
}

/** Leaves only the first pack with a monster of that rank on the floor, and returns that monster's cell. */
export function onlyPackOf(player: Player, rank: string): { x: number; y: number } {
  const run = runOf(player)!;
  const chosen = run.floor.monsters.find((one) => one.isHostile && one.rank === rank)!;
  for (const monster of [...run.floor.monsters]) if (distance(monster, chosen) > PACK) run.defeat(monster, false);
  return { x: chosen.x, y: chosen.y };
}
