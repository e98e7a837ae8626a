import { int, listOf, optional, recordOf, text } from '@/core/net/kinds';
import { type Declared, is, partyMessages, type Senders } from '@/core/net/messages';
import type { RankBoard } from '@/core/player/rankBoards';
export interface StageRecord {
  id: number;
  nandu: number;
  /** 1: unlocked. */
  lock: number;
  /** Best score; above 0 once it was cleared. */
  fenshu: number;
  /** 1 once the gift of that star is claimed. */
  gift1: number;
  gift2: number;
  gift3: number;
}

export interface StageState {
  list: readonly StageRecord[];
  /** The gifts of the chapters by difficulty: 0 not yet, 1 due, 2 claimed. */
  nandu_list?: Record<number, number>;
  allstar: number;
  /** The highest stage that was reached, and the one to select. */
  highest?: number;
  select: number;
  /** Runs for double fragments this week. */
  times: number;
}

/** The curses on offer and those that were chosen. */
export interface Curses {
  list: readonly number[];
  mylist: readonly number[];
}

/** A stored team; characters, pets and skills by place, equipment by slot. */
export interface StageTeam {
  name: string;
  js: Record<number, number>;
  pet: Record<number, number>;
  skill: Record<number, number>;
  equip: Record<number, number>;
  /** The plan of the home base. */
  jiayuan_jz_id: number;
}

/** `type` 1 saves a team, 2 moves it up, 3 down. */
export type TeamRequest = { type: number; id: number } & Partial<StageTeam>;

/** `type`: 0 the layer is held, 1 the next one is open, 2 all are beaten, 3 lost. */
interface LayerState {
  type: number;
  level: number;
  nandu: number;
}

// The messages of the fog island, and with ids that are higher by 200 those of the ruined domain.

const slots = recordOf(int);
/** `type` 1 saves a team, 2 moves it up, 3 down; only the first has more than its id. */
const team = {
  type: int,
  id: int,
  name: optional(text),
  js: optional(slots),
  pet: optional(slots),
  skill: optional(slots),
  equip: optional(slots),
  jiayuan_jz_id: optional(int),
};

export const stageMessages = partyMessages({
  /** Asks for the stages of the fog island: stars, gifts, the highest stage. */
  req13200: { answer: is<StageState>() },
  /** Asks for the stages of the ruined domain: stars, gifts, the highest stage. */
  req13400: { answer: is<StageState>() },
  /** Claims the gift of a difficulty's chapter on the fog island. */
  req13201: { request: (nandu = int) => ({ nandu }), once: 13200 },
  /** Claims the gift of a difficulty's chapter in the ruined domain. */
  req13401: { request: (nandu = int) => ({ nandu }), once: 13400 },
  /** Claims the gift for one to three stars (`type`) of a stage of the fog island. */
  req13202: { request: (id = int, type = int) => ({ id, type }) }, // Each tap sends it again.
  /** Claims the gift for one to three stars (`type`) of a stage of the ruined domain. */
  req13402: { request: (id = int, type = int) => ({ id, type }) }, // Each tap sends it again.
  /** Asks for the curses of the fog island and those that the player has chosen. */
  req13203: { answer: is<Curses>() },
  /** Asks for the curses of the ruined domain and those that the player has chosen. */
  req13403: { answer: is<Curses>() },
  /** Chooses the curses under which the fog island is played; the new choice follows as 13203. */
  req13204: { request: (set = listOf(int)) => ({ set }), answeredBy: 13203, lasting: true },
  /** Chooses the curses under which the ruined domain is played; the new choice follows as 13403. */
  req13404: { request: (set = listOf(int)) => ({ set }), answeredBy: 13403, lasting: true },
  /** Asks for the teams of the fog island by number, from 1 on. */
  req13205: { answer: is<Record<number, StageTeam>>() },
  /** Asks for the teams of the ruined domain by number, from 1 on. */
  req13405: { answer: is<Record<number, StageTeam>>() },
  /** Saves a team of the fog island (`type` 1), or moves it up (2) or down (3); all follow as 13205. */
  13206: { request: team, answeredBy: 13205, lasting: { type: 1 } },
  /** Saves a team of the ruined domain (`type` 1), or moves it up (2) or down (3); all follow as 13405. */
  13406: { request: team, answeredBy: 13405, lasting: { type: 1 } },
  /** Enters a stage of the fog island for `beishu` times its cost and reward. */
  req13207: { request: (id = int, beishu = int) => ({ id, beishu }), answer: is<object>() },
  /** Enters a stage of the ruined domain for `beishu` times its cost and reward. */
  req13407: { request: (id = int, beishu = int) => ({ id, beishu }), answer: is<object>() },
  /** Goes on to the next layer of a stage of the fog island. */
  req13208: { answer: is<object>(), once: 13209 },
  /** Goes on to the next layer of a stage of the ruined domain. */
  req13408: { answer: is<object>(), once: 13409 },
  /** Asks how the layer of the fog island stands; also comes when it is won or lost. */
  req13209: { answer: is<LayerState>() },
  /** Asks how the layer of the ruined domain stands; also comes when it is won or lost. */
  req13409: { answer: is<LayerState>() },
  /** Asks for the rank board of the fog island. */
  req13210: { answer: is<RankBoard>() },
  /** Asks for the rank board of the ruined domain. */
  req13410: { answer: is<RankBoard>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof stageMessages> {}
  interface PartySenders extends Senders<typeof stageMessages> {}
}
