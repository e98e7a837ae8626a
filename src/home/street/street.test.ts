import { afterAll, beforeAll, expect, it } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { GEvent } from '@/core/events/GEvent';
import { HouseData } from '../HouseData';
import { StreelSet } from '../StreelSet';
import { StreelMgr } from './StreelMgr';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true });
  await game.ask(1732, { page: 10 });
  StreelMgr.I.toModel_start();
  await game.until(() => HouseData.I.get12480(), 'the home is known');
  await game.advance(2000);
});
afterAll(() => game.stop());

it('starts', async () => {
  expect(HouseData.I.getAry_streelBulid().length).toBeGreaterThan(10);
  expect(HouseData.I.numRole()).toBe(5);
  void [GEvent, StreelSet];
});
