/*
 * Lists three windows, two of which share the bindui juqing, and types their keys.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The plot windows and the campaign screen. */
const rows = [
  { groupName: 'juqing', module: 'JuqingWindow', bindui: 'juqing' },
  { groupName: 'juqing_zhanyi', module: 'ZhanYiPlot', bindui: 'juqing' },
  { groupName: 'zhanyi', module: 'ZhanYiUi', bindui: 'zhanyi' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/**
 * The two plot rows take different numbers, 1 and 1007; zhanyi has no sample here.
 */
export const examples = () => ({ juqing: 1, juqing_zhanyi: 1007 });
