import { ON_HIT } from '../kit/affixes';
import { FX } from '../kit/fx';
import { table } from '../kit/table';

/** Qualities of elite monsters, each with the buff that explains it and the element of its aura. */
const ELITES = [
  ['狂暴的', 2, 1],
  ['钢铁的', 3, 5],
  ['嗜血的', 5, 8],
  ['再生的', 7, 6],
  ['燃烧的', ON_HIT + 9, 1],
  ['极寒的', ON_HIT + 10, 2],
  ['带电的', ON_HIT + 11, 3],
  ['受诅咒的', ON_HIT + 12, 8],
  ['破甲的', ON_HIT + 13, 4],
  ['恐怖的', ON_HIT + 14, 8],
  ['时停的', 15, 7],
  ['魔王注视的', ON_HIT + 16, 8],
] as const;

export default table(
  'jingying',
  ELITES.map(([name, buff, element], i) => ({ id: i + 1, name, eff: FX.aura(element), buff })),
);
