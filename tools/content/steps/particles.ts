/** resource/assets/particle/<name>.png and <name>.json, from `content/particles.ts`. */
import type { BuildStep } from '../build';

const step: BuildStep = {
  order: 20,
  inputs: ['content/particles.ts'],
  async run({ write }) {
    const [{ default: emitters }, { paint }] = await Promise.all([import('#content/particles'), import('../paint')]);
    for (const [name, { picture, config }] of Object.entries(emitters)) {
      write(`resource/assets/particle/${name}.png`, await paint(picture, 1));
      write(`resource/assets/particle/${name}.json`, config);
    }
  },
};
export default step;
