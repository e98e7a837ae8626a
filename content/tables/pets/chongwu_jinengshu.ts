import type { SkillIcon } from '#content/art/signs';
import { bookOf, PETS } from '../kit/cast';
import { BOOKS, lessonOf, RANKS } from '../kit/items';
import { callOf, OWN_SKILLS, petSkillIcon } from '../kit/pets';
import { table } from '../kit/table';

/** The sign of what each book teaches. */
const SIGNS = [
  'bite',
  'stoneSkin',
  'haste',
  'bloom',
  'heavySlash',
  'taunt',
  'thorns',
  'lifesteal',
  'shield',
  'rage',
  'holyLight',
  'curse',
] as const satisfies readonly SkillIcon[];

export default table('mPet.parsePetSkill2', [
  ...BOOKS.flatMap((book, i) =>
    RANKS.map((rank, place) => ({
      id: 10 * (i + 1) + place,
      name: `${rank}${book}`,
      type: place + 1,
      skill_icon: petSkillIcon(SIGNS[i]!),
      explain: lessonOf(i, place),
      goodsid: bookOf(i, place),
      group_id: i + 1,
    })),
  ),
  // No book teaches a pet's own skill; fights only call out its name.
  ...PETS.map((pet, i) => ({
    id: callOf(pet),
    name: OWN_SKILLS[i]![0],
    ...{ type: 0, skill_icon: '', explain: '', goodsid: 0, group_id: 0 },
  })),
]);
