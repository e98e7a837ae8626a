import { Container } from 'pixi.js';
import { expect, test } from 'vitest';
import { RoundFly3 } from './RoundFly3';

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
