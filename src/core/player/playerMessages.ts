import { bool, digits, either, int, type Num, optional, text } from '../net/kinds';
import { type Declared, is, messages } from '../net/messages';
import type * as Info from './playerInfo';

export const playerMessages = messages({
  /** TODO */
  1307: { answer: is<unknown>() },
  /** TODO */
  1308: { answer: is<unknown>() },
  /** TODO */
  1309: { answer: is<unknown>() },
  /** TODO */
  1320: { answer: is<unknown>() },
  /** TODO */
  reqReName: { id: 1321, request: (type = int, newname = text) => ({ type, newname }), answer: is<Info.SuccessInfo>() },
  /** TODO */
  reqReSex: { id: 1324, request: (sex = int) => ({ sex }), answer: is<Info.SuccessInfo>() },
  /** The role enters the game. */
  reqMyDetail: { id: 1400, answer: is<Info.PlayerState>() },
  /** TODO */
  1401: { answer: is<Info.PlayerState>() },
  /** TODO */
  relife: { id: 1402, answer: is<unknown>() },
  /** The heartbeat; the server's time comes back as 1401. */
  req1408: {},
  /** TODO */
  reqXinShou: { id: 1411, request: (id = int) => ({ id }), answer: is<{ id: number | string }>() },
  /** `type` is there when a guide row begins. */
  reqZhixianJindu: {
    id: 1412,
    request: (id = int, type = int) => ({ id, type }),
    answer: is<{ id: number; type?: number }>(),
  },
  /** `task` 0 asks for the states of the branch-line guide, any other claims that reward. */
  reqZhixianJiangli: { id: 1413, request: (task = int) => ({ task }), answer: is<{ data: Info.Members }>() },
  /** TODO */
  1414: { answer: is<{ skill: number }>() },
  /** TODO */
  1415: { answer: is<unknown>() },
  /** Settings by key; a request with `type` 0 asks for all. | Saves a setting; type 0 asks for all. */
  1418: { request: { type: int, value: either(digits, bool) }, answer: is<Info.Members>() },
  /** TODO */
  reqNeigua: { id: 1430, answer: is<{ type1: number }>() },
  /** TODO */
  1431: { answer: is<unknown>() },
  /** TODO */
  1432: { answer: is<unknown>() },
  /** TODO */
  reqVip: { id: 1435, answer: is<Info.VipInfo>() },
  /** Answered by 1435. */
  reqGetVipReward: { id: 1437, request: (index = int) => ({ index }), answer: is<unknown>() },
  /** Red points by key. */
  1441: { answer: is<Info.Members>() },
  /** TODO */
  1458: { answer: is<unknown>() },
  /** TODO */
  1459: { answer: is<unknown>() },
  /** TODO */
  1460: { answer: is<unknown>() },
  /** TODO */
  1461: { answer: is<unknown>() },
  /** TODO */
  1462: { answer: is<unknown>() },
  /** TODO */
  1465: { answer: is<unknown>() },
  /** TODO */
  1466: { answer: is<unknown>() },
  /** TODO */
  1469: { answer: is<unknown>() },
  /** The wheel's landing slot, from 1. */
  req1470: { answer: is<{ pos: number }>() },
  /** TODO */
  req1471: { answer: is<Info.WheelInfo>() },
  /** TODO */
  req1472: {},
  /** TODO */
  req1474: {},
  /** TODO */
  1475: { answer: is<unknown>() },
  /** TODO */
  1476: { answer: is<unknown>() },
  /** TODO */
  req1478: { request: (type = int) => ({ type }), answer: is<unknown>() },
  /** TODO */
  1479: { answer: is<unknown>() },
  /** TODO */
  reqVipFoward: { id: 1480, answer: is<object>() },
  /** TODO */
  1481: { answer: is<unknown>() },
  /** TODO */
  1482: { answer: is<unknown>() },
  /** TODO */
  1486: { answer: is<unknown>() },
  /** A purchase has come in. */
  1745: { answer: is<{ type: number; value: number }>() },
  /** TODO */
  reqQQpay: { id: 1749, request: (payid = digits, money = int) => ({ payid, money }), answer: is<unknown>() },
  /** TODO */
  req1812: { request: (task = int) => ({ task }) },
  /** Brings the chat line to everybody who may read it. */
  sendPublicChat: {
    id: 1902,
    request: (channel = int, name = text, msg = text, flag = bool) => ({ channel, name, msg, flag }),
    answer: is<Info.ChatLine>(),
    notice: is<[channel: number, line: Info.ChatLine]>(),
  },
  /** TODO */
  1930: { answer: is<{ type: number; msg: string }>(), notice: is<[type: number, msg: string]>() },
  /** TODO */
  reqFirstCharge: { id: 2002, request: (id = int) => ({ id }), answer: is<Info.FirstChargeInfo>() },
  /** TODO */
  2004: { answer: is<unknown>() },
  /** TODO */
  reqShenceInfo: { id: 2005, answer: is<Info.SeasonPassInfo>() },
  /** `index` 0 claims all; `type` is 0 for the free track, 1 for the golden one. */
  reqShenceReward: {
    id: 2006,
    request: (index = int, type = optional(int)) => ({ index, type }),
    answer: is<{ pt_list?: number[]; hj_list?: number[] }>(),
  },
  /** TODO */
  reqShenceRenWu: { id: 2007, answer: is<Info.TaskProgress>() },
  /** TODO */
  reqZLEndTime: { id: 2008, answer: is<{ endTime: number }>() },
  /** The opening scene was seen. */
  req2010: { answer: is<object>() },
  /** TODO */
  2012: { answer: is<unknown>() },
  /** TODO */
  2013: { answer: is<unknown>() },
  /** TODO */
  2014: { answer: is<unknown>() },
  /** TODO */
  reqDailyPayInfo: { id: 2015, request: (id = int) => ({ id }), answer: is<Info.DailyPayInfo>() },
  /** TODO */
  reqOnlineGift: { id: 2027, request: (id = int) => ({ id }), answer: is<Info.OnlineGiftInfo>() },
  /** TODO */
  reqHistoryPayInfo: { id: 2028, request: (id = int) => ({ id }), answer: is<Info.HistoryPayInfo>() },
  /** TODO */
  reqDailyPay30Info: { id: 2029, request: (id = int) => ({ id }), answer: is<Info.DailyPay30Info>() },
  /** TODO */
  2407: { answer: is<{ list: unknown[] }>() },
  /** TODO */
  reqScript: {
    id: 2409,
    request: (id = digits, param = digits) => ({ id, param }),
    answer: is<{ id: number; data: Readonly<Record<string, unknown>> }>(),
    notice: is<[id: number, data: Readonly<Record<string, unknown>>]>(),
  },
  /** TODO */
  2410: { answer: is<unknown>() },
  /** TODO */
  2490: { answer: is<unknown>() },
  /** TODO */
  2864: { answer: is<unknown>() },
  /** TODO */
  3150: { answer: is<unknown>() },
  /** TODO */
  reqZhengzhanSkill: { id: 3151, request: (type = int, id = int) => ({ type, id }), answer: is<unknown>() },
  /** TODO */
  studyZhengzhanSkill: { id: 3152, request: (id = int) => ({ id }), answer: is<unknown>() },
  /** TODO */
  3160: { answer: is<unknown>() },
  /** TODO */
  3202: { answer: is<unknown>() },
  /** TODO */
  3210: { answer: is<unknown>() },
  /** TODO */
  reqSign: {
    id: 3610,
    request: (payid = text, pf = digits, info = text) => ({ payid, pf, info }),
    answer: is<{ payid: Num; sign: string }>(),
  },
  /** TODO */
  11301: { answer: is<unknown>() },
  /** TODO */
  11302: { answer: is<unknown>() },
  /** TODO */
  11303: { answer: is<unknown>() },
  /** TODO */
  reqStyleUp: { id: 11701, request: (type = int, id = int) => ({ type, id }), answer: is<unknown>() },
  /** TODO */
  req11702: { request: (id = int) => ({ id }), answer: is<unknown>() },
  /** TODO */
  reqStyleWear: { id: 11703, request: (type = int, id = int) => ({ type, id }), answer: is<unknown>() },
  /** TODO */
  11704: { answer: is<unknown>() },
  /** `id` 0 asks, 1 to 5 claims that box. | 0 asks for the activity boxes of the season, 1 to 5 opens one. */
  reqZLHuoyueInfo: {
    id: 11821,
    request: (id = int) => ({ id }),
    answer: is<{ scexp_day: number; data: Record<number, number> }>(),
  },
  /** TODO */
  11822: { answer: is<unknown>() },
  /** TODO */
  11901: { answer: is<unknown>() },
  /** `type` 0 asks, 1 and 2 claim the daily reward of the ordinary and of the super card. */
  reqYueka: { id: 12255, request: (type = int) => ({ type }), answer: is<Info.MonthCardInfo>() },
  /** `last_time` is when a point of stamina came back last, in seconds. */
  reqCheckPower: { id: 12371, request: (type = int) => ({ type }), answer: is<{ last_time: number }>() },
  /** TODO */
  reqJueXingInfo: {
    id: 12406,
    request: (type = int) => ({ type }),
    answer: is<{ violent_per: unknown; list: object }>(),
  },
});
declare module '../net/messages' {
  interface Messages extends Declared<typeof playerMessages> {}
}
