/*
 * Bundles the audit page in memory and drives it against a game server that runs in this process.
 * The page hands its outgoing messages and the milliseconds to pass to `exchange`, which feeds
 * them to sessions, moves the clock on and returns what the server answered meanwhile. The built
 * files serve both the page and the lookup of places in stack traces. The clock must already be a
 * `ManualClock` by the first exchange.
 */
import { SourceMap } from 'node:module';
import type { Browser, ViewportSize } from 'playwright-core';
import { build } from 'vite';
import type { GameServer } from '#server/GameServer';
import type { Pages } from '#server/listen';
import type { Session } from '#server/Session';
import { clock, type ManualClock } from '@/engine/clock';
import type { Bridge, Traffic } from '../test/audit/studio';
import { openEmpty } from '../test/browser/game';
import { putInState } from '../test/kit/states';

/** The client with all its screens and the page's side of `npm run shot`, in a few files that load in a moment. */
export interface Studio {
  pages: Pages;
  /** A stack trace of the page with the places in the sources. */
  toSources(stack: string): string;
}

interface Output {
  fileName: string;
  code?: string;
  source?: string | Uint8Array;
}

export async function buildStudio(): Promise<Studio> {
  // Nothing is written to disk. Strict entry signatures keep the exports of the entry, which
  // `openStudio` reaches by importing `/studio.js`.
  const built = await build({
    mode: 'development',
    logLevel: 'warn',
    publicDir: false,
    build: {
      write: false,
      minify: false,
      sourcemap: true,
      modulePreload: false,
      chunkSizeWarningLimit: 100_000,
      rollupOptions: {
        input: { studio: 'test/audit/studio.ts' },
        preserveEntrySignatures: 'strict',
        output: { entryFileNames: '[name].js', chunkFileNames: '[name]-[hash].js' },
      },
    },
  });
  // Chunks carry `code`, assets carry `source`, and the source maps are found here too, under the
  // name of their script plus `.map`.
  const files = new Map(
    (built as { output: Output[] }).output.map(({ fileName, code, source }) => [fileName, code ?? source!]),
  );
  return {
    pages: (path) => files.get(path) ?? null,
    toSources: (stack) =>
      stack.replace(/\(?http:\/\/[^)\s]*\/([\w-]+\.js):(\d+):(\d+)\)?/g, (place, file, line, column) => {
        const map = files.get(`${file}.map`);
        if (!map) return place;
        // Stack traces count lines and columns from 1, the map from 0: `studio.js:120:5` is looked
        // up as 119 and 4. A place without a mapping gives an empty object and stays as it was.
        const found = new SourceMap(JSON.parse(String(map))).findEntry(Number(line) - 1, Number(column) - 1);
        return 'originalSource' in found
          ? `${found.originalSource.replace(/^[./]+/, '')}:${found.originalLine + 1}`
          : place;
      }),
  };
}

/** The server's end of a page's connections. */
function bridgeFor(server: GameServer, account: string, fail: (fault: string) => void): Bridge {
  const sessions = new Map<number, Session>();
  const answers: Traffic[] = [];
  return {
    async exchange(sent, ms) {
      for (const { link, open, path, text } of sent) {
        if (open) {
          const send = (answer: string) => void answers.push({ link, text: answer });
          sessions.set(
            link,
            server.connect(open, send, () => answers.push({ link, close: true }), '', path),
          );
        } else if (text === undefined) sessions.get(link)!.close();
        else sessions.get(link)!.receive(text);
      }
      try {
        (clock as ManualClock).advance(ms);
      } catch (error) {
        fail(`the server: ${error}`);
      }
      // Empties the array in place, because the send and close callbacks of all sessions hold this
      // same array. Each answer so leaves once, and one that comes between two exchanges waits for
      // the next.
      return answers.splice(0);
    },
    given: (state, values) => putInState(server, account, state, values),
  };
}

/** Opens the page of a host that serves the studio; the page moves the time of this process on, on a manual clock. */
export async function openStudio(
  browser: Browser,
  { url, server }: { url: string; server: GameServer },
  viewport: ViewportSize,
  account: string,
  fail: (fault: string) => void,
) {
  const page = await openEmpty(browser, url, { viewport });
  // Exposed before the studio is imported, so that its module finds these functions from its first
  // line on.
  for (const [name, call] of Object.entries(bridgeFor(server, account, fail))) await page.exposeFunction(name, call);
  page.on('pageerror', (error) => fail(error.stack ?? String(error)));
  const studio = await page.evaluateHandle<typeof import('../test/audit/studio')>("import('/studio.js')");
  return { page, account, studio };
}
