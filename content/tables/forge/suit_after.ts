/*
 * Derives the numbers of eight name prefixes from their position in the list.
 */
import { table } from '../kit/table';

const NAMES = ['微光的', '锐利的', '沉重的', '迅捷的', '嗜血的', '不屈的', '辉煌的', '永恒的'];

/**
 * Bonuses hang on the index, so reordering NAMES moves them: i = 4 gives id 5, maxdc 50 and blood
 * 100.
 */
export default table(
  'mSuitAfter.parseData',
  NAMES.map((name, i) => ({
    id: i + 1,
    name,
    quality: Math.min(7, i + 1),
    mindc: 8 * (i + 1),
    maxdc: 10 * (i + 1),
    mindef: 4 * (i + 1),
    maxdef: 5 * (i + 1),
    maxhp: 120 * (i + 1),
    crit: 20 * i,
    blood: i === 4 ? 100 : 0,
    ignore_attack: i === 1 ? 50 : 0,
    crit_hurt: i > 5 ? 300 : 0,
    huihun: i === 5 ? 80 : 0,
  })),
);
