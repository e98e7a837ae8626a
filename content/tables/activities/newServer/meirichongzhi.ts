import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** What is given for the recharge of a day, in hundredths of a yuan. */
export default table(
  'mPay.parseDailyReward',
  [10, 50, 100].map((yuan, i) => ({
    id: i + 1,
    need_pay: 100 * yuan,
    reward: gift(`210002;${5 * yuan}|100112;${3 * (i + 1)}|180000;${i + 1}`, '每日充值奖励'),
  })),
);
