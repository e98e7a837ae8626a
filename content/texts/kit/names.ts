/**
 * What the game's places, currencies and acts are called in English, one name each, on buttons, titles, quests, tips and in
 * messages of the server. A text may leave a name out; it never uses another (`not`), and where the Chinese is the name
 * alone, so is the English.
 */
export interface Name {
  /** In Chinese. */
  of: RegExp;
  name: string;
  /** Other words for it. */
  not: RegExp;
}

const places: readonly Name[] = [
  { of: /命运神祠|^(祈祷|召唤)$/, name: 'Fate Shrine', not: /altar|\bprayer\b|summon(ing|s?$)/i },
  { of: /英雄丰碑|排行榜/, name: 'Rankings', not: /monument|leaderboard/i },
  { of: /铁匠铺/, name: 'Forge', not: /smithy|smith's|workshop/i },
  { of: /杂货铺|商店/, name: 'Shop', not: /\bstores?\b|emporium/i },
  { of: /兑换工坊/, name: 'Exchange', not: /workshop/i },
  { of: /建造工坊/, name: 'Workshop', not: /exchange|appraiser/i },
  { of: /鉴定坊/, name: 'Appraiser', not: /workshop/i },
  { of: /浮空城/, name: 'Sky City', not: /floating/i },
  { of: /无光深渊/, name: 'Lightless Abyss', not: /\bdeep\b|chasm/i },
  { of: /幽渊/, name: 'Crimson Deep', not: /abyss/i },
  { of: /灵域/, name: 'Ruined Realm', not: /domain/i },
  { of: /迷雾群岛/, name: 'Misty Isles', not: /fog island/i },
  { of: /黑雾幽谷/, name: 'Black Mist Valley', not: /fog valley/i },
];

const features: readonly Name[] = [
  { of: /冒险手册/, name: 'Quests', not: /handbook|\btasks?\b/i },
  { of: /战令任务/, name: 'Pass quests', not: /\btasks?\b/i },
  { of: /纪行|成就/, name: 'Feats', not: /achievement|\bjourney\b/i },
  { of: /^战技/, name: 'Tactics', not: /skills/i },
  { of: /贵族/, name: 'VIP', not: /noble/i },
  { of: /月卡/, name: 'Cards', not: /subscription/i },
  { of: /召唤兽/, name: 'Pets', not: /\bbeasts?\b|familiar/i },
  { of: /首领/, name: 'Boss', not: /\blords?\b/i },
  { of: /随从/, name: 'Follower', not: /\ball(y|ies)\b/i },
];

const currencies: readonly Name[] = [
  { of: /源初石/, name: 'Origin Stone', not: /diamonds?|gems?\b|primal|(?<!Origin )\bstones?\b/i },
  { of: /凡尼币/, name: 'Vani Coins', not: /\bgold\b/i },
  { of: /神契之币/, name: 'Divine Pact Ticket', not: /oath coin/i },
  { of: /召唤券/, name: 'Prayer Ticket', not: /summon/i },
];

const acts: readonly Name[] = [
  { of: /祈愿(?!台)|祈祷(?=.)|(?<=.)祈祷/, name: 'Prayer', not: /\bwish(es)?\b|make \d+ summons/i },
  { of: /充值|累充|连充/, name: 'Top Up', not: /recharge/i },
  { of: /签到/, name: 'Check in', not: /sign(ed)?[- ]in/i },
  { of: /分解(?!锁)/, name: 'Salvage', not: /decompos|dismantl|taken? apart/i },
  { of: /装备.*强化|强化.*装备|强化属性/, name: 'Enhancement', not: /strengthen/i },
];

const attributes: readonly Name[] = [
  { of: /生命(?!石|之泉)/, name: 'Health', not: /\bHP\b|hit points/i },
  { of: /防御/, name: 'Defence', not: /\bDEF\b|defense/i },
  { of: /暴击率/, name: 'Crit chance', not: /crit(ical)? rate|critical chance/i },
  { of: /吸血/, name: 'Life steal', not: /lifesteal|leech/i },
  { of: /普通攻击/, name: 'Basic attack', not: /(normal|common) attack/i },
];

export const NAMES: readonly Name[] = [...places, ...features, ...currencies, ...acts, ...attributes];
