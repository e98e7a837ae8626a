import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { GameServer } from '#server/GameServer';
import { listen } from '#server/listen';
import { loadHandlers } from '#server/load';
import { isWhole, type Pulse, sendPulse } from '#test/kit/pulse';
import { openBrowser } from './game';

type Kit = typeof import('../kit/pulseClient');

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser.close());

test('the page comes back to a server that was killed, loses nothing, and says once when it is gone', async () => {
  await loadHandlers();
  const server = new GameServer();
  server.log = () => {};
  const stopPulse = sendPulse(server);
  let network = await listen(server, { game: 0, chat: 0 });
  const ports = { game: network.game, chat: network.chat };

  // The core alone, without the login screens: a page of the same origin that runs nothing by itself.
  const page = await browser.newPage();
  await page.goto(`${inject('url')}test/kit/pulse.ts`);
  const clock = await page.evaluateHandle<typeof import('@/engine/clock')>("import('/src/engine/clock.ts')");
  // Time runs faster here: giving up takes 15 attempts, 2 seconds apart.
  await clock.evaluate(({ clock }) => void setInterval(() => clock.tick(clock.now + 33), 4));
  const kit = await page.evaluateHandle<Kit>("import('/test/kit/pulseClient.ts')");
  const pulse = await kit.evaluateHandle((module, port) => module.listenToPulse(port, 'test'), ports.game);
  const read = (): Promise<Pulse> => pulse.jsonValue();
  const until = (condition: (pulse: Pulse) => boolean, timeout = 10_000) =>
    expect.poll(async () => condition(await read()), { timeout, interval: 100 }).toBe(true);

  await until(({ heard }) => (heard[0]?.length ?? 0) > 200);
  await network.close();
  await until(({ lost }) => lost === 1);
  server.start();
  network = await listen(server, ports);
  await until(({ heard }) => (heard[1]?.length ?? 0) > 200);
  const back = await read();
  expect([isWhole(back), back.heard.length, back.gone]).toEqual([true, 2, 0]);

  await network.close();
  stopPulse();
  await until(({ gone }) => gone > 0, 20_000);
  await page.waitForTimeout(1000);
  expect(await read()).toMatchObject({ lost: 2, gone: 1 });
});
