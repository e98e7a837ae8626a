/*
 * Lists two windows whose groupName and bindui are equal, and types their keys.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The adventure handbook and the side-line guide. */
const rows = [
  { groupName: 'maoxianshouce', module: 'maoxianshouce_Win', bindui: 'maoxianshouce' },
  { groupName: 'xinshouzhiyin', module: 'ZhixianGuildWindow', bindui: 'xinshouzhiyin' },
] as const satisfies readonly ModuleSource[];
export default rows;

/**
 * A new row above is picked up here through typeof rows.
 */
declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}
