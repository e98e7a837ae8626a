/** resource/assets/particle/<name>.png and <name>.json, from `content/particles.ts`. */
import { pictureItem } from '../pictureItem';
import type { ListingStep } from '../step';

const step: ListingStep = {
  inputs: ['content/particles.ts'],
  async list() {
    const { default: emitters } = await import('#content/particles');
    // Picture and settings are separate items with keys of their own, so new settings needn't
    // repaint the picture. The settings are the whole content of their file, hence also its key.
    return Object.entries(emitters).flatMap(([name, { picture, config }]) => {
      const path = `resource/assets/particle/${name}`;
      return [
        pictureItem(`${path}.png`, picture),
        { files: [`${path}.json`], key: config, make: () => ({ [`${path}.json`]: config }) },
      ];
    });
  },
};
export default step;
