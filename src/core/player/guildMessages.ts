import { digits, int, type Num, text } from '../net/kinds';
import { type Declared, is, messages } from '../net/messages';

export const guildMessages = messages({
  /** TODO */
  reqCreateGonghui: { id: 2801, request: (name = text) => ({ name }), answer: is<unknown>() },
  /** TODO */
  reqGonhuiList: { id: 2802, answer: is<unknown>() },
  /** TODO */
  reqJoinGonghui: { id: 2804, request: (union_id = digits) => ({ union_id }) },
  /** TODO */
  reqApply: { id: 2805, answer: is<unknown>() },
  /** TODO */
  dealApply: { id: 2806, request: (role_id = digits, type = int) => ({ role_id, type }), answer: is<unknown>() },
  /** TODO */
  memberDeal: { id: 2807, request: (role_id = digits, type = int) => ({ role_id, type }), answer: is<unknown>() },
  /** TODO */
  reqQuit: { id: 2809 },
  /** TODO */
  reqGonghuiMembers: { id: 2810, answer: is<unknown>() },
  /** TODO */
  reqGonghuiInfo: { id: 2811, answer: is<unknown>() },
  /** TODO */
  2812: { request: { gonghui_notice: text } },
  /** TODO */
  reqHonor: { id: 2813, answer: is<unknown>() },
  /** TODO */
  reqQiandao: { id: 2814 },
  /** TODO */
  reqDonate: { id: 2815 },
  /** TODO */
  reqSkill: { id: 2816, answer: is<unknown>() },
  /** TODO */
  2817: {
    request: { skill_id: digits },
    answer: is<{ skill_id: Num; skill_level: Num }>(),
  },
  /** TODO */
  2818: { request: { role_id: digits } },
  /** TODO */
  reqautoJoin: { id: 2819, request: (type = int) => ({ type }) },
  /** TODO */
  reqJiesan: { id: 2820, request: (type = int) => ({ type }) },
  /** TODO */
  reqGonghuiBoss: { id: 2821, request: (id = digits) => ({ id }), answer: is<unknown>() },
  /** TODO */
  2830: { answer: is<unknown>() },
  /** TODO */
  reqDengjiActive: { id: 2831, request: (index = int) => ({ index }) },
  /** TODO */
  reqDengjiHDInfo: { id: 2832, answer: is<unknown>() },
  /** TODO */
  reqGetDengji: { id: 2833 },
  /** TODO */
  reqTianziXunbao: { id: 2834, answer: is<unknown>() },
  /** TODO */
  reqTianziExchange: { id: 2835, request: (id = digits) => ({ id }) },
  /** TODO */
  reqTianziInfo: { id: 2836, answer: is<unknown>() },
  /** TODO */
  reqTianziMsg: { id: 2837, answer: is<unknown>() },
  /** TODO */
  reqTianziShop: { id: 2838, answer: is<unknown>() },
  /** TODO */
  reqTianziRunEnd: { id: 2839 },
  /** TODO */
  reqCampScore: { id: 2841, answer: is<unknown>() },
  /** TODO */
  reqCampRank: { id: 2842, answer: is<unknown>() },
  /** TODO */
  reqGongCheng: { id: 2860, answer: is<unknown>() },
  /** TODO */
  reqShenQingGongCheng: { id: 2861, answer: is<unknown>() },
  /** TODO */
  reqGoGongCheng: { id: 2862, answer: is<unknown>() },
  /** TODO */
  reqWinBangHuiName: { id: 2863, answer: is<unknown>() },
  /** TODO */
  reqGongChengHp: { id: 2865, answer: is<unknown>() },
  /** TODO */
  reqFumoInfo: { id: 2880, answer: is<unknown>() },
  /** TODO */
  reqFumoActive: { id: 2881, request: (index = int) => ({ index }) },
  /** TODO */
  reqFumoSaveOrReplace: { id: 2882, request: (index = int, flag = int) => ({ index, flag }) },
  /** The enchant family of each enchanted piece. */
  reqFumoInfo1: { id: 2883, answer: is<{ list: number[] }>(), notice: is<[families: number[]]>() },
  /** TODO */
  req2886: { answer: is<unknown>() },
  /** TODO */
  req2887: {},
  /** TODO */
  req2888: {},
});
declare module '../net/messages' {
  interface Messages extends Declared<typeof guildMessages> {}
}
