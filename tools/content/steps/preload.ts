import packs from '#content/preload';
import type { BuildStep } from '../build';

/** resource/config/preload_zip.json: the zip packs that are fetched before the game starts. */
const step: BuildStep = {
  order: 20,
  inputs: ['content/preload.ts'],
  run({ write }) {
    write('resource/config/preload_zip.json', packs);
  },
};
export default step;
