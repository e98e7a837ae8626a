import type { FeatureName } from '#content/art/features';

type Lesson = readonly [sign: FeatureName, level: number, name: string, line: string, tip: string];

/** The side-line guide: three stages of four lessons. */
// biome-ignore format: one row a line
export const LESSONS: readonly Lesson[] = [
  ['manual', 1, '读懂手册', '每一章的任务都领完，就能拿到章节奖励。', '左侧的任务按钮会提醒你领奖。'],
  ['characters', 1, '培养同伴', '冒险日记可以让同伴升级。', '在先遣队里选择一位同伴。'],
  ['dungeon', 1, '探索地下城', '每一层都藏着宝箱与祭坛，别急着离开。', '小地图会标出你发现的一切。'],
  ['warehouse', 2, '整理仓库', '带回来的装备都存放在仓库里。', '用不上的装备可以分解。'],
  ['pets', 5, '驯服宠物', '怪物虚弱时，用魔力锁链捕捉它。', '出战前记得让宠物上阵。'],
  ['skills', 5, '搭配技能', '一次冒险可以携带三个技能。', '带一个治疗技能总不会错。'],
  ['forge', 6, '镶嵌宝石', '铁匠能把宝石镶进你的装备。', '多余的宝石可以合成。'],
  ['summon', 8, '召唤伙伴', '命运神祠会回应你的祈祷。', '十连祈祷必有收获。'],
  ['shop', 10, '逛逛商店', '商店的货物会定期补充。', '留意免费的礼包。'],
  ['exchange', 12, '兑换材料', '工坊收购各种材料。', '缺什么，就去换什么。'],
  ['abyss', 15, '挑战秘境', '秘境里的敌人远比地下城凶险。', '走得越深，奖励越好。'],
  ['rank', 20, '登上排行', '全城都在看着排行榜。', '看看高手们带了什么队伍。'],
];

export const LESSONS_A_STAGE = 4;

/** The task of a lesson; every fifth is a stage's grand reward. */
export const taskOf = (lesson: number): number => lesson + 1 + Math.floor(lesson / LESSONS_A_STAGE);
