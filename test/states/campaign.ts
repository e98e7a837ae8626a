import { VALLEY_PLOTS } from '#content/tables/kit/oldTutorial';
import { dungeonPlots } from '#server/handlers/story/campaign';
import { campaignProgress } from '#server/handlers/story/story';
import { row } from '#server/kit';
import type { Player } from '#server/Player';
import { campaignState } from '#server/world/modes/Campaign';
import { beginOldTutorial, oldTutorialOf } from '#server/world/modes/OldTutorial';
import { runOf } from '#server/world/runs';
import type { Command } from '@/core/net/messages';

/** Short cuts through the campaign's chapter. */

/** The chapter as if it had never been entered, but for the plot rows that count as played. */
export function reset(player: Player, played: number[] = []): void {
  Object.assign(campaignState(player), { isWon: false, used: new Set(), altarUses: 0, played: new Set(played) });
}

/** The dungeon's plots play again on the way into their chapters. */
export const forgetPlots = (player: Player): void => dungeonPlots(player).seen.clear();

/** Sends any player into the older tutorial, to the plot that follows the skip question. */
export function beginOld(player: Player): void {
  player.set({ zhanyi_win_1: 0, zhanyi_juben2_id: VALLEY_PLOTS.waking });
  player.push(12390, campaignProgress(player));
  beginOldTutorial(player);
  oldTutorialOf(player)!.rowPlayed(VALLEY_PLOTS.waking);
}

/** Puts the party 16 cells to the west of a cell, or of an event; answers the cell. */
export function near(player: Player, place: number | string): { x: number; y: number } {
  const coordinate = typeof place === 'number' ? row('mZhanYi.parseEvent', place).coordinate : place;
  const [x = 0, y = 0] = coordinate.split(';').map(Number);
  const run = runOf(player)!;
  run.teleport(run.floor.grid.reach({ x, y }, { x: x - (typeof place === 'number' ? 16 : 30), y }));
  return { x, y };
}

/** Takes the monsters off the map, so that none disturbs a walk. */
export function calm(player: Player): void {
  const { floor } = runOf(player)!;
  for (const monster of floor.monsters) if (monster.isHostile) floor.remove(monster);
}

export function tell(player: Player, cmd: number, data: object): void {
  player.push(cmd as Command, data);
}

export const coins = (player: Player): number => Number(player.detail.gold);

export const isPaused = (player: Player): boolean => runOf(player)!.isPaused;

/** The first person of the older tutorial says her line, as when the player comes near. */
export function bubble(player: Player): void {
  oldTutorialOf(player)!.approach(runOf(player)!.floor.monsters.find(({ isHostile }) => !isHostile)!.id);
}
