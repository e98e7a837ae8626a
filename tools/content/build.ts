import { Catalogue } from './catalogue';
import { Progress } from './progress';

/**
 * Makes content that is missing from the cache:
 *
 *   npm run content                             all of it
 *   npm run content resource/ui/common_0.png    some files; says where their data lies
 */
const paths = process.argv.slice(2);
const catalogue = await Catalogue.of();
for (const path of paths) {
  const file = await catalogue.locate(path);
  if (file) console.log(file);
  else {
    // Mistakes in a source have been reported already.
    if (!catalogue.has(path)) console.error(`"${path}" is no content file`);
    process.exitCode = 1;
  }
}
if (!paths.length) {
  const progress = new Progress('content');
  if (await catalogue.makeAll((made, total) => progress.show(made, total))) process.exitCode = 1;
}
await catalogue.close();
