import { BusyFight } from '#test/kit/busyFight';
import { timeFrames, warmUp } from '#test/kit/fightPage';

export const title = 'A second of a fight of 120 actors and 400 hits, beside one of half as many';
export const limit = 2.2;
export const unit = 'ms';
/** Short rounds in quick turns: a machine's speed can change by more than the two fights differ. */
export const rounds = 151;
/** Each side gets a page of its own, since a client has only one scene. */
export const apart = true;

let fight: BusyFight | undefined;

async function second(actors: number): Promise<number> {
  if (!fight) await warmUp((fight = new BusyFight(actors)));
  return timeFrames(fight, 30);
}

export const ours = () => second(120);
export const bare = () => second(60);
