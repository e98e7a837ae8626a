/*
 * Puts the first six bosses under types 1 and 2 by turns: the third has type 1 and gives 15 of
 * item 210016.
 */
import { gift } from '../kit/gifts';
import { BOSSES } from '../kit/monsters';
import { table } from '../kit/table';

export default table(
  'mBoss.parseBloodBoss',
  BOSSES.slice(0, 6).map((boss, i) => ({
    id: i + 1,
    type: 1 + (i % 2),
    type_id: 1,
    name: `血月·${boss.name}`,
    monster: boss.id,
    gift: gift(`210016;${5 * (i + 1)}`, '血月首领'),
  })),
);
