/*
 * Expands the bounty list into rows whose rewards depend on position alone, so reordering the list
 * changes both ids and pay. Item 210001 grows by 2000 a row, while item 100112 rises by one after
 * every four rows: the fifth bounty pays 10000 and 2.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

const BOUNTIES = [
  ['面包房的老鼠', '讨伐10只灰毛鼠', 10, 'dungeons'],
  ['采蘑菇的小姑娘', '在菌光森林救出1人', 1, 'dungeons'],
  ['丢失的信件', '完成3次派遣', 3, 'jiayuanxitong'],
  ['生锈的剑', '强化装备5次', 5, 'zhuangbei'],
  ['龙的牙医', '讨伐赤炎狮1次', 1, 'dungeons'],
  ['夜里的歌声', '通关沉睡湖底1次', 1, 'dungeons'],
  ['酒馆欠账', '收集5000凡尼币', 5000, 'dungeons'],
  ['会飞的猪', '捕捉红鬃小猪1只', 1, 'dungeons'],
  ['塔顶的灯', '通关雷鸣高塔1次', 1, 'dungeons'],
  ['石像的请求', '收集塑像黏土10个', 10, 'jiayuanxitong'],
  ['没有脚印的雪', '通关霜月冰原1次', 1, 'dungeons'],
  ['最后的宴会', '通关魔王城1次', 1, 'dungeons'],
] as const;

/** The twelve bounties of the main city. */
export default table(
  'mCopy.parseXuanShangData',
  BOUNTIES.map(([name, txt, need, clickTarget], i) => ({
    id: i + 1,
    name,
    txt,
    need,
    gift: gift(`210001;${2000 * (i + 1)}|100112;${1 + (i >> 2)}`, '悬赏'),
    clickTarget,
    clickParam: 0,
  })),
);
