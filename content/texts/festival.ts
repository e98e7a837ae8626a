/** The festival boxes: their windows and draws. */
export default {
  '活动时间：{0}-{1}': 'Event: {0} - {1}',
  '活动时间：------': 'Event: ------',
  // The spring festival.
  春晖胧月: 'Spring Moon',
  每日祈福: 'Daily Wish',
  吉结如意: 'Good Omen',
  开运福袋: 'Lucky Bags',
  连冲祥瑞: 'Daily Luck',
  累充秘宝: 'Treasury',
  福袋豪礼: 'Bag Packs',
  投资回馈: 'Piggy Bank',
  黯蚀之秘: 'Eclipse Fund',
  // The classic box.
  诡秘珍宝: 'Arcane Treasure',
  赛博宝箱: 'Cyber Chest',
  每日讨伐: 'Daily Hunt',
  赛博礼包: 'Cyber Packs',
  连充臻礼: 'Daily Perks',
};
