import { dateAfter } from '#content/tables/kit/dates';
import { toTime } from '@/config/archive/cells';
import { clock } from '@/engine/clock';
import type { Player } from './Player';
import { SEASONS, type SeasonName } from './seasons';

/** Days of servers and players: they begin at local midnight and count from 1. */

const DAY = 86_400_000;

const midnight = (ms: number): number => new Date(ms).setHours(0, 0, 0, 0);

/** The number of today when the given moment lies in day 1. A day may have 23 or 25 hours. */
export const dayOf = (start: number): number => Math.round((midnight(clock.wall()) - midnight(start)) / DAY) + 1;

export const untilMidnight = (): number => new Date(clock.wall()).setHours(24, 0, 0, 0) - clock.wall();

/** The midnight at which the server opened. */
export const openingOf = (season: SeasonName): number => toTime(dateAfter(-SEASONS[season].opened));

/** The player-state fields that depend on the server. Nobody has registered before it opened. */
export function membership(season: SeasonName, timeReg: number): Record<string, number> {
  const open_time = openingOf(season);
  const time_reg = Math.max(open_time, timeReg);
  const day = dayOf(time_reg);
  return { server: SEASONS[season].id, open_time, time_reg, day_reg: day, login_day: day };
}

/** The number of a player's day. `day_reg` has it only once the day is counted, which is after he has entered. */
export const registered = ({ detail }: Player): number => Math.max(1, dayOf(Number(detail.time_reg)));

/** Counts a new day for a player who is there; false when today was counted before. */
export function countDay(player: Player): boolean {
  const day_reg = registered(player);
  if (day_reg <= Number(player.detail.day_reg)) return false;
  player.set({ day_reg, login_day: Number(player.detail.login_day) + 1 });
  return true;
}
