import { clock, type ManualClock } from '@/engine/clock';
import { given, pass } from './scenes';

/** Moves the date on for client and server. Timers wait as long as before. */
export async function forward(ms: number): Promise<void> {
  (clock as ManualClock).wallStart += ms;
  await given('calendar.at', clock.wall());
}

/** The game runs on from a second before midnight into the new day. */
export async function passMidnight(): Promise<void> {
  const now = clock.wall();
  await forward(new Date(now).setHours(24, 0, 0, 0) - now - 1000);
  await pass(3000);
}
