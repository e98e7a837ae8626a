/*
 * Gives six daily tasks their ids by position, so a task put in the middle renumbers those after
 * it. Every row pays the same gift, whatever its need.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

const TASKS = [
  ['晨间远征', '通关地下城3次', 3, 'dungeons'],
  ['整理行囊', '分解5件装备', 5, 'cangku'],
  ['一起读书', '为同伴升级1次', 1, 'jueseentry'],
  ['喂食时间', '为召唤兽升级1次', 1, 'chongwuxt2'],
  ['今日祈祷', '祈祷1次', 1, 'chouka'],
  ['外出跑腿', '完成2次派遣', 2, 'jiayuanxitong'],
] as const;

export default table(
  'mTask.parseDailyTask',
  TASKS.map(([name, txt, need, clickTarget], i) => ({
    id: i + 1,
    name,
    txt,
    need,
    gift: gift('210002;20|210001;3000', '每日任务'),
    clickTarget,
    clickParam: 0,
  })),
);
