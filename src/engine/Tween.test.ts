/*
 * Drives tween chains with hand-made time and checks the values, calls and bookkeeping they leave
 * behind. The list of tweens belongs to the module and outlives a test, so each test begins by
 * ending the old ones and setting a new clock, to which the next `Tween.get` moves the driver.
 * Most tests use the manual clock; the last builds a real one on stubbed browser functions.
 */
import { Container } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { Clock, ManualClock, setClock } from './clock';
import { type EaseName, easeOf } from './ease';
import { Tween } from './Tween';

let clock: ManualClock;

beforeEach(() => {
  Tween.removeAllTweens();
  clock = setClock(new ManualClock());
});

test('a chain hands left-over time on and ends exactly on its values', () => {
  const box = new Container();
  const seen: unknown[] = [];
  Tween.get(box, { onChange: () => seen.push(Math.round(box.x)) })
    .to({ x: 100, 'scale.x': 3 }, 50)
    .wait(20)
    .call((...args) => seen.push(...args), null, 'called', 1)
    .set({ visible: false })
    .to({ x: 0 }, 30, 'quadIn');
  clock.advance(33);
  // 33 of 50 ms is 0.66 of the way: 1 + 2 * 0.66 = 2.32, and x is 66.
  expect(box.scale.x).toBeCloseTo(2.32);
  clock.advance(100);
  expect([box.x, box.scale.x, box.visible]).toEqual([0, 3, false]);
  expect(seen.slice(0, 4)).toEqual([66, 100, 'called', 1]);
  expect(Tween.running).toBe(0);
  expect(clock.pending.frames).toBe(0);
});

test('loops begin anew with the first values, also after a long gap', () => {
  const wheel = { turn: 0, size: 1 };
  Tween.get(wheel, { loop: true }).to({ turn: 360 }, 360).to({ size: 2 }, 100);
  // One frame of 550 ms: a pass takes 460, so 90 are left for the second, which first puts `turn`
  // and `size` back.
  clock.tick(460 + 90);
  expect(wheel).toEqual({ turn: 90, size: 1 });
  // The 90 ms already spent and 10 more make 100; the 100,000 whole passes fall away in a
  // remainder instead of being played.
  clock.tick(clock.now + 460 * 100_000 + 10);
  expect(wheel.turn).toBeCloseTo(100);
  Tween.removeTweens(wheel);
  clock.advance(100);
  expect(wheel.turn).toBeCloseTo(100);
});

test('a loop that takes no time runs once a frame', () => {
  let calls = 0;
  Tween.get({}, { loop: true }).call(() => calls++);
  clock.advance(99);
  // A pass without length leaves no time over, so the chain waits for the next frame instead of
  // spinning for ever; 99 ms are three frames.
  expect(calls).toBe(3);
});

test('pause, resume, override and stop, from outside and from a call of the chain', () => {
  const one = { x: 0 };
  const first = Tween.get(one).to({ x: 330 }, 330);
  clock.advance(33);
  Tween.pauseTweens(one);
  clock.advance(330);
  expect(one.x).toBe(33);
  Tween.resumeTweens(one);
  clock.advance(33);
  expect(one.x).toBe(66);
  Tween.get(one, { override: true })
    .call(() => Tween.removeTweens(one))
    .to({ x: -1 }, 0);
  clock.advance(330);
  expect(one.x).toBe(66);
  first.stop();
  expect(Tween.running).toBe(0);
});

test('a destroyed target changes no more, but its chain still calls', () => {
  const box = new Container();
  const seen: string[] = [];
  Tween.get(box)
    .to({ x: 100 }, 100)
    .call(() => seen.push('done'));
  clock.advance(33);
  box.destroy();
  clock.advance(100);
  // The step still uses up its 100 ms without touching the box, so the call comes on time.
  expect(seen).toEqual(['done']);
});

test('every easing begins at 0 and ends at 1', () => {
  const names: EaseName[] = ['linear', 'sineIn', 'sineOut', 'sineInOut', 'quadIn', 'quadOut', 'quadInOut', 'circIn'];
  names.push(
    'circOut',
    'circInOut',
    'backIn',
    'backOut',
    'cubicIn',
    'cubicOut',
    'cubicInOut',
    'bounceOut',
    'elasticOut',
  );
  for (const name of names) {
    expect([name, easeOf(name)(0), easeOf(name)(1)]).toEqual([name, expect.closeTo(0), expect.closeTo(1)]);
  }
  expect(easeOf('sineIn')(0.5)).toBeCloseTo(0.2929);
  expect(easeOf('circOut')(0.5)).toBeCloseTo(0.866);
  expect(easeOf('quadInOut')(0.25)).toBeCloseTo(0.125);
  // A name that plain objects inherit must not be taken for an easing; the result is that of
  // `linear`.
  expect(easeOf('constructor')(0.5)).toBe(0.5);
});

test('what begins on a hidden page, where no frames come, begins at that moment', () => {
  let [time, step] = [0, (_stamp: number) => {}];
  // Keeps the callback instead of running it, so a frame comes only when `frame` calls it.
  vi.stubGlobal('requestAnimationFrame', (next: typeof step) => (step = next));
  const present = vi.spyOn(performance, 'now').mockImplementation(() => time);
  const running = setClock(new Clock());
  running.start();
  const frame = (at: number) => {
    time = at;
    step(at);
  };
  frame(100);
  time = 59_900;
  const box = { x: 0 };
  const due = vi.fn();
  Tween.get(box).to({ x: 100 }, 1000);
  running.once(1000, due);
  frame(60_000);
  // The tween began at 59,900, so only 100 of its 1000 ms have gone by, although the last frame
  // was at 100.
  expect([box.x, due.mock.calls.length]).toEqual([10, 0]);
  frame(61_000);
  expect([box.x, due.mock.calls.length]).toEqual([100, 1]);
  present.mockRestore();
  vi.unstubAllGlobals();
});
