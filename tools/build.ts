import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { FORMER } from '@/boot/page/versions';
import { buildClient } from './bundles';
import { hashOf } from './content/cache';
import { Catalogue } from './content/catalogue';
import { Progress } from './content/progress';
import { Sources } from './content/sources';
import { former } from './former';
import { SCRIPTS } from './pages';
import { copyClient, lastRelease, writeRelease } from './releases';
import { listVersions, RELEASES } from './versions';

const DIST = 'dist';
const CLIENT = '.cache/dist';
/** What each content file in `dist` was written from: only what has changed is compressed and written again. */
const WRITTEN = '.cache/dist.json';

type Versions = Record<string, string>;

async function writeContent(catalogue: Catalogue, keep: (path: string) => void): Promise<Versions> {
  const before: Versions = existsSync(WRITTEN) ? JSON.parse(readFileSync(WRITTEN, 'utf8')) : {};
  // An interrupted build leaves nothing that the next one would rely on.
  rmSync(WRITTEN, { force: true });
  const code = new Sources().hash(['tools/content/compress.ts']);
  const places = Object.entries(catalogue.places());
  const versions = Object.fromEntries(places.map(([path, file]) => [path, hashOf(readFileSync(file)) + code]));
  const changed = Object.keys(versions).filter(
    (path) => before[path] !== versions[path] || !existsSync(`${DIST}/${path}`),
  );
  const progress = new Progress('Files for players');
  let written = 0;
  const copies = changed.map(async (path) => {
    keep(path);
    if (!(await catalogue.copy(path, `${DIST}/${path}`))) process.exit(1);
    progress.show(++written, changed.length);
  });
  await Promise.all(copies);
  return versions;
}

const catalogue = await Catalogue.of();
const making = new Progress('Pictures, maps and sounds');
if (await catalogue.makeAll((made, total) => making.show(made, total))) process.exit(1);
mkdirSync(DIST, { recursive: true });
const last = lastRelease(DIST);
const keep = former(DIST);
const versions = await writeContent(catalogue, keep);
await catalogue.close();
await buildClient(CLIENT);
const isNew = (script: string) =>
  existsSync(`${DIST}/${script}`) && !readFileSync(`${CLIENT}/${script}`).equals(readFileSync(`${DIST}/${script}`));
Object.keys(SCRIPTS).filter(isNew).forEach(keep);
copyClient(CLIENT, DIST);
for (const path of (readdirSync(DIST, { recursive: true }) as string[]).map((one) => one.replaceAll('\\', '/'))) {
  const isKnown =
    path in versions || existsSync(`${CLIENT}/${path}`) || [RELEASES, FORMER].some((folder) => path.startsWith(folder));
  if (isKnown || !statSync(`${DIST}/${path}`).isFile()) continue;
  keep(path);
  rmSync(`${DIST}/${path}`);
}
listVersions(DIST);
const release = writeRelease(DIST, last, process.argv.includes('--packs'));
writeFileSync(WRITTEN, JSON.stringify(versions));
console.log(`The client lies in dist/; dist/settings.js names its servers. For apps it is release ${release}.`);
