import { digits, int, recordOf } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

/** Item and count. */
export type Reward = readonly [entry: number, count: number];

/** `js` has the characters by slot, or is 0; `time` is the end in seconds of the server's clock, 0 when idle. */
export interface Stronghold {
  rw_id: number;
  js: 0 | Readonly<Record<string, number>>;
  /** Which of the stronghold's texts is told. */
  wenan: number;
  time: number;
  rewards_jc: readonly Reward[];
  rewards_ew: readonly Reward[];
  /** 0 while the rewards wait. */
  lingqu: number;
}

export interface MissionResult {
  /** 0 failed, 1 won. */
  state: number;
  rw_id: number;
  rewards_jc: readonly Reward[];
  rewards_ew: readonly Reward[];
}

export const dispatchMessages = messages({
  /** Asks for the strongholds of the dispatch: their missions, who is there, and until when. */
  req12483: { answer: is<{ wendu?: number; list: Readonly<Record<string, Stronghold>> }>() },
  /** Sends characters on a stronghold's mission; the answer has its end, unless it was refused. */
  req12484: { request: (jd_id = digits, js = recordOf(int)) => ({ jd_id, js }), answer: is<{ time?: number }>() },
  /** Calls the characters of a stronghold back; the mission is lost. */
  req12485: { request: (jd_id = digits) => ({ jd_id }), answer: is<object>(), once: true },
  /** Claims the rewards of a stronghold, or of all that have finished (0). */
  req12486: {
    request: (jd_id = digits) => ({ jd_id }),
    answer: is<{ list: Readonly<Record<string, MissionResult>> }>(),
    once: true,
  },
  /** Whether the player has opened the map of the dispatch (`click`): `type` 0 asks, 1 reports it. */
  req12487: {
    request: (type = int) => ({ type }),
    answer: is<{ click?: number }>(),
    lasting: { type: 1 },
    asks: { type: 0 },
  },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof dispatchMessages> {}
}
