/*
 * Adds four packages to the preload group, with no resources.
 */
import type { ResSource } from '../../tools/content/steps/res';

export default {
  groups: [{ name: 'preload', packages: ['a_zhucheng', 'a_zhucheng_mv', 'gongping', 'scguanggao'] }],
} satisfies ResSource;
