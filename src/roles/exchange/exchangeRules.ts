import { LocalConfig } from '@/config/archive/LocalConfig';
import type { RoleRow, RoleSkillRow } from '@/config/tables/roleRows';
import type { RoleRecord } from '../roleMessages';

type Slots = Readonly<Record<number, number>>;

export interface Candidate {
  record: Pick<RoleRecord, 'js_id' | 'jihuo' | 'level' | 'bansheng'>;
  row: RoleRow;
}

export interface ListedSkill {
  skillData: RoleSkillRow | undefined;
  type: number;
  level: number;
}

export const ALL = 0;
export const MAIN_SLOT = 1;
export const Stars = { FOUR: 4, FIVE_OR_MORE: 5 } as const;

/** Those in the line-up, the other owned ones, the rest. Owned ones go by companion mark and stars, then all by id. */
export function inExchangeOrder(candidates: readonly Candidate[], lineUp: readonly number[]): Candidate[] {
  const rank = ({ record }: Candidate) => {
    if (record.jihuo !== 1) return 2;
    return lineUp.includes(record.js_id) ? 0 : 1;
  };
  const byMerit = (a: Candidate, b: Candidate) =>
    a.record.jihuo === 1 ? b.record.bansheng - a.record.bansheng || b.row.star - a.row.star : 0;
  return candidates.toSorted((a, b) => rank(a) - rank(b) || byMerit(a, b) || a.record.js_id - b.record.js_id);
}

export function passesFilters({ att, star }: RoleRow, element: number, stars: number): boolean {
  const hasStars = stars === Stars.FIVE_OR_MORE ? star >= stars : Number(star) === stars;
  return (element === ALL || Number(att) === element) && (stars === ALL || hasStars);
}

/** The former main character leaves; a follower that takes its place leaves an empty slot. */
export const ledBy = (characters: Slots, id: number): Slots => ({
  ...Object.fromEntries(Object.entries(characters).filter(([, other]) => Number(other) !== id)),
  [MAIN_SLOT]: id,
});

/** A character's skills by type; one that is not learned yet is listed at level 1. */
export const listedSkills = (record: RoleRecord | null | undefined): ListedSkill[] =>
  Object.entries(record?.skill ?? {}).map(([type, state]) => {
    const level = state.level || 1;
    return { skillData: LocalConfig.mRole.getRoleSkillByType(record!.js_id, type, level), type: Number(type), level };
  });
