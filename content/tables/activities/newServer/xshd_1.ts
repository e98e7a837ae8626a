/*
 * Builds the sign-in from a list whose order decides the day: the third bundle gets id 3, need 3
 * and `day3`.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

const REWARDS = ['180000;2', '210002;100', '100113;5', '110010;1', '196102;20', '180000;3', '320301;1'];

/** The new server's sign-in. */
export default table(
  'mXSHD.parse_xshd1',
  REWARDS.map((items, i) => ({
    id: i + 1,
    need: i + 1,
    gift: gift(items, `第${i + 1}天`),
    txt: `第${i + 1}天`,
    png: `day${i + 1}`,
  })),
);
