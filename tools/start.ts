import { parseArgs } from 'node:util';
import { LANGUAGES } from '@/core/settings';
import { startHost } from './host';

const { values } = parseArgs({ options: { language: { type: 'string' } } });
const language = LANGUAGES.find((one) => one === values.language);
if (values.language !== undefined && !language) {
  console.error(`--language takes one of: ${LANGUAGES.join(', ')}`);
  process.exit(2);
}

const { url } = await startHost(8080, 8282, language);
// Accounts live in this process: a request that a library trips over must not end it.
process.on('unhandledRejection', (error) => console.error(error));
console.log(`\n  The game runs at ${url}\n  Ctrl+C ends it.\n`);
