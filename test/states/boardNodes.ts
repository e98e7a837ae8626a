/*
 * Puts a player straight into a board run, or takes the run away. A new run is built, stored as
 * the player's progress, given goods and blessings and moved to the first node of the wanted kind,
 * which the grid must contain.
 */
import { BoardRun, NodeKind } from '#server/modes/board/BoardRun';
import { type BoardEvent, boardOf, boardRows, progressOn } from '#server/modes/board/progress';
import type { Player } from '#server/Player';
import { lineUp, type Slots, storeLineUp } from '#server/roles/lineUp';
import { BOARD_LINE_UP } from '#server/world/modes/board';

const CARRIED = { some: 4, many: 9 } as const;

/** A run whose piece stands on a node of that kind, with coins and blessings of one suit in its bag. */
export function wait(
  player: Player,
  kind: keyof typeof NodeKind,
  carried: keyof typeof CARRIED = 'some',
  more: Partial<BoardRun> = {},
  party?: Slots,
): void {
  const board: BoardEvent = boardOf(player);
  const team = lineUp(player);
  const way = new BoardRun(player, board, 2, party ?? team.js);
  progressOn(player, board).run = way;
  // A given party replaces only the slots; the rest of the line-up stays.
  storeLineUp(player, party ? { ...team, js: party } : team, BOARD_LINE_UP);
  way.find('210027;200|210025;45|210001;3000');
  const free = boardRows(board, 'buff').filter(({ type }) => Number(type) !== 1);
  // Every third blessing gets `tz` 0, so four of them read 1, 1, 0, 1.
  way.blessings = free.slice(0, CARRIED[carried]).map(({ id }, i) => ({ id, tz: i % 3 === 2 ? 0 : 1 }));
  const index = Object.keys(way.grid).find((at) => way.grid[Number(at)]!.id === NodeKind[kind])!;
  way.arrive(Object.values(way.graph).find(({ id }) => id === Number(index))!);
  // Comes last, so that it overrides what the arrival has set.
  Object.assign(way, more);
}

/** No run goes on. */
export function none(player: Player): void {
  progressOn(player, boardOf(player)).run = null;
}
