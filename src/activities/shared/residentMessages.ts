import { digits, int } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';
import type { ChargeLadder, DrawBoard, Packs, Prize, TrackPass } from './backendMessages';

/** `pay` and `pay2` are 1 once a track is bought; `list` has both tracks' states by row, "0|1", 0 for unclaimed. */
interface Plan {
  pay: number;
  pay2: number;
  list: Record<string, string>;
}

/** Of a generic pass; `status` is its end in seconds, 0 when it is closed. */
export interface ResidentPass extends TrackPass {
  status: number;
}

/** By row: `status` 1 can be claimed, 2 is claimed. */
export type BoxTasks = { list: Record<string, { id: number; status: number; jindu: number }> };

export const residentMessages = messages({
  /** The gifts of the first week by day, 1 for taken: `id` 0 asks, a day claims its gift. */
  req12401: { request: (id = int) => ({ id }), answer: is<Record<number, number>>(), once: true, asks: { id: 0 } },
  /** The tasks of the new player's trial: `id` 0 asks, a row claims. `wlmf` 1: the last box can be claimed. */
  req12402: {
    request: (id = int) => ({ id }),
    answer: is<{ wlmf: number } & { [task: number]: { state: number; jindu: number } }>(),
    once: true,
    asks: { id: 0 },
  },
  /** The daily sign-in: `id` 0 asks, 1 signs. `state` is 0 until the player has signed today. */
  req12403: {
    request: (id = int) => ({ id }),
    answer: is<{ day: number; state: number }>(),
    once: true,
    asks: { id: 0 },
  },
  /** Claims the last box of the new player's trial; `wlmf` 2 says that it is taken. */
  req12404: { answer: is<{ wlmf: number }>(), once: true },
  /** Asks for the level investments, whose tracks are for characters and for pets. */
  req12407: { answer: is<Plan>() },
  /** Collects from an investment's first (`type` 0) or second track; `id` 0 is every row that is reached. */
  req12408: { request: (type = int, id = int) => ({ type, id }), once: 12407 },
  /** The gift for the first recharge: `type` 0 asks, 1 claims. `status` 1 can be claimed, 2 is taken. */
  req12409: {
    request: (type = int) => ({ type }),
    answer: is<{ endTime: number; status: number }>(),
    once: true,
    asks: { type: 0 },
  },
  /** The gift packs on offer: purchases left by pack, and in `red_list` 0 for those not looked at yet. */
  req12410: { answer: is<{ list?: Record<string, number>; red_list?: Record<string, number> }>() },
  /** Takes a gift pack that costs nothing; paid ones are bought through the payment. */
  req12411: { request: (id = digits) => ({ id }), once: 12410 },
  /** Reports that the player has looked at a gift pack, which ends its red point. */
  req12412: { request: (id = digits) => ({ id }), lasting: true },
  /** The goals of the trial by row, 0 for unclaimed: `id` 0 asks, a row claims. What hasn't changed is left out. */
  req12413: {
    request: (id = int) => ({ id }),
    answer: is<{ list?: Record<number, number>; num?: number }>(),
    once: true,
    asks: { id: 0 },
  },
  /** The idle chest: `type` 0 asks, 1 claims. `time` is the server second at which its period began. */
  req12414: {
    request: (type = int) => ({ type }),
    answer: is<{ time: number; full: boolean; level: number; rewards_fnb: number; rewards: Record<string, number> }>(),
    once: true,
    asks: { type: 0 },
  },
  /** Asks for the investments that pay out by floors of the abyss and of the endless mode. */
  req12416: { answer: is<Plan>() },
  /** Collects from the abyss track (`type` 0) or the endless one (1); `id` 0 is every row that is reached. */
  req12417: { request: (type = int, id = int) => ({ type, id }), answer: is<object>(), once: 12416 },
  /** The fourteen login days of an event: `id` 0 asks, a day claims. `list` has 1 for what is claimed. */
  req12533: {
    request: (id = int) => ({ id }),
    answer: is<{ ld14days_02_type?: number | string; day: number; list: Record<string, number> }>(),
    once: true,
    asks: { id: 0 },
  },
  /** Settings of the first festival box; nothing reads them. */
  12540: { answer: is<object>() },
  /** Asks for the draw board of the first festival box; also comes when its keys or the day change. */
  req12541: { answer: is<DrawBoard>() },
  /** Draws from the first festival box: once (`type` 1) or ten times (2). Answers with the prizes. */
  req12542: { request: (type = int) => ({ type }), answer: is<readonly Prize[]>(), once: true },
  /** Claims the reward for a number of draws from the first festival box. */
  req12543: { request: (id = int) => ({ id }), answer: is<object>(), once: 12541 },
  /** Asks for the tasks of the first festival box; also comes when one of them makes progress. */
  req12544: { answer: is<BoxTasks>() },
  /** Claims the reward of a task of the first festival box. */
  req12545: { request: (id = int) => ({ id }), answer: is<object>(), once: 12544 },
  /** Asks how many of each pack of the first festival box are left. */
  req12546: { answer: is<Packs>() },
  /** Takes a pack of the first festival box for stones or for free. */
  req12547: { request: (id = int) => ({ id }), answer: is<object>(), once: 12546 },
  /** Asks for the recharge rewards of the first festival box: for all recharges (`type` 1), day by day (2). */
  req12548: { request: (type = int) => ({ type }), answer: is<ChargeLadder>() },
  /** Claims a recharge reward of the first festival box. */
  req12549: { request: (id = int) => ({ id }), answer: is<object>(), once: 12548 },
  /** Asks for the lasting passes by number. Whatever `hdid` is, the answer has all of them. */
  req13001: { request: (hdid = int) => ({ hdid }), answer: is<{ list?: Record<string, ResidentPass> }>() },
  /** Claims all that a lasting pass has to give. */
  req13002: { request: (hdid = int) => ({ hdid }), answer: is<object>(), once: 13001 },
  /** A lasting pass has changed; the service then asks for all with 13001. */
  13003: { answer: is<object>() },
  /** Asks for the tasks of the new-year box; also comes when one of them makes progress. */
  req13038: { answer: is<BoxTasks>() },
  /** Claims the reward of a task of the new-year box. */
  req13039: { request: (id = int) => ({ id }), answer: is<object>(), once: 13038 },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof residentMessages> {}
}
