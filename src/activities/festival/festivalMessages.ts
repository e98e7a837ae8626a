import { int } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';
import type { ChargeLadder, Claimed, DrawBoard, Goods, Packs, Prize, TrackPass } from '../shared/backendMessages';

export const festivalMessages = messages({
  /** The piggy bank: `type` 0 asks, 1 claims a day's part, 2 the free gift. | `ht_cjhd_tzhk_ingot` is what was invested, in yuan, from `tzhk_time` (seconds) on. */
  req13100: {
    request: (type = int) => ({ type }),
    answer: is<{ free: number; day: number; times: number; ht_cjhd_tzhk_ingot: number; tzhk_time: number }>(),
  },
  /** TODO */
  req13101: { answer: is<DrawBoard>() },
  /** Draws once (1) or ten times (2). */
  req13102: { request: (type = int) => ({ type }), answer: is<readonly Prize[]>() },
  /** TODO */
  req13103: { request: (id = int) => ({ id }) },
  /** TODO */
  req13105: { answer: is<{ list: readonly Goods[]; cjhd_gp_1: number }>() },
  /** TODO */
  req13106: { request: (type = int, id = int, num = int) => ({ type, id, num }), answer: is<object>() },
  /** TODO */
  req13107: { request: (type = int) => ({ type }), answer: is<ChargeLadder>() },
  /** TODO */
  req13108: { request: (id = int) => ({ id }), answer: is<object>() },
  /** TODO */
  req13109: { answer: is<Packs>() },
  /** TODO */
  req13110: { request: (id = int) => ({ id }) },
  /** The sign-in: 0 asks, a day claims it. */
  req13111: { request: (id = int) => ({ id }), answer: is<{ day: number; list: Claimed }>() },
  /** The fund. */
  req13112: { answer: is<{ open: number; list: Record<number, TrackPass> }>() },
  /** TODO */
  req13113: { request: (id = int) => ({ id }) },
  /** TODO */
  13114: { answer: is<object>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof festivalMessages> {}
}
