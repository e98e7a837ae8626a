import { requestTable } from '@/core/services/requests';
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

declare module '@/core/net/messages' {
  interface Messages {
    /** The gifts of the first week by day, 1 for taken. An id of 0 asks, here and below. */
    12401: { request: { id: number }; answer: Record<number, number> };
    /** The trial's tasks by row; `wlmf` 1 says that its last box can be claimed. */
    12402: {
      request: { id: number };
      answer: { wlmf: number } & { [task: number]: { state: number; jindu: number } };
    };
    /** The daily sign-in; `state` 0 until the player has signed today. */
    12403: { request: { id: number }; answer: { day: number; state: number } };
    /** Claims the trial's last box; `wlmf` 2 says that it is taken. */
    12404: { answer: { wlmf: number } };
    12407: { answer: Plan };
    /** Collects from the first (`type` 0) or second track; `id` 0 is every row that is reached. */
    12408: { request: { type: number; id: number } };
    /** The gift for the first recharge: `type` 1 claims. `status` 1 can be claimed, 2 is taken; `endTime` in seconds. */
    12409: { request: { type: number }; answer: { endTime: number; status: number } };
    /** The goods tasks, 0 for unclaimed, and their common progress; what hasn't changed may be left out. */
    12413: { request: { id: number }; answer: { list?: Record<number, number>; num?: number } };
    /** The idle chest: `type` 0 asks, 1 claims. `time` is the start of the idle period, in server seconds. */
    12414: {
      request: { type: number };
      answer: { time: number; full: boolean; level: number; rewards_fnb: number; rewards: Record<string, number> };
    };
    12416: { answer: Plan };
    12417: { request: { type: number; id: number }; answer: object };
    /** Login days: `list` has 1 for each day that is claimed. */
    12533: {
      request: { id: number };
      answer: { ld14days_02_type?: number | string; day: number; list: Record<string, number> };
    };
    12540: { answer: object };
    12541: { answer: DrawBoard };
    /** Draws once (1) or ten times (2). */
    12542: { request: { type: number }; answer: readonly Prize[] };
    12543: { request: { id: number }; answer: object };
    12544: { answer: BoxTasks };
    12545: { request: { id: number }; answer: object };
    12546: { answer: Packs };
    12547: { request: { id: number }; answer: object };
    /** Rewards for recharging: 1 all together, 2 day by day. */
    12548: { request: { type: number }; answer: ChargeLadder };
    12549: { request: { id: number }; answer: object };
    /** The generic passes by number; an id of 0 asks for all. */
    13001: { request: { hdid: number }; answer: { list?: Record<string, ResidentPass> } };
    /** Claims what a pass has to give. */
    13002: { request: { hdid: number }; answer: object };
    /** A pass has changed. */
    13003: { answer: object };
    13038: { answer: BoxTasks };
    13039: { request: { id: number }; answer: object };
  }
}

export const residentRequests = requestTable({
  req12401: [12401, 'id'],
  req12402: [12402, 'id'],
  req12403: [12403, 'id'],
  req12404: [12404],
  req12407: [12407],
  req12408: [12408, 'type', 'id'],
  req12409: [12409, 'type'],
  req12410: [12410],
  req12411: [12411, 'id'],
  req12412: [12412, 'id'],
  req12413: [12413, 'id'],
  req12414: [12414, 'type'],
  req12416: [12416],
  req12417: [12417, 'type', 'id'],
  req12533: [12533, 'id'],
  req12541: [12541],
  req12542: [12542, 'type'],
  req12543: [12543, 'id'],
  req12544: [12544],
  req12545: [12545, 'id'],
  req12546: [12546],
  req12547: [12547, 'id'],
  req12548: [12548, 'type'],
  req12549: [12549, 'id'],
  req13001: [13001, 'hdid'],
  req13002: [13002, 'hdid'],
  req13038: [13038],
  req13039: [13039, 'id'],
});
