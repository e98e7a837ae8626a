import type { ModuleRow } from '@/ui/ModuleRow';

export default [
  { groupName: 'mail', module: 'NewMailWindow', bindui: 'youxiang_sg' },
  { groupName: 'gonggao', module: 'GongGao_Win', bindui: 'gonggao' },
  { groupName: 'yugao', module: 'YugaoWindow', bindui: 'yugao', noClose: 1 },
  { groupName: 'chengjiu', module: 'Chengjiu_MWin', bindui: 'chengjiu' },
  { groupName: 'tujian', module: 'CollectionManual', bindui: 'tujian' },
] satisfies ModuleRow[];

export const examples = () => ({ gonggao: 0 });
