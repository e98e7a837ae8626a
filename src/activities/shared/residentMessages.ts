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
  /** The gifts of the first week by day, 1 for taken. An id of 0 asks, here and below. */
  req12401: { request: (id = int) => ({ id }), answer: is<Record<number, number>>() },
  /** The trial's tasks by row; `wlmf` 1 says that its last box can be claimed. */
  req12402: {
    request: (id = int) => ({ id }),
    answer: is<{ wlmf: number } & { [task: number]: { state: number; jindu: number } }>(),
  },
  /** The daily sign-in; `state` 0 until the player has signed today. */
  req12403: { request: (id = int) => ({ id }), answer: is<{ day: number; state: number }>() },
  /** Claims the trial's last box; `wlmf` 2 says that it is taken. */
  req12404: { answer: is<{ wlmf: number }>() },
  /** TODO */
  req12407: { answer: is<Plan>() },
  /** Collects from the first (`type` 0) or second track; `id` 0 is every row that is reached. */
  req12408: { request: (type = int, id = int) => ({ type, id }) },
  /** The gift for the first recharge: `type` 1 claims. `status` 1 can be claimed, 2 is taken; `endTime` in seconds. */
  req12409: { request: (type = int) => ({ type }), answer: is<{ endTime: number; status: number }>() },
  /** By pack id: the purchases left, and 0 for a pack that the player hasn't looked at. */
  req12410: { answer: is<{ list?: Record<string, number>; red_list?: Record<string, number> }>() },
  /** Takes a free pack. */
  req12411: { request: (id = digits) => ({ id }) },
  /** The player has looked at a pack. */
  req12412: { request: (id = digits) => ({ id }) },
  /** The goods tasks, 0 for unclaimed, and their common progress; what hasn't changed may be left out. */
  req12413: { request: (id = int) => ({ id }), answer: is<{ list?: Record<number, number>; num?: number }>() },
  /** The idle chest: `type` 0 asks, 1 claims. `time` is the start of the idle period, in server seconds. */
  req12414: {
    request: (type = int) => ({ type }),
    answer: is<{ time: number; full: boolean; level: number; rewards_fnb: number; rewards: Record<string, number> }>(),
  },
  /** TODO */
  req12416: { answer: is<Plan>() },
  /** TODO */
  req12417: { request: (type = int, id = int) => ({ type, id }), answer: is<object>() },
  /** Login days: `list` has 1 for each day that is claimed. */
  req12533: {
    request: (id = int) => ({ id }),
    answer: is<{ ld14days_02_type?: number | string; day: number; list: Record<string, number> }>(),
  },
  /** TODO */
  12540: { answer: is<object>() },
  /** TODO */
  req12541: { answer: is<DrawBoard>() },
  /** Draws once (1) or ten times (2). */
  req12542: { request: (type = int) => ({ type }), answer: is<readonly Prize[]>() },
  /** TODO */
  req12543: { request: (id = int) => ({ id }), answer: is<object>() },
  /** TODO */
  req12544: { answer: is<BoxTasks>() },
  /** TODO */
  req12545: { request: (id = int) => ({ id }), answer: is<object>() },
  /** TODO */
  req12546: { answer: is<Packs>() },
  /** TODO */
  req12547: { request: (id = int) => ({ id }), answer: is<object>() },
  /** Rewards for recharging: 1 all together, 2 day by day. */
  req12548: { request: (type = int) => ({ type }), answer: is<ChargeLadder>() },
  /** TODO */
  req12549: { request: (id = int) => ({ id }), answer: is<object>() },
  /** The generic passes by number; an id of 0 asks for all. */
  req13001: { request: (hdid = int) => ({ hdid }), answer: is<{ list?: Record<string, ResidentPass> }>() },
  /** Claims what a pass has to give. */
  req13002: { request: (hdid = int) => ({ hdid }), answer: is<object>() },
  /** A pass has changed. */
  13003: { answer: is<object>() },
  /** TODO */
  req13038: { answer: is<BoxTasks>() },
  /** TODO */
  req13039: { request: (id = int) => ({ id }), answer: is<object>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof residentMessages> {}
}
