import { afterAll, afterEach, beforeAll, expect, vi } from 'vitest';
import { CSSocket } from '@/core/net/CSSocket';
import { moduleLoader } from '@/core/openModule';
import { startGame, type TestGame } from './index';
import { pass, tap, touch } from './scenes';

/** A client in the city whose requests are recorded, for the tests of the guides. */

export let game: TestGame;

/** What the client has sent in this test; a test loses requests by replacing `pass`. */
export const sent = {
  all: [] as [cmd: number, data: unknown][],
  pass: (..._message: Parameters<CSSocket['sendData']>): unknown => undefined,
};

export const requests = (id: number) => sent.all.flatMap(([cmd, data]) => (cmd === id ? [data] : []));
export const wait = (ms: number) => game.play(() => pass(ms));
export const press = (path: string) => game.play(() => tap(path));
export const tapBlank = () => game.play(() => touch({ x: 640, y: 700 }));
/** Call it once, at the top of the file; `tidy` runs after each test. */
export function withGuideClient(tidy?: () => unknown): void {
  beforeAll(async () => {
    game = await startGame({ content: true });
    const socket = CSSocket.getInstance();
    sent.pass = socket.sendData.bind(socket);
    socket.sendData = (...message) => {
      sent.all.push([message[0], message[2]]);
      sent.pass(...message);
    };
  }, 120_000);
  afterEach(async () => {
    vi.restoreAllMocks();
    await tidy?.();
    moduleLoader().closeAllWindow();
    await wait(4000);
    sent.all.length = 0;
    expect(game.errors.splice(0)).toEqual([]);
  });
  afterAll(() => game.stop());
}
