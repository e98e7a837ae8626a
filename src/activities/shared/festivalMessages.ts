import { int } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';
import type { ChargeLadder, Claimed, DrawBoard, Goods, Packs, Prize, TrackPass } from './backendMessages';

export const festivalMessages = messages({
  /** The piggy bank of the spring festival: `type` 0 asks, 1 claims a day's part, 2 the free gift. */
  req13100: {
    request: (type = int) => ({ type }),
    answer: is<{ free: number; day: number; times: number; ht_cjhd_tzhk_ingot: number; tzhk_time: number }>(),
    once: true,
    asks: { type: 0 },
  },
  /** Asks for the draw board of the spring festival; also comes when its lots change. */
  req13101: { answer: is<DrawBoard>() },
  /** Draws from the board of the spring festival: once (`type` 1) or ten times (2). Answers with the prizes. */
  req13102: { request: (type = int) => ({ type }), answer: is<readonly Prize[]>(), once: true },
  /** Claims the reward for a number of draws of the spring festival. */
  req13103: { request: (id = int) => ({ id }), once: 13101 },
  /** Asks for the goods of the spring festival's shop, and how much of its currency the player has earned. */
  req13105: { answer: is<{ list: readonly Goods[]; cjhd_gp_1: number }>() },
  /** Exchanges goods of the spring festival's shop; the new state follows as 13105. */
  req13106: { request: (type = int, id = int, num = int) => ({ type, id, num }), answer: is<object>(), once: 13105 },
  /** Asks for the recharge rewards of the spring festival: for all recharges (`type` 1), day by day (2). */
  req13107: { request: (type = int) => ({ type }), answer: is<ChargeLadder>() },
  /** Claims a recharge reward of the spring festival. */
  req13108: { request: (id = int) => ({ id }), answer: is<object>(), once: 13107 },
  /** Asks how many of each pack of the spring festival are left. */
  req13109: { answer: is<Packs>() },
  /** Takes a pack of the spring festival for stones or for free. */
  req13110: { request: (id = int) => ({ id }), once: 13109 },
  /** The sign-in of the spring festival: `id` 0 asks, a day claims it. */
  req13111: {
    request: (id = int) => ({ id }),
    answer: is<{ day: number; list: Claimed }>(),
    once: true,
    asks: { id: 0 },
  },
  /** Asks for the fund of the spring festival, a pass with three tracks; also comes when it makes progress. */
  req13112: { answer: is<{ open: number; list: Record<number, TrackPass> }>() },
  /** Claims all that the fund of the spring festival has to give. */
  req13113: { request: (id = int) => ({ id }), once: 13112 },
  /** A state of the spring festival that is kept and read by nobody. */
  13114: { answer: is<object>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof festivalMessages> {}
}
