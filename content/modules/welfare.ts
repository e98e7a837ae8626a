import type { ModuleRow } from '@/ui/ModuleRow';

export default [
  { groupName: 'fuli', module: 'CycleActivity_MWin', bindui: 'fulixitong' },
  { groupName: 'firstCharge', module: 'ShouChongWindow', bindui: 'shouchong' },
  { groupName: 'vip', module: 'Vip_MWin', bindui: 'VIP_sg' },
  { groupName: 'yueka', module: 'MonthCardWindows', bindui: 'yueka' },
  { groupName: 'xuanshangling', module: 'XuanShangLingWindow', bindui: 'xuanshangling' },
  { groupName: 'zhuanpan', module: 'Zhuanpan_Win', bindui: 'zhuanpan_1' },
  { groupName: 'xiazai', module: 'XiazaiWindow', bindui: 'xiazai' },
] satisfies ModuleRow[];

export const examples = () => ({ fuli: 0, vip: null, yueka: null, xuanshangling: 0 });
