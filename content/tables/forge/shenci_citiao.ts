/*
 * Turns a list of texts into rows numbered from 1.
 */
import { table } from '../kit/table';

const ENTRIES = [
  '攻击提高6%',
  '生命提高8%',
  '防御提高8%',
  '暴击率提高3%',
  '暴击伤害提高12%',
  '技能冷却缩短4%',
  '对首领伤害提高8%',
  '吸血提高2%',
];

/**
 * Every fourth entry, here ids 4 and 8, gets the pink colour.
 */
export default table(
  'mStove.parseShenCi3',
  ENTRIES.map((des, i) => ({ id: i + 1, des, colour: i % 4 === 3 ? '#ff00c6' : '#ec6a00' })),
);
