import type { ModuleRow } from '@/ui/ModuleRow';

/** The dice board and the Sands board: the one that runs opens. */
export default [
  { groupName: 'dafuweng', module: 'FuWengMainWin', bindui: 'dafuweng|kaizhanxitong' },
] satisfies ModuleRow[];

export const examples = () => ({ dafuweng: 0 });
