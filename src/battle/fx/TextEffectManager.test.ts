/*
 * Drives the manager with a manual clock and compares the field's text after each interval. The
 * tests share one field and one key, so a typewriter can pass from one test to the next through
 * the spare list.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { TextEffectManager } from './TextEffectManager';

const STEP = 99;
const clock = setClock(new ManualClock());
const field = { text: '' };
const play = (text: string, done: (() => void) | null = null) =>
  TextEffectManager.playOnceUIEffect('k', field, text, STEP, done);
const steps = (count: number) =>
  Array.from({ length: count }, () => {
    clock.advance(STEP);
    return field.text;
  });

beforeEach(() => TextEffectManager.cleanOnceUIEffect('k'));

// A closed colour block appears in one step, tags included; an opening without its end is typed
// letter by letter like plain text.
it.each([
  ['abc', ['a', 'ab', 'abc']],
  ['[color=#f00]a[/color]b', ['[color=#f00]a[/color]', '[color=#f00]a[/color]b']],
  ['a[color=#f00]bc[/color]', ['a', 'a[color=#f00]bc[/color]']],
  [
    '[color=#f00]a[/color]b[color=#0f0]c[/color]',
    ['[color=#f00]a[/color]', '[color=#f00]a[/color]b', '[color=#f00]a[/color]b[color=#0f0]c[/color]'],
  ],
  ['[color', ['[', '[c', '[co', '[col', '[colo', '[color']],
])('reveals %s and calls back once', (text, shown) => {
  const done = vi.fn();
  play(text, done);
  expect(steps(shown.length)).toEqual(shown);
  // Further intervals would reveal a second call or a timer left running.
  steps(3);
  expect(done).toHaveBeenCalledTimes(1);
  expect(clock.pending.timers).toBe(0);
});

it.each(['', '0'])('never reveals "%s"', (text) => {
  const done = vi.fn();
  play(text, done);
  expect(steps(2)).toEqual(['', '']);
  expect(done).not.toHaveBeenCalled();
});

it('pauses, and skips to the whole text without the callback, which the next use does not inherit', () => {
  const done = vi.fn();
  play('abcd', done);
  steps(1);
  TextEffectManager.stopOnceUIEffect('k');
  expect(steps(2)).toEqual(['a', 'a']);
  TextEffectManager.cleanSetTxtEffect('k');
  expect(field.text).toBe('abcd');
  // `recycle` cleared the stored callback, so the spare typewriter starts without one.
  play('x');
  expect(steps(1)).toEqual(['x']);
  expect(done).not.toHaveBeenCalled();
});

it('starts over under a busy key and keeps the callback', () => {
  const done = vi.fn();
  play('abcd', done);
  steps(2);
  // No callback is passed here, so the one given with 'abcd' runs when 'xy' ends.
  play('xy');
  expect(steps(2)).toEqual(['x', 'xy']);
  expect(done).toHaveBeenCalledTimes(1);
});

it('lets the callback start the next line under the same key', () => {
  play('a', () => play('bc'));
  // The first step completes 'a', but its callback starts 'bc' at once and empties the field
  // before it is read.
  expect(steps(3)).toEqual(['', 'b', 'bc']);
});
