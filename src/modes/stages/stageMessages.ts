import { requestTable } from '@/core/services/requests';
import { type Operations, partyRequests } from '@/core/services/shared';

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
declare module '@/core/net/messages' {
  interface Messages {
    13200: { answer: StageState };
    13400: { answer: StageState };
    /** Claims the gift of a difficulty's chapter. */
    13201: { request: { nandu: number } };
    13401: { request: { nandu: number } };
    /** Claims a stage's gift for one to three stars. */
    13202: { request: { id: number; type: number } };
    13402: { request: { id: number; type: number } };
    13203: { answer: Curses };
    13403: { answer: Curses };
    13204: { request: { set: readonly number[] } };
    13404: { request: { set: readonly number[] } };
    /** The teams by number, from 1 on. */
    13205: { answer: Record<number, StageTeam> };
    13405: { answer: Record<number, StageTeam> };
    13206: { request: TeamRequest };
    13406: { request: TeamRequest };
    /** Enters a stage for so many times its reward. */
    13207: { request: { id: number; beishu: number }; answer: object };
    13407: { request: { id: number; beishu: number }; answer: object };
    /** On to the next layer. */
    13208: { answer: object };
    13408: { answer: object };
    13209: { answer: LayerState };
    13409: { answer: LayerState };
  }
}

const requests = requestTable({
  req13200: [13200],
  req13201: [13201, 'nandu'],
  req13202: [13202, 'id', 'type'],
  req13203: [13203],
  req13204: [13204, 'set'],
  req13205: [13205],
  req13207: [13207, 'id', 'beishu'],
  req13208: [13208],
  req13209: [13209],
  req13210: [13210],
  req13400: [13400],
  req13401: [13401, 'nandu'],
  req13402: [13402, 'id', 'type'],
  req13403: [13403],
  req13404: [13404, 'set'],
  req13405: [13405],
  req13407: [13407, 'id', 'beishu'],
  req13408: [13408],
  req13409: [13409],
  req13410: [13410],
});

partyRequests(requests);
declare module '@/core/services/shared' {
  interface PartyRequests extends Operations<typeof requests> {}
}
