/*
 * Plays a newcomer's login up to the opening plot, then cuts the link and checks that the session
 * resumes. Both tests share the one game started beforehand, so the second depends on the state
 * that the first leaves and can't run alone. Steps alternate between a tap or typed text and a
 * wait for what must appear next.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { LoadConst } from '@/core/launch/LoadConst';
import { CSSocket } from '@/core/net/CSSocket';
import { GameService } from '@/core/services/GameService';
import { Http } from '@/engine/Http';
import { res } from '@/engine/res';
import { stage } from '@/engine/stage';
import { localStore } from '@/engine/storage';
import { UIPackage } from '@/engine/ui';
import { GameLoad } from './game/GameLoad';
import { FIGURES_SCRIPT, GAME_SCRIPT, scriptEnds } from './page/scripts';
import { page } from './page/values';

/** The whole way from the first script to the main city, against the sample server. */

import.meta.glob(['../**/index.ts', '!../engine/**'], { eager: true });

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ account: false });
});
afterAll(() => game.stop());

/** Files and pictures take real time to arrive. */
async function comes(what: string, condition: () => unknown): Promise<void> {
  // Looks again after about a millisecond until the condition holds; one that holds at once costs
  // no wait.
  const wait = async () => {
    while (!condition()) await new Promise((done) => setTimeout(done, 1));
  };
  await game.settle(wait(), what);
}

test('a new player: a second try, consent, account, start button, loading screen, opening plot', async () => {
  // The check inside `removeLoad` guards the order: when the overlay goes, the login window must
  // already be there, or the player would face an empty screen.
  const overlay = { showLoadProgress: vi.fn(), removeLoad: vi.fn(() => expect(game.find('denglu_ui')).not.toBeNull()) };
  // All scripts have run.
  for (const name of [FIGURES_SCRIPT, GAME_SCRIPT]) scriptEnds(name);
  // The modules are already imported, so a script counts as loaded as soon as it is asked for.
  const loadScriptFromUrl = (_url: string, done: () => void) => done();
  Object.assign(page, overlay, { loadScriptFromUrl });
  const { transport } = Http;
  // Only addresses with `get10032` fail; everything else still reaches the sample server, so the
  // game gets as far as telling the player.
  Http.transport = async (url, ...rest) => {
    if (url.includes('get10032')) throw new Error('No network');
    return transport!(url, ...rest);
  };
  stage.root.addChild(new GameLoad());
  await comes('the player is told that there is no server', () => game.sees('查询服务器失败'));
  await comes("the launch page's overlay goes", () => overlay.removeLoad.mock.calls.length);
  // The network must work again before the tap, which makes the second try.
  Http.transport = transport;
  await game.tap('btn_gameStart');
  await comes('the player is asked for consent', () => game.sees('同意'));
  await game.tap('btn_agreed');
  await game.tap('"同意"');
  await game.type('id', 'newcomer');
  await game.type('password', 'pass');
  await game.tap('"登录"');
  await comes('a server is chosen', () => game.sees('正常') || game.sees('繁忙'));
  expect(game.sees('黄昏与时沙')).toBe(true);
  // Waited for before the start button is tapped, which shows that the group loads while the
  // player is still at the login.
  await comes('what the game begins with is there before it is asked for', () => res.isGroupLoaded('preload'));
  await game.tap('btn_gameStart');
  await comes('the loading screen shows', () => game.find('loding_ui'));
  // Both are needed: the plot's text has to be there and the loading screen gone.
  await comes('the opening plot shows', () => game.sees('很久以前') && !game.find('loding_ui'));
  expect(localStore.get('web_uid')).toBe('newcomer');
  // The login stage leaves nothing behind.
  expect([UIPackage.get('dengluUI'), res.isGroupLoaded('login')]).toEqual([null, false]);
  expect(LoadConst.isInGame).toBe(true);
});

test('a link that is lost logs in by itself, and the player goes on where they were', async () => {
  const sent: unknown[] = [];
  const listen = (_cmd: number, _type: number, data: { reconnect: number }) => sent.push(data.reconnect);
  // Listens before the link is cut, so that no login answer is missed.
  CSSocket.getInstance().regist('1301', listen);
  game.server.stop();
  // The client has to notice the loss before the server returns; otherwise there might be no
  // reconnect to test.
  await comes('the link is lost', () => !CSSocket.getInstance().getIsconnected());
  game.server.start();
  await comes('the client has logged in again', () => sent.length);
  // Leaves time for a surplus login to show up; the list must then hold exactly one answer, marked
  // as a reconnect.
  await game.advance(500);
  expect(sent).toEqual([1]);
  expect(GameService.scene.sceneID).toBe(9012);
  expect(game.sees('很久以前')).toBe(true);
  // The chat connection was lost, too.
  expect(game.errors.splice(0)).toEqual([expect.stringContaining('与服务器的连接断开了')]);
});
