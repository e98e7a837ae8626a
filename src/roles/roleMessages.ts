import { int } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';
/** The server's record of one character, owned or not. */
export interface RoleRecord {
  js_id: number;
  /** 1 when the account owns the character. */
  jihuo: number;
  level: number;
  /** Experience inside the level. */
  exp: number;
  /** Awakenings; each opens ten more levels. */
  jx_num: number;
  /** Oath level. */
  ming: number;
  /** By type: 1 ultimate, 2 main, 3 and 4 follower skills. */
  skill: Record<number, { level: number }>;
  /** Favour level, and the points inside it. */
  haogan_level: number;
  haogan_exp: number;
  /** By favour reward: 1 claimable, above 1 claimed, 0 or missing not reached. */
  haogandu: Record<number, number>;
  /** The companion mark. */
  bansheng: number;
  /** Duplicate draws that were converted. */
  zhuanhua2: number;
  /** Level resets so far. */
  reset: number;
}

export interface SkinState {
  possess: number;
  wear: number;
}

type Goods = Record<string, number>;

export const roleMessages = messages({
  /** Asks for all characters, owned or not. */
  req12331: { answer: is<Record<number, RoleRecord>>(), notice: is<[]>() },
  /** Asks for one character; also comes when its record changes. */
  req12332: { request: (js_id = int) => ({ js_id }), answer: is<RoleRecord>() },
  /** Upgrades the character's skill of that type. */
  req12333: { request: (js_id = int, type = int) => ({ js_id, type }), answer: is<unknown>(), once: 12332 },
  /** Raises the character's oath level. */
  req12334: { request: (js_id = int) => ({ js_id }), answer: is<unknown>(), once: 12332 },
  /** Gives the character the companion mark, or takes it off. */
  req12337: { request: (js_id = int) => ({ js_id }) },
  /** Claims a favour reward of the character. */
  req12338: { request: (js_id = int, id = int) => ({ js_id, id }), once: 12332 },
  /** Feeds experience items to the character; `entry` -2 asks what a reset would return, -1 resets. */
  req12339: {
    request: (js_id = int, entry = int, num = int) => ({ js_id, entry, num }),
    answer: is<{ goods: Goods }>(),
    notice: is<[goods: Goods]>(),
    once: [12332, 12339],
    asks: { entry: -2 },
  },
  /** Awakens the character, which opens ten more levels. */
  req12340: { request: (js_id = int) => ({ js_id }), once: 12332 },
  /** Buys something for a character; no screen sends it. */
  req12400: { request: (payid = int) => ({ payid }), answer: is<unknown>() },
  /** Asks for the skins; `state` 0 brings all of them, 1 a single one that has changed. */
  req12470: { answer: is<{ state: number; info?: Record<number, SkinState> }>() },
  /** Chooses the skin that the main city shows: 0 asks for it, -1 clears it. */
  req12471: { request: (id = int) => ({ id }), answer: is<{ id?: number }>() },
  /** Puts a skin on its character. */
  req12472: { request: (id = int) => ({ id }), answer: is<unknown>() },
  /** Takes a skin that costs nothing. */
  req12473: { request: (id = int) => ({ id }), answer: is<unknown>(), once: 12470 },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof roleMessages> {}
}
