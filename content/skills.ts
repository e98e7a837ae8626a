import { FX } from './tables/kit/fx';

/** Attributes of the elements of the skill document; see `L_Skill` and `L_Skill_Effect`. */
type Attributes = Readonly<Record<string, string | number>>;

export interface SkillSource {
  row: Attributes;
  stages: readonly Attributes[];
}

/** The elements of the monsters' skills 9001 to 9010. */
const ELEMENTS = [5, 1, 8, 2, 6, 3, 8, 1, 5, 7];

/** What a cast shows: a circle under the caster, a bolt to the target, and the strike on it. */
export default ELEMENTS.map(
  (element, i): SkillSource => ({
    row: { id: 9001 + i, type: 1, level: 1, cd: 8000, gtime: 16 },
    stages: [
      { s: 1, r: FX.cast(element), iar: 1 },
      { s: 2, r: FX.bolt(element), d: 300, iar: 2, rotation: 1 },
      { s: 3, r: FX.strike(element), iar: 1 },
    ],
  }),
);
