/*
 * Changes the hero's sex through `reqReSex` and checks that whatever had stored the old form
 * follows to the new one. Each test starts with a player of its own, fills the places concerned,
 * and compares the answers after the change with what they were or should be.
 */
import { expect, it } from 'vitest';
import { Cmd } from '@/core/net/messages';
import { endlessProgress, partyStatus } from '../modes/endless/progress';
import { testPlayer } from '../testPlayer';
import { towerProgress } from '../world/modes/tower';
import { runOf } from '../world/runs';
import { grantSkin } from './roles';

it('leaves the hero in every party, and wounded, after a change of sex', async () => {
  const client = await testPlayer();
  const parties = () => [
    client.ask(1940, { playing: 0 })!.js,
    client.ask(1942, { type: 0, id: 0 } as never)![1]!.js,
    client.ask(12480, {})!.js,
    client.ask(Cmd.req12902, {})!.role_list,
    client.ask(Cmd.req12483, {})!.list[1]!.js,
  ];
  client.ask(Cmd.req12901, { nandu: 1, role_list: { 1: 1, 2: 9 } });
  client.ask(Cmd.req12484, { jd_id: '1', js: { 1: 1 } });
  const fallen = { hp: 0, mp: 40 };
  endlessProgress(client.player).wounds = { 1: fallen };
  towerProgress(client.player).bars = { 1: fallen };
  const before = parties();
  client.ask(Cmd.reqReSex, { sex: 0 });
  // Only slot 1 may change: { 1: 1, 2: 9 } has to become { 1: 2, 2: 9 }, followers included.
  expect(parties()).toEqual(before.map((js) => ({ ...js, 1: 2 })));
  // Wounds are kept by character id, not by slot, so the entry moves from key 1 to key 2.
  expect([partyStatus(client.player)[2], towerProgress(client.player).bars]).toEqual([fallen, { 2: fallen }]);
});

it.each([110001, 120001])(
  'shows the hero as he is now in the city, also where skin %i was chosen for it',
  async (skin) => {
    const client = await testPlayer();
    grantSkin(client.player, skin);
    client.ask(Cmd.req12471, { id: skin });
    client.ask(Cmd.reqReSex, { sex: 0 });
    expect(client.ask(Cmd.req12471, { id: 0 })).toEqual({ id: 110002 });
  },
);

it('shows the hero as he is now in rankings and milestones that he has reached before', async () => {
  const client = await testPlayer({ detail: { shenyuan_highest: 69, dxc_tili: 100 } });
  client.ask(12381, { id: 70, beishu: 1 });
  runOf(client.player)!.end(true);
  const parties = () => [
    client.ask(Cmd.reqRank, { type: 0 })!.ranklist![0]!.js,
    client.ask(12361, {})!.ranklist![70]!.js,
  ];
  const before = parties();
  // Without this, a missing leader would go unnoticed, as the spread below sets slot 1 in any
  // case.
  expect(before[0]).toMatchObject({ 1: 110001 });
  client.ask(Cmd.reqReSex, { sex: 0 });
  expect(parties()).toEqual(before.map((js) => ({ ...js, 1: 110002 })));
});
