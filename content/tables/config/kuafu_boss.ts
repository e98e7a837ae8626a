/*
 * Takes the bosses from the ninth on, after the eight of the server's own table; each two
 * neighbours share a type_id.
 */
import { gift } from '../kit/gifts';
import { BOSSES } from '../kit/monsters';
import { table } from '../kit/table';

export default table(
  'mBoss.parseCrossBoss',
  BOSSES.slice(8).map((boss, i) => ({
    id: i + 1,
    type: 1,
    type_id: 1 + (i >> 1),
    name: `跨服·${boss.name}`,
    monster: boss.id,
    gift: gift(`210066;${10 * (i + 1)}`, '跨服首领'),
  })),
);
