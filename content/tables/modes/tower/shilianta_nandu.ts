/*
 * Makes three difficulty rows whose ids and pictures follow the order of LEVELS. The reward
 * factors in the tips repeat the 1, 1.5 and 2 of the portal gifts.
 */
import { table } from '#content/tables/kit/table';

const LEVELS = [
  ['普通难度', '0', '怪物属性不变，奖励1倍', '月光温柔，梦也很浅。适合第一次走进梦境的人。'],
  ['困难难度', '1|0_5_5', '怪物属性提高50%，奖励1.5倍', '云遮住了半个月亮。梦里的东西开始认得你了。'],
  ['地狱难度', '1|1_0_28', '怪物属性提高100%，奖励2倍', '月亮是红色的。不要回头，也不要答应任何人。'],
] as const;

export default table(
  'mSLD.parseNanduData',
  LEVELS.map(([tips1, tiaojian, tips, text], i) => ({
    id: i + 1,
    icon: `nd_${i + 1}`,
    icon1: `nd_${i + 1}s`,
    text,
    tips,
    tips1,
    tiaojian,
    pfdh: '',
  })),
);
