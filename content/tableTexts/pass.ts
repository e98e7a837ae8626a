/** The tables of the battle pass. */
export default {
  '完成战令任务获得经验，提升等级即可领取奖励。\n解锁黄金战令后，已达到等级的黄金奖励都能领取。\n赛季结束时，等级重新开始，未领取的奖励会通过邮件发放。':
    'Pass quests give EXP, and every level has a reward.\nWith the golden pass you can claim the golden rewards of all levels that you have reached.\nWhen the season ends, levels start over, and unclaimed rewards come by mail.',
  '任务完成时，奖励立即到账。\n每个今日任务还会带来20点活跃，可以打开宝箱。\n今日任务每天重置，本周任务每周重置。':
    'A task pays as soon as it is done.\nEach daily task also gives 20 activity, which opens the chests.\nDaily tasks start over every day, weekly tasks every week.',
  '战令任务的经验同样提升本期战令的等级，经验也可以购买。\n黄金与豪华奖励需要分别解锁。':
    'The EXP of pass quests raises this pass too, and EXP can be bought.\nThe golden and the deluxe rewards are unlocked separately.',
  解锁这一行的全部奖励: 'Unlocks the whole track',
  已达到的等级可以立即领取: 'Claim reached levels at once',
  本期结束前一直有效: 'Lasts until the pass ends',
  在商店购买X件商品: 'Buy X items in the shop',
  解锁全部黄金奖励: 'Unlocks all golden rewards',
  二十级可得小夜: 'A five-star companion at level 20',
  三十级可得绯月: 'The featured companion at level 30',
};
