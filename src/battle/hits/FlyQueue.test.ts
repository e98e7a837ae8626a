/*
 * Checks the pacing of floating texts, how extra numbers merge into later ones, and which style a
 * hit gets.
 */
import { expect, it } from 'vitest';
import { FlyQueue, type FlyText } from './FlyQueue';
import { inLargeUnits, lookOfHit } from './hitTexts';

const text = (msg: string | number, targetid = 7) => ({ msg: String(msg), targetid }) as FlyText;

function queue(present = (_id: number) => true) {
  const shown: string[] = [];
  const texts = new FlyQueue(({ msg }) => shown.push(msg), present);
  const step = (dt: number) => {
    texts.step(dt);
    // Empties the list, so each step returns only its own batch.
    return shown.splice(0);
  };
  return { texts, step };
}

it('shows 30 texts at once, the rest 50 ms later, and drops the oldest of too many', () => {
  const { texts, step } = queue();
  // The 52nd text finds 51 waiting, over the limit of 50, and the five oldest go. That leaves 6 to
  // 52: 30 at once, then 17 when 33 + 33 ms exceed the gap.
  for (let i = 1; i <= 52; i++) texts.add(text(i));
  const batches = [step(1), step(33), step(33)];
  expect(batches.map((batch) => [batch[0], batch.length])).toEqual([
    ['6', 30],
    [undefined, 0],
    ['36', 17],
  ]);
});

it('adds an extra number to the next number of its own object', () => {
  const gone = new Set<number>();
  const { texts, step } = queue((id) => !gone.has(id));
  texts.addExtra(text(5, 9));
  texts.addExtra(text(1, 8));
  gone.add(8);
  // This call also sweeps out the extra of object 8, which is gone, so its 100 stays as it is. The
  // word can't take the 40 up, so the first 100 does.
  texts.addExtra(text(40));
  for (const one of [text('闪'), text(100), text(100), text(100, 8)]) texts.add(one);
  expect(step(1)).toEqual(['闪', '140', '100', '100']);
});

it.each([
  ['other', 500, 33, 0, { style: 'hit' }],
  ['other', 0, 1, 0, null],
  ['other', 0, 20, 0, { style: 'curse' }],
  ['other', 0, 16, 0, { style: '101' }],
  ['greatPet', 5, 1, 3, { style: 'pet_crit', shake: 4 }],
  ['follower', 5, 0, 3, { style: 'zhiyuan_skill' }],
  ['boss', 5, 0, 0, { style: 'hit', shake: 9 }],
] as const)('a hit by %s of %i with flag %i and skill %i', (dealer, value, flag, skill, look) => {
  expect(lookOfHit(dealer, value, flag, skill)).toEqual(look);
});

it('shortens the numbers of demonstrations', () => {
  expect(['9999', '-25000', '310000000'].map(inLargeUnits)).toEqual(['9999', '2w', '3y']);
});
