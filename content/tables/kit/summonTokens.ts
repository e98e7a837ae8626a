/** The tokens of the boss-summon events: two kinds of tickets, the points, and what their shops take. */
export const SUMMON_TOKENS = {
  xingHong: { goldTicket: 215001, ticket: 215002, points: 215003, coin: 215004 },
  lingJian: { goldTicket: 215011, ticket: 215012, points: 215013, coin: 215014 },
} as const;

export type SummonEventName = keyof typeof SUMMON_TOKENS;
