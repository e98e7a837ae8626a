/** The tabs of the festival box that the server fills. */
export default {
  新年祝福: 'Daily Wishes',
  暖冬福袋: 'Winter Bags',
  雪原许愿池: 'Wishing Well',
  冰雪之约: 'Snow Vow',
  冬日讨伐: 'Winter Hunt',
  周年盛典: 'Anniversary',
  新年礼包: 'Winter Packs',
  累充献礼: 'Total Gifts',
  连充好礼: 'Daily Gifts',
  雪人存钱罐: 'Snow Bank',
  星火基金: 'Ember Fund',
  老友归来: 'Old Friends',
  重逢之火: 'Reunion',
};
