import { beforeAll, beforeEach, expect, test } from 'vitest';
import { frameRequest } from '@/core/net/codec';
import { settings } from '@/core/settings';
import { GameServer } from './GameServer';
import { loadHandlers } from './load';
import type { LinkKind } from './Session';

let server: GameServer;
beforeAll(loadHandlers);
beforeEach(() => {
  server = new GameServer();
  server.log = () => {};
});

/** A client that speaks the bare protocol. */
function connect(kind: LinkKind = 'game', peer = '') {
  const got: { cmdid: number; data: Record<string, never> }[] = [];
  const session = server.connect(
    kind,
    (text) => got.push(JSON.parse(text.slice(text.indexOf('{')))),
    () => {},
    peer,
  );
  const ask = async (cmd: number, data: object) => {
    got.length = 0;
    session.receive(frameRequest(cmd, data));
    await Promise.resolve();
    return got.find(({ cmdid }) => cmdid === cmd)?.data;
  };
  return { session, ask };
}

const login = (accout: string, loginKey = '', version_id = settings.appCrc) => ({ accout, loginKey, version_id });

async function enter(name: string, key = '') {
  const client = connect();
  await client.ask(1300, login(name, key));
  const role = (await client.ask(1301, { first: 1 }))!.list[0]!['roleid'] as number;
  expect(await client.ask(1304, { uid: role })).toEqual({ result: 0 });
  return { ...client, role };
}

test('an account opens only with its own key, and with this version of the client', async () => {
  await enter('mira', 'secret');
  expect(await connect().ask(1300, login('mira', 'guess'))).toEqual({ result: -1 });
  expect(await connect().ask(1300, login('mira', 'secret', 1))).toEqual({ result: -3 });
  expect(await connect().ask(1300, login(''))).toEqual({ result: -1 });
});

test('nobody enters with the role of another account, or plays without a role', async () => {
  const { role } = await enter('mira');
  const other = connect();
  expect(await other.ask(1304, { uid: role })).toEqual({ result: 1 });
  await other.ask(1300, login('tom'));
  expect(await other.ask(1304, { uid: role })).toEqual({ result: 1 });
  expect(await other.ask(1400, {})).toBeUndefined();
  expect(await connect('chat').ask(1300, { accout: 'tom' })).toEqual({ result: -1 });
  expect(await connect('chat', '10.0.0.9').ask(1300, { accout: 'mira' })).toEqual({ result: -1 });
  expect(await connect('chat').ask(1300, { accout: 'mira', sign: 'forged' })).toEqual({ result: -1 });
  expect(await connect('chat').ask(1300, { accout: 'mira' })).toEqual({ result: 0 });
});

test('each server of the list has a role of its own for the account, and its own players', async () => {
  const file = { method: 'GET', path: 'gameConfig/config/serverList.json', fields: {}, body: '' };
  const list = JSON.parse(String((await server.http(file)).body));
  const ids = Object.values<{ serverid: number }>(list).map(({ serverid }) => serverid);
  const roles = new Set<number>();
  for (const id of ids) {
    const { session, ask } = connect();
    await ask(1300, login('mira'));
    const [role] = (await ask(1301, { first: 1, server: id }))!.list as { roleid: number }[];
    roles.add(role!.roleid);
    await ask(1304, { uid: role!.roleid });
    expect([session.player.detail.server, session.server.players.size]).toEqual([id, 1]);
  }
  expect(roles.size).toBe(5);
  expect(await connect().ask(1301, { first: 1, server: 99 })).toMatchObject({ result: -1, list: [] });
});

test('a new player takes a name that is free, once', async () => {
  await enter('mira');
  const { ask } = await enter('new1');
  expect(await ask(1323, { newname: 'mira' })).toEqual({ success: 0 });
  expect(await ask(1322, { newname: 'mira', sex: 1 })).toEqual({ success: 0 });
  expect(await ask(1322, { newname: '小夜', sex: 1 })).toEqual({ success: 1 });
  expect(await ask(1322, { newname: '小月', sex: 0 })).toEqual({ success: 0 });
});

test('what is no request ends the link or is passed over, never the server', async () => {
  const { session, ask } = await enter('mira');
  session.receive('5^^^[1,2]');
  session.receive('open_pay_mrqe');
  expect(session.open).toBe(true);
  await ask(99_999, {});
  expect([...server.unanswered]).toEqual([99_999]);
  session.receive('nonsense^^^{}');
  expect(session.open).toBe(false);
});
