import { SERIES } from '../kit/series';
import { table } from '../kit/table';

/** One purchase that stands for three packs on seven days. */
export default table(
  'mPay.parseLianGouLibao',
  SERIES.map(({ payId }, i) => ({
    id: i + 1,
    payid: payId,
    name: '连购特惠',
    text: '立即获得680源初石，并连续七天领取以下礼包。',
    guanlianlibao: '1002;1003;1101',
    number: 7,
    price: '¥294',
    quotatype: '2;1',
  })),
);
