/**
 * Pairs the Chinese texts of the event passes with their English wording: names of passes and
 * tracks, two tasks and the rules. A lookup by text needs the exact key, `\n` included, so a
 * changed source text needs its key changed too.
 */
export default {
  家园战令: 'Homestead Pass',
  普通建造令: 'Builder',
  高级建造令: 'Master Builder',
  豪华建造令: 'Royal Builder',
  巡礼战令: 'Pilgrim Pass',
  巡礼令: 'Pilgrim',
  巡礼金令: 'Golden Pilgrim',
  远征令: 'Expedition',
  远征金令: 'Golden Banner',
  星夜令: 'Starry Night',
  星夜金令: 'Golden Night',
  击败2名首领: 'Defeat 2 bosses',
  在商店购买2件商品: 'Buy 2 goods in the shop',
  '完成每日任务获得任务印章，提升战令等级。\n每一级有三份奖励：普通建造令人人都有，高级与豪华建造令需要分别激活。':
    'Finish daily quests for quest seals. They raise the level of your pass.\nEach level has three rewards: everybody has the Builder track, and the two others are unlocked one by one.',
  '完成任务获得巡礼印记，提升战令等级。': 'Finish quests for pilgrim marks. They raise the level of your pass.',
  '完成任务获得星夜印记，提升战令等级。': 'Finish quests for starry marks. They raise the level of your pass.',
};
