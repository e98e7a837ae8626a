/** Passes of events, whose tracks are sold one by one. */
export default {
  每日任务: 'Daily Quests',
  '{0}购买': 'Buy {0}',
};
