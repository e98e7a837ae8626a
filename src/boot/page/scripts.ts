import { res } from '@/engine/res';
import { placeOf } from './fetchVersion';
import { page } from './values';
import { versioned } from './versions';

/** The scripts that follow the engine bundle, as the version list names them: skeletal figures, and the game module. */
export const FIGURES_SCRIPT = 'figures.min.js';
export const GAME_SCRIPT = 'main.min.js';

interface Waiter {
  done: () => void;
  failed?: () => void;
}

const whole = new Set<string>();
/** Called at the end of each script. A damaged script, or one of a newer release, fails before that. */
export const scriptEnds = (name: string): void => void whole.add(name);

/** Who waits for a script that is on its way; null once it has run. */
const asked = new Map<string, { waiters: Waiter[]; isLate: boolean } | null>();

/**
 * Loads a script of the client, once, and calls `done` when it has run. `failed` is called when it can't be had or is
 * very late; in the second case `done` may still follow.
 */
export function needScript(name: string, done: () => void, failed?: () => void): void {
  const known = asked.get(name);
  if (known === null) done();
  else if (known) {
    known.waiters.push({ done, failed });
    if (known.isLate) failed?.();
  } else {
    const load = { waiters: [{ done, failed }], isLate: false };
    asked.set(name, load);
    const url = res.mapUrl(name);
    const onLoad = () => {
      if (!whole.has(name)) {
        // Replace the copy in the browser's cache, or the next start would get the same damaged script.
        fetch(url, { cache: 'reload' }).catch(() => {});
        onFailure(true);
        return;
      }
      asked.set(name, null);
      for (const waiter of load.waiters) waiter.done();
    };
    const onFailure = (isFinal: boolean) => {
      load.isLate = true;
      if (isFinal) asked.delete(name);
      for (const waiter of load.waiters) waiter.failed?.();
    };
    const run = (place: string) => page.loadScriptFromUrl?.(place, onLoad, onFailure);
    if (versioned(name)) void placeOf(url).then(run, () => onFailure(true));
    else run(url);
  }
}

/** Has the browser fetch a script that will be needed, if its address stays until then. */
export function fetchScript(name: string): void {
  if (!versioned(name)) return;
  document.head.append(Object.assign(document.createElement('link'), { rel: 'prefetch', href: res.mapUrl(name) }));
}
