import type { ResSource } from '../../tools/content/steps/res';

/** The notice of lucky drops opens by itself. */
export default { groups: [{ name: 'preload', packages: ['baolv'] }] } satisfies ResSource;
