import { JueseRule } from '../JueseRule';

export const LEVELS_PER_AWAKENING = 10;

type Growth = { level: number; jx_num: number };

export const isAwakeningDue = ({ level, jx_num }: Growth): boolean =>
  level % LEVELS_PER_AWAKENING === 0 && jx_num < level / LEVELS_PER_AWAKENING;

export const levelCap = ({ jx_num }: Growth, playerLevel: number): number =>
  Math.min(LEVELS_PER_AWAKENING * (jx_num + 1), JueseRule.max_role_level, playerLevel);

/** The level over the cap that so many awakenings give; "MAX" after the last one. */
export const levelOfCap = (level: number, awakenings: number): string =>
  awakenings < JueseRule.max_role_jx ? `${level}/${LEVELS_PER_AWAKENING * (awakenings + 1)}` : 'MAX';
