import { table } from './kit/table';

/** Qualities of elite monsters, each with the buff that it brings. */
const ELITES = [
  ['狂暴的', 2],
  ['钢铁的', 3],
  ['嗜血的', 5],
  ['再生的', 7],
  ['燃烧的', 9],
  ['极寒的', 10],
  ['带电的', 11],
  ['受诅咒的', 12],
  ['破甲的', 13],
  ['恐怖的', 14],
  ['时停的', 15],
  ['魔王注视的', 16],
] as const;

export default table(
  'jingying',
  ELITES.map(([name, buff], i) => ({ id: i + 1, name, eff: 7100 + (i % 8) + 1, buff })),
);
