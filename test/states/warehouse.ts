import { BAG, newEquipment, RUN_BAG, WORN, WORN_KEY } from '#server/bag/goods';
import type { Good, Player } from '#server/Player';
import { addLoot } from '#server/world/loot/adventureBag';

const FIRST_PIECE = 320001;
const GRADE_STEP = 100;
const KINDS = 11;

/** A new piece in the bag; answers its uid. */
export const piece = (player: Player, entry: number, fields: Partial<Good> = {}): number =>
  player.put(BAG, { ...newEquipment(entry, 1)!, ...fields }, { isdown: 1 }).id;

/** A new piece in a slot, in place of what was there. */
export function worn(player: Player, slot: number, entry: number, fields: Partial<Good> = {}): number {
  const index = WORN_KEY + slot;
  player.take(WORN, index);
  return player.put(WORN, { ...newEquipment(entry, 1)!, index, ...fields }).id;
}

/** Exactly so many pieces of the lowest grades in the bag, beside the other goods. */
export function spares(player: Player, count: number, grades = 2): void {
  for (const good of Object.values(player.page(BAG))) if (newEquipment(good.entry, 1)) player.take(BAG, good.id);
  for (let i = 0; i < count; i++) piece(player, FIRST_PIECE + GRADE_STEP * (i % grades) + (i % KINDS));
}

/** Loot of a good run. */
export function loot(player: Player): void {
  for (const entry of [320501, 320402, 320303, 320604, 320205, 320506, 320107, 320408, 320309, 320410, 320201]) {
    addLoot(player, entry, 1);
  }
  for (const entry of [410001, 410102, 410203]) addLoot(player, entry, 5);
}

export function emptyRunBag(player: Player): void {
  for (const { id } of Object.values(player.page(RUN_BAG))) player.take(RUN_BAG, id);
}
