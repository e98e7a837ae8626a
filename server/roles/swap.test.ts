import { expect, it } from 'vitest';
import { Cmd } from '@/core/net/messages';
import { testPlayer } from '../testPlayer';

it('leaves the hero in every party after a change of sex', async () => {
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
  const before = parties();
  client.ask(Cmd.reqReSex, { sex: 0 });
  expect(parties()).toEqual(before.map((js) => ({ ...js, 1: 2 })));
});
