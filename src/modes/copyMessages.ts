import { digits, int, type Num, optional, text } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';
import type * as Copy from './copyRecords';

export const copyMessages = messages({
  /** 0 asks for the guides; an id marks that one as shown. */
  req1000: { request: (id = digits) => ({ id }), answer: is<Copy.InitGuide>() },
  /** 0 asks whether a loading screen was passed; 1 reports one. */
  req1419: { request: (type = int) => ({ type }), answer: is<{ loading: Num }>() },
  /** See `PauseType`; the name only says who asks. */
  req1423: { request: (type = int, name = text) => ({ type, name }), answer: is<Copy.PauseAnswer>() },
  /** 0 lists; 1 marks a notice as shown, 2 claims its reward, 3 marks its link as opened. */
  req1425: { request: (type = int, id = digits) => ({ type, id }), answer: is<Copy.NoticeInfo>() },
  /** TODO */
  1468: { answer: is<unknown>() },
  /** TODO */
  1561: { answer: is<unknown>() },
  /** TODO */
  1744: { answer: is<unknown>() },
  /** TODO */
  1746: { answer: is<unknown>() },
  /** TODO */
  1747: { answer: is<unknown>() },
  /** TODO */
  2003: { answer: is<unknown>() },
  /** TODO */
  2030: { answer: is<unknown>() },
  /** TODO */
  2060: { answer: is<unknown>() },
  /** TODO */
  2503: { answer: is<unknown>() },
  /** TODO */
  2506: { answer: is<unknown>() },
  /** TODO */
  reqBackCity: { id: 2520, answer: is<object>() },
  /** TODO */
  2524: { answer: is<unknown>() },
  /** TODO */
  2527: { answer: is<unknown>() },
  /** TODO */
  2528: { answer: is<unknown>() },
  /** TODO */
  2529: { answer: is<unknown>() },
  /** TODO */
  2530: { answer: is<unknown>() },
  /** TODO */
  2531: { answer: is<unknown>() },
  /** TODO */
  2536: { answer: is<unknown>() },
  /** TODO */
  2540: { answer: is<unknown>() },
  /** TODO */
  2541: { answer: is<unknown>() },
  /** TODO */
  2542: { answer: is<unknown>() },
  /** TODO */
  req2543: { request: (map = digits) => ({ map }) },
  /** TODO */
  req3000: { answer: is<{ zhengZhanLevel: Num }>() },
  /** TODO */
  autoZhengzhan: { id: 3001, request: (type = int) => ({ type }), answer: is<object>() },
  /** TODO */
  reqZZFight: { id: 3002, answer: is<object>() },
  /** TODO */
  reqZZLevel: { id: 3003, request: (map = digits) => ({ map }), answer: is<object>() },
  /** TODO */
  req3004: { request: (type = int) => ({ type }) },
  /** TODO */
  reqBackZZ: { id: 3006, answer: is<object>() },
  /** TODO */
  reqDujieBoss: {
    id: 3021,
    request: (type = int, id = int, buy = int) => ({ type, id, buy }),
    answer: is<{ jieshu: Num }>(),
  },
  /** TODO */
  3022: { answer: is<unknown>() },
  /** TODO */
  3023: { answer: is<unknown>() },
  /** TODO */
  3300: { answer: is<unknown>() },
  /** TODO */
  3301: { answer: is<unknown>() },
  /** TODO */
  3306: { answer: is<unknown>() },
  /** TODO */
  3307: { answer: is<unknown>() },
  /** TODO */
  3308: { answer: is<unknown>() },
  /** TODO */
  3311: { answer: is<unknown>() },
  /** TODO */
  3312: { answer: is<unknown>() },
  /** TODO */
  3314: { answer: is<unknown>() },
  /** TODO */
  3315: { answer: is<unknown>() },
  /** TODO */
  3400: { answer: is<unknown>() },
  /** TODO */
  3401: { answer: is<unknown>() },
  /** TODO */
  3402: { answer: is<unknown>() },
  /** TODO */
  3403: { answer: is<unknown>() },
  /** TODO */
  3513: { answer: is<unknown>() },
  /** TODO */
  3600: { answer: is<unknown>() },
  /** TODO */
  3602: { answer: is<unknown>() },
  /** TODO */
  3604: { answer: is<unknown>() },
  /** TODO */
  3612: { answer: is<unknown>() },
  /** TODO */
  3621: { answer: is<unknown>() },
  /** TODO */
  11202: { answer: is<unknown>() },
  /** TODO */
  11204: { answer: is<unknown>() },
  /** TODO */
  11205: { answer: is<unknown>() },
  /** TODO */
  11211: { answer: is<unknown>() },
  /** TODO */
  11212: { answer: is<unknown>() },
  /** TODO */
  11221: { answer: is<unknown>() },
  /** TODO */
  11222: { answer: is<unknown>() },
  /** TODO */
  11223: { answer: is<unknown>() },
  /** TODO */
  reqSSDLInfo: { id: 11401, request: (type = int, id = int) => ({ type, id }), answer: is<object>() },
  /** TODO */
  11402: { answer: is<unknown>() },
  /** TODO */
  11501: { answer: is<unknown>() },
  /** TODO */
  11502: { answer: is<unknown>() },
  /** TODO */
  11503: { answer: is<unknown>() },
  /** TODO */
  11601: { answer: is<unknown>() },
  /** TODO */
  11602: { answer: is<unknown>() },
  /** `time` is the end of the period; the others are "done/total". */
  reqZXGInfl: {
    id: 11801,
    request: (type = int) => ({ type }),
    answer: is<{ time: Num; bs: string; yc: string; bx: string }>(),
  },
  /** TODO */
  11802: { answer: is<{ num: Num }>() },
  /** The chosen expedition skill, or -1 when the time to choose ran out. */
  reqZTJN: { id: 11803, request: (id = digits) => ({ id }), answer: is<Copy.ZtjnInfo>() },
  /** TODO */
  reqZXGFuben: { id: 11804, answer: is<object>() },
  /** TODO */
  11911: { answer: is<unknown>() },
  /** TODO */
  11912: { answer: is<unknown>() },
  /** 0 asks; a row number claims. */
  reqXsLlztInfo: { id: 12251, request: (id = digits) => ({ id }), answer: is<Copy.BountyInfo>() },
  /** TODO */
  reqXsZZMapInfo: { id: 12252, request: (id = digits) => ({ id }), answer: is<Copy.BountyInfo>() },
  /** TODO */
  12253: { answer: is<unknown>() },
  /** TODO */
  12300: { answer: is<{ huixiang_id: Num }>() },
  /** Despair echo: 1 raises, 0 lowers the level. */
  req12301: { request: (type = int) => ({ type }) },
  /** TODO */
  req12310: { request: (zhangjie = digits, guanqia = digits, beishu = digits) => ({ zhangjie, guanqia, beishu }) },
  /** 0 asks for the progress; 2 stores the reward multiplier. */
  req12311: { request: (type = int, beishu = int) => ({ type, beishu }), answer: is<Copy.DungeonsInfo>() },
  /** TODO */
  12312: { answer: is<Copy.DungeonsEventInfo>() },
  /** Leaves through the last floor's door. The settlement arrives as 12317. */
  req12313: {},
  /** Altar: step 0 touches it, 1 is the first press on an option that asks twice, 2 the final pick. */
  req12314: {
    request: (option = digits, sjid = digits, step = int) => ({ option, sjid, step }),
    answer: is<Copy.AltarOffer>(),
  },
  /** Asks a prophecy stone for its tasks. */
  req12315: { request: (sjid = digits) => ({ sjid }), answer: is<Copy.DungeonsYuyan>() },
  /** Leaves without finishing. */
  req12317: { answer: is<Copy.Settlement>() },
  /** Revives in place. */
  req12318: {},
  /** Routine event: 1 accepts, 2 declines. */
  req12320: { request: (choice = int, sjid = digits) => ({ choice, sjid }), answer: is<{ type: Num }>() },
  /** Claims the reward of a line of a plot, or reports its last line, with `end` 1, or 0 when the rest was skipped. */
  12322: { request: { id: digits, end: optional(int) }, answer: is<{ id: Num }>() },
  /** TODO */
  12326: { answer: is<{ arg1: Num }>() },
  /** Portal channelling: 1 starts, 2 breaks. */
  req12328: { request: (type = int) => ({ type }), answer: is<{ type: Num; success: number }>() },
  /** TODO */
  req12329: { request: (sjid = digits, option = digits) => ({ sjid, option }), answer: is<{ success: number }>() },
  /** A story scene to play when the dungeon is entered. */
  12330: { answer: is<{ id: Num }>() },
  /** Buys stamina. */
  req12370: { answer: is<{ cishu: Num }>() },
  /** TODO */
  req12380: { request: (type = int, len = int, id = int) => ({ type, len, id }), answer: is<Copy.AbgrundInfo>() },
  /** TODO */
  req12381: { request: (id = digits, beishu = digits) => ({ id, beishu }), answer: is<object>() },
  /** Takes the gift of a floor; 0 takes the weekly chest. */
  req12382: { request: (id = digits) => ({ id }), answer: is<{ id: Num }>() },
  /** The revive dialog has opened. */
  req12405: {},
  /** TODO */
  12437: { answer: is<Copy.DungeonsEventInfo>() },
  /** TODO */
  12458: { answer: is<Copy.DungeonsEventInfo>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof copyMessages> {}
}
