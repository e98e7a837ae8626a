/*
 * Describes two cards, each with a larger gift and a smaller daily one.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

/**
 * `tequan` repeats amounts from `gift2` by hand, so change both together.
 */
export default table('mGift.parseYuekaGift', [
  {
    id: 1,
    gift1: gift('210002;300', '月卡'),
    gift2: gift('210002;100|200505;1', '月卡每日奖励'),
    tequan: '每日领取100源初石\n每日领取1瓶体力药水\n三种药水持续生效',
  },
  {
    id: 2,
    gift1: gift('210002;980|180000;5', '曙光祝福'),
    gift2: gift('210002;200|180000;1', '曙光祝福每日奖励'),
    tequan: '每日领取200源初石\n每日领取1张召唤券\n解锁全部奖励倍数',
  },
]);
