/*
 * Checks that an invitation links two players both ways and that the count of returned players is
 * shared by the server. The second test compares the listed strays with the English rules text, so
 * that players can find them by what they read there.
 */
import { expect, test } from 'vitest';
import { STRAYS } from '#content/tables/kit/returning';
import festivalTabs from '#content/tableTexts/festivalTabs';
import { createAccount, roleOn } from '#server/accounts';
import { translated } from '#server/language';
import { testPlayer } from '#server/testPlayer';
import { ManualClock, setClock } from '@/engine/clock';
import { findFriend, invite, returnState } from './returning';

test('who is called back has the other one in his team too, by the name that he has now', async () => {
  setClock(new ManualClock());
  const { server, player } = await testPlayer();
  const friend = roleOn(server, createAccount(server, 'friend', ''));
  const names = (one: typeof player) => Object.values(returnState(one).friends).map(({ name }) => name);
  const [before] = names(friend);
  expect(invite(player, String(friend.id))).toBe(friend);
  friend.set({ name: 'Renamed' });
  expect([names(player), names(friend)]).toEqual([
    [before, 'Renamed'],
    [before, player.detail.name],
  ]);
  // Each team holds the made-up latecomer plus the other player, hence 2.
  const invited = (one: typeof player) => returnState(one).list[2]!.jindu;
  expect([invited(player), invited(friend)]).toEqual([2, 2]);
  // The friend never invited anyone; he is refused because invite wrote to both teams.
  expect(() => findFriend(friend, player.id)).toThrow('已经在队伍中');

  // Only the first player invites this stray, yet the number must rise by one for both.
  const count = returnState(friend).huiliu_num_pf;
  invite(player, '880101');
  expect([returnState(player), returnState(friend)].map((state) => state.huiliu_num_pf)).toEqual([
    count + 1,
    count + 1,
  ]);
});

test('the players who are looked for have the names of the English rules', () => {
  const [rules] = Object.values(festivalTabs).filter((text) => text.includes(String(STRAYS[0].uid)));
  for (const { name, uid } of STRAYS) expect(rules).toContain(`${translated(name, 'en')} ${uid}`);
});
