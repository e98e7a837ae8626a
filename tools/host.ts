import { createServer, type LogLevel } from 'vite';
import { GameServer } from '#server/GameServer';
import { listen } from '#server/listen';
import { loadHandlers } from '#server/load';
import { clock } from '@/engine/clock';

/** Paths that the operator's servers answer; the rest is the client's own. */
const SERVICES =
  '^/(public|pay|gameConfig|korvanil_weixin|apiExchange|apiFrameRate|apiLog|renzhen|copyQuickH5Data|velkoBusiness)/';

export interface Host {
  /** Address of the client. */
  url: string;
  server: GameServer;
  close(): Promise<void>;
}

/** Starts the sample server and the client's development server; ports that are taken are passed over. */
export async function startHost(clientPort: number, gamePort: number, logLevel: LogLevel = 'warn'): Promise<Host> {
  await loadHandlers();
  const server = new GameServer();
  const links = await listen(server, { game: gamePort, chat: gamePort + 1 });
  const ticking = setInterval(() => clock.tick(performance.now()), 20);
  const vite = await createServer({
    logLevel,
    server: { port: clientPort, host: '127.0.0.1', proxy: { [SERVICES]: `http://127.0.0.1:${links.game}` } },
  });
  await vite.listen();
  return {
    url: vite.resolvedUrls!.local[0]!,
    server,
    async close() {
      clearInterval(ticking);
      await vite.close();
      await links.close();
    },
  };
}
