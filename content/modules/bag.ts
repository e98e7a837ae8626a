/*
 * Lists two windows, adds them to the typed Modules, and gives each a sample value of 0.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The warehouse, and the bag of a dungeon run. */
const rows = [
  { groupName: 'cangku', module: 'CangKuWin', bindui: 'cuangku|cangku' },
  { groupName: 'tmbag', module: 'NumenBagWindow', bindui: 'tempbag|zhuangbeichuandai' },
] as const satisfies readonly ModuleSource[];
/**
 * Both rows join two names with a bar in bindui.
 */
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

export const examples = () => ({ cangku: 0, tmbag: 0 });
