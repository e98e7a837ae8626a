import { welfare } from '#server/handlers/shop/shop';
import type { Player } from '#server/Player';
import { freshClimb, towerProgress } from '#server/world/modes/tower';

type Progress = Partial<ReturnType<typeof towerProgress>>;

export function set(player: Player, progress: Progress): void {
  Object.assign(towerProgress(player), progress);
}

/** A climb with that many floors cleared, none of their rewards claimed, and the hero on the highest. */
export function at(player: Player, level: number, more: Progress = {}): void {
  const claims = Object.fromEntries(Array.from({ length: level }, (_, i) => [i + 1, 0]));
  set(player, { ...freshClimb(), level, claims, blessedFloor: level, nandu: 0, savedFloor: level, ...more });
}

export function dawnBlessing(player: Player, owned: number): void {
  welfare(player).dawnBlessing = owned;
}

export function points(player: Player, shilianta_energy: number): void {
  player.set({ shilianta_energy });
}
