import { charges } from '#content/tables/kit/festivalBoxes';
import { table } from '#content/tables/kit/table';

/** Recharge rewards of the classic box. */
export default table(
  'huodongInfo.parseRedBoxPay',
  charges({
    name: '累充秘宝',
    daily: ['210076;1', '210001;10000'],
    totals: [
      [6, '210076;3|210002;60', 'huodongbox;2'],
      [30, '210076;8|180000;1', 'giftbaglaunch;3'],
      [98, '210076;15|171002;3|210001;80000', 'huodongbox;2'],
      [198, '210076;25|171003;3', 'giftbaglaunch;3'],
      [328, '210076;40|171003;5|200504;1', 'giftbaglaunch;3'],
      [648, '210076;80|171004;10|931000;1', 'giftbaglaunch;3'],
    ],
    days: [
      [1, '210076;2|100113;2', 'giftbaglaunch;3'],
      [2, '210076;4|210001;50000', 'huodongbox;2'],
      [3, '210076;6|180000;1', 'giftbaglaunch;3'],
      [5, '210076;10|171002;3', 'huodongbox;2'],
      [7, '210076;15|171003;3', 'giftbaglaunch;3'],
    ],
  }),
);
