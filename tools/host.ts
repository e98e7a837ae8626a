import { createServer, type Plugin, type UserConfig, type ViteDevServer } from 'vite';
import { contentFile } from '#server/content';
import { deliver } from '#server/deliver';
import { GameServer } from '#server/GameServer';
import { listen, type Pages } from '#server/listen';
import { loadHandlers } from '#server/load';
import type { Language } from '@/core/settings';
import { clock, ManualClock } from '@/engine/clock';
import { Catalogue } from './content/catalogue';
import { clientPages } from './pages';

/** Paths that the operator's servers answer; the rest is the client's own. */
const SERVICES =
  '^/(public|pay|pallo_res|gameConfig|korvanil_weixin|apiExchange|apiFrameRate|apiLog|renzhen|copyQuickH5Data|velkoBusiness)/';

const LOCAL = '127.0.0.1';

export interface Host {
  /** Address of the client. */
  url: string;
  server: GameServer;
  client: ViteDevServer;
  close(): Promise<void>;
}

let content: Promise<Catalogue> | undefined;

/** Lists the content of this process, once. */
export function openContent(isGentle = false): Promise<Catalogue> {
  content ??= Catalogue.of(isGentle).then((catalogue) => {
    globalThis.contentFiles = catalogue;
    return catalogue;
  });
  return content;
}

const contentPages: Plugin = {
  name: 'content',
  configureServer({ middlewares }) {
    middlewares.use((request, response, next) => {
      const path = decodeURIComponent(request.url!.split('?', 1)[0]!).slice(1);
      const file = contentFile(path);
      if (file === null) next();
      else deliver(response, path, file).catch(next);
    });
  },
};

/** The client's development server. A port that is taken is passed over; 0 means any free one. */
export async function serveClient(
  port: number,
  proxy: NonNullable<UserConfig['server']>['proxy'] = {},
  language?: Language,
  plugins: readonly Plugin[] = [],
): Promise<ViteDevServer> {
  await openContent();
  const client = await createServer({
    logLevel: 'warn',
    plugins: [...plugins, clientPages({ language }), contentPages],
    // Prepared packages differ by this setting; in one folder, hosts would take them from each other.
    cacheDir: `node_modules/.vite/${process.env.NODE_ENV ?? 'development'}`,
    // All packages are prepared at the start: one found later would make the page load anew.
    optimizeDeps: { entries: ['src/**/*.ts', '!**/*.test.ts'] },
    server: {
      port,
      host: LOCAL,
      proxy,
      // Tests and pictures want a page that stays as it is while sources change.
      ...(port === 0
        ? { hmr: false, watch: null }
        : { watch: { ignored: ['**/.cache/**', '**/dist/**', '**/shots/**'] } }),
    },
  });
  return client.listen();
}

/** Starts the sample server with the pages of a client. A port that is taken is passed over; 0 means any free one. */
export async function startServer(
  port: number,
  building?: Promise<Pages>,
  language?: Language,
): Promise<Omit<Host, 'client'>> {
  const [pages] = await Promise.all([building, openContent(), loadHandlers()]);
  const server = new GameServer();
  if (language) server.language = language;
  const links = await listen(server, { game: port, chat: port && port + 1 }, LOCAL, pages);
  // With a manual clock the caller moves the server's time on.
  const ticking = clock instanceof ManualClock ? undefined : setInterval(() => clock.tick(performance.now()), 20);
  return {
    url: `http://${LOCAL}:${links.game}/`,
    server,
    async close() {
      clearInterval(ticking);
      await links.close();
    },
  };
}

/** Starts the sample server and the client's development server. */
export async function startHost(
  clientPort: number,
  gamePort: number,
  language?: Language,
  plugins?: readonly Plugin[],
): Promise<Host> {
  const { url, server, close } = await startServer(gamePort, undefined, language);
  const client = await serveClient(clientPort, { [SERVICES]: url }, language, plugins);
  return {
    url: client.resolvedUrls!.local[0]!,
    server,
    client,
    async close() {
      await client.close();
      await close();
    },
  };
}
