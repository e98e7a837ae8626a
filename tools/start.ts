import { buildContent } from './content/build';
import { startHost } from './host';

await buildContent();
const { url } = await startHost(8080, 8282);
console.log(`\n  The game runs at ${url}\n  Ctrl+C ends it.\n`);
