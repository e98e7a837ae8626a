/** Tables of the shops, partners and rankings of the event modes. */
export default {
  获得600时沙羁约解锁: 'Unlocks at 600 Timesand Bonds',
  获得300时沙羁约解锁: 'Unlocks at 300 Timesand Bonds',
  获得6000封神之枝解锁: 'Unlocks at 6,000 Branches of Gods',
  获得3000封神之枝解锁: 'Unlocks at 3,000 Branches of Gods',
  获得6000幽渊之枝解锁: 'Unlocks at 6,000 Deep Branches',
  获得3000幽渊之枝解锁: 'Unlocks at 3,000 Deep Branches',
  绯月·夏日绯月: 'Summer Scarlet Moon',
  '使用后，绯月可以换上这套装扮。已经拥有时，会化作命运结晶。':
    'Use it, and Scarlet Moon can wear this outfit. A spare one becomes Fate Crystals.',
  阿斯特拉·坠星之子: 'Child of the Fallen Star',
  '使用后，阿斯特拉可以换上这套装扮。已经拥有时，会化作命运结晶。':
    'Use it, and Astra can wear this outfit. A spare one becomes Fate Crystals.',
  维斯珀·黄昏舞会: 'Ball at Dusk',
  '使用后，维斯珀可以换上这套装扮。已经拥有时，会化作命运结晶。':
    'Use it, and Vesper can wear this outfit. A spare one becomes Fate Crystals.',
  小夜·月下巫女: 'Moonlit Shrine Maiden',
  '使用后，小夜可以换上这套装扮。已经拥有时，会化作命运结晶。':
    'Use it, and Yoru can wear this outfit. A spare one becomes Fate Crystals.',
  同契所得: 'Shared points',
  '输入玩家ID即可邀请对方结契，对方同意后成为同契者。\n结契当日不能解除；同契者的数量有上限。\n活动结束后，所有结契关系随之结束。':
    'Invite players by their ID. Once they accept, you are partners.\nA pact cannot be ended on its first day, and you can only have so many partners.\nAll pacts end with the event.',
  '同契者每次获得活动积分，你也会得到其中的一部分。\n通过同契获得的积分有上限，达到上限后不再增加。':
    'Whenever a partner earns event points, you get a share of them.\nThere is a limit to what you can receive through partners.',
  每周排行奖励: 'Weekly ranking reward',
  活动后半程解锁: 'Unlocks in the second half of the event',
};
