import { Story } from '#content/tables/kit/tutorial';
import { campaignProgress } from '#server/handlers/story/story';
import type { Player } from '#server/Player';
import { beginTutorial, finishStory, tutorialRun } from '#server/world/modes/tutorial';
import { returnToCity } from '#server/world/runs';

/** Short cuts into and out of the tutorial. */

/** Sends any player into the tutorial, with the naming behind it; `awake` also leaves out the question and the fog. */
export function begin(player: Player, awake = false): void {
  player.set({ new_xinshou: 1, zhanyi_win_1: 0 });
  player.push(12390, campaignProgress(player));
  beginTutorial(player);
  for (const story of awake ? [Story.askedToSkip, Story.eyesOpen] : []) finishStory(player, story);
}

/** Puts the party on a cell; the monsters of the floor are gone. */
export function standAt(player: Player, x: number, y: number): void {
  const run = tutorialRun(player)!;
  for (const monster of run.floor.monsters) run.floor.remove(monster);
  run.teleport({ x, y });
}

/** Ends the tutorial as a skip does, and gives a hero without a name one. */
export function skip(player: Player): void {
  if (!player.detail.name) player.set({ name: 'newcomer' });
  returnToCity(player);
}

/** The same for a mid-game player whom `begin` has sent there. */
export function leave(player: Player): void {
  skip(player);
  player.set({ new_xinshou: 0 });
}
