import { GameServer } from '#server/GameServer';
import { listen } from '#server/listen';
import { loadHandlers } from '#server/load';
import { clock } from '@/engine/clock';
import { buildClient } from './bundles';
import { Catalogue } from './content/catalogue';
import { Progress } from './content/progress';
import { chosenLanguage } from './language';
import { builtPages } from './pages';

/** The client as players get it, against the sample server. Content is made as it is asked for, and the rest behind. */
const PORT = 8080;
const CLIENT = '.cache/client';

const language = chosenLanguage();
const [catalogue] = await Promise.all([Catalogue.of(true), loadHandlers(), buildClient(CLIENT, true)]);
globalThis.contentFiles = catalogue;
const server = new GameServer();
if (language) server.language = language;
const pages = builtPages(CLIENT, { language });
const { game } = await listen(server, { game: PORT, chat: PORT + 1 }, '127.0.0.1', pages);
setInterval(() => clock.tick(performance.now()), 20);
// Accounts live in this process: a request that a library trips over must not end it.
process.on('unhandledRejection', (error) => console.error(error));
console.log(`\n  The game runs at http://localhost:${game}/\n  Ctrl+C ends it.\n`);
const end = () => {
  server.shutDown();
  // The goodbye needs a moment to leave.
  setTimeout(() => process.exit(), 200);
};
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, end);
const progress = new Progress('Pictures, maps and sounds');
await catalogue.makeAll((made, total) => progress.show(made, total));
