/**
 * Maps Chinese texts about cards, rewards, levels and chapters to English, and keeps placeholders
 * such as {0} in the translation.
 */
export default {
  '月卡持续30天，最后3天可以续费，天数累加。': 'The Monthly Card lasts 30 days. Renew it in its last 3 days to add 30 more.',
  '超级月卡一次购买，永久有效。': 'The Super Card is bought once and never ends.',
  '每日奖励当天领取，过期不补。': 'Daily rewards that are not claimed on their day are lost.',
  三种药水持续生效: 'All potions always active',
  '{0}级': 'Lv.{0}',
  '第{0}章': 'Chapter {0}',
};
