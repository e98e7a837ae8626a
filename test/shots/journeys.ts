import { dungeonRun } from '../journeys/dungeonRun';
import { firstMinutes } from '../journeys/firstMinutes';
import { enterByLogin } from '../journeys/loginScreen';
import { isAtHub } from '../journeys/moves';
import { given, pass, type Scene, until } from '../kit/scenes';

const LOADING = 300_000;
const START_UP = 4000;

const newPlayer = (way: 'story' | 'skip') => async () => {
  const missing = await firstMinutes(way);
  if (missing.length) throw new Error(`The new player missed: ${missing.join(', ')}`);
};

export const fromLogin = ['dungeonRun', 'newPlayer', 'newPlayerSkips'];

export default {
  async dungeonRun() {
    await enterByLogin('test');
    await until(isAtHub, 'the hub shows', LOADING);
    await pass(START_UP);
    await given('player.luck', 1);
    const undone = await dungeonRun();
    if (undone.length) throw new Error(`The run had no ${undone.join(' and no ')}`);
  },
  newPlayer: newPlayer('story'),
  newPlayerSkips: newPlayer('skip'),
} satisfies Record<string, Scene>;
