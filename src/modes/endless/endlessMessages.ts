import type { PartyStatus } from '../TrialTowerRole';

type Num = number | string;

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

declare module '@/core/net/messages' {
  interface Messages {
    12450: { request: { id: number }; answer: EndlessState };
    12451: { request: { id: number } };
    12452: { request: object };
    12453: { request: object };
    /** `ret` is the offer, empty without one; `num` the choices left after this one. */
    12454: { request: { id: number }; answer: { id: Num; ret?: Num[] | Record<string, unknown>; num?: Num } };
    12455: { request: { sjid: number } };
    12457: { request: { id: number } };
    12459: { request: object; answer: { bag?: Record<number, EndlessGoods> } };
    12460: { request: { type: number; pos: number; entry: number } };
    12461: { answer: { type: Num; item: EndlessGoods } };
    12462: { request: { entry: number; num: number } };
  }
}
