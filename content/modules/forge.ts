/*
 * Lists one window, types its key, and gives a sample value.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The blacksmith's. */
const rows = [
  { groupName: 'zhuangbei', module: 'EquipmentWindow', bindui: 'zhuangbei' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/**
 * The property name has to match the row's groupName, zhuangbei.
 */
export const examples = () => ({ zhuangbei: 0 });
