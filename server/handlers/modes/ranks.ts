/*
 * Answers the rankings, which are of two sorts. Those by depth bring every player's deepest floor
 * up to date before reading the board. Those by points come from eventRank and are kept for a
 * moment per player, event and score. Prizes are mailed when a player enters and on a new day.
 */
import { on, onEnter, onNewDay, perPlayer } from '#server/api';
import { boardInPlay, type PointsEvent } from '#server/modes/eventPoints';
import { eventRank, mailRankPrizes } from '#server/modes/eventRanks';
import { type BoardName, rankBoard, recordFloor } from '#server/modes/ranks/ranks';
import { lastWon } from '#server/modes/stages/progress';
import type { Player } from '#server/Player';
import { Cmd } from '@/core/net/messages';
import type { RankBoard } from '@/core/player/rankBoards';
import { clock } from '@/engine/clock';

/**
 * Each mode keeps its deepest floor elsewhere, so each board has its own way to read it.
 */
const DEEPEST: Readonly<Record<BoardName, (player: Player) => number>> = {
  abyss: ({ detail }) => Number(detail.shenyuan_highest),
  fogIsland: (player) => lastWon(player, 'fogIsland'),
  ruinedDomain: (player) => lastWon(player, 'ruinedDomain'),
};

function board(player: Player, name: BoardName): RankBoard {
  // An account may start with floors behind it.
  for (const one of player.server.players.values()) recordFloor(one, name, DEEPEST[name](one));
  return rankBoard(player, name);
}

const shown = perPlayer((): Record<string, { second: number; board: RankBoard }> => ({}));

/** A ranking by points reads the party of every player, so a repeated request within a second gets the same answer. */
function pointsBoard(player: Player, event: PointsEvent, score: 'total' | 'week' = 'total'): RankBoard {
  const known = shown(player);
  // Whole seconds of the clock: requests at 5200 and 5900 ms both fall in second 5 and share an
  // answer, one at 6000 ms is worked out anew.
  const second = Math.floor(clock.wall() / 1000);
  // The total and the week of one event are kept apart, as in `xingHong total`.
  const key = `${event} ${score}`;
  // The new answer replaces the old one under its key, so outdated boards don't pile up.
  if (known[key]?.second !== second) known[key] = { second, board: eventRank(player, event, score) };
  return known[key].board;
}

on(Cmd.reqRank, ({ player }) => board(player, 'abyss'));
on(Cmd.req13210, ({ player }) => board(player, 'fogIsland'));
on(Cmd.req13410, ({ player }) => board(player, 'ruinedDomain'));

on(Cmd.req_12601, ({ player }) => pointsBoard(player, 'xingHong'));
on(Cmd.req_12751, ({ player }) => pointsBoard(player, 'lingJian'));

const WEEKLY = 1;
// This message names the points `jifen` instead of `level`.
on(Cmd.req_12915, ({ player }, { type }) => {
  const { myrank, ranklist } = pointsBoard(player, boardInPlay(player), type === WEEKLY ? 'week' : 'total');
  // Builds a new entry instead of renaming in place: the board is the one kept in `shown`, and the
  // next request within the second still needs its `level`.
  const byPoints = <T extends { level: number | string }>({ level, ...entry }: T) => ({ ...entry, jifen: level });
  const entries = Object.entries(ranklist!).map(([key, entry]) => [key, byPoints(entry)]);
  return { myrank: byPoints(myrank!), ranklist: Object.fromEntries(entries) };
});

onEnter(({ player }) => mailRankPrizes(player));
onNewDay(mailRankPrizes);
