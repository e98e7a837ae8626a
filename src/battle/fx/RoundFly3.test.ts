import { Container } from 'pixi.js';
import { afterEach, expect, test } from 'vitest';
import { type Clock, clock, ManualClock, setClock } from '@/engine/clock';
import { RoundFly3 } from './RoundFly3';

const usual: Clock = clock;
afterEach(() => void setClock(usual));

test('a label that rises never covers another one, also after a third has ended', () => {
  const player = new Container();
  const rise = (text: string) => {
    const label = player.addChild(new RoundFly3());
    label.startText2(text);
    return label;
  };
  const [first, second] = [rise('Coins'), rise('Mail')];
  first.recycle();
  const places = [second, rise('Ring'), rise('Helm')].map(({ y }) => y).sort((a, b) => a - b);
  expect(places).toEqual([-30, -15, 0]);
});

test('a label that begins a moment later is not overtaken', () => {
  const time = setClock(new ManualClock());
  const player = new Container();
  const labels = ['Stone', 'Gloves', 'Book', 'Belt'].map((text) => {
    const label = player.addChild(new RoundFly3());
    label.startText2(text);
    time.advance(100);
    return label;
  });
  const gaps: number[] = [];
  for (let i = 0; i < 5; i++) {
    const places = labels.map(({ y }) => y).sort((a, b) => a - b);
    gaps.push(...places.slice(1).map((y, place) => y - places[place]!));
    time.advance(100);
  }
  expect(Math.min(...gaps)).toBeGreaterThanOrEqual(15 - 1e-6);
  for (const label of labels) label.recycle();
});
