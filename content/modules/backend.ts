import type { ModuleRow } from '@/ui/ModuleRow';

const window = { module: 'BgActivityMainWin_TabPanel', bindui: 'huodong_new' };

export default [
  { groupName: 'bgActivity', ...window },
  { groupName: 'huodong_new', ...window },
] satisfies ModuleRow[];

export const examples = () => ({ bgActivity: 0, huodong_new: 0 });
