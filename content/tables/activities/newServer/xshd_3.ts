import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** Fate goals, reached by red threads from summons. */
export default table(
  'mXSHD.parse_xshd3',
  [10, 30, 60, 100, 150].map((need, i) => ({
    id: i + 1,
    need,
    gift: gift(`180000;${i + 1}|210002;${50 * (i + 1)}`, '结缘'),
    txt: `祈祷集齐${need}根结缘红线`,
  })),
);
