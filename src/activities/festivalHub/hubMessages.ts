import { requestTable } from '@/core/services/requests';
import { type Operations, partyRequests } from '@/core/services/shared';

type Num = number | string;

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

/** How often the player may still help others today, and the throws that others have given. */
export interface DiceHelp {
  sharetimes: number;
  gettimes: number;
}

declare module '@/core/net/messages' {
  interface Messages {
    /** Recharges on several days; `status` 0 not reached, 1 to claim, 2 claimed. */
    12534: {
      request: { type: number };
      answer: { day: number; list: Record<string, { id: number; status: number }> };
    };
    12535: { request: { id: number } };
    /** What is left of each pack. */
    12556: { answer: { list: Record<string, { id: number; num: number }> } };
    /** Takes a pack for stones or for free. */
    12557: { request: { id: number } };
    /** The sign-in: `id` 0 asks, a day claims. */
    12800: { request: { id: number }; answer: { day: number; list: Record<string, number> } };
    /** Stamina that was spent; by task 1 for what is claimed, or a record that says so. */
    12801: { answer: { jindu: number; list: Record<string, Num | { status: Num }> } };
    12802: { request: { id: number } };
    /** The gift of the day: `type` 0 asks, 1 claims; `tili` is 0 until it is taken. */
    12803: { request: { type: number }; answer: { tili: number } };
    /** The forge: `type` 0 asks, 1 claims; what was done by task. */
    12830: { request: { type: number }; answer: { status: number; list: Record<string, Num> } };
    12831: { answer: object };
    12832: { answer: CardBoard };
    /** Claims the reward of a task of the card board. */
    12833: { request: { id: Num }; answer: { rw_id: Num } };
    /** Begins a layer with these grand prizes. */
    12834: { request: { list: readonly (Num | null)[] } };
    /** Turns a card. */
    12835: { request: { id: Num }; answer: { id: Num } & Omit<OpenCard, 'status'> };
    /** The stamps: `type` 0 asks, 1 exchanges a set. */
    12840: { request: { type: number }; answer: { times: number } };
    /** The jigsaw: pieces by place, and 1 by line once its reward is taken. */
    12845: {
      request: { type: number; id: number };
      answer: { tasks: Record<string, JigsawPiece>; reward: Record<string, number> };
    };
    /** Type 1 claims the piece of a place, 2 completes the first open one with a pass. */
    12846: { request: { type: number; id: number } };
    12847: { request: { id: number } };
    12850: { answer: { times: number; jifen: number } };
    /** A throw: six faces by die, and the points for them. */
    12851: { answer: { list: Record<string, number>; dianshu: number } };
    /** The rewards for points: 0 asks, an id claims; `state` 2 once taken. */
    12852: { request: { id: number }; answer: { list: Record<string, { id: number; state: number }> } };
    /** On the chat connection. */
    12853: { answer: DiceHelp };
    12854: { request: { uid: Num } };
    /** The hub's first opening: `type` 0 asks, 1 marks it; the answer is 1 once it was opened. */
    12855: { request: { type: number }; answer: { type: number } };
  }
}

const requests = requestTable({
  req_12534: [12534, 'type'],
  req_12535: [12535, 'id'],
  req_12556: [12556],
  req_12557: [12557, 'id'],
  req_12800: [12800, 'id'],
  req_12801: [12801],
  req_12802: [12802, 'id'],
  req_12803: [12803, 'type'],
  req_12830: [12830, 'type'],
  req_12832: [12832],
  req_12833: [12833, 'id'],
  req_12834: [12834, 'list'],
  req_12835: [12835, 'id'],
  req_12840: [12840, 'type'],
  req_12845: [12845, 'type', 'id'],
  req_12846: [12846, 'type', 'id'],
  req_12847: [12847, 'id'],
  req_12850: [12850],
  req_12851: [12851],
  req_12852: [12852, 'id'],
  req_12855: [12855, 'type'],
});

partyRequests(requests);
declare module '@/core/services/shared' {
  interface PartyRequests extends Operations<typeof requests> {}
}
