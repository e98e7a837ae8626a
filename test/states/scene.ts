import type { Player } from '#server/Player';
import type { Floor } from '#server/world/map/Floor';
import { runOf } from '#server/world/runs';

type Slot = Parameters<Floor['addEvent']>[0];

/** Takes the monsters off the floor without a fight. */
export function empty(player: Player): void {
  const { floor } = runOf(player)!;
  for (const monster of floor.monsters) floor.remove(monster);
}

/** Adds events at offsets from the leader, in cells; answers their slots. */
export function events(player: Player, ...slots: Slot[]): number[] {
  const { floor, party } = runOf(player)!;
  return slots.map((slot) => floor.addEvent({ ...slot, x: party.leader.x + slot.x, y: party.leader.y + slot.y }));
}

export function finish(player: Player, slot: number): void {
  runOf(player)!.floor.finishEvent(slot);
}

/** Sends the client a message as it stands. */
export function push(player: Player, cmd: number, data: object): void {
  player.push(cmd, data);
}
