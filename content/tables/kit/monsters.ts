/*
 * Turns the pets of the cast into rows of the monster table. `monster` builds the common shape
 * from a pet's cloth, element and quality, and the spreads after it override single columns.
 * Chapter rows get their ids from the chapter number, so `smallMonsterOf` and `bossOf` must be
 * used wherever such a row is referred to. `MONSTERS` joins everything, `BOSSES` included.
 */
import type { MonsterRow } from '@/config/tables/BossConfig';
import { GameIds } from '@/core/const/GameIds';
import { clothOf, PETS, type Pet } from './cast';
import { SUMMONED_BOSSES } from './summon';
import { CHAPTERS } from './world';

/**
 * `size` holds two numbers, the second stretched by the pet's quality: a lord at scale 1.6 with a
 * large pet gets 16000|40000.
 */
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

/**
 * Matched to `CHAPTERS` by position, so the order matters and there must be a name for every
 * chapter.
 */
export const LORDS = '雾主 永动机 回声女王 守灯人 落雷者 骨园丁 菌后 余温之王 吞月者 无声主教 倒影 魔王'.split(' ');
/** Bodies that were made for a lord, with its element. */
export const LORD_BODIES = {
  雾主: { body: 50201, element: 2 },
  回声女王: { body: 50202, element: 4 },
  永动机: { body: 50203, element: 5 },
  守灯人: { body: 50204, element: 2 },
  骨园丁: { body: 50205, element: 6 },
  菌后: { body: 50207, element: 6 },
  余温之王: { body: 50208, element: 1 },
  无声主教: { body: 50210, element: 7 },
  魔王: { body: 50212, element: 8 },
} as const;
/** The large pets that the others look like. */
const LORD_LOOKS: Readonly<Record<string, string>> = { 落雷者: '雷角犀', 吞月者: '噬月黑龙', 倒影: '影刃豹' };
const small = PETS.filter((pet) => pet.quality < 5);
const large = PETS.filter((pet) => pet.quality > 4);

/** Ids of monster rows; a chapter's small monsters are of the kinds 1 to 4. */
export const smallMonsterOf = (chapter: number, kind: number): number => 100 * chapter + kind;
/**
 * The 10 keeps lords clear of the small kinds: chapter 3 has 301 to 304 and 310.
 */
export const bossOf = (chapter: number): number => 100 * chapter + 10;
export const petMonsterOf = (entry: number): number => 91000 + entry;
/**
 * Must agree with the list of kinds written out in `MONSTERS`.
 */
export const SMALL_KINDS = 4;
export const MIMIC = 90001;
export const CHEST = 90002;
export const WARDENS = [90401, 90402] as const;
export const SUMMONED_BEAST = 90301;

/** The lord of each chapter. */
export const BOSSES: readonly MonsterRow[] = CHAPTERS.map(({ no }, i) => {
  const name = LORDS[i]!;
  // False for a lord without a body; spreading that changes nothing, so the look's cloth and
  // element remain.
  const own = name in LORD_BODIES && LORD_BODIES[name as keyof typeof LORD_BODIES];
  const look = large.find((pet) => pet.name === LORD_LOOKS[name]) ?? large[0]!;
  return {
    ...monster(bossOf(no), name, 'boss', look, 1.6),
    ...(own && { clothtid: own.body, element: own.element }),
    music: 'ditu_boss',
  };
});

/** Four kinds of monsters a chapter, which can be captured, the lords, and what else walks about in a dungeon. */
export const MONSTERS: readonly MonsterRow[] = [
  ...CHAPTERS.flatMap(({ no }) =>
    [1, 2, 3, 4].map((kind) => {
      // Steps by three for four kinds, so neighbouring chapters share one: chapter 1 takes
      // positions 0 to 3, chapter 2 takes 3 to 6.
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
