import { expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { GameServer } from '#server/GameServer';
import { listen } from '#server/listen';
import { loadHandlers } from '#server/load';
import { isWhole, sendPulse } from '#test/kit/pulse';
import { listenToPulse } from '#test/kit/pulseClient';
import { ManualClock, setClock } from '@/engine/clock';
import { Socket } from '@/engine/Socket';

const PORTS = { game: 5370, chat: 5374 };

test('the client comes back to a server that was killed, loses nothing, and says once when it is gone', async () => {
  for (const kind of ['log', 'warn', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  const clock = setClock(new ManualClock());
  Socket.factory = (url) => new WebSocket(url) as never;
  const until = async (condition: () => boolean) => {
    for (let frames = 0; !condition(); frames++) {
      expect(frames).toBeLessThan(5000);
      clock.advance(33);
      await new Promise((resolve) => setTimeout(resolve, 1));
    }
  };

  await loadHandlers();
  const server = new GameServer();
  const stopPulse = sendPulse(server);
  let network = await listen(server, PORTS);
  const ports = { game: network.game, chat: network.chat };
  const pulse = listenToPulse(ports.game, 'test');
  for (let round = 1; round <= 3; round++) {
    await until(() => (pulse.heard[round - 1]?.length ?? 0) > 200);
    await network.close();
    await until(() => pulse.lost === round);
    server.start();
    network = await listen(server, ports);
  }
  await until(() => (pulse.heard[3]?.length ?? 0) > 200);
  expect([isWhole(pulse), pulse.heard.length, pulse.lost, pulse.gone]).toEqual([true, 4, 3, 0]);

  await network.close();
  stopPulse();
  await until(() => pulse.gone > 0);
  const end = clock.now + 20_000;
  await until(() => clock.now > end);
  expect([pulse.heard.length, pulse.lost, pulse.gone]).toEqual([4, 4, 1]);
}, 60_000);
