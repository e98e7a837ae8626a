/*
 * Plays a client against a real game server over WebSockets, on a clock moved by hand. The server
 * goes down twice and returns on the same ports, then goes down for good. The pulse it sends shows
 * whether anything was lost between the three connections.
 */
import { expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { GameServer } from '#server/GameServer';
import { listen } from '#server/listen';
import { loadHandlers } from '#server/load';
import { isWhole, sendPulse } from '#test/kit/pulse';
import { listenToPulse } from '#test/kit/pulseClient';
import { ManualClock, setClock } from '@/engine/clock';
import { Socket } from '@/engine/Socket';

test('the client comes back to a server that was killed, loses nothing, and says once when it is gone', async () => {
  for (const kind of ['log', 'warn', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  const clock = setClock(new ManualClock());
  Socket.factory = (url) => new WebSocket(url) as never;
  const until = async (condition: () => boolean) => {
    while (!condition()) {
      // Timers on the manual clock and real sockets both have to move on, so each turn advances
      // the clock by 33 and then yields to the event loop.
      clock.advance(33);
      await new Promise((resolve) => setTimeout(resolve, 1));
    }
  };

  await loadHandlers();
  const server = new GameServer();
  const stopPulse = sendPulse(server);
  let network = await listen(server, { game: 0, chat: 0 });
  const ports = { game: network.game, chat: network.chat };
  const pulse = listenToPulse(ports.game, 'test');
  for (let round = 1; round <= 2; round++) {
    await until(() => (pulse.heard[round - 1]?.length ?? 0) > 200);
    await network.close();
    await until(() => pulse.lost === round);
    server.start();
    network = await listen(server, ports);
  }
  await until(() => (pulse.heard[2]?.length ?? 0) > 200);
  expect([isWhole(pulse), pulse.heard.length, pulse.lost, pulse.gone]).toEqual([true, 3, 2, 0]);

  await network.close();
  stopPulse();
  await until(() => pulse.gone > 0);
  // Another 20,000 on the clock gives a repeated notice time to show up, which would make `gone`
  // 2.
  const end = clock.now + 20_000;
  await until(() => clock.now > end);
  expect([pulse.heard.length, pulse.lost, pulse.gone]).toEqual([3, 3, 1]);
});
