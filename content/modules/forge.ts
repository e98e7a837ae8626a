import type { ModuleRow } from '@/ui/ModuleRow';

/** The blacksmith's. */
export default [{ groupName: 'zhuangbei', module: 'EquipmentWindow', bindui: 'zhuangbei' }] satisfies ModuleRow[];

export const examples = () => ({ zhuangbei: 0 });
