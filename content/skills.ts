import { BOSS_SKILL_ELEMENTS, FX } from './tables/kit/fx';

/** Attributes of the elements of the skill document; see `L_Skill` and `L_Skill_Effect`. */
type Attributes = Readonly<Record<string, string | number>>;

export interface SkillSource {
  row: Attributes;
  stages: readonly Attributes[];
}

/** What a cast shows: a circle under the caster, a bolt to the target, and the strike on it. */
export default Object.entries(BOSS_SKILL_ELEMENTS).map(
  ([id, element]): SkillSource => ({
    row: { id, type: 1, level: 1, cd: 8000, gtime: 16 },
    stages: [
      { s: 1, r: FX.cast(element), iar: 1 },
      { s: 2, r: FX.bolt(element), d: 300, iar: 2, rotation: 1 },
      { s: 3, r: FX.strike(element), iar: 1 },
    ],
  }),
);
