/*
 * Flattens categories, series and steps into one row per achievement. Position decides the id, the
 * category number, the score and the size of the gift, so new series belong at the end of their
 * category and new categories at the end of the list; anything else renumbers existing
 * achievements.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** What is counted, with a name for each step and the counts that earn them; X stands for the count. */
type Series = readonly [key: string, text: string, names: string, goals: readonly number[]];

/** By category: gathering, challenges, equipment, abilities, growth, gacha, fights. */
const CATEGORIES: readonly (readonly Series[])[] = [
  [
    ['login', '累计登录X天', '常客 老街坊 半个本地人', [7, 30, 100]],
    ['gold', '累计获得X凡尼币', '第一桶金 小有积蓄 金库守护者', [100_000, 1_000_000, 10_000_000]],
    ['buy', '在商店买下X件商品', '逛街 熟客 掌柜的心头好', [10, 100, 500]],
  ],
  [
    ['dxc', '通关地下城X关', '初入黑暗 深入浅出 魔王的邻居', [5, 25, 50]],
    ['shenyuan', '到达无光深渊第X层', '往下看 无光之地 与黑暗对视', [10, 50, 140]],
    ['wujin', '通过无尽噩梦X夜', '好梦 噩梦 不再做梦', [3, 15, 45]],
  ],
  [
    ['equip_epic', '获得X件史诗装备', '像样的家伙 武库 收藏家', [1, 20, 100]],
    ['gem', '镶嵌X颗宝石', '点缀 珠光宝气 行走的宝箱', [3, 12, 30]],
    ['salvage', '分解X件装备', '断舍离 废品大王 万物归尘', [30, 200, 1000]],
    ['equip', '更换装备X次', '试穿 讲究人 衣架子', [10, 50, 200]],
  ],
  [
    ['skill', '技能总等级达到X级', '学徒 行家 大师', [10, 40, 80]],
    ['level', '玩家等级达到X级', '新人 老手 传奇', [10, 40, 80]],
    ['win', '完成X次冒险', '平安归来 风雨无阻 以路为家', [20, 150, 600]],
  ],
  [
    ['role_lv', '将X位同伴升到20级', '左膀右臂 小队 军团', [1, 5, 12]],
    ['pet', '拥有X只召唤兽', '有个伴 热闹的院子 动物园长', [3, 10, 25]],
    ['pet_lv', '将一只召唤兽升到X级', '长大了 独当一面 兽王', [40, 45, 50]],
    ['evolve', '召唤兽升阶X次', '蜕变 脱胎换骨 进化的尽头', [5, 40, 100]],
  ],
  [
    ['chouka', '祈祷X次', '初次祈祷 虔诚 命运的常客', [10, 100, 500]],
    ['role', '拥有X位同伴', '相遇 相伴 群星', [5, 10, 15]],
    ['capture', '在地下城捕捉X只怪物', '手到擒来 驯兽师 一个不留', [10, 50, 200]],
  ],
  [
    ['kill', '击败X只怪物', '清道夫 猎人 灾难', [100, 2000, 20_000]],
    ['boss', '击败X次首领', '挑战者 屠龙者 魔王退治', [1, 30, 200]],
  ],
];

/**
 * Names are split at spaces, so a name can't contain one, and each series needs as many names as
 * goals. Scores and gifts are likewise laid out for three steps.
 */
export default table(
  'mTask.parseAchieve',
  CATEGORIES.flatMap((all, category) =>
    all.flatMap(([key, text, names, goals], series) =>
      goals.map((goal, step) => {
        // The third step of wujin, in the second category and third series, gets 2000 + 20 + 3 =
        // 2023. An eleventh step would run into the ids of the next series.
        const id = 1000 * (category + 1) + 10 * series + step + 1;
        // Steps after the first point to the one before through show, so 2023 holds 2022, while a
        // first step holds 0. Only the first X in a text is replaced.
        return {
          id,
          item: category + 1,
          show: step ? id - 1 : 0,
          score: [5, 10, 20][step],
          canshu: `${key};${goal}`,
          task_name: names.split(' ')[step],
          task: text.replace('X', String(goal)),
          gift: gift(`210002;${[20, 50, 100][step]}`, '成就奖励'),
        };
      }),
    ),
  ),
);
