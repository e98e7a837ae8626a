import { on, onEnter, onNewDay } from '#server/api';
import { boardInPlay } from '#server/modes/eventPoints';
import { eventRank, mailRankPrizes } from '#server/modes/eventRanks';
import { rankBoard, recordFloor } from '#server/modes/ranks/ranks';
import { Cmd } from '@/core/net/messages';

on(Cmd.reqRank, ({ player }) => {
  // An account may start with floors behind it.
  recordFloor(player, 'abyss', Number(player.detail.shenyuan_highest));
  return rankBoard(player, 'abyss');
});
on(Cmd.req13210, ({ player }) => rankBoard(player, 'fogIsland'));
on(Cmd.req13410, ({ player }) => rankBoard(player, 'ruinedDomain'));

on(Cmd.req_12601, ({ player }) => eventRank(player, 'xingHong'));
on(Cmd.req_12751, ({ player }) => eventRank(player, 'lingJian'));

const WEEKLY = 1;
// The boards call the points by another name.
on(Cmd.req_12915, ({ player }, { type }) => {
  const { myrank, ranklist } = eventRank(player, boardInPlay(player), type === WEEKLY ? 'week' : 'total');
  const byPoints = <T extends { level: number | string }>({ level, ...entry }: T) => ({ ...entry, jifen: level });
  const entries = Object.entries(ranklist!).map(([key, entry]) => [key, byPoints(entry)]);
  return { myrank: byPoints(myrank!), ranklist: Object.fromEntries(entries) };
});

onEnter(({ player }) => mailRankPrizes(player));
onNewDay(mailRankPrizes);
