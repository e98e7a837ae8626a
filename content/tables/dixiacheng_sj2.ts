/*
 * Builds the events in which the player picks an answer. Each call to event gives the figure, the
 * texts and a varying number of choices, which become numbered fields of the row.
 */
import { clothOf, PETS, THINGS } from './kit/cast';
import { table } from './kit/table';

/**
 * Choices count from choose1 in argument order. An event with two of them has no choose3 field at
 * all, rather than an empty one.
 */
const event = (
  id: number,
  figure: number,
  title: string,
  miaoshu: string,
  talk: string,
  ...choices: readonly string[]
) => ({
  id,
  title,
  miaoshu,
  shijian_longgu: `${figure}|idle|24|${figure}|idle`,
  talk,
  ...Object.fromEntries(choices.map((choice, i) => [`choose${i + 1}`, choice])),
});

/** Events that ask for a choice. */
export default table('parseDxcsj2Data', [
  event(
    1,
    clothOf(PETS[0]!),
    '受伤的史莱姆',
    '它缩成一团，身上插着一支断箭。',
    '……咕？',
    '拔出箭',
    '给它治疗药水',
    '离开',
  ),
  event(2, THINGS.trader, '路边的赌徒', '骰子在他指间翻滚。', '来一把？', '押上500凡尼币', '拆穿他'),
  event(3, THINGS.oracle, '没有名字的墓碑', '碑前放着一束新鲜的花。', '', '献上一朵花', '挖开看看', '默默离开'),
  event(4, THINGS.sister, '迷路的商队', '他们绕着同一棵树走了三天。', '你也是来买东西的吗？', '带他们出去', '看看货物'),
  event(5, THINGS.darkSpring, '会说话的井', '井底传来自己的声音。', '再说一遍？', '许愿', '扔一块石头', '捂住耳朵跑开'),
]);
