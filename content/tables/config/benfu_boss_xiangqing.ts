/*
 * Takes the first eight bosses: type_jz changes after four rows, type_cs after every two, giving
 * 1, 1, 2, 2, then again.
 */
import { gift } from '../kit/gifts';
import { BOSSES } from '../kit/monsters';
import { table } from '../kit/table';

export default table(
  'mBoss.parseBenfuDetailBoss',
  BOSSES.slice(0, 8).map((boss, i) => ({
    id: i + 1,
    type_jz: 1 + (i >> 2),
    type_cs: 1 + ((i >> 1) & 1),
    name: boss.name,
    monster: boss.id,
    gift: gift(`210001;${5000 * (i + 1)}`, '本服首领'),
  })),
);
