/**
 * Loose pictures: each file of `content/art/pictures` has a default export from path below resource/ to its art, such as
 * `{ 'hero_head/1001.png': head }`. Skins of UI packages stand with their package instead (see the step `ui`).
 */
import type { Art } from '#content/art/svg';
import type { BuildStep } from '../build';

const step: BuildStep = {
  order: 20,
  inputs: ['content/art', 'content/tables', 'tools/content/paint.ts'],
  async run({ write, modules, log }) {
    const { paintFile } = await import('../paint');
    const files = await modules<{ default: Readonly<Record<string, Art>> }>('content/art/pictures');
    const all = Object.values(files).flatMap((file) => Object.entries(file.default));
    await Promise.all(all.map(async ([path, art]) => write(`resource/${path}`, await paintFile(path, art, 1))));
    log(`${all.length} pictures`);
  },
};
export default step;
