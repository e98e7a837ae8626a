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

export const autumnMessages = partyMessages({
  /** Asks for the rewards for recharging on several days; `status` 0 isn't reached, 1 to claim, 2 claimed. */
  req_12534: {
    request: (type = int) => ({ type }),
    answer: is<{ day: number; list: Record<string, { id: number; status: number }> }>(),
  },
  /** Claims a reward for recharging on several days; the new state follows as 12534. */
  req_12535: { request: (id = int) => ({ id }), once: 12534 },
  /** Asks how many of each pack of the autumn festival are left. */
  req_12556: { answer: is<{ list: Record<string, { id: number; num: number }> }>() },
  /** Takes a pack of the autumn festival for stones or for free. */
  req_12557: { request: (id = int) => ({ id }), once: 12556 },
  /** The sign-in of the autumn festival: `id` 0 asks, a day claims. `list` has 1 for what is claimed. */
  req_12800: {
    request: (id = int) => ({ id }),
    answer: is<{ day: number; list: Record<string, number> }>(),
    once: true,
    asks: { id: 0 },
  },
  /** Asks how much stamina was spent; by task 1 for what is claimed, or a record that says so. */
  req_12801: { answer: is<{ jindu: number; list: Record<string, Num | { status: Num }> }>() },
  /** Claims a reward for spent stamina; the new state follows as 12801. */
  req_12802: { request: (id = int) => ({ id }), once: 12801 },
  /** The gift of the day in the activity window: `type` 0 asks, 1 claims. `tili` is 0 until it is taken. */
  req_12803: { request: (type = int) => ({ type }), answer: is<{ tili: number }>(), once: true, asks: { type: 0 } },
  /** The forge of the autumn festival: `type` 0 asks, 1 claims the weapon; `list` counts what was done by task. */
  req_12830: {
    request: (type = int) => ({ type }),
    answer: is<{ status: number; list: Record<string, Num> }>(),
    once: true,
    asks: { type: 0 },
  },
  /** A state of the forge that is kept and read by nobody. */
  12831: { answer: is<object>() },
  /** Asks for the card board: its layer, the open cards, the chosen grand prizes and the tasks. */
  req_12832: { answer: is<CardBoard>() },
  /** Claims the reward of a task of the card board. */
  req_12833: { request: (id = digits) => ({ id }), answer: is<{ rw_id: Num }>(), once: true },
  /** Begins a layer of the card board with these grand prizes. */
  req_12834: { request: (list = listOf(orNull(digits))) => ({ list }), once: 12832 },
  /** Turns a card of the board; answers with the prize under it. */
  req_12835: { request: (id = digits) => ({ id }), answer: is<{ id: Num } & Omit<OpenCard, 'status'>>(), once: true },
  /** Exchanges of stamps: `type` 0 asks how many were made, 1 exchanges a set. */
  req_12840: { request: (type = int) => ({ type }), answer: is<{ times: number }>(), once: true, asks: { type: 0 } },
  /** Asks for the jigsaw: its pieces by place, and 1 by line once its reward is taken. */
  req_12845: {
    request: (type = int, id = int) => ({ type, id }),
    answer: is<{ tasks: Record<string, JigsawPiece>; reward: Record<string, number> }>(),
  },
  /** Claims the piece of a place (`type` 1), or completes the first open one with a pass (2). */
  req_12846: { request: (type = int, id = int) => ({ type, id }), once: 12845 },
  /** Claims the reward for a line of the jigsaw; the new state follows as 12845. */
  req_12847: { request: (id = int) => ({ id }), once: 12845 },
  /** Asks for the throws of dice that are left and the points; also comes after each throw and a new day. */
  req_12850: { answer: is<{ times: number; jifen: number }>() },
  /** Throws the dice; answers with their faces and the points for them. */
  req_12851: { answer: is<{ list: Record<string, number>; dianshu: number }>(), once: true },
  /** The rewards for dice points: `id` 0 asks, any other claims. `state` is 2 once one is taken. */
  req_12852: {
    request: (id = int) => ({ id }),
    answer: is<{ list: Record<string, { id: number; state: number }> }>(),
    once: true,
    asks: { id: 0 },
  },
  /** Whether the festival's window was opened before: `type` 0 asks, 1 marks it. */
  req_12855: {
    request: (type = int) => ({ type }),
    answer: is<{ type: number }>(),
    lasting: { type: 1 },
    asks: { type: 0 },
  },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof autumnMessages> {}
  interface PartySenders extends Senders<typeof autumnMessages> {}
}
