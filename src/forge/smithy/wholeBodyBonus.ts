/*
 * Turns a whole-body bonus state into display texts: a heading, the current tier and, where there
 * is one, the next. Strengthening and tempering share one path driven by a summed level and differ
 * only in their texts, while divine casting counts pieces at a level. In active states the
 * incoming `level` is the tier being worked towards, so the current tier is one below it.
 */
import { gettext } from '@/core/text/GetTextUtil';

export const BonusKind = { STRENGTHEN: 1, TEMPER: 2, DIVINE: 3 } as const;

export interface BonusTier {
  level: number;
  line: string;
}

/** One tier, or the current one beside the next. */
export interface BonusView {
  heading: string;
  now: BonusTier;
  next?: BonusTier;
  isLast?: boolean;
}

const LEVELS_PER_TIER = 80;
const LAST_TIER = 100;
const LAST_DIVINE_LEVEL = 200;
const PIECES = 9;

interface TotalTexts {
  heading: string;
  inactive(total: number): string;
  reached(threshold: number): string;
  next(threshold: number, total: number): string;
  last(total: number): string;
}

/**
 * A function, so that gettext runs on each call and not once when the module loads.
 */
const strengthenTexts = (): TotalTexts => ({
  heading: gettext('全身装备强化总等级'),
  inactive: (total) =>
    gettext('全身装备强化总等级([color=#ff0000]{0}[/color]/80)[color=#ff0000](未激活)[/color]', total),
  reached: (threshold) => gettext('全身装备强化总等级{0}({0}/{0})', threshold),
  // The rest parameter hands gettext one array, so the argument order sets the placeholders:
  // threshold is {0}, total is {1}.
  next: (...values) => gettext('全身装备强化总等级{0}({1}/{0})', values),
  // The second brace belongs to the translation key.
  last: (total) => gettext('全身装备强化总等级({0}/{0}})', total),
});

const temperTexts = (): TotalTexts => ({
  heading: gettext('全身装备淬炼总等级'),
  inactive: (total) =>
    gettext('全身装备淬炼总等级([color=#ff0000]{0}[/color]/80)[color=#ff0000](未激活)[/color]', total),
  reached: (threshold) => gettext('全身装备淬炼总等级{0}({0}/{0})', threshold),
  next: (...values) => gettext('全身装备淬炼总等级{0}({1}/{0})', values),
  last: (total) => gettext('全身装备淬炼总等级({0}/{0})', total),
});

/**
 * With level 3 and total 200, `now` is tier 2 at 160/160 and `next` is tier 3 at 200/240. The last
 * tier is recognised by a total of exactly 8000, and an active level above 100 gives null before
 * the total is looked at.
 */
function byTotal(texts: TotalTexts, isActive: boolean, level: number, total: number): BonusView | null {
  const { heading } = texts;
  if (!isActive) return { heading, now: { level, line: texts.inactive(total) } };
  if (level > LAST_TIER) return null;
  if (total === LEVELS_PER_TIER * LAST_TIER) {
    return { heading, now: { level: LAST_TIER, line: texts.last(total) }, isLast: true };
  }
  return {
    heading,
    now: { level: level - 1, line: texts.reached(LEVELS_PER_TIER * (level - 1)) },
    next: { level, line: texts.next(LEVELS_PER_TIER * level, total) },
  };
}

/**
 * With level 5 and 6 pieces, `now` reads +4 (9/9) and `next` reads +5 (6/9). At level 200 `next`
 * remains until all nine pieces count.
 */
function divine(isActive: boolean, level: number, pieces: number): BonusView {
  const heading = gettext('全身装备神铸加成');
  if (!isActive) {
    const line = gettext('全身装备神铸+1 （[color=#ff0000]{0}[/color]/9）[color=#ff0000]（未激活）[/color]', pieces);
    return { heading, now: { level, line } };
  }
  if (level === LAST_DIVINE_LEVEL && pieces === PIECES) {
    return { heading, now: { level, line: gettext('全身装备神铸+{0}  ({1}/{1})', [level, PIECES]) }, isLast: true };
  }
  return {
    heading,
    now: { level: level - 1, line: gettext('全身装备神铸+{0}({1}/{1})', [level - 1, PIECES]) },
    next: { level, line: gettext('全身装备神铸+{0}({1}/{2})', [level, pieces, PIECES]) },
  };
}

/** `value` is the total level, or the number of pieces at the divine-cast level. Null when there is no such tier. */
export function describeBonus(isActive: boolean, kind: number, level: number, value: number): BonusView | null {
  if (kind === BonusKind.DIVINE) return divine(isActive, level, value);
  if (kind === BonusKind.TEMPER) return byTotal(temperTexts(), isActive, level, value);
  return kind === BonusKind.STRENGTHEN ? byTotal(strengthenTexts(), isActive, level, value) : null;
}
