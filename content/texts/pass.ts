/** The battle pass. */
export default {
  赛季: 'Season',
  轮换: 'Rotating',
  '当前没有奖励可领取！': 'There is nothing to claim.',
  '当前战令等级已满！': 'The pass is at its highest level.',
  '已完成{0}': 'Progress {0}',
  // biome-ignore lint/suspicious/noTemplateCurlyInString: a dollar sign before the placeholder
  '${0}購買': 'Buy for ${0}',
  '活动倒计时:  {0}天{1}小时': 'Ends in {0}d {1}h',
  黄金: 'Golden',
  豪华: 'Deluxe',
  完成: 'Done',
  '完成任务获得战令经验，提升等级领取奖励': 'Finish quests to raise the pass and claim its rewards',
  今日: 'Today',
  今日活跃: 'Activity',
  新赛季开启: 'A New Season',
  解锁战令: 'Unlock the Pass',
  解锁以下等级奖励: 'Unlocks these level rewards',
};
