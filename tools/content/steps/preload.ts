import type { PlainStep } from '../step';

const PATH = 'resource/config/preload_zip.json';

/** The zip packs that are fetched before the game starts. */
const step: PlainStep = {
  inputs: ['content/preload.ts'],
  files: [PATH],
  make: async () => ({ [PATH]: (await import('#content/preload')).default }),
};
export default step;
