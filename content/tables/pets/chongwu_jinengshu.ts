import type { SkillIcon } from '#content/art/signs';
import { BOOKS, bookOf, RANKS } from '../kit/items';
import { petSkillIcon } from '../kit/pets';
import { table } from '../kit/table';

/** What each book teaches, with its strength on the three ranks. */
const SKILLS: readonly (readonly [SkillIcon, (rank: number) => string])[] = [
  ['bite', (rank) => `普通攻击的伤害提高${[10, 20, 35][rank]}%。`],
  ['stoneSkin', (rank) => `受到的伤害降低${[5, 10, 18][rank]}%。`],
  ['haste', (rank) => `攻击速度提高${[8, 15, 25][rank]}%。`],
  ['bloom', (rank) => `每5秒恢复${[1, 2, 4][rank]}%生命。`],
  ['heavySlash', (rank) => `攻击无视目标${[5, 10, 20][rank]}%的防御。`],
  ['taunt', (rank) => `进入战斗时吸引敌人${[2, 3, 5][rank]}秒。`],
  ['thorns', (rank) => `反弹${[5, 10, 18][rank]}%受到的伤害。`],
  ['lifesteal', (rank) => `造成伤害时恢复其中${[3, 6, 10][rank]}%的生命。`],
  ['shield', (rank) => `为主战角色承担${[5, 8, 15][rank]}%的伤害。`],
  ['rage', (rank) => `生命低于50%时，攻击提高${[15, 25, 40][rank]}%。`],
  ['holyLight', (rank) => `对暗属性敌人的伤害提高${[10, 18, 30][rank]}%。`],
  ['curse', (rank) => `攻击有${[5, 10, 15][rank]}%几率使敌人沉默1秒。`],
];

export default table(
  'mPet.parsePetSkill2',
  BOOKS.flatMap((book, i) =>
    RANKS.map((rank, place) => ({
      id: 10 * (i + 1) + place,
      name: `${rank}${book}`,
      type: place + 1,
      skill_icon: petSkillIcon(SKILLS[i]![0]),
      explain: SKILLS[i]![1](place),
      goodsid: bookOf(i, place),
      group_id: i + 1,
    })),
  ),
);
