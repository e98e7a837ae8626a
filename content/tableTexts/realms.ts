/**
 * English texts for an outfit, three fruits, six demon names and the rules of the stages with ten
 * nodes. The percentages of the fruits are fixed prose, 40% health or a 20% shield for example, so
 * nothing here follows a change of the effect itself. Key and value have to be edited together.
 */
export default {
  蒂斯蒂娜·春晖之束: 'Tistina: Spring Bouquet',
  '使用后，蒂斯蒂娜可以换上这套装扮。已经拥有时，会化作命运结晶。':
    'Use it, and Tistina can wear this outfit. A spare one becomes Fate Crystals.',
  回春果: 'Mending Fruit',
  坚壳果: 'Hardshell Fruit',
  清醒果: 'Waking Fruit',
  '战斗中食用，恢复40%生命。': 'Eaten in a fight, it restores 40% of health.',
  '战斗中食用，获得相当于生命20%的护盾。': 'Eaten in a fight, it gives a shield of 20% of health.',
  '战斗中食用，全队能量回满。': "Eaten in a fight, it fills the party's energy.",
  封印的恶魔: 'The Sealed Demon',
  初醒的恶魔: 'The Waking Demon',
  暴虐的恶魔: 'The Savage Demon',
  无尽的恶魔: 'The Endless Demon',
  骇人的恶魔: 'The Dreadful Demon',
  狰狞的恶魔: 'The Hideous Demon',
  '每一关有十个节点。击败怪物积累无尽点，攒满即可通过节点。\n伤势、赐福、果实与恶魔币会带到下一个节点，重置或进入新的关卡时清空。\n首次通过节点会消耗当天的通关次数，重玩不消耗。':
    "Each stage has ten nodes. Defeat monsters for endless points. With enough of them the node is passed.\nWounds, blessings, fruits and demon coins carry over to the next node, until you reset or enter a new stage.\nThe first clear of a node uses one of the day's clears. Replays are free.",
};
