import type { ModuleRow } from '@/ui/ModuleRow';

/** The adventure handbook and the side-line guide. */
export default [
  { groupName: 'maoxianshouce', module: 'maoxianshouce_Win', bindui: 'maoxianshouce' },
  { groupName: 'xinshouzhiyin', module: 'ZhixianGuildWindow', bindui: 'xinshouzhiyin' },
] satisfies ModuleRow[];
