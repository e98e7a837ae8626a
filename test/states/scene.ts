import type { Player } from '#server/Player';
import type { Floor } from '#server/world/map/Floor';
import { runOf } from '#server/world/runs';

type Slot = Parameters<Floor['addEvent']>[0];

/** Takes the run to any map, with a portal and nothing else on it; answers the portal's cell. */
export function visit(player: Player, map: number): { x: number; y: number } {
  const run = runOf(player)!;
  Object.assign(run.mode, { plan: () => ({ map }), floorBuilt: (_: unknown, floor: Floor) => floor.addPortal() });
  run.goTo(0);
  return run.floor.exit;
}

/** Adds events at offsets from the leader, in cells. */
export function events(player: Player, ...slots: Slot[]): void {
  const { floor, party } = runOf(player)!;
  for (const slot of slots) floor.addEvent({ ...slot, x: party.leader.x + slot.x, y: party.leader.y + slot.y });
}
