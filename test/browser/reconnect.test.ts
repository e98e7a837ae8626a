/*
 * Breaks the connection between a client and its server and checks what the player gets to see. In
 * the first test the game server runs inside the test's own process, so its network can be closed
 * and opened again while a numbered record of breaks and messages is kept in the page. The second
 * test uses the shared host and opens two tabs under one uid.
 */
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { GameServer } from '#server/GameServer';
import { listen } from '#server/listen';
import { loadHandlers } from '#server/load';
import { isWhole, type Pulse, sendPulse } from '#test/kit/pulse';
import { openBrowser, openGame } from './game';

type Kit = typeof import('../kit/pulseClient');
type Time = typeof import('@/engine/clock');

const LIST = '**/gameConfig/**';
const LOST = '正在连接服务器';
const GONE = '网络不给力';

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser.close());

test('a player comes back to a server that was killed, loses nothing, and is told once when it is gone', async () => {
  await loadHandlers();
  const server = new GameServer();
  server.log = () => {};
  // Port 0 lets the system choose free ports. The ports it gave are kept, because a restarted
  // server has to listen where the client already tries to reconnect.
  let network = await listen(server, { game: 0, chat: 0 });
  const ports = { game: network.game, chat: network.chat };
  const restart = async () => {
    server.start();
    network = await listen(server, ports);
  };

  // The shared host brings the page; the server that it leads to is this one.
  const context = await browser.newContext({ viewport: { width: 640, height: 360 } });
  // Has to be in place before the page opens, since the client learns from this answer where its
  // server is. The leading slash is cut off the path: "/gameConfig/a" is passed on as
  // "gameConfig/a".
  await context.route(LIST, async (route) => {
    const path = new URL(route.request().url()).pathname.slice(1);
    await route.fulfill(
      (await server.http({ method: 'GET', path, fields: {}, body: '', peer: '' })) as { body: string },
    );
  });
  const game = await openGame(context, inject('url'), { launch: 'index.html?uid=mira' });
  // Counts how often the client starts to load its default resources. A break during loading must
  // not begin that again, so one message is expected in the end.
  const modules: string[] = [];
  game.page.on('console', (message) => message.text().includes('正在加载 default.res') && modules.push(message.text()));
  const kit = await game.page.evaluateHandle<Kit>("import('/test/kit/pulseClient.ts')");
  const pulse = await kit.evaluateHandle((client) => client.hearPulse());
  const read = (): Promise<Pulse> => pulse.jsonValue();
  const until = (condition: (pulse: Pulse) => boolean) =>
    expect.poll(async () => condition(await read()), { timeout: 30_000, interval: 100 }).toBe(true);

  // The first break comes while the game is still loading.
  await game.tap('btn_gameStart');
  // The first connection has to exist before the network closes, or there would be no break to
  // recover from.
  await until(({ heard }) => heard.length === 1);
  await network.close();
  await restart();
  await game.sees('先遣队', 120_000);
  expect(modules).toHaveLength(1);

  const stopPulse = sendPulse(server);
  // More than 200 entries on the current connection put the next break in the middle of a running
  // stream.
  await until(({ heard }) => heard.at(-1)!.length > 200);
  await network.close();
  await game.sees(LOST);
  await restart();
  await until(({ heard }) => heard.length === 3 && heard[2]!.length > 200);
  await expect.poll(async () => (await game.texts()).join(), { timeout: 5000 }).not.toContain(LOST);
  const back = await read();
  // The first list dates from before the pulse was sent, so it is left out. Two breaks were
  // noticed by now, and giving up was not reported.
  expect([isWhole({ ...back, heard: back.heard.slice(1) }), back.lost, back.gone]).toEqual([true, 2, 0]);

  await network.close();
  stopPulse();
  // Giving up takes 15 attempts, 2 seconds apart: time leaps from one to the next.
  const time = await game.page.evaluateHandle<Time>("import('/src/engine/clock.ts')");
  // Each 200 ms of real time moves the game's clock on by 2 seconds, so 15 attempts take about 3
  // seconds instead of 30. The timer lives in the page, so its id is brought back to clear it
  // there.
  const hurry = await time.evaluate(({ clock }) => Number(setInterval(() => clock.tick(clock.now + 2000), 200)));
  await game.sees(GONE, 60_000);
  // Five more leaps or so: a notice that came twice would show up in the count below.
  await game.page.waitForTimeout(1000);
  await game.page.evaluate((id) => clearInterval(id), hurry);
  expect((await game.texts()).filter((text) => text.includes(GONE) || text.includes(LOST))).toHaveLength(1);
  expect(await read()).toMatchObject({ lost: 3, gone: 1 });
  // The wait begins before the tap, or a quick navigation could be over before anybody listens.
  const left = game.page.waitForNavigation();
  await game.tap('"确定按钮"');
  await left;
  expect(game.errors.filter((error) => !/WebSocket|断开|ERR_/.test(error))).toEqual([]);
  await context.close();
}, 300_000);

test('a second tab takes the account: the first one says so, and its button leads to the login screen', async () => {
  const context = await browser.newContext({ viewport: { width: 640, height: 360 } });
  const open = async () => {
    const game = await openGame(context, inject('url'), { launch: 'index.html?uid=twice' });
    await game.tap('btn_gameStart');
    return game;
  };
  const first = await open();
  await first.sees('先遣队', 240_000);
  await open();
  await first.sees('有玩家登陆您账号');
  // Longer than a client waits before it reconnects.
  await first.page.waitForTimeout(5000);
  expect((await first.texts()).join()).not.toContain(LOST);
  const left = first.page.waitForNavigation();
  await first.tap('"确定按钮"');
  await left;
  // The navigation discards whatever the old page had imported, so the kit is imported by the page
  // that is there now.
  const seesStart = "import('/test/kit/screen.ts').then((kit) => kit.sees('开始游戏'))";
  await expect.poll(() => first.page.evaluate(seesStart), { timeout: 120_000 }).toBe(true);
  expect(first.errors).toEqual([]);
  await context.close();
}, 300_000);
