/*
 * Describes the two altars of the endless mode. The first takes its price from BLESSING_PRICE, so
 * the text follows when the price changes.
 */
import { THINGS } from '#content/tables/kit/cast';
import { BLESSING_PRICE } from '#content/tables/kit/endless';
import { table } from '#content/tables/kit/table';

export default table('mEndless.parseWujinGujitan', [
  {
    id: 1,
    name: '古祭坛',
    longgu: THINGS.greenAltar,
    clothid: THINGS.greenAltar,
    text: `献上${BLESSING_PRICE}枚恶魔币，换取一份祝福。`,
    text2: '祭坛已经沉默。',
  },
  {
    id: 2,
    name: '破碎的祭坛',
    longgu: THINGS.redAltar,
    clothid: THINGS.redAltar,
    text: '只剩一半的祝福，你要吗？',
    text2: '什么也没有发生。',
  },
]);
