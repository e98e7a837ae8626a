/*
 * Gives a player one TrackLadder per pass number, filled with the rows of two tables whose hdid
 * equals that number. The ladder is kept next to the start time of its event. residentPass
 * compares that time with the calendar at each call, so a new run of the event replaces the ladder
 * and what was reached on it.
 */
import { perPlayer } from '#server/api';
import { type Event, eventOf } from '#server/calendar';
import type { Player } from '#server/Player';
import { rows } from '#server/tables';
import { HOME_TOKEN, TOKENS } from '@/activities/permanent/passes/tokens';
import { TrackLadder } from './TrackLadder';

/** The generic passes by number, with the events that they run for. */
export const PASS_EVENTS: Readonly<Record<number, Event>> = {
  101: 'homePass',
  102: 'pilgrimPass',
  103: 'expeditionPass',
  104: 'starryPass',
};

const newPass = (player: Player, pass: number): TrackLadder => {
  const ladder = new TrackLadder({
    levels: rows('mTemporaryActivity.parse_hd_tyzl_jyzl01').filter(({ hdid }) => hdid === pass),
    tasks: rows('mTemporaryActivity.parse_hd_tyzl_jyzl02').filter(({ hdid }) => hdid === pass),
    token: TOKENS[pass] ?? HOME_TOKEN,
  });
  if (player.isMidGame) ladder.begin(player, 740, 4);
  return ladder;
};

/** Each is made anew when its event runs for another time. */
const kept = perPlayer(() => new Map<number, { start: number; ladder: TrackLadder }>());

export function residentPass(player: Player, pass: number): TrackLadder {
  const { start } = eventOf(player, PASS_EVENTS[pass]!);
  const known = kept(player).get(pass);
  // An equal start means the same run, so progress stays and just the tasks are renewed. Otherwise
  // the set below overwrites the old ladder, and what it still owes can't be read from here
  // afterwards.
  if (known?.start === start) {
    known.ladder.renewTasks();
    return known.ladder;
  }
  const ladder = newPass(player, pass);
  kept(player).set(pass, { start, ladder });
  return ladder;
}

/** The numbers of the passes that run. */
export const openPasses = (player: Player): number[] =>
  Object.keys(PASS_EVENTS)
    .map(Number)
    .filter((pass) => eventOf(player, PASS_EVENTS[pass]!).isOpen);
