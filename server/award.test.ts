import { expect, test } from 'vitest';
import { award } from './award';
import { testPlayer } from './testPlayer';

test('one toast names all that a message brought, in the language of the server', async () => {
  const one = await testPlayer();
  const toasts = () => one.messages.filter(({ cmd }) => cmd === 1930).map(({ data }) => (data as { msg: string }).msg);
  const { player } = one;
  award(player, [[100111, 2]]);
  award(player, '100111;1|100103;5');
  await null;
  expect(toasts()).toEqual([expect.stringMatching(/^获得：\D+×3，\D+×5$/)]);
  one.server.language = 'en';
  award(player, [[100111, 2]]);
  await null;
  expect(toasts()[1]).toMatch(/^Received: [A-Z][\w ]+ ×2$/);
  award(player, [[100111, 1]]);
  award(player, [[100103, 1]], (goods) => `战令任务完成：${goods}`);
  await null;
  expect(toasts()).toHaveLength(4);
});
