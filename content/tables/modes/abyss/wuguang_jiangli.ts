import { FLOORS, PAGE } from '#content/tables/kit/abyss';
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** The weekly box comes with the first floor, and grows with every seventh. */
export default table(
  'mWuGuang.parseGift',
  Array.from({ length: FLOORS / PAGE + 1 }, (_, i) => ({
    id: i + 1,
    num: PAGE * i || 1,
    name: `第${PAGE * i || 1}层宝箱`,
    gift_1: gift(`210017;${30 + 10 * i}|210002;${50 + 10 * i}|100114;1|210001;${5000 * (i + 1)}`, '深渊宝箱'),
  })),
);
