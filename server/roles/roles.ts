import { CHARACTERS, cardOf } from '#content/tables/kit/cast';
import { Cmd } from '@/core/net/messages';
import type { RoleRecord } from '@/roles/roleMessages';
import { perPlayer } from '../api';
import { goodsRow } from '../bag/goods';
import { announce } from '../deeds';
import type { Player } from '../Player';
import { rows } from '../tables';

export type Role = RoleRecord;

const SKILL_TYPES = [1, 2, 3, 4];
/** The player's own two forms; he owns the one that fits his sex. */
const HEROES = [1, 2] as const;
/** Character id and level of the companions of the mid-game account. */
const COMPANIONS = [
  [9, 40],
  [12, 36],
  [3, 30],
  [5, 27],
  [7, 24],
  [13, 20],
  [10, 15],
  [28, 10],
  [25, 4],
] as const;
const HERO_LEVEL = 42;

export const heroOf = (player: Player): number => (player.detail.sex === 0 ? HEROES[1] : HEROES[0]);

export function newRole(js_id: number, jihuo: number, level = 1): Role {
  const favour = Math.max(1, Math.floor(level / 8));
  // Every second favour level has a present; the latest one is still to be claimed.
  const presents = [2, 4].filter((at) => at <= favour).map((at) => [100 * js_id + at, at + 2 > favour ? 1 : 2]);
  return {
    js_id,
    jihuo,
    level,
    exp: 20 * (level - 1),
    jx_num: Math.ceil(level / 10) - 1,
    ming: Math.floor(level / 16),
    skill: Object.fromEntries(SKILL_TYPES.map((type) => [type, { level: 1 + Math.floor(level / (6 + 2 * type)) }])),
    haogan_level: favour,
    haogan_exp: level - 1,
    haogandu: Object.fromEntries(presents),
    bansheng: level >= 40 ? 1 : 0,
    zhuanhua2: 0,
    reset: 0,
  };
}

/** All characters of the game by id, owned or not. Change them with `changeRole`. */
export const roles = perPlayer((player): Record<number, Role> => {
  const hero = heroOf(player);
  const levels = new Map<number, number>(player.isMidGame ? [[hero, HERO_LEVEL], ...COMPANIONS] : [[hero, 1]]);
  return Object.fromEntries(CHARACTERS.map(({ id }) => [id, newRole(id, levels.has(id) ? 1 : 0, levels.get(id))]));
});

/** The character of an id that the client sent, if the player owns it. */
export function ownedRole(player: Player, id: unknown): Role | undefined {
  const role = roles(player)[Number(id)];
  return role?.jihuo === 1 ? role : undefined;
}

export const ownedRoles = (player: Player): Role[] => Object.values(roles(player)).filter(({ jihuo }) => jihuo === 1);

/** Owned and worn skins by id, and the one whose portrait the main city shows. */
export const skins = perPlayer((player) => {
  const defaults = ownedRoles(player).map(({ js_id }) => [cardOf({ id: js_id }), { possess: 1, wear: 1 }]);
  return { main: 0, info: Object.fromEntries(defaults) as Record<number, { possess: number; wear: number }> };
});

/** The card of the character whose skin it is. */
export const wearerOf = (skin: number) => rows('mSkin.parseData').find(({ pfID }) => pfID === skin)?.yxID;

export const ownsSkin = (player: Player, id: number): boolean => !!skins(player).info[id]?.possess;

/** Whether a good is an outfit that the player has, also when it still waits in the bag: another one is of no use. */
export function hasOutfit(player: Player, entry: number): boolean {
  const { type, pifu } = goodsRow(entry) ?? {};
  return Number(type) === 110 && Number(pifu) > 0 && (player.count(entry) > 0 || ownsSkin(player, Number(pifu)));
}

/** Does nothing for a skin that is owned already. */
export function grantSkin(player: Player, id: number, wear = 0): void {
  const { info } = skins(player);
  if (info[id]?.possess) return;
  info[id] = { possess: 1, wear };
  player.push(Cmd.req12470, { state: 1, info: { [id]: info[id] } });
}

/** Changes a character's record, sends it, and has the combat power follow. */
export function changeRole(player: Player, id: number, fields: Partial<Role>): void {
  const role = roles(player)[id]!;
  const before = role.level;
  Object.assign(role, fields);
  player.push(Cmd.req12332, role);
  announce(player, 'grown', {});
  if (role.level > before) announce(player, 'roleLevel', { id, level: role.level, gained: role.level - before });
}

/** Unlocks a character and returns null; a duplicate turns into goods, which are granted and returned. */
export function grantRole(player: Player, id: number): { entry: number; num: number } | null {
  const role = roles(player)[id];
  if (!role) throw new Error(`No character has the id ${id}`);
  const card = goodsRow(cardOf({ id }))!;
  if (role.jihuo === 1) {
    const [oaths, oath] = String(card.zhuanhua1).split(';').map(Number) as [number, number];
    const [, cap = 0, item = 0, count = 1] = String(goodsRow(oath)!.zhuanhua2).split(';').map(Number);
    const [entry, num] = role.zhuanhua2 < cap ? [oath, oaths] : [item, count];
    changeRole(player, id, { zhuanhua2: Math.min(cap, role.zhuanhua2 + 1) });
    player.gain([[entry, num]]);
    return { entry, num };
  }
  grantSkin(player, Number(card.id), 1);
  changeRole(player, id, { jihuo: 1 });
  // Send all characters: the client renews its sorted lists only then.
  player.push(Cmd.req12331, roles(player));
  announce(player, 'roleGained', { id });
  return null;
}

/** After a change of sex: the hero's progress moves to the other form. */
export function swapHero(player: Player): void {
  const all = roles(player);
  const now = heroOf(player);
  const before = HEROES.find((id) => id !== now)!;
  if (all[now]!.jihuo === 1) return;
  const presents = Object.entries(all[before]!.haogandu).map(([id, state]) => [100 * now + (Number(id) % 100), state]);
  all[now] = { ...all[before]!, js_id: now, haogandu: Object.fromEntries(presents) };
  all[before] = newRole(before, 0);
  grantSkin(player, cardOf({ id: now }), 1);
  const own = skins(player);
  if (wearerOf(own.main) === cardOf({ id: before })) own.main = cardOf({ id: now });
  player.push(Cmd.req12331, all);
  announce(player, 'heroSwapped', { from: before, to: now });
  announce(player, 'grown', {});
}
