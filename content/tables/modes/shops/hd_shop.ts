import { BOARD_ITEMS } from '#content/tables/kit/boardRuns';
import { eventGoods } from '#content/tables/kit/eventShops';
import { table } from '#content/tables/kit/table';

export default table(
  'FuWengData.parse_hd_shop',
  eventGoods({
    ...{ coin: BOARD_ITEMS.coin, prize: [200591, 900], characters: [28, 23, 20], pet: 123 },
    ...{ points: 600, pointsName: '时沙羁约', isBoard: true },
  }),
);
