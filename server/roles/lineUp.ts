import { Cmd } from '@/core/net/messages';
import { perPlayer } from '../api';
import { announce, onDeed } from '../deeds';
import type { Player } from '../Player';
import { changePet, pets } from '../pets/pets';
import { rows } from '../tables';
import { leadWith } from './attributes';
import { ownedRole, ownedRoles, roles } from './roles';

/** Ids by slot, 1 to 3; an empty slot has no entry. */
export type Slots = Readonly<Record<number, number>>;

/** Who fights: characters, pets and battle skills. */
export interface LineUp {
  js: Slots;
  pet: Slots;
  skill: Slots;
}

/** The slots of a character's skills. */
export const SkillSlot = { ultimate: 1, main: 2, follower: 3, followerAuto: 4 } as const;

const SLOTS = [1, 2, 3];
const ORDINARY = 0;
const MID_GAME_SKILL_LEVEL = 3;
/** Skills of higher player levels are still to be activated. */
const LAST_LEARNED_AT = 30;

const fill = (ids: readonly number[]): Slots =>
  Object.fromEntries(ids.slice(0, SLOTS.length).map((id, i) => [i + 1, id]));

/** Levels of the battle skills by id; 0 is not unlocked yet. */
export const battleSkills = perPlayer(({ detail, isMidGame }): Record<number, number> => {
  const start = isMidGame ? MID_GAME_SKILL_LEVEL : 1;
  const levels = rows('SkillManager.parseSkill').map(({ id, level }) => [
    id,
    Number(level) <= Math.min(detail.level, LAST_LEARNED_AT) ? start : 0,
  ]);
  return Object.fromEntries(levels);
});

/** By the selector `playing`: the board modes keep a line-up of their own. */
const stored = perPlayer((player): Record<number, LineUp> => {
  const owned = ownedRoles(player);
  const used = Object.values(pets(player)).filter(({ useing }) => useing === 1);
  const known = Object.entries(battleSkills(player)).filter(([, level]) => level > 0);
  const skills = player.isMidGame ? known.map(([id]) => Number(id)) : [];
  const js = fill(owned.sort((a, b) => b.level - a.level).map(({ js_id }) => js_id));
  return { [ORDINARY]: { js, pet: fill(used.map(({ uid }) => uid)), skill: fill(skills) } };
});

/** The stored line-up, without pets that were released meanwhile. */
export function lineUp(player: Player, playing = ORDINARY): LineUp {
  const { js, pet, skill } = stored(player)[playing] ?? stored(player)[ORDINARY]!;
  return { js, pet: Object.fromEntries(Object.entries(pet).filter(([, uid]) => uid in pets(player))), skill };
}

/** The filled slots of what a client sent; null when an id is there twice or isn't the player's. */
function readSlots(sent: unknown, isOwned: (id: number) => boolean): Slots | null {
  const entries = SLOTS.map((slot) => [slot, Number(Object(sent)[slot] ?? 0)] as const).filter(([, id]) => id !== 0);
  const ids = entries.map(([, id]) => id);
  return new Set(ids).size === ids.length && ids.every(isOwned) ? Object.fromEntries(entries) : null;
}

type SentLineUp = { js?: unknown; pet?: unknown; skill?: unknown };

/** A line-up that a client sent; null unless it has a leader and holds only what the player owns. */
export function readLineUp(player: Player, sent: SentLineUp): LineUp | null {
  const found = readParty(player, sent);
  return found?.js[1] ? found : null;
}

/** The same for a party that may still lack its leader. */
export function readParty(player: Player, sent: SentLineUp): LineUp | null {
  const js = readSlots(sent.js, (id) => !!ownedRole(player, id));
  const pet = readSlots(sent.pet, (uid) => uid in pets(player));
  const skill = readSlots(sent.skill, (id) => (battleSkills(player)[id] ?? 0) > 0);
  return js && pet && skill ? { js, pet, skill } : null;
}

/** Pets in places that are still locked, as a preset may have them, stay at home. */
export function storeLineUp(player: Player, next: LineUp, playing = ORDINARY): void {
  const isOpen = ([place]: [string, number]) => Number(place) <= Number(player.detail.max_pet_num);
  const pet: Slots = Object.fromEntries(Object.entries(next.pet).filter(isOpen));
  stored(player)[playing] = { ...next, pet };
  if (playing !== ORDINARY) return;
  const chosen = Object.values(pet);
  for (const { uid, useing } of Object.values(pets(player))) {
    const wanted = chosen.includes(uid) ? 1 : 0;
    if (useing !== wanted) changePet(player, uid, { useing: wanted });
  }
  leadWith(player, next.js[1]!);
  announce(player, 'linedUp', {});
}

/** The characters after a change of the hero's sex. */
export const afterSwap = (js: Slots, { from, to }: { from: number; to: number }): Slots =>
  Object.fromEntries(Object.entries(js).map(([slot, id]) => [slot, id === from ? to : id]));

/** What is kept by the ids of characters after the same. */
export const keptAfterSwap = <T>(kept: Readonly<Record<number, T>>, { from, to }: { from: number; to: number }) =>
  Object.fromEntries(Object.entries(kept).map(([id, one]) => [Number(id) === from ? to : id, one])) as Record<
    number,
    T
  >;

onDeed('heroSwapped', (player, swap) => {
  for (const one of Object.values(stored(player))) one.js = afterSwap(one.js, swap);
  player.push(Cmd.req1940, lineUpRecord(player));
});

/** The row of a character's skill at the level that it has. */
export function roleSkill(player: Player, js_id: number, slot: number) {
  const level = Math.max(1, roles(player)[js_id]?.skill[slot]?.level ?? 1);
  const pairs = rows('mRole.parseRole').find(({ id }) => Number(id) === js_id)?.skill ?? '';
  const type = Number(
    pairs
      .split('|')
      .find((pair) => pair.startsWith(`${slot};`))
      ?.split(';')[1],
  );
  return rows('mRole.parseRoleSkill').find((one) => Number(one.type) === type && Number(one.level) === level);
}

/** The skill on a character's button: the leader's ultimate, or a follower's first. */
export const buttonSlot = (place: number): number => (place === 1 ? SkillSlot.ultimate : SkillSlot.follower);

/** Message 1940, by default of a stored line-up. */
export function lineUpRecord(player: Player, playing = ORDINARY, { js, pet, skill } = lineUp(player, playing)) {
  const button = (place: number) => {
    const { id = 0, type = 0, level = 0 } = (js[place] && roleSkill(player, js[place], buttonSlot(place))) || {};
    return { id: Number(id), type: Number(type), level: Number(level) };
  };
  const levels = Object.entries(skill).map(([slot, id]) => [slot, battleSkills(player)[id]!] as const);
  return {
    ...{ js, pet, '1_skill': skill, '1_skill_level': Object.fromEntries(levels) },
    ...{ '2_skill': button(1), '3_skill': button(2), '4_skill': button(3) },
  };
}
