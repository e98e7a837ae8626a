/*
 * Lists seven windows, merges their keys into Modules, and gives samples for four.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/**
 * Rows stay literal, so a mistyped field fails the satisfies check at compile time.
 */
const rows = [
  { groupName: 'fuli', module: 'CycleActivity_MWin', bindui: 'fulixitong' },
  { groupName: 'firstCharge', module: 'ShouChongWindow', bindui: 'shouchong' },
  { groupName: 'vip', module: 'Vip_MWin', bindui: 'VIP_sg' },
  { groupName: 'yueka', module: 'MonthCardWindows', bindui: 'yueka' },
  { groupName: 'xuanshangling', module: 'XuanShangLingWindow', bindui: 'xuanshangling' },
  { groupName: 'zhuanpan', module: 'Zhuanpan_Win', bindui: 'zhuanpan_1' },
  { groupName: 'xiazai', module: 'XiazaiWindow', bindui: 'xiazai' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/**
 * Here vip and yueka take null, the other two 0; firstCharge, zhuanpan and xiazai have no sample.
 */
export const examples = () => ({ fuli: 0, vip: null, yueka: null, xuanshangling: 0 });
