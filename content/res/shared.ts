import type { ResSource } from '../../tools/content/steps/res';

/** What the game has at hand from its first screen on. */
export default {
  resources: [
    { name: 'viewModule_json', url: 'config/viewModule.json', type: 'json' },
    { name: 'skillShowPoint_xml', url: 'config/skillShowPoint.xml', type: 'text' },
  ],
  groups: [
    { name: 'preload', keys: ['viewModule_json', 'skillShowPoint_xml'], packages: ['common', 'new_common', 'Tips'] },
  ],
} satisfies ResSource;
