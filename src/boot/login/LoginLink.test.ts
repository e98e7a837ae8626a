/*
 * Plays the server's part against a LoginLink and checks what it sends and tells the player. The
 * real socket object carries the events, but its sendData only records into `sent`, and `answer`
 * raises a command's event as if a reply had come in. Each test starts with a fresh link that has
 * just been connected, so the first 1300 is already in `sent`. Time moves only when a test
 * advances the manual clock. The socket, the launch info and the Login object are shared by all
 * tests, so their state is set again before each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { LoadConst } from '@/core/launch/LoadConst';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { page } from '@/core/launch/page';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import { provide } from '@/core/registry';
import { ManualClock, setClock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import { Http } from '@/engine/Http';
import { versionTip } from '../versionTip';
import { LoginLink } from './LoginLink';

const clock = setClock(new ManualClock());
// Requests through Http get an immediate 200 and never reach a network.
Http.transport = async () => ({ ok: true, status: 200, text: 'ok', bytes: new Uint8Array() });
const socket = CSSocket.getInstance();
const info = WebParamInfo.getInfo();
const sent: [cmd: number, data: Record<string, unknown>][] = [];
const events: string[] = [];
for (const name of [GameEvent.SHOW_LOADING, GameEvent.SHOW_GAME]) {
  GameEventDispatcher.regist(name, () => void events.push(name));
}

/**
 * isPlaying is left out and so counts as false. With no loading screen showing either, a refusal
 * becomes a tip that the tests can read.
 */
const Login = { tip: vi.fn(), _tips_bigError: false, _isDispose: false, selRole: false, func_loginFirst: vi.fn() };
provide({ LoginServerLayer: Login, MainLoadingView: { isShowing: false } } as never);
let link: LoginLink;
const login = {
  checks: { packetTime: null },
  accounts: { askAgain: () => false },
  // Closes the circle for repeated asking: while connected, this makes the link send 1300 again
  // instead of opening a connection.
  loginToCurrent: () => link.connectGameServer('ip', 1, false),
  // Calls back at once, so SHOW_GAME follows SHOW_LOADING without any wait.
  leave: (done: () => void) => done(),
};
let connected = true;
const answer = (cmd: number, data: object) => socket.notifyEvent(String(cmd), cmd, 1, data, 0);
const count = (cmd: number) => sent.filter(([one]) => one === cmd).length;

beforeEach(() => {
  vi.clearAllMocks();
  // Emptied in place, since the callbacks hold on to these same arrays.
  sent.length = events.length = 0;
  connected = true;
  Object.assign(Login, { _tips_bigError: false, _isDispose: false, selRole: false });
  // isFirstLogin has to be restored because a role list sets it to 0. Version -1 together with
  // debug 1 is what yields 99999 in the login request.
  Object.assign(info, { uid: 'mira', select_serverid: 6, isFirstLogin: 1, CDNVersion: -1, debug: 1, role: -1 });
  vi.spyOn(socket, 'sendData').mockImplementation((cmd, _type, data) => void sent.push([cmd, data as never]));
  vi.spyOn(socket, 'getIsconnected').mockImplementation(() => connected);
  vi.spyOn(versionTip.I, 'fakeMsg').mockImplementation(() => {});
  link = new LoginLink(login as never);
  link.pid = 'mira';
  link.bind();
  socket.notifyEvent(Ev.CONNECT);
});
afterEach(() => {
  // The socket outlives the test, so a link left bound would react to the next test's events too.
  link.unbind();
  page.myApi = undefined;
});

