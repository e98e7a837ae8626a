/*
 * Plays a first login in which the map fails to load and the connection drops, and presses
 * whichever way out is offered until the story or the hub appears. The replaced `res.fetch`
 * decides by address, and by what has been pressed so far, whether a load is late, refused or
 * normal.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Fetch } from '@/engine/download';
import { res } from '@/engine/res';
import { startGame, type TestGame } from '../kit';
import { loadClasses } from '../kit/direct';
import { latency } from '../kit/latency';
import { pass, touch, until } from '../kit/scenes';
import { find } from '../kit/screen';
import { reachStartButton } from './loginScreen';
import { canTap, isAtHub, press } from './moves';

const ACCOUNT = 'newslow';
const LONG = 100_000;
/**
 * `way` picks the first of these that can be tapped, so their order settles which one is pressed
 * when several are on offer.
 */
const WAYS_OUT = ['LoadingView/btn_back', '"返回主城"', '"重试"'];

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ account: false });
  // Scripts load in real time, for which the game's clock must not run.
  await loadClasses();
}, 300_000);
afterAll(() => game.stop());

test('whoever takes each way out of a slow first login still gets to the story', { timeout: 300_000 }, async () => {
  const { fetch } = res;
  const taken: string[] = [];
  const maps: string[] = [];
  const after =
    (seconds: number, load: Fetch): Fetch =>
    async (address, signal, progress) => {
      // While it waits, the load counts as travelling. It lets `seconds` seconds of game time pass
      // and reports progress after each, and only then starts the real load.
      latency.travelling++;
      for (let second = 0; second < seconds; second++) {
        await pass(1000);
        progress?.();
      }
      latency.travelling--;
      return load(address, signal);
    };
  const missing: Fetch = () => Promise.reject(new Error('status 404'));
  res.fetch = (address, ...rest) => {
    if (address.includes('ui/jiazai')) return after(20, fetch)(address, ...rest);
    if (!address.includes('_mapMgr') || taken.length) return fetch(address, ...rest);
    // `push` returns the new length: the first map request gives 1 and fails after 30 seconds,
    // later ones fail at once. As soon as a way out has been taken, the line above lets map
    // requests through.
    return after(maps.push(address) > 1 ? 0 : 30, missing)(address, ...rest);
  };
  const way = () => WAYS_OUT.find(canTap);
  const isOver = () => !!find('ZhanYiPlot')?.visible || isAtHub();
  await game.play(async () => {
    await touch(await reachStartButton(ACCOUNT));
    await until(() => maps.length, 'the map loads', LONG);
    // With the new connection the loading screen comes before the map.
    game.server.accounts.get(ACCOUNT)!.roles[0]!.session!.close();
    // The wait also ends when the story or the hub shows up, in which case `next` may be undefined
    // and nothing is pressed.
    while (!isOver()) {
      await until(() => isOver() || way(), `something follows ${taken}`, LONG);
      const next = way();
      if (next) taken.push(next);
      if (next) await press(next);
    }
  });
  // One press on retry has to be enough, and it must lead to the story, not to the hub.
  expect([taken, isAtHub()]).toEqual([['"重试"'], false]);
  game.errors.length = 0;
});
