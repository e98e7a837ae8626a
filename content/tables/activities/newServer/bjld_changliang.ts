import { table } from '#content/tables/kit/table';

export default table('mTemporaryActivity.parseChangliang', [
  {
    id: 1,
    longgu: 120038,
    miaoshu1: '第七颗星坠落在城外，所有人都看见了。',
    miaoshu2: '完成个人任务，收集星屑。',
    miaoshu3: '全服星屑达到目标，每个人都能领取奖励。',
  },
]);
