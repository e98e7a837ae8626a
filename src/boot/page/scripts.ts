import { res } from '@/engine/res';
import { page } from './values';

/** The scripts that follow the engine bundle, as the version list names them: skeletal figures, and the game module. */
export const FIGURES_SCRIPT = 'figures.min.js';
export const GAME_SCRIPT = 'main.min.js';

/** Who waits for a script that is on its way; nobody once it has run. */
const asked = new Map<string, (() => void)[] | null>();

/** Brings in a script of the client, once, and calls back when it has run. */
export function needScript(name: string, done: () => void): void {
  const waiting = asked.get(name);
  if (waiting) waiting.push(done);
  else if (waiting === null) done();
  else {
    const all = [done];
    asked.set(name, all);
    page.loadScriptFromUrl?.(res.mapUrl(name), () => {
      asked.set(name, null);
      for (const one of all) one();
    });
  }
}
