/*
 * Checks that a file whose worker was killed doesn't count as one that can't be made.
 */
import { rmSync } from 'node:fs';
import { expect, test } from 'vitest';
import { cacheFile } from './cache';
import { Catalogue } from './catalogue';

const FILE = 'resource/config/preload_zip.json';

test('a file whose process was killed is made when it is next asked for', async () => {
  const catalogue = await Catalogue.of();
  // With its data in the cache, the file would be found and no worker would start.
  rmSync(cacheFile(catalogue.version(FILE)!), { force: true });
  const killed = catalogue.locate(FILE);
  for (const { process } of (await catalogue['workers'])!['hands']) process.kill('SIGKILL');
  await killed;
  expect(await catalogue.locate(FILE)).not.toBeNull();
  await catalogue.close();
});
