import type { Counted } from '#content/tables/kit/passes';
import { onDeed } from './deeds';
import type { Player } from './Player';
import { DUNGEON } from './world/modes/dungeon';

const STAMINA = 210005;

/** Hears all that the tasks of passes and events count; call it at the top level of a handler file. */
export function onCounted(listener: (player: Player, kind: Counted, count: number) => void): void {
  onDeed('runEnded', (player, { mode, won }) => won && mode === DUNGEON && listener(player, 'win', 1));
  onDeed('spent', (player, { entry, count }) => entry === STAMINA && listener(player, 'stamina', count));
  onDeed('kill', (player, { isBoss }) => {
    listener(player, 'kill', 1);
    if (isBoss) listener(player, 'boss', 1);
  });
  onDeed('roleLevel', (player, { gained }) => listener(player, 'roleLevel', gained));
  onDeed('capture', (player) => listener(player, 'capture', 1));
  for (const kind of ['purchase', 'draw', 'decomposed'] as const) {
    onDeed(kind, (player, { count }) => listener(player, kind, count));
  }
}
