/*
 * Plays whole stretches of the game as scenes, from the login or the first minutes of a new player
 * onwards. The journeys return a list of what didn't happen, and a scene fails with that list in
 * its message unless it is empty.
 */
import { dungeonRun } from '../journeys/dungeonRun';
import { firstMinutes } from '../journeys/firstMinutes';
import { enterByLogin, reachStartButton } from '../journeys/loginScreen';
import { isAtHub, press } from '../journeys/moves';
import { given, inLanguage, moment, pass, type Scene, until } from '../kit/scenes';
import { sees } from '../kit/screen';

const LOADING = 300_000;
const START_UP = 4000;

const newPlayer = (way: 'story' | 'skip') => async () => {
  const missing = await firstMinutes(way);
  if (missing.length) throw new Error(`The new player missed: ${missing.join(', ')}`);
};

/**
 * Names all four scenes below. These are plain strings that nothing checks against the keys, so a
 * renamed scene has to be renamed here too.
 */
export const fromLogin = ['dungeonRun', 'newPlayer', 'newPlayerSkips', 'otherServer'];

export default {
  async dungeonRun() {
    await enterByLogin('test');
    await until(isAtHub, 'the hub shows', LOADING);
    await pass(START_UP);
    await given('player.luck', 1);
    const undone = await dungeonRun();
    // Two entries such as "chest" and "boss" read as "The run had no chest and no boss".
    if (undone.length) throw new Error(`The run had no ${undone.join(' and no ')}`);
  },
  async otherServer() {
    await reachStartButton('test');
    const name = inLanguage('封神之夜', 'Night of Gods');
    await press('btn_clickServer');
    moment('servers');
    // The same name serves twice: to pick the server here and to recognise its event in the hub at
    // the end.
    await press(`"${name}"`);
    await press('btn_gameStart');
    await until(isAtHub, 'the hub shows', LOADING);
    await until(() => sees(name), "the door leads to that server's event");
  },
  newPlayer: newPlayer('story'),
  newPlayerSkips: newPlayer('skip'),
} satisfies Record<string, Scene>;
