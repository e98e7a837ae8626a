import { writeFileSync } from 'node:fs';
import { compare, describeNeed, handledRequests, PENDING, readPending, readSources } from './wiring';

/**
 * Checks that every class that is reached by name has a provider, every module key a row and every request a handler,
 * but for those that `test/pending` lists as still to come.
 *
 *   npm run pending               prints what is missing, in the list's form, and the entries that have become true
 *   npm run pending -- --prune    removes the entries that have become true
 *   npm run pending -- --add      lists what is missing, under the feature folder that needs it
 */
const HEAD = '# Still to come; see tools/pending.ts.';
const prunes = process.argv.includes('--prune');
const adds = process.argv.includes('--add');

const lists = readPending();
const { missing, stale } = compare(readSources(), await handledRequests(), Object.values(lists).flat());

for (const need of missing) {
  const [, feature = 'modules'] = /^src\/(\w+)\//.exec(need.file) ?? [];
  if (adds) (lists[`${PENDING}/${feature}.txt`] ??= []).push(need.entry);
  console.log(adds ? `added: ${need.entry}` : `${need.entry.padEnd(36)} # ${describeNeed(need)}`);
}
for (const entry of stale) console.log(prunes ? `removed: ${entry}` : `${entry} is no longer pending (--prune)`);

if (prunes || adds) {
  // An empty list keeps its file: deleting it would clash with a branch that adds to it.
  for (const [file, entries] of Object.entries(lists)) {
    const kept = [...new Set(entries)].filter((entry) => !(prunes && stale.includes(entry)));
    writeFileSync(file, [HEAD, ...kept.sort((a, b) => a.localeCompare(b, 'en', { numeric: true })), ''].join('\n'));
  }
}
if (missing.length && !adds) console.log('Provide or answer these; what comes later: npm run pending -- --add');
process.exitCode = (missing.length && !adds) || (stale.length && !prunes) ? 1 : 0;
