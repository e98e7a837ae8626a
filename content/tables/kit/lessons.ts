import type { FeatureName } from '#content/art/features';

/** The side-line guide: three stages of four lessons. */

/** Where a lesson leads in the hub: a rectangle, the step's scale mode, and the kind of its arrow. */
type Entrance = readonly [x: number, y: number, width: number, height: number, scaleMode: number, arrow: number];

export const Arrow = { down: 1, left: 2 } as const;
const inBottomBar = (index: number): Entrance => [578 + 100 * index, 622, 88, 92, 2, Arrow.down];
const inTown = (x: number, y: number, width: number, height: number): Entrance => [x, y, width, height, 3, Arrow.down];

export interface Lesson {
  sign: FeatureName;
  level: number;
  /** The row of `gongneng` by which a stage of the dungeon unlocks the feature. */
  lock?: number;
  /** The task, as its card names it; six characters fit on the line. */
  name: string;
  line: string;
  /** Beside the arrow. */
  tip: string;
  /** What the hero sets out to do. */
  resolve: string;
  entrance: Entrance;
}

// biome-ignore format: one row a lesson
export const LESSONS: readonly Lesson[] = [
  { sign: 'manual', level: 1, name: '读懂手册', entrance: [8, 108, 88, 84, 1, Arrow.left],
    line: '每一章的任务都领完，就能拿到章节奖励。', tip: '左侧的任务按钮会提醒你领奖。', resolve: '记住了！回进阶指引领奖吧。' },
  { sign: 'characters', level: 1, name: '让同伴升级', entrance: inBottomBar(0),
    line: '冒险日记可以让同伴升级。', tip: '同伴们都在先遣队里。', resolve: '选一位同伴，打开详情，让他升一级。' },
  { sign: 'dungeon', level: 1, name: '攻克地下城', entrance: inTown(765, 170, 280, 280),
    line: '每一层都藏着宝箱与祭坛，别急着离开。', tip: '从这扇门进入地下城。', resolve: '挑一关，打到最后！' },
  { sign: 'warehouse', level: 2, name: '分解旧装备', entrance: inBottomBar(3),
    line: '带回来的装备都存放在仓库里。', tip: '去仓库看看你的收获。', resolve: '把用不上的装备分解掉吧。' },
  { sign: 'pets', level: 5, lock: 12, name: '升级召唤兽', entrance: inBottomBar(1),
    line: '战斗中可以用魔力锁链捕捉小怪。', tip: '捉到的召唤兽住在这里。', resolve: '挑一只召唤兽，喂到它升级。' },
  { sign: 'skills', level: 5, name: '提升技能', entrance: inBottomBar(4),
    line: '一次冒险可以携带三个技能。', tip: '在这里学习和提升技能。', resolve: '学一个新技能，或者把旧的练得更强。' },
  { sign: 'forge', level: 6, lock: 1, name: '镶嵌宝石', entrance: inTown(385, 447, 225, 182),
    line: '铁匠能把宝石镶进你的装备。', tip: '铁匠铺就在街角。', resolve: '把装备放上铁砧，镶一颗宝石。' },
  { sign: 'summon', level: 8, lock: 2, name: '向神祠祈祷', entrance: inTown(385, 255, 200, 195),
    line: '命运神祠会回应你的祈祷。', tip: '新的同伴在神祠里等你。', resolve: '在“常驻祈祷”里祈祷一次吧！' },
  { sign: 'shop', level: 10, name: '买一件商品', entrance: inTown(615, 452, 195, 177),
    line: '商店的货物会定期补充。', tip: '进杂货铺逛一逛。', resolve: '买点用得上的东西吧。' },
  { sign: 'exchange', level: 12, name: '兑换材料', entrance: inTown(1010, 447, 210, 182),
    line: '工坊收购各种材料。', tip: '缺什么，就去换什么。', resolve: '用多余的材料换点东西。' },
  { sign: 'abyss', level: 15, name: '挑战秘境', entrance: inTown(597, 290, 160, 160),
    line: '秘境里的敌人远比地下城凶险。', tip: '走得越深，奖励越好。', resolve: '选一处秘境，闯一闯！' },
  { sign: 'rank', level: 20, name: '查看排行榜', entrance: inTown(1050, 200, 150, 250),
    line: '全城都在看着排行榜。', tip: '看看高手们带了什么队伍。', resolve: '总有一天，我的名字也会在上面。' },
];

export const LESSONS_A_STAGE = 4;

/** The task of a lesson; every fifth is a stage's grand reward. */
export const taskOf = (lesson: number): number => lesson + 1 + Math.floor(lesson / LESSONS_A_STAGE);
