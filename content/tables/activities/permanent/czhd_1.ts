import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** The permanent sign-in, seven days over and over. */
export default table(
  'mXSHD.parse_czhd1',
  ['210001;5000', '100112;3', '196101;10', '200505;1', '100103;10', '210002;30', '180000;1'].map((items, i) => ({
    id: i + 1,
    gift: gift(items, `签到第${i + 1}天`),
  })),
);
