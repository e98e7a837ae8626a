/*
 * Builds the client into `dist`, step by step as the module runs. Content is made first, and what
 * has changed is compressed and put in place; then the scripts are bundled, the client is copied
 * and a release is written. `versions` ties the steps together: it decides what to write, names
 * what belongs in `dist` and is kept for the next build.
 */
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { buildClient } from './bundles';
import { hashOf } from './content/cache';
import { Catalogue } from './content/catalogue';
import { Progress } from './content/progress';
import { Sources } from './content/sources';
import { SCRIPTS } from './pages';
import { copyClient, lastRelease, writeRelease } from './releases';
import { Update } from './Update';

const DIST = 'dist';
const CLIENT = '.cache/dist';
/** What each content file in `dist` was written from: only what has changed is compressed and written again. */
const WRITTEN = '.cache/dist.json';
/** A file on its way there. */
const NEXT = '.cache/next';

type Versions = Record<string, string>;

async function writeContent(catalogue: Catalogue, update: Update): Promise<Versions> {
  const before: Versions = existsSync(WRITTEN) ? JSON.parse(readFileSync(WRITTEN, 'utf8')) : {};
  // An interrupted build leaves nothing that the next one would rely on.
  rmSync(WRITTEN, { force: true });
  const code = new Sources().hash(['tools/content/compress.ts']);
  const places = Object.entries(catalogue.places());
  // The hash of the compressing code is part of each version, so a change there makes every file
  // count as changed.
  const versions = Object.fromEntries(places.map(([path, file]) => [path, hashOf(readFileSync(file)) + code]));
  // A file that is gone from `dist` is written again even if its version is the same.
  const changed = Object.keys(versions).filter(
    (path) => before[path] !== versions[path] || !existsSync(`${DIST}/${path}`),
  );
  const progress = new Progress('Files for players');
  let written = 0;
  const copies = changed.map(async (path) => {
    // Stopping here leaves no record of versions, so the next build writes all the content again.
    if (!(await catalogue.copy(path, `${NEXT}/${path}`))) process.exit(1);
    // Has to come before the removal in the next line, which takes away the file that it is given.
    update.put(path, `${NEXT}/${path}`);
    rmSync(`${NEXT}/${path}`);
    progress.show(++written, changed.length);
  });
  await Promise.all(copies);
  return versions;
}

const catalogue = await Catalogue.of();
const making = new Progress('Pictures, maps and sounds');
if (await catalogue.makeAll((made, total) => making.show(made, total))) process.exit(1);
mkdirSync(DIST, { recursive: true });
/**
 * Looked up before the update touches `dist`; `writeRelease` needs it at the end.
 */
const last = lastRelease(DIST);
const update = new Update(DIST);
const versions = await writeContent(catalogue, update);
await catalogue.close();
await buildClient(CLIENT);
for (const script of Object.keys(SCRIPTS)) update.put(script, `${CLIENT}/${script}`);
copyClient(CLIENT, DIST);
/**
 * Windows lists paths with backslashes, while the other paths in the set have slashes.
 */
const client = (readdirSync(CLIENT, { recursive: true }) as string[]).map((path) => path.replaceAll('\\', '/'));
// Gets every path that belongs to the client, the unchanged ones included, not just those put in
// this build.
update.finish(new Set([...Object.keys(versions), ...client]));
const release = writeRelease(DIST, last, process.argv.includes('--packs'));
// Comes last, so that only a build that got through leaves a record to rely on.
writeFileSync(WRITTEN, JSON.stringify(versions));
console.log(`The client lies in dist/; dist/settings.js names its servers. For apps it is release ${release}.`);
