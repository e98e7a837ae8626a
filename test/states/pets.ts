import type { Player } from '#server/Player';
import { changePet, type Pet, pets } from '#server/pets/pets';

/** Changes the player's pet of a kind, and answers the fields as they were. */
export function change(player: Player, entry: number, fields: Partial<Pet>): Partial<Pet> {
  const pet = Object.values(pets(player)).find((one) => one.entry === entry)!;
  const before = { ...pet };
  changePet(player, pet.uid, fields);
  return before;
}
