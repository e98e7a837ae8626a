/*
 * Checks the stacking, rise and fade of labels at exact moments by advancing a manual clock.
 */
import { Container } from 'pixi.js';
import { afterEach, expect, test } from 'vitest';
import { type Clock, clock, ManualClock, setClock } from '@/engine/clock';
import { RoundFly3 } from './RoundFly3';

/**
 * Taken at load, before a test swaps the clock, so it can be put back.
 */
const usual: Clock = clock;
afterEach(() => void setClock(usual));

test('labels rise and fade 15 pixels apart, until the first of them ends', () => {
  const time = setClock(new ManualClock());
  const player = new Container();
  const rise = (text: string) => {
    const label = player.addChild(new RoundFly3());
    label.startText2(text);
    return label;
  };
  const [first, second] = [rise('Coins'), rise('Mail')];
  expect([first.y, second.y]).toEqual([0, -15]);
  time.advance(500);
  const faded = 1 - second.alpha;
  expect(faded).toBeGreaterThan(0);
  expect(faded).toBeLessThan(0.5);
  // Height follows the fade: at alpha 0.75 it is -15 - 120 * 0.25 = -45.
  expect(second.y).toBeCloseTo(-15 - 120 * faded);
  time.advance(600);
  // After 1100 ms the stacking starts over at 0, not -30.
  expect(rise('Ring').y).toBe(0);
});
