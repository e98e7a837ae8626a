import type { Art } from '#content/art/svg';
import type { Item } from './step';

/** A picture in a file of its own, in the format that its name says. */
export const pictureItem = (path: string, art: Art, density = 1): Item => ({
  files: [path],
  key: [art.svg, density],
  async make() {
    const { paintFile } = await import('./paint');
    return { [path]: await paintFile(path, art, density) };
  },
});
