type Quest = readonly [kind: number, title: string, text: string, count: number, jump: string];

/**
 * The main line, from quest 101 on: kind 1 counts the stages of the chapter that it leads to, kinds 101 to 104 are done
 * inside the dungeon, and 303 counts its abyss floors from 50. The jump is a module and its parameter.
 */
export const QUESTS: readonly Quest[] = [
  [1, '雾中来信', '通关黑雾幽谷第一关', 1, 'dungeons;1'],
  [2, '趁手的家伙', '装备一件武器', 1, 'cangku;0'],
  [101, '清理道路', '在地下城击败10只怪物', 10, 'dungeons;1'],
  [3, '日记的用处', '将一位同伴升到5级', 5, 'jueseentry;0'],
  [1, '幽谷之主', '通关黑雾幽谷', 5, 'dungeons;1'],
  [4, '命运神祠的回应', '祈祷1次', 1, 'chouka;5'],
  [5, '敲敲打打', '镶嵌1颗宝石', 1, 'zhuangbei;0'],
  [6, '毛茸茸的战友', '将一只召唤兽升到5级', 5, 'chongwuxt2;0'],
  [1, '机器停下的那天', '通关锈铁矿坑', 5, 'dungeons;2'],
  [103, '魔力锁链', '在地下城捕捉2只怪物', 2, 'dungeons;2'],
  [3, '十级的约定', '将一位同伴升到10级', 10, 'jueseentry;0'],
  [8, '第一次觉醒', '觉醒一位同伴', 1, 'jueseentry;0'],
  [1, '回廊的答案', '通关恸哭回廊', 5, 'dungeons;3'],
  [9, '推开那扇门', '到达月神梦境第5层', 5, 'trialtower;0'],
  [10, '往下看', '到达无光深渊第10层', 10, 'wuguangshenyuan;0'],
  [104, '听完的预言', '在地下城完成3个预言', 3, 'dungeons;4'],
  [1, '湖底的灯', '通关沉睡湖底', 5, 'dungeons;4'],
  [303, '更深的地方', '到达无光深渊第60层', 60, 'wuguangshenyuan;0'],
  [102, '会眨眼的箱子', '在地下城打开5个宝箱', 5, 'dungeons;2'],
  [7, '派出去看看', '完成1次派遣', 1, 'jiayuanxitong;0'],
];

export const FIRST_QUEST = 101;
