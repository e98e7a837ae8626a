import type { ModuleRow } from '@/ui/ModuleRow';

/** The plot windows and the campaign screen. */
export default [
  { groupName: 'juqing', module: 'JuqingWindow', bindui: 'juqing' },
  { groupName: 'juqing_zhanyi', module: 'ZhanYiPlot', bindui: 'juqing' },
  { groupName: 'zhanyi', module: 'ZhanYiUi', bindui: 'zhanyi' },
] satisfies ModuleRow[];

export const examples = () => ({ juqing: 1, juqing_zhanyi: 1007 });
