/*
 * Gives each player a starting set of pets and sends it on 1910. The set is built from the first
 * `OWNED` kinds of `PETS` and keyed by uid; a pet's place in the list decides how strong it is.
 */
import { classOf, PETS, type Pet as PetKind, rarityOf } from '#content/tables/kit/cast';
import { on, perPlayer } from '../api';

interface Pet {
  uid: number;
  /** Its row in the pet table. */
  entry: number;
  level: number;
  order: number;
  [field: string]: number | string;
}

const OWNED = 8;

export const pets = perPlayer(({ server }): Record<number, Pet> => {
  // Strength falls with `order`, which starts at 1: the first pet has level 35 and a `fight` of
  // 17,350, the eighth level 14 and 8,600. The first three are in use.
  const make = (kind: PetKind, order: number): Pet => ({
    uid: server.nextId(),
    entry: kind.id,
    order,
    level: 38 - 3 * order,
    exp: 0,
    jinhua: order < 4 ? 3 : 1,
    juexing: order < 3 ? 1 : 0,
    mark: order === 1 ? 1 : 0,
    lock: 0,
    book_sk: '',
    personality: 1 + (order % 4),
    quality: rarityOf(kind),
    useing: order < 4 ? 1 : 0,
    fight: 18_600 - order * 1_250,
    pet_type: classOf(kind),
    reset: 0,
    hp_att: 120,
    att_att: 95,
    def_att: 60,
  });
  const list = PETS.slice(0, OWNED).map((kind, place) => make(kind, place + 1));
  return Object.fromEntries(list.map((pet) => [pet.uid, pet]));
});

on(1910, ({ player }) => ({ pets: pets(player) }));
