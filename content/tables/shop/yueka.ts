import { gift } from '../kit/gifts';
import { table } from '../kit/table';

export default table('mGift.parseYuekaGift', [
  {
    id: 1,
    gift1: gift('210002;300', '月卡'),
    gift2: gift('210002;100|200505;1', '月卡每日奖励'),
    tequan: '每日领取100源初石和1瓶体力药水\n战令活跃宝箱奖励更丰厚\n三种药水持续生效',
  },
  {
    id: 2,
    gift1: gift('210002;980|180000;5', '超级月卡'),
    gift2: gift('210002;200|180000;1', '超级月卡每日奖励'),
    tequan: '每日领取200源初石和1张召唤券\n解锁地下城的全部奖励倍数\n每日免费重置一次月神梦境',
  },
]);
