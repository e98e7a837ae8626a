/*
 * Compares the event buses where they differ: whether a repeated pair counts, and whether a
 * listener added during a raise is still called by it. It also covers removal, nesting and
 * exceptions within a raise of `Notify`. The dispatcher and `EventManager` are used statically and
 * keep their listeners between tests, so each test uses other event names there.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventManager } from './EventManager';
import { GameEventDispatcher } from './GameEventDispatcher';
import { Notify } from './Notify';

let calls: unknown[][];
const note = (...args: unknown[]) => void calls.push(args);
beforeEach(() => {
  calls = [];
  for (const kind of ['warn', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
});

test('the same pair counts once on the event bus and twice on the other buses', () => {
  const owner = {};
  const bus = new Notify();
  for (let i = 0; i < 2; i++) {
    bus.regist('a', note, owner);
    GameEventDispatcher.regist('SOCKET_CONNECT', note, owner);
    EventManager.addEvent('CLOSE_WINDOW', note, owner);
  }
  bus.notifyEvent('a', 1, 2);
  expect(calls).toEqual([[1, 2]]);
  GameEventDispatcher.notify('SOCKET_CONNECT');
  EventManager.dispatchEvent('CLOSE_WINDOW', 'mail');
  expect(calls).toEqual([[1, 2], [], [], ['mail'], ['mail']]);
  GameEventDispatcher.remove('SOCKET_CONNECT', note, owner);
  // Given without the owner, yet it ends both registrations, whereas `remove` above took one of
  // two and left a sixth call to come.
  EventManager.removeEvent('CLOSE_WINDOW', note);
  GameEventDispatcher.notify('SOCKET_CONNECT');
  expect(calls).toHaveLength(6);
  expect(EventManager.hasEvent('CLOSE_WINDOW')).toBe(false);
});

test('a listener added during a raise is called by it on the event bus, and only by the next one on the dispatcher', () => {
  const bus = new Notify();
  // The table of `Notify` reads its length again after each callback, so `note`, added at index 1,
  // is still reached.
  bus.regist('a', () => bus.regist('a', note));
  bus.notifyEvent('a');
  expect(calls).toHaveLength(1);
  GameEventDispatcher.regist('SHOW_GAME', () => GameEventDispatcher.regist('SHOW_GAME', note));
  GameEventDispatcher.notify('SHOW_GAME');
  expect(calls).toHaveLength(1);
  // Calls both listeners; the first adds `note` once more, which again has to wait, so the count
  // is 2 and not 3.
  GameEventDispatcher.notify('SHOW_GAME');
  expect(calls).toHaveLength(2);
});

test('a removal during a raise is logged, and the next listener still hears it', () => {
  const bus = new Notify();
  // Two listeners are registered when this runs, which makes it an error and not a warning. Its
  // entry is emptied in place, so `note` stays at index 1 and isn't skipped.
  const once = () => bus.remove('a', once);
  bus.regist('a', once);
  bus.regist('a', note);
  bus.notifyEvent('a');
  expect(calls).toHaveLength(1);
  expect(console.error).toHaveBeenCalledWith(expect.stringContaining('严重的错误警告'));
  // Only `b` is being raised, so removing from `a` logs nothing; `a` loses its last listener and
  // its name with it.
  bus.regist('b', () => bus.removeEvents({ cb: note, obj: null }, 'a'));
  bus.notifyEvent('b');
  expect(bus.getEvents()).toEqual(['b']);
  expect(console.warn).not.toHaveBeenCalled();
});

test('raises nest, and one that fails takes nothing with it', () => {
  const bus = new Notify();
  bus.registCallbacks(
    'a',
    null,
    (depth: number) => {
      if (depth < 2) bus.notifyEvent('a', depth + 1);
      throw new Error('broken');
    },
    undefined,
    note,
  );
  bus.notifyEvent('a', 0);
  // Each depth raises the next before its own `note` runs, so the innermost finishes first. The
  // exceptions are caught for each callback, so `note` still runs and each name is taken off the
  // stack.
  expect(calls).toEqual([[2], [1], [0]]);
  expect(bus.notify_eventing).toBe(null);
});
