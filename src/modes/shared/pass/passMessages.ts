import { requestTable } from '@/core/services/requests';
import { type Operations, partyRequests } from '@/core/services/shared';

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
  /** The same as `gwhd_zljy`. */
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

/** `type` 1 claims all that is due. */
type StateRequest = { type?: number };
/** `zl_type` 1 is the free track, 2 the golden one; `id` is the level's row. */
type ClaimRequest = { zl_type: number; id: number };
type TaskRequest = { id: number };
/** Buys that much experience. */
type ExpRequest = { exp: number };

declare module '@/core/net/messages' {
  interface Messages {
    12593: { request: StateRequest; answer: EventPassState };
    12594: { request: ClaimRequest; answer: object };
    12595: { answer: PassTasks };
    12596: { request: TaskRequest; answer: object };
    12597: { request: ExpRequest; answer: object };
    // The fog island's.
    13120: { request: StateRequest; answer: StagePassState };
    13121: { request: ClaimRequest; answer: object };
    13122: { answer: PassTasks };
    13123: { request: TaskRequest; answer: object };
    13124: { request: ExpRequest; answer: object };
    // The ruined domain's.
    13320: { request: StateRequest; answer: StagePassState };
    13321: { request: ClaimRequest; answer: object };
    13322: { answer: PassTasks };
    13323: { request: TaskRequest; answer: object };
    13324: { request: ExpRequest; answer: object };
  }
}

const requests = requestTable({
  req_12593: [12593, 'type'],
  req_12594: [12594, 'zl_type', 'id'],
  req_12595: [12595],
  req_12596: [12596, 'id'],
  req_12597: [12597, 'exp'],
  req_13120: [13120, 'type'],
  req_13121: [13121, 'zl_type', 'id'],
  req_13122: [13122],
  req_13123: [13123, 'id'],
  req_13124: [13124, 'exp'],
  req_13321: [13321, 'zl_type', 'id'],
  req_13322: [13322],
  req_13323: [13323, 'id'],
  req_13324: [13324, 'exp'],
});

partyRequests(requests);
declare module '@/core/services/shared' {
  interface PartyRequests extends Operations<typeof requests> {}
}
