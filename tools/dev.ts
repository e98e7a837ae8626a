import { fork } from 'node:child_process';
import { watch } from 'node:fs';
import { relative } from 'node:path';
import { Catalogue } from './content/catalogue';
import { Sources } from './content/sources';
import { startHost } from './host';
import { chosenLanguage } from './language';

/**
 * The client from its sources: a change in `src` or `content` loads the page anew, and one in what the sample server runs
 * starts that anew, with new accounts.
 */
const AGAIN = 75;

async function serve(): Promise<void> {
  // An editor that stops the command may end the supervisor alone.
  process.once('disconnect', () => process.exit());
  const { url, client } = await startHost(8080, 8282, chosenLanguage());
  const own = new Set(new Sources().closure(['server', 'tools/host.ts']));
  // Accounts live in this process: a request that a library trips over must not end it.
  process.on('unhandledRejection', (error) => console.error(error));
  console.log(`\n  The game runs at ${url}\n  Ctrl+C ends it.\n`);
  client.watcher.on('all', async (_event, path) => {
    const file = relative('.', path).replaceAll('\\', '/');
    if (own.has(file) || /^(server|content\/tables)\//.test(file)) process.exit(AGAIN);
    if (!file.startsWith('content/')) return;
    globalThis.contentFiles = await Catalogue.of();
    client.ws.send({ type: 'full-reload' });
  });
}

function supervise(): void {
  const child = fork('tools/run.mjs', ['dev', ...process.argv.slice(2)], { env: { ...process.env, DEV_SERVER: '1' } });
  child.on('exit', (code) => {
    if (code === AGAIN) supervise();
    else if (!code) process.exit();
    else {
      console.error('The server has ended. It starts again when a file changes.');
      const watchers = ['server', 'content', 'src'].map((folder) => watch(folder, { recursive: true }));
      for (const watcher of watchers) {
        watcher.once('change', () => {
          for (const one of watchers) one.close();
          supervise();
        });
      }
    }
  });
}

if (process.env.DEV_SERVER) await serve();
else supervise();
