import { expect, test } from 'vitest';
import { ManualClock } from './clock';

test('timers fall due in order of their deadlines, before the frame that reaches them', () => {
  const clock = new ManualClock();
  const seen: string[] = [];
  clock.onFrame((dt, now) => seen.push(`frame ${dt} ${now}`));
  clock.once(20, () => seen.push('b'));
  clock.once(10, () => {
    seen.push('a');
    clock.once(0, () => seen.push('later'));
  });
  const id = clock.every(30, () => seen.push('every'));
  clock.advance(40);
  expect(seen).toEqual(['a', 'b', 'every', 'frame 33 33', 'later', 'frame 7 40']);
  clock.clear(id);
  clock.advance(100);
  expect(seen.filter((one) => one === 'every')).toHaveLength(1);
});
