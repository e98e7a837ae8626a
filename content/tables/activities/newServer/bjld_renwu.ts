import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** Tasks of one player and of the whole server, each open after the one before. */
export default table(
  'mTemporaryActivity.parseRenwu',
  [1, 2].flatMap((type) =>
    [1, 2, 3, 4].map((step) => ({
      id: 100 * type + step,
      type,
      open: step > 1 ? 100 * type + step - 1 : 0,
      need: type === 1 ? 50 * step : 20000 * step,
      gift: gift(`210002;${30 * step * type}|210023;${20 * step}`, type === 1 ? '星屑' : '全服星屑'),
    })),
  ),
);