test('logs in, enters with the first role, and lets the game begin', () => {
  expect(sent[0]).toEqual([1300, expect.objectContaining({ accout: 'mira', version_id_2: 99_999, first: 1, ios: 1 })]);
  expect(sent[0]![1]).not.toHaveProperty('channelid');
  answer(1300, { result: 0 });
  expect(sent[1]).toEqual([1301, { server: 6, first: 1 }]);
  answer(1301, { list: [{ roleid: 7 }, { roleid: 8 }], reconnect: 0 });
  expect([sent[2], LoadConst.myId, Login.func_loginFirst.mock.calls.length]).toEqual([[1304, { uid: 7 }], 7, 1]);
  answer(1304, { result: 1 });
  // A result other than 0 doesn't enter, but the link goes on listening, so the 0 that follows
  // still does.
  expect(events).toEqual([]);
  answer(1304, { result: 0 });
  expect(events).toEqual(['SHOW_LOADING', 'SHOW_GAME']);
  // A later connection logs in without the login screen.
  Login._isDispose = true;
  socket.notifyEvent(Ev.CONNECT);
  answer(1300, { result: 0 });
  expect(sent.at(-1)).toEqual([1301, { server: 6, first: 0 }]);
  answer(1301, { list: [{ roleid: 7 }], reconnect: 1 });
  answer(1304, { result: 0 });
  // The third event is a lone SHOW_GAME, as a disposed login screen skips SHOW_LOADING. reconnect
  // 1 keeps func_loginFirst at one call.
  expect([events.length, Login.func_loginFirst.mock.calls.length]).toEqual([3, 1]);
});

test('an answer that means nothing yet: asks again ten times a second while connected', () => {
  answer(1300, { result: 2 });
  // Ticks at 100, 200 and 300 add three requests to the first one.
  clock.advance(350);
  expect(count(1300)).toBe(4);
  connected = false;
  clock.advance(1000);
  expect(count(1300)).toBe(4);
  connected = true;
  clock.advance(1000);
  // The first tick without a connection ended the repetition, so being connected again isn't
  // enough to resume it.
  expect(count(1300)).toBe(4);
});

test('a player whom the server puts off for long is told so', () => {
  const answerAll = (ms: number) => {
    // Every answer restarts the 100 ms repetition but not the 10 seconds of patience, which run
    // from the first answer.
    for (let passed = 0; passed < ms; passed += 100) {
      answer(1300, { result: 2 });
      clock.advance(100);
    }
  };
  answerAll(9000);
  expect(Login.tip).not.toHaveBeenCalled();
  answerAll(2000);
  expect(Login.tip.mock.calls.map(([text]) => text)).toEqual(['服务器维护中或网络链接不稳定']);
  answer(1300, { result: 0 });
  // Reaches 20000, where the patience begun anew at 10000 runs out unheard because the asking has
  // stopped. The unanswered 1301, sent at 11000, would bring its own tip at 21000.
  clock.advance(9000);
  expect(Login.tip).toHaveBeenCalledOnce();
});

test.each([
  [-1, '账号登录异常，请重新打开游戏！'],
  [-3, '暂时无法登录 , 也许需要更新'],
  [-4, '服务器正在维护中。在维护完成之后，请您重新启动游戏进行更新。'],
])('the result %i ends the login with a tip', (result, text) => {
  answer(1300, { result });
  // Long enough for five repetitions, had the result started any.
  clock.advance(500);
  expect([Login.tip.mock.calls[0]![0], count(1300), count(1301)]).toEqual([text, 1, 0]);
});

// In turn: a banned role beside a good one, a refusal despite a usable role, a refusal without a
// list, and an account without roles.
test.each([
  [{ list: [{ roleid: 7 }, { roleid: -1 }], reconnect: 0 }],
  [{ list: [{ roleid: 7 }], reconnect: 0, result: -1, msg: 3 }],
  [{ result: -1, msg: 3 }],
  [{ list: [], reconnect: 0 }],
])('nobody enters with the role list %j', (roles) => {
  answer(1300, { result: 0 });
  answer(1301, roles);
  expect(count(1304)).toBe(0);
});

test('what is final ends every further login; mini-games log in under their own channel', () => {
  PlatFromConst.CURRENT_USE_CHANNEL = '';
  page.myApi = { channel: '', server: '', channelUID: 'wx' };
  socket.notifyEvent(Ev.CONNECT);
  expect(sent.at(-1)![1]).toMatchObject({ channelid: 'korvanil_wx' });
  Login._tips_bigError = true;
  socket.notifyEvent(Ev.CONNECT);
  // One request from the setup and one from the mini-game; the connection after the final error
  // sends none.
  expect(count(1300)).toBe(2);
  // A new try gets the message again.
  expect(Login.tip).toHaveBeenCalledOnce();
});
