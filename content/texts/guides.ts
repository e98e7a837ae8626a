/** The guides and the adventure handbook. */
export default {
  冒险手册: 'Quests',
  阶段大奖: 'Part prize',
  进阶指引: 'Lessons',
  章节奖励: 'Chapter reward',
  冒险指引: 'Adventure Guide',
  点击任意处继续: 'Tap anywhere to continue',
  '第{0}阶段': 'Part {0}',
  完成右侧全部任务即可领取: 'Finish all the tasks on the right to claim it',
  奖励已领取: 'Reward claimed',
  当前章节未完成: 'This chapter is not finished yet',
  '指引完成！回进阶指引领取奖励吧': 'Lesson complete! Your reward is waiting in the lessons.',
  开始任务: 'Start',
  '任务说明：{0}': 'Lesson: {0}',
};
