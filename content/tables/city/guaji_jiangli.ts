import { table } from '../kit/table';

/** Gold of a full idle chest by progress: stages up to 50, then every week counts as one. */
export default table(
  'huodongInfo.parseOnHookGift',
  Array.from({ length: 41 }, (_, i) => ({ id: i, cengshu: 3 * i, jinbi: 7200 + 3600 * i })),
);
