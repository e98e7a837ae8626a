import type { StageEventName } from '#content/tables/kit/stageEvents';
import { announce } from '#server/deeds';
import { LEVELS } from '#server/features/pass/passes';
import { modePass } from '#server/modes/modePasses';
import { offeredCurses, STARS, stageProgress } from '#server/modes/stages/progress';
import { saveTeam, teamsOf } from '#server/modes/stages/teams';
import type { Player } from '#server/Player';
import { ownedRoles } from '#server/roles/roles';

/** States of the fog island and of the ruined domain. */

const THREE_STARS = 300;

/** Wins all stages before this one with three stars. */
export function reach(player: Player, stage: number, event: StageEventName = 'fogIsland'): void {
  const { scores } = stageProgress(player)[event];
  for (let id = 1; id < stage; id++) scores[id] = THREE_STARS;
  stageProgress(player)[event].select = stage;
}

/** The player has won, claimed and chosen nothing. */
export function fresh(player: Player, event: StageEventName): void {
  const progress = stageProgress(player)[event];
  progress.scores = {};
  progress.curses = [];
  for (const claimed of [progress.gifts, progress.chapters]) claimed.clear();
}

/** Chooses the first curses that are on offer this week. */
export function curses(player: Player, count: number, event: StageEventName = 'fogIsland'): void {
  stageProgress(player)[event].curses = offeredCurses(event).slice(0, count);
}

/** Puts a character of no team into that slot if it is empty. */
export function member(player: Player, team: number, slot: number, event: StageEventName = 'fogIsland'): void {
  const teams = teamsOf(player, event);
  if (teams[team]!.js[slot]) return;
  const taken = Object.values(teams).flatMap(({ js }) => Object.values(js));
  const free = ownedRoles(player).find(({ js_id }) => !taken.includes(js_id))!.js_id;
  saveTeam(player, event, { type: 1, id: team, ...teams[team]!, js: { ...teams[team]!.js, [slot]: free } });
}

/** Claims what is due on the map and in the pass. */
export function claimed(player: Player, event: StageEventName): void {
  const { gifts, scores } = stageProgress(player)[event];
  for (const id of Object.keys(scores)) for (const star of STARS) gifts.add(`${id}_${star}`);
  const pass = modePass(player, event)!;
  // Without the last task, which is only for players who have paid.
  for (const { id, state } of pass.taskRecords().slice(0, -1)) if (state === 1) pass.claimTask(player, id);
  pass.mark(LEVELS, 0);
}

/** Leaves a gift of the first stage, a reward and a task of the pass to be claimed. */
export function due(player: Player, event: StageEventName): void {
  reach(player, 2, event);
  stageProgress(player)[event].gifts.delete('1_1');
  modePass(player, event)!.gain(100);
  announce(player, 'played', { mode: event, what: 'clear' });
}
