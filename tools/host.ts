import { createServer } from 'node:http';
import { createServer as createClient } from 'vite';
import { GameServer } from '#server/GameServer';
import { listen, openPort } from '#server/listen';
import { loadHandlers } from '#server/load';
import { clock } from '@/engine/clock';
import { clientPages } from './pages';

/** Paths that the operator's servers answer; the rest is the client's own. */
const SERVICES =
  '^/(public|pay|pallo_res|gameConfig|korvanil_weixin|apiExchange|apiFrameRate|apiLog|renzhen|copyQuickH5Data|velkoBusiness)/';

const LOCAL = '127.0.0.1';

export interface Host {
  /** Address of the client. */
  url: string;
  server: GameServer;
  close(): Promise<void>;
}

async function freePort(from: number): Promise<number> {
  const probe = createServer();
  const port = await openPort(probe, from, LOCAL);
  await new Promise((resolve) => probe.close(resolve));
  return port;
}

/**
 * Starts the sample server and the client's development server. Ports that are taken are passed over; 0 means any free
 * one.
 */
export async function startHost(clientPort: number, gamePort: number): Promise<Host> {
  await loadHandlers();
  const server = new GameServer();
  const links = await listen(server, { game: gamePort, chat: gamePort && gamePort + 1 }, LOCAL);
  const ticking = setInterval(() => clock.tick(performance.now()), 20);
  const port = await freePort(clientPort);
  const client = await createClient({
    logLevel: 'warn',
    plugins: [clientPages()],
    // Prepared packages differ by this setting; in one folder, hosts would take them from each other.
    cacheDir: `node_modules/.vite/${process.env.NODE_ENV ?? 'development'}`,
    // All packages are prepared at the start: one found later would make the page load anew.
    optimizeDeps: { entries: ['src/**/*.ts', '!**/*.test.ts'] },
    server: {
      port,
      strictPort: true,
      host: LOCAL,
      proxy: { [SERVICES]: `http://${LOCAL}:${links.game}` },
      // Tests and pictures want a page that stays as it is while sources change.
      ...(clientPort === 0 && { hmr: false, watch: null }),
    },
  });
  await client.listen();
  return {
    url: `http://${LOCAL}:${port}/`,
    server,
    async close() {
      clearInterval(ticking);
      await client.close();
      await links.close();
    },
  };
}
