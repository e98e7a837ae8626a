import { table } from '#content/tables/kit/table';

/** The bounties that a fallen star has brought. */
export default table('mTemporaryActivity.parseChangliang', [
  {
    id: 1,
    longgu: 120038,
    miaoshu1: '第七颗星坠落，惊醒了沉睡的魔物',
    miaoshu2: '击败魔物，领取你的悬赏。',
    miaoshu3: '全服战果，汇成一份悬赏。',
  },
]);
