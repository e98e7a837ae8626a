import { on, onEnter, onNewDay } from '#server/api';
import { boardInPlay } from '#server/modes/eventPoints';
import { eventRank, mailRankPrizes } from '#server/modes/eventRanks';
import { rankBoard, recordFloor } from '#server/modes/ranks/ranks';

on(12360, ({ player }) => {
  // An account may start with floors behind it.
  recordFloor(player, 'abyss', Number(player.detail.shenyuan_highest));
  return rankBoard(player, 'abyss');
});
on(13210, ({ player }) => rankBoard(player, 'fogIsland'));
on(13410, ({ player }) => rankBoard(player, 'ruinedDomain'));

on(12601, ({ player }) => eventRank(player, 'xingHong'));
on(12751, ({ player }) => eventRank(player, 'lingJian'));

const WEEKLY = 1;
// The boards call the points by another name.
on(12915, ({ player }, { type }) => {
  const { myrank, ranklist } = eventRank(player, boardInPlay(player), Number(type) === WEEKLY ? 'week' : 'total');
  const byPoints = <T extends { level: number | string }>({ level, ...entry }: T) => ({ ...entry, jifen: level });
  const entries = Object.entries(ranklist!).map(([key, entry]) => [key, byPoints(entry)]);
  return { myrank: byPoints(myrank!), ranklist: Object.fromEntries(entries) };
});

onEnter(({ player }) => mailRankPrizes(player));
onNewDay(mailRankPrizes);
