import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** Holiday gifts by noble level. */
export default table(
  'mGift.parseWuYiGift',
  [0, 1, 3, 5, 8].map((vip, i) => ({
    id: i + 1,
    vip,
    gift: gift(`210062;${30 * (i + 1)}|210002;${30 * (i + 1)}`, '五月礼物'),
  })),
);
