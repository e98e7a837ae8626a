import type { ResSource } from '../../tools/content/steps/res';

/** The silhouette of an actor whose body is loading. */
export default {
  resources: [{ name: 'lg_tem_png', url: 'assets/lg_tem.png', type: 'image' }],
  groups: [{ name: 'preload', keys: ['lg_tem_png'] }],
} satisfies ResSource;
