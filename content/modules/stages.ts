/*
 * Lists two windows, types their keys, and gives each the sample 0.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The fog island and the ruined domain. */
const rows = [
  { groupName: 'miwuqundao', module: 'FogIslandMainWin', bindui: 'miwuqundao' },
  { groupName: 'RDomain', module: 'RuinedDomainMainWin', bindui: 'RDomain' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/**
 * RDomain keeps its capitals, since keys are case-sensitive and must equal the groupName.
 */
export const examples = () => ({ miwuqundao: 0, RDomain: 0 });
