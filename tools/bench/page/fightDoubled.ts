import { BusyFight } from '#test/kit/busyFight';
import { receive, timeFrames, warmUp } from '#test/kit/fightPage';

export const title = 'A second of a fight of 120 actors and 400 hits, beside one of half as many';
export const limit = 2.2;
export const unit = 'ms';
/** On a busy machine single rounds differ by a factor of two. */
export const rounds = 15;

/** One second alone is too short to measure. */
const SECONDS = 10;

async function second(actors: number): Promise<number> {
  const fight = new BusyFight(actors);
  await warmUp(fight);
  const time = timeFrames(fight, SECONDS * 30) / SECONDS;
  await receive(fight.end());
  return time;
}

export const ours = () => second(120);
export const bare = () => second(60);
