/*
 * Tests how ServerChoice sorts the listed servers into zones, chooses one to join and treats the
 * operator's suggestions. It is driven through two plain objects: Login, which the code finds in
 * the registry, and login, which is passed to the constructor. Clock, random numbers and HTTP are
 * replaced, so retries, choices and answers happen when a test says so. Most tests load a list
 * with onConfigLoaded, trigger a choice and then read _currentSelectInfo and the collected tips.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { provide } from '@/core/registry';
import { settings } from '@/core/settings';
import { ManualClock, setClock } from '@/engine/clock';
import { Http } from '@/engine/Http';
import { setRandom } from '@/engine/random';
import { res } from '@/engine/res';
import { localStore } from '@/engine/storage';
import type { L_ServerData, ServerList } from './L_ServerData';
import { ServerChoice } from './ServerChoice';

const clock = setClock(new ManualClock());
/**
 * The server time that opening times are compared with.
 */
const NOW = 1000;
const info = WebParamInfo.getInfo();
const tips: string[] = [];
/**
 * One object for all tests, and beforeEach doesn't reset it, so tests that depend on its fields
 * set them first.
 */
const Login = {
  selRole: false,
  select_role: 1,
  must_joinDic: {},
  _tips_bigError: false,
  tip: (text: string) => void tips.push(text),
};
provide({ LoginServerLayer: Login } as never);

/**
 * The id and the serverid differ on purpose: suggestions name the serverid, such as 102 for row 2,
 * while the last server is stored by id. Status 2 is neither busy nor in maintenance.
 */
const row = (id: number, qu: number, more: object = {}) => ({
  ...{ id, qu, serverid: 100 + id, ip: 'ip', port: 1, status: 2, fu_name: `s${id}`, server_name: `z${qu}` },
  ...more,
});
/**
 * Integer keys are enumerated in ascending order, so the order of the arguments doesn't matter.
 */
const list = (...rows: ReturnType<typeof row>[]) => Object.fromEntries(rows.map((one) => [one.id, one])) as ServerList;

