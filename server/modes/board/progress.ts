import { UnlockKind } from '#content/tables/kit/boardRuns';
import { perPlayer } from '#server/api';
import { eventOf, needDoor } from '#server/calendar';
import { onDeed } from '#server/deeds';
import { refuse } from '#server/kit';
import { pointsOf } from '#server/modes/eventPoints';
import type { Player } from '#server/Player';
import { afterSwap, lineUp, type Slots } from '#server/roles/lineUp';
import { rows } from '#server/tables';
import { toInt, toParts } from '@/config/archive/cells';
import type { Table } from '@/config/archive/store';
import type { AnswerOf } from '@/core/net/messages';
import type { BoardTables } from '@/modes/board/data/BoardTables';
import { targetOf } from '@/modes/board/data/difficulty';
import type { BoardRun } from './BoardRun';

/** How far a player is on the two boards, which share their messages: the one that runs is meant. */

export type BoardEvent = 'diceBoard' | 'sands';

const OWNERS = { diceBoard: 'FuWengData', sands: 'SandsData' } as const;
type TableName = {
  [K in keyof BoardTables]: BoardTables[K] extends Table<infer R> ? (object extends R ? never : K) : never;
}[keyof BoardTables];
type RowIn<K extends TableName> = BoardTables[K] extends Table<infer R> ? R : never;

/** The rows of a board's table. */
export const boardRows = <K extends TableName>(board: BoardEvent, table: K): readonly RowIn<K>[] =>
  rows(`${OWNERS[board]}.${table}` as string) as readonly RowIn<K>[];

/** Refuses an unknown one. */
export const boardRow = <K extends TableName>(board: BoardEvent, table: K, id: unknown): RowIn<K> =>
  boardRows(board, table).find((row) => Number((row as { id: unknown }).id) === Number(id)) ?? refuse('请求无效');

interface Progress {
  /** How often each difficulty was cleared. */
  clears: Record<number, number>;
  /** Fights that were won. */
  fights: number;
  /** The characters that last set out, by place. */
  party: Slots;
  run: BoardRun | null;
}

const kept = perPlayer((): Partial<Record<BoardEvent, Progress>> => ({}));

export function progressOn(player: Player, board: BoardEvent): Progress {
  return (kept(player)[board] ??= { clears: {}, fights: 0, party: lineUp(player).js, run: null });
}

onDeed('heroSwapped', (player, swap) => {
  for (const progress of Object.values(kept(player))) {
    progress.party = afterSwap(progress.party, swap);
    if (progress.run) progress.run.party = afterSwap(progress.run.party, swap);
  }
});

/** How often a player has reached the end of a board. */
export const clearsOn = (player: Player, board: BoardEvent): number =>
  Object.values(progressOn(player, board).clears).reduce((sum, count) => sum + count, 0);

/** The board that runs on the player's server; refuses one that is locked for him. */
export function boardOf(player: Player): BoardEvent {
  const board = eventOf(player, 'sands').isThere ? 'sands' : 'diceBoard';
  needDoor(player, board);
  return board;
}

/** The run that goes on; refuses the request without one. */
export const boardRun = (player: Player): BoardRun => progressOn(player, boardOf(player)).run ?? refuse('请求无效');

/** How far an unlock task has come. */
function done({ clears, fights }: Progress, { type, renwu_num }: RowIn<'nandu2'>): number {
  return Number(type) === UnlockKind.clear ? Math.min(1, clears[toInt(toParts(renwu_num)[0])] ?? 0) : fights;
}

export function isUnlocked(player: Player, board: BoardEvent, difficulty: number): boolean {
  const progress = progressOn(player, board);
  return toParts(boardRow(board, 'nandu', difficulty).open).every((id) => {
    const task = boardRow(board, 'nandu2', id);
    return done(progress, task) >= toInt(toParts(task.renwu_num)[1]);
  });
}

/** The curse of the day. */
export function curseOf(player: Player, board: BoardEvent): number {
  const curses = boardRows(board, 'lunhuan');
  const day = Math.max(0, eventOf(player, board).day - 1);
  return curses.length ? Number(curses[day % curses.length]!.id) : 0;
}

export function boardState(player: Player, board: BoardEvent): AnswerOf<12900> {
  const progress = progressOn(player, board);
  const { total, week } = pointsOf(player, board);
  // Sands ends with its event; the dice board has a lasting form.
  const isOpen = board === 'diceBoard' || eventOf(player, board).isOpen;
  return {
    jifen: total,
    jifen_week: week,
    nandu_list: boardRows(board, 'nandu').map(({ id }) => ({
      id,
      status: Number(isOpen && isUnlocked(player, board, id)),
      shoutong: Math.min(1, progress.clears[id] ?? 0),
    })),
    now: progress.run?.difficulty ?? 0,
    task_list: boardRows(board, 'nandu2').map((task) => ({
      id: task.id,
      num: Math.min(done(progress, task), targetOf(task)),
    })),
    zuzhou: curseOf(player, board),
    role_list: progress.run?.party ?? progress.party,
  };
}
