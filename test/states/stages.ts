import type { StageEventName } from '#content/tables/kit/stageEvents';
import { offeredCurses, stageProgress } from '#server/modes/stages/progress';
import { saveTeam, teamsOf } from '#server/modes/stages/teams';
import type { Player } from '#server/Player';

/** States of the fog island and of the ruined domain. */

const THREE_STARS = 300;

/** Wins all stages before this one with three stars. */
export function reach(player: Player, stage: number, event: StageEventName = 'fogIsland'): void {
  const { scores } = stageProgress(player)[event];
  for (let id = 1; id < stage; id++) scores[id] = THREE_STARS;
  stageProgress(player)[event].select = stage;
}

/** Chooses the first curses that are on offer this week. */
export function curses(player: Player, count: number, event: StageEventName = 'fogIsland'): void {
  stageProgress(player)[event].curses = offeredCurses(event).slice(0, count);
}

/** Takes the leader out of a team. */
export function leaderless(player: Player, team: number, event: StageEventName = 'fogIsland'): void {
  saveTeam(player, event, { type: 1, id: team, ...teamsOf(player, event)[team]!, js: {} });
}
