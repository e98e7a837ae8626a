import { clock } from '@/engine/clock';
import { res } from '@/engine/res';
import { latency } from './latency';

/** Milliseconds of the game after which steps count as stuck, and milliseconds of the machine that a file may take. */
const LONGEST = 900_000;
const FILE_PATIENCE = 30_000;

const unset = () => Promise.reject(new Error('No game has been started'));

/** What differs between a test in Node and a picture in the browser; whoever starts the game fills it in. */
export const driver: {
  /** One frame of client and server, and the messages between them. */
  frame(): Promise<void>;
  given(state: string, args: unknown[]): Promise<unknown>;
  moment(name: string): void;
} = { frame: unset, given: unset, moment: () => {} };

/** Runs frames until the steps have ended. Time stands still while files load, so a busy machine sees the same. */
export async function drive<T>(steps: () => T): Promise<Awaited<T>> {
  let ended = false;
  const end = () => {
    ended = true;
  };
  await filesLoaded();
  const result = (async () => steps())() as Promise<Awaited<T>>;
  result.then(end, end);
  for (const last = clock.now + LONGEST; !ended; await driver.frame()) {
    if (clock.now > last) throw new Error('The steps never ended');
    await filesLoaded();
  }
  return result;
}

let errands = 0;

/** The game's time also stands still until this is done, such as the import of a script. */
export function inNoTime<T>(errand: Promise<T>): Promise<T> {
  errands++;
  return errand.finally(() => errands--);
}

async function filesLoaded(): Promise<void> {
  const last = Date.now() + FILE_PATIENCE;
  while ((res.stats.loading > latency.travelling || errands) && Date.now() < last)
    await new Promise((done) => setTimeout(done, 1));
}
