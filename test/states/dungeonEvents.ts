import type { Player } from '#server/Player';
import { altarAt } from '#server/world/events/dungeonEvents';
import { FRAGMENT } from '#server/world/events/Prophecies';
import { choiceEvent, routineRoom } from '#server/world/events/rooms';
import { addChest, addThief } from '#server/world/events/treasure';
import { addLoot } from '#server/world/loot/adventureBag';
import { type Cell, distance } from '#server/world/map/cells';
import { runOf } from '#server/world/runs';
import { Chest } from '#server/world/units/Chest';
import { Thief } from '#server/world/units/Thief';
import type { DungeonEventSlot } from '@/modes/copyRecords';
import { EventKind } from '@/scene/world/eventKinds';
import { placeBeside } from './dungeon';

/** Events of a known kind beside the party; each answers the event's cell. */

const AHEAD = 16;
const TREASURE_AHEAD = 44;

function put(player: Player, make: (at: Cell) => DungeonEventSlot): DungeonEventSlot {
  const { floor, party } = runOf(player)!;
  const { x, y } = placeBeside(floor.grid, party.leader, AHEAD, [0, 0.5]);
  const event = make({ x, y });
  floor.addEvent(event);
  return event;
}

export const room = (player: Player, type: number, subType = 0): Cell =>
  put(player, (at) => routineRoom(at, type, subType));

export const choice = (player: Player, id: number): Cell => put(player, (at) => choiceEvent(at, id));

/** `offer` maps blessing ids to price ids. */
export function altar(player: Player, offer: Record<number, number>, picks = 1): Cell {
  const event = put(player, (at) => ({ ...at, sj_type: EventKind.blessing, arg_1: picks }));
  altarAt(event).offer = offer;
  return event;
}

export function stone(player: Player, fragments: number): Cell {
  addLoot(player, FRAGMENT, fragments);
  return put(player, (at) => ({ ...at, sj_type: EventKind.prophecy }));
}

/** On the way ahead, further than a thief hears; answers its id. */
export function treasure(player: Player, kind: 'chest' | 'mimic' | 'thief'): number {
  const run = runOf(player)!;
  const at = run.floor.grid.ahead(run.party.leader, run.floor.exit, TREASURE_AHEAD);
  if (kind === 'thief') addThief(run, at);
  else addChest(run, at, kind === 'mimic');
  return run.floor.monsters.at(-1)!.id;
}

/** Takes away chests, thieves and all events but the portal. */
export function none(player: Player): void {
  const { floor } = runOf(player)!;
  for (const slot of Object.keys(floor.events).slice(1)) delete floor.events[Number(slot)];
  floor.sendEvents();
  for (const monster of floor.monsters) {
    if (monster instanceof Thief) monster.reportGone();
    if (monster instanceof Thief || monster instanceof Chest) floor.remove(monster);
  }
}

/** Takes away the monsters and all events but the portal, and puts the party back at the start. */
export function peace(player: Player): void {
  const run = runOf(player)!;
  none(player);
  for (const monster of run.floor.monsters) run.floor.remove(monster);
  run.teleport(run.floor.start);
}

/** A cell on the way from the start (0) to the exit (1). */
export const way = (player: Player, share: number): Cell => runOf(player)!.floor.alongWay(share);

export function facts(player: Player) {
  const { party, floor, isPaused } = runOf(player)!;
  const { leader } = party;
  return {
    isPaused,
    lying: floor.drops.lying.map(({ entry }) => entry),
    kinds: Object.values(floor.events).map(({ sj_type }) => Number(sj_type)),
    /** Cells between the way and the event that is nearest to it, the portal aside. */
    offTheWay: Math.min(
      ...Object.values(floor.events)
        .slice(1)
        .flatMap((event) => Array.from({ length: 31 }, (_, i) => distance(event, floor.alongWay(i / 30)))),
    ),
    attack: leader.modifier('attack'),
    defence: leader.modifier('defence'),
    life: leader.modifier('life'),
    luck: leader.modifier('luck'),
  };
}
