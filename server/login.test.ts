/*
 * Drives a fresh `GameServer` with the bare protocol, as a client would: 1300 logs in to an
 * account, 1301 asks for its roles, 1304 enters with one, and then the game's own requests follow.
 * `connect` opens a single line, and `enter` takes it through these three steps. The handlers are
 * loaded once, but each test gets a new server, so that names like 'mira' are free again.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { frameRequest } from '@/core/net/codec';
import { settings } from '@/core/settings';
import { clock } from '@/engine/clock';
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
function connect(kind: LinkKind = 'game', path = '') {
  const got: { cmdid: number; data: Record<string, never> }[] = [];
  const session = server.connect(
    kind,
    (text) => got.push(JSON.parse(text.slice(text.indexOf('{')))),
    () => {},
    '',
    path,
  );
  // Gives the answer with the number of the request, or undefined when there is none, which is how
  // the tests see that a request was ignored. What arrived earlier is dropped first, so an old
  // answer can't be taken for a new one.
  const ask = async (cmd: number, data: object) => {
    got.length = 0;
    session.receive(frameRequest(cmd, data));
    // Keys are checked on another thread.
    if (cmd === 1300) await vi.waitFor(() => expect(got).not.toEqual([]), 30_000);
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
  // The first login has set the key, so another one is refused. The version counts even when the
  // key is right.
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
  // A login alone isn't enough: without a role that has entered, requests of the game stay
  // unanswered.
  expect(await other.ask(1400, {})).toBeUndefined();
});

test('the chat is open only to who is in the game, for one line, until somebody else plays on', async () => {
  const mira = await enter('mira');
  const { chatip } = (await mira.ask(1400, {}))! as unknown as { chatip: string };
  const path = chatip.slice(chatip.indexOf('/'));
  // Tries to enter the chat at that path, and tells the login's result, whether the line is in the
  // game, and whether it is still open.
  const join = async (at: string) => {
    const { session, ask } = connect('chat', at);
    const { result } = (await ask(1300, { accout: 'mira' }))!;
    await ask(1304, { uid: mira.role });
    return [result, session.inGame, session.open];
  };
  // Opened first but logged in only after three attempts with wrong paths, which shows that those
  // don't use up the right one.
  const own = connect('chat', path);
  expect([await join('/'), await join(''), await join('/undefined/')]).toEqual(Array(3).fill([-1, false, true]));
  await own.ask(1300, { accout: 'mira' });
  await own.ask(1304, { uid: mira.role });
  // The path has served its one line: a second is refused, and the first isn't disturbed by it.
  expect([await join(path), own.session.open]).toEqual([[-1, false, true], true]);

  mira.session.close();
  expect(await own.ask(12700, {})).toBeUndefined();
  await enter('mira');
  // A new session of the same account brings back neither the old path nor the old line. The line
  // is still open here and merely unanswered; the tick below ends it.
  expect([await join(path), await own.ask(12700, {})]).toEqual([[-1, false, true], undefined]);
  clock.tick(clock.now + 60_000);
  expect(own.session.open).toBe(false);
});

test('a client whose account was taken over is heard no more, though it ignores the goodbye', async () => {
  const first = await enter('mira');
  const second = await enter('mira');
  expect(await first.ask(1418, { type: 7, value: 0 })).toBeUndefined();
  // The first client tried to set entry 7 to 0. Had it been heard, the second wouldn't read 0.6
  // there.
  expect(await second.ask(1418, { type: 0, value: 0 })).toMatchObject({ 7: 0.6 });
  expect(first.session.open).toBe(false);
});

test('each server of the list has a role of its own for the account, and its own players', async () => {
  const file = { method: 'GET', path: 'gameConfig/config/serverList.json', fields: {}, body: '', peer: '' };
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
  // A number that isn't on the list gets an empty list of roles, not those of some other server.
  expect(await connect().ask(1301, { first: 1, server: 99 })).toMatchObject({ result: -1, list: [] });
});

test('a new player takes a name that is free, and keeps it when the request comes again', async () => {
  await enter('mira');
  const { ask, session } = await enter('new1');
  expect(await ask(1323, { newname: 'mira' })).toEqual({ success: 0 });
  expect(await ask(1322, { newname: 'mira', sex: 1 })).toEqual({ success: 0 });
  expect(await ask(1322, { newname: '小夜', sex: 1 })).toEqual({ success: 1 });
  // The repeated request is answered as a success but changes nothing: name and sex stay those of
  // the first one.
  expect(await ask(1322, { newname: '小月', sex: 0 })).toEqual({ success: 1 });
  expect([session.player.name, session.player.detail.sex]).toEqual(['小夜', 1]);
});

// 'mira' is taken in each case, but only the first name clashes with it, being the same but for a
// zero-width space. The others are refused for their own characters.
test.each([
  ['mira\u200b', "looks like another player's"],
  ['\u3164', "can't be seen"],
  ['a\u0007b', 'has a control character'],
  ['a\u202eb', 'turns the text around it'],
])('the name %j is refused: it %s', async (newname) => {
  await enter('mira');
  const { ask } = await enter('new1');
  expect(await ask(1322, { newname, sex: 1 })).toEqual({ success: 0 });
});

test('a rename card is spent on a new name only', async () => {
  const { ask, session } = await enter('mira');
  session.player.gain([[210011, 1]]);
  const cards = session.player.count(210011);
  const rename = async (newname: string) => [
    (await ask(1321, { type: 1, newname }))!['success'],
    session.player.count(210011),
  ];
  // His own present name isn't a new one, so the card stays.
  expect(await rename('mira')).toEqual([0, cards]);
  // One of the rankings.
  expect(await rename('红莲')).toEqual([0, cards]);
  expect(await rename('miri')).toEqual([1, cards - 1]);
});

test('nothing has happened to a new player before his first login', async () => {
  const now = clock.wall();
  const { ask } = await enter('new1');
  expect(await ask(12403, { id: 0 })).toEqual({ day: 0, state: 0 });
  const letters = (await ask(2701, {}))!['list'] as { ntime: number }[];
  // `now` was read before the login, so no letter may be older. The list must not be empty, or
  // this would prove nothing.
  expect(letters.filter(({ ntime }) => ntime < now)).toEqual([]);
  expect(letters).not.toEqual([]);
});

test("a role that begins with the name of its account takes nobody else's", async () => {
  const { ask } = await enter('new1');
  await ask(1322, { newname: 'mira', sex: 1 });
  const names = [];
  for (const account of ['mira', 'a name of  more than twelve letters', ' ', '\u200b']) {
    names.push((await enter(account)).session.player.name);
  }
  // 'mira' is already a player's name, so a number is added. Blanks are dropped and the rest is
  // cut to twelve characters. An account name with nothing visible in it gets a stock name,
  // numbered the second time.
  expect(names).toEqual(['mira2', 'anameofmoret', '冒险者', '冒险者2']);
});

test('what is no request ends the link or is passed over, never the server', async () => {
  const { session, ask } = await enter('mira');
  // An array in place of an object, and a text without `^^^`, are passed over with the link left
  // open. A command that nobody handles is noted in `unanswered`. A head that isn't a number ends
  // the link.
  session.receive('5^^^[1,2]');
  session.receive('open_pay_mrqe');
  expect(session.open).toBe(true);
  await ask(99_999, {});
  expect([...server.unanswered]).toEqual([99_999]);
  session.receive('nonsense^^^{}');
  expect(session.open).toBe(false);
});

test('a channel of any name may log in', async () => {
  const channel = { ...login('mira'), first: 1, ios: 1, channelid: 'index_korvanil', pf: 'v1', version_id_2: '4.4.6' };
  expect(await connect().ask(1300, channel)).toEqual({ result: 0 });
});
