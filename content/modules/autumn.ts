/*
 * Lists one window, types its key through Modules, and supplies a sample value for it.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The autumn festival. */
const rows = [
  { groupName: 'guoqinghuodong', module: 'GqbbMainWin', bindui: 'guoqinghuodong' },
] as const satisfies readonly ModuleSource[];
/**
 * The default export is the same array the typing reads.
 */
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/** The tab to begin with. */
export const examples = () => ({ guoqinghuodong: 0 });
