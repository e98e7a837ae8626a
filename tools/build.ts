import { copyFileSync, mkdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { dirname, extname } from 'node:path';
import { buildClient } from './bundles';
import { prune } from './content/cache';
import { Catalogue } from './content/catalogue';
import { COMPRESSED, compressed } from './content/compress';
import { Progress } from './content/progress';
import { listVersions } from './versions';

const DIST = 'dist';

const catalogue = await Catalogue.of();
const progress = new Progress('content');
const failed = await catalogue.makeAll((made, total) => progress.show(made, total));
await catalogue.close();
if (failed) process.exit(1);
await buildClient(DIST);
const files = Object.entries(catalogue.places());
const waiting = files.values();
const packing = new Progress('files');
let packed = 0;
async function pack(): Promise<void> {
  for (const [path, file] of waiting) {
    mkdirSync(dirname(`${DIST}/${path}`), { recursive: true });
    copyFileSync(extname(path) === '.png' ? await compressed(file) : file, `${DIST}/${path}`);
    packing.show(++packed, files.length);
  }
}
await Promise.all(Array.from({ length: availableParallelism() }, pack));
prune(COMPRESSED);
listVersions(DIST);
console.log('The client lies in dist/; dist/settings.js names its servers.');
