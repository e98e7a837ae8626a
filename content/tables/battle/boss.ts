import { BOSSES } from '../kit/monsters';
import { table } from '../kit/table';

/** Bosses by type, each there from a player level up to another; the last ones have no end. */
export default table(
  'mBoss.parseBoss',
  BOSSES.map((boss, i) => ({
    id: i + 1,
    type_id: 1 + Math.floor(i / 4),
    name: boss.name,
    open: 1 + 5 * i,
    close: i > 8 ? 0 : 31 + 5 * i,
    monster: boss.id,
    mapid: 2001 + i,
  })),
);
