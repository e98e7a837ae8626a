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

declare module '@/core/net/messages' {
  interface Messages {
    /** `type` 1 asks for the pools, 2 draws `chou` times. */
    2623: { request: { type: number; chou: number; jiangchi_type: number }; answer: PoolInfo };
    2624: { answer: DrawResult; notice: [] };
    2625: { request: { chou: number; type: number }; answer: Unread };
    /** `zhiding` is the assigned leader beast, `up` the period. */
    2626: { request: { type: number; chou: number }; answer: { zhiding: number; up: number } };
    2627: { answer: PetDrawResult };
    2628: { request: { id: number }; answer: Unread };
    /** `id` 0 asks for `num`, the draws that count toward the special claim. */
    2629: { request: { id: number }; answer: { id: number; num: number } };
    2630: { request: { id: number }; answer: { id: number } };
    2631: { request: { id: number }; answer: Unread };
    11914: { answer: { type: number; value: number } };
    12365: { request: { zjid: number } };
    12366: { request: { rwid: number } };
    12367: { request: { zjid: number }; answer: HandbookInfo };
    12415: { answer: { list?: (number | string)[] | Record<string, number | string> } };
    12860: { answer: RotatingPassState };
    /** `id` 0 claims all of the track `type`: 0 free, 1 golden, 2 deluxe. */
    12861: {
      request: { id: number; type: number };
      answer: { pt_list?: number[]; hj_list?: number[]; hj2_list?: number[] };
    };
    12862: { request: { exp: number }; answer: RotatingPassState };
  }
}
