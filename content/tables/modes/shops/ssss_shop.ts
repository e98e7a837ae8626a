import { BOARD_ITEMS } from '#content/tables/kit/boardRuns';
import { contractOf } from '#content/tables/kit/cast';
import { eventGoods } from '#content/tables/kit/eventShops';
import { table } from '#content/tables/kit/table';

export default table(
  'SandsData.parse_hd_shop',
  eventGoods({
    ...{ coin: BOARD_ITEMS.coin, prize: [contractOf({ id: 122 }), 900], characters: [35, 30, 32], pet: 115 },
    ...{ points: 600, pointsName: '时沙羁约', isBoard: true },
  }),
);
