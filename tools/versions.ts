import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { posix } from 'node:path';

const LIST = 'versions.json';
/** These are asked for at each visit: pages, and what operators set without a new build. */
const UNLISTED = new RegExp(`\\.html$|^(settings\\.js|${LIST})$`);
const LENGTH = 6;
/** Bytes. */
const LARGE = 20_000;

/**
 * Lists the versions of all files of a built client, and has its pages use them: with its version in its address, a file
 * stays in the browser's cache until a build changes it.
 */
export function listVersions(folder: string): void {
  const versions: Record<string, Record<string, string>> = {};
  /** The first file with that data, of those that are worth an address of their own. */
  const first = new Map<string, string>();
  const names = (readdirSync(folder, { recursive: true }) as string[]).map((name) => name.replaceAll('\\', '/')).sort();
  for (const name of names) {
    const file = statSync(`${folder}/${name}`);
    if (UNLISTED.test(name) || !file.isFile()) continue;
    const { dir, base } = posix.parse(name);
    const hash = createHash('sha256')
      .update(readFileSync(`${folder}/${name}`))
      .digest('base64url');
    const version = hash.slice(0, LENGTH);
    const twin = first.get(hash);
    if (!twin && file.size > LARGE) first.set(hash, name);
    (versions[dir] ??= {})[base] = twin ? `${twin}?${version}` : version;
  }
  writeFileSync(`${folder}/${LIST}`, JSON.stringify(versions));
  const pictures = Object.entries(versions[''] ?? {}).filter(([name]) => /\.(png|jpg)$/.test(name));
  for (const name of names.filter((one) => one.endsWith('.html'))) {
    let page = readFileSync(`${folder}/${name}`, 'utf8');
    page = page.replace('class="player"', `class="player" data-versions="${LIST}"`);
    // The page shows them before it knows the list.
    for (const [file, version] of pictures) page = page.replaceAll(file, `${file}?${version}`);
    writeFileSync(`${folder}/${name}`, page);
  }
}
