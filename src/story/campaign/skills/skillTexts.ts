/*
 * Fills in the numbers that the campaign's skill screens show. `explanationOf` and `offerOf` both
 * end in `describe` and differ only in the factor they pass for `num_x2`; the other two functions
 * format counters and durations.
 */
import type { LocalConfig } from '@/config/archive/LocalConfig';
import { gettext } from '@/core/text/GetTextUtil';
import { TimeTexts } from '@/core/text/TimeTexts';

export type SkillRow = NonNullable<(typeof LocalConfig.zhengzhan_jn)[number]>;
type Numbers = Pick<SkillRow, 'skill_xxsm' | 'num_x1' | 'num_x2'>;

export const SKILL_ICONS = 'zhengzhan_jn';
const SECONDS_A_DAY = 86_400;

function describe({ skill_xxsm, num_x1, num_x2 }: Numbers, critMultiplier: number, secondFactor: number): string {
  // A positive `num_x1` wins and `num_x2` is then ignored: 500 with multiplier 10000 gives +5.00
  // from both callers. Otherwise `num_x2` counts, so 2000 at multiplier 15000 is offered as +3.00.
  const value = num_x1 > 0 ? ((num_x1 / 10_000) * critMultiplier) / 100 : (num_x2 / 1000) * secondFactor;
  return skill_xxsm.replace('+Y', value > 0 ? `+${value.toFixed(2)}` : '+0');
}

/** The explanation and the selection scale a skill's second number differently. */
export const explanationOf = (skill: Numbers, critMultiplier: number): string =>
  describe(skill, critMultiplier, critMultiplier);

export const offerOf = (skill: Numbers, critMultiplier: number): string =>
  describe(skill, critMultiplier, critMultiplier / 10_000);

/** "done/total", with the first number green once it has reached the second. */
export function counterText(counter: string): string {
  const [done = '', total = ''] = String(counter).split('/');
  return `[color=${done === total ? '#32CD32' : '#DC143C'}]${done}[/color]/${total}`;
}

/**
 * 90061 seconds are 1 day, and the remaining 3661 go to `SecondToTime`.
 */
export const periodText = (seconds: number): string =>
  gettext('{0}天{1}', [Math.floor(seconds / SECONDS_A_DAY), TimeTexts.SecondToTime(seconds % SECONDS_A_DAY)]);
