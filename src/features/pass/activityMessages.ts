import { int } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';
/** The state of the character pools. Times are server milliseconds; an id of 0 stands for none. */
export interface PoolInfo {
  /** Draws made in the newcomer pool. */
  xs: number;
  /** The limited pool and when it is open. */
  xd_up: number;
  xd_up_start: number;
  xd_up_end: number;
  /** The special limited pool. */
  sp_up: number;
  sp_up_start: number;
  sp_up_end: number;
  /** The two self-select pools, each with the row that the player chose. */
  zx_up: number;
  zx_id: number;
  sqzx_up: number;
  sqzx_id: number;
}

/** What a draw earns besides: counts of the items 171001 and 220001. */
interface DrawBonus {
  myzc: number;
  xshd_3: number;
}

export interface DrawResult extends DrawBonus {
  /** `lv` is a card's grade, `zhuanhuan` the item that a duplicate turned into (0 or -1 for none). */
  list: { goodsid: number; lv: number; zhuanhuan: number; zhuanhuanNum: number }[];
}

export interface PetDrawResult extends DrawBonus {
  /** `pet` is 0 for plain goods. */
  goods: { entry: number; num: number; pet: number; zhuanhuan: number; zhuanhuanNum: number }[];
}

/** One chapter of the adventure handbook. */
export interface HandbookInfo {
  /** The chapter that was asked for; 0 for the current one. */
  zjid?: number;
  zhangjieInfo?: {
    zj_id: number;
    /** 1 once the chapter's reward is taken. */
    zj_lq_type?: number;
    /** By task id: the progress, and 1 once the reward is claimed. */
    list?: Record<string, { rwid?: number; rwval?: number; rw_lq_type: number } | undefined>;
  };
  /** By chapter: 1 when passed. */
  state?: Record<string, number>;
}

export interface RotatingPassState {
  /** The period; 0 or missing when no pass runs. */
  qishu?: number;
  level: number;
  exp: number;
  needexp: number;
  /** 1 when the golden track, and the deluxe track, is bought. */
  isVIP: number;
  isVIP2: number;
  /** By level row: 1 once the reward of the free, the golden and the deluxe track is claimed. */
  list: Record<string, { pt: number; hj: number; hj2: number }>;
}

type Unread = Record<string, unknown>;

export const activityMessages = messages({
  /** The character pools: `type` 1 asks for their state, 2 draws `chou` times; the cards follow as 2624. */
  req2623: {
    // The pages let one draw through at a time, but after six seconds without an answer the next; 2625 and 2626 too.
    request: (type = int, chou = int, jiangchi_type = int) => ({ type, chou, jiangchi_type }),
    answer: is<PoolInfo>(),
  },
  /** The characters that were drawn. */
  2624: { answer: is<DrawResult>(), notice: is<[]>() },
  /** Buys the tickets that a draw lacks; the draw follows once the answer is there. */
  req2625: { request: (chou = int, type = int) => ({ chou, type }), answer: is<Unread>() },
  /** The pet pools: `type` 1 asks for their state, 2 draws; the pets follow as 2627. `up` is the period. */
  req2626: { request: (type = int, chou = int) => ({ type, chou }), answer: is<{ zhiding: number; up: number }>() },
  /** The pets that were drawn. */
  2627: { answer: is<PetDrawResult>() },
  /** Assigns the leader beast that the pet pool favours. */
  req2628: { request: (id = int) => ({ id }), answer: is<Unread>() },
  /** The special claim for draws: `id` 0 asks for `num`, the draws that count, any other claims. */
  req2629: { request: (id = int) => ({ id }), answer: is<{ id: number; num: number }>(), once: true, asks: { id: 0 } },
  /** Chooses the character of the first self-select pool. */
  req2630: { request: (id = int) => ({ id }), answer: is<{ id: number }>() },
  /** Chooses the character of the second self-select pool. */
  req2631: { request: (id = int) => ({ id }), answer: is<Unread>() },
  /** A task of the adventure handbook has made progress. */
  11914: { answer: is<{ type: number; value: number }>() },
  /** Claims the reward of a chapter of the adventure handbook. */
  req12365: { request: (zjid = int) => ({ zjid }), once: 12367 },
  /** Claims the reward of a task of the adventure handbook. */
  req12366: { request: (rwid = int) => ({ rwid }), once: 12367 },
  /** Asks for a chapter of the adventure handbook; 0 is the one that the player is at. */
  req12367: { request: (zjid = int) => ({ zjid }), answer: is<HandbookInfo>() },
  /** Gift packs that the server recommends right now; the main city shows them. */
  12415: { answer: is<{ list?: (number | string)[] | Record<string, number | string> }>() },
  /** Asks for the rotating pass: its period, level, bought tracks and claims. */
  req_12860: { answer: is<RotatingPassState>() },
  /** Claims rewards of the rotating pass: `id` 0 all of the track `type`, 0 free, 1 golden, 2 deluxe. */
  req_12861: {
    // Each tap sends it again.
    request: (id = int, type = int) => ({ id, type }),
    answer: is<{ pt_list?: number[]; hj_list?: number[]; hj2_list?: number[] }>(),
  },
  /** Buys that much experience for the rotating pass. */
  req_12862: {
    // Doesn't wait for the answer to the last one.
    request: (exp = int) => ({ exp }),
    answer: is<RotatingPassState>(),
  },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof activityMessages> {}
}
