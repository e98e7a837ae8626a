/*
 * These helpers write to the server's state or push a message directly, so no play has to lead up
 * to it. Opening the portal needs a run that is under way, which entering a map starts.
 */
import { POTIONS } from '#content/tables/kit/drops';
import { smallMonsterOf } from '#content/tables/kit/monsters';
import type { Player } from '#server/Player';
import { supply } from '#server/world/loot/adventureBag';
import { runOf, startRun } from '#server/world/runs';
import type { Command } from '@/core/net/messages';

/** States of the dungeon HUD, for its tests and pictures. */

export function tell(player: Player, cmd: number, data: object): void {
  player.push(cmd as Command, data);
}

export function set(player: Player, fields: Record<string, number>): void {
  player.set(fields);
}

export function carry(player: Player, item: number = POTIONS.life, count = 1): void {
  supply(player, item, count);
}

export function openPortal(player: Player): void {
  const { floor } = runOf(player)!;
  // Set before the events are sent, so that they go out with the portal open.
  floor.isPortalOpen = true;
  floor.sendEvents();
}

/** A bare run on the map of any mode. */
export function enterMap(player: Player, map: number): void {
  startRun(player, {
    code: 0,
    stage: 1,
    floors: 1,
    // Ignores which floor is asked for and answers the same map.
    plan: () => ({ map }),
    floorBuilt: (_, floor) => floor.addPack(floor.alongWay(0.5), [{ row: smallMonsterOf(1, 1), level: 5 }]),
  });
}
