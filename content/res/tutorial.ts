/*
 * Adds two packages to the preload group, with no resources.
 */
import type { ResSource } from '../../tools/content/steps/res';

export default { groups: [{ name: 'preload', packages: ['xinshou', 'xinshouyindao'] }] } satisfies ResSource;
