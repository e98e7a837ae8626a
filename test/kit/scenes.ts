import { use } from '@/core/registry';
import { GetTextUtil, gettext } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import { UIRoot } from '@/engine/ui/UIRoot';
import { isCovered } from '@/ui/windows/cover';
import { driver, inNoTime } from './driver';
import { latency } from './latency';
import { moduleParams } from './moduleParams';
import { isTooNew, reachable, tapPoint } from './screen';

export { ask } from './direct';

/** The words that scenes of `test/shots` are written with. They work in Node and in the browser alike. */

/** Shows something on the stage. If it returns a function, that puts the game back as it was. */
export type Scene = () => unknown;

const FRAME = 33;
/** Long enough for answers and opening animations. */
export const OPENING = 700;

export const loader = () => use('LoadModuleManager').getInstance();

/** The text in the language of the picture; the game's own texts need no traditional one. */
export const inLanguage = (simplified: string, english: string, traditional = gettext(simplified)): string =>
  ({ _en: english, _cht: traditional })[GetTextUtil.suffix] ?? simplified;

export const pass = (ms: number): Promise<void> => new Promise((done) => void clock.once(ms, () => done()));

/** Throws with `what` when the condition doesn't hold within that time of the game. */
export async function until(condition: () => unknown, what: string, ms = 10_000): Promise<void> {
  for (const last = clock.now + ms; !condition(); await pass(FRAME)) {
    if (clock.now > last) throw new Error(`Waited in vain until ${what}`);
  }
}

/** Opens a module window, with its example unless parameters are given. */
export async function open(key: string, params: unknown = moduleParams(clock.wall())[key]): Promise<void> {
  if (!loader().getWinConfig(key)) throw new Error(`There is no module "${key}"`);
  const before = UIRoot.inst.windows;
  const refusal = loader().loadModuleRes(key, params);
  await until(() => loader().curLoading() === '', `"${key}" is loaded`);
  await pass(OPENING);
  const isNew = UIRoot.inst.windows.some((window) => !before.includes(window) && !isLoadingCover(window));
  if (isNew || loader().getIsCurrWin(key)) return;
  throw new Error(`The module "${key}" opened no window${refusal ? ' (it is locked for this player)' : ''}`);
}

const isLoadingCover = (window: object): boolean => window instanceof use('LoadingView');

/** Touches the object of a path (see `TestGame`) as a finger would, and waits for what follows. */
export async function tap(path: string): Promise<void> {
  await until(() => !isCovered() || reachable(path), `"${path}" shows`);
  await until(() => !isTooNew(tapPoint(path)), 'the finger has seen what it touches');
  await touch(tapPoint(path));
}

export async function touch(point: { x: number; y: number }): Promise<void> {
  await until(() => !isTooNew(point), 'the finger has seen what it touches');
  const { x, y } = point;
  stage.touch('begin', 1, x, y);
  await pass(2 * FRAME);
  stage.touch('end', 1, x, y);
  await pass(OPENING);
}

/**
 * Changes the player on the sample server, and waits until the client has heard of it: `given('stages.reach', 18)` calls the
 * export `reach` of `test/states/stages.ts` with the player and the arguments. Arguments and result are plain data.
 */
export async function given<T = unknown>(state: string, ...args: unknown[]): Promise<T> {
  const result = await inNoTime(driver.given(state, args));
  await pass(latency.ms + 3 * FRAME);
  return result as T;
}

/** A moment on the way through a long scene: it is inspected, and gets a picture of its own. */
export const moment = (name: string): void => driver.moment(name);
