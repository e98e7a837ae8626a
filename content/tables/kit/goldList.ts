import { gift } from './gifts';

/** The packs of the gold list that are sold for money, by the numbers of their pay ids. */
export const GOLD_LIST_PACKS = (
  [
    ['铜榜', 6],
    ['银榜', 12],
    ['金榜', 30],
    ['白金榜', 68],
    ['星榜', 98],
    ['神榜', 198],
  ] as const
).map(([name, yuan]) => ({
  name: `${name}礼包`,
  yuan,
  gift: gift(`210061;${2 * yuan}|210002;${10 * yuan}`, `${name}礼包`),
}));
