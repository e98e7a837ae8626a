import { gettext } from '@/core/text/GetTextUtil';
import { chanceOf, type PartyChance, percentages } from './chanceRules';
import type { PaiQianInfo } from './PaiQianInfo';
import type { PaiQianPoint } from './PaiQianPoint';

/** The chance of these characters on a stronghold's mission. Marks the traits that they answer. */
export function partyChance(point: PaiQianPoint, party: readonly number[], { jsAll }: PaiQianInfo): PartyChance {
  const members = party.map((id) => jsAll[id]).filter((member) => member !== undefined);
  return chanceOf(
    members.map(({ traits, gailvDic }) => ({ ...traits, base: gailvDic[point.level]?.base ?? 0 })),
    point.level,
    point.factorData,
    point.match_gailv,
  );
}

/** Tells the chance of success, with that of the extra reward. */
export function showProbText(line: { text: string }, chance = 0, isTurned = false): void {
  line.text = gettext(
    '成功概率：[color=#33dd57]{0}[/color]%(获得额外奖励：[color=#33dd57]{1}[/color]%)',
    percentages(chance, isTurned),
  );
}
