import type { ModuleRow } from '@/ui/ModuleRow';

const module = 'BgActivityMainWin_TabPanel';

/** Its page of cards opens the pop-ups of the festival hub. The client reports rows whose packages are written alike. */
export default [
  { groupName: 'bgActivity', module, bindui: 'huodong_new|guoqinghuodong' },
  { groupName: 'huodong_new', module, bindui: 'guoqinghuodong|huodong_new' },
] satisfies ModuleRow[];

export const examples = () => ({ bgActivity: 0, huodong_new: 0 });
