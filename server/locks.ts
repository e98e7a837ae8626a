import { refuse, row } from './kit';
import type { Player } from './Player';
import { dungeonProgress, STAGES } from './world/modes/dungeon';

/** Kinds of conditions in the tables of locks. */
const [LEVEL, STAGE] = [1, 2];

/** Whether the player has that level, or has cleared the dungeon up to that stage of a chapter. */
export function hasReached(player: Player, kind: number, [first = 0, stage = 0]: readonly number[]): boolean {
  if (kind === LEVEL) return player.detail.level >= first;
  return kind === STAGE && dungeonProgress(player).cleared >= (first - 1) * STAGES + stage;
}

/**
 * Refuses what the player has yet to unlock, with the words of the feature's own door; it is named by its module or its lock.
 * The client opens the doors by itself, also when nobody should.
 */
export function needFeature(player: Player, name: string | number): void {
  const lock = row('mInitGuide.parseData', name, typeof name === 'string' ? 'activation' : 'id');
  const [kind, value = ''] = String(lock.open).split('|');
  if (!hasReached(player, Number(kind), value.split(';').map(Number))) refuse(String(lock.zhihuitxt));
}
