/*
 * Builds three realms whose gifts grow by position: the third gives 30000 of 210001 and 30 of
 * 196101.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

export default table(
  'mCopy.parseDamijing',
  ['苔藓之底', '星砂平原', '时间断层'].map((name, i) => ({
    id: i + 1,
    name,
    type: 1,
    mapid: 1001 + i,
    gift: gift(`210001;${10000 * (i + 1)}|196101;${10 * (i + 1)}`, name),
  })),
);
