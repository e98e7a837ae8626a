/*
 * Runs `Socket` against a real echo server on this machine, through the `ws` package instead of
 * the browser's WebSocket. Two kinds of time are at work: network events come in real time and are
 * awaited with `vi.waitFor`, while what the socket puts off with `clock.once` comes only when the
 * manual clock is advanced. Each test compares a log of the events raised, so both their number
 * and their order count.
 */
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket as NodeSocket, WebSocketServer } from 'ws';
import { ManualClock, setClock } from './clock';
import { Ev, listen } from './events';
import { Socket } from './Socket';

let server: WebSocketServer;
let port: number;
let clock: ManualClock;
const browserFactory = Socket.factory;

beforeAll(async () => {
  Socket.factory = (url) => new NodeSocket(url) as unknown as WebSocket;
  // Port 0 lets the system pick a free one, which can be read only once the server listens.
  server = new WebSocketServer({ port: 0, host: '127.0.0.1' });
  // Sends everything back: texts as texts, bytes as bytes.
  server.on('connection', (peer) => peer.on('message', (data, binary) => peer.send(data, { binary })));
  await new Promise((done) => server.once('listening', done));
  port = (server.address() as AddressInfo).port;
});

afterAll(() => {
  Socket.factory = browserFactory;
  server.close();
});

beforeEach(() => {
  clock = setClock(new ManualClock());
});

/**
 * Cuts the first four characters off each event type, which leaves names such as `connect` and
 * `close`.
 */
function logOf(socket: Socket): string[] {
  const log: string[] = [];
  for (const type of [Ev.CONNECT, Ev.CLOSE, Ev.IO_ERROR, Ev.SOCKET_DATA])
    listen(socket, type, () => log.push(type.slice(4)));
  return log;
}

test('texts and bytes go both ways, a character may be cut in two', async () => {
  const text = new Socket();
  const log = logOf(text);
  // Dropped, not queued: the log below counts one connect and three echoes, four in all.
  text.sendText('too early');
  text.connect('127.0.0.1', port);
  await vi.waitFor(() => expect(log).toEqual(['connect']), 30_000);
  text.sendText('剑');
  const halves = new TextEncoder().encode('刀');
  // The character has three UTF-8 bytes; the streaming decoder holds the first until the other two
  // arrive.
  text.sendBytes(halves.subarray(0, 1));
  text.sendBytes(halves.subarray(1));
  await vi.waitFor(() => expect(log).toHaveLength(4), 30_000);
  expect([text.readText(), text.readText()]).toEqual(['剑刀', '']);
  text.close();

  const binary = new Socket(true);
  const seen = logOf(binary);
  binary.connect('127.0.0.1', port);
  await vi.waitFor(() => expect(seen).toEqual(['connect']), 30_000);
  binary.sendText('é');
  binary.sendBytes(new Uint8Array([1]));
  await vi.waitFor(() => expect(seen).toHaveLength(3), 30_000);
  expect([...binary.readBytes()]).toEqual([0xc3, 0xa9, 1]);
  binary.close();
});

test('closing is told once and later, whoever closes', async () => {
  const socket = new Socket();
  const log = logOf(socket);
  socket.connect('127.0.0.1', port);
  await vi.waitFor(() => expect(log).toEqual(['connect']), 30_000);
  socket.close();
  socket.close();
  // `connected` falls at once, but the close event waits for the next frame.
  expect([socket.connected, log.length]).toEqual([false, 1]);
  clock.advance(33);
  expect(log).toEqual(['connect', 'close']);

  socket.connect('127.0.0.1', port);
  await vi.waitFor(() => expect(log).toHaveLength(3), 30_000);
  // Now the link's own `onclose` reports it, without the clock; advancing afterwards shows that no
  // second close follows.
  for (const peer of server.clients) peer.terminate();
  await vi.waitFor(() => expect(log.slice(3)).toEqual(['close']), 30_000);
  clock.advance(100);
  expect(log).toHaveLength(4);
});

test('a connection that fails raises an error, then a close', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const socket = new Socket();
  const log = logOf(socket);
  socket.connect('127.0.0.1', 1);
  await vi.waitFor(() => expect(log).toEqual(['error', 'close']), 30_000);
  // Here the factory throws, so there is no link to raise events and `fail` raises both on the
  // clock.
  socket.connectByUrl('no address');
  clock.advance(33);
  expect(log.slice(2)).toEqual(['error', 'close']);
});
