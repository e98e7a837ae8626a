import type { ResSource } from '../../tools/content/steps/res';

/** Every unit has a bar from the moment it appears. */
export default { groups: [{ name: 'preload', packages: ['hpBar'] }] } satisfies ResSource;
