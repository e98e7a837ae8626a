import type { MonsterRow } from '@/config/tables/BossConfig';
import { GameIds } from '@/core/const/GameIds';
import { clothOf, PETS, type Pet } from './cast';
import { CHAPTERS } from './world';

const monster = (id: number, name: string, type2: string, pet: Pet, scale: number): MonsterRow => ({
  id,
  name,
  type2,
  clothtid: clothOf(pet),
  element: pet.element,
  size: `${10000 * scale}|${10000 * scale}`,
  hazards: 0,
  buhuo: type2 === 'xiaoguai' ? 0 : 1,
  music: '',
});

const LORDS = '雾主 回声女王 永动机 守灯人 骨园丁 落雷者 菌后 余温之王 吞月者 无声主教 倒影 魔王'.split(' ');
const small = PETS.filter((pet) => pet.quality < 5);
const large = PETS.filter((pet) => pet.quality > 4);

/** The lord of each chapter: 110, 210, 310 … */
export const BOSSES: readonly MonsterRow[] = CHAPTERS.map(({ no }, i) => ({
  ...monster(100 * no + 10, LORDS[i]!, 'boss', large[i % large.length]!, 1.6),
  hazards: 3,
  music: 'ditu_boss',
}));

/** Four kinds of monsters a chapter, which can be captured, the lords, and what else walks about in a dungeon. */
export const MONSTERS: readonly MonsterRow[] = [
  ...CHAPTERS.flatMap(({ no }) =>
    [1, 2, 3, 4].map((kind) => {
      const pet = small[(3 * (no - 1) + kind - 1) % small.length]!;
      return monster(100 * no + kind, pet.name, 'xiaoguai', pet, 1);
    }),
  ),
  ...BOSSES,
  monster(90001, '宝箱怪', 'baoxiang', PETS[7]!, 1),
  monster(GameIds.BAOZANGXIAOTOU_ID1, '宝藏小偷', 'xiaotou', PETS[1]!, 1),
  monster(GameIds.BAOZANGXIAOTOU_ID2, '宝藏大盗', 'xiaotou', PETS[7]!, 1.2),
  monster(90201, '神秘商人', 'npc', PETS[4]!, 1),
  monster(90301, '召唤的幽灵', 'zhaohuan', PETS[17]!, 0.8),
  ...PETS.map((pet) => monster(91000 + pet.id, pet.name, 'chongwu', pet, 0.8)),
];
