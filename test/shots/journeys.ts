import { dungeonRun } from '../journeys/dungeonRun';
import { firstMinutes } from '../journeys/firstMinutes';
import { given, type Scene } from '../kit/scenes';

const newPlayer = (way: 'story' | 'skip') => async () => {
  const missing = await firstMinutes(way);
  if (missing.length) throw new Error(`The new player missed: ${missing.join(', ')}`);
};

export const fromLogin = ['newPlayer', 'newPlayerSkips'];

export default {
  async dungeonRun() {
    await given('player.luck', 1);
    const undone = await dungeonRun();
    if (undone.length) throw new Error(`The run had no ${undone.join(' and no ')}`);
  },
  newPlayer: newPlayer('story'),
  newPlayerSkips: newPlayer('skip'),
} satisfies Record<string, Scene>;
