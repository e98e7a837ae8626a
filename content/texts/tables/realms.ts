/**
 * Maps the Chinese names and descriptions of an outfit and of battle food to English; the whole
 * Chinese text is the key.
 */
export default {
  蒂斯蒂娜·春晖之束: 'Tistina: Spring Bouquet',
  '只有赛季榜首才能得到的装扮。': 'An outfit that only the winner of a season gets.',
  回春果: 'Mending Fruit',
  怒火果: 'Fury Fruit',
  清醒果: 'Waking Fruit',
  '战斗中食用，恢复40%生命。': 'Eaten in a fight, it restores 40% of life.',
  '战斗中食用，20秒内全队攻击提高30%。': "Eaten in a fight, it raises the party's attack by 30% for 20 seconds.",
  '战斗中食用，全队能量回满。': "Eaten in a fight, it fills the party's energy.",
};
