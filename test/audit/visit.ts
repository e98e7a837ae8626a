import type { Container } from 'pixi.js';
import { GEvent } from '@/core/events/GEvent';
import { type UIObject, UIRoot, UIWindow } from '@/engine/ui';
import { drive, driver } from '../kit/driver';
import { loader, OPENING, pass } from '../kit/scenes';
import type { Screen } from './catalogue';
import { fillsStage, inspect } from './inspect';
import { eachShape } from './shapes';
import { coveredTabs, eachTab, emptyLists, openTab, unseenTabs } from './tabs';

/** Warnings that mean that something is missing; every logged error is a fault too. */
const MISSING =
  /didn't load|isn't in the client yet|isn't loaded|no resource group|Nothing reads|can't be read|not a switch class/;
/** Milliseconds that toasts and the like get to go by themselves. */
const FADING = 10_000;

export const isTab = (view: string): boolean => /^[\d.]+$/.test(view);

export const onRoot = (): UIObject[] =>
  Array.from({ length: UIRoot.inst.numChildren }, (_, i) => UIRoot.inst.childAt(i)!);

export const describe = (part: unknown): string =>
  part instanceof Error ? (part.stack ?? part.message).split('\n').slice(0, 4).join('\n') : String(part);

/** Collects the faults in the log until the function that it returns is called. */
export function watchLog(note: (fault: string) => void): () => void {
  const { warn, error } = console;
  console.error = (...parts) => note(`logged: ${parts.map(describe).join(' ')}`);
  console.warn = (...parts) => {
    const line = parts.map(describe).join(' ');
    if (MISSING.test(line)) note(line);
  };
  return () => Object.assign(console, { warn, error });
}

/**
 * Opens a screen and each of its tabs, and closes it again. Returns the faults, each beginning with the screen's name;
 * `seen` is called for each view, with the tab's number, the moment's name, or "" for the view that it opens with,
 * which isn't visited twice. With `inShapes` each view is looked at on screens of other shapes too.
 */
export async function visit(screen: Screen, seen?: (tab: string) => void, inShapes = false): Promise<string[]> {
  const faults = new Map<string, string>();
  let tab = '';
  const note = (fault: string, shape = '') => {
    if (faults.has(fault) || screen.intended.some((pattern) => pattern.test(fault))) return;
    const view = [screen.id, tab && `(${isTab(tab) ? 'tab ' : ''}${tab})`, shape].filter(Boolean).join(' ');
    faults.set(fault, `${view}: ${fault}`);
  };
  const attempt = (steps: () => unknown) => drive(steps).catch((error) => note(describe(error)));
  const before = onRoot();
  const added = () => onRoot().filter((object) => !before.includes(object));
  // A scene that adds nothing is about what stands there already.
  const subjects = (): Container[] => (added().length ? added() : onRoot());
  const front = () => added().findLast((object) => object instanceof UIWindow);
  const look = () => {
    for (const fault of subjects().flatMap(inspect)) note(fault);
    const window = front();
    for (const fault of window ? [...coveredTabs(window), ...unseenTabs(window)] : []) note(fault);
    const empty = emptyLists(window);
    if (empty) note(`it is empty: nothing is in ${empty}`);
    const all = onRoot();
    const top = all.findLastIndex((object) => !before.includes(object));
    if (top >= 0 && all.slice(top + 1).some(fillsStage)) note('it is hidden behind the screen that was there before');
    // Notices of what was gained are gone in two seconds, and don't move until then.
    const lasting = () => subjects().filter(({ label }) => label !== 'ty_xinxi2');
    if (inShapes) for (const shape of eachShape()) for (const fault of lasting().flatMap(inspect)) note(fault, shape);
    seen?.(tab);
  };
  const unwatch = watchLog(note);
  let ending: unknown;
  driver.moment = (name) => {
    tab = name;
    look();
    tab = '';
  };
  await attempt(async () => {
    ending = await screen.open();
    await pass(OPENING);
    look();
    const window = front();
    const opened = window ? openTab(window) : '';
    if (window) for await (tab of eachTab(window)) if (tab !== opened) look();
  });
  tab = '';
  await attempt(async () => {
    if (typeof ending === 'function') await ending();
    await clear(added);
  });
  unwatch();
  return [...faults.values()];
}

/** Closes what a screen has added; with `patient`, what goes by itself gets the time to do so. */
export async function clear(added: () => UIObject[], patient = true): Promise<void> {
  loader().closeAllWindow();
  loader().hideZhanyi();
  for (const window of added()) {
    if (!(window instanceof UIWindow)) continue;
    (window as UIWindow & { stopEvent?(): void }).stopEvent?.();
    window.hide();
  }
  await pass(100);
  for (let waited = 0; patient && added().length && waited < FADING; waited += 500) await pass(500);
  for (const object of added()) object.removeFromParent();
  // What a window does when the player closes it.
  GEvent.event.notifyEvent(GEvent.CITY_VIEW, true);
}
