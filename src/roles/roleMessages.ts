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

type OfRole = { js_id: number };
type Goods = Record<string, number>;

declare module '@/core/net/messages' {
  interface Messages {
    12331: { answer: Record<number, RoleRecord>; notice: [] };
    12332: { request: OfRole; answer: RoleRecord };
    12333: { request: OfRole & { type: number } };
    12334: { request: OfRole };
    12337: { request: OfRole };
    12338: { request: OfRole & { id: number } };
    /** Feeds experience items; `entry` -2 asks what a reset would return, -1 resets. */
    12339: { request: OfRole & { entry: number; num: number }; answer: { goods: Goods }; notice: [goods: Goods] };
    12340: { request: OfRole };
    12400: { request: { payid: number } };
    /** `state` 0 brings all skins, 1 a single one. */
    12470: { answer: { state: number; info?: Record<number, SkinState> } };
    /** 0 asks for the main city's skin, -1 clears it. */
    12471: { request: { id: number }; answer: { id?: number } };
    12472: { request: { id: number } };
    12473: { request: { id: number } };
  }
}
