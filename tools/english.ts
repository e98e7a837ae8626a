import { spawnSync } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import { NAMES } from '#content/texts/kit/names';
import { modulesIn } from '#server/modules';
import { type Conflict, conflictsOf, describeConflict } from './content/mergeTexts';
import { englishTexts, findEntry, missingTexts, strayNames } from './texts';

/**
 * Checks the English texts: none is missing, no text has two translations, and no thing has two names.
 *
 *   npm run english                   everything; what is missing is printed as entries to fill in
 *   npm run english src/bag ui/bag    what is missing in files whose paths contain one of these
 *   npm run english -- --mend         of two translations, drops the one that was committed later; checks nothing else
 */
const args = process.argv.slice(2);
const parts = args.filter((arg) => !arg.startsWith('--'));
const mends = args.includes('--mend');
const FOLDERS = ['content/texts', 'content/tableTexts'];

/** When the line at that offset was committed; now, for one that isn't yet. */
function committed(file: string, code: string, offset: number): number {
  const line = code.slice(0, offset).split('\n').length;
  const { stdout } = spawnSync('git', ['blame', '--porcelain', `-L${line},${line}`, file], { encoding: 'utf8' });
  return Number(/^committer-time (\d+)/m.exec(stdout ?? '')?.[1] ?? Number.MAX_SAFE_INTEGER);
}

/** False when the entries are computed, and so can't be edited. */
function mend(folder: string, { key, values }: Conflict): boolean {
  const entries = Object.entries(values).map(([name, value]) => {
    const file = `${folder}/${name}.ts`;
    const code = readFileSync(file, 'utf8');
    const at = findEntry(code, key);
    // Time 0 keeps an entry: those of shared files were agreed on, and computed ones can't be edited.
    const time = !at || name.startsWith('shared') ? 0 : committed(file, code, at.start);
    return { file, code, value, at, time };
  });
  const [kept, ...later] = entries.sort((a, b) => a.time - b.time);
  const dropped = later.filter(({ value }) => value !== kept!.value);
  if (dropped.some(({ at }) => !at)) return false;
  for (const { file, code, value, at } of dropped) {
    writeFileSync(file, code.slice(0, at!.start) + code.slice(at!.end).trimStart());
    console.log(`${file}: dropped ${key}: "${value}"; it is "${kept!.value}"`);
  }
  return true;
}

for (const folder of FOLDERS) {
  for (const conflict of conflictsOf(await modulesIn(folder))) {
    if (mends && mend(folder, conflict)) continue;
    console.log(describeConflict(folder, conflict));
    process.exitCode = 1;
  }
}

/** As the formatter leaves it. */
function keyOf(text: string): string {
  if (/^[\p{ID_Start}$_][\p{ID_Continue}$]*$/u.test(text)) return text;
  return text.includes("'") ? JSON.stringify(text) : `'${JSON.stringify(text).slice(1, -1).replaceAll('\\"', '"')}'`;
}

let lastFile = '';
for (const { file, text } of mends ? [] : await missingTexts()) {
  if (parts.length && !parts.some((part) => file.includes(part))) continue;
  if (file !== lastFile) console.log(`  // Without English in ${file}`);
  console.log(`  ${keyOf(text)}: '',`);
  lastFile = file;
  process.exitCode = 1;
}

for (const stray of mends ? [] : strayNames(await englishTexts(), NAMES)) {
  console.log(stray);
  process.exitCode = 1;
}
