import { int, optional } from '@/core/net/kinds';
import { type Declared, is, partyMessages, type Senders } from '@/core/net/messages';
/** A level of a mode's pass: 0 is ahead, 1 can be claimed, 2 is claimed; on the free and on the golden track. */
export interface PassLevel {
  id: number;
  state1: number;
  state2: number;
}

/** `need_exp` is what is missing to the highest level. */
interface PassProgress {
  need_exp: number;
  list: readonly PassLevel[];
}

/** The pass of the running event, whichever it is: level, experience in it, and 1 once the golden track is bought. */
export interface EventPassState extends PassProgress {
  gwzl_level: number;
  gwhd_zljy: number;
  /** The same as `gwhd_zljy`, for the pass of the gods. */
  ljzc_zljy: number;
  zl_active: number;
}

export interface StagePassState extends PassProgress {
  mwzl_level: number;
  mwhd_zljy: number;
  mwzl_active: number;
  /** Seconds. */
  mwzl_start_time: number;
}

/** `state` 0 goes on, 1 can be claimed, 2 is claimed. */
export interface PassTask {
  id: number;
  state: number;
  jindu: number;
}

export interface PassTasks {
  list: readonly PassTask[];
}

export const passMessages = partyMessages({
  /** Asks for the pass of the event that runs; `type` 1 claims all that is due. */
  12593: { request: { type: optional(int) }, answer: is<EventPassState>(), once: true, asks: { type: 0 } },
  /** Claims a level of the event's pass on the free (`zl_type` 1) or the golden track (2). */
  req_12594: { request: (zl_type = int, id = int) => ({ zl_type, id }), answer: is<object>(), once: 12593 },
  /** Asks for the tasks of the event's pass. */
  req_12595: { answer: is<PassTasks>() },
  /** Claims the reward of a task of the event's pass. */
  req_12596: { request: (id = int) => ({ id }), answer: is<object>(), once: 12595 },
  /** Buys that much experience for the event's pass. */
  req_12597: { request: (exp = int) => ({ exp }), answer: is<object>(), once: 12593 },
  /** Asks for the pass of the fog island; `type` 1 claims all that is due. */
  13120: { request: { type: optional(int) }, answer: is<StagePassState>(), once: true, asks: { type: 0 } },
  /** Claims a level of the fog island's pass on the free (`zl_type` 1) or the golden track (2). */
  req_13121: { request: (zl_type = int, id = int) => ({ zl_type, id }), answer: is<object>(), once: 13120 },
  /** Asks for the tasks of the fog island's pass. */
  req_13122: { answer: is<PassTasks>() },
  /** Claims the reward of a task of the fog island's pass. */
  req_13123: { request: (id = int) => ({ id }), answer: is<object>(), once: 13122 },
  /** Buys that much experience for the fog island's pass. */
  req_13124: { request: (exp = int) => ({ exp }), answer: is<object>(), once: 13120 },
  /** Asks for the pass of the ruined domain; `type` 1 claims all that is due. */
  13320: { request: { type: optional(int) }, answer: is<StagePassState>(), once: true, asks: { type: 0 } },
  /** Claims a level of the ruined domain's pass on the free (`zl_type` 1) or the golden track (2). */
  req_13321: { request: (zl_type = int, id = int) => ({ zl_type, id }), answer: is<object>(), once: 13320 },
  /** Asks for the tasks of the ruined domain's pass. */
  req_13322: { answer: is<PassTasks>() },
  /** Claims the reward of a task of the ruined domain's pass. */
  req_13323: { request: (id = int) => ({ id }), answer: is<object>(), once: 13322 },
  /** Buys that much experience for the ruined domain's pass. */
  req_13324: { request: (exp = int) => ({ exp }), answer: is<object>(), once: 13320 },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof passMessages> {}
  interface PartySenders extends Senders<typeof passMessages> {}
}
