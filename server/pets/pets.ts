import { classOf, PETS, rarityOf, spiritOf } from '#content/tables/kit/cast';
import { BASIC_ATTACK, GENERAL_SKILLS } from '#content/tables/kit/pets';
import { Cmd } from '@/core/net/messages';
import { randomInt } from '@/engine/random';
import { PetChange, type PetRecord } from '@/pets/petMessages';
import { perPlayer } from '../api';
import { announce } from '../deeds';
import { refuse } from '../kit';
import type { Player } from '../Player';
import { rows } from '../tables';

export type Pet = PetRecord;

const { REPLACED, ADDED, DELETED } = PetChange;

/** Pet id and level of the mid-game account's pets; the first three stand in the line-up. */
const MID_GAME = [
  [122, 38],
  [113, 35],
  [125, 31],
  [120, 27],
  [115, 24],
  [111, 20],
  [114, 16],
  [107, 12],
  [104, 10],
  [101, 5],
  [102, 1],
  [105, 1],
] as const;
const LINE_UP = 3;
/** What the strongest of them have learned from books. */
const BOOK_SKILLS = [11, 30, 81];

/** A pet's own attributes: those of its level, with what its evolution and awakening add. */
export function petAttributeRows({ entry, level, jinhua, juexing }: Pet) {
  const kind = rows('mPet.parsePet').find(({ id }) => id === entry)!;
  const ladder = (cell: string | undefined) => Number(cell?.split('|')[1]);
  const evolution = rows('mPet.parsePetJh').find((r) => r.type === ladder(kind.jinhua) && r.jh_level === jinhua - 1);
  const awakening = rows('mPet.parsePetJx').find((r) => r.type === ladder(kind.juexing) && r.jx_level === juexing - 1);
  const ids = [Number(kind.att) + level - 1, evolution?.att, awakening?.att];
  return { kind, parts: rows('mStove.parsePetAttr').filter(({ id }) => ids.includes(id)) };
}

/** Fills in the fields that follow from the others. */
function derive(pet: Pet): Pet {
  const mood = rows('mPet.parsePetXg').find(({ id }) => id === pet.personality);
  const percent = (text: unknown) => Number.parseInt(String(text), 10) || 0;
  const { parts } = petAttributeRows(pet);
  const power = parts.reduce((sum, { maxdc = 0, crit = 0 }) => sum + 20 * maxdc + crit, 0);
  const books = pet.book_sk.split(';').filter(Boolean).length;
  return Object.assign(pet, {
    hp_att: percent(mood?.hp_att),
    att_att: percent(mood?.att_att),
    def_att: percent(mood?.def_att),
    fight: Math.round(power * (1 + books / 20)),
  });
}

function newPet(player: Player, entry: number, order: number, fields: Partial<Pet>): Pet {
  const kind = PETS.find(({ id }) => id === entry);
  if (!kind) throw new Error(`No pet has the id ${entry}`);
  return derive({
    ...{ uid: player.server.nextId(), entry, order, quality: rarityOf(kind), pet_type: classOf(kind) },
    ...{ level: 1, exp: 0, jinhua: 0, juexing: 0, mark: 0, lock: 0, useing: 0, reset: 0, personality: 1 },
    ...{ book_sk: '', zhuanshu_skill: entry, pugong_skill: BASIC_ATTACK, fight: 0, hp_att: 0, att_att: 0, def_att: 0 },
    ...fields,
  });
}

/** The player's pets by uid. Change them with `changePet`. */
export const pets = perPlayer((player): Record<number, Pet> => {
  const owned = (player.isMidGame ? MID_GAME : []).map(([entry, level], i) =>
    newPet(player, entry, i + 1, {
      level,
      exp: 4 * (level - 1),
      book_sk: BOOK_SKILLS.slice(i, Math.floor(level / 10)).join(';'),
      tongyong_skill_1: GENERAL_SKILLS[i % GENERAL_SKILLS.length]!.id,
      jinhua: Math.floor(level / 7),
      juexing: Math.floor(level / 30),
      mark: i === 0 ? 1 : 0,
      useing: i < LINE_UP ? 1 : 0,
      personality: 1 + (i % 8),
    }),
  );
  return Object.fromEntries(owned.map((pet) => [pet.uid, pet]));
});

/** The essences that a pet of that kind, or a contract that nobody needs, leaves. */
export const essencesOf = (entry: number): [item: number, count: number] => [
  spiritOf({ id: entry }),
  5 * rarityOf(PETS.find(({ id }) => id === entry)!),
];

/** The pet of a uid that the client sent; refuses an unknown one. */
export const ownedPet = (player: Player, uid: unknown): Pet => pets(player)[Number(uid)] ?? refuse('请求无效');

/** Gives the player a new pet of that kind. */
export function grantPet(player: Player, entry: number, fields: Partial<Pet> = {}): Pet {
  const all = pets(player);
  const order = 1 + Math.max(0, ...Object.values(all).map((pet) => pet.order));
  // The free first reset is shared by all pets.
  const reset = Math.max(0, ...Object.values(all).map((pet) => pet.reset));
  const personality = randomInt(1, rows('mPet.parsePetXg').length);
  const pet = newPet(player, entry, order, { personality, reset, ...fields });
  all[pet.uid] = pet;
  player.push(Cmd[1913], { ...pet, state: ADDED });
  announce(player, 'grown', {});
  announce(player, 'petGained', { entry });
  return pet;
}

/** Changes a pet's record, sends it, and has the combat power follow. */
export function changePet(player: Player, uid: number, fields: Partial<Pet>): void {
  const pet = pets(player)[uid]!;
  const before = pet.level;
  derive(Object.assign(pet, fields));
  player.push(Cmd[1913], { ...pet, state: REPLACED });
  announce(player, 'grown', {});
  if (pet.level > before) announce(player, 'petLevel', { entry: pet.entry, level: pet.level });
}

export function removePet(player: Player, uid: number): void {
  const pet = pets(player)[uid]!;
  delete pets(player)[uid];
  player.push(Cmd[1913], { ...pet, state: DELETED });
  announce(player, 'grown', {});
}
