/*
 * Drives the game's socket client against a fake connection, on a clock that moves only when a
 * test moves it. Text pushed into the newest link comes out at registered listeners, requests are
 * read back from what that link was sent, and a cut link is followed by a new one in the same
 * list. The client is one object for the whole file, so its listeners, waiting requests and
 * reconnects outlive a test. The setup therefore lets an old reconnect run out, connects afresh
 * and gives the tries back before it registers its listeners.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import { Socket } from '@/engine/Socket';
import { stage } from '@/engine/stage';
import { Gsocket } from '../chat/Gsocket';
import { GameEvent } from '../events/GameEvent';
import { GameEventDispatcher } from '../events/GameEventDispatcher';
import { LoadConst } from '../launch/LoadConst';
import { provide, type Registry } from '../registry';
import { CSSocket } from './CSSocket';
import { frameAnswer } from './codec';
import { DISMISSAL } from './dismissal';
import { HeartBeat } from './HeartBeat';
import { int } from './kinds';
import { type Command, messages } from './messages';
import { sendAgain } from './sentRequests';

/** The far side of a socket: opened, fed and cut by the test. */
class Link {
  static all: Link[] = [];
  static refuse = false;
  sent: string[] = [];
  onopen: (() => void) | null = null;
  onmessage: ((event: { data: string }) => void) | null = null;
  onclose: (() => void) | null = null;
  onerror: (() => void) | null = null;

  constructor(readonly url: string) {
    Link.all.push(this);
    // Opening waits for the clock, as the client can set its handlers only after the constructor
    // has returned.
    clock.once(0, () => (Link.refuse ? this.fail() : this.onopen?.()));
  }
  send(text: string): void {
    this.sent.push(text);
  }
  /**
   * Closing by the client reports nothing back; a test that wants the loss to be noticed calls
   * fail().
   */
  close(): void {}
  fail(): void {
    this.onerror?.();
    this.onclose?.();
  }
  push(...texts: string[]): void {
    for (const data of texts) this.onmessage?.({ data });
  }
}

// One client a file: the socket is a singleton on this clock.
const clock = setClock(new ManualClock());
// Has to be set before the first connect, or the client would open a real connection.
Socket.factory = (url) => new Link(url) as never;
const socket = CSSocket.getInstance();
const link = () => Link.all.at(-1)!;
let heard: unknown[][];
const hear = (...args: unknown[]) => void heard.push(args);

