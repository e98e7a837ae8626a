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
  /** Asks for a part of the endless mode's state, see `StateKind`; also comes when that part changes. */
  req12450: { request: (id = int) => ({ id }), answer: is<EndlessState>() },
  /** Claims the first-clear gift of a boss node's stage, or all that are due (`ALL_GIFTS`). */
  req12451: { request: (id = int) => ({ id }), once: 12450 },
  /** Enters the node that comes next. */
  req12452: {},
  /** Leaves the run. */
  req12453: {},
  /** The offered blessings: see `OfferRequest`; any other `id` takes one. `num` are the choices left after it. */
  req12454: {
    request: (id = int) => ({ id }),
    answer: is<{ id: Num; ret?: Num[] | Record<string, unknown>; num?: Num }>(),
    once: true,
    asks: { id: 0 },
  },
  /** Activates an altar, which grants blessings; the new ones follow as 12450. */
  req12455: { request: (sjid = int) => ({ sjid }) },
  /** Starts over from the first node of a stage; the new state follows as 12450. */
  req12457: { request: (id = int) => ({ id }) },
  /** Asks for the bag of the mode. */
  req12459: { answer: is<{ bag?: Record<number, EndlessGoods> }>() },
  /** Puts an item into a slot of the tool bar, or takes it out (`ToolMove`); the change follows as 12461. */
  req12460: { request: (type = int, pos = int, entry = int) => ({ type, pos, entry }) },
  /** An item of the mode's bag has changed, see `GoodsChange`. */
  12461: { answer: is<{ type: Num; item: EndlessGoods }>() },
  /** Uses an item of the tool bar. */
  req12462: { request: (entry = int, num = int) => ({ entry, num }) },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof endlessMessages> {}
}
