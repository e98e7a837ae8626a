import type { Player } from '#server/Player';
import type { RankBoard } from '@/modes/shared/rank/rankRecords';
import { type PointsEvent, pointsOf } from './eventPoints';
import { entryOf, rival } from './ranks/ranks';

/** The rankings of the event modes by points. Rivals are made up, and the same each time. */
const RIVALS: Readonly<Record<PointsEvent, { seed: number; count: number }>> = {
  diceBoard: { seed: 3, count: 24 },
  sands: { seed: 8, count: 19 },
  lingJian: { seed: 13, count: 22 },
  xingHong: { seed: 17, count: 26 },
};
const BEST = 2600;
const STEP = 97;

export const rivalPoints = (place: number): number => Math.max(40, BEST - STEP * place);

/** Of two players with as many points, the earlier one ranks higher. */
export function eventRank(player: Player, event: PointsEvent, score: 'total' | 'week' = 'total'): RankBoard {
  const { seed, count } = RIVALS[event];
  const rivals = Array.from({ length: count }, (_, i) => rival(player, seed + i, rivalPoints(i)));
  const ranked = [...player.server.players.values()].flatMap((one) => {
    const points = pointsOf(one, event);
    return points[score] > 0 ? [{ one, entry: { ...entryOf(one, points[score]), time: points.time } }] : [];
  });
  const entries = [...rivals, ...ranked.map(({ entry }) => entry)].sort(
    (a, b) => Number(b.level) - Number(a.level) || Number(a.time) - Number(b.time),
  );
  const own = ranked.find(({ one }) => one === player)?.entry ?? entryOf(player, 0);
  const { sex, role_name, time, level } = own;
  return { myrank: { sex, role_name, time, level, rank: entries.indexOf(own) + 1 || -1 }, ranklist: { ...entries } };
}
