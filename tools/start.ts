import { buildClient } from './bundles';
import { Progress } from './content/progress';
import { openContent, startServer } from './host';
import { chosenLanguage } from './language';
import { builtPages } from './pages';

/** The client as players get it, against the sample server. Content is made as it is asked for, and the rest behind. */
const PORT = 8080;
const CLIENT = '.cache/client';

const language = chosenLanguage();
const content = openContent(true);
const pages = buildClient(CLIENT, true).then(() => builtPages(CLIENT, { language }));
const { url, server } = await startServer(PORT, pages, language);
// Accounts live in this process: a request that a library trips over must not end it.
process.on('unhandledRejection', (error) => console.error(error));
console.log(`\n  The game runs at ${url}\n  Ctrl+C ends it.\n`);
const end = () => {
  server.shutDown();
  // The goodbye needs a moment to leave.
  setTimeout(() => process.exit(), 200);
};
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, end);
const progress = new Progress('Pictures, maps and sounds');
await (await content).makeAll((made, total) => progress.show(made, total));
