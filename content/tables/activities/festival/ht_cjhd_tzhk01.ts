import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** The piggy bank: it triples what comes in within a week, and pays it back in ten parts. */
export default table(
  ['ChunJieBoxData.parse_ht_cjhd_tzhk01', 'BgActivityData.ht_cjhd_tzhk01'],
  [{ id: 1, beilv: 3, lbdata: 10, tzdata: 7, rewards: gift('210002;100', '存钱罐的见面礼') }],
);
