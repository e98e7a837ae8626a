/*
 * Drives the chat connection through a fake link and a manual clock, so that logins, heartbeats
 * and retries can be timed exactly. The factory records each attempt and what is sent, and answers
 * with an open or a refusal. The manager, the socket and the latest link live on from test to
 * test, so the order of the tests matters: the second breaks the link that the first opened, and
 * later ones send over the link it restored.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { Socket } from '@/engine/Socket';
import { LoadConst } from '../launch/LoadConst';
import { PlatFromConst } from '../launch/PlatFromConst';
import { frameAnswer } from '../net/codec';
import { provide, type Registry } from '../registry';
import { BaseDataMgr } from './BaseDataMgr';
import { ChatMgr } from './ChatMgr';
import { Gsocket } from './Gsocket';

const clock = setClock(new ManualClock());
let refuse = false;
const attempts: number[] = [];
const sent: string[] = [];
const urls: string[] = [];
let link: { onopen(): void; onclose(): void; onerror(): void; onmessage(event: { data: unknown }): void };
Socket.factory = (url) => {
  attempts.push(clock.now);
  urls.push(url);
  link = {
    close: () => {},
    send: (bytes: Uint8Array) => void sent.push(new TextDecoder().decode(bytes).split('^^^')[1]!),
  } as never;
  // Keeps this attempt's link, as a later attempt replaces the shared one. The answer waits for
  // the clock because the handlers are set only after the factory has returned.
  const own = link;
  clock.once(0, () => {
    if (!refuse) own.onopen?.();
    else {
      own.onerror?.();
      own.onclose?.();
    }
  });
  return link as never;
};
const toast = vi.fn();
const friends = vi.fn();
provide({ SystemAlert: { showTip: toast }, ChatService: { init: friends } } as unknown as Partial<Registry>);

beforeEach(() => {
  sent.length = attempts.length = 0;
  for (const kind of ['log', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
});
const push = (cmd: number, data: unknown) => link.onmessage({ data: frameAnswer(cmd, data) });
const commands = () => sent.map((text) => JSON.parse(text).cmdid);

test('the link logs in by itself, enters and keeps its heartbeat', () => {
  LoadConst.myId = 77;
  ChatMgr.ins().join('127.0.0.1', 9);
  // Just over one tick of 66.7 ms: the login goes out on connecting, the first heartbeat with the
  // tick. Pushed messages also wait for a tick.
  clock.advance(70);
  expect(commands()).toEqual([1300, 1310]);
  push(1300, { result: 0 });
  link.onmessage({ data: new ArrayBuffer(9) });
  push(1930, { msg: '公告' });
  clock.advance(70);
  expect(JSON.parse(sent.at(-1)!)).toEqual({ cmdid: 1304, data: { uid: 77 } });
  expect(toast.mock.calls).toEqual([['公告']]);
  push(1304, { result: 0 });
  clock.advance(70);
  expect(friends).toHaveBeenCalledTimes(1);
  // The next scene entry leaves a connection that works alone.
  ChatMgr.ins().join('127.0.0.1', 9);
  // Long enough for two more heartbeats, 15 seconds apart.
  clock.advance(31_000);
  expect(commands()).toEqual([1300, 1310, 1304, 1310, 1310]);
  expect(attempts).toHaveLength(1);
});

test('a lost link is tried for quickly, then slowly, and for ever', () => {
  refuse = true;
  link.onclose();
  clock.advance(70_000);
  const gaps = attempts.map((time, i) => Math.round((time - (attempts[i - 1] ?? time)) / 100) / 10);
  expect(gaps.slice(0, 11)).toEqual([0, ...Array(10).fill(expect.closeTo(1.5, 0))]);
  // After eleven quick attempts the counter runs from 10 to 20 and back to 10, so one round in
  // eleven connects: 11 × 1.5 s = 16.5 s.
  expect(gaps.slice(11)).toEqual([expect.closeTo(16.5, 0), expect.closeTo(16.5, 0), expect.closeTo(16.5, 0)]);
  refuse = false;
  clock.advance(17_000);
  expect(Gsocket.ins().connected).toBe(true);
  expect(commands()[0]).toBe(1300);
});

test('one handler an id, one callback an owner', () => {
  class Friends extends BaseDataMgr {
    constructor() {
      super();
      this.listenSocketCmd(12959);
    }
    override parseData(cmd: number, data: unknown): boolean {
      this.notify(`get${cmd}`, cmd, data);
      return false;
    }
  }
  // The first manager takes the command id and the second is refused, so callbacks registered with
  // the second hear nothing.
  const [first, second] = [new Friends(), new Friends()];
  expect(console.error).toHaveBeenCalledWith('重复注册协议接口12959');
  const [window, old, now, other] = [{}, vi.fn(), vi.fn(), vi.fn()];
  first.registCommand(12959, old, window);
  first.registCommand(12959, now, window);
  second.registCommand(12959, other, window);
  push(12959, 1);
  clock.advance(70);
  // Removal goes by owner, not by callback: naming the replaced one still removes its successor,
  // so the second push reaches nobody.
  first.removeRegist(12959, old, window);
  push(12959, 2);
  clock.advance(70);
  expect([old, now, other].map((callback) => callback.mock.calls)).toEqual([[], [[1]], []]);
});

test('a login names the channel that it comes from', () => {
  PlatFromConst.CURRENT_PLATFORM = PlatFromConst.QQ;
  PlatFromConst.dealCurrentChannel();
  ChatMgr.ins().loginChatServer();
  const { CURRENT_PLATFORM_SON } = PlatFromConst;
  expect(JSON.parse(sent.at(-1)!).data).toMatchObject({ channelid: CURRENT_PLATFORM_SON, pf: CURRENT_PLATFORM_SON });
});

test.each([
  ['https:', '10.0.0.1', 'wss'],
  ['http:', '10.0.0.1', 'ws'],
  ['http:', 'chat.example.com', 'wss'],
])('a page at %s reaches the chat at %s over %s', (protocol, host, wanted) => {
  // The page's protocol is read at the moment of connecting, so it has to be set before the login.
  // A host with ".com" gets a secure link even from a plain page.
  vi.stubGlobal('location', { protocol });
  Gsocket.ins().loginNew(host, 1);
  vi.unstubAllGlobals();
  expect(urls.at(-1)).toBe(`${wanted}://${host}:1`);
});