beforeEach(() => {
  heard = [];
  Link.refuse = false;
  for (const kind of ['log', 'warn', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  // A reconnect that an earlier test has left behind.
  clock.advance(2100);
  socket.connect('host', 1);
  clock.advance(40);
  socket.resetReConnectCout();
  for (const cmd of [1, 2, 3]) socket.regist(String(cmd), hear, heard);
});
afterEach(() => {
  // The receiver has to be the same array as at registration, so `heard` is replaced only in the
  // next setup.
  for (const cmd of [1, 2, 3]) socket.remove(cmd, hear, heard);
  vi.restoreAllMocks();
});

// The name holds the separator itself, so a reader that split the text at each "^^^" would cut
// this message in two. The pieces end inside frames: the first two complete messages 1 and 2, and
// the last five characters complete message 3.
test('a message is handed on with the next frame, whole and in order, however it was split', () => {
  const text = frameAnswer(1, { name: '李·白^^^' }) + frameAnswer(2, [1]) + frameAnswer(3);
  link().push(text.slice(0, 20), text.slice(20, -5));
  expect(heard).toEqual([]);
  clock.advance(33);
  link().push(text.slice(-5));
  clock.advance(33);
  expect(heard).toEqual([
    [1, 1, { name: '李·白^^^' }, 0],
    [2, 1, [1], 0],
    [3, 1, null, 0],
  ]);
});

test('an empty frame and one that is no JSON are skipped', () => {
  // "0^^^" announces no content at all, and "2^^^{]" announces two characters that can't be
  // parsed. The good frame behind them shows that the reader keeps its place.
  link().push(`0^^^2^^^{]${frameAnswer(1)}`);
  clock.advance(33);
  expect(heard).toHaveLength(1);
  expect(console.log).toHaveBeenCalledWith('= > [CSSocket] 有个空的协议');
});

test('a frame gets 33 ms of messages, the rest waits', () => {
  // Moves the wall time without a frame, as slow work in a listener would.
  const work = () => (clock.wallStart += 10);
  socket.regist('1', work);
  link().push(frameAnswer(1).repeat(9));
  const passes = [1, 2, 3].map(() => {
    clock.tick(clock.now + 1);
    return heard.length;
  });
  // After three messages 30 ms are used up, which still lets a fourth begin; at 40 ms the pass
  // ends. Nine messages thus take passes of 4, 4 and 1.
  expect(passes).toEqual([4, 8, 9]);
  socket.remove('1', work);
});

test('a service hears what came before it was made, once and in order; other listeners do not', () => {
  link().push(frameAnswer(4, 'a') + frameAnswer(5) + frameAnswer(4, 'b'));
  clock.advance(33);
  socket.regist('5', hear);
  socket.registService(4, hear, heard);
  // The stored messages aren't handed over during registration, but with a later frame and ahead
  // of the new one.
  expect(heard).toEqual([]);
  link().push(frameAnswer(4, 'c'));
  clock.advance(33);
  expect(heard.map(([cmd, , data]) => [cmd, data])).toEqual([
    [4, 'a'],
    [4, 'b'],
    [4, 'c'],
  ]);
  socket.remove('5', hear);
  socket.remove('4', hear, heard);
});

test('a failing listener takes neither the others nor the next message with it', () => {
  const fail = () => {
    throw new Error('broken');
  };
  socket.regist(2, fail);
  socket.regist(2, hear);
  link().push(frameAnswer(2) + frameAnswer(3));
  clock.advance(33);
  // Message 2 is heard twice, as the setup has registered the same function with another receiver.
  expect(heard.map(([cmd]) => cmd)).toEqual([2, 2, 3]);
  socket.remove('2', fail);
  socket.remove('2', hear);
});

test('a time stop holds all messages back', () => {
  let paused = true;
  provide({ SpaceTimeMgr: { ins: () => ({ battle_isPauseing: () => paused }) } } as unknown as Partial<Registry>);
  link().push(frameAnswer(1), frameAnswer(2));
  clock.advance(100);
  expect(heard).toEqual([]);
  // The provided object stays in the registry after the test, so it has to report that no pause is
  // on.
  paused = false;
  clock.advance(33);
  expect(heard.map(([cmd]) => cmd)).toEqual([1, 2]);
});

test('a connection that the server has ended stays closed, even while a time stop holds its words back', () => {
  let paused = true;
  provide({ SpaceTimeMgr: { ins: () => ({ battle_isPauseing: () => paused }) } } as unknown as Partial<Registry>);
  socket.regist(DISMISSAL, hear);
  const old = link();
  old.push(frameAnswer(DISMISSAL, { reason: 1 }));
  old.fail();
  clock.advance(5000);
  // 5 s are well past the 2 s after which a lost link is otherwise replaced, so the dismissal
  // counts from its arrival and not from the time it is heard.
  expect([heard, link()]).toEqual([[], old]);
  paused = false;
  clock.advance(33);
  expect(heard).toHaveLength(1);
  socket.remove(DISMISSAL, hear);

  // A connect by hand lifts the ban: the next loss is followed by a reconnect again.
  socket.connect('host', 1);
  clock.advance(33);
  const next = link();
  next.fail();
  clock.advance(2100);
  expect(link()).not.toBe(next);
});

test('requests are framed; without a link they are dropped and leave no stamp', () => {
  socket.sendData(2801, 1, { name: '李白' });
  // The length counts bytes in UTF-8: the JSON text has 35 characters, and each of the two Chinese
  // ones takes three bytes, which makes 39.
  expect(link().sent).toEqual(['39^^^{"cmdid":2801,"data":{"name":"李白"}}']);
  socket.sendData_later();
  // This text goes out as it is, without a length or a command id.
  expect(link().sent[1]).toBe('open_pay_mrqe');
  expect(CSSocket.TIME_HEARTH_CS_LAST).toBe(clock.now + 60_000);
  CSSocket.TIME_HEARTH_CS_LAST = 7;
  link().fail();
  socket.sendData(1408, 1, {});
  expect(CSSocket.TIME_HEARTH_CS_LAST).toBe(7);
});

describe('a request that is sent once for each answer', () => {
  // `once: true` waits for an answer with the request's own id, a number names another answer, and
  // an empty list names none. `asks` marks the data that make a request a mere question, which may
  // be repeated: here a purchase with id 0.
  messages({
    reqBuy: { id: 901, request: { id: int }, once: true, asks: { id: 0 } },
    reqClaim: { id: 902, once: 903 },
    reqUse: { id: 904, request: { id: int }, once: [] },
  });
  const BEAT = 1408;
  const request = (cmd: number, id = 1) => socket.request(cmd as Command, { id } as never);
  // Each answer takes this long to come, which also carries the test past the short time in which
  // a second tap is dropped even after an answer.
  const LINE = 300;
  const hear = (cmd: number, data?: unknown) => {
    clock.advance(LINE);
    link().push(frameAnswer(cmd, data));
    clock.advance(33);
  };
  // The same id also carries changes of the player's record; here the `time` field makes it the
  // answer to a heartbeat.
  const hearBeat = () => hear(1401, { time: 1 });
  /** The heartbeat may be answered before a slow purchase. */
  const second = () => clock.advance(1000);
  // Returns a function, because the tables below are built before the setup has made a link for
  // the steps to use.
  const inTurn =
    (...steps: (() => unknown)[]) =>
    () => {
      for (const step of steps) step();
    };
  const reconnect = () => {
    link().fail();
    clock.advance(2100);
  };
  /** How often it was sent over this connection. */
  const sent = (cmd: number) => link().sent.filter((text) => text.includes(`"cmdid":${cmd}`)).length;

  // The numbers are how often purchase and claim were sent by the end, two taps each before and
  // after the event. 2 means that the event let the request go out again. After a new connection 1
  // means the same, since only the newest link is counted.
  test.each<[string, () => void, number, number]>([
    ['nothing', () => clock.advance(15_000), 1, 1],
    ['the answer', () => hear(901), 2, 1],
    ['the answer that another names', () => hear(903), 1, 2],
    ['a notice', () => hear(1930, { msg: 'no' }), 1, 1],
    ['a heartbeat for each of them', inTurn(hearBeat, hearBeat), 1, 1],
    ['a second more', inTurn(hearBeat, hearBeat, second), 2, 2],
    ['one of them, much later', inTurn(() => clock.advance(6000), hearBeat, second), 2, 2],
    ['a change of the player’s record', () => hear(1401, { level: 2 }), 1, 1],
    ['a new connection', reconnect, 1, 1],
  ])('after %s', (_what, happen, buys, claims) => {
    const repeat = () =>
      [901, 902].map((cmd) => {
        for (const _tap of [1, 2]) request(cmd);
        return sent(cmd);
      });
    expect(repeat()).toEqual([1, 1]);
    happen();
    expect(repeat()).toEqual([buys, claims]);
  });

  test('each answer is for the first request that waits for it, also for a question', () => {
    const buy = () => {
      for (const id of [0, 1, 2]) request(901, id);
      return sent(901);
    };
    const counts = [buy(), buy()];
    // Both questions, and the first purchase between them.
    for (const _answer of [1, 2]) {
      hear(901);
      counts.push(buy());
    }
    // Ids 0, 1 and 2 go out first, then only the question again, so 0, 1, 2, 0 wait in this order.
    // The first answer settles a question and frees no purchase: 5. The second settles id 1, so
    // that question and purchase go out: 7.
    expect(counts).toEqual([3, 4, 5, 7]);
  });

  test('a heartbeat tells only of what was sent before it', () => {
    const done = vi.fn();
    request(BEAT);
    request(901);
    socket.whenDone(done);
    // The first answer belongs to the heartbeat sent before the purchase, so it frees nothing. The
    // second belongs to the one that followed the purchase, and a second later the purchase can be
    // sent again.
    const counts = [1, 2, 3].map(() => {
      hearBeat();
      second();
      request(901);
      return [sent(901), done.mock.calls.length];
    });
    expect(counts).toEqual([
      [1, 0],
      [2, 0],
      [2, 1],
    ]);
  });

  // Either sign alone is not enough. A heartbeat needs a change of goods beside it, in whichever
  // order, or another second without one.
  test.each([
    ['a heartbeat', inTurn(hearBeat), 1],
    ['a change of goods', inTurn(() => hear(1711, {})), 1],
    ['a heartbeat and then goods', inTurn(hearBeat, () => hear(1711, {})), 2],
    ['goods and then a heartbeat', inTurn(() => hear(1711, {}), hearBeat), 2],
    ['a heartbeat and a second', inTurn(hearBeat, second), 2],
  ])('what names no answer can be sent again after %s', (_what, happen, times) => {
    request(904);
    happen();
    request(904);
    expect(sent(904)).toBe(times);
  });

  test('whoever waits for the end hears of it with the answers', () => {
    const ends: string[] = [];
    const end = () => void ends.push('end');
    const answer = () => void ends.push('answer');
    socket.regist(901, answer);
    request(901);
    socket.whenDone(end);
    inTurn(hearBeat, hearBeat)();
    expect(ends).toEqual([]);
    hear(901);
    // Listeners of the answer run first, so whoever waits for the end finds their work done.
    expect(ends).toEqual(['answer', 'end']);
    socket.remove(901, answer);
  });

  test('a double tap sends it once, however soon the answer comes', () => {
    request(901);
    link().push(frameAnswer(901));
    // The answer is there at once, yet the tap after 200 ms is still dropped; the one after 300 ms
    // goes through.
    const counts = [200, 100].map((ms) => {
      clock.advance(ms);
      request(901);
      return sent(901);
    });
    expect(counts).toEqual([1, 2]);
  });

  test('a heartbeat follows it, and no question', () => {
    for (const id of [0, 0, 1, 1, 2]) request(901, id);
    // Both questions, id 1 once and id 2 once make four; only the two purchases bring a heartbeat
    // with them.
    expect([sent(901), sent(BEAT)]).toEqual([4, 2]);
  });
});

test('long frames of the client are no silence of the server', () => {
  const showTip = vi.fn();
  provide({
    _MyDetailService: class {
      req1408 = () => socket.sendData(1408);
    },
    SystemAlert: { showTip, showTipByEmpty: showTip },
  } as unknown as Partial<Registry>);
  HeartBeat.I.startBeatCheck();
  for (let frame = 1, answered = 0; frame < 400; frame++) {
    // Every 30th frame takes 2.5 s, about 45 s in all. The server answers one frame after each
    // request, so a tip could only come from counting the client's own delay as silence.
    clock.tick(clock.now + (frame % 30 ? 33 : 2500));
    if (link().sent.length > answered) link().push(frameAnswer(1408));
    answered = link().sent.length;
  }
  HeartBeat.I.stopBeatCheck();
  expect(link().sent.length).toBeGreaterThan(2);
  expect(showTip).not.toHaveBeenCalled();
});

test('a lost link takes its queue and half a frame with it, and comes back after 2 s', () => {
  const events = vi.fn();
  GameEventDispatcher.regist(GameEvent.SOCKET_CLOSE, events);
  const old = link();
  const ordinal = socket.socketLinkOrd;
  old.push(frameAnswer(1) + frameAnswer(1, 'lost').slice(0, 9));
  old.fail();
  clock.tick(clock.now + 1);
  // The complete message had arrived before the loss and is still heard; the nine characters of
  // the next one are dropped, or they would spoil the first frame of the new link.
  expect(heard).toHaveLength(1);
  // A late message of the replaced link must not be heard; the list at the end has no 2.
  old.push(frameAnswer(2));
  clock.advance(1990);
  expect(link()).toBe(old);
  clock.advance(80);
  expect(link()).not.toBe(old);
  expect([socket.getIsconnected(), socket.socketLinkOrd]).toEqual([true, ordinal + 1]);
  link().push(frameAnswer(3));
  clock.advance(33);
  expect(heard.map(([cmd]) => cmd)).toEqual([1, 3]);
  expect(events.mock.calls).toEqual([[GameEvent.TYPE_0_RELINK]]);
});

test('a link that swallows everything is replaced after 20 s, and that to the chat with it, but not because the page has slept', () => {
  LoadConst.IS_CONNECTING = true;
  const closeChat = vi.spyOn(Gsocket.ins(), 'closeConnect');
  const old = link();
  socket.sendData(1408);
  clock.advance(15_000);
  // One frame of ten minutes stands for the sleep. Only 15 + 3 s of waiting count around it, less
  // than the 20 s allowed.
  clock.tick(clock.now + 600_000);
  clock.advance(3000);
  expect(link()).toBe(old);
  old.push(frameAnswer(1));
  // Silence alone is no fault: with no request open, a minute passes without a new link.
  clock.advance(60_000);
  expect(link()).toBe(old);
  socket.sendData(1408);
  expect(closeChat).not.toHaveBeenCalled();
  // 20 s of patience and 2 s until the reconnect, with a second to spare.
  clock.advance(23_000);
  expect(link()).not.toBe(old);
  expect(closeChat).toHaveBeenCalledOnce();
  LoadConst.IS_CONNECTING = false;
});

test('when the page shows again, what has come meanwhile is heard, and the server has 5 s to answer', () => {
  LoadConst.IS_CONNECTING = true;
  const old = link();
  // 40 ms are more than a frame's share, so each frame handles one message and the second is still
  // queued after the long frame.
  const work = () => (clock.wallStart += 40);
  socket.regist('1', work);
  old.push(frameAnswer(1).repeat(2));
  clock.tick(clock.now + 600_000);
  clock.advance(100);
  socket.remove('1', work);
  expect([heard.length, link()]).toEqual([2, old]);
  stage.emit(Ev.ACTIVATE);
  clock.advance(4500);
  old.push(frameAnswer(1));
  clock.advance(8000);
  expect(link()).toBe(old);
  stage.emit(Ev.ACTIVATE);
  clock.advance(8000);
  expect(link()).not.toBe(old);
  LoadConst.IS_CONNECTING = false;
});

test('a login may take a minute, but the first after a lost line only 20 s', () => {
  // The order matters: the short wait applies to the link from the setup, the long one to the link
  // that replaces it. The 3 s beyond each limit cover the reconnect.
  for (const patience of [20_000, 60_000]) {
    const old = link();
    socket.sendData(1408);
    clock.advance(patience - 1000);
    expect(link()).toBe(old);
    clock.advance(4000);
    expect(link()).not.toBe(old);
  }
});

test('what has to arrive is sent again until the server is done with it, and claims are asked after', () => {
  messages({
    reqSave: { id: 911, request: { type: int, value: int }, answer: {}, lasting: true, asks: { type: 0 } },
    reqTell: { id: 912, lasting: true },
    reqWin: { id: 913, request: { id: int, count: int }, answer: {}, once: true, asks: { id: 0 } },
  });
  const send = (cmd: number, data: object) => socket.request(cmd as Command, data as never);
  const sent = () => link().sent.map((text) => text.slice(text.indexOf('{')));
  const reconnect = (first = () => {}) => {
    link().fail();
    clock.advance(2200);
    first();
    sendAgain(socket.takeLost());
    return sent();
  };
  // Empties what earlier tests have left to be sent again.
  socket.takeLost();
  send(911, { type: 0 });
  for (const value of [1, 2, 1]) send(911, { type: 3, value });
  send(912, {});
  send(913, { id: 7, count: 2 });
  // The first answer settles the question of type 0, the second the oldest save, value 1. Values 2
  // and 1 stay open, and their order decides which one lasts.
  link().push(frameAnswer(911), frameAnswer(911));
  clock.advance(33);
  link().fail();
  send(911, { type: 4, value: 1 });
  const lost = reconnect();
  // The claim comes back as a question, with id 0 in place of 7, so it can't be carried out twice.
  // The save made without a link is kept and goes last.
  expect(lost).toEqual([
    '{"cmdid":911,"data":{"type":3,"value":2}}',
    '{"cmdid":911,"data":{"type":3,"value":1}}',
    '{"cmdid":912,"data":{}}',
    '{"cmdid":913,"data":{"id":0,"count":2}}',
    '{"cmdid":911,"data":{"type":4,"value":1}}',
  ]);
  const later = { type: 5, value: 1 };
  // The new save is requested before the lost ones are repeated, yet goes out behind them, so an
  // older value can't overwrite it.
  expect(reconnect(() => send(911, later))).toEqual([...lost, JSON.stringify({ cmdid: 911, data: later })]);
  // An answered heartbeat and a second more settle everything sent before it, also the request
  // that has no answer of its own.
  socket.sendData(1408);
  link().push(frameAnswer(1401, { time: 1 }));
  clock.advance(1100);
  expect(reconnect()).toEqual([]);
  // It may be what the server ends the connection for.
  send(912, {});
  // Four repeats are made; after the fifth loss the request is given up.
  expect([1, 2, 3, 4, 5].map(() => reconnect().length)).toEqual([1, 1, 1, 1, 0]);
});

test('a link that was made by hand while a reconnect waited stays', () => {
  link().fail();
  clock.advance(1000);
  socket.connect('host', 1);
  const own = link();
  // The reconnect was due 2 s after the loss, which falls into this time, and must not replace the
  // link made by hand.
  clock.advance(3000);
  expect([link() === own, socket.getIsconnected()]).toEqual([true, true]);
});

test('text that is no frame ends the link, and the next one is read again', () => {
  const old = link();
  old.push('oops^^^{}');
  clock.advance(2200);
  expect(link()).not.toBe(old);
  link().push(frameAnswer(1));
  clock.advance(33);
  expect(heard).toHaveLength(1);
});

test('after 15 failed reconnects the player is told, once', () => {
  const told = vi.fn();
  GameEventDispatcher.regist(GameEvent.SOCKET_CONNECT_OUTTIME, told);
  const before = Link.all.length;
  Link.refuse = true;
  link().fail();
  clock.advance(60_000);
  // 15 tries 2 s apart need about half of the minute; the rest shows that no more follow.
  expect(Link.all.length - before).toBe(15);
  // The player tries by hand, in vain.
  socket.connect('host', 1);
  clock.advance(5000);
  expect(Link.all.length - before).toBe(16);
  expect(told).toHaveBeenCalledTimes(1);
  // A login by hand finds the server again, and a later loss has all its tries.
  Link.refuse = false;
  const connected = vi.fn();
  socket.regist(Ev.CONNECT, connected);
  socket.connect('host', 1);
  clock.advance(40);
  expect(connected).toHaveBeenCalledTimes(1);
  socket.resetReConnectCout();
  link().fail();
  clock.advance(2100);
  expect(socket.getIsconnected()).toBe(true);
});

test('a queue that was not empty for 5 minutes starts the link anew', () => {
  const work = () => (clock.wallStart += 40);
  socket.regist('1', work);
  const old = link();
  // Each message uses up a whole frame, so the queue stays filled for the 305 s of the test.
  old.push(frameAnswer(1).repeat(10_000));
  clock.advance(290_000);
  expect(link()).toBe(old);
  clock.advance(15_000);
  socket.remove('1', work);
  expect(link()).not.toBe(old);
});

test('a link on which nothing was said for longer stays, and so does its next message', () => {
  const old = link();
  clock.advance(300_100);
  old.push(frameAnswer(1));
  clock.advance(33);
  // The page sleeps: its next frame finds what came meanwhile.
  old.push(frameAnswer(2));
  clock.tick(clock.now + 300_001);
  // Long enough for a reconnect, so a link that was wrongly given up would show as a new one.
  clock.advance(2200);
  expect(heard.map(([cmd]) => cmd)).toEqual([1, 2]);
  expect(link()).toBe(old);
});
