import { checkMessages } from './messages';
import { compare, describeNeed, handledRequests, PENDING, readPending, readSources, readTexts } from './wiring';

/**
 * Checks that every class that is reached by name has a provider, every module key a row and every request a handler,
 * but for those that `test/pending.txt` lists with their reasons. Prints what is missing, in the list's form, and the
 * entries that are no longer true. Each declared message has its line, and somebody who listens to it.
 */
const texts = readTexts();
const { missing, stale } = compare(readSources(texts), await handledRequests(), readPending());
const faults = checkMessages({ ...texts, ...readTexts(['server', 'example']) });

for (const need of missing) console.log(`${need.entry.padEnd(36)} # ${describeNeed(need)}`);
for (const entry of stale) console.log(`${entry} is no longer pending: remove it from ${PENDING}`);
for (const fault of faults) console.log(fault);
if (missing.length) console.log('Provide or answer these');
process.exitCode = missing.length || stale.length || faults.length ? 1 : 0;
