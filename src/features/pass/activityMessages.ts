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
  /** `type` 1 asks for the pools, 2 draws `chou` times. */
  req2623: {
    request: (type = int, chou = int, jiangchi_type = int) => ({ type, chou, jiangchi_type }),
    answer: is<PoolInfo>(),
  },
  /** TODO */
  2624: { answer: is<DrawResult>(), notice: is<[]>() },
  /** TODO */
  req2625: { request: (chou = int, type = int) => ({ chou, type }), answer: is<Unread>() },
  /** `zhiding` is the assigned leader beast, `up` the period. */
  req2626: { request: (type = int, chou = int) => ({ type, chou }), answer: is<{ zhiding: number; up: number }>() },
  /** TODO */
  2627: { answer: is<PetDrawResult>() },
  /** TODO */
  req2628: { request: (id = int) => ({ id }), answer: is<Unread>() },
  /** `id` 0 asks for `num`, the draws that count toward the special claim. */
  req2629: { request: (id = int) => ({ id }), answer: is<{ id: number; num: number }>() },
  /** TODO */
  req2630: { request: (id = int) => ({ id }), answer: is<{ id: number }>() },
  /** TODO */
  req2631: { request: (id = int) => ({ id }), answer: is<Unread>() },
  /** TODO */
  11914: { answer: is<{ type: number; value: number }>() },
  /** TODO */
  req12365: { request: (zjid = int) => ({ zjid }) },
  /** TODO */
  req12366: { request: (rwid = int) => ({ rwid }) },
  /** TODO */
  req12367: { request: (zjid = int) => ({ zjid }), answer: is<HandbookInfo>() },
  /** TODO */
  12415: { answer: is<{ list?: (number | string)[] | Record<string, number | string> }>() },
  /** TODO */
  req_12860: { answer: is<RotatingPassState>() },
  /** `id` 0 claims all of the track `type`: 0 free, 1 golden, 2 deluxe. */
  req_12861: {
    request: (id = int, type = int) => ({ id, type }),
    answer: is<{ pt_list?: number[]; hj_list?: number[]; hj2_list?: number[] }>(),
  },
  /** TODO */
  req_12862: { request: (exp = int) => ({ exp }), answer: is<RotatingPassState>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof activityMessages> {}
}
