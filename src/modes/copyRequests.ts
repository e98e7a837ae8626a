import type * as Copy from './copyRecords';

type Num = number | string;

declare module '@/core/net/messages' {
  interface Messages {
    1000: { request: { id: Num }; answer: Copy.InitGuide };
    1419: { request: { type: number }; answer: { loading: Num } };
    1423: { request: { type: number; name: string }; answer: Copy.PauseAnswer };
    1425: { request: { type: number; id: Num }; answer: Copy.NoticeInfo };
    2520: { answer: object };
    2543: { request: { map: Num } };
    3000: { answer: { zhengZhanLevel: Num } };
    3001: { request: { type: number }; answer: object };
    3002: { answer: object };
    3003: { request: { map: Num }; answer: object };
    3004: { request: { type: number } };
    3006: { answer: object };
    3021: { request: { type: number; id: number; buy: number }; answer: { jieshu: Num } };
    11401: { request: { type: number; id: number }; answer: object };
    /** `time` is the end of the period; the others are "done/total". */
    11801: { request: { type: number }; answer: { time: Num; bs: string; yc: string; bx: string } };
    11802: { answer: { num: Num } };
    11803: { request: { id: Num }; answer: Copy.ZtjnInfo };
    11804: { answer: object };
    12251: { request: { id: Num }; answer: Copy.BountyInfo };
    12252: { request: { id: Num }; answer: Copy.BountyInfo };
    12300: { answer: { huixiang_id: Num } };
    12301: { request: { type: number } };
    12310: { request: { zhangjie: Num; guanqia: Num; beishu: Num } };
    12311: { request: { type: number; beishu: number }; answer: Copy.DungeonsInfo };
    12312: { answer: Copy.DungeonsEventInfo };
    12313: { request: object };
    12314: { request: { option: Num; sjid: Num; step: number }; answer: Copy.AltarOffer };
    12315: { request: { sjid: Num }; answer: Copy.DungeonsYuyan };
    12317: { answer: Copy.Settlement };
    12318: { request: object };
    12320: { request: { choice: number; sjid: Num }; answer: { type: Num } };
    12322: { request: { id: Num; end?: number }; answer: { id: Num } };
    12326: { answer: { arg1: Num } };
    12328: { request: { type: number }; answer: { type: Num; success: number } };
    12329: { request: { sjid: Num; option: Num }; answer: { success: number } };
    /** A story scene to play when the dungeon is entered. */
    12330: { answer: { id: Num } };
    12370: { answer: { cishu: Num } };
    12380: { request: { type: number; len: number; id: number }; answer: Copy.AbgrundInfo };
    12381: { request: { id: Num; beishu: Num }; answer: object };
    12382: { request: { id: Num }; answer: { id: Num } };
    12405: { request: object };
    12437: { answer: Copy.DungeonsEventInfo };
    12458: { answer: Copy.DungeonsEventInfo };
  }
}

/** The sample server reads this table too, so the file imports only types. */
export const copyRequests = {
  /** See `PauseType`; the name only says who asks. */
  req1423: [1423, 'type', 'name'],

  // The dungeon.
  /** 0 asks for the progress; 2 stores the reward multiplier. */
  req12311: [12311, 'type', 'beishu'],
  req12310: [12310, 'zhangjie', 'guanqia', 'beishu'],
  /** Leaves through the last floor's door. The settlement arrives as 12317. */
  req12313: [12313],
  /** Leaves without finishing. */
  req12317: [12317],
  /** Revives in place. */
  req12318: [12318],
  /** Altar: step 0 touches it, 1 is the first press on an option that asks twice, 2 the final pick. */
  req12314: [12314, 'option', 'sjid', 'step'],
  /** Asks a prophecy stone for its tasks. */
  req12315: [12315, 'sjid'],
  /** Routine event: 1 accepts, 2 declines. */
  req12320: [12320, 'choice', 'sjid'],
  /** Claims the reward of a line of a plot, or reports its last line, with `end` 1, or 0 when the rest was skipped. */
  req12322: [12322, 'id', 'end'],
  /** Portal channelling: 1 starts, 2 breaks. */
  req12328: [12328, 'type'],
  req12329: [12329, 'sjid', 'option'],
  /** Buys stamina. */
  req12370: [12370],
  /** The revive dialog has opened. */
  req12405: [12405],
  /** Despair echo: 1 raises, 0 lowers the level. */
  req12301: [12301, 'type'],

  // The lightless abyss.
  req12380: [12380, 'type', 'len', 'id'],
  req12381: [12381, 'id', 'beishu'],
  /** Takes the gift of a floor; 0 takes the weekly chest. */
  req12382: [12382, 'id'],

  // Start-up, guides and bulletins.
  /** 0 asks whether a loading screen was passed; 1 reports one. */
  req1419: [1419, 'type'],
  /** 0 asks for the guides; an id marks that one as shown. */
  req1000: [1000, 'id'],
  /** 0 lists; 1 marks a notice as shown, 2 claims its reward, 3 marks its link as opened. */
  req1425: [1425, 'type', 'id'],
  req3000: [3000],
  autoZhengzhan: [3001, 'type'],
  reqBackCity: [2520],

  // Older features: expeditions, tribulation, the secret valley and bounties.
  reqZZFight: [3002],
  reqZZLevel: [3003, 'map'],
  reqBackZZ: [3006],
  reqDujieBoss: [3021, 'type', 'id', 'buy'],
  reqSSDLInfo: [11401, 'type', 'id'],
  reqZXGFuben: [11804],
  req2543: [2543, 'map'],
  req3004: [3004, 'type'],
  reqZXGInfl: [11801, 'type'],
  /** The chosen expedition skill, or -1 when the time to choose ran out. */
  reqZTJN: [11803, 'id'],
  /** 0 asks; a row number claims. */
  reqXsLlztInfo: [12251, 'id'],
  reqXsZZMapInfo: [12252, 'id'],
} as const;

/** Types of message 1423. The two lowest let the map run; all others stop it. */
export const PauseType = {
  timeStopEnd: -1,
  resume: 0,
  pause: 1,
  capture: 2,
  portalWindow: 3,
  towerSkills: 4,
  portalSkill: 5,
  endlessBag: 6,
} as const;

export const resumesMap = (type: number): boolean => type === PauseType.resume || type === PauseType.timeStopEnd;
