import { FOUND_GIFTS } from '#content/tables/kit/boardRuns';
import { type BoardRun, NodeKind } from '#server/modes/board/BoardRun';
import { boardOf, progressOn } from '#server/modes/board/progress';
import type { Player } from '#server/Player';

const runOn = (player: Player): BoardRun => progressOn(player, boardOf(player)).run!;

/** Moves the piece to a node where such a thing waits, and makes the client ask anew once it opens the board. */
export function at(player: Player, kind: number): void {
  const way = runOn(player);
  way.arrive(Object.values(way.graph).find(({ id }) => id > 0 && way.grid[id]!.id === kind)!);
}

/** Puts something else on the node that lies `steps` ahead on the first way. */
export function ahead(player: Player, steps: number, kind: number): void {
  const way = runOn(player);
  let { node } = way;
  for (let i = 0; i < steps; i++) node = way.graph[node.next[0]!]!;
  Object.assign(way.grid[node.id]!, { id: kind, type: 0, gift: kind === NodeKind.gift ? FOUND_GIFTS[0] : 0 });
}

/** Leaves nothing on any node. */
export function empty(player: Player): void {
  for (const node of Object.values(runOn(player).grid)) Object.assign(node, { id: NodeKind.plain, type: 0, gift: 0 });
}

export function set(player: Player, state: Partial<Pick<BoardRun, 'hp' | 'maxhp' | 'power' | 'blessings'>>): void {
  Object.assign(runOn(player), state);
}

export function give(player: Player, items: string): void {
  runOn(player).find(items);
}

/** How often each difficulty was cleared, and the fights that were won. */
export function clears(player: Player, counts: Record<number, number>, fights = 0): void {
  const progress = progressOn(player, boardOf(player));
  progress.clears = counts;
  progress.fights ||= fights;
}

/** Empties the run's bag of an item. */
export function lose(player: Player, item: number): void {
  const way = runOn(player);
  way.pay(item, way.count(item));
}
