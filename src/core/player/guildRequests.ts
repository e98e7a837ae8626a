/*
 * Types the guild commands for the message layer and maps the guild service's request names to
 * them. Each row of the table holds a command number, then the payload fields in the order of the
 * method's arguments, so `[2882, 'index', 'flag']` stands for a payload of `{ index, flag }`. The
 * declarations merge into the shared `Messages` interface and exist only for the type checker,
 * while the table is a runtime value.
 */
import type { Opaque } from '../net/messages';

/**
 * An id may be a number or a string of digits, so 3 and '3' can mean the same one; convert before
 * comparing with `===`.
 */
type Num = number | string;
// biome-ignore format: one block
type Unread =
  2802 | 2805 | 2809 | 2810 | 2811 | 2813 | 2814 | 2815 | 2816 | 2830 | 2832 | 2833 | 2834 | 2836 | 2837 | 2838
  | 2839 | 2841 | 2842 | 2860 | 2861 | 2862 | 2863 | 2865 | 2880 | 2886 | 2887 | 2888;

declare module '../net/messages' {
  // A number listed in `Unread` that also gets its own entry below must stay assignable to
  // `Opaque`, or the interface no longer compiles.
  interface Messages extends Record<Unread, Opaque> {
    2801: { request: { name: string } };
    2804: { request: { union_id: Num } };
    2806: { request: { role_id: Num; type: number } };
    2807: { request: { role_id: Num; type: number } };
    2812: { request: { gonghui_notice: string } };
    /**
     * The answer repeats the skill's id beside the new level, so it can be matched without
     * remembering the request.
     */
    2817: { request: { skill_id: Num }; answer: { skill_id: Num; skill_level: Num } };
    2818: { request: { role_id: Num } };
    2819: { request: { type: number } };
    2820: { request: { type: number } };
    2821: { request: { id: Num } };
    2831: { request: { index: number } };
    2835: { request: { id: Num } };
    2881: { request: { index: number } };
    2882: { request: { index: number; flag: number } };
    /** The enchant family of each enchanted piece. */
    2883: { answer: { list: number[] }; notice: [families: number[]] };
  }
}

/** What the guild service asks for. */
export const guildRequests = {
  reqCreateGonghui: [2801, 'name'],
  reqGonhuiList: [2802],
  reqJoinGonghui: [2804, 'union_id'],
  reqApply: [2805],
  dealApply: [2806, 'role_id', 'type'],
  memberDeal: [2807, 'role_id', 'type'],
  reqQuit: [2809],
  reqGonghuiMembers: [2810],
  reqGonghuiInfo: [2811],
  reqSign: [2812, 'gonghui_notice'],
  reqHonor: [2813],
  reqQiandao: [2814],
  reqDonate: [2815],
  reqSkill: [2816],
  reqSkillUp: [2817, 'skill_id'],
  reqTanhe: [2818, 'role_id'],
  reqautoJoin: [2819, 'type'],
  reqJiesan: [2820, 'type'],
  reqGonghuiBoss: [2821, 'id'],
  reqDengjiActive: [2831, 'index'],
  reqDengjiHDInfo: [2832],
  reqGetDengji: [2833],
  reqTianziXunbao: [2834],
  reqTianziExchange: [2835, 'id'],
  reqTianziInfo: [2836],
  reqTianziMsg: [2837],
  reqTianziShop: [2838],
  reqTianziRunEnd: [2839],
  reqCampScore: [2841],
  reqCampRank: [2842],
  reqGongCheng: [2860],
  reqShenQingGongCheng: [2861],
  reqGoGongCheng: [2862],
  reqWinBangHuiName: [2863],
  reqGongChengHp: [2865],
  reqGongChengFightBoss: [2871, 'type'],
  reqFumoInfo: [2880],
  reqFumoInfo1: [2883],
  reqFumoActive: [2881, 'index'],
  reqFumoSaveOrReplace: [2882, 'index', 'flag'],
  req2886: [2886],
  req2887: [2887],
  req2888: [2888],
} as const;
