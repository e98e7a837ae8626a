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

declare module '@/core/net/messages' {
  interface Messages {
    12483: { answer: { wendu?: number; list: Readonly<Record<string, Stronghold>> } };
    /** The answer to a mission that was accepted has its end. */
    12484: { request: { jd_id: string; js: Readonly<Record<string, number>> }; answer: { time?: number } };
    12485: { request: { jd_id: string | number }; answer: object };
    /** 0 claims all that is finished. */
    12486: { request: { jd_id: string | number }; answer: { list: Readonly<Record<string, MissionResult>> } };
    /** `click` is 0 until the player has opened the map; `type` 1 reports that. */
    12487: { request: { type: number }; answer: { click?: number } };
  }
}
