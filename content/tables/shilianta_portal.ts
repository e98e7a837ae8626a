/*
 * Crosses five rooms with three qualities, and joins the gifts for three difficulties into one
 * field of each row.
 */
import { PORTAL_MOTIONS } from './kit/cast';
import { gift } from './kit/gifts';
import { table } from './kit/table';

/**
 * The position gives `portal`, counted from 0, and the id: room 1 at quality 2 gets 3 * 1 + 2 = 5.
 * Reordering renumbers the rows.
 */
const ROOMS = [
  ['战斗之门', '击败门后的梦魇'],
  ['精英之门', '更强的梦魇，更好的奖励'],
  ['宝藏之门', '需要梦境之匙'],
  ['休憩之门', '恢复生命'],
  ['首领之门', '梦的主人在等你'],
] as const;

/** Five kinds of rooms in three qualities; each quality's gift grows with the difficulty. */
export default table(
  'mSLD.parsePortalanta',
  ROOMS.flatMap(([name, jieshao2], portal) =>
    [1, 2, 3].map((quality) => ({
      id: 3 * portal + quality,
      name,
      longgu: PORTAL_MOTIONS,
      jieshao2,
      gift: [1, 2, 3].map((hard) => gift(`210013;${5 * hard * quality}|210001;${1000 * hard}`, name)).join('|'),
      quality,
      portal,
      consume: 10 * quality,
      icon: portal + 1,
      icon1: quality,
    })),
  ),
);
