import { digits, int, type Num, optional, text } from '@/core/net/kinds';
import { type Declared, is, messages, unread } from '@/core/net/messages';
import type * as Copy from './copyRecords';
import { PauseType } from './pauses';

// biome-ignore format: one block
const OLDER = [
  1468, 1561, 1744, 1746, 1747, 2003, 2030, 2060, 2503, 2506, 2524, 2527, 2528, 2529, 2530, 2531, 2536, 2540, 2541,
  2542, 3022, 3023, 3300, 3301, 3306, 3307, 3308, 3311, 3312, 3314, 3315, 3400, 3401, 3402, 3403, 3513, 3600, 3602,
  3604, 3612, 3621, 11202, 11204, 11205, 11211, 11212, 11221, 11222, 11223, 11402, 11501, 11502, 11503, 11601,
  11602, 11911, 11912, 12253,
] as const;

export const copyMessages = messages({
  ...unread(OLDER),
  /** The guides that show once: `id` 0 asks which were shown, any other marks that one. */
  req1000: {
    request: (id = digits) => ({ id }),
    answer: is<Copy.InitGuide>(),
    kept: 'initGuide',
    lasting: true,
    asks: { id: 0 },
  },
  /** Whether the player has passed a loading screen of the dungeon: `type` 0 asks, 1 reports it. */
  req1419: { request: (type = int) => ({ type }), answer: is<{ loading: Num }>() },
  /**
   * Pauses or resumes the map, see `PauseType`; `name` only says who asks. A new connection ends the pause of an open screen,
   * which therefore repeats it like a question.
   */
  req1423: {
    request: (type = int, name = text) => ({ type, name }),
    answer: is<Copy.PauseAnswer>(),
    asks: { type: PauseType.pause },
  },
  /** The bulletins: `type` 0 lists them, 1 marks one as shown, 2 claims its reward, 3 marks its link as opened. */
  req1425: {
    request: (type = int, id = digits) => ({ type, id }),
    answer: is<Copy.NoticeInfo>(),
    kept: 'noticeInfo',
    once: true,
    lasting: { type: [1, 3] },
    asks: { type: 0 },
  },
  /** Returns to the main city after a run; comes when the player is back there. */
  reqBackCity: { id: 2520, answer: is<object>() },
  /** Enters a map of the wanted monsters of older versions. */
  req2543: { request: (map = digits) => ({ map }) },
  /** Asks for the idle level of the older expeditions. */
  req3000: { answer: is<{ zhengZhanLevel: Num }>(), kept: 'guajiInfo' },
  /** Asks for the automatic expedition of older versions; nothing reads the answer. */
  autoZhengzhan: { id: 3001, request: (type = int) => ({ type }), answer: is<object>() },
  /** Begins a fight of the older expeditions; sent by a step of the guide only. */
  reqZZFight: { id: 3002, answer: is<object>() },
  /** Enters a level of the older expeditions. */
  reqZZLevel: { id: 3003, request: (map = digits) => ({ map }), answer: is<object>() },
  /** Chooses what the older expeditions are rewarded with; sent by a step of the guide only. */
  req3004: { request: (type = int) => ({ type }) },
  /** Goes on with an expedition of older versions; sent by a step of the guide only. */
  reqBackZZ: { id: 3006, answer: is<object>() },
  /** Challenges the boss of a tribulation stage; `jieshu` is the stage that was reached. */
  reqDujieBoss: {
    id: 3021,
    request: (type = int, id = int, buy = int) => ({ type, id, buy }),
    answer: is<{ jieshu: Num }>(),
    kept: 'dujie_info',
  },
  /** Asks for an older mode's state; sent by a step of the guide only. */
  reqSSDLInfo: { id: 11401, request: (type = int, id = int) => ({ type, id }), answer: is<object>() },
  /** Asks for the secret valley: `time` is the end of the period; the others are "done/total". */
  reqZXGInfl: {
    id: 11801,
    request: (type = int) => ({ type }),
    answer: is<{ time: Num; bs: string; yc: string; bx: string }>(),
  },
  /** What the secret valley has given; nothing shows it. */
  11802: { answer: is<{ num: Num }>() },
  /** Chooses a skill of the expedition, or -1 when the time to choose ran out. */
  reqZTJN: { id: 11803, request: (id = digits) => ({ id }), answer: is<Copy.ZtjnInfo>(), kept: 'ztjnInfo' },
  /** Explores the secret valley; sent by a step of the guide only. */
  reqZXGFuben: { id: 11804, answer: is<object>() },
  /** The bounties of the training tower: `id` 0 asks, a row claims. */
  reqXsLlztInfo: {
    id: 12251,
    request: (id = digits) => ({ id }),
    answer: is<Copy.BountyInfo>(),
    kept: 'xsllztInfo',
    once: true,
    asks: { id: 0 },
  },
  /** The bounties of the expedition: `id` 0 asks, a row claims. */
  reqXsZZMapInfo: {
    id: 12252,
    request: (id = digits) => ({ id }),
    answer: is<Copy.BountyInfo>(),
    kept: 'xslzzMapInfo',
    once: true,
    asks: { id: 0 },
  },
  /** The level of the despair echo has changed. */
  12300: { answer: is<{ huixiang_id: Num }>() },
  /** Raises (`type` 1) or lowers (0) the level of the despair echo. */
  req12301: { request: (type = int) => ({ type }) },
  /** Enters a stage of the dungeon for `beishu` times its cost and reward. */
  req12310: { request: (zhangjie = digits, guanqia = digits, beishu = digits) => ({ zhangjie, guanqia, beishu }) },
  /** Asks for the progress in the dungeon (`type` 0), or stores the reward multiplier (2). */
  req12311: {
    request: (type = int, beishu = int) => ({ type, beishu }),
    answer: is<Copy.DungeonsInfo>(),
    kept: 'dungeonsInfo',
    lasting: { type: 2 },
    asks: { type: 0 },
  },
  /** The floor of the dungeon with its events; comes on entering it and when one of them changes. */
  12312: { answer: is<Copy.DungeonsEventInfo>(), kept: 'dungeonsEventInfo' },
  /** Leaves through the last floor's door; the settlement follows as 12317. */
  req12313: {},
  /** Altar: `step` 0 touches it, 1 is the first press on an option that asks twice, 2 the final pick. */
  req12314: {
    request: (option = digits, sjid = digits, step = int) => ({ option, sjid, step }),
    answer: is<Copy.AltarOffer>(),
    once: true,
    asks: { step: 0 },
  },
  /** Buys a prophecy at a stone; answers with all those of the run. */
  req12315: {
    request: (sjid = digits) => ({ sjid }),
    answer: is<Copy.DungeonsYuyan>(),
    kept: 'dungeonsYuyan',
    once: true,
  },
  /** Leaves a run without finishing it; comes with the settlement of every run. */
  req12317: { answer: is<Copy.Settlement>() },
  /** Revives the player in place. */
  req12318: {},
  /** The task of a routine room: `choice` 1 accepts it, 2 declines. */
  req12320: { request: (choice = int, sjid = digits) => ({ choice, sjid }), answer: is<{ type: Num }>() },
  /** Claims a plot line's reward, or reports its last line: `end` is 1, or 0 when the rest was skipped. */
  12322: { request: { id: digits, end: optional(int) }, answer: is<{ id: Num }>(), lasting: true },
  /** The event of this slot was finished; comes before the floor's new record. */
  12326: { answer: is<{ arg1: Num }>(), kept: 'dungeonsBackInfo' },
  /** The channelling at a portal: `type` 1 starts it, 2 breaks it off. */
  req12328: { request: (type = int) => ({ type }), answer: is<{ type: Num; success: number }>() },
  /** Chooses an option of a room that offers several. */
  req12329: {
    request: (sjid = digits, option = digits) => ({ sjid, option }),
    answer: is<{ success: number }>(),
    once: true,
  },
  /** A story scene to play when the dungeon is entered. */
  12330: { answer: is<{ id: Num }>() },
  /** Buys stamina; `cishu` is how often it was bought today. */
  req12370: { answer: is<{ cishu: Num }>(), once: true },
  /** Asks for the lightless abyss: the floors, the gifts and the weekly chest. */
  req12380: {
    request: (type = int, len = int, id = int) => ({ type, len, id }),
    answer: is<Copy.AbgrundInfo>(),
    kept: 'abgrundInfo',
  },
  /** Enters a floor of the abyss for `beishu` times its cost and reward. */
  req12381: { request: (id = digits, beishu = digits) => ({ id, beishu }), answer: is<object>() },
  /** Takes the gift of a floor of the abyss; 0 takes the weekly chest. */
  req12382: { request: (id = digits) => ({ id }), answer: is<{ id: Num }>(), once: true },
  /** Reports that the revive dialog has opened. */
  req12405: {},
  /** The floor of the trial tower with its events and doors. */
  12437: { answer: is<Copy.DungeonsEventInfo>(), kept: 'dungeonsEventInfo' },
  /** The node of the endless mode with its events. */
  12458: { answer: is<Copy.DungeonsEventInfo>(), kept: 'dungeonsEventInfo' },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof copyMessages> {}
}
