/*
 * Gives the seventh to tenth bosses a lair each, with gift counts rising from 2 to 5.
 */
import { gift } from '../kit/gifts';
import { BOSSES } from '../kit/monsters';
import { table } from '../kit/table';

export default table(
  'mBoss.parseBossHome',
  BOSSES.slice(6, 10).map((boss, i) => ({
    id: i + 1,
    type: 1,
    name: `${boss.name}的巢穴`,
    monster: boss.id,
    gift: gift(`196104;${i + 2}`, '巢穴'),
  })),
);
