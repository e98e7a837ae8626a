import { eventGoods } from '#content/tables/kit/eventShops';
import { SUMMON_TOKENS } from '#content/tables/kit/summonTokens';
import { table } from '#content/tables/kit/table';

export default table(
  'LingJianData.parse_hd_shop',
  eventGoods({
    ...{ coin: SUMMON_TOKENS.lingJian.coin, prize: [200592, 900], characters: [38, 13, 12], pet: 125 },
    ...{ points: 6000, pointsName: '封神之枝' },
  }),
);
