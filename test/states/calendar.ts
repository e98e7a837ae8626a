/*
 * Moves the server's time and switches calendar events on or off.
 */
import { type Event, switchEvent } from '#server/calendar';
import type { Player } from '#server/Player';
import { clock, type ManualClock } from '@/engine/clock';

/** Sets the server's clock; the player's client gets the time. */
export function at(player: Player, wall: number): void {
  // Shifts the start by the difference: asking for 5000 at 3000 adds 2000, and the clock runs on
  // from there.
  (clock as ManualClock).wallStart += wall - clock.wall();
  player.push(1401, { time: wall });
}

export const ends = ({ server }: Player, event: Event): void => switchEvent(server, event, false);

export const begins = ({ server }: Player, event: Event): void => switchEvent(server, event, true);
