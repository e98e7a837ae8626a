/**
 * English for the card and blessing offers and two numbered labels. `{0}` stays in key and value
 * alike, but may move: it leads in `{0}级` and ends `Lv {0}`.
 */
export default {
  '月卡持续30天，最后3天可以续费，天数累加。\n曙光祝福一次购买，永久有效。\n每日奖励当天领取，过期不补。':
    'The Monthly Card lasts 30 days. Renew it in its last 3 days to add 30 more.\nThe Dawn Blessing is bought once and never ends.\nDaily rewards that are not claimed on their day are lost.',
  '每日领取100源初石\n每日领取1瓶体力药水\n三种药水持续生效':
    '100 Origin Stones a day\nA stamina potion a day\nAll potions always active',
  '每日领取200源初石\n每日领取1张召唤券\n解锁全部奖励倍数':
    '200 Origin Stones a day\nA Prayer Ticket a day\nAll reward multipliers',
  '{0}级': 'Lv {0}',
  '第{0}章': 'Chapter {0}',
};
