import type { ModuleRow } from '@/ui/ModuleRow';

/** The home base and the dispatch. */
export default [
  { groupName: 'jiayuanxitong', module: 'jiayuan_pqWin', bindui: 'jiayuanxitong' },
  { groupName: 'jiayuanxitong2', module: 'jiayuanWindow', bindui: 'jiayuanxitong2' },
] satisfies ModuleRow[];
