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

// The fog island, and 200 further the ruined domain.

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
  /** TODO */
  req13200: { answer: is<StageState>() },
  /** TODO */
  req13400: { answer: is<StageState>() },
  /** Claims the gift of a difficulty's chapter. */
  req13201: { request: (nandu = int) => ({ nandu }) },
  /** TODO */
  req13401: { request: (nandu = int) => ({ nandu }) },
  /** Claims a stage's gift for one to three stars. */
  req13202: { request: (id = int, type = int) => ({ id, type }) },
  /** TODO */
  req13402: { request: (id = int, type = int) => ({ id, type }) },
  /** TODO */
  req13203: { answer: is<Curses>() },
  /** TODO */
  req13403: { answer: is<Curses>() },
  /** TODO */
  req13204: { request: (set = listOf(int)) => ({ set }) },
  /** TODO */
  req13404: { request: (set = listOf(int)) => ({ set }) },
  /** The teams by number, from 1 on. */
  req13205: { answer: is<Record<number, StageTeam>>() },
  /** TODO */
  req13405: { answer: is<Record<number, StageTeam>>() },
  /** TODO */
  13206: { request: team },
  /** TODO */
  13406: { request: team },
  /** Enters a stage for so many times its reward. */
  req13207: { request: (id = int, beishu = int) => ({ id, beishu }), answer: is<object>() },
  /** TODO */
  req13407: { request: (id = int, beishu = int) => ({ id, beishu }), answer: is<object>() },
  /** On to the next layer. */
  req13208: { answer: is<object>() },
  /** TODO */
  req13408: { answer: is<object>() },
  /** TODO */
  req13209: { answer: is<LayerState>() },
  /** TODO */
  req13409: { answer: is<LayerState>() },
  /** TODO */
  req13210: { answer: is<RankBoard>() },
  /** TODO */
  req13410: { answer: is<RankBoard>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof stageMessages> {}
  interface PartySenders extends Senders<typeof stageMessages> {}
}
