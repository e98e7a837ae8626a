import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';

/**
 * The audit and the leak test alone, with the faults as a plain list:
 *
 *   npm run screens bag dialogs:alert showOfflineTip    features, module keys, scenes and shortcuts; all without a name
 *   npm run screens -- bag --lang=en                    in one language
 *   npm run screens -- bag --complete                   on screens of other shapes too
 */
const args = process.argv.slice(2);
const names = args.filter((arg) => !arg.startsWith('--'));
const languages = args.find((arg) => arg.startsWith('--lang='))?.slice('--lang='.length);
const RESULT = '.cache/screens.json';

interface FileResult {
  message: string;
  assertionResults: { ancestorTitles: string[]; failureMessages: string[] }[];
}

rmSync(RESULT, { force: true });
const options = ['run', `test/audit/shard${names.length ? 0 : ''}`, '--reporter=json', `--outputFile=${RESULT}`];
const { status, stderr } = spawnSync(process.execPath, ['node_modules/vitest/vitest.mjs', ...options], {
  env: {
    ...process.env,
    SCREENS: JSON.stringify(names),
    ...(languages && { SCREEN_LANGUAGES: languages }),
    ...(args.includes('--complete') && { COMPLETE: '1' }),
  },
  encoding: 'utf8',
  stdio: ['ignore', 'ignore', 'pipe'],
  maxBuffer: 1 << 28,
});
const report = existsSync(RESULT) ? JSON.parse(readFileSync(RESULT, 'utf8')) : {};
const faults = ((report.testResults ?? []) as FileResult[]).flatMap(({ message, assertionResults }) => [
  ...(message ? [message] : []),
  ...assertionResults.flatMap(({ ancestorTitles, failureMessages }) =>
    failureMessages.map((failure) => {
      // The stack of the assertion itself says nothing.
      const own = failure.replace(/^AssertionError: /, '').split(/\n\s+at expectNone/)[0];
      return `[${ancestorTitles.at(-1)}]\n${own}`;
    }),
  ),
]);
for (const fault of faults) console.log(fault);
if (status !== 0 && !faults.length)
  console.log(stderr || 'The game did not start: see `npx vitest run test/audit/shard0`');
console.log(`${report.numPassedTests ?? 0} passed, ${report.numFailedTests ?? 0} failed`);
process.exitCode = status ?? 1;
