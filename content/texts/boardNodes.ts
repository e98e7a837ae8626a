/** The windows of the boards' nodes, and the results. */
export default {
  战斗任务: 'Task',
  首领的生命与攻击远高于普通敌人: 'Bosses have far more health and attack than others',
  战斗奖励: 'Rewards',
  逃离战斗: 'Flee',
  前往备战: 'To the Line-up',
  选择赐福: 'Take It',
  背包是空的: 'The bag is empty',
  尚未获得黄昏赐福: 'No blessings yet',
  探险背包: 'Bag',
  探险结算: 'The End of the Road',
  探险奖励: 'Rewards of the journey',
  旅途商店: 'Road Shop',
  刷新商品: 'New Goods',
  邀请: 'Invite',
  返回地图: 'Back to the Map',
};
