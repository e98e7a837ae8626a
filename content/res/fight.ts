import type { ResSource } from '../../tools/content/steps/res';

/** Every unit has a bar from the moment it appears, and may cast a skill. */
export default {
  resources: [{ name: 'skill_xml', url: 'config/skills.xml', type: 'text' }],
  groups: [{ name: 'preload', keys: ['skill_xml'], packages: ['hpBar'] }],
} satisfies ResSource;
