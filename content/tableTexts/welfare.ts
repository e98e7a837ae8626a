export default {
  '月卡持续30天，最后3天可以续费，天数累加。\n超级月卡一次购买，永久有效。\n每日奖励当天领取，过期不补。':
    'The Monthly Card lasts 30 days. Renew it in its last 3 days to add 30 more.\nThe Super Card is bought once and never ends.\nDaily rewards that are not claimed on their day are lost.',
  '每日领取100源初石和1瓶体力药水\n战令活跃宝箱奖励更丰厚\n三种药水持续生效':
    '100 Origin Stones and a stamina potion a day\nRicher activity chests in the pass\nAll potions always active',
  '每日领取200源初石和1张召唤券\n解锁地下城的全部奖励倍数\n每日免费重置一次月神梦境':
    "200 Origin Stones and a Prayer Ticket a day\nAll reward multipliers of the dungeon\nOne free reset of the Moon Goddess's Dream a day",
  '{0}级': 'Lv.{0}',
  '第{0}章': 'Chapter {0}',
};
