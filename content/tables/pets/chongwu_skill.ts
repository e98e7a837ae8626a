/*
 * Builds the skill table from each pet's own skill as type 1, the basic attack as type 2 and the
 * general skills as type 3.
 */
import type { SkillIcon } from '#content/art/signs';
import { classOf, PETS } from '../kit/cast';
import { BASIC_ATTACK, CLASS_SKILLS, GENERAL_SKILLS, OWN_SKILLS, petSkillIcon } from '../kit/pets';
import { table } from '../kit/table';

/**
 * The text and growth fields are left empty but present, so these rows have the same keys as the
 * pets' own.
 */
const common = (id: number, kind: number, name: string, icon: SkillIcon) => ({
  id,
  skill_name: name,
  skill_type: kind,
  skill_icon: petSkillIcon(icon),
  ...{ skill_jysm: '', skill_jh: '', skill_jx1: '', skill_jx2: '', skill_jx3: '' },
});

/** Every pet has a skill of its own, under the pet's id; the others are common to all. */
export default table('mPet.parsePetSkill', [
  ...PETS.map((pet, i) => {
    // Classes count from 1, the list from 0. OWN_SKILLS is read by the pet's position instead, so
    // it has to keep the order of PETS.
    const { icons, text, values, awakenings } = CLASS_SKILLS[classOf(pet) - 1]!;
    return {
      id: pet.id,
      skill_name: OWN_SKILLS[i]![0],
      skill_type: 1,
      skill_icon: icons.map(petSkillIcon).join(';'),
      skill_jysm: text,
      skill_jh: values,
      skill_jx1: awakenings[0],
      skill_jx2: awakenings[1],
      skill_jx3: awakenings[2],
    };
  }),
  common(BASIC_ATTACK, 2, '普通攻击', 'claw'),
  ...GENERAL_SKILLS.map(({ id, name, icon }) => common(id, 3, name, icon)),
]);
