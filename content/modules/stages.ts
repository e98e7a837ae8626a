import type { ModuleRow } from '@/ui/ModuleRow';

/** The fog island and the ruined domain. */
export default [
  { groupName: 'miwuqundao', module: 'FogIslandMainWin', bindui: 'miwuqundao' },
  { groupName: 'RDomain', module: 'RuinedDomainMainWin', bindui: 'RDomain' },
] satisfies ModuleRow[];

export const examples = () => ({ miwuqundao: 0, RDomain: 0 });
