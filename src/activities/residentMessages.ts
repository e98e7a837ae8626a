import '@/core/net/messages';

/** `pay` and `pay2` are 1 once a track is bought; `list` has both tracks' states by row, "0|1", 0 for unclaimed. */
interface Plan {
  pay: number;
  pay2: number;
  list: Record<string, string>;
}

interface ResidentPass {
  /** Above 0 while it is open. */
  status: number;
  level: number;
  /** By track: 1 when unlocked. */
  payid: Record<number, number>;
  /** By level and track: 0 for unclaimed. */
  reward: Record<number, Record<number, number>>;
}

/** By row: `status` 1 can be claimed, `num` is the stock. */
type BoxRows = { list: Record<string, { status?: number; num?: number }> };

declare module '@/core/net/messages' {
  interface Messages {
    /** Gifts of the first days by row: 1 is taken. */
    12401: { request: { id: number }; answer: Record<number, number> };
    /** Trial tasks by id; `wlmf` is 1 while the final box can be claimed. */
    12402: { request: { id: number }; answer: { wlmf: number; [task: number]: { state: number; jindu: number } } };
    /** The daily sign-in; `state` is 0 while the player can sign. */
    12403: { request: { id: number }; answer: { day: number; state: number } };
    /** The first-charge gift: 1 can be claimed, 2 is taken. `endTime` is in seconds, 0 when it isn't set. */
    12409: { request: { type: number }; answer: { endTime: number; status: number } };
    /** Goods tasks of the trial: 0 isn't taken. */
    12413: { request: { id: number }; answer: { list?: Record<string, number>; num?: number } };
    12407: { answer: Plan };
    /** The idle chest: `type` 0 asks, 1 claims. `time` is the start of the idle period, in server seconds. */
    12414: {
      request: { type: number };
      answer: { time: number; full: boolean; level: number; rewards_fnb: number; rewards: Record<string, number> };
    };
    12416: { answer: Plan };
    /** Collects from the first (`type` 0) or second track; `id` 0 is every row that is reached. */
    12408: { request: { type: number; id: number } };
    12417: { request: { type: number; id: number } };
    /** Login days: `list` has 1 for each day that is claimed. */
    12533: {
      request: { id: number };
      answer: { ld14days_02_type?: number | string; day: number; list: Record<string, number> };
    };
    12541: { answer: { count: number; count_list: Record<string, { id: number; status: number }> } };
    12544: { answer: BoxRows };
    12546: { answer: BoxRows };
    12548: { request: { type: number }; answer: BoxRows & { type: number } };
    13001: { request: { hdid: number }; answer: { list: Record<string, ResidentPass> } };
    13038: { answer: BoxRows };
  }
}
