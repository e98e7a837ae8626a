/*
 * Checks that a lister binds callbacks to its owner across touches, bus events and service
 * commands, and lets go of them when recycled. The tests share the button and the window, while
 * each gets a lister of its own. Pools and known services are static and outlive a test, so
 * command ids differ between tests.
 */
import { Container } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { Ev } from '@/engine/events';
import type { Command } from '../net/messages';
import { BaseService } from '../services/BaseService';
import { EL_Node } from './EL_Node';
import { eventLister } from './eventLister';
import type { BusEvent } from './GEvent';

class Service extends BaseService {
  constructor(...ids: Command[]) {
    super();
    this.listenSocketCmd(...ids);
  }
}

const button = new Container();
const window = { name: 'window' };
let calls: unknown[];
/**
 * Puts its own `this` first, which shows on which object the callback was called.
 */
function note(this: unknown, ...args: unknown[]): void {
  calls.push([this, ...args]);
}
let lister: eventLister;
beforeEach(() => {
  calls = [];
  lister = eventLister.create(window);
  for (const kind of ['log', 'warn', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
});

test('everything that an owner listens to ends with one call', () => {
  const service = new Service(1412);
  lister.addClick(button, note);
  lister.addNotifyEvent('SET_SIMPLE_STYLE', note);
  expect(lister.addServicCommand(1412, note, service)).toBe(true);
  // The call before made the service known, so 1412 is found without naming it; the refusal comes
  // from the repeated handler.
  expect(lister.addServicCommand(1412, note)).toBe(false);
  const raise = () => {
    button.emit(Ev.TAP as never, 1 as never);
    eventLister.notify('SET_SIMPLE_STYLE', 2);
    service.notify('', 1412, 3);
  };
  raise();
  expect(calls).toEqual([
    [window, 1],
    [window, 2],
    [window, 3],
  ]);
  eventLister.recycle(lister);
  // A second recycle must not pool the lister twice, or both `create` calls below would return the
  // same one.
  eventLister.recycle(lister);
  raise();
  expect(calls).toHaveLength(3);
  expect(eventLister.create()).toBe(lister);
  expect(eventLister.create()).not.toBe(lister);
});

test('taps are removed without the other listeners of a target, however often they were added', () => {
  lister.addClick(button, note);
  // Makes a second node unless `DEBUG_LOG` refuses the repeat; `removeClick` has to clear both
  // cases.
  lister.addClick(button, note);
  lister.addEvent(button, Ev.TOUCH_BEGIN, note);
  lister.removeClick(button, note);
  expect([lister.hasClick(button, note), lister.hasEvent(Ev.TOUCH_BEGIN, button, note)]).toEqual([false, true]);
  lister.removeByTarget(button);
  button.emit(Ev.TAP as never);
  button.emit(Ev.TOUCH_BEGIN as never);
  expect(calls).toEqual([]);
});

test('a command goes to the service that was known first; one that nobody listens to is refused', () => {
  // Both listen to 1413, so the order of `regitService` decides which one gets the handler.
  const [first, second] = [new Service(1413), new Service(1413)];
  eventLister.regitService(first);
  eventLister.regitService(second);
  lister.addServicCommand(1413, note);
  second.notify('', 1413);
  expect(calls).toEqual([]);
  first.notify('', 1413);
  expect(calls).toHaveLength(1);
  expect(lister.addServicCommand(1414, note)).toBe(false);
  expect(console.error).toHaveBeenCalledWith(expect.stringContaining('没有 regitService 使用这个协议的类 1414'));
});

test('pools stay small', () => {
  const many = Array.from({ length: 25 }, () => eventLister.create(window));
  for (const one of many) one.recycle();
  // The length is tested before each push and 20 still passes, so 21 of the 25 are kept and four
  // are dropped.
  expect((eventLister as unknown as { _vec: unknown[] })._vec).toHaveLength(21);
  // Starts from an empty pool so that the count is exact: the 101st node put back exceeds the
  // limit of 100, and the pool is cut to 50.
  EL_Node.pool_ary.length = 0;
  for (let i = 0; i < 101; i++) lister.addNotifyEvent(`event${i}` as BusEvent, note);
  lister.recycle();
  expect(EL_Node.pool_ary).toHaveLength(50);
});
