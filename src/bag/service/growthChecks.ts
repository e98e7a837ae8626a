/*
 * Answers whether a pet can evolve or a skill can rise, by comparing the configured cost of the
 * next step with what the bag service holds. Both checks only read, and a missing next step gives
 * false.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { AnswerOf } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';

/** The goods ids of the pills that raise the player's level. */
export const LEVEL_PILLS = { from: 196200, to: 196209 } as const;

/** Whether the player holds all of a cost "id;count|id;count". */
const canAfford = (cost: string): boolean =>
  toParts(cost, '|').every((part) => {
    const [entry = 0, count] = toParts(part);
    return GameService.bag.getItemcountByBaseid(entry) >= Number(count);
  });

export function canEvolvePet({ entry, jinhua, level }: AnswerOf<1913>): boolean {
  // The ladder is the second part of the pet's `jinhua` text: "5|2" gives 2. Without a row or
  // second part it is 1.
  const ladder = toParts(LocalConfig.mPet.getPetConfigById(entry)?.jinhua, '|')[1] ?? 1;
  const step = LocalConfig.mPet.getJinhuaInfoByTypeLevel(ladder, jinhua);
  return !!step && level >= Number(step.limit) && canAfford(step.xiaohao);
}

export function canRaiseSkill({ js_id, jihuo, skill }: AnswerOf<12332>): boolean {
  if (jihuo !== 1) return false;
  return Object.entries(skill ?? {}).some(([type, { level }]) => {
    const next = LocalConfig.mRole.getRoleSkillByType(js_id, type, level + 1);
    return !!next && canAfford(next.need);
  });
}
