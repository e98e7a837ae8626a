import { digits, int, listOf, type Num, orNull } from '@/core/net/kinds';
import { type Declared, is, partyMessages, type Senders } from '@/core/net/messages';

/** A card that is open; `select` 1 for a grand prize that the player has chosen. */
export interface OpenCard {
  goods: number;
  num: number;
  status: number;
  select: number;
}

export interface CardBoard {
  /** 1 when the board has just turned to a new layer. */
  type: number;
  /** The layer that it shows. */
  layer: number;
  /** By card, from 1 on. */
  data: Record<string, OpenCard>;
  /** The grand prizes that were chosen, by slot. */
  select: Record<string, Num | null>;
  /** By task; `status` 1 once its reward is taken. */
  rw_list: Record<string, { jindu: Num; status: Num }>;
}

/** A piece of the jigsaw; `state` 1 once it lies on the board. */
export interface JigsawPiece {
  id: number;
  rw_id: number;
  jindu: Num;
  state: Num;
}

export const hubMessages = partyMessages({
  /** Recharges on several days; `status` 0 not reached, 1 to claim, 2 claimed. */
  req_12534: {
    request: (type = int) => ({ type }),
    answer: is<{ day: number; list: Record<string, { id: number; status: number }> }>(),
  },
  /** TODO */
  req_12535: { request: (id = int) => ({ id }) },
  /** What is left of each pack. */
  req_12556: { answer: is<{ list: Record<string, { id: number; num: number }> }>() },
  /** Takes a pack for stones or for free. */
  req_12557: { request: (id = int) => ({ id }) },
  /** The sign-in: `id` 0 asks, a day claims. */
  req_12800: { request: (id = int) => ({ id }), answer: is<{ day: number; list: Record<string, number> }>() },
  /** Stamina that was spent; by task 1 for what is claimed, or a record that says so. */
  req_12801: { answer: is<{ jindu: number; list: Record<string, Num | { status: Num }> }>() },
  /** TODO */
  req_12802: { request: (id = int) => ({ id }) },
  /** The gift of the day: `type` 0 asks, 1 claims; `tili` is 0 until it is taken. */
  req_12803: { request: (type = int) => ({ type }), answer: is<{ tili: number }>() },
  /** The forge: `type` 0 asks, 1 claims; what was done by task. */
  req_12830: { request: (type = int) => ({ type }), answer: is<{ status: number; list: Record<string, Num> }>() },
  /** TODO */
  12831: { answer: is<object>() },
  /** TODO */
  req_12832: { answer: is<CardBoard>() },
  /** Claims the reward of a task of the card board. */
  req_12833: { request: (id = digits) => ({ id }), answer: is<{ rw_id: Num }>() },
  /** Begins a layer with these grand prizes. */
  req_12834: { request: (list = listOf(orNull(digits))) => ({ list }) },
  /** Turns a card. */
  req_12835: { request: (id = digits) => ({ id }), answer: is<{ id: Num } & Omit<OpenCard, 'status'>>() },
  /** The stamps: `type` 0 asks, 1 exchanges a set. */
  req_12840: { request: (type = int) => ({ type }), answer: is<{ times: number }>() },
  /** The jigsaw: pieces by place, and 1 by line once its reward is taken. */
  req_12845: {
    request: (type = int, id = int) => ({ type, id }),
    answer: is<{ tasks: Record<string, JigsawPiece>; reward: Record<string, number> }>(),
  },
  /** Type 1 claims the piece of a place, 2 completes the first open one with a pass. */
  req_12846: { request: (type = int, id = int) => ({ type, id }) },
  /** TODO */
  req_12847: { request: (id = int) => ({ id }) },
  /** TODO */
  req_12850: { answer: is<{ times: number; jifen: number }>() },
  /** A throw: six faces by die, and the points for them. */
  req_12851: { answer: is<{ list: Record<string, number>; dianshu: number }>() },
  /** The rewards for points: 0 asks, an id claims; `state` 2 once taken. */
  req_12852: { request: (id = int) => ({ id }), answer: is<{ list: Record<string, { id: number; state: number }> }>() },
  /** The hub's first opening: `type` 0 asks, 1 marks it; the answer is 1 once it was opened. */
  req_12855: { request: (type = int) => ({ type }), answer: is<{ type: number }>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof hubMessages> {}
  interface PartySenders extends Senders<typeof hubMessages> {}
}
