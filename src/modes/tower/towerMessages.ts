import { digits, int, type Num, optional } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';
import type { PartyStatus } from '../TrialTowerRole';

/** The trial tower's protocol. The sample server reads it too, so the file imports only types. */

/** The `id` of 12430; a positive one is a floor. */
export const Topic = {
  overview: 0,
  blessings: -1,
  bars: -2,
  seasonOver: -3,
  keyReset: -4,
  privilegeReset: -5,
  monthCard: -6,
  opening: -7,
} as const;
export const DoorAct = { open: 1, enter: 2 } as const;
export const PotionAct = { buy: 1, use: 2 } as const;
export const Difficulty = { unknown: -2, notChosen: -1 } as const;
/** Asks 12438 for the saved floor; as an answer, the tower was not shown this season. */
export const NO_SAVED_FLOOR = -1;
/** The item that resets the tower. */
export const TOWER_KEY = 200018;

export interface DifficultyReply {
  nandu: Num;
  no_tips: Num;
}

export interface TowerReply {
  id: Num;
  /** Overview: floors cleared, claims by floor (0 open, 1 claimed), the season's end in seconds, resets left today. */
  level?: Num;
  gift_list?: Record<number, Num>;
  time?: Num;
  yueka?: Num;
  /** Blessings and curses; a floor has curses too. */
  buff?: Num[];
  debuff?: Num[];
  /** Bars: the characters, the counts of carried items, and the blessings that revivals have brought. */
  js?: PartyStatus;
  carry?: Record<number, Num>;
  fhy_buff?: Num[];
  /** A floor: its claim, its row of the portal table, and its element. */
  gift?: Num;
  type?: Num;
  shuxing?: Num;
  /** The opening bundle: whole replies by command and id. */
  all?: {
    12430: Record<number, TowerReply>;
    12438: Record<number, { ret: Num }>;
    12439: Record<number, DifficultyReply>;
  };
}

/** The event of a door. */
export interface Door {
  /** Its row of the portal table. */
  arg_1: Num;
  /** 1 once it is open. */
  arg_2: Num;
  /** The curses behind it. */
  arg_3: Num[];
  /** The element of the room behind it; -1 for none. */
  arg_4: Num;
}

export const towerMessages = messages({
  /** Asks for a part of the trial tower's state, see `Topic`, or for a floor; also comes when it changes. */
  12430: { request: { id: int }, answer: is<TowerReply>() },
  /** Claims the gift of a floor, or of all that are due (0); the new state follows as 12430. */
  12431: { request: { id: int }, once: 12430 },
  /** Enters the next floor. */
  12432: { request: null },
  /** Opens a door of the floor, or goes through it; `success` 1 says that it was done. */
  12433: { request: { type: int, sjid: digits }, answer: is<{ type: Num; sjid: Num; success: Num }>() },
  /** The offered blessings: 0 asks, a blessing takes it. `num` are the choices left after this one. */
  12434: {
    request: { id: digits },
    answer: is<{ ret?: Num[] | Record<string, unknown>; num?: Num }>(),
    once: true,
    asks: { id: 0 },
  },
  /** Accepts the task of a routine room on the floor. */
  12435: { request: { sjid: digits } },
  /** Buys a revive potion, or uses one; the party's health follows as 12430. */
  12436: { request: { type: int, entry: int, num: int }, once: 12430 },
  /** Saves the floor to show next time, or asks for it (`NO_SAVED_FLOOR`). */
  12438: { request: { id: int }, answer: is<{ ret: Num }>() },
  /** The season's difficulty: asks for it, or chooses `nandu`; `no_tips` 1 doesn't ask again. */
  12439: {
    request: { type: int, nandu: optional(int), no_tips: optional(int) },
    answer: is<DifficultyReply>(),
    once: true,
    asks: { type: 0 },
  },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof towerMessages> {}
}
