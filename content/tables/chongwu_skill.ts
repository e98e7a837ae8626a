import { classOf, PETS } from './kit/cast';
import { CLASS_SKILLS, OWN_SKILLS, petSkillIcon } from './kit/pets';
import { table } from './kit/table';

/** Every pet has a skill of its own, under the pet's id. */
export default table(
  'mPet.parsePetSkill',
  PETS.map((pet, i) => {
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
);
