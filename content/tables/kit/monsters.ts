import type { MonsterRow } from '@/config/tables/BossConfig';
import { GameIds } from '@/core/const/GameIds';
import { clothOf, PETS, type Pet } from './cast';
import { SUMMONED_BOSSES } from './summon';
import { CHAPTERS } from './world';

const monster = (id: number, name: string, type2: string, pet: Pet, scale: number): MonsterRow => ({
  id,
  name,
  type2,
  clothtid: clothOf(pet),
  element: pet.element,
  size: `${10000 * scale}|${10000 * scale * (pet.quality > 4 ? 2.5 : 1.5)}`,
  hazards: 0,
  buhuo: type2 === 'xiaoguai' ? 0 : 1,
  music: '',
});

export const LORDS = '雾主 回声女王 永动机 守灯人 骨园丁 落雷者 菌后 余温之王 吞月者 无声主教 倒影 魔王'.split(' ');
/** Their looks, by place among the large pets. */
const LORD_LOOKS = [0, 1, 2, 3, 4, 5, 6, 8, 7, 9, 10, 0];
const small = PETS.filter((pet) => pet.quality < 5);
const large = PETS.filter((pet) => pet.quality > 4);

/** Ids of monster rows; a chapter's small monsters are of the kinds 1 to 4. */
export const smallMonsterOf = (chapter: number, kind: number): number => 100 * chapter + kind;
export const bossOf = (chapter: number): number => 100 * chapter + 10;
export const petMonsterOf = (entry: number): number => 91000 + entry;
export const SMALL_KINDS = 4;
export const MIMIC = 90001;
export const CHEST = 90002;
export const WARDENS = [90401, 90402] as const;
export const SUMMONED_BEAST = 90301;

/** The lord of each chapter. */
export const BOSSES: readonly MonsterRow[] = CHAPTERS.map(({ no }, i) => ({
  ...monster(bossOf(no), LORDS[i]!, 'boss', large[LORD_LOOKS[i]!]!, 1.6),
  hazards: 3,
  music: 'ditu_boss',
}));

/** Four kinds of monsters a chapter, which can be captured, the lords, and what else walks about in a dungeon. */
export const MONSTERS: readonly MonsterRow[] = [
  ...CHAPTERS.flatMap(({ no }) =>
    [1, 2, 3, 4].map((kind) => {
      const pet = small[(3 * (no - 1) + kind - 1) % small.length]!;
      return monster(smallMonsterOf(no, kind), pet.name, 'xiaoguai', pet, 1);
    }),
  ),
  ...BOSSES,
  ...SUMMONED_BOSSES,
  { ...monster(MIMIC, '宝箱怪', 'baoxiang', PETS[7]!, 1), clothtid: 61001 },
  { ...monster(CHEST, '宝箱', 'baoxiang', PETS[7]!, 1), clothtid: 61001 },
  { ...monster(GameIds.BAOZANGXIAOTOU_ID1, '宝藏小偷', 'xiaotou', PETS[1]!, 1), clothtid: 61002 },
  { ...monster(GameIds.BAOZANGXIAOTOU_ID2, '宝藏大盗', 'xiaotou', PETS[7]!, 1.2), clothtid: 61003 },
  monster(WARDENS[0], '巡林看守', 'boss', PETS[22]!, 1.1),
  monster(WARDENS[1], '潮汐看守', 'boss', PETS[25]!, 1.1),
  monster(90201, '神秘商人', 'npc', PETS[4]!, 1),
  monster(SUMMONED_BEAST, '召唤的幽灵', 'zhaohuan', PETS[17]!, 0.8),
  ...PETS.map((pet) => monster(petMonsterOf(pet.id), pet.name, 'chongwu', pet, 0.8)),
];
