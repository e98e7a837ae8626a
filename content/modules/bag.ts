import type { ModuleRow } from '@/ui/ModuleRow';

/** The warehouse, and the bag of a dungeon run. */
export default [
  { groupName: 'cangku', module: 'CangKuWin', bindui: 'cuangku|cangku' },
  { groupName: 'tmbag', module: 'NumenBagWindow', bindui: 'tempbag|zhuangbeichuandai' },
] satisfies ModuleRow[];

export const examples = () => ({ cangku: 0, tmbag: 0 });
