import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

const WEEK = ['210001;5000', '100112;3', '196101;10', '200505;1', '100103;10', '210002;30'];
/** Every seventh day, and the last one. */
const FEASTS = ['180000;1', '171002;1', '180000;3', '171003;2'];

/** The permanent sign-in: thirty days, over and over. */
export default table(
  'mXSHD.parse_czhd1',
  Array.from({ length: 30 }, (_, i) => {
    const items = i === 29 ? '171003;5' : (i + 1) % 7 ? WEEK[i % 7]! : FEASTS[(i + 1) / 7 - 1]!;
    return { id: i + 1, gift: gift(items, `签到第${i + 1}天`) };
  }),
);
