import type { SkillIcon } from '#content/art/signs';
import { bookOf } from '../kit/cast';
import { BOOKS, lessonOf, RANKS } from '../kit/items';
import { petSkillIcon } from '../kit/pets';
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

export default table(
  'mPet.parsePetSkill2',
  BOOKS.flatMap((book, i) =>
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
);
