/** What a task counts; stages are those of the chapter that the task names. */
// biome-ignore format: one block
export const Goal = {
  stages: 1, weapon: 2, roleLevel: 3, draws: 4, kills: 5, captures: 6, gems: 7, evolutions: 8, purchases: 9, level: 10,
  roles: 11, petLevel: 12, smelted: 13, arrive: 14,
} as const;

/**
 * One line of the handbook. `kind` takes a value of `Goal`, but its type is a plain number, so the
 * compiler accepts any other number as well. What `count` means depends on the kind: for
 * `Goal.kills`, 300 is a number of monsters, while for `Goal.roleLevel`, 10 is the level to reach.
 * With `Goal.stages`, `param` is the chapter, so 5 and 1 together ask for five stages of chapter
 * 1. The text is not built from the numbers: whoever changes a count must also change the number
 * written in the sentence. `module` is empty for the arrival task.
 */
type Task = readonly [text: string, kind: number, count: number, module: string, param?: number];

/** The adventure handbook by chapters; task 2 of all asks for a weapon. */
export const HANDBOOK: readonly (readonly Task[])[] = [
  [
    ['抵达自由之城洛瑟', Goal.arrive, 1, ''],
    ['装备一把武器', Goal.weapon, 1, 'cangku'],
    ['通关黑雾幽谷第一关', Goal.stages, 1, 'dungeons', 1],
    ['同伴达到2级', Goal.roleLevel, 2, 'jueseentry'],
    ['击败10只怪物', Goal.kills, 10, 'dungeons'],
  ],
  [
    ['通关黑雾幽谷', Goal.stages, 5, 'dungeons', 1],
    ['祈祷2次', Goal.draws, 2, 'chouka', 5],
    ['捕捉1只怪物', Goal.captures, 1, 'dungeons'],
    ['同伴达到10级', Goal.roleLevel, 10, 'jueseentry'],
    ['玩家等级达到6级', Goal.level, 6, 'dungeons'],
  ],
  [
    ['通关锈铁矿坑', Goal.stages, 5, 'dungeons', 2],
    ['镶嵌3颗宝石', Goal.gems, 3, 'zhuangbei'],
    ['召唤兽达到5级', Goal.petLevel, 5, 'chongwuxt2'],
    ['在商店购物3次', Goal.purchases, 3, 'shop'],
    ['拥有4位同伴', Goal.roles, 4, 'chouka'],
  ],
  [
    ['通关恸哭回廊', Goal.stages, 5, 'dungeons', 3],
    ['击败300只怪物', Goal.kills, 300, 'dungeons'],
    ['分解10件装备', Goal.smelted, 10, 'cangku'],
    ['召唤兽升阶2次', Goal.evolutions, 2, 'chongwuxt2'],
    ['玩家等级达到20级', Goal.level, 20, 'dungeons'],
  ],
  [
    ['通关沉睡湖底', Goal.stages, 5, 'dungeons', 4],
    ['同伴达到30级', Goal.roleLevel, 30, 'jueseentry'],
    ['祈祷30次', Goal.draws, 30, 'chouka'],
    ['捕捉5只怪物', Goal.captures, 5, 'dungeons'],
    ['镶嵌8颗宝石', Goal.gems, 8, 'zhuangbei'],
  ],
  [
    ['通关雷鸣高塔', Goal.stages, 5, 'dungeons', 5],
    ['分解40件装备', Goal.smelted, 40, 'cangku'],
    ['召唤兽达到20级', Goal.petLevel, 20, 'chongwuxt2'],
    ['拥有6位同伴', Goal.roles, 6, 'chouka'],
    ['玩家等级达到40级', Goal.level, 40, 'dungeons'],
  ],
  [
    ['玩家等级达到60级', Goal.level, 60, 'dungeons'],
    ['击败1500只怪物', Goal.kills, 1500, 'dungeons'],
    ['祈祷100次', Goal.draws, 100, 'chouka'],
    ['捕捉15只怪物', Goal.captures, 15, 'dungeons'],
    ['在商店购物10次', Goal.purchases, 10, 'shop'],
  ],
];
