import { bool, digits, either, int, type Num, number, optional, text } from '../net/kinds';
import { type Declared, is, messages, unread } from '../net/messages';
import type * as Info from './playerInfo';

const OLDER = [1307, 1308, 1309, 1320, 1415, 1431, 1432, 1460, 1461, 1469, 2004, 2014, 2410] as const;

export const playerMessages = messages({
  ...unread(OLDER),
  /** Renames the player (`type` 1); `success` says whether the name was accepted. */
  reqReName: {
    id: 1321,
    request: (type = int, newname = text) => ({ type, newname }),
    answer: is<Info.SuccessInfo>(),
    kept: 'renameInfo',
    once: true,
  },
  /** Changes the player's sex; `success` says whether it was accepted. */
  reqReSex: {
    id: 1324,
    request: (sex = int) => ({ sex }),
    answer: is<Info.SuccessInfo>(),
    kept: 'resexInfo',
    once: true,
  },
  /** Asks for the whole record of the player; comes when the role has entered the game. */
  reqMyDetail: { id: 1400, answer: is<Info.PlayerState>() },
  /** Values of the player's record that have changed. */
  1401: { answer: is<Info.PlayerState>() },
  /** Revives the player after a fight was lost. */
  relife: { id: 1402, answer: is<unknown>() },
  /** Keeps the connection alive; the server's time comes back as 1401. */
  req1408: {},
  /** Reports that a row of the newcomer guide is done. */
  reqXinShou: {
    id: 1411,
    request: (id = int) => ({ id }),
    answer: is<{ id: number | string }>(),
    kept: 'guideInfo',
    lasting: true,
  },
  /** Reports the progress of the branch-line guide; `type` is there when a row begins. */
  reqZhixianJindu: {
    id: 1412,
    request: (id = int, type = int) => ({ id, type }),
    answer: is<{ id: number }>(),
    kept: 'guideInfo',
    lasting: { type: 0 },
  },
  /** The branch-line guide: `task` 0 asks for its states, any other claims that reward. */
  reqZhixianJiangli: {
    id: 1413,
    request: (task = int) => ({ task }),
    answer: is<{ data: Info.Members }>(),
    once: true,
    asks: { task: 0 },
  },
  /** The skill of the boss that the player fights, in older versions. */
  1414: { answer: is<{ skill: number }>(), kept: 'bossSkillInfo' },
  /** Stores a setting; type 0 asks for all settings by key. */
  1418: {
    request: { type: int, value: either(digits, either(number, bool)) },
    answer: is<Info.Members>(),
    lasting: true,
    asks: { type: 0 },
  },
  /** Asks for the idle settings; `type1` is the level of automatic decomposing. */
  reqNeigua: { id: 1430, answer: is<{ type1: number }>(), kept: 'neiguaInfo' },
  /** Asks for the VIP level, what was paid, and which level rewards are claimed. */
  reqVip: { id: 1435, answer: is<Info.VipInfo>(), kept: 'mVipInfo' },
  /** Claims the reward of a VIP level; the new state follows as 1435. */
  reqGetVipReward: { id: 1437, request: (index = int) => ({ index }), answer: is<unknown>(), once: 1435 },
  /** Red points that the server switches, by key. */
  1441: { answer: is<Info.Members>() },
  /** The inner arts of older versions, from which a red point follows. */
  1458: { answer: is<Info.Members>(), kept: 'neigong_info' },
  /** The divine pillars of older versions, from which a red point follows. */
  1459: { answer: is<Info.Members>(), kept: 'shenzhuInfo' },
  /** What the next refinements of older versions need, from which red points follow. */
  1462: { answer: is<Info.Members>(), kept: 'refineGetInfo' },
  /** The wanted bosses of older versions; nothing shows them. */
  1465: { answer: is<Info.Members>(), kept: 'bossxsInfo' },
  /** The player's own values in the rank lists. */
  1466: { answer: is<Info.Members>(), kept: 'rankMyInfo' },
  /** Spins the recharge-points wheel; answers with the slot where it stops, from 1. */
  req1470: { answer: is<{ pos: number }>() }, // Each tap sends it again.
  /** Asks for the recharge-points wheel. */
  req1471: { answer: is<Info.WheelInfo>(), kept: 'zhuanpanState' },
  /** Reports that the wheel has stopped, which hands out the prize. */
  req1472: { lasting: true },
  /** Gives the wheel new prizes, for points. */
  req1474: { once: 1471 },
  /** The login days of the carnival in older versions; nothing shows them. */
  1475: { answer: is<Info.Members>(), kept: 'hyLoginInfo' },
  /** The treasure event of the carnival in older versions; nothing shows it. */
  1476: { answer: is<Info.Members>(), kept: 'hydbInfo' },
  /** Reports that the window of the wheel has opened. */
  req1478: { request: (type = int) => ({ type }), answer: is<unknown>() },
  /** The tasks of the carnival in older versions; nothing shows them. */
  1479: { answer: is<Info.Members>(), kept: 'hyTaskListInfo' },
  /** Asks for the next page of VIP rewards. */
  reqVipFoward: { id: 1480, answer: is<object>() },
  /** The wishes of the carnival in older versions; nothing shows them. */
  1481: { answer: is<Info.Members>(), kept: 'hyXFInfo' },
  /** The sixfold exchange of older versions; nothing shows it. */
  1482: { answer: is<Info.Members>(), kept: 'xfSixChangeInfo' },
  /** The collection of older versions; nothing shows it. */
  1486: { answer: is<Info.Members>(), kept: 'scInfo' },
  /** A purchase has come in. */
  1745: { answer: is<{ type: number; value: number }>() },
  /** Pays a product through QQ. */
  reqQQpay: { id: 1749, request: (payid = digits, money = int) => ({ payid, money }), answer: is<unknown>() },
  /** Carries out a side quest that has no window of its own. */
  req1812: { request: (task = int) => ({ task }) },
  /** Sends a line to a chat channel; comes for each line that the player may read. */
  sendPublicChat: {
    id: 1902,
    request: (channel = int, name = text, msg = text, flag = bool) => ({ channel, name, msg, flag }),
    answer: is<Info.ChatLine>(),
    notice: is<[channel: number, line: Info.ChatLine]>(),
  },
  /** A message of the system; `type` says where it is shown. */
  1930: { answer: is<{ type: number; msg: string }>(), notice: is<[type: number, msg: string]>() },
  /** The gift for the first payment: `id` 0 asks, any other claims a day of it. */
  reqFirstCharge: {
    id: 2002,
    request: (id = int) => ({ id }),
    answer: is<Info.FirstChargeInfo>(),
    kept: 'sclibao',
    once: true,
    asks: { id: 0 },
  },
  /** Asks for the season pass: its level, experience, bought track and claims. */
  reqShenceInfo: { id: 2005, answer: is<Info.SeasonPassInfo>() },
  /** Claims a level of the season pass, or all (`index` 0); `type` 0 free track, 1 golden. */
  reqShenceReward: {
    id: 2006,
    request: (index = int, type = optional(int)) => ({ index, type }),
    answer: is<{ pt_list?: number[]; hj_list?: number[] }>(),
    once: 2005,
  },
  /** Asks for the tasks of the season pass. */
  reqShenceRenWu: { id: 2007, answer: is<Info.TaskProgress>() },
  /** Asks when the season ends; no screen reads the answer. */
  reqZLEndTime: { id: 2008, answer: is<{ endTime: number }>() },
  /** Reports that the opening scene of the season was seen. */
  req2010: { answer: is<object>() },
  /** The growth fund of older versions, from which a red point follows. */
  2012: { answer: is<Info.Members>(), kept: 'growupInfo' },
  /** The VIP gifts of older versions, from which a red point follows. */
  2013: { answer: is<Info.Members>(), kept: 'vipGiftInfo' },
  /** The rewards for today's recharges: `id` 0 asks, any other claims. */
  reqDailyPayInfo: {
    id: 2015,
    request: (id = int) => ({ id }),
    answer: is<Info.DailyPayInfo>(),
    kept: 'dailyInfo',
    once: true,
    asks: { id: 0 },
  },
  /** The gifts for playing time: `id` 0 asks, any other claims. */
  reqOnlineGift: {
    id: 2027,
    request: (id = int) => ({ id }),
    answer: is<Info.OnlineGiftInfo>(),
    kept: 'onlineGiftInfo',
    once: true,
    asks: { id: 0 },
  },
  /** The rewards for all recharges so far: `id` 0 asks, any other claims. */
  reqHistoryPayInfo: {
    id: 2028,
    request: (id = int) => ({ id }),
    answer: is<Info.HistoryPayInfo>(),
    kept: 'historyPayInfo',
    once: true,
    asks: { id: 0 },
  },
  /** The rewards for thirty days with a recharge: `id` 0 asks, any other claims. */
  reqDailyPay30Info: {
    id: 2029,
    request: (id = int) => ({ id }),
    answer: is<Info.DailyPay30Info>(),
    kept: 'dailyPay30Info',
    once: true,
    asks: { id: 0 },
  },
  /** Actions that the server asks for; kept and read by nobody. */
  2407: { answer: is<{ list: unknown[] }>() },
  /** Runs a script of the server for a task, an NPC or a guide; answers with what it returns. */
  reqScript: {
    id: 2409,
    request: (id = digits, param = digits) => ({ id, param }),
    answer: is<{ id: number; data: Readonly<Record<string, unknown>> }>(),
    notice: is<[id: number, data: Readonly<Record<string, unknown>>]>(),
  },
  /** Recharges on days in a row after servers were merged, from which a red point follows. */
  2490: { answer: is<Info.Members>(), kept: 'hefuLianChongInfo' },
  /** An update of objects on the map, which is passed on; nothing reads it. */
  2864: { answer: is<unknown>() },
  /** Recharges on days in a row of an older event, from which a red point follows. */
  3150: { answer: is<Info.Members>(), kept: 'dwLianChongInfo' },
  /** Chooses a conquest skill of older versions; sent by a step of the guide only. */
  reqZhengzhanSkill: { id: 3151, request: (type = int, id = int) => ({ type, id }), answer: is<unknown>() },
  /** Learns a conquest skill of older versions; sent by a step of the guide only. */
  studyZhengzhanSkill: { id: 3152, request: (id = int) => ({ id }), answer: is<unknown>() },
  /** The login days of an older event; nothing shows them. */
  3160: { answer: is<Info.Members>(), kept: 'dwLoginInfo' },
  /** Red points of an older feature; nothing shows them. */
  3202: { answer: is<Info.Members>(), kept: 'wfRedPointInfo' },
  /** An event after servers were merged, in older versions; nothing shows it. */
  3210: { answer: is<Info.Members>(), kept: 'hefuInfo' },
  /** Asks for the signature with which some channels take a payment. */
  reqSign: {
    id: 3610,
    request: (payid = text, pf = text, info = text) => ({ payid, pf, info }),
    answer: is<{ payid: Num; sign: string }>(),
  },
  /** The ladder after servers were merged, in older versions; nothing shows it. */
  11301: { answer: is<Info.Members>(), kept: 'hefuTianTiInfo' },
  /** The first recharge after servers were merged, in older versions; nothing shows it. */
  11302: { answer: is<Info.Members>(), kept: 'hefuFirstPayInfo' },
  /** An event for brave players in older versions; nothing shows it. */
  11303: { answer: is<Info.Members>(), kept: 'dwYongZheInfo' },
  /** Upgrades a style of older versions; sent by a step of the guide only. */
  reqStyleUp: { id: 11701, request: (type = int, id = int) => ({ type, id }), answer: is<unknown>() },
  /** Acts on a style; sent by a step of the guide only. */
  req11702: { request: (id = int) => ({ id }), answer: is<unknown>() },
  /** Puts on a style of older versions; sent by a step of the guide only. */
  reqStyleWear: { id: 11703, request: (type = int, id = int) => ({ type, id }), answer: is<unknown>() },
  /** The login days of a holiday in older versions; nothing shows them. */
  11704: { answer: is<Info.Members>(), kept: 'fjLoginInfo' },
  /** The activity boxes of the season: `id` 0 asks, 1 to 5 opens one. */
  reqZLHuoyueInfo: {
    id: 11821,
    request: (id = int) => ({ id }),
    answer: is<{ scexp_day: number; data: Record<number, number> }>(),
    once: true,
    asks: { id: 0 },
  },
  /** The exchange of a holiday in older versions; nothing shows it. */
  11822: { answer: is<Info.Members>(), kept: 'fjExchangeInfo' },
  /** The recharges of a holiday in older versions; nothing shows them. */
  11901: { answer: is<Info.Members>(), kept: 'fjPayMoneyInfo' },
  /** The month cards: `type` 0 asks, 1 and 2 claim today's reward of the ordinary and of the super card. */
  reqYueka: {
    id: 12255,
    request: (type = int) => ({ type }),
    answer: is<Info.MonthCardInfo>(),
    kept: 'yueKaInfo',
    once: true,
    asks: { type: 0 },
  },
  /**
   * Asks for the stamina that has come back; `last_time` is the second of the last point, `period` how many seconds one takes
   * when that isn't the usual time.
   */
  reqCheckPower: {
    id: 12371,
    request: (type = int) => ({ type }),
    answer: is<{ last_time: number; period?: number }>(),
  },
  /** Asks for the awakening, when its share has changed. */
  reqJueXingInfo: {
    id: 12406,
    request: (type = int) => ({ type }),
    answer: is<{ violent_per: unknown; list: object }>(),
  },
});
declare module '../net/messages' {
  interface Messages extends Declared<typeof playerMessages> {}
}
