/*
 * Two accounts join at the same time, then each says one line that must appear on the other's
 * page, so both directions are covered. Errors of either page fail the test at the end.
 */
import { expect, inject, test } from 'vitest';
import { openBrowser, openGame } from './game';

test('two players chat, each in a page of their own', { timeout: 300_000 }, async () => {
  const browser = await openBrowser();
  const join = async (account: string) => {
    const game = await openGame(browser, inject('url'), { viewport: { width: 640, height: 360 } });
    await game.enter(account);
    await game.page.evaluate("import('/src/core/openModule.ts').then((kit) => kit.moduleLoader().showChatPanel())");
    // Friends talk over a connection of their own.
    const isIn = "import('/src/core/chat/ChatMgr.ts').then(({ ChatMgr }) => ChatMgr.ins().isIn)";
    // Joining ends only once this holds, and `Promise.all` waits for both, so nobody speaks before
    // the other is connected.
    await expect.poll(() => game.page.evaluate(isIn)).toBe(true);
    return game;
  };
  const [ann, ben] = await Promise.all([join('chat-ann'), join('chat-ben')]);
  for (const [speaker, listener, line] of [
    [ann, ben, 'hello there'],
    [ben, ann, 'well met'],
  ] as const) {
    await speaker.type('NewChatPanel/n7', line);
    await speaker.tap('NewChatPanel/n9');
    await listener.sees(line);
  }
  expect([...ann.errors, ...ben.errors]).toEqual([]);
  await browser.close();
});
