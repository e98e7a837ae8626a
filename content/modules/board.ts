import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The dice board and the Sands board: the one that runs opens. */
const rows = [
  { groupName: 'dafuweng', module: 'FuWengMainWin', bindui: 'dafuweng|kaizhanxitong' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

export const examples = () => ({ dafuweng: 0 });
