/*
 * Checks the toast texts that follow awards, given directly or by using an item from the bag.
 * Awards only gather in a pending map, and a microtask turns them into toasts, so each test awaits
 * once before it reads the messages the test player has received.
 */
import { expect, test } from 'vitest';
import { cardOf } from '#content/tables/kit/cast';
import { FIVE_STARS } from '#content/tables/kit/pools';
import { award } from './award';
import { roles } from './roles/roles';
import { testPlayer } from './testPlayer';

const toastsOf = ({ messages }: Awaited<ReturnType<typeof testPlayer>>) =>
  messages.filter(({ cmd }) => cmd === 1930).map(({ data }) => (data as { msg: string }).msg);

test('one toast names all that a message brought, in the language of the server', async () => {
  const one = await testPlayer();
  const toasts = () => toastsOf(one);
  const { player } = one;
  award(player, [[100111, 2]]);
  award(player, '100111;1|100103;5');
  // The toast microtask was queued by the first award, so it runs before the test resumes here.
  await null;
  expect(toasts()).toEqual([expect.stringMatching(/^获得：\D+×3，\D+×5$/)]);
  one.server.language = 'en';
  award(player, [[100111, 2]]);
  await null;
  expect(toasts()[1]).toMatch(/^Received: [A-Z][\w ]+ ×2$/);
  award(player, [[100111, 1]]);
  award(player, [[100103, 1]], (goods) => `战令任务完成：${goods}`);
  await null;
  // One Chinese toast, one English, then two from a single turn, because goods are grouped by
  // their `tell` function.
  expect(toasts()).toHaveLength(4);
});

test('a character that is there already is named by what it turns into', async () => {
  const one = await testPlayer();
  // Must not be owned yet, or the first pass would already show the substitute goods.
  const card = cardOf(FIVE_STARS.find(({ id }) => roles(one.player)[id]!.jihuo !== 1)!);
  for (const came of [/^获得：\D+×1$/, /^获得：\D+的誓约×\d+$/]) {
    award(one.player, [[card, 1]]);
    await null;
    expect(toastsOf(one).at(-1)).toMatch(came);
  }
});

test.each([
  ['a fruit', 931001, 2, 'Attack +20 for good'],
  ['a gift', 200501, 2, /^Received: \w.* ×\d/],
  ['a potion', 200505, 2, /^Received: \D+ ×120$/],
  ['the contract of a new pet', 113110, 1, /^New pet: [A-Z]/],
  ['an outfit', 200594, 1, 'New skin: Moonlit Shrine Maiden'],
  ['another outfit of the kind', 200594, 2, 'Received: Fate Crystal ×20'],
])('%s says what it gave', async (_, entry, num, expected) => {
  const one = await testPlayer({ goods: { [entry]: 2 } });
  one.server.language = 'en';
  // Requests name the record's own id in the bag, not the goods id.
  const { id } = Object.values(one.player.page(1)).find((good) => good.entry === entry)!;
  one.ask(1728, { itemid: id, num, page: 1, r: 1, p: 1 });
  await null;
  expect(toastsOf(one).at(-1)).toEqual(typeof expected === 'string' ? expected : expect.stringMatching(expected));
});
