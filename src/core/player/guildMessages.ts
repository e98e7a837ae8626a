import { digits, int, type Num, text } from '../net/kinds';
import { type Declared, is, messages } from '../net/messages';

export const guildMessages = messages({
  /** Founds a guild. */
  reqCreateGonghui: { id: 2801, request: (name = text) => ({ name }), answer: is<unknown>() },
  /** Asks for the guilds that one can join. */
  reqGonhuiList: { id: 2802, answer: is<unknown>() },
  /** Asks to join a guild. */
  reqJoinGonghui: { id: 2804, request: (union_id = digits) => ({ union_id }) },
  /** Asks who wants to join the player's guild. */
  reqApply: { id: 2805, answer: is<unknown>() },
  /** Accepts or declines a player who wants to join the guild. */
  dealApply: { id: 2806, request: (role_id = digits, type = int) => ({ role_id, type }), answer: is<unknown>() },
  /** Promotes, demotes or dismisses a member of the guild. */
  memberDeal: { id: 2807, request: (role_id = digits, type = int) => ({ role_id, type }), answer: is<unknown>() },
  /** Leaves the guild. */
  reqQuit: { id: 2809 },
  /** Asks for the members of the guild. */
  reqGonghuiMembers: { id: 2810, answer: is<unknown>() },
  /** Asks for the guild of the player. */
  reqGonghuiInfo: { id: 2811, answer: is<unknown>() },
  /** Changes the notice of the guild. */
  2812: { request: { gonghui_notice: text } },
  /** Asks for the honours of the guild's members. */
  reqHonor: { id: 2813, answer: is<unknown>() },
  /** Signs in at the guild. */
  reqQiandao: { id: 2814 },
  /** Donates to the guild. */
  reqDonate: { id: 2815 },
  /** Asks for the levels of the guild skills. */
  reqSkill: { id: 2816, answer: is<unknown>() },
  /** Upgrades a guild skill; answers with its level. */
  2817: {
    request: { skill_id: digits },
    answer: is<{ skill_id: Num; skill_level: Num }>(),
  },
  /** Impeaches the leader of the guild. */
  2818: { request: { role_id: digits } },
  /** Lets players join the guild without being asked, or stops that. */
  reqautoJoin: { id: 2819, request: (type = int) => ({ type }) },
  /** Dissolves the guild. */
  reqJiesan: { id: 2820, request: (type = int) => ({ type }) },
  /** Challenges a boss of the guild. */
  reqGonghuiBoss: { id: 2821, request: (id = digits) => ({ id }), answer: is<unknown>() },
  /** The state of the level equipment, from which its red point follows. */
  2830: { answer: is<unknown>() },
  /** Activates a step of the level event. */
  reqDengjiActive: { id: 2831, request: (index = int) => ({ index }) },
  /** Asks for the level event; `time` is its end, in milliseconds. */
  reqDengjiHDInfo: { id: 2832, answer: is<unknown>() },
  /** Claims the reward of the level event. */
  reqGetDengji: { id: 2833 },
  /** Digs in the emperor's treasure hunt. */
  reqTianziXunbao: { id: 2834, answer: is<unknown>() },
  /** Exchanges an item of the emperor's treasure hunt. */
  reqTianziExchange: { id: 2835, request: (id = digits) => ({ id }) },
  /** Asks for the emperor's treasure hunt. */
  reqTianziInfo: { id: 2836, answer: is<unknown>() },
  /** Asks for the news of the emperor's treasure hunt. */
  reqTianziMsg: { id: 2837, answer: is<unknown>() },
  /** Asks for the goods of the emperor's treasure hunt. */
  reqTianziShop: { id: 2838, answer: is<unknown>() },
  /** Reports that the animation of the emperor's treasure hunt has ended. */
  reqTianziRunEnd: { id: 2839 },
  /** Asks for the points of the camps. */
  reqCampScore: { id: 2841, answer: is<unknown>() },
  /** Asks for the ranking of the camps. */
  reqCampRank: { id: 2842, answer: is<unknown>() },
  /** Asks which guilds take part in the siege. */
  reqGongCheng: { id: 2860, answer: is<unknown>() },
  /** Signs the guild up for the siege. */
  reqShenQingGongCheng: { id: 2861, answer: is<unknown>() },
  /** Goes to the siege. */
  reqGoGongCheng: { id: 2862, answer: is<unknown>() },
  /** Asks which guild has won the siege. */
  reqWinBangHuiName: { id: 2863, answer: is<unknown>() },
  /** Asks for the health of the city in the siege. */
  reqGongChengHp: { id: 2865, answer: is<unknown>() },
  /** Asks for the enchantments of the player's pieces. */
  reqFumoInfo: { id: 2880, answer: is<unknown>() },
  /** Enchants a piece of equipment. */
  reqFumoActive: { id: 2881, request: (index = int) => ({ index }) },
  /** Keeps the new enchantment of a piece, or the old one (`flag`). */
  reqFumoSaveOrReplace: { id: 2882, request: (index = int, flag = int) => ({ index, flag }) },
  /** Asks for the enchant family of each enchanted piece, which item tips show. */
  reqFumoInfo1: { id: 2883, answer: is<{ list: number[] }>(), notice: is<[families: number[]]>() },
  /** Asks for the guild's dice game; no screen sends it. */
  req2886: { answer: is<unknown>() },
  /** Belongs to the guild's dice game; no screen sends it. */
  req2887: {},
  /** Belongs to the guild's dice game; no screen sends it. */
  req2888: {},
});
declare module '../net/messages' {
  interface Messages extends Declared<typeof guildMessages> {}
}
