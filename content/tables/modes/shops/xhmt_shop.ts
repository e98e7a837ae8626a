import { contractOf } from '#content/tables/kit/cast';
import { eventGoods } from '#content/tables/kit/eventShops';
import { SUMMON_TOKENS } from '#content/tables/kit/summonTokens';
import { table } from '#content/tables/kit/table';

export default table(
  'XingHongData.parse_hd_shop',
  eventGoods({
    ...{ coin: SUMMON_TOKENS.xingHong.coin, prize: [contractOf({ id: 130 }), 900], characters: [9, 28, 25], pet: 118 },
    ...{ points: 6000, pointsName: '幽渊之枝' },
  }),
);
