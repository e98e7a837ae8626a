import { expect, test, vi } from 'vitest';
import type { SeasonName } from '#server/seasons';
import { CSSocket } from '@/core/net/CSSocket';
import { stage } from '@/engine/stage';
import { UIList, type UIObject, UIRoot, UIWindow } from '@/engine/ui';
import { eachPage } from '../../audit/tabs';
import { clear } from '../../audit/visit';
import { startGame } from '../../kit';
import { loader, pass, until } from '../../kit/scenes';
import { inView, isTooNew } from '../../kit/screen';
import { isWayOut, nameOf, type Spot, spotOf, tappables } from '../spots';
import { ANSWERS, type Door, doorsOf, enter, isClaim, isLit, signsOf } from './tree';

/** Rows that are doors. Others show goods or people, and those that are marked are tapped all the same. */
const DOOR_IN_ROW = /\/gate$/;
/** Points that mean an offer, or what can be worn, raised or called: what follows is the place to do so. */
const NO_REWARD = /\/(equip_\d+|btn_tehui|btn_buy|buchong1\/n2\/#\d+)$/;
/** The roster marks each character before his window opens. */
const MARKED_BEFORE = ['JueseWindow'];
const FRAME = 33;
const START_UP = 4000;
/** Longer than any window takes to show all that it has. */
const ENTRANCE = 3000;

interface Target {
  isMarked: boolean;
  due: readonly string[];
  doors: string[];
}

const isInList = (object: UIObject): boolean =>
  object.parentUI !== null && (object.parentUI instanceof UIList || isInList(object.parentUI));

const classOf = (window: UIWindow): string =>
  window.constructor.name || String(window.contentPane?.resourceURL?.split('/').at(-1));

function buttonsOf(window: UIWindow): UIObject[] {
  const shown = new Set<unknown>(onRoot().includes(window) ? inView(window) : []);
  return tappables().filter((object) => shown.has(object));
}

function close(window: UIWindow & { stopEvent?(): void }): void {
  window.stopEvent?.();
  window.hide();
}

const onRoot = () => [...UIRoot.inst.children] as UIObject[];

/**
 * Taps what may be a door inside the windows behind the city's doors, and names each marked one that leads to nothing,
 * and each window with something due that no door on the way to it marks. Yields whenever it is back in the city.
 */
async function* faultyPoints(): AsyncGenerator<void, string[]> {
  const faults: string[] = [];
  const targets = new Map<string, Target>();
  const tried = new Set<string>();

  const note = (name: string, wasLit: boolean, window: UIWindow) => {
    const due = signsOf(window, []);
    const target = targets.get(classOf(window)) ?? { isMarked: false, due: [], doors: [] };
    targets.set(classOf(window), target);
    target.isMarked ||= wasLit;
    target.due = due.length ? due : target.due;
    target.doors.push(name);
    if (wasLit && !due.length && !NO_REWARD.test(name)) faults.push(`${name} shines for nothing`);
  };

  const next = (window: UIWindow): Spot | undefined => {
    for (const object of buttonsOf(window)) {
      const name = nameOf(object);
      const mayLead = !isInList(object) || DOOR_IN_ROW.test(name) || isLit(object);
      if (!mayLead || tried.has(name) || isClaim(object) || isWayOut({ object })) continue;
      const spot = spotOf(object);
      if (spot) return spot;
    }
    return undefined;
  };

  /** False when the page is gone: something has opened in its place. */
  const tryDoors = async (window: UIWindow): Promise<boolean> => {
    for (let spot = next(window); spot; spot = next(window)) {
      const { name, object } = spot;
      const before = onRoot();
      const added = () => onRoot().filter((one) => !before.includes(one));
      const wasLit = isLit(object);
      tried.add(name);
      if (await opensSomething(spot, added)) {
        await until(() => loader().curLoading() === '', `what ${name} opens is loaded`);
        await pass(ENTRANCE);
        const opened = added().findLast((one) => one instanceof UIWindow) as UIWindow | undefined;
        if (opened) note(name, wasLit, opened);
        const count = buttonsOf(window).length;
        for (const one of added()) if (one instanceof UIWindow) close(one);
        await pass(FRAME);
        // Give the page up while it is hidden or has lost buttons: it has to be entered again.
        if (!count || buttonsOf(window).length < count) return false;
      }
      if (!onRoot().includes(window)) return false;
    }
    return true;
  };

  /** Tries all doors behind this one; false when it has to be entered again for the rest. */
  const goThrough = async (door: Door): Promise<boolean> => {
    const wasLit = isLit(door.target!);
    const { window, added } = await enter(door);
    let isDone = true;
    if (window) {
      note(door.name, wasLit, window);
      let hasTabs = false;
      for await (const _ of eachPage(window)) {
        hasTabs = true;
        await pass(ANSWERS);
        isDone = await tryDoors(window);
        if (!isDone) break;
      }
      if (!hasTabs) isDone = await tryDoors(window);
    }
    await clear(added, false);
    return isDone;
  };

  for (const door of doorsOf()) while (!(await goThrough(door))) yield;
  for (const [name, { isMarked, due, doors }] of targets)
    if (due.length && !isMarked && !MARKED_BEFORE.includes(name))
      faults.push(`${doors.join(' and ')} are dark over ${name}: ${[...new Set(due)].join(', ')}`);
  return faults;
}

/** Holds back what a tap sends until it has opened something: nothing is bought, used or begun on the way. */
async function opensSomething({ x, y }: Spot, added: () => UIObject[]): Promise<boolean> {
  await until(() => !isTooNew({ x, y }), 'the finger has seen what it touches');
  const socket = CSSocket.getInstance();
  const send = socket.sendData;
  const held: Parameters<typeof send>[] = [];
  socket.sendData = (...message) => void held.push(message);
  try {
    stage.touch('begin', 1, x, y);
    await pass(FRAME);
    stage.touch('end', 1, x, y);
  } finally {
    socket.sendData = send;
  }
  const isDoor = loader().curLoading() !== '' || added().some((one) => one instanceof UIWindow);
  if (isDoor) for (const message of held) socket.sendData(...message);
  return isDoor;
}

/** The same rule for doors that lie inside of windows. */
export function checkDoorsInside(server: SeasonName): void {
  test(`${server}: doors inside of windows tell the truth`, async () => {
    vi.stubEnv('TZ', 'Asia/Shanghai');
    const game = await startGame({ content: true, server });
    await game.advance(START_UP);
    const steps = faultyPoints();
    let step = await game.play(() => steps.next());
    while (!step.done) step = await game.play(() => steps.next());
    expect(step.value).toEqual([]);
    await game.stop();
  }, 600_000);
}
