import { charges } from '#content/tables/kit/festivalBoxes';
import { table } from '#content/tables/kit/table';

/** Recharge rewards of the spring festival. */
export default table(
  'ChunJieBoxData.parse_ht_cjhd_lclc01',
  charges({
    name: '春节充值',
    daily: ['213002;1', '214002;15'],
    totals: [
      [6, '213002;3|210002;60', 'chunjiehuodong;5'],
      [30, '213002;8|214002;60', 'giftbaglaunch;3'],
      [98, '213002;15|214001;60|180000;2', 'chunjiehuodong;5'],
      [198, '213002;25|171002;5', 'giftbaglaunch;3'],
      [328, '213002;40|171003;5|200504;1', 'giftbaglaunch;3'],
      [648, '213002;80|171003;10|931000;1', 'giftbaglaunch;3'],
    ],
    days: [
      [1, '213002;2|100113;2', 'giftbaglaunch;3'],
      [2, '213002;4|214002;30', 'chunjiehuodong;5'],
      [3, '213002;6|180000;1', 'giftbaglaunch;3'],
      [5, '213002;10|214001;50', 'chunjiehuodong;5'],
      [7, '213002;15|171003;3', 'giftbaglaunch;3'],
    ],
  }),
);
