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

test('the same pair counts once on the hub and twice on the other buses', () => {
  const owner = {};
  const hub = new Notify();
  for (let i = 0; i < 2; i++) {
    hub.regist('a', note, owner);
    GameEventDispatcher.regist('SOCKET_CONNECT', note, owner);
    EventManager.addEvent('CLOSE_WINDOW', note, owner);
  }
  hub.notifyEvent('a', 1, 2);
  expect(calls).toEqual([[1, 2]]);
  GameEventDispatcher.notify('SOCKET_CONNECT');
  EventManager.dispatchEvent('CLOSE_WINDOW', 'mail');
  expect(calls).toEqual([[1, 2], [], [], ['mail'], ['mail']]);
  GameEventDispatcher.remove('SOCKET_CONNECT', note, owner);
  EventManager.removeEvent('CLOSE_WINDOW', note);
  GameEventDispatcher.notify('SOCKET_CONNECT');
  expect(calls).toHaveLength(6);
  expect(EventManager.hasEvent('CLOSE_WINDOW')).toBe(false);
});

test('a listener added during a raise is called by it on the hub, and only by the next one on the dispatcher', () => {
  const hub = new Notify();
  hub.regist('a', () => hub.regist('a', note));
  hub.notifyEvent('a');
  expect(calls).toHaveLength(1);
  GameEventDispatcher.regist('SHOW_GAME', () => GameEventDispatcher.regist('SHOW_GAME', note));
  GameEventDispatcher.notify('SHOW_GAME');
  expect(calls).toHaveLength(1);
  GameEventDispatcher.notify('SHOW_GAME');
  expect(calls).toHaveLength(2);
});

test('a removal during a raise is logged, and the next listener still hears it', () => {
  const hub = new Notify();
  const once = () => hub.remove('a', once);
  hub.regist('a', once);
  hub.regist('a', note);
  hub.notifyEvent('a');
  expect(calls).toHaveLength(1);
  expect(console.error).toHaveBeenCalledWith(expect.stringContaining('严重的错误警告'));
  hub.regist('b', () => hub.removeEvents({ cb: note, obj: null }, 'a'));
  hub.notifyEvent('b');
  expect(hub.getEvents()).toEqual(['b']);
  expect(console.warn).not.toHaveBeenCalled();
});

test('raises nest, and one that fails takes nothing with it', () => {
  const hub = new Notify();
  hub.registCallbacks(
    'a',
    null,
    (depth: number) => {
      if (depth < 2) hub.notifyEvent('a', depth + 1);
      throw new Error('broken');
    },
    undefined,
    note,
  );
  hub.notifyEvent('a', 0);
  expect(calls).toEqual([[2], [1], [0]]);
  expect(hub.notify_eventing).toBe(null);
});