/**
 * Waits for one timer turn, which lets promise callbacks that are already pending run first.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

let choice: ServerChoice;
const login = {
  checks: { _serverTime: NOW, giveUp: vi.fn() },
  accounts: { initCheckIN: vi.fn() },
  hideLoadingMsg() {},
  offerStart() {},
  showServer() {},
  bringFigures() {},
  link: { pid: '' },
};

beforeEach(() => {
  tips.length = 0;
  vi.clearAllMocks();
  // A server name that isn't empty keeps onConfigLoaded from adding the test server; the test that
  // wants it clears the name.
  Object.assign(info, { uid: 'u', server: 'x', releaseType: '' });
  PlatFromConst.CURRENT_USE_CHANNEL = '';
  settings.testServer = { name: '', addedName: '', addedIp: '' };
  localStore.remove('game_lastServer_u');
  choice = new ServerChoice(login as never);
  // With 0, the random choice takes the first of the candidates.
  setRandom(() => 0);
});

test('zones hold the servers that are open by now', () => {
  // A server opens at its opentime exactly: s9 with 1000 is in, s10 with 1001 is left out.
  choice.onConfigLoaded(list(row(2, 1), row(1, 1), row(9, 4, { opentime: NOW }), row(10, 4, { opentime: NOW + 1 })));
  const names = Object.entries(choice.menu_zone).map(([zone, all]) => [zone, all.map(({ fu_name }) => fu_name)]);
  expect(names).toEqual([
    ['1', ['s1', 's2']],
    ['4', ['s9']],
  ]);
  // The first count covers the whole list, including s10, which isn't open; the last covers only
  // the records in zones.
  expect([choice.num_server, choice.num_menu_zone, choice.num_server_menu_zone]).toEqual([4, 2, 3]);
});

test('a plain web build adds its test server under the first free key', () => {
  // Has to be set before the list is loaded, since loading is what changes the list.
  settings.testServer = { name: 's1', addedName: 'mine', addedIp: '10.0.0.1' };
  info.server = '';
  const servers = list(row(1, 1), row(3, 1));
  choice.onConfigLoaded(servers);
  // Keys 1 and 3 are taken, so the new server gets 2. The list is changed in place, which is why
  // it can be read here.
  expect(servers[2]).toMatchObject({ id: 2, fu_name: 'mine', ip: '10.0.0.1', port: 8282, serverid: 6 });
  choice.selToJoinServer();
  // s1 had serverid 101; as the server named in the settings it was given 6 during loading.
  expect(choice._currentSelectInfo).toMatchObject({ fu_name: 's1', server_id: 6 });
  expect(tips).toEqual(['内网版本默认选中  [s1] 在 [1][0]']);
});

// The cases follow the order of precedence: suggestion, last server, then a random one. A filter
// that would leave nothing is skipped, so a lone busy server or a lone one in maintenance can
// still be chosen.
test.each<[what: string, suggested: number, last: string, servers: ServerList, chosen: string]>([
  ['the suggested one first', 102, '3', list(row(1, 1), row(2, 1), row(3, 1)), 's2'],
  ['the one played last', 0, '3', list(row(1, 1), row(2, 1), row(3, 1)), 's3'],
  ['any that can be entered', 0, '', list(row(1, 1, { status: 3 }), row(2, 1, { status: 1 })), 's2'],
  ["one that isn't busy", 0, '', list(row(1, 1, { status: 1 }), row(2, 1)), 's2'],
  ['one in maintenance when there is no other', 0, '', list(row(1, 1, { status: 3 })), 's1'],
])('joins %s', (_, suggested, last, servers, chosen) => {
  if (last) localStore.set('game_lastServer_u', last);
  choice.onConfigLoaded(servers);
  choice.sid_must_join = suggested;
  choice.selToJoinServer();
  expect(choice._currentSelectInfo?.fu_name).toBe(chosen);
});

// With null nothing is loaded at all, so the list itself is missing; in the other case it is
// there, but its one server opens a moment later.
test.each([
  [null, '服务器列表为空 , 请留意开服公告'],
  [list(row(1, 1, { opentime: NOW + 1 })), '可选服务器列表为空 , 请留意开服公告'],
])('tells when there is nothing to choose from', (servers, tip) => {
  if (servers) choice.onConfigLoaded(servers);
  choice.selToJoinServer();
  expect([tips, choice._currentSelectInfo]).toEqual([[tip], null]);
});

test('a list that fails to load is asked for again, four times', () => {
  // The request does nothing, so each failure is reported by hand below.
  const load = vi.spyOn(res, 'getResByUrl').mockImplementation(() => {});
  for (let i = 1; i < 5; i++) {
    choice.onConfigLoaded(null);
    clock.advance(5000);
    expect(load).toHaveBeenCalledTimes(i);
  }
  // The fifth failure in a row gives up instead of setting a timer, so more time brings no fifth
  // request.
  choice.onConfigLoaded(null);
  clock.advance(6000);
  expect(load).toHaveBeenCalledTimes(4);
  expect(login.checks.giveUp).toHaveBeenCalledWith('查询服务器失败 , 需要手动重试');
  load.mockRestore();
});

// A negative or missing must_join becomes 0. An empty must_join2 selects slot 2 and leaves the
// suggested server at 7. A single slot is selected itself, while with two the slot already
// selected decides: the stored 2 leads to server 102.
test.each<[answer: object | null, slot: number, suggested: number, selRole?: boolean]>([
  [{ must_join: '103' }, 1, 103],
  [{ must_join: -1 }, 1, 0],
  [{ must_join2: {} }, 2, 7],
  [{ must_join2: { 3: { server: 103 } } }, 3, 103],
  [{ must_join2: { 1: { server: 101 }, 2: { server: 102 } } }, 2, 102, true],
  [{ server_close: '1' }, 1, 0],
  // Whatever the operator's service does, the player gets a server.
  [null, 1, 7],
  [null, 2, 7, true],
])('the suggestion %j leads to slot %i and server %i', async (answer, slot, suggested, selRole = false) => {
  Object.assign(Login, { selRole, select_role: 1 });
  // Read only when selRole is true; otherwise the slot stays at 1 unless the answer changes it.
  localStore.set('game_severType_u', '2');
  choice.onConfigLoaded(list(row(1, 1), row(2, 1), row(3, 1)));
  // No listed server has this number, so a 7 at the end shows that the answer left the suggestion
  // alone.
  choice.sid_must_join = 7;
  let asked = '';
  Http.transport = async (url) => {
    asked = url;
    const text = JSON.stringify(answer);
    return { ok: answer !== null, status: answer ? 200 : 500, text, bytes: new Uint8Array() };
  };
  // The account that is asked for must equal link.pid, or the answer is dropped. Its + and = must
  // reach the URL escaped.
  login.link.pid = 'a+b=c';
  choice.getServerByNum(login.link.pid);
  await vi.waitFor(() => expect(choice._currentSelectInfo).not.toBeNull(), 30_000);
  expect(asked).toContain('uid=a%2Bb%3Dc&pf=');
  expect([Login.select_role, choice.sid_must_join]).toEqual([slot, suggested]);
});

// Each act makes s2 the current server and then makes the pending answer void: the first three
// settle the account, the last changes link.pid.
test.each<[string, (record: L_ServerData) => void]>([
  ['has picked a server', (record) => choice.changeServer(record)],
  [
    'has picked it in the window of suggestions',
    ({ fu_name }) => {
      Login.select_role = 2;
      choice.selByName(fu_name);
    },
  ],
  [
    'is entering one',
    (record) => {
      choice.selServer(record);
      choice.settle();
    },
  ],
  [
    'has changed the account',
    (record) => {
      login.link.pid = 'b';
      choice.selServer(record);
    },
  ],
])('a suggestion that comes when the player %s changes nothing', async (_, act) => {
  Object.assign(Login, { selRole: true, select_role: 1, must_joinDic: {} });
  login.link.pid = 'a';
  choice.onConfigLoaded(list(row(1, 1), row(2, 1)));
  // Would select slot 3 and server s1 if it were applied.
  const text = JSON.stringify({ must_join2: { 3: { server: 101 } } });
  let answer = () => {};
  Http.transport = () =>
    new Promise((done) => {
      answer = () => done({ ok: true, status: 200, text, bytes: new Uint8Array() });
    });
  choice.getServerByNum('a');
  // Lets the request go out, so that answer holds the function that completes it.
  await settle();
  act(choice.menu_zone[1]![1]!);
  // Copied after the act, which may change Login itself, so that only the effect of the answer is
  // compared.
  const before = { ...Login };
  answer();
  await settle();
  expect([choice._currentSelectInfo?.fu_name, Login, tips]).toEqual(['s2', before, []]);
});

test('a record without an address changes nothing', () => {
  choice.onConfigLoaded(list(row(1, 1)));
  choice.selToJoinServer();
  // selServer returns before it stores a record whose address is empty, so the earlier selection
  // remains.
  choice.selServer({ ...choice._currentSelectInfo!, server_ip: '' } as never);
  expect(choice._currentSelectInfo?.server_ip).toBe('ip');
});

test('a server under maintenance stays closed until the game starts anew, another one can be joined', () => {
  choice.onConfigLoaded(list(row(1, 1), row(2, 1)));
  const [first, second] = choice.menu_zone[1]!;
  choice.selServer(first);
  Login._tips_bigError = true;
  // The flag is cleared only when the id differs from the current server's, so choosing the same
  // one again keeps it.
  choice.selServer(first);
  expect(Login._tips_bigError).toBe(true);
  choice.selServer(second);
  expect(Login._tips_bigError).toBe(false);
});
