import { int, type Num } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';
import type { PartyStatus } from '../TrialTowerRole';

export interface EndlessGoods {
  entry: number;
  num: number;
  /** Gained on this node. */
  num_temp: number;
  /** Its tool slot, from 1; 0 or less when it is not carried. */
  pos: number;
}

/** Message 12450; which members it has depends on its `id`, a `StateKind`. */
export interface EndlessState {
  id: Num;
  /** The highest node cleared, 0 for none. */
  highest?: Num;
  /** The node that a run would enter. */
  select?: Num;
  /** Clears used today. */
  today?: Num;
  /** By boss node: 1 once the stage's first-clear gift is taken. */
  gift_list?: Record<string, Num>;
  /** By stage: 1 once it is passed. */
  state?: Record<string, Num>;
  /** Blessing ids. */
  buff?: Num[];
  js?: PartyStatus;
}

export const StateKind = { overview: 0, allGifts: 1, gift: 2, blessings: -1, party: -2, reset: -3 } as const;
export const GoodsChange = { added: 1, removed: 2, counted: 3, carried: 4, putAway: 5 } as const;
export const ToolMove = { up: 1, down: 2 } as const;
/** Ids of request 12454 that name no blessing. */
export const OfferRequest = { refresh: -1, pending: 0 } as const;
export const ALL_GIFTS = 0;
export const TOOL_SLOTS = 5;

export const endlessMessages = messages({
  /** TODO */
  req12450: { request: (id = int) => ({ id }), answer: is<EndlessState>() },
  /** TODO */
  req12451: { request: (id = int) => ({ id }) },
  /** TODO */
  req12452: {},
  /** TODO */
  req12453: {},
  /** `ret` is the offer, empty without one; `num` the choices left after this one. */
  req12454: {
    request: (id = int) => ({ id }),
    answer: is<{ id: Num; ret?: Num[] | Record<string, unknown>; num?: Num }>(),
  },
  /** TODO */
  req12455: { request: (sjid = int) => ({ sjid }) },
  /** TODO */
  req12457: { request: (id = int) => ({ id }) },
  /** TODO */
  req12459: { answer: is<{ bag?: Record<number, EndlessGoods> }>() },
  /** TODO */
  req12460: { request: (type = int, pos = int, entry = int) => ({ type, pos, entry }) },
  /** TODO */
  12461: { answer: is<{ type: Num; item: EndlessGoods }>() },
  /** TODO */
  req12462: { request: (entry = int, num = int) => ({ entry, num }) },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof endlessMessages> {}
}
