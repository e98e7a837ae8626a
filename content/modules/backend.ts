import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

const module = 'BgActivityMainWin_TabPanel';

/** Its page of cards opens the pop-ups of the autumn festival. The client reports rows whose packages are written alike. */
const rows = [
  { groupName: 'bgActivity', module, bindui: 'huodong_new|guoqinghuodong' },
  { groupName: 'huodong_new', module, bindui: 'guoqinghuodong|huodong_new' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

export const examples = () => ({ bgActivity: 0, huodong_new: 0 });
