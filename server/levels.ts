import { announce } from './deeds';
import type { Player } from './Player';
import { rows } from './tables';

/** The experience that completes a player level. */
export const expOfLevel = (level: number): number => 80 + 20 * level * level;

/** The dungeon stamina that a player of that level has at most, as the client reads it, too. */
export const staminaOf = (level: number): number => Number(rows('mRelife.parseLevel')[level - 1]!.energy);

/** Adds experience to the player, with all the levels that it completes. */
export function gainExp(player: Player, gained: number): void {
  const levels = rows('mRelife.parseLevel');
  const before = player.detail.level;
  let level = before;
  let exp = Number(player.detail.exp) + gained;
  while (level < levels.length && exp >= expOfLevel(level)) exp -= expOfLevel(level++);
  const needexp = expOfLevel(level);
  const risen = level > before && { level, max_dxc_tili: staminaOf(level) };
  player.set({ exp: Math.min(exp, needexp), needexp, addexp: gained, ...risen });
  if (!risen) return;
  announce(player, 'grown', {});
  announce(player, 'playerLevel', { level });
}
