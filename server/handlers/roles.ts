import { CHARACTERS, cardOf } from '#content/tables/kit/cast';
import { on, perPlayer } from '../api';

interface Role {
  js_id: number;
  /** 1 when the player owns the character. */
  jihuo: number;
  level: number;
  exp: number;
  jx_num: number;
  ming: number;
  skill: Record<number, { level: number }>;
  haogan_level: number;
  haogan_exp: number;
  haogandu: Record<number, number>;
  bansheng: number;
  zhuanhua2: number;
  reset: number;
}

const OWNED = 9;

/** All characters of the game; the first ones are the player's. */
export const roles = perPlayer((): Record<number, Role> => {
  const make = (js_id: number, place: number): Role => {
    const jihuo = place < OWNED ? 1 : 0;
    const level = jihuo ? 42 - 4 * place : 1;
    const skill = Object.fromEntries([1, 2, 3, 4].map((type) => [type, { level: jihuo ? 6 - (place % 4) : 0 }]));
    const friendship = { haogan_level: jihuo * 3, haogan_exp: jihuo * 20, haogandu: {} };
    const marks = { bansheng: place === 0 ? 1 : 0, zhuanhua2: 0, reset: 0 };
    return { js_id, jihuo, level, exp: 0, jx_num: Math.floor(level / 10), ming: jihuo, skill, ...friendship, ...marks };
  };
  return Object.fromEntries(CHARACTERS.map(({ id }, place) => [id, make(id, place)]));
});

/** Owned and worn skins, and the one whose portrait the main city shows. */
export const skins = perPlayer((player) => {
  const owned = CHARACTERS.filter(({ id }) => roles(player)[id]!.jihuo === 1);
  const info = Object.fromEntries(owned.map((character) => [cardOf(character), { possess: 1, wear: 1 }]));
  return { main: 0, info };
});

on(12331, ({ player }) => roles(player));
on(12332, ({ player }, { js_id }: { js_id: number }) => roles(player)[Number(js_id)]);
on(12470, ({ player }) => ({ state: 0, info: skins(player).info }));

on(12471, ({ player }, { id }: { id: number }) => {
  const own = skins(player);
  if (Number(id) === -1) own.main = 0;
  else if (own.info[Number(id)]?.possess) own.main = Number(id);
  return { id: own.main };
});
