import { charges } from '#content/tables/kit/festivalBoxes';
import { table } from '#content/tables/kit/table';

/** Recharge rewards of the new year. */
export default table(
  'BgActivityData.ht_ydhd_chongzhi',
  charges({
    name: '新年充值',
    daily: ['213002;1', '210046;15'],
    totals: [
      [6, '213002;3|210002;60', 'yuandanhuodong;3007'],
      [30, '213002;8|210046;60', 'giftbaglaunch;3'],
      [98, '213002;15|210047;60|180000;2', 'yuandanhuodong;3007'],
      [198, '213002;25|171002;5', 'giftbaglaunch;3'],
      [328, '213002;40|171003;5|200504;1', 'giftbaglaunch;3'],
      [648, '213002;80|171003;10|931000;1', 'giftbaglaunch;3'],
    ],
    days: [
      [1, '213002;2|100113;2', 'giftbaglaunch;3'],
      [2, '213002;4|210046;30', 'yuandanhuodong;3007'],
      [3, '213002;6|180000;1', 'giftbaglaunch;3'],
      [5, '213002;10|210047;50', 'yuandanhuodong;3007'],
      [7, '213002;15|171003;3', 'giftbaglaunch;3'],
    ],
  }),
);
