/**
 * Loose pictures: each file of `content/art/pictures` has a default export from path below resource/ to its art, such as
 * `{ 'hero_head/1001.png': head }`. Skins of UI packages stand with their package instead (see the step `ui`).
 */
import type { Art } from '#content/art/svg';
import type { BuildStep } from '../build';

const step: BuildStep = {
  order: 20,
  inputs: ['content/art/pictures'],
  async run({ lazyModules, hash, item, log }) {
    const files = lazyModules<{ default: Readonly<Record<string, Art>> }>('content/art/pictures');
    const counts = await Promise.all(
      Object.entries(files).map(([name, load]) =>
        item(hash([`content/art/pictures/${name}.ts`]), async (write) => {
          const { paintFile } = await import('../paint');
          const all = Object.entries((await load()).default);
          await Promise.all(all.map(async ([path, art]) => write(`resource/${path}`, await paintFile(path, art, 1))));
          return all.length;
        }),
      ),
    );
    log(`${counts.reduce((sum, count) => sum + count, 0)} pictures`);
  },
};
export default step;
