import { PORTAL_MOTIONS } from '#content/tables/kit/cast';
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';
import { portalOf } from '#content/tables/kit/tower';

/** By the kind of the room, with what it adds to the reward. */
const ROOMS = [
  ['苏醒之门', '梦到这里就结束了。穿过它，带着一切醒来。', 210002, 10],
  ['首领之门', '梦的主人在等你。击败它之前，没有一扇门肯放你走。', 210002, 20],
  ['战斗之门', '成群的梦魇在门后游荡，梦境点也最多。', 100112, 2],
  ['宝藏之门', '有人把舍不得忘记的东西藏在了这里。', 210002, 10],
  ['休憩之门', '梦魇很少，还有一眼能治好伤口的泉水。', 100103, 2],
] as const;
const MULTIPLIERS = [1, 1.5, 2];

/** Five kinds of rooms in three qualities; each quality's gift grows with the difficulty. */
export default table(
  'mSLD.parsePortalanta',
  ROOMS.flatMap(([name, jieshao2, item, amount], portal) =>
    [1, 2, 3].map((quality) => ({
      id: portalOf(portal, quality),
      name,
      longgu: PORTAL_MOTIONS,
      jieshao2,
      gift: MULTIPLIERS.map((times) => times * quality)
        .map((n) => gift(`210013;${10 * n}|${item};${amount * n}|210001;${2000 * n}`, name))
        .join('|'),
      quality,
      portal,
      consume: 10 * quality,
      icon: `men_${portal + 1}`,
      icon1: `lq_${quality}|men_jl${quality}`,
    })),
  ),
);
