import type { ModuleRow } from '@/ui/ModuleRow';

/** The autumn festival. */
export default [{ groupName: 'guoqinghuodong', module: 'GqbbMainWin', bindui: 'guoqinghuodong' }] satisfies ModuleRow[];

/** The tab to begin with. */
export const examples = () => ({ guoqinghuodong: 0 });
