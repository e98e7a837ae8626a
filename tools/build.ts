import { copyFileSync, mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import { buildClient } from './bundles';
import { Catalogue } from './content/catalogue';
import { Progress } from './content/progress';
import { listVersions } from './versions';

const DIST = 'dist';

const catalogue = await Catalogue.of();
const progress = new Progress('content');
const failed = await catalogue.makeAll((made, total) => progress.show(made, total));
await catalogue.close();
if (failed) process.exit(1);
await buildClient(DIST);
for (const [path, file] of Object.entries(catalogue.places())) {
  mkdirSync(dirname(`${DIST}/${path}`), { recursive: true });
  copyFileSync(file, `${DIST}/${path}`);
}
listVersions(DIST);
console.log('The client lies in dist/; dist/settings.js names its servers.');
